namespace Velmor.Engine;

/// <summary>The registered scenes, the loaded ones, and the way from one to the other.</summary>
public static class Scenes
{
    /// <summary>Last hooks may make new objects; this often they are cleared away too.</summary>
    internal const int EndRounds = 5;

    static readonly OrderedDictionary<string, Action<Scene>[]> registered = [];
    static readonly List<Scene> loaded = [];
    static readonly List<SceneLoad> loads = [];

    /// <summary>Tells the scene that was active, then the one that is so now.</summary>
    public static event Action<Scene, Scene>? ActiveChanged;
    public static event Action<Scene>? Loaded;

    /// <summary>Root objects that belong to no scene any more.</summary>
    internal static Scene Surviving { get; private set; } = Empty();

    public static Scene Active { get; private set; } = StartEmpty();
    /// <summary>The loaded scenes, the oldest first.</summary>
    public static IReadOnlyList<Scene> All => loaded;

    /// <summary>The order of the first calls gives the indexes.</summary>
    public static void Register(string name, Action<Scene>[] steps) => registered[name] = steps;

    /// <summary>Builds the scene step by step, one in a frame, then puts it in place of all others or on top of them.</summary>
    public static SceneLoad Load(string name, bool additive = false)
    {
        if (!registered.TryGetValue(name, out Action<Scene>[]? steps)) throw new ArgumentException($"There is no scene {name}", nameof(name));
        if (!additive) DropLoads();
        var load = new SceneLoad(new Scene(name, registered.IndexOf(name)), steps, additive);
        loads.Add(load);
        return load;
    }

    /// <summary>Ends the scene at once. If it was active, the one loaded longest becomes so.</summary>
    public static void Unload(Scene scene)
    {
        if (!loaded.Remove(scene)) return;
        scene.End();
        if (loaded.Count == 0) loaded.Add(Empty());
        if (Active == scene) Activate(loaded[0]);
    }

    /// <summary>Makes one of several loaded scenes the active one.</summary>
    public static void SetActive(Scene scene)
    {
        if (scene != Active && loaded.Contains(scene)) Activate(scene);
    }

    /// <summary>The first shown component of this type in the loaded scenes and among the objects that survive them.</summary>
    public static T? FindFirst<T>() where T : class
    {
        foreach (SceneObject root in Roots())
            if (FirstShown<T>(root) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool includeHidden = false) where T : class
    {
        var found = new List<T>();
        foreach (SceneObject root in Roots()) root.Collect(found, includeHidden);
        return found;
    }

    /// <summary>The first shown object of this name.</summary>
    public static SceneObject? FindObject(string name)
    {
        foreach (SceneObject root in Roots())
            if (ShownObject(root, name) is { } found) return found;
        return null;
    }

    /// <summary>Of the loaded scenes, the oldest first, then those that survive them.</summary>
    static IEnumerable<SceneObject> Roots() => loaded.Append(Surviving).SelectMany(static scene => scene.RootList);

    static T? FirstShown<T>(SceneObject at) where T : class
    {
        if (!at.ActiveInHierarchy) return null;
        if (at.Get<T>() is { } own) return own;
        foreach (Transform child in at.Transform.ChildList)
            if (FirstShown<T>(child.Object) is { } found) return found;
        return null;
    }

    static SceneObject? ShownObject(SceneObject at, string name)
    {
        if (!at.ActiveInHierarchy) return null;
        if (at.Name == name) return at;
        foreach (Transform child in at.Transform.ChildList)
            if (ShownObject(child.Object, name) is { } found) return found;
        return null;
    }

    /// <summary>Step 1 of a frame: wakes what is ready, then runs one build step.</summary>
    internal static void Advance()
    {
        foreach (SceneLoad load in loads.ToArray())
            if (!load.Dropped && load.IsBuilt && load.AllowActivation) Wake(load);
        foreach (SceneLoad load in loads)
        {
            if (load.IsBuilt) continue;
            load.RunStep();
            return;
        }
    }

    static void Wake(SceneLoad load)
    {
        loads.Remove(load);
        Scene from = Active, scene = load.Scene;
        if (!load.Additive)
        {
            foreach (Scene old in loaded.ToArray()) old.End();
            loaded.Clear();
            Clock.TimeScale = 1;
            Active = scene;
        }
        loaded.Add(scene);
        scene.IsLoaded = true;
        load.IsDone = true;
        Build build = scene.Building!;
        scene.Building = null;
        build.Finish();
        if (!load.Additive) Guarded.Call(() => ActiveChanged?.Invoke(from, scene));
        Guarded.Call(() => Loaded?.Invoke(scene));
    }

    static void Activate(Scene scene)
    {
        Scene from = Active;
        Active = scene;
        Guarded.Call(() => ActiveChanged?.Invoke(from, scene));
    }

    static void DropLoads()
    {
        SceneLoad[] dropped = [.. loads];
        loads.Clear();
        foreach (SceneLoad load in dropped) load.Drop();
    }

    static Scene Empty() => new("", -1) { IsLoaded = true };

    static Scene StartEmpty()
    {
        Scene empty = Empty();
        loaded.Add(empty);
        return empty;
    }

    /// <summary>Ends every object as one branch, so that all of them still reach each other in their last hooks.</summary>
    internal static void EndAll()
    {
        DropLoads();
        for (int round = 0; round < EndRounds; round++)
        {
            List<SceneObject> all = [.. Roots()];
            if (all.Count == 0) break;
            Waking.DestroyBranches(all);
        }
        Surviving = Empty();
        loaded.Clear();
        Active = StartEmpty();
    }

    internal static void Reset()
    {
        EndAll();
        registered.Clear();
        ActiveChanged = null;
        Loaded = null;
    }
}
