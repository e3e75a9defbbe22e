/*
 * Links the units of one faction to the pieces that show them. Init links them and then hides the
 * pieces, LinkUnits rebuilds unitMap from the faction's player, and GetUnitPresenter reads that
 * map. The skin modes are read on the first run and passed on to the pieces by SetAllModelSkins.
 * The piece fields must be filled before any of this runs.
 */
namespace Velmor.UI;

/// <summary>The pieces of one faction: a character, four mechs and eight workers, however many units its player has.</summary>
public class PlayerUnits : Component
{
    public const int Mechs = 4, Workers = 8;

    public Faction faction;
    public UnitPresenter characterObject = null!;
    public UnitPresenter[] mechObjects = [];
    public UnitPresenter[] workerObjects = [];
    public readonly Dictionary<Unit, UnitPresenter> unitMap = [];
    public int characterSkinMode, mechSkinMode, workerSkinMode;

    /// <summary>
    /// Put together anew at each read, in the order character, mechs, workers.
    /// </summary>
    public IEnumerable<UnitPresenter> AllPieces => [characterObject, .. mechObjects, .. workerObjects];

    /// <summary>The player chose in the showroom which kinds are painted.</summary>
    protected override void OnFirstRun()
    {
        (characterSkinMode, mechSkinMode, workerSkinMode) = (SkinOf("Character"), SkinOf(""), SkinOf("Worker"));
        SetAllModelSkins();
    }

    /// <summary>
    /// The faction leads the key, so each faction keeps its own choice; with nothing stored the
    /// mode is 0.
    /// </summary>
    int SkinOf(string kind) => Prefs.GetInt($"{faction}ModelType{kind}", 0);

    public void Init()
    {
        LinkUnits();
        foreach (UnitPresenter piece in AllPieces) piece.SetActive(false);
    }

    public void LinkUnits()
    {
        // Cleared before the player is looked up, so a faction without a player ends with an empty
        // map.
        unitMap.Clear();
        if (GameController.GameManager.GetPlayerByFaction(faction) is not { } player) return;
        Link(characterObject, player.character, 0);
        // The smaller count ends the loop: with four pieces and two mechs, pieces 0 and 1 are
        // linked and the others are left untouched.
        for (int i = 0; i < Math.Min(mechObjects.Length, player.matFaction.mechs.Count); i++) Link(mechObjects[i], player.matFaction.mechs[i], i);
        for (int i = 0; i < Math.Min(workerObjects.Length, player.matPlayer.workers.Count); i++) Link(workerObjects[i], player.matPlayer.workers[i], i);
    }

    void Link(UnitPresenter piece, Unit unit, int index)
    {
        piece.SetLogicUnit(unit);
        // The number counts within one kind, so the third mech and the third worker both get 2.
        unit.IndexOnHex = index;
        unitMap[unit] = piece;
    }

    /// <summary>None for a unit of another match.</summary>
    public UnitPresenter? GetUnitPresenter(Unit unit)
    {
        // A unit may have joined since the last linking, so a miss links once more before the
        // answer is null.
        if (!unitMap.ContainsKey(unit)) LinkUnits();
        return unitMap.GetValueOrDefault(unit);
    }

    public void SetColliders(bool enabled)
    {
        foreach (UnitPresenter piece in AllPieces) piece.SetColliderEnabled(enabled);
    }

    public static void ChangeUnitsColliderState(bool enabled)
    {
        foreach (PlayerUnits units in GameController.factionUnits.Values) units.SetColliders(enabled);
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
        // The first worker's mesh lends the colour, so there must be at least one worker piece; if
        // it has no mesh view, nothing is painted.
        if (workerObjects[0].Object.GetInChildren<MeshView>() is not { } worker) return;
        ViewValue color = worker.Get("_Color", Color.White);
        // The base and its direct children are left out below; without a base every mesh view is
        // painted.
        SceneObject? coaster = characterObject.coasterObject;
        foreach (MeshView view in characterObject.Object.GetAllInChildren<MeshView>())
            if (coaster == null || (view.Object != coaster && view.Transform.Parent?.Object != coaster)) view.Set("_Color", color);
    }
}
