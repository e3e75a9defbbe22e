/*
 * Adds to ScriptedPeople moves that seek a conflict and a script for the battles that follow. The
 * base class reaches these overrides from PlayTurn: ChooseGain settles on moving, MoveUnits
 * answers that step, and FightBattles then runs what was started to its end. Paused is raised
 * while MoveUnits still holds the move manager, so a handler may read the match but must not
 * replace it.
 */
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic.Tests.Flow;

/// <summary>People who wander about with everything they can carry, place tokens and fight whomever they meet.</summary>
sealed class ScriptedFighters(GameManager match, int seed) : ScriptedPeople(match, seed)
{
    /// <summary>Raised between two steps of a move and at every choice of a battle.</summary>
    public event Action? Paused;

    public int Battles { get; private set; }

    CombatManager Combat => Match.combatManager;

    /// <summary>
    /// The base class would choose the other gain two times out of three, and then nobody would
    /// move.
    /// </summary>
    protected override int ChooseGain(TopAction action) => action.Type == TopActionType.MoveGain ? 0 : base.ChooseGain(action);

    protected override void MoveUnits(GainMove move)
    {
        var moves = Match.moveManager;
        // Before each move there is a chance of one in eight to stop. This also ends the loop when
        // the units that are left find no target and are picked again and again.
        while (!Match.GameFinished && moves.GetUnitsWithMove().FindAll(moves.CanUnitMove) is { Count: > 0 } units && chance.Next(8) > 0)
        {
            var unit = Pick(units);
            var start = unit.position!;
            // Characters keep off hexes with an encounter, since the script has no answer to one.
            var targets = moves.SelectUnit(unit).Keys.Where(hex => hex != start && (unit is not Character || !hex.hasEncounter)).ToList();
            if (targets.Count == 0)
                continue;
            var fights = targets.FindAll(hex => hex.Conflict(unit));
            var target = Pick(fights.Count > 0 ? fights : targets);
            // The upper bound of Next is exclusive, hence the + 1: with 5 metal on the hex, 0 to 5
            // are taken along.
            var load = start.resources.ToDictionary(resource => resource.Key, resource => chance.Next(resource.Value + 1));
            var passengers = Player.matPlayer.workers.Where(worker => worker.position == start && chance.Next(2) == 0).ToList<Unit>();
            moves.MoveSelectedUnit(target, load, unit is Mech ? passengers : null);
            Paused?.Invoke();
            moves.DoesWorkersNeedToRetreat(target);
            PlaceToken();
        }
    }

    protected override void FightBattles()
    {
        // This runs after every answered step, so without a battle the stage must already be the
        // resolved one.
        while (Combat.stage != CombatStage.CombatResovled)
        {
            Paused?.Invoke();
            Choose(Combat.GetActualPlayer()!);
            Combat.SwitchToNextStage();
        }
    }

    void Choose(Player player)
    {
        switch (Combat.stage)
        {
            case CombatStage.SelectingBattlefield:
                Battles++;
                Assert.True(Combat.SelectBattlefield(Pick(Combat.GetBattlefields())));
                break;
            case CombatStage.Preparation:
                // The first cards in hand are used, as many as the battle allows. The power is
                // drawn from 0 up to 7 or to all the player has: with 9 it is 0 to 7, with 3 it is
                // 0 to 3.
                var cards = player.combatCards.GetRange(0, Combat.GetPossibleAmountOfCombatCardsToUse(player));
                Combat.AddPlayerPowerInBattle(player,
                    new PowerSelected(cards, chance.Next(Math.Min(7, player.Power) + 1), cards.Sum(card => card.CombatBonus)));
                break;
            // The guards are tried from top to bottom: first a card that may be claimed, then the
            // winner's choice, and what remains is the withdrawal of the other side.
            case CombatStage.EndingTheBattle when Combat.CanActualPlayerGetCombatCard():
                Combat.AddCombatCard(true);
                break;
            case CombatStage.EndingTheBattle when player == Combat.GetWinner():
                Combat.DezevezCamaraderieChoice(true);
                break;
            case CombatStage.EndingTheBattle:
                // Workers cannot cross the water alone.
                var onFoot = Combat.GetUnitsToWithdraw().FindAll(unit => unit is Worker);
                // Mechs and characters leave first for a position the battle offers, then the
                // workers go to the capital. Either group may be empty and is then skipped.
                if (Combat.GetUnitsToWithdraw().Except(onFoot).ToList() is { Count: > 0 } others)
                    Assert.True(Combat.WithdrawToPosition(others, Pick(Combat.GetWithdrawPositions())));
                if (onFoot.Count > 0)
                    Assert.True(Combat.WithdrawToPosition(onFoot, player.GetCapital()!));
                break;
        }
    }

    void PlaceToken()
    {
        var (tokens, character) = (Match.tokenManager, Player.character);
        var hex = character.position!;
        if (tokens.SameAsLastMovedUnit(character) && tokens.HexCondition(character)
            && (tokens.CanPlaceFlag(hex, character) || tokens.CanPlaceTrap(hex, character)))
            tokens.PlaceToken(hex);
    }
}
