using Velmor.Engine;

namespace Velmor.Utilities;

/// <summary>A component that its scene brings along. Nothing is ever made here.</summary>
public abstract class SingletonMono<T> : Component where T : SingletonMono<T>
{
    static T? instance;

    public static T Instance
    {
        get
        {
            if (instance.Alive() != null) return instance!;
            instance = Scenes.FindFirst<T>();
            if (instance == null) Log.Error($"[{typeof(T).FullName}] instance is null!");
            return instance!;
        }
    }
}

/// <summary>A plain object, made when it is first asked for.</summary>
public abstract class Singleton<T> where T : Singleton<T>, new()
{
    static T? instance;

    static Singleton() => App.Resetting += () => instance = null;

    public static T Instance => instance ??= new T();
}
