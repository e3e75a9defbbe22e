using Velmor.Utilities;

namespace Common.GameSaves;

/// <summary>What the save menu shows of a saved game.</summary>
public class SaveMetadata
{
    public int SaveSlotId;
    public string? SaveName;
    /// <summary>In local time.</summary>
    public DateTime LastWriteDate;
    /// <summary>New at every save.</summary>
    public string? SaveHash;
    public string? GameId;

    public static string Serialize(SaveMetadata details) => GameSerializer.Serialize(details);

    public static SaveMetadata Deserialize(string data)
        => GameSerializer.DeserializeObject<SaveMetadata>(data) ?? throw new InvalidDataException("The save has no details");
}
