namespace Velmor.UI;

/// <summary>The unit that loads and unloads, and the hex on which it stands.</summary>
public class ExchangePanel
{
    public Unit? containerUnit { get; set; }
    public GameHex? field { get; set; }
    public bool battleMode;
    public List<Unit> HexWorkers = [];
    public List<Unit> LoadedWorkers { get; set; } = [];
}
