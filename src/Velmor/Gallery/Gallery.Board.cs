/*
 * Shows the board, partly without a match and partly within one. The entries made with Add build a
 * scene of their own: ShowBoard sets up a camera, the ground and the hexes, PlaceOf turns a column
 * and row into a position, and Model loads each mesh. ShowBoard hands back a piece, which the
 * moving entries then animate. The entries made with AddInMatch instead steer the camera, markers
 * and tracks of a running match through its GameController. ShowPlaces asks for the board without
 * pieces and fills the same six open hexes itself.
 */
namespace Velmor;

public static partial class Gallery
{
    static void AddBoard()
    {
        Add("Board", _ => ShowWholeBoard());
        Add("BoardClose", _ => ShowBoard(pitch: 31, distance: 15.4f, target: new(-3.5f, 0.5f, -0.5f)));
        AddInMatch("BoardFromAbove", hub => hub.cameraControler.Load(new(-0.5f, 1, 0)));
        AddInMatch("BoardNear", hub => hub.cameraControler.Load(new(-9, 0.3f, 1)));
        AddInMatch("BoardMarkers", hub =>
        {
            hub.cameraControler.Load(new(0, 0.55f, 0));
            IEnumerable<HexMarkers.MarkerType> types = Enum.GetValues<HexMarkers.MarkerType>();
            // Leaves out None and every type from Capital upwards, so the order of the enum
            // decides what is shown.
            HexMarkers.MarkerType[] choices = [.. types.Where(type => type is not (HexMarkers.MarkerType.None or >= HexMarkers.MarkerType.Capital))];
            // Each marker type gets a hex of its own, so after the first twelve are skipped at
            // least as many hexes must remain as there are choices.
            GameHexPresenter[] hexes = [.. hub.gameBoardPresenter.hexes.Values.Where(hex => hex.hexType != HexType.capital).Skip(12)];
            for (int i = 0; i < choices.Length; i++) hexes[i].SetFocus(true, choices[i]);
        });
        AddInMatch("BoardDarkness", hub =>
        {
            hub.cameraControler.Load(new(0, 0.55f, 0));
            MapDarkness.Instance.Hold(hub, hub.gameBoardPresenter.hexes.Values.Where(hex => hex.hasEncounter).Take(3));
        });
        AddInMatch("BoardTracks", hub =>
        {
            // The setting has to be 1 while ApplyTraditionalTracks runs. It is put to 0 at the
            // end, whatever it was before, so that the entry does not leave traditional tracks
            // switched on.
            Prefs.SetInt(OptionsManager.PREFS_KEY_TRADITIONAL_TRACKS, 1);
            hub.optionsMenu!.ApplyTraditionalTracks();
            hub.cameraControler.RotateTracksToCamera();
            hub.cameraControler.Load(new(-13, 0.6f, 0));
            Prefs.SetInt(OptionsManager.PREFS_KEY_TRADITIONAL_TRACKS, 0);
        });
        Add("BoardPlaces", _ => ShowPlaces());
        Add("BoardMoving", _ =>
        {
            SceneObject piece = ShowWholeBoard();
            // The piece starts on hex (3, 5), glides to (1, 2) in two seconds and returns the same
            // way.
            piece.Transform.TweenPosition(PlaceOf(1, 2), 2).Ease(EaseKind.SineInOut).Loop(-1, backAndForth: true);
        });
        Add("BoardSteps", _ =>
        {
            SceneObject piece = ShowWholeBoard();
            // Ends on (3, 5), where the piece began, so the loop repeats without a jump. One round
            // is two moves of 0.5 and two pauses of 0.6 seconds, 2.2 in all.
            Tweens.Sequence(piece).Append(piece.Transform.TweenPosition(PlaceOf(2, 5), 0.5f)).Pause(0.6f)
                .Append(piece.Transform.TweenPosition(PlaceOf(3, 5), 0.5f)).Pause(0.6f).Loop(-1);
        });
        Add("BoardFlight", _ =>
        {
            ShowWholeBoard();
            // ShowWholeBoard has just created the camera, so this must not be read before it. The
            // flight goes 8 down and 6 sideways from there, and back.
            Transform eye = Camera.Main!.Transform;
            eye.TweenPosition(eye.Position + new Vector3(0, -8, 6), 2).Ease(EaseKind.SineInOut).Loop(-1, backAndForth: true);
        });
        Add("BoardEffects", _ =>
        {
            ShowBoard(pitch: 45, distance: 40, target: new(-1, 0, 0));
            ShowEffects();
        });
    }

    /// <summary>Pictures, a line, particles and a second camera.</summary>
    static void ShowEffects()
    {
        var picture = new SceneObject("Picture").Add<SpriteView>();
        (picture.Sprite, picture.Size) = (SkinPictures.Get("Food"), new(2.4f, 2.4f));
        picture.Transform.Position = PlaceOf(4, 6) with { Y = 0.1f };
        // The first 90 degrees lay the picture flat on the ground, and the second turn it the same
        // way as the camera of ShowBoard. It is raised by 0.1 to lie above the terrain.
        picture.Transform.Rotation = Angles.Euler(90, 90, 0);

        var line = new SceneObject("Line").Add<LineView>();
        (line.Width, line.Color) = (0.25f, Palette.Red);
        line.Points = [.. new[] { (1, 5), (2, 5), (3, 4), (5, 4) }.Select(hex => PlaceOf(hex.Item1, hex.Item2) with { Y = 0.6f })];

        (ParticleEffect Effect, int Column, int Row)[] effects =
            [(ParticleEffect.Smoke, 3, 4), (ParticleEffect.Sparkle, 5, 6), (ParticleEffect.Fireworks, 5, 2)];
        foreach ((ParticleEffect effect, int column, int row) in effects)
        {
            var particles = new SceneObject(effect.ToString()).Add<ParticleView>();
            particles.Transform.Position = PlaceOf(column, row);
            particles.Effect = effect;
            particles.Play();
        }

        var second = new SceneObject("SecondCamera").Add<Camera>();
        // The rotation comes first because Forward depends on it. Going back 9 along that
        // direction keeps hex (3, 5) in the middle of the view.
        second.Transform.Rotation = Angles.Euler(35, 120, 0);
        second.Transform.Position = PlaceOf(3, 5) - second.Transform.Forward * 9;
        // A small window within the main picture: 0.72 + 0.27 = 0.99, so it ends just short of the
        // edge.
        second.Viewport = new(0.72f, 0.02f, 0.27f, 0.3f);
    }

    static SceneObject ShowWholeBoard() => ShowBoard(pitch: 52, distance: 57, target: new(-1.2f, 0, 0));

    /// <summary>A board with pieces as in the middle of a match, seen from the player's side.</summary>
    /// <returns>the chosen piece, or the board when it is left empty</returns>
    static SceneObject ShowBoard(float pitch, float distance, Vector3 target, bool pieces = true)
    {
        var eye = new SceneObject("Camera");
        // The rotation must be set before the position, which steps back from the target along
        // Forward. This keeps the target in the centre at exactly the given distance, whatever the
        // pitch.
        eye.Transform.Rotation = Angles.Euler(pitch, 90, 0);
        eye.Transform.Position = target - eye.Transform.Forward * distance;
        var camera = eye.Add<Camera>();
        camera.ViewAngle = 27;
        camera.Vignette = 0.5f;
        // The focus follows the distance, so the target is sharp in near and far views alike. At a
        // distance of 57 the focus size is 28.5.
        camera.FocusDistance = distance;
        camera.FocusSize = distance * 0.5f;

        var board = new SceneObject("Board");
        Model(board, "Ground", default, Material.Terrain);
        Model(board, "Water", default, Material.Water);
        Model(board, "Frame", default, Material.Wood);
        Model(board, "Table", default, Material.Wood);
        (int, int)[] occupied = [(3, 5), (2, 3), (4, 5), (5, 3), (3, 6), (2, 6)];
        for (int row = 0; row < 9; row++)
            for (int column = 0; column < 8; column++)
            {
                string hex = $"Hex{column}{row}";
                // Hexes that carry pieces use a separate model: column 3, row 5 becomes Hex35Open.
                // The list above has to cover every hex that is given pieces here or in
                // ShowPlaces.
                if (occupied.Contains((column, row))) hex += "Open";
                // All 72 cells of the grid are tried, and those without a mesh file are skipped.
                // This gives the board its outline, but a missing Open model also leaves a hole.
                if (File.Exists(Path.Combine(Folders.Data, "Models", hex + ".mesh"))) Model(board, hex, PlaceOf(column, row), Material.Terrain);
            }

        if (!pieces) return board;
        Model(board, "CharacterDudaror", PlaceOf(2, 3), Material.Piece, 1.38f);
        Model(board, "MechRovuzu", PlaceOf(2, 6), Material.Piece, 1.28f);
        Model(board, "CharacterDovida", PlaceOf(4, 5), Material.Piece, 1.38f);
        Model(board, "MechVaruza", PlaceOf(5, 3), Material.Piece, 1.28f);
        Model(board, "WorkerDovida", PlaceOf(3, 6), Material.Piece, 1.45f);
        SceneObject chosen = Model(board, "MechDudaror", PlaceOf(3, 5), Material.Piece, 1.28f);
        chosen.Add<Outline>().Color = Color.Hex("#FFED9E");
        return chosen;
    }

    /// <summary>Every place of a hex taken, a battle, and ordinary company.</summary>
    static void ShowPlaces()
    {
        SceneObject board = ShowBoard(pitch: 42, distance: 26, target: new(0.8f, 0, 0), pieces: false);
        // The place is relative to the middle of the hex; InWorld turns it into an offset that is
        // added to the hex's position.
        void Put(string model, (int Column, int Row) hex, Vector2 place, float scale) =>
            Model(board, model, PlaceOf(hex.Column, hex.Row) + HexPlaces.InWorld(place, 0.08f), Material.Piece, scale);
        // Always sets one character; mechs and workers may be empty. The scale of a mech depends
        // on how many stand together, so the whole group must come in one call.
        void Side((int, int) hex, string faction, Vector2 character, Vector2[] mechs, Vector2[] workers)
        {
            Put("Character" + faction, hex, character, HexPlaces.CharacterScale);
            foreach (Vector2 place in mechs) Put("Mech" + faction, hex, place, HexPlaces.MechScale * HexPlaces.MechInCompany(mechs.Length));
            foreach (Vector2 place in workers) Put("Worker" + faction, hex, place, HexPlaces.WorkerScale);
        }
        void Structure((int, int) hex, string name)
        {
            // A structure consists of two models in the same spot, the plain one and its painted
            // part, and both must have the same scale.
            foreach (string part in new[] { name, name + "Painted" }) Put(part, hex, HexPlaces.Structure, HexPlaces.StructureScale);
        }
        void Goods((int, int) hex, params int[] kinds)
        {
            // The number picks both the model and its place on the hex, so the names must stay in
            // the order of HexPlaces.Resources. Goods(workers, 2, 3) puts down food and wood;
            // numbers outside 0 to 3 throw.
            foreach (int kind in kinds) Put(new[] { "Oil", "Metal", "Food", "Wood" }[kind], hex, HexPlaces.Resources[kind], HexPlaces.ResourceScale);
        }

        (int, int) full = (3, 5), battle = (2, 3), usual = (4, 5), pair = (5, 3), workers = (3, 6), camp = (2, 6);
        // Takes every mech and worker place there is, to show whether a full hex still has room
        // for goods and a structure.
        Side(full, "Rovuzu", HexPlaces.Character, HexPlaces.Mechs, HexPlaces.Workers);
        Goods(full, 0, 1, 2, 3);
        Structure(full, "Mill");
        Side(battle, "Dudaror", HexPlaces.Character, HexPlaces.Mechs[..1], HexPlaces.Workers[..2]);
        // The second side uses the enemy places, so that two factions can share the hex without
        // standing in each other.
        Side(battle, "Varuza", HexPlaces.EnemyCharacter, HexPlaces.EnemyMechs[..2], []);
        Side(usual, "Dovida", HexPlaces.Character, HexPlaces.Mechs[..1], HexPlaces.Workers[..3]);
        Structure(usual, "Armory");
        Put("TrapToken", usual, HexPlaces.Token, HexPlaces.TokenScale);
        Goods(usual, 1);
        Side(pair, "Raruda", HexPlaces.Character, [], HexPlaces.Workers[3..4]);
        Put("FlagToken", pair, HexPlaces.Token, HexPlaces.TokenScale);
        foreach (Vector2 place in HexPlaces.Workers) Put("WorkerDezevez", workers, place, HexPlaces.WorkerScale);
        Goods(workers, 2, 3);
        // Leaves out the first mech place and has no character. The group is set one by one, so
        // its size for the scale is given by hand.
        foreach (Vector2 place in HexPlaces.Mechs[1..]) Put("MechVuveve", camp, place, HexPlaces.MechScale * HexPlaces.MechInCompany(3));
        Goods(camp, 0);
    }

    static Vector3 PlaceOf(int column, int row)
    {
        float width = HexPlaces.Radius * MathF.Sqrt(3);
        // Hex (3, 4) lies at the origin. Rows advance by 1.5 radii towards negative X, columns by
        // one hex width towards negative Z, and odd rows are shifted by half a width. Hex (3, 5)
        // therefore lies at X = -1.5 radii and Z = half a width, about 0.87 radii.
        return new(1.5f * HexPlaces.Radius * (4 - row), 0, width * (3 - column) + (row % 2 == 1 ? width / 2 : 0));
    }

    static SceneObject Model(SceneObject parent, string name, Vector3 place, Material material, float scale = 1)
    {
        // The name serves both as the object's name and as the mesh to load. The place is local to
        // the parent; the board stays at the origin, so results of PlaceOf also work as world
        // positions for the tweens.
        var model = new SceneObject(name, parent);
        model.Transform.LocalPosition = place;
        model.Transform.LocalScale = new(scale);
        var view = model.Add<MeshView>();
        (view.Mesh, view.Material, view.CastsShadow) = (Mesh.Load(name), material, name != "Table");
        return model;
    }
}
