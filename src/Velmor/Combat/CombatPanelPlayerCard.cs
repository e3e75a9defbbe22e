namespace Velmor.UI;

/// <summary>A combat card that a side used.</summary>
public class CombatPanelPlayerCard : Component
{
    public bool IsAvailable { get; set; }
    public void SelectPowerValueSprite(int power) { }
}
