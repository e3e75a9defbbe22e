using System.Xml.Linq;
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Tests.Flow;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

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
        var (server, watcher) = (Matches.Online(null, [], factions), Matches.Online(factions[0], [], factions));
        server.SetCardDecks(factions.Length);
        watcher.StartSpectatorMode();
        watcher.TurnEnded += () => watcher.NextTurn();
        watcher.OnEncounterEnded += (x, y) => watcher.gameBoard.hexMap[x, y].encounterUsed = true;
        server.ActionWasSent += message => Send(message, watcher);
        server.SendCombatCards += (amount, faction, type) => Deal(server, watcher, amount, faction, type);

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
    }

    private static void Deal(GameManager server, GameManager watcher, int amount, int faction, GainCombatCard.CombatCardGainType type)
    {
        var cards = server.GetCombatCards(amount);
        cards.ForEach(server.GetPlayerByFaction((Faction)faction)!.AddCombatCard);
        Send(new CombatCardsMessage(cards.ConvertAll(card => card.Serialize()), server.CombatCardsLeft(), faction, (int)type), watcher);
    }

    private static void Send(Message message, GameManager watcher)
    {
        var text = GameSerializer.JsonMessageSerializer(message);
        ((IExecutableMessage)GameSerializer.JsonMessageDeserializer<Message>(text)!).Execute(watcher);
        // The screen shows the result of a battle and then goes on.
        if (watcher.combatManager.stage == CombatStage.DeterminatingTheWinner)
            watcher.combatManager.SwitchToNextStage();
    }

    /// <summary>The players with all they have. The order of a hand is nobody else's business, and some counts stay on the server.</summary>
    private static string Describe(GameManager match)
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
