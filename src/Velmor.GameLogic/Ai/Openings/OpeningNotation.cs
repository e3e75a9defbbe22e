namespace Velmor.GameLogic;

/// <summary>The words in which the openings are written.</summary>
static class OpeningNotation
{
    public static OpeningTurn Produce() => new(GainType.Produce);

    public static OpeningTurn Trade(ResourceType first, ResourceType second) => new(GainType.AnyResource) { Goods = [first, second] };

    public static OpeningTurn Gain(GainType gain) => new(gain);

    public static OpeningTurn Move(params OpeningStep[] steps) => new(GainType.Move) { Steps = steps };

    public static UnitStep CharacterTo(int x, int y) => CharacterTo(Cell(x, y));

    public static UnitStep CharacterTo(OpeningPlace place) => new UnitStep(move => move.Player.character).To(place);

    /// <summary>The first worker on the cell.</summary>
    public static UnitStep WorkerOn(int x, int y) => new(move => move.WorkersOn(move.Board.hexMap[x, y]).FirstOrDefault());

    /// <summary>The first mech on the cell.</summary>
    public static UnitStep MechOn(int x, int y) => new(move => move.MechsOn(move.Board.hexMap[x, y]).FirstOrDefault());

    public static UnitStep SameUnit() => new(move => move.LastUnit);

    /// <summary>Remembers the first workers and mechs on the cell; without a number, all its workers.</summary>
    public static TakeStep Take(int x, int y, int? workers = null, int mechs = 0) => new(x, y, workers, mechs);

    public static UnitStep TakenWorker(int index) => new(move => move.TakenWorkers.ElementAtOrDefault(index));

    public static UnitStep TakenMech(int index) => new(move => move.TakenMechs.ElementAtOrDefault(index));

    public static OpeningPlace Cell(int x, int y) => (move, _) => move.Board.hexMap[x, y];

    public static GameHex Here(OpeningMove move, Unit unit) => unit.position!;

    public static GameHex SameTarget(OpeningMove move, Unit unit) => move.LastTarget!;

    /// <summary>The nearest hex of the terrain; the unit stays where it is when there is none.</summary>
    public static OpeningPlace Nearest(HexType terrain, int steps)
        => (move, unit) => Reach(move, unit, steps).FirstOrDefault(hex => hex.hexType == terrain) ?? unit.position!;

    /// <summary>The nearest hex of the terrain that has a tunnel, else the nearest.</summary>
    public static OpeningPlace Best(HexType terrain, int steps)
        => (move, unit) => Reach(move, unit, steps).FirstOrDefault(hex => hex.hexType == terrain && hex.hasTunnel) ?? Nearest(terrain, steps)(move, unit);

    /// <summary>The farthest encounter that nobody had yet.</summary>
    public static OpeningPlace FarthestEncounter(int steps)
        => (move, unit) => Reach(move, unit, steps).LastOrDefault(hex => hex is { hasEncounter: true, encounterUsed: false }) ?? unit.position!;

    static IEnumerable<GameHex> Reach(OpeningMove move, Unit unit, int steps) => move.Board.MoveRange(unit, steps).Keys;
}
