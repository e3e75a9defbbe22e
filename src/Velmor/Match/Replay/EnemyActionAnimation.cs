namespace Velmor.UI;

/// <summary>One thing to show of another player's turn.</summary>
public class EnemyActionAnimation
{
    public EnemyActionAnimationType animationType;
    public Faction actionOwner;
    /// <summary>Names the step in the banner.</summary>
    public LogInfoType actionType;
}

public class CameraToBaseAnimation : EnemyActionAnimation
{
    public Faction faction;
}

public class CameraToHexAnimation : EnemyActionAnimation
{
    /// <summary>The board point: x and z.</summary>
    public Vector2 hex;
}

public class CameraToAllHexesAnimation : EnemyActionAnimation
{
    public Vector3 cameraPosition;
    public float cameraZoom;
    /// <summary>The board points that are to be seen.</summary>
    public Vector2[] places = [];
}

public class EndTurnAnimation : EnemyActionAnimation
{
    public Faction owner;
}
