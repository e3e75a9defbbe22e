using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>
/// One match: the board, the players in turn order, the decks and the managers that run it. A load or an undo replaces
/// the whole object.
/// </summary>
public partial class GameManager : IXmlSerializable
{
    public const int NUMBER_OF_COMBAT_CARDS = 42;
    // Cards are numbered from 1, promo cards last. Of each pair the first constant is the highest number with the promo cards and
    // the second one that without them. Encounter cards 37 to 41 lie in no deck, so the next one needs a deck that skips them.
    public const int NUMBER_OF_PROMO_OBJECTIVE_CARDS = 27;
    public const int NUMBER_OF_OBJECTIVE_CARDS = 23;
    public const int NUMBER_OF_PROMO_FACTORY_CARDS = 18;
    public const int NUMBER_OF_FACTORY_CARDS = 12;
    public const int NUMBER_OF_PROMO_ENCOUNTER_CARDS = 36;
    public const int NUMBER_OF_ENCOUNTER_CARDS = 28;
    public const int DEFAULT_PLAYER_CLOCK_TIME = 1800;

    /// <summary>The tutorial mission or the challenge being played; -1 for none.</summary>
    public int missionId = -1;
    public int challengeId = -1;

    public readonly GameBoard gameBoard;
    public readonly CombatManager combatManager;
    public readonly ActionManager actionManager;
    public readonly ActionLog actionLog;
    public readonly MoveManager moveManager;
    public readonly TokenManager tokenManager;

    /// <summary>The factions' texts, kept here by the game scene for its screens.</summary>
    public Dictionary<Faction, FactionBasicInfo> factionBasicInfo = [];
    public readonly ChallengesLogicStarter challengesLogicStarter = new();

    /// <summary>The players in turn order.</summary>
    public List<Player> players = [];
    public int playerCurrentId;
    /// <summary>The seat that this device plays online; -1 in a local game and on a device that plays the bots.</summary>
    public int playerId = -1;

    public readonly CardDeck<CombatCard> combatCards;
    public readonly CardDeck<CombatCard> usedCombatCards;
    public readonly CardDeck<ObjectiveCard> objectiveCards;
    public readonly CardDeck<EncounterCard> encounterCards;
    /// <summary>The factory cards on offer.</summary>
    public readonly List<FactoryCard> factoryCards = [];
    public bool promoCardsOn;

    /// <summary>The faction and player mats from which the player of a challenge chooses.</summary>
    public List<MatFaction> availableFactions = [];
    public List<MatPlayer> availableActionMats = [];

    string serializedPromoCards = "";
    int amountOfCombatCardsLeft;

    public GameManager()
    {
        gameBoard = new GameBoard(this);
        combatManager = new CombatManager(this);
        actionManager = new ActionManager(this);
        actionLog = new ActionLog(this);
        moveManager = new MoveManager(this);
        tokenManager = new TokenManager(this);
        combatCards = new CardDeck<CombatCard>(this);
        usedCombatCards = new CardDeck<CombatCard>(this);
        objectiveCards = new CardDeck<ObjectiveCard>(this);
        encounterCards = new CardDeck<EncounterCard>(this);
    }

    /// <summary>
    /// The one source of chance for shuffles, deals and bots. Nothing else draws from it. A server, which has many
    /// matches, puts each one's own here before it touches the match.
    /// </summary>
    public static Random random { get; set; } = new();

    /// <summary>The same seed and the same seats give the same match of bots.</summary>
    public static void SeedRandom(int seed) => random = new Random(seed);

    public bool EndGamePerformed { get; set; }
    /// <summary>This device only watches an online game.</summary>
    public bool SpectatorMode { get; set; }
    public bool GameFinished { get; set; }
    public bool StatsCalculated { get; set; }
    /// <summary>The match is being read: nothing is awarded, announced or refilled.</summary>
    public bool GameLoading { get; set; }
    /// <summary>The expansion is in play.</summary>
    public bool Drovenfall { get; set; }
    public bool GameStarted { get; set; }
    /// <summary>The rounds completed.</summary>
    public int TurnCount { get; set; }
    public UndoTypes UndoType { get; set; }
    /// <summary>The factory cards are open for the current player.</summary>
    public bool FactoryCardsShown { get; set; }
    public bool IsCampaign { get; set; }
    public bool IsChallenge { get; set; }
    public bool IsMultiplayer { get; set; }
    public bool IsHotSeat { get; set; }
    /// <summary>A local game of one person against bots.</summary>
    public bool IsAIHotSeat { get; set; }
    public bool IsRanked { get; set; }
    public bool IsAsynchronous { get; set; }
    public bool IsPrivate { get; set; }
    /// <summary>Other players' steps are replayed on the screen.</summary>
    public bool showEnemyActions { get; set; } = true;
    /// <summary>The document is written in the form that all devices of an online game share.</summary>
    public bool SendingToPlayer { get; set; }
    /// <summary>Whom a device without a seat writes that form for.</summary>
    public int SynchronizePlayerId { get; set; }
    /// <summary>The seat of this device is played by its bot.</summary>
    public bool TestingMode { get; set; }
    public DateTime GameStartTime { get; set; }
    public TimeSpan GameLength { get; set; }
    public StructureBonusCard? StructureBonus { get; set; }
    /// <summary>The encounter being resolved.</summary>
    public EncounterCard? LastEncounterCard { get; set; }
}
