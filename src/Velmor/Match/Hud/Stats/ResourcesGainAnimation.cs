/*
 * Plays one moving sign per unit when a number changes. Add builds a hidden pool under the target:
 * one set of pictures for gains, one for losses, and a green and a red flash.
 * SetupResourcesToAnimation picks the set by the sign of the amount and starts Show, which moves
 * the pictures one after another and flashes after each. Routines that overlap share these
 * pictures, so Start ends a picture's old tweens before using it again.
 */
namespace Velmor.UI;

/// <summary>Lets the sign of a number rise or sink beside it, once for each unit gained or lost.</summary>
public sealed class ResourcesGainAnimation : Component
{
    const float Between = 0.5f, FlashTime = 0.8f, Way = 16;
    const int MostSigns = 6;

    Image[] gainIcons = [], loseIcons = [], backgroundImage = [];

    public static ResourcesGainAnimation Add(SceneObject target)
    {
        var animation = target.Add<ResourcesGainAnimation>();
        SceneObject signs = Skin.Group(target, "Floating");
        signs.Add<LayoutElement>().Ignore = true;
        animation.backgroundImage = [Flash(signs, Palette.Green), Flash(signs, Palette.Red)];
        animation.gainIcons = [.. Enumerable.Range(0, MostSigns).Select(_ => Sign(signs))];
        animation.loseIcons = [.. Enumerable.Range(0, MostSigns).Select(_ => Sign(signs))];
        return animation;
    }

    static Image Sign(SceneObject parent) => Hidden(Skin.Picture(parent, "Sign"), 18);

    static Image Flash(SceneObject parent, Color color)
    {
        Image flash = Hidden(Skin.Picture(parent, "Flash", "Slot"), 26);
        flash.Color = color;
        return flash;
    }

    static Image Hidden(Image picture, float size)
    {
        picture.Place(new(0.5f), new(size));
        picture.TakesPointerHits = false;
        picture.Object.SetActive(false);
        return picture;
    }

    public void SetupResourcesToAnimation(int amount, Sprite? sign, Vector3 position)
    {
        if (amount == 0 || !Object.ActiveInHierarchy) return;
        Image[] icons = amount > 0 ? gainIcons : loseIcons;
        foreach (Image icon in icons) icon.Sprite = sign;
        // More units than pictures are cut off: -9 sinks six signs, -3 sinks three. The position
        // is kept as an offset from this object, so that the signs follow a plate that moves.
        StartRoutine(Show(icons, Math.Min(Math.Abs(amount), icons.Length), position - Transform.Position, rises: amount > 0));
    }

    public void StopAnimation()
    {
        // The routines end first, or a waiting Show would switch its next picture on after the
        // loop below has hidden it.
        StopRoutines();
        foreach (Image picture in (Image[])[.. gainIcons, .. loseIcons, .. backgroundImage])
        {
            Tweens.Kill(picture.Object);
            picture.Object.SetActive(false);
        }
    }

    /// <param name="place">in the plate, which may move meanwhile</param>
    IEnumerator Show(Image[] icons, int count, Vector3 place, bool rises)
    {
        for (int i = 0; i < count; i++)
        {
            Image icon = icons[i];
            Start(icon, place);
            icon.Rect.TweenAnchoredY(icon.Rect.AnchoredPosition.Y + (rises ? Way : -Way), Between);
            yield return Wait.Seconds(Between);
            icon.Object.SetActive(false);
            Image flash = backgroundImage[rises ? 0 : 1];
            Start(flash, place);
            flash.Color = flash.Color with { A = 0.7f };
            // The fade takes 0.8 s but a unit only 0.5 s, so the next unit restarts the same flash
            // at 0.7 before it has gone out.
            flash.TweenAlpha(0, FlashTime).Done(() => flash.Object.SetActive(false));
        }
    }

    void Start(Image picture, Vector3 place)
    {
        Tweens.Kill(picture.Object);
        picture.Transform.Position = Transform.Position + place;
        picture.Object.SetActive(true);
    }
}
