namespace Velmor.GameLogic;

public class UpgradeEnemyActionInfo : EnemyActionInfo
{
    /// <summary>The gain that grew.</summary>
    public GainType TopAction;
    /// <summary>The cost that shrank, and the resource it is paid in.</summary>
    public PayType DownAction;
    public ResourceType DownResource;
}

public class EnlistEnemyActionInfo : EnemyActionInfo
{
    /// <summary>The bottom action whose recruit was enlisted.</summary>
    public DownActionType typeOfDownAction;
    public GainType oneTimeBonus;
    public OrderedSet<GameHex> allHexes = [];
    public int resourcesToGainAmount;
}

/// <summary>A player receives the lasting bonus of a recruit.</summary>
public class EnlistBonusEnemyActionInfo : EnemyActionInfo
{
    public GainType oneTimeBonus;
}

public class BuildEnemyActionInfo : EnemyActionInfo
{
    public GameHex buildingHex = null!;
    public Building building = null!;
}

public class DeployEnemyActionInfo : EnemyActionInfo
{
    public GameHex mechHex = null!;
    public Mech mechToDeploy = null!;
    /// <summary>The skill that the mech unlocked.</summary>
    public int skillIndex;
    public List<Unit> allPlayerBattleUnits = [];
    public OrderedSet<GameHex> allHexes = [];
}

/// <summary>Coins, popularity, power or combat cards gained.</summary>
public class GainTopStatsEnemyActionInfo : EnemyActionInfo
{
    public int resourcesToGainAmount;
    public GainType gainType;
    public Faction enemyFaction;
}
