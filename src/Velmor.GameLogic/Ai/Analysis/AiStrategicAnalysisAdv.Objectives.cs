namespace Velmor.GameLogic;

/// <summary>The objective card that a hard bot pursues.</summary>
public partial class AiStrategicAnalysisAdv
{
    /// <summary>The cards that the bot knows how to play for.</summary>
    static class ObjectiveId
    {
        public const int Mountains = 1;
        public const int Tunnels = 2;
        public const int Farms = 3;
        public const int Tundras = 4;
        public const int SendOneBackAsAWarning = 6;
        public const int MachineOverMuscle = 7;
        public const int Forests = 10;
        public const int Villages = 11;
        public const int BalancedWorkforce = 15;
        public const int AroundTheFactory = 17;
    }

    public void UpdateObjectiveArea(AiPlayer aiPlayer)
    {
        objectiveArea.Clear();
        if (ChooseObjective(aiPlayer) is not { } card)
            return;
        var board = gameManager.gameBoard;
        var candidates = card.CardId switch
        {
            ObjectiveId.Mountains => board.mountains,
            ObjectiveId.Tunnels => board.tunnels,
            ObjectiveId.Farms => board.farms,
            ObjectiveId.Tundras => board.tundras,
            ObjectiveId.Forests => board.forest,
            ObjectiveId.Villages => board.villages,
            // That objective forbids a factory card.
            _ => aiPlayer.player.matPlayer.HasFactoryCard ? [] : board.factory.GetNeighboursAll(),
        };
        if (candidates.Count == 0)
            return;
        objectiveTarget = card.CardId == ObjectiveId.AroundTheFactory ? 2 : 3;
        foreach (var hex in candidates)
        {
            if (IsFreeOrOwn(aiPlayer, hex) || !IsOccupied(hex))
                objectiveArea.Add(hex);
        }
    }

    /// <summary>Sends units onto the objective's hexes, but only when one move is enough to fulfil it.</summary>
    public void UpdateMoveTargetsObjective(AiPlayer aiPlayer, int priFight)
    {
        const int moreThanFight = 100;
        if (objectiveArea.Count == 0 || Seat(aiPlayer) is not (
            (Faction.Dezevez, PlayerMatType.Engineering or PlayerMatType.Mechanical or PlayerMatType.Agricultural)
            or (Faction.Raruda, PlayerMatType.Innovative)
            or (Faction.Vuveve, PlayerMatType.Industrial or PlayerMatType.Mechanical)))
            return;

        var plan = new OrderedDictionary<Unit, GameHex>();
        foreach (var unit in moveRangeAll.Keys)
        {
            if (!movePriority.ContainsKey(unit) && objectiveArea.Remove(unit.position!))
                plan.Add(unit, unit.position!);
        }
        var holders = plan.Count;
        if (aiPlayer.AiTopActions[GainType.Move].GetTopGainAction().Amount < objectiveTarget - holders)
            return;
        foreach (var (unit, range) in moveRangeAll)
        {
            if (plan.Count >= objectiveTarget)
                break;
            if (movePriority.ContainsKey(unit) || plan.ContainsKey(unit) || range.Keys.FirstOrDefault(objectiveArea.Contains) is not { } target)
                continue;
            objectiveArea.Remove(target);
            plan.Add(unit, target);
        }
        if (plan.Count < objectiveTarget)
            return;

        moveToObjective = true;
        for (var i = 0; i < plan.Count; i++)
        {
            var (unit, target) = plan.GetAt(i);
            Send(unit, i < holders ? 0 : priFight + moreThanFight, target, moveRangeAll[unit][target]);
        }
    }

    /// <summary>Attacks one or two lone workers for the objective that asks for a won battle and much power.</summary>
    public void UpdateMoveTargetsObjectiveSendOneBackAsAWarning(AiPlayer aiPlayer, int priFight)
    {
        const int moreThanFight = 100;
        const int powerAsked = 7;
        if (Seat(aiPlayer) is not (Faction.Vuveve, PlayerMatType.Industrial) || aiPlayer.player.Power < powerAsked
            || !HasOpenObjective(aiPlayer, ObjectiveId.SendOneBackAsAWarning))
            return;
        Unit? chosen = null;
        GameHex? target = null;
        foreach (var (unit, range) in moveRangeAll)
        {
            if (unit is Worker || movePriority.ContainsKey(unit))
                continue;
            foreach (var hex in range.Keys)
            {
                if (!IsFreeOrOwn(aiPlayer, hex) && HasFewWorkersOnly(hex)
                    && (chosen == null || ObjectiveSendOneBackPriority(unit, hex) > ObjectiveSendOneBackPriority(chosen, hex)))
                    (chosen, target) = (unit, hex);
            }
        }
        if (chosen != null && target != null)
            Send(chosen, priFight + moreThanFight, target, moveRangeAll[chosen][target]);

        static bool HasFewWorkersOnly(GameHex hex)
        {
            var workers = hex.GetOwnerWorkers().Count;
            return workers is 1 or 2 && workers == hex.GetOwnerUnitCount();
        }
    }

    /// <summary>The bot would rather send a mech than its character.</summary>
    public int ObjectiveSendOneBackPriority(Unit unit, GameHex hex) => unit is Mech ? 10 : 1;

    static bool HasOpenObjective(AiPlayer aiPlayer, int cardId)
        => aiPlayer.player.objectiveCards.Exists(card => card.CardId == cardId && card.status == ObjectiveCard.ObjectiveStatus.Open);

    static ObjectiveCard? ChooseObjective(AiPlayer aiPlayer)
    {
        ObjectiveCard? chosen = null;
        foreach (var card in aiPlayer.player.objectiveCards)
        {
            if (card.status == ObjectiveCard.ObjectiveStatus.Open && Weight(card) > (chosen == null ? 0 : Weight(chosen)))
                chosen = card;
        }
        return chosen;

        static int Weight(ObjectiveCard card) => card.CardId switch
        {
            ObjectiveId.Tunnels => 10,
            ObjectiveId.Mountains or ObjectiveId.Farms or ObjectiveId.Tundras or ObjectiveId.Forests or ObjectiveId.Villages => 9,
            ObjectiveId.AroundTheFactory => 8,
            _ => 0,
        };
    }
}
