/*
 * Checks that Game keeps a match intact through text: what was loaded is written again unchanged,
 * text that cannot be read throws and leaves the running match, and ids differ. xUnit makes a new
 * instance for each test, so no match carries over.
 */
using System.Text.RegularExpressions;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Saves;

public class GameTests
{
    readonly Game game = new();

    [Fact]
    public void A_match_read_back_writes_the_same_text()
    {
        var saved = Matches.Local(Faction.Raruda, Faction.Rovuzu, Faction.Dovida);
        var text = GameSerializer.Serialize(saved);

        game.LoadFromString(text);

        Assert.StartsWith("<GameManager TurnCount=", text);
        Assert.DoesNotContain("xmlns", text);
        Assert.Equal(text, game.SaveToString());
    }

    [Fact]
    public void A_match_that_cannot_be_read_leaves_the_running_one()
    {
        game.CreateNewGameManager();
        var running = game.GameManager;
        var text = GameSerializer.Serialize(Matches.Local(Faction.Raruda, Faction.Rovuzu));
        // The replacements rely on the exact wording of the saved text; if it changed, an entry
        // would stay undamaged and load, and the test would fail.
        string[] damaged =
        [
            "", "no document", "<Game />", "<GameManager />", text[..(text.Length / 2)],
            text.Replace("<ActionLog />", "<ActionLog><L99 Player=\"0\" /></ActionLog>"),
            text.Replace("MatType=\"0\"", "MatType=\"99\""), Regex.Replace(text, "<Player .*</Player>", ""),
            $"<!DOCTYPE GameManager [<!ENTITY a \"a\">]>{text}",
            text.Replace("<ActionLog />", "<ActionLog>" + Nested(20_000) + "</ActionLog>"),
        ];

        Assert.All(damaged, document => Assert.ThrowsAny<Exception>(() => game.LoadFromString(document)));

        Assert.Same(running, game.GameManager);
    }

    /// <summary>
    /// The result is well formed, so its depth is the sole problem. Reading must refuse it with an
    /// exception, since a stack overflow would end the whole test process.
    /// </summary>
    static string Nested(int levels)
        => string.Concat(Enumerable.Repeat("<L9 Player=\"1\" Amount=\"1\"><GainLog>", levels)) + string.Concat(Enumerable.Repeat("</GainLog></L9>", levels));

    [Fact]
    public void Ids_of_games_are_new_each_time()
    {
        game.CreateNewGameId();
        var first = game.GetGameId();
        game.CreateNewGameId();

        Assert.Matches("^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$", first);
        Assert.NotEqual(first, game.GetGameId());
    }
}
