namespace Velmor.Engine;

/// <summary>Fades a whole branch, or takes it out of use.</summary>
public sealed class UiGroup : Component
{
    public float Alpha { get; set; } = 1;
    public bool Interactable { get; set; } = true;
    public bool TakesPointerHits { get; set; } = true;
    public bool IgnoresEnclosingGroups { get; set; }

    /// <summary>Every group around the object lets its controls be used.</summary>
    internal static bool AllowsUse(SceneObject target) => Allows(target, static group => group.Interactable);

    internal static bool AllowsHits(SceneObject target) => Allows(target, static group => group.TakesPointerHits);

    static bool Allows(SceneObject target, Func<UiGroup, bool> question)
    {
        for (SceneObject? at = target; at != null; at = at.Parent)
        {
            bool outermost = false;
            foreach (Component component in at.ComponentList)
            {
                if (component is not UiGroup { Enabled: true, IsDestroyed: false } group) continue;
                if (!question(group)) return false;
                outermost |= group.IgnoresEnclosingGroups;
            }
            if (outermost) return true;
        }
        return true;
    }
}

/// <summary>Clips its branch to its rectangle, on screen canvases.</summary>
public sealed class ClipRect : Component;
