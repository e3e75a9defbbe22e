/*
 * Checks the panel that shows what a unit carries during a move: when it appears and hides, when a
 * change of unit empties it, and which counters it offers. The tests call the panel's own methods
 * and read back its buttons and state, with no pointer input. OnUnitChanged comes before amounts
 * are set, because the panel stands at the unit it was given last.
 */
namespace Velmor.Tests.Board;

public sealed class DragAndDropPanelTests : IDisposable
{
    readonly TestApp app = new();

    public DragAndDropPanelTests()
    {
        app.Load("main_mobile");
        Panel.AttachExchangePanel(Scenes.FindFirst<ExchangePanelPresenter>()!);
    }

    public void Dispose() => app.Dispose();

    static DragAndDropPanel Panel => GameController.Instance.dragAndDropPanel;
    static Player Person => GameController.GameManager.players.Single(player => player.IsHuman);

    [Fact]
    public void It_is_shown_while_the_unit_carries_something()
    {
        Panel.OnUnitChanged(Person.character, SelectMethod.Default);
        Assert.False(Panel.Object.ActiveSelf);
        Panel.SetResourceAmount(ResourceType.food, 2);
        app.Run(0.6f);
        Assert.Equal((true, "2"), (Panel.IsPanelVisible(), Panel.GetButton(2)!.GetText()));
        Assert.Equal((true, false), (Panel.GetButton(2)!.GetButton().Interactable, Panel.GetButton(0)!.GetButton().Interactable));
        Assert.Equal(GameController.GetUnitPresenter(Person.character)!.Transform.Position, Panel.Transform.Position);

        Panel.SetResourceAmount(ResourceType.food, 0);
        app.Run(0.2f);
        // New load arrives before the panel has finished hiding, so the hiding must be called off
        // and not switch the panel off at its end.
        Panel.SetResourceAmount(ResourceType.oil, 1);   // while it still shrinks
        app.Run(0.6f);
        Assert.True(Panel.IsPanelVisible());
        Panel.Clear();
        Assert.Equal((false, false, DragAndDropPanel.State.Hidden), (Panel.AnythingLoaded(), Panel.Object.ActiveSelf, Panel.state));
    }

    [Fact]
    public void A_loaded_unit_keeps_it_until_something_is_dropped_on_another()
    {
        Unit first = Person.character, second = Person.matPlayer.workers[0], third = Person.matPlayer.workers[1];
        Panel.OnUnitChanged(first, SelectMethod.Default);
        Panel.SetResourceAmount(ResourceType.oil, 1);
        Assert.True(Panel.OnUnitChanged(first, SelectMethod.Default));
        // A plain selection does not take the panel away from a loaded unit: it answers false and
        // still belongs to the first.
        Assert.False(Panel.OnUnitChanged(second, SelectMethod.Default));
        Assert.True(Panel.PreviousUnitEqualsUnit(first));

        // The answer is false here too, yet this time the panel goes over to the second unit and
        // the oil is dropped from it. LoadingWorker below hands it over with the load kept.
        Assert.False(Panel.OnUnitChanged(second, SelectMethod.LoadingResource));
        Assert.Equal((true, false), (Panel.PreviousUnitEqualsUnit(second), Panel.AnythingLoaded()));
        Panel.SetWorkersAmount(true, 1);
        Assert.True(Panel.OnUnitChanged(third, SelectMethod.LoadingWorker));
        Assert.Equal((true, true), (Panel.PreviousUnitEqualsUnit(third), Panel.AnythingLoaded()));
    }

    [Fact]
    public void Only_mechs_have_counters_for_workers()
    {
        var mech = new Mech(GameController.GameManager, Person, 1);
        UnitPresenter piece = GameController.GetUnitPresenter(Person.character)!;
        float place = Panel.GetLoadAllButton().Transform.LocalPosition.X;
        // The character's piece is lent to a mech for this check, so no mech has to stand on the
        // board. It gets its own unit back below.
        piece.UnitLogic = mech;
        Panel.OnDragAndDropEnabled(piece, new Dictionary<ResourceType, int>(), [Person.matPlayer.workers[0]]);
        // With the worker counters shown, the button for loading everything moves 26 to the side
        // to make room, and it returns to its old place without them.
        Assert.Equal((true, 26), (Panel.GetButton(4)!.Object.ActiveSelf, Panel.GetLoadAllButton().Transform.LocalPosition.X - place));
        piece.UnitLogic = Person.character;
        Panel.OnDragAndDropEnabled(piece, new Dictionary<ResourceType, int>(), []);
        Assert.Equal((false, 0), (Panel.GetButton(4)!.Object.ActiveSelf, Panel.GetLoadAllButton().Transform.LocalPosition.X - place));
        Assert.Null(Panel.GetButton(8));
        // Asking for a button that does not exist answers null and also logs this error, which the
        // test collects here as expected.
        app.TakeError("Context button (id: 8) is empty!");
    }
}
