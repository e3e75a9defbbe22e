using PentrixNet.Network.RestApi;
using Velmor.GameLogic.Services;

/// <summary>Which achievements have been gained, and whose steps can gain one. What gains them stands in the other parts of this class.</summary>
public static partial class AchievementManager
{
    const string PREFS_UNLOCKED = "UnlockedAchievements_";
    const string GameCode = "vlmr";

    static readonly Achievements[] all = Enum.GetValues<Achievements>();

    /// <summary>What this run of the program counts as gained; null until something is.</summary>
    public static Dictionary<Achievements, Award>? mappedAwards;
    /// <summary>How the publisher's services know the achievements.</summary>
    public static Dictionary<Achievements, Achievement> mappedAchievements = [];

    /// <summary>Told what has just been gained; null while no account can be had.</summary>
    public static IAwardService? AwardService { get; set; }

    static AchievementManager() => App.Resetting += () => (mappedAwards, mappedAchievements) = (null, []);

    static GameManager? Match => GameServices.CurrentGame?.GameManager;

    /// <param name="checkAlsoInPlayerPerfs">what was once unlocked on this device counts too</param>
    public static bool IsAchievementUnlocked(Achievements achievement, bool checkAlsoInPlayerPerfs) =>
        checkAlsoInPlayerPerfs && WasUnlockedHere(achievement) || mappedAwards?.ContainsKey(achievement) == true;

    /// <summary>By what the game service of the platform says.</summary>
    public static bool IsAchievementUnlockedThirdParty(Achievements achievement) =>
        GameServiceController.Instance is { } service && service.IsAchievementUnlocked(achievement);

    internal static bool WasUnlockedHere(Achievements achievement) => Prefs.GetInt(PREFS_UNLOCKED + achievement) == 1;

    /// <summary>Whether the running match counts for this player: one who sits at this device, in a real match.</summary>
    public static bool CorrectGameMode(Player player)
    {
        if (Match is not { } match || match.IsCampaign || match.IsChallenge || match is { IsMultiplayer: true, SpectatorMode: true }) return false;
        if (!match.IsMultiplayer) return match.IsHotSeat && player.IsHuman;
        if (!match.GameLoading || match.IsPlayerOwnerAlreadyLoaded()) return player == match.PlayerOwner;
        return match.IsPlayerOwnerBeingLoaded();
    }

    /// <summary>The platform has told which achievements its player has: from now on these are the gained ones.</summary>
    public static void GenerateGainedAwardsList() =>
        mappedAwards = all.Where(IsAchievementUnlockedThirdParty).ToDictionary(static achievement => achievement, AwardFor);

    public static bool AchievementsListGenerated() => mappedAchievements.Count > 0;

    public static void GenerateAchievementList() => mappedAchievements = all.ToDictionary(static achievement => achievement, Describe);

    static Achievement Describe(Achievements achievement) => new(new JsonAchievement
    {
        tag = achievement.ToString(),
        game = GameCode,
        texts = [new() { lang = Texts.Language, name = NameOf(achievement), description = DescriptionOf(achievement) }],
    });

    public static Achievement? GetAchievement(Achievements achievement) => mappedAchievements.GetValueOrDefault(achievement);

    public static T ParseEnum<T>(string text) where T : struct, Enum => Enum.Parse<T>(text, ignoreCase: true);

    static string NameOf(Achievements achievement) => Texts.Get($"Achievements/{achievement}Name");
    static string DescriptionOf(Achievements achievement) => Texts.Get($"Achievements/{achievement}Description");

    static Award AwardFor(Achievements achievement) => new(achievement.ToString());
}

/// <summary>Where the publisher keeps the awards of the signed-in player. Nobody is asked to sign in for them.</summary>
public interface IAwardService
{
    void AddAward(Award[] awards);
    void RemoveAwards(Award[] awards);
}
