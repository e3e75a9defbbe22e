/*
 * Describes the encounter cards as small stage sets: a place, a light and a function that puts
 * people and things into a MeshBuilder. Where a ready-made place is not enough, a lambda builds it
 * and adds rain, a washing line, cabbages or rails. Nothing is built when the list is made; the
 * functions are only stored in the scenes. All is the list for other classes to use: it copies the
 * raw scenes in the same order and gives each its own camera turn and height, derived from its
 * position.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Board;
using Velmor.Content.Models.Pieces;
using static Velmor.Content.Pictures.Diorama.Light;
using static Velmor.Content.Pictures.Scenes.Landscape;
using static Velmor.Content.Pictures.Scenes.Places;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>One scene for each encounter card, in the order of the cards. It shows the first of the card's three stories.</summary>
static class EncounterScenes
{
    /// <summary>
    /// The position is the card's number less one, so a scene put in between shifts all later
    /// cards. It also shifts their cameras: All gives the first scene a turn of 0.34 * sin(1),
    /// about 0.29, and changes the height by -0.07, 0.07 and 0.21 in turn. This field must stay
    /// above All, because static fields are filled from top to bottom and All reads it.
    /// </summary>
    static readonly Scene[] scenes =
    [
        new(Field, Afternoon, m =>
        {
            // Things are placed by x and z on the ground. Smaller z lies further back, so figures
            // with a larger z stand in front of the cart.
            m.Cart(0.15f, 0, 0.2f, broken: true, load: "#e8c25a");
            m.Person(-0.50f, 0.32f, "#b5402f", Hat.Scarf, Pose.Work, 1.2f, 1, skirt: true, holds: Tools.Hammer);
            m.Person(0.86f, 0.12f, "#3f6e73", Hat.Cap, Pose.Give, -1.3f, 0);
        }),
        new(Street, Noon, m =>
        {
            // The two with spoons share the depth 0.25 and have opposite angles, 1.35 and -1.35,
            // which sets them against each other. Move or turn one and the other has to follow.
            m.Person(-0.32f, 0.25f, "#c98a2c", Hat.None, Pose.Point, 1.35f, 0, 0.76f, holds: Tools.Spoon);
            m.Person(0.16f, 0.25f, "#3b7d38", Hat.Helmet, Pose.Point, -1.35f, 3, 0.72f, holds: Tools.Spoon);
            m.Person(0.58f, 0.02f, "#8a3f5a", Hat.Bowler, Pose.Wave, -0.8f, 1);
            m.Barrel(-0.72f, -0.05f);
            m.Crate(-0.55f, -0.35f, 0.4f);
        }),
        new(Meadow, Morning, m =>
        {
            m.Pot(0, 0.15f);
            m.Person(-0.30f, 0.10f, "#8a5a8a", Hat.Scarf, Pose.Give, 1.2f, 2, skirt: true, holds: Tools.Ladle);
            // The queue runs from the pot to the right and backwards: x is 0.36, 0.66, 0.96 and z
            // is 0.16, 0.04, -0.08. The middle one is smaller, at 0.78.
            for (int i = 0; i < 3; i++)
                m.Person(0.36f + i * 0.30f, 0.16f - i * 0.12f, i == 1 ? "#3f6e73" : i == 0 ? "#7a5634" : "#c98a2c",
                    i == 0 ? Hat.Straw : Hat.None, Pose.Give, -1.2f, i * 3, i == 1 ? 0.78f : 1, holds: Tools.Bowl);
        }),
        new(Street, Afternoon, m =>
        {
            m.Gate(0.18f, -0.05f);
            m.Anvil(-0.80f, 0.25f, 0.5f);
            m.Person(-0.38f, 0.25f, "#7a3b2a", Hat.None, Pose.Work, 1.0f, 1, holds: Tools.Hammer);
            // An angle of -2.2 is more than a quarter turn (1.57), so this figure is turned
            // towards the gate further back.
            m.Person(0.52f, 0.28f, "#c98a2c", Hat.Cap, Pose.Give, -2.2f, 2);
        }),
        new(Field, Dusk, m =>
        {
            m.Table(0, 0.05f, 1.5f);
            // The feast gets the same length as the table, 1.5; change both together.
            m.Feast(1.5f);
            m.Person(-0.55f, -0.25f, "#b5402f", Hat.Straw, Pose.Work, 0.3f, 0, holds: Tools.Mug);
            m.Person(-0.12f, -0.28f, "#2f8f6b", Hat.None, Pose.Give, 0.2f, 1, holds: Tools.Bread);
            m.Person(0.30f, -0.28f, "#c86fc9", Hat.Scarf, Pose.Cheer, -0.2f, 3, skirt: true);
            m.Person(0.84f, 0.20f, "#3f5a8a", Hat.Bowler, Pose.Work, -1.1f, 2, holds: Tools.Mug);
        }),
        new(Meadow, Noon, m =>
        {
            m.Easel(-0.30f, 0.05f, 0.5f);
            // The body is turned just past a quarter turn, while the gaze of -0.5 goes the other
            // way.
            m.Person(-0.66f, 0.40f, "#5a7ab0", Hat.Bowler, Pose.Point, 1.75f, 3, skirt: true, holds: Tools.Brush, gaze: -0.5f);
            m.Person(0.62f, -0.05f, "#c8322b", Hat.Tall, Pose.Think, -0.5f, 0);
            m.Stone(0.62f, 0.25f, MeshBuilder.Hex("#9a8d7b"));
        }),
        new(Street, Night, m =>
        {
            m.LampPost(0.12f, 0.05f, 0.72f);
            m.LampPost(-0.95f, -0.9f);
            // The one post marked as unlit; it stands beside the second figure with a lighter, who
            // is at x 0.55.
            m.LampPost(0.88f, -0.25f, 0.72f, lit: false);
            m.Person(-0.20f, 0.18f, "#4a5a7a", Hat.Cap, Pose.Wave, 0.3f, 1, skirt: true, holds: Tools.Lighter);
            m.Person(0.55f, 0.15f, "#b5792f", Hat.Bowler, Pose.Wave, 0.2f, 0, holds: Tools.Lighter);
        }, tall: 0.97f),
        new(Shore, Morning, m =>
        {
            m.Boat(-0.32f, -0.92f, 0.2f, "#2f6f78", 1.2f);
            // At moves whatever the inner function draws into the same builder, so the passengers'
            // places count from the boat: the first sits at x -0.32 - 0.25 = -0.57. These x and z
            // must equal the boat's, or the passengers leave it. The 0.06 lifts them off the
            // ground.
            m.At(-0.32f, 0.06f, -0.92f, () =>
            {
                m.Person(-0.25f, 0.05f, "#b5402f", Hat.Straw, Pose.Wave, 0.5f, 3, sits: true);
                m.Person(0.15f, -0.03f, "#7a5a8a", Hat.Scarf, Pose.Rest, -0.2f, 1, sits: true);
            });
            m.Person(0.02f, 0.10f, "#3f5a8a", Hat.Cap, Pose.Spread, 0.4f, 2);
            m.Person(0.36f, 0.0f, "#c98a2c", Hat.Scarf, Pose.Cheer, -0.4f, 0, 0.78f, skirt: true);
            m.Person(0.80f, 0.22f, "#6a4a3a", Hat.Bowler, Pose.Give, -1.2f, 1, holds: Tools.Coin);
        }),
        new(Forest, Dusk, m =>
        {
            m.Pot(0, 0.05f, "#1d1a1a");
            // Same x and nearly the same z as the pot, but 0.34 up, so that the smoke hangs above
            // it.
            m.Smoke(0, 0.34f, 0.05f);
            m.Barrel(-0.80f, -0.15f, 1.1f, "#2a2b33");
            m.Barrel(-0.98f, 0.10f, 1, "#2a2b33");
            m.Person(-0.42f, 0.22f, "#5f7480", Hat.Knitted, Pose.Think, 0.9f, 3, sits: true);
            m.Person(0.46f, 0.15f, "#b5402f", Hat.Bowler, Pose.Give, -1.1f, 0, holds: Tools.Bread);
        }),
        new(Street, Afternoon, m =>
        {
            // The toys lie at different depths, 0.30, 0.50 and 0.18, in front of the children,
            // whose z is 0 or less.
            m.Toy(-0.45f, 0.30f, "#c8322b", -0.1f);
            m.Toy(0.02f, 0.50f, "#2f6fb8", -0.05f);
            m.Toy(0.30f, 0.18f, "#f2b705", -0.1f);
            m.Person(-0.70f, 0, "#3b7d38", Hat.None, Pose.Cheer, 0.8f, 2, 0.72f);
            m.Person(-0.25f, -0.20f, "#c98a2c", Hat.Cap, Pose.Wave, 0.3f, 3, 0.72f);
            m.Person(0.42f, -0.32f, "#c86fc9", Hat.None, Pose.Cheer, 0, 0, 0.68f, skirt: true);
            m.Person(0.72f, 0.22f, "#5a4a6a", Hat.Bowler, Pose.Spread, -0.7f, 1);
        }),
        new(Field, Noon, m =>
        {
            // Bars take no colour of their own, so the paint has to be set before them. The people
            // below bring their colours along.
            m.Paint("#7a5634");
            m.Bar(new(0.32f, 0, -0.14f), new(0.32f, 0.42f, -0.14f), 0.018f, 0.016f);
            // The crossbar runs from x -0.08 to 0.74, so its middle, 0.33, meets the post at 0.32.
            m.Bar(new(-0.08f, 0.33f, -0.14f), new(0.74f, 0.33f, -0.14f), 0.014f, 0.014f);
            // Shares x 0.32 with the post and stands just in front of it, with arms spread along
            // the crossbar.
            m.Person(0.32f, -0.05f, "#7a6a9a", Hat.Straw, Pose.Spread, -0.2f, 0);
            // Sits on the right end of the crossbar: x 0.69 is short of the end at 0.74, and 0.34
            // is just above the bar's 0.33.
            m.Crow(0.69f, 0.34f, -0.14f, 2.6f);
            m.Crow(0.75f, 0, 0.35f, 2.2f);
            m.Crow(-0.05f, 0, 0.45f, 0.3f);
            m.Person(-0.50f, 0.15f, "#3f6e73", Hat.Bowler, Pose.Cheer, 0.9f, 1);
        }),
        new(Forest, Noon, m =>
        {
            m.Trunk(0, 0.05f);
            // Lifts the three sitters by 0.11 onto the trunk. Their own z is close to 0, so they
            // end near the trunk's depth.
            m.At(0, 0.11f, 0.08f, () =>
            {
                m.Person(-0.62f, 0, "#c8322b", Hat.Knitted, Pose.Give, 0.4f, 1, sits: true, holds: Tools.Bread);
                m.Person(-0.15f, -0.02f, "#3f6e73", Hat.Cap, Pose.Work, 0.3f, 0, sits: true, holds: Tools.Mug);
                m.Person(0.30f, 0, "#c98a2c", Hat.None, Pose.Point, 1.0f, 3, sits: true, holds: Tools.Bread);
            });
            m.Person(0.82f, 0.30f, "#5a4a6a", Hat.Bowler, Pose.Give, -1.2f, 0);
        }),
        new(Street, Dusk, m =>
        {
            // The singers stand at x -0.50, -0.18, 0.14 and 0.46 in a shallow bow: the third is
            // furthest back at z -0.22, the first furthest forward at -0.06. Their angles fall
            // from 0.24 to -0.12, so the row bends inwards around the third, who has angle 0 and
            // is the tallest.
            for (int i = 0; i < 4; i++)
                m.Person(-0.50f + i * 0.32f, -0.22f + 0.08f * MathF.Abs(i - 2), i % 2 == 0 ? "#5a3a72" : "#8a5a8a", Hat.None,
                    Pose.Give, 0.12f * (2 - i), i, i == 2 ? 1.08f : 1, skirt: i % 2 == 1, holds: Tools.Sheet);
            m.Person(0.88f, -0.10f, "#c8322b", Hat.Bowler, Pose.Spread, -0.45f, 1, 1.1f, gaze: -0.3f);
            m.Person(-0.84f, 0.20f, "#3a4a6a", Hat.None, Pose.Cheer, 1.1f, 3, holds: Tools.Baton);
            m.LampPost(1.25f, -0.9f);
        }),
        new(Meadow, Afternoon, m =>
        {
            m.Arch();
            // Bride and groom have opposite angles, 0.7 and -0.7, and the same depth, so they turn
            // to each other under the arch.
            m.Person(-0.16f, 0, "#f6efdd", Hat.None, Pose.Give, 0.7f, 0, skirt: true, holds: Tools.Bouquet);
            m.Person(0.18f, 0, "#2f2a33", Hat.Tall, Pose.Give, -0.7f, 1);
            m.Person(0.78f, 0.15f, "#3f6e73", Hat.Bowler, Pose.Cheer, -0.8f, 3);
            m.Person(-0.78f, 0.10f, "#c98a2c", Hat.Scarf, Pose.Wave, 0.8f, 1, skirt: true);
        }, tall: 1.2f),
        new(Street, Morning, m =>
        {
            m.Blackboard(0.42f, -0.40f, -0.2f);
            m.Person(0.85f, -0.12f, "#5a4a6a", Hat.None, Pose.Point, -1.5f, 3, skirt: true);
            // The pupils sit 0.32 apart, and every second one is 0.14 further back, so that they
            // don't hide one another. The even ones wave, the odd ones rest; only the last wears a
            // cap.
            for (int i = 0; i < 4; i++)
                m.Person(-0.82f + i * 0.32f, 0.35f - 0.14f * (i % 2), i % 2 == 0 ? "#c98a2c" : "#2f8f6b",
                    i == 3 ? Hat.Cap : Hat.None, i % 2 == 0 ? Pose.Wave : Pose.Rest, 1.1f, i, 0.72f, sits: true);
            m.Person(0.12f, -0.30f, "#b5402f", Hat.Bowler, Pose.Think, -0.6f, 0);
        }),
        new(Meadow, Noon, m =>
        {
            m.Dog(0.02f, 0.35f);
            m.Person(-0.62f, 0.12f, "#c8322b", Hat.Straw, Pose.Give, 0.9f, 1, skirt: true, holds: Tools.Ham);
            m.Person(0.62f, 0.12f, "#3f6e73", Hat.Bowler, Pose.Point, -0.9f, 0);
            m.Cart(0.05f, -0.75f, 0.2f, load: "#a5713c");
        }),
        new(WhiteSquare, Winter, m =>
        {
            m.Crate(-0.42f, 0.15f, 0.3f, 0.8f);
            // The move adds z 0.15 and the figure brings x -0.42, which together is the crate's
            // place; 0.06 lifts the sitter.
            m.At(0, 0.06f, 0.15f, () => m.Person(-0.42f, 0, "#34466a", Hat.Cap, Pose.Cheer, 0.8f, 2, sits: true));
            m.Person(0.35f, 0.20f, "#8a2f2a", Hat.Knitted, Pose.Give, -0.9f, 0, holds: Tools.Card);
        }, tall: 0.9f),
        new(Meadow, Afternoon, m =>
        {
            m.Oak(0.05f, -0.40f, 2.5f, MeshBuilder.Hex("#7fa640"));
            // Takes the oak's x and z so that the pears hang in its crown; move both together, and
            // the sitter below them too.
            m.Pears(0.05f, -0.40f);
            m.Person(-0.62f, 0.05f, "#b5402f", Hat.Straw, Pose.Point, 1.2f, 2);
            m.Person(0.72f, 0.05f, "#2f6f78", Hat.Cap, Pose.Point, -1.2f, 1);
            m.Person(0.05f, 0.08f, "#c98a2c", Hat.Bowler, Pose.Play, 0, 0, sits: true, holds: Tools.Pear);
        }, tall: 0.85f),
        new(Field, Morning, m =>
        {
            m.Table(0, 0.1f, 0.62f);
            // Same x and z as the table, which carries the scales.
            m.Scales(0, 0.1f);
            m.Person(-0.22f, -0.24f, "#e9e0cc", Hat.Cap, Pose.Point, 0.6f, 1);
            m.Person(0.56f, 0.12f, "#7a3f5a", Hat.Bowler, Pose.Think, -1.1f, 0);
            m.Sack(-0.50f, 0.18f, "#e6dcc4");
            m.Sack(-0.72f, 0.28f, "#e6dcc4");
            m.Sack(-0.68f, -0.02f, "#e6dcc4");
        }),
        new(Shore, Afternoon, m =>
        {
            // The bridge is built at the origin, turned by a quarter, enlarged and then moved back
            // to z -2.35, so it leads away from the viewer. It is sunk by 0.03.
            m.At(0, -0.03f, -2.35f, () => m.Bridge(0, 0), MathF.PI / 2, 1.35f);
            // Stands at z -0.62, behind the two things on the bank, and is lifted by 0.06.
            m.At(0, 0.06f, -0.62f, () => m.Person(0, 0, "#c86fc9", Hat.Helmet, Pose.Work, -0.2f, 0, 0.9f, holds: Tools.Slingshot));
            m.Person(-0.48f, 0.22f, "#2f7f88", Hat.Bowler, Pose.Cheer, 2.2f, 1);
            m.Barrel(0.55f, -0.02f, 0.8f);
        }, Height: 0.85f, Aim: 0.36f),
        new(Street, Campfire, m =>
        {
            m.Cart(-0.15f, 0, 0.2f, load: "#cbb68a");
            m.LampPost(0.80f, -0.35f);
            m.Person(0.52f, 0.20f, "#b5402f", Hat.Scarf, Pose.Cheer, -0.9f, 1, skirt: true);
            m.Person(-0.82f, 0.15f, "#3f6e73", Hat.Cap, Pose.Point, 1.0f, 3);
            // Lays the figure down on the cart. It is first tipped by 1.45, about 83 degrees,
            // around its own origin and then lifted to 0.37. A point 0.6 above the origin ends
            // near x -0.50 and y 0.44, so the head lies to the left. With the order reversed the
            // lift would be tipped too.
            m.At(Matrix4x4.CreateRotationZ(1.45f) * Matrix4x4.CreateTranslation(0.10f, 0.37f, 0.09f),
                () => m.Person(0, 0, "#f2b705", Hat.None, Pose.Rest, 0.1f, 0, 0.68f));
        }),
        new(Counter, Lamp, m =>
        {
            m.ClockworkBird();
            // The counter is seen from close by, so this person is 2.6 times the usual size and
            // stands 0.62 below the counter's surface; only so do bird and lamp look small.
            m.At(0.72f, -0.62f, -0.62f, () => m.Person(0, 0, "#3f6e73", Hat.None, Pose.Point, -0.75f, 2, 2.6f));
            m.TableLamp(-0.62f, -0.12f);
            // Colours the bar that follows. Both its ends are at height 0.012, so it lies flat on
            // the counter.
            m.Paint("#9aa6ad", 0.9f);
            m.Bar(new(-0.35f, 0.012f, 0.30f), new(-0.12f, 0.012f, 0.36f), 0.012f, 0.008f, 5);
        }, height: 0.75f),
        new(Mountains, Storm, m =>
        {
            m.Puddle(-0.25f, 0.25f, 0.26f, "#6f8794");
            m.Person(-0.25f, 0.20f, "#2158b5", Hat.Cap, Pose.Give, 0.9f, 1, holds: Tools.Letters);
            m.Sack(-0.62f, 0.15f, "#8a5a32");
            m.Person(0.35f, 0.15f, "#c98a2c", Hat.Bowler, Pose.Give, -0.9f, 0);
            m.Signpost(0.88f, -0.2f);
        }),
        new(set => { Street(set); set.Rain(); }, Storm, m =>
        {
            m.Table(0, 0.05f, 0.5f);
            // Shares the table's x and z; the players sit 0.42 to either side of it.
            m.Chess(0, 0.05f);
            m.Person(-0.42f, 0.02f, "#34313b", Hat.Bowler, Pose.Think, 1.3f, 2, sits: true);
            m.Person(0.42f, 0.02f, "#7a3b2a", Hat.Cap, Pose.Point, -1.3f, 1, sits: true);
            // Placed beside the last figure, at the same depth of -0.35, so that it belongs to
            // that figure and reaches over the game from behind.
            m.Umbrella(0.1f, -0.35f);
            m.Person(0.05f, -0.35f, "#3f6e73", Hat.None, Pose.Wave, 0, 0);
        }, tall: 0.88f),
        new(Street, Noon, m =>
        {
            m.FireEngine(0.12f, -0.30f);
            m.Person(-0.78f, 0.20f, "#c8322b", Hat.Helmet, Pose.Wave, 0.9f, 1);
            m.Person(-0.38f, 0.30f, "#c8322b", Hat.Helmet, Pose.Rest, 0.9f, 3);
            m.Person(0.02f, 0.36f, "#3f6e73", Hat.Bowler, Pose.Cheer, 0.5f, 0);
            m.Person(0.78f, 0.25f, "#c8322b", Hat.Helmet, Pose.Rest, 0.8f, 2);
        }),
        new(Street, Dusk, m =>
        {
            m.Ropes();
            // The fighters have the same depth and size and opposite angles, 1.25 and -1.25. The
            // onlookers stand at z -0.72, well behind them.
            m.Person(-0.22f, 0.05f, "#c8322b", Hat.None, Pose.Fight, 1.25f, 1, 1.12f);
            m.Person(0.24f, 0.05f, "#2158b5", Hat.None, Pose.Fight, -1.25f, 4, 1.12f);
            m.Person(-0.70f, -0.72f, "#c98a2c", Hat.Cap, Pose.Cheer, 0.4f, 0);
            m.Person(0.72f, -0.72f, "#5a4a6a", Hat.Scarf, Pose.Cheer, -0.3f, 3, skirt: true);
        }),
        new(Street, Night, m =>
        {
            m.Stage(0, -0.45f);
            // The height 0.16 is that of the stage floor; the singer and the footlights below use
            // it as well. Change all of them with the stage.
            m.At(0, 0.16f, -0.35f, () => m.Person(-0.30f, 0, "#2f8f6b", Hat.Tall, Pose.Play, 0.4f, 1, holds: Tools.Fiddle));
            m.At(0, 0.16f, -0.35f, () => m.Person(0.30f, 0, "#c98a2c", Hat.None, Pose.Spread, -0.5f, 3, skirt: true));
            // An angle of 2.8, like the 3.5 below, is close to half a turn (3.14): the audience
            // looks at the stage and shows its back.
            m.Person(-0.78f, 0.62f, "#8a3f3a", Hat.Cap, Pose.Cheer, 2.8f, 1);
            m.Person(0.70f, 0.55f, "#4a6a8a", Hat.Scarf, Pose.Give, 3.5f, 0, skirt: true, holds: Tools.Coin);
            // Six lights from x -0.75 to 0.75 in steps of 0.3, in front of the performers, who are
            // at z -0.35.
            for (int i = 0; i < 6; i++) m.Footlight(-0.75f + i * 0.3f, 0.16f, -0.14f);
        }, tall: 1.1f),
        new(set => { Meadow(set); set.WashingLine(-0.45f); }, Morning, m =>
        {
            m.Person(-0.42f, 0.15f, "#5a7ab0", Hat.Scarf, Pose.Give, 1.4f, 2, skirt: true);
            m.Person(0.42f, 0.15f, "#b5402f", Hat.None, Pose.Give, -1.4f, 0);
            // Sets the colour of the sheet, since the quads below carry none.
            m.Paint("#fbf7ec");
            for (int i = 0; i < 6; i++)
            {
                // Six strips of 0.0833 make a sheet about half a unit wide, from -0.25 to 0.25.
                // Each strip begins where the last one ended, so no gap shows.
                float a = -0.25f + i * 0.0833f, b = a + 0.0833f;
                // The height grows with the square of x, so the sheet sags: 0.20 in the middle and
                // 0.2625 at the ends.
                Vector3 Cloth(float x, float z) => new(x, 0.20f + x * x, 0.15f + z);
                m.Quad(Cloth(a, 0.14f), Cloth(b, 0.14f), Cloth(b, -0.10f), Cloth(a, -0.10f));
                // The same four corners in reverse order, which gives the sheet a second face for
                // the other side.
                m.Quad(Cloth(a, -0.10f), Cloth(b, -0.10f), Cloth(b, 0.14f), Cloth(a, 0.14f));
            }
            m.Tub(0.80f, 0.05f);
        }),
        new(set => { Field(set); set.Cabbages(); }, Afternoon, m =>
        {
            // The balloon is built at the origin and tipped there by 1.2, about 69 degrees, before
            // it is moved. Built at its final place, it would swing around the middle of the scene
            // instead. The negative angle lets its top fall to the right.
            m.At(Matrix4x4.CreateRotationZ(-1.2f) * Matrix4x4.CreateTranslation(-0.62f, 0.08f, -0.30f), () => m.Balloon(0, 0, 0));
            m.Person(-0.78f, 0.25f, "#7a5634", Hat.Helmet, Pose.Spread, 0.6f, 1);
            m.Person(0.30f, 0.42f, "#2f8f6b", Hat.Bowler, Pose.Give, 2.5f, 0);
        }, height: 0.9f, tall: 1.2f),
        new(Shore, Noon, m =>
        {
            m.Boat(-0.28f, -0.85f, 0.05f, "#b5402f", 1.5f);
            // Repeats the boat's x and z, so that the rowers sit in it.
            m.At(-0.28f, 0.06f, -0.85f, () =>
            {
                // Seat 2 is left empty: the rowers sit at -0.55, -0.27 and 0.29 within the boat.
                // They share the angle -1.57, a quarter turn, and so all face the same way along
                // it.
                foreach (int i in new[] { 0, 1, 3 })
                    m.Person(-0.55f + i * 0.28f, 0, i == 1 ? "#2158b5" : "#f6ead0", Hat.None, Pose.Give,
                        -1.57f, i, 0.95f, sits: true, holds: Tools.Oar, gaze: 0.8f);
            });
            m.Person(0.72f, 0.10f, "#c98a2c", Hat.Cap, Pose.Wave, -1.9f, 3);
        }),
        new(Meadow, Afternoon, m =>
        {
            m.Hive(0.10f, -0.15f);
            m.Hive(0.45f, -0.30f);
            m.Hive(0.80f, -0.12f);
            m.Person(-0.55f, 0.15f, "#f6efdd", Hat.Straw, Pose.Wave, 0.8f, 1);
            // What is held is a function that draws into the hand's builder, so the hive's place
            // counts from the hand. At 0.65 it is smaller than the hives on the ground.
            m.Person(0.05f, 0.32f, "#3f6e73", Hat.Straw, Pose.Give, -0.7f, 0, holds: hand => hand.At(-0.07f, -0.05f, 0.05f, () => hand.Hive(0, 0), 0, 0.65f));
            m.Bees();
        }),
        new(Shop("#3f7a6a", "#e9d8b4"), Afternoon, m =>
        {
            m.Table(0.05f, 0.1f, 0.7f);
            // Stands on the right half of the table, whose middle is at 0.05; the cobbler works
            // behind it.
            m.Boots(0.16f, 0.1f);
            m.Person(-0.12f, -0.22f, "#a8642c", Hat.None, Pose.Work, 0, 2, holds: Tools.Hammer);
            m.Person(-0.62f, 0.2f, "#3f6e73", Hat.Bowler, Pose.Point, 0.9f, 0, sits: true);
            // The sign takes the function that draws its emblem, here a boot, and the colour for
            // it.
            m.Sign(0.72f, -0.05f, LargeThings.Boot, "#c98a4a");
        }, tall: 0.82f),
        new(Meadow, Noon, m =>
        {
            m.Tent(0.75f, -0.85f, "#2f8f9b", 0.3f);
            m.Chair(0, 0.12f, 0.15f);
            // Sits 0.02 in front of the chair's middle and has the chair's angle, 0.15; turn both
            // together.
            m.Person(0, 0.14f, "#b5402f", Hat.None, Pose.Rest, 0.15f, 0, sits: true);
            m.Person(0.34f, 0.05f, "#f6efdd", Hat.Bowler, Pose.Work, -0.9f, 1, holds: Tools.Pliers);
            m.Person(-0.55f, 0.15f, "#3f6e73", Hat.Cap, Pose.Think, 0.9f, 3);
            m.Person(-0.90f, -0.05f, "#c98a2c", Hat.Scarf, Pose.Cheer, 0.9f, 2, skirt: true);
            m.Sign(0.72f, 0.12f, LargeThings.Tooth, "#fffaf0");
        }, tall: 0.85f),
        new(set => { Meadow(set); set.Rails(-0.32f); }, Dusk, m =>
        {
            m.Clock(0.48f, 0);
            m.Person(0.16f, 0.12f, "#2158b5", Hat.Cap, Pose.Think, -0.7f, 2);
            // The set lays the rails at -0.32. The runner at -0.30 and the smoke at -0.33 keep to
            // that line and move with it.
            m.Person(-0.42f, -0.30f, "#c8322b", Hat.Bowler, Pose.Fight, 1.4f, 0);
            m.Smoke(-0.49f, 0.52f, -0.33f, "#e9e2da");
            m.Crate(0.72f, 0.15f, 0.3f);
        }, tall: 0.84f),
        new(Forest, Campfire, m =>
        {
            m.Fire(0.05f, 0.20f, 1.4f);
            m.Stump(0.05f, -0.35f);
            // The move brings the depth and height of the stump, the figure its x of 0.05. Raised
            // by 0.14, the teller stands above the seated listeners.
            m.At(0, 0.14f, -0.35f, () => m.Person(0.05f, 0, "#7a5a9a", Hat.Scarf, Pose.Spread, 0, 2, skirt: true));
            // The listeners sit on both sides of the fire with positive angles on the left and
            // negative ones on the right, so that they turn inwards. Three of them are smaller, at
            // 0.8.
            m.Person(-0.45f, 0.05f, "#b5792f", Hat.None, Pose.Think, 1.1f, 0, 0.8f, sits: true);
            m.Person(-0.70f, 0.35f, "#3f8a6a", Hat.Cap, Pose.Rest, 1.3f, 1, 0.8f, sits: true);
            m.Person(0.55f, 0.05f, "#2f6f98", Hat.Knitted, Pose.Rest, -1.1f, 3, 0.8f, sits: true);
            m.Person(0.78f, 0.38f, "#b5402f", Hat.Bowler, Pose.Point, -1.6f, 0, sits: true);
        }),
        new(Snow, Winter, m =>
        {
            // Unlit, for the second figure is only just bringing the match.
            m.Stove(0.05f, -0.05f, lit: false);
            m.Person(-0.42f, 0.1f, "#5a4a3a", Hat.Knitted, Pose.Give, 0.8f, 2, sits: true);
            m.Person(0.55f, 0.12f, "#c8322b", Hat.Bowler, Pose.Point, -1.1f, 0, holds: Tools.Match);
        }),
        new(Mountains, Morning, m =>
        {
            m.Puddle(0.15f, 0.05f, 0.50f);
            m.Well(0.20f, -0.1f);
            // Rises from the well and therefore has the same x and z; the puddle spreads around
            // both.
            m.Gusher(0.20f, -0.1f);
            m.Person(-0.52f, 0.15f, "#7a5634", Hat.Helmet, Pose.Cheer, 0.8f, 1);
            m.Person(0.85f, 0.2f, "#3f6e73", Hat.Cap, Pose.Think, -0.9f, 0);
        }),
        new(Forest, Storm, m =>
        {
            m.Dug();
            // The barrels are placed to suit the hole, which takes no position of its own.
            m.Barrel(-0.12f, 0.02f, 1, "#2a2b33");
            m.Barrel(0.06f, -0.10f, 0.95f, "#2a2b33");
            m.Person(0.46f, 0.12f, "#c98a2c", Hat.Cap, Pose.Give, -0.9f, 2, holds: Tools.Spade);
            m.Person(-0.62f, 0.15f, "#b5402f", Hat.Tall, Pose.Give, 0.5f, 1, holds: Tools.Map);
        }),
        new(Meadow, Morning, m =>
        {
            m.Signpost(0.78f, -0.2f);
            m.Person(-0.38f, 0.15f, "#2f8f6b", Hat.Straw, Pose.Point, 0.8f, 1);
            m.Person(0.42f, 0.12f, "#b5402f", Hat.Bowler, Pose.Spread, -0.7f, 0);
            // The coin is drawn at the origin, so At has to give it place, height, angle and size.
            m.At(0.05f, 0.085f, 0.42f, () => Goods.Coin(m), 0.5f, 0.8f);
        }),
        new(Forest, Storm, m =>
        {
            m.Felled(-0.95f, -0.25f, 0.25f);
            // The angle 2.9 is almost half a turn, so this trunk lies the other way round from the
            // one on the left.
            m.Felled(0.95f, -0.55f, 2.9f, 0.9f);
            m.Felled(-0.45f, 0.45f, -0.35f, 0.7f);
            m.Person(0.55f, 0.15f, "#c8322b", Hat.Knitted, Pose.Work, -0.9f, 1, holds: Tools.Axe);
        }, height: 0.9f),
        new(Shop("#c8322b", "#f0dcc0"), Morning, m =>
        {
            m.Table(0.25f, 0, 0.9f, "#c9a36a");
            // Has the table's x and z; the baker stands in front of it at z 0.42, not behind.
            m.Loaves(0.25f, 0);
            m.Person(-0.10f, 0.42f, "#f6efdd", Hat.Cap, Pose.Give, -1.1f, 1, holds: Tools.Bread);
            m.Person(-0.66f, 0.35f, "#2f6f78", Hat.Tall, Pose.Give, 1.1f, 0);
            m.Sack(0.68f, 0.15f, "#e6dcc4");
        }),
    ];

    /// <summary>The photographer walks about, so that the same street looks different each time.</summary>
    public static readonly Scene[] All = [.. scenes.Select((scene, i) => scene with
    {
        Turn = 0.34f * MathF.Sin(i * 2.4f + 1),
        Height = scene.Height + 0.14f * (i % 3 - 0.5f),
    })];
}
