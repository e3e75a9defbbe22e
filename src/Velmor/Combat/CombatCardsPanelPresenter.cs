/*
 * Shows, hides and fills the hand through separate calls; SetCards also takes a lock flag.
 */
namespace Velmor.UI;

/// <summary>The hand of combat cards.</summary>
public class CombatCardsPanelPresenter : Component
{
    public void ShowCombatCards() { }
    public void HideCombatCards() { }
    public bool AmmoCardsInvisible() => false;
    public void SetCards(List<CombatCard> cards, bool locked) { }
}
