/*
 * Sorts components by the hooks their type overrides and calls those hooks when App.Frame asks:
 * RunFirst, then RunFrame, then RunLate. Register fills the lists, while Shown sets the first
 * frame a component may take part in and queues its first run. Destroyed components stay listed
 * until RunLate sweeps them out, so no index shifts during a walk. Hooks go through Guarded: an
 * error is logged and the walk goes on.
 */
namespace Velmor.Engine;

/// <summary>The components that take part in frames, in the order in which they woke.</summary>
static class FrameHooks
{
    [Flags]
    enum Kind { None = 0, FirstRun = 1, Frame = 2, LateFrame = 4, Application = 8 }

    static readonly Dictionary<Type, Kind> kinds = [];
    static readonly List<Component> frame = [], late = [], application = [];
    static readonly List<Component> firstRuns = [];
    static bool sweep;

    /// <summary>From step 5 on, whoever wakes or is shown waits for the next frame.</summary>
    internal static bool FrameIsRunning;

    /// <summary>
    /// Does not look for duplicates: a component registered twice would get its hooks twice a
    /// frame.
    /// </summary>
    internal static void Register(Component component)
    {
        Kind kind = KindOf(component.GetType());
        if (kind.HasFlag(Kind.Frame)) frame.Add(component);
        if (kind.HasFlag(Kind.LateFrame)) late.Add(component);
        if (kind.HasFlag(Kind.Application)) application.Add(component);
    }

    internal static void Shown(Component component)
    {
        // Shown in frame 10 while its hooks run, a component gets 11 here: the late pass of frame
        // 10 skips it, and its first run comes before its first OnFrame.
        component.RunsFromFrame = FrameIsRunning ? Clock.FrameCount + 1 : Clock.FrameCount;
        if (component.FirstRunDone || component.FirstRunWaits || !KindOf(component.GetType()).HasFlag(Kind.FirstRun)) return;
        component.FirstRunWaits = true;
        firstRuns.Add(component);
    }

    internal static void RunFirst()
    {
        // Grows while it is walked: what a first run wakes has its own in the same step.
        for (int i = 0; i < firstRuns.Count; i++)
        {
            Component component = firstRuns[i];
            // Cleared before the check, so a component hidden before its turn can queue again when
            // next shown.
            component.FirstRunWaits = false;
            if (!component.On || component.IsDestroyed) continue;
            // Set before the call, so a first run that throws is not repeated.
            component.FirstRunDone = true;
            Guarded.Call(static c => c.OnFirstRun(), component);
        }
        firstRuns.Clear();
    }

    internal static void RunFrame() => Run(frame, static c => c.OnFrame());

    internal static void RunLate()
    {
        Run(late, static c => c.OnLateFrame());
        if (!sweep) return;
        sweep = false;
        frame.RemoveAll(static c => c.IsDestroyed);
        late.RemoveAll(static c => c.IsDestroyed);
        application.RemoveAll(static c => c.IsDestroyed);
    }

    static void Run(List<Component> components, Action<Component> hook)
    {
        // The count is taken once: components that a hook registers stay out of this pass.
        for (int i = 0, count = components.Count; i < count; i++)
        {
            Component component = components[i];
            sweep |= component.IsDestroyed;
            if (component.On && component.RunsFromFrame <= Clock.FrameCount) Guarded.Call(hook, component);
        }
    }

    internal static void Focus(bool focused) => Tell(component => { if (component.On) component.OnApplicationFocus(focused); });
    internal static void Pause(bool paused) => Tell(component => { if (component.On) component.OnApplicationPause(paused); });
    /// <summary>
    /// Unlike focus and pause, this reaches components that are not On as well.
    /// </summary>
    internal static void Quit() => Tell(static component => component.OnApplicationQuit());

    static void Tell(Action<Component> hook)
    {
        // Walks a copy, because a hook may register components and changing the list would break
        // the foreach.
        foreach (Component component in application.ToArray())
            if (!component.IsDestroyed) Guarded.Call(hook, component);
    }

    /// <summary>Most components answer to few hooks; only those that override one are kept for it.</summary>
    static Kind KindOf(Type type)
    {
        if (kinds.TryGetValue(type, out Kind kind)) return kind;
        if (Overrides(type, nameof(Component.OnFirstRun))) kind |= Kind.FirstRun;
        if (Overrides(type, nameof(Component.OnFrame))) kind |= Kind.Frame;
        if (Overrides(type, nameof(Component.OnLateFrame))) kind |= Kind.LateFrame;
        if (Overrides(type, nameof(Component.OnApplicationFocus)) || Overrides(type, nameof(Component.OnApplicationPause))
            || Overrides(type, nameof(Component.OnApplicationQuit))) kind |= Kind.Application;
        // A type without hooks is stored as None, so reflection runs once for it too.
        return kinds[type] = kind;
    }

    static bool Overrides(Type type, string hook)
    {
        for (Type? at = type; at != null && at != typeof(Component); at = at.BaseType)
        {
            // Each level lists only its own methods, so an override in a base class between type
            // and Component counts. GetBaseDefinition rules out a method that merely hides the
            // hook with new.
            foreach (var method in at.GetMethods(System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic
                | System.Reflection.BindingFlags.Public | System.Reflection.BindingFlags.DeclaredOnly))
                if (method.Name == hook && method.GetBaseDefinition().DeclaringType == typeof(Component)) return true;
        }
        return false;
    }
}
