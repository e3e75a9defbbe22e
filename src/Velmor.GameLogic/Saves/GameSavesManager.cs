namespace Common.GameSaves;

/// <summary>The save slots of the device: five filled by the player and one that the game rewrites itself.</summary>
public static class GameSavesManager
{
    public const string SAVE_FILE_NAME = "VelmorSave";
    public const string AUTOMATIC_SAVE_FILE = "VelmorSaveTmp.xml";
    public const int NUMBER_OF_SAVES = 6;

    public static event Action<string, string>? OnGameSaved;

    public static string GetSaveSlotName(int id) => throw new NotImplementedException();
    public static int GetAutomaticSaveSlotId() => 5;
    public static List<SaveMetadata> GetSaves() => throw new NotImplementedException();
    public static int GetAutomaticSaveIndex() => throw new NotImplementedException();
    public static string GetAutomaticSaveGameId() => throw new NotImplementedException();
    public static bool SaveSlotExists(string saveSlotName) => throw new NotImplementedException();
    public static bool IsSaveSlotValid(int saveSlotId) => throw new NotImplementedException();
    public static bool IsSaveSlotAccessible(int saveSlotId) => throw new NotImplementedException();
    public static void SaveGame(int slotId, string saveName, string gameId) => OnGameSaved?.Invoke("", "");
    public static void LoadGame(string fileName) => throw new NotImplementedException();
    public static void DeleteGame(string fileName) => throw new NotImplementedException();
    public static void UpdateSave(string fileName, string data) => throw new NotImplementedException();
    public static List<SaveMetadata> GetWorkingManualSaves() => throw new NotImplementedException();
    public static List<SaveMetadata> GetManualSavesByAutomaticGameId() => throw new NotImplementedException();
    public static List<SaveMetadata> GetManualSavesByGameId(string gameId) => throw new NotImplementedException();
    public static List<SaveMetadata> SortSavesByDate(List<SaveMetadata> savesList) => throw new NotImplementedException();
    public static bool ManualWorkingSaveExist() => throw new NotImplementedException();
    public static string GetSaveNameFromData(string saveData) => throw new NotImplementedException();
    public static string GetSaveHashFromData(string saveData) => throw new NotImplementedException();
    public static string GetGameIdFromSlot(int saveSlotId) => throw new NotImplementedException();
}
