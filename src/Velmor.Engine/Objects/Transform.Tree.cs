/*
 * Keeps the tree in two kinds of list: a child stands in its parent's list, a root in the RootList
 * of its scene. SetParent moves an object between them through Detach and Attach, then drops kept
 * matrices and, if asked, works out local values that restore the world placement. SiblingIndex
 * reorders whichever list holds the object. Parents hear of changes to their child list through
 * ChildrenChanged.
 */
namespace Velmor.Engine;

/// <summary>Parent, children and their order, which is also the drawing and layout order.</summary>
public partial class Transform
{
    readonly List<Transform> children = [];

    internal List<Transform> ChildList => children;

    public Transform? Parent { get; private set; }
    public int ChildCount => children.Count;
    public IReadOnlyList<Transform> Children => children;

    public Transform GetChild(int index) => children[index];

    public void SetParent(Transform? parent, bool keepWorld = true)
    {
        if (parent == Parent || Object.Dying || Object.IsDestroyed) return;
        if (parent != null && (parent == this || parent.IsBelow(this))) throw new InvalidOperationException($"{Object.Name} cannot lie below itself");
        (Vector3 position, Quaternion rotation, Vector3 scale) = (Position, Rotation, WorldScale);
        Scene scene = Object.Scene;
        Detach();
        Object.RootScene?.RootList.Remove(Object);
        Object.RootScene = null;
        if (parent != null) Attach(parent);
        else
        {
            // An object that loses its parent becomes a root of the scene it was in before.
            Object.RootScene = scene;
            scene.RootList.Add(Object);
        }
        // The local values may stay the same while the parent differs, so their setters alone
        // would not drop the kept matrices.
        Moved();
        if (keepWorld)
        {
            Vector3 outer = parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Divide(scale.X, outer.X), Divide(scale.Y, outer.Y), Divide(scale.Z, outer.Z));
            Rotation = rotation;
            Position = position;
        }
        Object.RefreshActive();
    }

    /// <summary>
    /// World scale 6 below a parent of scale 2 gives 3; below a parent scaled to 0 the result is 0,
    /// not infinity.
    /// </summary>
    static float Divide(float value, float by) => by == 0 ? 0 : value / by;

    bool IsBelow(Transform other)
    {
        for (Transform? at = Parent; at != null; at = at.Parent)
            if (at == other) return true;
        return false;
    }

    internal void Attach(Transform parent)
    {
        Parent = parent;
        parent.children.Add(this);
        parent.ChildrenChanged();
    }

    internal void Detach()
    {
        if (Parent == null) return;
        Transform parent = Parent;
        parent.children.Remove(this);
        Parent = null;
        parent.ChildrenChanged();
    }

    public int SiblingIndex
    {
        get => Siblings().IndexOf(this);
        set
        {
            if (Parent == null)
            {
                Reorder(Object.Scene.RootList, Object, value);
                return;
            }
            if (Reorder(Parent.children, this, value)) Parent.ChildrenChanged();
        }
    }

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    List<Transform> Siblings() => Parent?.children ?? Object.Scene.RootList.ConvertAll(static o => o.Transform);

    /// <summary>
    /// The index is clamped: among four siblings int.MaxValue becomes 3. False means that nothing
    /// moved, so no ChildrenChanged follows.
    /// </summary>
    static bool Reorder<T>(List<T> siblings, T one, int index)
    {
        int from = siblings.IndexOf(one), to = Math.Clamp(index, 0, Math.Max(siblings.Count - 1, 0));
        if (from < 0 || from == to) return false;
        siblings.RemoveAt(from);
        siblings.Insert(to, one);
        return true;
    }

    /// <summary>A child came, left or changed its place in the order.</summary>
    internal virtual void ChildrenChanged() { }
}
