/*
 * Leads out of the showroom: the back button, or Escape except on Android, runs ExitShowroom,
 * which reports the navigation, ends running tweens and loads the menu scene.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>The way into the showroom and back to the menu.</summary>
public sealed class ShowroomController : Component
{
    Button back = null!;

    public static ShowroomController Make(Page page)
    {
        var controller = page.Object.Add<ShowroomController>();
        controller.back = page.BackButton;
        controller.back.Click.Bind(controller.ExitShowroom);
        return controller;
    }

    protected override void OnFirstRun() => AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.showroom, Contexts.outgame);

    protected override void OnFrame()
    {
        if (!PlatformManager.IsAndroid && Input.KeyDown(Key.Escape)) back.Press();
    }

    public void ExitShowroom()
    {
        // Static, so it outlives the change of scene and can be read once the menu has loaded.
        MainMenu.OpenExtrasOnLoad = true;
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV1);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        if (PlatformManager.IsStandalone) AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.title, Contexts.outgame);
        // Tweens are finished before the scene goes, so that none is left running on its objects.
        Tweens.KillAll(complete: true);
        SceneController.Instance.LoadScene(SceneController.SCENE_MENU_NAME);
    }
}
