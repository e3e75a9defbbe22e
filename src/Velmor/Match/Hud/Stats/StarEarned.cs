namespace Velmor.UI;

/// <summary>
/// Stars that were just earned shine over the board with the deeds that brought them, and then fly to their places on the own plate.
/// Those earned together shine side by side. However fast others are shown, this takes its time.
/// </summary>
public sealed class StarEarned : Component
{
    const float StarSize = 104, RaysSize = 330, Appear = 0.4f, Held = 1.3f, Flight = 0.5f;
    /// <summary>From star to star, and what is free between their ribbons.</summary>
    const float Apart = 270, Gap = 20;

    readonly List<(StarType Goal, Image Place)> waiting = [];

    /// <param name="place">the star on the plate; it stays dark until the new one arrives</param>
    public static void Show(StarType goal, Image place)
    {
        SceneObject ui = GameController.Instance.ui!.Object;
        StarEarned feast = ui.GetInChildren<StarEarned>() ?? Skin.Canvas("StarEarned", CanvasOrder.Popup, ui).Add<StarEarned>();
        place.Transform.LocalScale = default;
        feast.waiting.Add((goal, place));
    }

    protected override void OnFirstRun() => StartRoutine(Celebrate());

    IEnumerator Celebrate()
    {
        while (waiting.Count > 0)
        {
            while (SharedDevice.ChangesHands || IsResultOpen) yield return null;   // they are for whoever takes it, and tell who has won
            (StarType Goal, Image Place)[] stars = [.. waiting];
            waiting.Clear();
            MapDarkness.Instance?.Hold(this, strength: 0.55f);
            WorldSFXManager.PlaySound(SoundEnum.YouGainInfoV2, AudioSourceType.WinTheme);
            float apart = Math.Min(Apart, Object.Rect.Width / stars.Length);
            Tween[] flights = [.. stars.Select((star, i) => Shine(star.Goal, star.Place, (i - (stars.Length - 1) / 2f) * apart, apart - Gap))];
            yield return Wait.RealSeconds(2 * Appear + Held);
            MapDarkness.Instance?.Release(this);
            foreach (Tween flight in flights) yield return flight;
        }
        Object.Destroy();
    }

    /// <summary>Online the match goes on while a battle's result is still counted.</summary>
    internal static bool IsResultOpen => GameController.Instance?.Combat.resultPanel.IsOldBattleResultVisible == true;

    Sequence Shine(StarType goal, Image place, float x, float ribbonWidth)
    {
        SceneObject middle = Skin.Group(Object, "Middle").Place(new(0.5f, 0.6f), new(RaysSize), new(x, 0));
        Image rays = Skin.Picture(middle, "Rays", "Rays"), star = Skin.Picture(Object, "Star", "StarUnlocked").Place(new(0.5f, 0.6f), new(StarSize), new(x, 0));
        (rays.Color, rays.TakesPointerHits, star.TakesPointerHits) = (Color.Hex("#FFE08A"), false, false);
        rays.Object.Add<SimpleUIRotator>().Speed = 20;
        Label deed = Skin.Ribbon(middle, "Deed", $"GameScene/{goal}Star");
        deed.Object.Parent!.Place(new(0.5f), new(ribbonWidth, 38), new(0, -78));
        middle.Transform.LocalScale = default;
        star.Transform.LocalScale = new(3);
        star.Color = Color.White with { A = 0 };
        return Tweens.Sequence(Object)
            .Append(star.Transform.TweenScale(1, Appear).Ease(EaseKind.CubicIn)).Join(star.TweenAlpha(1, Appear / 2))
            .Append(middle.Transform.TweenScale(1, Appear).Ease(EaseKind.BackOut))
            .Pause(Held)
            .Append(middle.Transform.TweenScale(0, Flight / 2))
            .Join(star.Transform.TweenPosition(MiddleOf(place.Rect), Flight).Ease(EaseKind.QuadInOut))
            .Join(star.Transform.TweenScale(place.Rect.Width / StarSize, Flight).Ease(EaseKind.QuadIn))
            .Done(() =>
            {
                middle.Destroy();
                star.Object.Destroy();
                Land(place);
            })
            .Unscaled();
    }

    /// <summary>The star takes its place.</summary>
    public static void Land(Image place)
    {
        place.Transform.LocalScale = new(2.4f);
        place.Transform.TweenScale(1, 0.35f).Ease(EaseKind.BackOut);
    }

    static Vector3 MiddleOf(RectTransform rect)
    {
        Vector3[] corners = rect.GetWorldCorners();
        return (corners[0] + corners[2]) / 2;
    }
}
