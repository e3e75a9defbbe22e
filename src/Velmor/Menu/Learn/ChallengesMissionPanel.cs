/*
 * Lists the challenges, describes the chosen one and begins its match. Wins are kept in Prefs
 * under a key that ends in the id, counted from 0, while the keys of the texts count from 1.
 * LearnPage reads Selected to fill its box and calls OnStartSelectedMission for the start button.
 */
namespace Velmor.UI;

/// <summary>The challenges. Which of them were won is kept on this device.</summary>
public sealed class ChallengesMissionPanel : MissionPanel
{
    public const int ChallengeCount = 4, GoalsPerChallenge = 3;
    public const string CHALLENGE_COMPLETED = "ChallengeCompleted";

    public static bool isMissionCompleted(int id) => Prefs.GetInt(CHALLENGE_COMPLETED + id) != 0;

    /// <summary>
    /// Both numbers come in counted from 0: challenge 0 and goal 2 give
    /// "Challenges/Challenge1Goal3".
    /// </summary>
    public static string TextOfGoal(int challenge, int goal) => Texts.Get($"Challenges/Challenge{challenge + 1}Goal{goal + 1}");

    public static void MissionCompleted(int id)
    {
        Prefs.SetInt(CHALLENGE_COMPLETED + id, 1);
        Prefs.Save();
    }

    public override MissionInfo Selected => new(
        string.Format(Texts.Get("ChallengesMenu/Challenge"), Place),
        Texts.Get($"ChallengesMenu/ChallengeTitle{SelectedMission + 1}"),
        Texts.Get($"ChallengesMenu/ChallengeDescription{SelectedMission + 1}"),
        LearnPictures.OfChallenge(SelectedMission),
        [.. Enumerable.Range(0, GoalsPerChallenge).Select(goal => ("FlagFront", TextOfGoal(SelectedMission, goal)))]);

    public override void OnStartSelectedMission()
    {
        GameManager match = NewMatch();
        // The match must be set up before Open, which leads on to the scene that plays it.
        match.challengesLogicStarter.InitChallenge(match, SelectedMission, 0);
        Open();
    }

    public override bool IsCompleted(int id) => isMissionCompleted(id);
}
