namespace Velmor.BoardPresenter;

/// <summary>A lesson leaves only some hexes and pieces within the pointer's reach. Without one all are.</summary>
public static class BoardGate
{
    static BoardGate() => App.Resetting += Open;

    public static Func<GameHex, bool>? Hexes { get; set; }
    public static Func<Unit, bool>? Pieces { get; set; }

    public static bool Lets(GameHexPresenter hex) => Hexes?.Invoke(hex.GetGameHexLogic()) != false;
    public static bool Lets(UnitPresenter piece) => piece.UnitLogic is not { } unit || Pieces?.Invoke(unit) != false;

    public static void Open() => (Hexes, Pieces) = (null, null);
}
