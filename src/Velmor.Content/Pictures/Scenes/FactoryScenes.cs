/*
 * Turns each row of the machine table into a scene: the machine stands a little behind the origin,
 * what it takes in a row on the left and what it makes in a row on the right. The list of scenes
 * is built once by the static initialisers, but each scene keeps a lambda that draws only when it
 * is called with a builder. Row spaces the things, asks IsPaint which of them are merely colours
 * for the building before them, and puts the small goods on a Stand.
 */
using Velmor.Content.Models;
using Velmor.Content.Models.Pieces;
using Velmor.GameLogic;
using static Velmor.Content.Pictures.Diorama.Light;
using static Velmor.Content.Pictures.Scenes.Landscape;
using static Velmor.Content.Pictures.Scenes.Places;

namespace Velmor.Content.Pictures.Scenes;

/// <summary>Factory cards show one of the old machines, what it takes and what it makes of it.</summary>
static class FactoryScenes
{
    // What goes in on the left, the machine, what comes out on the right.
    static readonly (Action<MeshBuilder>[] In, Action<MeshBuilder, string> Machine, string Color, Action<MeshBuilder>[] Out)[] cards =
    [
        ([Goods.Coin, Goods.CombatCard], Machines.Barrow, "#3f7a5a", [Goods.Food, Goods.Wood]),
        ([Goods.Popularity], Machines.Organ, "#7a4a2a", [Goods.Recruit, Goods.Skill]),
        ([Goods.CombatCard], Machines.Press, "#2f6f78", [Goods.Popularity, Goods.Popularity]),
        ([Goods.CombatCard], Machines.Stamp, "#8a3a32", [Goods.Coin, Goods.Coin, Goods.Coin]),
        ([Goods.Power], Machines.Horn, "#b5792f", [Goods.Popularity, Goods.Popularity]),
        ([Goods.Power], Machines.Wheel, "#46618a", [Goods.Coin, Goods.Coin, Goods.Coin]),
        ([Goods.Popularity], Machines.Crane, "#c98a2c", [SmallMech, Structures.Mill, Structures.MillPainted]),
        ([Goods.CombatCard], Machines.Still, "#b5652f", [Goods.Oil, Goods.Metal, Goods.Food]),
        ([Goods.Coin, Goods.Coin], Machines.Cabinet, "#3f5a4a", [Goods.Skill, Goods.Popularity]),
        ([Goods.Coin, Goods.Coin], Machines.Boiler, "#4a5a6e", [SmallMech, Goods.Power]),
        ([Goods.Coin, Goods.Coin], Machines.Crane, "#7a8a3a", [Structures.Armory, Structures.ArmoryPainted, Goods.Popularity]),
        ([Goods.Coin, Goods.Coin], Machines.Organ, "#5e3a5a", [Goods.Recruit, Goods.Power]),
        ([Goods.Oil, Goods.Wood], Machines.Boiler, "#7a3f2f", [SmallMech, Structures.Monument, Structures.MonumentPainted]),
        ([Goods.CombatCard], Machines.Horn, "#8fa0ab", [SmallWorker, Goods.Coin, Goods.Coin]),
        ([Goods.Metal], Machines.Stamp, "#4a5a5e", [Goods.CombatCard, Goods.Power, Goods.Power]),
        ([Goods.Food], Machines.Still, "#5f8a4a", [Goods.Power, Goods.Popularity, Goods.Coin]),
        ([Goods.CombatCard], Machines.Cabinet, "#7a3a4a", [Goods.Skill, Goods.Power]),
        ([Goods.Metal, Goods.Food], Machines.Wheel, "#a8452c", [Goods.Recruit, Goods.Skill]),
    ];

    /// <summary>
    /// The order matters, since PlaceOf picks by (card + card / 6) % 5: card 5 gets entry 0, card 6
    /// gets entry 2. The two Organ cards, 1 and 11, land on entries 1 and 2; moving rows or adding
    /// an entry can bring such a pair together.
    /// </summary>
    static readonly (Action<MeshBuilder> Set, Diorama.Light Light)[] places = [(Hall, Lamp), (Yard, Noon), (Workbench, Lamp), (Hall, Dusk), (Yard, Afternoon)];

    /// <summary>Two cards with the same machine never stand in the same place.</summary>
    static (Action<MeshBuilder> Set, Diorama.Light Light) PlaceOf(int card) => places[(card + card / 6) % places.Length];

    /// <summary>
    /// Static fields are filled from top to bottom, and this one reads both tables at once, so it
    /// has to stay below them. Camera height runs through 0.75, 0.95 and 1.15 by card number.
    /// </summary>
    public static readonly Scene[] All = [.. cards.Select((card, i) => new Scene(PlaceOf(i).Set, PlaceOf(i).Light, m =>
    {
        m.At(0, 0, -0.45f, () => card.Machine(m, card.Color));
        Row(m, card.In, -0.72f, 0.25f);
        Row(m, card.Out, 0.66f, 0.25f);
    }, 0.28f * MathF.Sin(i * 2.4f), height: 0.75f + 0.2f * (i % 3), aim: 0.47f, tall: 2))];

    /// <summary>
    /// The sign of middle says which side the row is on, and the two sides are turned by opposite
    /// angles.
    /// </summary>
    static void Row(MeshBuilder m, Action<MeshBuilder>[] things, float middle, float z)
    {
        // A paint takes no place of its own: it keeps the place of the thing before it and so
        // lands on that building. In the table it must therefore follow its building. The local
        // places hides the field of that name.
        int places = things.Count(thing => !IsPaint(thing)), place = -1;
        float apart = things.Contains(SmallMech) || things.Any(IsPaint) ? 0.44f : 0.27f;
        foreach (Action<MeshBuilder> thing in things)
        {
            if (!IsPaint(thing)) place++;
            // Delegates made from the same static method compare as equal, which is what these
            // tests rest on. A lambda wrapped around one of the goods would not match, and the
            // thing would lie on the ground.
            bool stands = thing == Goods.Coin || thing == Goods.Popularity || thing == Goods.Power || thing == Goods.CombatCard || thing == Goods.Skill;
            // Centres the row on middle: three goods around 0.66, 0.27 apart, stand at 0.39, 0.66
            // and 0.93. Every second one comes 0.14 forward.
            float x = middle + (place - (places - 1) / 2f) * apart, at = z + 0.14f * (place % 2);
            if (stands) Stand(m, x, at);
            m.At(x, stands ? 0.2f : 0, at, () => thing(m), -0.25f * MathF.Sign(middle), 1.2f);
        }
    }

    // The colours of a building lie on its stones.
    static bool IsPaint(Action<MeshBuilder> thing) =>
        thing == Structures.MillPainted || thing == Structures.ArmoryPainted || thing == Structures.MonumentPainted;

    public static void Stand(MeshBuilder m, float x, float z) => m.At(x, 0, z, () =>
    {
        m.Paint("#5a3a22", 0.3f);
        m.Lathe(12, (0.075f, 0), (0.075f, 0.02f), (0.03f, 0.04f), (0.014f, 0.06f), (0.014f, 0.1f));
    });

    /// <summary>
    /// Has to stay a named method, because Row looks for it by delegate equality to choose the
    /// wider spacing.
    /// </summary>
    static void SmallMech(MeshBuilder m) => m.At(0, 0, 0, () => Mechs.Build(m, FactionLook.Of(Faction.Dudaror)), 0.2f, 0.6f);
    static void SmallWorker(MeshBuilder m) => m.At(0, 0, 0, () => Workers.Build(m, FactionLook.Of(Faction.Rovuzu)), 0.2f, 0.85f);
}
