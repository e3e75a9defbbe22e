/*
 * Keeps two things for the room: a list of messages, whose plate is seen only while it has some,
 * and a status line that stands elsewhere and is handed to Make. Messages pile up until
 * ClearMessages. A status stays until it is replaced or cleared, at once or after a delay, and at
 * most one delayed clearing counts at a time, held in pendingClear.
 */
namespace Velmor.Multiplayer;

/// <summary>What has happened in the room, and the line that says what everybody waits for.</summary>
public sealed class GameRoomMessageLog : Component
{
    static readonly Color userColor = Color.Hex("#F2C94C");

    readonly List<Label> messagesList = [];
    ScrollView list = null!;
    Label stateLabel = null!;
    Routine? pendingClear;

    /// <param name="stateLabel">the status line, wherever it stands</param>
    public static GameRoomMessageLog Make(SceneObject parent, Label stateLabel)
    {
        SceneObject plate = Skin.DarkPlate(parent, "Log");
        var log = plate.Add<GameRoomMessageLog>();
        log.stateLabel = stateLabel;
        log.list = Skin.List(plate, "Messages").Fill(14, 4, 4, 4);
        log.list.Content.Get<VerticalLayoutGroup>()!.Spacing = 2;
        plate.SetActive(false);   // an empty plate would only raise questions
        return log;
    }

    public void LogMessage(string user, string message)
    {
        Label line = Skin.Text(list.Content, "Message", size: 13);
        // Both parts stand in rich text, so markup in them takes effect. Names should be made
        // plain beforehand, as Note in GameRoomMobile does.
        line.Text = $"<color=#{HexOf(userColor)}>{user}:</color> {message}";
        messagesList.Add(line);
        Object.SetActive(true);
        list.Position = default;
    }

    static string HexOf(Color color) => $"{Channel(color.R):X2}{Channel(color.G):X2}{Channel(color.B):X2}";
    /// <summary>
    /// Turns a share into a byte: 1 gives 255, or FF, and anything outside 0 to 1 is clamped so
    /// that two digits suffice.
    /// </summary>
    static int Channel(float share) => (int)MathF.Round(Math.Clamp(share, 0, 1) * 255);

    public void LogState(string state)
    {
        // Without this, the timer of an earlier status would wipe the new one: "A" set for 5
        // seconds and "B" after 3 would leave "B" only 2.
        CancelClearing();
        stateLabel.Text = state;
    }

    public void LogState(string state, float timeToClear)
    {
        // The text comes first, because LogState cancels the pending clearing and would otherwise
        // stop the one just started.
        LogState(state);
        ClearState(timeToClear);
    }

    public void ClearState() => stateLabel.Text = "";

    public void ClearState(float timeToClear)
    {
        CancelClearing();
        pendingClear = StartRoutine(ClearLater(timeToClear));
    }

    IEnumerator ClearLater(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
        ClearState();
    }

    /// <summary>
    /// Null until a first delay is asked for; a routine that has already ended stays in the field.
    /// </summary>
    void CancelClearing() => pendingClear?.Stop();

    public void ClearMessages()
    {
        foreach (Label line in messagesList) line.Object.Destroy();
        messagesList.Clear();
        Object.SetActive(false);
    }

    public void ClearAll()
    {
        ClearMessages();
        ClearState();
    }
}
