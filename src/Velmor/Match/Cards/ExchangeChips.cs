/*
 * Builds a row of chips: the price, an arrow, and the gains with a word between them. Make has to
 * come first, as it sets the text size and the group that Alpha fades. Show then rebuilds the row,
 * and IsTooDear and PriceRim act on the price it made last.
 */
namespace Velmor.UI;

/// <summary>What an action of a card costs, in a red chip, and what it brings, in green ones.</summary>
sealed class ExchangeChips : Component
{
    const float Padding = 7;

    float textSize;
    Label? price;
    UiGroup fading = null!;

    /// <summary>Around the price while it is too high.</summary>
    public Image? PriceRim { get; private set; }

    public static ExchangeChips Make(SceneObject parent, string name, float textSize)
    {
        var chips = Skin.Row(parent, name, 3, Alignment.MiddleCenter).Add<ExchangeChips>();
        chips.textSize = textSize;
        chips.fading = chips.Object.Add<UiGroup>();
        return chips;
    }

    /// <param name="gains">one of them is chosen when there are several</param>
    public void Show(string cost, params string[] gains)
    {
        // The row is built anew each time, so the references to the old price are dropped with it.
        Object.DestroyChildren();
        (price, PriceRim) = (null, null);
        // An empty cost makes no chip: price and PriceRim stay null, and IsTooDear then changes
        // nothing.
        if (cost != "") ShowPrice(cost, gains.Length > 0);
        for (int i = 0; i < gains.Length; i++)
        {
            // Stands only between gains: three gains get two such words.
            if (i > 0) Skin.InkText(Object, "Or", 11, "Cards/Or", Alignment.MiddleCenter).Wrap = false;
            Chip("Gain", "ChipGain", gains[i]);
        }
    }

    public bool IsTooDear
    {
        set
        {
            if (price != null) price.Color = value ? Color.Red : Palette.Ink;
        }
    }

    public float Alpha { set => fading.Alpha = value; }

    void ShowPrice(string cost, bool withArrow)
    {
        price = Chip("Price", "ChipCost", cost);
        PriceRim = Skin.Rim(price.Object.Parent!, Palette.Red);
        PriceRim.Object.SetActive(false);
        if (withArrow) Skin.Picture(Object, "Arrow", "ChipArrow").Sized(16, 12).TakesPointerHits = false;
    }

    Label Chip(string name, string picture, string text)
    {
        SceneObject chip = Skin.Row(Object, name, 0, Alignment.MiddleCenter);
        chip.Get<HorizontalLayoutGroup>()!.Padding = new(Padding, Padding, 3, 4);
        // Left out of the row's layout, or the ground would take a place beside the text instead
        // of lying behind it.
        Skin.Stretched(chip, "Ground", picture).Object.Add<LayoutElement>().Ignore = true;
        Label label = Skin.InkText(chip, "Text", textSize, align: Alignment.MiddleCenter);
        (label.Font, label.Wrap, label.Text) = ("BodyBold", false, text);
        return label;
    }
}
