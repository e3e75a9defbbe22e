/*
 * Builds the countdown disc and bar of a row, hidden until Activate shows them, and redraws them
 * through ShowShare, which UpdateText runs after writing the seconds.
 */
namespace Velmor.Multiplayer;

public sealed partial class MatChoiceTimer
{
    const int LastSeconds = 10;
    const float Disc = 32, Beat = 1.12f, BeatSeconds = 0.25f;

    Label? timeLeftText;
    Image? disc;
    Progress? bar;

    /// <summary>Seconds on a disc, and under it a bar that runs out.</summary>
    public static MatChoiceTimer Make(SceneObject row)
    {
        SceneObject place = Skin.Group(row, "Timer").At(636, 9, Disc, 42);
        var timer = place.Add<MatChoiceTimer>();
        timer.disc = Skin.Picture(place, "Disc", "OrderDisc").At(0, 0, Disc, Disc);
        timer.timeLeftText = Skin.Text(timer.disc.Object, "Seconds", size: 15).Fill(0, 0, 0, 1);
        (timer.timeLeftText.Font, timer.timeLeftText.Align) = ("BodyBold", Alignment.MiddleCenter);
        timer.bar = Skin.Progress(place, "Bar").At(1, 35, 30, 7);
        place.SetActive(false);
        return timer;
    }

    void ShowShare()
    {
        // The cast keeps the fraction: 45 of 60 seconds give 0.75, where whole numbers would give
        // 0.
        if (bar != null) bar.Share = (float)timeLeft / DEFAULT_CHOICE_TIME_IN_SECONDS;
        if (disc == null || timeLeftText == null) return;
        bool isShort = timeLeft <= LastSeconds;
        timeLeftText.Color = isShort ? Palette.RedInk : Palette.Ink;
        if (!isShort) return;
        // From 10 seconds down, each redraw makes the disc jump to 1.12 and shrink back in a
        // quarter of a second, before the next tick is due.
        disc.Transform.LocalScale = new(Beat);
        disc.Transform.TweenScale(1, BeatSeconds);
    }
}
