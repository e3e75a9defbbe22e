/*
 * Builds the winner panel in code and fits it to the screen and the number of players. Make
 * creates the window with its two pages and buttons, binds the clicks to the presenter's handlers
 * and leaves the panel inactive until ShowStats switches it on. ShowStats then calls
 * PlaceBesideButtons and MakeScoreList, since both depend on things that can differ from match to
 * match.
 */
namespace Velmor.UI;

public sealed partial class WinnerPannelMobilePresenter
{
    /// <summary>Undo and the menu stay free at its right, on the narrowest phones, too.</summary>
    const float RoomForButtons = 93;
    const float Width = 608, Height = 376, CardWidth = 180, CardHeight = 248, PageTop = 62, Side = 18, ScoresHeight = 196;
    const float ButtonX = -103, ButtonY = 30, ResizeSeconds = 0.3f;

    public static WinnerPannelMobilePresenter Make(SceneObject parent) => new Template<WinnerPannelMobilePresenter>(_ =>
    {
        var panel = Skin.Group(parent, "WinnerPanel").Add<WinnerPannelMobilePresenter>();
        SceneObject window = Skin.Window(panel.Object, "Window", Width, Height);
        panel.minimizingScreen = window.Add<MinimizingScreen>();
        // Set before the minimized state, which copies it and changes only anchor, position and
        // scale; size and duration are therefore shared.
        panel.minimizingScreen.maximized = new(MinimizingScreen.AnchorPreset.MiddleCenter, MinimizingScreen.PivotPreset.MiddleCenter)
        {
            Width = Width,
            Height = Height,
            Duration = ResizeSeconds,
        };
        // Into the button that calls it back.
        panel.minimizingScreen.minimized = panel.minimizingScreen.maximized with
        {
            Anchor = MinimizingScreen.AnchorPreset.BottomRight,
            PositionX = ButtonX,
            PositionY = ButtonY,
            Scale = new(0.01f),
        };
        panel.bigWinnerName = Skin.Title(window, "Winner").At(26, 16, Width - 220, 40);
        // The text contains a player's name, so markup in it is shown as plain characters.
        panel.bigWinnerName.Rich = false;
        panel.bigWinnerName.Align = Alignment.MiddleLeft;
        panel.bigWinnerName.Wrap = false;
        // Without wrapping, a long name shrinks from size 26 down to 12 to stay on its one line.
        panel.bigWinnerName.AutoSize = (12, 26);
        panel.roundsCounter = Skin.Text(window, "Round", size: 15).At(Width - 186, 16, 160, 40);
        panel.roundsCounter.Align = Alignment.MiddleRight;

        // ShowPage uses the same index for pages and buttons, so the order here must match
        // winnerPanelsButtons: podium 0, scores 1.
        panel.winnerPanels = [Skin.Group(window, "Podium"), Skin.Group(window, "Scores")];
        // Half of what is left beside one card and two margins of 20: (608 - 40 - 180) / 2 = 194.
        // The cards start at 20, 214 and 408, and the last ends at 588.
        const float Step = (Width - 40 - CardWidth) / 2;
        panel.factionSummaryEndGames =
        [
            .. Enumerable.Range(0, 3).Select(place =>
                FactionSummaryEndGame.Make(panel.winnerPanels[0], $"Place{place + 1}", 20 + place * Step, PageTop, CardWidth, CardHeight)),
        ];

        panel.winnerPanelsButtons = [Skin.Button(window, "ToScores", "EndOfMatch/AllScores"), Skin.Button(window, "ToPodium", "EndOfMatch/Podium")];
        // Both buttons lie on the same spot and share one handler, because only the one of the
        // open page is active.
        foreach (Button button in panel.winnerPanelsButtons) button.At(198, Height - 58, 162, 42).Click.Bind(panel.NextPanelButton);
        Skin.Button(window, "Board", "GameScene/LookAtBoard").At(20, Height - 58, 172, 42).Click.Bind(panel.MinimizeButton_OnClick);
        panel.backToMenuButton = Skin.Button(window, "Leave", "GameScene/ExitToMenu", ButtonKind.Main).At(Width - 240, Height - 60, 220, 46);
        panel.backToMenuButton.Click.Bind(panel.Leave);

        // A child of the panel and not of the window, so it does not shrink along; it sits at the
        // point the window shrinks into.
        panel.maximizeButton = Skin.Button(panel.Object, "Maximize", "GameScene/ShowScores").Place(new(1, 0), new(190, 44), new(ButtonX, ButtonY));
        panel.maximizeButton.Click.Bind(panel.MaximizeButton_OnClick);
        return panel;
    }).Make(parent, active: false);

    void PlaceBesideButtons() =>
        minimizingScreen.maximized = minimizingScreen.maximized with { PositionX = Math.Min(0, (Object.Rect.Width - Width) / 2 - RoomForButtons) };

    /// <summary>Made anew for each match: the more players there are, the lower are the rows.</summary>
    void MakeScoreList()
    {
        topMenuScorePresenter?.Object.Destroy();
        // Seven players get rows of 196 / 7 = 28 and, by the factor below, text of at most 12.6;
        // few players get no more than the wide height.
        float rowHeight = Math.Min(ScoreColumns.Wide.Height, ScoresHeight / stats.Count);
        ScoreColumns columns = ScoreColumns.Wide.FitInto(Width - 2 * Side) with
        {
            Height = rowHeight,
            Text = Math.Min(ScoreColumns.Wide.Text, rowHeight * 0.45f),
        };
        topMenuScorePresenter = TopMenuScorePresenter.Make(winnerPanels[1], columns, isWinnerPanel: true);
        topMenuScorePresenter.Object.Fill(Side, 62, Side, PageTop - 4);
    }
}
