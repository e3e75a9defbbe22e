/*
 * Brings a running match to the point where it waits for a person's choice. An entry first
 * prepares the current player's pieces and goods, then begins a top action through Take or a
 * single step through Ask, and may go on to press or select something as the person would. The
 * helpers change the match's own data and refresh the board afterwards, because pieces added to
 * the lists are not drawn by that alone. They all start from the hex of the current player's first
 * worker, so that worker must exist and stand on the board.
 */
namespace Velmor;

/// <summary>What a person is asked while an action runs.</summary>
public static partial class Gallery
{
    static void AddActionInput()
    {
        AddInMatch("Produce", hub => Take(hub, TopActionType.Produce));
        AddInMatch("ProduceMuch", hub =>
        {
            GatherWorkers(hub, 6);
            Take(hub, TopActionType.Produce);
        });
        AddInMatch("ProduceFromAfar", hub =>
        {
            // Each round adds one more worker to every suitable neighbour hex. With four such
            // hexes, three rounds add twelve workers.
            for (int i = 0; i < 3; i++) SpreadWorkers(hub);
            Take(hub, TopActionType.Produce);
            Tweens.After(1, () => hub.cameraControler.Load(new(-8, 0.8f, 0)));
        });
        AddInMatch("Move", hub => GameController.SetFocusUnit(StartMoving(hub)));
        AddInMatch("MoveLoaded", hub =>
        {
            GameController.SetFocusUnit(StartMoving(hub));
            // The exchange panel is looked up right away and only the call to LoadEverything
            // waits, so the focus must already be set on the line before.
            Tweens.After(1, ((MovePresenter)HumanInputHandler.Instance.movePresenter).exchangePanel.LoadEverything);
        });
        AddInMatch("MoveFromAbove", hub =>
        {
            GameController.SetFocusUnit(StartMoving(hub));
            hub.cameraControler.Load(new(-8, 1, 0));
        });
        AddInMatch("MoveBesideNumbers", hub =>
        {
            GameController.SetFocusUnit(StartMoving(hub));
            hub.playerStats.Expand();
            hub.playerStats.ExpandDown();
        });
        AddInMatch("MoveIntoBattle", hub =>
        {
            // The enemies come first because PlaceEnemies does not redraw anything; the board
            // update inside StartMoving shows them. The first worker needs a mountain beside it,
            // or First throws.
            PlaceEnemies(Person.matPlayer.workers[0].position!.GetNeighboursAll().First(hex => hex.hexType == HexType.mountain));
            GameController.SetFocusUnit(StartMoving(hub));
        });
        AddInMatch("MoveByDragging", hub =>
        {
            // Set before the move begins, and only on standalone platforms. No unit is given the
            // focus here, unlike in the other move entries.
            if (PlatformManager.IsStandalone) hub.SetDragAndDrop(true);
            StartMoving(hub);
        });
        AddInMatch("HexPointers", hub =>
        {
            CameraControler.Instance.Load(new(0, 0.15f, 0));
            hub.hexPointerController.SetHexesWithResource([.. GameController.GameManager.gameBoard.bases.Values.Select(hub.GetGameHexPresenter)]);
        });
        AddInMatch("Trade", hub => Take(hub, TopActionType.Trade));
        AddInMatch("TradeCrowded", hub =>
        {
            SpreadWorkers(hub);
            Take(hub, TopActionType.Trade);
        });
        AddInMatch("Amount", hub =>
        {
            // Taken out of the automatic gains before the action begins, so that the amount of
            // power is left to the person.
            Person.automaticGain[GainType.Power] = false;
            Take(hub, TopActionType.Bolster);
        });
        AddInMatch("NewWorker", hub => Ask(hub, new GainWorker(GameController.GameManager, 1, 0, false)));
        AddInMatch("Upgrade", hub => Ask(hub, new GainUpgrade(GameController.GameManager, 1, 0, false)));
        AddInMatch("UpgradeCost", hub =>
        {
            Ask(hub, new GainUpgrade(GameController.GameManager, 1, 0, false));
            // Raised only after Ask has enabled the input for the upgrade, as if the first upgrade
            // of section 0 had been picked.
            hub.matPlayer.matSection[0].topActionPresenter.upgradeListeners[0].Raise();
        });
        AddInMatch("EndActionQuestion", hub =>
        {
            Take(hub, TopActionType.Trade);
            // Take has to come first, since it starts the trade whose presenter is selected here.
            // Pressing the slip's button with nothing traded yet brings up the question.
            HumanInputHandler.Instance.selectedPresenter!.Slip.Button.Press();
        });
        // Phones: what the slip asks after a tap on a hex or an emblem.
        AddInMatch("ProduceHere", hub =>
        {
            Take(hub, TopActionType.Produce);
            Scenes.FindAll<ProductionGridPresenter>().First().ClickApprove();
        });
        AddInMatch("TradeHere", hub =>
        {
            Take(hub, TopActionType.Trade);
            Scenes.FindAll<TradeButtonsPanel>().First().ReportClickedMobile();
        });
        AddInMatch("PassCoinsTo", hub => hub.playersFactions.passCoinsPresenter!.Show(GameController.GameManager.players.First(player => player != Person)));
        AddInMatch("PassCoins", hub => hub.playersFactions.LogoPressed(1));
    }

    /// <summary>
    /// Read anew at each use, so it follows the match's current player and needs a match in
    /// progress.
    /// </summary>
    static Player Person => GameController.GameManager.PlayerCurrent!;

    static void Take(GameController hub, TopActionType type)
    {
        GameManager match = GameController.GameManager;
        // Finds the section by its action instead of assuming a place. If Trade stands in section
        // 2, ids 0 and 1 fail the test and First stops at 2; a type missing from these sections
        // throws.
        int section = Enumerable.Range(0, MatPlayer.FactorySection).First(id => Person.matPlayer.GetPlayerMatSection(id)!.ActionTop!.Type == type);
        match.ChooseSection(section);
        Person.Coins += 5;
        match.actionManager.SetSectionAction(Person.matPlayer.GetPlayerMatSection(section)!.ActionTop!, null, 0);
    }

    /// <summary>Asks for one step outside of any action.</summary>
    static void Ask(GameController hub, GainAction step)
    {
        GameController.GameManager.ChooseSection(0);
        // The step is constructed without a player, so it must get one before input is enabled for
        // it.
        step.SetPlayer(Person);
        HumanInputHandler.Instance.EnableInputForGainAction(step);
    }

    /// <returns>the piece of a mech that can take much along</returns>
    static UnitPresenter StartMoving(GameController hub)
    {
        GameHex hex = Person.matPlayer.workers[0].position!;
        var mech = new Mech(GameController.GameManager, Person, 2) { position = hex };
        // The mech joins the list before GatherWorkers runs, so the board update in there covers
        // mech and workers together. Its presenter is looked up only at the end, once it has been
        // drawn.
        Person.matFaction.mechs.Add(mech);
        GatherWorkers(hub, 3);
        (hex.resources[ResourceType.oil], hex.resources[ResourceType.wood]) = (2, 1);
        hub.gameBoardPresenter.UpdateStaticObjects();
        Take(hub, TopActionType.MoveGain);
        return GameController.GetUnitPresenter(mech)!;
    }

    static void PlaceEnemies(GameHex hex)
    {
        // Needs at least one player who is not human, or First throws. The owner of the hex is set
        // by hand, and the caller has to refresh the board.
        Player bot = GameController.GameManager.players.First(player => !player.IsHuman);
        bot.matPlayer.workers.Add(new Worker(GameController.GameManager, bot, 1, 0) { position = hex });
        bot.matFaction.mechs.Add(new Mech(GameController.GameManager, bot, 1) { position = hex });
        hex.Owner = bot;
    }

    static void GatherWorkers(GameController hub, int count)
    {
        // Only tops the list up: with two workers and a count of 6, four are added on the first
        // worker's hex. Workers already there stay where they are, and a list that is long enough
        // is left alone, though the board is still refreshed.
        GameHex hex = Person.matPlayer.workers[0].position!;
        while (Person.matPlayer.workers.Count < count) Person.matPlayer.workers.Add(new Worker(GameController.GameManager, Person, 1, 0) { position = hex });
        hub.gameBoardPresenter.UpdateBoard(true, true);
    }

    /// <summary>On hexes side by side.</summary>
    static void SpreadWorkers(GameController hub)
    {
        // New workers go to the end of the list, so the first worker, and with it the centre,
        // stays the same when this is called repeatedly.
        GameHex hex = Person.matPlayer.workers[0].position!;
        foreach (GameHex near in hex.GetNeighboursAll().Where(near => near.hexType is not (HexType.capital or HexType.lake)))
            Person.matPlayer.workers.Add(new Worker(GameController.GameManager, Person, 1, 0) { position = near });
        // Ownership is brought up to date before the board is drawn, as the new workers may have
        // changed it. The map has empty cells, hence the null check.
        foreach (GameHex changed in GameController.GameManager.gameBoard.hexMap) changed?.UpdateOwnership();
        hub.gameBoardPresenter.UpdateBoard(true, true);
    }
}
