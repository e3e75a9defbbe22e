/*
 * Ties the ready-made pieces of one faction to the units of the rules and keeps the lookup from
 * unit to piece. Linking pairs both sides by list index and fills unitMap; Init links and then
 * hides the pieces, and a lookup that misses links again. Separately, the first run reads the
 * chosen skins from the preferences, with the object's name as the key, and puts them on the
 * pieces.
 */
namespace Velmor.UI;

/// <summary>
/// The pieces of one faction: a character, four mechs and eight workers, whatever the player has of them. Its object is named
/// after the faction.
/// </summary>
public class PlayerUnits : Component
{
    public Faction faction;
    public UnitPresenter characterObject = null!;
    public UnitPresenter[] mechObjects = [];
    public UnitPresenter[] workerObjects = [];
    public readonly Dictionary<Unit, UnitPresenter> unitMap = [];
    /// <summary>The models that the player has chosen in the showroom.</summary>
    public int characterSkinMode, mechSkinMode, workerSkinMode;

    UnitPresenter[]? allPieces;
    /// <summary>
    /// Built at first use and kept, so the character and both arrays must be in place before
    /// anything reads it.
    /// </summary>
    public UnitPresenter[] AllPieces => allPieces ??= [characterObject, .. mechObjects, .. workerObjects];

    public void Init()
    {
        LinkUnits();
        foreach (UnitPresenter piece in AllPieces) piece.SetActive(false);
    }

    /// <summary>Binds the pieces to the units of the present match.</summary>
    public void LinkUnits()
    {
        // Emptied first, so units of an earlier match can't be found. If nobody plays this
        // faction, the map stays empty.
        unitMap.Clear();
        if (GameController.GameManager.GetPlayerByFaction(faction) is not { } player) return;
        Link(player.character, characterObject, 0);
        // The shorter list sets the limit: with two mechs and four pieces, pieces 0 and 1 are
        // linked and the other two are left as they were.
        for (int i = 0; i < Math.Min(mechObjects.Length, player.matFaction.mechs.Count); i++) Link(player.matFaction.mechs[i], mechObjects[i], i);
        for (int i = 0; i < Math.Min(workerObjects.Length, player.matPlayer.workers.Count); i++) Link(player.matPlayer.workers[i], workerObjects[i], i);
    }

    void Link(Unit unit, UnitPresenter piece, int index)
    {
        piece.SetLogicUnit(unit);
        unit.IndexOnHex = index;
        unitMap[unit] = piece;
    }

    public UnitPresenter? GetUnitPresenter(Unit unit)
    {
        // Linking again also sets IndexOnHex anew for each linked unit. A unit of another faction
        // is still missing afterwards and gives null.
        if (!unitMap.ContainsKey(unit)) LinkUnits();   // it is new
        return unitMap.GetValueOrDefault(unit);
    }

    public void SetColliders(bool enabled)
    {
        foreach (UnitPresenter piece in AllPieces) piece.SetColliderEnabled(enabled);
    }

    public static void ChangeUnitsColliderState(bool enabled)
    {
        foreach (PlayerUnits? units in GameController.Instance.playerUnits) units?.SetColliders(enabled);
    }

    protected override void OnFirstRun()
    {
        string name = Object.Name;
        // TryParse also accepts numbers such as "99", so IsDefined has to turn away values that
        // name no faction.
        if (Enum.TryParse(name, out Faction known) && Enum.IsDefined(known))
        {
            characterSkinMode = PieceSkins.Get(known, UnitType.Character);
            mechSkinMode = PieceSkins.Get(known, UnitType.Mech);
            workerSkinMode = PieceSkins.Get(known, UnitType.Worker);
        }
        else Log.Error($"No such faction detected. Could not set proper model variant. Please check code in {name}");
        SetAllModelSkins();
    }

    public void SetAllModelSkins()
    {
        characterObject.SetSkin(characterSkinMode);
        foreach (UnitPresenter mech in mechObjects) mech.SetSkin(mechSkinMode);
        foreach (UnitPresenter worker in workerObjects) worker.SetSkin(workerSkinMode);
    }

    /// <summary>Paints the whole character, but not its base, like the workers.</summary>
    public void CharacterFactionColor()
    {
        if (workerObjects[0].Object.GetInChildren<MeshView>() is not { } worker) return;
        ViewValue color = worker.Get("_Color", Color.White);
        SceneObject? coaster = characterObject.coasterObject;
        // Leaves out the base and its direct children; meshes nested deeper under it would be
        // painted.
        foreach (MeshView view in characterObject.Object.GetAllInChildren<MeshView>())
            if (coaster == null || (view.Object != coaster && view.Transform.Parent?.Object != coaster)) view.Set("_Color", color);
    }
}
