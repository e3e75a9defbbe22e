/*
 * Covers its rect with a grid of quads whose corner opacity is the darkness at that point. Light
 * names the places that shall be bright, and repeated calls of Fade move Strength and each pool
 * towards their goals. Draw works out the grid only when a fade has set hasChanged or the camera
 * or rect differs from the last time; otherwise it hands out the quads kept in fields. FindPools
 * has to run before Shade, which reads the ellipses it leaves in seen.
 */
namespace Velmor.BoardPresenter;

/// <summary>Darkens the window but for soft ellipses round places of the board. It is worked out anew only when something has moved.</summary>
public sealed class LightPools : Graphic
{
    const int Columns = 64, Rows = 36;
    /// <summary>In shares of a pool's radius: lit up to here, dark from there on.</summary>
    const float LitTo = 0.72f, DarkFrom = 1.17f;
    /// <summary>A pool is measured by how large this many world units look at its place.</summary>
    const float Reach = 3, Width = 0.78f, Height = 0.6f, Rise = 0.12f;

    struct Pool
    {
        public Vector3 Place;
        /// <summary>From 0, dark, to 1.</summary>
        public float Light;
        /// <summary>
        /// False once the place is no longer asked for: Fade then takes the pool down to 0 and
        /// removes it.
        /// </summary>
        public bool Stays;
    }

    readonly List<Pool> pools = [];
    readonly List<(Vector2 Middle, Vector2 Radius, float Light)> seen = [];
    /// <summary>
    /// One value per grid corner, row by row from the bottom: 65 times 37, as 64 fields have 65
    /// corners.
    /// </summary>
    readonly float[] corners = new float[(Columns + 1) * (Rows + 1)];
    readonly QuadList fields = new();
    (Vector3, Quaternion, float, Area) drawnFor;
    bool hasChanged = true;

    public float Strength { get; private set; }

    public void Light(IEnumerable<Vector3> places)
    {
        for (int i = 0; i < pools.Count; i++) pools[i] = pools[i] with { Stays = false };
        foreach (Vector3 place in places)
        {
            int known = pools.FindIndex(pool => pool.Place == place);
            // A place that is asked for again keeps the light it has reached. A new one fades in
            // from 0 if darkness is already there, but starts at 1 when there is none, so that it
            // never looks dark first.
            if (known >= 0) pools[known] = pools[known] with { Stays = true };
            else pools.Add(new() { Place = place, Light = Strength > 0 ? 0 : 1, Stays = true });
        }
    }

    /// <summary>Brings darkness and lights nearer to what they shall be.</summary>
    /// <param name="share">of the whole way</param>
    public void Fade(float strength, float share)
    {
        float before = Strength;
        // At 0.6 of the share, a darkness of 0.6 takes as long to come as a light takes from 0 to
        // 1.
        Strength = Towards(Strength, strength, share * 0.6f);
        // Exact comparison is enough, as Towards stops on the goal itself and then returns the
        // same number each time.
        hasChanged |= Strength != before;
        // Goes backwards, since RemoveAt moves the later pools down by one.
        for (int i = pools.Count - 1; i >= 0; i--)
        {
            Pool pool = pools[i];
            float light = Towards(pool.Light, pool.Stays ? 1 : 0, share);
            if (light == pool.Light) continue;
            hasChanged = true;
            if (light > 0) pools[i] = pool with { Light = light };
            else pools.RemoveAt(i);
        }
    }

    static float Towards(float from, float to, float step) => from < to ? MathF.Min(to, from + step) : MathF.Max(to, from - step);

    public override void Draw(QuadList quads)
    {
        if (Camera.Main is not { } camera) return;
        var view = (camera.Transform.Position, camera.Transform.Rotation, camera.ViewAngle, Rect.Area);
        if (hasChanged || view != drawnFor)
        {
            (hasChanged, drawnFor) = (false, view);
            FindPools(camera);
            Shade();
        }
        foreach (ref readonly Quad field in fields.All) quads.Add() = field;
    }

    /// <summary>The pools as the camera sees them, in units of the canvas from the lower left.</summary>
    void FindPools(Camera camera)
    {
        seen.Clear();
        float unit = Canvas.Of(Rect)!.ScaleFactor;
        foreach (Pool pool in pools)
        {
            // The second point lies Reach units to the camera's right, so the gap between the two
            // on the screen shrinks with distance and gives the pool its size.
            Vector3 middle = camera.WorldToScreen(pool.Place), side = camera.WorldToScreen(pool.Place + camera.Transform.Right * Reach);
            if (middle.Z <= camera.Near) continue;
            // With a scale of 2, a gap of 200 pixels gives a reach of 100: radii of 78 and 60, and
            // a middle raised by 12.
            float reach = (side.X - middle.X) / unit;
            seen.Add((new Vector2(middle.X, middle.Y) / unit + new Vector2(0, reach * Rise), new(reach * Width, reach * Height), pool.Light));
        }
    }

    void Shade()
    {
        fields.Clear();
        Area area = Rect.Area;
        Vector2 step = area.Size / new Vector2(Columns, Rows);
        for (int i = 0; i < corners.Length; i++) corners[i] = DarknessAt(new Vector2(i % (Columns + 1), i / (Columns + 1)) * step);
        for (int y = 0; y < Rows; y++)
        {
            for (int x = 0, next; x < Columns; x = next)
            {
                // Fields that are alike all over become one.
                for (next = x + 1; next < Columns && IsEven(x, y) && IsEven(next, y) && CornerAt(x, y) == CornerAt(next, y);) next++;
                // Fully lit fields need no quad; next has already passed the whole run.
                if (IsEven(x, y) && CornerAt(x, y) == 0) continue;
                ref Quad field = ref fields.Add();
                float left = area.X + x * step.X, right = area.X + next * step.X, bottom = area.Y + y * step.Y, top = bottom + step.Y;
                field.A = new(left, bottom, 0);
                field.B = new(left, top, 0);
                field.C = new(right, top, 0);
                field.D = new(right, bottom, 0);
                field.ColorA = Dark(x, y);
                field.ColorB = Dark(x, y + 1);
                field.ColorC = Dark(next, y + 1);
                field.ColorD = Dark(next, y);
                field.Cut = Area.Whole;
            }
        }
    }

    float CornerAt(int x, int y) => corners[y * (Columns + 1) + x];
    Color Dark(int x, int y) => Color with { A = CornerAt(x, y) };

    bool IsEven(int x, int y)
    {
        float first = CornerAt(x, y);
        // Exact equality finds large plain areas, because a point beyond all pools is multiplied
        // by exactly 1 and keeps Strength.
        return first == CornerAt(x + 1, y) && first == CornerAt(x, y + 1) && first == CornerAt(x + 1, y + 1);
    }

    float DarknessAt(Vector2 point)
    {
        float dark = Strength;
        foreach ((Vector2 middle, Vector2 radius, float light) in seen)
        {
            // The share is 0 up to LitTo and 1 from DarkFrom on, smoothed in between. Halfway, at
            // 0.945 of the radius, a full light halves the darkness, say from 0.6 to 0.3. Pools
            // multiply, so where two such edges overlap 0.15 is left, and it can't fall below 0.
            float share = Math.Clamp((((point - middle) / radius).Length() - LitTo) / (DarkFrom - LitTo), 0, 1);
            dark *= 1 - light * (1 - share * share * (3 - 2 * share));
        }
        return dark;
    }
}
