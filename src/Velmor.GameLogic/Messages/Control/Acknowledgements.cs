using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>The server has carried out the message of that number.</summary>
public class ExecutedMessage(int messageCounter) : Message, IExecutableMessage
{
    public int messageCounter = messageCounter;

    public void Execute(GameManager gameManager) => OnlineSeats.Current.RemoveMessageFromQueue(messageCounter);
}

/// <summary>The server refused the message of that number.</summary>
public class BadMessage(int messageCounter) : Message, IExecutableMessage
{
    public int messageCounter = messageCounter;

    public void Execute(GameManager gameManager) => OnlineSeats.Current.RemoveMessageFromQueue(messageCounter);
}
