using System.Xml.Serialization;

namespace Velmor.GameLogic;

/// <summary>One seat of a match, played by a person or by its bot.</summary>
public partial class Player : IXmlSerializable
{
    public const string AUTOGAIN_POWER_KEY = "AutoGainPower";
    public const string AUTOGAIN_COIN_KEY = "AutoGainCoin";
    public const string AUTOGAIN_POPULARITY_KEY = "AutoGainPopularity";
    public const string AUTOGAIN_AMMO_KEY = "AutoGainAmmo";

    public const int MaxPower = 16;
    public const int MaxPopularity = 18;
    const int NoSection = -1;
    const int CombatStarsOfMostFactions = 2;

    static readonly StarType[] starTypes = Enum.GetValues<StarType>();

    public bool IsHuman;
    public string Name = "";
    public MatFaction matFaction = null!;
    public MatPlayer matPlayer = null!;
    /// <summary>The gains that are taken in full without asking the person.</summary>
    public Dictionary<GainType, bool> automaticGain = new()
    {
        [GainType.Power] = true,
        [GainType.Coin] = true,
        [GainType.Popularity] = true,
        [GainType.CombatCard] = true,
    };
    public Character character = null!;
    /// <summary>The hand, lowest card first.</summary>
    public List<CombatCard> combatCards = [];
    public List<ObjectiveCard> objectiveCards = [];
    int power;
    int popularity;
    public OrderedDictionary<StarType, int> stars = [];
    /// <summary>In this turn the player attacked and won a battle over a hex where the defender had workers.</summary>
    public bool wonBattle;
    /// <summary>The mat section chosen in the previous turn and in this one; -1 for none.</summary>
    public int lastMatSection = NoSection;
    public int currentMatSection = NoSection;
    public bool topActionFinished;
    public bool downActionFinished;
    public bool bottomActionInProgress;
    public bool topActionInProgress;
    /// <summary>Plays the seat while no person does.</summary>
    public AiPlayer? aiPlayer;
    public AIDifficulty aiDifficulty;
    public readonly GameManager gameManager;

    public int StartedCombatsAsAnAttacker { get; set; }
    public int DistanceTravelled { get; set; }
    /// <summary>Battles won in this match, for the statistics.</summary>
    public int CombatWon { get; set; }
    public int CombatLost { get; set; }
    public int CombatPowerSpent { get; set; }
    public int CombatMaxPowerUsed { get; set; }
    public int CombatWorkersChased { get; set; }
    public int EncountersVisited { get; set; }
    public int Coins { get; set; }
    public int ObjectivesDone { get; set; }
    /// <summary>Battles won, as the match shows them on its way to the star; lessons begin with some.</summary>
    public int Victories { get; private set; }

    /// <summary>A player yet to be read from a document.</summary>
    public Player(GameManager gameManager)
    {
        this.gameManager = gameManager;
        foreach (var starType in starTypes)
            stars.Add(starType, 0);
    }

    /// <param name="gameManager">The match, whose decks deal the first cards of a local game.</param>
    /// <param name="matFaction">The faction mat.</param>
    /// <param name="matPlayer">The player mat.</param>
    /// <param name="type">0 for a person, 1 to 3 for a bot of rising level.</param>
    public Player(GameManager gameManager, MatFaction matFaction, MatPlayer matPlayer, int type) : this(gameManager)
    {
        IsHuman = type == 0;
        character = new Character(gameManager, this, 1);
        this.matFaction = matFaction;
        matFaction.MatOwner = this;
        this.matPlayer = matPlayer;
        matPlayer.SetPlayer(this);
        Power = matFaction.StartingPower;
        Popularity = matPlayer.StartingPopularity;
        Coins = matPlayer.StartingCoins;
        aiDifficulty = type is >= 1 and <= 3 ? (AIDifficulty)(type - 1) : AIDifficulty.Easy;
        if (!gameManager.IsMultiplayer)
            DrawStartingCards();
        InitCharacterPosition();
        InitWorkers();
    }

    public bool ActionInProgress => bottomActionInProgress || topActionInProgress;

    public int Power
    {
        get => power;
        set
        {
            power = Math.Clamp(value, 0, MaxPower);
            if (value >= MaxPower)
                GainStarOfTrack(StarType.Power);
        }
    }

    public int Popularity
    {
        get => popularity;
        set
        {
            popularity = Math.Clamp(value, 0, MaxPopularity);
            if (value >= MaxPopularity)
                GainStarOfTrack(StarType.Popularity);
        }
    }

    public bool PlayerMatSectionSelected() => currentMatSection != NoSection;

    /// <summary>Another player's turn begins: what was chosen and won in this one is over.</summary>
    internal void FinishTurn()
    {
        lastMatSection = currentMatSection;
        currentMatSection = NoSection;
        topActionFinished = false;
        downActionFinished = false;
        topActionInProgress = false;
        bottomActionInProgress = false;
        wonBattle = false;
    }

    public override string ToString()
    {
        var resources = string.Concat(Resources(false).Select(resource => $"{resource.Key} {resource.Value}; "));
        return $" Faction: {matFaction.faction} Power: {Power} Popularity: {Popularity} Coins: {Coins} "
            + $" Objectives done {ObjectivesDone} Victories: {Victories} Workers: {matPlayer.workers.Count}{Environment.NewLine}Resources: {resources}";
    }
}
