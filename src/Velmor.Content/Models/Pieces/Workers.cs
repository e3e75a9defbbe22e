/*
 * Builds a faction's worker on its plinth into the MeshBuilder it is given. Build is the way in:
 * it lays the plinth, moves up to its top, adds the body, then picks one private method by faction
 * for arms, head, hat and tool. These methods return nothing and keep no state; they only add
 * shapes to the builder. A Paint call colours the shapes that follow it, so moving a shape past a
 * Paint changes its colour.
 */
using Velmor.GameLogic;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Models.Pieces;

/// <summary>Workers are small on the board, so they are built thick: a large head, one strong colour, one tool that stands out.</summary>
static class Workers
{
    public static void Build(MeshBuilder m, FactionLook look)
    {
        m.Plinth(look, 0.125f);
        // Inside this block y = 0 is the top of the plinth, so the methods below can give heights
        // from the worker's feet.
        m.At(0, Plinths.Height, 0, () =>
        {
            // These two wear a skirt in place of legs; Body draws one or the other, not both.
            bool skirt = look.Faction is Faction.Raruda or Faction.Dovida;
            Body(m, look, skirt);
            switch (look.Faction)
            {
                case Faction.Dezevez: Clockmaker(m, look); break;
                case Faction.Raruda: Gardener(m, look); break;
                case Faction.Rovuzu: Rower(m, look); break;
                case Faction.Dudaror: Stoker(m, look); break;
                case Faction.Dovida: Dyer(m, look); break;
                case Faction.Varuza: Porter(m, look); break;
                // Any faction without a case of its own ends here, so a new one appears as a miner
                // until it gets a case.
                default: Miner(m, look); break;
            }
        });
    }

    static void Body(MeshBuilder m, FactionLook look, bool skirt)
    {
        if (skirt)
        {
            m.Paint(look.Dark(), 0.15f);
            // The skirt reaches up to 0.12 while the torso starts at 0.085, so they overlap by
            // 0.035 and no gap shows at the waist.
            m.Cylinder(8, 0.088f, 0.055f, 0, 0.12f);
        }
        else m.Legs(look.Faction == Faction.Dezevez ? "#6a6270" : "#4a3a34", "#2a2320", 0.034f, 0.10f, 0.028f);
        m.Paint(look.Color(), 0.2f);
        m.Lathe(8, (0.066f, 0.085f), (0.072f, 0.15f), (0.062f, 0.215f), (0.036f, 0.238f));
        m.Paint(look.Accent());
        m.Lathe(8, (0.0635f, 0.196f), (0.046f, 0.230f));
    }

    /// <summary>
    /// Callers give only the hands; shoulders are fixed at x = ±0.062 and the elbows are worked
    /// out. Stoker, Dyer and Porter pass the same skin here and to Head, so hands and face match:
    /// change both together.
    /// </summary>
    static void Arms(MeshBuilder m, FactionLook look, Vector3 right, Vector3 left, string skin = "#e2aa80")
    {
        // The elbow lies 55% of the way from shoulder to hand, then goes 0.02 outwards and 0.015
        // down so that the arm bends. For the Clockmaker's right hand (0.10, 0.20, 0.07) it comes
        // to about (0.103, 0.187, 0.039). The other arm pushes towards negative x.
        m.Arm(look.Color(), new(0.062f, 0.205f, 0), Vector3.Lerp(new(0.062f, 0.205f, 0), right, 0.55f) + new Vector3(0.02f, -0.015f, 0), right, 0.021f, skin);
        m.Arm(look.Color(), new(-0.062f, 0.205f, 0), Vector3.Lerp(new(-0.062f, 0.205f, 0), left, 0.55f) + new Vector3(-0.02f, -0.015f, 0), left, 0.021f, skin);
    }

    // A round hat and a spanner.
    static void Clockmaker(MeshBuilder m, FactionLook look)
    {
        Arms(m, look, new(0.10f, 0.20f, 0.07f), new(-0.09f, 0.12f, 0.05f));
        m.Head(0.275f, "#8a7a66", size: 0.86f);
        m.Paint("#3a3140", 0.4f);
        m.Lathe(10, (0.062f, 0.293f), (0.061f, 0.300f), (0.043f, 0.303f), (0.040f, 0.335f), (0.02f, 0.348f));
        m.Paint("#c98a3c", 0.9f);
        m.Bar(new(0.10f, 0.12f, 0.085f), new(0.10f, 0.31f, 0.07f), 0.011f, 0.013f);
        // The spanner's jaws start at 0.30, just below the shaft's end at 0.31, so they join it.
        // For side 1 the jaw runs outwards from x = 0.112 to 0.124, and the other side mirrors it
        // about 0.10.
        foreach (int side in People.Sides) m.Bar(new(0.10f + side * 0.012f, 0.30f, 0.07f), new(0.10f + side * 0.024f, 0.36f, 0.065f), 0.012f, 0.008f, 4);
    }

    // A straw hat and a rake.
    static void Gardener(MeshBuilder m, FactionLook look)
    {
        Arms(m, look, new(0.095f, 0.17f, 0.07f), new(-0.085f, 0.13f, 0.06f));
        m.Head(0.275f, "#a5622c", size: 0.86f);
        m.Paint("#e8c25a");
        m.Lathe(12, (0.095f, 0.290f), (0.092f, 0.297f), (0.046f, 0.305f), (0.036f, 0.338f), (0.015f, 0.346f));
        // Closes the brim from below. The ring repeats the lathe's 12 sides, radius 0.095 and
        // height 0.290; change them together or the edges part.
        m.Cap(Ring(12, 0.095f, 0.290f), up: false);
        m.Paint("#7a5634");
        m.Bar(new(0.10f, 0, 0.09f), new(0.10f, 0.37f, 0.055f), 0.0095f, 0.0095f, 5);
        m.Box(0.10f, 0.365f, 0.055f, 0.13f, 0.016f, 0.016f);
        // Tines stand at x = 0.046, 0.073, 0.100, 0.127 and 0.154: evenly about the pole at 0.10
        // and within the crossbar, which is 0.13 wide.
        for (int i = 0; i < 5; i++) m.Box(0.046f + i * 0.027f, 0.378f, 0.055f, 0.008f, 0.038f, 0.008f);
    }

    // A knitted cap and an oar.
    static void Rower(MeshBuilder m, FactionLook look)
    {
        Arms(m, look, new(0.09f, 0.19f, 0.075f), new(-0.095f, 0.12f, 0.04f));
        m.Head(0.275f, "#d9a441", "#d99a70", 0.88f);
        m.Paint("#d9583b", 0.1f);
        m.Lathe(9, (0.048f, 0.283f), (0.047f, 0.30f), (0.03f, 0.332f), (0.008f, 0.342f));
        m.Paint("#f6ead0");
        // The band is a little wider than the cap (0.050 against 0.048), so it lies outside the
        // wool and stays visible.
        m.Lathe(9, (0.050f, 0.280f), (0.050f, 0.295f));
        m.Ball(new(0, 0.35f, 0), 0.014f);
        m.Paint("#a5713c", 0.2f);
        m.Bar(new(0.095f, 0, 0.09f), new(0.10f, 0.33f, 0.06f), 0.010f, 0.010f, 5);
        m.Paint(look.Color(), 0.3f);
        // The blade's outline reaches 0.065 below its centre, so its lower edge is at 0.385 -
        // 0.065 = 0.32 and covers the top 0.01 of the shaft, which ends at 0.33.
        m.At(new Vector3(0.10f, 0.385f, 0.057f),
            () => m.Relief([new(-0.03f, -0.065f), new(0.03f, -0.065f), new(0.036f, 0.03f), new(0.02f, 0.065f), new(-0.02f, 0.065f), new(-0.036f, 0.03f)],
                0.014f));
    }

    // A helmet with a neck guard and a broad shovel.
    static void Stoker(MeshBuilder m, FactionLook look)
    {
        Arms(m, look, new(0.09f, 0.16f, 0.08f), new(-0.07f, 0.12f, 0.085f), "#d99a70");
        m.Paint("#7a4a2a", 0.3f);
        m.Box(0, 0.06f, 0.066f, 0.085f, 0.13f, 0.014f, 0.85f);
        m.Head(0.275f, "#3a1f16", "#d99a70", 0.88f);
        m.Paint(look.Dark(), 0.6f);
        m.Lathe(10, (0.066f, 0.283f), (0.064f, 0.291f), (0.050f, 0.297f), (0.040f, 0.328f), (0.014f, 0.342f));
        m.Paint("#7a5634");
        m.Bar(new(0.09f, 0.06f, 0.10f), new(0.10f, 0.30f, 0.055f), 0.0095f, 0.0095f, 5);
        m.Paint("#8c949a", 0.8f);
        // The rotation stands before the translation, so the blade tips about its own centre and
        // follows the lean of the shaft. Its lower edge lands near y = 0.30, z = 0.054, where the
        // shaft ends; swapping the factors would swing the blade away from it.
        m.At(Matrix4x4.CreateRotationX(-0.15f) * Matrix4x4.CreateTranslation(0.102f, 0.345f, 0.047f),
            () => m.Relief([new(-0.042f, -0.045f), new(0.042f, -0.045f), new(0.042f, 0.03f), new(0, 0.058f), new(-0.042f, 0.03f)], 0.014f));
    }

    // A headscarf and two buckets of colour on a yoke.
    static void Dyer(MeshBuilder m, FactionLook look)
    {
        Arms(m, look, new(0.10f, 0.175f, 0.03f), new(-0.10f, 0.175f, 0.03f), "#c98f6a");
        m.Head(0.275f, "#2b2024", "#c98f6a", 0.86f);
        m.Paint(look.Accent(), 0.1f);
        m.Lathe(9, (0.047f, 0.285f), (0.044f, 0.305f), (0.022f, 0.325f));
        m.Ball(new(0, 0.29f, -0.045f), 0.02f);
        m.Paint("#7a5634");
        m.Limb(0.010f, 0.010f, 5, new(-0.155f, 0.222f, -0.01f), new(-0.06f, 0.238f, -0.02f), new(0.06f, 0.238f, -0.02f), new(0.155f, 0.222f, -0.01f));
        // Heights here count from the bucket's bottom at 0.09. The cord therefore ends at 0.09 +
        // 0.135 = 0.225, close to the yoke's tip at 0.222, and hangs down to the rim at 0.15.
        foreach (int side in People.Sides)
            m.At(side * 0.148f, 0.09f, 0, () =>
            {
                m.Paint("#2b2320");
                m.Bar(new(0, 0.135f, 0), new(0, 0.06f, 0), 0.003f, 0.003f, 3);
                m.Paint("#a5713c");
                m.Lathe(8, (0.026f, 0), (0.036f, 0.06f));
                m.Paint(side > 0 ? "#7a2fa8" : "#2f8fb8", 0.9f);
                // The dye's radius of 0.030 fits inside the bucket, about 0.035 wide at that
                // height, and its top stands 0.003 above the rim so that the colour can be seen.
                m.Cylinder(8, 0.030f, 0.030f, 0.055f, 0.063f);
            });
    }

    // A flat cap and a sack that is nearly as big as its porter.
    static void Porter(MeshBuilder m, FactionLook look)
    {
        // The right hand is higher than the shoulder, 0.255 against 0.205, because it holds the
        // sack that lies on the back.
        Arms(m, look, new(0.07f, 0.255f, 0.01f), new(-0.10f, 0.13f, 0.05f), "#b57a52");
        m.Head(0.27f, "#2b2024", "#b57a52", 0.86f);
        m.Paint("#3a3140", 0.1f);
        m.Lathe(9, (0.044f, 0.283f), (0.060f, 0.300f), (0.052f, 0.313f));
        m.Box(0, 0.284f, 0.044f, 0.056f, 0.008f, 0.034f);
        m.Paint("#5c4a6a");
        // Uneven belongs to the builder and not to one shape, so it is set for the sack alone and
        // put back to 0 before the knot is drawn.
        m.Uneven = 0.06f;
        m.Ball(new(0.03f, 0.235f, -0.095f), new Vector3(0.085f, 0.115f, 0.07f), 0.07f, 1);
        m.Uneven = 0;
        m.Ball(new(0.045f, 0.345f, -0.07f), 0.022f);
        m.Paint("#f6ead0");
        m.Bar(new(0.042f, 0.325f, -0.073f), new(0.045f, 0.338f, -0.071f), 0.026f, 0.026f);
    }

    // A helmet with a lamp and a pick over the shoulder.
    static void Miner(MeshBuilder m, FactionLook look)
    {
        Arms(m, look, new(0.085f, 0.185f, 0.075f), new(-0.09f, 0.12f, 0.05f));
        m.Head(0.275f, "#1f1a1c", size: 0.88f);
        m.Paint("#e9a92b", 0.5f);
        m.Lathe(10, (0.060f, 0.286f), (0.058f, 0.293f), (0.046f, 0.297f), (0.034f, 0.328f), (0.01f, 0.338f));
        m.Paint("#fff0c0", 0, 1);
        m.Ball(new(0, 0.306f, 0.048f), 0.013f);
        m.Paint("#8a6136");
        m.Bar(new(0.085f, 0.08f, 0.10f), new(0.095f, 0.35f, 0.03f), 0.010f, 0.010f, 5);
        m.Paint("#c9cfd2", 0.8f);
        // Both halves of the pick's head meet at the handle's top (0.095, 0.35, 0.03). The radii
        // are swapped in the second call so that the thick ends, 0.016, join there and the points
        // face outwards, 0.09 to either side. Move all three points together.
        m.Limb(0.005f, 0.016f, 4, new(0.005f, 0.318f, 0.03f), new(0.095f, 0.35f, 0.03f));
        m.Limb(0.016f, 0.005f, 4, new(0.095f, 0.35f, 0.03f), new(0.185f, 0.318f, 0.03f));
    }
}
