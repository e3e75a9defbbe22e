/*
 * Puts CampaignMissionSelection straight onto the canvas, without the menu scene, and checks which
 * missions can be chosen and started. The page depends on the progress stored in Prefs and on the
 * file that describes the missions, so a test that changes either does so before it calls Open.
 * Results are read partly from the fields of the page and partly from what is on the screen.
 */
namespace Velmor.Tests.Menu;

public sealed class OlderCampaignTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    CampaignMissionSelection Open()
    {
        CampaignMissionSelection page = CampaignMissionSelection.Template.Make(app.Canvas);
        app.Run(0.3f);
        return page;
    }

    bool CanStart => app.Get<Button>("Sheet/Main").Interactable;

    [Fact]
    public void At_first_only_the_first_mission_is_open_and_begins_a_match_of_its_own()
    {
        CampaignMissionSelection page = Open();
        Assert.Equal((0, 0, "How the game is won"), (page.selectedCampaign, page.selectedMission, app.TextOf("Campaign/Title")));
        // Mission 1 is still closed, so the click must leave the choice at 0.
        app.Click("Missions/Mission1");
        Assert.Equal(0, page.selectedMission);
        app.Click("Campaigns/Campaign2");   // may be looked at, but nothing of it is open
        Assert.Equal((2, 0, false), (page.selectedCampaign, page.selectedMission, CanStart));
        Assert.Equal("VuveveLogo", app.Get<Image>("Campaign/Emblem").Sprite!.Name);
        app.Click("Campaigns/Campaign0");
        app.Click("Sheet/Main");
        Assert.Equal((true, 0), (GameController.GameManager.IsCampaign, GameController.GameManager.missionId));
        // The match exists right after the click, while its scene is only due to be loaded.
        Assert.Equal(SceneController.SCENE_MAIN_NAME, SceneController.Instance.GetSceneToLoad());
    }

    /// <summary>
    /// The rows fit three missions to a campaign: 4 = 1 * 3 + 1 gives campaign 1, mission 1, and 8
    /// = 2 * 3 + 2 is the last mission of all. 40 is held to that last one, and -5 to the first.
    /// </summary>
    [Theory]
    [InlineData(4, 1, 1)]
    [InlineData(8, 2, 2)]
    [InlineData(40, 2, 2)]
    [InlineData(-5, 0, 0)]
    public void Stored_progress_opens_missions(int progress, int campaign, int mission)
    {
        Prefs.SetInt(CampaignKeys.CAMPAIGNS_PROGRESS, progress);
        CampaignMissionSelection page = Open();
        Assert.Equal((campaign, mission, true), (page.selectedCampaign, page.selectedMission, CanStart));
        app.Click("Missions/Mission0");
        Assert.Equal("How the game is won", app.TextOf("Campaign/Title"));
        if (campaign == 0) return;
        app.Click("Campaigns/Campaign0");   // done: all of it is open, from the last mission on
        Assert.Equal(2, page.selectedMission);
    }

    /// <summary>
    /// Null leaves the file missing; the other row breaks off inside a tag, so it is no valid XML.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("<Root><MissionsDescriptions><Campaign")]
    public void Without_its_document_it_lists_nothing_and_stays_usable(string? document)
    {
        // The path is static and outlives the test, so finally puts it back even when a check
        // fails.
        string shipped = CampaignMissionSelection.descriptionsFilePath;
        try
        {
            CampaignMissionSelection.descriptionsFilePath = Path.Combine(Folders.Persistent, "Missions.xml");
            Directory.CreateDirectory(Folders.Persistent);
            if (document != null) File.WriteAllText(CampaignMissionSelection.descriptionsFilePath, document);
            Open();
            app.TakeError("The descriptions of the campaigns cannot be read");
            app.Click("Campaigns/Campaign1");
            Assert.Equal((false, false), (CanStart, app.Find("Missions/Mission0").ActiveSelf));
        }
        finally
        {
            CampaignMissionSelection.descriptionsFilePath = shipped;
        }
    }
}
