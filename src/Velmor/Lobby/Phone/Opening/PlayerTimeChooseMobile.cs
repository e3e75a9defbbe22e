/*
 * A picker for the thinking time, built once and opened again and again. OpenAsync shows the
 * wheels for days and hours, OpenSync the one for minutes, and both slide the window up from
 * below. Ok raises OnPlayerTimeChange with the values and closes, whereas Cancel closes without a
 * word. Which wheels are active decides what Ok reports, so each opening must switch off those it
 * does not use.
 */
namespace Velmor.Multiplayer;

/// <summary>Wheels for days and hours, or for minutes. They slide up from the foot of the screen.</summary>
public sealed class PlayerTimeChooseMobile : Component
{
    /// <summary>
    /// Hidden is 30 - 380 = -350, so the upper 30 units of the window already show when it starts
    /// to rise and still show when it has sunk. The shade is switched on and off at that point.
    /// </summary>
    const float Width = 460, Height = 380, OpeningSeconds = 0.2f, ClosingSeconds = 0.1f, Hidden = 30 - Height;

    SceneObject window = null!;
    PlayerTimeScroll days = null!, hours = null!, minutes = null!;

    /// <summary>Days, hours and minutes; a wheel that is not there gives 0.</summary>
    public event Action<int, int, int>? OnPlayerTimeChange;

    public static PlayerTimeChooseMobile Make(SceneObject parent)
    {
        SceneObject shade = Skin.Shade(parent, "ChooseTime");
        var picker = shade.Add<PlayerTimeChooseMobile>();
        SceneObject window = picker.window = Skin.Window(shade, "Window", Width, Height);
        shade.Add<OneAtATime>();
        (window.Rect.AnchorMin, window.Rect.AnchorMax, window.Rect.Pivot) = (new(0.5f, 0), new(0.5f, 0), new(0.5f, 0));
        Skin.Title(window, "Title", "OpenGame/TimeHead").At(30, 20, 400, 34).AutoSize = (12, 22);
        picker.days = PlayerTimeScroll.Make(window, "Days", "Lobby/Days", new(0, 30, 1)).At(64, 64, 152, 222);
        picker.hours = PlayerTimeScroll.Make(window, "Hours", "Lobby/Hours", new(0, 23, 1)).At(244, 64, 152, 222);
        // Stands midway between the other two, (64 + 244) / 2 = 154, which works because it is not
        // open together with them.
        picker.minutes = PlayerTimeScroll.Make(window, "Minutes", "Lobby/MinutesAbbreviation",
            new(PlayerTime.MinSynchronous, PlayerTime.MaxSynchronous, PlayerTime.StepSynchronous)).At(154, 64, 152, 222);
        Button cancel = Skin.Button(window, "Cancel", "Common/Cancel").At(62, 302, 156, 48);
        Button ok = Skin.Button(window, "Ok", "Common/Ok", ButtonKind.Main).At(242, 298, 156, 54);
        cancel.Click.Bind(picker.OnCancelButtonClicked);
        // The back key of the device presses Cancel, and so closes only the picker.
        cancel.Object.Add<InvokeButtonOnAndroidBack>();
        ok.Click.Bind(picker.OnOKButtonClicked);
        (cancel.Label.AutoSize, ok.Label.AutoSize) = ((10, 16), (12, 20));
        shade.SetActive(false);
        return picker;
    }

    public void OpenAsync(int days, int hours)
    {
        // Ok reads a wheel that is switched off as 0, whatever it last showed.
        minutes.Object.SetActive(false);
        Open();
        // Activate also switches the wheel on again, after an earlier OpenSync may have switched
        // it off.
        this.days.Activate(days);
        this.hours.Activate(hours);
    }

    public void OpenSync(int minutes)
    {
        days.Object.SetActive(false);
        hours.Object.SetActive(false);
        Open();
        this.minutes.Activate(minutes);
    }

    void Open()
    {
        Object.SetActive(true);
        Slide(Hidden, 0, OpeningSeconds);
    }

    public void OnOKButtonClicked()
    {
        OnPlayerTimeChange?.Invoke(ValueOf(days), ValueOf(hours), ValueOf(minutes));
        Close();

        static int ValueOf(PlayerTimeScroll wheel) => wheel.Object.ActiveSelf ? wheel.Value : 0;
    }

    public void OnCancelButtonClicked() => Close();

    /// <summary>Who comes back to the page finds it closed.</summary>
    protected override void OnDisabled() => Object.SetActive(false);

    public void Close()
    {
        LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
        // The object stays active until the slide is over, or the window would vanish at once.
        Slide(0, Hidden, ClosingSeconds).Done(() => Object.SetActive(false));
    }

    Tween Slide(float from, float to, float seconds)
    {
        // Stops a slide that is still under way, so that opening and closing do not pull the
        // window in two directions. The window is handed to the new tween below as the mark by
        // which this finds it.
        Tweens.Kill(window);
        window.Rect.AnchoredPosition = new(0, from);
        return Tweens.To(() => window.Rect.AnchoredPosition.Y, height => window.Rect.AnchoredPosition = new(0, height), to, seconds, window)
            .Ease(EaseKind.Linear)
            .Unscaled();
    }
}
