/*
 * Answers the questions a person gets when gaining goods, power or workers, and compares the match
 * with what was chosen. A test calls Begin first, since that builds the app and the match. Then
 * either Take starts a top action of the mat, or a gain step is handed straight to
 * HumanInputHandler. Clicks on slips, signs and hexes give the answer, and AssertNothingLeftOpen
 * checks that the question has left no trace.
 */
namespace Velmor.Tests.ActionInput;

/// <summary>Trading, amounts and new workers.</summary>
public sealed class GainTests : InputTest
{
    [Fact]
    public void Goods_are_put_one_by_one_where_they_are_clicked()
    {
        Begin();
        // Begin adds the worker in the village last, so it is found at the end of the list.
        GameHex farm = Farm, village = Person.matPlayer.workers[^1].position!;
        Take(TopActionType.Trade);
        app.Run(0.5f);
        // Each hex on offer has its own panel of goods, so the panel is looked up by its hex;
        // Single fails if there is none or more than one.
        SceneObject SignOver(GameHex hex) => Scenes.FindAll<TradeButtonsPanel>().Single(panel => panel.AttachedHex!.GetGameHexLogic() == hex).ResourceButtons;
        app.Click(SignOver(farm).Find("metal")!);
        Assert.Equal("Trade: 1 resource left", app.TextOf("Slips/Trade/Texts/Heading"));
        // The first good is only noted as temporary and the farm still holds none. Placing the
        // second completes the trade, and both reach their hexes together.
        Assert.Equal(1, Match.GetTemporaryResources()[ResourceType.metal]);
        Assert.Equal(0, farm.resources[ResourceType.metal]);
        app.Click(SignOver(village).Find("wood")!);
        Assert.Equal((1, 1), (farm.resources[ResourceType.metal], village.resources[ResourceType.wood]));
        AssertNothingLeftOpen();
    }

    [Fact]
    public void Goods_answer_the_pointer_while_they_can_be_chosen()
    {
        Begin();
        Take(TopActionType.Trade);
        app.Run(0.5f);
        TradeButtonsPanel panel = Scenes.FindAll<TradeButtonsPanel>()[0];
        WorldSFXManager.PlaySound(SoundEnum.MenuClick, AudioSourceType.Buttons);
        AudioSource heard = WorldSFXManager.Instance.Object.Get<AudioSource>()!;
        // The source is stopped first, so a sound heard afterwards can only come from moving onto
        // this button.
        bool Answers(string good)
        {
            heard.Stop();
            app.MoveTo(TestApp.CentreOf(panel.ResourceButtons.Find(good)!));
            app.Frames(2);
            return heard.IsPlaying;
        }
        Assert.True(Answers("oil"));
        Assert.Equal("PlayersBoardShowEnemysboardRelease", heard.Clip!.Name);
        panel.SetButtonsInteractable(false);
        Assert.False(Answers("metal"));
        panel.SetButtonsInteractable(true);
        // Enabling twice in a row must work like enabling once, and the hover sound has to remain.
        panel.SetButtonsInteractable(true);
        Assert.True(Answers("food"));
        // This silences a single button. The pointer has not been on wood before, so the silence
        // comes from this call.
        TradeButtonsPanel.ButtonHooverSFXDisable(panel.ResourceButtons.Find("wood")!.Get<Button>()!);
        Assert.False(Answers("wood"));
    }

    [Fact]
    public void Who_has_lost_the_game_is_told_so_before_any_open_question()
    {
        Begin();
        Take(TopActionType.Trade);
        app.Run(0.5f);
        // Ending with both goods unplaced raises the warning, which stays open so that the news
        // has to appear above it and take the click on Ok.
        app.Click("Slips/Trade/Button");
        Multiplayer.ConnectionProblem.ErrorShown = true;
        ConnectionProblemPresenter news = Scenes.FindAll<ConnectionProblemPresenter>(includeHidden: true).Single();
        news.ChangeActiveState();
        news.Disconnected();
        app.Frames(2);
        app.Click("ConnectionProblem/Content/Answers/Ok");
        Assert.Equal(SceneController.SCENE_MENU_NAME, SceneController.Instance.GetSceneToLoad());
    }

    [Fact]
    public void What_was_traded_is_kept_when_the_action_ends_early()
    {
        Begin();
        GameHex farm = Farm;
        Take(TopActionType.Trade);
        app.Run(0.5f);
        app.Click(Scenes.FindAll<TradeButtonsPanel>().First(panel => panel.AttachedHex!.GetGameHexLogic() == farm).ResourceButtons.Find("oil")!);
        app.Click("Slips/Trade/Button");
        // No returns to the trade with its question still open; only Yes further down ends it,
        // keeping the one good already placed.
        app.Click("EndActionWarning/Content/Answers/No");
        Assert.NotNull(Asking);
        app.Frames(3);
        app.Click("Slips/Trade/Button");
        app.Click("EndActionWarning/Content/Answers/Yes");
        Assert.Equal(1, farm.resources[ResourceType.oil]);
        AssertNothingLeftOpen();
        // Ending early finishes the top action alone, so the bottom action is still to come and
        // the turn may be ended.
        Assert.Equal((true, false), (Person.topActionFinished, Person.downActionFinished));
        Assert.True(Hub.endTurnButton.Interactable);
    }

    [Fact]
    public void On_phones_the_hex_is_tapped_first_and_without_warnings_the_end_is_not_questioned()
    {
        Begin(phone: true);
        // With warnings off the button ends the trade at once, although one of the two goods is
        // still unplaced.
        Prefs.SetInt(OptionsManager.PREFS_KEY_WARNINGS_ACTIVE, 0);
        GameHex farm = Farm;
        Take(TopActionType.Trade);
        app.Run(1);
        Vector2 place = Hub.GetGameHexPresenter(farm).GetWorldPosition();
        // The tap chooses the hex, and the food button in the slip then puts its good there.
        app.Click(TestApp.PixelOf(new(place.X, 0, place.Y)));
        app.Click("Slips/Trade/More/food");
        app.Click("Slips/Trade/Button");
        Assert.Equal(1, farm.resources[ResourceType.food]);
        AssertNothingLeftOpen();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void A_gain_is_taken_in_part_unless_the_person_wants_all_without_being_asked(int taken)
    {
        Begin();
        int power = Person.Power;
        // If this were true, the power would be taken without a question, as
        // Automatic_gains_ask_nothing shows.
        Person.automaticGain[GainType.Power] = false;
        Take(TopActionType.Bolster);
        app.Run(0.5f);
        Assert.False(Hub.endTurnButton.Interactable);
        // Both units are chosen at the start and a click leaves one out: for taken = 1 only Unit1
        // is clicked, for 0 both are, and for 2 none.
        for (int unit = taken; unit < 2; unit++) app.Click($"Slips/SimpleAmount/More/Unit{unit}");
        Assert.Equal(taken == 0 ? "Take nothing" : $"Take {taken}", app.TextOf("Slips/SimpleAmount/Button"));
        app.Click("Slips/SimpleAmount/Button");
        Assert.Equal(power + taken, Person.Power);
        AssertNothingLeftOpen();
    }

    [Fact]
    public void Automatic_gains_ask_nothing()
    {
        Begin();
        int power = Person.Power;
        Person.automaticGain[GainType.Power] = true;
        Take(TopActionType.Bolster);
        Assert.Equal(power + 2, Person.Power);
        AssertNothingLeftOpen();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_new_worker_stands_where_the_person_clicks_or_nowhere(bool wanted)
    {
        Begin();
        Hub.turnInfoPanel.DeactivateTurnInfoPanel();
        int workers = Person.matPlayer.workers.Count;
        var step = new GainWorker(Match, 1, 0, false);
        step.SetPlayer(Person);
        Match.ChooseSection(0);
        HumanInputHandler.Instance.EnableInputForGainAction(step);
        app.Run(0.5f);
        if (wanted) app.Click("Slips/GainWorker/Button");
        else app.KeyPress(Key.Escape);
        if (wanted)
        {
            // Accepting the worker does not settle the step yet, because a hex must still be
            // clicked.
            Assert.False(step.ActionSelected);
            Vector2 place = Hub.GetGameHexPresenter(Farm).GetWorldPosition();
            app.Click(TestApp.PixelOf(new(place.X, 0, place.Y)));
        }
        // A refusal also counts as a decision: the step is selected, but with an amount of 0.
        Assert.Equal((true, wanted ? 1 : 0), (step.ActionSelected, step.WorkersAmount));
        if (wanted) Assert.Equal(Farm, step.DeployPosition);
        // The step was handed over outside of any mat action, so the test carries it out itself.
        step.Execute();
        Assert.Equal(workers + (wanted ? 1 : 0), Person.matPlayer.workers.Count);
        AssertNothingLeftOpen();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void What_an_encounter_brings_can_be_refused(bool wanted)
    {
        Begin();
        GameHex place = Farm;
        // Both gains are expected on the hex of the character, so no hex is clicked in this test.
        Person.character.position = place;
        place.UpdateOwnership();
        var worker = new GainWorker(Match, 1, 0, true);
        var goods = new GainResource(Match, ResourceType.metal, 2, 0, true);
        Ask(worker);
        app.Click(wanted ? "Slips/GainWorker/Button" : "Slips/GainWorker/More/No");
        app.Run(1);   // there is only one place for it
        Ask(goods);
        // Leaving out one of the two units makes the amount 1, whereas the refused worker has an
        // amount of 0.
        if (!wanted) app.Click("Slips/SimpleAmount/More/Unit1");
        app.Click("Slips/SimpleAmount/Button");
        Assert.Equal((wanted ? 1 : 0, place, wanted ? 2 : 1, place), (worker.WorkersAmount, worker.DeployPosition, goods.Amount, goods.Position));
        var more = new GainResource(Match, ResourceType.metal, 2, 0, true);
        Ask(more);
        app.Click("Slips/SimpleAmount/Button");
        Assert.Equal(2, more.Amount);   // whatever was refused before
        AssertNothingLeftOpen();

        void Ask(GainAction step)
        {
            step.SetPlayer(Person);
            HumanInputHandler.Instance.EnableInputForGainAction(step);
            app.Run(1);
        }
    }
}
