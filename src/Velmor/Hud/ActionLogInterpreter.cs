namespace Velmor.UI;

/// <summary>Shows on the board what an entry of the log tells.</summary>
public class ActionLogInterpreter : Component
{
    static ActionLogInterpreter? instance;
    public static ActionLogInterpreter Instance => instance.Alive()!;
    public static bool IsSupported => Instance != null;

    protected override void OnCreated() => instance = this;

    public void Clear() { }
    public void HideMarkers() { }
    public void ShowMarkers(ICollection<GameHex> hexes) { }
    public void ShowOutlineOnUnits(List<Unit> units) { }
    public void HideOutlineOnUnits() { }
}
