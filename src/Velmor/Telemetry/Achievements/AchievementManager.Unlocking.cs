/*
 * Carries a gained achievement to each place that must know it: mappedAwards for this run, the
 * game service of the platform, the publisher's awards, the stored flags of the device and
 * analytics. Checks enter through UpdateAchievement or UpdateAchievements, which drop what is
 * already gained; UnlockAchievement and UnlockAchievements do not test this themselves. After
 * either entry the count is compared with the whole enum, so that Homebase follows the last of the
 * others.
 */
using Velmor.Analytics;

/// <summary>What happens when an achievement is gained.</summary>
public static partial class AchievementManager
{
    /// <summary>Gains it unless it is gained already.</summary>
    public static void UpdateAchievement(Achievements achievement)
    {
        try
        {
            if (!IsAchievementUnlocked(achievement, false)) UnlockAchievement(achievement);
        }
        catch (Exception error)
        {
            Log.Warning($"Unable to unlock achievement.\n{error}");
        }
        // Without this condition, Homebase and the check for it would call each other without end
        // once all the others are gained.
        if (achievement != Achievements.Homebase) UpdateAchievementForAllAchievementsUnlocked();
    }

    /// <summary>Gains those that are not gained yet, all at once.</summary>
    public static void UpdateAchievements(IEnumerable<Achievements> achievements)
    {
        // The array is filled before anything is gained, because the filter reads mappedAwards,
        // which Gain changes. Distinct keeps one achievement named twice from being awarded twice.
        Achievements[] fresh = [.. achievements.Where(static achievement => !IsAchievementUnlocked(achievement, false)).Distinct()];
        if (fresh.Length == 0) return;
        UnlockAchievements(fresh);
        UpdateAchievementForAllAchievementsUnlocked();
    }

    public static void UnlockAchievement(Achievements achievement)
    {
        Gain(achievement);
        GameServiceController.Instance?.SetAchievement(achievement);
        AwardService?.AddAward([AwardFor(achievement)]);
        Remember(achievement);
    }

    public static void UnlockAchievements(IReadOnlyCollection<Achievements> achievements)
    {
        if (achievements.Count == 0) return;
        foreach (Achievements achievement in achievements)
        {
            Gain(achievement);
            Remember(achievement);
        }
        GameServiceController.Instance?.SetAchievements(achievements);
        AwardService?.AddAward([.. achievements.Select(AwardFor)]);
    }

    /// <summary>The last achievement comes with all the others.</summary>
    public static void UpdateAchievementForAllAchievementsUnlocked()
    {
        // One less than the whole, as Homebase itself is still missing: 55 of the 56 members.
        // While mappedAwards is null the comparison is false.
        if (mappedAwards?.Count >= all.Length - 1) UpdateAchievement(Achievements.Homebase);
    }

    static void Gain(Achievements achievement) => (mappedAwards ??= [])[achievement] = AwardFor(achievement);

    static void Remember(Achievements achievement)
    {
        Prefs.SetInt(PREFS_UNLOCKED + achievement, 1);
        AnalyticsEventLogger.Instance.LogAchievementUnlocked((int)achievement);
        ReportContentUnlocked(achievement);
    }

    /// <summary>For developers. Cards that were opened on this device stay open.</summary>
    public static void RemoveGainedAchievements()
    {
        if (mappedAwards is { Count: > 0 } gained) AwardService?.RemoveAwards([.. gained.Values]);
        GameServiceController.Instance?.ResetAllAchievements();
        mappedAwards?.Clear();
    }
}
