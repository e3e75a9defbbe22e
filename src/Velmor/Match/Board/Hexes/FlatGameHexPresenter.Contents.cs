/*
 * Builds the things of one hex and keeps them in place. InitVelmorValues copies the facts of the
 * logical hex and then runs the Set and Create methods, which make the objects; Put stands them at
 * the hex centre plus the offset of a place in the shared template. Afterwards FlatWorld calls
 * MakeRoom each frame to pick the landscape mesh, and FaceCamera puts things on their places
 * again. Both rely on the objects made during setup.
 */
namespace Velmor.BoardPresenter;

/// <summary>What stands and lies on the hex. It is made once and then only shown, hidden and changed.</summary>
public partial class FlatGameHexPresenter
{
    /// <summary>
    /// The numbers become SpriteView.Order and share one scale with the other sprites of the hex:
    /// the turn ring uses 1, between Owner and Action, and the tunnel sign -1.
    /// </summary>
    static readonly (HexMarkers.Layer Layer, int Order)[] layers =
        [(HexMarkers.Layer.Owner, 0), (HexMarkers.Layer.Hoover, 5), (HexMarkers.Layer.Conflict, 4), (HexMarkers.Layer.Action, 3)];

    /// <summary>The upper edge of a picture lies away from the player.</summary>
    static readonly Vector3 upright = new(0, 0, -90);

    /// <summary>
    /// Stays null on a hex whose type has no decoration and is no capital, so users must test it.
    /// </summary>
    MeshView? landscape;
    /// <summary>
    /// True while the "Open" mesh is loaded. It starts false because ShowLandscape loads the plain
    /// one.
    /// </summary>
    bool hasRoom;
    Transform? turnRing;

    /// <summary>
    /// Needs board, position, hexObject and worldPosition set beforehand. The type and flags are
    /// copied first because later steps choose by them, and the marker sprites come before the
    /// strategic view, which looks up the Action sprite among them.
    /// </summary>
    public override void InitVelmorValues()
    {
        if (GetGameHexLogic() is not { } hex) return;
        hexType = hex.hexType;
        hasEncounter = hex.hasEncounter;
        hasTunnel = hex.hasTunnel;
        factionBase = hex.factionBase;
        SetMarkerSprites();
        SetStrategicView();
        CreateBuilding(hex.Building!);
        CreateToken(hex.Token!);
        SetResources();
        SetTunnel();
        SetEncounter();
        SetCapital();
        SetFactory();
        SetVillage();
        SetForest();
        SetTundra();
        SetMountain();
        SetFarm();
        SetLake();
        if (hasEncounter) BreakWaitAnimation();
    }

    void SetMarkerSprites()
    {
        layerGroup = new SceneObject("LayerGroup", hexObject);
        layerGroup.Transform.LocalPosition = new(-0.05f, 0, 0);
        foreach ((HexMarkers.Layer layer, int order) in layers)
        {
            var sprite = new SceneObject(layer.ToString(), layerGroup).Add<SpriteView>();
            sprite.Transform.LocalEulerAngles = upright;
            (sprite.Order, sprite.Size) = (order, FlatHexMarkers.PictureSize);
        }
        if (hexType == HexType.capital) layerGroup.Find(nameof(HexMarkers.Layer.Owner))!.SetActive(false);
        // Without an animation time this clears at once, and no sparkle is touched because the
        // encounter does not exist yet.
        SetFocus(false, HexMarkers.MarkerType.None);
    }

    void SetStrategicView()
    {
        hexStrategicView = StrategicView.Template.Make(board.Object, active: false);
        hexStrategicView.Transform.Position = At(Places.strategicView);
        hexStrategicView.Marker = layerGroup.Find(nameof(HexMarkers.Layer.Action))!.Get<SpriteView>();
    }

    /// <summary>
    /// The piece is made hidden even where no building stands; UpdateFromLogic later hands it the
    /// current one.
    /// </summary>
    public override void CreateBuilding(Building building)
    {
        var piece = BuildingPresenter.Template.Make(board.Object, active: false);
        piece.buildingLogical = building;
        this.building = Put(piece.Object, Places.building);
    }

    public override void CreateToken(FactionAbilityToken token)
    {
        var piece = TokenPresenter.Template.Make(board.tokens, active: false);
        piece.SetTokenLogic(token);
        this.token = Put(piece.Object, Places.token);
    }

    /// <summary>
    /// The index doubles as the ResourceType, so GetResourcePosition and the template's places must
    /// keep the same order.
    /// </summary>
    public override void SetResources()
    {
        resources = new HexResource[4];
        for (int i = 0; i < resources.Length; i++)
        {
            resources[i] = ResourcePresenter.Make(board.Object, (ResourceType)i);
            resources[i].resourceObject.Get<ResourcePresenter>()!.hex = this;
            Put(resources[i].resourceObject, Places.resources[i]);
        }
    }

    public override void SetFactory() => Decorate(HexType.factory, Places.factory);
    public override void SetVillage() => Decorate(HexType.village, Places.village);
    public override void SetForest() => Decorate(HexType.forest, Places.forest);
    public override void SetTundra() => Decorate(HexType.tundra, Places.tundra);
    public override void SetMountain() => Decorate(HexType.mountain, Places.mountain);
    public override void SetFarm() => Decorate(HexType.farm, Places.farm);
    public override void SetLake() => Decorate(HexType.lake, Places.lake);

    /// <summary>
    /// A hex has one type, so at most one of the calls from InitVelmorValues gets past this test.
    /// </summary>
    void Decorate(HexType type, SceneObject place)
    {
        if (hexType == type) hexTemplate = ShowLandscape(place);
    }

    /// <summary>The castle of a faction belongs to the land and keeps the shared template.</summary>
    public override void SetCapital()
    {
        if (hexType != HexType.capital) return;
        ShowLandscape(Places.factory);
        // A ring that shows whose turn it is; the hub chooses it by this name.
        var ring = new SceneObject("Hex Type Icon", hexObject).Add<SpriteView>();
        (ring.Size, ring.Order) = (FlatHexMarkers.PictureSize, 1);
        ring.Transform.LocalPosition = new(-0.05f, 0, 0);
        turnRing = ring.Transform;
    }

    /// <summary>
    /// The hex object's name chooses the mesh: column 3, row 4 gives "Hex34". The land hangs under
    /// the board and not under the hex node, so it does not tilt when that node is turned by 90
    /// degrees.
    /// </summary>
    SceneObject ShowLandscape(SceneObject place)
    {
        var land = new SceneObject($"Land{hexObject.Name}", board.Object);
        landscape = land.Add<MeshView>();
        (landscape.Mesh, landscape.Material) = (Mesh.Load(hexObject.Name), Material.Terrain);
        return Put(land, place);
    }

    /// <summary>Trees and houses leave a clearing while something stands between them.</summary>
    public void MakeRoom(bool forUnits)
    {
        bool needed = forUnits || IsShown(building) || IsShown(token) || resources.Any(pile => IsShown(pile.resourceObject));
        // Called every frame, so the mesh is loaded only on a change: "Hex34" becomes "Hex34Open"
        // when a token appears and goes back once nothing stands there.
        if (landscape == null || needed == hasRoom) return;
        hasRoom = needed;
        landscape.Mesh = Mesh.Load(hexObject.Name + (needed ? "Open" : ""));
    }

    static bool IsShown(SceneObject? thing) => thing is { ActiveSelf: true };

    SceneObject Put(SceneObject copy, SceneObject place)
    {
        copy.Transform.Position = At(place);
        return copy;
    }

    /// <summary>Puts everything back to its place, which has turned with the view, and turns it likewise.</summary>
    public void FaceCamera(float landscapeTurn, float thingsTurn)
    {
        for (int i = 0; i < resources.Length; i++) Put(resources[i].resourceObject, Places.resources[i]);
        // A token in flight is left alone, or it would jump to its place in the middle of the
        // animation.
        if (!token!.Get<TokenPresenter>()!.IsFlying) Put(token, Places.token);
        Put(building!, Places.building).Transform.LocalEulerAngles = new(0, thingsTurn, 0);
        if (landscape != null) landscape.Transform.LocalEulerAngles = new(0, landscapeTurn, 0);
        // The sign hangs under the tilted hex node, so the turn goes into its local Z and not Y.
        if (tunnelTransform != null) tunnelTransform.LocalEulerAngles = new(0, 90, landscapeTurn);
        if (encounter == null) return;
        Put(encounter, Places.encounter).Transform.LocalEulerAngles = new(0, thingsTurn, 0);
        LayEncounterMark(thingsTurn);
    }

    /// <summary>
    /// Takes world angles: 90 about X lays the mark flat, and a turn of 30 gives a heading of 120.
    /// Its height is fixed and does not follow the template.
    /// </summary>
    public void LayEncounterMark(float turn)
    {
        if (fadedEncounterMarker == null) return;
        fadedEncounterMarker.Transform.Position = At(Places.encounter) with { Y = -0.04f };
        fadedEncounterMarker.Transform.EulerAngles = new(90, 90 + turn, 0);
    }
}
