/*
 * Builds the mats and input presenters under one canvas and connects them to the GameController
 * and the HumanInputHandler, through which they are reached.
 */
namespace Velmor;

/// <summary>The mats and the presenters that ask a person for choices.</summary>
static class ActionInputScene
{
    public static void Build(Scene scene)
    {
        // The controller and the Ui object must already be in the scene.
        var hub = scene.First<GameController>()!;
        SceneObject mats = Skin.Canvas("Mats", CanvasOrder.Hud, scene.Find("Ui"));
        hub.matPlayer = Skin.Group(mats, "PlayerMat").Add<MatPlayerPresenter>();
        hub.matFaction = Skin.Group(mats, "FactionMat").Add<MatFactionPresenter>();
        // Hangs on the faction mat, so that has to be set first.
        hub.matFaction.combatCardsPresenter = Skin.Group(mats, "CombatCards").Add<CombatCardsPanelPresenter>();
        hub.hexPointerController = Skin.Group(mats, "HexPointers").Add<HexPointerController>();

        var input = Skin.Group(mats, "Input").Add<HumanInputHandler>();
        var move = Skin.Group(mats, "Move").Add<MovePresenter>();
        move.exchangePanel = Skin.Group(mats, "Exchange").Add<ExchangePanelPresenter>();
        input.movePresenter = move;
        input.payDownActionPresenter = Skin.Group(mats, "PayResource").Add<PayResourcePresenter>();
        input.gainWorkerPresenter = Skin.Group(mats, "GainWorker").Add<GainWorkerPresenter>();
    }
}
