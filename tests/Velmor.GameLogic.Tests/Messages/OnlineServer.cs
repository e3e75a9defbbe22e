using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Messages;

/// <summary>The game server behind one device: it deals the cards, plays the bots when told to and passes their steps on.</summary>
sealed class OnlineServer
{
    /// <summary>What the device sends arrives when the device has finished its step.</summary>
    readonly Queue<Action> arriving = [];

    /// <param name="device">The match of the device, already set up with the same players.</param>
    /// <param name="people">The factions that are no bots.</param>
    /// <param name="bots">All others.</param>
    /// <param name="send">Takes every message for the device.</param>
    public OnlineServer(GameManager device, Faction[] people, Faction[] bots, Action<Message> send)
    {
        Match = Matches.Online(null, people, bots);
        Match.SetCardDecks(Match.PlayerCount);
        Match.ActionWasSent += message => send(message);
        Match.SendCombatCards += Deal;
        Match.TurnEnded += () => Match.NextTurn();

        var own = (int)device.PlayerOwner!.matFaction.faction;
        device.ActionWasSent += message => arriving.Enqueue(() =>
        {
            if (message is GetFactoryMessage choice)
                Match.AddFactoryCard(choice.index);
            else
                Copy(message).Execute(Match);
        });
        device.EncounterButtonClicked += () => arriving.Enqueue(() => Match.OnActionSent(new EncounterCardMessage(Match.GetEncounterCard()!.Serialize(), own)));
        device.GainedFactoryCards +=
            () => arriving.Enqueue(() => Match.OnActionSent(new FactoryCardsMessage(Match.factoryCards.ConvertAll(card => $"{card.CardId}"))));
        device.GainedCombatCards += (amount, type) => arriving.Enqueue(() =>
        {
            Deal(amount, own, type);
            new GetCombatCardsMessage(own, amount, (int)type).Execute(Match);
        });
    }

    public GameManager Match { get; }

    /// <summary>A message as it arrives at the other end.</summary>
    public static IExecutableMessage Copy(Message message)
        => (IExecutableMessage)GameSerializer.JsonMessageDeserializer<Message>(GameSerializer.JsonMessageSerializer(message))!;

    /// <summary>Carries out the next thing that the device sent; false when there is none.</summary>
    public bool Receive()
    {
        if (!arriving.TryDequeue(out var step))
            return false;
        step();
        return true;
    }

    /// <summary>Gives a player cards and says what the devices are told.</summary>
    public static CombatCardsMessage Deal(GameManager server, int amount, int faction, GainCombatCard.CombatCardGainType type)
    {
        var cards = server.GetCombatCards(amount);
        cards.ForEach(server.GetPlayerByFaction((Faction)faction)!.AddCombatCard);
        return new CombatCardsMessage(cards.ConvertAll(card => card.Serialize()), server.CombatCardsLeft(), faction, (int)type);
    }

    void Deal(int amount, int faction, GainCombatCard.CombatCardGainType type) => Match.OnActionSent(Deal(Match, amount, faction, type));
}
