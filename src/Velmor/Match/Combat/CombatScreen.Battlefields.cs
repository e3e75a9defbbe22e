namespace Velmor.UI;

// The choice among the battles that wait.
public abstract partial class CombatScreen
{
    const float DarkForChoice = 0.66f;

    HexChoice? choice;
    bool battlefieldsAreShown;

    /// <summary>There is nothing to choose. Lessons wait for the click that they explain.</summary>
    bool OnlyOneBattleWaits => choice is { Hexes.Count: 1 } && !Match.IsCampaign;

    /// <summary>A battlefield or a place to retreat to is awaited.</summary>
    public bool AsksForHex => choice != null || retreat.IsOn;

    void SwitchToBattleSelectionStage()
    {
        combatPanel.SlideOut();
        LetChooseHex();
        Hub.EndTurnButtonDisable();
        Hub.endTurnHintType = GameController.EndTurnHintType.Combat;
        GameHexPresenter[] battlefields = [.. Battle.battlefields.Select(Hub.GetGameHexPresenter)];
        choice = new(GameController.SelectionMode.Combat, HexMarkers.MarkerType.Battle, battlefields, Choose);
        MapDarkness.Instance.Hold(this, battlefields, DarkForChoice);
        foreach (GameHexPresenter battlefield in battlefields) battlefieldLayer.AddHex(battlefield, Choose);
        int count = battlefields.Length;
        slip.Say(() => (Texts.Count("Battle/BattlesWait", count), Texts.Get(count == 1 ? "Battle/BeginBattle" : "Battle/ChooseBattle")));
        if (!OnlyOneBattleWaits) slip.Show();
        battlefieldsAreShown = false;
        Hub.playersFactions.UpdateStatus();   // the battle before has cost power and may have won a star
    }

    /// <summary>The battlefields are shown when the loser of the battle before has been seen to leave.</summary>
    protected override void OnFrame()
    {
        LookBack();
        if (choice == null || battlefieldsAreShown || !ShowEnemyMoves.Instance.AllAnimationsFinished()) return;
        battlefieldsAreShown = true;
        Vector2[] places = [.. choice.Hexes.Select(hex => hex.GetWorldPosition())];
        if (OnlyOneBattleWaits) Choose(choice.Hexes.First());
        // Where they are in view already, a flight would carry the signs away from under the pointer.
        else if (!CameraAim.AreInView(places, CameraControler.Instance.Serialize())) ShowEnemyMoves.Instance.LookAt(places, Near);
    }

    /// <summary>The attacker fights here first.</summary>
    public void Choose(GameHexPresenter battlefield)
    {
        if (Battle.stage != CombatStage.SelectingBattlefield || !Battle.battlefields.Contains(battlefield.GetGameHexLogic())) return;
        WorldSFXManager.PlaySound(SoundEnum.AttackBegnActionCrossClick, AudioSourceType.WorldSfx);
        OnBattleFieldSelected?.Invoke();
        CloseBattlefieldChoice();
        Battle.SelectBattlefield(battlefield.GetGameHexLogic());
        Battle.SwitchToNextStage();
    }

    void CloseBattlefieldChoice()
    {
        if (choice == null) return;
        GameHexPresenter[] battlefields = [.. choice.Hexes];
        choice.Dispose();
        choice = null;
        foreach (GameHexPresenter battlefield in battlefields) battlefield.UpdateOwnership();
        battlefieldLayer.Clear();
        slip.Hide();
        MapDarkness.Instance?.Release(this);
    }
}
