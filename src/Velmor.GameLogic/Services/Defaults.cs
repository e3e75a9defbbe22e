/*
 * Supplies what GameServices holds until the program sets services of its own: messages and
 * achievements are dropped, preferences stay in memory, a text is its own term, and only the match
 * id follows rules.
 */
namespace Velmor.GameLogic.Services;

sealed class SilentLog : ILog
{
    public void Info(string message) { }
    public void Warning(string message) { }
    public void Error(string message) { }
}

sealed class PreferencesOfThisRun : IPreferences
{
    readonly Dictionary<string, string> values = [];

    public string GetText(string key, string valueIfAbsent) => values.GetValueOrDefault(key, valueIfAbsent);
    public void SetText(string key, string value) => values[key] = value;
    public bool HasKey(string key) => values.ContainsKey(key);
    public void DeleteKey(string key) => values.Remove(key);
}

sealed class TemporaryFolders : IFolders
{
    public string Persistent { get; } = Path.Combine(Path.GetTempPath(), "Velmor");
}

sealed class TermsAsTexts : ITexts
{
    public string Get(string term) => term;
    public string Language => "English";
}

sealed class NoAchievements : IAchievements
{
    public void UpdateAchievementStars(StarType starType, Player player) { }
}

sealed class MatchSession : IMatchSession
{
    string? id;

    public bool SaveTestLoading { get; set; }

    /// <summary>
    /// An empty id counts as none. The first call then makes a new one and stores it, so later
    /// calls give the same id until UpdateMatchSessionID replaces it.
    /// </summary>
    public string MatchSessionID() => id = string.IsNullOrEmpty(id) ? Guid.NewGuid().ToString() : id;

    public void UpdateMatchSessionID(string? id)
    {
        if (!SaveTestLoading)
            this.id = id;
    }
}
