namespace Velmor.UI;

/// <summary>What both sides had committed, and who won.</summary>
public class CombatPanelResult : Component
{
    public void SetResult(Player player, Player opponent, IReadOnlyDictionary<Player, PowerSelected> powerSelected) { }
}
