namespace Velmor.GameLogic;

/// <summary>
/// Whom the bot attacks. Two more attacks have reasons of their own: <see cref="SendRaiders"/> and
/// <see cref="AiStrategicAnalysisAdv.UpdateMoveTargetsObjectiveSendOneBackAsAWarning"/> for an objective.
/// </summary>
public partial class AiStrategicAnalysis
{
    const int UnitsPerAttack = 2;

    /// <summary>What an attack on the hex is worth; nothing above zero, no attack.</summary>
    public virtual float isWorthAttacking(GameHex hex, AiPlayer aiPlayer) => Seat(aiPlayer) switch
    {
        (Faction.Rovuzu or Faction.Varuza, _) => WorthWithoutWorkers(hex),
        (Faction.Dezevez or Faction.Vuveve, PlayerMatType.Industrial) => CannotBeat(hex, aiPlayer) ? 0 : WorthOfSpoils(hex, aiPlayer),
        _ => 1,
    };

    /// <summary>Chasing away workers costs popularity.</summary>
    protected static float WorthWithoutWorkers(GameHex hex) => 2 - hex.GetOwnerWorkers().Count;

    /// <summary>The defenders can commit more cards than the bot, or as many and are stronger otherwise.</summary>
    protected bool CannotBeat(GameHex hex, AiPlayer aiPlayer)
    {
        var bot = aiPlayer.player;
        var owner = hex.Owner!;
        var defence = hex.GetOwnerMechs().Count + (hex.HasOwnerCharacter() ? 1 : 0);
        if (owner.matFaction.HasUnlocked(AbilityPerk.PeoplesArmy) && hex.GetOwnerWorkers().Count > 0)
            defence++;
        defence = Math.Min(defence, owner.combatCards.Count);
        var free = enemyCanBeAttackedBy[hex].Count(unit => !movePriority.ContainsKey(unit));
        var attack = Math.Min(Math.Min(free, UnitsPerAttack), bot.combatCards.Count);
        return defence > attack || (defence == attack && owner.Power >= bot.Power && owner.combatCards.Count >= bot.combatCards.Count);
    }

    /// <summary>The resources won, less what the workers there cost. Two attackers make it certain.</summary>
    protected float WorthOfSpoils(GameHex hex, AiPlayer aiPlayer)
    {
        const float certainty = 10;
        var workers = hex.GetOwnerWorkers().Count;
        var worth = aiPlayer.player.matFaction.faction switch
        {
            Faction.Dezevez when aiPlayer.player.matFaction.SkillUnlocked[MatFaction.ThirdSkill] => workers / 8,
            Faction.Vuveve => 1.5f - 1.5f * workers,
            _ => 2 - workers,
        };
        worth += hex.GetResourceCount() / 2;
        return worth > 0 && enemyCanBeAttackedBy[hex].Count >= UnitsPerAttack ? worth + certainty : worth;
    }

    /// <summary>Notes which defended hexes the unit reaches.</summary>
    protected void AddAttacker(AiPlayer aiPlayer, Unit unit)
    {
        var range = moveRangeAll[unit];
        moveRange[unit] = range;
        foreach (var hex in range.Keys)
        {
            if (hex.Owner == aiPlayer.player || !hex.IsDefended)
                continue;
            if (!enemyCanBeAttackedBy.TryGetValue(hex, out var attackers))
                enemyCanBeAttackedBy.Add(hex, attackers = []);
            attackers.Add(unit);
        }
    }

    /// <param name="aiPlayer">The bot.</param>
    /// <param name="priFight">The priority of the attack; without one there is none.</param>
    /// <param name="atAnyPower">The bot does not wait until it is strong.</param>
    /// <param name="weighsFights">The bot takes the best fight that it expects to win, else the last one that is worth it.</param>
    /// <param name="sendsSecond">A second unit follows the first.</param>
    protected void PlanAttack(AiPlayer aiPlayer, int priFight, bool atAnyPower, bool weighsFights, bool sendsSecond)
    {
        const int enoughPower = 7;
        const int combatStars = 2;
        var player = aiPlayer.player;
        if (priFight < 1 || enemyCanBeAttackedBy.Count == 0 || (!atAnyPower && player.Power < enoughPower)
            || (player.GetNumberOfStars(StarType.Combat) >= combatStars && player.matFaction.factionPerk != AbilityPerk.Dominate))
            return;
        if ((weighsFights ? FindBestFight(aiPlayer) : FindLastFight(aiPlayer)) is not { } target)
            return;

        var attackers = enemyCanBeAttackedBy[target];
        var isIndustrialVuveve = Seat(aiPlayer) is (Faction.Vuveve, PlayerMatType.Industrial);
        var attacker = isIndustrialVuveve ? attackers.Find(IsFree) : attackers[0];
        if (attacker != null && IsFree(attacker))
        {
            Send(attacker, priFight, target, moveRange[attacker][target]);
            TakeFightingWorker(aiPlayer, attacker, target);
        }
        if (sendsSecond && attackers.Find(IsFree) is { } second)
            Send(second, priFight, target, moveRange[second][target]);

        bool IsFree(Unit unit) => !movePriority.ContainsKey(unit);
    }

    GameHex? FindBestFight(AiPlayer aiPlayer)
    {
        GameHex? target = null;
        var best = 0f;
        foreach (var hex in enemyCanBeAttackedBy.Keys)
        {
            var worth = isWorthAttacking(hex, aiPlayer);
            if (worth > best && aiPlayer.CombatPreparation(true, hex, hex.Owner))
                (target, best) = (hex, worth);
        }
        return target;
    }

    GameHex? FindLastFight(AiPlayer aiPlayer)
        => enemyCanBeAttackedBy.Keys.LastOrDefault(hex => isWorthAttacking(hex, aiPlayer) > 0);

    /// <summary>Where workers fight, one rides along, unless those who stay would be too few for the fields.</summary>
    void TakeFightingWorker(AiPlayer aiPlayer, Unit attacker, GameHex target)
    {
        if (attacker is not Mech mech || !aiPlayer.player.matFaction.HasUnlocked(AbilityPerk.PeoplesArmy))
            return;
        var workers = mech.position!.GetOwnerWorkers();
        if (IsProduction(target) && workers.Count <= resourceCostSingleAction[ResourceProduced(target.hexType)])
            return;
        if (workers.Find(worker => !IsPassenger(worker)) is { } companion)
            TakeAlong(mech, companion);
    }

    protected bool IsPassenger(Worker worker) => moveMechPassengers.Values.Any(passengers => passengers.Contains(worker));
}
