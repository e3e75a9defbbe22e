using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>What was said in a match before this player came back. It arrives before the scene that will show it.</summary>
static class ChatHistory
{
    static readonly Queue<ChatMessage> lines = [];
    static readonly List<ChatMessage> said = [];

    static ChatHistory() => App.Resetting += () => Keep([]);

    /// <summary>A chat has been opened since it arrived.</summary>
    public static bool IsWanted { get; set; }

    /// <summary>By the program's start, because no chat may be open when the lines arrive.</summary>
    public static void Listen()
    {
        MultiplayerController.OnChatMessageRestored += Keep;
        MultiplayerController.OnChatMessageReceived += Note;
    }

    /// <summary>Everything said in this match, for a scene that takes the place of this one.</summary>
    public static List<ChatMessage> Said => [.. said];

    public static void Note(ChatMessage line)
    {
        if (!line.IsLobbyChat()) said.Add(line);
    }

    static void Keep(List<ChatMessage> restored)
    {
        lines.Clear();
        said.Clear();
        said.AddRange(restored);
        foreach (ChatMessage line in restored) lines.Enqueue(line);
        IsWanted = false;
    }

    public static ChatMessage? Take() => IsWanted && lines.TryDequeue(out ChatMessage? line) ? line : null;
    public static bool HasLines => IsWanted && lines.Count > 0;
}
