/*
 * Builds the chat's controls in code. Both public makers pick the location, hint term and sizes,
 * and the private one creates the panel, sets the component's fields and ties its events to the
 * handlers. First run and frame updates read these fields without null checks, so every control
 * must be set before they run.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

public sealed partial class ChatUIMobile
{
    /// <summary>A chat of the lobby. It fills the parent, and the scene needs a <see cref="ChatLogic"/>.</summary>
    public static ChatUIMobile Make(SceneObject parent, ChatLogic.ChatType type)
    {
        string writeTerm = type == ChatLogic.ChatType.Global ? "Lobby/WriteToEverybody" : "Lobby/WriteToTable";
        return Make(parent, type, ChatLogic.ChatLocation.Lobby, writeTerm, size: 16, field: 42, emblemSize: 0);
    }

    /// <summary>The chat of a match, also filling the parent.</summary>
    public static ChatUIMobile MakeForMatch(SceneObject parent) =>
        Make(parent, ChatLogic.ChatType.Room, ChatLogic.ChatLocation.Ingame, "GameScene/WriteToPlayers", 14, 36, emblemSize: 18);

    static ChatUIMobile Make(
        SceneObject parent, ChatLogic.ChatType type, ChatLogic.ChatLocation location, string writeTerm, float size, float field, float emblemSize)
    {
        const float arrow = 36;
        SceneObject panel = Skin.Group(parent, "Talk");
        var chat = panel.Add<ChatUIMobile>();
        chat.chatType = type;
        chat.chatLocation = location;
        chat.size = size;
        chat.emblemSize = emblemSize;
        // The plate ends above the input field: with the lobby's field of 42 it starts at 48.
        if (location == ChatLogic.ChatLocation.Lobby) Skin.DarkPlate(panel, "Ground").Fill(bottom: field + 6);
        chat.scrollRect = Skin.List(panel, "Lines").Fill(7, field + 10, 3, 4);
        chat.scrollRect.Changed.Bind(chat.ScrollRect_OnValueChanged);
        (chat.inputField, Button send) = ChatFields.Make(panel, writeTerm, size, field, margin: 0);
        (chat.inputField.KeepFocusOnReturn, chat.inputField.MaxLength) = (true, ChatMessage.LongestLine);
        send.Click.Bind(chat.SendMessage_OnClick);
        // Sits at the bottom right, half its height plus 12 above the field: 42 + 12 + 18 = 72 in
        // the lobby, 66 in a match.
        chat.snapButton = Skin.IconButton(panel, "Down", "ArrowDown").Place(new(1, 0), new(arrow), new(-arrow, field + 12 + arrow / 2));
        chat.snapButton.Click.Bind(chat.SnapToBottom_OnClick);
        return chat;
    }
}
