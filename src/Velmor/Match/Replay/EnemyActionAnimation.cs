namespace Velmor.UI;

/// <summary>One thing to show of another player's turn.</summary>
public abstract class EnemyActionAnimation(EnemyActionAnimationType animationType)
{
    public readonly EnemyActionAnimationType animationType = animationType;
    public Faction actionOwner;
    /// <summary>Names the step in the banner.</summary>
    public LogInfoType actionType;
}

public class CameraToBaseAnimation() : EnemyActionAnimation(EnemyActionAnimationType.CameraToBaseAnimation)
{
    public Faction faction;
}

public class CameraToHexAnimation() : EnemyActionAnimation(EnemyActionAnimationType.CameraToHexAnimation)
{
    /// <summary>The board point: x and z.</summary>
    public Vector2 hex;
}

public class CameraToAllHexesAnimation() : EnemyActionAnimation(EnemyActionAnimationType.CameraToAllHexes)
{
    public Vector3 cameraPosition;
    public float cameraZoom;
    /// <summary>The board points that are to be seen.</summary>
    public Vector2[] places = [];
}

public class EndTurnAnimation() : EnemyActionAnimation(EnemyActionAnimationType.EndTurnAnimation)
{
    public Faction owner;
}
