/*
 * Keeps several matches in step without a server: whatever one device sends is written to JSON,
 * read back and executed at once on the others. Tests change devices through the indexer or OnAll
 * and then compare them.
 */
using System.Xml.Linq;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Messages;

/// <summary>The devices of an online game, joined by the texts of their messages.</summary>
sealed class OnlineTable
{
    readonly List<GameManager> devices = [];
    public List<Type> Sent { get; } = [];

    /// <summary>One device for each faction; the first faction begins.</summary>
    public OnlineTable(params Faction[] factions)
    {
        foreach (var owner in factions)
        {
            var device = Matches.Online(owner, factions);
            device.ActionWasSent += message => Relay(device, message);
            device.TurnEnded += () => device.NextTurn();
            devices.Add(device);
        }
    }

    public GameManager this[int device] => devices[device];

    public void OnAll(Action<GameManager> action) => devices.ForEach(action);

    void Relay(GameManager sender, Message message)
    {
        Sent.Add(message.GetType());
        var text = GameSerializer.JsonMessageSerializer(message);
        // The sender has done the step already. Reading the text anew for each device keeps them
        // from sharing the message.
        foreach (var device in devices.Where(device => device != sender))
            ((IExecutableMessage)GameSerializer.JsonMessageDeserializer<Message>(text)!).Execute(device);
    }

    public void AssertSameBoardAndPlayers()
    {
        static string State(GameManager match)
        {
            // Board and players have to agree; other parts of the document may differ from device
            // to device.
            var document = XElement.Parse(GameSerializer.Serialize(match));
            return string.Join('\n', document.Elements("Gameboard").Concat(document.Elements("Player")));
        }
        Assert.All(devices.Skip(1), device => Assert.Equal(State(devices[0]), State(device)));
    }
}
