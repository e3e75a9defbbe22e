namespace Velmor.Engine;

/// <summary>A loaded scene, or one whose build steps are still running.</summary>
public sealed class Scene
{
    internal readonly List<SceneObject> RootList = [];
    /// <summary>Set until the scene wakes.</summary>
    internal Build? Building;

    internal Scene(string name, int index) => (Name, Index) = (name, index);

    public string Name { get; }
    public int Index { get; }
    public bool IsLoaded { get; internal set; }
    public IReadOnlyList<SceneObject> Roots => RootList;

    /// <summary>The first component of this type, hidden ones included. For things a scene is sure to have.</summary>
    public T First<T>() where T : class
    {
        foreach (SceneObject root in RootList)
            if (root.GetInChildren<T>() is { } found) return found;
        throw new InvalidOperationException($"The scene {Name} has no {typeof(T).Name}");
    }

    /// <summary>The object with this name or path, hidden ones included: root objects first, then all below them.</summary>
    public SceneObject? Find(string path)
    {
        int slash = path.IndexOf('/');
        string first = slash < 0 ? path : path[..slash];
        foreach (SceneObject root in RootList)
        {
            if (root.Name != first) continue;
            if (slash < 0) return root;
            if (root.Find(path[(slash + 1)..]) is { } found) return found;
        }
        foreach (SceneObject root in RootList)
            if (FindBelow(root, path) is { } found) return found;
        return null;
    }

    static SceneObject? FindBelow(SceneObject at, string path)
    {
        if (at.Find(path) is { } found) return found;
        foreach (Transform child in at.Transform.ChildList)
            if (FindBelow(child.Object, path) is { } below) return below;
        return null;
    }

    internal void End()
    {
        IsLoaded = false;
        // A last hook may have made something new here, but not for ever.
        for (int round = 0; RootList.Count > 0 && round < Scenes.EndRounds; round++) Waking.DestroyBranches([.. RootList]);
    }

    public override string ToString() => Name;
}
