/// <summary>A fixed number of icons for the action log. Who takes one shows it; hiding it gives it back.</summary>
public sealed class GameLogPool : Component
{
    static GameLogPool? instance;

    readonly List<SceneObject> logIconsObjects = [];

    /// <summary>The first one created.</summary>
    public static GameLogPool Instance => instance.Alive()!;

    /// <summary>What the copies are made from.</summary>
    public Template<SceneObject> pooledMetalObject = new(parent => Skin.Picture(parent, "LogIcon").Object);
    public int pooledAmount = 10;

    /// <summary>A hidden icon, or none when all are in use.</summary>
    /// <param name="poolID">there is only one pool</param>
    public SceneObject? GetPooledObject(int poolID) => logIconsObjects.Find(icon => !icon.ActiveInHierarchy);

    protected override void OnCreated()
    {
        if (Instance == null) instance = this;
    }

    protected override void OnFirstRun()
    {
        for (int i = 0; i < pooledAmount; i++) logIconsObjects.Add(pooledMetalObject.Make(Object, active: false));
    }
}
