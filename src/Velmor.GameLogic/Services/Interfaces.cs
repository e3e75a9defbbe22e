namespace Velmor.GameLogic.Services;

public interface ILog
{
    void Info(string message);
    void Warning(string message);
    void Error(string message);
}

/// <summary>The small values that the program keeps between its runs.</summary>
public interface IPreferences
{
    string GetText(string key, string valueIfAbsent);
    void SetText(string key, string value);
    bool HasKey(string key);
    void DeleteKey(string key);
}

public interface IFolders
{
    /// <summary>The folder that belongs to the player and survives an update of the game.</summary>
    string Persistent { get; }
}

/// <summary>The texts of the game in the player's language.</summary>
public interface ITexts
{
    string Get(string term);
    /// <summary>The language's English name, such as "Brazilian Portuguese".</summary>
    string Language { get; }
}

public interface IAchievements
{
    /// <summary>The player gained a star, or would have if the match were not over.</summary>
    void UpdateAchievementStars(StarType starType, Player player);
}

/// <summary>The id under which the telemetry files everything that belongs to one match. It travels with the saved game.</summary>
public interface IMatchSession
{
    /// <summary>The id of the current match; a new one when there is none.</summary>
    string MatchSessionID();
    /// <summary>Takes over a loaded match's id, except while a save is only being tested.</summary>
    void UpdateMatchSessionID(string? id);
    /// <summary>A save is being read to see whether it can be: the id of the current match stays.</summary>
    bool SaveTestLoading { get; set; }
}
