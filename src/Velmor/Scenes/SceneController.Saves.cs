using Common.GameSaves;
using Velmor.Analytics;
using Velmor.GameLogic.Services;

public sealed partial class SceneController
{
    /// <summary>The save with which the game scene is loaded next; empty for the match that is there.</summary>
    public static string loadGameFile = "";

    /// <summary>The match came from a save or was taken back: no opening flight.</summary>
    public static bool gameFromSave;

    public static void SetLoadGameFile(string gameFile) => loadGameFile = gameFile;
    public static void AfterLoadingTheGame() => loadGameFile = "";

    static bool LoadPendingGame()
    {
        if (loadGameFile == "") return true;
        bool loaded = LoadGame(loadGameFile);
        AfterLoadingTheGame();
        return loaded;
    }

    /// <summary>Makes the saved match the current one, played by people who share the device.</summary>
    /// <returns>false when the save is missing or damaged: the reason is in the log</returns>
    public static bool LoadGame(string file)
    {
        AnalyticsEventData.matchLaunchMethod = MatchLaunchMethods.load;
        Game game = GameServices.CurrentGame!;
        game.CreateNewGameManager();
        GameManager fresh = game.GameManager!;
        (fresh.IsMultiplayer, fresh.missionId) = (false, -1);
        try
        {
            GameSavesManager.LoadGame(file);
        }
        catch (Exception error)   // a damaged document can fail anywhere in the rules
        {
            Log.Error($"The save {file} cannot be read: {error.Message}");
        }
        if (game.GameManager == fresh) return false;
        game.GameManager!.IsHotSeat = gameFromSave = MatchLoadingScreen.LoadingSave = true;
        return true;
    }
}
