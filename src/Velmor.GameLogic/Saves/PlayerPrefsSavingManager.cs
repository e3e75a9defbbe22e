/*
 * Stores a whole save as one preference text under its slot name. SaveGame has the base class
 * build the text and passes it to UpdateSave; LoadGame hands it back to the base class. A missing
 * key reads as empty text, which LoadGame takes for no save and leaves the running match alone.
 */
using Velmor.GameLogic.Services;

namespace Common.GameSaves;

/// <summary>Keeps saved games among the preferences, for platforms without files.</summary>
public class PlayerPrefsSavingManager : SavingManager
{
    public override string SaveGame(string saveSlotName, int slotId, string saveName, string gameId, string? state = null)
    {
        var save = CreateSave(slotId, saveName, gameId, state);
        UpdateSave(saveSlotName, save);
        // The caller gets only the match part, while the slot holds the details as well.
        return GameSave.ReadGameSave(save).GameManager!;
    }

    public override void UpdateSave(string saveSlotName, string data) => GameServices.Preferences.SetText(saveSlotName, data);

    public override void LoadGame(string saveSlotName)
    {
        var save = GetSaveData(saveSlotName);
        if (save != "")
            LoadIntoCurrentGame(save);
    }

    public override void DeleteGame(string saveSlotName)
    {
        if (IsSaveFileExisting(saveSlotName))
            GameServices.Preferences.DeleteKey(saveSlotName);
    }

    protected override string GetSaveData(string saveSlotName) => GameServices.Preferences.GetText(saveSlotName, "");

    public override bool IsSaveFileExisting(string saveSlotName) => GameServices.Preferences.HasKey(saveSlotName);

    public override SaveMetadata? GetSaveMetadata(string saveSlotName)
    {
        if (!IsSaveFileExisting(saveSlotName))
            return null;
        var save = GetSaveData(saveSlotName);
        // A preference has no file time to ask for, so the date must come from the save text
        // itself.
        return ReadMetadata(saveSlotName, save, () => GetLastWriteTimeFromData(save));
    }
}
