/*
 * Computes a square wood texture on the processor and uploads it with its smaller versions. Rows
 * are worked out in parallel: a row first finds its plank and that plank's tone, shift and joint,
 * then its pixels combine rings, fibres and dark gaps into one brightness. The random table behind
 * it is filled once before the loop and only read afterwards, so the rows can share it.
 */
using Microsoft.Xna.Framework.Graphics;

namespace Velmor.Engine.Desktop;

/// <summary>The planks of frame and table: a texture that can be laid side by side, in brightnesses round a half.</summary>
static class WoodGrain
{
    const int Size = 512, Planks = 5;

    public static Texture2D Make(GraphicsDevice device)
    {
        var noise = new Noise();
        var pixels = new uint[Size * Size];
        Parallel.For(0, Size, y =>
        {
            // Row 102 gives 510 / 512, plank 0; row 103 gives 515 / 512, plank 1, with across at
            // about 0.006.
            int plank = y * Planks / Size;
            float across = y * Planks / (float)Size - plank, v = y / (float)Size;
            float tone = 0.86f + 0.26f * noise.At(plank, 77), shift = noise.At(plank, 13) * 500;
            int end = (int)(noise.At(plank, 5) * Size);
            // Distance to the nearer long edge in half pixels, a plank being 102.4 pixels high:
            // about 1.2 for row 103, which darkens it to 0.65.
            float seam = MathF.Min(across, 1 - across) * 1024 / Planks;
            for (int x = 0; x < Size; x++)
            {
                float u = x / (float)Size;
                float warp = noise.Smooth(u * 6 + shift, v * 9, 6, 9) * 1.6f + noise.Smooth(u * 16, v * 24, 16, 24) * 0.4f;
                // The shift is the same throughout a plank, so the rings break off only at a seam,
                // also where the texture repeats downwards.
                float ring = 0.5f + 0.5f * MathF.Sin((v * Planks * 17 + warp * 5.5f + shift) * 2.1f);
                // Far more cells across the plank than along it, 420 to 20, stretch the noise into
                // thin streaks.
                float fibres = 0.14f * noise.Smooth(u * 20, v * 420, 20, 420) + 0.10f * noise.Smooth(u * 60 + shift, v * 900, 60, 900);
                float light = tone * (0.74f + 0.17f * ring + fibres);
                if (seam < 2.2f) light *= 0.35f + 0.25f * seam;
                if (Math.Abs(x - end) < 1) light *= 0.5f;
                // Before this the light can reach 1.12 * 1.15, about 1.29; halved it stays below 1
                // and nothing is clipped.
                light *= 0.5f;
                pixels[y * Size + x] = MeshVertex.Pack(light * 1.02f, light * 0.985f, light * 0.95f, 1);
            }
        });
        byte[] bytes = System.Runtime.InteropServices.MemoryMarshal.AsBytes<uint>(pixels).ToArray();
        return TextureUpload.Whole(device, PicturePixels.WithSmallerVersions(bytes, Size, Size));
    }

    sealed class Noise
    {
        readonly float[] values = new float[4096];

        public Noise()
        {
            // A fixed seed, so the planks look the same at every start.
            var chance = new Random(5);
            for (int i = 0; i < values.Length; i++) values[i] = (float)chance.NextDouble();
        }

        /// <summary>
        /// The sum is taken before the mask, which drops the sign and so keeps the index within 0
        /// to 4095.
        /// </summary>
        public float At(int x, int y) => values[(x * 374761 + y * 668265 + (x ^ y) * 1274 & 0x7FFFFFFF) % 4096];

        /// <summary>Repeats after the given numbers of cells.</summary>
        public float Smooth(float x, float y, int width, int height)
        {
            int left = (int)MathF.Floor(x), top = (int)MathF.Floor(y);
            float fx = x - left, fy = y - top;
            fx = fx * fx * (3 - 2 * fx);
            fy = fy * fy * (3 - 2 * fy);
            // The right and lower neighbours wrap too: with a width of 6, cell 5 blends into cell
            // 0, and the edges meet.
            int x0 = Wrap(left, width), x1 = Wrap(left + 1, width), y0 = Wrap(top, height), y1 = Wrap(top + 1, height);
            float above = At(x0, y0) + (At(x1, y0) - At(x0, y0)) * fx, below = At(x0, y1) + (At(x1, y1) - At(x0, y1)) * fx;
            return above + (below - above) * fy;
        }

        /// <summary>
        /// The remainder of a negative number is negative in C#, hence the second step: -1 with
        /// size 6 becomes 5.
        /// </summary>
        static int Wrap(int value, int size) => (value % size + size) % size;
    }
}
