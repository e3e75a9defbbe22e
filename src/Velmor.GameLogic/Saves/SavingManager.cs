using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using Velmor.GameLogic;
using Velmor.GameLogic.Services;

namespace Common.GameSaves;

/// <summary>A store of saved games, each under the file name of its slot.</summary>
public abstract partial class SavingManager
{
    /// <summary>Saves the current game and gives the text stored.</summary>
    /// <param name="state">an earlier one of this game than the present</param>
    public abstract string SaveGame(string saveSlotName, int slotId, string saveName, string gameId, string? state = null);
    public abstract void UpdateSave(string saveSlotName, string data);
    /// <summary>Loads the slot into the current game.</summary>
    public abstract void LoadGame(string saveSlotName);
    public abstract void DeleteGame(string saveSlotName);
    /// <summary>The stored text; empty when there is none.</summary>
    protected abstract string GetSaveData(string saveSlotName);
    public abstract bool IsSaveFileExisting(string saveSlotName);
    public abstract SaveMetadata? GetSaveMetadata(string saveSlotName);

    public GameSave ReadSave(string saveSlotName) => GameSave.ReadGameSave(GetSaveData(saveSlotName));

    /// <summary>Whether the slot's match can be read; an error tells why not.</summary>
    public bool IsSaveValid(string saveSlotName)
    {
        var save = ReadSave(saveSlotName);
        // Reading a match takes over its analytics id, which must stay that of the running match.
        GameServices.MatchSession.SaveTestLoading = true;
        try
        {
            return Game.TestLoadSave(save.GameManager ?? throw new XmlException("The save holds no match"));
        }
        finally
        {
            GameServices.MatchSession.SaveTestLoading = false;
        }
    }

    public static SaveMetadata GenerateSaveMetadata(int slotId, string saveName, string gameId) => new()
    {
        SaveSlotId = slotId,
        SaveName = saveName,
        SaveHash = Guid.NewGuid().ToString(),
        GameId = gameId,
        LastWriteDate = GameServices.UtcNow.ToLocalTime(),
    };

    public static string GenerateSaveMetadataAsString(int slotId, string saveName, string gameId)
        => SaveMetadata.Serialize(GenerateSaveMetadata(slotId, saveName, gameId));

    public static int GetSaveSlotIdFromSlotName(string saveSlotName)
        => int.TryParse(SlotInName().Match(saveSlotName).Value, out var number) ? number - 1 : GameSavesManager.GetAutomaticSaveSlotId();

    [GeneratedRegex("([1-5]|Tmp)")]
    private static partial Regex SlotInName();

    public static string GetSaveNameFromData(string saveData) => GetDetail(saveData, details => details.SaveName, "SaveName");
    public static string GetSaveHashFromData(string saveData) => GetDetail(saveData, details => details.SaveHash, "SaveHash");
    public static string GetGameIdFromData(string saveData) => GetDetail(saveData, details => details.GameId, "GameId");

    static string GetDetail(string saveData, Func<SaveMetadata, string?> detail, string rootAttribute)
    {
        var save = GameSave.ReadGameSave(saveData);
        return (save.SaveMetadata != null ? detail(SaveMetadata.Deserialize(save.SaveMetadata)) : save.GetRootAttribute(rootAttribute)) ?? "";
    }

    public static DateTime GetLastWriteTimeFromData(string saveData)
        => GameSave.ReadGameSave(saveData).GetRootAttribute("LastWriteTime") is { } time
            ? DateTime.Parse(time, CultureInfo.InvariantCulture).ToLocalTime()
            : default;

    public string GetGameIdFromSlot(string saveSlotName) => GetGameIdFromData(GetSaveData(saveSlotName));

    protected static string CreateSave(int slotId, string saveName, string gameId, string? state)
        => GameSave.CreateGameSave(GenerateSaveMetadataAsString(slotId, saveName, gameId), state ?? CurrentGame.SaveToString());

    /// <summary>Makes a stored text the current game. The match and its id change together, or not at all.</summary>
    protected static void LoadIntoCurrentGame(string saveData)
    {
        var save = GameSave.ReadGameSave(saveData);
        var details = save.SaveMetadata == null ? null : SaveMetadata.Deserialize(save.SaveMetadata);
        CurrentGame.LoadFromString(save.GameManager ?? throw new XmlException("The save holds no match"));
        if (details != null)
            CurrentGame.SetGameId(details.GameId ?? "");
    }

    /// <summary>The details of a stored text, put together from the match's root for the earliest saves.</summary>
    protected static SaveMetadata ReadMetadata(string saveSlotName, string saveData, Func<DateTime> lastWriteDate)
    {
        var save = GameSave.ReadGameSave(saveData);
        if (save.SaveMetadata != null || save.GameManager == null)
            return SaveMetadata.Deserialize(save.SaveMetadata ?? "");
        return new SaveMetadata
        {
            SaveSlotId = GetSaveSlotIdFromSlotName(saveSlotName),
            SaveName = save.GetRootAttribute("SaveName") ?? "",
            SaveHash = save.GetRootAttribute("SaveHash") ?? "",
            LastWriteDate = lastWriteDate(),
        };
    }

    static Game CurrentGame
        => GameServices.CurrentGame ?? throw new InvalidOperationException("There is no game to save or to load into");
}
