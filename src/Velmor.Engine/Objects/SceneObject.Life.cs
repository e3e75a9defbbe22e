namespace Velmor.Engine;

/// <summary>Showing, hiding and destroying a branch.</summary>
public sealed partial class SceneObject
{
    internal bool Dying;

    public bool ActiveSelf { get; private set; } = true;
    public bool ActiveInHierarchy { get; private set; }
    public bool IsDestroyed { get; private set; }

    public void SetActive(bool active)
    {
        if (ActiveSelf == active || IsDestroyed || Dying) return;
        ActiveSelf = active;
        RefreshActive();
    }

    /// <summary>Brings the branch in line with its own flag and its parent, and runs the hooks that follow from it.</summary>
    internal void RefreshActive()
    {
        bool active = ActiveSelf && (Parent?.ActiveInHierarchy ?? true);
        if (active == ActiveInHierarchy || Dying) return;
        List<Component> parts = Waking.Borrow();
        Spread(active, parts);
        if (active) Waking.Wake(parts);
        else Waking.Hide(parts);
        Waking.GiveBack(parts);
    }

    void Spread(bool active, List<Component> parts)
    {
        ActiveInHierarchy = active;
        parts.AddRange(components);
        foreach (Transform child in Transform.ChildList)
            if (child.Object.ActiveSelf && child.Object.ActiveInHierarchy != active) child.Object.Spread(active, parts);
    }

    /// <summary>Destroys the whole branch at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed || Dying) return;
        List<SceneObject> branch = [this];
        Waking.DestroyBranches(branch);
    }

    public void DestroyChildren()
    {
        for (int i = Transform.ChildCount - 1; i >= 0; i--)
            if (i < Transform.ChildCount) Transform.GetChild(i).Object.Destroy();
    }

    /// <summary>First part of an end: everything reads as hidden, nothing as destroyed.</summary>
    internal void BeginEnd(List<Component> parts)
    {
        Dying = true;
        ActiveInHierarchy = false;
        parts.AddRange(components);
        foreach (Transform child in Transform.ChildList) child.Object.BeginEnd(parts);
    }

    /// <summary>Last part of an end, after all hooks.</summary>
    internal void FinishEnd()
    {
        IsDestroyed = true;
        foreach (Component component in components) component.IsDestroyed = true;
        foreach (Transform child in Transform.ChildList) child.Object.FinishEnd();
    }
}
