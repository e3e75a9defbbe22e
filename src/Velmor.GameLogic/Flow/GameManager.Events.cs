/*
 * Declares the events through which the match reports to its listeners, the delegate types that
 * shape them, and the method that drops part of the subscriptions. C# lets only the declaring
 * class raise an event, so other classes go through public methods such as OnUpdatePlayerStats,
 * and the flow methods of GameManager raise others directly. Handlers run synchronously inside the
 * raising call, so the rules go on only when the last one returns, and an exception in one reaches
 * the caller. InitMap calls ClearDelegates first, so a listener that is dropped there has to
 * subscribe after Init or InitMultiplayer has run.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>What the match tells everything outside the rules.</summary>
public partial class GameManager
{
    /// <summary>
    /// Delegate types with the same parameters are still distinct in C#. A method can be attached
    /// to an event of either type, but a stored delegate of one type cannot be assigned to the
    /// other, so merging two of them touches code that holds such variables.
    /// </summary>
    public delegate void UpdateCurrentPlayerStats();
    public delegate void HighlightObjectiveCard(int index, bool focus);
    public delegate void EnableEncounter();
    public delegate void EnableFactory();
    public delegate void GameEnded();
    public delegate void BattleCardsStatus(int numberOfCards);
    public delegate void ActionExecuted(string actionInfo);
    public delegate void ActionFinished();
    public delegate void MessageSend(Message message);
    public delegate void GainCombatCards(short amount, GainCombatCard.CombatCardGainType type);
    public delegate void EnableInput(bool enable);
    public delegate void GainFactoryCards();
    public delegate void ShowFactoryCards();
    public delegate void ShowEmptyCards(int amount);
    public delegate void OnChooseCard(int index);
    public delegate void ShowChoosenFactory(int cardIndex, int positionIndex);
    public delegate void AfterCardAdded();
    public delegate void OnEncounterButton();
    public delegate void OnShowEncounterCard();
    public delegate void OnEncounterOption(int index);
    public delegate void OnEncounterClosed();
    public delegate void OnShowObjective(ObjectiveCard objectiveCard, Player player);
    public delegate void ShowStats(List<PlayerEndGameStats> stats);
    public delegate void OnMoveUnit(Unit unit, OrderedDictionary<GameHex, GameHex?> possibleMoves);
    public delegate void OnEnemyMove(MoveEnemyActionInfo actionInfo);
    public delegate void OnEnemyLoadResources(LoadResourcesEnemyActionInfo actionInfo);
    public delegate void OnEnemyLoadWorker(LoadWorkerActionInfo actionInfo);
    public delegate void OnEnemyUnloadWorker(UnloadWorkerActionInfo actionInfo);
    public delegate void OnEnemyRetreatMove(MoveRetreatEnemyActionInfo actionInfo);
    public delegate void OnEnemyProduce(ProduceEnemyActionInfo actionInfo);
    public delegate void OnEnemyGainWorker(GainWorkerEnemyActionInfo actionInfo);
    public delegate void OnEnemyGainWorkerEnd(GainWorkersEndEnemyActionInfo actionInfo);
    public delegate void OnEnemyUpgrade(UpgradeEnemyActionInfo actionInfo);
    public delegate void OnEnlistRecruit(EnlistEnemyActionInfo actionInfo);
    public delegate void OnEnemyEnlistBonus(EnlistBonusEnemyActionInfo actionInfo);
    public delegate void OnEnemysEnlistBonusEnd();
    public delegate void OnEnemyBuild(BuildEnemyActionInfo actionInfo);
    public delegate void OnEnemyDeploy(DeployEnemyActionInfo actionInfo);
    public delegate void OnEnemyTrade(TradeEnemyActionInfo actionInfo);
    public delegate void OnEnemyPayResources(EnemyPayResourceFromHexInfo actionInfo);
    public delegate void OnEnemyGainStatsAction(GainTopStatsEnemyActionInfo actionInfo);
    public delegate void OnGameEnded();
    public delegate void OnGameSynchronized();
    public delegate void OnGameLoaded();
    public delegate void OnBattlefieldChose();
    public delegate void OnNextTurn();
    public delegate void OnChangeSecondActivePlayer(int faction);
    public delegate void OnDisableActivePlayer(int faction);
    public delegate void OnBotGainCombatCards(int amount, int faction, GainCombatCard.CombatCardGainType type);
    public delegate void OnCombatAbilityUsed(AbilityPerk ability);

    public event UpdateCurrentPlayerStats? UpdatePlayerStats;
    public event HighlightObjectiveCard? ObjectiveCardGetHighlighted;
    public event EnableEncounter? EncounterGetEnabled;
    /// <summary>
    /// CheckFactory raises this when its trigger argument is true, after setting FactoryCardsShown.
    /// That flag makes further calls return false, so one offer is announced once, until
    /// AddFactoryCard or InitMap resets it.
    /// </summary>
    public event EnableFactory? FactoryGetEnabled;
    /// <summary>
    /// EndGame raises this in a local game, and online when MultiplayerGameEnded has no listener.
    /// </summary>
    public event GameEnded? GameHasEnded;
    public event BattleCardsStatus? CombatCardsAmountStatus;
    public event ActionExecuted? ObtainActionInfo;
    public event Action? BotTurnEnded;
    public event Action? TurnEnded;
    public event ActionFinished? ActionHasFinished;
    /// <summary>A message for the devices of the other players; in a local game nobody listens.</summary>
    public event MessageSend? ActionWasSent;
    public event GainCombatCards? GainedCombatCards;
    public event EnableInput? InputWasEnabled;
    public event GainFactoryCards? GainedFactoryCards;
    /// <summary>
    /// Carries no cards: OnShowFactoryCards has already replaced the contents of factoryCards, so a
    /// handler reads the new offer through GetFactoryCards.
    /// </summary>
    public event ShowFactoryCards? ShowedFactoryCards;
    public event ShowEmptyCards? ShowedEmptyCards;
    public event OnChooseCard? CardChoosen;
    /// <summary>
    /// Raised for a card taken at another device, and only where this device has a seat that is not
    /// the current player's or is in spectator mode. CardAdded comes earlier in the same call, when
    /// the card is already on the player's mat.
    /// </summary>
    public event ShowChoosenFactory? ShowedFactory;
    public event AfterCardAdded? CardAdded;
    public event OnEncounterButton? EncounterButtonClicked;
    /// <summary>
    /// LastEncounterCard and its player are set before this is raised, so a handler can take the
    /// card from there.
    /// </summary>
    public event OnShowEncounterCard? ShowEncounter;
    public event OnEncounterOption? ChooseOption;
    /// <summary>
    /// Comes last in ClearLastEncounterCard, when LastEncounterCard is already null and the hex is
    /// marked as taken. A handler that needs the card must have kept it from before.
    /// </summary>
    public event OnEncounterClosed? EncounterClosed;
    public event OnShowObjective? ShowObjective;
    public event ShowStats? OnShowStats;
    public event OnMoveUnit? OnEnemyUnitMoved;
    public event OnEnemyMove? OnEnemyMoved;
    public event OnEnemyLoadResources? OnEnemyLoadedResources;
    public event OnEnemyLoadWorker? OnEnemyLoadedWorker;
    public event OnEnemyUnloadWorker? OnEnemyUnloadedWorker;
    public event OnEnemyRetreatMove? OnEnemyRetreatMoved;
    public event OnEnemyProduce? OnEnemyProduced;
    public event OnEnemyGainWorker? OnEnemyGainedWorker;
    public event OnEnemyGainWorkerEnd? OnEnemyGainedWorkerEnds;
    public event OnEnemyUpgrade? OnEnemyUpgraded;
    public event OnEnlistRecruit? OnEnemyRecruited;
    public event OnEnemyEnlistBonus? OnEnemyRecruitBonusObtain;
    public event OnEnemysEnlistBonusEnd? OnEnemysBonusEnd;
    public event OnEnemyBuild? OnEnemyBuilded;
    public event OnEnemyDeploy? OnEnemyDeployed;
    public event OnEnemyTrade? OnEnemyTraded;
    public event OnEnemyPayResources? OnEnemyPaidResources;
    public event OnEnemyGainStatsAction? OnEnemyGainStats;
    /// <summary>
    /// EndGame raises this instead of GameHasEnded when IsMultiplayer is true. It returns early if
    /// GameHasEnded has no listener, so an online listener is reached only when both events are
    /// subscribed.
    /// </summary>
    public event OnGameEnded? MultiplayerGameEnded;
    /// <summary>
    /// SynchronizeGame raises this only with at least two players, but sets GameStarted to true
    /// either way.
    /// </summary>
    public event OnGameSynchronized? GameSynchronized;
    public event OnGameLoaded? GameLoaded;
    public event OnBattlefieldChose? BattlefieldChoosen;
    public event OnNextTurn? ChangeTurn;
    public event OnChangeSecondActivePlayer? SecondActivePlayerChanged;
    public event OnDisableActivePlayer? ActivePlayerDisabled;
    public event OnBotGainCombatCards? SendCombatCards;
    public event OnCombatAbilityUsed? CombatAbilityUsed;
    /// <summary>
    /// The two numbers are the hex's x and y on the board, as EndEncounter received them. The hex
    /// is marked before the event goes out.
    /// </summary>
    public event Action<int, int>? OnEncounterEnded;
    public event Action<int>? ActivePlayerChanged;
    public event Action<int, int>? OnSetNewActivePlayer;

    /// <summary>
    /// Forgets the listeners of a match that is set up anew. The others stay: they are subscribed once for the life of
    /// the object, like the online game's sending.
    /// </summary>
    public void ClearDelegates()
    {
        // Assigning null removes the whole subscriber list at once. An event missing from this
        // list, such as TurnEnded, EncounterClosed, OnEnemyMoved or GameLoaded, keeps its
        // listeners, and a handler added to it again for each match would run twice in the second
        // one. A new event therefore has to be listed here if its listeners subscribe per match.
        ObjectiveCardGetHighlighted = null;
        EncounterGetEnabled = null;
        FactoryGetEnabled = null;
        GameHasEnded = null;
        BotTurnEnded = null;
        ActionHasFinished = null;
        GainedCombatCards = null;
        GainedFactoryCards = null;
        ShowedFactoryCards = null;
        ShowedEmptyCards = null;
        CardChoosen = null;
        ShowedFactory = null;
        CardAdded = null;
        EncounterButtonClicked = null;
        ShowEncounter = null;
        ChooseOption = null;
        ShowObjective = null;
        OnEnemyUnitMoved = null;
        OnEnemyProduced = null;
        OnEnemyUpgraded = null;
        OnEnemyRecruited = null;
        OnEnemyRecruitBonusObtain = null;
        OnEnemyBuilded = null;
        OnEnemyDeployed = null;
        OnEnemyTraded = null;
        OnEnemyPaidResources = null;
        OnEnemyGainStats = null;
        MultiplayerGameEnded = null;
        GameSynchronized = null;
        ChangeTurn = null;
        // Init sets IsMultiplayer to false before it calls InitMap, so a local game starts without
        // a sender left over from earlier.
        if (!IsMultiplayer)
            ActionWasSent = null;
    }
}
