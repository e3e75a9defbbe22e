using Velmor.Tests.Match;

namespace Velmor.Tests.Play;

/// <summary>Whole matches against bots, played through the interface alone. More of them: VELMOR_PLAY=100 (number of matches).</summary>
public sealed class PlayedMatchTests : IDisposable
{
    TestApp app = null!;
    /// <summary>What people have met in all matches.</summary>
    int battles, encounters, factoryCards;

    public void Dispose() => app?.Dispose();

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    [Theory]
    [InlineData(1, 1, 2, false)]
    [InlineData(2, 1, 2, true)]
    [InlineData(3, 2, 1, false)]
    public void People_who_only_see_the_screen_finish_a_match(int seed, int people, int bots, bool phone) => Play(seed, people, bots, phone, restless: false);

    [Fact]
    public void Restless_clicking_breaks_nothing() => Play(4, 1, 2, phone: false, restless: true);

    [Fact]
    public void Many_matches_are_finished()
    {
        if (!int.TryParse(Environment.GetEnvironmentVariable("VELMOR_PLAY"), out int matches)) return;
        int first = int.TryParse(Environment.GetEnvironmentVariable("VELMOR_SEED"), out int given) ? given : 100;
        var failed = new List<string>();
        for (int seed = first; seed < first + matches; seed++)
        {
            (int people, int bots, bool phone, bool restless) = (1 + seed % 3 / 2, 1 + seed % 4, seed % 2 == 1, seed % 5 > 2);
            try
            {
                Play(seed, people, bots, phone, restless);
                app.Dispose();
            }
            catch (Exception error)
            {
                string text = error.ToString();
                try { app.Dispose(); } catch (TestFailure logged) { text = logged.Message + "\n" + text; }
                failed.Add($"seed {seed}, {people} people, {bots} bots{(phone ? ", phone" : "")}{(restless ? ", restless" : "")}: {text[..Math.Min(1500, text.Length)]}");
            }
        }
        app = new();
        Console.WriteLine($"From seed {first} on people met {battles} battles, {encounters} encounters and {factoryCards} factory cards.");
        Assert.True(failed.Count == 0, $"{failed.Count} of {matches}:\n{string.Join("\n\n", failed)}");
    }

    void Play(int seed, int people, int bots, bool phone, bool restless)
    {
        const float Pause = 0.2f, Longest = 60;
        app = new(phone);
        PeopleMatchTests.SetUp(people, bots, seed);
        app.Load("main_mobile");
        if (seed % 2 == 0) SendToTheFactory();
        var chance = new Random(seed);
        var player = new InterfacePlayer(app, chance) { Curiosity = restless ? 0.2 : 0.01 };
        int clicks = 0;
        (int, int) turn = default;
        (bool Fights, object? Card, bool Factory) met = default;
        for (float still = 0; !Hub.endGameSequencePresenter.playedSequence; still += Pause)
        {
            if (turn != (Match.TurnCount, Match.playerCurrentId))
            {
                (turn, still, clicks) = ((Match.TurnCount, Match.playerCurrentId), 0, 0);
                if (ShowEnemyMoves.Instance.AllAnimationsFinished() && Match.PlayerCurrent!.IsHuman) CheckAtTurnStart(player);
            }
            (bool Fights, object? Card, bool Factory) now = (Match.combatManager is { stage: CombatStage.Preparation } battle && (battle.attacker is { IsHuman: true } || battle.defender is { IsHuman: true }),
                Match.PlayerCurrent is { IsHuman: true } ? Match.LastEncounterCard : null, Match.PlayerCurrent is { IsHuman: true } && Match.FactoryCardsShown);
            if (now.Fights && !met.Fights) battles++;
            if (now.Card != null && now.Card != met.Card) encounters++;
            if (now.Factory && !met.Factory) factoryCards++;
            met = now;
            if (player.Act()) (still, clicks) = (0, clicks + 1);
            if (restless && chance.Next(4) == 0) player.Misbehave();
            else for (int i = 0; i < 5; i++) app.Frame(Pause / 5);
            // A loaded save may open the scene anew.
            for (int wait = 0; GameController.Instance == null || HumanInputHandler.Instance == null; wait++)
            {
                if (wait > 1000 && restless) return;   // a key may have answered the question whether to leave
                Assert.True(wait <= 1000, $"The match was left after {player.LastClicks}");
                app.Frame();
            }
            Assert.True(still < Longest, $"Nothing to do in round {Match.TurnCount + 1} in the turn of {Match.PlayerCurrent!.Name} {Stand} after {player.LastClicks}");
            Assert.True(clicks < 600, $"Round {Match.TurnCount + 1} does not end: {Stand} {player.LastClicks}");
            Assert.False(app.HasErrors, $"An error in round {Match.TurnCount + 1} after {player.LastClicks}");
        }
    }

    /// <summary>Rivers keep most characters at home for long: here they begin in the middle of the board.</summary>
    static void SendToTheFactory()
    {
        GameHex[] places = [.. Match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hexType == HexType.factory).GetNeighboursAll().Where(hex => hex.hexType != HexType.lake && !hex.hasEncounter)];
        foreach ((Player person, GameHex place) in Match.players.Where(player => player.IsHuman).Zip(places)) person.character.position = place;
        Hub.gameBoardPresenter.UpdateBoard(true, true);
    }

    static string Stand => Match.PlayerCurrent is not { } now ? "" : $"(moves {Match.moveManager.selectedUnit} {Match.moveManager.selectedUnit?.MovesLeft}, section {now.currentMatSection}, before {now.lastMatSection}, top {now.topActionInProgress} {now.topActionFinished}, "
        + $"bottom {now.bottomActionInProgress} {now.downActionFinished}, battles {Match.combatManager.battlefields.Count} {Match.combatManager.stage}, mode {GameController.HexSelectionMode}, "
        + $"input {HumanInputHandler.Instance.GetSelectedPresenter()?.GetType().Name}, bonus {Match.actionManager.lastBonusAction?.GetType().Name}, encounter {Match.LastEncounterCard?.CardId}, "
        + $"factory {Match.FactoryCardsShown}, finished {Match.GameFinished}, replay {!ShowEnemyMoves.Instance.AllAnimationsFinished()}, blocked {CameraControler.CameraMovementBlocked}, "
        + $"slips {string.Join(" ", Scenes.FindAll<Slip>().Select(slip => $"{slip.Object.Name} {TestApp.CentreOf(slip.Object)} {slip.Button.Object.ActiveSelf} {slip.Button.IsUsable} {TestApp.CentreOf(slip.Button.Object)} {TestApp.FrontAt(TestApp.CentreOf(slip.Button.Object))?.Object.Name}"))})";

    void CheckAtTurnStart(InterfacePlayer player)
    {
        List<string> differences = BoardAgreement.Differences();
        if (differences.Count > 0)
        {
            app.Run(1.2f);   // the sign of an encounter may still be leaving
            differences = BoardAgreement.Differences();
        }
        Assert.True(differences.Count == 0, $"Round {Match.TurnCount + 1}, {string.Join("; ", differences)} after {player.LastClicks}");
    }
}
