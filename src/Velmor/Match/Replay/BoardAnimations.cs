/*
 * Carries the data of replay steps in which something is paid, produced, built, deployed or
 * unlocked on the board. ActionAnimationInterpreter picks the method by class and reads the
 * fields, so those declared with null! must be filled before a step reaches it.
 */
namespace Velmor.UI;

public class PayResourceAnimation() : EnemyActionAnimation(EnemyActionAnimationType.PayResourcesAnimation)
{
    public GameHex hex = null!;
    public ResourceType resourceType;
    public int amountOfResources;
}

public class ProduceResourceAnimation() : EnemyActionAnimation(EnemyActionAnimationType.ProduceResourceAnimation)
{
    public GameHex hex = null!;
    public ResourceType resourceType;
    /// <summary>
    /// The number of pieces to be seen. The hex is asked for one more: 3 for a value of 2.
    /// </summary>
    public int amountOfResources;
}

public class ProduceWorkerAnimation() : EnemyActionAnimation(EnemyActionAnimationType.ProduceWorkerAnimation)
{
    public GameHex hex = null!;
    /// <summary>
    /// Workers without a piece on the board are passed over; if none has one, the step ends at
    /// once.
    /// </summary>
    public List<Worker> workersToAnimation = [];
}

public class BuildSpawnAnimation() : EnemyActionAnimation(EnemyActionAnimationType.SpawnBuildingAnimation)
{
    public Faction owner;
    public GameHexPresenter hex = null!;
    public Building buildingToSpawn = null!;
}

public class SpawnMechAnimation() : EnemyActionAnimation(EnemyActionAnimationType.SpawnMechAnimation)
{
    public Mech mechToSpawn = null!;
    public GameHex deployPosition = null!;
}

public class MechSkillAnimation() : EnemyActionAnimation(EnemyActionAnimationType.MechSkillAnimation)
{
    public List<Unit> allPlayerBattleUnits = [];
    /// <summary>
    /// Gives the position only when the mech has no piece on the board.
    /// </summary>
    public GameHex mechHex = null!;
    public int skillIndex;
    public Mech mechToDeploy = null!;
}
