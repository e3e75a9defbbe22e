namespace Velmor.UI;

/// <summary>Both sides' power, and the buttons that go on.</summary>
public class CombatPanelSummary : Component
{
    public event Action? FightButtonClicked, OkButtonClicked;

    public void SetUpForPreparation() { }
    public void SetUpForResult() { }
    public void UpdatePlayerPower(int power) { }
    public void UpdateOpponentPower(int power) { }
    public void SetOpponentMaxPossiblePower(int maxPower) { }
}
