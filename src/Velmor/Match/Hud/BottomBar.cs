namespace Velmor.UI;

/// <summary>The bar with the player mat at the bottom of the screen.</summary>
public class BottomBar : SingletonMono<BottomBar>
{
    public enum BottomBarState { Hidden, HiddenForHelp, Visible, Expanded, Peeked }

    public void AnimateToState(BottomBarState newState, float duration) { }
    public void RestorePreviousState() { }
    public void OnActionFinished() { }
}
