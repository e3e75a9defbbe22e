/*
 * Builds the stage of the points counting: a centred row for the players' columns, the display of
 * the counting steps and a victory ribbon that starts hidden. ScaleFor fits the row to the screen.
 */
namespace Velmor.UI;

public sealed partial class PointsCountingPresenter
{
    const float LogosSpacing = 30, LogosUpMovement = 50;

    SceneObject row = null!;
    CountingSteps steps = null!;
    /// <summary>The victory title.</summary>
    Label winnerShowcase = null!;

    /// <summary>Phones are lower: there the columns fill the height.</summary>
    static float RowAtRest => PlatformManager.IsMobile ? -42 : -16;

    /// <summary>
    /// Each player takes 130 units, and the count must be above zero. Seven players on a width of
    /// 800 give 780 / 910, about 0.86; with few players the fixed upper limit holds.
    /// </summary>
    float ScaleFor(int players)
    {
        float widest = (Object.Rect.Width - 20) / (players * (EndPointsCountingElement.Size + LogosSpacing));
        return Math.Min(widest, PlatformManager.IsMobile ? 0.98f : 1.3f);
    }

    public static readonly Template<PointsCountingPresenter> Template = new(parent =>
    {
        var counting = Skin.Group(parent, "PointsCounting").Add<PointsCountingPresenter>();
        counting.row = Skin.Group(counting.Object, "Row").Place(new(0.5f), new(EndPointsCountingElement.Size));
        counting.steps = CountingSteps.Make(counting.Object);
        counting.winnerShowcase = Skin.Ribbon(counting.Object, "Victory");
        SceneObject ribbon = counting.winnerShowcase.Object.Parent!.Place(new(0.5f), new(520, 52));
        (counting.winnerShowcase.UpperCase, counting.winnerShowcase.Wrap, counting.winnerShowcase.AutoSize) = (true, false, (10, 22));
        ribbon.SetActive(false);
        return counting;
    });
}
