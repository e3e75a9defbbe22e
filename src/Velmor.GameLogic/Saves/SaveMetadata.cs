namespace Common.GameSaves;

/// <summary>What the save menu shows of a saved game.</summary>
public class SaveMetadata
{
    public int SaveSlotId;
    public string? SaveName;
    public DateTime LastWriteDate;
    public string? SaveHash;
    public string? GameId;

    public static string Serialize(SaveMetadata details) => throw new NotImplementedException();
    public static SaveMetadata Deserialize(string data) => throw new NotImplementedException();
}
