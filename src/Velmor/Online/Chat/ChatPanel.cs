/*
 * Moves typed and received messages into a fixed set of rows. Received lines wait in
 * awaitingMessages until OnFrame, which adds restored ones before them. Typed lines get a row at
 * once in SendChatMessage, pass the censor queue and return to OnCensored, which sends them and
 * replaces the row's text. Whoever builds the panel must set chatScroll, inputField, newLine and
 * chatElements before OnFirstRun.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>
/// A chat with a fixed number of lines, of which the oldest is used again. What is typed here stands there at once, and is
/// sent when the censor has read it.
/// </summary>
public abstract partial class ChatPanel : Component
{
    const string OwnLine = "<color=#F2C94C>{0}: {1}</color>", OtherLine = "<color=#888785>{0}</color>: {1}";
    const string MatchLine = "<b>{0}</b>: {1}";
    const int MostCounted = 9;

    /// <summary>
    /// Read once, in OnFirstRun; a later change adds no rows. It must be at least 1, because
    /// AddMessage takes the first row unasked.
    /// </summary>
    public int maxEntries = 20;
    /// <summary>Otherwise the chat belongs to a match.</summary>
    public bool isLobbyChat;
    public bool isLobbyGlobalChat;
    /// <summary>What opens and closes.</summary>
    public SceneObject chatElements = null!;
    public InputField inputField = null!;
    protected ScrollView chatScroll = null!;
    protected Func<SceneObject, ChatLine> newLine = null!;

    readonly Queue<ChatMessage> awaitingMessages = [];
    /// <summary>
    /// Typed lines still with the censor, each with the row it was given.
    /// </summary>
    readonly Dictionary<ChatMessage, ChatLine> typedLines = [];
    CensorQueue awaitingMessagesToCensor = null!;
    bool scrollbarDragged, refreshScrollingSystem, isFocused;

    /// <summary>Lines that came while the chat was closed.</summary>
    public int UnseenMessagesCount { get; private set; }
    /// <summary>The board shall stand still, or may move again.</summary>
    public UiEvent<bool> BlocksCamera { get; } = new();

    /// <summary>
    /// 9 gives "9", while 10 and more give "9" with a small plus.
    /// </summary>
    public static string CountText(int unseen) => unseen <= MostCounted ? $"{unseen}" : $"{MostCounted}<size=6.54>+</size>";

    static MultiplayerController Online => MultiplayerController.Instance;

    protected override void OnFirstRun()
    {
        awaitingMessagesToCensor = new(OnCensored);
        // All rows are made here and hidden; AddMessage shows each when it is first used.
        for (int i = 0; i < maxEntries; i++) newLine(chatScroll.Content).Object.SetActive(false);
        if (isLobbyChat) return;
        foreach (ChatMessage seat in ChatTalk.Seats()) AddMessage(seat);
        // The seats went through AddMessage, which may have counted them, but they are no news to
        // the player.
        UnseenMessagesCount = 0;
        bool mayWrite = Online is { IsMultiplayer: true, SpectatorMode: false };
        inputField.Interactable = mayWrite;
        inputField.Object.SetActive(mayWrite);
    }

    protected override void OnEnabled()
    {
        // Removing first keeps it to one subscription. A lobby chat stays subscribed while
        // disabled, so enabling it again would otherwise deliver each line twice.
        MultiplayerController.OnChatMessageReceived -= ChatMessageReceived;
        MultiplayerController.OnChatMessageReceived += ChatMessageReceived;
    }

    protected override void OnDestroyed() => MultiplayerController.OnChatMessageReceived -= ChatMessageReceived;

    protected override void OnDisabled()
    {
        // In the lobby one goes to and fro between room and lists: what is said meanwhile is there afterwards.
        if (!isLobbyChat) MultiplayerController.OnChatMessageReceived -= ChatMessageReceived;
        // Without this, a chat closed during writing would leave isFocused set and the camera
        // blocked.
        if (isFocused) OnInputFieldEditEnd();
    }

    protected override void OnFrame()
    {
        // Stands before the adding of lines, so rows added below are scrolled to in the next
        // frame.
        if (refreshScrollingSystem) ResetScroll();
        awaitingMessagesToCensor.GoOn();
        AddRestoredMessages();
        while (awaitingMessages.TryDequeue(out ChatMessage? line)) AddMessage(line);
        HandleKeys();
    }

    protected virtual void AddRestoredMessages() { }

    void ChatMessageReceived(ChatMessage line)
    {
        // A room chat of the lobby drops a global lobby line here, whereas a match chat takes the
        // same line in the branch below.
        if (line.IsLobbyChat() == isLobbyChat && line.IsGlobalChat() == isLobbyGlobalChat)
        {
            if (!IsOwn(line)) awaitingMessages.Enqueue(line);   // own lines are there already
        }
        else if (!isLobbyChat) awaitingMessages.Enqueue(line);   // a match has only this one
    }

    /// <summary>
    /// A line without a name is never own, even while OwnName is empty too.
    /// </summary>
    static bool IsOwn(ChatMessage line) => !line.IsNotice() && line.GetPlayerName() != "" && line.GetPlayerName() == ChatTalk.OwnName;

    /// <summary>Null admits every line.</summary>
    protected virtual AntiSpamTimer? SpamLimit => null;

    public void SendChatMessage()
    {
        string typed = CleanText.Line(inputField.Text, ChatMessage.LongestLine);
        // Emptied before the checks, so a line refused by the spam limit is gone from the field as
        // well.
        inputField.Text = "";
        if (typed == "") return;
        // Without a limit the comparison is null == false, which is false, so the line passes.
        // Blank lines have left already and do not count as calls.
        if (SpamLimit?.MakeACall() == false)
        {
            AddMessage(ChatMessage.Notice(-1, "", ChatTalk.SpamWarning));
            return;
        }
        var line = new ChatMessage(isLobbyChat, isLobbyGlobalChat, isLobbyChat ? "" : ChatTalk.OwnPrefix, ChatTalk.OwnName, typed);
        typedLines[line] = AddMessage(line);
        awaitingMessagesToCensor.Add(line);
    }

    void OnCensored(ChatMessage line)
    {
        // The censor may finish after the panel is destroyed. Otherwise the line is sent even if
        // its row has been used again; only the new text depends on the row.
        if (IsDestroyed) return;
        ChatTalk.Send(line);
        // Others may have come so quickly that the row says something else by now.
        if (typedLines.Remove(line, out ChatLine? row) && !typedLines.ContainsValue(row) && row.Spoken == line) row.Text = TextOf(line);
        refreshScrollingSystem = true;
    }

    protected ChatLine AddMessage(ChatMessage line)
    {
        // The first child is a row still unused or the oldest line, because each used row moves to
        // the end. With 20 rows, the 21st line takes the row of the first.
        ChatLine row = chatScroll.Content.Transform.GetChild(0).Object.Get<ChatLine>()!;
        row.Text = TextOf(line);
        row.Spoken = line;
        row.Color = line.GetPlayerName() == "" ? Palette.Faded : Palette.Light;
        row.ShowEmblem(ChatTalk.EmblemOf(line));
        row.Transform.SetAsLastSibling();
        row.Object.SetActive(true);
        // Nameless lines, and those added while returning to a started game, do not count as
        // unseen.
        if (!isLobbyChat && !chatElements.ActiveInHierarchy && !Online.ReturningToStartedGame && line.GetPlayerName() != "") UnseenMessagesCount++;
        refreshScrollingSystem = true;
        return row;
    }

    string TextOf(ChatMessage line)
    {
        (string name, string text) = ChatTalk.TextsOf(line);
        if (name == "") return text;
        return string.Format(!isLobbyChat ? MatchLine : line.GetPlayerName() == ChatTalk.OwnName ? OwnLine : OtherLine, name, text);
    }

    public void ClearChat()
    {
        // Waiting lines must go too, or the next frame would show them. Lines still with the
        // censor are sent all the same.
        awaitingMessages.Clear();
        foreach (ChatLine row in chatScroll.Content.GetAllInChildren<ChatLine>()) row.Object.SetActive(false);
    }

    public void ResetScroll()
    {
        // Cleared even during a drag: the request is dropped, not postponed, so the list does not
        // jump when the bar is let go.
        refreshScrollingSystem = false;
        if (!scrollbarDragged) chatScroll.Position = default;
    }

    public void ChangeChatVisibility()
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiChatButton, AudioSourceType.Buttons);
        ShowMessages(!chatElements.ActiveSelf);
    }

    public void ShowMessages(bool show)
    {
        chatElements.SetActive(show);
        if (!show) return;
        UnseenMessagesCount = 0;
        refreshScrollingSystem = true;
    }
}
