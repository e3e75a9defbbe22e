/*
 * Shows a hex as one flat spot: characters, mechs, workers and tokens of either side get the same
 * worldPosition, whatever index is passed. FlatWorld creates it and fills position, hexObject and
 * worldPosition, on which the lookups rely. The rules' own hex is not stored but found from the
 * cube position at each call, so it follows a change of board in GameManager.
 */
namespace Velmor.BoardPresenter;

/// <summary>A hex of the flat board.</summary>
public class FlatGameHexPresenter : GameHexPresenter
{
    public SceneObject hexObject = null!;
    public Vector3 worldPosition;
    /// <summary>Holds the sprites of the marker layers.</summary>
    public SceneObject layerGroup = null!;
    public Collider? hexCollider;

    public override void InitVelmorValues() { }
    public override void CreateBuilding(Building building) { }
    public override void CreateToken(FactionAbilityToken token) { }
    public override Vector3 GetUnitPosition(Unit unit) => worldPosition;
    public override Vector3 GetEnemyUnitPosition(Unit unit) => worldPosition;
    public override Vector3 CharacterPosition() => worldPosition;
    public override Vector3 EnemyCharacterPosition() => worldPosition;
    public override Vector3 MechPosition(int i) => worldPosition;
    public override Vector3 EnemyMechPosition(int i) => worldPosition;
    public override Vector3 WorkerPosition(int i) => worldPosition;
    public override Vector3 EnemyWorkerPosition(int i) => worldPosition;
    /// <summary>
    /// Replaces only the height, by the 0 that FlatWorld gives its hexes; X and Z pass through.
    /// </summary>
    public override Vector3 UpdateHeight(Vector3 position) => position with { Y = 0 };
    public override Vector3 GetTokenPosition() => worldPosition;
    public override GameHex GetGameHexLogic() => GetGameHexLogic(position);
    public override Vector2 GetWorldPosition() => new(worldPosition.X, worldPosition.Z);
    public override void UpdateFromLogic(IReadOnlyDictionary<Faction, GameController.FactionInfo> factionInfo) { }
    public override void UpdateOwnership() { }
    public override void UpdateTokenLogic() { }
    public override void UpdateTokenState(Unit? unit) { }
    public override void SetFocus(bool hasFocus, HexMarkers.MarkerType focusType, float animationTime = 0, bool characterSelected = false) { }
    public override void ActivateEncounterWaitAnimation() { }
    public override void ActivateEncounterEndAnimation() { }
    public override void BreakWaitAnimation() { }

    public static GameHex GetGameHexLogic(Vector3i position)
    {
        // Undoes HexCoordinates.BoardToHexesPosition, so both must change together. Cube (1, 1,
        // -2) gives across -3; the odd bit makes it -2, half of that is -1, plus 3 is column 2,
        // and the row is 4 - 1 = 3. Adding the bit first keeps the halving exact, for negative
        // numbers too.
        int across = position.z - position.y;
        return GameController.GameManager.gameBoard.hexMap[(across + (across & 1)) / 2 + 3, 4 - position.x];
    }

    public void SetColliderEnabled(bool enabled) { }
    public void CorrectLayerGroupAngles() { }
    public void SaveEncounterAnimationState(GameHex hex) { }
    public void ResourceFirstAnimationEnd(HexResource resource) { }
    public void ResourceAnimationEnd(SceneObject animationObject, HexResource resource, int resCount) { }
}
