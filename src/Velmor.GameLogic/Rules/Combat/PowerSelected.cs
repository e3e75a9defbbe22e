namespace Velmor.GameLogic;

/// <summary>What one side commits to a battle. Copied by value; the card list itself is shared.</summary>
public struct PowerSelected
{
    public List<CombatCard>? selectedCards;
    public int selectedPower;
    public int cardsPower;

    public PowerSelected(List<CombatCard>? selectedCards, int selectedPower, int cardsPower)
    {
        this.selectedCards = selectedCards;
        this.selectedPower = selectedPower;
        this.cardsPower = cardsPower;
    }

    /// <summary>Power points and card values together.</summary>
    public readonly int Total => selectedPower + cardsPower;
}
