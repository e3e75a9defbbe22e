/*
 * Ties the events of a match to their handlers in this class, in ending, in endTurn and in
 * ShowEnemyMoves. Each tie goes through Follow into the shared followed, which UnfollowMatch
 * disposes. FollowMatch begins with that disposal and then adds the general handlers and, if
 * wanted, those that replay enemy actions. FollowOnlineMatch only adds, so it has to come after
 * FollowMatch, whose disposal would otherwise take its handlers along.
 */
namespace Velmor.UI;

/// <summary>Who is told of what in the match. The order in which one event is heard by several depends on the order here.</summary>
public sealed partial class GameController
{
    /// <summary>
    /// Kept for the life of the controller and disposed at each change of match, so it has to stay
    /// usable after Dispose.
    /// </summary>
    readonly Subscriptions followed = new();

    /// <summary>
    /// An event cannot be passed as a value, so callers hand over two lambdas, one that adds and
    /// one that removes. Both close over the match given to the caller and therefore act on that
    /// one, even if GameManager has changed since. The handler travels separately so that both get
    /// the same delegate.
    /// </summary>
    void Follow<T>(Action<T> add, Action<T> remove, T handler) => followed.Follow(add, remove, handler);

    void UnfollowMatch() => followed.Dispose();

    void FollowMatch(GameManager match)
    {
        // Has to stay first: further down it would also drop the handlers just added, and without
        // it those of the previous match would remain.
        UnfollowMatch();
        // The type is written out because += and -= need the event's own delegate type, which the
        // method's name alone does not give.
        Follow<GameManager.HighlightObjectiveCard>(h => match.ObjectiveCardGetHighlighted += h,
            h => match.ObjectiveCardGetHighlighted -= h, OnObjectiveCardHighlight);
        Follow<GameManager.EnableEncounter>(h => match.EncounterGetEnabled += h, h => match.EncounterGetEnabled -= h, OnEncounterEnabled);
        Follow<GameManager.EnableFactory>(h => match.FactoryGetEnabled += h, h => match.FactoryGetEnabled -= h, OnFactoryEnabled);
        // The delegate binds to the object that ending holds now. Putting another object there
        // later would leave the old one listening until the match is followed again.
        Follow<GameManager.GameEnded>(h => match.GameHasEnded += h, h => match.GameHasEnded -= h, ending.End);
        Follow<GameManager.UpdateCurrentPlayerStats>(h => match.UpdatePlayerStats += h, h => match.UpdatePlayerStats -= h, OnUpdatePlayerStats);
        Follow<GameManager.BattleCardsStatus>(h => match.CombatCardsAmountStatus += h, h => match.CombatCardsAmountStatus -= h, OnNoMoreCombatCards);
        Follow<Action>(h => match.BotTurnEnded += h, h => match.BotTurnEnded -= h, ContinueBotAction);
        // Followed whether or not enemy actions are shown, unlike OnEnemyMoved below, which
        // belongs to the replay.
        Follow<GameManager.OnMoveUnit>(h => match.OnEnemyUnitMoved += h, h => match.OnEnemyUnitMoved -= h, OnEnemyUnitMove);
        // Whatever is added below this line is heard only when enemy actions are shown. A handler
        // that every match needs belongs above it.
        if (!match.showEnemyActions) return;
        // Read only after the check, so a match without the replay does not touch ShowEnemyMoves
        // here.
        ShowEnemyMoves replay = ShowEnemyMoves.Instance;
        Follow<GameManager.OnEnemyProduce>(h => match.OnEnemyProduced += h, h => match.OnEnemyProduced -= h, replay.OnEnemyProduceActionAnim);
        Follow<GameManager.OnEnemyGainWorker>(h => match.OnEnemyGainedWorker += h, h => match.OnEnemyGainedWorker -= h, replay.OnEnemyProduceWorkerSave);
        Follow<GameManager.OnEnemyGainWorkerEnd>(h => match.OnEnemyGainedWorkerEnds += h,
            h => match.OnEnemyGainedWorkerEnds -= h, replay.OnEnemyProduceWorkerActionAnim);
        Follow<GameManager.OnEnemyTrade>(h => match.OnEnemyTraded += h, h => match.OnEnemyTraded -= h, replay.OnEnemyTradeActionAnim);
        Follow<GameManager.OnEnemyEnlistBonus>(h => match.OnEnemyRecruitBonusObtain += h,
            h => match.OnEnemyRecruitBonusObtain -= h, replay.OnEnemyGenerateRecruitBonusActionAnim);
        Follow<GameManager.OnEnemysEnlistBonusEnd>(h => match.OnEnemysBonusEnd += h, h => match.OnEnemysBonusEnd -= h, replay.OnEnemysBonusesEnd);
        Follow<GameManager.OnEnlistRecruit>(h => match.OnEnemyRecruited += h, h => match.OnEnemyRecruited -= h, replay.OnEnemyRecruitActionAnim);
        Follow<GameManager.OnEnemyUpgrade>(h => match.OnEnemyUpgraded += h, h => match.OnEnemyUpgraded -= h, replay.OnEnemyUpgradeActionAnim);
        Follow<GameManager.OnEnemyDeploy>(h => match.OnEnemyDeployed += h, h => match.OnEnemyDeployed -= h, replay.OnEnemyDeployActionAnim);
        Follow<GameManager.OnEnemyBuild>(h => match.OnEnemyBuilded += h, h => match.OnEnemyBuilded -= h, replay.OnEnemyBuildActionAnim);
        Follow<GameManager.OnEnemyPayResources>(h => match.OnEnemyPaidResources += h, h => match.OnEnemyPaidResources -= h, replay.OnEnemyPayResourcesFromHex);
        Follow<GameManager.OnEnemyMove>(h => match.OnEnemyMoved += h, h => match.OnEnemyMoved -= h, replay.OnEnemyUnitMoveAnim);
        Follow<GameManager.OnEnemyLoadResources>(h => match.OnEnemyLoadedResources += h,
            h => match.OnEnemyLoadedResources -= h, replay.OnEnemyLoadResourcesAnim);
        Follow<GameManager.OnEnemyLoadWorker>(h => match.OnEnemyLoadedWorker += h, h => match.OnEnemyLoadedWorker -= h, replay.OnEnemyLoadWorkerAnim);
        Follow<GameManager.OnEnemyUnloadWorker>(h => match.OnEnemyUnloadedWorker += h, h => match.OnEnemyUnloadedWorker -= h, replay.OnEnemyUnloadWorkerAnim);
        Follow<GameManager.OnEnemyRetreatMove>(h => match.OnEnemyRetreatMoved += h, h => match.OnEnemyRetreatMoved -= h, replay.OnEnemyRetreatUnitsMoveAnim);
        Follow<GameManager.OnEnemyGainStatsAction>(h => match.OnEnemyGainStats += h, h => match.OnEnemyGainStats -= h, replay.OnEnemyGainTopStatsAnim);
    }

    void FollowOnlineMatch(GameManager match)
    {
        Follow<GameManager.ActionFinished>(h => match.ActionHasFinished += h, h => match.ActionHasFinished -= h, OnActionFinished);
        // Binds to the present endTurn, which must be assigned before this method runs.
        Follow<GameManager.EnableInput>(h => match.InputWasEnabled += h, h => match.InputWasEnabled -= h, endTurn.OnInputEnabled);
        Follow<GameManager.ShowFactoryCards>(h => match.ShowedFactoryCards += h, h => match.ShowedFactoryCards -= h, OnShowFactoryCards);
        Follow<GameManager.AfterCardAdded>(h => match.CardAdded += h, h => match.CardAdded -= h, AfterCardAdded);
        Follow<GameManager.OnShowEncounterCard>(h => match.ShowEncounter += h, h => match.ShowEncounter -= h, ShowEncounter);
        Follow<GameManager.OnEncounterOption>(h => match.ChooseOption += h, h => match.ChooseOption -= h, ChooseOption);
        Follow<GameManager.ShowChoosenFactory>(h => match.ShowedFactory += h, h => match.ShowedFactory -= h, OnShowChoosenFactory);
        Follow<GameManager.ShowEmptyCards>(h => match.ShowedEmptyCards += h, h => match.ShowedEmptyCards -= h, OnShowEmptyCards);
        Follow<GameManager.OnShowObjective>(h => match.ShowObjective += h, h => match.ShowObjective -= h, ShowObjectiveCard);
        Follow<GameManager.OnCombatAbilityUsed>(h => match.CombatAbilityUsed += h, h => match.CombatAbilityUsed -= h, CombatAbilityUsed);
        Follow<GameManager.ShowStats>(h => match.OnShowStats += h, h => match.OnShowStats -= h, ending.OnShowPoints);
        Follow<GameManager.OnGameEnded>(h => match.MultiplayerGameEnded += h, h => match.MultiplayerGameEnded -= h, GameEnded);
        Follow<GameManager.OnGameSynchronized>(h => match.GameSynchronized += h, h => match.GameSynchronized -= h, AfterGameSynchronize);
        Follow<GameManager.OnGameLoaded>(h => match.GameLoaded += h, h => match.GameLoaded -= h, GameLoaded);
        Follow<GameManager.OnBattlefieldChose>(h => match.BattlefieldChoosen += h, h => match.BattlefieldChoosen -= h, ChooseFirstBattlefield);
        // The second handler for BotTurnEnded. As FollowMatch ran before, ContinueBotAction is
        // called first and OnTurnEnded after it; swapping the two methods' work would reverse
        // that.
        Follow<Action>(h => match.BotTurnEnded += h, h => match.BotTurnEnded -= h, OnTurnEnded);
        // Shares its handler with the line above, so the end of a bot's turn and of any other
        // reported here are treated alike.
        Follow<Action>(h => match.TurnEnded += h, h => match.TurnEnded -= h, OnTurnEnded);
        Follow<Action<int, int>>(h => match.OnEncounterEnded += h, h => match.OnEncounterEnded -= h, EndEncounter);
    }
}
