/*
 * Checks single widgets of the match display. The gain notice and the shrinking panel are built
 * directly on the test canvas without a match, while the list of loading players needs the main
 * scene and a match made to look like an online one. As the widgets are animated, time is run
 * between an action and the check of its result.
 */
using Velmor.Multiplayer;

namespace Velmor.Tests.Match;

public sealed class HudWidgetTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Gains_that_come_together_share_one_row()
    {
        ContextAreaGainNotification notice = ContextAreaGainNotification.Make(app.Canvas);
        notice.ShowAnimation(GainType.Coin, 2);
        notice.ShowAnimation(GainType.Power, 1);
        // An amount becomes that many pictures: 2 coins and 1 power give three in one row, in the
        // order of the calls.
        Assert.Equal(["Coin", "Coin", "Power"], Shown());
        app.Run(0.5f);
        notice.ShowAnimation(GainType.Popularity, 9);
        // Three pictures are there already and nine more are asked for, but the row stops at 8
        // instead of growing to 12.
        Assert.Equal(8, Shown().Length);
        app.Run(3);
        Assert.False(notice.Object.ActiveSelf);
        // After the notice has hidden itself, a new gain starts an empty row and does not add to
        // the old one.
        notice.ShowAnimation(GainType.CombatCard, 1);
        Assert.Equal(["CombatCard"], Shown());

        // Pictures that are switched off are passed over, so leftovers of an earlier row do not
        // count.
        string?[] Shown() => [.. notice.Object.GetAllInChildren<Image>().Where(image => image.Object.ActiveSelf).Select(image => image.Sprite?.Name)];
    }

    [Fact]
    public void A_panel_shrinks_into_its_corner_and_comes_back_to_its_margins()
    {
        var panel = Skin.Panel(app.Canvas, "Panel").Add<MinimizingScreen>();
        panel.maximized = new(MinimizingScreen.AnchorPreset.StretchAll, MinimizingScreen.PivotPreset.BottomLeft)
        {
            LeftMargin = 10,
            TopMargin = 20,
            Duration = 0.5f,
        };
        panel.minimized = new(MinimizingScreen.AnchorPreset.BottomRight, MinimizingScreen.PivotPreset.BottomRight)
        {
            PositionX = -8,
            Width = 100,
            PositionY = 6,
            Height = 40,
            Duration = 0.5f,
        };
        int ended = 0;
        panel.OnMaximizeEnd += () => ended++;
        panel.Reset();
        Vector2 whole = panel.Rect.Size;
        // Stretched over its parent, the panel loses 10 in width to the left margin and 20 in
        // height to the top one.
        Assert.Equal(panel.Rect.Parent is RectTransform room ? room.Size - new Vector2(10, 20) : default, whole);
        panel.Minimize();
        app.Run(1);
        Assert.Equal((new Vector2(100, 40), new Vector2(-8, 6)), (panel.Rect.Size, panel.Rect.AnchoredPosition));
        panel.Maximize();
        app.Run(1);
        // The count of 1 shows that the event belongs to the end of Maximize: neither Reset nor
        // Minimize has raised it.
        Assert.Equal((whole, 1), (panel.Rect.Size, ended));

        // This preset is not supported for shrinking. The attempt logs an error, and the panel
        // must keep its full size and not stop at some half-set state.
        panel.minimized = panel.minimized with { Anchor = MinimizingScreen.AnchorPreset.BottomStretch };
        panel.Minimize();
        app.TakeError("No defined anchors for this preset BottomStretch");
        app.Run(1);
        Assert.Equal(whole, panel.Rect.Size);
    }

    [Fact]
    public void Whoever_still_loads_an_online_game_is_named_with_the_time_left()
    {
        app.Load("main_mobile");
        app.Frames(3);
        Assert.Null(Scenes.FindObject("PlayersLoading"));
        GameManager match = GameController.GameManager;
        (match.IsMultiplayer, match.GameStarted) = (true, false);
        match.playerId = match.playerCurrentId;
        PlayerData slow = new() { Id = Guid.NewGuid(), Name = "Anna", Faction = (int)Faction.Dovida };
        PlayerData ready = new() { Id = Guid.NewGuid(), Name = "Benno", Faction = (int)Faction.Varuza, MapLoaded = true };
        MultiplayerController.Instance.playersInGame.AddRange([ready, slow]);
        // Works back from the time that shall be left: 2.5 + 123 = 125.5 seconds, shown as 2:05.
        // The half second is slack, so that the frame run before the check does not bring it down
        // to 2:04.
        MatchLoadingScreen.currentDate = Clock.UtcNow.AddSeconds(2.5 - MatchLoadingScreen.loadTimeoutForDateTimer + 123);
        // The list is still hidden at this point, so the search has to include hidden objects.
        PlayersLoadingPresenter list = Scenes.FindAll<PlayersLoadingPresenter>(includeHidden: true).Single();
        list.Object.SetActive(true);
        app.Frame();
        // Only the player without MapLoaded is named. When she has loaded too, nobody is left to
        // wait for and the list hides itself.
        Assert.Equal($"Still loading:\nConnecting 2:05 {GameController.GetFactionName(Faction.Dovida)}", app.TextOf("PlayersLoading"));
        slow.MapLoaded = true;
        app.Frame();
        Assert.False(list.Object.ActiveSelf);
    }
}
