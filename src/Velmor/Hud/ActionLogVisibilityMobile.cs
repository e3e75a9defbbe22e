/*
 * Offers two on/off calls for the action log through the SingletonMono base.
 */
namespace Velmor.UI;

public class ActionLogVisibilityMobile : SingletonMono<ActionLogVisibilityMobile>
{
    public void OpenActionLogButtonActive(bool active) { }
    public void ActionLogActive(bool active) { }
}
