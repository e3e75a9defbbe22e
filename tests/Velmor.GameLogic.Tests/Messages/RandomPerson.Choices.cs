/*
 * Makes the random decisions with which a person fills in a step or fights a battle. Act passes
 * the waiting step to Answer, which sets the choice on it, and ends the input itself afterwards;
 * before that, ProduceOn works one hex at a call until it returns false. While a battle is on, Act
 * calls Fight instead, which does one thing for the current stage and returns false when this
 * person has nothing to decide. Several choices keep a small chance of taking less than is
 * offered, so that partial answers are tried too.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Tests.Messages;

/// <summary>What the person answers when a step or a battle asks.</summary>
sealed partial class RandomPerson
{
    void Answer(BaseAction step)
    {
        switch (step)
        {
            case PayResource pay:
                var bundles = Enough(pay);
                // Null means that the price cannot be met. The step then stays unset, and Act
                // breaks off the section action if GetLastPayAction still finds a payment.
                Assert.True(bundles == null
                    || pay.SetResources(bundles, bundles.Exists(bundle => bundle.resourceType == ResourceType.combatCard) ? Pick(Me.combatCards) : null));
                break;
            case PayCombatCard pay:
                Assert.True(pay.SetCombatCards(Me.combatCards.OrderBy(_ => chance.Next()).Take(pay.Amount).ToList()));
                break;
            case GainStat gain:
                // One time in four any amount from 0 up, else all of it: with 3 on offer, 0 to 3.
                gain.ChooseAmount((short)(Maybe(4) ? chance.Next(gain.Amount + 1) : gain.Amount));
                break;
            case GainProduce produce:
                produce.SelectAction();
                break;
            case GainAnyResource trade:
                var places = trade.IsEncounter ? [Me.character.position!] : HexesWithWorkers();
                // Starting at 1 leaves one resource out. Each gets its own random place, and
                // without a place none is set.
                for (var i = Maybe(4) ? 1 : 0; i < trade.Amount && places.Count > 0; i++)
                    trade.AddResourceToField((ResourceType)chance.Next(4), Pick(places), 1);
                break;
            case GainResource gain:
                gain.SetDestinationAmount(Me.character.position, (short)(Maybe(4) ? chance.Next(gain.Amount + 1) : gain.Amount));
                break;
            case GainUpgrade upgrade:
                var gains = Sections().SelectMany(section => Enumerable.Range(0, section.ActionTop.GetNumberOfGainActions())
                    .Select(section.ActionTop.GetGainAction));
                Assert.True(upgrade.SetPayAndGainActions(Pick(gains.Where(gain => gain.CanUpgrade()).ToList()),
                    Pick(Sections().Select(section => section.ActionDown.GetPayAction(0)).Where(pay => pay.CanUpgrade()).ToList())));
                break;
            case GainMech mech:
                var skill = Pick(Enumerable.Range(0, 4).Where(id => !Me.matFaction.SkillUnlocked[id]).ToList());
                // Without a worker on a fitting hex nothing is set, except in an encounter, where
                // the character's hex serves.
                if (mech.IsEncounter || HexesWithWorkers().Count > 0)
                    mech.SetMechAndLocation(new Mech(Match, Me, 1), mech.IsEncounter ? Me.character.position : Pick(HexesWithWorkers()), skill);
                break;
            case GainBuilding build:
                var structure = Pick(Sections().Select(section => section.ActionTop.Structure!).Where(building => !building.IsOnMap()).ToList());
                var sites = build.IsEncounter ? [Me.character.position!] : HexesWithWorkers().FindAll(hex => hex.Building == null);
                if (sites.Count > 0)
                    build.SetStructureAndLocation(structure, Pick(sites));
                break;
            case GainRecruit enlist:
                var bonus = Pick(Me.matFaction.OneTimeBonuses.Where(entry => !entry.Value).Select(entry => entry.Key).ToList());
                var type = Pick(Sections().Select(section => section.ActionDown).Where(action => !action.RecruitEnlisted()).ToList()).Type;
                Assert.True(enlist.SetSectionAndBonus(type, Me.matFaction.GetOneTimeBonus(bonus)));
                break;
            case GainWorker workers:
                // With factory card 14 the workers appear beside mechs, otherwise where workers
                // stand already.
                var camps = workers.IsEncounter ? [Me.character.position!]
                    : Me.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection) is { CardId: 14 } ? Me.matFaction.mechs.Select(mech => mech.position!)
                        .Where(hex => hex.hexType != HexType.capital)
                        .ToList()
                    : HexesWithWorkers();
                if (camps.Count > 0)
                    workers.SetLocationAndWorkersAmount(Pick(camps), Maybe(4) ? 0 : Math.Min(workers.Amount, Me.matPlayer.IdleWorkersCount()));
                break;
            case GainPeekCombatCards peek:
                peek.SetFaction(Pick(Match.players).matFaction.faction);
                break;
            // The moves were made in MoveOn, which has just returned false.
            case GainMove:
                break;
            default:
                Assert.Fail($"Asked for {step}");
                break;
        }
    }

    /// <summary>On one hex, with all who work there or some of them; false when the production is over.</summary>
    bool ProduceOn(GainProduce step)
    {
        // It does not work for a factory card.
        var mill = step.MillProduce ? Match.gameBoard.hexMap.Cast<GameHex?>().FirstOrDefault(hex => hex?.HasMillOf(Me) == true) : null;
        // The mill's hex counts even without workers and after the number of fields is used up.
        // Each hex serves once, so those in ResourceFields drop out.
        var hexes = HexesWithWorkers().Append(mill).OfType<GameHex>().Distinct()
            .Where(hex => !step.ResourceFields.ContainsKey(hex) && (step.FieldsLeftToProduce > 0 || hex == mill)).ToList();
        if (hexes.Count == 0 || Maybe(8))
            return false;
        var hex = Pick(hexes);
        // The mill works like one more worker. In a village the idle workers are the limit: 3
        // workers and the mill with 2 idle give 2 at most, elsewhere 4.
        var workers = Me.matPlayer.workers.Count(worker => worker.position == hex) + (hex == mill ? 1 : 0);
        var most = Math.Min(workers, hex.hexType == HexType.village ? Me.matPlayer.IdleWorkersCount() : workers);
        return step.ExecuteOnce(hex, Maybe(4) ? chance.Next(most + 1) : most);
    }

    /// <summary>
    /// Random pieces that make up the exact price, or null when there are not enough. A price of 0
    /// gives an empty list, not null.
    /// </summary>
    List<ResourceBundle>? Enough(PayResource pay)
    {
        var pieces = new List<ResourceBundle>();
        foreach (var hex in Me.OwnedFields(false).Where(hex => hex.hexType != HexType.capital))
        {
            for (var type = ResourceType.oil; type <= ResourceType.wood; type++)
            {
                if (pay.AnyResource || type == pay.ResourceToPay)
                    pieces.AddRange(Enumerable.Repeat(new ResourceBundle(hex, type, 1), hex.resources[type]));
            }
        }
        // With Coercion one combat card can stand for a resource of whatever type is due.
        if (Me.matFaction.factionPerk == AbilityPerk.Coercion && Me.combatCards.Count > 0)
            pieces.Add(new ResourceBundle(Me.character.position!, ResourceType.combatCard, 1));
        var chosen = new List<ResourceBundle>();
        foreach (var piece in pieces.OrderBy(_ => chance.Next()))
        {
            // For different resources a type counts once: from oil, oil and wood a price of 2
            // takes oil and wood, a price of 3 fails.
            if (chosen.Count < pay.Amount && !(pay.DifferentResources && chosen.Exists(other => other.resourceType == piece.resourceType)))
                chosen.Add(piece);
        }
        return chosen.Count == pay.Amount ? chosen : null;
    }

    IEnumerable<MatPlayerSection> Sections() => Enumerable.Range(0, 4).Select(id => Me.matPlayer.GetPlayerMatSection(id)!);

    List<GameHex> HexesWithWorkers()
        => [.. Me.matPlayer.workers.Select(worker => worker.position!)
            .Where(hex => hex.hexType is not (HexType.capital or HexType.lake or HexType.factory))
            .Distinct()];

    bool Fight()
    {
        switch (Combat.stage)
        {
            case CombatStage.SelectingBattlefield when Match.IsMyTurn():
                Combat.SelectBattlefield(Pick(Combat.GetBattlefields()));
                Combat.SwitchToNextStage();
                return true;
            case CombatStage.Diversion when Combat.actualPlayer == Me:
                // One time in three the ability is left unused. The message below goes out after
                // the stage has changed, and also when UseAbility finds nothing to use.
                var used = !Maybe(3) && UseAbility();
                Combat.SwitchToNextStage();
                if (!used)
                    Match.OnActionSent(new AbilityNotUsedMessage());
                return true;
            // Either side may come first; IsPowerSet keeps this person from answering twice.
            case CombatStage.Preparation when Combat.IsPlayerInCombat(Me) && !Combat.IsPowerSet(Me):
                var cards = Me.combatCards.OrderBy(_ => chance.Next()).Take(chance.Next(Combat.GetPossibleAmountOfCombatCardsToUse(Me) + 1)).ToList();
                // With 9 power 0 to 7 are spent, with 3 power 0 to 3.
                Combat.AddPlayerPowerInBattle(Me, new PowerSelected(cards, chance.Next(Math.Min(7, Me.Power) + 1), cards.Sum(card => card.CombatBonus)));
                Combat.SwitchToNextStage();
                return true;
            case CombatStage.EndingTheBattle when Combat.actualPlayer == Me:
                if (Combat.CanActualPlayerGetCombatCard())
                    Combat.AddCombatCard(Maybe());
                else if (Combat.GetWinner() == Me)
                    Combat.DezevezCamaraderieChoice(Maybe());
                else if (Withdraw())
                    Match.OnActionSent(new EndRovuzuSkillMessage((int)Faction));
                else
                    return true;
                // Reached when a choice was made or nobody is left to withdraw. While units
                // remain, the stage stays and a later Act withdraws more.
                Combat.SwitchToNextStage();
                return true;
            default:
                return false;
        }
    }

    bool UseAbility()
    {
        var mat = Me.matFaction;
        // Sword serves the attacker alone; otherwise the ability at index 2 decides, and one that
        // is not listed here gives false.
        var ability = mat.HasUnlocked(AbilityPerk.Sword) && Combat.attacker == Me ? AbilityPerk.Sword : mat.abilities[2];
        switch (ability)
        {
            case AbilityPerk.Artillery: Combat.RemovePowerFromEnemy(1); return true;
            case AbilityPerk.Disarm or AbilityPerk.Sword: Combat.RemovePowerFromEnemy(0); return true;
            case AbilityPerk.Scout: Combat.StealCombatCardFromEnemy(Pick(Combat.GetEnemyOf(Me)!.combatCards)); return true;
            case AbilityPerk.Shield or AbilityPerk.Ronin: Combat.BolsterBeforeCombat(); return true;
            default: return false;
        }
    }

    /// <summary>All units together, or one with whom it takes along; true when nobody is left.</summary>
    bool Withdraw()
    {
        var units = Combat.GetUnitsToWithdraw();
        var workers = units.OfType<Worker>().ToList();
        // Units other than workers are tried in the order of the list, each with an even chance to
        // lead; null sends all together.
        var leader = units.Find(unit => unit is not Worker && Maybe());
        // Workers not loaded here stay behind for a later call.
        if (leader is Mech mech)
            Combat.LoadWorkers(workers = workers.FindAll(_ => Maybe()), mech);
        var group = leader is Mech ? [leader, .. workers] : leader != null ? [leader] : units;
        // When all go together, with workers among them and no defeated mechs, the capital is the
        // target.
        var onlyHome = leader == null && workers.Count > 0 && !Combat.AreDefeatedMechsOnBattlefield();
        Assert.True(Combat.WithdrawToPosition([.. group], onlyHome ? Me.GetCapital()! : Pick(Combat.GetWithdrawPositions())));
        return Combat.GetUnitsToWithdraw().Count == 0;
    }
}
