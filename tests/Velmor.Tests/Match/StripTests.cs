/*
 * Tries out the displays around the board: the strip of players, the own plate, the panel for
 * automatic gains, the line about the last action and the bar on phones. The tests change the
 * match directly or feed raw input, let frames pass and then look at the scene objects. Several of
 * them depend on how long a button is held or on the order in which states are recorded and
 * undone.
 */
namespace Velmor.Tests.Match;

public sealed class StripTests : IDisposable
{
    /// <summary>
    /// Not readonly, because the phone tests dispose of this one and put another in its place,
    /// which Dispose then ends.
    /// </summary>
    TestApp app = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_strip_begins_with_the_player_who_acts()
    {
        app.Load("main_mobile");
        GameManager match = GameController.GameManager;
        // Counting goes on from the current player and wraps around: with three players and number
        // 2 acting, the order is 2, 0, 1. The two stars go to number 2, so they must move to the
        // front with him.
        match.playerCurrentId = 2;
        match.players[2].stars[StarType.Combat] = 2;
        GameController.Instance.playersFactions.UpdateStatus();
        PlayerOrderLogo[] shown = [.. app.Find("PlayerOrder").GetAllInChildren<PlayerOrderLogo>().Where(logo => logo.Object.ActiveSelf)];
        Assert.Equal([match.players[2].Name, match.players[0].Name, match.players[1].Name], shown.Select(logo => logo.Object.Find("Name")!.Get<Label>()!.Text));
        Assert.Equal([2, 0, 0], shown.Select(logo => logo.stars.Count(star => star.Object.ActiveSelf)));
    }

    [Fact]
    public void A_click_on_a_player_offers_coins_but_letting_go_after_a_look_does_not()
    {
        app.Load("main_mobile");
        app.Run(2);
        SceneObject other = app.Find("PlayerOrder/Logo1"), coins = GameController.Instance.playersFactions.passCoinsPresenter!.Object;
        app.MoveTo(TestApp.CentreOf(other));
        Input.Feed(InputEvent.Button(0, true));
        app.Run(0.5f);
        Assert.NotNull(Scenes.FindObject("PlayerDashboard"));
        // The button was held for half a second, which opened the dashboard. Letting go ends that
        // look and must not count as a click as well, while the short click further down does open
        // the coins.
        Input.Feed(InputEvent.Button(0, false));
        app.Run(0.5f);
        Assert.False(coins.ActiveInHierarchy);
        app.Click(other);
        Assert.True(coins.ActiveInHierarchy);
        app.KeyPress(Key.Escape);
        // Escape closes the panel in front and nothing more; the same key press must not open the
        // game menu.
        Assert.False(coins.ActiveInHierarchy || GameController.Instance.menu.Object.ActiveInHierarchy);
    }

    [Fact]
    public void A_look_at_another_player_takes_away_what_would_lie_over_it_or_seem_to_be_that_player_s()
    {
        app.Load("main_mobile");
        app.Run(2);
        GameController hub = GameController.Instance;
        SceneObject other = app.Find("PlayerOrder/Logo1"), coins = hub.playersFactions.passCoinsPresenter!.Object;
        CombatCardsPanelPresenter hand = hub.matFaction.combatCardsPresenter;
        hand.Open(GameController.GameManager.PlayerCurrent!.combatCards);
        app.Click(other);
        app.MoveTo(TestApp.CentreOf(other));
        Input.Feed(InputEvent.Button(0, true));
        app.Run(0.5f);
        Assert.False(coins.ActiveInHierarchy);
        // The hand of cards is made invisible, not closed. It belongs to the own player and would
        // seem to be the other's, and after the look it has to be back at full alpha. The coins
        // panel, opened by the click before, is put away.
        Assert.Equal(0, hand.Object.Get<UiGroup>()!.Alpha);
        Input.Feed(InputEvent.Button(0, false));
        app.Run(0.5f);
        Assert.Equal(1, hand.Object.Get<UiGroup>()!.Alpha);
    }

    [Fact]
    public void The_own_plate_opens_to_numbers_that_stand_apart()
    {
        app.Load("main_mobile");
        app.Run(2);
        PlayerStatsPresenter own = GameController.Instance.playerStats;
        own.OnClick();
        app.Frame();
        StatNumber[] numbers = [.. own.header.extension!.GetAllInChildren<StatNumber>()];
        // Requires at least one number and the first one active. Without this, an empty list would
        // pass the comparison of positions below.
        Assert.True(numbers is [{ IsActive: true }, ..]);
        Assert.Equal(numbers.Length, numbers.DistinctBy(number => number.Transform.Position).Count());
    }

    [Fact]
    public void Gains_are_automatic_until_a_person_wants_to_be_asked()
    {
        app.Load("main_mobile");
        Player person = GameController.GameManager.PlayerCurrent!;
        Assert.True(person.automaticGain[GainType.Coin]);
        GameController.Instance.autoGainPanel.Object.SetActive(true);
        app.Frame();
        Assert.Throws<TestFailure>(() => app.Click(GameController.Instance.menu.OpenButton!));   // it lies over the board, so nothing may begin below
        app.Click("AutomaticGains/Coins");
        Assert.False(person.automaticGain[GainType.Coin]);
        Assert.True(person.automaticGain[GainType.Power]);
        // The default is 1, so 0 can only come from the click: with one person at the device, his
        // choice is also stored as the preference.
        Assert.Equal(0, Prefs.GetInt("AutoGainCoin", 1));

        // The panel may stay open while a bot acts.
        GameManager match = GameController.GameManager;
        // From here on a bot is the current player, yet the panel must go on changing the settings
        // of the person and leave those of the bot out of it.
        match.playerCurrentId = match.NextPlayerId();
        app.Click("AutomaticGains/Power");
        Assert.False(person.automaticGain[GainType.Power]);
        Assert.Equal(0, Prefs.GetInt("AutoGainCoin", 1));
    }

    [Fact]
    public void What_people_at_one_device_chose_about_gains_outlasts_a_step_back()
    {
        ChooseAboutGainsAndStepBack("Coins");
        Assert.False(GameController.GameManager.PlayerCurrent!.automaticGain[GainType.Coin]);
        // Two people share the device in this test, so the choice of one stays with his player and
        // must not become the preference for everybody. The default of 1 also covers a preference
        // that was never written.
        Assert.Equal(1, Prefs.GetInt("AutoGainCoin", 1));
    }

    [Fact]
    public void On_phones_the_option_about_gains_counts_at_once_even_after_a_step_back()
    {
        app.Dispose();
        app = new(phone: true);
        ChooseAboutGainsAndStepBack("All");
        GameController.Instance.optionsMenu!.ShowOptionsPanel();
        app.Click("OptionsPanel/Window/Tabs/Game");
        // The helper has turned all gains off in the panel. Switching the option twice brings it
        // back to where it stood, and this must reach the player of the match as it is after the
        // step back.
        app.Click("GameSheet/AcceptGains");
        app.Click("GameSheet/AcceptGains");
        Assert.True(GameController.GameManager.PlayerCurrent!.automaticGain[GainType.Coin]);
    }

    void ChooseAboutGainsAndStepBack(string choice)
    {
        app.Load("main_mobile");
        GameController hub = GameController.Instance;
        // A second person makes this a match of several people at one device.
        GameController.GameManager.players[1].IsHuman = true;
        hub.undoController.PushToStack();
        hub.autoGainPanel.Object.SetActive(true);
        app.Frame();
        app.Click($"AutomaticGains/{choice}");
        hub.autoGainPanel.Close();
        GameController.GameManager.PlayerCurrent!.Coins++;
        // The choice is made between the two recorded states. Undo returns to the first, which is
        // older than the choice, so restoring it alone would bring the old settings back; the
        // choice has to be carried over.
        hub.undoController.PushToStack();
        hub.undoController.Undo();
        app.Run(1);
    }

    [Fact]
    public void Online_a_line_tells_what_the_others_did_last()
    {
        app.Load("main_mobile");
        SceneObject plate = Scenes.FindObject("LastAction")!.Find("Plate")!;
        Assert.False(plate.ActiveSelf);
        GameManager match = GameController.GameManager;
        match.IsMultiplayer = true;
        // Any number other than that of the current player makes this device one that is waiting
        // for others, which is when the line is shown.
        match.playerId = match.playerCurrentId + 1;
        match.BroadcastActionInfo("^2Moving a mech");
        app.Frame();
        Assert.Equal("Moving a mech", app.TextOf("LastAction/Plate/Row/Text"));
        Assert.Same(GameController.factionInfo[Faction.Rovuzu].logo, app.Get<Image>("LastAction/Plate/Row/Faction").Sprite);
        match.BroadcastActionInfo("^2[Move - get coins]");
        app.Frame();
        Assert.Equal("Gain coins", app.TextOf("LastAction/Plate/Row/Text"));
        match.playerId = match.playerCurrentId;
        app.Frame();
        Assert.False(plate.ActiveSelf);
        // The others act again but have reported nothing new, so the old message must not come
        // back.
        match.playerId = match.playerCurrentId + 1;
        app.Frame();
        Assert.False(plate.ActiveSelf);   // his next turn has only begun
    }

    [Fact]
    public void The_bar_of_a_phone_stays_away_while_help_is_shown()
    {
        app.Dispose();
        app = new(phone: true);
        BottomBar bar = new Template<BottomBar>(parent =>
        {
            var made = new SceneObject("Bar", parent).Add<BottomBar>();
            made.playerMat = new SceneObject("Mat", made.Object);
            // Neither coordinate is 0, so the checks can tell a bar that returned to its place
            // from one that was merely reset. Only the height may change, and x stays 10
            // throughout.
            made.playerMat.Rect.AnchoredPosition = new(10, 20);
            return made;
        }).Make(app.Canvas);
        bar.AnimateToState(BottomBar.BottomBarState.Visible, 0.1f);
        bar.AnimateToState(BottomBar.BottomBarState.HiddenForHelp, 0.1f);
        // Asked for while help is shown, this state must not bring the bar up: it stays down at
        // -200 until RestorePreviousState lets it return to 20.
        bar.AnimateToState(BottomBar.BottomBarState.Expanded, 0.1f);
        app.Run(0.5f);
        Assert.Equal(new Vector2(10, -200), bar.playerMat!.Rect.AnchoredPosition);
        bar.RestorePreviousState();
        app.Run(0.5f);
        Assert.Equal(new Vector2(10, 20), bar.playerMat.Rect.AnchoredPosition);
    }
}
