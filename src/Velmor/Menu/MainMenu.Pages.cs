/*
 * Opens the pages beside playing and leads back from them. CampaignMenu and Album switch the first
 * screen off and their page on; the statistics leave it on, and the showroom is a scene of its
 * own. Whatever hid defaultMenu needs a way back that switches it on again: OnExtrasClosed does so
 * itself, LeavePage through DefaultMenu.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The ways to the pages beside playing, and back.</summary>
public sealed partial class MainMenu
{
    void TutorialButtonClicked()
    {
        Play(SoundEnum.MenuHotSeatButton);
        Note(ScreenPreviousNavActions.click_tutorial_button);
        CampaignMenu();
    }

    public void CampaignMenu()
    {
        Report(Screens.tutorial_setup);
        defaultMenu.SetActive(false);
        campaignMenu.SetActive(true);
    }

    void Album()
    {
        Note(ScreenPreviousNavActions.click_album_button);
        Report(Screens.album);
        defaultMenu.SetActive(false);
        album.SetActive(true);
        Play(SoundEnum.MenuHotSeatButton);
    }

    /// <summary>Where the platform has no list of its own.</summary>
    void ShowAwards(Action closed)
    {
        defaultMenu.SetActive(false);
        awards.Open(() =>
        {
            // The caller's action runs before the page is hidden. With the extras open nothing
            // more follows, as they are still switched on.
            closed();
            LeavePage(awards.Object, static _ => { });
        });
    }

    void ShowroomEnter()
    {
        Play(SoundEnum.MenuHotSeatButton);
        Note(ScreenPreviousNavActions.click_showroom_button);
        SceneController.Instance.LoadScene(SceneController.SCENE_SHOWROOM_NAME);
    }

    void ShowStatsPanel()
    {
        Note(ScreenPreviousNavActions.click_more_stats_button);
        Play(SoundEnum.CommonBgGreenButton);
        statsPresenter.SetActive(true);
    }

    void OnExtrasClicked()
    {
        Note(ScreenPreviousNavActions.click_extras_button);
        Play(SoundEnum.MenuHotSeatButton);
        extrasPanel?.SetActive(true);
        defaultMenu.SetActive(false);
    }

    void OnExtrasClosed()
    {
        Note(ScreenPreviousNavActions.click_back_button);
        Report(Screens.title);
        Play(SoundEnum.MenuHotSeatButton);
        extrasPanel?.SetActive(false);
        defaultMenu.SetActive(true);
    }

    /// <summary>Back to where the page was opened: the extras, the panel "Play" or the first screen.</summary>
    void LeavePage(SceneObject page, Action<ExtrasPanelMobile> toExtras, SoundEnum sound = SoundEnum.GuiChatButton)
    {
        page.SetActive(false);
        if (extrasPanel is { Object.ActiveSelf: true } extras)
        {
            toExtras(extras);
            return;
        }
        Play(sound);
        Note(ScreenPreviousNavActions.click_back_button);
        // The panel is a child of the first screen. If a page hid that screen, the panel may still
        // be ActiveSelf but is not ActiveInHierarchy, so DefaultMenu runs. If both are still
        // showing, a report is enough.
        if (playLocal.ActiveInHierarchy) Report(Screens.play_local_window);
        else DefaultMenu();
    }
}
