/*
 * Puts together the end of a match: the counting, the skip button that leads to ShowWinner, and
 * the table of points. The sequence starts inactive.
 */
namespace Velmor.UI;

public sealed partial class EndGameSequencePresenter
{
    public static EndGameSequencePresenter Make(SceneObject canvas) => new Template<EndGameSequencePresenter>(_ =>
    {
        var sequence = Skin.Group(canvas, "EndGame").Add<EndGameSequencePresenter>();
        sequence.pointsCountingPresenter = PointsCountingPresenter.Template.Make(sequence.Object, active: false);
        sequence.quiet = Skin.Group(sequence.Object, "Quiet");
        sequence.quiet.SetActive(false);
        sequence.skipButton = Skin.Button(sequence.Object, "Skip", "EndOfMatch/Skip").Place(new(1, 0), new(120, 34), new(-68, 25));
        sequence.skipButton.Click.Bind(sequence.ShowWinner);
        // A child of the canvas, not of the sequence, so it does not vanish when the sequence's
        // object is switched off.
        sequence.statsPresenter = EndGameStatsPresenter.Make(canvas, "ScoreTable", isPreview: false);
        sequence.statsPresenter.SizeChanged += sequence.OnTableSizeChanged;
        if (PlatformManager.IsMobile)
        {
            // Made on mobile only; elsewhere the field stays unset.
            sequence.mobileWinnerPanel = WinnerPannelMobilePresenter.Make(canvas);
            sequence.mobileWinnerPanel.SizeChanged += sequence.OnTableSizeChanged;
        }
        return sequence;
    }).Make(canvas, active: false);
}
