using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>The chat of the lobby, of a room, and of a match on a computer, where it is a window that can be moved.</summary>
public sealed partial class Chat : ChatPanel
{
    readonly AntiSpamTimer spamLimit = ChatTalk.NewSpamLimit();

    protected override AntiSpamTimer? SpamLimit => spamLimit;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!isLobbyChat) ChatHistory.IsWanted = true;
    }

    protected override void AddRestoredMessages()
    {
        if (isLobbyChat) return;
        while (ChatHistory.Take() is { } line) AddMessage(line);
    }
}
