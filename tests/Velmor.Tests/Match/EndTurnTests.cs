/*
 * Presses the end-turn button in a running match and checks which question, if any, stands between
 * the press and the next player. Two questions are told apart: one about an action still under
 * way, under EndActionWarning, and one about what the turn still offers, under EndTurnWarning. The
 * tests bring the match into the state they need by writing to its model, press the button, let
 * time run so that the window can appear, and then read the text or click an answer. Whether the
 * turn has passed is seen from Match.PlayerCurrent.
 */
using Velmor.Tests.ActionInput;

namespace Velmor.Tests.Match;

public sealed class EndTurnTests : InputTest
{
    const string Question = "EndTurnWarning/Content";

    /// <param name="objective">the player saves one up</param>
    /// <param name="isPaid">the bottom action has begun</param>
    [Theory]
    [InlineData(true, true)]
    [InlineData(true, true, true)]
    [InlineData(true, true, true, true)]
    [InlineData(true, false)]
    [InlineData(false, false)]
    public void One_question_reminds_of_what_can_still_be_done(bool isOpen, bool warnings, bool objective = false, bool isPaid = false)
    {
        // This is the number handed to the card as its second argument, not an amount of coins.
        // The coins that make the objective attainable are the 20 set below.
        const int TwentyCoins = 12;
        Begin();
        Prefs.SetInt(OptionsManager.PREFS_KEY_WARNINGS_ACTIVE, warnings ? 1 : 0);
        // Cards dealt at the start are removed, so that an attainable one among them cannot change
        // which question is asked.
        Person.objectiveCards.Clear();
        if (objective)
        {
            Person.Coins = 20;
            Person.objectiveCards.Add(new(Match, TwentyCoins));
            Person.objectiveCards[0].SetPlayer(Person);
        }
        Assert.False(Hub.endTurnButton.Interactable);
        // The order of the sections differs from mat to mat, so the one with the upgrade is
        // searched for. First throws if none of the four has it.
        int section = Enumerable.Range(0, 4).First(id => Person.matPlayer.GetPlayerMatSection(id)!.ActionDown.Type == DownActionType.Upgrade);
        if (isOpen) Farm.resources[ResourceType.oil] = 9;
        Match.ChooseSection(section);
        // The state after a top action is written directly instead of being played, so the button
        // has to be refreshed by hand with the two Hub calls below.
        Person.topActionFinished = true;
        Person.bottomActionInProgress = isPaid;
        Hub.UpdateStats(true, true);
        Hub.EndTurnButtonEnable();
        PressEndTurn();
        if (isOpen && warnings)
        {
            // The order of the cases is the order of precedence: a begun bottom action outranks an
            // objective, and an objective outranks an unused bottom action. The row with all four
            // flags true has an objective too, yet expects the text about the unfinished action.
            string expected = isPaid ? "This action is not finished. End your turn all the same?"
                : objective ? "You can complete an objective now. End your turn without it?"
                : "You can still use the bottom action. End your turn without it?";
            Assert.Equal(expected, app.TextOf(Question + "/FirstLine"));
            app.Click(Question + "/Answers/No");
            app.Run(0.3f);
            // No must leave the turn where it was, and the button must work a second time for the
            // Yes that follows.
            Assert.Same(Person, Match.PlayerCurrent);
            PressEndTurn();
            app.Click(Question + "/Answers/Yes");
        }
        Assert.NotSame(Person, Match.PlayerCurrent);

        void PressEndTurn()
        {
            app.Click(Hub.endTurnButton.Object);
            app.Run(0.3f);
        }
    }

    [Fact]
    public void In_the_midst_of_a_top_action_the_turn_ends_after_a_question_for_all_that_is_left()
    {
        Begin();
        Person.objectiveCards.Clear();
        MatPlayerSection section = Sections.First(section => section.ActionTop!.Type == TopActionType.Trade);
        // Nine of whatever this section's bottom action costs make it affordable. Without them
        // there would be nothing left to remind of, and the second question would not come.
        Farm.resources[((PayResource)section.ActionDown.GetPayAction(0)).ResourceToPay] = 9;
        Take(TopActionType.Trade);
        Match.actionManager.SetActionProxy(Hub.matPlayer);
        app.Run(0.5f);
        app.Click(Hub.endTurnButton.Object);
        app.Run(0.3f);
        Assert.Equal("End the trade?", app.TextOf("EndActionWarning/Content/SecondLine"));
        app.Click("EndActionWarning/Content/Answers/No");
        app.Run(0.3f);
        Assert.IsType<TradePresenter>(Asking);

        app.Click(Hub.endTurnButton.Object);
        app.Run(0.3f);
        app.Click("EndActionWarning/Content/Answers/Yes");
        app.Run(0.3f);
        // The first Yes ends the trade alone: no presenter asks any more, but the same player is
        // still on turn until the second question is answered.
        Assert.Equal((null, Person), (Asking, Match.PlayerCurrent));
        Assert.Equal("You can still use the bottom action. End your turn without it?", app.TextOf(Question + "/FirstLine"));
        app.Click(Question + "/Answers/Yes");
        app.Run(0.3f);
        Assert.NotSame(Person, Match.PlayerCurrent);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_encounter_is_not_lost_with_the_rest_of_the_moves(bool warnings)
    {
        Begin();
        Prefs.SetInt(OptionsManager.PREFS_KEY_WARNINGS_ACTIVE, warnings ? 1 : 0);
        Take(TopActionType.MoveGain);
        Match.actionManager.SetActionProxy(Hub.matPlayer);
        // The character is put on an encounter hex without a move being played, so ending the move
        // action is what has to bring the encounter up.
        Person.character.position = Match.gameBoard.hexMap.OfType<GameHex>().First(hex => hex.hasEncounter);
        app.Run(0.5f);
        app.Click(Hub.endTurnButton.Object);
        app.Run(0.3f);
        // With warnings off no window appears, so there is nothing to click. Both cases must then
        // arrive at the same open encounter with the turn kept.
        if (warnings) app.Click("EndActionWarning/Content/Answers/Yes");
        app.Run(1);
        Assert.Same(Person, Match.PlayerCurrent);
        Assert.True(Hub.encounterCardPresenter.IsBeingChosen);
        app.Click(Hub.endTurnHintButton);
        Assert.Equal("Finish your encounter first", Hub.endTurnHint.Text);
    }

    [Fact]
    public void The_hint_over_the_button_goes_when_the_board_is_moved()
    {
        Begin();
        app.Click(Hub.endTurnHintButton);
        Assert.True(Hub.endTurnShade.ActiveInHierarchy);
        app.Drag(new(640, 300), new(700, 340));
        Assert.False(Hub.endTurnShade.ActiveInHierarchy);
    }

    /// <summary>
    /// Covers the ids from 0 to FactorySection - 1, so the factory section itself is left out. The
    /// query runs anew at each use and reads the mat of the current Person.
    /// </summary>
    static IEnumerable<MatPlayerSection> Sections => Enumerable.Range(0, MatPlayer.FactorySection).Select(id => Person.matPlayer.GetPlayerMatSection(id)!);
}
