/*
 * Lets the player choose a campaign and one of its missions and starts it. OnCreated reads the
 * descriptions and the stored progress, selects the furthest open campaign and shows it. A change
 * of campaign goes through ShowCampaign, which locks and unlocks missions and picks the latest
 * open one; a change of mission needs just ShowMission. Both set the selection before they switch
 * a toggle on, so that the toggle's own callback finds nothing left to change.
 */
namespace Velmor.UI;

/// <summary>The older way to the first lessons: campaigns of three missions, each open once the one before it is done.</summary>
public sealed partial class CampaignMissionSelection : Component
{
    const float Locked = 0.5f;
    /// <summary>
    /// The child index of the title within a mission's toggle, after the mark and the number.
    /// </summary>
    const int TitleOfToggle = 2, missionsPerCampaign = 3;

    internal static string descriptionsFilePath { get; set; } = "Assets/Resources/MissionsDescriptions.xml";

    readonly List<SceneObject> campaignToggles = [], missionToggles = [];

    MissionsDescriptions missionsDescriptions = new();
    int campaignsProgress;

    public int selectedCampaign { get; private set; }
    public int selectedMission { get; private set; }

    /// <summary>
    /// Empty when the descriptions hold fewer campaigns than there are toggles; the toggles are
    /// then hidden and the start is barred.
    /// </summary>
    List<Mission> Missions => selectedCampaign < missionsDescriptions.Campaigns.Count ? missionsDescriptions.Campaigns[selectedCampaign].Missions : [];

    protected override void OnCreated()
    {
        campaignToggles.AddRange(ChildrenOf(FactionsToggleGroup));
        if (SelectedMissionArrows == null) Log.Warning("SelectedMissionArrows object is not connected to CampaignPanel.");
        missionToggles.AddRange(ChildrenOf(MissionsPanel).Where(child => child != SelectedMissionArrows));
        missionsDescriptions = MissionsDescriptions.Read(descriptionsFilePath);
        campaignsProgress = Math.Max(0, Prefs.GetInt(CampaignKeys.CAMPAIGNS_PROGRESS));
        // Progress 4 gives 4 / 3 = 1, the second campaign. Progress 9 would give 3 and is held at
        // the last one, 2.
        selectedCampaign = Math.Min(campaignsProgress / missionsPerCampaign, campaignToggles.Count - 1);
        // If this calls ChangeCampaign, it returns at once because the selection is already set,
        // so the emblem and the campaign are shown explicitly below.
        campaignToggles[selectedCampaign].Get<Toggle>()!.IsOn = true;
        ShowEmblem();
        ShowCampaign();
        Texts.LanguageChanged += ShowTexts;
    }

    /// <summary>
    /// The event outlives the page and would otherwise go on calling it.
    /// </summary>
    protected override void OnDestroyed() => Texts.LanguageChanged -= ShowTexts;

    static IEnumerable<SceneObject> ChildrenOf(SceneObject parent) =>
        Enumerable.Range(0, parent.Transform.ChildCount).Select(i => parent.Transform.GetChild(i).Object);

    /// <summary>Negative while none of the campaign is open.</summary>
    public int GetLatestMissionIdForCampaign(int campaignId) => Math.Min(campaignsProgress - campaignId * missionsPerCampaign, missionsPerCampaign - 1);

    public void ChangeCampaign(int campaignId)
    {
        if (campaignId == selectedCampaign) return;
        selectedCampaign = campaignId;
        campaignToggles[campaignId].Get<Toggle>()!.IsOn = true;
        ShowEmblem();
        ShowCampaign();
    }

    public void ChangeMission(int missionId)
    {
        if (missionId == selectedMission) return;
        selectedMission = missionId;
        ShowMission();
    }

    public void OnStartSelectedMission()
    {
        TutorialMissionSelection.SetUp(selectedMission, selectedCampaign);
        MainMenu.StartGame();
    }

    void ShowEmblem() => ActualFactionEmblem.Sprite = campaignToggles[selectedCampaign].Find("Emblem")!.Get<Image>()!.Sprite;

    void ShowCampaign()
    {
        // With progress 4 this is 2 for campaign 0 (all open), 1 for campaign 1 (two open) and -2
        // for campaign 2 (none open).
        int latest = GetLatestMissionIdForCampaign(selectedCampaign);
        // A locked campaign still shows its first mission, but the start button below stays off.
        selectedMission = Math.Max(0, latest);
        for (int i = 0; i < missionToggles.Count; i++)
        {
            missionToggles[i].SetActive(i < Missions.Count);
            missionToggles[i].Get<Toggle>()!.Interactable = i <= latest;
            Label title = TitleOf(i);
            // Replaces the alpha alone and keeps the colour.
            title.Color = title.Color with { A = i <= latest ? 1 : Locked };
        }
        startButton.Interactable = latest >= 0 && selectedMission < Missions.Count;
        ShowTexts();
        ShowMission();
    }

    Label TitleOf(int mission) => missionToggles[mission].Transform.GetChild(TitleOfToggle).Object.Get<Label>()!;

    void ShowTexts()
    {
        for (int i = 0; i < Math.Min(missionToggles.Count, Missions.Count); i++) TitleOf(i).Text = Mission.Say(Missions[i].Title);
        UpdateDescription();
    }

    void ShowMission()
    {
        SceneObject toggle = missionToggles[selectedMission];
        toggle.Get<Toggle>()!.IsOn = true;
        if (SelectedMissionArrows is { } arrows)
        {
            // The arrow goes when the chosen mission's toggle is hidden, as in a campaign without
            // missions.
            arrows.SetActive(toggle.ActiveSelf);
            arrows.Rect.AnchoredPosition = arrows.Rect.AnchoredPosition with { Y = toggle.Rect.AnchoredPosition.Y };
        }
        picture.Sprite = LearnPictures.OfMission(selectedMission);
        UpdateDescription();
    }

    void UpdateDescription()
    {
        // A selection beyond the list falls back to an empty mission instead of failing.
        Mission mission = Missions.ElementAtOrDefault(selectedMission) ?? new();
        MissionTitle.Text = Mission.Say(mission.Title);
        MissionDescription.Text = Mission.Say(mission.Description);
        Objectives.Text = Mission.Say(mission.Objectives).Replace('|', '\n');
    }
}
