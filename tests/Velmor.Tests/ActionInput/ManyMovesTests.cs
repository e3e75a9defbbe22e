/*
 * Plays twelve turns of random moves by a person and compares the shown board with the match
 * through BoardAgreement. Each turn waits until the person may act, scatters goods, starts the
 * move action and leaves the rest to PlayMoves. The test draws its own choices from one Random
 * with a given seed, so adding or removing a draw changes all later ones.
 */
using Velmor.Tests.Match;

namespace Velmor.Tests.ActionInput;

/// <summary>Many moves with changing loads, now and then broken off. The board must show the match after each of them.</summary>
public sealed class ManyMovesTests : InputTest
{
    static MovePresenter Moves => (MovePresenter)HumanInputHandler.Instance.movePresenter;
    static ExchangePanelPresenter Loads => Moves.exchangePanel;

    Random chance = new();

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, true)]
    public void The_board_follows_whatever_a_person_moves(int seed, bool phone)
    {
        chance = new(seed);
        Begin(phone);
        for (int i = 0; i < 3; i++) Person.matFaction.mechs.Add(new Mech(Match, Person, (short)(1 + i % 2)) { position = Farm });
        for (int turn = 0; turn < 12; turn++)
        {
            app.RunUntil(() => Match.PlayerCurrent == Person && ShowEnemyMoves.Instance.AllAnimationsFinished() && !Match.combatManager.IsPlayerInCombat(), 120);
            // Units can share a hex, and Distinct keeps it from being dealt goods twice. Each kind
            // gets 0 to 2, as Next(3) excludes 3.
            foreach (GameHex hex in Person.GetAllUnits().Select(unit => unit.position!).Distinct())
                for (ResourceType good = ResourceType.oil; good <= ResourceType.wood; good++) hex.resources[good] = chance.Next(3);
            // The goods were written straight into the match, so the board has to be redrawn
            // before it is compared.
            Hub.gameBoardPresenter.UpdateBoard(true, true);
            Take(TopActionType.MoveGain);
            app.Frame();
            PlayMoves(turn);
            Hub.NextTurn();
        }
    }

    void PlayMoves(int turn)
    {
        // The limit is needed because a step can be broken off without using up a move, so units
        // may stay movable.
        for (int step = 0; Asking == Moves && step < 12; step++)
        {
            Unit[] units = [.. Match.moveManager.GetUnitsWithMove().Where(unit => Match.moveManager.CanUnitMove(unit))];
            if (units.Length == 0) break;
            GameController.SetFocusUnit(GameController.GetUnitPresenter(units[chance.Next(units.Length)])!);
            for (int change = chance.Next(6); change > 0; change--) ChangeLoad();
            if (chance.Next(3) == 0) app.Run(chance.NextSingle());
            GameHex[] targets = [.. Match.gameBoard.hexMap.OfType<GameHex>().Where(hex => Moves.IsMovePossible(hex) && Suits(hex, Match.moveManager.selectedUnit!))];
            if (targets.Length == 0 || chance.Next(5) == 0) continue;
            GameController.SetFocusHex(Hub.GetGameHexPresenter(targets[chance.Next(targets.Length)]));
            if (YesNoDialog.IsAnyShown) app.KeyPress(chance.Next(3) == 0 ? Key.Escape : Key.Space);
            // Half of the moves are followed at once by the next step. The others get 4 seconds,
            // which is 240 frames, before the comparison.
            if (chance.Next(2) == 0) continue;
            app.Run(4);
            if (Loads.GetContext().containerUnit != null) continue;   // part of what is there rides on a unit
            List<string> wrong = BoardAgreement.Differences();
            Assert.True(wrong.Count == 0, $"Turn {turn}, step {step}: {string.Join("; ", wrong)}");
        }
        // The action may have ended by itself with the last move, so it is closed only while it
        // still asks.
        if (Asking == Moves) Moves.OnEndActionConfirmClicked();
        app.Run(4);
        List<string> left = BoardAgreement.Differences();
        Assert.True(left.Count == 0, $"After turn {turn}: {string.Join("; ", left)}");
        Assert.All(Person.matFaction.mechs, mech => Assert.Empty(GameController.GetUnitPresenter(mech)!.loadedUnits));
    }

    /// <summary>
    /// A conflict rules a hex out for any unit, the factory and an untaken encounter only for a
    /// Character.
    /// </summary>
    static bool Suits(GameHex hex, Unit unit) =>
        !hex.Conflict(unit) && !(unit is Character && (hex.hexType == HexType.factory || hex is { hasEncounter: true, encounterTaken: false }));

    void ChangeLoad()
    {
        switch (chance.Next(6))
        {
            case 0: Loads.PassAllToUnit(); break;
            case 1: Loads.LoadAllWorkersToMech(); break;
            case 2: Loads.LoadFirstWorkerWithMoveMaxUnload(); break;
            case 3: Loads.LoadFirstWorkerWithoutMoveMaxUnload(); break;
            // Covers 4 and 5, so a single resource is passed in two of six draws.
            default: Loads.PassOneResourceToUnitMaxUnload((ResourceType)chance.Next(4)); break;
        }
    }
}
