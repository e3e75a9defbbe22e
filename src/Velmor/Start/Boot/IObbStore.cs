/// <summary>What the store that sold the program offers for a large data file that does not come with the program.</summary>
public interface IObbStore
{
    /// <summary>False where the program brings all of its data along, as on a desktop.</summary>
    bool IsAvailable { get; }
    /// <summary>The folder of the data files; null without external storage.</summary>
    string? GetExpansionFilePath();
    /// <summary>Null while the file is not on the device.</summary>
    string? GetMainOBBPath();
    string? GetPatchOBBPath();
    /// <summary>Opens the store's own download.</summary>
    void FetchOBB();
}

public sealed class NoObbStore : IObbStore
{
    public bool IsAvailable => false;
    public string? GetExpansionFilePath() => null;
    public string? GetMainOBBPath() => null;
    public string? GetPatchOBBPath() => null;
    public void FetchOBB() { }
}
