/*
 * Keeps the outcome of a battle and stores it partly as attributes, partly as child elements. The
 * hex, both players, the popularity lost and the ability flags are attributes; the power of each
 * side (WP and DP) and the units are children. LogInfo reads the attributes first and then hands
 * over each child that is not a nested log.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>The end of a battle.</summary>
public class CombatLogInfo(GameManager gameManager) : LogInfo(gameManager)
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

    public override int? RecordCode => LogInfoCodes.Combat;

    protected override void ReadAttributes(XmlReader reader)
    {
        // The default must match the one WriteAttributes leaves out, or a record stored without
        // Type would come back as another type.
        Type = (LogInfoType)reader.GetNumber("Type", (int)LogInfoType.Combat);
        Battlefield = gameManager.ReadHex(reader);
        // Both players are looked up by faction, and a faction that nobody plays ends the reading
        // with XmlException.
        Winner = gameManager.ReadPlayer(reader, "Winner");
        Defeated = gameManager.ReadPlayer(reader, "Defeated");
        LostPopularity = reader.GetNumber("Popularity", 0);
        WinnerAbilityUsed = reader.Has("WinnerAbility");
        DefeatedAbilityUsed = reader.Has("DefeatedAbility");
    }

    protected override void ReadChild(XmlReader child)
    {
        switch (child.Name)
        {
            case "WP":
                WinnerPower = PowerSelected.ReadXml(child, CombatCard.FromIds);
                break;
            case "DP":
                DefeatedPower = PowerSelected.ReadXml(child, CombatCard.FromIds);
                break;
            case "Unit":
                // Each unit names its own owner, so the list can hold units of both sides. One
                // that its owner does not have is skipped, which can leave Units shorter than it
                // was when written.
                if (child.ReadUnit(gameManager.ReadPlayer(child, "Owner")) is { } unit)
                    Units.Add(unit);
                break;
        }
    }

    /// <summary>
    /// Battlefield, Winner and Defeated must be set by now: they are written without a null check,
    /// and reading requires all three.
    /// </summary>
    protected override void WriteAttributes(XmlWriter writer)
    {
        if (Type != LogInfoType.Combat)
            writer.WriteNumber("Type", (int)Type);
        writer.WriteHex(Battlefield!);
        writer.WriteNumber("Winner", (int)Winner!.matFaction.faction);
        writer.WriteNumber("Defeated", (int)Defeated!.matFaction.faction);
        if (LostPopularity != 0)
            writer.WriteNumber("Popularity", LostPopularity);
        writer.WriteFlag("WinnerAbility", WinnerAbilityUsed);
        writer.WriteFlag("DefeatedAbility", DefeatedAbilityUsed);
    }

    protected override void WriteChildren(XmlWriter writer)
    {
        writer.WriteElement("WP", WinnerPower.WriteXml);
        writer.WriteElement("DP", DefeatedPower.WriteXml);
        foreach (var unit in Units)
            writer.WriteUnit(unit, withOwner: true);
    }
}
