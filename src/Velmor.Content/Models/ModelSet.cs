/*
 * Turns named drawing routines into mesh files for the content build. Jobs offers one job for the
 * board and one for the pieces; when a job runs, Write goes through BoardModels or PieceModels and
 * stores each mesh under its name. Those lists hold functions instead of meshes, so nothing is
 * modelled until Write calls them, which it does on several threads. Every mesh starts from a
 * fresh MeshBuilder, so paint and random draws do not leak from one model into the next.
 */
using Velmor.Content.Models.Board;
using Velmor.Content.Models.Pieces;
using Velmor.Content.Packing;
using Velmor.Engine;
using Velmor.GameLogic;

namespace Velmor.Content.Models;

/// <summary>Every model by name. The game loads them with <c>Mesh.Load(name)</c>.</summary>
public static class ModelSet
{
    public static IEnumerable<ContentJob> Jobs =>
    [
        new("Models", "Board", ["Models", "Pictures/Diorama"], folder => Write(folder, BoardModels())),
        new("Models", "Pieces", ["Models", "Pictures/Diorama"], folder => Write(folder, PieceModels())),
    ];

    /// <summary>
    /// Several builds may run at once, so the functions in the list must not change anything they
    /// share. Two equal names would write to the same path.
    /// </summary>
    static void Write(ContentFolder folder, IEnumerable<(string Name, Func<Mesh> Build)> models) =>
        Parallel.ForEach(models, model => folder.Write($"Models/{model.Name}.mesh", stream => model.Build().Write(stream)));

    /// <summary>
    /// <c>Ground</c>, <c>Water</c>, <c>Frame</c> and <c>Table</c> are placed as they are. <c>Hex34</c> is what stands on the hex in
    /// column 3 of row 4, around its middle, and <c>Hex34Open</c> the same with a clearing for pieces.
    /// </summary>
    public static IEnumerable<(string Name, Func<Mesh> Build)> BoardModels()
    {
        yield return ("Ground", () => Build(m => BoardGround.Tiles(m, new MeshBuilder())));
        yield return ("Water", () =>
        {
            // Tiles fills ground and water in one pass, so here the ground goes into a builder
            // that is thrown away, as the water is above. Both calls start from seed 7.
            var water = new MeshBuilder();
            BoardGround.Tiles(new MeshBuilder(), water);
            return water.Build();
        });
        yield return ("Frame", () => Build(BoardGround.Frame));
        yield return ("Table", () => Build(TableThings.Table));
        yield return ("Tunnel", () => Build(Landmarks.Tunnel));
        // Column and row are joined without a separator, so names are sure to differ only while
        // both have one digit. Both variants get the seed of the hex and begin with the same
        // random draws.
        foreach (PlannedHex hex in BoardPlan.Hexes)
            foreach (bool open in new[] { false, true })
                yield return ($"Hex{hex.Column}{hex.Row}{(open ? "Open" : "")}", () => Wash.Over(Build(m => Decorate(m, hex, open), hex.Seed)));
    }

    public static void Decorate(MeshBuilder m, PlannedHex hex, bool open)
    {
        // The mouth of a tunnel needs room of its own.
        var clearing = new Clearing(open, hex.Rules.hasTunnel ? [new(-0.56f, 0.42f, 0.26f)] : null);
        switch (hex.Terrain)
        {
            case HexType.forest: Landscapes.Forest(m, clearing); break;
            case HexType.mountain: Landscapes.Mountain(m, clearing); break;
            case HexType.farm: Landscapes.Farm(m, clearing); break;
            case HexType.tundra: Landscapes.Tundra(m, clearing); break;
            case HexType.village: Landscapes.Village(m, clearing); break;
            case HexType.factory: Landmarks.Factory(m, open); break;
            case HexType.capital: Landmarks.Capital(m, FactionLook.Of(hex.Rules.factionBase)); break;
            // An open lake matches no case, like a terrain that is not listed, so it gets nothing
            // here.
            case HexType.lake when !open: BoardGround.Boat(m); break;
        }
        // Comes on top of any terrain, and starts with whatever paint and settings the landscape
        // left in the builder.
        if (hex.Rules.hasTunnel) Landmarks.Tunnel(m);
    }

    /// <summary>Characters, mechs and workers exist painted and plain: <c>MechRovuzu</c>, <c>MechRovuzuPlain</c>.</summary>
    public static IEnumerable<(string Name, Func<Mesh> Build)> PieceModels()
    {
        (string, Action<MeshBuilder, FactionLook>)[] units = [("Character", Characters.Build), ("Mech", Mechs.Build), ("Worker", Workers.Build)];
        foreach (FactionLook look in FactionLook.All)
            foreach ((string kind, Action<MeshBuilder, FactionLook> build) in units)
            {
                yield return (kind + look.Faction, () => Wash.Over(Build(m => build(m, look))));
                yield return (kind + look.Faction + "Plain", () => Wash.Over(Build(m =>
                {
                    // Must be set before build runs, because Paint mixes the colour when it is
                    // called. Black paint, with light 0, ends at 0.58 × 0.34, about a fifth of the
                    // bare colour.
                    m.Plain = MeshBuilder.Hex(look.Bare);
                    build(m, look);
                })));
            }

        (string, Action<MeshBuilder>)[] others =
        [
            ("Oil", Goods.Oil), ("Metal", Goods.Metal), ("Food", Goods.Food), ("Wood", Goods.Wood),
            ("Coin", Goods.Coin), ("Popularity", Goods.Popularity), ("Power", Goods.Power), ("CombatCard", Goods.CombatCard),
            ("Recruit", Goods.Recruit), ("Skill", Goods.Skill), ("Star", Goods.StarMarker), ("Encounter", Goods.Encounter),
            ("Mine", Structures.Mine), ("Monument", Structures.Monument), ("Armory", Structures.Armory), ("Mill", Structures.Mill),
            ("MinePainted", Structures.MinePainted), ("MonumentPainted", Structures.MonumentPainted),
            ("ArmoryPainted", Structures.ArmoryPainted), ("MillPainted", Structures.MillPainted),
        ];
        foreach ((string name, Action<MeshBuilder> build) in others) yield return (name, () => Wash.Over(Build(build)));

        FactionLook flags = FactionLook.Of(Faction.Raruda), traps = FactionLook.Of(Faction.Dovida);
        yield return ("FlagToken", () => Build(m => Tokens.FlagToken(m, flags)));
        yield return ("TrapToken", () => Build(m => Tokens.TrapArmed(m, traps)));
        (string, Action<MeshBuilder>)[] penalties =
            [("Coin", Goods.Coin), ("Popularity", Goods.Popularity), ("Power", Goods.Power), ("CombatCard", Goods.CombatCard)];
        foreach ((string penalty, Action<MeshBuilder> build) in penalties)
            yield return ("TrapToken" + penalty, () => Build(m => Tokens.TrapSprung(m, traps, build)));
    }

    /// <summary>
    /// The fixed default seed makes a model draw the same random numbers each time it is built.
    /// </summary>
    static Mesh Build(Action<MeshBuilder> add, int seed = 7)
    {
        var builder = new MeshBuilder(seed);
        add(builder);
        return builder.Build();
    }
}
