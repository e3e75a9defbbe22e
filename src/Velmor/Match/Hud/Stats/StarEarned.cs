namespace Velmor.UI;

/// <summary>A star that was just earned shines over the board with the deed that brought it, and then flies to its place on the own plate.</summary>
public static class StarEarned
{
    const float StarSize = 104, RaysSize = 330, Appear = 0.4f, Held = 1.3f, Flight = 0.5f;

    /// <param name="place">the star on the plate; it stays dark until the new one arrives</param>
    public static void Show(StarType goal, Image place)
    {
        SceneObject feast = Skin.Canvas("StarEarned", CanvasOrder.Popup, GameController.Instance.ui!.Object);
        SceneObject middle = Skin.Group(feast, "Middle").Place(new(0.5f, 0.6f), new(RaysSize));
        Image rays = Skin.Picture(middle, "Rays", "Rays"), star = Skin.Picture(feast, "Star", "StarUnlocked").Place(new(0.5f, 0.6f), new(StarSize));
        (rays.Color, rays.TakesPointerHits, star.TakesPointerHits) = (Color.Hex("#FFE08A"), false, false);
        rays.Object.Add<SimpleUIRotator>().Speed = 20;
        Label deed = Skin.Ribbon(middle, "Deed", $"GameScene/{goal}Star");
        deed.Object.Parent!.Place(new(0.5f), new(250, 38), new(0, -78));

        MapDarkness.Instance.Hold(feast, strength: 0.55f);
        middle.Transform.LocalScale = default;
        star.Transform.LocalScale = new(3);
        star.Color = Color.White with { A = 0 };
        place.Transform.LocalScale = default;
        WorldSFXManager.PlaySound(SoundEnum.YouGainInfoV2, AudioSourceType.WinTheme);
        Tweens.Sequence(feast)
            .Append(star.Transform.TweenScale(1, Appear).Ease(EaseKind.CubicIn)).Join(star.TweenAlpha(1, Appear / 2))
            .Append(middle.Transform.TweenScale(1, Appear).Ease(EaseKind.BackOut))
            .Pause(Held).Call(() => MapDarkness.Instance?.Release(feast))
            .Append(middle.Transform.TweenScale(0, Flight / 2))
            .Join(star.Transform.TweenPosition(MiddleOf(place.Rect), Flight).Ease(EaseKind.QuadInOut))
            .Join(star.Transform.TweenScale(place.Rect.Width / StarSize, Flight).Ease(EaseKind.QuadIn))
            .Done(() =>
            {
                feast.Destroy();
                Land(place);
            });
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
