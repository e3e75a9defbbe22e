/*
 * Pays for a build with wood lying on the board: each click on the hex pays one, and a click on
 * the slot takes it back. PersonsTurn provides the match and starts the action; the last payment
 * must lead on to the build presenter.
 */
using Velmor.GameLogic.Actions;
using static Velmor.Tests.ActionInput.PersonsTurn;

namespace Velmor.Tests.ActionInput;

public sealed class PayingTests : IDisposable
{
    readonly PersonsTurn turn = new();

    public void Dispose() => turn.Dispose();

    static PayResourcePresenter Payment => (PayResourcePresenter)Inputs.payDownActionPresenter;

    [Fact]
    public void Goods_are_paid_from_the_board_and_can_be_taken_back()
    {
        GameHex hex = WorkersHex;
        int cost = CostOf(DownActionType.Build);
        turn.Give(hex, ResourceType.wood, cost);
        turn.StartBottomAction(DownActionType.Build);
        Assert.Equal([ViewOf(hex)], Payment.GetAvaliableHexes());

        turn.ClickOn(hex);
        // Until the price is complete the wood is only set aside: the person's count falls by one
        // while the hex keeps all of it.
        Assert.Equal(cost - 1, Person.Resources(false)[ResourceType.wood]);
        Assert.Equal(cost, hex.resources[ResourceType.wood]);
        turn.App.Click("Slots/Slot0");
        Assert.Equal(cost, Person.Resources(false)[ResourceType.wood]);

        for (int i = 0; i < cost; i++) turn.ClickOn(hex);
        Assert.Equal(0, hex.resources[ResourceType.wood]);
        Assert.Same(Inputs.buildPresenter, Inputs.selectedPresenter);
        Assert.False(Rules.TemporaryResourcesEnabled());
    }

    static int CostOf(DownActionType type) =>
        Enumerable.Range(0, 4).Select(i => Person.matPlayer.GetPlayerMatSection(i)!.ActionDown).First(action => action.Type == type).GetPayAction(0).Amount;
}
