using System.Globalization;
using Velmor.GameLogic.Services;

namespace Common.GameSaves;

/// <summary>The save slots of the device: five filled by the player and one that the game rewrites itself.</summary>
public static class GameSavesManager
{
    public const string SAVE_FILE_NAME = "VelmorSave";
    public const string AUTOMATIC_SAVE_FILE = "VelmorSaveTmp.xml";
    public const int NUMBER_OF_SAVES = 6;
    /// <summary>The preference that names the offline game played last.</summary>
    public const string OfflineGameIdKey = "OfflineGameId";

    const int AutomaticSlot = 5;
    /// <summary>Another number of the automatic slot, never listed.</summary>
    const int SecondAutomaticSlot = 6;

    static SavingManager? savingManager;

    /// <summary>Told of the file name and the text of every save.</summary>
    public static event Action<string, string>? OnGameSaved;

    static SavingManager GameSavingManager => savingManager ??= new FileSavingManager();

    public static string GetSaveSlotName(int id) => id switch
    {
        >= 0 and < AutomaticSlot => SAVE_FILE_NAME + (id + 1).ToString(CultureInfo.InvariantCulture) + ".xml",
        AutomaticSlot or SecondAutomaticSlot => AUTOMATIC_SAVE_FILE,
        _ => "",
    };

    internal static bool IsSlotName(string fileName) => Enumerable.Range(0, NUMBER_OF_SAVES).Any(id => GetSaveSlotName(id) == fileName);

    public static int GetAutomaticSaveSlotId() => AutomaticSlot;

    public static List<SaveMetadata> GetSaves()
        => [.. Enumerable.Range(0, NUMBER_OF_SAVES).Select(id => GameSavingManager.GetSaveMetadata(GetSaveSlotName(id))).OfType<SaveMetadata>()];

    public static int GetAutomaticSaveIndex() => GetSaves().Count - 1;

    /// <summary>The id of the game saved last by itself; empty without a readable save.</summary>
    public static string GetAutomaticSaveGameId() => GameSavingManager.GetSaveMetadata(AUTOMATIC_SAVE_FILE)?.GameId ?? "";

    /// <summary>
    /// The round of the match that was saved last by itself; none without such a save, before a person has done anything in it, or when a
    /// slot of the player's holds as much.
    /// </summary>
    public static int? GetRoundSavedOnlyAutomatically()
    {
        if (GameSavingManager.GetSaveMetadata(AUTOMATIC_SAVE_FILE) is not { } automatic || !IsSaveSlotValid(AutomaticSlot))
            return null;
        var match = GameSavingManager.ReadSave(AUTOMATIC_SAVE_FILE);
        var round = match.Round;
        return round == 1 && !match.HasPersonActed || Enumerable.Range(0, AutomaticSlot).Any(HoldsAsMuch) ? null : round;

        bool HoldsAsMuch(int id)
        {
            var slot = GetSaveSlotName(id);
            if (GameSavingManager.GetSaveMetadata(slot) is not { } save || save.GameId != automatic.GameId)
                return false;
            // Loaded from a slot, a match saves itself later, but in the same turn.
            var isAsFar = save.LastWriteDate >= automatic.LastWriteDate || GameSavingManager.ReadSave(slot).IsOfSameTurn(match);
            // A slot that was written before the clock was set back only seems to be newer.
            return isAsFar && IsSaveSlotValid(id) && GameSavingManager.ReadSave(slot).Round >= round;
        }
    }

    public static bool SaveSlotExists(string saveSlotName) => IsSlotName(saveSlotName) && GameSavingManager.IsSaveFileExisting(saveSlotName);

    /// <summary>Whether the slot can be loaded. What is wrong with it goes to the log.</summary>
    public static bool IsSaveSlotValid(int saveSlotId)
    {
        try
        {
            return GameSavingManager.IsSaveValid(GetSaveSlotName(saveSlotId));
        }
        catch (Exception error)
        {
            GameServices.Log.Error(error.ToString());
            return false;
        }
    }

    public static bool IsSaveSlotAccessible(int saveSlotId) => IsSaveSlotValid(saveSlotId);

    /// <param name="state">an earlier one of this game than the present</param>
    public static void SaveGame(int slotId, string saveName, string gameId, string? state = null)
    {
        var fileName = GetSaveSlotName(slotId);
        var saveData = GameSavingManager.SaveGame(fileName, slotId, saveName, gameId, state);
        OnGameSaved?.Invoke(fileName, saveData);
    }

    public static void LoadGame(string fileName) => GameSavingManager.LoadGame(fileName);
    public static void DeleteGame(string fileName) => GameSavingManager.DeleteGame(fileName);
    public static void UpdateSave(string fileName, string data) => GameSavingManager.UpdateSave(fileName, data);

    public static List<SaveMetadata> GetWorkingManualSaves()
        => [.. Enumerable.Range(0, AutomaticSlot)
            .Select(id => (Id: id, Details: GameSavingManager.GetSaveMetadata(GetSaveSlotName(id))))
            .Where(save => save.Details != null && IsSaveSlotValid(save.Id))
            .Select(save => save.Details!)];

    /// <summary>The saves of the offline game that was running last, newest first.</summary>
    public static List<SaveMetadata> GetManualSavesByAutomaticGameId()
        => GetManualSavesByGameId(GameServices.Preferences.GetText(OfflineGameIdKey, ""));

    public static List<SaveMetadata> GetManualSavesByGameId(string gameId)
        => SortSavesByDate(GetWorkingManualSaves().FindAll(save => save.GameId == gameId));

    public static List<SaveMetadata> SortSavesByDate(List<SaveMetadata> savesList)
        => [.. savesList.OrderByDescending(save => save.LastWriteDate)];

    public static bool ManualWorkingSaveExist() => GetManualSavesByAutomaticGameId().Count > 0;

    public static string GetSaveNameFromData(string saveData) => SavingManager.GetSaveNameFromData(saveData);
    public static string GetSaveHashFromData(string saveData) => SavingManager.GetSaveHashFromData(saveData);
    public static string GetGameIdFromSlot(int saveSlotId) => GameSavingManager.GetGameIdFromSlot(GetSaveSlotName(saveSlotId));
}
