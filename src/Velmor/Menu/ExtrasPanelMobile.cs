/*
 * Answers the clicks on the phones' page of extras and tells the analytics which screen comes
 * next. A button's handler goes through Click first and then switches on a page received from
 * LeadTo, or loads the showroom scene. The Closed methods are the way back and report the screen
 * that the player returns to.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>On phones, what else there is besides playing stands on a page of its own.</summary>
public sealed partial class ExtrasPanelMobile : Component
{
    SceneObject campaignMenu = null!, album = null!, stats = null!, soundAndOptions = null!;

    public void SetActive(bool active) => Object.SetActive(active);

    protected override void OnEnabled() => Report(Screens.extras);

    void OnTutorialButtonClicked()
    {
        Click(ScreenPreviousNavActions.click_tutorial_button, Screens.tutorial_setup);
        // The lessons replace the start screen, and OnTutorialClosed brings it back; change the
        // two together, or the player returns to an empty menu.
        soundAndOptions.SetActive(false);
        campaignMenu.SetActive(true);
    }

    void OnAlbumButtonClicked()
    {
        Click(ScreenPreviousNavActions.click_album_button, Screens.album);
        album.SetActive(true);
    }

    void OnShowroomButtonClicked()
    {
        Click(ScreenPreviousNavActions.click_showroom_button);
        SceneController.Instance.LoadScene(SceneController.SCENE_SHOWROOM_NAME);
    }

    void OnStatsButtonClicked()
    {
        Click(ScreenPreviousNavActions.click_more_stats_button, Screens.statistics_multiplayer);
        stats.SetActive(true);
    }

    public void OnTutorialClosed()
    {
        Click(ScreenPreviousNavActions.click_x_button, Screens.title);
        soundAndOptions.SetActive(true);
    }

    public void OnAlbumClosed() => Click(ScreenPreviousNavActions.click_x_button, Screens.extras);
    public void OnStatsClosed() => Click(ScreenPreviousNavActions.click_x_button, Screens.extras);

    /// <summary>
    /// Without a screen nothing is reported here, as for the showroom, which is a scene and not a
    /// page. The action is noted before the report, so that it is already current when the screen
    /// is logged.
    /// </summary>
    static void Click(ScreenPreviousNavActions action, Screens? screen = null)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonBgGreenButton);
        AnalyticsEventData.lastNavigationAction = action;
        if (screen is { } shown) Report(shown);
    }

    static void Report(Screens screen) => AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.outgame);
}
