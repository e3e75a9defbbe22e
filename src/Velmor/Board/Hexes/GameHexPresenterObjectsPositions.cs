namespace Cellwork;

/// <summary>One model hex round the origin: what every hex copies, and where its pieces stand.</summary>
public class GameHexPresenterObjectsPositions : Component
{
    /// <summary>By resource type: oil, metal, food, wood.</summary>
    public SceneObject[] resources = [];
    public SceneObject building = null!, tunnel = null!, encounter = null!, token = null!;
    public SceneObject? capitalGodray;
    public SceneObject village = null!, forest = null!, tundra = null!, farm = null!, mountain = null!, lake = null!, factory = null!;
    public StrategicView strategicView = null!;
    public SceneObject characterObject = null!, characterObjectEnemy = null!;
    public SceneObject[] mechObjects = [], mechObjectsEnemy = [];
    public SceneObject[] workerObjects = [], workerObjectsEnemy = [];
}
