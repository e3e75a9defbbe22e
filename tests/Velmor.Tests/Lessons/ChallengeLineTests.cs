/*
 * Plays three challenges to their end on the rules alone, without loading a scene. Begin sets up
 * the challenge and lends the human player a bot; each Play or Move is then one whole turn of that
 * player, followed by the turns of the others. After each turn the goals are noted in reached,
 * which the tests compare at the end. The steps depend on each other and on the random seed, so
 * changing one may make a later one impossible.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.Tests.Match;

/// <summary>A line of play that wins, for the challenges that leave the player the whole mat.</summary>
public sealed class ChallengeLineTests
{
    /// <summary>
    /// What the bot is to take when the line plays GainType.AnyResource.
    /// </summary>
    static readonly ResourceType[] metal = [ResourceType.metal, ResourceType.metal], wood = [ResourceType.wood, ResourceType.wood];

    /// <summary>
    /// A goal once reached stays true here, even if the board no longer meets it later.
    /// </summary>
    readonly bool[] reached = new bool[ChallengeGoals.Count];
    int challenge;
    Player person = null!;

    static GameManager Rules => GameController.GameManager;

    [Fact]
    public void The_snow_front_falls_in_five_rounds()
    {
        using var app = new TestApp();
        Begin(1);
        Mech first = person.matFaction.mechs[0], second = person.matFaction.mechs[1];
        // Moves and plays count one round each, so these five calls are the five rounds of the
        // name.
        Move((first, 1, 4), (person.character, 3, 4));
        Play(GainType.Power);
        Play(GainType.Coin);
        Play(GainType.CombatCard);
        Move((second, 3, 6));
        Assert.Equal([true, true, true], reached);
    }

    [Fact]
    public void Popularity_wins_the_neck_and_neck_race()
    {
        using var app = new TestApp();
        Begin(2);
        Play(GainType.Popularity);
        Move((person.matPlayer.workers[0], 1, 4), (person.character, 1, 3));
        for (int turn = 0; turn < 4; turn++)
        {
            Play(GainType.Popularity);
            // Runs Produce, Produce, Coin, Power for turns 0 to 3, with Popularity before each.
            // With the two turns above the race takes ten.
            Play(turn switch { 3 => GainType.Power, 2 => GainType.Coin, _ => GainType.Produce });
        }
        Assert.Equal((true, true), (Rules.GameFinished, reached.All(goal => goal)));
    }

    [Fact]
    public void The_last_star_can_wait_for_a_mech_and_a_structure()
    {
        using var app = new TestApp();
        Begin(3);
        Play(GainType.AnyResource, wood);
        Play(GainType.Produce);
        Play(GainType.CombatCard);
        Play(GainType.AnyResource, metal);
        Move((person.matPlayer.workers[0], 1, 4), (person.character, 1, 3));
        Play(GainType.AnyResource, metal);
        Play(GainType.Power);
        Assert.Equal((true, true), (Rules.GameFinished, reached.All(goal => goal)));
    }

    /// <summary>A bot carries out what the line prescribes, and takes every bottom action that it can pay.</summary>
    void Begin(int id)
    {
        challenge = id;
        // Must come before the match is created, so that it unfolds alike on every run and the
        // fixed line stays playable.
        GameManager.SeedRandom(1);
        GameController.Game.CreateNewGameManager();
        Rules.challengesLogicStarter.InitChallenge(Rules, id, 0);
        person = Rules.players.First(player => player.IsHuman);
        // The player stays human for the rules and the goals; the bot serves as the hand with
        // which Play acts.
        person.aiPlayer = new AiPlayer(person, Rules);
        PlayOthers();
    }

    /// <summary>
    /// One move action for several units. The callback takes the place of the bot's own choice of
    /// moves, and must close the action itself with Clear and PrepareNextAction.
    /// </summary>
    void Move(params (Unit Unit, int X, int Y)[] moves) => Play(GainType.Move, null, (_, bot) =>
    {
        Rules.moveManager.SetMoveAction((GainMove)bot.AiTopActions[GainType.Move].GetTopGainAction());
        foreach ((Unit unit, int x, int y) in moves)
        {
            GameHex target = Rules.gameBoard.hexMap[x, y];
            // More than a check: SelectUnit also picks the unit that MoveSelectedUnit moves next.
            Assert.Contains(target, Rules.moveManager.SelectUnit(unit).Keys);
            Rules.moveManager.MoveSelectedUnit(target, null, null);
        }
        Rules.moveManager.Clear();
        Rules.actionManager.PrepareNextAction();
    });

    /// <summary>
    /// One full turn. It fails at once if the mat does not allow the action now, which shows the
    /// step where a line breaks.
    /// </summary>
    void Play(GainType gain, ResourceType[]? trade = null, AiAction.ActionExecute? move = null)
    {
        AiPlayer hand = person.aiPlayer!;
        // The player passes for a bot just while the action is carried out, and is human again
        // before stars and goals are checked.
        person.IsHuman = false;
        hand.StrategicAnalysisRun();
        Assert.True(hand.CanPlayTopAction(gain));
        hand.PlayAction(new(hand.AiTopActions[gain], "") { tradeResource = trade, moveAction = move });
        person.IsHuman = true;
        Rules.CheckStars();
        for (int goal = 0; goal < reached.Length; goal++) reached[goal] |= ChallengeGoals.IsReached(challenge, goal);
        // A finished match gets no further turn, and the others do not play on.
        if (Rules.GameFinished) return;
        Rules.NextTurn();
        PlayOthers();
    }

    /// <summary>
    /// Ends when the turn comes round to the person, and does nothing if it is already there.
    /// </summary>
    void PlayOthers()
    {
        while (Rules.PlayerCurrent != person)
        {
            Rules.PlayerCurrent!.aiPlayer!.PlayTurn();
            Rules.CheckStars();
            Rules.NextTurn();
        }
    }
}
