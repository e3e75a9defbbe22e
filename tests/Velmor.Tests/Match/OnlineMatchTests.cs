/*
 * Plays online matches and checks what the device shows of them. In the long test a server keeps
 * its own match beside the device's: its messages wait in a queue, Hub gets at most one per pass
 * of the loop, and the server moves on only once the queue is empty. The other tests set up a
 * single situation and look at the screen or the state afterwards. Each test creates app first,
 * since Dispose relies on it.
 */
using System.Text.RegularExpressions;
using Velmor.GameLogic.Tests;
using Velmor.GameLogic.Tests.Messages;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.Tests.Match;

/// <summary>An online match on the screen of one of its devices. Everything arrives as messages of a server.</summary>
public sealed class OnlineMatchTests : IDisposable
{
    /// <summary>
    /// Game seconds per frame of the long match, so its limit of 60 is about 1200 frames.
    /// </summary>
    const float Step = 0.05f;

    TestApp app = null!;

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    /// <summary>
    /// Looked up at each use, since the tests replace the manager.
    /// </summary>
    static GameManager Device => GameController.GameManager;

    /// <summary>In testing mode the bot of the device's own seat plays it, through the same events as a person.</summary>
    [Theory]
    [InlineData(5, 1, false, false)]
    [InlineData(4, 4, true, false)]
    [InlineData(3, 5, false, true)]
    public void A_device_shows_the_match_of_its_server_to_the_end(int seats, int seed, bool watches, bool phone)
    {
        app = new(phone);
        // Seeded before the shuffle, so that a case gets the same factions on each run.
        GameManager.SeedRandom(seed);
        Faction[] factions = Enum.GetValues<Faction>();
        GameManager.random.Shuffle(factions);
        // With 5 seats and a person, the bots are factions 1 to 4 of the shuffled array; with 4
        // seats and a watcher they are 0 to 3, and nobody is human.
        Faction[] people = watches ? [] : [factions[0]], bots = factions[people.Length..seats];
        GameController.Game.CreateNewGameManager();
        Device.StartOnline(factions[0], people, bots);
        if (watches) Device.StartSpectatorMode();
        else Device.TestingMode = true;
        MultiplayerController.Instance.StartMultiplayer(Device);
        Queue<IExecutableMessage> arriving = [];
        var connection = new OnlineServer(Device, people, bots, message => arriving.Enqueue(OnlineServer.Copy(message)));
        GameManager server = connection.Match;
        app.Load("main_mobile");
        app.Frame();
        Device.StartGame();

        // The event may come while PlayTurn is still running. The turn is closed in a later pass,
        // after its messages have left the queue.
        bool turnIsOver = false;
        server.BotTurnEnded += () => turnIsOver = true;
        (int, int) turn = (-1, -1);
        // Time since the match last moved: a successful Receive or a new bot turn sets it back to
        // 0.
        for (float still = 0; !server.GameFinished; still += Step)
        {
            app.Frame(Step);
            while (connection.Receive()) still = 0;
            Assert.True(still < 60, $"Round {server.TurnCount + 1} stands still in the turn of {server.PlayerCurrent!.matFaction.faction}");
            if (Device.combatManager.stage == CombatStage.DeterminatingTheWinner) Device.combatManager.SwitchToNextStage();
            // This still passes the loop's increment, so an animation that never ends runs into
            // the limit too.
            if (!ShowEnemyMoves.Instance.AllAnimationsFinished()) continue;
            if (!Device.IsMyTurn() && Hub.HasExecutedAll)
            {
                Assert.DoesNotContain(BoardAgreement.Differences(), IsAboutPile);
                // The strip is left unchecked while a battle is pending or a star's result is
                // open.
                if (Device.combatManager.GetBattlefields().Count == 0 && !StarEarned.IsResultOpen) AssertStripIsUpToDate();
            }
            // A human turn only waits here; its moves come in through Receive above.
            if (arriving.TryDequeue(out IExecutableMessage? message)) Hub.AddMessageToExecute(message);
            else if (server.PlayerCurrent!.IsHuman) continue;
            else if (turn == (server.TurnCount, server.PlayerCurrentId))
            {
                if (turnIsOver) server.NextTurn();
            }
            else
            {
                (turn, still, turnIsOver) = ((server.TurnCount, server.PlayerCurrentId), 0, false);
                // The queue is empty, so both matches must agree before the bot moves. The flag is
                // cleared before PlayTurn, as clearing it afterwards could wipe out an end already
                // reported.
                Assert.Equal(Describe(server), Describe(Device));
                server.PlayerCurrent.aiPlayer!.PlayTurn();
                server.CheckStars();
            }
        }
        // The loop stops as soon as the server's match is finished, which can leave messages in
        // the queue.
        foreach (IExecutableMessage message in arriving) Hub.AddMessageToExecute(message);
        Device.OnShowPoints(server.CalculateStats());   // before the last steps have been shown
        app.RunUntil(() => Hub.endGameSequencePresenter.playedSequence, 60);
    }

    /// <summary>Who only watches has no seat, and no player is their own.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_match_is_shown_to_somebody_without_a_seat(bool phone)
    {
        app = new(phone);
        GameController.Game.CreateNewGameManager();
        Device.StartOnline(null, [Faction.Varuza], Faction.Rovuzu, Faction.Vuveve);
        Device.StartSpectatorMode();
        MultiplayerController.Instance.StartMultiplayer(Device);
        app.Load("main_mobile");
        app.Frames(3);

        // Differences of whatever kind count here, not just those about piles.
        Assert.Empty(BoardAgreement.Differences());
    }

    /// <summary>
    /// The device's match has barely begun when the points arrive, and the final sequence must play
    /// nonetheless.
    /// </summary>
    [Fact]
    public void The_server_has_the_last_word_about_the_end()
    {
        app = new();
        GameController.Game.CreateNewGameManager();
        Device.StartOnline(Faction.Varuza, [Faction.Varuza, Faction.Rovuzu]);
        MultiplayerController.Instance.StartMultiplayer(Device);
        app.Load("main_mobile");
        app.Frames(3);
        Device.OnShowPoints(Device.CalculateStats());
        app.RunUntil(() => Hub.endGameSequencePresenter.playedSequence, 60);
    }

    /// <summary>Somebody may choose a hex without workers.</summary>
    [Fact]
    public void A_gift_is_seen_also_where_nothing_was_produced()
    {
        app = new();
        GameController.Game.CreateNewGameManager();
        Device.StartOnline(Faction.Varuza, [Faction.Varuza, Faction.Rovuzu]);
        MultiplayerController.Instance.StartMultiplayer(Device);
        app.Load("main_mobile");
        Device.StartGame();
        app.Frames(3);
        // With two seats, this leaves the turn to the player who is not the device's own.
        if (Device.IsMyTurn()) Device.NextTurn();
        Player other = Device.PlayerCurrent!;
        GameHex hex = other.OwnedFields(false).First(land => land.hexType is HexType.tundra or HexType.farm or HexType.forest or HexType.mountain);
        var production = new GainProduce(Device, 2, 2, false, false);
        production.SetPlayer(other);
        // Producing with 0 must still count as executed. The food is then added by hand, and the
        // pile shown has to match it.
        Assert.True(production.ExecuteOnce(hex, 0));
        hex.resources[ResourceType.food] += 2;
        Hub.gameBoardPresenter.UpdatePiles();
        Assert.DoesNotContain(BoardAgreement.Differences(), IsAboutPile);
    }

    /// <summary>The question was open when they left; by now their device takes such gains without asking.</summary>
    [Fact]
    public void An_action_goes_on_for_whoever_returns_to_it()
    {
        app = new();
        Prefs.SetInt(Player.AUTOGAIN_POWER_KEY, 1);
        GameManager server = Matches.Online(null, [Faction.Varuza, Faction.Rovuzu]);
        server.SetCardDecks(2);
        server.GameStarted = true;
        Player person = server.PlayerCurrent!;
        int faction = (int)person.matFaction.faction, power = person.Power;
        int section = Enumerable.Range(0, 4).First(id => person.matPlayer.GetPlayerMatSection(id)!.ActionTop.Type == TopActionType.Bolster);
        new ChooseSectionMessage(faction, section).Execute(server);
        new ChooseActionMessage(faction, 1, 0).Execute(server);
        // The last step the server gets: the action is saved with its gain still outstanding.
        new PayCoinMessage(1, false).Execute(server);
        person.GainStar(StarType.Popularity);   // others' turns bring some, too
        (server.SendingToPlayer, server.SynchronizePlayerId) = (true, server.PlayerCurrentId);
        GameController.Game.LoadFromString(GameSerializer.Serialize(server));
        MultiplayerController.Instance.StartMultiplayer(Device);
        app.Load("main_mobile");
        app.Frames(3);
        Device.StartGame();
        app.Run(3);

        // A power of 3 would have become 5, without the test answering a question.
        Assert.Equal((power + 2, true), (Device.PlayerCurrent!.Power, Device.PlayerCurrent.topActionFinished));
        Assert.Equal([Achievements.PopularityStar], AchievementManager.mappedAwards!.Keys);
    }

    /// <summary>
    /// Reads the strip, forces a refresh and reads again; a changed text means it was out of date.
    /// </summary>
    static void AssertStripIsUpToDate()
    {
        string[] shown = Strip();
        Hub.playersFactions.UpdateStatus();
        Assert.Equal(Strip(), shown);
    }

    /// <summary>
    /// Filled at once, so an earlier reading keeps its values when the strip changes. Without a
    /// Numbers label an entry is just " and 2 stars".
    /// </summary>
    static string[] Strip() => [.. Hub.playersFactions.Object.GetAllInChildren<PlayerOrderLogo>()
        .Select(logo => $"{logo.Object.Find("Numbers")?.Get<Label>()?.Text} and {logo.stars.Count(star => star.Object.ActiveSelf)} stars")];

    /// <summary>
    /// Matches ": 3 food shown" or ": -1 food shown", but no text lacking the number.
    /// </summary>
    static bool IsAboutPile(string difference) => Regex.IsMatch(difference, @": -?\d+ \w+ shown");

    static IEnumerable<(Faction, int, int, int)> Describe(GameManager match) =>
        match.players.Select(player => (player.matFaction.faction, player.Coins, player.Popularity, player.OwnedFields(false).Count));
}
