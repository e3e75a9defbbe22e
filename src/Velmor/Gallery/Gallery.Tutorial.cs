/*
 * Opens the learning page, the end of a lesson, and each lesson and challenge in a match of its
 * own. Lessons are set up by their number and then played on by PlayUpTo, which feeds clicks until
 * the step named in detail is reached.
 */
namespace Velmor;

public static partial class Gallery
{
    static void AddTutorial()
    {
        Add("Learn", canvas =>
        {
            var template = new Template<SceneObject>(parent => LearnPage.Make(parent, () => { }));
            template.Make(PlatformCanvasScaler.FitToPhone(canvas)).SetActive(true);
        });
        AddInMatch("LessonDone", _ => LessonEnd.Template.Make(Skin.Canvas("LessonDone", CanvasOrder.Popup)).Show(3));
        for (int i = 0; i < LessonDirector.LessonCount; i++)
        {
            int mission = i;
            AddInMatch($"Lesson{i + 1}", hub => hub.StartRoutine(PlayUpTo(detail)), () => TutorialMissionSelection.SetUp(mission));
        }
        for (int i = 0; i < ChallengesMissionPanel.ChallengeCount; i++)
        {
            int challenge = i;
            AddInMatch($"Challenge{i + 1}", _ => { }, () => SetUpChallenge(challenge));
        }
    }

    static void SetUpChallenge(int id)
    {
        // The first lesson serves as the base: it is set up first, and the challenge is then
        // started on the match found in GameController.
        TutorialMissionSelection.SetUp(0);
        GameManager match = UI.GameController.GameManager;
        match.challengesLogicStarter.InitChallenge(match, id, 0);
    }

    /// <summary>Plays on to the step whose name begins like this.</summary>
    static IEnumerator PlayUpTo(string step)
    {
        const float Pause = 0.8f;
        LessonStage stage = Scenes.FindAll<LessonStage>().First();
        // With an empty detail the loop is skipped and the lesson stays at its beginning.
        while (step != "")
        {
            yield return Wait.RealSeconds(Pause);
            if (stage.Step?.Id.ToString().StartsWith(step, StringComparison.Ordinal) == true) yield break;
            // While there is nothing to click, the routine waits for another pause and looks
            // again.
            if (LessonPlayer.NextClick() is not { } point) continue;
            Input.Feed(InputEvent.Move(point));
            Input.Feed(InputEvent.Button(0, true));
            // The button is held down for two frames, so that the press is seen before the
            // release.
            yield return null;
            yield return null;
            Input.Feed(InputEvent.Button(0, false));
        }
    }
}
