/*
 * Draws single plants and stones as extension methods of MeshBuilder, for the landscapes to place.
 * Pine and LeafTree draw around a local origin and let At move, turn and scale them, while
 * BareTree and Stone add x and z to their points themselves. The two that use At leave Uneven and
 * Sway at 0, so a caller with its own Uneven has to set it again.
 */
namespace Velmor.Content.Models.Board;

/// <summary>Trees and what grows between them.</summary>
static class Plants
{
    public static readonly string[] Pines = ["#2f6b34", "#3b7d38", "#28603a", "#4a8a3a"];

    public static void Pine(this MeshBuilder m, float x, float z, float size, Vector3 green, bool snow = false) => m.At(x, 0, z, () =>
    {
        m.Paint("#5a3a22");
        m.Cylinder(5, 0.035f, 0.03f, 0, 0.1f);
        // Set after the trunk, so that only the crown gets it.
        m.Sway = 1;
        (float Foot, float Radius, float Height)[] tiers = [(0.07f, 0.145f, 0.20f), (0.19f, 0.115f, 0.18f), (0.30f, 0.08f, 0.19f)];
        for (int i = 0; i < tiers.Length; i++)
        {
            (float foot, float radius, float height) = tiers[i];
            m.Paint(MeshBuilder.Shade(green, 0.86f + i * 0.14f));
            m.Uneven = 0.06f;
            m.Cylinder(7, radius, 0, foot, foot + height, i * 0.4f);
            if (!snow || i == 0) continue;
            m.Paint("#f8fbfc");
            // At 0.47 of its height a tier has 0.53 of its radius left, so 0.55 puts the snow just
            // outside the green.
            m.Cylinder(7, radius * 0.55f, 0, foot + height * 0.47f, foot + height + 0.012f, i * 0.4f);
        }
        m.Uneven = m.Sway = 0;
    }, m.Between(0, 6), size);

    public static void LeafTree(this MeshBuilder m, float x, float z, float size, Vector3 leaves) => m.At(x, 0, z, () =>
    {
        m.Paint("#6b4529");
        m.Cylinder(5, 0.03f, 0.024f, 0, 0.16f);
        m.Sway = 1;
        m.Uneven = 0.07f;
        m.Paint(leaves);
        m.Ball(new(0, 0.25f, 0), new(0.13f, 0.14f, 0.13f), 0.12f);
        m.Paint(MeshBuilder.Shade(leaves, 1.15f));
        m.Ball(new(0.05f, 0.34f, 0.03f), new(0.085f), 0.12f);
        m.Uneven = m.Sway = 0;
    }, m.Between(0, 6), size);

    public static void BareTree(this MeshBuilder m, float x, float z)
    {
        m.Paint("#6d5a4e");
        m.Bar(new(x, 0, z), new(x + 0.01f, 0.24f, z), 0.018f, 0.009f, 4);
        m.Bar(new(x, 0.12f, z), new(x + 0.08f, 0.24f, z + 0.02f), 0.010f, 0.004f, 3);
        m.Bar(new(x, 0.15f, z), new(x - 0.07f, 0.27f, z - 0.02f), 0.010f, 0.004f, 3);
    }

    public static void Stone(this MeshBuilder m, float x, float z, Vector3 rock)
    {
        m.Paint(MeshBuilder.Shade(rock, m.Between(0.8f, 1.1f)));
        // The centre is only 0.02 high and the upright radius at least 0.03, so the stone sits in
        // the ground.
        m.Ball(new(x, 0.02f, z), new(m.Between(0.04f, 0.08f), m.Between(0.03f, 0.07f), m.Between(0.04f, 0.08f)), 0.2f);
    }
}
