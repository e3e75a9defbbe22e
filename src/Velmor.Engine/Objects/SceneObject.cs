namespace Velmor.Engine;

/// <summary>A named place in a scene that carries components.</summary>
public sealed partial class SceneObject : IDestroyable
{
    static int lastId;
    readonly List<Component> components = [];
    internal Scene? RootScene;

    /// <param name="ui">True for an object with a rectangle; left out, it is what its parent is.</param>
    public SceneObject(string name, SceneObject? parent = null, bool? ui = null)
    {
        Name = name;
        Id = ++lastId;
        Transform = ui ?? parent?.IsUi ?? false ? new RectTransform() : new Transform();
        Transform.Object = this;
        if (parent != null)
        {
            Transform.Attach(parent.Transform);
            Layer = parent.Layer;
        }
        else
        {
            RootScene = Build.Current?.Scene ?? Scenes.Active;
            RootScene.RootList.Add(this);
        }
        ActiveInHierarchy = parent?.ActiveInHierarchy ?? true;
    }

    public string Name { get; set; }
    public int Id { get; }
    public Layer Layer { get; set; } = Layer.Default;
    public Transform Transform { get; }
    public bool IsUi => Transform is RectTransform;
    public RectTransform Rect => Transform as RectTransform ?? throw new InvalidOperationException($"{Name} has no rectangle: it is no interface object");
    public SceneObject? Parent => Transform.Parent?.Object;
    public Scene Scene
    {
        get
        {
            SceneObject top = this;
            while (top.Parent is { } parent) top = parent;
            return top.RootScene ?? Scenes.Active;
        }
    }

    /// <summary>The components in the order in which they were added.</summary>
    internal List<Component> ComponentList => components;

    public T Add<T>() where T : Component, new()
    {
        var component = new T { Object = this };
        components.Add(component);
        if (IsDestroyed) component.IsDestroyed = true;
        else Waking.Added(component);
        return component;
    }

    /// <summary>The first component of this type; the type may be a C# interface.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    public List<T> GetAll<T>() where T : class
    {
        var found = new List<T>();
        foreach (Component component in components)
            if (component is T one && !component.IsDestroyed) found.Add(one);
        return found;
    }

    /// <summary>The nearest component of this type on the object itself or above it.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (SceneObject? at = this; at != null; at = at.Parent)
            if (at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first component of this type on the object itself or below it, hidden ones included.</summary>
    public T? GetInChildren<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (Transform child in Transform.ChildList)
            if (child.Object.GetInChildren<T>() is { } found) return found;
        return null;
    }

    public List<T> GetAllInChildren<T>() where T : class
    {
        var found = new List<T>();
        Collect(found, includeHidden: true);
        return found;
    }

    internal void Collect<T>(List<T> found, bool includeHidden) where T : class
    {
        if (!includeHidden && !ActiveInHierarchy) return;
        foreach (Component component in components)
            if (component is T one && !component.IsDestroyed) found.Add(one);
        foreach (Transform child in Transform.ChildList) child.Object.Collect(found, includeHidden);
    }

    /// <summary>The object at this path below this one, such as "Background/Interactive"; hidden ones included.</summary>
    public SceneObject? Find(string path)
    {
        int slash = path.IndexOf('/');
        ReadOnlySpan<char> first = slash < 0 ? path : path.AsSpan(0, slash);
        foreach (Transform child in Transform.ChildList)
        {
            if (!first.SequenceEqual(child.Object.Name)) continue;
            if (slash < 0) return child.Object;
            if (child.Object.Find(path[(slash + 1)..]) is { } found) return found;
        }
        return null;
    }

    /// <summary>Takes a root object out of its scene for good.</summary>
    public void SurviveSceneChanges()
    {
        if (IsDestroyed) return;
        if (Parent != null) throw new InvalidOperationException($"{Name} has a parent: only a root object can survive its scene");
        RootScene?.RootList.Remove(this);
        RootScene = Scenes.Surviving;
        RootScene.RootList.Add(this);
    }

    public override string ToString() => Name;
}
