/*
 * Checks that the views of the hexes agree with the rules: one view for each playable hex, edges
 * by owner, places for units, summaries and tooltips. The tests change the GameHex, Player or Unit
 * objects of the running match and then call UpdateBoard or UpdateStaticObjects where the view has
 * to catch up, since a changed rule object alone does not redraw it. Most use the flat board of
 * the loaded scene. The last builds a presenter for the three-dimensional board by hand and
 * compares it with the flat one.
 */
using MarkerType = Cellwork.HexMarkers.MarkerType;

namespace Velmor.Tests.Board;

public sealed class HexPresenterTests : IDisposable
{
    readonly TestApp app = new();

    public HexPresenterTests() => app.Load("main_mobile");

    public void Dispose() => app.Dispose();

    static FlatWorld World => GameController.Instance.gameBoardPresenter;
    static GameManager Match => GameController.GameManager;
    static Player Owner => Match.players[0];
    static Player Other => Match.players[1];

    static Sprite? Shown(FlatGameHexPresenter hex, string layer) => hex.layerGroup.Find(layer)!.Get<SpriteView>()!.Sprite;
    static Sprite? Picture(MarkerType type) => FlatHexMarkers.Instance.markers[(int)type];

    /// <summary>
    /// Searches anew at each use. A hex that a test has given an owner no longer matches, so keep
    /// the result in a variable to go on with the same hex.
    /// </summary>
    static FlatGameHexPresenter FreeHex => (FlatGameHexPresenter)World.hexes.Values.First(hex =>
        hex.GetGameHexLogic() is { Owner: null, hexType: not HexType.capital and not HexType.factory, hasEncounter: false });

    [Fact]
    public void Each_playable_hex_of_the_rules_has_one_view()
    {
        // Cast flattens the two-dimensional map, and forbidden hexes are left out because they
        // have no view.
        GameHex[] playable = [.. Match.gameBoard.hexMap.Cast<GameHex>().Where(hex => hex.hexType != HexType.forbidden)];
        Assert.Equal(playable.Length, World.hexes.Count);
        foreach (GameHex hex in playable)
        {
            var view = (FlatGameHexPresenter)World.GetGameHexPresenter(hex);
            Assert.Same(hex, view.GetGameHexLogic());
            Assert.Equal((hex.hexType, hex.hasEncounter, hex.hasTunnel), (view.hexType, view.hasEncounter, view.hasTunnel));
            Assert.Equal($"Hex{hex.posX}{hex.posY}", view.hexObject.Name);
        }
        GameHex forbidden = Match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hexType == HexType.forbidden);
        Assert.Null(World.GetGameHexPresenter(forbidden));
        // Column 8 lies beyond the last column, 7, and gives null, not an exception.
        Assert.Null(World.GetGameHexPresenter(8, 0));
        // Column 3 of row 4 is the middle of the board and therefore stands at the origin.
        Assert.Equal(default, World.GetGameHexPresenter(3, 4).GetWorldPosition());
    }

    [Fact]
    public void A_ray_from_above_hits_the_plate_of_the_hex_below()
    {
        foreach (FlatGameHexPresenter hex in World.hexes.Values.Cast<FlatGameHexPresenter>())
        {
            // At 0.95 of the radius along X the ray comes down close to a corner, farther out than
            // the edges, which are about 0.866 of the radius away. A plate that is too small or
            // turned the wrong way would be missed.
            Vector3 corner = hex.worldPosition + new Vector3(HexPlaces.Radius * 0.95f, 10, 0);
            Assert.True(Colliders.Cast(new(corner, -Vector3.UnitY), 100, Layer.Hex2d, out Hit hit));
            Assert.Same(hex.hexObject, hit.Object);
        }
    }

    [Fact]
    public void Edges_show_who_holds_the_land_but_not_on_capitals()
    {
        FlatGameHexPresenter hex = FreeHex;
        Assert.Same(Picture(MarkerType.HexBorder), Shown(hex, "Owner"));
        hex.GetGameHexLogic().Owner = Owner;
        World.UpdateBoard(false, false);
        // The marker is found by name, so Parse throws if a faction has no marker called "Owner"
        // followed by its name.
        Assert.Same(Picture(Enum.Parse<MarkerType>($"Owner{Owner.matFaction.faction}")), Shown(hex, "Owner"));
        Assert.Null(Shown(hex, "Conflict"));
        // An enemy beside an owner is what makes the conflict layer show a battle.
        hex.GetGameHexLogic().Enemy = Other;
        World.UpdateBoard(false, false);
        Assert.Same(Picture(MarkerType.Battle), Shown(hex, "Conflict"));

        var capital = (FlatGameHexPresenter)World.hexes.Values.First(view => view.hexType == HexType.capital);
        // On a capital the whole layer object is switched off, so an owner marker set there could
        // not be seen.
        Assert.False(capital.layerGroup.Find("Owner")!.ActiveSelf);
    }

    [Fact]
    public void Foreign_workers_give_way_only_to_fighting_units_of_the_holder()
    {
        FlatGameHexPresenter view = FreeHex;
        GameHex hex = view.GetGameHexLogic();
        // The guest is not moved to the hex. GetUnitPosition answers where it would stand there,
        // judged by who owns the hex and which units are on it.
        Worker guest = Other.matPlayer.workers[0];
        (hex.Owner, Owner.matPlayer.workers[0].position) = (Owner, hex);
        // The holder has just a worker here, which does not fight, so the guest keeps an ordinary
        // worker's place.
        Assert.Equal(view.WorkerPosition(guest.IndexOnHex) with { Y = -0.06f }, view.GetUnitPosition(guest));
        Owner.character.position = hex;
        // With the holder's character on the hex, the same guest is sent to the places for
        // enemies.
        Assert.Equal(view.EnemyWorkerPosition(guest.IndexOnHex) with { Y = -0.06f }, view.GetUnitPosition(guest));
        Assert.Equal(view.EnemyCharacterPosition() with { Y = -0.05f }, view.GetUnitPosition(Other.character));
        Assert.Equal(view.CharacterPosition() with { Y = -0.05f }, view.GetUnitPosition(Owner.character));
    }

    [Fact]
    public void Nothing_stands_outside_of_its_hex()
    {
        Vector2[] all =
        [
            HexPlaces.Character, HexPlaces.EnemyCharacter, HexPlaces.Structure, HexPlaces.Token, HexPlaces.Encounter,
            .. HexPlaces.Mechs, .. HexPlaces.EnemyMechs, .. HexPlaces.Workers, .. HexPlaces.EnemyWorkers, .. HexPlaces.Resources,
        ];
        // Places are measured in radii of the hex. The edges of a hex are √3/2, about 0.866, from
        // its middle, so 0.864 keeps each place within them in every direction.
        foreach (Vector2 place in all) Assert.InRange(place.Length(), 0, 0.864f);
        Assert.All(HexPlaces.Workers, worker => Assert.True(HexPlaces.Structure.X - worker.X > 0.35f, "It would hide the structure"));
        Vector2[][] places = [HexPlaces.Mechs, HexPlaces.EnemyMechs, HexPlaces.Workers, HexPlaces.EnemyWorkers, HexPlaces.Resources];
        // Four places for mechs and eight for workers on either side, and four for resources.
        Assert.Equal([4, 4, 8, 8, 4], places.Select(kind => kind.Length));
        // On the screen, X goes to the right and Y towards the player.
        Assert.Equal(new(-HexPlaces.Radius, 0, 0), HexPlaces.InWorld(new(0, 1)));
        Assert.Equal(new(0, 0, -HexPlaces.Radius), HexPlaces.InWorld(new(1, 0)));
    }

    [Fact]
    public void Units_stand_where_the_rules_have_them_and_only_chosen_ones_stay_clickable()
    {
        // Units without a position are not on the board and have no hex to compare with.
        foreach (Player player in Match.players)
            foreach (Unit unit in player.GetAllUnits().Where(unit => unit.position != null))
            {
                UnitPresenter piece = GameController.GetUnitPresenter(unit)!;
                Assert.True(piece.Object.ActiveSelf);
                Assert.Same(World.GetGameHexPresenter(unit.position!), piece.hex);
                Assert.True(Vector3.Distance(piece.hex!.GetUnitPosition(unit), piece.Transform.Position) < 0.01f, $"{unit} stands elsewhere");
            }

        // Colliders go off except on the hex that is passed in, so the owner's character can still
        // be clicked and the other player's cannot.
        World.SetCollidersEnabledOnUnits(false, Owner.character.position, null);
        Assert.True(GameController.GetUnitPresenter(Owner.character)!.Object.GetInChildren<Collider>()!.Enabled);
        Assert.False(GameController.GetUnitPresenter(Other.character)!.Object.GetInChildren<Collider>()!.Enabled);
        World.SetCollidersEnabledOnUnits(true, null, null);
        Assert.True(GameController.GetUnitPresenter(Other.character)!.Object.GetInChildren<Collider>()!.Enabled);
    }

    [Fact]
    public void The_summary_counts_what_the_holder_has()
    {
        GameHex hex = Owner.character.position!;
        StrategicView view = World.GetGameHexPresenter(hex).hexStrategicView!;
        hex.resources[ResourceType.metal] = 3;
        World.UpdateStaticObjects();
        Assert.True(view.characterIcon.ActiveSelf);
        // The counters follow a fixed order of resources, with metal second. Those at zero hide
        // their icons.
        Assert.Equal([false, true, false, false], view.resources.Select(counter => counter.Icon.ActiveSelf));
        Assert.Equal("3", view.resources[1].Count.Text);
        // A held hex is tinted with the faction's colour at 0.6 of its strength, while a free one
        // gets a grey of 0.5.
        Assert.Equal(GameController.factionInfo[Owner.matFaction.faction].color.R * 0.6f, view.background.Color.R, 3);
        Assert.Equal(0.5f, FreeHex.hexStrategicView!.background.Color.R);
    }

    [Fact]
    public void The_summary_does_not_hide_what_can_be_chosen()
    {
        GameHexPresenter hex = FreeHex;
        hex.SetFocus(true, HexMarkers.MarkerType.Move);
        // The second number is the zoom, and 1 is as far out as it goes. From there the summary
        // has to show the offer itself.
        CameraControler.Instance.Load(new(0, 1, 0));
        app.Frames(3);
        Image offer = hex.hexStrategicView!.Object.Find("Offer")!.Get<Image>()!;
        Assert.True(offer.IsActive && offer.Sprite == FlatHexMarkers.Instance.markers[(int)HexMarkers.MarkerType.Move]);
        hex.SetFocus(false, HexMarkers.MarkerType.Move);
        // The summary takes over the cleared marker during a frame, not within SetFocus.
        app.Frame();
        Assert.False(offer.Enabled);
    }

    [Fact]
    public void Tooltips_name_the_land_and_the_capitals_by_faction()
    {
        GameHexPresenter forest = World.hexes.Values.First(hex => hex.hexType == HexType.forest);
        Assert.Equal(("TerrainForestBasic", "TerrainForestAdv"), (forest.InfoBasic(), forest.InfoAdv()));
        GameHexPresenter capital = World.hexes.Values.First(hex => hex.hexType == HexType.capital);
        // A capital's basic text depends on the faction based there, but its advanced text is
        // shared.
        Assert.Equal(($"TerrainCapital{capital.factionBase}Basic", "TerrainCapitalAdv"), (capital.InfoBasic(), capital.InfoAdv()));
    }

    [Fact]
    public void A_board_in_three_dimensions_lowers_its_pieces_and_writes_markers_as_data()
    {
        var markers = new SceneObject("HexMarkers", ui: false).Add<HexMarkers>();
        GameHex home = Owner.character.position!;
        // The cube position has to be set before InitVelmorValues, which uses it to find the hex
        // of the rules.
        var hex = new Cellwork.GameHexPresenter { position = HexCoordinates.BoardToHexesPosition(home.posX, home.posY) };
        hex.InitVelmorValues();
        Assert.Same(home, hex.GetGameHexLogic());
        // Units stand 0.14 lower than the bare place says.
        Assert.Equal(hex.CharacterPosition().Y - 0.14f, hex.GetUnitPosition(Owner.character).Y, 3);
        Assert.True(Vector2.Distance(World.GetGameHexPresenter(home).GetWorldPosition(), hex.GetWorldPosition()) < 0.001f);
        hex.UpdateOwnership();
        // This board draws no sprite for the owner. The marker's number, divided by 64, appears in
        // the blue channel of the data.
        Assert.Contains(markers.colorData, texel => texel.B == (int)MarkerType.OwnerNone / 64f);
    }
}
