/*
 * Connects the game rules to the engine and the program through the static fields of GameServices.
 * Connect fills them with small adapters, each of which implements one interface and passes its
 * calls straight on. The adapters hold no state of their own, so a second call to Connect loses
 * nothing they knew. The rules thus need no reference to the engine, the achievements or the
 * analytics.
 */
using Velmor.Analytics;
using Velmor.GameLogic.Services;

namespace Velmor;

/// <summary>Gives the rules what they ask of the program around them.</summary>
static class LogicServices
{
    public static void Connect()
    {
        GameServices.Log = new EngineLog();
        GameServices.Preferences = new EnginePreferences();
        GameServices.Folders = new EngineFolders();
        GameServices.Texts = new EngineTexts();
        GameServices.Achievements = new GameAchievements();
        GameServices.MatchSession = new ReportedMatch();
        // Read once, when Connect runs, so GameLogicHandler must be able to give its game by then.
        GameServices.CurrentGame = GameLogicHandler.Instance.Game;
    }

    sealed class EngineLog : ILog
    {
        public void Info(string message) => Log.Info(message);
        public void Warning(string message) => Log.Warning(message);
        public void Error(string message) => Log.Error(message);
    }

    sealed class EnginePreferences : IPreferences
    {
        public string GetText(string key, string valueIfAbsent) => Prefs.GetText(key, valueIfAbsent);
        public void SetText(string key, string value) => Prefs.SetText(key, value);
        public bool HasKey(string key) => Prefs.Has(key);
        public void DeleteKey(string key) => Prefs.Delete(key);
    }

    sealed class EngineFolders : IFolders
    {
        public string Persistent => Engine.Folders.Persistent;
    }

    sealed class GameAchievements : IAchievements
    {
        public void UpdateAchievementStars(StarType starType, Player player) => AchievementManager.UpdateAchievementStars(starType, player);
    }

    /// <summary>
    /// The session's ID and the flag live in AnalyticsEventData, so whatever changes them there is
    /// seen by the rules as well.
    /// </summary>
    sealed class ReportedMatch : IMatchSession
    {
        public string MatchSessionID() => AnalyticsEventData.MatchSessionID();
        public void UpdateMatchSessionID(string? id) => AnalyticsEventData.UpdateMatchSessionID(id);

        public bool SaveTestLoading
        {
            get => AnalyticsEventData.saveTestLoading;
            set => AnalyticsEventData.saveTestLoading = value;
        }
    }

    sealed class EngineTexts : ITexts
    {
        public string Get(string term) => Engine.Texts.Get(term);
        /// <summary>
        /// The rules get the English name of the language, not the value that the engine's texts
        /// use for it.
        /// </summary>
        public string Language => PlayerLanguage.EnglishNameOf(Engine.Texts.Language);
    }
}
