/*
 * Shows the match's structure bonus card with picture, name, description and values. Show keeps
 * the card and sets the picture, then UpdateTexts writes the texts, and it can be called again
 * alone to renew them. ValuesOf turns the rule's circled digits into numbers with a coin.
 */
namespace Velmor.UI;

/// <summary>What the structures of all players are worth at the end.</summary>
public sealed class StructureBonusPage : Component
{
    Label structureBonusTitle = null!, structureBonusDescription = null!, structureBonusValues = null!;
    Image structureBonusIcon = null!;
    StructureBonusCard? card;

    public static StructureBonusPage Make(SceneObject page)
    {
        var bonus = page.Add<StructureBonusPage>();
        SceneObject row = Skin.Row(page, "Card", 10);
        bonus.structureBonusIcon = Skin.Picture(row, "Picture");
        bonus.structureBonusIcon.Object.KeepWidth(44, 44);
        SceneObject texts = Skin.Column(row, "Texts", 3);
        // Picture, spacing and text need 44 + 10 + 190 = 244, and the text takes what is left of
        // the row.
        texts.KeepWidth(190, takesRest: true);
        bonus.structureBonusTitle = Skin.Title(texts, "Title");
        (bonus.structureBonusTitle.Align, bonus.structureBonusTitle.Size) = (Alignment.MiddleLeft, 14);
        bonus.structureBonusDescription = Skin.Text(texts, "Description", size: 11);
        bonus.structureBonusValues = Skin.Text(page, "Values", size: 13);
        (bonus.structureBonusValues.Align, bonus.structureBonusValues.Wrap, bonus.structureBonusValues.AutoSize) = (Alignment.MiddleCenter, false, (8, 13));
        return bonus;
    }

    public void Show(StructureBonusCard card)
    {
        this.card = card;
        structureBonusIcon.Sprite = BoardPictures.Get($"StructureBonus{card.CardId}");
        UpdateTexts();
    }

    public void UpdateTexts()
    {
        // May be called before the first Show, when there is no card to write about.
        if (card == null) return;
        structureBonusTitle.Text = GameController.GetStructureBonusName(card.CardId);
        structureBonusDescription.Text = GameController.GetStructureBonusDescription(card.CardId);
        structureBonusValues.Text = ValuesOf(card);
    }

    /// <summary>
    /// Works letter by letter: U+278A gives 1, U+278C gives 3 and U+2793 gives 10, each followed by
    /// the coin sprite. Other letters pass unchanged.
    /// </summary>
    internal static string ValuesOf(StructureBonusCard card) => string.Concat($"{card.structureBonus}".Select(WithCoins));

    /// <summary>The rules write the coins as circled digits.</summary>
    static string WithCoins(char letter) => letter is >= '\u278A' and <= '\u2793' ? $"{letter - '\u2789'} <sprite name=Coin>" : $"{letter}";
}
