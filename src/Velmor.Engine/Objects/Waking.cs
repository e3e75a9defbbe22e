namespace Velmor.Engine;

/// <summary>Things made inside a build sleep until all of it stands, so that references can be wired before any hook runs.</summary>
sealed class Build(Scene? scene)
{
    internal static Build? Current;
    readonly List<Component> sleepers = [];

    /// <summary>The scene that takes objects without a parent.</summary>
    internal Scene? Scene { get; } = scene;

    internal void Add(Component component)
    {
        component.SleepsIn = this;
        sleepers.Add(component);
    }

    /// <summary>Makes something that is awake at once, whatever is being built around it.</summary>
    internal static T Outside<T>(Func<T> make)
    {
        Build? around = Current;
        Current = null;
        try { return make(); }
        finally { Current = around; }
    }

    internal void Finish()
    {
        foreach (Component component in sleepers) component.SleepsIn = null;
        Waking.Wake(sleepers);
        sleepers.Clear();
    }
}

/// <summary>Runs the hooks of the life cycle. Every hook may show, hide, add and destroy whatever it likes.</summary>
static class Waking
{
    static readonly Comparison<Component> ByAge = static (a, b) => a.AddedAs.CompareTo(b.AddedAs);
    static readonly Stack<List<Component>> spare = new();
    static long lastNumber;

    internal static long NextNumber() => ++lastNumber;

    internal static List<Component> Borrow() => spare.TryPop(out List<Component>? list) ? list : new List<Component>(32);

    internal static void GiveBack(List<Component> list)
    {
        list.Clear();
        spare.Push(list);
    }

    internal static void Added(Component component)
    {
        Build? build = Build.Current ?? component.Object.Scene.Building;
        if (build != null)
        {
            build.Add(component);
            return;
        }
        if (!component.Object.ActiveInHierarchy) return;
        Create(component);
        Enable(component);
    }

    /// <summary>Every OnCreated first, then every OnEnabled, the oldest component first.</summary>
    internal static void Wake(List<Component> parts)
    {
        SortByAge(parts);
        for (int i = 0; i < parts.Count; i++) Create(parts[i]);
        for (int i = 0; i < parts.Count; i++) Enable(parts[i]);
    }

    internal static void Hide(List<Component> parts)
    {
        SortByAge(parts);
        for (int i = 0; i < parts.Count; i++)
        {
            // A hook before this one may have shown the branch again.
            if (parts[i].Object.ActiveInHierarchy) continue;
            Disable(parts[i]);
            Routine.StopAllOf(parts[i]);
        }
    }

    static void Create(Component component)
    {
        if (component.Created || component.IsDestroyed || component.SleepsIn != null || !component.Object.ActiveInHierarchy) return;
        component.Created = true;
        FrameHooks.Register(component);
        Guarded.Call(static c => c.OnCreated(), component);
    }

    internal static void Enable(Component component)
    {
        if (component.On || !component.Created || !component.IsActive) return;
        component.On = true;
        FrameHooks.Shown(component);
        Guarded.Call(static c => c.OnEnabled(), component);
    }

    internal static void Disable(Component component)
    {
        if (!component.On) return;
        component.On = false;
        Guarded.Call(static c => c.OnDisabled(), component);
    }

    internal static void DestroyComponent(Component component)
    {
        if (component.IsDestroyed || component.Object.Dying) return;
        Disable(component);
        if (component.IsDestroyed) return;
        End(component);
        component.IsDestroyed = true;
        component.Object.ComponentList.Remove(component);
    }

    /// <summary>All hooks of all branches run before anything of them counts as destroyed.</summary>
    internal static void DestroyBranches(List<SceneObject> branches)
    {
        List<Component> parts = Borrow();
        foreach (SceneObject branch in branches) branch.BeginEnd(parts);
        SortByAge(parts);
        for (int i = 0; i < parts.Count; i++) Disable(parts[i]);
        for (int i = 0; i < parts.Count; i++) End(parts[i]);
        GiveBack(parts);
        foreach (SceneObject branch in branches)
        {
            branch.FinishEnd();
            branch.Transform.Detach();
            branch.RootScene?.RootList.Remove(branch);
        }
    }

    static void End(Component component)
    {
        Routine.StopAllOf(component);
        if (!component.Created || component.IsDestroyed) return;
        component.Created = false;
        Guarded.Call(static c => c.OnDestroyed(), component);
    }

    static void SortByAge(List<Component> parts)
    {
        for (int i = 1; i < parts.Count; i++)
        {
            if (parts[i - 1].AddedAs <= parts[i].AddedAs) continue;
            parts.Sort(ByAge);
            return;
        }
    }
}
