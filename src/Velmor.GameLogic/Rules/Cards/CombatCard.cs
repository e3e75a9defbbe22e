namespace Velmor.GameLogic;

/// <summary>Adds its number to the player's power in one battle.</summary>
public class CombatCard : Card, IComparable<CombatCard>
{
    public CombatCard() { }

    public CombatCard(int combatBonus) => cardId = combatBonus;

    public int CombatBonus => cardId;

    /// <summary>New cards for what a document names by numbers.</summary>
    public static List<CombatCard> FromIds(List<int> ids) => ids.ConvertAll(id => new CombatCard(id));

    public int CompareTo(CombatCard? c) => cardId.CompareTo(c?.cardId ?? int.MinValue);
}
