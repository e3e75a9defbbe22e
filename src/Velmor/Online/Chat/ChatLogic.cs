/*
 * Carries chat lines both ways. A typed line is stamped with its chat, place and speaker, waits in
 * CensorQueue, and comes back to OnCensored, which sends it and files it beside the received ones.
 * The two queues hold lines until a reader fetches them one by one. Lines are received only while
 * this component is enabled.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>Sends and receives for the chats of phones, one for each scene. Lines wait here until their chat is looked at.</summary>
public sealed class ChatLogic : SingletonMono<ChatLogic>
{
    public enum ChatType { Global = 0, Room = 1 }
    public enum ChatLocation { Lobby = 0, Ingame = 1 }

    public ChatLocation chatLocation;
    readonly Queue<ChatMessage> globalMessages = [], roomMessages = [];
    readonly CensorQueue createdMessages;

    public ChatLogic() => createdMessages = new(OnCensored);

    protected override void OnEnabled()
    {
        // ChatHistory hands out restored lines only after this, and resets it whenever a new
        // history arrives.
        ChatHistory.IsWanted = true;
        MultiplayerController.OnChatMessageReceived += ChatMessageRecived;
    }

    protected override void OnDisabled() => MultiplayerController.OnChatMessageReceived -= ChatMessageRecived;

    protected override void OnFrame() => createdMessages.GoOn();

    public void EnqueueChatMessageToCensoringAndSending(ChatMessage line, ChatType chatType)
    {
        line.SetIsGlobalChat(chatType == ChatType.Global);
        line.SetIsLobbyChat(chatLocation == ChatLocation.Lobby);
        line.SetPlayerName(ChatTalk.OwnName);
        if (chatLocation == ChatLocation.Ingame) line.SetFacionPrefix(ChatTalk.OwnPrefix);
        createdMessages.Add(line);
    }

    void OnCensored(ChatMessage line)
    {
        // Masking runs on another thread and may end after the scene has gone; the line is then
        // not sent.
        if (IsDestroyed) return;
        ChatTalk.Send(line);
        // Filed only after masking, so the writer reads the masked text too.
        ChatMessageRecived(line);
    }

    void ChatMessageRecived(ChatMessage line) => (line.IsGlobalChat() ? globalMessages : roomMessages).Enqueue(line);

    public bool HasUnreadMessages(ChatType chatType) => QueueOf(chatType) is { Count: > 0 };
    public ChatMessage? GetUnreadChatMessage(ChatType chatType) => QueueOf(chatType) is { Count: > 0 } waiting ? waiting.Dequeue() : null;

    public bool CanRestoreMessages() => ChatHistory.HasLines;
    public ChatMessage? GetRestoredChatMessage() => ChatHistory.Take();

    /// <summary>
    /// For an unknown type null makes the callers answer false or null instead of throwing.
    /// </summary>
    Queue<ChatMessage>? QueueOf(ChatType chatType)
    {
        if (chatType is ChatType.Global) return globalMessages;
        if (chatType is ChatType.Room) return roomMessages;
        Log.Error($"Unrecognized chat type {chatType}");
        return null;
    }
}
