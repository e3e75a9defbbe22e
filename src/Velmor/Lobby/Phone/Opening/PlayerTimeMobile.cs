/*
 * A button that shows the thinking time and also keeps it. Make comes first, then AddPicker,
 * without which a tap has nothing to open, and Init chooses between days with hours and plain
 * minutes. A tap opens the picker on the current values, and its event writes the new ones back
 * and redraws the text.
 */
namespace Velmor.Multiplayer;

/// <summary>Shows how long each player may think; a tap opens the wheels that change it.</summary>
public sealed class PlayerTimeMobile : Component
{
    const float ASYNCHRONOUS_FRAME_WIDTH = 180, SYNCHRONOUS_FRAME_WIDTH = 75, Height = 50, Padding = 30;

    Button frame = null!;
    PlayerTimeChooseMobile picker = null!;
    /// <summary>
    /// Both kinds keep their own values, so changing the kind in Init and back loses nothing.
    /// </summary>
    int currentDays = PlayerTime.DefaultAsynchronous, currentHours, currentMinutes = 30;
    bool isAsynchronous;

    public static PlayerTimeMobile Make(SceneObject parent, float x, float y)
    {
        Button frame = Skin.Button(parent, "Time", "").At(x, y, SYNCHRONOUS_FRAME_WIDTH + Padding, Height);
        frame.Label.AutoSize = (10, 18);
        frame.Rect.Pivot = new(0, 0.5f);
        // The pivot now sits in the middle of the left edge, so y moves down by half the height:
        // 104 gives -129. Init can then change the width without moving the left edge.
        frame.Rect.AnchoredPosition = new(x, -y - Height / 2);
        var time = frame.Object.Add<PlayerTimeMobile>();
        time.frame = frame;
        frame.Click.Bind(time.OnChooseTimeButtonClicked);
        return time;
    }

    /// <summary>It covers the whole page.</summary>
    public void AddPicker(Page page)
    {
        picker = PlayerTimeChooseMobile.Make(page.Object);
        picker.OnPlayerTimeChange += OnPlayerTimeChange;
    }

    public void Init(bool isAsynchronous)
    {
        this.isAsynchronous = isAsynchronous;
        // Gives 210 wide for days and hours, 105 for minutes.
        frame.Rect.SizeDelta = new((isAsynchronous ? ASYNCHRONOUS_FRAME_WIDTH : SYNCHRONOUS_FRAME_WIDTH) + Padding, Height);
        ShowTime();
    }

    public int GetTimeInMinutes() => isAsynchronous ? currentDays * PlayerTime.MinutesPerDay + currentHours * PlayerTime.MinutesPerHour : currentMinutes;

    public void OnChooseTimeButtonClicked()
    {
        LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        if (isAsynchronous) picker.OpenAsync(currentDays, currentHours);
        else picker.OpenSync(currentMinutes);
    }

    /// <summary>Nobody can play without any time.</summary>
    void OnPlayerTimeChange(int days, int hours, int minutes)
    {
        // Only the values of the current kind are taken, since the other wheels report 0. No days
        // and no hours become 1 day, while 0 days and 5 hours stay as they are.
        if (isAsynchronous) (currentDays, currentHours) = (days + hours == 0 ? 1 : days, hours);
        else currentMinutes = minutes;
        ShowTime();
    }

    void ShowTime() => frame.Label.Text = isAsynchronous
        ? $"{currentDays} {Texts.Get("Lobby/Days")} {currentHours} {Texts.Get("Lobby/Hours")}"
        : $"{currentMinutes} {Texts.Get("Lobby/MinutesAbbreviation")}";
}
