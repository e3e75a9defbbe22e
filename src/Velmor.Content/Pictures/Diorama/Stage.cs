using System.Runtime.InteropServices;
using Velmor.Content.Models;
using Velmor.Engine;

namespace Velmor.Content.Pictures.Diorama;

/// <summary>
/// Photographs models on a table: every painted picture of the game is a small scene built of the same pieces and trees as
/// the board. Tile space: X right, Y up, Z towards the viewer.
/// </summary>
public sealed class Stage(Light light)
{
    const int Counted = -2;

    readonly List<(Mesh Mesh, Matrix4x4 Place, bool Water)> parts = [];

    public Stage Add(Mesh mesh, Vector3 at = default, float turn = 0, float scale = 1, bool water = false)
    {
        parts.Add((mesh, Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(turn) * Matrix4x4.CreateTranslation(at), water));
        return this;
    }

    public Stage Add(Action<MeshBuilder> build, int seed = 7) => Add(build, default, 0, 1, seed);

    public Stage Add(Action<MeshBuilder> build, Vector3 at, float turn = 0, float scale = 1, int seed = 7, bool water = false)
    {
        var builder = new MeshBuilder(seed);
        build(builder);
        return Add(builder.Build(), at, turn, scale, water);
    }

    /// <param name="eye">where the camera stands</param>
    /// <param name="target">what it looks at, and what is sharp</param>
    /// <param name="viewAngle">in degrees, from top to bottom</param>
    /// <param name="blur">how wide the lens is open</param>
    /// <param name="samples">rays for each pixel; where things meet, three times as many</param>
    /// <param name="cutOut">leaves the background transparent</param>
    public SKBitmap Photograph(int width, int height, Vector3 eye, Vector3 target,
        float viewAngle = 30, float blur = 0.03f, int samples = 4, bool cutOut = false)
    {
        Solid solid = Solid.Of(parts);
        Vector3 forward = Vector3.Normalize(target - eye), right = Vector3.Normalize(Vector3.Cross(forward, Vector3.UnitY)), up = Vector3.Cross(right, forward);
        float focus = (target - eye).Length(), half = MathF.Tan(viewAngle * MathF.PI / 360);
        // Where in its pixel and through which point of the lens each ray goes: the same in every pixel, or straight edges look frayed.
        (float X, float Y, Vector3 Lens)[] rays = [.. Enumerable.Range(0, samples * 3).Select(i =>
        {
            float angle = Spread(i, 0.6287067f) * MathF.Tau, distance = MathF.Sqrt(Spread(i, 0.5385973f)) * blur;
            return (Spread(i, 0.8566749f), Spread(i, 0.7338919f), right * (MathF.Cos(angle) * distance) + up * (MathF.Sin(angle) * distance));
        })];
        var pixels = new Vector4[width * height];   // colour, and the light that lamps give off
        var opacities = new float[width * height];
        var seen = new Vector4[width * height];     // own colour and direction of what is there
        Parallel.For(0, height, y =>
        {
            Span<Hit> hits = stackalloc Hit[rays.Length];
            Span<Vector3> directions = stackalloc Vector3[rays.Length];
            for (int x = 0; x < width; x++)
            {
                int count = samples;
                for (int i = 0; i < count; i++)
                {
                    float dx = (x + rays[i].X) / width * 2 - 1, dy = 1 - (y + rays[i].Y) / height * 2;
                    directions[i] = Vector3.Normalize((forward + right * (dx * half * width / height) + up * (dy * half)) * focus - rays[i].Lens);
                    hits[i] = solid.Cast(eye + rays[i].Lens, directions[i]);
                    if (hits[i].Triangle != hits[0].Triangle) count = rays.Length;
                }
                // Light falls once on each thing in the pixel, however many rays have met it. Any five by five pixels have all 25 places.
                int place = (x * 5 + y) % 25;
                Vector4 sum = Vector4.Zero, what = Vector4.Zero;
                int open = 0;
                for (int k = 0; k < count; k++)
                {
                    int i = (k + place) % count, triangle = hits[i].Triangle, share = 0;
                    if (triangle == Counted) continue;
                    if (cutOut && triangle < 0)
                    {
                        open++;
                        continue;
                    }
                    Vector4 color = Vector4.Min(Shade(solid, hits[i], eye + rays[i].Lens, directions[i], place, count == samples ? 1 : 2, out Vector4 surface),
                        new(4));
                    foreach (ref Hit hit in hits[..count])
                        if (hit.Triangle == triangle) (hit.Triangle, share) = (Counted, share + 1);
                    sum += color * share;
                    what += surface * share;
                }
                int filled = count - open;
                opacities[y * width + x] = filled / (float)count;
                pixels[y * width + x] = sum / Math.Max(1, filled);
                seen[y * width + x] = filled > 0 ? what / filled : new(-1);
            }
        });
        Vector4[] smooth = Smooth(pixels, seen, width, height, 1, 0);
        return Develop(Smooth(smooth, seen, width, height, 3, 60), opacities, width, height);
    }

    Vector4 Shade(Solid solid, Hit hit, Vector3 origin, Vector3 direction, int place, int rays, out Vector4 seen, bool mirrored = false)
    {
        seen = new(-1);
        if (hit.Triangle < 0) return new(Background(direction), 0);
        Vector3 point = origin + direction * hit.Distance, normal = solid.Normals[hit.Triangle];
        if (Vector3.Dot(normal, direction) > 0) normal = -normal;
        Vector4 surface = solid.Surfaces[hit.Triangle];
        Vector3 color = solid.Colors[hit.Triangle];
        if (surface.Z > 0) color *= WoodGrain(point);
        seen = new(color, normal.X * 0.6f + normal.Y + normal.Z * 0.3f);
        point += normal * 0.001f;

        Vector3 sun = Vector3.Normalize(light.Towards);
        float towards = Vector3.Dot(normal, sun), lit = 0, open = 0;
        for (int i = 0; i < rays; i++)
        {
            Vector3 way = ball[place * rays + i];
            if (towards > 0 && !solid.IsBlocked(point, Vector3.Normalize(sun + way * 0.05f), 40)) lit += 1f / rays;
            open += (solid.IsBlocked(point, Vector3.Normalize(normal + way * 0.98f), 0.9f) ? 0.28f : 1) / rays;
        }
        Vector3 ambient = Vector3.Lerp(light.Ground, light.Sky, normal.Y * 0.5f + 0.5f) * open;
        Vector3 shade = color * (ambient + light.Sun * MathF.Max(0, towards) * lit);

        if (surface.W > 0 && !mirrored)
        {
            // Water: a little of what stands on the shore, and the sky.
            Vector3 ripple = Vector3.Normalize(normal
                + new Vector3(MathF.Sin(point.X * 31 + point.Z * 17), 0, MathF.Cos(point.Z * 37 - point.X * 13)) * 0.045f);
            Vector3 back = Vector3.Reflect(direction, ripple);
            Vector4 image = Shade(solid, solid.Cast(point, back), point, back, place, rays, out _, mirrored: true);
            float share = 0.16f + 0.6f * MathF.Pow(1 - MathF.Abs(Vector3.Dot(direction, ripple)), 3);
            shade = Vector3.Lerp(shade, new(image.X, image.Y, image.Z), share);
        }
        else if (surface.Y > 0)
        {
            float shine = MathF.Pow(MathF.Max(0, Vector3.Dot(Vector3.Reflect(direction, normal), sun)), 22);
            float rim = MathF.Pow(1 - MathF.Abs(Vector3.Dot(direction, normal)), 3);
            shade += surface.Y * (light.Sun * (lit * shine * 0.55f) + Background(Vector3.Reflect(direction, normal)) * rim * 0.35f * open);
        }
        float glow = surface.X * light.Lamps;
        shade += color * glow;
        float haze = mirrored ? 0 : 1 - MathF.Pow(1 - light.Haze, hit.Distance / 10);
        return new(Vector3.Lerp(shade, light.Horizon * light.Horizon, haze), glow * 0.5f);
    }

    Vector3 Background(Vector3 direction)
    {
        float height = MathF.Pow(Math.Clamp(direction.Y * 2.2f + 0.08f, 0, 1), 0.7f);
        Vector3 sky = Vector3.Lerp(light.Horizon, light.Zenith, height);
        float sun = MathF.Pow(MathF.Max(0, Vector3.Dot(direction, Vector3.Normalize(light.Towards))), 60);
        return sky * sky + light.Sun * sun * 0.3f;
    }

    static float WoodGrain(Vector3 p)
    {
        float ring = MathF.Sin(p.Z * 9 + MathF.Sin(p.X * 0.9f) * 1.6f + MathF.Sin(p.X * 3.1f + p.Z) * 0.3f);
        return 0.82f + 0.14f * ring + 0.06f * MathF.Sin(p.Z * 57 + p.X * 2);
    }

    // Few rays leave grain in the shadows. Neighbours that show the same face of the same thing share their light.
    // The second round looks further and, as the grain is faint by then, can tell the edge of a shadow from it.
    static Vector4[] Smooth(Vector4[] pixels, Vector4[] seen, int width, int height, int step, float keepShadows)
    {
        var result = new Vector4[pixels.Length];
        Parallel.For(0, height, y =>
        {
            for (int x = 0; x < width; x++)
            {
                Vector4 own = seen[y * width + x], light = pixels[y * width + x], sum = Vector4.Zero;
                float weights = 0;
                for (int j = -2; j <= 2; j++)
                    for (int i = -2; i <= 2; i++)
                    {
                        (int atX, int atY) = (x + i * step, y + j * step);
                        if (atX < 0 || atY < 0 || atX >= width || atY >= height) continue;
                        Vector4 other = pixels[atY * width + atX], difference = seen[atY * width + atX] - own, shade = other - light;
                        float weight = 1 / (1 + 4000 * Vector4.Dot(difference, difference) + keepShadows * Vector4.Dot(shade, shade));
                        sum += other * weight;
                        weights += weight;
                    }
                result[y * width + x] = sum / weights;
            }
        });
        return result;
    }

    // The eye of an old lens: lamps bleed a little, shadows are cool, lights warm, corners dark.
    static SKBitmap Develop(Vector4[] pixels, float[] opacities, int width, int height)
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Span<uint> target = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        Vector3[] bloom = Bloom(pixels, width, height);
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                int i = y * width + x;
                Vector3 color = new Vector3(pixels[i].X, pixels[i].Y, pixels[i].Z)
                    + Between(bloom, (width + 3) / 4, (height + 3) / 4, x / 4f - 0.375f, y / 4f - 0.375f) * 0.55f;
                float brightest = MathF.Max(color.X, MathF.Max(color.Y, color.Z));
                Vector3 each = new(Curve(color.X), Curve(color.Y), Curve(color.Z));
                Vector3 whole = brightest > 1e-5f ? color * (Curve(brightest) / brightest) : Vector3.Zero;
                color = Vector3.SquareRoot(Vector3.Max(Vector3.Zero, Vector3.Lerp(whole, each, 0.45f)));
                float luma = Vector3.Dot(color, new(0.3f, 0.59f, 0.11f));
                color *= Vector3.Lerp(new(0.965f, 0.985f, 1.05f), new(1.03f, 1, 0.955f), luma);
                color = Vector3.Clamp(Vector3.Lerp(new(luma), color, 1.16f), Vector3.Zero, Vector3.One);   // as crisp as the board in the window
                color = Vector3.Lerp(color, color * color * (new Vector3(3) - 2 * color), 0.35f);
                float cornerX = x / (float)width * 2 - 1, cornerY = y / (float)height * 2 - 1;
                color *= 1 - 0.16f * MathF.Pow(cornerX * cornerX + cornerY * cornerY, 1.2f) / 2;
                color = Vector3.Clamp(color, Vector3.Zero, Vector3.One);
                target[i] = MeshVertex.Pack(color.X, color.Y, color.Z, opacities[i]);
            }
        return bitmap;
    }

    // The glow is kept at a quarter of the size; read between its points or it shows as squares.
    static Vector3 Between(Vector3[] small, int width, int height, float x, float y)
    {
        (x, y) = (Math.Clamp(x, 0, width - 1.001f), Math.Clamp(y, 0, height - 1.001f));
        int i = (int)y * width + (int)x;
        float dx = x - (int)x, dy = y - (int)y;
        return Vector3.Lerp(Vector3.Lerp(small[i], small[i + 1], dx), Vector3.Lerp(small[i + width], small[i + width + 1], dx), dy);
    }

    static float Curve(float x) => (2.51f * x * x + 0.03f * x) / (2.43f * x * x + 0.59f * x + 0.14f);

    static Vector3[] Bloom(Vector4[] pixels, int width, int height)
    {
        int w = (width + 3) / 4, h = (height + 3) / 4;
        var small = new Vector3[w * h];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                Vector4 pixel = pixels[y * width + x];
                small[(y / 4) * w + x / 4] += new Vector3(pixel.X, pixel.Y, pixel.Z) * MathF.Min(1, pixel.W) / 16;
            }
        int radius = Math.Max(2, h / 36);
        for (int round = 0; round < 3; round++) small = Smear(Smear(small, w, h, radius, 1, 0), w, h, radius, 0, 1);
        return small;
    }

    static Vector3[] Smear(Vector3[] source, int width, int height, int radius, int stepX, int stepY)
    {
        var result = new Vector3[source.Length];
        for (int y = 0; y < height; y++)
            for (int x = 0; x < width; x++)
            {
                Vector3 sum = Vector3.Zero;
                for (int k = -radius; k <= radius; k++)
                    sum += source[Math.Clamp(y + k * stepY, 0, height - 1) * width + Math.Clamp(x + k * stepX, 0, width - 1)];
                result[y * width + x] = sum / (2 * radius + 1);
            }
        return result;
    }

    static float Spread(int index, float step) => (0.5f + index * step) % 1;

    // Directions that fill the ball evenly, whatever run of them one takes.
    static readonly Vector3[] ball = [.. Enumerable.Range(0, 50).Select(i =>
    {
        float z = Spread(i, 0.7548777f) * 2 - 1, angle = Spread(i, 0.5698403f) * MathF.Tau, wide = MathF.Sqrt(1 - z * z);
        return new Vector3(wide * MathF.Cos(angle), wide * MathF.Sin(angle), z);
    })];
}
