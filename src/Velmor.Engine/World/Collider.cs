/*
 * Tests rays and spheres against convex solids, each the space behind all its planes. Subclasses
 * keep their planes in local space and recompute them only when their shape is set; Cast and
 * Touches bring the query into that space, so moving the object needs no rebuild. Enabled
 * colliders stand in the shared list Colliders.Active, which the world's queries go through.
 */
namespace Velmor.Engine;

/// <summary>A solid that pointers and casts can hit: the space behind a set of flat faces.</summary>
public abstract class Collider : Component
{
    SceneObject? receiver;

    /// <summary>The object that a landing quake tells; by default its own.</summary>
    public SceneObject Receiver { get => receiver.Alive() ?? Object; set => receiver = value; }

    /// <summary>How far along a ray one sees the thing itself; infinity beside it. Without this the solid is all there is to see.</summary>
    public Func<Ray, float>? Sight { get; set; }

    /// <summary>In local space, normals outwards.</summary>
    protected internal abstract ReadOnlySpan<Plane> Faces { get; }

    protected internal override void OnEnabled() => Colliders.Active.Add(this);
    protected internal override void OnDisabled() => Colliders.Active.Remove(this);

    /// <summary>
    /// Clips the stretch from 0 to length by each face in turn. For a unit box at the origin and a
    /// ray from z = 5 towards -z, the front face raises enter to 4.5 and the back face lowers leave
    /// to 5.5, so the distance is 4.5. A ray that starts inside gets 0.
    /// </summary>
    internal bool Cast(Ray ray, float length, out float distance)
    {
        Vector3 origin = Transform.InverseTransformPoint(ray.Origin);
        // Not normalised, so that distances come out in lengths of the world ray's direction even
        // when the object is scaled.
        Vector3 step = Transform.InverseTransformPoint(ray.Origin + ray.Direction) - origin;
        float enter = 0, leave = length;
        distance = 0;
        ReadOnlySpan<Plane> faces = Faces;
        foreach (Plane face in faces)
        {
            float height = Plane.DotCoordinate(face, origin), speed = Vector3.Dot(face.Normal, step);
            if (MathF.Abs(speed) < 1e-9f)
            {
                if (height > 0) return false;
            }
            else if (speed < 0) enter = MathF.Max(enter, -height / speed);
            else leave = MathF.Min(leave, -height / speed);
            if (enter > leave) return false;
        }
        distance = enter;
        // Without faces no test above could fail, yet there is nothing to hit.
        return faces.Length > 0;
    }

    internal bool Touches(Vector3 point, float radius)
    {
        Vector3 local = Transform.InverseTransformPoint(point);
        Vector3 x = Transform.InverseTransformPoint(point + Vector3.UnitX) - local;
        Vector3 y = Transform.InverseTransformPoint(point + Vector3.UnitY) - local;
        Vector3 z = Transform.InverseTransformPoint(point + Vector3.UnitZ) - local;
        ReadOnlySpan<Plane> faces = Faces;
        foreach (Plane face in faces)
        {
            // How fast the height over the face grows along each world axis. Its length turns the
            // radius into local units: at scale 2 it is 0.5, so radius 1 reaches a local height of
            // 0.5.
            var slope = new Vector3(Vector3.Dot(face.Normal, x), Vector3.Dot(face.Normal, y), Vector3.Dot(face.Normal, z));
            if (Plane.DotCoordinate(face, local) > radius * slope.Length()) return false;
        }
        return faces.Length > 0;
    }
}

public sealed class BoxCollider : Collider
{
    readonly Plane[] faces = new Plane[6];
    Vector3 center, size = Vector3.One;

    public BoxCollider() => Rebuild();

    public Vector3 Center { get => center; set { center = value; Rebuild(); } }
    public Vector3 Size { get => size; set { size = value; Rebuild(); } }

    protected internal override ReadOnlySpan<Plane> Faces => faces;

    void Rebuild()
    {
        for (int axis = 0; axis < 3; axis++)
        {
            Vector3 normal = default;
            normal[axis] = 1;
            // Centre 1 and size 2 give -2 here and 0 for the opposite face: the solid runs from 0
            // to 2.
            faces[axis * 2] = new(normal, -(center[axis] + size[axis] / 2));
            faces[axis * 2 + 1] = new(-normal, center[axis] - size[axis] / 2);
        }
    }
}

/// <summary>The smallest convex solid around its points: prisms, plates.</summary>
public sealed class ConvexCollider : Collider
{
    IReadOnlyList<Vector3> points = [];
    Plane[] faces = [];

    /// <summary>
    /// The faces are worked out only here, so points changed inside the list later do not reach
    /// them.
    /// </summary>
    public IReadOnlyList<Vector3> Points { get => points; set { points = value; faces = FacesAround(value); } }

    protected internal override ReadOnlySpan<Plane> Faces => faces;

    /// <summary>Every plane through three points that has all others behind it. Colliders have a dozen points, so trying all is quick.</summary>
    static Plane[] FacesAround(IReadOnlyList<Vector3> points)
    {
        var found = new List<Plane>();
        for (int a = 0; a < points.Count; a++)
            for (int b = a + 1; b < points.Count; b++)
                for (int c = b + 1; c < points.Count; c++)
                {
                    Vector3 normal = Vector3.Cross(points[b] - points[a], points[c] - points[a]);
                    if (normal.LengthSquared() < 1e-10f) continue;
                    normal = Vector3.Normalize(normal);
                    Add(new(normal, -Vector3.Dot(normal, points[a])));
                    // The order of the points does not tell which side is outside, so both are
                    // tried.
                    Add(new(-normal, Vector3.Dot(normal, points[a])));
                }
        return [.. found];

        void Add(Plane face)
        {
            foreach (Vector3 point in points)
                if (Plane.DotCoordinate(face, point) > 1e-4f) return;
            // A side with four corners yields the same plane from four triples; one is enough.
            foreach (Plane other in found)
                if (Vector3.Dot(other.Normal, face.Normal) > 0.9999f) return;
            found.Add(face);
        }
    }
}
