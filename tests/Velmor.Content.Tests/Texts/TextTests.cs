/*
 * Holds the English texts against what refers to them: the game's sources, its factions, units and
 * cards, the signs that can be drawn, and the rules of encounters and traps. Terms is loaded once
 * from the files beside the tests and is only read afterwards. Several tests collect the names
 * they want in a list and then look for those that Terms lacks, so a failure shows the missing
 * names. The Describe methods turn a rule into the exact English sentence that its text must have.
 */
using System.Text.RegularExpressions;
using Velmor.Content.Pictures;
using Velmor.Content.Pictures.Scenes;
using Velmor.Content.Texts;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Content.Tests.Texts;

public sealed class TextTests
{
    /// <summary>
    /// Has to stand before Terms: static fields are set in the order in which they are written, and
    /// Terms reads this one.
    /// </summary>
    static readonly string Sources = Path.Combine(AppContext.BaseDirectory, "Texts", "en");

    /// <summary>
    /// A line is a term, a tab and its text, cut at the first tab, so later tabs belong to the
    /// text. A line without a tab or a term that stands twice throws here, and then every test of
    /// the class fails, not just one.
    /// </summary>
    static readonly Dictionary<string, string> Terms = Directory.GetFiles(Sources, "*.txt").SelectMany(File.ReadLines).Where(line => line != "")
        .ToDictionary(line => line[..line.IndexOf('\t')], line => line[(line.IndexOf('\t') + 1)..]);

    [Fact]
    public void Every_file_can_be_read_and_every_term_has_a_text()
    {
        // Needs no assertion, as Check throws on a damaged line.
        foreach (string file in Directory.GetFiles(Sources, "*.txt")) TextSet.Check(Path.GetFileName(file), File.ReadAllLines(file));
        Assert.Empty(Terms.Where(term => string.IsNullOrWhiteSpace(term.Value)).Select(term => term.Key));
    }

    /// <summary>
    /// A text that is too long is tolerated; any other finding in any language fails.
    /// </summary>
    [Fact]
    public void Every_text_stands_in_all_languages() => Assert.All(TextSet.Languages, language =>
        Assert.DoesNotContain(TextSet.Check(Path.GetDirectoryName(Sources)!, language), finding => finding.Fault != TextFault.TooLong));

    [Theory]
    [InlineData("Common/Yes", "a term, a tab")]
    [InlineData("GameScene/Yes\tYes", "belongs into another file")]
    [InlineData("Common/No\tNo\nCommon/No\tNever", "stands twice")]
    public void A_damaged_line_is_named(string text, string message)
    {
        // The name passed in decides which terms belong: in Common.txt they begin with "Common/",
        // so the GameScene line is refused. The third case splits into two lines that are fine one
        // by one and only clash together.
        var error = Assert.Throws<InvalidDataException>(() => TextSet.Check("Common.txt", text.Split('\n')));
        Assert.Contains(message, error.Message);
        Assert.Contains("Common.txt line", error.Message);
    }

    /// <summary>Terms in the game's code. Of those put together at run time, some term must fit what is written out.</summary>
    [Fact]
    public void No_screen_asks_for_a_term_that_does_not_exist()
    {
        // Climbs from the output folder to the one that holds the solution. Above the topmost
        // folder Parent is null, and then the test is skipped.
        DirectoryInfo? root = new(AppContext.BaseDirectory);
        while (root != null && !File.Exists(Path.Combine(root.FullName, "Velmor.slnx"))) root = root.Parent;
        Assert.SkipWhen(root == null, "The sources are not beside the tests.");
        // The parts before the slash, each once, so the search takes only strings that begin like
        // a known term.
        string families = string.Join('|', Terms.Keys.Select(term => term[..term.IndexOf('/')]).Distinct());
        // Group 1 is the term between its quotes, with any {…} holes in it; group 2 tells that a
        // plus sign follows, so that more is added at run time.
        var pattern = new Regex($"\"((?:{families})/(?:[A-Za-z0-9]|\\{{[^}}]+\\}})+)\"(\\s*\\+)?");
        // Holes and added ends become ".+": "Tooltips/Unit{unit}{faction}Basic" turns into
        // Tooltips/Unit.+.+Basic, and "GameScene/Victory" + x into GameScene/Victory.+. Such a
        // pattern is satisfied by one matching term, while a name without holes has to exist as it
        // stands.
        string[] missing = [.. Directory.GetFiles(Path.Combine(root!.FullName, "src"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(file => pattern.Matches(File.ReadAllText(file)))
            .Select(match => Regex.Replace(match.Groups[1].Value, @"\{[^}]+\}", ".+") + (match.Groups[2].Success ? ".+" : ""))
            .Distinct().Where(term => !Terms.ContainsKey(term) && !Terms.Keys.Any(existing => Regex.IsMatch(existing, $"^{term}$")))];
        // Calls of the game server look like terms; all of them stand in its sources.
        string calls = string.Concat(Directory.GetFiles(Path.Combine(root.FullName, "src", "Velmor.Server"), "*.cs", SearchOption.AllDirectories)
            .Select(File.ReadAllText));
        Assert.DoesNotContain(missing, term => !calls.Contains($"\"{term}\""));
    }

    [Fact]
    public void Factions_cards_and_pieces_have_all_their_texts()
    {
        var wanted = new List<string>();
        foreach (Faction faction in Enum.GetValues<Faction>())
        {
            // The empty part asks for the name of the faction alone, such as FactionMat/Dovida.
            wanted.AddRange(new[] { "", "Fullname", "Character", "FactionDescription", "FactionAbilityName",
                "FactionAbilityDescription" }.Select(part => $"FactionMat/{faction}{part}"));
            for (int i = 1; i <= 4; i++) wanted.AddRange([$"FactionMat/{faction}MechAbilityTitle{i}", $"FactionMat/{faction}MechAbilityDescription{i}"]);
            wanted.AddRange([$"GameScene/Victory{faction}", $"Tooltips/TerrainCapital{faction}Basic"]);
            wanted.AddRange(Enum.GetNames<UnitType>().Select(unit => $"Tooltips/Unit{unit}{faction}Basic"));
            wanted.AddRange(Enum.GetNames<BuildingType>().Select(building => $"Tooltips/Building{building}{faction}Basic"));
        }
        // The number of scenes sets the number of cards, so a new scene asks for its six texts at
        // once.
        for (int card = 1; card <= EncounterScenes.All.Length; card++)
            for (int option = 1; option <= 3; option++)
                wanted.AddRange([$"Encounters/EncounterDescription{card}-{option}", $"Encounters/EncounterAction{card}-{option}"]);
        for (int card = 1; card <= 28; card++) wanted.AddRange([$"Objectives/ObjectiveTitle{card}", $"Objectives/ObjectiveDescription{card}"]);
        for (int card = 1; card <= 6; card++) wanted.AddRange([$"StructureBonus/BonusName{card}", $"StructureBonus/BonusDescription{card}"]);
        // Loading screens count the tips and draw one of the numbers.
        int tips = Terms.Keys.Count(term => term.StartsWith("LoadingScreenTips/", StringComparison.Ordinal));
        // The numbers must run from 001 without a gap. With tips 001, 002 and 004 the count is 3,
        // and the missing 003 is found.
        for (int tip = 1; tip <= tips; tip++) wanted.Add($"LoadingScreenTips/Tip{tip:000}");
        wanted.AddRange(Enum.GetNames<StarType>().Select(star => $"GameScene/{star}Star"));
        Assert.DoesNotContain(wanted, term => !Terms.ContainsKey(term));
    }

    [Fact]
    public void Every_sign_in_a_text_is_drawn()
    {
        HashSet<string> signs = ["<b>", "</b>", .. TextSymbols.All.Select(picture => $"<sprite name={picture.Name}>")];
        // The closing bracket is optional in the pattern, so a tag that was never closed is caught
        // as well: no known sign lacks it.
        string[] unknown = [.. Terms.SelectMany(term => Regex.Matches(term.Value, "<[^>]*>?")
            .Where(tag => !signs.Contains(tag.Value))
            .Select(tag => $"{term.Key}: {tag}"))];
        Assert.Empty(unknown);
    }

    [Fact]
    public void Encounter_texts_say_what_the_rules_do()
    {
        for (int id = 1; id <= EncounterScenes.All.Length; id++)
        {
            var card = new EncounterCard(id, null!);
            // The rules count options from 0, the terms from 1.
            for (int option = 0; option < 3; option++)
                Assert.Equal(Describe(card.GetAction(option)), Terms[$"Encounters/EncounterAction{id}-{option + 1}"]);
        }
    }

    /// <summary>In the order of the traps: coins, popularity, power, combat cards.</summary>
    [Fact]
    public void Every_rulebook_says_what_the_traps_take()
    {
        TokenSupply traps = TokenSupplyFactory.GetTokenSupply(Faction.Dovida, null)!;
        // Joins the amounts in the order of their ids; 2, 2 and 3 would give "2 2 3".
        string amounts = string.Join(' ', Enumerable.Range(0, traps.GetTokensCount()).Select(id => ((TrapToken)traps.GetToken(id)).Amount));
        string[] rulebooks = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Resources"), "RulebookExpansion*.html");
        Assert.Equal(TextSet.Languages.Length, rulebooks.Length);
        // Only the numbers of a line are kept and joined in the same way, so the words between
        // them may be in any language. Other numbers may come earlier in the line, but none after
        // the amounts.
        Assert.All(rulebooks, rulebook => Assert.Contains(File.ReadLines(rulebook),
            line => string.Join(' ', Regex.Matches(line, "[0-9]+").Select(number => number.Value)).EndsWith(amounts, StringComparison.Ordinal)));
    }

    static string Describe(SectionAction action)
    {
        string[] gains = [.. Enumerable.Range(0, action.GetNumberOfGainActions()).Select(i => Describe(action.GetGainAction(i)))];
        // Says "gain" once: "gain 2 coins" and "gain 1 power" become "gain 2 coins and 1 power".
        // After a verb such as "deploy a mech" the word has to stay.
        for (int i = 1; i < gains.Length; i++)
            if (gains[0].StartsWith("gain ") && gains[i].StartsWith("gain ")) gains[i] = gains[i]["gain ".Length..];
        string gain = string.Join(" and ", gains);
        // Without a price the sentence begins with the gain itself, hence the capital: "Gain a
        // worker." At least one gain is needed, as an empty string has no first letter.
        if (action.GetNumberOfPayActions() == 0) return char.ToUpperInvariant(gain[0]) + gain[1..] + ".";
        PayAction pay = action.GetPayAction(0);
        // Any type other than coins and popularity is worded as resources.
        string price = pay.GetPayType() switch
        {
            PayType.Coin => Count(pay.Amount, "coin"),
            PayType.Popularity => $"{pay.Amount} popularity",
            _ => $"{pay.Amount} different resources",
        };
        return $"Pay {price}: {gain}.";
    }

    /// <summary>
    /// Starts in lower case, because the result may follow "Pay 2 coins: ". A type without wording
    /// throws, so a new kind of gain cannot pass unnoticed.
    /// </summary>
    static string Describe(GainAction gain) => gain.GetGainType() switch
    {
        GainType.Coin => "gain " + Count(gain.Amount, "coin"),
        GainType.CombatCard => "gain " + Count(gain.Amount, "combat card"),
        GainType.AnyResource => $"gain {Count(gain.Amount, "resource")} of your choice",
        GainType.Resource => $"gain {gain.Amount} {((GainResource)gain).ResourceToGain}",
        GainType.Popularity => $"gain {gain.Amount} popularity",
        GainType.Power => $"gain {gain.Amount} power",
        GainType.Worker => "gain a worker",
        GainType.Mech => "deploy a mech",
        GainType.Building => "build a structure",
        GainType.Recruit => "enlist a recruit",
        GainType.Upgrade => "make an upgrade",
        GainType.PeekCombatCards => "look at another player’s combat cards",
        _ => throw new NotSupportedException(),
    };

    static string Count(int amount, string thing) => amount == 1 ? $"1 {thing}" : $"{amount} {thing}s";
}
