namespace Cellwork;

/// <summary>
/// One model hex round the origin: where on every hex its things lie and its pieces stand. The board camera turns it, so that
/// low things lie in front from every side.
/// </summary>
public class GameHexPresenterObjectsPositions : Component
{
    /// <summary>By resource type: oil, metal, food, wood.</summary>
    public SceneObject[] resources = [];
    public SceneObject building = null!, tunnel = null!, encounter = null!, token = null!;
    public SceneObject? capitalGodray;
    public SceneObject village = null!, forest = null!, tundra = null!, farm = null!, mountain = null!, lake = null!, factory = null!;
    public SceneObject strategicView = null!;
    public SceneObject characterObject = null!, characterObjectEnemy = null!;
    public SceneObject[] mechObjects = [], mechObjectsEnemy = [];
    public SceneObject[] workerObjects = [], workerObjectsEnemy = [];

    /// <summary>Sets up the places of <see cref="HexPlaces"/>.</summary>
    public static GameHexPresenterObjectsPositions Create()
    {
        var root = new SceneObject("HexTemplate", ui: false);
        root.Transform.LocalEulerAngles = new(90, 90, 0);   // as the board camera holds it when it looks from the front
        var all = root.Add<GameHexPresenterObjectsPositions>();
        SceneObject Place(string name, Vector2 place, float height = 0)
        {
            var node = new SceneObject(name, root);
            node.Transform.Position = HexPlaces.InWorld(place, height);
            return node;
        }
        SceneObject[] Places(string name, Vector2[] places, float height = 0) => [.. places.Select((place, i) => Place($"{name}{i + 1}", place, height))];

        all.resources = Places("Resource", HexPlaces.Resources, -0.06f);
        all.building = Place("Building", HexPlaces.Structure, -0.06f);
        all.token = Place("Token", HexPlaces.Token);
        all.encounter = Place("Encounter", HexPlaces.Encounter, -0.013043567f);
        all.tunnel = Place("Tunnel", default, HexPlaces.LandHeight);
        SceneObject land = Place("Land", default, HexPlaces.LandHeight);
        all.village = all.forest = all.tundra = all.farm = all.mountain = all.lake = all.factory = land;
        all.strategicView = Place("StrategicView", HexPlaces.Summary, 0.1f);
        all.characterObject = Place("Character", HexPlaces.Character);
        all.characterObjectEnemy = Place("EnemyCharacter", HexPlaces.EnemyCharacter);
        all.mechObjects = Places("Mech", HexPlaces.Mechs);
        all.mechObjectsEnemy = Places("EnemyMech", HexPlaces.EnemyMechs);
        all.workerObjects = Places("Worker", HexPlaces.Workers);
        all.workerObjectsEnemy = Places("EnemyWorker", HexPlaces.EnemyWorkers);
        return all;
    }
}
