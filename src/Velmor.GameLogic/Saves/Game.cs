namespace Velmor.GameLogic;

/// <summary>The game being played: the current match and the id under which it is saved.</summary>
public class Game
{
    public const string GAME_VERSION = "1.65a";

    public string gameId = "";

    public GameManager? GameManager { get; private set; }

    public void SetGameId(string gameId) => this.gameId = gameId;
    public string GetGameId() => gameId;
    public void CreateNewGameId() => throw new NotImplementedException();
    public void CreateNewGameManager() => throw new NotImplementedException();
    public string SaveToString() => throw new NotImplementedException();
    public void LoadFromString(string saveData) => throw new NotImplementedException();
    public void LoadGame(string fileName) => throw new NotImplementedException();
    public static bool TestLoadSave(string saveData) => throw new NotImplementedException();
    public static string? GetSaveName(string fileName) => throw new NotImplementedException();
    public static string? GetSaveHash(string fileName) => throw new NotImplementedException();
    public static string? GetGameName(string saveGame) => throw new NotImplementedException();
}
