namespace Velmor.Engine;

/// <summary>A scene on its way. A routine may wait for it.</summary>
public sealed class SceneLoad : IAwaited
{
    readonly Action<Scene>[] steps;
    int next;

    internal SceneLoad(Scene scene, Action<Scene>[] steps, bool additive)
    {
        (Scene, this.steps, Additive) = (scene, steps, additive);
        scene.Building = new Build(scene);
    }

    public Scene Scene { get; }
    public bool Additive { get; }
    /// <summary>The share of build steps that are done.</summary>
    public float Progress => steps.Length == 0 ? 1 : (float)next / steps.Length;
    public bool IsDone { get; internal set; }
    /// <summary>False keeps the finished scene waiting.</summary>
    public bool AllowActivation { get; set; } = true;

    internal bool Dropped { get; private set; }
    internal bool IsBuilt => next == steps.Length;

    internal void RunStep()
    {
        Build? around = Build.Current;
        Build.Current = Scene.Building;
        Guarded.Call(steps[next], Scene);
        Build.Current = around;
        next++;
        if (Dropped) Scene.End();
    }

    internal void Drop()
    {
        Dropped = true;
        // A step of this very load may have asked for the next scene: its objects go when the step has ended.
        if (Build.Current == null || Build.Current != Scene.Building) Scene.End();
    }
}
