namespace Velmor;

/// <summary>Shows one slip at a time: the last one that was asked for. When it leaves, the one before returns.</summary>
sealed class SlipStack : Component
{
    readonly List<Slip> wanted = [];

    /// <summary>The one that is seen.</summary>
    public Slip? Front => wanted.LastOrDefault();

    public static SlipStack Of(Slip slip)
    {
        SceneObject canvas = slip.Object.Parent!;
        return canvas.GetOrAdd<SlipStack>();
    }

    public void Show(Slip slip)
    {
        if (wanted.Count > 0 && wanted[^1] == slip) return;
        if (wanted.Count > 0) wanted[^1].Object.SetActive(false);
        wanted.Remove(slip);
        wanted.Add(slip);
        slip.Object.SetActive(true);
    }

    public void Hide(Slip slip)
    {
        if (!wanted.Remove(slip)) return;
        slip.Object.SetActive(false);
        if (wanted.Count > 0) wanted[^1].Object.SetActive(true);
    }
}
