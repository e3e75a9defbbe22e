/*
 * Assembles the whole main menu on one canvas and connects its pages. The template makes the start
 * screen first, then the pages and dialogs, and stores them in the menu's fields. Later steps use
 * those fields, so the order of the steps counts. Several callbacks read a field at the moment of
 * the click, which lets a page's way back name the page still being made.
 */
using Assets.Scripts.Multiplayer;

namespace Velmor.UI;

public sealed partial class MainMenu
{
    /// <summary>One canvas for all of the menu. Each page is built by a file of its own, in a folder of its subject.</summary>
    public static readonly Template<MainMenu> Template = new(_ =>
    {
        SceneObject canvas = PlatformCanvasScaler.FitToPhone(Skin.Canvas("MainMenu", CanvasOrder.Hud));
        var menu = canvas.Add<MainMenu>();
        SetupMenuGraphics.Template.Make(canvas);
        menu.AddStartScreen(canvas);
        // Stays null on the desktop, hence the ?. wherever it is used below.
        if (PlatformManager.IsMobile) menu.extrasPanel = ExtrasPanelMobile.Make(canvas, menu.OnExtrasClosed);

        menu.campaignMenu = LearnPage.Make(canvas, () => menu.LeavePage(menu.campaignMenu, extras => extras.OnTutorialClosed()));
        menu.album = UI.Album.Make(canvas, () => menu.LeavePage(menu.album, extras => extras.OnAlbumClosed(), SoundEnum.CommonCheckBoxV1)).Object;
        menu.awards = AwardsPage.Make(canvas);
        menu.statsPresenter = StatisticsPage.Make(canvas, () => menu.LeavePage(menu.statsPresenter, extras => extras.OnStatsClosed())).Object;
        // Hands over the objects as they are now, so it must follow the making of the three pages.
        menu.extrasPanel?.LeadTo(menu.campaignMenu, menu.album, menu.statsPresenter, menu.defaultMenu);
        menu.hotseatPanel = HotseatPanelController.Template.Make(canvas, active: false);
        menu.hotseatPanel.mainMenu = menu;
        menu.hotseatMenu = menu.hotseatPanel.Object;

        menu.optionsMenu = OptionsManager.Template.Make(canvas);
        menu.optionsMenu.Closed.Bind(menu.HideOptions);
        // A lambda, because Forms is assigned further down; binding menu.Forms.ShowLoginSettings
        // directly would read the field too early.
        menu.optionsMenu.AccountWanted.Bind(() => menu.Forms.ShowLoginSettings());
        menu.loadSaveMenu = LoadSaveMenu.Template.Make(canvas);
        menu.loadSaveMenu.MainMenuScript = menu;
        menu.loadSaveMenu.ActionInfo = LoadSaveMenu.MakeInfo(canvas);
        menu.loadSaveMenu.Object.Add<InvokeButtonOnAndroidBack>();
        menu.Forms = AccountForms.Make(canvas, menu, menu.optionsMenu);
        RateGamePanel.Template.Make(canvas);
        MaintenancePlanHandler.Template.Make(canvas);
        menu.exitGameDialog = ExitGameMenuController.Template.Make(canvas, active: false);
        // Needs the loadSaveMenu made above, as AccountForms needs the optionsMenu.
        menu.crashPopups = MainMenuCrashPopups.Make(Skin.Group(canvas, "CrashPopups"), menu.loadSaveMenu);
        menu.errorPanel = MenuDialog.Notice.Make(canvas, active: false);
        if (PlatformManager.IsMobile) PrivacyPolicyMobile.Make(canvas, menu.extrasPanel?.PrivacyToggle);
        return menu;
    });
}
