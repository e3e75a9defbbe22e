/*
 * Builds small hand props out of the primitives of the MeshBuilder that the caller passes in. A
 * method returns nothing: it sets a surface with Paint, and the shapes added after that take it
 * until the next Paint, so the order of the calls matters. Shapes that need their own place or
 * turn are added inside At, which runs the given action in a moved frame. Handle is the shared
 * start of the hammer, spoon and axe, and the class keeps no state between calls.
 */
using Velmor.Content.Models;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>What people hold: the origin is the hand, Z points away from them.</summary>
static class Tools
{
    /// <summary>
    /// The ends get z as height times lean, so the bar runs straight through the hand at the
    /// origin. With down 0.05, up 0.12 and lean 0.4 it goes from (0, -0.05, -0.02) to (0, 0.12,
    /// 0.048). The brown paint stays set afterwards, so a caller that wants another material for
    /// the head must call Paint itself.
    /// </summary>
    static void Handle(MeshBuilder m, float down, float up, float lean = 0.3f, float thickness = 0.010f)
    {
        m.Paint("#9a6a3a");
        m.Bar(new(0, -down, -down * lean), new(0, up, up * lean), thickness, thickness, 5);
    }

    public static void Hammer(MeshBuilder m)
    {
        Handle(m, 0.05f, 0.12f, 0.4f);
        m.Paint("#6f7a80", 0.8f);
        // Placed by hand to suit the lean: at height 0.10 the handle has z 0.04, close to the 0.05
        // used here. A new lean or length means moving the head as well.
        m.Box(0, 0.10f, 0.05f, 0.045f, 0.045f, 0.10f);
    }

    public static void Spoon(MeshBuilder m)
    {
        Handle(m, 0.06f, 0.16f, 0.4f, 0.012f);
        // Lies on the handle's own line, as 0.20 * 0.4 = 0.08, a little beyond its end at 0.16.
        // Without a Paint of its own the ball keeps the handle's wood.
        m.Ball(new(0, 0.20f, 0.08f), new Vector3(0.035f, 0.045f, 0.018f), 0, 1);
    }

    public static void Ladle(MeshBuilder m)
    {
        m.Paint("#8fa0ab", 0.9f);
        m.Bar(new(0, 0.05f, -0.02f), new(0.01f, -0.03f, 0.12f), 0.008f, 0.008f, 5);
        // The profile pairs are radius and height. The cup's bottom is at y -0.05 and the stem
        // ends 0.02 above it and 0.02 from the axis, where the wall has already widened to about
        // 0.028, so the two join without a gap.
        m.At(0.01f, -0.05f, 0.14f, () => m.Lathe(8, (0.015f, 0), (0.034f, 0.03f)));
    }

    public static void Bowl(MeshBuilder m)
    {
        m.Paint("#a5713c");
        m.At(-0.06f, 0, 0.02f, () => m.Lathe(9, (0.025f, -0.01f), (0.055f, 0.035f)));
        m.Paint("#e0a04a", 0.4f);
        // The filling must fit the wall: at height 0.028 the bowl is about 0.050 wide from its
        // axis, just more than the 0.048 used here, and the top at 0.037 stands slightly over the
        // rim at 0.035.
        m.At(-0.06f, 0, 0.02f, () => m.Cylinder(9, 0.048f, 0.048f, 0.028f, 0.037f));
    }

    public static void Mug(MeshBuilder m)
    {
        m.Paint("#c98a3c", 0.8f);
        m.Lathe(8, (0.028f, -0.02f), (0.032f, 0.05f));
        m.Paint("#f6efdd");
        m.Ball(new(0, 0.055f, 0), new Vector3(0.033f, 0.018f, 0.033f), 0.08f);
    }

    public static void Brush(MeshBuilder m)
    {
        m.Paint("#9a6a3a");
        m.Bar(new(0, -0.02f, -0.05f), new(0, 0.03f, 0.10f), 0.006f, 0.008f, 5);
        m.Paint("#c8322b", 0.3f);
        // Starts exactly where the stick ends, so both points have to move together.
        m.Bar(new(0, 0.03f, 0.10f), new(0, 0.04f, 0.14f), 0.012f, 0.005f, 5);
    }

    /// <summary>A long pole with a flame, for street lamps.</summary>
    public static void Lighter(MeshBuilder m)
    {
        m.Paint("#7a5634");
        m.Bar(new(-0.02f, -0.30f, -0.04f), new(0.02f, 0.42f, 0.06f), 0.009f, 0.007f, 5);
        m.Paint("#ffb03a", 0, 1);
        // The second radius is zero, which makes the cylinder a cone, and its foot stands on the
        // upper end of the pole.
        m.At(0.02f, 0.42f, 0.06f, () => m.Cylinder(5, 0.018f, 0, 0, 0.055f));
    }

    public static void Match(MeshBuilder m)
    {
        m.Paint("#e6c48c");
        m.Bar(new(-0.03f, -0.01f, 0), new(-0.03f, 0.05f, 0.03f), 0.006f, 0.005f, 4);
        m.Paint("#ffa52e", 0, 1);
        m.At(-0.03f, 0.05f, 0.03f, () => m.Lathe(6, (0.008f, 0), (0.02f, 0.02f), (0.002f, 0.065f)));
    }

    public static void Spade(MeshBuilder m)
    {
        m.Paint("#7a5634");
        m.Bar(new(-0.03f, 0.16f, -0.04f), new(0, -0.16f, 0.05f), 0.010f, 0.010f, 5);
        m.Paint("#7f8a90", 0.8f);
        // The pole moves away from the holder as it goes down, reaching z 0.05 at its foot, so the
        // blade sits at 0.06 to carry on that slope.
        m.Box(0, -0.25f, 0.06f, 0.085f, 0.11f, 0.014f, 1.05f);
    }

    public static void Axe(MeshBuilder m)
    {
        Handle(m, 0.08f, 0.18f, 0.3f);
        m.Paint("#8f9aa0", 0.8f);
        // The outline widens from 0.05 at the handle to 0.10 at the cutting edge. It is drawn
        // flat, and the quarter turn in radians sets it across that plane.
        m.At(0, 0.16f, 0.08f, () => m.Relief([new(0, 0.025f), new(-0.075f, 0.05f), new(-0.075f, -0.05f), new(0, -0.025f)], 0.02f), MathF.PI / 2);
    }

    public static void Bread(MeshBuilder m)
    {
        m.Paint("#c98a4a", 0.1f);
        m.Ball(new(-0.04f, 0.02f, 0.02f), new Vector3(0.06f, 0.035f, 0.035f), 0.04f, 1);
    }

    public static void Ham(MeshBuilder m)
    {
        m.Paint("#c8604a", 0.3f);
        m.Ball(new(-0.05f, 0.03f, 0.02f), new Vector3(0.065f, 0.045f, 0.045f), 0.04f, 1);
        m.Paint("#f6efdd");
        // The bone starts at x 0, inside the meat, so no gap shows between them.
        m.Bar(new(0, 0.035f, 0.02f), new(0.055f, 0.05f, 0.02f), 0.011f, 0.014f, 6);
    }

    public static void Pear(MeshBuilder m)
    {
        m.Paint("#d8b53a", 0.3f);
        m.Lathe(7, (0.018f, 0), (0.032f, 0.025f), (0.014f, 0.06f), (0.004f, 0.07f));
    }

    public static void Coin(MeshBuilder m)
    {
        m.Paint("#ffcb45", 0.9f, 0.2f);
        // The radius function ignores its argument, so the outline stays at 0.04 all round and 14
        // sets how smooth it looks.
        m.At(0, 0.045f, 0.01f, () => m.Relief(Models.Pieces.Goods.Round(14, _ => 0.04f), 0.012f));
    }

    /// <summary>
    /// Takes the combat card from the goods, so a change to that model shows in the hand too.
    /// </summary>
    public static void Card(MeshBuilder m) => m.At(0, 0.04f, 0.02f, () => Models.Pieces.Goods.CombatCard(m), 0.7f, 0.7f);

    public static void Letters(MeshBuilder m) => m.At(0, 0.02f, 0, () =>
    {
        for (int i = 0; i < 3; i++)
        {
            m.Paint(i == 1 ? "#e9d7ae" : "#f6efdd");
            // The turns are 0.35, 0 and -0.35, which fans the letters out. Rotation stands before
            // translation so that a letter turns about its own origin and is then moved. The step
            // of 0.012 in depth is twice the thickness, which keeps the sheets from cutting into
            // each other.
            m.At(Matrix4x4.CreateRotationZ(0.35f - i * 0.35f) * Matrix4x4.CreateTranslation(-0.05f, 0.05f, 0.02f + i * 0.012f),
                () => m.Box(0, -0.03f, 0, 0.11f, 0.075f, 0.006f));
        }
        m.Paint("#c8322b", 0.4f);
        // The seal lies in front of the last letter, whose z is 0.02 + 2 * 0.012 = 0.044. With
        // more letters it has to move forward too.
        m.Ball(new(-0.05f, 0.055f, 0.052f), new Vector3(0.014f, 0.014f, 0.005f));
    }, -0.9f, 1.2f);

    public static void Map(MeshBuilder m)
    {
        // The negative angle tips the top edge towards the holder. Sheet and mark share this
        // frame, so the mark stays on the paper however it is tilted.
        m.At(Matrix4x4.CreateRotationX(-0.5f) * Matrix4x4.CreateTranslation(-0.05f, 0.03f, 0.02f), () =>
        {
            m.Paint("#ecd9a8");
            m.Box(0, -0.06f, 0, 0.20f, 0.15f, 0.006f);
            m.Paint("#c8322b");
            // The two strokes run from (0.05, 0) to (0.01, 0.04) and from (0.01, 0) to (0.05,
            // 0.04), crossing at (0.03, 0.02).
            foreach (int side in new[] { -1, 1 }) m.Bar(new(0.03f - 0.02f * side, 0, 0.006f), new(0.03f + 0.02f * side, 0.04f, 0.006f), 0.005f, 0.005f, 4);
        });
    }

    public static void Sheet(MeshBuilder m)
    {
        m.Paint("#f6efdd");
        m.At(Matrix4x4.CreateRotationX(-0.6f) * Matrix4x4.CreateTranslation(-0.05f, 0.02f, 0.01f), () => m.Box(0, -0.03f, 0, 0.13f, 0.10f, 0.005f));
    }

    public static void Bouquet(MeshBuilder m)
    {
        m.Paint("#5f9436");
        m.At(-0.03f, -0.04f, 0.02f, () => m.Cylinder(6, 0.006f, 0.03f, 0, 0.06f));
        for (int i = 0; i < 6; i++)
        {
            m.Paint(i % 2 == 0 ? "#d9403a" : "#f2b705");
            // The first flower has radius zero and stands in the middle. The other five go round
            // it in steps of 1.26, about a fifth of a full turn, so another count needs another
            // step.
            m.Ball(new Vector3(-0.03f, 0.035f, 0.02f) + Around(i == 0 ? 0 : 0.027f, 0, i * 1.26f), 0.018f);
        }
    }

    public static void Slingshot(MeshBuilder m)
    {
        m.Paint("#7a4f2d");
        m.Bar(new(0, -0.03f, 0), new(0, 0.05f, 0), 0.011f, 0.010f, 5);
        foreach (int side in new[] { -1, 1 }) m.Bar(new(0, 0.05f, 0), new(side * 0.045f, 0.12f, 0), 0.009f, 0.008f, 5);
        m.Paint("#2a2320");
        // The band is tied just below the tips of the fork, and its middle point at z -0.06 is
        // drawn back towards the holder.
        m.Limb(0.004f, 0.004f, 3, new(-0.045f, 0.115f, 0), new(0, 0.09f, -0.06f), new(0.045f, 0.115f, 0));
    }

    public static void Baton(MeshBuilder m)
    {
        m.Paint("#f6efdd");
        m.Bar(new(0, -0.01f, 0), new(-0.05f, 0.12f, 0.03f), 0.006f, 0.004f, 4);
    }

    public static void Pliers(MeshBuilder m)
    {
        m.Paint("#9aa6ad", 0.9f);
        // Mirroring by side makes both arms cross near y 0.05, part again and meet at (0, 0.125,
        // 0.04), right below the ball they grip.
        foreach (int side in new[] { -1, 1 })
            m.Limb(0.009f, 0.007f, 5, new(side * 0.022f, -0.05f, 0), new(-side * 0.004f, 0.05f, 0.02f),
                new(side * 0.020f, 0.085f, 0.03f), new(0, 0.125f, 0.04f));
        m.Paint("#fffaf0", 0.4f);
        m.Ball(new(0, 0.145f, 0.045f), new Vector3(0.022f, 0.026f, 0.018f));
    }

    /// <summary>A fiddle under the chin; the hand holds the bow.</summary>
    public static void Fiddle(MeshBuilder m)
    {
        m.Paint("#a5502a", 0.6f);
        m.At(Matrix4x4.CreateRotationX(-1.1f) * Matrix4x4.CreateRotationY(-0.55f) * Matrix4x4.CreateTranslation(-0.10f, -0.02f, -0.02f), () =>
        {
            m.Relief([
                new(-0.04f, -0.07f), new(0.04f, -0.07f), new(0.045f, -0.03f), new(0.028f, 0), new(0.038f, 0.035f), new(0.015f, 0.06f),
                new(-0.015f, 0.06f), new(-0.038f, 0.035f), new(-0.028f, 0), new(-0.045f, -0.03f),
            ], 0.03f);
            m.Paint("#2a1a12");
            // The neck begins at 0.02, well inside the body that ends at 0.06, and uses the body's
            // frame so that they tilt as one.
            m.Bar(new(0, 0.02f, 0.015f), new(0, 0.15f, 0.01f), 0.010f, 0.008f, 5);
        });
        m.Paint("#f6efdd");
        // The bow is added outside the frame above and so keeps the hand's coordinates: turning
        // the fiddle doesn't move it.
        m.Bar(new(0.06f, 0.05f, -0.03f), new(-0.18f, 0.0f, 0.07f), 0.005f, 0.004f, 4);
    }

    /// <summary>The blade reaches sideways and down into the water.</summary>
    public static void Oar(MeshBuilder m)
    {
        m.Paint("#c9a36a");
        m.Bar(new(-0.10f, 0.06f, 0.02f), new(0.42f, -0.20f, 0.06f), 0.010f, 0.010f, 5);
        // Begins at x 0.40 on the shaft's own line and overlaps its last 0.02, which hides the
        // joint.
        m.Bar(new(0.40f, -0.19f, 0.06f), new(0.56f, -0.27f, 0.07f), 0.035f, 0.030f, 4);
    }
}
