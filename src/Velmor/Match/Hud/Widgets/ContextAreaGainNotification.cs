/*
 * Shows what somebody has gained as a short row of up to eight signs. Make builds the hidden row
 * with its reusable icons and registers PopAndFade under a name. ShowAnimation switches the row
 * on, lights as many icons as were gained and plays that animation unless it is already running.
 * The last step of the sequence hides the row again, so a caller only has to start it.
 */
namespace Velmor.UI;

/// <summary>A row of signs that pops up when somebody gains coins, popularity, power or combat cards.</summary>
public sealed class ContextAreaGainNotification : Component
{
    const string Gain = "Gain";
    const float SignSize = 20, PopTime = 0.2f, Held = 1, FadeTime = 0.3f;
    const int Room = 8;

    /// <summary>
    /// The order is the index that ShowAnimation takes and must agree with the numbers given to the
    /// gain types there.
    /// </summary>
    static readonly string[] gainSprites = ["Coin", "Popularity", "Power", "CombatCard"];

    Image[] gainIcons = [];
    NamedAnimations animations = null!;

    public static ContextAreaGainNotification Make(SceneObject parent)
    {
        SceneObject row = Skin.Row(parent, "GainNotice", 2, Alignment.MiddleCenter);
        var notice = row.Add<ContextAreaGainNotification>();
        notice.gainIcons = [.. Enumerable.Range(0, Room).Select(_ => Skin.Picture(row, "Sign").Sized(SignSize, SignSize))];
        foreach (Image icon in notice.gainIcons) icon.TakesPointerHits = false;
        var group = row.Add<UiGroup>();
        (group.Interactable, group.TakesPointerHits) = (false, false);
        notice.animations = row.Add<NamedAnimations>().Add(Gain, () => notice.PopAndFade(group));
        row.SetActive(false);
        return notice;
    }

    public void ShowAnimation(GainType gainType, int gainAmount) => ShowAnimation(gainType switch
    {
        GainType.Popularity => 1,
        GainType.Power => 2,
        GainType.CombatCard => 3,
        _ => 0,
    }, gainAmount);

    /// <summary>While the row still shows something, the new signs follow the others.</summary>
    public void ShowAnimation(int gainIndex, int gainAmount)
    {
        Object.SetActive(true);
        bool isRunning = animations.Playing == Gain;
        // With three signs lit and a gain of two, start is 3 and the icons 3 and 4 light up.
        // Counting up to the first dark icon works because the loop lights them without gaps.
        int start = isRunning ? gainIcons.TakeWhile(icon => icon.Object.ActiveSelf).Count() : 0;
        for (int i = start; i < gainIcons.Length; i++)
        {
            gainIcons[i].Object.SetActive(i < start + gainAmount);
            gainIcons[i].Sprite = SkinPictures.Get(gainSprites[gainIndex]);
        }
        if (!isRunning) animations.Play(Gain);
    }

    /// <summary>
    /// The last run left the group at alpha 0, so each run first makes it opaque and half its size.
    /// </summary>
    Sequence PopAndFade(UiGroup group)
    {
        group.Alpha = 1;
        Object.Transform.LocalScale = new(0.5f);
        return Tweens.Sequence(this)
            .Append(Object.Transform.TweenScale(1, PopTime).Ease(EaseKind.BackOut))
            .Pause(Held)
            .Append(group.TweenAlpha(0, FadeTime))
            .Call(() => Object.SetActive(false));
    }
}
