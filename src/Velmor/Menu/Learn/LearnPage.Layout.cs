namespace Velmor.UI;

public sealed partial class LearnPage
{
    const float LineHeight = 26, LineStep = 26.5f;

    static readonly string[] lessonSigns =
        ["StarUnlocked", "Move", "CombatVictory", "FactoryCard", "Produce", "Upgrade", "Mech", "Building", "Recruit", "Objective", "Coin"];

    public static SceneObject Make(SceneObject canvas, Action leave)
    {
        Page page = Skin.Page(canvas, "CampaignMenu", "MainMenu/Learn");
        page.BackButton.Click.Bind(leave);
        var learn = page.Object.Add<LearnPage>();
        learn.MakeLists(page.Sheet);
        learn.MakePicture(page.Sheet);
        SceneObject story = Skin.Parchment(page.Sheet, "Story").AtFoot(334, 328, 344, 204);
        learn.description = Skin.InkText(story, "Text", 13.5f).Fill(18, 14, 18, 16);
        learn.description.AutoSize = (9, 13.5f);
        learn.MakeGoals(page.Sheet);
        page.Offer("MainMenu/Start", learn.Start);
        page.Object.SetActive(false);
        return page.Object;
    }

    void MakeLists(SceneObject sheet)
    {
        SceneObject list = Skin.Panel(sheet, "Missions").Growing(6.5f, 53, 323, 481);
        var group = list.Add<ToggleGroup>();
        lessons = MakeList<TutorialMissionSelection>(list, "Lessons", "Missions/Lessons", 9, group, i => ($"Missions/MissionTitle{i + 1}", lessonSigns[i]), LessonDirector.LessonCount);
        challenges = MakeList<ChallengesMissionPanel>(list, "Challenges", "ChallengesMenu/Challenges", 333, group, i => ($"ChallengesMenu/ChallengeTitle{i + 1}", "FlagFront"), ChallengesMissionPanel.ChallengeCount);
        chosen = lessons;
    }

    T MakeList<T>(SceneObject parent, string name, string headingTerm, float y, ToggleGroup group, Func<int, (string Term, string Sign)> entry, int count) where T : MissionPanel, new()
    {
        SceneObject part = Skin.Group(parent, name).At(0, y, 323, 28 + count * LineStep);
        var panel = part.Add<T>();
        Label heading = Skin.Title(part, "Heading", headingTerm).At(18, 0, 130, 24);
        (heading.Size, heading.Align, heading.Wrap, heading.AutoSize) = (17, Alignment.MiddleLeft, false, (9, 17));
        panel.progress = Skin.Progress(part, "Progress");
        panel.progress.At(152, 9, 96, 8);
        panel.progressText = Skin.Text(part, "Count").At(252, 1, 54, 24);
        (panel.progressText.Font, panel.progressText.Color, panel.progressText.Align) = ("BodyBold", Palette.Faded, Alignment.MiddleRight);
        for (int i = 0; i < count; i++) AddLine(panel, i, entry(i), group);
        panel.Chosen.Bind(Show);
        return panel;
    }

    static void AddLine(MissionPanel panel, int id, (string Term, string Sign) entry, ToggleGroup group)
    {
        SceneObject line = Skin.Group(panel.Object, $"Line{id}").At(11.5f, 26 + id * LineStep, 300, LineHeight);
        line.Add<Image>().Color = Color.Clear;
        var toggle = line.Add<Toggle>();
        toggle.Mark = Skin.LitPlate(line, "Chosen");
        Skin.Picture(line, "Sign", entry.Sign).At(8, 3, 20, 20).TakesPointerHits = false;
        Label title = Skin.Text(line, "Title", entry.Term, 13).At(38, 0, 228, LineHeight);
        (title.Wrap, title.AutoSize) = (false, (8, 13));
        Image tick = Skin.Picture(line, "Done", "ToggleMark").At(272, 4, 18, 18);
        tick.TakesPointerHits = false;
        (panel.missionToggles, panel.missionTitles, panel.missionCheckmarks) = ([.. panel.missionToggles, toggle], [.. panel.missionTitles, title], [.. panel.missionCheckmarks, tick.Object]);
        toggle.Changed.Bind(on => panel.OnToggled(id, on));
        toggle.Group = group;
    }

    void MakePicture(SceneObject sheet)
    {
        picture = Skin.Painting(sheet, "Picture", shade: PaintingShade.Foot).Growing(334, 54, 618, 268);
        SceneObject pill = Skin.Pill(picture.Object, "Number").Place(default, new(96, 22), new(66, 66));
        number = Skin.Text(pill, "Text", size: 11).Fill(6, 1, 6, 1);
        (number.Font, number.Color, number.Align, number.Wrap, number.AutoSize) = ("BodyBold", Palette.Brass, Alignment.MiddleCenter, false, (7, 11));
        title = Skin.Title(picture.Object, "Title").Place(default, new(580, 42), new(308, 32));
        (title.Size, title.Color, title.Align, title.Wrap, title.AutoSize) = (32, Palette.Light, Alignment.MiddleLeft, false, (14, 32));
    }

    void MakeGoals(SceneObject sheet)
    {
        SceneObject plate = Skin.DarkPlate(sheet, "Objectives").AtFoot(684, 328, 268, 138);
        Label heading = Skin.Title(plate, "Heading", "Missions/WhatYouWillDo").At(16, 8, 236, 24);
        (heading.Size, heading.Align, heading.Wrap) = (15, Alignment.MiddleLeft, false);
        goals = [.. Enumerable.Range(0, 3).Select(i =>
        {
            Image sign = Skin.Picture(plate, $"Sign{i}").At(16, 38 + i * 31, 24, 24);
            sign.TakesPointerHits = false;
            Label text = Skin.Text(plate, $"Goal{i}", size: 12.5f).At(50, 36 + i * 31, 210, 28);
            text.AutoSize = (8, 12.5f);
            return (sign, text);
        })];
    }
}
