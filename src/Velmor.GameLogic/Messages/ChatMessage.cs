using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>A line of the chat, in the lobby or in a match.</summary>
public class ChatMessage : Message, IExecutableMessage
{
    /// <summary>In letters. Devices let nobody type more, and the server passes on all of it.</summary>
    public const int LongestLine = 500;

    bool isLobbyChat;
    bool isGlobalChat;
    string? factionPrefix;
    string? name;
    string? message;
    [NonSerialized] bool isNotice;

    public ChatMessage(string message) : this(false, false, "", "", message) { }

    public ChatMessage(bool isLobbyChat, bool isGlobalChat, string factionPrefix, string name, string message)
    {
        this.isLobbyChat = isLobbyChat;
        this.isGlobalChat = isGlobalChat;
        this.factionPrefix = factionPrefix;
        this.name = name;
        this.message = message;
    }

    /// <summary>A line that this device writes by itself. It may hold tags; what people type is shown as they typed it.</summary>
    /// <param name="faction">-1 if it is about nobody</param>
    public static ChatMessage Notice(int faction, string name, string message)
        => new(false, false, faction < 0 ? "" : PrefixOf(faction), name, message) { isNotice = true };

    /// <summary>Before the name: which faction speaks.</summary>
    public static string PrefixOf(int faction) => $"^{Math.Max(0, faction)}";

    public string GetMessage() => message ?? "";
    public string GetPlayerName() => name ?? "";
    public string GetFactionPrefix() => factionPrefix ?? "";
    public bool IsLobbyChat() => isLobbyChat;
    /// <summary>For everybody in the lobby, not only for the room.</summary>
    public bool IsGlobalChat() => isGlobalChat;
    /// <summary>Never true for a line that came from elsewhere.</summary>
    public bool IsNotice() => isNotice;

    public void SetMessage(string message) => this.message = message;
    public void SetPlayerName(string name) => this.name = name;
    public void SetFacionPrefix(string prefix) => factionPrefix = prefix;
    public void SetIsLobbyChat(bool isLobbyChat) => this.isLobbyChat = isLobbyChat;
    public void SetIsGlobalChat(bool isGlobalChat) => this.isGlobalChat = isGlobalChat;

    public void Execute(GameManager gameManager) => OnlineSeats.Current.ReceivedChatMessage(this);
}
