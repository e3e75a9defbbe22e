using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A structure built.</summary>
public class BuildLogInfo : LogInfo
{
    public Building? PlacedBuilding;
    public GameHex? Position;

    public BuildLogInfo(GameManager gameManager) : base(gameManager) { }
}
