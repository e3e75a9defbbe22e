/*
 * Ties a structure to its object on the board, with the hex and the logical building in public
 * fields that may be null. SetActive switches the whole scene object, not only this component.
 */
namespace Velmor.UI;

/// <summary>The structure of a hex.</summary>
public partial class BuildingPresenter : Component, ITooltipInfo, ISeismograph
{
    public GameHexPresenter? hex;
    public Building? buildingLogical;

    /// <summary>
    /// Virtual, so a derived piece can give its own text; here both texts are empty, not null.
    /// </summary>
    public virtual string InfoBasic() => "";
    public virtual string InfoAdv() => "";
    public virtual void OnQuakeDetected(Vector3 epicenter, float force, float radius) { }
    public void UpdateBuilding(Building? building, IReadOnlyDictionary<Faction, GameController.FactionInfo> factionInfo, GameHexPresenter hex) { }
    public void SetActive(bool active) => Object.SetActive(active);
    public void LaunchSpawnAnimation(Building building, GameHexPresenter hex, Faction faction) { }
    public void SpawnAnimation(BuildingType buildingType, Faction faction, bool enemyAction) { }
    public void ActivateOutline(bool active) { }
    public void SetColliderEnabled(bool enabled) { }
}
