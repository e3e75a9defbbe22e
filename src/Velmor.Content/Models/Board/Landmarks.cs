/*
 * Builds the models of the board's named places out of simple shapes, written into a MeshBuilder
 * that the caller passes in. Factory and Capital lay a six-sided plinth and set a building on it
 * through At, and Tunnel stands straight on its hex. Works, Chimney, Rails and Keep draw in the
 * local coordinates of the At call around them. Paint, Uneven and Waves are settings of the
 * builder that hold for the shapes that follow, so each is set before its shapes and put back
 * before others are drawn.
 */
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Models.Board;

/// <summary>The places that have a name: the factory, the seven capitals, and the mouths of the tunnels.</summary>
static class Landmarks
{
    /// <param name="open">leaves the yard before the works free for visitors</param>
    public static void Factory(MeshBuilder m, bool open)
    {
        m.Uneven = 0.05f;
        m.Paint("#6a605b");
        m.Cylinder(6, 0.86f, 0.80f, 0, 0.06f);
        m.Uneven = 0;
        Vector3 brick = Hex("#8f3f2e");
        // The open form moves the works 0.44 back, shrinks them to 0.72 and leaves out the rails,
        // which would lie across the yard at z 0.41 to 0.51.
        if (open) m.At(0, 0.06f, -0.44f, () => Works(m, brick), 0, 0.72f);
        else m.At(0, 0.06f, 0, () =>
        {
            Works(m, brick);
            Rails(m);
        });
    }

    static void Works(MeshBuilder m, Vector3 brick)
    {
        m.Paint(brick);
        // The hall spans x -0.48 to 0.38 and z -0.36 to 0.20. Roof, windows, door and pipe below
        // are placed by these edges, so they have to move with it.
        m.Box(-0.05f, 0, -0.08f, 0.86f, 0.30f, 0.56f);
        for (int i = 0; i < 4; i++)
        {
            // Four bays of 0.215 fill the hall's width of 0.86 exactly. Each has an upright pane
            // at its left edge and a slope that falls from there to the next bay, which gives the
            // sawtooth outline.
            float x = -0.48f + i * 0.215f;
            Vector3 a = new(x, 0.30f, 0.20f), b = new(x + 0.215f, 0.30f, 0.20f), c = new(x, 0.47f, 0.20f), back = new(0, 0, -0.56f);
            m.Paint("#3f4a52");
            m.Quad(b, b + back, c + back, c);
            m.Paint("#f2b45c", 0, 0.55f);
            m.Quad(a + back, a, c, c + back);
            m.Paint(brick);
            m.Triangle(a, b, c);
            m.Triangle(b + back, a + back, c + back);
        }
        for (int i = 0; i < 5; i++)
        {
            m.Paint("#ff9a2e", 0, 0.95f);
            // The panes reach from z 0.201 to 0.209, just in front of the wall at 0.20, so that
            // the two surfaces don't coincide.
            m.Box(-0.40f + i * 0.15f, 0.09f, 0.205f, 0.07f, 0.11f, 0.008f);
            m.Paint("#5a2a20");
            m.Box(-0.40f + i * 0.15f, 0.07f, 0.205f, 0.09f, 0.018f, 0.016f);
        }
        m.Paint("#3a3230");
        m.Box(0.28f, 0, 0.21f, 0.17f, 0.2f, 0.02f);
        m.Paint("#ff6a12", 0, 1);
        m.Box(0.28f, 0, 0.222f, 0.12f, 0.16f, 0.01f);
        foreach ((float x, float z, float height) in new[] { (0.44f, -0.30f, 1.15f), (0.22f, -0.42f, 1.35f), (-0.38f, -0.44f, 1.0f) })
            m.At(x, 0, z, () => Chimney(m, height, Shade(brick, 0.92f)));
        m.Paint("#7f8a8f", 0.7f);
        m.At(0.58f, 0, 0.14f, () =>
        {
            m.Cylinder(12, 0.13f, 0.13f, 0, 0.24f);
            m.Cylinder(12, 0.13f, 0.04f, 0.24f, 0.30f);
        });
        m.Paint("#b07a3a", 0.8f);
        // The pipe ends at x 0.36, 0.02 inside the hall's wall, so no gap shows where they meet.
        m.Bar(new(0.58f, 0.12f, 0.14f), new(0.36f, 0.12f, 0.05f), 0.022f, 0.022f);
    }

    static void Chimney(MeshBuilder m, float height, Vector3 brick)
    {
        m.Paint(brick);
        m.Cylinder(10, 0.105f, 0.07f, 0, height);
        m.Paint("#e9d6b4");
        // The shaft narrows from 0.105 to 0.07 and is about 0.080 wide at 0.72 of its height. The
        // band's 0.083 keeps it just outside the shaft.
        m.Cylinder(10, 0.083f, 0.081f, height * 0.72f, height * 0.79f);
        m.Paint("#332b2a");
        m.Cylinder(10, 0.088f, 0.088f, height, height + 0.05f);
        m.Paint("#ff8a2a", 0, 1);
        // This disc ends 0.008 above the closed top of the collar, otherwise the collar would
        // cover it.
        m.Cylinder(10, 0.062f, 0.05f, height + 0.04f, height + 0.058f);
        m.Paint("#efe6da");
        m.Uneven = 0.02f;
        float y = height + 0.14f;
        for (int i = 0; i < 4; i++)
        {
            // The puffs grow from 0.07 to 0.154 while their drift in x grows with the square of i:
            // 0.02, 0.042, 0.108, 0.218. The smoke therefore bends away more the higher it gets.
            // The two largest are divided once to look rounder.
            float size = 0.07f + i * 0.028f;
            m.Ball(new(i * i * 0.022f + 0.02f, y, -i * 0.02f), new(size, size * 0.85f, size), 0.08f, i > 1 ? 1 : 0);
            y += size * 1.35f;
        }
        m.Uneven = 0;
    }

    static void Rails(MeshBuilder m)
    {
        m.Paint("#4a3a30");
        for (int i = 0; i < 7; i++) m.Box(-0.48f + i * 0.13f, 0, 0.46f, 0.05f, 0.012f, 0.17f);
        m.Paint("#9aa0a3", 0.8f);
        // The rails start at 0.012, the height of the sleepers, and so rest on top of them.
        m.Box(-0.09f, 0.012f, 0.41f, 0.94f, 0.014f, 0.014f);
        m.Box(-0.09f, 0.012f, 0.51f, 0.94f, 0.014f, 0.014f);
        m.Paint("#3d4e57");
        m.Box(-0.2f, 0.04f, 0.46f, 0.22f, 0.09f, 0.13f, 1.15f);
        m.Paint("#2a2625");
        // The load is centred on the wagon's upper edge at 0.13, so its lower half is hidden
        // inside.
        m.Ball(new(-0.2f, 0.13f, 0.46f), new(0.1f, 0.04f, 0.06f), 0.2f);
    }

    public static void Capital(MeshBuilder m, FactionLook look)
    {
        Vector3 color = Hex(look.Color);
        // This faction's own colour is a light cream, close to the usual stone, so its capital
        // gets darker stone to stand out from.
        bool pale = look.Faction == GameLogic.Faction.Dezevez;
        m.Uneven = 0.04f;
        m.Paint(pale ? "#8d8172" : "#cfc0a2");
        m.Cylinder(6, 0.82f, 0.76f, 0, 0.07f);
        m.Uneven = 0;
        m.Paint(color, 0.3f);
        // The coloured disc is covered again by the next one, which is narrower and 0.007 higher.
        // What stays visible is a rim between radius 0.65 and 0.735.
        m.Cylinder(6, 0.745f, 0.735f, 0.06f, 0.085f);
        m.Paint(pale ? "#8d8172" : "#cfc0a2");
        m.Cylinder(6, 0.655f, 0.65f, 0.07f, 0.092f);
        m.At(0, 0.09f, -0.40f, () => Keep(m, look, color, pale), 0, 0.8f);
        m.At(0, 0.085f, 0.34f, () =>
        {
            m.Paint(pale ? "#4a4038" : "#f6efdf");
            m.Cylinder(24, 0.20f, 0.195f, 0, 0.022f);
            m.Paint(color, 0.3f);
            // The slab has no underside, so it starts 0.002 below the top of the disc. The longest
            // emblem reaches 1.25 * 0.145 = 0.18, inside the disc's 0.195.
            m.Slab(look.Emblem(0.145f), 0.02f, 0.045f, 0.008f);
        });
    }

    static void Keep(MeshBuilder m, FactionLook look, Vector3 color, bool pale)
    {
        m.Uneven = 0.04f;
        m.Paint(pale ? "#9a8d7b" : "#dccdae");
        m.Box(0, 0, 0, 0.44f, 0.34f, 0.34f, 0.94f);
        m.Uneven = 0;
        m.Paint(color);
        // Both rings start at the front left and run counter-clockwise from above, with the same
        // number of points, as Loft needs to pair them and to face the roof outwards.
        Vector3[] eaves = [new(-0.25f, 0.34f, 0.20f), new(0.25f, 0.34f, 0.20f), new(0.25f, 0.34f, -0.20f), new(-0.25f, 0.34f, -0.20f)];
        Vector3[] ridge = [new(-0.12f, 0.52f, 0.03f), new(0.12f, 0.52f, 0.03f), new(0.12f, 0.52f, -0.03f), new(-0.12f, 0.52f, -0.03f)];
        m.Loft(eaves, ridge);
        m.Cap(ridge);
        // The eaves stand out beyond the walls, so the roof has to be closed from below as well.
        m.Cap(eaves, up: false);
        m.Paint("#4a3527");
        m.Box(0, 0, 0.172f, 0.1f, 0.15f, 0.012f);
        m.Paint("#ff9f2e", 0, 0.9f);
        m.Box(-0.13f, 0.16f, 0.168f, 0.045f, 0.07f, 0.01f);
        m.Box(0.13f, 0.16f, 0.168f, 0.045f, 0.07f, 0.01f);
        foreach (int side in new[] { -1, 1 })
            m.At(side * 0.34f, 0, 0.04f, () =>
            {
                m.Uneven = 0.04f;
                m.Paint(pale ? "#93866f" : "#d6c6a5");
                m.Cylinder(8, 0.105f, 0.09f, 0, 0.42f);
                m.Uneven = 0;
                m.Paint(color);
                m.Cylinder(8, 0.125f, 0, 0.42f, 0.66f);
                m.Paint("#ff9f2e", 0, 0.9f);
                m.Box(0, 0.25f, 0.094f, 0.03f, 0.06f, 0.01f);
            });
        m.Paint("#5b4030");
        m.Bar(new(0, 0.5f, 0), new(0, 1.05f, 0), 0.014f, 0.01f, 5);
        m.Flag(look, new(0.01f, 1.03f, 0), 0.36f, 0.24f);
    }

    /// <summary>A waving flag with the emblem on both sides, its upper corner at the pole.</summary>
    public static void Flag(this MeshBuilder m, FactionLook look, Vector3 at, float width, float height)
    {
        const int strips = 5;
        // Maps a place on the cloth, 0 to 1 from the pole and from the top, to a point. The
        // sideways swing is multiplied by along, so the edge at the pole stays straight.
        Vector3 Cloth(float along, float down) => at + new Vector3(along * width, -down * height - along * 0.02f, MathF.Sin(along * 5) * 0.03f * along);
        // Gives 0 at the pole and 1 at the free end: in a flag 0.36 wide, a corner 0.18 from the
        // pole gets 0.5. It is cleared at the end, or later shapes would get it too.
        m.Waves = corner => (corner.X - at.X) / width;
        m.Paint(look.Color);
        for (int i = 0; i < strips; i++)
        {
            float a = i / (float)strips, b = (i + 1) / (float)strips;
            m.Quad(Cloth(a, 1), Cloth(b, 1), Cloth(b, 0), Cloth(a, 0));
            // The same strip with its corners in the opposite order, so that the cloth also has a
            // face towards the back.
            m.Quad(Cloth(a, 0), Cloth(b, 0), Cloth(b, 1), Cloth(a, 1));
        }
        Vector2[] emblem = look.Emblem(height * 0.29f);
        m.Paint(look.Accent);
        foreach (int side in new[] { 1, -1 })
        {
            // The emblem's Y points towards the player, which is down on an upright flag, hence
            // the minus. It stays flat while the cloth bends, so it is held 0.018 away on either
            // side.
            Vector3 On(Vector2 p) => Cloth(0.48f, 0.5f) + new Vector3(p.X, -p.Y, side * 0.018f);
            for (int i = 0; i < emblem.Length; i++)
            {
                Vector3 a = On(emblem[i]), b = On(emblem[(i + 1) % emblem.Length]), centre = On(Vector2.Zero);
                if (side > 0) m.Triangle(centre, a, b);
                else m.Triangle(centre, b, a);
            }
        }
        m.Waves = null;
    }

    /// <summary>A tunnel mouth at the left front of its hex, with rails that lead into the dark.</summary>
    public static void Tunnel(MeshBuilder m) => m.At(-0.56f, 0, 0.42f, () =>
    {
        const int stones = 7;
        // Angle 0 is the left foot of the arch, half a turn is the right foot, and the centre lies
        // 0.07 above the ground.
        Vector3 Arch(float angle, float radius, float z) => new(-MathF.Cos(angle) * radius, 0.07f + MathF.Sin(angle) * radius, z);
        m.Uneven = 0.06f;
        m.Paint("#7d8a4a");
        m.Ball(new(0, 0, -0.10f), new(0.25f, 0.25f, 0.19f), 0.06f, 1);
        m.Paint("#d8cdb6");
        for (int i = 0; i < stones; i++)
        {
            float a = MathF.PI * i / stones, b = MathF.PI * (i + 1) / stones;
            m.Quad(Arch(a, 0.115f, 0.10f), Arch(b, 0.115f, 0.10f), Arch(b, 0.175f, 0.10f), Arch(a, 0.175f, 0.10f));
            m.Quad(Arch(a, 0.175f, 0.10f), Arch(b, 0.175f, 0.10f), Arch(b, 0.175f, -0.05f), Arch(a, 0.175f, -0.05f));
        }
        m.Uneven = 0;
        // The posts cover 0.115 to 0.175 on each side, the same radii as the arch stones, and
        // carry them down to the ground.
        m.Box(-0.145f, 0, 0.06f, 0.06f, 0.075f, 0.09f);
        m.Box(0.145f, 0, 0.06f, 0.06f, 0.075f, 0.09f);
        m.Paint("#1a1516");
        var middle = new Vector3(0, 0.07f, 0.085f);
        // The dark filling lies 0.015 behind the front of the stones, and its radius is 0.003
        // larger than the opening, so its edge is hidden. The quad below fills the part between
        // the posts.
        for (int i = 0; i < stones; i++) m.Triangle(middle, Arch(MathF.PI * (i + 1) / stones, 0.118f, 0.085f), Arch(MathF.PI * i / stones, 0.118f, 0.085f));
        m.Quad(new(-0.118f, 0, 0.085f), new(0.118f, 0, 0.085f), new(0.118f, 0.07f, 0.085f), new(-0.118f, 0.07f, 0.085f));
        m.Paint("#5a4030");
        for (int i = 0; i < 3; i++) m.Box(0, 0.028f, 0.13f + i * 0.06f, 0.16f, 0.01f, 0.025f);
        m.Paint("#a7adb0", 0.8f);
        // The rails begin at z 0.08, just behind the dark surface at 0.085, and so seem to run on
        // into the tunnel.
        m.Box(-0.05f, 0.036f, 0.18f, 0.012f, 0.012f, 0.2f);
        m.Box(0.05f, 0.036f, 0.18f, 0.012f, 0.012f, 0.2f);
        m.Paint("#ffbe55", 0, 1);
        m.Box(0, 0.235f, 0.105f, 0.035f, 0.035f, 0.02f);
    }, -0.35f, 0.92f);
}
