namespace Velmor.GameLogic;

/// <summary>Where on the player mat a logged step belongs.</summary>
public enum ActionPositionType
{
    /// <summary>Encounters, faction tokens, passed coins and whatever belongs to neither half of a mat section.</summary>
    Other = 0,
    BuildingBonus = 1,
    OngoingRecruitBonus = 2,
    Top = 3,
    Down = 4,
    Combat = 5,
}
