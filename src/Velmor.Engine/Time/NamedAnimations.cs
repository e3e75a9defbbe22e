namespace Velmor.Engine;

/// <summary>Plays what screens ask for by name. One animation runs at a time.</summary>
public sealed class NamedAnimations : Component
{
    const string Idle = "Idle";
    readonly Dictionary<string, Func<Tween?>> animations = [];
    Tween? running;
    string? playing;

    /// <summary>The name of the running animation.</summary>
    public string? Playing => running is { IsRunning: true } ? playing : null;

    /// <summary>True once the object has been shown.</summary>
    public bool IsReady { get; private set; }

    /// <param name="make">Begins the animation anew; null for one that only sets values.</param>
    public NamedAnimations Add(string name, Func<Tween?> make)
    {
        animations[name] = make;
        return this;
    }

    /// <summary>Stops the running animation and plays this one from its beginning.</summary>
    public void Play(string name)
    {
        if (!animations.TryGetValue(name, out Func<Tween?>? make))
        {
            Log.Warning($"{Object.Name} has no animation {name}");
            return;
        }
        if (!IsActive) return;
        Stop();
        playing = name;
        running = make();
    }

    public void Trigger(string name) => Play(name);

    /// <summary>On plays the animation of the flag's name, off goes back to "Idle".</summary>
    public void Set(string flag, bool on)
    {
        if (on) Play(flag);
        else if (animations.ContainsKey(Idle)) Play(Idle);
        else Stop();
    }

    public void Stop()
    {
        running?.Kill();
        running = null;
    }

    protected internal override void OnCreated() => IsReady = true;
    protected internal override void OnDisabled() => Stop();
}
