/*
 * Draws each good or marker into the MeshBuilder that the caller hands over, and returns nothing.
 * Paint sets the finish for the shapes after it, so a Paint and its shapes must stay in order.
 * Barrel, ingots and crate are built up from y 0, while heart, shield, cog and star are outlines
 * that Relief gives a depth. Star gets its outline from Round, and the monument in Structures
 * borrows Star as well.
 */
namespace Velmor.Content.Models.Pieces;

/// <summary>The four resources as they lie on a hex, and the markers that fly when something is gained or paid.</summary>
static class Goods
{
    /// <summary>
    /// Lathe takes pairs of radius and height. The hoops reach radius 0.087 around a body of 0.084,
    /// so they stay visible as rims.
    /// </summary>
    public static void Oil(MeshBuilder m)
    {
        m.Paint("#2a2b33", 0.7f);
        m.Lathe(12, (0.072f, 0), (0.084f, 0.05f), (0.084f, 0.12f), (0.072f, 0.17f));
        m.Paint("#d98a2b", 0.6f);
        m.Lathe(12, (0.085f, 0.042f), (0.087f, 0.05f), (0.085f, 0.058f));
        m.Lathe(12, (0.085f, 0.112f), (0.087f, 0.12f), (0.085f, 0.128f));
        m.Paint("#e08a2c", 0.3f);
        m.Cylinder(8, 0.03f, 0.03f, 0.172f, 0.184f);
    }

    public static void Metal(MeshBuilder m)
    {
        m.Paint("#b9c6cf", 1);
        void Ingot(float x, float y, float z, float turn) => m.At(x, y, z, () => m.Box(0, 0, 0, 0.16f, 0.05f, 0.075f, 0.74f), turn);
        Ingot(0, 0, -0.045f, 0.05f);
        Ingot(0, 0, 0.05f, -0.04f);
        // A box rises from its y, so 0.05 puts this ingot on top of the two others, which are 0.05
        // high. Nearly a quarter turn lays it across both.
        Ingot(0, 0.05f, 0, MathF.PI / 2 - 0.1f);
    }

    public static void Food(MeshBuilder m)
    {
        m.Paint("#a5713c");
        m.Box(0, 0, 0, 0.19f, 0.075f, 0.14f, 1.12f);
        m.Paint("#7b5027");
        m.Box(0, 0.022f, 0, 0.203f, 0.012f, 0.152f);
        string[] fruit = ["#d63c2f", "#e9a92b", "#7fae3a", "#d63c2f", "#e9a92b", "#d63c2f"];
        for (int i = 0; i < fruit.Length; i++)
        {
            m.Paint(fruit[i], 0.35f);
            // The remainder picks the column and the whole division the row: i = 4 gives x 0 and z
            // 0.032. Six fruits fill three columns and two rows; a seventh would start a row at z
            // 0.096, beyond the crate's edge.
            m.Ball(new(-0.06f + i % 3 * 0.06f, 0.092f, -0.032f + i / 3 * 0.064f), 0.034f, 1);
        }
        m.Paint("#f0cf6a");
        m.Ball(new(0, 0.125f, 0), 0.033f);
    }

    public static void Wood(MeshBuilder m)
    {
        // Centres of a pile of three, two and one. Neighbours lie 0.084 apart and a log is 0.082
        // thick, so they almost touch. The quarter turn about X sends the log's height along z,
        // and the shift of -0.10 then centres its length of 0.2.
        foreach ((float x, float y) in new[] { (-0.084f, 0.04f), (0, 0.04f), (0.084f, 0.04f), (-0.042f, 0.112f), (0.042f, 0.112f), (0, 0.184f) })
            m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(x, y, -0.10f), () =>
            {
                m.Paint("#7a4f2d");
                m.Cylinder(8, 0.041f, 0.041f, 0, 0.2f);
                m.Paint("#e6c48c");
                m.Cylinder(8, 0.034f, 0.032f, 0.2f, 0.203f);
            });
    }

    /// <summary>
    /// The turn stands the coin on its edge, and the shift of half its thickness, 0.016, centres it
    /// on z 0. The raised middle ends at height 0.037, so it shows on the front only.
    /// </summary>
    public static void Coin(MeshBuilder m) => m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0, -0.016f), () =>
    {
        m.Paint("#d99a3e", 0.95f);
        m.Lathe(20, (0.105f, 0), (0.115f, 0.006f), (0.115f, 0.026f), (0.105f, 0.032f));
        m.Paint("#b87a2a", 0.9f);
        m.Cylinder(6, 0.06f, 0.055f, 0.03f, 0.037f);
    });

    /// <summary>A heart, for the good name that a player has.</summary>
    public static void Popularity(MeshBuilder m)
    {
        m.Paint("#d9403a", 0.5f);
        m.Relief([.. Enumerable.Range(0, 28).Select(i =>
        {
            float t = i * MathF.Tau / 28;
            // The factor 0.115 scales both coordinates. At t = 0 the notch lies at y 5/16 of it,
            // about 0.036, and at half a turn the point lies at -17/16, about -0.122.
            return new Vector2(MathF.Pow(MathF.Sin(t), 3), (13 * MathF.Cos(t) - 5 * MathF.Cos(2 * t) - 2 * MathF.Cos(3 * t) - MathF.Cos(4 * t)) / 16) * 0.115f;
        })], 0.05f);
    }

    /// <summary>A bolt on a shield.</summary>
    public static void Power(MeshBuilder m)
    {
        m.Paint("#46618a", 0.6f);
        m.Relief([
            new(0, -0.13f), new(0.075f, -0.07f), new(0.1f, 0.03f), new(0.095f, 0.11f), new(0, 0.13f), new(-0.095f, 0.11f),
            new(-0.1f, 0.03f), new(-0.075f, -0.07f),
        ], 0.035f);
        m.Paint("#ffce54", 0.4f, 0.3f);
        m.At(0, 0, 0.008f,
            () => m.Relief([new(-0.012f, -0.085f), new(0.05f, 0.02f), new(0.012f, 0.02f), new(0.02f, 0.09f), new(-0.045f, -0.005f), new(-0.008f, -0.005f)],
                0.035f));
    }

    public static void CombatCard(MeshBuilder m)
    {
        m.Paint("#f6ead0", 0.2f);
        m.Box(0, -0.11f, 0, 0.15f, 0.22f, 0.012f, 1, 0.004f);
        m.Paint("#2f6f78", 0.3f);
        // Smaller than the card but 0.003 deeper, so the coloured field stands out of both faces
        // and leaves a pale border.
        m.Box(0, -0.095f, 0, 0.125f, 0.19f, 0.015f);
        m.Paint("#ffe08a", 0.5f);
        m.Relief(Star(0.045f), 0.02f);
    }

    public static void Recruit(MeshBuilder m)
    {
        m.Paint("#7a5634");
        m.Lathe(14, (0.085f, 0), (0.085f, 0.03f), (0.075f, 0.04f));
        m.Paint("#e8b04a", 0.6f);
        m.Lathe(10, (0.05f, 0.04f), (0.055f, 0.09f), (0.03f, 0.14f), (0.02f, 0.15f));
        m.Ball(new(0, 0.18f, 0), 0.042f, 1);
    }

    /// <summary>A cog: an ability that has been unlocked.</summary>
    public static void Skill(MeshBuilder m)
    {
        m.Paint("#8fa0ab", 0.9f);
        // Of every four points two lie far out and two near, so 32 points make eight teeth. The
        // number of points must stay a multiple of four.
        m.Relief(Round(32, i => i % 4 < 2 ? 0.125f : 0.095f), 0.04f);
        m.Paint("#c98a3c", 0.9f);
        m.At(0, 0, 0.01f, () => m.Relief(Round(16, _ => 0.05f), 0.04f));
    }

    public static void StarMarker(MeshBuilder m)
    {
        m.Paint("#ffcb45", 0.7f, 0.15f);
        m.Relief(Star(0.13f), 0.045f);
    }

    /// <summary>A round sign with a question on it, where people wait by the road.</summary>
    public static void Encounter(MeshBuilder m)
    {
        m.Paint("#3b2a20", 0.3f);
        m.Lathe(14, (0.075f, 0), (0.075f, 0.02f), (0.066f, 0.03f));
        m.Paint("#7a5634");
        m.Bar(new(0, 0.02f, 0), new(0, 0.2f, 0), 0.016f, 0.014f);
        m.Paint("#2f8f6b", 0.45f);
        m.At(0, 0.30f, 0, () => m.Relief(Round(20, _ => 0.125f), 0.05f));
        m.Paint("#fff3d8", 0, 0.25f);
        // The sign is read from both sides. For the back, the mark is turned half round before it
        // is moved, so that it is not mirrored; 0.028 is just over half of the disc's depth.
        foreach (int side in new[] { 1, -1 })
            m.At(Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI) * Matrix4x4.CreateTranslation(0, 0.30f, side * 0.028f), () =>
            {
                m.Limb(0.014f, 0.014f, 5, new(-0.04f, 0.035f, 0), new(-0.022f, 0.066f, 0), new(0.018f, 0.066f, 0),
                    new(0.038f, 0.035f, 0), new(0.006f, -0.002f, 0), new(0, -0.035f, 0));
                m.Ball(new(0, -0.068f, 0), 0.017f);
            });
    }

    /// <summary>
    /// Even points are tips and odd ones notches, which makes five tips with the first straight up.
    /// </summary>
    public static Vector2[] Star(float radius) => Round(10, i => i % 2 == 0 ? radius : radius * 0.45f);

    /// <summary>
    /// Starts at the top and goes towards +x, asking for a radius at each index. The first point is
    /// not repeated at the end.
    /// </summary>
    public static Vector2[] Round(int points, Func<int, float> radius) =>
        [.. Enumerable.Range(0, points).Select(i => new Vector2(MathF.Sin(i * MathF.Tau / points), MathF.Cos(i * MathF.Tau / points)) * radius(i))];
}
