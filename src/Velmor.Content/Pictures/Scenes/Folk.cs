/*
 * Builds a person from the ground up: a stump with bent legs, a skirt or two standing legs, then
 * an upper body that leans from the hips and carries clothes, arms, a held thing, head and hat.
 * The pose decides the arms, the lean, the stride and the nod, while look picks skin, hair,
 * clothing and small tilts. The parts sit in nested frames, so a hat follows the head, the head
 * follows the body, and the legs stay out of the lean. Heights are fixed numbers that fit each
 * other; size scales the finished figure.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Pieces;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>
/// None has no case in Wear and leaves the head bare; a new value does the same until it gets a
/// case there.
/// </summary>
enum Hat { None, Straw, Cap, Bowler, Scarf, Knitted, Helmet, Tall }

/// <summary>
/// A pose without its own arm in the switches of Person, Lean and Stride falls to their defaults,
/// as Rest does: hanging arms, nearly upright, feet almost level.
/// </summary>
enum Pose { Rest, Wave, Give, Point, Work, Fight, Play, Cheer, Think, Spread }

/// <summary>Ordinary people of Vendoria, as they are met on the road.</summary>
static class Folk
{
    static readonly string[] skins = ["#e2aa80", "#d99a70", "#c98f6a", "#b57a52", "#8a5a3c"];
    static readonly string[] hairs = ["#3a2418", "#7a3416", "#d8d2c4", "#2b2024", "#1d171a"];   // each unlike the skin of the same number

    /// <param name="look">turns skin and hair a little from one to the next</param>
    /// <param name="sits">on a stump of their own</param>
    /// <param name="holds">one of <see cref="Tools"/>, in the right hand</param>
    /// <param name="gaze">turns the head; to the person's left is more than 0</param>
    public static void Person(this MeshBuilder m, float x, float z, string coat, Hat hat = Hat.None, Pose pose = Pose.Rest, float turn = 0,
        int look = 0, float size = 1, bool skirt = false, bool sits = false, Action<MeshBuilder>? holds = null, float gaze = 0) =>
        m.At(x, 0, z, () =>
    {
        // look must not be negative, since the remainder would be too and the index would throw.
        // Skin and hair go round together every 5 and clothes every 3, so looks 0 and 5 share a
        // face but not an outfit.
        string skin = skins[look % skins.Length], hair = hairs[look % hairs.Length];
        Vector3 cloth = Hex(coat);
        // How far a sitting body sinks. The hips come from 0.14 down to 0.05, within the stump,
        // which is 0.085 high.
        float drop = sits ? 0.09f : 0;
        // Sitting goes before skirt: a sitting person gets bent legs even when skirt is set, and
        // skirt then changes nothing.
        if (sits)
        {
            m.Paint("#7a4f2d");
            m.Cylinder(8, 0.085f, 0.075f, 0, 0.085f);
            foreach (int side in People.Sides)
            {
                m.Paint("#4a3a34");
                // Hip, knee and ankle: the thigh runs forward almost level to z 0.11, then the
                // shin drops to the shoe.
                m.Limb(0.03f, 0.026f, 6, new(side * 0.04f, 0.13f, 0), new(side * 0.045f, 0.135f, 0.11f), new(side * 0.045f, 0.01f, 0.13f));
                m.Paint("#2a2320", 0.2f);
                m.Box(side * 0.045f, 0, 0.15f, 0.05f, 0.03f, 0.088f, 0.95f, 0.006f);
            }
        }
        else if (skirt)
        {
            m.Paint(Shade(cloth, 0.7f), 0.1f);
            m.Lathe(10, (0.128f, 0), (0.118f, 0.03f), (0.072f, 0.20f));
            m.Paint(Shade(cloth, 0.5f));
            // The hem is a hair wider than the skirt at the same height, so that it shows outside
            // it.
            m.Lathe(10, (0.130f, 0.004f), (0.124f, 0.022f));
        }
        else Stand(m, Stride(pose) * (look % 2 * 2 - 1));
        // The leftmost matrix works first: the hips at 0.14 move to the origin, the body leans
        // there, then it goes back up, less the drop. Without the first shift it would swing about
        // the feet and slide off the legs. A lean of 0.16 brings the shoulders, 0.19 above the
        // hips, about 0.03 forward.
        m.At(Matrix4x4.CreateTranslation(0, -0.14f, 0) * Matrix4x4.CreateRotationX(Lean(pose)) * Matrix4x4.CreateTranslation(0, 0.14f - drop, 0), () =>
        {
            m.Paint(cloth, 0.15f);
            // Over a skirt or on a stump the coat ends narrower. For a sitting person its lower
            // edge is raised by 0.054 to 0.164, which after the drop lies at 0.074, just below the
            // top of the stump.
            m.Lathe(10, (skirt || sits ? 0.080f : 0.100f, 0.11f + drop * 0.6f), (0.074f, 0.215f), (0.090f, 0.31f), (0.055f, 0.37f));
            Clothes(m, cloth, look);
            // Right is the +X side, in the frame of the leaning body. The elbows and hands below
            // are points in that same frame, so they need no correction for the lean.
            Vector3 right = new(0.088f, 0.33f, 0), left = new(-0.088f, 0.33f, 0);
            (Vector3 elbowR, Vector3 handR, Vector3 elbowL, Vector3 handL) = pose switch
            {
                Pose.Wave => (new Vector3(0.16f, 0.37f, 0.02f), new Vector3(0.17f, 0.50f, 0.04f),
                    new Vector3(-0.14f, 0.23f, 0.02f), new Vector3(-0.12f, 0.15f, 0.06f)),
                Pose.Give => (new Vector3(0.14f, 0.25f, 0.05f), new Vector3(0.08f, 0.26f, 0.17f),
                    new Vector3(-0.14f, 0.25f, 0.05f), new Vector3(-0.05f, 0.26f, 0.17f)),
                Pose.Point => (new Vector3(0.13f, 0.31f, 0.09f), new Vector3(0.10f, 0.33f, 0.20f),
                    new Vector3(-0.135f, 0.23f, 0.01f), new Vector3(-0.12f, 0.14f, 0.05f)),
                Pose.Work => (new Vector3(0.17f, 0.37f, 0.02f), new Vector3(0.15f, 0.47f, 0.10f),
                    new Vector3(-0.14f, 0.25f, 0.05f), new Vector3(-0.05f, 0.26f, 0.17f)),
                Pose.Play => (new Vector3(0.16f, 0.30f, 0.06f), new Vector3(0.05f, 0.38f, 0.15f),
                    new Vector3(-0.16f, 0.29f, 0.07f), new Vector3(-0.13f, 0.37f, 0.17f)),
                Pose.Spread => (new Vector3(0.18f, 0.34f, 0), new Vector3(0.28f, 0.35f, 0.01f),
                    new Vector3(-0.18f, 0.34f, 0), new Vector3(-0.28f, 0.35f, 0.01f)),
                Pose.Fight => (new Vector3(0.15f, 0.28f, 0.07f), new Vector3(0.08f, 0.37f, 0.15f),
                    new Vector3(-0.14f, 0.30f, 0.08f), new Vector3(-0.05f, 0.34f, 0.21f)),
                Pose.Cheer => (new Vector3(0.15f, 0.38f, 0), new Vector3(0.15f, 0.52f, 0.02f),
                    new Vector3(-0.15f, 0.38f, 0), new Vector3(-0.15f, 0.52f, 0.02f)),
                Pose.Think => (new Vector3(0.13f, 0.23f, 0.06f), new Vector3(0.035f, 0.38f, 0.085f),
                    new Vector3(-0.13f, 0.22f, 0.05f), new Vector3(0.03f, 0.24f, 0.11f)),
                _ => (new Vector3(0.135f, 0.23f, 0.01f), new Vector3(0.12f, 0.14f, 0.05f),
                    new Vector3(-0.135f, 0.23f, 0.01f), new Vector3(-0.12f, 0.14f, 0.05f)),
            };
            m.Arm(cloth, right, elbowR, handR, 0.025f, skin);
            m.Arm(cloth, left, elbowL, handL, 0.025f, skin);
            if (pose == Pose.Fight)
            {
                m.Paint("#a8442c", 0.4f);
                // The balls are wider than the arms and are centred on the hands, so they cover
                // them like gloves.
                foreach (Vector3 hand in (Vector3[])[handR, handL]) m.Ball(hand, 0.040f, 1);
            }
            // The thing is drawn with its origin in the hand on the +X side, and takes on the
            // body's lean and turn.
            if (holds != null) m.At(handR, () => holds(m));
            (float nod, float tilt) = pose switch
            {
                Pose.Work or Pose.Give => (0.10f, 0),
                Pose.Think => (0.08f, 0.14f),
                Pose.Cheer => (-0.22f, 0),
                Pose.Play => (0.12f, -0.22f),
                _ => (0, 0.05f * (look % 3 - 1)),
            };
            // The head turns about the neck at 0.39 in the same way as the body about the hips.
            // The hat is drawn inside this frame, so it stays on at any gaze or nod. In the plain
            // poses look tilts the head by -0.05, 0 or 0.05.
            m.At(Matrix4x4.CreateTranslation(0, -0.39f, 0) * Matrix4x4.CreateFromYawPitchRoll(gaze, nod, tilt) * Matrix4x4.CreateTranslation(0, 0.39f, 0), () =>
            {
                m.Head(0.435f, hair, skin);
                Wear(m, hat, Shade(cloth, 0.6f));
            });
        });
    }, turn, size);

    /// <summary>How far the upper body bends towards what the hands do.</summary>
    static float Lean(Pose pose) => pose switch
    {
        Pose.Work => 0.16f,
        Pose.Give => 0.11f,
        Pose.Fight => 0.17f,
        Pose.Point => 0.09f,
        Pose.Cheer => -0.07f,
        Pose.Spread => -0.05f,
        _ => 0.02f,
    };

    /// <summary>
    /// Half the distance between the feet from front to back: 0.055 sets them 0.11 apart.
    /// </summary>
    static float Stride(Pose pose) => pose switch { Pose.Work or Pose.Fight => 0.055f, Pose.Give or Pose.Point => 0.035f, _ => 0.012f };

    /// <summary>
    /// A negative stride is allowed and swaps the foot that is in front; Person flips the sign for
    /// every other look.
    /// </summary>
    static void Stand(MeshBuilder m, float stride)
    {
        foreach (int side in People.Sides)
        {
            float z = side * stride;
            m.Paint("#4a3a34");
            // Both legs end at height 0.14 and z 0, where the body has its pivot, so they meet the
            // coat at any lean.
            m.Bar(new(side * 0.046f, 0, z), new(side * 0.036f, 0.14f, 0), 0.029f, 0.030f);
            m.Paint("#2a2320", 0.2f);
            m.Box(side * 0.046f, 0, z + 0.018f, 0.051f, 0.03f, 0.088f, 0.95f, 0.006f);
        }
    }

    /// <summary>A collar, and by turns a belt, buttons or an open waistcoat.</summary>
    static void Clothes(MeshBuilder m, Vector3 cloth, int look)
    {
        m.Paint(Shade(cloth, 1.35f));
        m.Lathe(9, (0.06f, 0.352f), (0.05f, 0.378f));
        if (look % 3 == 0)
        {
            m.Paint("#4a3226", 0.3f);
            // The radius is just above that of the coat here, about 0.077 at the belt's lower
            // edge; a smaller belt would vanish inside it.
            m.Lathe(10, (0.079f, 0.202f), (0.079f, 0.224f));
            m.Paint("#d2964a", 0.9f);
            m.Box(0, 0.202f, 0.076f, 0.026f, 0.022f, 0.012f);
        }
        else if (look % 3 == 1)
        {
            m.Paint("#f2e4c4", 0.5f);
            // The buttons climb with the chest: at heights 0.225, 0.265 and 0.305 they stand at z
            // 0.077, 0.0835 and 0.09, since the coat widens to 0.09 at 0.31.
            for (int i = 0; i < 3; i++) m.Ball(new(0, 0.225f + i * 0.04f, 0.077f + i * 0.0065f), 0.0085f);
        }
        else
        {
            m.Paint("#f0e4cc");
            (float Wide, float Height, float Front)[] shirt = [(0.004f, 0.235f, 0.081f), (0.022f, 0.31f, 0.094f), (0.028f, 0.352f, 0.071f)];
            // Two strips join the three sections of the shirt. The outer edges go back by a third
            // of their width, to follow the round chest.
            for (int i = 0; i < 2; i++)
            {
                ((float low, float y, float z), (float high, float top, float back)) = (shirt[i], shirt[i + 1]);
                m.Quad(new(0, y, z), new(low, y, z - low / 3), new(high, top, back - high / 3), new(0, top, back));
                // The mirrored half lists its corners from the other end, so that both halves face
                // the same way.
                m.Quad(new(-low, y, z - low / 3), new(0, y, z), new(0, top, back), new(-high, top, back - high / 3));
            }
            m.Paint(Shade(cloth, 0.55f));
            m.Lathe(10, (0.077f, 0.206f), (0.077f, 0.220f));
        }
    }

    /// <summary>
    /// The heights are made for a head drawn at 0.435, as Person does; if that moves, these must
    /// move too. Only Cap and Scarf use the given color.
    /// </summary>
    static void Wear(MeshBuilder m, Hat hat, Vector3 color)
    {
        switch (hat)
        {
            case Hat.Straw:
                m.Paint("#e8c25a");
                m.Lathe(12, (0.12f, 0.462f), (0.115f, 0.472f), (0.058f, 0.482f), (0.048f, 0.53f), (0.02f, 0.54f));
                // Closes the brim from below. It has the same 12 sides, radius and height as the
                // first ring of the lathe, so the edges meet.
                m.Cap(Ring(12, 0.12f, 0.462f), up: false);
                break;
            case Hat.Cap:
                m.Paint(color);
                m.Lathe(10, (0.053f, 0.462f), (0.066f, 0.482f), (0.058f, 0.498f));
                m.Box(0, 0.46f, 0.05f, 0.06f, 0.008f, 0.04f);
                break;
            case Hat.Bowler:
                m.Paint("#2f2a33", 0.3f);
                m.Lathe(12, (0.074f, 0.47f), (0.072f, 0.478f), (0.050f, 0.482f), (0.046f, 0.52f), (0.02f, 0.535f));
                break;
            case Hat.Tall:
                m.Paint("#2f2a33", 0.3f);
                m.Lathe(12, (0.076f, 0.47f), (0.074f, 0.478f), (0.046f, 0.482f), (0.05f, 0.585f), (0.046f, 0.59f));
                break;
            case Hat.Scarf:
                m.Paint(color);
                m.Lathe(9, (0.057f, 0.44f), (0.054f, 0.475f), (0.025f, 0.497f));
                m.Ball(new(0, 0.41f, -0.05f), 0.022f);
                break;
            case Hat.Knitted:
                m.Paint("#d9583b");
                m.Lathe(9, (0.056f, 0.455f), (0.052f, 0.485f), (0.02f, 0.515f));
                m.Ball(new(0, 0.525f, 0), 0.016f);
                break;
            case Hat.Helmet:
                m.Paint("#c98a3c", 0.9f);
                m.Lathe(10, (0.072f, 0.458f), (0.068f, 0.466f), (0.056f, 0.472f), (0.042f, 0.51f), (0.012f, 0.526f));
                m.Box(0, 0.48f, 0, 0.012f, 0.06f, 0.09f);
                break;
        }
    }
}
