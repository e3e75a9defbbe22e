/*
 * Offers Show for one player and Hide as its counterpart.
 */
namespace Velmor.UI;

public class PlayerDashboardPresenter : Component
{
    public void Show(Player player) { }
    public void Hide() { }
}
