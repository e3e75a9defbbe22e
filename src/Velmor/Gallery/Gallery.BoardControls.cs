/*
 * Shows what appears on the board during a match: offers for flags and traps, load panels, piles
 * of goods and notices of losses. Most entries work on Piece, the presenter of the current
 * player's first worker. Goods are written into the hexes first and drawn by UpdateStaticObjects
 * afterwards. ShowOffer waits a second before it opens a token panel, so that the turn is under
 * way.
 */
namespace Velmor;

/// <summary>What can be pressed on the board itself.</summary>
public static partial class Gallery
{
    static void AddBoardControls()
    {
        AddInMatch("FlagOffer", hub => ShowOffer(hub, hub.tokensController.flagsPanel, hub.tokensController.flagsPanel.ShowPanel));
        AddInMatch("TrapOffer", hub => ShowOffer(hub, hub.tokensController.trapsPanel, hub.tokensController.trapsPanel.ShowTrapPanelIcon));
        AddInMatch("MoveWithFlagOffer", hub =>
        {
            GameController.SetFocusUnit(StartMoving(hub));
            ShowOffer(hub, hub.tokensController.flagsPanel, hub.tokensController.flagsPanel.ShowPanel);
        });
        AddInMatch("OpponentUpgrades", hub => Tweens.After(1, () =>
            ShowEnemyMoves.Instance.MatAnimation(GameController.GameManager.players[1], DownActionType.Build, TopActionType.Bolster, GainType.Power)));
        AddInMatch("TrapPenalty", hub =>
        {
            hub.tokensController.trapAnimation.ShowTrapPenalty(PayType.Power, 3, Piece.Transform);
            LossNotice.Show(PayType.Power, 3, Piece.UnitLogic!.Owner);
        });
        // Created once when the entries are registered, and handed to the panel each time
        // LoadPanel is opened.
        var resources = new Dictionary<ResourceType, int> { [ResourceType.oil] = 3, [ResourceType.wood] = 12 };
        AddInMatch("LoadPanel", hub => hub.dragAndDropPanel.OnDragAndDropEnabled(Piece, resources, []));
        AddInMatch("LoadPanelOfMech", hub =>
        {
            Player owner = Piece.UnitLogic!.Owner;
            var mech = new Mech(GameController.GameManager, owner, 1) { position = Piece.UnitLogic.position };
            // The worker's presenter is given a mech as its unit, on the same hex and with the
            // same owner, so the panel treats it as a mech. The workers are passed as a new list.
            Piece.UnitLogic = mech;
            hub.dragAndDropPanel.OnDragAndDropEnabled(Piece, new Dictionary<ResourceType, int> { [ResourceType.metal] = 1 }, [.. owner.matPlayer.workers]);
        });
        AddInMatch("Piles", hub =>
        {
            int amount = 0;
            // The amount runs on across hexes and rises by one per pile. It is 0 at the start,
            // then 1, 2 and 3, which lets the loop reach all four types: the first hex gets 1 to
            // 4. At 4 the remainder is 0 again, so the next hex gets 5 to 8.
            foreach (GameHex hex in GameController.GameManager.gameBoard.factory.GetNeighboursAll())
                for (int type = 0; type <= amount % 4; type++) hex.resources[(ResourceType)type] = ++amount;
            hub.gameBoardPresenter.UpdateStaticObjects();
        });
        AddInMatch("PilesThatPay", hub =>
        {
            GameHex hex = Piece.UnitLogic!.position!;
            hex.resources[ResourceType.oil] = hex.resources[ResourceType.wood] = 3;
            // The piles must be drawn before the loop below can put the focus on their objects.
            hub.gameBoardPresenter.UpdateStaticObjects();
            CameraControler.Instance.Load(new(Piece.Transform.Position.X - 3, 0.1f, Piece.Transform.Position.Z + 2));
            foreach (GameHexPresenter.HexResource pile in hub.GetGameHexPresenter(hex).resources) pile.resourceObject.Get<ResourcePresenter>()!.SetFocus(true);
        });
    }

    /// <summary>One that the camera sees at the beginning.</summary>
    static UnitPresenter Piece => GameController.GetUnitPresenter(GameController.GameManager.PlayerCurrent!.matPlayer.workers[0])!;

    static void ShowOffer(GameController hub, TokenPanelPresenter panel, Action<GameHexPresenter, UnitPresenter> show)
    {
        Tweens.After(1, () =>   // the first turn has begun
        {
            // Piece and its hex are looked up when the delay is over, so the offer appears where
            // the worker stands by then.
            show(hub.GetGameHexPresenter(Piece.UnitLogic!.position!), Piece);
            panel.tokenPanelTriggerEvents.OnEnter?.Invoke();   // phones open it at once
        });
    }
}
