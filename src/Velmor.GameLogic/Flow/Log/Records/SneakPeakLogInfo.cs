using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A look at another player's combat cards.</summary>
public class SneakPeakLogInfo : LogInfo
{
    public Faction SpiedFaction;

    public SneakPeakLogInfo(GameManager gameManager) : base(gameManager) { }
}
