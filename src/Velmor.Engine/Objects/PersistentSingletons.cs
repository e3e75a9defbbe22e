/*
 * Gives a component type one shared instance, which Instance looks up in the scenes or makes when
 * it knows no live one. The static fields exist separately for each T. PersistentSingleton stops
 * doing so once its flag is set; GenericSingletonClass has no such flag and settles duplicates in
 * OnCreated.
 */
using Velmor.Engine;

/// <summary>Found in the scene, else made on an object of its own that survives scene changes; never made again once it has ended.</summary>
public abstract class PersistentSingleton<T> : Component where T : PersistentSingleton<T>, new()
{
    static readonly Lock guard = new();
    static T? instance;
    static bool shuttingDown;

    /// <summary>
    /// App.Reset raises this after ending the scenes, so the flag that OnDestroyed sets on the way
    /// is cleared again.
    /// </summary>
    static PersistentSingleton() => App.Resetting += () => (instance, shuttingDown) = (null, false);

    public static T Instance
    {
        get
        {
            lock (guard)
            {
                // Comes before the flag, so a live instance can still be reached while the program
                // quits.
                if (instance.Alive() != null) return instance!;
                instance = null;
                if (shuttingDown)
                {
                    Log.Warning($"[Singleton] Instance '{typeof(T).FullName}' already destroyed. Returning null.");
                    return null!;
                }
                instance = Scenes.FindFirst<T>();
                if (instance != null) return instance;
                return instance = Build.Outside(() =>
                {
                    var holder = new SceneObject($"{typeof(T).FullName} (Singleton)", ui: false);
                    holder.SurviveSceneChanges();
                    return holder.Add<T>();
                });
            }
        }
    }

    /// <summary>
    /// A subclass that overrides this or OnDestroyed must call base, or the flag stays unset.
    /// </summary>
    protected internal override void OnApplicationQuit() => shuttingDown = true;
    protected internal override void OnDestroyed() => shuttingDown = true;
}

/// <summary>Found in the scene, else made; its object survives scene changes and a second copy removes itself.</summary>
public abstract class GenericSingletonClass<T> : Component where T : GenericSingletonClass<T>, new()
{
    static T? instance;

    public static T Instance
    {
        get
        {
            if (instance.Alive() != null) return instance!;
            instance = Scenes.FindFirst<T>();
            if (instance != null) return instance;
            return instance = Build.Outside(() => new SceneObject(typeof(T).Name, ui: false).Add<T>());
        }
    }

    protected internal override void OnCreated()
    {
        // The known instance may be this very component, if Instance found it before this hook
        // ran.
        if (instance.Alive() is { } first && first != this)
        {
            Object.Destroy();
            return;
        }
        instance = (T)this;
        // SurviveSceneChanges throws for an object with a parent, so a nested one stays in its
        // scene.
        if (Object.Parent == null) Object.SurviveSceneChanges();
    }
}
