using Velmor.GameLogic.Actions;

namespace Velmor.Tests.ActionInput;

/// <summary>A match of a person and two bots in which the person's actions start without the mat.</summary>
sealed class PersonsTurn : IDisposable
{
    public readonly TestApp App;

    public PersonsTurn(bool phone = false)
    {
        App = new(phone);
        App.Load("main_mobile");
        // The opening flight and the banner would only take time.
        App.RunUntil(() => Hub.cameraMovementEffects.presenationFinished, 30);
    }

    public static GameController Hub => GameController.Instance;
    public static GameManager Rules => GameController.GameManager;
    public static Player Person => Rules.PlayerCurrent!;
    public static HumanInputHandler Inputs => HumanInputHandler.Instance;

    /// <summary>The hex of a worker who does not stand at home.</summary>
    public static GameHex WorkersHex => Person.matPlayer.workers[0].position!;

    public static GameHexPresenter ViewOf(GameHex hex) => Hub.GetGameHexPresenter(hex);

    /// <summary>Starts the bottom action after its top action has been done.</summary>
    public DownAction StartBottomAction(DownActionType type)
    {
        int section = Enumerable.Range(0, 4).First(i => Person.matPlayer.GetPlayerMatSection(i)!.ActionDown.Type == type);
        Rules.ChooseSection(section);
        DownAction action = Person.matPlayer.GetPlayerMatSection(section)!.ActionDown;
        Rules.actionManager.SetSectionAction(action, null, -1);
        App.Run(1.5f);
        return action;
    }

    public void Give(GameHex hex, ResourceType kind, int amount)
    {
        hex.resources[kind] += amount;
        Hub.gameBoardPresenter.UpdateStaticObjects();
    }

    public void ClickOn(GameHex hex)
    {
        Vector2 place = ViewOf(hex).GetWorldPosition();
        App.Click(TestApp.PixelOf(new(place.X, 0, place.Y)));
    }

    public void Dispose() => App.Dispose();
}
