namespace Velmor.UI;

/// <summary>What pieces, hexes and the camera tell whoever shows the steps of others. They need not know who that is.</summary>
public static class BoardReports
{
    /// <summary>A step has been shown to its end.</summary>
    public static event Action? StepShown;
    /// <summary>A piece has arrived; told with what it did, and whether it now stands among those of the hex's owner.</summary>
    public static event Action<UnitState, bool>? PieceArrived;
    public static event Action? FlightEnded;

    static BoardReports() => App.Resetting += () => (StepShown, PieceArrived, FlightEnded) = (null, null, null);

    internal static void TellStepShown() => StepShown?.Invoke();
    internal static void TellArrival(UnitState did, bool amongOwners) => PieceArrived?.Invoke(did, amongOwners);
    internal static void TellFlightEnded() => FlightEnded?.Invoke();
}
