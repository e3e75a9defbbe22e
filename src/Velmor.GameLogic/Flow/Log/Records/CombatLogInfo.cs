using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>The end of a battle.</summary>
public class CombatLogInfo : LogInfo
{
    public GameHex? Battlefield;
    public List<Unit> Units = [];
    public Player? Winner;
    public Player? Defeated;
    public PowerSelected WinnerPower;
    public PowerSelected DefeatedPower;
    public int LostPopularity;
    public bool WinnerAbilityUsed;
    public bool DefeatedAbilityUsed;

    public CombatLogInfo(GameManager gameManager) : base(gameManager) { }
}
