/*
 * Asks before a friend is removed, and hands the removal to the list entry that Activate was
 * given. The entry is held while the question is open; Close lets go of it.
 */
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

public sealed class RemoveFriendPanel : Component
{
    Label removeContentText = null!;
    PlayerListEntry? playerListEntry;

    public static RemoveFriendPanel Make(SceneObject parent)
    {
        (SceneObject screen, SceneObject window, _) = LobbyDialog.Make(parent, "RemoveFriend", "PersonMinus", "Lobby/RemoveAFriend");
        var panel = screen.Add<RemoveFriendPanel>();
        panel.removeContentText = LobbyDialog.Text(window);
        SceneObject answers = Skin.Answers(window);
        LobbyDialog.Answer(answers, "Yes", "Lobby/Remove", panel.RemoveFriend, ButtonKind.Main);
        LobbyDialog.Answer(answers, "No", "Common/No", panel.Close);
        screen.SetActive(false);
        return panel;
    }

    public void Activate(PlayerListEntry entry)
    {
        playerListEntry = entry;
        string name = RichText.Plain(entry.PlayerName);
        // The lambda captures the name, not the entry, so it does not depend on the field that
        // Close empties.
        removeContentText.Write(() => Texts.Get("Lobby/RemoveQuestion").Replace("{[PLAYER_NAME]}", name));
        Object.SetActive(true);
    }

    public void RemoveFriend()
    {
        // Must come before Close, which sets the entry to null.
        playerListEntry?.RemoveFromFriends();
        Close();
    }

    public void Close()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        playerListEntry = null;
        Object.SetActive(false);
    }
}
