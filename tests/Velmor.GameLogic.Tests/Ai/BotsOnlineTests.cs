using System.Xml.Linq;
using Velmor.GameLogic.Tests.Flow;
using Velmor.GameLogic.Tests.Messages;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Tests.Ai;

/// <summary>The server plays the bots of an online game, and the other devices repeat their steps from its messages.</summary>
public class BotsOnlineTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(47)]
    [InlineData(49)]
    public void A_watching_device_follows_whole_matches_of_bots(int seed)
    {
        GameManager.SeedRandom(seed);
        var factions = Enum.GetValues<Faction>();
        GameManager.random.Shuffle(factions);
        var watcher = Matches.Online(factions[0], [], factions);
        var server = new OnlineServer(watcher, [], factions, message => Send(message, watcher)).Match;
        watcher.StartSpectatorMode();
        watcher.TurnEnded += () => watcher.NextTurn();
        watcher.ActionWasSent += message => Assert.Fail($"Whoever only watches sends {message}");
        watcher.GainedCombatCards += (_, _) => Assert.Fail("Whoever only watches asks for cards");

        var combatCards = CountCombatCards(server);
        while (!server.GameFinished && server.TurnCount < Bench.SeededMatch.MostRounds)
        {
            server.PlayerCurrent!.aiPlayer!.PlayTurn();
            server.CheckStars();
            server.NextTurn();
            // The last turn is not repeated: the server sends the results.
            if (server is { PlayerCurrentId: 0, GameFinished: false })
                Assert.Equal(Describe(server), Describe(watcher));
        }
        Assert.True(server.GameFinished);
        Assert.Equal(combatCards, CountCombatCards(server));
    }

    /// <summary>In testing mode its own bot plays the seat of a device, and has to wait for the server's cards.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_device_tests_the_server_with_its_own_bot(int seed)
    {
        GameManager.SeedRandom(seed);
        var factions = Enum.GetValues<Faction>();
        GameManager.random.Shuffle(factions);
        var own = factions[0];
        var device = Matches.Online(own, [own], factions[1..]);
        device.TestingMode = true;
        // What one side sends arrives when the other one has finished its step.
        Queue<Message> toDevice = [];
        var gameServer = new OnlineServer(device, [own], factions[1..], toDevice.Enqueue);
        var server = gameServer.Match;
        device.ShowEncounter += Answer;
        device.ShowedFactoryCards += Answer;
        device.BotTurnEnded += () => device.NextTurn();
        device.TurnEnded += () => device.NextTurn();

        var combatCards = CountCombatCards(server);
        while (!server.GameFinished && server.TurnCount < Bench.SeededMatch.MostRounds)
        {
            var (round, seat) = (server.TurnCount, server.PlayerCurrentId);
            var player = server.PlayerCurrent!;
            (player.IsHuman ? device.PlayerOwner! : player).aiPlayer!.PlayTurn();
            Deliver();
            server.CheckStars();
            if (!player.IsHuman)
                server.NextTurn();
            Deliver();
            Assert.True(server.GameFinished || (round, seat) != (server.TurnCount, server.PlayerCurrentId),
                $"Round {round}: {player.matFaction.faction} does not end its turn");
        }
        Assert.True(server.GameFinished);
        Assert.Equal(combatCards, CountCombatCards(server));

        void Answer()
        {
            if (!device.IsMyTurn())
                return;
            device.PlayerOwner!.aiPlayer!.HandleEncounterAndFactory();
            device.PlayerOwner.aiPlayer.ContinueLeaverAction();
        }

        void Deliver()
        {
            while (true)
            {
                if (gameServer.Receive())
                    continue;
                if (!toDevice.TryDequeue(out var message))
                    return;
                Send(message, device);
            }
        }
    }

    static int CountCombatCards(GameManager match) => match.CombatCardsLeft() + match.CombatCardsInPlayersHands();

    static void Send(Message message, GameManager watcher)
    {
        OnlineServer.Copy(message).Execute(watcher);
        // The screen shows the result of a battle and then goes on.
        if (watcher.combatManager.stage == CombatStage.DeterminatingTheWinner)
            watcher.combatManager.SwitchToNextStage();
    }

    /// <summary>The players with all they have. The order of a hand is nobody else's business, and some counts stay on the server.</summary>
    static string Describe(GameManager match)
    {
        string[] kept = ["Power", "Popularity", "Coins", "X", "Y", "Faction", "Upgrades", "Recruits", "Amount", "ObjectivesDone"];
        var players = XElement.Parse(match.Write()).Elements("Player").ToList();
        foreach (var element in players.DescendantsAndSelf())
        {
            element.Attributes().Where(attribute => !kept.Contains(attribute.Name.LocalName)).Remove();
            if (element.Name == "CombatCards")
                element.Value = string.Join(' ', element.Value.Split(' ').Order());
        }
        return string.Join('\n', players);
    }
}
