namespace Velmor.UI;

public class PayResourceAnimation : EnemyActionAnimation
{
    public GameHex hex = null!;
    public ResourceType resourceType;
    public int amountOfResources;
}

public class ProduceResourceAnimation : EnemyActionAnimation
{
    public GameHex hex = null!;
    public ResourceType resourceType;
    public int amountOfResources;
}

public class ProduceWorkerAnimation : EnemyActionAnimation
{
    public GameHex hex = null!;
    public List<Worker> workersToAnimation = [];
}

public class BuildSpawnAnimation : EnemyActionAnimation
{
    public Faction owner;
    public GameHexPresenter hex = null!;
    public Building buildingToSpawn = null!;
}

public class SpawnMechAnimation : EnemyActionAnimation
{
    public Mech mechToSpawn = null!;
    public GameHex deployPosition = null!;
}

public class MechSkillAnimation : EnemyActionAnimation
{
    public List<Unit> allPlayerBattleUnits = [];
    public GameHex mechHex = null!;
    public int skillIndex;
    public Mech mechToDeploy = null!;
}
