using System.Xml;
using Velmor.Utilities;

namespace Velmor.GameLogic;

/// <summary>
/// The game being played: the current match and the id under which it is saved. There is one for the life of the
/// process; a new game or a load replaces the match inside it.
/// </summary>
public class Game
{
    public const string GAME_VERSION = "1.65a";

    public string gameId = "";

    public GameManager? GameManager { get; private set; }

    public void SetGameId(string gameId) => this.gameId = gameId;
    public string GetGameId() => gameId;
    public void CreateNewGameId() => gameId = Guid.NewGuid().ToString();

    public void CreateNewGameManager() => GameManager = new GameManager();

    public string SaveToString() => GameSerializer.Serialize(GameManager);

    /// <summary>Reads a match and makes it the current one. When it cannot be read, the running match stays.</summary>
    public void LoadFromString(string saveData) => Replace(GameSerializer.DeserializeObject<GameManager>(saveData));

    public void LoadGame(string fileName) => Replace(GameSerializer.Deserialize<GameManager>(fileName));

    void Replace(GameManager? loaded)
    {
        if (loaded?.PlayerCurrent == null)
            throw new XmlException("The document holds no match");
        loaded.AfterLoad();
        GameManager = loaded;
    }

    /// <summary>Whether the text reads back into a match; an error tells why it does not.</summary>
    public static bool TestLoadSave(string saveData) => GameSerializer.DeserializeObject<GameManager>(saveData)?.PlayerCurrent != null;

    /// <summary>The name that the earliest saves carry at their root.</summary>
    public static string? GetSaveName(string fileName) => SafeXml.RootAttribute(File.ReadAllText(fileName), "SaveName");

    public static string? GetSaveHash(string fileName) => SafeXml.RootAttribute(File.ReadAllText(fileName), "SaveHash");

    public static string? GetGameName(string saveGame) => SafeXml.RootAttribute(saveGame, "SaveName");
}
