using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;

namespace Velmor.Content.Texts;

/// <summary>How many letters fit where the room is known. Labels shrink for longer texts; beyond these numbers they become hard to read.</summary>
static partial class TextLengths
{
    /// <summary>The terms, and the most letters of each part between <c>|</c>.</summary>
    static readonly (Regex Terms, int[] Most)[] places =
    [
        (new("^Lessons(OnPhones)?/tut"), [40, 190, 75]),
        (new(@"^Challenges/Challenge\d+Goal"), [38]),
        (new("^Missions/MissionTitle"), [50]),
        (new("^Missions/MissionDescription"), [500]),
        (new("^Missions/MissionGoals"), [45, 45, 45]),
        (new("^PlayerMat/(Bolster|Trade|Produce|Move)$"), [28]),
        (new("^PlayerMat/(Upgrade|Deploy|Build|Enlist)$"), [32]),
        (new("^MatHelp/(Mine|Mill|Armory|Monument|Recruit)"), [85]),
        (new("^GameScene/EndTurn$"), [16]),
        (new("^Options/[A-Za-z]+Info$"), [70]),
        (new("^Objectives/ObjectiveTitle"), [30]),
        (new("^Objectives/ObjectiveDescription"), [120]),
        (new("^StructureBonus/BonusDescription"), [55]),
        (new("^FactionMat/.*Ability(Title|Name)"), [20]),
        (new("^FactionMat/.*AbilityDescription"), [270]),
        (new("^TopMenu/(Upgrades|Mechs|Structures|Recruits|Workers|Objective|Combat|Popularity|Power)$"), [20]),
        (new("^Achievements/.*Name$"), [26]),
        (new("^Achievements/"), [60]),
        (new("^LoadingScreenTips/"), [200]),
    ];

    /// <summary>"45 letters, 40 fit" or nothing.</summary>
    public static string? Excess(string term, string text)
    {
        int[]? most = Array.Find(places, place => place.Terms.IsMatch(term)).Most;
        if (most == null) return null;
        string[] parts = text.Split('|');
        for (int i = 0; i < parts.Length; i++)
            if (LettersOf(parts[i]) is int letters && letters > most[Math.Min(i, most.Length - 1)])
                return $"{letters} letters where {most[Math.Min(i, most.Length - 1)]} fit";
        return null;
    }

    /// <summary>Signs and numbers count as two letters, and so do Japanese and Chinese ones.</summary>
    static int LettersOf(string text)
    {
        string plain = Inserted().Replace(text.Replace("\\n", " "), "00").Normalize(NormalizationForm.FormC);
        return plain.EnumerateRunes().Sum(letter => letter.Value >= 0x2E80 ? 2 : Rune.GetUnicodeCategory(letter) == UnicodeCategory.NonSpacingMark ? 0 : 1);
    }

    [GeneratedRegex(@"<[^>]*>|\{[^}]*\}")]
    private static partial Regex Inserted();
}
