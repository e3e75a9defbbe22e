using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A structure built.</summary>
public class BuildLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public Building? PlacedBuilding;
    public GameHex? Position;

    public override int? RecordCode => LogInfoCodes.Build;

    // An action broken off after the structure was chosen logs one that never came onto the board.
    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.Build;
        if (!reader.Has("BuildingType"))
            return;
        var type = (BuildingType)reader.GetNumber("BuildingType");
        PlacedBuilding = gameManager.LoggedPlayer(PlayerAssigned).matPlayer.buildings.Find(building => building.buildingType == type);
        Position = PlacedBuilding?.position;
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        if (PlacedBuilding != null)
            writer.WriteNumber("BuildingType", (int)PlacedBuilding.buildingType);
    }
}
