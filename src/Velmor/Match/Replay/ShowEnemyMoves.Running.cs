namespace Velmor.UI;

/// <summary>Takes the steps from the queue, and ends the replay when there are none left.</summary>
public partial class ShowEnemyMoves
{
    /// <summary>Game time after which a step that never ended is given up.</summary>
    const float LongestStep = 8;

    int animationFailsafeQueueSize;
    double animationFailsafeTimestamp;

    EnemyActionAnimation? running;
    public bool StepNeedsMoreThanAFlight =>
        animationInProgress && running is not (null or CameraToBaseAnimation or CameraToHexAnimation or CameraToAllHexesAnimation);

    public void GetNextAnimation()
    {
        if (animationInProgress) return;
        if (enemyActionAnimations.Count == 0)
        {
            EndReplay();
            return;
        }
        isReplaying = true;
        // Who only watches looks around at any time.
        if (OptionsManager.IsCameraAnimationsActive && Match.GetPlayersWithoutAICount() > 0) Hub.cameraControler.Hold(this, canBeTurned: true);
        CameraMovementEffects.Instance.presenationFinished = false;
        EnemyActionAnimation step = enemyActionAnimations.Dequeue();
        if (!OptionsManager.IsCameraAnimationsActive && step is CameraToHexAnimation or CameraToAllHexesAnimation
            && enemyActionAnimations.TryDequeue(out EnemyActionAnimation? shown)) step = shown;
        running = step;
        Announce(step);
        ActionAnimationInterpreter(step);
    }

    /// <summary>The last thing that a step does, wherever on the board it is shown.</summary>
    public void EndStep()
    {
        running = null;
        animationInProgress = false;
        GetNextAnimation();
    }

    /// <summary>Tells who acts and what is done.</summary>
    void Announce(EnemyActionAnimation step)
    {
        bool isShown = PlatformManager.IsMobile ? step.actionType != LogInfoType.TurnStarts : Match.GetPlayerByFaction(step.actionOwner) is { IsHuman: false };
        if (!isShown || step is EndTurnAnimation) return;
        Banner.EnableEnemyActionInfo(step.actionOwner);
        EnableAnimationVignette();
        Banner.SetInfoText(() => GetActionNameText(step.actionType));
        Banner.SetInfoSign(ActionSigns.Of(step.actionType));
    }

    /// <summary>Also reached at the end of a camera flight that no replay asked for; then there is nothing to close.</summary>
    void EndReplay()
    {
        bool wasReplaying = isReplaying;
        isReplaying = false;
        EnemyActionAnimation? last = lastAnimation;
        lastAnimation = null;
        if (wasReplaying)
        {
            CleanSkippedHexesUpdateBool();
            PutPiecesInPlace();
            Hub.gameBoardPresenter.UpdateTokens();
            Hub.ShowWhatOthersHave();
            // Whoever is next takes the banner over.
            if (!NextTurnFollows || Match.GameFinished) ResetBanners(last);
        }
        GiveCameraBack();
        ReattachDelegates();
        if (wasReplaying && NextTurnFollows) Hub.GetNextPlayerAfterEnemyAnimation();
    }

    static void ResetBanners(EnemyActionAnimation? last)
    {
        if (Match.IsMultiplayer ? !Match.SpectatorMode && Match.PlayerCurrent == Match.PlayerOwner : Match.PlayerCurrent is { IsHuman: true })
        {
            if (Banner.IsHandingOver) return;   // until somebody takes the device
            // Others also act inside a person's turn, in battles: then nobody has to be told that it is on.
            if (Match.PlayerCurrent!.PlayerMatSectionSelected() && !(Banner.IsDue && Hub.device.IsAwaited)) Banner.DeactivateTurnInfoPanel();
            else if (Banner.IsDue) Hub.ShowTurnInfo();
            else if (!Banner.WaitsForKey) Banner.DisableEnemyActionInfo();
            return;
        }
        if (PlatformManager.IsMobile)
        {
            if (last?.actionType != LogInfoType.TurnStarts) Banner.DisableEnemyActionInfo();
            Faction current = Match.PlayerCurrent!.matFaction.faction;
            if (Match.IsMultiplayer && (last?.actionOwner ?? current) != current) Banner.ActivateTurnInfoPanel();
            return;
        }
        Banner.DisableEnemyActionInfo();
        if (!Match.IsCampaign) Banner.ActivateTurnInfoPanel();
    }

    void GiveCameraBack()
    {
        animationInProgress = false;
        CameraMovementEffects.Instance.presenationFinished = true;
        Hub.cameraControler.Release(this);
    }

    /// <summary>After a bot's turn. A battle with a person comes first: the bot goes on when it is over.</summary>
    static bool NextTurnFollows =>
        Match is { IsMultiplayer: false, PlayerCurrent.IsHuman: false } && !(BattleIsOpen && Match.combatManager.defender is { IsHuman: true });

    /// <summary>Also when an ability has just brought the sixth star: the match ends behind the battle.</summary>
    static bool BattleIsOpen => Match.combatManager.battlefields.Count > 0;

    /// <summary>While a bot plays, battles and the end of the match are not shown at once. Now they may be.</summary>
    public void ReattachDelegates()
    {
        if (Match.IsMultiplayer) return;
        CombatManager battles = Match.combatManager;
        Hub.Combat.AddDelegate();
        if (battles.CombatAlreadyStarted()) Hub.Combat.ChangeLayout(battles.stage);
        if (Hub.endGameSequencePresenter.playedSequence) return;
        Hub.AddGameEndedListerner();
        if (Match.GameFinished && !BattleIsOpen) Hub.GameEnded();
    }

    void NoteProgress()
    {
        animationFailsafeQueueSize = animationInProgress ? enemyActionAnimations.Count : 0;
        animationFailsafeTimestamp = Clock.Time;
    }

    void EndFrozenStep()
    {
        if (!animationInProgress || enemyActionAnimations.Count != animationFailsafeQueueSize)
        {
            NoteProgress();
            return;
        }
        if (Clock.Time - animationFailsafeTimestamp <= LongestStep) return;
        NoteProgress();
        Log.Warning("Animation freeze failsafe activated ");
        Log.Error($"The replay stood still at {running?.GetType().Name ?? "a flight"}");
        walking.Clear();
        ClearAnimationReportCounters();
        EndStep();
    }

    /// <summary>What the banner says about a step.</summary>
    public string GetActionNameText(LogInfoType type)
    {
        string? term = type switch
        {
            LogInfoType.GainCoin => "PlayerMat/GainCoin",
            LogInfoType.GainPopularity => "PlayerMat/GainPopularity",
            LogInfoType.GainPower => "PlayerMat/GainPower",
            LogInfoType.GainCombatCard => "Tooltip/AmmoBasic",
            LogInfoType.RecruitBonus => "PlayerMat/RecruitBonus",
            LogInfoType.Move => "PlayerMat/Move",
            LogInfoType.MoveCoins => "PlayerMat/MoveCoins",
            LogInfoType.TradeResources => "PlayerMat/TradeResources",
            LogInfoType.TradePopularity => "PlayerMat/TradePopularity",
            LogInfoType.BolsterPower => "PlayerMat/BolsterPower",
            LogInfoType.BolsterCombatCard => "PlayerMat/BolsterAmmo",
            LogInfoType.Produce => "PlayerMat/Produce",
            LogInfoType.Upgrade => "PlayerMat/Upgrade",
            LogInfoType.Deploy => "PlayerMat/Deploy",
            LogInfoType.Build => "PlayerMat/Build",
            LogInfoType.Enlist => "PlayerMat/Enlist",
            LogInfoType.RetreatMove => "PlayerMat/Retreat",
            LogInfoType.FactoryTopAction => "PlayerMat/FactoryAction",
            LogInfoType.GainWorker => "PlayerMat/GainWorker",
            LogInfoType.Bolster => "PlayerMat/Bolster",
            LogInfoType.Trade => "PlayerMat/Trade",
            LogInfoType.Encounter => "Encounters/Encounter",
            _ => null,
        };
        return term == null ? $"{type}" : Texts.Get(term);
    }
}
