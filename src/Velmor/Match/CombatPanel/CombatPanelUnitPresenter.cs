namespace Velmor.UI;

/// <summary>The signs of one faction's units in a battle.</summary>
public class CombatPanelUnitPresenter : Component
{
    public void ShowUnits(int mechCount, bool heroPresent) { }
    public void HideUnits() { }
}
