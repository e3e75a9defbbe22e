/*
 * Fills the result of a battle: SetResult writes both powers and the winner's text, then switches
 * on a slot for each card that was played and has room. OnEnabled switches all slots off, so
 * SetResult has to come after enabling, or the cards would vanish again.
 */
namespace Velmor.UI;

/// <summary>What both sides had committed, and who won.</summary>
public class CombatPanelResult : Component
{
    public Label _playerPowerText = null!, _opponentPowerText = null!, _combatResultText = null!;
    public CombatPanelPlayerCard[] _playerCards = [], _opponentCards = [];

    protected override void OnEnabled()
    {
        foreach (CombatPanelPlayerCard card in _playerCards.Concat(_opponentCards)) card.IsAvailable = false;
    }

    /// <summary>
    /// Both players must be keys of powerSelected and the winner must be known. A side without a
    /// card list shows no cards.
    /// </summary>
    public void SetResult(Player player, Player opponent, IReadOnlyDictionary<Player, PowerSelected> powerSelected)
    {
        (PowerSelected own, PowerSelected other) = (powerSelected[player], powerSelected[opponent]);
        _playerPowerText.Text = $"{own.selectedPower}";
        _opponentPowerText.Text = $"{other.selectedPower}";
        _combatResultText.Text = Texts.Get($"GameScene/Victory{GameController.GameManager.combatManager.GetWinner()!.matFaction.faction}");
        ShowCards(_playerCards, own.selectedCards ?? []);
        ShowCards(_opponentCards, other.selectedCards ?? []);
    }

    static void ShowCards(CombatPanelPlayerCard[] slots, List<CombatCard> cards)
    {
        // Zip stops at the shorter list: two cards in three slots leave the third switched off.
        foreach ((CombatPanelPlayerCard slot, CombatCard card) in slots.Zip(cards))
        {
            slot.IsAvailable = true;
            slot.SelectPowerValueSprite(card.CombatBonus);
        }
    }
}
