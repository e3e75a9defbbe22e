/*
 * Answers where pieces stand by adding a place of the shared template to the middle of the hex,
 * and shows owner, battle and focus by setting markers in HexMarkers. The rules' hex is looked up
 * by position at each call, so position has to be set first. InitVelmorValues copies the fixed
 * facts of the hex, while UpdateFromLogic brings building, piles, encounter and ownership up to
 * date. The static directions serve HexCoordinates as well, which turns cube coordinates into
 * board points with them.
 */
using BoardHex = Velmor.BoardPresenter.GameHexPresenter;

namespace Cellwork;

/// <summary>
/// A hex of a board drawn in three dimensions and in one piece: its markers are data for the board's shader, and its pieces
/// stand on the heights of their places. The flat board does not use it.
/// </summary>
public class GameHexPresenter : BoardHex
{
    /// <summary>
    /// Taken off the height in GetUnitPosition and GetEnemyUnitPosition only; CharacterPosition,
    /// MechPosition and the like return the bare place.
    /// </summary>
    const float PieceDepth = 0.14f;

    /// <summary>The ways that one step of each cube coordinate goes on the board plane, taken from the hex radius at first use.</summary>
    public static Vector2 Xdir, Ydir, Zdir;
    /// <summary>
    /// While this is true a new hexRadius has no effect on the directions. Clearing it makes the
    /// next GetDir call work them out again.
    /// </summary>
    public static bool dirInitialized;

    static GameHexPresenter() => App.Resetting += () => dirInitialized = false;

    /// <summary>
    /// Read the directions through these getters: the fields themselves are zero until the first
    /// call.
    /// </summary>
    public static Vector2 GetDirX() { InitializeDirections(); return Xdir; }
    public static Vector2 GetDirY() { InitializeDirections(); return Ydir; }
    public static Vector2 GetDirZ() { InitializeDirections(); return Zdir; }

    static void InitializeDirections()
    {
        if (dirInitialized) return;
        // The three steps lie 120 degrees apart and add up to zero; 0.8660254 is half the root of
        // three. With radius 2 they are (2, 0), (-1, 1.73) and (-1, -1.73), so cube (1, -1, 0)
        // lies at (3, -1.73).
        float half = hexRadius / 2, high = hexRadius * 0.8660254f;
        (Xdir, Ydir, Zdir) = (new(hexRadius, 0), new(-half, high), new(-half, -high));
        dirInitialized = true;
    }

    /// <summary>
    /// Fetched anew at each call, so a template that has been turned gives its new places at once.
    /// </summary>
    static GameHexPresenterObjectsPositions Places => GameController.Instance.gameBoardPresenter.positionsTemplate;

    public override GameHex GetGameHexLogic() => FlatGameHexPresenter.GetGameHexLogic(position)!;
    public override Vector2 GetWorldPosition() => HexCoordinates.HexToWorld(position);
    public override Vector3 GetTokenPosition() => Places.token.Transform.Position;
    public override Vector3 GetResourcePosition(ResourceType type) => Places.resources[(int)type].Transform.Position;
    public override Vector3 UpdateHeight(Vector3 position) => position;

    /// <summary>
    /// These are copies: a later change in the rules' hex shows here only after another call.
    /// </summary>
    public override void InitVelmorValues()
    {
        GameHex hex = GetGameHexLogic();
        hexType = hex.hexType;
        hasEncounter = hex.hasEncounter;
        hasTunnel = hex.hasTunnel;
        factionBase = hex.factionBase;
    }

    // What stands on this board belongs to its model.
    public override void CreateBuilding(Building building) { }
    public override void CreateToken(FactionAbilityToken token) { }
    public override void ActivateEncounterWaitAnimation() { }
    public override void ActivateEncounterEndAnimation() { }
    public override void BreakWaitAnimation() { }

    /// <summary>
    /// A unit counts as foreign only if the hex has an owner and it is someone else. On a hex
    /// without an owner it takes the holder's place.
    /// </summary>
    public override Vector3 GetUnitPosition(Unit unit) =>
        PlaceOf(unit, foreign: GetGameHexLogic() is { Owner: { } owner } && owner != unit.Owner) - new Vector3(0, PieceDepth, 0);

    /// <summary>
    /// Takes the foreign place whoever owns the hex.
    /// </summary>
    public override Vector3 GetEnemyUnitPosition(Unit unit) => PlaceOf(unit, foreign: true) - new Vector3(0, PieceDepth, 0);

    public override Vector3 CharacterPosition() => At(Places.characterObject);
    public override Vector3 EnemyCharacterPosition() => At(Places.characterObjectEnemy);
    /// <summary>
    /// The index has to lie within the template's array: Create makes four mech places and eight
    /// worker places for each side.
    /// </summary>
    public override Vector3 MechPosition(int i) => At(Places.mechObjects[i]);
    public override Vector3 EnemyMechPosition(int i) => At(Places.mechObjectsEnemy[i]);
    public override Vector3 WorkerPosition(int i) => At(Places.workerObjects[i]);
    public override Vector3 EnemyWorkerPosition(int i) => At(Places.workerObjectsEnemy[i]);

    /// <summary>
    /// The sum works because the template stands round the origin. At radius 2, cube (1, -1, 0) has
    /// its middle at x 3, z -1.73; the character's place as Create sets it, x 0.12 and z -0.20,
    /// gives x 3.12, z -1.93.
    /// </summary>
    Vector3 At(SceneObject place) => HexCoordinates.HexToWorld3D(position) + place.Transform.Position;

    public override void UpdateFromLogic(IReadOnlyDictionary<Faction, GameController.FactionInfo> factionInfo)
    {
        // A hex without piles or without a BuildingPresenter is left as it is, its ownership
        // markers included.
        if (resources.Length == 0 || building?.Get<BuildingPresenter>() is not { } structure) return;
        GameHex hex = GetGameHexLogic();
        structure.UpdateBuilding(hex.Building, factionInfo, this);
        UpdatePiles(hex);
        if (hex.encounterUsed && encounter != null)
        {
            // The order of children matters: child 0 holds the model, child 1 the sparkle that
            // SetFocus plays. The parts of the model are hidden, and nothing here shows them
            // again.
            Transform model = encounter.Transform.GetChild(0);
            for (int i = 0; i < model.ChildCount; i++) model.GetChild(i).Object.SetActive(false);
        }
        UpdateOwnership();
    }

    /// <summary>
    /// The owner marker is set even when it is OwnerNone. The battle marker is set only while the
    /// hex has both an owner and an enemy, and is cleared otherwise.
    /// </summary>
    public override void UpdateOwnership()
    {
        GameHex hex = GetGameHexLogic();
        SetFocus(true, OwnerMarkerOf(hex));
        SetFocus(hex is { Owner: not null, Enemy: not null }, HexMarkers.MarkerType.Battle);
    }

    public override void SetFocus(bool hasFocus, HexMarkers.MarkerType focusType, float animationTime = 0, bool characterSelected = false)
    {
        if (hasFocus) HexMarkers.SetMarkerType(position, focusType);
        else HexMarkers.ClearMarkerType(position, focusType);
        // Only focus of the type MoveToEncounter plays the sparkle; any other call stops it, those
        // from UpdateOwnership included. A hex without an encounter is done once its marker is
        // set.
        if (encounter?.Transform.GetChild(1).Object.Get<ParticleView>() is not { } sparkle) return;
        if (hasFocus && focusType == HexMarkers.MarkerType.MoveToEncounter) sparkle.Play();
        else sparkle.Stop();
    }
}
