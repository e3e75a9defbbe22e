/*
 * Puts a chat button with a red dot and a chat window on a room's page. The component sits on the
 * button and the window is a separate child of the page, so hiding the window does not switch off
 * the check for the dot. Make leaves the window without a chat; Begin puts one in and has to be
 * called for each new table.
 */
namespace Velmor.Multiplayer;

/// <summary>The talk of a room on phones: a button that tells of new lines, and the window that it opens.</summary>
public sealed class RoomTalkMobile : Component
{
    SceneObject badge = null!, place = null!;

    public SceneObject Window { get; private set; } = null!;

    public static RoomTalkMobile Make(Page page, float x, float y)
    {
        Button button = Skin.IconButton(page.Sheet, "Talk", "Chat").At(x, y, 42, 42);
        var talk = button.Object.Add<RoomTalkMobile>();
        Image dot = Skin.Picture(button.Object, "News", "Dot").At(29, 0, 13, 13);
        (dot.Color, dot.TakesPointerHits, talk.badge) = (Palette.Red, false, dot.Object);

        SceneObject window = talk.Window = Skin.Panel(page.Sheet, "TalkWindow").Growing(576, 52, 376, 480);
        window.SetActive(false);
        Label title = Skin.Title(window, "Title", "Room/ThisTable").At(18, 12, 260, 30);
        (title.Align, title.Wrap, title.AutoSize) = (Alignment.MiddleLeft, false, (12, 20));
        Button close = Skin.IconButton(window, "Close", "Close").At(324, 8, 42, 42);
        close.Click.Bind(talk.Toggle);
        talk.place = Skin.Group(window, "Lines").Fill(14, 14, 12, 54);
        button.Click.Bind(talk.Toggle);
        return talk;
    }

    /// <summary>What was said at another table stays there.</summary>
    public void Begin()
    {
        // The old chat goes first, as DestroyChildren would otherwise take the new one away too.
        place.DestroyChildren();
        new Template<ChatUIMobile>(static parent => ChatUIMobile.Make(parent, ChatLogic.ChatType.Room)).Make(place);
        Window.SetActive(false);
        // Without chat logic nothing is left to use up. Otherwise the loop below fetches the
        // unread lines only to get rid of them, or the dot would come on for what was said before.
        if (Scenes.FindFirst<ChatLogic>() is not { } logic) return;
        while (logic.HasUnreadMessages(ChatLogic.ChatType.Room)) logic.GetUnreadChatMessage(ChatLogic.ChatType.Room);
    }

    void Toggle()
    {
        LobbyClick.Play(SoundEnum.GuiChatButton);
        Window.SetActive(!Window.ActiveSelf);
    }

    protected override void OnFrame() =>
        badge.SetActive(!Window.ActiveSelf && Scenes.FindFirst<ChatLogic>()?.HasUnreadMessages(ChatLogic.ChatType.Room) == true);
}
