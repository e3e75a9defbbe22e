namespace Velmor.UI;

/// <summary>One side's units in a battle.</summary>
public class CombatPanelUnits : Component
{
    public void ShowUnits(Player player, GameHex hex) { }
    public void HideUnits() { }
}
