namespace Velmor.UI;

/// <summary>The buttons of one action on a player mat.</summary>
public abstract class PlayerActionPresenter : Component
{
    /// <param name="interactable">a click still tells why the action is closed</param>
    public void DisableAllButtons(bool interactable) { }
}

public class PlayerTopActionPresenter : PlayerActionPresenter
{
    public TopActionType actionType;
    public Image? actionGain1, actionGain2;
}

public class PlayerDownActionPresenter : PlayerActionPresenter
{
    public DownActionType actionType;
    public SceneObject? enlistObject;

    /// <summary>Where a cost can be taken away by an upgrade.</summary>
    public SceneObject? GetUprgradePlaceForAnimation() => null;
}
