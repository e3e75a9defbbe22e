namespace Velmor.Engine;

/// <summary>What a ray hit.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, float Distance)
{
    public SceneObject Object => Collider.Object;
}

public static class Colliders
{
    /// <summary>For things that hang and swing; nothing falls by itself.</summary>
    public static readonly Vector3 Gravity = new(0, -9.81f, 0);

    internal static readonly List<Collider> Active = [];

    /// <summary>The nearest solid of these layers on the ray.</summary>
    /// <param name="counts">all others let the ray through</param>
    public static bool Cast(Ray ray, float length, Layer layers, out Hit hit, Predicate<SceneObject>? counts = null)
    {
        hit = default;
        bool any = false;
        foreach (Collider collider in Active)
        {
            if ((collider.Object.Layer & layers) == 0 || !collider.Cast(ray, length, out float distance)) continue;
            if (counts?.Invoke(collider.Object) == false || any && !IsInFront(collider, distance, hit, ray)) continue;
            hit = new(collider, ray.At(distance), distance);
            any = true;
        }
        return any;
    }

    /// <summary>Solids reach beyond what one sees: where two of them overlap, the one that is seen there counts.</summary>
    static bool IsInFront(Collider solid, float distance, in Hit other, Ray ray)
    {
        if (solid.Sight == null || other.Collider.Sight == null) return distance < other.Distance;
        float otherSeen = other.Collider.Sight(ray);
        if (otherSeen <= distance) return false;
        float seen = solid.Sight(ray);
        return seen == otherSeen ? distance < other.Distance : seen < otherSeen;
    }

    /// <summary>The solids of these layers that a sphere touches.</summary>
    public static List<Collider> Near(Vector3 point, float radius, Layer layers = Layer.All) =>
        Active.FindAll(collider => (collider.Object.Layer & layers) != 0 && collider.Touches(point, radius));
}
