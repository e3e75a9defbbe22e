/*
 * Gives other classes public methods that raise the match's events, since C# forbids raising them
 * from outside the class. Most only pass their arguments on, and do nothing when nobody listens. A
 * few change state or decide first: OnActionSent is silent for spectators, OnGainCombatCards marks
 * the owner, and EndEncounter marks the hex. ReportLog raises no event but settles a record's
 * placement, drops or wraps it, and passes it to the action log.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>The ways in which the other classes of the rules raise the match's events.</summary>
public partial class GameManager
{
    public void OnUpdatePlayerStats() => UpdatePlayerStats?.Invoke();
    public void EndBotTurn() => BotTurnEnded?.Invoke();
    public void EndTurn() => TurnEnded?.Invoke();
    public void OnActionFinished() => ActionHasFinished?.Invoke();

    /// <summary>Whoever only watches repeats the steps of others and sends nothing.</summary>
    public void OnActionSent(Message message)
    {
        if (!SpectatorMode)
            ActionWasSent?.Invoke(message);
    }

    public void BroadcastActionInfo(string actionInfo) => ObtainActionInfo?.Invoke(actionInfo);
    /// <summary>
    /// A finished game turns a request to enable input into false, while a request to disable it
    /// passes unchanged.
    /// </summary>
    public void OnInputEnabled(bool enabled) => InputWasEnabled?.Invoke(enabled && !GameFinished);

    public void OnGainCombatCards(short amount, GainCombatCard.CombatCardGainType type)
    {
        // PlayerOwner is null in a local game, where playerId is -1, so only a device with a seat
        // online waits for cards. With an amount of 0 or an empty deck nothing is expected, yet
        // the event below is still raised. The flag comes first so that handlers already see it.
        if (PlayerOwner is { } owner && amount > 0 && CombatCardsLeft() > 0)
            owner.ExpectsCombatCards = true;
        GainedCombatCards?.Invoke(amount, type);
    }

    public void SendCards(int amount, int faction, GainCombatCard.CombatCardGainType type) => SendCombatCards?.Invoke(amount, faction, type);

    /// <summary>
    /// Raises OnEnemyUnitMoved, which ClearDelegates empties. EnemyMoveUnit raises the separate
    /// OnEnemyMoved, whose listeners stay.
    /// </summary>
    public void MoveUnit(Unit unit, OrderedDictionary<GameHex, GameHex?> possibleMoves) => OnEnemyUnitMoved?.Invoke(unit, possibleMoves);
    public void EnemyMoveUnit(MoveEnemyActionInfo actionInfo) => OnEnemyMoved?.Invoke(actionInfo);
    public void EnemyLoadResources(LoadResourcesEnemyActionInfo actionInfo) => OnEnemyLoadedResources?.Invoke(actionInfo);
    public void EnemyLoadWorker(LoadWorkerActionInfo actionInfo) => OnEnemyLoadedWorker?.Invoke(actionInfo);
    public void EnemyUnloadWorker(UnloadWorkerActionInfo actionInfo) => OnEnemyUnloadedWorker?.Invoke(actionInfo);
    public void EnemyRetreatMoveUnit(MoveRetreatEnemyActionInfo actionInfo) => OnEnemyRetreatMoved?.Invoke(actionInfo);
    public void EnemyProduceResources(ProduceEnemyActionInfo actionInfo) => OnEnemyProduced?.Invoke(actionInfo);
    public void EnemyProduceWorker(GainWorkerEnemyActionInfo actionInfo) => OnEnemyGainedWorker?.Invoke(actionInfo);
    public void EnemyProduceWorkersEnd(GainWorkersEndEnemyActionInfo actionInfo) => OnEnemyGainedWorkerEnds?.Invoke(actionInfo);
    public void EnemyUpgradeMat(UpgradeEnemyActionInfo actionInfo) => OnEnemyUpgraded?.Invoke(actionInfo);
    public void EnemyEnlist(EnlistEnemyActionInfo actionInfo) => OnEnemyRecruited?.Invoke(actionInfo);
    public void EnemyEnlistBonus(EnlistBonusEnemyActionInfo actionInfo) => OnEnemyRecruitBonusObtain?.Invoke(actionInfo);
    public void EnemysEnlistBonusEnd() => OnEnemysBonusEnd?.Invoke();
    public void EnemyBuild(BuildEnemyActionInfo actionInfo) => OnEnemyBuilded?.Invoke(actionInfo);
    public void EnemyDeploy(DeployEnemyActionInfo actionInfo) => OnEnemyDeployed?.Invoke(actionInfo);
    public void EnemyTrade(TradeEnemyActionInfo actionInfo) => OnEnemyTraded?.Invoke(actionInfo);
    public void EnemyPayResouces(EnemyPayResourceFromHexInfo actionInfo) => OnEnemyPaidResources?.Invoke(actionInfo);
    public void EnemyGainTopStat(GainTopStatsEnemyActionInfo actionInfo) => OnEnemyGainStats?.Invoke(actionInfo);

    public void SetBattlefieldEffect() => BattlefieldChoosen?.Invoke();
    public void ChangeActivePlayer(int faction) => ActivePlayerChanged?.Invoke(faction);
    /// <summary>
    /// The number of arguments selects the event: one faction raises ActivePlayerChanged, a
    /// previous and a next player raise OnSetNewActivePlayer. A listener to one hears nothing of
    /// the other.
    /// </summary>
    public void ChangeActivePlayer(int previousPlayer, int nextPlayer) => OnSetNewActivePlayer?.Invoke(previousPlayer, nextPlayer);
    public void ChangeSecondActivePlayer(int faction) => SecondActivePlayerChanged?.Invoke(faction);
    public void DisableActivePlayer(int faction) => ActivePlayerDisabled?.Invoke(faction);
    public void EnemyUsedCombatAbility(AbilityPerk ability) => CombatAbilityUsed?.Invoke(ability);

    public void EndEncounter(int x, int y)
    {
        var hex = gameBoard.hexMap[x, y];
        // With encounterUsed set CheckEncounter refuses the hex, and with encounterTaken set
        // EncounterWaits no longer reports it.
        hex.encounterTaken = hex.encounterUsed = true;
        OnEncounterEnded?.Invoke(x, y);
    }

    /// <summary>What a player at another device commits to the battle.</summary>
    public void AddPower(Player player, int power, int cardsPower, List<CombatCard> cards)
        => combatManager.AddPlayerPowerInBattle(player, new PowerSelected { selectedPower = power, cardsPower = cardsPower, selectedCards = cards });

    public void FlushPayActionLogs() => actionLog.FlushAwaitingPayActions();

    /// <summary>Hands a record to the action log once it is settled where on the player mat it belongs.</summary>
    public void ReportLog(LogInfo logInfo, bool setActionPlacement, ActionPositionType placement)
    {
        // Must come before the tests below, which read ActionPlacement. When it is skipped, the
        // record keeps the placement it came with.
        if (setActionPlacement)
            logInfo.ActionPlacement = PlacementInCurrentSection(logInfo);
        // Other means that the caller names no placement, so it cannot be used to force Other.
        // Anything else wins over the section: in section 0 the line above gives Down, but an
        // argument of Top makes it Top.
        if (placement != ActionPositionType.Other)
            logInfo.ActionPlacement = placement;
        // The card drawn with a bottom action is already told by that action's own record.
        if (logInfo is { ActionPlacement: ActionPositionType.Down, Type: LogInfoType.GainCombatCard })
            return;
        // A wrapped gain reaches the log only inside its factory record, not a second time by
        // itself.
        actionLog.LogInfoReported(IsGainOfFactoryCard(logInfo) ? WrapInFactoryAction(logInfo) : logInfo);
    }

    /// <summary>The number of the chosen section stands for one of its halves. Odd, but what the log folds into the entry depends on it.</summary>
    ActionPositionType PlacementInCurrentSection(LogInfo logInfo) => logInfo.IsEncounter
        ? ActionPositionType.Other
        : PlayerCurrent?.currentMatSection switch
        {
            0 => ActionPositionType.Down,
            1 => ActionPositionType.Top,
            2 => ActionPositionType.Other,
            _ => logInfo.ActionPlacement,
        };

    /// <summary>
    /// Looks at the section of the player named in the record, who need not be PlayerCurrent.
    /// Payments are left out and stay records of their own, and a faction that nobody plays gives
    /// null, so its record is not wrapped.
    /// </summary>
    bool IsGainOfFactoryCard(LogInfo logInfo)
        => logInfo.ActionPlacement == ActionPositionType.Top
            && logInfo is not (PayNonboardResourceLogInfo or PayResourceLogInfo)
            && GetPlayerByFaction(logInfo.PlayerAssigned)?.currentMatSection == MatPlayer.FactorySection;

    /// <summary>
    /// The gain itself is kept unchanged as the single entry of AdditionalGain, and the outer
    /// record repeats its player.
    /// </summary>
    FactoryLogInfo WrapInFactoryAction(LogInfo gain) => new(this)
    {
        PlayerAssigned = gain.PlayerAssigned,
        Type = LogInfoType.FactoryTopAction,
        ActionPlacement = ActionPositionType.Top,
        AdditionalGain = [gain],
    };
}
