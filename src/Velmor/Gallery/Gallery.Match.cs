/*
 * Opens loading screens, dialogs, notices and error panels of a match. AddMatch registers them:
 * some act on the GameController of a ready match, others are made from their template on a bare
 * canvas. ShowLoadingScreen differs from both, as it builds a canvas of its own.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor;

public static partial class Gallery
{
    static void AddMatch()
    {
        AddInMatch("LoadingScreen", _ => ShowLoadingScreen(), () =>
        {
            // The detail names the person's faction, as in LoadingScreen:Dovida. If it names none,
            // nothing is set up and the match at hand is kept.
            if (!Enum.TryParse(detail, out Faction own)) return;
            // The own faction is taken out, so that no faction is seated twice; the others all
            // become bots.
            IEnumerable<Faction> others = Enum.GetValues<Faction>().Where(faction => faction != own);
            BattleExample.SetUp([(own, true), .. others.Select(faction => (faction, false))]);
        });
        AddInMatch("YesNoDialog", hub =>
        {
            YesNoDialog dialog = hub.endTurnWarning.Ask(Texts.Get("GameScene/WarningObjective"), heading: Texts.Get("GameScene/EndTurn"));
            // The dialog is shown without handlers, so neither answer ends the turn.
            dialog.Show(FactionLooks.All[(int)GameLogic.Faction.Varuza].logo, null, null);
        });
        Add("InformationWindow", canvas =>
            InformationWindow.Template.Make(canvas).ShowPanel("You gained <sprite name=Coin> 2 and <sprite name=Popularity> 1."));
        AddInMatch("GameMenu", hub => hub.menu.ShowMenu(true));
        AddInMatch("SaveGame", hub => hub.menu.LoadSaveWindow!.ActivateSaveLoadWindow(false));
        AddInMatch("LoadGame", hub => hub.menu.LoadSaveWindow!.ActivateSaveLoadWindow(true));
        // The table is calculated from the match as it stands, so it can be shown without playing
        // to the end.
        AddInMatch("ScoreTable", hub => hub.endGameSequencePresenter.statsPresenter.ShowStats(GameController.GameManager.CalculateStats()));
        AddInMatch("AutomaticGains", hub => hub.autoGainPanel.Object.SetActive(true));
        AddInMatch("NoMoreCombatCards", _ => GameController.GameManager.InformAboutCombatCardsAmount(0));
        Add("ExitScreen", canvas => ExitScreenPresenter.Template.Make(canvas).Show(leavingMainScene: true));
        AddInMatch("ConnectionProblem", _ => ConnectionProblem.ShowConnectionProblemPanel());
        AddInMatch("OutOfTime", _ => ConnectionProblem.ShowOutOfTimePanel());
        AddInMatch("PlayerLeft", _ =>
        {
            // The notice goes the way of a chat line, through the same call that Hear uses, with
            // the text coloured by a tag.
            ChatMessage news = ChatMessage.Notice((int)GameLogic.Faction.Vuveve, "Dunja Berger", $"<color=red>{Texts.Get("GameScene/PlayerSilent")}</color>");
            MultiplayerController.Instance.ReceivedChatMessage(news);
        });
        AddInMatch("AllOthersLeft", _ => MultiplayerController.Instance.StayAlone(afterOutage: false));
        AddInMatch("NobodyElseIsBack", _ => MultiplayerController.Instance.StayAlone(afterOutage: true));
        Add("Reconnect", canvas =>
        {
            ReconnectPresenter reconnect = ReconnectPresenter.Template.Make(canvas);
            // The screen must be active before it is told of an error.
            reconnect.Activate();
            reconnect.ShowError("GameScene/SeatIsGone");
        });
    }

    static void ShowLoadingScreen()
    {
        // The canvas has its own place in the drawing order, meant for loading, so the screen is
        // not tied to the canvas of the match.
        SceneObject canvas = Skin.Canvas("Loading", CanvasOrder.Loading);
        // Both screens share a base type, so Init can be called the same way for phones and other
        // platforms.
        MatchLoadingScreen screen = PlatformManager.IsMobile
            ? LoadingScreenPresenterMobile.Template.Make(canvas) : LoadingScreenPresenter.Template.Make(canvas);
        screen.Init();
    }
}
