namespace Velmor.UI;

/// <summary>The bar with a player's coins, popularity, power and cards.</summary>
public class PlayerStatsPresenter : Component
{
    public void UpdateAllStats(Player player, Sprite? logo) { }
}
