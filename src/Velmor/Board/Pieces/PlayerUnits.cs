namespace Velmor.UI;

/// <summary>The pieces of one faction: a character, four mechs and eight workers.</summary>
public class PlayerUnits : Component
{
    public Faction faction;
    public UnitPresenter characterObject = null!;
    public UnitPresenter[] mechObjects = [];
    public UnitPresenter[] workerObjects = [];
    public readonly Dictionary<Unit, UnitPresenter> unitMap = [];
    public int characterSkinMode, mechSkinMode, workerSkinMode;

    public IEnumerable<UnitPresenter> AllPieces => [characterObject, .. mechObjects, .. workerObjects];

    public void Init() { }
    public void LinkUnits() { }
    public UnitPresenter? GetUnitPresenter(Unit unit) => unitMap.GetValueOrDefault(unit);
    public void SetColliders(bool enabled) { }
    public static void ChangeUnitsColliderState(bool enabled) { }
    public void SetAllModelSkins() { }
    public void CharacterFactionColor() { }
}
