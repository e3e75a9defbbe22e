namespace Velmor.Engine.Desktop;

/// <summary>The sign of the game for task bars: a hexagonal piece of land with a peak, framed in brass.</summary>
static class WindowIcon
{
    public const int Size = 64;
    const float Room = 1.1f;

    /// <summary>Red, green, blue and opacity of each pixel, top row first.</summary>
    public static byte[] Draw()
    {
        var pixels = new byte[Size * Size * 4];
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                Vector4 sum = default;
                for (int part = 0; part < 16; part++)   // sixteen looks at each pixel make smooth edges
                    sum += At(((x + (part % 4 + 0.5f) / 4) / Size * 2 - 1) * Room, (1 - (y + (part / 4 + 0.5f) / 4) / Size * 2) * Room);
                int at = (y * Size + x) * 4;
                float cover = MathF.Max(sum.W, 0.001f);
                pixels[at] = (byte)(sum.X / cover);
                pixels[at + 1] = (byte)(sum.Y / cover);
                pixels[at + 2] = (byte)(sum.Z / cover);
                pixels[at + 3] = (byte)(sum.W / 16 * 255);
            }
        return pixels;
    }

    static Vector4 At(float x, float y)
    {
        float away = MathF.Max(MathF.Abs(x), MathF.Abs(x) / 2 + MathF.Abs(y) * 0.8660254f) / 0.8660254f;
        if (away > 1.08f) return default;
        if (away > 0.98f) return Of(74, 47, 31);
        if (away > 0.84f) return Of(240, 198, 124);
        float peak = 0.62f - MathF.Abs(x + 0.05f) * 1.5f, hill = 0.12f - MathF.Abs(x - 0.42f) * 1.2f;
        if (y < peak && y > -0.3f) return y > 0.22f + MathF.Abs(x * 7 % 0.3f) * 0.6f ? Of(247, 246, 240) : x < -0.05f ? Of(160, 134, 116) : Of(118, 97, 83);
        if (y < hill && y > -0.3f) return Of(139, 116, 100);
        return y > -0.3f ? Of(84, 168, 198) : Of(93, 138, 60);
    }

    static Vector4 Of(float r, float g, float b) => new(r, g, b, 1);
}
