/*
 * Plays the menu's awards sheet and the slips that announce new awards inside a TestApp. Awards
 * are handed out through AchievementManager, the app's clock is moved on by Run, and the scene is
 * then read by object path. The two slip tests also use NoticePlace, where slips and other notices
 * compete for one place, to see who holds it.
 */
namespace Velmor.Tests.Awards;

public sealed class AwardScreenTests : IDisposable
{
    /// <summary>
    /// Must be assigned first in a test, since Dispose runs after it and would throw on null.
    /// </summary>
    TestApp app = null!;
    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_menu_leads_to_all_awards_and_back(bool phone)
    {
        app = new(phone);
        Prefs.SetInt(PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 1);
        new SceneObject("GameService", ui: false).Add<GameServiceController>();
        AchievementManager.UpdateAchievement(Achievements.MechStar);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Frame();
        app.Click("Entries/Awards");
        app.Run(0.5f);
        Assert.Equal("1 / 56", app.TextOf("Awards/Sheet/Count"));
        SceneObject grid = app.Find("Awards/Sheet/List/Viewport/Content/Grid");
        Assert.Equal(56, grid.Transform.ChildCount);
        // 18 entries carry a painting and 17 of those a lock, so the single award given above
        // opened one card.
        Assert.Equal((18, 17), (grid.GetAllInChildren<Painting>().Count, grid.GetAllInChildren<Painting>().Count(card => card.Object.Find("Lock") != null)));
        app.Click("Awards/Sheet/Back");
        app.Run(0.3f);
        Assert.True(TestApp.CanBeClicked(app.Find("Entries/Awards")));
    }

    [Fact]
    public void Awards_of_one_moment_share_a_slip_and_later_ones_wait_for_it_to_leave()
    {
        app = new();
        new SceneObject("GameService", ui: false).Add<GameServiceController>();
        AwardSlips slips = Scenes.FindFirst<AwardSlips>()!;
        AchievementManager.UpdateAchievement(Achievements.MechStar);
        app.Run(1);
        Assert.Equal("Iron march", app.TextOf("Slip/Name"));
        // Take is refused while the slip holds the place.
        Assert.False(NoticePlace.Take(app.Canvas.Add<Button>()));
        AchievementManager.UpdateAchievements([Achievements.WinGame, Achievements.WinMostTiles]);
        // This award was already given, so the next slip must say 2 new awards and not 3.
        AchievementManager.UpdateAchievement(Achievements.MechStar);
        app.Run(1);
        Assert.Equal(1, slips.Object.Transform.ChildCount);
        app.Run(4);
        Assert.Equal(("2 new awards", "1 new card in your album"), (app.TextOf("Slip/Count"), app.TextOf("Slip/Cards")));
        Tweens.KillAll();   // as when the match is left
        app.Frames(2);
        Assert.Equal(0, slips.Object.Transform.ChildCount);
        Assert.True(NoticePlace.Take(app.Canvas.Add<Button>()));
    }

    [Fact]
    public void An_award_gives_way_to_what_nothing_may_lie_over_and_comes_back()
    {
        app = new();
        new SceneObject("GameService", ui: false).Add<GameServiceController>();
        AwardSlips slips = Scenes.FindFirst<AwardSlips>()!;
        AchievementManager.UpdateAchievement(Achievements.MechStar);
        app.Run(1);
        Button counting = app.Canvas.Add<Button>();
        // Unlike Take, Seize gets the place although a slip holds it, and the slip has to go until
        // Leave.
        NoticePlace.Seize(counting);
        app.Run(1);
        Assert.Equal(0, slips.Object.Transform.ChildCount);
        NoticePlace.Leave(counting);
        app.Run(1);
        Assert.Equal("Iron march", app.TextOf("Slip/Name"));
    }
}
