/*
 * Builds the score table once and keeps the rules for where it stands. Make puts together the
 * winner's piece, the window with its head, rows and foot, and the button that calls the window
 * back, then leaves it all inactive; texts, height and the number of visible rows come when the
 * table is opened. Head signs and rows take their column places from the same EndGameTableRoom, so
 * they stay in line when columns come and go. The preview uses the same build with isPreview set,
 * which changes its place and what is shown.
 */
namespace Velmor.UI;

public sealed partial class EndGameStatsPresenter
{
    internal const float Width = 628, RowHeight = 38, FirstRow = 54;
    /// <summary>
    /// Outside must exceed Width + FromTheRight, here 636, or a strip of the table would remain
    /// visible when it is put aside at the right edge.
    /// </summary>
    const float Foot = 128, FromTheRight = 8, SlideSeconds = 0.45f, MinimizeSeconds = 0.3f, Overshoot = 6, Outside = 660;

    SceneObject table = null!, maximize = null!, winner = null!, foot = null!;
    Image structureBonusPicture = null!, winnerEmblem = null!;
    Image[] headSigns = [];
    Label winnerName = null!, victoryLine = null!, roundCount = null!;
    Label StructureBonusName = null!, StructureBonusDescription = null!, StructureBonusValues = null!;
    Button okButton = null!, boardButton = null!;
    Toggle detailsToggle = null!;
    EndGameRow[] rows = [];

    /// <param name="isPreview">shows during the match how it would end now</param>
    public static EndGameStatsPresenter Make(SceneObject parent, string name, bool isPreview) => new Template<EndGameStatsPresenter>(_ =>
    {
        var scores = Skin.Group(parent, name).Add<EndGameStatsPresenter>();
        // Must be set before StandsAtTheRight is read below, which depends on it.
        scores.isPreview = isPreview;
        scores.MakeWinner();
        SceneObject window = scores.table = Skin.Window(Skin.Group(scores.Object, "Table"), "Window", Width, 400);
        if (scores.StandsAtTheRight) window.Rect.AnchorMin = window.Rect.AnchorMax = new(1, 0.5f);
        if (!isPreview) window.Add<OpensQuietly>();   // it comes by itself, and Escape may have been meant for what was there before
        scores.MakeHead(window);
        // One row for each possible player; UpdateEntries hides those without an entry.
        scores.rows = [.. Enumerable.Range(0, MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS_WITH_DLC).Select(i => EndGameRow.Make(window, i))];
        scores.MakeFoot(window);
        Button back = Skin.Button(scores.Object, "Maximize", "GameScene/ShowScores").Place(new(1, 0), new(170, 40), new(-93, 28));
        back.Click.Bind(scores.Maximize);
        scores.maximize = back.Object;
        return scores;
    }).Make(parent, active: false);

    void MakeWinner()
    {
        winner = Skin.Panel(Object, "Winner").Place(default, new(298, 106), new(157, 61));
        Skin.Picture(winner, "Laurel", "Laurel1").At(8, 6, 104, 95);
        winnerEmblem = Skin.Picture(winner, "Emblem").At(32, 24, 56, 56);
        winnerName = Skin.Title(winner, "Name").At(118, 14, 168, 34);
        winnerName.Align = Alignment.MiddleLeft;
        (winnerName.Rich, winnerName.Wrap, winnerName.Shortens, winnerName.AutoSize) = (false, false, true, (9, 27));
        victoryLine = Skin.Text(winner, "Line", size: 14).At(118, 48, 168, 46);
        (victoryLine.Align, victoryLine.AutoSize) = (Alignment.UpperLeft, (9, 14));
    }

    void MakeHead(SceneObject window)
    {
        roundCount = Skin.Title(window, "Round").At(24, 20, 120, 26);
        (roundCount.Size, roundCount.Align) = (17, Alignment.MiddleLeft);
        headSigns = [.. EndGameColumn.All.Select(column => Skin.Picture(window, column.Name, column.Sign))];
        Label total = Skin.Title(window, "Total", "Common/Score").At(Width - 90, 20, 70, 26);
        total.Size = 17;
    }

    void ArrangeHead(EndGameTableRoom room)
    {
        // Zip pairs by order, so room.Places has to follow the order of EndGameColumn.All. A width
        // of 0 hides the column's sign. Otherwise the sign, 24 wide, is centred: left 200 and
        // width 60 give x = 200 + 30 - 12 = 218.
        foreach ((Image sign, (float left, float width)) in headSigns.Zip(room.Places))
        {
            sign.Object.SetActive(width > 0);
            sign.At(left + width / 2 - 12, 21, 24, 24);
        }
    }

    void MakeFoot(SceneObject window)
    {
        // Anchored to the window's lower edge over its full width, so it follows when Open changes
        // the height.
        foot = Skin.Group(window, "Foot");
        (foot.Rect.AnchorMin, foot.Rect.AnchorMax, foot.Rect.Pivot) = (default, new(1, 0), default);
        (foot.Rect.SizeDelta, foot.Rect.AnchoredPosition) = (new(0, Foot), default);
        Skin.Stretched(foot, "Line", "Separator").At(24, 8, Width - 48, 2);
        structureBonusPicture = Skin.Picture(foot, "StructureBonus").At(24, 16, 34, 39);
        StructureBonusName = Skin.Text(foot, "StructureBonusName", size: 13).At(66, 12, 350, 17);
        StructureBonusName.Font = "BodyBold";
        StructureBonusName.Color = Palette.Brass;
        StructureBonusDescription = Skin.Text(foot, "StructureBonusDescription").At(66, 29, 350, 14);
        StructureBonusValues = Skin.Text(foot, "StructureBonusValues").At(66, 43, 350, 17);
        // Has to come after the sizes are set: each label may shrink from its own size down to 8
        // to stay on one line.
        foreach (Label line in (Label[])[StructureBonusName, StructureBonusDescription, StructureBonusValues])
            (line.Wrap, line.AutoSize) = (false, (8, line.Size));
        detailsToggle = Skin.Toggle(foot, "Details", "EndOfMatch/HowItWasCounted").At(430, 22, 180, 26);
        detailsToggle.Changed.Bind(_ => ShowDetailsToggled());
        SceneObject answers = Skin.Group(foot, "Answers");
        boardButton = Skin.Button(answers, "Board", "GameScene/LookAtBoard").At(24, 68, 180, 34);
        boardButton.Click.Bind(Minimize);
        okButton = Skin.Button(answers, "Leave", "GameScene/ExitToMenu", ButtonKind.Main).At(Width - 232, 62, 210, 46);
        okButton.Click.Bind(Leave);
    }

    /// <summary>The table stands beside the winner's piece; the preview and the one on phones in the middle.</summary>
    bool StandsAtTheRight => !isPreview && PlatformManager.IsStandalone;
    /// <summary>
    /// Measured from the right edge: -314 - 8 = -322 puts the table's centre there and leaves 8
    /// units free. Otherwise the zero offset keeps it in the middle.
    /// </summary>
    Vector2 Place => StandsAtTheRight ? new(-Width / 2 - FromTheRight, 0) : default;
}
