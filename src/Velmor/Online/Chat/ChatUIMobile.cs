/*
 * Shows the lines of one chat and takes in what the player types. Each frame it empties the queues
 * of ChatLogic into rows, so lines arrive by polling and not by events. Typed lines go to that
 * logic for censoring and sending, and only the spam warning is added here directly. The flag for
 * being snapped to the bottom is shared by scrolling, appending and sending, and decides whether a
 * new row moves the view.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>A chat on a phone. Whoever reads further up stays there when something new comes, and finds a button that leads down.</summary>
public sealed partial class ChatUIMobile : Component
{
    const float snapTreshold = 0.05f;

    const string selfColor = "#F2C94C", foreignColor = "#A9A293";

    readonly AntiSpamTimer spamLimit = ChatTalk.NewSpamLimit();

    ChatLogic.ChatType chatType;
    ChatLogic.ChatLocation chatLocation;
    ScrollView scrollRect = null!;
    InputField inputField = null!;
    Button snapButton = null!;
    float size, emblemSize;
    bool snapped = true;

    public ChatLogic.ChatType ChatType => chatType;
    public ChatLogic.ChatLocation ChatLocation => chatLocation;

    static ChatLogic? Logic => Scenes.FindFirst<ChatLogic>();

    protected override void OnFirstRun()
    {
        snapButton.Object.SetActive(false);
        // The seats are listed here so that they stand above restored and new lines, which are
        // only fetched per frame.
        if (chatLocation == ChatLogic.ChatLocation.Ingame) foreach (ChatMessage seat in ChatTalk.Seats()) Append(seat);
    }

    protected override void OnFrame()
    {
        if (Logic is not { } logic) return;
        if (chatLocation == ChatLogic.ChatLocation.Ingame)
            while (logic.GetRestoredChatMessage() is { } earlier) Append(earlier);
        while (logic.HasUnreadMessages(chatType)) Append(logic.GetUnreadChatMessage(chatType)!);
        if (inputField.IsFocused && Input.LineHasEnded) SendMessage_OnClick();
    }

    /// <summary>
    /// Position 0 is the bottom and 1 the top, a share of the hidden height, so a taller list would
    /// shift the view. The distance below is therefore kept in units: with 200 hidden at 0.5, 100
    /// lie below; a row of 20 makes it 120 / 220, about 0.545.
    /// </summary>
    void Append(ChatMessage line)
    {
        float below = scrollRect.Position.Y * Hidden, before = scrollRect.Content.Rect.Height;
        ChatLine row = ChatLine.Make(scrollRect.Content, size, emblemSize);
        row.Text = TextOf(line);
        row.ShowEmblem(ChatTalk.EmblemOf(line));
        // The new height is needed at once for the position below.
        Layout.RebuildNow(scrollRect.Content.Rect);
        if (snapped) SnapToBottom_OnClick();
        else scrollRect.Position = new(0, (below + scrollRect.Content.Rect.Height - before) / Math.Max(1, Hidden));
    }

    /// <summary>How much of the lines does not fit into the view.</summary>
    float Hidden => Math.Max(0, scrollRect.Content.Rect.Height - scrollRect.Viewport.Rect.Height);

    static string TextOf(ChatMessage line)
    {
        (string name, string text) = ChatTalk.TextsOf(line);
        if (name == "") return line.IsNotice() ? text : " " + text;
        // Compares the name as it was sent, since the one for display has passed through RichText.
        string color = line.GetPlayerName() == ChatTalk.OwnName ? selfColor : foreignColor;
        return $"<color={color}>{name}:</color> {text}";
    }

    public void SendMessage_OnClick()
    {
        string typed = CleanText.Line(inputField.Text, ChatMessage.LongestLine);
        inputField.Text = "";
        if (typed == "") return;
        if (spamLimit.MakeACall()) Logic?.EnqueueChatMessageToCensoringAndSending(new(typed), chatType);
        else Append(ChatMessage.Notice(-1, "", ChatTalk.SpamWarning));
        DetermineSnapLock();
        if (snapped) SnapToBottom_OnClick();
    }

    public void SnapToBottom_OnClick() => Snap(0);
    public void SnapToTop_OnClick() => Snap(1);

    void Snap(float height)
    {
        scrollRect.Position = new(0, height);
        DetermineSnapLock();
    }

    public void ScrollRect_OnValueChanged(Vector2 _) => DetermineSnapLock();

    void DetermineSnapLock()
    {
        // Lines that all fit count as snapped. Otherwise 5% of the hidden height is tolerated, 10
        // units of 200.
        snapped = Hidden <= 0 || scrollRect.Position.Y <= snapTreshold;
        snapButton.Object.SetActive(!snapped);
    }
}
