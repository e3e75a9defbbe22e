/*
 * Builds mine, monument, armoury and mill, each as a pair of methods that draw around the same
 * origin. The Painted one makes the owner's part on PaintedFoot, the other one the rest on Foot.
 * Nothing but the numbers ties the two together, so a change of height or width in one has to be
 * checked against its partner.
 */
namespace Velmor.Content.Models.Pieces;

/// <summary>
/// The four structures. What takes the colour of the owner is a model of its own, white here and tinted by the game;
/// it fits over the plain rest.
/// </summary>
static class Structures
{
    static void Foot(MeshBuilder m)
    {
        m.Paint("#2e1d14", 0.3f);
        m.Lathe(12, (0.25f, 0), (0.25f, 0.02f), (0.24f, 0.03f));
        m.Paint("#c98a3c", 0.9f);
        m.Lathe(12, (0.235f, 0.03f), (0.235f, 0.042f));
    }

    /// <summary>
    /// Starts at 0.035, below the top of the brass ring, and is narrower than it, so the two join
    /// without a gap. The white paint set here stays in force for the shapes that callers add, so
    /// this call has to come first.
    /// </summary>
    static void PaintedFoot(MeshBuilder m)
    {
        m.Paint(Vector3.One, 0.4f);
        m.Lathe(12, (0.22f, 0.035f), (0.22f, 0.055f), (0.21f, 0.062f));
    }

    public static void MinePainted(MeshBuilder m)
    {
        PaintedFoot(m);
        // House takes its colours as arguments, so white is passed twice. Its base at 0.20 hides
        // the tops of the posts, which end at 0.21.
        m.At(0, 0.20f, 0.02f, () => m.House(0.24f, 0.04f, 0.2f, 0.1f, Vector3.One, Vector3.One, 0.015f));
    }

    public static void MonumentPainted(MeshBuilder m)
    {
        PaintedFoot(m);
        // Sits on the upper step, which ends at 0.13, and covers the foot of the pillar, which
        // begins at 0.155.
        m.Cylinder(4, 0.115f, 0.1f, 0.13f, 0.16f, MathF.PI / 4);
        // The lowest tips reach about 0.562, just above the brass cap that ends at 0.56.
        m.At(0, 0.635f, 0, () => m.Relief(Goods.Star(0.09f), 0.05f));
    }

    public static void ArmoryPainted(MeshBuilder m)
    {
        PaintedFoot(m);
        // The cones begin 0.005 below the tops of the towers and are wider, so they overhang them.
        foreach (int side in new[] { -1, 1 }) m.At(side * 0.13f, 0.28f, -0.02f, () => m.Cylinder(8, 0.08f, 0, 0, 0.14f));
        m.Box(0, 0.21f, 0, 0.23f, 0.035f, 0.2f, 1, 0.006f);
    }

    public static void MillPainted(MeshBuilder m)
    {
        PaintedFoot(m);
        // The tower ends at 0.05 + 0.32, exactly where this roof begins.
        m.At(0, 0.37f, 0, () => m.Cylinder(8, 0.12f, 0, 0, 0.14f));
    }

    public static void Mine(MeshBuilder m)
    {
        Foot(m);
        m.Uneven = 0.06f;
        m.Paint("#8b7464");
        m.Ball(new(0, 0.05f, -0.06f), new(0.19f, 0.17f, 0.13f), 0.08f, 1);
        // Only the hill is rough; the timber, rails and cart need straight edges.
        m.Uneven = 0;
        m.Paint("#6b4a2e");
        foreach (int side in new[] { -1, 1 }) m.Box(side * 0.085f, 0.05f, 0.09f, 0.03f, 0.16f, 0.03f);
        m.Paint("#17120f");
        m.Box(0, 0.055f, 0.075f, 0.14f, 0.145f, 0.02f);
        m.Paint("#ffbe55", 0, 1);
        m.Box(0, 0.172f, 0.095f, 0.03f, 0.026f, 0.02f);
        m.Paint("#a7adb0", 0.8f);
        foreach (int side in new[] { -1, 1 }) m.Box(side * 0.035f, 0.06f, 0.14f, 0.01f, 0.01f, 0.13f);
        m.Paint("#3d4e57", 0.4f);
        // A factor above 1 makes the cart wider at the top than at the bottom. It rides just over
        // the rails, which end at 0.07.
        m.Box(0.005f, 0.075f, 0.15f, 0.085f, 0.05f, 0.07f, 1.2f);
    }

    public static void Monument(MeshBuilder m)
    {
        Foot(m);
        m.Uneven = 0.03f;
        m.Paint("#d8ccb2");
        m.Box(0, 0.05f, 0, 0.24f, 0.04f, 0.24f, 0.92f);
        m.Box(0, 0.09f, 0, 0.18f, 0.04f, 0.18f, 0.92f);
        // The pillar ends at 0.155 + 0.38 = 0.535, where the brass cap starts.
        m.Box(0, 0.155f, 0, 0.11f, 0.38f, 0.11f, 0.62f);
        m.Uneven = 0;
        m.Paint("#c98a3c", 0.9f);
        m.Cylinder(4, 0.055f, 0.03f, 0.535f, 0.56f, MathF.PI / 4);
        m.Box(0, 0.26f, 0.047f, 0.05f, 0.07f, 0.008f);
    }

    public static void Armory(MeshBuilder m)
    {
        Foot(m);
        m.Uneven = 0.04f;
        m.Paint("#9d9184");
        m.Box(0, 0.05f, 0, 0.24f, 0.16f, 0.2f, 0.97f);
        foreach (int side in new[] { -1, 1 }) m.At(side * 0.13f, 0.05f, -0.02f, () => m.Cylinder(8, 0.065f, 0.06f, 0, 0.235f));
        m.Uneven = 0;
        m.Paint("#4a3527");
        m.Box(0, 0.055f, 0.098f, 0.085f, 0.1f, 0.012f);
        m.Paint("#3c4046", 0.6f);
        m.Bar(new(-0.06f, 0.265f, 0.06f), new(-0.07f, 0.29f, 0.2f), 0.024f, 0.02f, 8);
        m.Bar(new(0.06f, 0.265f, 0.06f), new(0.07f, 0.29f, 0.2f), 0.024f, 0.02f, 8);
        m.Paint("#ff9f2e", 0, 0.9f);
        foreach (int side in new[] { -1, 1 }) m.Box(side * 0.13f, 0.17f, 0.043f, 0.02f, 0.04f, 0.008f);
    }

    public static void Mill(MeshBuilder m)
    {
        Foot(m);
        m.Uneven = 0.03f;
        m.Paint("#f0e3c8");
        m.At(0, 0.05f, 0, () => m.Cylinder(8, 0.135f, 0.095f, 0, 0.32f));
        m.Uneven = 0;
        m.Paint("#6b4a33");
        m.Box(0, 0.055f, 0.125f, 0.055f, 0.09f, 0.012f);
        m.Paint("#ff9f2e", 0, 0.85f);
        m.Box(0, 0.22f, 0.108f, 0.035f, 0.04f, 0.01f);
        // The hub is moved into place outside Turning, so the sails are drawn around their own
        // origin and have their axis there.
        m.At(0, 0.355f, 0.125f, () => m.Turning(() =>
        {
            for (int i = 0; i < 4; i++)
                m.At(Matrix4x4.CreateRotationZ(0.35f + i * MathF.PI / 2), () =>
                {
                    m.Paint("#6a4a33");
                    m.Box(0, 0, 0, 0.016f, 0.26f, 0.012f);
                    m.Paint("#fbf4e2");
                    m.Box(0.034f, 0.07f, 0, 0.06f, 0.18f, 0.008f);
                });
            m.Paint("#c98a3c", 0.9f);
            m.Ball(Vector3.Zero, 0.022f);
        }));
    }
}
