using System.Security.Cryptography;
using System.Text;
using System.Xml.Linq;
using Velmor.GameLogic;
using Velmor.Utilities;

namespace Velmor.Multiplayer;

/// <summary>A short text that is the same wherever the same match is played, whoever looks at it.</summary>
public static class MatchDigest
{
    /// <summary>What each side rightly sees in its own way, or only its screens change.</summary>
    static readonly HashSet<string> ownViews = ["OwnerId", "Name", "AiDifficulty", "DVF", "LastX", "LastY", "UnitRotation", "StatsCalculated", "FactoryShown", "EndGamePerformed", "GameLength"];
    /// <summary>Of a step: choices that were dropped again.</summary>
    static readonly HashSet<string> droppedChoices = ["Bonus", "DownType"];

    /// <summary>32 digits.</summary>
    public static string Of(GameManager match) => Convert.ToHexString(MD5.HashData(Encoding.UTF8.GetBytes(Describe(match))));

    /// <summary>What the digest is made of, to be compared when two digests differ.</summary>
    public static string Describe(GameManager match)
    {
        var sendingBefore = match.SendingToPlayer;
        match.SendingToPlayer = true;
        var document = XElement.Parse(GameSerializer.Serialize(match));
        match.SendingToPlayer = sendingBefore;

        document.Element("ActionLog")?.Remove();
        document.Element("UsedCombatCards")?.Remove();
        foreach (var element in document.DescendantsAndSelf())
        {
            var isStep = element.Name.LocalName is "Gain" or "DownGain";
            element.Attributes().Where(attribute => ownViews.Contains(attribute.Name.LocalName) || (isStep && droppedChoices.Contains(attribute.Name.LocalName))).Remove();
            if (element is { Name.LocalName: "CombatCards", HasElements: false })
                element.Value = string.Join(' ', element.Value.Split(' ').Order(StringComparer.Ordinal));
        }
        return document.ToString();
    }
}
