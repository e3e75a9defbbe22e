namespace Velmor.Tests.Match;

/// <summary>How the steps of bots are shown.</summary>
public sealed class ReplayTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>A step that never ends is given up with a warning.</summary>
    [Fact]
    public void Every_step_of_a_whole_match_ends_by_itself()
    {
        GameManager match = BotMatch.SetUp(5, AIDifficulty.Hard, seed: 7);
        app.Load("main_mobile");
        var warnings = new List<string>();
        void Note(Severity severity, string text, string stack)
        {
            if (severity != Severity.Info) warnings.Add($"round {match.TurnCount + 1}, {match.PlayerCurrent!.matFaction.faction}: {text} {stack}");
        }
        Log.Written += Note;
        try
        {
            for (float passed = 0; passed < 7200 && !match.GameFinished; passed += 0.05f) app.Frame(0.05f);
        }
        finally
        {
            Log.Written -= Note;
        }
        Assert.True(warnings.Count == 0, string.Join('\n', warnings));
        Assert.True(match.GameFinished);
    }
}
