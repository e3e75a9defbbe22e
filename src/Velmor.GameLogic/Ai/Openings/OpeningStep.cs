namespace Velmor.GameLogic;

/// <summary>Chooses a hex when the step is played.</summary>
delegate GameHex OpeningPlace(OpeningMove move, Unit unit);

abstract record OpeningStep
{
    /// <summary>Fails when a unit that it needs is not there; the bot then makes a move of its own.</summary>
    public abstract void Play(OpeningMove move);

    protected static InvalidOperationException Missing() => new("The opening needs a unit that is not there");
}

/// <summary>Remembers units before they move, because their places among those on a hex change with every move.</summary>
sealed record TakeStep(int X, int Y, int? Workers, int Mechs) : OpeningStep
{
    public override void Play(OpeningMove move)
    {
        var hex = move.Board.hexMap[X, Y];
        var workers = move.WorkersOn(hex);
        var mechs = move.MechsOn(hex);
        if (workers.Count < Workers || mechs.Count < Mechs)
            throw Missing();
        move.TakenWorkers = workers.GetRange(0, Workers ?? workers.Count);
        move.TakenMechs = mechs;
    }
}

/// <summary>Moves one unit.</summary>
sealed record UnitStep(Func<OpeningMove, Unit?> Unit) : OpeningStep
{
    OpeningPlace Target { get; init; } = OpeningNotation.Here;
    OpeningPlace? Load { get; init; }
    Func<OpeningMove, Unit, List<Worker>>? Riders { get; init; }
    bool Optional { get; init; }
    bool FromTunnelOnly { get; init; }

    public UnitStep To(int x, int y) => To(OpeningNotation.Cell(x, y));

    public UnitStep To(OpeningPlace place) => this with { Target = place };

    /// <summary>Takes along what lies on its hex.</summary>
    public UnitStep Loaded() => LoadedAs(OpeningNotation.Here);

    /// <summary>Takes along as much as lies on that hex, if its own has it.</summary>
    public UnitStep LoadedAs(OpeningPlace place) => this with { Load = place };

    /// <summary>Carries the workers of its hex, except for the first ones.</summary>
    public UnitStep WithWorkers(int butFirst = 0) => WithWorkersOf(OpeningNotation.Here, butFirst);

    public UnitStep WithWorkersOf(OpeningPlace place, int butFirst) => this with
    {
        Riders = (move, unit) =>
        {
            var workers = move.WorkersOn(place(move, unit));
            return workers.Count < butFirst ? throw Missing() : workers.GetRange(butFirst, workers.Count - butFirst);
        },
    };

    public UnitStep WithTakenWorkers() => this with { Riders = (move, _) => move.TakenWorkers };

    /// <summary>The step is left out when its unit is not there.</summary>
    public UnitStep IfThere() => this with { Optional = true };

    /// <summary>The step is left out unless the last one led to a tunnel.</summary>
    public UnitStep IfFromTunnel() => this with { FromTunnelOnly = true };

    public override void Play(OpeningMove move)
    {
        if (FromTunnelOnly && move.LastTarget is not { hasTunnel: true })
            return;
        if (Unit(move) is not { position: not null } unit)
        {
            if (Optional)
                return;
            throw Missing();
        }
        // Before its load is counted, the unit that moved last puts down what it brought.
        move.Moves.SelectUnit(unit);
        var target = Target(move, unit);
        var load = Load == null ? null : OpeningMove.LoadOf(Load(move, unit));
        var riders = Riders?.Invoke(move, unit);
        move.Moves.MoveSelectedUnit(target, load, riders);
        if (riders != null && unit is Mech mech)
            move.Moves.UnloadAllWorkersFromMech(mech);
        (move.LastUnit, move.LastTarget) = (unit, target);
    }
}
