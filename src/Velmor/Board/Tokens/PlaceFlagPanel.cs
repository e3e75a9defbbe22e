namespace Velmor.UI;

public class PlaceFlagPanel : TokenPanelPresenter
{
    public void ShowPanel(GameHexPresenter hex, UnitPresenter unit) { }
    public void TokenSelected() { }
}
