namespace Velmor.UI;

/// <summary>How fast the steps are shown.</summary>
public partial class ShowEnemyMoves
{
    public float fastForwardSpeed = 3;
    public float FastForwardSpeed => fastForwardSpeed;

    public void SetupButtonOnStart() { }
    public void SetupNormalSpeed() { }
    public void SetupFastSpeed() { }
    public void FastForwardAnimations() { }
    public void ResumeAnimationsSpeed() { }
    public void OnPauseEnd() { }
    public void OnOptionChanged(bool active) => fastForwardAnimationsActive = active;
    public void UpdateFastForwardButton() { }
    public void EnableAnimationVignette() { }
    public void DisableAnimationVignette() { }
}
