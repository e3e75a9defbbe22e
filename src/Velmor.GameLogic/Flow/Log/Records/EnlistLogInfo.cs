using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A recruit placed, with its one-time bonus.</summary>
public class EnlistLogInfo : LogInfo
{
    public DownActionType TypeOfDownAction;
    public GainType OneTimeBonus;

    public EnlistLogInfo(GameManager gameManager) : base(gameManager) { }
}
