/*
 * Keeps which mech was deployed, where, and the bonus that came with it. The mech is stored by Id
 * and found again among the mechs of PlayerAssigned.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A mech deployed, with the mech ability it unlocked.</summary>
public class DeployLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public Mech? DeployedMech;
    public GameHex? Position;
    public int MechBonus;

    public override int? RecordCode => LogInfoCodes.Deploy;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.Deploy;
        if (!reader.Has("Id"))
            return;
        var id = reader.GetNumber("Id");
        DeployedMech = gameManager.LoggedPlayer(PlayerAssigned).matFaction.mechs.Find(mech => mech.Id == id);
        MechBonus = reader.GetNumber("Bonus");
        // The hex is stored with the record, not taken from the mech, which may have moved since.
        Position = gameManager.ReadHex(reader);
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        // The three attributes are written together or not at all, because the reader takes Id as
        // the sign that the others follow.
        if (DeployedMech == null || Position == null)
            return;
        writer.WriteNumber("Id", DeployedMech.Id);
        writer.WriteNumber("Bonus", MechBonus);
        writer.WriteHex(Position);
    }
}
