/*
 * Models the leader of a faction as a small standing figure, added to the caller's MeshBuilder.
 * Build sets down the plinth, moves the origin to its top and hands over to one figure method
 * chosen by faction. Each figure is put together from simple solids, roughly from the legs or hem
 * upwards, with a standard at its right as the player sees it. Paint holds until it is changed, so
 * a colour has to be set before the shapes that wear it, and moving a Paint call recolours what
 * follows. Positions are plain numbers that fit one another: a changed body usually means moving
 * the belt, hands and tools too.
 */
using Velmor.GameLogic;
using static Velmor.Content.Models.MeshBuilder;

namespace Velmor.Content.Models.Pieces;

/// <summary>The seven leaders. Each has a figure of its own: tall, wide, round or pointed, and something in the hand.</summary>
static class Characters
{
    public static void Build(MeshBuilder m, FactionLook look)
    {
        m.Plinth(look, 0.20f);
        // Inside this call y = 0 is the top of the plinth, so the figures need not know its
        // height.
        m.At(0, Plinths.Height, 0, () =>
        {
            switch (look.Faction)
            {
                case Faction.Dezevez: KeeperOfTheHours(m, look); break;
                case Faction.Raruda: Reeve(m, look); break;
                case Faction.Rovuzu: RiverPilot(m, look); break;
                case Faction.Dudaror: Founder(m, look); break;
                case Faction.Dovida: Lampwright(m, look); break;
                case Faction.Varuza: KiteMaster(m, look); break;
                // Also takes any faction that has no case of its own.
                default: PitWarden(m, look); break;
            }
        });
    }

    // Tall and narrow, a long coat, a stovepipe hat, and a clock on a staff.
    static void KeeperOfTheHours(MeshBuilder m, FactionLook look)
    {
        Vector3 coat = look.Color(), dark = look.Accent();
        m.Legs("#3a3140", "#2a2320", 0.034f, 0.12f, 0.024f);
        m.Paint(coat, 0.15f);
        // The pairs are radius and height, from the hem upwards. The waist is narrowest at 0.27,
        // where the belt goes.
        m.Lathe(10, (0.098f, 0.045f), (0.078f, 0.16f), (0.062f, 0.27f), (0.076f, 0.35f), (0.05f, 0.405f));
        m.Paint("#c98a3c", 0.9f);
        // The belt has to be wider than the coat beneath it, which is about 0.064 at this height.
        // It has the same ten sides, since with another number the coat's corners could poke
        // through its flat faces.
        m.Lathe(10, (0.066f, 0.255f), (0.068f, 0.265f), (0.066f, 0.275f));
        // Each button sits 0.005 further back than the one below, from z 0.082 to 0.067, because
        // the coat narrows on the way up. The fourth, at 0.285, lies just above the belt.
        for (int i = 0; i < 4; i++) m.Ball(new(0, 0.15f + i * 0.045f, 0.082f - i * 0.005f), 0.008f);
        m.Paint(dark);
        m.Lathe(10, (0.066f, 0.375f), (0.058f, 0.41f), (0.042f, 0.42f));
        m.Arm(coat, new(0.078f, 0.36f, 0), new(0.135f, 0.26f, 0.04f), new(0.165f, 0.33f, 0.10f), 0.022f);
        m.Arm(coat, new(-0.078f, 0.36f, 0), new(-0.12f, 0.25f, 0.02f), new(-0.055f, 0.225f, 0.09f), 0.022f);
        m.Head(0.465f, "#d8d2c8");
        m.Paint(dark, 0.3f);
        // The step from radius 0.082 to 0.048 within 0.004 of height is the top of the brim; from
        // there the crown rises.
        m.Lathe(12, (0.08f, 0.50f), (0.082f, 0.508f), (0.048f, 0.512f), (0.052f, 0.62f), (0.046f, 0.626f));
        m.Paint("#c98a3c", 0.9f);
        m.Lathe(12, (0.050f, 0.514f), (0.0505f, 0.532f));
        m.Standard(look, 0.17f, 0.105f, 0.84f);
        // Shares x 0.17 with the standard and lies a little in front of it, so that the staff
        // seems to carry the clock. Move both together.
        m.At(new Vector3(0.17f, 0.50f, 0.125f), () => ClockFace(m, 0.062f));
    }

    /// <summary>
    /// Draws a clock around the origin, facing Z. Widths and hands follow the radius but the depths
    /// are fixed, so a much smaller clock would look thick. With radius 0.062 the lit face has
    /// radius 0.051 and the long hand is 0.038 long.
    /// </summary>
    public static void ClockFace(MeshBuilder m, float radius)
    {
        m.Paint("#b5792f", 0.95f);
        m.Relief(Goods.Round(18, _ => radius), 0.03f);
        m.Paint("#fff3d8", 0, 0.55f);
        m.At(0, 0, 0.006f, () => m.Relief(Goods.Round(18, _ => radius * 0.82f), 0.028f));
        m.Paint("#2a2320");
        // The hands lie further forward than the face so that it does not hide them. The long one
        // points straight up, the short one to the right and slightly down, a little past three.
        m.At(0, 0, 0.024f, () =>
        {
            m.Bar(Vector3.Zero, new(0, radius * 0.62f, 0), radius * 0.07f, radius * 0.04f, 4);
            m.Bar(Vector3.Zero, new(radius * 0.42f, -radius * 0.1f, 0), radius * 0.08f, radius * 0.05f, 4);
        });
    }

    // A wide straw hat over a wide poncho: a bell on two legs.
    static void Reeve(MeshBuilder m, FactionLook look)
    {
        Vector3 cloth = look.Color();
        m.Legs("#6b5138", "#3b2a20", 0.045f);
        m.Paint("#f0e3c8", 0.1f);
        m.Lathe(9, (0.07f, 0.09f), (0.075f, 0.30f), (0.045f, 0.385f));
        m.Paint(cloth, 0.15f);
        m.Cylinder(9, 0.165f, 0.06f, 0.155f, 0.385f, 0.2f);
        m.Paint(look.Accent());
        // A trim round the poncho, slightly wider than the cloth at this height, which is about
        // 0.156 at 0.175 against 0.160 here. It repeats the nine sides and the last argument of
        // the poncho so that their faces line up.
        m.Cylinder(9, 0.171f, 0.160f, 0.150f, 0.175f, 0.2f);
        m.Paint(Shade(cloth, 0.7f));
        m.Lathe(9, (0.062f, 0.365f), (0.062f, 0.395f), (0.04f, 0.405f));
        m.Arm(cloth, new(0.09f, 0.33f, 0.02f), new(0.15f, 0.26f, 0.06f), new(0.185f, 0.31f, 0.11f));
        m.Arm(cloth, new(-0.09f, 0.33f, 0.02f), new(-0.15f, 0.23f, 0.05f), new(-0.13f, 0.20f, 0.12f));
        m.Head(0.445f, "#8a4a26");
        // Set again for the braid, so that it does not depend on the paint Head leaves behind.
        m.Paint("#8a4a26");
        m.Limb(0.02f, 0.012f, 5, new(-0.04f, 0.43f, -0.03f), new(-0.07f, 0.36f, 0.02f), new(-0.075f, 0.28f, 0.065f));
        // Turned first and moved second, so the hat tips round its own middle and not round the
        // feet. The negative angle lifts the front of the brim by about 0.02 and shows the face.
        m.At(Matrix4x4.CreateRotationX(-0.14f) * Matrix4x4.CreateTranslation(0, 0.475f, 0), () =>
        {
            m.Paint("#e8c25a");
            m.Lathe(14, (0.155f, 0), (0.150f, 0.010f), (0.070f, 0.024f), (0.062f, 0.075f), (0.03f, 0.09f));
            // Closes the brim from below. Sides, radius and height must match the first ring of
            // the hat.
            m.Cap(Ring(14, 0.155f, 0), up: false);
            m.Paint(cloth);
            m.Lathe(14, (0.071f, 0.026f), (0.0675f, 0.044f));
        });
        m.Standard(look, 0.19f, 0.11f);
        // The basket hangs 0.1 below the left hand, which ends at (-0.13, 0.20, 0.12). Three
        // fruits 2.1 radians apart go almost evenly round its rim.
        m.At(-0.13f, 0.10f, 0.125f, () =>
        {
            m.Paint("#a5713c");
            m.Lathe(8, (0.038f, 0), (0.055f, 0.055f), (0.05f, 0.06f));
            m.Paint("#d63c2f", 0.35f);
            for (int i = 0; i < 3; i++) m.Ball(Around(0.02f, 0.062f, i * 2.1f), 0.021f);
        });
    }

    // Broad as a door, oilskin and beard, with a pole and a coil of rope.
    static void RiverPilot(MeshBuilder m, FactionLook look)
    {
        Vector3 coat = look.Color();
        m.Legs("#2c3a4c", "#1f2226", 0.058f, 0.12f, 0.036f);
        m.Paint(coat, 0.35f);
        m.Lathe(9, (0.135f, 0.075f), (0.118f, 0.18f), (0.125f, 0.30f), (0.07f, 0.385f));
        m.Paint(look.Accent());
        // Runs up the front of the coat. Its z values follow the coat's radius at each height, for
        // instance 0.115 where the coat is 0.118, so the strip is half sunk into the cloth; a new
        // coat shape needs new points.
        m.Limb(0.011f, 0.011f, 4, new(0, 0.09f, 0.130f), new(0, 0.18f, 0.115f), new(0, 0.30f, 0.121f), new(0, 0.36f, 0.088f));
        m.Arm(coat, new(0.125f, 0.33f, 0), new(0.185f, 0.24f, 0.05f), new(0.195f, 0.33f, 0.105f), 0.034f);
        m.Arm(coat, new(-0.125f, 0.33f, 0), new(-0.185f, 0.22f, 0.03f), new(-0.13f, 0.17f, 0.11f), 0.034f);
        m.Head(0.43f, "#b9b2a6", "#d99a70", 1.1f);
        m.Paint("#b9b2a6");
        m.Ball(new(0, 0.383f, 0.042f), new(0.046f, 0.040f, 0.032f), 0.08f);
        m.Paint("#f2b705", 0.4f);
        // A positive angle, so this brim dips over the brow.
        m.At(Matrix4x4.CreateRotationX(0.18f) * Matrix4x4.CreateTranslation(0, 0.470f, -0.012f),
            () => m.Lathe(10, (0.10f, -0.008f), (0.098f, 0.002f), (0.066f, 0.016f), (0.058f, 0.05f), (0.022f, 0.07f)));
        m.Standard(look, 0.20f, 0.11f, 0.82f);
        m.Paint("#d8bf8a");
        m.At(Matrix4x4.CreateRotationX(1.2f) * Matrix4x4.CreateTranslation(-0.13f, 0.14f, 0.13f), () =>
        {
            // Ring gives nine corners without repeating the first, so the point at angle 0 is
            // added to close the loop. Two loops 0.018 apart touch, as the rope is 0.022 thick,
            // and the turn of 1.2 radians shows the coil to the player almost face on.
            for (int i = 0; i < 2; i++) m.Limb(0.011f, 0.011f, 4, [.. Ring(9, 0.052f, i * 0.018f), Around(0.052f, i * 0.018f, 0)]);
        });
    }

    // Short and strong, leather apron, goggles, and a hammer over the shoulder.
    static void Founder(MeshBuilder m, FactionLook look)
    {
        Vector3 jacket = look.Color();
        m.Legs("#3a2c28", "#241a16", 0.052f, 0.12f, 0.034f);
        m.Paint(jacket, 0.15f);
        m.Lathe(9, (0.10f, 0.10f), (0.105f, 0.17f), (0.115f, 0.29f), (0.065f, 0.365f));
        m.Paint("#7a4a2a", 0.3f);
        m.At(Matrix4x4.CreateRotationX(-0.03f) * Matrix4x4.CreateTranslation(0, 0.055f, 0.098f), () => m.Box(0, 0, 0, 0.135f, 0.23f, 0.02f, 0.8f, 0.006f));
        m.Paint("#c98a3c", 0.9f);
        m.Box(0, 0.165f, 0.108f, 0.03f, 0.026f, 0.02f);
        m.Arm(jacket, new(0.115f, 0.31f, 0), new(0.175f, 0.235f, 0.05f), new(0.19f, 0.32f, 0.10f), 0.034f);
        m.Arm(jacket, new(-0.115f, 0.31f, 0), new(-0.17f, 0.22f, 0.04f), new(-0.12f, 0.29f, 0.085f), 0.034f);
        m.Head(0.415f, "#3a1f16", "#d99a70", 1.05f);
        m.Paint("#3a1f16");
        m.Ball(new(0, 0.475f, -0.025f), 0.032f, 1);
        m.Paint("#2a2a2e", 0.4f);
        m.Lathe(10, (0.058f, 0.432f), (0.058f, 0.444f));
        foreach (int side in People.Sides)
        {
            m.Paint("#c98a3c", 0.9f);
            // A cylinder grows along Y; the quarter turn points it at the player. The tube ends at
            // z 0.066 and the lens below at 0.068, so the glass shows in front of its rim.
            m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.022f, 0.44f, 0.05f),
                () => m.Cylinder(8, 0.019f, 0.017f, 0, 0.016f));
            m.Paint("#ffcf7a", 0.8f, 0.5f);
            m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(side * 0.022f, 0.44f, 0.062f),
                () => m.Cylinder(8, 0.013f, 0.012f, 0, 0.006f));
        }
        m.Paint("#7a5634");
        // The handle passes through the left hand near (-0.12, 0.29, 0.085) and ends behind the
        // shoulder.
        m.Bar(new(-0.115f, 0.26f, 0.115f), new(-0.14f, 0.44f, -0.09f), 0.012f, 0.012f);
        m.Paint("#8c949a", 0.8f);
        // Sits on the far end of the handle and is turned by its slope: 0.205 back for 0.18 up is
        // about 0.85 radians. If the handle moves, the position and the angle both change.
        m.At(Matrix4x4.CreateRotationX(-0.85f) * Matrix4x4.CreateTranslation(-0.14f, 0.44f, -0.09f), () => m.Box(0, -0.04f, 0, 0.15f, 0.08f, 0.08f, 1, 0.012f));
        m.Standard(look, 0.195f, 0.105f, 0.76f);
    }

    // A long robe without feet, a round hat with little weights, and a light on a crook.
    static void Lampwright(MeshBuilder m, FactionLook look)
    {
        Vector3 robe = look.Color();
        m.Paint(robe, 0.2f);
        m.Lathe(11, (0.145f, 0), (0.118f, 0.08f), (0.078f, 0.23f), (0.088f, 0.32f), (0.05f, 0.385f));
        m.Paint(look.Dark(), 0.2f);
        m.Lathe(11, (0.149f, 0), (0.143f, 0.03f));
        m.Paint("#f6ead0");
        m.Lathe(11, (0.084f, 0.215f), (0.082f, 0.235f));
        m.At(Matrix4x4.CreateTranslation(0.03f, 0.09f, 0.088f), () => m.Box(0, 0, 0, 0.024f, 0.13f, 0.012f));
        foreach (int side in People.Sides)
        {
            // Needed on each round, because the hand of the previous side left its skin colour
            // set.
            m.Paint(robe, 0.2f);
            Vector3 shoulder = new(side * 0.082f, 0.335f, 0), elbow = new(side * 0.14f, 0.25f, 0.05f), hand = new(side * 0.17f, 0.315f, 0.10f);
            m.Bar(shoulder, elbow, 0.028f, 0.032f);
            // The lower sleeve widens from 0.032 to 0.045 towards the hand, and the hand is pushed
            // slightly forward to show in the opening.
            m.Bar(elbow, hand, 0.032f, 0.045f);
            m.Paint("#c98f6a");
            m.Ball(hand + new Vector3(0, 0.01f, 0.012f), 0.02f);
        }
        m.Head(0.435f, "#2b2024", "#c98f6a", 0.98f);
        m.Paint("#2b2024");
        m.Ball(new(0, 0.405f, -0.045f), new Vector3(0.045f, 0.05f, 0.03f), 0, 1);
        m.Paint(look.Dark(), 0.3f);
        m.Lathe(12, (0.098f, 0.462f), (0.106f, 0.474f), (0.100f, 0.488f), (0.066f, 0.512f), (0.03f, 0.522f));
        m.Cap(Ring(12, 0.098f, 0.462f), up: false);
        m.Paint("#c98a3c", 0.9f);
        m.Ball(new(0, 0.53f, 0), 0.014f, 1);
        // The weights hang at the radius of the brim, 0.098, and reach up to 0.468, so they touch
        // its edge at 0.462.
        foreach (int side in People.Sides) m.Ball(new(side * 0.098f, 0.452f, 0.012f), new Vector3(0.008f, 0.016f, 0.008f));
        m.Paint("#6b4a2e");
        // The crook stands about 0.214 from the middle, beyond the 0.20 given to the plinth, so it
        // starts at minus the plinth's height to reach the ground. The lantern hangs from its last
        // point; keep the two equal.
        m.Limb(0.011f, 0.009f, 6, new(-0.18f, -Plinths.Height, 0.115f), new(-0.18f, 0.60f, 0.115f),
            new(-0.165f, 0.67f, 0.125f), new(-0.11f, 0.70f, 0.14f), new(-0.075f, 0.665f, 0.15f));
        m.Lantern(new(-0.075f, 0.665f, 0.15f), 1.5f);
        m.Standard(look, 0.18f, 0.11f, 0.78f);
    }

    // Light on the feet, scarf in the wind, and a kite overhead.
    static void KiteMaster(MeshBuilder m, FactionLook look)
    {
        Vector3 jacket = look.Color();
        m.Legs("#3a3140", "#2a2320", 0.046f, 0.145f, 0.026f);
        m.Paint(jacket, 0.2f);
        m.Lathe(9, (0.088f, 0.125f), (0.076f, 0.20f), (0.088f, 0.30f), (0.055f, 0.365f));
        m.Paint("#3a3140", 0.3f);
        m.Lathe(9, (0.082f, 0.185f), (0.080f, 0.205f));
        m.At(Matrix4x4.CreateRotationZ(-0.62f) * Matrix4x4.CreateTranslation(0.045f, 0.20f, 0.082f), () => m.Box(0, 0, 0, 0.02f, 0.16f, 0.012f));
        m.Arm(jacket, new(-0.09f, 0.325f, 0), new(-0.15f, 0.36f, 0.05f), new(-0.175f, 0.45f, 0.09f), 0.024f, "#b57a52");
        m.Arm(jacket, new(0.09f, 0.325f, 0), new(0.14f, 0.235f, 0.04f), new(0.18f, 0.30f, 0.10f), 0.024f, "#b57a52");
        m.Head(0.42f, "#2b2024", "#b57a52", 0.96f);
        m.Paint("#5a3a22", 0.4f);
        m.Lathe(10, (0.056f, 0.425f), (0.055f, 0.45f), (0.035f, 0.482f), (0.01f, 0.49f));
        foreach (int side in People.Sides) m.Box(side * 0.052f, 0.385f, 0, 0.012f, 0.05f, 0.03f);
        m.Paint("#c8322b");
        m.Lathe(9, (0.062f, 0.352f), (0.066f, 0.37f), (0.05f, 0.392f));
        // Each piece of the scarf ends where the next begins, since b for one i is a for the next.
        // The sine makes the ends rise and fall by up to 0.014 while the scarf trails left and
        // back.
        for (int i = 0; i < 4; i++)
        {
            Vector3 a = new(-0.04f - i * 0.045f, 0.37f + 0.014f * MathF.Sin(i * 1.9f), -0.06f - i * 0.02f);
            Vector3 b = new(-0.04f - (i + 1) * 0.045f, 0.37f + 0.014f * MathF.Sin((i + 1) * 1.9f), -0.06f - (i + 1) * 0.02f);
            Vector3 wide = new(0, 0.038f, 0);
            m.Quad(a, b, b + wide, a + wide);
            // The same quad with its corners in reverse order, which gives the cloth a back with
            // its own normal.
            m.Quad(a + wide, b + wide, b, a);
        }
        m.Paint("#f6ead0");
        // The string starts exactly at the raised left hand and ends just below the middle of the
        // kite.
        m.Bar(new(-0.175f, 0.45f, 0.09f), new(-0.12f, 0.82f, -0.04f), 0.003f, 0.003f, 3);
        m.At(Matrix4x4.CreateRotationX(-0.5f) * Matrix4x4.CreateRotationZ(-0.25f) * Matrix4x4.CreateTranslation(-0.12f, 0.86f, -0.05f), () =>
        {
            m.Paint(jacket, 0.2f);
            m.Relief([new(0, 0.15f), new(0.13f, 0.03f), new(0, -0.15f), new(-0.13f, 0.03f)], 0.012f);
            m.Paint("#3a3140");
            // Sixteen corners that alternate between two radii make a badge with eight points.
            m.At(0, 0, 0.004f, () => m.Relief(Goods.Round(16, i => i % 2 == 0 ? 0.055f : 0.04f), 0.012f));
            m.Box(0, -0.14f, -0.008f, 0.008f, 0.28f, 0.006f);
        });
        m.Standard(look, 0.18f, 0.11f, 0.72f);
    }

    // A long leather coat with a fur collar, a lamp on the helmet, a lantern in the belt, and a pick like a walking stick.
    static void PitWarden(MeshBuilder m, FactionLook look)
    {
        // A fixed colour instead of the faction's: within this figure only the standard is given
        // the look.
        var coat = Hex("#3d3a46");
        m.Legs("#5a4636", "#2a2320", 0.046f);
        m.Paint(coat, 0.25f);
        m.Lathe(9, (0.128f, 0.05f), (0.098f, 0.18f), (0.088f, 0.235f), (0.105f, 0.32f), (0.065f, 0.38f));
        m.Paint("#7a4a2a", 0.3f);
        m.Lathe(9, (0.091f, 0.222f), (0.094f, 0.238f), (0.091f, 0.254f));
        m.At(Matrix4x4.CreateRotationZ(-0.55f) * Matrix4x4.CreateTranslation(0.055f, 0.235f, 0.093f), () => m.Box(0, 0, 0, 0.022f, 0.15f, 0.014f));
        m.Paint("#e2574a");
        m.Lathe(9, (0.062f, 0.375f), (0.07f, 0.393f), (0.048f, 0.41f));
        m.Box(0.03f, 0.29f, 0.094f, 0.035f, 0.10f, 0.012f);
        m.Paint("#b7a68e");
        // Makes the brightness of the fur vary by up to 12 percent either way. The builder keeps
        // this value, so it is set back to 0 below, or the lantern and all that follows would be
        // mottled too.
        m.Uneven = 0.12f;
        // Neighbouring tufts are about 0.053 apart and 0.064 wide, so they overlap into a closed
        // collar.
        for (int i = 0; i < 9; i++) m.Ball(Around(0.078f, 0.372f, i * MathF.Tau / 9), new Vector3(0.032f, 0.024f, 0.032f), 0.1f);
        m.Uneven = 0;
        m.Lantern(new(-0.085f, 0.235f, 0.075f), 0.9f);
        m.Arm(coat, new(0.105f, 0.34f, 0), new(0.16f, 0.24f, 0.05f), new(0.185f, 0.31f, 0.10f), 0.028f);
        m.Arm(coat, new(-0.105f, 0.34f, 0), new(-0.165f, 0.24f, 0.04f), new(-0.165f, 0.235f, 0.115f), 0.028f);
        m.Head(0.455f, "#8a8078");
        m.Paint("#c98a3c", 0.9f);
        m.Lathe(10, (0.076f, 0.472f), (0.073f, 0.482f), (0.057f, 0.487f), (0.043f, 0.524f), (0.012f, 0.538f));
        // Full glow for the lamp; on a plain piece Paint sets it to 0.
        m.Paint("#fff0c0", 0, 1);
        m.Ball(new(0, 0.502f, 0.058f), 0.015f);
        m.Paint("#7a5634");
        m.Bar(new(-0.165f, 0, 0.13f), new(-0.165f, 0.29f, 0.115f), 0.010f, 0.010f);
        m.Paint("#b9bfc2", 0.8f);
        // The two halves of the pick meet at one point, where both are 0.015 thick, and thin out
        // to 0.006 at the drooping tips. That is why the radii are swapped in the second call.
        m.Limb(0.006f, 0.015f, 4, new(-0.165f, 0.25f, 0.03f), new(-0.165f, 0.285f, 0.11f));
        m.Limb(0.015f, 0.006f, 4, new(-0.165f, 0.285f, 0.11f), new(-0.165f, 0.25f, 0.19f));
        m.Standard(look, 0.19f, 0.105f, 0.80f);
    }
}
