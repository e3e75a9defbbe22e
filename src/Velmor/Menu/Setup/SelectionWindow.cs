/*
 * Runs the life of a picker window: Open stores the seat and its value, the arrows and discs
 * change it, and accepting or the X closes the window. While the window is open the choice is
 * already marked in Taken, so the X has to put the opening value back. Subclasses supply the
 * heading, the holder's name, the view of a value and what accepting does. They must call AddFrame
 * before Open, because it sets page, panel and strip.
 */
using Velmor.Analytics;

/// <summary>Shows one faction or player mat at a time, large, and lets a seat choose among those that no other seat holds.</summary>
public abstract class SelectionWindow : Component
{
    protected const int Random = TakenValues.Random;

    protected ISeats panel = null!;
    protected Page page = null!;
    protected PickerStrip strip = null!;
    /// <summary>
    /// previous keeps the value from the opening for the X; current follows each step or click.
    /// </summary>
    int playerId, current = Random, previous = Random;

    /// <summary>What all seats hold. The arrows of the seats go by it too.</summary>
    public TakenValues Taken { get; protected init; } = null!;

    public int GetPlayerId() => playerId;
    protected int Current => current;

    protected abstract Screens Screen { get; }
    protected abstract string HeadTerm { get; }
    protected abstract string HolderOf(int value);
    protected abstract void ShowValue();
    protected abstract void Accept();

    /// <summary>The frame, with what both kinds have in common.</summary>
    protected void AddFrame(Page frame, ISeats setup, Action<Image, Label, int> showDisc)
    {
        (page, panel) = (frame, setup);
        page.CanBeLow = true;
        page.Title.Font = "Body";
        page.Title.Size = 14;
        page.Title.Color = Palette.Faded;
        page.Title.AutoSize = null;
        page.BackButton.Click.Bind(OnXButtonClicked);
        page.Offer("MainMenu/Choose", OnAcceptClicked);
        strip = PickerStrip.Make(page.Sheet, showDisc);
        strip.Stepped.Bind(OnStepClicked);
        strip.Chosen.Bind(OnDiscClicked);
        Object.SetActive(false);
    }

    public void Open(int seat, int value)
    {
        (playerId, current, previous) = (seat, value, value);
        page.Title.Text = string.Format(Texts.Get(HeadTerm), $"<b>{panel.NameOf(seat)}</b>");
        Object.SetActive(true);
        Refresh();
        Report(Screen);
    }

    void Refresh()
    {
        // This seat's own value is marked as taken, so it is let through separately; otherwise the
        // strip would lock the chosen disc.
        strip.Show(current, value => Taken.IsFree(value) || value == current, Taken.IsSelectable, HolderOf);
        ShowValue();
    }

    void OnStepClicked(bool next)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
        // Step moves the marks itself, so Change is not needed. With seven values, all open, 6 is
        // followed by 7, which is Random, and then by 0.
        current = Taken.Step(current, next);
        Refresh();
    }

    void OnDiscClicked(int value)
    {
        // A press on the seat's own disc ends here too, as its value is marked; Random is never
        // marked and passes.
        if (!Taken.IsFree(value) || !Taken.IsSelectable(value)) return;
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
        Change(value);
        Refresh();
    }

    void Change(int value)
    {
        // Release comes before marking: on an X without changes both values are the same, and the
        // reverse order would leave it free.
        Taken.Mark(current, false);
        Taken.Mark(value, true);
        current = value;
    }

    void OnAcceptClicked()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_accept_button;
        Accept();
        CloseWindow(revertChanges: false);
    }

    void OnXButtonClicked()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        CloseWindow(revertChanges: true);
    }

    /// <param name="revertChanges">the seat keeps what it had</param>
    public void CloseWindow(bool revertChanges)
    {
        // Opened with 3 and moved to 5, this frees 5 and marks 3 again.
        if (revertChanges) Change(previous);
        Object.SetActive(false);
        Report(Screens.pass_and_play_setup);
    }

    /// <summary>Numbers with which the seat starts, over the button that chooses.</summary>
    protected static (SceneObject Plate, Label First, Label Second) StartsWith(SceneObject sheet, string firstSign, string secondSign)
    {
        SceneObject plate = Skin.DarkPlate(sheet, "StartsWith").AtFoot(684, 422, 268, 44);
        Skin.Text(plate, "Text", "MainMenu/StartsWith", 12.5f).At(16, 0, 90, 44).Color = Palette.Faded;
        return (plate, Value(firstSign, 108), Value(secondSign, 184));

        Label Value(string sign, float x)
        {
            Skin.Picture(plate, sign, sign).At(x, 9, 26, 26);
            Label number = Skin.Text(plate, sign + "Value", size: 20).At(x + 33, 8, 36, 28);
            number.Font = "BodyBold";
            return number;
        }
    }

    static void Report(Screens screen) => AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.outgame);
}
