/*
 * Creates the parts of the HUD and hands the GameController those it has to reach later; the scene
 * must already hold a GameController and the "Ui" object. Parts for both platforms come first,
 * then desktop gets its log, tab panel and dashboard and returns, while phones go on to the top
 * menu, previews, token panels and help. Order counts, since some lines read what earlier ones
 * have set and later siblings are drawn over earlier ones.
 */
namespace Velmor;

/// <summary>Everything round the board that tells how the match stands.</summary>
static class HudScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject hud = Skin.Canvas("Hud", CanvasOrder.Hud, scene.Find("Ui"));
        hud.Add<OpenToAll>();
        hub.playerStats = PlayerStatsPresenter.Make(hud);
        hub.turnInfoPanel = TurnInfoPanel.Make(hud);
        hub.undoController = UndoController.Make(hud);
        hub.menu = GameMenu.Template.Make(PlatformCanvasScaler.FitToPhone(Skin.Canvas("PauseMenu", CanvasOrder.PauseMenu)));
        GameMenu.AddButton(hud, hub.menu);
        hub.cameraMovementEffects = Skin.Group(hud, "OpeningFlight").Add<CameraMovementEffects>();
        PlayersLoadingPresenter.Template.Make(hud);
        hud.Add<NoticeBreak>();
        hub.chat = IngameChatManager.Make(hud);
        hub.chatButton = hub.chat.OpenButton;
        IntroductionPanel introduction = IntroductionPanel.Template.Make(Skin.Canvas("Opening", CanvasOrder.Hud, scene.Find("Ui")));
        hub.cameraMovementEffects.introPanel = introduction;
        hub.clocks = MultiplayerClocksController.Make(hud);
        hub.changeFactionPanel = ChangeFactionPanel.Make(hud);
        hub.logInterpreter = ActionLogInterpreter.Template.Make(hud);
        if (!PlatformManager.IsMobile)
        {
            ActionLogPresenter.MakeWithTab(hud, hub.playersFactions);
            // MakeWithTab has just set playersFactions.actionLog, so this cannot move above it.
            introduction.actionLog = hub.playersFactions.actionLog;
            // One object fills both fields: Tabs is what phones fill with the top menu instead,
            // while panelInfo is assigned only here.
            hub.Tabs = hub.panelInfo = TabPanelWindow.Make(hud, hub);
            hub.playersFactions.dashboard = PlayerDashboardPresenter.Template.Make(hud);
            return;
        }
        TopMenuPanelsManager topMenu = TopMenuPanelsManager.Make(hud);
        hub.Tabs = topMenu;
        topMenu.topMenuObjectivesPresenter.objectivesPreview = ObjectivesPreview.Make(hud);
        TokensPreview.Make(hud);
        ActionLogVisibilityMobile.Make(hud);
        hub.tokensController.flagsPanel.panelOnPhones = TokensPanelMobile.Make(hub.slips, Faction.Raruda);
        hub.tokensController.trapsPanel.panelOnPhones = TokensPanelMobile.Make(hub.slips, Faction.Dovida);
        hub.playersFactions.enemyInfoPreview = EnemyInfoPreview.Make(hud);
        hub.turnInfoPanel.Transform.SetAsLastSibling();   // the device changes hands: nothing shows through
        HelpScreen.Make(hud);
        // Comes after the turn panel has been moved to the end, so the top menu ends up over it.
        // Swapping the two calls would cover the menu.
        topMenu.Transform.SetAsLastSibling();
    }
}
