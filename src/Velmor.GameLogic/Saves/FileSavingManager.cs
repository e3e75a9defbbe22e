using System.Text;
using Velmor;
using Velmor.GameLogic.Services;
using Velmor.Utilities;

namespace Common.GameSaves;

/// <summary>Keeps each saved game in a file of its own.</summary>
public class FileSavingManager : SavingManager
{
    public const string SAVE_FOLDER = "Saves";

    static string Folder => Path.Combine(GameServices.Folders.Persistent, SAVE_FOLDER);

    public override string SaveGame(string saveSlotName, int slotId, string saveName, string gameId, string? state = null)
    {
        var text = CreateSave(slotId, saveName, gameId, state);
        UpdateSave(saveSlotName, text);
        return text;
    }

    public override void UpdateSave(string saveSlotName, string data)
    {
        var path = PathOf(saveSlotName);
        Directory.CreateDirectory(Folder);
        WholeFile.Write(path, Encoding.UTF8.GetBytes(data));
    }

    public override void LoadGame(string saveSlotName)
    {
        var path = PathOf(saveSlotName);
        if (!File.Exists(path))
        {
            GameServices.Log.Error("Load game error - There is no such a file: " + path);
            return;
        }
        LoadIntoCurrentGame(WholeFile.ReadText(path));
    }

    public override void DeleteGame(string saveSlotName)
    {
        // Before the first save there is not even the folder.
        if (IsSaveFileExisting(saveSlotName))
            File.Delete(PathOf(saveSlotName));
    }

    protected override string GetSaveData(string saveSlotName)
    {
        var path = PathOf(saveSlotName);
        return File.Exists(path) ? WholeFile.ReadText(path) : "";
    }

    public override bool IsSaveFileExisting(string saveSlotName) => File.Exists(PathOf(saveSlotName));

    public override SaveMetadata? GetSaveMetadata(string saveSlotName)
    {
        if (!IsSaveFileExisting(saveSlotName))
            return null;
        try
        {
            return ReadMetadata(saveSlotName, GetSaveData(saveSlotName), () => File.GetLastWriteTime(PathOf(saveSlotName)));
        }
        catch (Exception)
        {
            // A slot whose details cannot be read is shown as empty.
            return null;
        }
    }

    /// <summary>Only the files of the slots can be named, so no name reaches out of the folder.</summary>
    static string PathOf(string saveSlotName) => GameSavesManager.IsSlotName(saveSlotName)
        ? Path.Combine(Folder, saveSlotName)
        : throw new ArgumentException($"There is no save slot {saveSlotName}", nameof(saveSlotName));
}
