/*
 * Sets out the slip for looking at an opponent's combat cards. Furnish makes the row of players
 * and the card panel, and links a choice in the row to OnPlayerSelected. Speak asks whose cards to
 * see while chosen is null, and afterwards names that player.
 */
namespace Velmor.UI;

public sealed partial class PeekCombatCardPresenter
{
    public static readonly Template<PeekCombatCardPresenter> Template = new(parent => Skin.Group(parent, "PeekCombatCard").Add<PeekCombatCardPresenter>());

    PlayerSelectionPanel playerSelectionPanel = null!;
    CombatCardsPanelPresenter cardsPanel = null!;

    protected override void Furnish(SceneObject more)
    {
        playerSelectionPanel = PlayerSelectionPanel.Make(more);
        playerSelectionPanel.PlayerSelected += OnPlayerSelected;
        cardsPanel = CombatCardsPanelPresenter.Make(more, "Cards", PlatformManager.IsMobile ? 34 : 27);
    }

    protected override void Speak()
    {
        if (chosen == null)
        {
            Slip.Sign.Sprite = SkinPictures.Get("CombatCard");
            Slip.Say(Texts.Get("Paying/LookAtCards"), Texts.Get("Paying/Whose"));
            return;
        }
        Slip.Sign.Sprite = GameController.factionInfo[chosen.matFaction.faction].logo;
        string line = chosen.combatCards.Count == 0 ? "Paying/NoCards" : "Paying/OnlyYouSee";
        // The name is put in as plain text, apart from the markup of the slip.
        Slip.Say(string.Format(Texts.Get("Paying/CardsOf"), RichText.Plain(chosen.Name)), Texts.Get(line));
    }
}
