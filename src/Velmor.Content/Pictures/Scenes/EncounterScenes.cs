using Velmor.Content.Models;
using Velmor.Content.Models.Board;
using Velmor.Content.Models.Pieces;
using static Velmor.Content.Pictures.Diorama.Light;
using static Velmor.Content.Pictures.Scenes.Landscape;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>One scene for each encounter card, in the order of the cards.</summary>
static class EncounterScenes
{
    static readonly Scene[] scenes =
    [
        new(Field, Afternoon, m => { m.Cart(0.1f, 0, 0.25f, broken: true, load: "#e8c25a"); m.Person(-0.55f, 0.25f, "#b5402f", Hat.Scarf, Pose.Work, 1.1f, 1, skirt: true); m.Person(0.75f, 0.3f, "#3f6e73", Hat.Cap, Pose.Give, -1.0f, 0); }),
        new(Street, Noon, m => { m.Person(-0.3f, 0.2f, "#c98a2c", Hat.None, Pose.Wave, 0.9f, 0, 0.72f); m.Person(0.25f, 0.2f, "#3b7d38", Hat.Helmet, Pose.Cheer, -0.9f, 3, 0.7f); m.Person(0.85f, -0.15f, "#5a4a6a", Hat.Bowler, Pose.Think, -0.6f, 1); m.Crate(-0.85f, 0.05f, 0.4f); }),
        new(Meadow, Morning, m => { m.Pot(0, 0.15f); m.Person(-0.42f, 0, "#8a5a8a", Hat.Scarf, Pose.Give, 1.0f, 3, skirt: true); m.Person(0.45f, 0.15f, "#7a5634", Hat.Straw, Pose.Give, -1.1f, 0); m.Person(0.85f, -0.2f, "#3f6e73", Hat.None, Pose.Rest, -0.9f, 4, 0.75f); }),
        new(Street, Afternoon, m => { m.Gate(0.25f, -0.25f); m.Anvil(-0.7f, 0.25f, 0.5f); m.Person(-0.25f, 0.1f, "#7a3b2a", Hat.None, Pose.Work, 0.8f, 1); m.Person(0.85f, 0.2f, "#c98a2c", Hat.Cap, Pose.Give, -1.3f, 2); }),
        new(Field, Dusk, m => { m.Table(0, 0.05f, 1.5f); Feast(m, 1.5f); m.Person(-0.5f, -0.25f, "#b5402f", Hat.Straw, Pose.Cheer, 0.3f, 0); m.Person(0, -0.28f, "#2f8f6b", Hat.None, Pose.Wave, 0, 1); m.Person(0.5f, -0.25f, "#c86fc9", Hat.Scarf, Pose.Cheer, -0.3f, 3, skirt: true); }),
        new(Meadow, Noon, m => { m.Easel(-0.35f, 0.1f, 0.6f); m.Person(-0.75f, 0.3f, "#5a7ab0", Hat.Bowler, Pose.Work, 0.9f, 3); m.Person(0.65f, -0.05f, "#c8322b", Hat.Tall, Pose.Think, -0.7f, 0); }),
        new(Street, Night, m => { m.LampPost(0.15f, 0.05f); m.LampPost(-1.0f, -1.0f); m.LampPost(0.95f, -1.6f); m.Person(-0.2f, 0.15f, "#4a5a7a", Hat.Cap, Pose.Wave, 0.9f, 1); m.Person(0.65f, 0.25f, "#7a5634", Hat.None, Pose.Give, -1.0f, 0); }),
        new(Shore, Morning, m => { m.Boat(-0.45f, -1.05f, 0.35f, "#2f6f78", 1.3f); m.Person(0.2f, 0.05f, "#3f5a8a", Hat.Cap, Pose.Give, 0.2f, 1); m.Person(0.72f, 0.15f, "#c98a2c", Hat.Scarf, Pose.Cheer, -0.8f, 0, 0.85f, skirt: true); m.Barrel(-0.7f, 0.1f); }),
        new(Forest, Dusk, m => { m.Pot(0, 0.05f); m.Barrel(-0.75f, -0.1f, 1.1f, "#2a2b33"); m.Barrel(-0.95f, 0.12f, 1, "#2a2b33"); m.Person(-0.4f, 0.25f, "#4a3a30", Hat.None, Pose.Sit, 0.9f, 4); m.Person(0.5f, 0.15f, "#b5402f", Hat.Bowler, Pose.Give, -1.0f, 0); }),
        new(Street, Afternoon, m => { Toy(m, -0.4f, 0.2f, "#c8322b"); Toy(m, 0.1f, 0.4f, "#2f6fb8"); Toy(m, 0.5f, 0.1f, "#f2b705"); m.Person(-0.85f, -0.05f, "#3b7d38", Hat.None, Pose.Cheer, 0.7f, 2, 0.7f); m.Person(0.95f, -0.1f, "#c86fc9", Hat.None, Pose.Cheer, -0.7f, 0, 0.68f); m.Person(0.1f, -0.35f, "#c98a2c", Hat.Cap, Pose.Wave, 0, 3, 0.72f); }),
        new(Field, Noon, m => { m.Scarecrow(0.35f, -0.1f); m.Person(-0.35f, 0.1f, "#7a5634", Hat.Straw, Pose.Think, 0.7f, 1); }),
        new(Forest, Noon, m => { Trunk(m, 0, 0.05f); m.Person(-0.55f, 0, "#c8322b", Hat.Knitted, Pose.Sit, 0.3f, 1); m.Person(0, -0.02f, "#3f6e73", Hat.Cap, Pose.Sit, 0, 0); m.Person(0.5f, 0, "#c98a2c", Hat.None, Pose.Sit, -0.3f, 3); }),
        new(Street, Dusk, m => { for (int i = 0; i < 5; i++) m.Person(-0.9f + i * 0.42f, -0.2f + 0.12f * MathF.Abs(i - 2), i % 2 == 0 ? "#4a2c3a" : "#6a4a6a", i == 2 ? Hat.Tall : Hat.None, i == 2 ? Pose.Wave : Pose.Give, 0.3f * (2 - i) * 0.5f, i, skirt: i % 2 == 1); m.LampPost(1.2f, -0.4f); }),
        new(Meadow, Afternoon, m => { Arch(m); m.Person(-0.16f, 0, "#f6efdd", Hat.None, Pose.Give, 0.9f, 0, skirt: true); m.Person(0.18f, 0, "#2f2a33", Hat.Tall, Pose.Give, -0.9f, 1); m.Person(0.85f, 0.2f, "#3f6e73", Hat.Bowler, Pose.Cheer, -0.8f, 3); }),
        new(Street, Morning, m => { m.Person(0.75f, -0.1f, "#5a4a6a", Hat.None, Pose.Wave, -0.9f, 3, skirt: true); for (int i = 0; i < 4; i++) m.Person(-0.8f + i * 0.34f, 0.12f * (i % 2), i % 2 == 0 ? "#c98a2c" : "#2f8f6b", i == 3 ? Hat.Cap : Hat.None, Pose.Sit, 0.9f, i, 0.68f); }),
        new(Meadow, Noon, m => { Dog(m, 0.05f, 0.3f); m.Person(-0.55f, 0.1f, "#c8322b", Hat.Straw, Pose.Give, 0.9f, 1, skirt: true); m.Person(0.65f, 0.1f, "#3f6e73", Hat.Bowler, Pose.Give, -0.9f, 0); m.Cart(-0.2f, -0.7f, 0.2f, load: "#a5713c"); }),
        new(Street, Winter, m => { m.Person(-0.35f, 0.1f, "#34313b", Hat.Cap, Pose.Work, 0.9f, 3); m.Person(0.4f, 0.1f, "#8a2f2a", Hat.Knitted, Pose.Cheer, -0.9f, 0); m.Crate(-1.0f, -0.05f, 0.3f, 1.2f, "#c98a3c"); m.Crate(-0.95f, -0.05f, -0.1f, 0.9f, y: 0.21f); }),
        new(Meadow, Afternoon, m => { m.LeafTree(0.1f, -0.45f, 3.0f, MeshBuilder.Hex("#7fa640")); for (int i = 0; i < 7; i++) { m.Paint("#d8b53a", 0.3f); m.Ball(new(-0.5f + i * 0.17f, 0.035f, 0.15f + 0.1f * MathF.Sin(i * 2)), new Vector3(0.032f, 0.04f, 0.032f)); } m.Person(-0.65f, 0, "#b5402f", Hat.Straw, Pose.Wave, 0.9f, 2); m.Person(0.7f, 0, "#2f6f78", Hat.Cap, Pose.Cheer, -0.9f, 1); }),
        new(Field, Morning, m => { m.Table(0, 0.1f, 0.9f); m.Sack(-0.75f, 0.1f); m.Sack(-0.95f, 0.25f); m.Sack(0.8f, 0); Scales(m, 0, 0.1f); m.Person(0, -0.25f, "#e9e0cc", Hat.Cap, Pose.Give, 0, 1); m.Person(0.55f, 0.3f, "#5a4a6a", Hat.None, Pose.Think, -1.3f, 0); }),
        new(Shore, Afternoon, m => { m.Bridge(0, -0.1f); m.Person(0, -0.1f, "#c86fc9", Hat.Helmet, Pose.Work, 0, 0, 0.62f); m.Person(-1.15f, 0.35f, "#7a5634", Hat.Bowler, Pose.Cheer, 1.0f, 1); }, Height: 0.95f, Aim: 0.42f),
        new(Street, Night, m => { m.Cart(-0.15f, 0, 0.2f, load: "#cbb68a"); m.LampPost(0.85f, -0.35f); m.Person(0.55f, 0.25f, "#b5402f", Hat.Scarf, Pose.Cheer, -0.9f, 1, skirt: true); m.Person(-0.9f, 0.2f, "#3f6e73", Hat.Cap, Pose.Wave, 0.8f, 3); m.Person(-0.1f, -0.02f, "#f2b705", Hat.None, Pose.Sit, 0.5f, 0, 0.55f); }),
        new(Workbench, Lamp, m => { ClockworkBird(m); m.Person(-0.6f, -0.35f, "#3f6e73", Hat.None, Pose.Think, 0.5f, 3); m.Crate(0.75f, -0.15f, -0.4f, 1, "#b9bfc2"); }, height: 0.9f),
        new(Mountains, Storm, m => { m.Person(-0.25f, 0.15f, "#2158b5", Hat.Cap, Pose.Give, 0.8f, 1); m.Sack(-0.62f, 0.2f, "#8a5a32"); m.Person(0.4f, 0.15f, "#c98a2c", Hat.Bowler, Pose.Give, -0.9f, 0); Signpost(m, 0.95f, -0.2f); }),
        new(Street, Storm, m => { m.Table(0, 0.05f, 0.5f); Chess(m, 0, 0.05f); m.Person(-0.45f, 0.02f, "#34313b", Hat.Bowler, Pose.Sit, 1.3f, 3); m.Person(0.45f, 0.02f, "#7a3b2a", Hat.Cap, Pose.Sit, -1.3f, 2); Umbrella(m, 0.1f, -0.35f); m.Person(0.05f, -0.35f, "#3f6e73", Hat.None, Pose.Wave, 0, 0); }),
        new(Street, Noon, m => { FireEngine(m, 0.2f, -0.25f); m.Person(-0.85f, 0.15f, "#c8322b", Hat.Helmet, Pose.Wave, 0.6f, 1); m.Person(-0.35f, 0.3f, "#c8322b", Hat.Helmet, Pose.Cheer, 0.2f, 3); m.Person(0.95f, 0.35f, "#c8322b", Hat.Helmet, Pose.Rest, -0.5f, 2); }),
        new(Street, Dusk, m => { Ropes(m); m.Person(-0.25f, 0, "#c8322b", Hat.None, Pose.Work, 1.2f, 1, 1.05f); m.Person(0.3f, 0, "#2158b5", Hat.None, Pose.Work, -1.2f, 4, 1.1f); }),
        new(Street, Night, m => { m.Stage(0, -0.45f); m.At(0, 0.16f, -0.35f, () => { m.Person(-0.25f, 0, "#2f8f6b", Hat.Tall, Pose.Work, 0.3f, 1); m.Person(0.35f, 0, "#c98a2c", Hat.None, Pose.Cheer, -0.3f, 3, skirt: true); }); m.LampPost(-1.3f, 0); m.LampPost(1.3f, 0); }, distance: 3.5f, aim: 0.5f),
        new(Meadow, Morning, m => { m.WashingLine(-0.3f); m.Person(-0.4f, 0.05f, "#5a7ab0", Hat.Scarf, Pose.Wave, 0.6f, 2, skirt: true); m.Person(0.45f, 0.05f, "#b5402f", Hat.None, Pose.Cheer, -0.5f, 0); m.Barrel(0.9f, 0.2f, 0.9f); }, aim: 0.4f),
        new(Field, Afternoon, m => { m.Balloon(0.25f, 0, -0.35f); m.Person(-0.45f, 0.2f, "#7a5634", Hat.Helmet, Pose.Cheer, 0.7f, 1); m.Person(0.95f, 0.2f, "#2f8f6b", Hat.Straw, Pose.Think, -0.9f, 0); }, distance: 4.2f, height: 1.2f, aim: 0.75f),
        new(Shore, Noon, m => { m.Boat(-0.25f, -0.95f, 0.1f, "#b5402f", 1.7f); m.At(0, 0.05f, -0.95f, () => { for (int i = 0; i < 3; i++) m.Person(-0.7f + i * 0.38f, 0, i == 1 ? "#2158b5" : "#f6ead0", Hat.None, Pose.Sit, 1.57f, i, 0.95f); }); m.Person(0.9f, 0.1f, "#c98a2c", Hat.Cap, Pose.Cheer, -0.6f, 3); }),
        new(Meadow, Afternoon, m => { m.Hive(-0.15f, 0); m.Hive(0.25f, -0.15f); m.Hive(0.65f, 0); m.Person(-0.65f, 0.1f, "#f6efdd", Hat.Straw, Pose.Give, 0.9f, 1); Bees(m); }),
        new(Street, Afternoon, m => { m.Table(0.05f, 0.1f, 0.7f); Boots(m, 0.05f, 0.1f); m.Person(0.05f, -0.25f, "#7a4a2a", Hat.None, Pose.Work, 0, 3); m.Person(-0.7f, 0.2f, "#3f6e73", Hat.Bowler, Pose.Sit, 0.9f, 0); m.Crate(0.85f, 0.05f, -0.3f, 1, "#8a5a32"); }),
        new(Meadow, Noon, m => { m.Tent(0.5f, -0.75f, "#2f8f9b", 0.3f); m.Table(-0.15f, 0.25f, 0.6f); m.Person(-0.15f, -0.1f, "#f6efdd", Hat.Bowler, Pose.Give, 0.1f, 1); m.Person(-0.75f, 0.2f, "#b5402f", Hat.Scarf, Pose.Think, 0.9f, 2, skirt: true); }, distance: 3.4f, aim: 0.4f),
        new(Meadow, Dusk, m => { m.Rails(-0.45f); m.Clock(0.55f, 0); m.Person(-0.25f, 0.1f, "#2158b5", Hat.Cap, Pose.Wave, 0.6f, 3); m.Crate(-0.85f, 0.05f, 0.3f); }, aim: 0.5f, distance: 3.5f),
        new(Forest, Night, m => { m.Pot(0, 0.2f); m.Person(0, -0.25f, "#6a4a8a", Hat.Scarf, Pose.Cheer, 0, 3, skirt: true); m.Person(-0.6f, 0.1f, "#7a5634", Hat.None, Pose.Sit, 1.0f, 0); m.Person(0.6f, 0.1f, "#2f6f78", Hat.Cap, Pose.Sit, -1.0f, 2); }),
        new(Snow, Winter, m => { m.Stove(0.1f, -0.05f); m.Person(-0.4f, 0.1f, "#5a4a3a", Hat.Knitted, Pose.Sit, 0.9f, 3); m.Person(0.65f, 0.15f, "#c8322b", Hat.Bowler, Pose.Give, -1.0f, 0); }),
        new(Mountains, Morning, m => { m.Well(0.25f, -0.1f); m.Barrel(-0.3f, 0.1f, 1, "#2a2b33"); m.Person(-0.7f, 0.1f, "#7a5634", Hat.Helmet, Pose.Cheer, 0.8f, 1); m.Person(0.85f, 0.3f, "#3f6e73", Hat.Cap, Pose.Think, -0.9f, 0); }),
        new(Forest, Storm, m => { Dug(m); m.Barrel(-0.1f, 0.02f, 1, "#2a2b33"); m.Person(0.4f, 0.1f, "#c98a2c", Hat.Cap, Pose.Work, -0.9f, 2); m.Person(-0.75f, 0.1f, "#34313b", Hat.Tall, Pose.Think, 0.9f, 1); }),
        new(Meadow, Morning, m => { Signpost(m, 0.5f, -0.2f); m.Person(-0.2f, 0.15f, "#2f8f6b", Hat.Straw, Pose.Give, 0.4f, 1); m.Paint("#ffcb45", 0.9f, 0.3f); m.At(0.2f, 0.02f, 0.45f, () => m.Cylinder(14, 0.05f, 0.048f, 0, 0.012f)); }),
        new(Forest, Storm, m => { Trunk(m, -0.1f, 0.1f); Trunk(m, 0.3f, -0.35f); m.Person(0.45f, 0.3f, "#c8322b", Hat.Knitted, Pose.Work, -0.8f, 3); m.Rails(-1.0f); }),
        new(Street, Morning, m => { m.Table(0, 0.1f, 0.9f, "#c9a36a"); Loaves(m, 0, 0.1f); m.Person(0, -0.25f, "#f6efdd", Hat.Cap, Pose.Cheer, 0, 1); m.Person(-0.75f, 0.2f, "#b5402f", Hat.Tall, Pose.Give, 0.9f, 0); }),
    ];

    /// <summary>The photographer walks about, so that the same street looks different each time.</summary>
    public static readonly Scene[] All = [.. scenes.Select((scene, i) => scene with { Turn = 0.34f * MathF.Sin(i * 2.4f + 1), Height = scene.Height + 0.14f * (i % 3 - 0.5f) })];

    static void Feast(MeshBuilder m, float width)
    {
        for (int i = 0; i < 7; i++)
        {
            m.Paint(m.OneOf("#d63c2f", "#e9a92b", "#c98a3c", "#7fae3a"), 0.3f);
            m.Ball(new(-width / 2 + 0.15f + i * 0.2f, 0.30f, 0.05f + 0.06f * (i % 2)), new Vector3(0.055f, 0.04f, 0.05f), 0.05f);
        }
    }

    static void Loaves(MeshBuilder m, float x, float z)
    {
        m.Paint("#c98a4a", 0.1f);
        for (int i = 0; i < 6; i++) m.Ball(new(x - 0.32f + i * 0.13f, 0.295f, z + 0.05f * (i % 2)), new Vector3(0.058f, 0.04f, 0.075f), 0.05f, 1);
    }

    static void Toy(MeshBuilder m, float x, float z, string color) => m.At(x, 0, z, () =>
    {
        m.Paint(color, 0.5f);
        m.Box(0, 0.03f, 0, 0.18f, 0.07f, 0.09f);
        m.Bar(new(0.05f, 0.09f, 0), new(0.05f, 0.17f, 0), 0.018f, 0.022f);
        m.Paint("#2a2320");
        foreach (int a in People.Sides) foreach (int b in People.Sides) m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(a * 0.055f, 0.032f, b * 0.05f), () => m.Cylinder(10, 0.032f, 0.032f, -0.008f, 0.008f));
        m.Paint("#f6efe6");
        m.Ball(new(0.03f, 0.22f, -0.01f), 0.03f);
    }, 0.4f);

    static void Trunk(MeshBuilder m, float x, float z)
    {
        m.Paint("#7a4f2d");
        m.Uneven = 0.06f;
        m.Bar(new(x - 0.95f, 0.1f, z), new(x + 0.95f, 0.1f, z + 0.05f), 0.11f, 0.095f, 9);
        m.Paint("#e6c48c");
        m.Bar(new(x + 0.95f, 0.1f, z + 0.05f), new(x + 0.958f, 0.1f, z + 0.05f), 0.085f, 0.085f, 9);
        m.Uneven = 0;
    }

    static void Arch(MeshBuilder m)
    {
        m.Paint("#f6ead0");
        foreach (int side in People.Sides) m.Bar(new(side * 0.45f, 0, -0.2f), new(side * 0.45f, 0.6f, -0.2f), 0.02f, 0.02f);
        for (int i = 0; i <= 14; i++)
        {
            float angle = i * MathF.PI / 14;
            m.Paint(m.OneOf("#d9403a", "#f6efdd", "#f2b705", "#5f9436"));
            m.Ball(new(MathF.Cos(angle) * 0.45f, 0.6f + MathF.Sin(angle) * 0.28f, -0.2f), 0.048f);
        }
    }

    static void Dog(MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#8a5a32");
        m.Ball(new(0, 0.12f, 0), new(0.1f, 0.05f, 0.045f), 0, 1);
        m.Ball(new(0.12f, 0.18f, 0), 0.042f, 1);
        m.Ball(new(0.165f, 0.17f, 0), new Vector3(0.03f, 0.02f, 0.02f));
        foreach (int a in People.Sides) foreach (int b in People.Sides) m.Bar(new(a * 0.065f, 0.1f, b * 0.025f), new(a * 0.07f, 0, b * 0.028f), 0.014f, 0.011f, 5);
        m.Bar(new(-0.09f, 0.14f, 0), new(-0.16f, 0.22f, 0), 0.013f, 0.007f, 5);
        foreach (int side in People.Sides) m.Ball(new(0.105f, 0.2f, side * 0.035f), new Vector3(0.015f, 0.026f, 0.01f));
    }, -0.5f, 1.2f);

    static void Scales(MeshBuilder m, float x, float z) => m.At(x, 0.26f, z, () =>
    {
        m.Paint("#c98a3c", 0.9f);
        m.Lathe(8, (0.06f, 0), (0.02f, 0.02f), (0.012f, 0.2f));
        m.Bar(new(-0.15f, 0.17f, 0), new(0.15f, 0.21f, 0), 0.007f, 0.007f);
        m.At(-0.15f, 0.08f, 0, () => m.Cylinder(10, 0.05f, 0.06f, 0, 0.015f));
        m.At(0.15f, 0.12f, 0, () => m.Cylinder(10, 0.05f, 0.06f, 0, 0.015f));
        m.Paint("#f6efdd");
        m.Ball(new(-0.15f, 0.115f, 0), new Vector3(0.045f, 0.03f, 0.04f));
        m.Paint("#8a8f94");
        m.Ball(new(0.15f, 0.15f, 0), 0.03f);
    });

    static void ClockworkBird(MeshBuilder m) => m.At(0.1f, 0, 0.1f, () =>
    {
        m.Paint("#7a4a2a", 0.3f);
        m.Lathe(10, (0.14f, 0), (0.13f, 0.04f), (0.05f, 0.06f), (0.03f, 0.16f));
        m.Paint("#c98a3c", 0.95f);
        m.Ball(new(0, 0.28f, 0), new(0.13f, 0.1f, 0.09f), 0, 1);
        m.Ball(new(0.12f, 0.38f, 0), 0.06f, 1);
        m.Paint("#8fa0ab", 0.9f);
        m.Bar(new(0.16f, 0.38f, 0), new(0.25f, 0.37f, 0), 0.02f, 0.002f, 5);
        foreach (int side in People.Sides) m.At(Matrix4x4.CreateRotationX(side * 0.5f) * Matrix4x4.CreateTranslation(-0.03f, 0.32f, side * 0.1f), () => m.Relief([new(0.08f, 0), new(-0.02f, 0.09f), new(-0.2f, 0.05f), new(-0.06f, -0.05f)], 0.012f));
        m.Bar(new(-0.1f, 0.28f, 0), new(-0.28f, 0.34f, 0), 0.04f, 0.012f, 5);
        m.Paint("#2b2024");
        m.Ball(new(0.145f, 0.395f, 0.045f), 0.012f);
    }, 0.5f, 1.25f);

    static void Signpost(MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#7a5634");
        m.Bar(new(0, 0, 0), new(0, 0.78f, 0), 0.022f, 0.02f);
        m.Paint("#c9a36a");
        m.At(0.1f, 0.62f, 0, () => m.Relief([new(-0.17f, 0.045f), new(0.13f, 0.045f), new(0.19f, 0), new(0.13f, -0.045f), new(-0.17f, -0.045f)], 0.02f), 0.3f);
        m.At(-0.1f, 0.48f, 0, () => m.Relief([new(0.17f, 0.045f), new(-0.13f, 0.045f), new(-0.19f, 0), new(-0.13f, -0.045f), new(0.17f, -0.045f)], 0.02f), -0.4f);
    });

    static void Chess(MeshBuilder m, float x, float z)
    {
        for (int i = 0; i < 36; i++)
        {
            m.Paint((i / 6 + i % 6) % 2 == 0 ? "#f0e3c8" : "#4a3020");
            m.Box(x - 0.1f + i % 6 * 0.04f, 0.263f, z - 0.1f + i / 6 * 0.04f, 0.04f, 0.008f, 0.04f);
        }
        for (int i = 0; i < 7; i++)
        {
            m.Paint(i % 2 == 0 ? "#f6efdd" : "#2a2320", 0.3f);
            m.At(x - 0.1f + i * 2 % 6 * 0.04f, 0.27f, z - 0.1f + i * 5 % 6 * 0.04f, () => m.Lathe(6, (0.014f, 0), (0.007f, 0.03f), (0.011f, 0.045f), (0.002f, 0.055f)));
        }
    }

    static void Umbrella(MeshBuilder m, float x, float z) => m.At(x + 0.12f, 0.45f, z + 0.04f, () =>
    {
        m.Paint("#2a2320");
        m.Bar(new(0, 0, 0), new(-0.05f, 0.36f, 0.08f), 0.008f, 0.008f, 5);
        m.At(-0.05f, 0.28f, 0.1f, () =>
        {
            for (int i = 0; i < 8; i++)
            {
                m.Paint(i % 2 == 0 ? "#c8322b" : "#a32a2a", 0.2f);
                m.BothSides(Around(0.42f, 0, i * MathF.Tau / 8), Around(0.42f, 0, (i + 1) * MathF.Tau / 8), new(0, 0.16f, 0));
            }
        });
    });

    static Vector3 Around(float radius, float y, float angle) => MeshBuilder.Around(radius, y, angle);

    static void FireEngine(MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#c8322b", 0.6f);
        m.Box(0, 0.14f, 0, 1.0f, 0.16f, 0.36f, 1, 0.02f);
        m.Box(-0.3f, 0.3f, 0, 0.34f, 0.16f, 0.34f, 0.95f, 0.02f);
        m.Paint("#c98a3c", 0.95f);
        m.At(0.2f, 0.3f, 0, () => m.Lathe(12, (0.15f, 0), (0.15f, 0.2f), (0.1f, 0.3f), (0.03f, 0.34f), (0.03f, 0.45f)));
        m.Paint("#f6ead0");
        m.Box(0, 0.2f, 0.185f, 0.9f, 0.02f, 0.01f);
        foreach (float at in new[] { -0.32f, 0.32f })
            foreach (int side in People.Sides)
                m.At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(at, 0.13f, side * 0.2f), () =>
                {
                    m.Paint("#2a2320");
                    m.Cylinder(14, 0.13f, 0.13f, -0.02f, 0.02f);
                    m.Paint("#c98a3c", 0.9f);
                    m.Cylinder(8, 0.05f, 0.05f, -0.028f, 0.028f);
                });
    }, 0.2f);

    static void Ropes(MeshBuilder m)
    {
        foreach (int a in People.Sides)
            foreach (int b in People.Sides)
            {
                m.Paint("#7a5634");
                m.Bar(new(a * 0.85f, 0, b * 0.5f), new(a * 0.85f, 0.42f, b * 0.5f), 0.025f, 0.025f);
            }
        m.Paint("#f6ead0");
        foreach (float y in new[] { 0.2f, 0.38f })
        {
            m.Limb(0.009f, 0.009f, 5, new(-0.85f, y, 0.5f), new(-0.85f, y, -0.5f), new(0.85f, y, -0.5f), new(0.85f, y, 0.5f));
            m.Bar(new(-0.85f, y * 0.5f, 0.5f), new(0.85f, y * 0.5f, 0.5f), 0.009f, 0.009f, 5);
        }
    }

    static void Bees(MeshBuilder m)
    {
        for (int i = 0; i < 16; i++)
        {
            m.Paint("#f2b705", 0.3f);
            m.Ball(new(m.Between(-0.6f, 0.9f), m.Between(0.25f, 0.75f), m.Between(-0.1f, 0.35f)), new Vector3(0.012f, 0.009f, 0.009f));
        }
    }

    static void Boots(MeshBuilder m, float x, float z)
    {
        m.Paint("#5a3a22", 0.4f);
        for (int i = 0; i < 4; i++) m.At(x - 0.2f + i * 0.13f, 0.262f, z, () => { m.Box(0, 0, 0.02f, 0.045f, 0.035f, 0.11f); m.Box(0, 0.03f, -0.012f, 0.04f, 0.09f, 0.045f); }, 0.3f * i);
    }

    static void Dug(MeshBuilder m)
    {
        m.Uneven = 0.1f;
        m.Paint("#6b4a30");
        for (int i = 0; i < 12; i++) m.Ball(Around(0.33f, 0, i * MathF.Tau / 12) + new Vector3(-0.1f, 0, 0.02f), new Vector3(0.1f, 0.06f, 0.09f), 0.15f);
        m.Uneven = 0;
        m.Paint("#3a2819");
        m.At(-0.1f, 0.015f, 0.02f, () => m.Cylinder(12, 0.28f, 0.28f, -0.01f, 0));
    }
}
