/*
 * Works on the hex and unit kept by its base class.
 */
namespace Velmor.UI;

public class PlaceTrapPanel : TokenPanelPresenter
{
    public void ShowTrapPanelIcon(GameHexPresenter hex, UnitPresenter unit) { }
    public void TokenSelected(int id) { }
}
