/*
 * Builds the mats and the input presenters of a match and hands them to the GameController and the
 * HumanInputHandler, through which other code reaches them. Build makes the canvases and the mats
 * first, then BuildInputs adds the presenters below the same canvas. The scene must already
 * contain a GameController and the Ui object.
 */
namespace Velmor;

/// <summary>The mats and the presenters that ask a person for choices. Each of these has its looks in a file of its own.</summary>
static class ActionInputScene
{
    public static void Build(Scene scene)
    {
        var hub = scene.First<GameController>()!;
        SceneObject mats = Skin.Canvas("Mats", CanvasOrder.Hud, scene.Find("Ui"));
        hub.matPlayer = MatPlayerPresenter.Template.Make(mats);
        hub.matFaction = Skin.Group(mats, "FactionMat").Add<MatFactionPresenter>();
        // Assigned through matFaction, which therefore has to be made first.
        hub.matFaction.combatCardsPresenter = CombatCardsPanelPresenter.Template.Make(mats, active: false);
        MatPreview.Template.Make(mats);
        hub.hexPointerController = HexPointerController.Template.Make(mats);
        // A canvas of its own, in the order of popups and not in that of the mats.
        hub.playersFactions.passCoinsPresenter = PassCoinPresenter.Template.Make(Skin.Canvas("Coins", CanvasOrder.Popup, scene.Find("Ui")), active: false);
        BuildInputs(hub, Skin.Group(mats, "Inputs"));
    }

    /// <summary>All but the moves sleep until a step needs them.</summary>
    static void BuildInputs(GameController hub, SceneObject inputs)
    {
        var handler = inputs.Add<HumanInputHandler>();
        // Starts active, unlike the presenters below. ActionReopener casts this field to
        // MovePresenter, so another type would fail there.
        handler.movePresenter = MovePresenter.Template.Make(inputs);
        handler.simpleAmountPresenter = SimpleAmountPresenter.Template.Make(inputs, active: false);
        handler.producePresenter = ProducePresenter.Template.Make(inputs, active: false);
        handler.tradePresenter = TradePresenter.Template.Make(inputs, active: false);
        handler.upgradePresenter = UpgradePresenter.Template.Make(inputs, active: false);
        handler.gainWorkerPresenter = GainWorkerPresenter.Template.Make(inputs, active: false);
        handler.payDownActionPresenter = PayResourcePresenter.Template.Make(inputs, active: false);
        handler.payCombatCardPresenter = PayCombatCardPresenter.Template.Make(inputs, active: false);
        handler.peekCombatCardPresenter = PeekCombatCardPresenter.Template.Make(inputs, active: false);
        handler.deployPresenter = DeployPresenter.Template.Make(inputs, active: false);
        handler.buildPresenter = BuildPresenter.Template.Make(inputs, active: false);
        handler.enlistPresenter = EnlistPresenter.Template.Make(inputs, active: false);
        // The button is not made by this method and has to be known to the hub by now.
        EndActionController.Make(inputs, hub.endTurnButton);
    }
}
