/*
 * Builds a strip with both sides' power and two buttons that share one place. SetUpForPreparation
 * shows the fight button and SetUpForResult the OK button, both through Offer, which hides the
 * other one. A click does not act on the battle itself but raises an event for whoever listens.
 * The opponent's label first holds a range and later the exact number, whichever method wrote
 * last.
 */
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>Both sides' power, and the buttons that go on.</summary>
public class CombatPanelSummary : Component
{
    public Label _playerTotalPowerText = null!, _opponentTotalPowerText = null!;
    public Button _fightButton = null!, _okButton = null!;

    public event Action? FightButtonClicked, OkButtonClicked;

    public static CombatPanelSummary Make(SceneObject parent)
    {
        SceneObject strip = Skin.Panel(parent, "Summary").Place(new(0.5f, 0), new(360, 56), new(0, 34));
        var summary = strip.Add<CombatPanelSummary>();
        summary._playerTotalPowerText = Power(strip, "PlayerPower", new(0, 0.5f), 50);
        summary._opponentTotalPowerText = Power(strip, "OpponentPower", new(1, 0.5f), -50);
        summary._fightButton = Skin.Button(strip, "Fight", "GameScene/Fight", ButtonKind.Main).Place(new(0.5f), new(150, 42));
        summary._okButton = Skin.Button(strip, "Ok", "Common/Ok", ButtonKind.Main).Place(new(0.5f), new(150, 42));
        return summary;
    }

    /// <summary>
    /// The side is the anchor and x the inset from it: 50 from the left edge, -50 from the right
    /// one.
    /// </summary>
    static Label Power(SceneObject strip, string name, Vector2 side, float x)
    {
        // Rich text is needed for the smaller second line that SetOpponentMaxPossiblePower writes.
        Label power = Skin.Title(strip, name).Place(side, new(70, 48), new(x, 0));
        (power.Size, power.Rich) = (22, true);
        return power;
    }

    public void SetUpForPreparation() => Offer(_fightButton, OnFightButtonClicked, _okButton);
    public void SetUpForResult() => Offer(_okButton, OnOkButtonClicked, _fightButton);

    public void UpdatePlayerPower(int power) => _playerTotalPowerText.Text = $"{power}";
    public void UpdateOpponentPower(int power) => _opponentTotalPowerText.Text = $"{power}";

    /// <summary>Before the fight only the range of the opponent's power is known.</summary>
    public void SetOpponentMaxPossiblePower(int maxPower) => _opponentTotalPowerText.Text = $"?\n<size=11>0-{maxPower}</size>";

    static void Offer(Button shown, Action clicked, Button hidden)
    {
        hidden.Object.SetActive(false);
        // Old handlers go first, so setting up three times still gives one event per click.
        shown.Click.RemoveAll();
        shown.Click.Add(clicked);
        shown.Object.SetActive(true);
    }

    void OnFightButtonClicked()
    {
        // With no listener nothing would follow the click, so the button also stays visible
        // online. Once hidden, it returns with the next SetUpForPreparation.
        if (FightButtonClicked == null) return;
        FightButtonClicked();
        // Online the answer of the server is awaited.
        if (MultiplayerController.Instance.IsMultiplayer) _fightButton.Object.SetActive(false);
    }

    void OnOkButtonClicked() => OkButtonClicked?.Invoke();
}
