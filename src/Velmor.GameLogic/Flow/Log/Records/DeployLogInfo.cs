using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A mech deployed, with the mech ability it unlocked.</summary>
public class DeployLogInfo : LogInfo
{
    public Mech? DeployedMech;
    public GameHex? Position;
    public int MechBonus;

    public DeployLogInfo(GameManager gameManager) : base(gameManager) { }
}
