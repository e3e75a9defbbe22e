namespace Velmor.UI;

public abstract partial class ChatPanel
{
    /// <summary>Lines on a dark ground, under them the field and the button that sends. All of it fills the parent.</summary>
    protected static T InLobby<T>(SceneObject parent, bool isGlobal) where T : ChatPanel, new()
    {
        const float size = 12, field = 28;
        SceneObject panel = Skin.Group(parent, "Chat");
        var chat = panel.Add<T>();
        (chat.isLobbyChat, chat.isLobbyGlobalChat, chat.chatElements) = (true, isGlobal, panel);
        Skin.DarkPlate(panel, "Ground").Fill(bottom: field + 5);   // the grey of the names needs it
        chat.chatScroll = Skin.List(panel, "Talk").Fill(7, field + 8, 3, 3);
        chat.newLine = list => ChatLine.Make(list, size);
        chat.AddField(panel, isGlobal ? "Lobby/WriteToEverybody" : "Lobby/WriteToTable", size, field, margin: 0);
        return chat;
    }

    protected void AddField(SceneObject panel, string placeholderTerm, float size, float height, float margin)
    {
        (inputField, Button send) = ChatFields.Make(panel, placeholderTerm, size, height, margin);
        send.Click.Bind(SendChatMessage);
        FollowInput();
    }
}

/// <summary>At the foot of every chat: where one writes, and the round button that sends.</summary>
static class ChatFields
{
    const float Gap = 5;

    public static (InputField, Button) Make(SceneObject panel, string placeholderTerm, float size, float height, float margin)
    {
        InputField input = Skin.Input(panel, "Message", placeholderTerm);
        RectTransform rect = input.Rect;
        (rect.AnchorMin, rect.AnchorMax) = (default, new(1, 0));
        (rect.OffsetMin, rect.OffsetMax) = (new(margin, margin), new(-margin - height - Gap, margin + height));
        input.Shown.Size = input.Placeholder.Size = size;
        Button send = Skin.IconButton(panel, "Send", "Send");
        send.Place(new Vector2(1, 0), new(height), new(-margin - height / 2, margin + height / 2));
        return (input, send);
    }
}
