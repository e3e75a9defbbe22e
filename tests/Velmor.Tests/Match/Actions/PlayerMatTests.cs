/*
 * Plays the human side of a match through simulated mouse input and checks both what the mat shows
 * and what the game state holds. A test usually calls Open, changes the player's goods or options
 * directly, refreshes with UpdateStats and then clicks. With confirmation on, a click on a plate
 * opens a slip named after the action, and the slip's button carries the action out, sometimes
 * after a question that Answer settles. Players, sections and options are reached through static
 * game objects, so the scene must be loaded before the helpers are used.
 */
namespace Velmor.Tests.ActionInput;

/// <summary>A person chooses actions on the mat with the mouse.</summary>
public sealed class PlayerMatTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static Player Person => GameController.GameManager.players.Single(player => player.IsHuman);
    /// <summary>
    /// Single makes the test fail at once if no section, or more than one, carries this upper
    /// action.
    /// </summary>
    static MatPlayerSectionPresenter SectionWith(TopActionType type) =>
        Hub.matPlayer.matSection.Single(section => section.topActionPresenter.actionType == type);

    /// <summary>
    /// Loads the match, gives it a second to start, and marks the gains up to CombatCard as
    /// automatic for the person. The flags are set after loading because Person is looked up in the
    /// running match. A test that needs particular players sets up its match before calling this.
    /// </summary>
    MatPlayerSectionPresenter Open(TopActionType type)
    {
        app.Load("main_mobile");
        app.Run(1);
        foreach (GainType gain in Enum.GetValues<GainType>().Where(gain => gain <= GainType.CombatCard)) Person.automaticGain[gain] = true;
        return SectionWith(type);
    }

    /// <summary>
    /// The option is the index among the action's gain plates, 0 being the first. The half second
    /// afterwards lets the slip or question appear before the caller looks for it.
    /// </summary>
    void Click(PlayerActionPresenter action, int option = 0)
    {
        app.Click(action.gainActionButton[option].Object);
        app.Run(0.5f);
    }

    /// <summary>
    /// Both arguments are names of scene objects, not displayed texts: the dialogue and the answer
    /// button inside it.
    /// </summary>
    void Answer(string question, string answer)
    {
        app.Click($"{question}/Content/Answers/{answer}");
        app.Run(0.5f);
    }

    [Fact]
    public void An_action_is_explained_then_confirmed_and_leads_to_the_lower_action()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Bolster);
        (int power, int coins) = (Person.Power, Person.Coins);
        Click(section.topActionPresenter, 0);
        Assert.Equal("Pay <sprite name=\"Coin\"> 1, gain <sprite name=\"Power\"> 2.", app.TextOf("Bolster0/Texts/Line"));
        Assert.Equal([PlateState.Chosen, PlateState.Plain], section.topActionPresenter.gainActionButton.Select(option => option.State));
        // A section of -1 means that none has been taken this turn. Choosing a plate only opens
        // the slip, so power, coins and section change after the confirmation and not before.
        Assert.Equal(-1, Person.currentMatSection);
        // Remembered so that the slip of the second option can be shown to have its button at the
        // very same point, where the pointer already rests.
        Vector2 confirm = TestApp.CentreOf(app.Find("Bolster0/Button"));

        Click(section.topActionPresenter, 1);   // thinks again
        Assert.Equal(confirm, TestApp.CentreOf(app.Find("Bolster1/Button")));
        Assert.Equal(PlateState.Plain, section.topActionPresenter.gainActionButton[0].State);
        Click(section.topActionPresenter, 0);
        app.Click("Bolster0/Button");
        app.Run(0.5f);

        // Option 0 costs one coin and brings two power, just as the slip announced, and now the
        // section counts as taken.
        Assert.Equal((power + 2, coins - 1, section.sectionID), (Person.Power, Person.Coins, Person.currentMatSection));
        Assert.True(Hub.endTurnButton.Interactable);
        Assert.All(section.topActionPresenter.gainActionButton, option => Assert.Equal(PlateState.Off, option.State));
        Assert.True(section.downActionPresenter.actionEnabled[0]);
        // Find throws a TestFailure when there is no such object, so expecting the exception
        // proves that the slip is gone.
        Assert.Throws<TestFailure>(() => app.Find("Bolster0"));
        Assert.All(Hub.matPlayer.matSection.Where(other => other != section), other => Assert.False(other.topActionPresenter.actionEnabled[0]));
    }

    [Fact]
    public void The_first_confirmation_is_explained_and_the_end_of_the_turn_asks_for_it()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Bolster);
        Click(section.topActionPresenter, 0);
        Assert.Contains("Ask before each action", app.TextOf("Bolster0/Note/Text"));
        // Pressed while the slip still waits for its confirmation, so the hint must name that as
        // the thing to do first.
        app.Click("EndTurnHintButton");
        Assert.Equal("Confirm your action first", Hub.endTurnHint.Text);
        app.Click("Bolster0/Button");
        app.Run(0.5f);
        // This opens a second slip, for the lower action. The note belonged to the first one
        // alone, so it must not be found any more.
        Click(section.downActionPresenter);
        Assert.Throws<TestFailure>(() => app.Find("Note/Text"));
    }

    [Fact]
    public void Who_leaves_out_a_top_action_that_he_cannot_pay_is_asked_once()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Bolster);
        Person.Coins = 0;
        // Without coins the upper action is out of reach, while four oil on a farm where a worker
        // stands keep the lower one affordable. The test needs both, since it goes on to the lower
        // action after leaving out the upper.
        GameHex farm = Person.matPlayer.workers.Select(worker => worker.position!).First(hex => hex.hexType == HexType.farm);
        farm.resources[ResourceType.oil] = 4;
        Hub.UpdateStats(Person, false, true);
        Click(section.topActionPresenter);
        app.Click("Bolster0/Button");
        app.Run(0.3f);
        Assert.Equal(Texts.Get("MatHelp/AskCannotPay"), app.TextOf("CannotPay/Content/FirstLine"));
        Answer("CannotPay", "Yes");
        // Leaving out the upper action was already agreed to, so the slip's button must start the
        // lower action directly. A second question would keep bottomActionInProgress false.
        Click(section.downActionPresenter);
        app.Click($"{section.downActionPresenter.actionType}/Button");
        app.Run(1);
        Assert.True(Person.bottomActionInProgress);
    }

    [Fact]
    public void The_section_of_the_last_turn_is_closed_and_says_so()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.MoveGain);
        Click(section.topActionPresenter, 1);
        app.Click("MoveGain1/Button");
        app.Run(0.5f);
        app.Click(Hub.endTurnButton.Object);
        // Waits until the others have acted and the person is to move again in the next round. The
        // limit of 60 ends the wait if that never happens.
        app.RunUntil(() => GameController.GameManager.TurnCount == 1 && GameController.GameManager.PlayerCurrent == Person, 60);
        app.Run(1);

        Assert.True(section.lastSectionImage!.ActiveInHierarchy);
        // The closed section can still be clicked, but its slip gives the reason in place of a
        // price and hides its button, so it cannot be confirmed.
        Click(section.topActionPresenter, 1);
        Assert.Equal("Used last turn", app.TextOf("MoveGain1/Texts/Line"));
        Assert.False(app.Find("MoveGain1").Find("Button")!.ActiveSelf);
        Click(SectionWith(TopActionType.Bolster).topActionPresenter);
        // Choosing an action in another section replaces the open slip, yet still takes no
        // section.
        Assert.Throws<TestFailure>(() => app.Find("MoveGain1"));
        Assert.Equal(-1, Person.currentMatSection);
        app.Click("Bolster0/Button");
        app.Run(0.5f);
        Assert.False(section.lastSectionImage.ActiveInHierarchy);   // it would cover recruits to choose from
    }

    [Fact]
    public void Skipping_the_upper_action_is_asked_for()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Produce);
        // Four of each good up to wood on one worker's hex pay for the lower action whichever good
        // it costs, so the question about skipping is the one that comes up.
        foreach (ResourceType good in Enum.GetValues<ResourceType>().Where(good => good <= ResourceType.wood))
            Person.matPlayer.workers[0].position!.resources[good] = 4;
        Hub.UpdateStats(Person, false, true);
        Click(section.downActionPresenter);
        app.Click($"{section.downActionPresenter.actionType}/Button");
        app.Run(0.5f);
        Answer("SkipTopAction", "No");
        Assert.Equal(-1, Person.currentMatSection);
        // After No the slip is still open and nothing has been taken, so its button can be pressed
        // again without choosing the action anew.
        app.Click($"{section.downActionPresenter.actionType}/Button");
        app.Run(0.5f);
        Answer("SkipTopAction", "Yes");
        Assert.Equal((section.sectionID, true), (Person.currentMatSection, Person.bottomActionInProgress));
        Assert.False(section.topActionPresenter.actionEnabled[0]);
    }

    /// <summary>
    /// With confirmation on, the plate opens a slip and the slip's button raises the question. With
    /// it off, the click on the plate raises the question itself, which is why the extra click
    /// below depends on the parameter.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_upper_action_that_cannot_be_paid_is_left_out(bool confirms)
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Trade);
        Prefs.SetInt(OptionsManager.PREFS_KEY_CONFIRM_ACTIONS, confirms ? 1 : 0);
        Person.Coins = 0;
        // Coins were changed behind the mat's back, so it is refreshed here before the state of
        // the plate is read.
        Hub.UpdateStats(Person, false, true);
        Assert.Equal(PlateState.Dear, section.topActionPresenter.gainActionButton[0].State);
        Click(section.topActionPresenter);
        if (confirms) app.Click("Trade0/Button");
        app.Run(0.5f);
        Assert.Equal(Texts.Get("MatHelp/AskCannotPayEither"), app.TextOf("CannotPay/Content/FirstLine"));
        Answer("CannotPay", "Yes");
        Assert.Equal(section.sectionID, Person.currentMatSection);
        // Both halves must be false: the upper action was left out, so it is not finished, but it
        // cannot be chosen any longer either.
        Assert.False(Person.topActionFinished || section.topActionPresenter.actionEnabled[0]);
        Assert.True(section.downActionPresenter.actionEnabled[0]);
    }

    [Fact]
    public void A_gain_that_is_full_asks_first_unless_warnings_are_off()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Bolster);
        // At 16 power is full, so Bolster would cost a coin and bring nothing.
        Person.Power = 16;
        Hub.UpdateStats(Person, false, true);
        Prefs.SetInt(OptionsManager.PREFS_KEY_CONFIRM_ACTIONS, 0);
        Click(section.topActionPresenter);
        Answer("NothingGained", "No");
        // No undoes the choice completely: no section is taken and the plate is back to its plain
        // state.
        Assert.Equal((-1, PlateState.Plain), (Person.currentMatSection, section.topActionPresenter.gainActionButton[0].State));
        // The same click now goes through without a question, because the section is taken
        // straight away.
        Prefs.SetInt(OptionsManager.PREFS_KEY_WARNINGS_ACTIVE, 0);
        Click(section.topActionPresenter);
        Assert.Equal(section.sectionID, Person.currentMatSection);
    }

    [Fact]
    public void With_all_mechs_deployed_the_coins_of_the_action_are_still_named()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Produce);   // with it goes the deployment
        // Adding the mechs with ids 0 to 3 directly uses up all that can be deployed, which leaves
        // the coins as the only gain.
        for (short id = 0; id < 4; id++) Person.matFaction.mechs.Add(new Mech(GameController.GameManager, Person, id) { position = Person.GetCapital() });
        Person.matPlayer.workers[0].position!.resources[ResourceType.metal] = 4;
        // Counting the upper action as done keeps the question about skipping it out of the way,
        // so that the question about the maximum is the one raised.
        Person.topActionFinished = true;
        Hub.UpdateStats(Person, false, true);
        Click(section.downActionPresenter);
        // The pattern accepts one to four metal and one to three coins because the test does not
        // fix which mat the person plays.
        Assert.Matches("^Pay <sprite name=\"Metal\"> [1-4]. Now this only brings you <sprite name=\"Coin\"> [1-3].$", app.TextOf("Deploy/Texts/Line"));
        app.Click("Deploy/Button");
        app.Run(0.5f);
        Assert.StartsWith("This would only bring you <sprite", app.TextOf("MaximumReached/Content/FirstLine"));
    }

    [Fact]
    public void The_mat_leaves_while_others_act_and_comes_up_for_a_look()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.MoveGain);
        MatStage stage = Hub.matPlayer.Object.Get<MatStage>()!;
        // Presence runs from 0, when the mat is out of view, to 1, when it is fully up.
        Assert.Equal(1, stage.Presence);
        Prefs.SetInt(OptionsManager.PREFS_KEY_CONFIRM_ACTIONS, 0);
        Click(section.topActionPresenter, 1);
        app.Click(Hub.endTurnButton.Object);
        app.Run(0.5f);
        Assert.Equal((true, 0), (stage.IsAway, stage.Presence));
        app.Click("YourMat");
        app.Run(0.4f);
        Assert.Equal(1, stage.Presence);
        // Moving the pointer off the mat is enough to send it down again. No click is involved,
        // unlike on phones.
        app.MoveTo(new(640, 700));
        app.Run(0.4f);
        Assert.Equal(0, stage.Presence);
    }

    [Fact]
    public void Pointing_at_a_round_field_or_at_the_price_of_workers_explains_it()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Bolster);
        app.MoveTo(TestApp.CentreOf(section.topActionPresenter.buildingBackground!.Object));
        app.Run(0.1f);
        Assert.Equal("Monument", app.TextOf("MatHint/Title"));
        app.MoveTo(TestApp.CentreOf(section.downActionPresenter.recruitBackground!.Object));
        app.Run(0.1f);
        // The hint must end with two bots in brackets, for example (Bot 1, Bot 2). The digits are
        // left open.
        Assert.Matches(@"\(Bot \d, Bot \d\)$", app.TextOf("MatHint/Text"));
        PlayerTopActionPresenter produce = Hub.matPlayer.matSection.Select(section => section.topActionPresenter)
            .Single(top => top.actionType == TopActionType.Produce);
        // A price of one power is put on the action by hand, so that the place of the second
        // worker has a cost to explain whatever the state of the match.
        produce.GetAction()!.AddPayAction(new Velmor.GameLogic.Actions.PayPower(GameController.GameManager, 1, 0, false));
        app.MoveTo(TestApp.CentreOf(produce.workerPlaces[1].Object));
        app.Run(0.1f);
        Assert.StartsWith("""Pay <sprite name="Power"> 1.""", app.TextOf("MatHint/Text"));
        // This point lies off the mat's fields, so the hint must vanish, and looking for it fails.
        app.MoveTo(new(600, 700));
        app.Run(0.1f);
        Assert.Throws<TestFailure>(() => app.Find("MatHint"));
    }

    [Fact]
    public void A_recruit_is_explained_while_it_is_chosen()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Bolster);
        // Opens the choice of recruits directly, without playing up to it. The pointer then goes
        // to the recruit's button rather than to the field behind it, and the same explanation
        // must appear.
        Gallery.OpenHere("Enlist");
        app.Run(1);
        app.MoveTo(TestApp.CentreOf(section.downActionPresenter.recruitButton!.Object));
        app.Run(0.1f);
        Assert.Matches(@"\(Bot \d, Bot \d\)$", app.TextOf("MatHint/Text"));
    }

    [Fact]
    public void Another_mat_is_shown_for_as_long_as_that_players_emblem_is_held()
    {
        MatPlayerSectionPresenter own = Open(TopActionType.Bolster);
        Player other = GameController.GameManager.players.First(player => !player.IsHuman);
        // Finds the bot's seat by comparing the emblems on show with the logo of its faction.
        // First throws if none of the three matches, so a wrong seat is not tested by mistake.
        int id = Enumerable.Range(0, 3).First(seat => Hub.playersFactions.logos[seat].Sprite == GameController.factionInfo[other.matFaction.faction].logo);
        MatPreview preview = Hub.playersFactions.matPreview!;
        app.MoveTo(TestApp.CentreOf(Hub.playersFactions.logos[id].Object));
        // The press is fed in without its release, because the preview lasts only while the button
        // is down. An ordinary click would end it at once.
        Input.Feed(InputEvent.Button(0, true));
        app.Run(1);
        Assert.Equal((1, other), (preview.canvasGroup.Alpha, preview.matPlayer.player));
        // Compares the upper actions section by section and in order, so the preview must show the
        // bot's own mat and not merely the same set of actions.
        Assert.Equal(Enumerable.Range(0, 4).Select(i => other.matPlayer.GetPlayerMatSection(i)!.ActionTop.Type),
            preview.matPlayer.matSection.Take(4).Select(section => section.topActionPresenter.actionType));
        Input.Feed(InputEvent.Button(0, false));
        app.Run(1);
        Assert.False(preview.canvasGroup.Object.ActiveInHierarchy);
        // Once the preview has gone, the person's mat must take clicks again.
        Click(own.topActionPresenter);
        Assert.Equal(PlateState.Chosen, own.topActionPresenter.gainActionButton[0].State);
    }

    /// <summary>One faction may choose the same section again.</summary>
    [Theory]
    [InlineData(Faction.Varuza, Faction.Dudaror, false)]
    [InlineData(Faction.Dudaror, Faction.Varuza, true)]
    public void The_mat_of_another_player_tells_what_that_player_cannot_choose_again(Faction own, Faction other, bool isClosed)
    {
        // The two players are set up before Open loads the scene, so that the match starts with
        // these factions. The cases swap them to show that the faction of the mat's owner decides:
        // Dudaror's section 0 stays open when Varuza looks on, whereas Varuza's is closed when
        // Dudaror does.
        BotMatch.SetUp(2).Init(
        [
            new("Ida", 0, true, (int)own, (int)PlayerMatType.Industrial, Guid.Empty),
            new("Bot", 1, true, (int)other, (int)PlayerMatType.Engineering, Guid.Empty),
        ], promoCardsOn: false, expansion: true, balanced: true);
        Open(TopActionType.Bolster);
        Player bot = GameController.GameManager.players.First(player => !player.IsHuman);
        // Set before the preview is made visible, which is when the mat is filled with the bot's
        // state.
        bot.lastMatSection = 0;
        MatPreview preview = Hub.playersFactions.matPreview!;
        preview.Visibility(true, bot);
        Assert.Equal(isClosed, preview.matPlayer.matSection[0].lastSectionImage!.ActiveSelf);
    }

    [Fact]
    public void A_factory_card_is_a_fifth_section()
    {
        // The number selects the card, and the name tells its effect: the assertion further down
        // expects three coins more and one power less.
        const int ThreeCoinsForPower = 6;
        Open(TopActionType.Bolster);
        float cornerBefore = TestApp.CentreOf(Hub.endTurnButton.Object).Y;
        // The card is added while the mat is minimised. The mat has to be ready for its fifth
        // section by the time it comes up again.
        Hub.MinimizePlayerMat();
        app.Run(0.5f);
        Person.matPlayer.AddFactoryCard(new FactoryCard(ThreeCoinsForPower, GameController.GameManager));
        Person.matPlayer.SetPlayer(Person);
        Hub.UpdateStats(Person, false, true);
        Assert.False(Hub.matPlayer.matSection[MatPlayer.FactorySection].downActionPresenter.actionLabel!.ActiveSelf);   // there is no room for it
        Hub.MaximizePlayerMat();
        app.Run(0.5f);
        float corner = TestApp.CentreOf(Hub.endTurnButton.Object).Y;
        // The fifth section pushes the button for ending the turn upwards. From then on it must
        // keep its height, even when a chosen action lowers the mat.
        Assert.True(corner > cornerBefore);
        MatPlayerSectionPresenter section = Hub.matPlayer.matSection[MatPlayer.FactorySection];
        (int coins, int power) = (Person.Coins, Person.Power);
        Click(section.topActionPresenter);
        Assert.Equal(corner, TestApp.CentreOf(Hub.endTurnButton.Object).Y);   // although the mat is lower now
        app.Click("Factory0/Button");
        app.Run(0.5f);
        Assert.Equal((coins + 3, power - 1, MatPlayer.FactorySection), (Person.Coins, Person.Power, Person.currentMatSection));
        Click(section.downActionPresenter);
        app.Click("Factory/Button");
        app.Run(0.5f);
        // The lower action of a factory card is a move, so confirming it must hand the input over
        // to the presenter for moves.
        Assert.IsType<MovePresenter>(HumanInputHandler.Instance.GetSelectedPresenter());
    }

    [Fact]
    public void A_lower_action_that_cannot_be_paid_ends_the_turn()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Bolster);
        Click(section.topActionPresenter);
        app.Click("Bolster0/Button");
        app.Run(0.5f);
        Click(section.downActionPresenter);
        // The slip of a lower action is named after its type, so the test does not depend on which
        // one lies below Bolster.
        string slip = $"{section.downActionPresenter.actionType}";
        Assert.StartsWith("You cannot pay for this: <sprite", app.TextOf($"{slip}/Texts/Line"));
        Assert.Equal("End turn", app.TextOf($"{slip}/Button"));
        app.Click($"{slip}/Button");
        app.Run(0.5f);
        // The slip's button here passes the turn on instead of starting the action.
        Assert.NotEqual(Person, GameController.GameManager.PlayerCurrent);
    }

    [Fact]
    public void Without_a_place_a_mech_is_asked_about_even_with_warnings_off()
    {
        MatPlayerSectionPresenter section = Open(TopActionType.Produce);   // with it goes the deployment
        Prefs.SetInt(OptionsManager.PREFS_KEY_WARNINGS_ACTIVE, 0);
        Prefs.SetInt(OptionsManager.PREFS_KEY_CONFIRM_ACTIONS, 0);
        // With the workers all in the capital there is no hex to put a mech on. The character
        // holds a farm with four metal, so the price can still be paid and the missing place is
        // the only obstacle.
        foreach (Worker worker in Person.matPlayer.workers) worker.position = Person.GetCapital();
        GameHex farm = GameController.GameManager.gameBoard.hexMap.Cast<GameHex?>().First(hex => hex is { hexType: HexType.farm })!;
        (Person.character.position, farm.Owner, farm.resources[ResourceType.metal]) = (farm, Person, 4);
        Hub.UpdateStats(Person, false, true);
        Assert.Equal(DownActionType.Deploy, section.downActionPresenter.actionType);
        Click(section.downActionPresenter);
        // The question appears although both warnings and confirmations are off. Yes takes the
        // section all the same.
        Answer("NoSuitablePlace", "Yes");
        Assert.Equal(section.sectionID, Person.currentMatSection);
    }
}
