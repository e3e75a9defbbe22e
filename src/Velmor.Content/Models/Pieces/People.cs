/*
 * Adds limbs, heads, a flag pole and a lantern to a MeshBuilder as extension methods, so that a
 * figure can be put together by calls on the builder. The methods keep nothing themselves, but
 * they leave their last paint set on the builder. Sides serves the walkers too, for whatever comes
 * in a mirrored pair.
 */
namespace Velmor.Content.Models.Pieces;

/// <summary>Parts that people are put together from. A person stands on y 0, is about 0.5 high and looks towards the player.</summary>
static class People
{
    /// <summary>
    /// Factors for x, left first. Only the reference is readonly; writing to an element would
    /// change whatever loops over it.
    /// </summary>
    public static readonly int[] Sides = [-1, 1];

    /// <summary>
    /// The legs lean inwards to 0.86 of the distance between the feet. Boots are 1.75 times the
    /// thickness wide, so apart must grow along with thickness.
    /// </summary>
    public static void Legs(this MeshBuilder m, string trousers, string boots, float apart = 0.042f, float height = 0.13f, float thickness = 0.029f)
    {
        foreach (int side in Sides)
        {
            m.Paint(trousers);
            m.Bar(new(side * apart, 0, 0.01f), new(side * apart * 0.86f, height, 0), thickness, thickness * 0.92f);
            m.Paint(boots, 0.2f);
            m.Box(side * apart, 0, 0.026f, thickness * 1.75f, 0.03f, 0.088f, 0.95f, 0.006f);
        }
    }

    /// <param name="shoulder">where the arm begins on the right side; the left one is mirrored by the caller</param>
    public static void Arm(this MeshBuilder m, Vector3 sleeve, Vector3 shoulder, Vector3 elbow, Vector3 hand, float thickness = 0.026f, string skin = "#e2aa80")
    {
        // Both bars have the same radius at the elbow, so the sleeve bends without a step.
        m.Paint(sleeve, 0.15f);
        m.Ball(shoulder, thickness * 1.25f);
        m.Bar(shoulder, elbow, thickness, thickness * 0.85f);
        m.Bar(elbow, hand, thickness * 0.85f, thickness * 0.72f);
        m.Paint(skin);
        m.Ball(hand, thickness * 0.82f);
    }

    public static void Head(this MeshBuilder m, float y, string hair, string skin = "#e2aa80", float size = 1)
    {
        m.Paint(skin);
        m.Ball(new(0, y, 0.004f), new Vector3(0.050f, 0.056f, 0.050f) * size, 0, 1);
        m.Ball(new(0, y - 0.006f * size, 0.053f * size), new Vector3(0.009f, 0.012f, 0.012f) * size);
        m.Paint(hair);
        // Hair is a second ball, moved up and back. Its front ends about 0.02 behind the face at
        // size 1, which leaves the face free.
        m.Ball(new(0, y + 0.010f * size, -0.014f * size), new Vector3(0.053f, 0.053f, 0.047f) * size, 0, 1);
        m.Paint("#2b2024");
        foreach (int side in Sides) m.Ball(new(side * 0.019f * size, y + 0.004f * size, 0.048f * size), 0.008f * size);
        m.Paint("#6a2a24");
        m.Ball(new(0, y - 0.027f * size, 0.044f * size), new Vector3(0.016f, 0.0055f, 0.008f) * size);
    }

    /// <summary>The faction's flag on a pole that stands on the ground.</summary>
    public static void Standard(this MeshBuilder m, FactionLook look, float x, float z, float height = 0.80f)
    {
        m.Paint("#6b4a2e");
        // Figures stand on the plinth at y 0, so the pole has to begin at -Plinths.Height to reach
        // the ground.
        m.Bar(new(x, -Plinths.Height, z), new(x, height, z), 0.0115f, 0.009f);
        m.Paint("#d2964a", 0.9f);
        m.Ball(new(x, height + 0.015f, z), new Vector3(0.02f, 0.028f, 0.02f));
        Board.Landmarks.Flag(m, look, new(x + 0.01f, height - 0.015f, z), 0.27f, 0.18f);
    }

    /// <summary>
    /// Everything hangs down from top, to 0.095 below it at size 1.
    /// </summary>
    public static void Lantern(this MeshBuilder m, Vector3 top, float size = 1) => m.At(top, () =>
    {
        m.Paint("#2b2320", 0.3f);
        m.Bar(new(0, 0, 0), new(0, -0.03f, 0), 0.004f, 0.004f, 4);
        m.Cylinder(6, 0.026f, 0.008f, -0.05f, -0.031f);
        m.Cylinder(6, 0.024f, 0.024f, -0.095f, -0.085f);
        m.Paint("#ffb84a", 0, 1);
        m.Cylinder(6, 0.018f, 0.018f, -0.085f, -0.05f);
    }, 0, size);
}
