/*
 * Lists the lessons, describes the chosen one and begins its match. Finished lessons are kept in
 * Prefs by an id counted from 0, while the texts count from 1: with SelectedMission 4 the title is
 * "Missions/MissionTitle5" and Place gives "5/11". SetUp makes the match without opening it, and
 * OnStartSelectedMission does both.
 */
namespace Velmor.UI;

/// <summary>The lessons. Which of them are finished is kept on this device.</summary>
public sealed class TutorialMissionSelection : MissionPanel
{
    public const int LessonCount = 11;
    public const string MISSION_COMPLETED = "MissionCompleted";

    /// <summary>What one does in each lesson; the texts are the MissionGoals.</summary>
    static readonly string[][] signs =
    [
        ["StarUnlocked", "Coin", "Power"], ["Move", "Worker", "Food"], ["Power", "CombatCard", "CombatVictory"], ["FactoryCard", "Move", "Encounter"],
        ["Produce", "Worker", "AnyResource"], ["Oil", "UpgradeIncrease", "UpgradeDecrease"], ["Metal", "Mech", "Move"], ["Move", "Building", "Produce"],
        ["Food", "Recruit", "Coin"], ["Objective", "Move", "StarUnlocked"], ["Coin", "Move", "Building"],
    ];

    public static bool isMissionCompleted(int id) => Prefs.GetInt(MISSION_COMPLETED + id) != 0;

    /// <summary>
    /// Saves at once, so the tick does not depend on the program being closed in good order.
    /// LearnPage counts these marks for the progress on the menu's button.
    /// </summary>
    public static void MissionCompleted(int id)
    {
        AchievementManager.UpdateAchievementTutorial();
        Prefs.SetInt(MISSION_COMPLETED + id, 1);
        Prefs.Save();
    }

    /// <summary>Makes the match of a lesson.</summary>
    public static void SetUp(int id, int campaign = 0) => NewMatch().InitCampaign(id, campaign);

    /// <summary>
    /// Read anew at each call, so a change of language shows as soon as the page asks again. Signs
    /// and goals are paired up to the shorter of the two, so the text needs three parts for the
    /// box's three rows.
    /// </summary>
    public override MissionInfo Selected => new(
        string.Format(Texts.Get("Missions/Lesson"), Place),
        Texts.Get($"Missions/MissionTitle{SelectedMission + 1}"),
        Texts.Get($"Missions/MissionDescription{SelectedMission + 1}"),
        LearnPictures.OfMission(SelectedMission),
        MissionInfo.GoalsOf($"Missions/MissionGoals{SelectedMission + 1}", signs[SelectedMission]));

    public override void OnStartSelectedMission()
    {
        SetUp(SelectedMission);
        Open();
    }

    public override bool IsCompleted(int id) => isMissionCompleted(id);
}
