/*
 * Builds a hand of battle cards in two forms. The template makes the plate with its light, its
 * cards and a cover of card backs; Make lays only the cards on something else and leaves
 * activeLight and ammoCover unset. Both go through AddCards, which makes one button for each value
 * and sends its clicks to BombClicked.
 */
namespace Velmor.UI;

public sealed partial class CombatCardsPanelPresenter
{
    static readonly Color glow = Color.Hex("#FFD36ACC");

    /// <summary>The hand of whoever plays at this device, on a plate above the own faction; on phones below the own numbers.</summary>
    public static readonly Template<CombatCardsPanelPresenter> Template = new(parent =>
    {
        bool isPhone = PlatformManager.IsMobile;
        (float card, Vector2 size) = isPhone ? (40f, new Vector2(184, 74)) : (32f, new Vector2(149, 66));
        SceneObject plate = Skin.Panel(parent, "CombatCards");
        // Half the size is added because the position is that of the centre: on phones x is 8 + 92
        // = 100, which leaves 8 at the left edge.
        if (isPhone) plate.Place(new(0, 1), size, new(8 + size.X / 2, -46 - size.Y / 2));
        else plate.Place(new(0.5f, 0), size, new(8 + size.X / 2 - 480, 91 + size.Y / 2));
        plate.Add<AmmoCoverBorder>();
        var hand = plate.Add<CombatCardsPanelPresenter>();
        hand.activeLight = Skin.Rim(plate, glow).Object;
        hand.AddCards(CardRow(plate, "Cards"), card);
        // Added after the cards, so that it lies over them.
        hand.AddCover(plate, card);
        return hand;
    });

    /// <summary>A row of cards that lies on something else.</summary>
    /// <param name="width">of one card</param>
    public static CombatCardsPanelPresenter Make(SceneObject parent, string name, float width)
    {
        SceneObject row = CardRow(parent, name);
        var hand = row.Add<CombatCardsPanelPresenter>();
        hand.AddCards(row, width);
        return hand;
    }

    static SceneObject CardRow(SceneObject parent, string name) => Skin.Row(parent, name, 2, Alignment.MiddleCenter);

    void AddCards(SceneObject row, float width)
    {
        for (int i = 0; i < Values; i++)
        {
            // A local of its own for each round; a handler that used i would see its final value
            // for every card.
            int value = LowestValue + i;
            bombs[i] = CardButton.Make(row, value, width, () => BombClicked(value));
        }
    }

    void AddCover(SceneObject plate, float width)
    {
        ammoCover = Skin.Panel(plate, "Cover");
        ammoCover.Add<HideCardsPointerHandler>();
        SceneObject backs = CardRow(ammoCover, "Backs");
        // As many backs as cards, in the same width, so they match the row below. They take no
        // hits, which leaves the pointer to the cover's handler.
        for (int i = 0; i < Values; i++) CardButton.Picture(backs, $"Back{i}", "BattleCardBack", width).TakesPointerHits = false;
        ammoCover.SetActive(false);
    }
}
