using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>An upgrade: which gain grew and which cost shrank.</summary>
public class UpgradeLogInfo : LogInfo
{
    public GainType TopAction;
    public PayType DownAction;
    public ResourceType Resource;

    public UpgradeLogInfo(GameManager gameManager) : base(gameManager) { }
}
