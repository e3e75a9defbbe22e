/*
 * Builds the fixed parts of the board under a new GameBoard object: the world with its center and
 * tokens, and the land with its meshes. The scene must already contain a GameController, which
 * receives the world once its fields are filled.
 */
namespace Velmor;

/// <summary>The land on its table. The hexes themselves are built when the match is known.</summary>
static class BoardScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        hub.gameBoard2d = new SceneObject("GameBoard", ui: false);
        var world = hub.gameBoard2d.Add<FlatWorld>();
        world.centerOfTheMap = new SceneObject("CenterOfTheMap", hub.gameBoard2d);
        world.tokens = new SceneObject("Tokens", hub.gameBoard2d);
        world.tokens.Transform.Rotation = FlatWorld.IntoTheBoard;
        world.tunnelIcon = BoardPictures.Get("Tunnel");
        world.positionsTemplate = GameHexPresenterObjectsPositions.Create();
        hub.gameBoardPresenter = world;

        var land = new SceneObject("Land", hub.gameBoard2d);
        land.Transform.LocalPosition = new(0, HexPlaces.LandHeight, 0);
        Show(land, "Ground", Material.Terrain);
        Show(land, "Water", Material.Water);
        Show(land, "Frame", Material.Wood);
        Show(land, "Table", Material.Wood).CastsShadow = false;
    }

    /// <summary>
    /// The model name serves both as the object's name and as the mesh to load. The view is
    /// returned so that a caller can adjust it, as is done for the table's shadow.
    /// </summary>
    static MeshView Show(SceneObject parent, string model, Material material)
    {
        var view = new SceneObject(model, parent).Add<MeshView>();
        (view.Mesh, view.Material) = (Mesh.Load(model), material);
        return view;
    }
}
