namespace Velmor.UI;

/// <summary>Who is told of what in the match. The order in which one event is heard by several depends on the order here.</summary>
public sealed partial class GameController
{
    void FollowMatch(GameManager match)
    {
        followed = match;
        match.ObjectiveCardGetHighlighted += OnObjectiveCardHighlight;
        match.EncounterGetEnabled += OnEncounterEnabled;
        match.FactoryGetEnabled += OnFactoryEnabled;
        match.GameHasEnded += OnGameEnded;
        match.UpdatePlayerStats += OnUpdatePlayerStats;
        match.CombatCardsAmountStatus += OnNoMoreCombatCards;
        match.BotTurnEnded += ContinueBotAction;
        match.OnEnemyUnitMoved += OnEnemyUnitMove;
        if (!match.showEnemyActions) return;
        ShowEnemyMoves replay = ShowEnemyMoves.Instance;
        match.OnEnemyProduced += replay.OnEnemyProduceActionAnim;
        match.OnEnemyGainedWorker += replay.OnEnemyProduceWorkerSave;
        match.OnEnemyGainedWorkerEnds += replay.OnEnemyProduceWorkerActionAnim;
        match.OnEnemyTraded += replay.OnEnemyTradeActionAnim;
        match.OnEnemyRecruitBonusObtain += replay.OnEnemyGenerateRecruitBonusActionAnim;
        match.OnEnemysBonusEnd += replay.OnEnemysBonusesEnd;
        match.OnEnemyRecruited += replay.OnEnemyRecruitActionAnim;
        match.OnEnemyUpgraded += replay.OnEnemyUpgradeActionAnim;
        match.OnEnemyDeployed += replay.OnEnemyDeployActionAnim;
        match.OnEnemyBuilded += replay.OnEnemyBuildActionAnim;
        match.OnEnemyPaidResources += replay.OnEnemyPayResourcesFromHex;
        match.OnEnemyMoved += replay.OnEnemyUnitMoveAnim;
        match.OnEnemyLoadedResources += replay.OnEnemyLoadResourcesAnim;
        match.OnEnemyLoadedWorker += replay.OnEnemyLoadWorkerAnim;
        match.OnEnemyUnloadedWorker += replay.OnEnemyUnloadWorkerAnim;
        match.OnEnemyRetreatMoved += replay.OnEnemyRetreatUnitsMoveAnim;
        match.OnEnemyGainStats += replay.OnEnemyGainTopStatsAnim;
        followedReplay = replay;
    }

    ShowEnemyMoves? followedReplay;

    void UnfollowMatch(GameManager match)
    {
        match.ObjectiveCardGetHighlighted -= OnObjectiveCardHighlight;
        match.EncounterGetEnabled -= OnEncounterEnabled;
        match.FactoryGetEnabled -= OnFactoryEnabled;
        match.GameHasEnded -= OnGameEnded;
        match.UpdatePlayerStats -= OnUpdatePlayerStats;
        match.CombatCardsAmountStatus -= OnNoMoreCombatCards;
        match.BotTurnEnded -= ContinueBotAction;
        match.OnEnemyUnitMoved -= OnEnemyUnitMove;
        if (followedReplay is not { } replay) return;
        match.OnEnemyProduced -= replay.OnEnemyProduceActionAnim;
        match.OnEnemyGainedWorker -= replay.OnEnemyProduceWorkerSave;
        match.OnEnemyGainedWorkerEnds -= replay.OnEnemyProduceWorkerActionAnim;
        match.OnEnemyTraded -= replay.OnEnemyTradeActionAnim;
        match.OnEnemyRecruitBonusObtain -= replay.OnEnemyGenerateRecruitBonusActionAnim;
        match.OnEnemysBonusEnd -= replay.OnEnemysBonusesEnd;
        match.OnEnemyRecruited -= replay.OnEnemyRecruitActionAnim;
        match.OnEnemyUpgraded -= replay.OnEnemyUpgradeActionAnim;
        match.OnEnemyDeployed -= replay.OnEnemyDeployActionAnim;
        match.OnEnemyBuilded -= replay.OnEnemyBuildActionAnim;
        match.OnEnemyPaidResources -= replay.OnEnemyPayResourcesFromHex;
        match.OnEnemyMoved -= replay.OnEnemyUnitMoveAnim;
        match.OnEnemyLoadedResources -= replay.OnEnemyLoadResourcesAnim;
        match.OnEnemyLoadedWorker -= replay.OnEnemyLoadWorkerAnim;
        match.OnEnemyUnloadedWorker -= replay.OnEnemyUnloadWorkerAnim;
        match.OnEnemyRetreatMoved -= replay.OnEnemyRetreatUnitsMoveAnim;
        match.OnEnemyGainStats -= replay.OnEnemyGainTopStatsAnim;
        followedReplay = null;
    }

    void FollowOnlineMatch(GameManager match)
    {
        match.ActionHasFinished += OnActionFinished;
        match.InputWasEnabled += OnInputEnabled;
        match.ShowedFactoryCards += OnShowFactoryCards;
        match.CardAdded += AfterCardAdded;
        match.ShowEncounter += ShowEncounter;
        match.ChooseOption += ChooseOption;
        match.ShowedFactory += OnShowChoosenFactory;
        match.ShowedEmptyCards += OnShowEmptyCards;
        match.ShowObjective += ShowObjectiveCard;
        match.CombatAbilityUsed += CombatAbilityUsed;
        match.OnShowStats += OnShowPoints;
        match.MultiplayerGameEnded += GameEnded;
        match.GameSynchronized += AfterGameSynchronize;
        match.GameLoaded += GameLoaded;
        match.BattlefieldChoosen += ChooseFirstBattlefield;
        match.BotTurnEnded += OnTurnEnded;
        match.TurnEnded += OnTurnEnded;
        match.OnEncounterEnded += EndEncounter;
    }

    void UnfollowOnlineMatch(GameManager match)
    {
        match.ActionHasFinished -= OnActionFinished;
        match.InputWasEnabled -= OnInputEnabled;
        match.ShowedFactoryCards -= OnShowFactoryCards;
        match.CardAdded -= AfterCardAdded;
        match.ShowEncounter -= ShowEncounter;
        match.ChooseOption -= ChooseOption;
        match.ShowedFactory -= OnShowChoosenFactory;
        match.ShowedEmptyCards -= OnShowEmptyCards;
        match.ShowObjective -= ShowObjectiveCard;
        match.CombatAbilityUsed -= CombatAbilityUsed;
        match.OnShowStats -= OnShowPoints;
        match.MultiplayerGameEnded -= GameEnded;
        match.GameSynchronized -= AfterGameSynchronize;
        match.GameLoaded -= GameLoaded;
        match.BattlefieldChoosen -= ChooseFirstBattlefield;
        match.BotTurnEnded -= OnTurnEnded;
        match.TurnEnded -= OnTurnEnded;
        match.OnEncounterEnded -= EndEncounter;
    }
}
