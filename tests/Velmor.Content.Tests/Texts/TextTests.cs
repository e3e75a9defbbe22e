using System.Text.RegularExpressions;
using Velmor.Content.Texts;
using Velmor.GameLogic;

namespace Velmor.Content.Tests.Texts;

public sealed class TextTests
{
    static readonly string Sources = Path.Combine(AppContext.BaseDirectory, "Texts", "en");

    static readonly Dictionary<string, string> Terms = Directory.GetFiles(Sources, "*.txt").SelectMany(File.ReadLines).Where(line => line != "")
        .ToDictionary(line => line[..line.IndexOf('\t')], line => line[(line.IndexOf('\t') + 1)..]);

    [Fact]
    public void Every_file_can_be_read_and_every_term_has_a_text()
    {
        foreach (string file in Directory.GetFiles(Sources, "*.txt")) TextSet.Check(Path.GetFileName(file), File.ReadAllLines(file));
        Assert.Empty(Terms.Where(term => string.IsNullOrWhiteSpace(term.Value)).Select(term => term.Key));
    }

    [Theory]
    [InlineData("Common/Yes", "a term, a tab")]
    [InlineData("GameScene/Yes\tYes", "belongs into another file")]
    [InlineData("Common/No\tNo\nCommon/No\tNever", "stands twice")]
    public void A_damaged_line_is_named(string text, string message)
    {
        var error = Assert.Throws<InvalidDataException>(() => TextSet.Check("Common.txt", text.Split('\n')));
        Assert.Contains(message, error.Message);
        Assert.Contains("Common.txt line", error.Message);
    }

    /// <summary>Whole terms in the game's code. Terms that are put together at run time have their own test below.</summary>
    [Fact]
    public void No_screen_asks_for_a_term_that_does_not_exist()
    {
        DirectoryInfo? root = new(AppContext.BaseDirectory);
        while (root != null && !File.Exists(Path.Combine(root.FullName, "Velmor.slnx"))) root = root.Parent;
        Assert.SkipWhen(root == null, "The sources are not beside the tests.");
        string families = string.Join('|', Terms.Keys.Select(term => term[..term.IndexOf('/')]).Distinct());
        var pattern = new Regex($"\"((?:{families})/[A-Za-z0-9]+)\"");
        IEnumerable<string> missing = Directory.GetFiles(Path.Combine(root!.FullName, "src", "Velmor"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => pattern.Matches(File.ReadAllText(file)).Select(match => match.Groups[1].Value))
            .Where(term => !Terms.ContainsKey(term) && !Terms.Keys.Any(longer => longer.StartsWith(term, StringComparison.Ordinal)));
        Assert.Empty(missing.Distinct());
    }

    [Fact]
    public void Factions_cards_and_pieces_have_all_their_texts()
    {
        var wanted = new List<string>();
        foreach (Faction faction in Enum.GetValues<Faction>())
        {
            wanted.AddRange(new[] { "", "Fullname", "Character", "FactionDescription", "FactionAbilityName", "FactionAbilityDescription" }.Select(part => $"FactionMat/{faction}{part}"));
            for (int i = 1; i <= 4; i++) wanted.AddRange([$"FactionMat/{faction}MechAbilityTitle{i}", $"FactionMat/{faction}MechAbilityDescription{i}"]);
            wanted.AddRange([$"GameScene/Victory{faction}", $"Tooltips/TerrainCapital{faction}Basic"]);
            wanted.AddRange(Enum.GetNames<UnitType>().Select(unit => $"Tooltips/Unit{unit}{faction}Basic"));
            wanted.AddRange(Enum.GetNames<BuildingType>().Select(building => $"Tooltips/Building{building}{faction}Basic"));
        }
        for (int card = 1; card <= 41; card++)
            for (int option = 1; option <= 3; option++) wanted.AddRange([$"Encounters/EncounterDescription{card}-{option}", $"Encounters/EncounterAction{card}-{option}"]);
        for (int card = 1; card <= 28; card++) wanted.AddRange([$"Objectives/ObjectiveTitle{card}", $"Objectives/ObjectiveDescription{card}"]);
        for (int card = 1; card <= 6; card++) wanted.AddRange([$"StructureBonus/BonusName{card}", $"StructureBonus/BonusDescription{card}"]);
        for (int tip = 1; tip <= 70; tip++) wanted.Add($"LoadingScreenTips/Tip{tip:000}");
        wanted.AddRange(Enum.GetNames<StarType>().Select(star => $"GameScene/{star}Star"));
        Assert.DoesNotContain(wanted, term => !Terms.ContainsKey(term));
    }

    /// <summary>A card must not promise another amount than the rules give.</summary>
    [Fact]
    public void Encounter_texts_name_the_amounts_of_the_rules()
    {
        for (int id = 1; id <= 41; id++)
        {
            var card = new EncounterCard(id, null!);
            for (int option = 0; option < 3; option++)
            {
                string text = Terms[$"Encounters/EncounterAction{id}-{option + 1}"];
                GameLogic.Actions.SectionAction action = card.GetAction(option);
                for (int i = 0; i < action.GetNumberOfPayActions(); i++) Assert.Contains($"Pay {action.GetPayAction(i).Amount} ", text);
                for (int i = 0; i < action.GetNumberOfGainActions(); i++)
                {
                    GameLogic.Actions.GainAction gain = action.GetGainAction(i);
                    string? word = gain.GetGainType() switch
                    {
                        GainType.Coin => gain.Amount == 1 ? "coin" : "coins",
                        GainType.Popularity => "popularity",
                        GainType.Power => "power",
                        GainType.AnyResource => gain.Amount == 1 ? "resource" : "resources",
                        GainType.Resource => ((GameLogic.Actions.GainResource)gain).ResourceToGain.ToString(),
                        GainType.CombatCard => gain.Amount == 1 ? "combat card" : "combat cards",
                        _ => null,
                    };
                    if (word != null) Assert.Contains($"{gain.Amount} {word}", text);
                }
            }
        }
    }
}
