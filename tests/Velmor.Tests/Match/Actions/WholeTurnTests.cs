/*
 * Plays one section of the mat from its top action through its bottom action to the end of the
 * turn, then waits until the turn is back with the same person. The mat's action buttons are
 * pressed through Click, which gives the interface half a second to answer before the next step.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.Tests.ActionInput;

/// <summary>A person plays a whole turn with nothing but clicks.</summary>
public sealed class WholeTurnTests : BottomActionTest
{
    [Fact]
    public void Both_actions_of_a_section_then_the_end_of_the_turn()
    {
        Begin();
        Person.automaticGain[GainType.Power] = Person.automaticGain[GainType.Coin] = true;
        MatPlayerSectionPresenter section = Hub.matPlayer.matSection.Single(section => section.downActionPresenter.actionType == DownActionType.Upgrade);
        DownAction upgrade = section.downActionPresenter.GetAction()!;
        // Read before the upgrade, because the upgrade lowers this very amount: with a cost of 3,
        // 3 oil are handed out and 2 is expected at the end.
        int cost = upgrade.GetPayAction(0).Amount;
        Give(Farm, ResourceType.oil, cost);
        Hub.UpdateStats(Person, false, true);

        Click(section.topActionPresenter, 0);
        app.Click("Bolster0/Button");
        app.Run(1);
        // The top action alone must not light the glow, since the bottom action is still open.
        Assert.Equal((true, false), (Person.topActionFinished, Hub.endTurnGlow.Object.ActiveInHierarchy));

        Click(section.downActionPresenter, 0);
        app.Click("Upgrade/Button");
        app.Run(1.5f);   // it pays by itself
        Click(section.topActionPresenter, 0);
        // The cost picked belongs to the upgrade action itself, hence the cost - 1 below.
        Click(section.downActionPresenter, 0);
        app.Run(1);

        Assert.Equal((true, cost - 1), (Person.downActionFinished, upgrade.GetPayAction(0).Amount));
        Assert.Equal(cost - 1, section.downActionPresenter.actionCost.Count(slot => slot.Object.ActiveSelf));
        Assert.True(Hub.endTurnGlow.Object.ActiveInHierarchy);
        AssertNothingLeftOpen();
        app.Click(Hub.endTurnButton.Object);
        app.RunUntil(() => Match.TurnCount == 1 && Match.PlayerCurrent == Person, 60);
        app.Run(1);
        Assert.True(section.lastSectionImage!.ActiveInHierarchy);
        Assert.Equal(1, Hub.matPlayer.Object.Get<MatColumns>()!.Tallness);
    }

    void Click(PlayerActionPresenter action, int option)
    {
        app.Click(action.gainActionButton[option].Object);
        app.Run(0.5f);
    }
}
