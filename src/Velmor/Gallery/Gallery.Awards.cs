/*
 * Shows awards in two ways: the awards page, filled with a chosen set of won awards, and the slips
 * that appear during a match.
 */
namespace Velmor;

public static partial class Gallery
{
    /// <summary>
    /// Serves both the page and the slip for several awards at once, so a change here shows in
    /// both.
    /// </summary>
    static readonly Achievements[] many =
    [
        Achievements.WinGame, Achievements.WinMostTiles, Achievements.Win100Coins, Achievements.WinMultipleCombats,
        Achievements.WinNoUpgrades, Achievements.WinAsVaruza, Achievements.WinWithMilitant,
    ];

    static void AddAwards()
    {
        Add("Awards", static canvas =>
        {
            // The awards must be in the map before the page is made and opened.
            Win(many);
            new Template<AwardsPage>(AwardsPage.Make).Make(PlatformCanvasScaler.FitToPhone(canvas)).Open(static () => { });
        });
        AddInMatch("AwardSlip", static _ => ShowSlip(Achievements.MechStar));
        AddInMatch("AwardSlipPlain", static _ => ShowSlip(Achievements.WinWithFactoryNeighborhood));
        AddInMatch("AwardSlipOfMany", static _ => ShowSlip(many));
    }

    static void Win(params ReadOnlySpan<Achievements> awards)
    {
        // Replaces the whole map, so only the awards passed in count as won, whatever it held
        // before.
        AchievementManager.mappedAwards = [];
        foreach (Achievements award in awards) AchievementManager.mappedAwards[award] = new(award.ToString());
    }

    static void ShowSlip(params Achievements[] awards) => Scenes.FindFirst<AwardSlips>()!.Show(awards);
}
