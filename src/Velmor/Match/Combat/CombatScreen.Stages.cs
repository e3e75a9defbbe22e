using Velmor.Analytics;

namespace Velmor.UI;

// What each stage shows.
public abstract partial class CombatScreen
{
    const float DarkForBattle = 0.55f, Near = 0.1f;

    /// <summary>What comes as soon as the next person has taken the device.</summary>
    Action? afterHandOver;
    /// <summary>What was shown last. The end of a camera flight or a replay may tell it once more.</summary>
    (CombatStage, Player?) step;

    /// <summary>Whoever plays at this device; with two of them, the one who has it.</summary>
    Player Viewer
    {
        get
        {
            Player? own = Match.IsMultiplayer
                ? Match.PlayerOwner
                : Array.Find([Battle.attacker!, Battle.defender!], static fighter => fighter.IsHuman && Hub.device.IsWith(fighter));
            if (own is { IsHuman: true } && Battle.IsPlayerInCombat(own)) return own;
            return Battle is { attacker.IsHuman: false, defender: { IsHuman: true } defender } ? defender : Battle.attacker!;
        }
    }

    /// <summary>Others may have gone on with the battle, such as a clock that ran out or a message.</summary>
    void PutAwayWhatIsOver(CombatStage stage)
    {
        Player? actor = Battle.actualPlayer;
        if (afterHandOver != null && step != (stage, actor))
        {
            afterHandOver = null;
            turnInfoPanelCombat.DisableEnemyActionInfo();
        }
        step = (stage, actor);
        if (stage != CombatStage.SelectingBattlefield) CloseBattlefieldChoice();
        if (stage != CombatStage.Diversion || !diversionPanel.Asks(actor!)) diversionPanel.Close();
        if (preperationPanel.Asked is { } asked && (stage != CombatStage.Preparation || Battle.IsPowerSet(asked))) preperationPanel.ClosePanel();
        if (stage != CombatStage.EndingTheBattle)
        {
            selection = null;
            retreat.Stop();
        }
        if (!Match.IsMultiplayer && stage != CombatStage.DeterminatingTheWinner) resultPanel.ClosePanel();
    }

    void ChangeLayoutNextStage(CombatStage stage)
    {
        // Online the battle goes on while everybody still looks at the result; only the next fight ends that.
        if (resultPanel.IsOldBattleResultVisible && stage is CombatStage.SelectingBattlefield or CombatStage.EndingTheBattle) return;
        if (afterHandOver != null) return;
        Player actor = Battle.actualPlayer!;
        if (!actor.IsHuman)
        {
            if (stage != CombatStage.DeterminatingTheWinner) return;
            if (Battle.GetEnemyOf(actor) is { IsHuman: true }) ShowBattleResult();
            else
            {
                EnqueueBattleResult();
                if (Match.IsMultiplayer) Battle.SwitchToNextStage();   // nobody has to accept it, and the bots' answers are on their way
            }
            return;
        }
        if (!Match.IsMultiplayer) Hub.turnInfoPanel.DeactivateTurnInfoPanel();
        switch (stage)
        {
            case CombatStage.SelectingBattlefield:
                if (choice == null) HandTo(actor, SwitchToBattleSelectionStage);
                break;
            case CombatStage.Diversion:
                if (!diversionPanel.IsOpen) HandTo(actor, ChangeLayoutToDiversion);
                break;
            case CombatStage.Preparation:
                Player fighter = Match.IsMultiplayer ? Match.PlayerOwner! : actor;
                if (preperationPanel.Asked != fighter) HandTo(fighter, () => ChangeLayoutToPreperation(fighter));
                break;
            case CombatStage.DeterminatingTheWinner:
                ShowBattleResult();
                break;
            case CombatStage.EndingTheBattle:
                ChangeLayoutToResolvingCombatStage(actor);
                break;
        }
    }

    /// <summary>Where several people play at one device, the next one takes it first, so that nobody sees another's cards or choice.</summary>
    void HandTo(Player player, Action then)
    {
        if (Hub.device.IsWith(player))
        {
            then();
            return;
        }
        combatPanel.Close();   // at once: it shows what the other one has chosen
        bool isNews = player == Battle.defender && Battle.stage != CombatStage.EndingTheBattle;
        turnInfoPanelCombat.ActivateTurnInfoPanelCombat(player, isNews ? "Battle/YouAreAttacked" : "");
        afterHandOver = then;
    }

    void OnDeviceTaken()
    {
        Action? next = afterHandOver;
        afterHandOver = null;
        next?.Invoke();
    }

    /// <summary>The frame takes the place of everything else; only the battlefield stays lit.</summary>
    void ClearTable()
    {
        GameHexPresenter battlefield = Hub.GetGameHexPresenter(Battle.selectedBattlefield!);
        ShowTable(false);
        battlefieldLayer.Clear();
        MapDarkness.Instance.Hold(this, [battlefield], DarkForBattle);
        if (combatPanel.IsOpen) return;
        combatPanel.SlideIn();   // first, because the camera looks beside it
        ShowEnemyMoves.Instance.LookAt([battlefield.GetWorldPosition()], Near);
    }

    /// <summary>The medal of the frame.</summary>
    protected virtual void OnMapClicked() => ZoomToBattlefield();

    /// <summary>The player asks for this flight.</summary>
    protected void ZoomToBattlefield()
    {
        if (Battle.selectedBattlefield is { } battlefield)
            ShowEnemyMoves.Instance.Fly(CameraAim.At([Hub.GetGameHexPresenter(battlefield).GetWorldPosition()], Near));
    }

    void ChangeLayoutToDiversion()
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.combat_diversion_panel, Contexts.ingame);
        resultPanel.ClosePanel();
        ClearTable();
        diversionPanel.ChangeLayoutForPlayer(Battle.actualPlayer!, Battle.selectedBattlefield!);
        ShowInfoAboutUsedCombatAbility();
    }

    void ChangeLayoutToPreperation(Player fighter)
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.combat_preparation_panel, Contexts.ingame);
        resultPanel.ClosePanel();
        ClearTable();
        preperationPanel.ChangeLayoutForPreparation(fighter);
        ShowInfoAboutUsedCombatAbility();
    }

    void ShowBattleResult()
    {
        if (!Match.IsMultiplayer && resultPanel.IsOldBattleResultVisible) return;
        OpenBattleResult();
        if (Match.IsMultiplayer) Battle.SwitchToNextStage();
    }

    void OpenBattleResult()
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.combat_result_panel, Contexts.ingame);
        abilityInformation.Hide();
        resultPanel.ClosePanel();
        ClearTable();
        resultPanel.ChangeLayout(Battle.selectedBattlefield!, Battle.attackerIsWinner, Battle.attacker!, Battle.defender!, Battle.usedPower, Viewer);
    }

    void GoOnAfterResult()
    {
        if (!Match.IsMultiplayer)
        {
            Battle.SwitchToNextStage();
            return;
        }
        // The others have gone on. What they left to this device comes now.
        if (Battle.stage == CombatStage.CombatResovled) EndBattles();
        else
        {
            combatPanel.SlideOut();
            ChangeLayout(Battle.stage);
        }
    }

    void EnqueueBattleResult()
    {
        var usedPower = new Dictionary<Player, PowerSelected>(Battle.usedPower);
        battleResultQueue.Enqueue(new(Battle.selectedBattlefield!, Battle.attacker!, Battle.defender!, Battle.attackerIsWinner, usedPower));
        if (Match is { IsCampaign: true, missionId: 2 }) OnBattleEnd?.Invoke(Battle.attackerIsWinner, Battle.attacker!, Battle.defender!);
    }
}
