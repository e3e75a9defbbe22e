namespace Velmor.UI;

/// <summary>The lower action of a mat section, with the recruit that belongs to it.</summary>
public sealed partial class PlayerDownActionPresenter : PlayerActionPresenter
{
    public DownActionType actionType;
    /// <summary>The round field: the recruit and what it brings.</summary>
    public Image recruit = null!, recruitBonus = null!, recruitBackground = null!;
    /// <summary>As wide as the section; lies on the row while a recruit is chosen, hidden otherwise. Its <see cref="Plate.Rim"/> tells the chosen one.</summary>
    public Plate recruitButton = null!;
    public SceneObject? enlistObject;

    public void AcquireGain(int index) { }

    public void LightUpUpgradeMarkers(bool on) { }
    public void LightUp(Color background, bool on) { }

    /// <summary>Where a cost can be taken away by an upgrade.</summary>
    public SceneObject? GetUprgradePlaceForAnimation() => null;
}
