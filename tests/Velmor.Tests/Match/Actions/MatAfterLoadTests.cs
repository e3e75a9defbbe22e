/*
 * Checks by simulated clicks what the player mat offers once a step is taken back or a match is
 * loaded in the middle of a turn. Each test begins a match, takes the power of the Bolster section
 * through TakePower, and then goes back through the undo button or a save slot. The Offers string
 * sums up the mat as ones and zeros, so two moments can be compared as text. Time has to run after
 * an undo or a load before the mat is read.
 */
using Common.GameSaves;

namespace Velmor.Tests.ActionInput;

/// <summary>The mat after a step was taken back or a match loaded in the middle of a turn.</summary>
public sealed class MatAfterLoadTests : InputTest
{
    static MatPlayerSectionPresenter Bolster => Hub.matPlayer.matSection.Single(section => section.topActionPresenter.actionType == TopActionType.Bolster);

    /// <summary>What can be chosen: the options of each section, upper row first.</summary>
    static string Offers => string.Join(" ", Hub.matPlayer.matSection.Select(section =>
        string.Concat(section.topActionPresenter.actionEnabled.Concat(section.downActionPresenter.actionEnabled.Take(1)).Select(open => open ? "1" : "0"))));

    /// <summary>
    /// Opens the section with its gain button, lets half a second pass and confirms with
    /// Bolster0/Button. The first test measures the result as 2 power.
    /// </summary>
    void TakePower()
    {
        Person.automaticGain[GainType.Power] = true;
        app.Click(Bolster.topActionPresenter.gainActionButton[0].Object);
        app.Run(0.5f);
        app.Click("Bolster0/Button");
        app.Run(1);
    }

    [Fact]
    public void An_action_taken_back_is_offered_again()
    {
        Begin();
        string before = Offers;
        int power = Person.Power;
        TakePower();
        Assert.Equal(power + 2, Person.Power);
        Assert.NotEqual(before, Offers);
        app.Click(Hub.undoController.undoButton.Object);
        app.Run(3);
        Assert.Equal((power, -1, before), (Person.Power, Person.currentMatSection, Offers));
        Assert.All(Hub.matPlayer.matSection, section => Assert.Equal(1, section.inside.Alpha));
        AssertNothingLeftOpen();
    }

    [Fact]
    public void A_bottom_action_that_is_done_is_not_offered_again_after_a_step_back()
    {
        Begin();
        TakePower();
        // The flag is set before the first push, so the state that the undo returns to already
        // holds it. The coin between the pushes is the step that is taken back.
        Person.downActionFinished = true;
        Hub.undoController.PushToStack();
        Person.Coins++;
        Hub.undoController.PushToStack();
        app.Click(Hub.undoController.undoButton.Object);
        app.Run(3);
        Assert.True(Person.downActionFinished);
        Assert.DoesNotContain('1', Offers);
    }

    [Fact]
    public void A_match_saved_between_two_actions_goes_on_there()
    {
        Begin();
        TakePower();
        string offers = Offers;
        GameSavesManager.SaveGame(1, "Between", GameController.Game.GetGameId());
        // Leads the match away from the saved state, so that the equal section and offers below
        // show the work of the load.
        app.Click(Hub.undoController.undoButton.Object);
        app.Run(3);
        Assert.True(Hub.LoadGame(GameSavesManager.GetSaveSlotName(1)));
        app.Run(3);
        Assert.Equal((Bolster.sectionID, offers), (Person.currentMatSection, Offers));
        Assert.Equal(PlateState.Off, Bolster.topActionPresenter.gainActionButton[0].State);
        Assert.True(Hub.endTurnButton.Interactable);
        Assert.Equal(1, Hub.matPlayer.Object.Get<MatColumns>()!.Tallness);   // with the name of what can follow
    }
}
