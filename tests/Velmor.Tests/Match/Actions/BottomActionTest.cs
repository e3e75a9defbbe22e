using Velmor.GameLogic.Actions;

namespace Velmor.Tests.ActionInput;

/// <summary>Pays for bottom actions on the board.</summary>
public abstract class BottomActionTest : InputTest
{
    protected static HumanInputHandler Inputs => HumanInputHandler.Instance;

    /// <summary>The other hex with a worker; the first is the farm.</summary>
    protected static GameHex Village => Person.matPlayer.workers.Select(worker => worker.position!).First(hex => hex.hexType == HexType.village);

    protected static GameHexPresenter ViewOf(GameHex hex) => Hub.GetGameHexPresenter(hex);

    /// <summary>What lies on the hex to the eye.</summary>
    protected static int Shown(GameHex hex, ResourceType kind) => ViewOf(hex).GetResourcePresenter(kind)!.temporaryResourceValue;

    protected static DownAction ActionOf(DownActionType type) =>
        Sections.Select(i => Person.matPlayer.GetPlayerMatSection(i)!.ActionDown).First(action => action.Type == type);

    static IEnumerable<int> Sections => Enumerable.Range(0, MatPlayer.FactorySection);

    /// <summary>Starts a bottom action; what it costs lies on the farm.</summary>
    protected DownAction Start(DownActionType type, ResourceType kind)
    {
        DownAction action = ActionOf(type);
        Give(Farm, kind, action.GetPayAction(0).Amount);
        Match.ChooseSection(Sections.First(i => Person.matPlayer.GetPlayerMatSection(i)!.ActionDown == action));
        Match.actionManager.SetSectionAction(action, Hub.matPlayer, -1);
        app.Run(1.5f);
        return action;
    }

    protected DownAction StartAndPay(DownActionType type, ResourceType kind)
    {
        DownAction action = Start(type, kind);
        Assert.IsNotType<PayResourcePresenter>(Asking);   // nothing was to be chosen
        return action;
    }

    /// <summary>Asks for a payment outside of any action.</summary>
    protected void Ask(PayAction cost)
    {
        Match.ChooseSection(0);
        cost.SetPlayer(Person);
        Inputs.EnableInputForPayAction(cost);
        app.Run(1.5f);
    }

    protected void Ask(GainAction step)
    {
        Match.ChooseSection(0);
        step.SetPlayer(Person);
        Inputs.EnableInputForGainAction(step);
        app.Run(0.5f);
    }

    protected static void Give(GameHex hex, ResourceType kind, int amount)
    {
        hex.resources[kind] += amount;
        Hub.gameBoardPresenter.UpdateStaticObjects();
    }

    protected void ClickOn(GameHex hex)
    {
        Vector2 place = ViewOf(hex).GetWorldPosition();
        Vector2 pixel = TestApp.PixelOf(new(place.X, 0, place.Y));
        Assert.True(Engine.Ui.HitsAt(pixel).Count == 0, $"{Engine.Ui.HitsAt(pixel).LastOrDefault()?.Object.Name} covers the hex at {pixel}");
        app.Click(pixel);
    }
}
