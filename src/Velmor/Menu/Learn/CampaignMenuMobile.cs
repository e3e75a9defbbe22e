namespace Velmor.UI;

/// <summary>Turns the pages of the phones' lessons: after the last one comes the first.</summary>
public sealed class CampaignMenuMobile : Component
{
    const float Size = 54;

    LearnPage page = null!;

    /// <summary>The two arrows, large enough for thumbs, over the edges of the picture.</summary>
    public static void Make(LearnPage page, SceneObject picture)
    {
        var menu = picture.Add<CampaignMenuMobile>();
        menu.page = page;
        Vector2 size = new(Size);
        Skin.IconButton(picture, "Previous", "ArrowLeft").Place(new(0, 0.5f), size, new(Size / 2 + 14, 14)).Click.Bind(menu.OnPreviousTutorialButtonClicked);
        Skin.IconButton(picture, "Next", "ArrowRight").Place(new(1, 0.5f), size, new(-Size / 2 - 14, 14)).Click.Bind(menu.OnNextTutorialButtonClicked);
    }

    void OnNextTutorialButtonClicked() => Turn(1);
    void OnPreviousTutorialButtonClicked() => Turn(-1);

    void Turn(int by)
    {
        MissionPanel chosen = page.Chosen;
        int count = chosen.missionToggles.Length;
        chosen.missionToggles[(chosen.SelectedMission + by + count) % count].IsOn = true;
    }
}
