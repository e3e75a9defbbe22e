/*
 * Remembers the corners of graphics as they were painted and finds those under a point. Painter
 * clears the list and refills it in drawing order, which is why later entries lie in front. Places
 * are therefore those of the last painting, while Collect asks anew whether a graphic still takes
 * hits.
 */
namespace Velmor.Engine;

/// <summary>Where the graphics of a canvas lay when it was last drawn, back to front.</summary>
sealed class HitList
{
    record struct Target(Graphic Graphic, Vector3 A, Vector3 B, Vector3 C, Vector3 D, Area? Clip);

    Target[] targets = new Target[32];
    int count;

    public void Clear()
    {
        // Lets go of the graphics, which the kept array would otherwise hold on to.
        Array.Clear(targets, 0, count);
        count = 0;
    }

    public void Add(Graphic graphic, ReadOnlySpan<Vector3> corners, Area? clip)
    {
        if (count == targets.Length) Array.Resize(ref targets, count * 2);
        targets[count++] = new(graphic, corners[0], corners[1], corners[2], corners[3], clip);
    }

    /// <summary>Adds the graphics under the point, the front one last.</summary>
    public void Collect(Vector2 point, Camera? camera, List<Graphic> found)
    {
        for (int i = 0; i < count; i++)
        {
            ref Target target = ref targets[i];
            if (target.Clip is { } clip && !clip.Contains(point)) continue;
            if (Contains(target, point, camera) && StillTakesHits(target.Graphic)) found.Add(target.Graphic);
        }
    }

    static bool StillTakesHits(Graphic graphic) => graphic.IsActive && graphic.TakesPointerHits && UiGroup.AllowsHits(graphic.Object);

    static bool Contains(in Target target, Vector2 point, Camera? camera)
    {
        // One corner behind the camera is enough to rule out a hit, as its projection would be
        // meaningless.
        if (!Project(target.A, camera, out Vector2 a) || !Project(target.B, camera, out Vector2 b)
            || !Project(target.C, camera, out Vector2 c) || !Project(target.D, camera, out Vector2 d)) return false;
        // Corners running clockwise give negative sides inside: in a square from 0 to 10 the point
        // (5, 5) gives -50 four times. Their edges count as inside, and the extra test on ab and
        // cd rejects rectangles flattened to a line or point. Seen mirrored, the sides are
        // positive and the edges do not count.
        float ab = Side(a, b, point), bc = Side(b, c, point), cd = Side(c, d, point), da = Side(d, a, point);
        return ab <= 0 && bc <= 0 && cd <= 0 && da <= 0 && (ab < 0 || cd < 0) || ab > 0 && bc > 0 && cd > 0 && da > 0;
    }

    /// <summary>
    /// Without a camera the corners are pixels already.
    /// </summary>
    static bool Project(Vector3 corner, Camera? camera, out Vector2 pixel)
    {
        Vector3 seen = camera == null ? corner : camera.WorldToScreen(corner);
        pixel = new(seen.X, seen.Y);
        return camera == null || seen.Z > 0;
    }

    /// <summary>
    /// Twice the signed area of the triangle; negative when the point lies to the right of the way.
    /// </summary>
    static float Side(Vector2 from, Vector2 to, Vector2 point) =>
        (to.X - from.X) * (point.Y - from.Y) - (to.Y - from.Y) * (point.X - from.X);
}
