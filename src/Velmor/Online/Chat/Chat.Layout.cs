namespace Velmor.UI;

public sealed partial class Chat
{
    /// <summary>The chat of the lobby or, if it is not global, of the room. It fills the parent.</summary>
    public static Chat Make(SceneObject parent, bool isGlobal) => InLobby<Chat>(parent, isGlobal);

    /// <summary>The window of a match. The owner's other children do not belong to it.</summary>
    public static Chat MakeWindow(SceneObject owner)
    {
        const float size = 12, field = 26, headerHeight = 34;
        var chat = owner.Add<Chat>();
        SceneObject window = Skin.Panel(owner, "Window").Place(new(1, 0), new(304, 196), new(-242, 202));
        SceneObject header = Skin.Group(window, "Header").At(0, 0, 268, headerHeight);
        header.Add<Image>().Color = Color.Clear;
        Skin.Picture(header, "Sign", "Chat").At(12, 11, 16, 16).TakesPointerHits = false;
        Label title = Skin.Title(header, "Title", "GameScene/Talk").At(36, 7, 160, 24);
        (title.Size, title.Align, title.TakesPointerHits) = (16, Alignment.MiddleLeft, false);
        Image grip = Skin.Picture(header, "Grip", "Menu").At(144, 11, 16, 16);
        (grip.Color, grip.TakesPointerHits) = (grip.Color with { A = 0.35f }, false);
        (chat.chatElements, chat.windowHeader) = (window, header);
        chat.chatScroll = Skin.List(window, "Talk").Fill(12, field + 16, 9, headerHeight);
        chat.newLine = list => ChatLine.Make(list, size, emblemSize: 15);
        chat.AddField(window, "GameScene/WriteToPlayers", size, field, margin: 9);
        chat.MakeMovable();
        window.SetActive(false);
        return chat;
    }
}
