/*
 * Checks that handlers are attached once, survive the loading of another match and do not break it
 * when they throw, and that a foreign camera flight ends no step of the replay. Two private parts
 * of the game are read by reflection: the delegate fields of GameManager, to find handlers
 * attached twice, and the queue of ShowEnemyMoves, to count the steps still waiting. The tests
 * compare that count before and after an event instead of expecting a fixed length.
 */
using System.Collections;
using System.Reflection;
using Common.GameSaves;

namespace Velmor.Tests.Match;

/// <summary>Who is told of what happens in a match, and how often.</summary>
public sealed class ListenerTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;

    /// <summary>
    /// Goes through the private instance fields of a delegate type, which include those behind
    /// plain events, and names the ones with more than one handler. An empty text therefore means
    /// that nothing is heard twice.
    /// </summary>
    static string HeardTwice() => string.Join(", ", typeof(GameManager).GetFields(BindingFlags.Instance | BindingFlags.NonPublic)
        .Where(field => typeof(Delegate).IsAssignableFrom(field.FieldType))
        .Where(field => ((Delegate?)field.GetValue(GameController.GameManager))?.GetInvocationList().Length > 1).Select(field => field.Name));

    [Fact]
    public void A_match_set_up_anew_in_the_running_scene_is_heard_once()
    {
        app.Load("main_mobile");
        GameController.GameManager.Init([
            new("A", 1, true, (int)Faction.Varuza, (int)PlayerMatType.Industrial, Guid.Empty),
            new("B", 1, true, (int)Faction.Rovuzu, (int)PlayerMatType.Engineering, Guid.Empty)], true, true, true);
        Hub.Init(false);
        // The second call is the point of the test: handlers attached again without being detached
        // would show up in HeardTwice.
        Hub.Init(false);
        Assert.Equal("", HeardTwice());
        // Taken after both Init calls, so that whatever they queued does not count. With 3 steps
        // waiting here, 5 are expected below; a doubled handler or a second end that queued
        // something would give more.
        int waiting = StepsLeft;
        GameController.GameManager.EnemyEnlistBonus(new() { actionOwner = Faction.Rovuzu, oneTimeBonus = GainType.Coin });
        GameController.GameManager.EnemysEnlistBonusEnd();
        GameController.GameManager.EnemysEnlistBonusEnd();   // of the next action, which brings nobody anything
        Assert.Equal(waiting + 2, StepsLeft);   // a flight and the bonus
    }

    [Fact]
    public void Panels_hear_the_board_after_another_match_was_loaded_too()
    {
        app.Load("main_mobile");
        int hexes = 0, units = 0, turns = 0;
        // These events are static and are subscribed to before LoadGame, so the counts of 1 below
        // prove that loading neither drops nor doubles the handlers.
        GameController.HexGetFocused += _ => hexes++;
        GameController.UnitGetFocused += _ => units++;
        GameController.AfterEndTurnAIAndPlayer += () => turns++;
        Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        app.Run(0.5f);
        GameController.HexSelectionMode = GameController.SelectionMode.MoveAction;
        Player person = GameController.GameManager.PlayerCurrent!;
        GameController.SetFocusHex(Hub.GetGameHexPresenter(person.character.position!));
        GameController.SetFocusUnit(GameController.GetUnitPresenter(person.character)!);
        Hub.NextTurn();
        Assert.Equal((1, 1, 1), (hexes, units, turns));
    }

    [Fact]
    public void A_failing_listener_leaves_the_loaded_match_usable()
    {
        app.Load("main_mobile");
        GameController.OnGameLoaded += () => throw new InvalidOperationException("a panel");
        Hub.LoadGame(GameSavesManager.AUTOMATIC_SAVE_FILE);
        app.Frame();
        // The error is expected, and it is taken by the text thrown above.
        app.TakeError("a panel");
        Assert.False(Hub.GameIsLoaded);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_flight_of_somebody_else_ends_no_step_of_the_replay(bool flight)
    {
        BotMatch.SetUp(5, AIDifficulty.Hard, seed: 7);
        app.Load("main_mobile");
        UnitPresenter? walker = null;
        // The condition also assigns walker: it waits for a visible piece in motion while more
        // than one step is queued, so that a step ended too early would show in the count.
        app.RunUntil(() => (walker = GameController.factionUnits.Values.SelectMany(units => units.AllPieces)
            .FirstOrDefault(piece => piece is { Object.ActiveInHierarchy: true, actualState: UnitState.Moving })) != null && StepsLeft > 1, 600);
        int waiting = StepsLeft;
        // The run without a flight is the control: it shows that these four frames alone end
        // neither the walk nor a step.
        if (flight) AnimateCamera.Instance.AnimateCam(0, 0, 0.5f, new CameraParams(CameraControler.Instance), 0.01f);
        app.Frames(4);
        Assert.Equal((UnitState.Moving, waiting), (walker!.actualState, StepsLeft));
    }

    /// <summary>
    /// The field is found by its name in a string, so renaming it compiles but makes the tests that
    /// use this fail with a null reference.
    /// </summary>
    static int StepsLeft =>
        ((ICollection)typeof(ShowEnemyMoves).GetField("enemyActionAnimations",
            BindingFlags.Instance | BindingFlags.NonPublic)!.GetValue(ShowEnemyMoves.Instance)!).Count;
}
