namespace Velmor.UI;

/// <summary>The upper action of a mat section, with the structure that belongs to it.</summary>
public sealed partial class PlayerTopActionPresenter : PlayerActionPresenter
{
    public TopActionType actionType;
    /// <summary>The last sign of each option.</summary>
    public Image? actionGain1, actionGain2;
    /// <summary>The round field: the structure and what it adds to the action.</summary>
    public Image structure = null!, buildingSpecific = null!, buildingBackground = null!;
    /// <summary>As wide as the section; lies on the row while a structure is chosen, hidden otherwise. Its <see cref="Plate.Rim"/> tells the chosen one.</summary>
    public Plate buildingButton = null!;

    /// <summary>A gain was used.</summary>
    public void AcquireGain(int index) { }
    /// <summary>The mill was used.</summary>
    public void UseBuilding() { }

    /// <param name="id">the option, or -1 for both</param>
    /// <param name="init">the choice has just begun</param>
    public void LightUpUpgradeMarkers(bool on, int id, bool selected, bool init) { }
}
