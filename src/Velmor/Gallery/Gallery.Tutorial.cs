namespace Velmor;

public static partial class Gallery
{
    static partial void AddTutorial()
    {
        Add("Learn", canvas => new Template<SceneObject>(parent => LearnPage.Make(parent, () => { })).Make(PlatformCanvasScaler.FitToPhone(canvas)).SetActive(true));
        for (int i = 0; i < CampaignPresenter.LessonCount; i++)
        {
            int mission = i;
            AddInMatch($"Lesson{i + 1}", _ => { }, () => TutorialMissionSelection.SetUp(mission));
        }
    }
}
