namespace Velmor.GameLogic;

/// <summary>Adds its number to the player's power in one battle.</summary>
public class CombatCard : Card, IComparable<CombatCard>
{
    public CombatCard() { }

    public CombatCard(int combatBonus) => cardId = combatBonus;

    public int CombatBonus => cardId;

    public int CompareTo(CombatCard? c) => cardId.CompareTo(c?.cardId ?? int.MinValue);
}
