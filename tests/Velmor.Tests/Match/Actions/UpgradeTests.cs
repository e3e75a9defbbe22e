/*
 * Checks the upgrade step as a person meets it: one gain is picked on the mat, then one cost, by
 * clicks on the buttons on screen. Ask opens such a step directly, while the last test reaches it
 * through StartAndPay, as a real bottom action would. Begin has to run first in a test, because
 * SectionOf, Ask and CheaperSigns all read the match and the mat that are then on screen.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.Tests.ActionInput;

public sealed class UpgradeTests : BottomActionTest
{
    static MatPlayerSectionPresenter SectionOf(TopActionType type) => Hub.matPlayer.matSection.First(section => section.topActionPresenter.actionType == type);

    GainUpgrade Ask()
    {
        var step = new GainUpgrade(Match, 1, 0, false);
        step.SetPlayer(Person);
        Match.ChooseSection(0);
        HumanInputHandler.Instance.EnableInputForGainAction(step);
        app.Run(0.5f);
        return step;
    }

    [Fact]
    public void A_gain_and_a_cost_are_chosen_on_the_mat_and_the_last_gain_counts()
    {
        Begin();
        GainUpgrade step = Ask();
        PlayerTopActionPresenter bolster = SectionOf(TopActionType.Bolster).topActionPresenter, move = SectionOf(TopActionType.MoveGain).topActionPresenter;
        PlayerDownActionPresenter below = SectionOf(TopActionType.Trade).downActionPresenter;
        Assert.False(below.gainActionButton[0].Interactable);
        app.Click(bolster.gainActionButton[1].Object);
        app.Click(move.gainActionButton[0].Object);
        Assert.Equal("Now lower a cost", app.TextOf("Slips/Upgrade/Texts/Heading"));
        // Bolster's second gain was clicked first, so its frame must go out once Move's is chosen.
        // Only the later gain stays marked, and the step keeps that one.
        Assert.Equal((true, false), (move.gainActionFrame[0].Object.ActiveSelf, bolster.gainActionFrame[1].Object.ActiveSelf));
        app.Click(below.gainActionButton[0].Object);
        Assert.Equal(GainType.Move, step.GainToUpgrade?.GetGainType());
        Assert.Same(Person.matPlayer.GetDownAction(below.actionType)!.GetPayAction(0), step.PayToUpgrade);
        AssertNothingLeftOpen();
        Assert.All(Hub.matPlayer.matSection, section => Assert.False(section.topActionPresenter.upgradeListeners[0].HasHandlers));
    }

    [Fact]
    public void What_is_improved_to_its_end_is_not_offered()
    {
        Begin();
        Person.matPlayer.GetTopAction(TopActionType.MoveGain)!.GetGainAction(0).Upgrade();
        Ask();
        PlayerTopActionPresenter move = SectionOf(TopActionType.MoveGain).topActionPresenter;
        // One Upgrade call already exhausts Move's first gain, so its button is dead while the
        // button of the second gain still works.
        Assert.Equal((false, true), (move.gainActionButton[0].Interactable, move.gainActionButton[1].Interactable));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_mat_tells_how_often_each_cost_can_still_fall(bool phone)
    {
        Begin(phone);
        Assert.Equal([1, 2, 1, 2], CheaperSigns);
        // Deploy's cost falls once here, which takes the second count from 2 to 1 and leaves the
        // other three alone. UpdateStats then redraws the signs that CheaperSigns counts.
        Person.matPlayer.GetDownAction(DownActionType.Deploy)!.GetPayAction(0).Upgrade();
        Hub.UpdateStats(Person, false, true);
        Assert.Equal([1, 1, 1, 2], CheaperSigns);
    }

    static IEnumerable<int> CheaperSigns => Hub.matPlayer.matSection.Take(MatPlayer.FactorySection)
        .Select(section => section.downActionPresenter.Object.GetAllInChildren<Image>().Count(sign => sign.Object.Name == "CanFall" && sign.IsActive));

    [Fact]
    public void To_end_a_bottom_action_early_ends_the_turn()
    {
        Begin();
        StartAndPay(DownActionType.Upgrade, ResourceType.oil);
        Assert.IsType<UpgradePresenter>(Asking);
        app.Click("EndAction");
        app.Click("EndActionWarning/Content/Answers/Yes");
        Assert.Equal(0, Person.matPlayer.UpgradesDone);
        AssertNothingLeftOpen();
        // Either another player has the turn now, or it has already come round again and the count
        // stands at 1.
        Assert.True(Match.PlayerCurrent != Person || Match.TurnCount == 1);
    }
}
