/*
 * Drives a match through its screen, so that tests fight battles by clicks at the places where a
 * person would click. Open sets the match up and loads the scene; the test then lays out armies,
 * calls Begin and goes on with ChooseBattlefield, Answer, SetPower, PlayCard and ClickDone. Most
 * of these let time run afterwards, so that animations end before the next click. The static
 * shortcuts read the global controller anew at each use, and the instance owns the app and
 * disposes of it.
 */
namespace Velmor.Tests.Combat;

/// <summary>A match in which battles are fought by clicking what is shown.</summary>
sealed class BattleAtScreen : IDisposable
{
    public readonly TestApp App;

    public BattleAtScreen(bool phone = false) : this(new TestApp(phone)) { }
    public BattleAtScreen(TestApp app) => App = app;

    public static GameController Hub => GameController.Instance;
    public static GameManager Rules => GameController.GameManager;
    public static CombatManager Battle => Rules.combatManager;
    public static CombatScreen Screen => Hub.Combat;
    public static CombatPanel Panel => Screen.combatPanel;
    /// <summary>
    /// The faction must have a seat in the match, as null is not checked here.
    /// </summary>
    public static Player Of(Faction faction) => Rules.GetPlayerByFaction(faction)!;

    /// <summary>Opens a match of these; the first one has the turn.</summary>
    public BattleAtScreen Open(params (Faction, bool IsHuman)[] seats)
    {
        BattleExample.SetUp(seats);
        App.Load("main_mobile");
        App.Run(0.5f);
        return this;
    }

    public void Begin()
    {
        // The armies must have met by now; the time after it lets the view and the first panel
        // settle.
        BattleExample.Begin(Hub);
        App.Run(1.5f);
    }

    public void ClickOn(GameHex hex)
    {
        // The presenter gives a flat position, whose Y is the depth of the map: it becomes Z, at
        // height zero.
        Vector2 place = Hub.GetGameHexPresenter(hex).GetWorldPosition();
        App.Click(TestApp.PixelOf(new(place.X, 0, place.Y)));
    }

    /// <summary>The only one is chosen already.</summary>
    public void ChooseBattlefield(GameHex battlefield)
    {
        if (Battle.stage == CombatStage.SelectingBattlefield) ClickOn(battlefield);
        App.Run(1.5f);
    }

    public void Answer(bool yes)
    {
        App.Click(yes ? "Question/Yes" : "Question/No");
        App.Run(0.5f);
    }

    public void ClickDone()
    {
        // The button stays unusable while something is still moving, so an immediate click could
        // be lost.
        App.RunUntil(() => Panel.doneButton.IsUsable, 30);
        App.Click("Totals/Done");
        // Whoever has set no power and no card is asked whether that is meant. This says yes, so a
        // test may fight with nothing just by calling ClickDone.
        if (Screen.preperationPanel.emptyHanded.IsActive) App.Click(Screen.preperationPanel.emptyHanded.GetYesButton());
        App.Run(0.5f);
    }

    /// <summary>Puts this power on the dial.</summary>
    public void SetPower(int power)
    {
        PowerDial dial = Panel.Left.powerSlider;
        // The dial is a half circle of equal sectors, and half a step less aims at the middle of
        // one. Power 3 lies 2.5 sectors from the left end, power 1 half a sector. The range is 1
        // to PowerDial.Steps.
        float angle = (power - 0.5f) * MathF.PI / PowerDial.Steps, radius = dial.Rect.Width * 0.34f;
        // The negative cosine lets the angle grow from left to right, and the circle's centre lies
        // 0.22 widths below that of the rectangle.
        Vector3 step = new(-MathF.Cos(angle) * radius, MathF.Sin(angle) * radius - dial.Rect.Width * 0.22f, 0);
        Vector3 point = Vector3.Transform(step, dial.Transform.LocalToWorld);
        App.Click(new Vector2(point.X, point.Y));
    }

    /// <summary>The next person takes the device.</summary>
    public void TakeDevice()
    {
        Assert.True(Screen.turnInfoPanelCombat.Object.ActiveInHierarchy);
        App.Click(Screen.turnInfoPanelCombat.mobileConfirmButton.Object);
        App.Run(1);
    }

    public void PlayCard(int value)
    {
        App.Click($"Player/Hand/Card{value}");
        App.Run(0.3f);   // it flies
    }

    /// <summary>Does one thing that a person could do next, if anything is asked.</summary>
    public void AnswerWhatIsAsked(Random chance)
    {
        // The order of the branches decides what comes first when several things are shown:
        // handing over, then the warning, the retreat, the map and the panel. One call does one
        // step, so callers repeat it frame by frame.
        if (Screen.turnInfoPanelCombat.Object.ActiveInHierarchy) TakeDevice();
        else if (Hub.endTurnWarning.IsActive) App.Click(Hub.endTurnWarning.GetYesButton());
        else if (Screen.retreat.IsOn)
        {
            if (!Panel.Object.ActiveSelf) App.Click("Retreat/Button");   // it has slid away
        }
        else if (GameController.HexSelectionMode == GameController.SelectionMode.Combat
            && HexChoice.Open is { Hexes.Count: > 0 } choice && !AnimateCamera.Instance.camAnim)
            ClickOn(choice.Hexes.ElementAt(chance.Next(choice.Hexes.Count)).GetGameHexLogic());
        else if (!Panel.IsOpen || Tweens.IsRunning(Panel.doneButton.Object.Parent!.Parent!.Transform)) return;
        else if (Panel.abilityDescription.Object.ActiveInHierarchy) App.Click(chance.Next(2) == 0 ? "Question/Yes" : "Question/No");
        else if (Panel.doneButton.IsUsable)
        {
            // The choice must be made before the button is clicked, which commits it.
            if (Screen.preperationPanel.IsOpen) Choose(chance);
            App.Click("Totals/Done");
        }
    }

    void Choose(Random chance)
    {
        // This may ask for more than the player owns; the dial then stops at the player's power.
        SetPower(1 + chance.Next(PowerDial.Steps));
        // Goes from high to low and clicks at most one card of each value. Usability is read
        // afresh before each click, because the card before may have changed it.
        foreach (int value in (int[])[5, 4, 3, 2])
            if (Panel.Left.hand!.Object.Find($"Card{value}") is { ActiveInHierarchy: true } card && card.Get<Button>() is { IsUsable: true }) App.Click(card);
    }

    /// <summary>Nothing that a battle brought is left on the screen.</summary>
    public static void AssertClean()
    {
        // Covers panels, darkness, slips, markers and the selection mode, so call it when the
        // closing animations have had their time.
        Assert.False(Panel.IsOpen || MapDarkness.Instance.IsHeldBy(Screen));
        Assert.False(Screen.slip.IsShown || Screen.retreat.slip.IsShown);
        SceneObject[] parts = [Screen.battlefieldLayer.Object, Screen.abilityInformation.Object, Screen.turnInfoPanelCombat.Object];
        Assert.DoesNotContain(parts, part => part.ActiveInHierarchy);
        Assert.False(Screen.diversionPanel.IsOpen || Screen.preperationPanel.IsOpen || Screen.resultPanel.IsOldBattleResultVisible || Screen.retreat.IsOn);
        Assert.NotEqual(GameController.SelectionMode.Combat, GameController.HexSelectionMode);
    }

    public void Dispose() => App.Dispose();
}
