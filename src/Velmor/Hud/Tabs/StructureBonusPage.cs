/*
 * Shows the name, description and values of one structure bonus card. Make builds the labels, Show
 * stores a card, and UpdateTexts writes the stored card into the labels, so it can be called again
 * alone when only the texts need renewing.
 */
namespace Velmor.UI;

/// <summary>What the structures of all players are worth at the end.</summary>
public sealed class StructureBonusPage : Component
{
    Label structureBonusTitle = null!, structureBonusDescription = null!, structureBonusValues = null!;
    /// <summary>
    /// Null until the first Show; the labels are not written before that.
    /// </summary>
    StructureBonusCard? card;

    public static StructureBonusPage Make(SceneObject page)
    {
        var bonus = page.Add<StructureBonusPage>();
        SceneObject row = Skin.Row(page, "Card", 10);
        Skin.Picture(row, "Picture", "Building").Object.KeepWidth(44, 44);
        SceneObject texts = Skin.Column(row, "Texts", 3);
        texts.KeepWidth(190, takesRest: true);
        bonus.structureBonusTitle = Skin.Title(texts, "Title");
        (bonus.structureBonusTitle.Align, bonus.structureBonusTitle.Size) = (Alignment.MiddleLeft, 14);
        bonus.structureBonusDescription = Skin.Text(texts, "Description", size: 11);
        bonus.structureBonusValues = Skin.Text(page, "Values", size: 13);
        bonus.structureBonusValues.Align = Alignment.MiddleCenter;
        return bonus;
    }

    public void Show(StructureBonusCard card)
    {
        // Stored first, because UpdateTexts reads the field and not the parameter.
        this.card = card;
        UpdateTexts();
    }

    public void UpdateTexts()
    {
        if (card == null) return;
        structureBonusTitle.Text = GameController.GetStructureBonusName(card.CardId);
        structureBonusDescription.Text = GameController.GetStructureBonusDescription(card.CardId);
        // The text comes from the string form of structureBonus, so changing that changes what is
        // shown here.
        structureBonusValues.Text = $"{card.structureBonus}";
    }
}
