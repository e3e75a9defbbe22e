/*
 * Plays a whole match between bots in small frames and gathers faults instead of stopping at the
 * first. Log entries above Info and pieces that move too far within one frame go into the same
 * list, which becomes the message of the failing assertion. The dictionary carries the positions
 * of one frame over to the next.
 */
namespace Velmor.Tests.Match;

/// <summary>How the steps of bots are shown.</summary>
public sealed class ReplayTests : IDisposable
{
    const float Step = 0.05f;

    TestApp app = null!;
    readonly Dictionary<UnitPresenter, Vector3> before = [];

    public void Dispose() => app.Dispose();

    /// <summary>A step that never ends is given up with a warning. A piece that is suddenly elsewhere was moved by nothing that one can see.</summary>
    [Theory]
    [InlineData(5, 7, false)]
    [InlineData(7, 12, true)]
    public void Every_step_of_a_whole_match_ends_by_itself_and_no_piece_jumps(int seats, int seed, bool phone)
    {
        app = new(phone);
        GameManager match = BotMatch.SetUp(seats, AIDifficulty.Hard, seed: seed);
        app.Load("main_mobile");
        var faults = new List<string>();
        void Note(Severity severity, string text, string stack)
        {
            if (severity != Severity.Info) Add($"{text} {stack}");
        }
        void Add(string fault) => faults.Add($"round {match.TurnCount + 1}, {match.PlayerCurrent!.matFaction.faction}: {fault}");
        Log.Written += Note;
        try
        {
            // The limit is simulated time: 7200 at 0.05 a frame makes 144000 frames, after which a
            // match that hangs fails the last assertion. Twenty faults also end the loop.
            for (float passed = 0; passed < 7200 && !match.GameFinished && faults.Count < 20; passed += Step)
            {
                app.Frame(Step);
                foreach (UnitPresenter piece in GameController.factionUnits.Values.SelectMany(units => units.AllPieces)) FindJump(piece, Add);
            }
        }
        finally
        {
            Log.Written -= Note;
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.True(match.GameFinished);
    }

    void FindJump(UnitPresenter piece, Action<string> add)
    {
        // At 0.05 seconds a frame, 25 units a second allow 1.25 units between two frames.
        const float Fastest = 25;
        if (!piece.Object.ActiveInHierarchy)
        {
            // A hidden piece may be put elsewhere unseen, so its old position is forgotten and its
            // next appearance is not compared.
            before.Remove(piece);
            return;
        }
        Vector3 now = piece.Transform.Position;
        if (before.TryGetValue(piece, out Vector3 last) && Vector3.Distance(now, last) > Fastest * Step)
            add($"{piece.UnitLogic!.Owner.matFaction.faction} {piece.UnitLogic.UnitType} {piece.UnitLogic.Id} "
                + $"jumped from {last} to {now} while it was {piece.actualState}");
        before[piece] = now;
    }
}
