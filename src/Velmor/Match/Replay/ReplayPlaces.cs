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
    /// <summary>In an order of its own: Varuza, Vuveve, Dezevez, Raruda, Rovuzu, Dudaror, Dovida.</summary>
    public List<RecruitModelPosition> bonusMarkerPositions = [];

    static readonly Faction[] order = [Faction.Varuza, Faction.Vuveve, Faction.Dezevez, Faction.Raruda, Faction.Rovuzu, Faction.Dudaror, Faction.Dovida];

    /// <summary>The recruit appears behind the home, and the gain comes down on its middle, from wherever the board is seen.</summary>
    public static RecruitBonusAnimationInfo Above(BasePositions[] homes)
    {
        var aside = new Vector3(1.54f, 1.9f, -0.1f);
        return new()
        {
            bonusMarkerPositions =
            [
                .. order.Select(faction => new RecruitModelPosition
                {
                    faction = faction,
                    topPartOfBase = VectorUtils.Vector2To3D(homes[(int)faction].baseHex) + aside,
                }),
            ],
        };
    }

    public Vector3 PositionOf(Faction faction) => bonusMarkerPositions[Math.Max(0, Array.IndexOf(order, faction))].topPartOfBase;
}
