/*
 * Lets the player choose the lowest and highest rating for a ranked game. Buttons and typed text
 * all end in Set, which widens the range to take in the player's own rating, cuts it to the limits
 * and then updates buttons and fields together. Reset belongs before the first use, because both
 * numbers are 0 until Set has run.
 */
using System.Globalization;

namespace Velmor.Multiplayer;

/// <summary>Which ratings may join a ranked game. One's own always lies between the two numbers.</summary>
public sealed class ELOAmount : Component
{
    public const int MinELO = 100, MaxELO = 2000, ChangeRatio = 50;

    NumberField minimum = null!, maximum = null!;
    Label own = null!;
    int currentMin, currentMax;

    /// <summary>Two fields side by side.</summary>
    /// <param name="own">tells one's own rating</param>
    public static ELOAmount Make(SceneObject parent, Label own, float fieldWidth, float step, float height = 34)
    {
        var range = Skin.Group(parent, "RatingRange").Add<ELOAmount>();
        range.own = own;
        range.minimum = NumberField.Make(range.Object, "Minimum", height * 0.43f).At(0, 0, fieldWidth, height);
        range.maximum = NumberField.Make(range.Object, "Maximum", height * 0.43f).At(step, 0, fieldWidth, height);
        range.minimum.Less.Click.Bind(range.DecreaseMin);
        range.minimum.More.Click.Bind(range.IncreaseMin);
        range.maximum.Less.Click.Bind(range.DecreaseMax);
        range.maximum.More.Click.Bind(range.IncreaseMax);
        range.minimum.Typed.Bind(range.OnMinValueChanged);
        range.maximum.Typed.Bind(range.OnMaxValueChanged);
        return range;
    }

    static int OwnRating => PlayerInfo.me.PlayerStats.ELO;

    public int GetMin() => currentMin;
    public int GetMax() => currentMax;

    public void Reset()
    {
        own.Write(static () => Texts.Get("OpenGame/OwnRating").Replace("{[RATING]}", $"{OwnRating}"));
        // An own rating of 1020 gives 970 to 1070. One of 120 gives 100 to 170, as Set cuts the
        // lower end.
        Set(OwnRating - ChangeRatio, OwnRating + ChangeRatio);
    }

    public void DecreaseMin() => Step(-ChangeRatio, 0);
    public void IncreaseMin() => Step(ChangeRatio, 0);
    public void DecreaseMax() => Step(0, -ChangeRatio);
    public void IncreaseMax() => Step(0, ChangeRatio);

    /// <summary>
    /// Text that is no number opens its end fully: 100 for the minimum, 2000 for the maximum.
    /// </summary>
    public void OnMinValueChanged(string typed) => Set(Read(typed, MinELO), currentMax);
    public void OnMaxValueChanged(string typed) => Set(currentMin, Read(typed, MaxELO));

    static int Read(string typed, int otherwise) => int.TryParse(typed, CultureInfo.InvariantCulture, out int value) ? value : otherwise;

    void Step(int min, int max)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiUpperBeltClick);
        // A step adds to the number as it stands. From a typed 1003 one step up asks for 1053,
        // which Set lowers to 1020 if that is the own rating.
        Set(currentMin + min, currentMax + max);
    }

    void Set(int min, int max)
    {
        min = Math.Min(min, OwnRating);
        max = Math.Max(max, OwnRating);
        // The limits come after the own rating and win over it. At an own rating of 2300 Reset
        // asks for 2250 to 2350; the maximum becomes 2000, and the minimum is then lowered to 2000
        // too.
        if (min <= MinELO) min = MinELO;
        if (max >= MaxELO) max = MaxELO;
        (currentMin, currentMax) = (Math.Min(min, max), max);
        minimum.Less.Interactable = currentMin != MinELO;
        minimum.More.Interactable = currentMin != OwnRating && currentMin != currentMax;
        maximum.Less.Interactable = currentMax != currentMin && currentMax != OwnRating;
        maximum.More.Interactable = currentMax != MaxELO;
        minimum.Input.SetWithoutNotify(currentMin.ToString(CultureInfo.InvariantCulture));
        maximum.Input.SetWithoutNotify(currentMax.ToString(CultureInfo.InvariantCulture));
    }
}
