/*
 * Builds the page of lessons and challenges, as two lists on the desktop and as one row of plates
 * on phones. Both ways make the two panels, let Fill add the entries through AddLine or AddPlate,
 * add headings with progress, and then make the box that describes the chosen entry. Choosing an
 * entry raises the panel's Chosen event, which Fill binds to Show in the other half of the class.
 * The headings and the box must be there before the page is enabled, since OnEnabled writes to
 * them.
 */
namespace Velmor.UI;

public sealed partial class LearnPage
{
    /// <summary>
    /// Fill takes the sign of lesson i from here, so there must be at least as many as LessonCount,
    /// in the order of the lessons.
    /// </summary>
    static readonly string[] lessonSigns =
        ["StarUnlocked", "Move", "CombatVictory", "FactoryCard", "Produce", "Upgrade", "Mech", "Building", "Recruit", "Objective", "Coin"];

    public static SceneObject Make(SceneObject canvas, Action leave)
    {
        Page page = Skin.Page(canvas, "CampaignMenu", "MainMenu/Learn");
        page.BackButton.Click.Bind(leave);
        var learn = page.Object.Add<LearnPage>();
        if (PlatformManager.IsMobile) learn.MakeStrips(page.Sheet);
        else learn.MakeLists(page.Sheet);
        // OnEnabled shows whatever list is Chosen, so one has to be set before the page is first
        // switched on.
        learn.Chosen = learn.lessons;
        page.Offer("MainMenu/Start", learn.Start);
        Button rulebook = Skin.SignButton(page.Sheet, "Rulebook", "Options/Rulebook", "Book", 16);
        rulebook.Click.Bind(OptionsManager.OpenRulebook);
        if (PlatformManager.IsMobile) rulebook.AtFoot(532, 484, 136, 36);   // the heads of the rows are above
        else rulebook.At(812, 8, 140, 33);
        page.Object.SetActive(false);
        return page.Object;
    }

    void MakeLists(SceneObject sheet)
    {
        SceneObject list = Skin.Panel(sheet, "Missions").Growing(6.5f, 53, 323, 481);
        lessons = MakeList<TutorialMissionSelection>(list, "Lessons", 9);
        challenges = MakeList<ChallengesMissionPanel>(list, "Challenges", 333);
        Fill(list, AddLine);
        AddHeading(lessons, "Missions/Lessons", 18, 0, 130, 96);
        AddHeading(challenges, "ChallengesMenu/Challenges", 18, 0, 130, 96);
        box = CampaignMenuTutorialBox.Make(sheet, 334, 54);
    }

    T MakeList<T>(SceneObject list, string name, float y) where T : MissionPanel, new() => Skin.Group(list, name).At(0, y, 323, 324).Add<T>();

    /// <summary>Fingers need more room than a line of the lists: here each entry is a plate in a row.</summary>
    void MakeStrips(SceneObject sheet)
    {
        const float Top = 18, Height = 76;
        // Eleven lesson plates take 660 of the 944, and the four challenges begin at 704, which
        // leaves a gap of 44. A further lesson would need 60 and run into them.
        SceneObject row = Skin.Group(sheet, "Missions").At(8, Top, 944, Height);
        lessons = Skin.Group(row, "Lessons").At(0, 0, 11 * PlateStep, Height).Add<TutorialMissionSelection>();
        challenges = Skin.Group(row, "Challenges").At(944 - 4 * PlateStep, 0, 4 * PlateStep, Height).Add<ChallengesMissionPanel>();
        Fill(row, AddPlate);
        AddHeading(lessons, "Missions/Lessons", 352, 0, 80, 160);
        AddHeading(challenges, "ChallengesMenu/Challenges", 4, 0, 100, 70);
        box = CampaignMenuTutorialBox.Make(sheet, 8, Top + Height + 6);
        // Comes after the box, because the picture that carries the arrows is made there; Find
        // would have nothing to return before.
        CampaignMenuMobile.Make(this, sheet.Find("Picture")!);
    }

    /// <summary>
    /// One ToggleGroup serves both panels, so that choosing a challenge also clears the chosen
    /// lesson. MissionPanel.Add numbers an entry by how many are there already, so the loops must
    /// count upwards from 0 for the ids to match the texts and signs.
    /// </summary>
    void Fill(SceneObject room, Action<MissionPanel, int, string, string, ToggleGroup> add)
    {
        var group = room.Add<ToggleGroup>();
        for (int i = 0; i < TutorialMissionSelection.LessonCount; i++) add(lessons, i, $"Missions/MissionTitle{i + 1}", lessonSigns[i], group);
        for (int i = 0; i < ChallengesMissionPanel.ChallengeCount; i++) add(challenges, i, $"ChallengesMenu/ChallengeTitle{i + 1}", "FlagFront", group);
        foreach (MissionPanel panel in (MissionPanel[])[lessons, challenges]) panel.Chosen.Bind(Show);
    }

    /// <summary>
    /// Sets the panel's progress and progressText, which ShowProgress needs. Title, bar and count
    /// follow one another: with x 18, width 130 and a bar of 96, the bar begins at 152 and the
    /// count at 252.
    /// </summary>
    static void AddHeading(MissionPanel panel, string term, float x, float y, float width, float progressWidth)
    {
        Label heading = Skin.Title(panel.Object, "Heading", term).At(x, y, width, 24);
        heading.Size = 17;
        heading.Align = Alignment.MiddleLeft;
        heading.Wrap = false;
        heading.AutoSize = (9, 17);
        panel.progress = Skin.Progress(panel.Object, "Progress");
        panel.progress.At(x + width + 4, y + 9, progressWidth, 8);
        panel.progressText = Skin.Text(panel.Object, "Count").At(x + width + progressWidth + 8, y + 1, 54, 24);
        (panel.progressText.Font, panel.progressText.Color, panel.progressText.Align) = ("BodyBold", Palette.Faded, Alignment.MiddleRight);
    }

    static void AddLine(MissionPanel panel, int id, string term, string sign, ToggleGroup group)
    {
        const float Height = 26, Step = 26.5f;
        // The first 26 are left for the heading. The eleventh lesson begins at 26 + 10 * 26.5 =
        // 291 and ends at 317, within the list's height of 324.
        SceneObject line = Skin.Group(panel.Object, $"Line{id}").At(11.5f, 26 + id * Step, 300, Height);
        Toggle toggle = AddToggle(line);
        Skin.Picture(line, "Sign", sign).At(8, 3, 20, 20).TakesPointerHits = false;
        Label title = Skin.Text(line, "Title", term, 13).At(38, 0, 228, Height);
        (title.Wrap, title.AutoSize) = (false, (8, 13));
        panel.Add(toggle, title, Skin.Picture(line, "Done", "ToggleMark").At(272, 4, 18, 18), group);
    }

    const float PlateStep = 60;

    /// <summary>
    /// Takes the same parameters as AddLine so that Fill can use either, but shows the number id +
    /// 1 in place of the term, since a plate is just 56 wide.
    /// </summary>
    static void AddPlate(MissionPanel panel, int id, string term, string sign, ToggleGroup group)
    {
        const float Width = 56, Height = 48;
        SceneObject plate = Skin.DarkPlate(panel.Object, $"Line{id}").At(id * PlateStep + 2, 28, Width, Height);
        Toggle toggle = AddToggle(plate);
        Skin.Picture(plate, "Sign", sign).At(5, 11, 26, 26).TakesPointerHits = false;
        Label number = Skin.Text(plate, "Title", size: 14).At(32, 0, 22, Height);
        (number.Text, number.Align, number.Wrap) = ($"{id + 1}", Alignment.MiddleCenter, false);
        panel.Add(toggle, number, Skin.Picture(plate, "Done", "ToggleMark").At(38, 1, 16, 16), group);
    }

    /// <summary>
    /// Uses the entry's own image as the ground or adds one. A ground without a sprite is made
    /// clear, so that it catches the pointer over the whole entry without being seen.
    /// </summary>
    static Toggle AddToggle(SceneObject entry)
    {
        Image ground = entry.Get<Image>() ?? entry.Add<Image>();
        if (ground.Sprite == null) ground.Color = Color.Clear;
        ground.TakesPointerHits = true;
        var toggle = entry.Add<Toggle>();
        toggle.Mark = Skin.LitPlate(entry, "Chosen");
        return toggle;
    }
}
