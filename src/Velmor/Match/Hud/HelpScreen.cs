/*
 * Builds the in-match help overlay once, hidden, and switches it on and off. Make puts the opening
 * button and the overlay under one group and binds the clicks; Show and Hide toggle the overlay,
 * log which screen is displayed and move the bottom bar away and back. A tap on the shade and a
 * click on the close button each record their own navigation action and then end in Hide.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Phones: a sheet that says what a turn is and what fingers can do.</summary>
public sealed class HelpScreen : Component
{
    /// <summary>
    /// Line serves twice in MakeColumn: as the name of the row and as the end of its text key.
    /// ("Mat", "Section") shows the sign Mat beside the text of Help/Section.
    /// </summary>
    static readonly (string Sign, string Line)[] turn =
        [("Mat", "Section"), ("ArrowUp", "TopAction"), ("ArrowDown", "DownAction"), ("StarUnlocked", "Stars")];
    static readonly (string Sign, string Line)[] fingers =
        [("Move", "Drag"), ("Search", "Pinch"), ("Person", "Hold"), ("Book", "Book")];

    SceneObject help = null!;

    public static HelpScreen Make(SceneObject parent)
    {
        // The component sits on the group, not on the overlay, so the opening button stays visible
        // while the overlay is inactive.
        var screen = Skin.Group(parent, "Help").Add<HelpScreen>();
        Skin.IconButton(screen.Object, "OpenHelp", "Help").Place(new(1, 1), new(36), new(-26, -66)).Click.Bind(screen.Show);
        screen.help = Skin.Shade(screen.Object, "HelpScreen");
        screen.help.Add<Canvas>().Order = CanvasOrder.Popup;   // over every other button
        screen.help.Add<Button>().Click.Bind(screen.OnOverlayButtonClicked);
        SceneObject sheet = Skin.Parchment(screen.help, "Sheet").Place(new(0.5f), new(660, 316));
        sheet.Get<Image>()!.TakesPointerHits = true;
        sheet.Add<Button>();   // a tap on the sheet is none on the shade
        MakeColumn(sheet, "Turn", turn, 0);
        MakeColumn(sheet, "Fingers", fingers, 0.5f);
        Button close = Skin.IconButton(sheet, "Close", "Close").Place(new(1), new(38), new(-12, -12));
        close.Click.Bind(screen.OnCloseButtonClicked);
        close.Object.Add<InvokeButtonOnAndroidBack>();
        screen.help.SetActive(false);
        return screen;
    }

    /// <summary>
    /// The column takes half the sheet's width, starting at the fraction given: 0 spans 0 to 0.5,
    /// and 0.5 spans 0.5 to 1. A third column would need another width than the fixed half.
    /// </summary>
    static void MakeColumn(SceneObject sheet, string name, (string Sign, string Line)[] lines, float from)
    {
        SceneObject column = Skin.Column(sheet, name, 8);
        (column.Rect.AnchorMin, column.Rect.AnchorMax) = (new(from, 0), new(from + 0.5f, 1));
        (column.Rect.OffsetMin, column.Rect.OffsetMax) = (new(20, 14), new(-16, -14));
        Label title = Skin.Title(column, "Title", $"Help/{name}");
        (title.Color, title.Size, title.Align) = (Palette.Ink, 20, Alignment.MiddleLeft);
        foreach ((string sign, string line) in lines)
        {
            SceneObject row = Skin.Row(column, line, 11);
            Skin.MedalSign(row, "Medal", 40, sign).Object.Parent!.KeepWidth(40, 40);
            Label text = Skin.InkText(row, "Text", 13.5f, $"Help/{line}", Alignment.MiddleLeft);
            text.Object.KeepWidth(200, 52, takesRest: true);
        }
    }

    public void Show()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_help_button;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.help_screen, Contexts.ingame);
        WorldSFXManager.PlaySound(SoundEnum.CommonCheckBoxV1, AudioSourceType.Buttons);
        help.SetActive(true);
        BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.HiddenForHelp, 0.25f);
    }

    public void Hide()
    {
        // Does nothing when the overlay is already closed, so the bottom bar is restored only
        // after an opening and the return to the game is logged once.
        if (!help.ActiveSelf) return;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Contexts.ingame);
        help.SetActive(false);
        BottomBar.Instance.RestorePreviousState();
    }

    void OnOverlayButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_mouse_button;
        Hide();
    }

    void OnCloseButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        Hide();
    }
}
