/*
 * Checks which errors reach the server of a match and how ExceptionLogger keeps count of them.
 * GameServerLine records the calls, and Reports parses the bodies of those to Velmor/SendErrorLog.
 * Fail and FailElsewhere log from different methods, so their stack traces stand for two places.
 */
using System.Xml.Linq;
using Velmor.GameLogic.Tests;
using Velmor.Multiplayer;

namespace Velmor.Tests.Online;

public sealed class ExceptionLoggerTests : IDisposable
{
    readonly TestApp app = new();
    readonly GameServerLine line = new();

    public void Dispose() => app.Dispose();

    List<XElement> Reports => [.. line.To("Velmor/SendErrorLog").Select(call => XElement.Parse(GameServerLine.BodyOf(call)))];

    void Fail(string text)
    {
        Log.Error(text);
        app.TakeError(text);
    }

    void FailElsewhere()
    {
        Log.Exception(new InvalidOperationException("Elsewhere"));
        app.TakeError("Elsewhere");
    }

    [Fact]
    public void The_server_of_a_match_hears_once_of_each_place_that_fails()
    {
        // Without a match nothing is sent.
        FailElsewhere();
        Assert.Empty(Reports);
        GameController.Game.CreateNewGameManager();
        GameController.GameManager.StartOnline(Faction.Varuza, [Faction.Varuza, Faction.Rovuzu]);
        MultiplayerController.Instance.StartMultiplayer(GameController.GameManager);

        // The three texts differ but come from one place, so a single report goes out, with the
        // first text.
        for (int i = 0; i < 3; i++) Fail($"Problem {i}");
        XElement report = Assert.Single(Reports);
        Assert.Equal(("1.65a", "Error", "Problem 0"),
            (report.Element("GameVersion")!.Value, report.Element("LogType")!.Value, report.Element("LogString")!.Value));
        Assert.Contains(nameof(Fail), report.Element("StackTrace")!.Value);
    }

    [Fact]
    public void The_rarest_place_is_forgotten_first()
    {
        var logger = Scenes.FindFirst<ExceptionLogger>()!;
        List<string> warnings = [];
        void Note(Severity severity, string text, string _) => warnings.Add(text);
        void See(int place) => logger.HandleLog("", $"first\nplace {place}\nthird\n", Severity.Error);
        // This fills the ten entries: places 3 and 6 are seen once, the others twice.
        for (int place = 0; place < 10; place++) for (int i = 0; i < (place is 3 or 6 ? 1 : 2); i++) See(place);
        // The eleventh place pushes one out. Of the two seen once, 3 goes.
        See(10);
        // A trace without a second line names no place. The total stays 11, which counts different
        // places and not the 19 calls that named one.
        logger.HandleLog("", "one line", Severity.Error);
        Log.Written += Note;
        // Switching the logger off makes it write its summary, so Note listens just around this
        // step.
        logger.Enabled = false;
        Log.Written -= Note;
        Assert.Equal(["Logs in memory: 10/10", "Count of all logs recieved: 11."], warnings[0].Split('\n')[..2]);
        Assert.DoesNotContain("place 3 =>", warnings[0]);
        Assert.Contains("place 2 => called (at least) 2 time(s).\n\nplace 10 => called (at least) 1 time(s).", warnings[0]);
    }
}
