using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A player's faction mat: the faction with its abilities, the deployed mechs and the bonuses of the recruits.</summary>
public partial class MatFaction : IXmlSerializable
{
    const int RiverwalkSkill = 0;
    internal const int ThirdSkill = 2;
    internal const int AllMechs = 4;

    Player matOwner = null!;
    public Faction faction;

    /// <summary>The deployed mechs, in the order in which they came.</summary>
    public List<Mech> mechs = [];

    /// <summary>One flag for each of <see cref="abilities"/>; a deployed mech unlocks one.</summary>
    public bool[] SkillUnlocked = new bool[4];

    public AbilityPerk factionPerk;

    /// <summary>The mech skills. The first one is, for most factions, the terrains that a riverwalk may lead to, as flags.</summary>
    public List<AbilityPerk> abilities = [];

    int startingPower;
    int startingCombatCards;
    bool riverwalkMoveUsed;
    readonly GameManager gameManager;

    /// <summary>None for a faction without tokens.</summary>
    public TokenSupply? FactionTokens { get; private set; }

    /// <summary>The bonuses that a recruit brings along, and whether each was taken.</summary>
    public OrderedDictionary<GainType, bool> OneTimeBonuses { get; private set; } = [];

    public MatFaction(GameManager? gameManager, Faction faction)
    {
        this.gameManager = gameManager!;
        SetFaction(faction);
    }

    public MatFaction(GameManager? gameManager, Faction faction, int startingPower, int startingCombatCards, AbilityPerk factionPerk,
        IEnumerable<AbilityPerk> abilities)
    {
        this.gameManager = gameManager!;
        SetStartingParameters(faction, startingPower, startingCombatCards, factionPerk, abilities);
    }

    public Player MatOwner
    {
        get => matOwner;
        set
        {
            matOwner = value;
            FactionTokens?.SetOwner(value);
        }
    }

    public int StartingPower => startingPower;
    public int StartingCombatCards => startingCombatCards;

    public static int GetStartingPower(Faction faction) => FactionTable.Get(faction).StartingPower;

    public static int GetStartingAmmo(Faction faction) => FactionTable.Get(faction).StartingCombatCards;

    public bool OneTimeBonusUsed(GainType bonusType) => OneTimeBonuses[bonusType];

    /// <summary>A new step that gives the bonus; none for anything but the four kinds of bonus.</summary>
    public GainAction? GetOneTimeBonus(GainType bonusType)
    {
        if (GainStat.Create(bonusType, gameManager, 2, isRecruit: true) is not { } bonus)
            return null;
        bonus.SetPlayer(matOwner);
        bonus.LogInfoType = LogInfoType.Enlist;
        return bonus;
    }

    public bool CanEnlist() => OneTimeBonuses.Values.Contains(false);

    public void CheckRecruitStar()
    {
        if (!CanEnlist())
            matOwner.GainStarOnce(StarType.Recruits);
    }

    public void CheckMechStar()
    {
        if (mechs.Count >= AllMechs)
            matOwner.GainStarOnce(StarType.Mechs);
    }

    /// <summary>A deployed mech has unlocked the ability.</summary>
    public bool HasUnlocked(AbilityPerk ability) => abilities.IndexOf(ability) is >= 0 and var skill && SkillUnlocked[skill];

    /// <summary>The player may use an ability that weakens the opponent before a battle.</summary>
    public bool DiversionAbilityUnlocked() => SkillUnlocked[ThirdSkill] || HasUnlocked(AbilityPerk.Sword);

    /// <summary>The section was the last choice, and the faction has to choose another one.</summary>
    public bool DidPlayerUsedMatLastTurn(int currentMatSection, int sectionID)
        => currentMatSection == sectionID && (sectionID == MatPlayer.FactorySection || factionPerk != AbilityPerk.Relenteless);

    void SetFaction(Faction faction)
    {
        var row = FactionTable.Get(faction);
        SetStartingParameters(faction, row.StartingPower, row.StartingCombatCards, row.FactionPerk, row.Abilities);
    }

    void SetStartingParameters(Faction faction, int startingPower, int startingCombatCards, AbilityPerk factionPerk,
        IEnumerable<AbilityPerk> perks)
    {
        this.faction = faction;
        this.startingPower = startingPower;
        this.startingCombatCards = startingCombatCards;
        OneTimeBonuses = new()
        {
            [GainType.Power] = false,
            [GainType.Coin] = false,
            [GainType.Popularity] = false,
            [GainType.CombatCard] = false,
        };
        this.factionPerk = factionPerk;
        abilities.AddRange(perks);
        FactionTokens = TokenSupplyFactory.GetTokenSupply(faction, gameManager);
    }
}
