namespace Velmor.UI;

/// <summary>Where the camera and the cost markers of a faction go. Board points: x and z.</summary>
public class BasePositions
{
    public Faction faction;
    public Vector2 baseHex, resourceImagePosition;
}

public class RecruitModelPosition
{
    public Faction faction;
    public Vector3 topPartOfBase;
}

/// <summary>Where the marker of a recruit's bonus appears.</summary>
public class RecruitBonusAnimationInfo
{
    public List<RecruitModelPosition> bonusMarkerPositions = [];
}
