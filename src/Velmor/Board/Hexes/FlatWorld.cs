/*
 * Lays out the playable hexes of the rules' board in the world and finds their presenters again.
 * Initialize walks 8 columns and 9 rows, creates an object and a presenter for each hex that is
 * not forbidden, and files it by cube coordinates; the lookups convert column and row by the same
 * rule. GameManager.gameBoard and centerOfTheMap must be set before, because the hex types and the
 * origin come from them.
 */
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

    public override void Initialize()
    {
        for (int posY = 0; posY < 9; posY++)
            for (int posX = 0; posX < 8; posX++)
                if (GameController.GameManager.gameBoard.hexMap[posX, posY].hexType != HexType.forbidden) CreateGameHexPresenter(posX, posY);
    }

    void CreateGameHexPresenter(int posX, int posY)
    {
        Vector3i cube = HexCoordinates.BoardToHexesPosition(posX, posY);
        var node = new SceneObject($"Hex{posX}{posY}", centerOfTheMap) { Layer = Layer.Hex2d };
        node.Transform.Position = CalculateHexPosition(posX, posY);
        hexes[cube] = new FlatGameHexPresenter { position = cube, hexObject = node, worldPosition = node.Transform.Position };
    }

    /// <summary>
    /// A saved game takes the same path, so its board must already be in GameManager.
    /// </summary>
    public override void InitializeFromSave() => Initialize();
    public override GameHexPresenter GetGameHexPresenter(GameHex hex) => GetGameHexPresenter(hex.posX, hex.posY);
    /// <summary>
    /// Null for a forbidden hex or a place off the map, despite the non-null return type.
    /// </summary>
    public override GameHexPresenter GetGameHexPresenter(int x, int y) => hexes.GetValueOrDefault(HexCoordinates.BoardToHexesPosition(x, y))!;
    public override void UpdateStaticObjects() { }
    public override void UpdateHexOwnerships() { }
    public override void UpdateUnits(bool updateUnits) { }
    public override void UpdateTokens() { }

    public Vector3 CalculateHexPosition(int posX, int posY)
    {
        // Half the distance between neighbours in a row, about 1.756 for a radius of 2.027118. Odd
        // rows are shifted by it to fit between the even ones: column 2, row 3 lands about (3.04,
        // 0, 5.27) from the centre, and column 3, row 4 on the centre itself.
        float half = hexRadius * MathF.Sqrt(3) / 2;
        Vector3 center = centerOfTheMap.Transform.Position;
        return new(1.5f * hexRadius * (4 - posY) + center.X, 0, (posY % 2 == 1 ? half : 0) + 2 * half * (3 - posX) + center.Z);
    }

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
