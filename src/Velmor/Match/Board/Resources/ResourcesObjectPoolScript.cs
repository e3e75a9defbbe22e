/// <summary>
/// Small pieces that come and go on the board, made in advance. Whoever takes one shows it; hiding it gives it back.
/// </summary>
public sealed partial class ResourcesObjectPoolScript : Component
{
    static ResourcesObjectPoolScript? instance;

    readonly List<SceneObject>[] poolsArray = [.. allModels.Select(_ => new List<SceneObject>())];

    /// <summary>The first one created. A scene that brings none along gets its own.</summary>
    public static ResourcesObjectPoolScript Instance => instance.Alive() ?? (instance = Template.Make());

    public int resourcesPooledAmount { get; set; } = 9;
    public int markersPooledAmount { get; set; } = 5;
    /// <summary>An exhausted pool makes another piece.</summary>
    public bool shouldExpand { get; set; } = true;

    /// <summary>A hidden piece of the pool at scale 1; null when all are in use and the pools may not grow.</summary>
    /// <param name="poolID">
    /// 0 metal, 1 wood, 2 oil, 3 food; markers: 4 coin, 5 popularity, 6 power, 7 combat card, 8 recruit, 9 skill;
    /// rings: 10 gain, 11 payment; 12 star
    /// </param>
    public SceneObject? GetPooledObject(int poolID)
    {
        List<SceneObject> pool = poolsArray[poolID];
        foreach (SceneObject piece in pool)
        {
            if (piece.IsDestroyed || piece.ActiveInHierarchy) continue;
            piece.Transform.LocalScale = Vector3.One;
            return piece;
        }
        if (!shouldExpand) return null;
        SceneObject added = allModels[poolID].Make(active: false);
        pool.Add(added);
        return added;
    }

    /// <summary>Takes every piece back.</summary>
    public void HideAllObjects()
    {
        foreach (List<SceneObject> pool in poolsArray)
            foreach (SceneObject piece in pool) piece.SetActive(false);
    }

    protected override void OnCreated()
    {
        if (instance.Alive() == null) instance = this;
        for (int id = 0; id < poolsArray.Length; id++)
            for (int i = AmountOf(id); i > 0; i--) poolsArray[id].Add(allModels[id].Make(Object, active: false));
    }

    int AmountOf(int poolID) => poolID switch
    {
        < 4 => resourcesPooledAmount,
        < 10 => markersPooledAmount,
        _ => 2,
    };
}
