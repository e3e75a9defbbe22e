namespace Velmor.Engine;

/// <summary>Something that can be destroyed while references to it remain.</summary>
public interface IDestroyable
{
    bool IsDestroyed { get; }
}

public static class Lifetime
{
    /// <summary>The thing itself, or null when it has been destroyed. Also works on references of a C# interface type.</summary>
    public static T? Alive<T>(this T? thing) where T : class =>
        thing is IDestroyable { IsDestroyed: true } ? null : thing;
}
