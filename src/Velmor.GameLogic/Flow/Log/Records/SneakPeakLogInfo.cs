/*
 * Keeps whose combat cards PlayerAssigned looked at, but not which cards were seen. The faction is
 * stored as a number and read without looking up its player.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A look at another player's combat cards.</summary>
public class SneakPeakLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public Faction SpiedFaction;

    public override int? RecordCode => LogInfoCodes.SneakPeak;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.SpyPlayer;
        SpiedFaction = (Faction)reader.GetNumber("Spied");
    }

    protected override void WriteAttributes(XmlWriter writer) => writer.WriteNumber("Spied", (int)SpiedFaction);
}
