/*
 * Clicks through the player mat in the phone layout and judges from the height of its first
 * section whether the mat is in view. Each test loads the match into its own TestApp, picks a move
 * action on the mat and confirms it on the slip, running half a second after most clicks so that
 * the screen settles. The static helpers read the running match afresh, so they work only once the
 * scene is loaded.
 */
namespace Velmor.Tests.ActionInput;

/// <summary>The same mat for fingers.</summary>
public sealed class PlayerMatOnPhoneTests : IDisposable
{
    readonly TestApp app = new(phone: true);

    public void Dispose() => app.Dispose();

    static GameController Hub => GameController.Instance;
    static Player Person => GameController.GameManager.players.Single(player => player.IsHuman);
    /// <summary>
    /// Only the sign matters: below zero the centre of the first section lies off the screen, so
    /// the mat counts as gone.
    /// </summary>
    static float MatTop => TestApp.CentreOf(Hub.matPlayer.matSection[0].Object).Y;

    [Fact]
    public void The_mat_makes_room_for_an_action_and_comes_back_for_a_look()
    {
        app.Load("main_mobile");
        app.Run(1);
        MatPlayerSectionPresenter section = Hub.matPlayer.matSection.Single(section => section.topActionPresenter.actionType == TopActionType.MoveGain);
        app.Click(section.topActionPresenter.gainActionButton[0].Object);
        app.Run(0.5f);
        app.Click("MoveGain0/Close");
        app.Run(0.5f);
        Assert.Equal(PlateState.Plain, section.topActionPresenter.gainActionButton[0].State);
        app.Click(section.topActionPresenter.gainActionButton[0].Object);
        app.Run(0.5f);
        app.Click("MoveGain0/Button");
        app.Run(0.5f);
        Assert.Equal(section.sectionID, Person.currentMatSection);
        Assert.True(MatTop < 0);

        app.Click("YourMat");
        app.Run(0.5f);
        Assert.True(MatTop > 0);
        app.Click(new Vector2(600, 500));
        app.Run(0.5f);
        Assert.True(MatTop < 0);
        app.Click("YourMat");
        app.Run(0.5f);
        app.Click("YourMat");
        app.Run(0.5f);
        Assert.True(MatTop < 0);
    }

    [Fact]
    public void A_move_can_be_taken_back_only_when_it_is_over()
    {
        app.Load("main_mobile");
        app.Run(1);
        MatPlayerSectionPresenter section = Hub.matPlayer.matSection.Single(section => section.topActionPresenter.actionType == TopActionType.MoveGain);
        app.Click(section.topActionPresenter.gainActionButton[0].Object);
        app.Run(0.5f);
        GameController.GameManager.PlayerCurrent!.Coins++;
        // The move starts with something already on the undo stack, so an empty stack cannot
        // explain the disabled button.
        Hub.undoController.PushToStack();
        app.Click("MoveGain0/Button");
        app.Run(0.5f);
        Assert.False(Hub.undoController.undoButton.Interactable);
        GameController.GameManager.UndoType = UndoTypes.Unlimited;   // chosen meanwhile
        Hub.undoController.UpdateUndoType();
        Assert.False(Hub.undoController.undoButton.Interactable);
        // Ending the move early raises a warning, and undo becomes available only once that is
        // answered with Yes.
        app.Click("Slips/Move/Button");
        app.Click("EndActionWarning/Content/Answers/Yes");
        Assert.True(Hub.undoController.undoButton.Interactable);
    }
}
