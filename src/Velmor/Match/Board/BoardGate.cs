namespace Velmor.BoardPresenter;

/// <summary>A lesson leaves only some hexes and pieces within the pointer's reach, and <see cref="UI.HandOverGate"/> none. Else all are.</summary>
public static class BoardGate
{
    static BoardGate() => App.Resetting += () => (Hexes, Pieces, Changed) = (null, null, null);

    public static Func<GameHex, bool>? Hexes { get; private set; }
    public static Func<Unit, bool>? Pieces { get; private set; }

    /// <summary>Whoever lights hexes leaves those dark that cannot be clicked.</summary>
    public static event Action? Changed;

    public static bool Lets(GameHexPresenter hex) => Hexes?.Invoke(hex.GetGameHexLogic()) != false;
    public static bool Lets(UnitPresenter piece) => piece.UnitLogic is not { } unit || Pieces?.Invoke(unit) != false;

    public static void Set(Func<GameHex, bool>? hexes, Func<Unit, bool>? pieces)
    {
        (Hexes, Pieces) = (hexes, pieces);
        Changed?.Invoke();
    }

    public static void Open() => Set(null, null);
}
