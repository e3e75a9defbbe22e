using Velmor.GameLogic;
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>Keeps the number of the last message accepted from the server and hands accepted messages to the running game.</summary>
public static class MessageExecutor
{
    static int lastMessageCounter;

    public static int LastMessageCounter => lastMessageCounter;

    /// <summary>The game scene takes accepted messages here and runs them when its replay allows.</summary>
    public static event Action<IExecutableMessage>? MessageAccepted;

    /// <summary>Only the very next message counts; repeated ones and those behind a gap do not.</summary>
    public static bool IsMessageValid(Message message) => message.GetCounter() == lastMessageCounter + 1;

    public static void IncreaseCounter() => lastMessageCounter++;
    public static void ResetLastMessageCounter() => lastMessageCounter = 0;

    public static void ExecuteMessage(IExecutableMessage message, GameManager? gameManager) => MessageAccepted?.Invoke(message);
}
