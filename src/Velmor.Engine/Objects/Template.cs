namespace Velmor.Engine;

/// <summary>A function that builds a thing. What it makes sleeps until all of it stands.</summary>
public sealed class Template<T>(Func<SceneObject, T> build) where T : class
{
    /// <param name="active">False leaves the new thing hidden; it is created when it is first shown.</param>
    public T Make(SceneObject? parent = null, bool active = true)
    {
        Build? outer = Build.Current;
        Build own = outer ?? new Build(null);
        Build.Current = own;
        T made;
        try
        {
            made = build(parent!);   // null only for a thing that stands on its own
            if (!active) ObjectOf(made).SetActive(false);
        }
        finally
        {
            Build.Current = outer;
        }
        if (outer == null) own.Finish();
        return made;
    }

    static SceneObject ObjectOf(T made) => made switch
    {
        SceneObject o => o,
        Component component => component.Object,
        Transform transform => transform.Object,
        _ => throw new InvalidOperationException($"{typeof(T).Name} has no scene object to hide"),
    };
}
