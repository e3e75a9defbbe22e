namespace Velmor.BoardPresenter;

/// <summary>The flat board: one presenter per playable hex, made once. A replaced match keeps them.</summary>
public partial class FlatWorld : GameBoardPresenter
{
    /// <summary>By cube coordinates.</summary>
    public readonly OrderedDictionary<Vector3i, GameHexPresenter> hexes = [];
    public SceneObject centerOfTheMap = null!;
    /// <summary>The parent of all tokens, turned <see cref="IntoTheBoard"/>.</summary>
    public SceneObject tokens = null!;
    public float hexRadius = HexPlaces.Radius;
    /// <summary>Turns the Z axis straight down, so that X and Y span the board.</summary>
    public static readonly Quaternion IntoTheBoard = Angles.Euler(90, 0, 0);
    public Sprite? tunnelIcon, tunnelOutline;
    public ResourceTypeLayer? resourceTypeLayer;

    /// <summary>A piece below this height stands on its hex or is about to.</summary>
    const float ClearingHeight = 0.4f;
    /// <summary>Degrees from the horizon.</summary>
    const float SummaryTilt = 80;
    readonly HashSet<Vector3i> occupied = [];
    bool summariesShown;

    public override void Initialize()
    {
        status = Status.PlacingVelmorObjects;
        GenerateHexMap();
        status = Status.Ready;
    }

    public override void InitializeFromSave() => Initialize();

    void GenerateHexMap()
    {
        GameHexPresenter.hexRadius = hexRadius;
        GameHex[,] map = GameController.GameManager.gameBoard.hexMap;
        for (int posY = 0; posY < map.GetLength(1); posY++)
            for (int posX = 0; posX < map.GetLength(0); posX++)
                if (map[posX, posY].hexType != HexType.forbidden) CreateGameHexPresenter(posX, posY);
    }

    void CreateGameHexPresenter(int posX, int posY)
    {
        var node = new SceneObject($"Hex{posX}{posY}", centerOfTheMap);   // the pointer reads the place from the name
        node.Transform.Position = CalculateHexPosition(posX, posY);
        var hex = new FlatGameHexPresenter
        {
            board = this,
            position = HexCoordinates.BoardToHexesPosition(posX, posY),
            hexTemplate = positionsTemplate.Object,
            hexObject = node,
            worldPosition = node.Transform.Position,
        };
        hex.InitVelmorValues();

        var plate = node.Add<CylinderCollider>();
        (plate.verticiesForBase, plate.cylinderWidth, plate.cylinderRadius) = (6, 0.01f, hexRadius);
        plate.Recalculate();
        node.Transform.EulerAngles = new(0, 0, 90);
        node.Layer = Layer.Hex2d;
        hex.CorrectLayerGroupAngles();

        hexes[hex.position] = hex;
        resourceTypeLayer?.AddFlatHex(hex);
    }

    public override GameHexPresenter GetGameHexPresenter(GameHex hex) => GetGameHexPresenter(hex.posX, hex.posY);

    public override GameHexPresenter GetGameHexPresenter(int x, int y) => hexes.GetValueOrDefault(HexCoordinates.BoardToHexesPosition(x, y))!;

    public override void UpdateStaticObjects()
    {
        foreach (GameHexPresenter hex in hexes.Values) hex.UpdateFromLogic(GameController.factionInfo);
    }

    public override void UpdateHexOwnerships()
    {
        foreach (GameHexPresenter hex in hexes.Values) hex.UpdateOwnership();
    }

    public override void UpdateTokens()
    {
        foreach (GameHexPresenter hex in hexes.Values) hex.UpdateTokenLogic();
    }

    public override void UpdatePiles()
    {
        foreach (GameHexPresenter hex in hexes.Values) ((FlatGameHexPresenter)hex).UpdatePiles();
    }

    public Vector3 CalculateHexPosition(int posX, int posY)
    {
        float half = hexRadius * 0.8660254f;
        Vector3 center = centerOfTheMap.Transform.Position;
        return new(1.5f * hexRadius * (4 - posY) + center.X, 0, (posY % 2 == 1 ? half : 0) + 2 * half * (3 - posX) + center.Z);
    }

    /// <summary>Takes away everything but who holds the land.</summary>
    public void ClearMarkers()
    {
        foreach (GameHexPresenter hex in hexes.Values)
        {
            SceneObject layers = ((FlatGameHexPresenter)hex).layerGroup;
            FlatHexMarkers.ClearMarkerLayer(layers, HexMarkers.Layer.Action);
            FlatHexMarkers.ClearMarkerLayer(layers, HexMarkers.Layer.Conflict);
            FlatHexMarkers.ClearMarkerLayer(layers, HexMarkers.Layer.Hoover);
        }
    }

    public float GetWorldHeightAt(Vector3 position) => 0;

    protected override void OnFrame()
    {
        MakeRoomForPieces();
        ShowSummaries();
    }

    /// <summary>Where pieces stand, trees and houses make room.</summary>
    void MakeRoomForPieces()
    {
        occupied.Clear();
        foreach (PlayerUnits units in GameController.factionUnits.Values)
            foreach (UnitPresenter piece in units.AllPieces)
                if (piece.Object.ActiveInHierarchy && piece.Transform.Position is { Y: < ClearingHeight } place)
                    occupied.Add(HexCoordinates.GetHexCoordAt(place - centerOfTheMap.Transform.Position));
        foreach ((Vector3i place, GameHexPresenter hex) in hexes) ((FlatGameHexPresenter)hex).MakeRoom(occupied.Contains(place));
    }

    /// <summary>Seen from right above, each hex is summed up by a panel that faces the player.</summary>
    void ShowSummaries()
    {
        if (Camera.Main is not { } camera) return;
        bool fromAbove = camera.Transform.Forward.Y < -MathF.Sin(SummaryTilt * MathF.PI / 180);
        if (!fromAbove && !summariesShown) return;
        if (fromAbove != summariesShown) ShowCounts(!fromAbove);
        summariesShown = fromAbove;
        Vector3 up = camera.Transform.Up;
        var facing = new Vector3(90, 90 + MathF.Atan2(-up.Z, up.X) * 180 / MathF.PI, 0);
        foreach (GameHexPresenter hex in hexes.Values)
        {
            if (hex.hexStrategicView is not { } view) continue;
            view.Object.SetActive(fromAbove);
            if (fromAbove) view.Transform.EulerAngles = facing;
        }
    }

    /// <summary>The summaries count what lies there, too.</summary>
    void ShowCounts(bool shown)
    {
        foreach (GameHexPresenter hex in hexes.Values)
            foreach (GameHexPresenter.HexResource pile in hex.resources) pile.resourceCountInfo.Object.GetInParents<Canvas>()!.Enabled = shown;
    }

    /// <summary>The signs of encounters that nobody can take any more, whatever kept them on the board.</summary>
    public void TakeEncountersAway()
    {
        foreach (GameHexPresenter hex in hexes.Values)
            if (hex.hasEncounter && hex.GetGameHexLogic().encounterTaken) hex.ActivateEncounterEndAnimation();
    }
}
