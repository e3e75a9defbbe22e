/*
 * Keeps which star a player gained and the count reached with it. ActionLog holds a Workers star
 * back until the next Produce record, so that it follows the production.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>A star gained.</summary>
public class StarLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public StarType GainedStar;
    /// <summary>How many stars the player then had.</summary>
    public int starsUnlocked;

    public override int? RecordCode => LogInfoCodes.Star;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = LogInfoType.GainStar;
        GainedStar = (StarType)reader.GetNumber("StarType");
        // The count is stored because the player's own total can grow after this entry.
        starsUnlocked = reader.GetNumber("Stars");
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        writer.WriteNumber("StarType", (int)GainedStar);
        writer.WriteNumber("Stars", starsUnlocked);
    }
}
