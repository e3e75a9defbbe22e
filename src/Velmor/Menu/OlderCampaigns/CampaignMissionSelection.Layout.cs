/*
 * Lays out the page: campaigns and missions as two groups of toggles on the left, the picture,
 * story and objectives on the right. A toggle passes its index to ChangeCampaign or ChangeMission,
 * and the other half of the class fills in texts and pictures. That half finds its way by
 * structure: OnCreated collects the children of both groups, the title is taken by its place among
 * the children and the emblem by its name. Changes to the order or names here therefore have to be
 * matched there.
 */
namespace Velmor.UI;

public sealed partial class CampaignMissionSelection
{
    /// <summary>
    /// The place in this list is the campaign's id, which also picks the entry in the descriptions.
    /// The faction's name chooses the emblem and the text.
    /// </summary>
    static readonly Faction[] factions = [Faction.Dezevez, Faction.Rovuzu, Faction.Vuveve];

    SceneObject FactionsToggleGroup = null!, MissionsPanel = null!;
    SceneObject? SelectedMissionArrows;
    Image ActualFactionEmblem = null!;
    Painting picture = null!;
    Label MissionTitle = null!, MissionDescription = null!, Objectives = null!;
    Button startButton = null!;

    /// <summary>Bind what leads back.</summary>
    public Button backButton { get; private set; } = null!;

    /// <summary>
    /// OnCreated reads the finished groups, so the lists and the fields have to be in place by the
    /// time it runs.
    /// </summary>
    public static readonly Template<CampaignMissionSelection> Template = new(static parent =>
    {
        Page page = Skin.Page(parent, "CampaignMissionSelection", "MainMenu/Learn");
        var selection = page.Object.Add<CampaignMissionSelection>();
        selection.backButton = page.BackButton;
        selection.startButton = page.Offer("MainMenu/Start", selection.OnStartSelectedMission);
        SceneObject lists = Skin.Panel(page.Sheet, "Lists").Growing(6.5f, 53, 323, 481);
        selection.AddCampaigns(lists);
        selection.AddMissions(lists);
        selection.AddDescription(page.Sheet);
        return selection;
    });

    void AddCampaigns(SceneObject lists)
    {
        const float width = 96, step = 100;
        FactionsToggleGroup = Skin.Group(lists, "Campaigns").At(13, 14, 3 * step, 108);
        var group = FactionsToggleGroup.Add<ToggleGroup>();
        for (int i = 0; i < factions.Length; i++)
        {
            // A copy for the click. The loop variable is shared by all the lambdas and would be 3
            // in each of them once the loop has ended.
            int id = i;
            SceneObject campaign = Skin.DarkPlate(FactionsToggleGroup, $"Campaign{i}").At(i * step, 0, width, 108);
            AddToggle(campaign, group, () => ChangeCampaign(id));
            Skin.Picture(campaign, "Emblem", $"{factions[i]}Logo").At(18, 10, 60, 60).TakesPointerHits = false;
            Label name = Skin.Text(campaign, "Name", $"FactionMat/{factions[i]}", 13).At(4, 76, width - 8, 24);
            (name.Align, name.Wrap, name.AutoSize) = (Alignment.MiddleCenter, false, (8, 13));
        }
    }

    void AddMissions(SceneObject lists)
    {
        const float top = 138, height = 60, step = 66;
        MissionsPanel = Skin.Group(lists, "Missions").At(13, top, 296, 3 * step);
        var group = MissionsPanel.Add<ToggleGroup>();
        for (int i = 0; i < missionsPerCampaign; i++)
        {
            int id = i;
            SceneObject mission = Skin.DarkPlate(MissionsPanel, $"Mission{i}").At(0, i * step, 296, height);
            // Has to come before the number and the title. The mark is then child 0, the number 1
            // and the title 2, which is where TitleOf looks.
            AddToggle(mission, group, () => ChangeMission(id));
            Label number = Skin.Title(mission, "Number").At(12, 0, 30, height);
            (number.Text, number.Size, number.Align) = ($"{i + 1}", 22, Alignment.MiddleCenter);
            Label title = Skin.Text(mission, "Title", size: 15).At(52, 0, 204, height);
            title.AutoSize = (9, 15);
        }
        // A child of the same panel as the missions, so OnCreated has to leave it out when it
        // collects the toggles. ShowMission moves it up and down.
        Image arrows = Skin.Picture(MissionsPanel, "SelectedMissionArrows", "ArrowRight").At(262, 18, 24, 24);
        arrows.TakesPointerHits = false;
        SelectedMissionArrows = arrows.Object;
    }

    /// <summary>The mark becomes the first child, behind what the toggle shows.</summary>
    static void AddToggle(SceneObject plate, ToggleGroup group, Action chosen)
    {
        // The plate's image is what receives the press for the toggle.
        plate.Get<Image>()!.TakesPointerHits = true;
        var toggle = plate.Add<Toggle>();
        toggle.Mark = Skin.LitPlate(plate, "Chosen");
        toggle.Group = group;
        toggle.Changed.Bind(on =>
        {
            // Changed also tells of being switched off, which happens to the old choice when
            // another is made; only the new one counts.
            if (on) chosen();
        });
    }

    void AddDescription(SceneObject sheet)
    {
        picture = Skin.Painting(sheet, "Campaign", shade: PaintingShade.Foot).Growing(334, 54, 618, 268);
        picture.Show(new(0.5f, 0.44f));
        // The emblem and the title are children of the painting and so are placed from its corner,
        // not the sheet's.
        ActualFactionEmblem = Skin.Picture(picture.Object, "Emblem").Place(default, new(52), new(44, 40));
        ActualFactionEmblem.TakesPointerHits = false;
        MissionTitle = Skin.Title(picture.Object, "Title").Place(default, new(520, 42), new(342, 38));
        MissionTitle.Size = 32;
        MissionTitle.Color = Palette.Light;
        MissionTitle.Wrap = false;
        MissionTitle.AutoSize = (14, 32);
        MissionTitle.Align = Alignment.MiddleLeft;
        SceneObject story = Skin.Parchment(sheet, "Story").AtFoot(334, 328, 344, 204);
        MissionDescription = Skin.InkText(story, "Text", 13.5f).Fill(18, 14, 18, 16);
        MissionDescription.AutoSize = (9, 13.5f);
        SceneObject goals = Skin.DarkPlate(sheet, "Objectives").AtFoot(684, 328, 268, 138);
        Label heading = Skin.Title(goals, "Heading", "Missions/WhatYouWillDo").At(16, 8, 236, 24);
        (heading.Size, heading.Align, heading.Wrap) = (15, Alignment.MiddleLeft, false);
        Objectives = Skin.Text(goals, "Text", size: 12.5f).At(16, 38, 236, 92);
        (Objectives.Align, Objectives.AutoSize) = (Alignment.UpperLeft, (8, 12.5f));
    }
}
