namespace Velmor.BoardPresenter;

/// <summary>The flat board.</summary>
public class FlatWorld : GameBoardPresenter
{
    /// <summary>By cube coordinates.</summary>
    public readonly OrderedDictionary<Vector3i, GameHexPresenter> hexes = [];
    public SceneObject centerOfTheMap = null!;
    public float hexRadius = 2.027118f;
    public Sprite? tunnelIcon, tunnelOutline;
    public ResourceTypeLayer resourceTypeLayer = null!;

    public override void Initialize() { }
    public override void InitializeFromSave() => Initialize();
    public override GameHexPresenter GetGameHexPresenter(GameHex hex) => GetGameHexPresenter(hex.posX, hex.posY);
    public override GameHexPresenter GetGameHexPresenter(int x, int y) => hexes.GetValueOrDefault(HexCoordinates.BoardToHexesPosition(x, y))!;
    public override void UpdateStaticObjects() { }
    public override void UpdateHexOwnerships() { }
    public override void UpdateUnits(bool updateUnits) { }
    public override void UpdateTokens() { }

    public Vector3 CalculateHexPosition(int posX, int posY) => default;
    public void ClearMarkers() { }
    public void ReadRotationFromLogicUnit() { }
    public void ClearUnitPresenters() { }
    public void SetCollidersEnabledOnUnits(bool enabled, GameHex? ommitHex, Unit? ommitUnit) { }
    public void LinkUnits() { }
    public float GetWorldHeightAt(Vector3 position) => 0;
    public void RandomizePresentersRotationAfterLoad() { }
    public void SetUnitStartingRotations() { }
    public void SetWorkerStartingRotation(UnitPresenter piece) { }
}
