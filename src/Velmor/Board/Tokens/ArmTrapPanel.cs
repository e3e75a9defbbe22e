/*
 * Takes its attached hex, initiator and state from TokenPanelPresenter.
 */
namespace Velmor.UI;

public class ArmTrapPanel : TokenPanelPresenter
{
    public void ShowPanel(GameHexPresenter hex, UnitPresenter unit) { }
    public void TrapArmed() { }
}
