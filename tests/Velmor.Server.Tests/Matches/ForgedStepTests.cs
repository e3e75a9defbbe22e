/*
 * Sends a hosted match steps that its rules have to refuse, and checks the answer of Host.Take or
 * the state of the match afterwards. The first two tests take their steps from Forge, which alters
 * numbers in what the devices really sent; the others build messages for one rule at a time. Each
 * test makes its own MatchParty from a fixed seed and, where a running match is needed, plays it
 * to a round or stage before it interferes. The static Take sends a step from the device of a
 * given player, after clearing HasOldBoard on his seat.
 */
using System.Text.RegularExpressions;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server.Tests.Matches;

public partial class ForgedStepTests
{
    /// <summary>
    /// Finds whole numbers that stand as JSON values or list items. In "counter":12,"x":[3,-4] it
    /// finds 12, 3 and -4. A quoted "5" and both halves of 1.5 stay as they are, because the
    /// neighbouring characters do not fit. The punctuation is only looked at and is not part of the
    /// match, so Replace leaves the JSON well formed.
    /// </summary>
    [GeneratedRegex(@"(?<=:|\[|,)-?\d+(?=[,\]}])")]
    private static partial Regex Numbers();

    /// <summary>Steps that were sent in earnest, with other numbers.</summary>
    static IEnumerable<string> Forge(MatchParty party, Random chance, int amount)
    {
        // Each number is kept in two cases of three and otherwise drawn from this list, which
        // mixes small plausible values with negative and extreme ones. A text in which no number
        // is changed goes out as a plain repetition of an earlier step.
        int[] odd = [-1, 0, 1, 2, 3, 4, 5, 6, 7, 99, short.MinValue, int.MaxValue];
        // Steps of all devices are put together, so one device may send what another one sent. The
        // list is copied when the enumeration begins and does not grow while the caller feeds the
        // host. Something must have been sent by then, as picking from an empty list throws.
        var sent = party.Devices.SelectMany(device => device.Streams.Sent).ToList();
        for (var i = 0; i < amount; i++)
            yield return Numbers().Replace(sent[chance.Next(sent.Count)], number => chance.Next(3) > 0 ? number.Value : $"{odd[chance.Next(odd.Length)]}");
    }

    /// <summary>
    /// In each of the rounds 1 to 7, every device whose seat is not at turn sends 60 forged steps.
    /// Some of them are real steps of the player at turn, so the host has to go by who sends and
    /// not only by what is sent.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_has_nothing_to_decide_changes_nothing(int seed)
    {
        using var party = new MatchParty(people: 4, bots: 1, seed);
        party.Equip();
        for (var round = 1; round < 8; round++)
        {
            party.PlayTo(round);
            // Taken after the match has been played on and before the first forged step, so any
            // difference found below comes from the forged steps alone.
            var board = MatchDigest.Describe(party.Match);
            foreach (var device in party.Devices.Where(device => party.Host.SeatOf(device.Id)!.Faction != (int)party.Match.PlayerCurrent!.matFaction.faction))
                foreach (var text in Forge(party, new Random(seed + round), 60))
                {
                    party.Host.Take(device.Caller.Session, text);
                    // Cleared after each step, so that the next one does not meet a mark left on
                    // the seat by the one before.
                    party.Host.SeatOf(device.Id)!.HasOldBoard = false;
                }
            Assert.Equal(board, MatchDigest.Describe(party.Match));
        }
        Assert.Empty(party.Problems);
    }

    /// <summary>The player at turn gains no cards and stars that the rules would not give him, and nothing breaks.</summary>
    [Theory]
    [InlineData(4)]
    [InlineData(5)]
    [InlineData(6)]
    public void The_player_at_turn_gets_no_more_than_the_rules_give(int seed)
    {
        // Cards only move between the hands, the pile to draw from and the used pile. The sum of
        // the three must therefore stay at this number, whatever is played or gained.
        const int CombatCards = GameManager.NUMBER_OF_COMBAT_CARDS;
        using var party = new MatchParty(people: 2, bots: 1, seed);
        party.Equip();
        party.PlayTo(round: 5);
        var chance = new Random(seed);
        // Up to 60 batches of 20 steps. Forged steps of the player at turn may be legal and move
        // the match on, even to its end, hence the second condition and the new look at who is at
        // turn in each batch.
        for (var i = 0; i < 60 && !party.Host.IsOver; i++)
        {
            // The seat is looked up by faction here, and by the id of a device further down.
            var current = party.Host.SeatOf((int)party.Match.PlayerCurrent!.matFaction.faction)!;
            // A bot may have attacked somebody and wait for him.
            var device = party.Devices.Find(device => device.Id == current.Id) ?? party.Pick(party.Devices);
            foreach (var text in Forge(party, chance, 20))
            {
                party.Host.Take(device.Caller.Session, text);
                party.Host.SeatOf(device.Id)!.HasOldBoard = false;
            }
            Assert.Equal(CombatCards,
                party.Match.players.Sum(player => player.combatCards.Count) + party.Match.combatCards.CardsLeft() + party.Match.usedCombatCards.CardsLeft());
            // The board may change here, unlike in the test above, so only the limits are checked:
            // nothing below zero, power up to 16 and popularity up to 18.
            Assert.All(party.Match.players, player => Assert.True(player is { Coins: >= 0, Power: >= 0 and <= 16, Popularity: >= 0 and <= 18 }));
            // The copy is thrown away. What counts is that a match which has taken forged steps
            // can still be written, read and prepared by AfterLoad without an exception.
            GameSerializer.DeserializeObject<GameManager>(GameSerializer.Serialize(party.Match))!.AfterLoad();
        }
        Assert.Empty(party.Problems);
    }

    /// <summary>
    /// Refused and accepted steps alternate on purpose: each accepted step also shows that the
    /// refusal before it has not spoilt the action under way.
    /// </summary>
    [Fact]
    public void Nobody_produces_twice_nor_with_workers_that_he_does_not_have()
    {
        using var party = new MatchParty(people: 2, bots: 0, seed: 7);
        party.PlayTo(round: 1);
        var me = party.Match.PlayerCurrent!;
        var device = party.Devices.Find(device => (int)me.matFaction.faction == device.OwnFaction)!;
        // The sections lie in a different order from mat to mat, so the one with the wanted top
        // action is searched for among 0 to 3.
        var section = Enumerable.Range(0, 4).First(id => me.matPlayer.GetPlayerMatSection(id)!.ActionTop.Type == TopActionType.Produce);
        // One entry for each hex with workers, however many stand there. The steps below use the
        // first two, so the workers must stand on at least two hexes. The sections are then set to
        // -1, so that no earlier choice stands in the way of this one.
        List<GameHex> hexes = [.. me.matPlayer.workers.Select(worker => worker.position!).Distinct()];
        (me.lastMatSection, me.currentMatSection) = (-1, -1);

        Assert.True(Take(new ChooseSectionMessage(device.OwnFaction, section)));
        Assert.True(Take(new ChooseActionMessage(device.OwnFaction, ChooseActionMessage.TopAction, 0)));
        // Five workers are more than stand on this hex. One is accepted next, and after that the
        // same hex gives nothing more.
        Assert.False(Take(new GainProduceMessage(hexes[0], 5, 2)));
        Assert.True(Take(new GainProduceMessage(hexes[0], 1, 2)));
        Assert.False(Take(new GainProduceMessage(hexes[0], 1, 1)));
        // Choosing the top action anew while it is under way would make the used hex available
        // again. The same is tried once more below, when production is over.
        Assert.False(Take(new ChooseActionMessage(device.OwnFaction, ChooseActionMessage.TopAction, 0)));
        Assert.True(Take(new GainProduceMessage(hexes[1], 1, 1)));
        Assert.True(Take(new GainProduceMessage()));
        Assert.False(Take(new ChooseActionMessage(device.OwnFaction, ChooseActionMessage.TopAction, 0)));

        // The class name is needed, because inside this function a plain Take would mean the
        // function itself.
        bool Take(Message step) => ForgedStepTests.Take(party, me, step);
    }

    [Theory]
    [InlineData(TopActionType.Bolster)]
    [InlineData(TopActionType.Trade)]
    [InlineData(TopActionType.MoveGain)]
    public void Nobody_takes_both_of_two_gains_that_are_alternatives(TopActionType type)
    {
        using var party = new MatchParty(people: 2, bots: 0, seed: 7);
        party.PlayTo(round: 1);
        var me = party.Match.PlayerCurrent!;
        var device = party.Devices.Find(device => (int)me.matFaction.faction == device.OwnFaction)!;
        var section = Enumerable.Range(0, 4).First(id => me.matPlayer.GetPlayerMatSection(id)!.ActionTop.Type == type);
        (me.lastMatSection, me.currentMatSection) = (-1, -1);

        Assert.True(Take(new ChooseSectionMessage(device.OwnFaction, section)));
        // With -1 no single gain is named, which must not be understood as both. The refusal
        // leaves the choice open, so gain 1 can still be taken afterwards.
        Assert.False(Take(new ChooseActionMessage(device.OwnFaction, ChooseActionMessage.TopAction, -1)));
        Assert.True(Take(new ChooseActionMessage(device.OwnFaction, ChooseActionMessage.TopAction, 1)));

        bool Take(Message step) => ForgedStepTests.Take(party, me, step);
    }

    [Fact]
    public void A_flag_needs_a_move_and_an_objective_what_it_asks_for()
    {
        // The seed and the number of people are chosen so that Raruda is at turn in round 2. The
        // first assertion guards this: if the dealing changes, it fails before the others lose
        // their meaning.
        using var party = new MatchParty(people: 7, bots: 0, seed: 16);
        party.PlayTo(round: 2);
        var me = party.Match.PlayerCurrent!;
        Assert.Equal(Faction.Raruda, me.matFaction.faction);
        Assert.False(Take(party, me, new FlagTokenPlacedMessage(me.character.position!)));
        var unfulfilled = me.objectiveCards.FindIndex(card => !card.CheckCondition());
        Assert.False(Take(party, me, new ObjectiveCompletedMessage(unfulfilled, (int)Faction.Raruda)));
    }

    [Fact]
    public void Nobody_goes_twice_to_the_same_section_encounter_or_factory_nor_chooses_what_he_cannot_pay()
    {
        using var party = new MatchParty(people: 2, bots: 0, seed: 5);
        party.PlayTo(round: 2);
        var me = party.Match.PlayerCurrent!;
        var faction = (int)me.matFaction.faction;
        // Round 2 is needed, because the player then has a section from his previous turn that he
        // may not choose again.
        Assert.False(Take(party, me, new ChooseSectionMessage(faction, me.lastMatSection)));

        // The character is set down there directly, without a move, so the test does not depend on
        // the map or on whoever is near.
        var encounter = party.Match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex.hasEncounter);
        me.character.position = encounter;
        Assert.True(Take(party, me, new GetEncounterCardMessage(faction)));
        (me.Coins, me.Popularity) = (0, 0);
        // With coins and popularity at zero, one of the three options has to be out of reach. If
        // all could be paid for, First would throw and the test would fail here.
        var tooDear = Enumerable.Range(0, 3).First(option => !party.Match.CanPlayerDoEncounter(option));
        Assert.False(Take(party, me, new EncounterOptionMessage(tooDear)));
        // The encounter has to be closed first. The second request then comes from the same hex
        // and is refused because this encounter is used up, not because a card is still open.
        Assert.True(Take(party, me, new EncounterEndedMessage(encounter.posX, encounter.posY)));
        Assert.False(Take(party, me, new GetEncounterCardMessage(faction)));

        me.character.position = party.Match.gameBoard.factory;
        Assert.True(Take(party, me, new GetFactoryMessage(faction, 0)));
        Assert.False(Take(party, me, new GetFactoryMessage(faction, 0)));
    }

    [Fact]
    public void A_battle_takes_one_card_for_each_unit_and_gives_the_loser_one_and_the_way_home()
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 8);
        party.Equip();
        var battle = party.Match.combatManager;
        party.StepUntil(() => battle.stage == CombatStage.Preparation);
        var me = battle.GetDefender()!;
        // Adds cards until the hand is larger than what may be played. With a limit of two and an
        // empty hand, the third card ends the loop, as 3 is no longer equal to 2.
        while (battle.GetPossibleAmountOfCombatCardsToUse(me) == me.combatCards.Count)
            me.AddCombatCard(new CombatCard(2));
        // The bonus sent is the true sum of the cards, so that their number is the only thing
        // wrong with the step.
        Assert.False(Take(party, me, new AddPowerMessage((int)me.matFaction.faction, 0, me.combatCards.Sum(card => card.CombatBonus), me.combatCards)));

        // The one who may take a card now need not be the defender from above, so the player is
        // read again from the battle.
        party.StepUntil(() => battle.stage == CombatStage.EndingTheBattle && battle.CanActualPlayerGetCombatCard());
        me = battle.actualPlayer!;
        Assert.False(Take(party, me, new GetCombatCardsMessage((int)me.matFaction.faction, 2, (int)GainCombatCard.CombatCardGainType.Combat)));
        Assert.False(Take(party, me, new WithdrawUnitsMessage(battle.GetSelectedBattlefield()!, [])));
    }

    /// <summary>
    /// Returns whether the host accepted the step. The sender must be a person: a bot has no
    /// device, and the lookup would give null.
    /// </summary>
    static bool Take(MatchParty party, Player sender, Message step)
    {
        var device = party.Devices.Find(device => device.OwnFaction == (int)sender.matFaction.faction)!;
        party.Host.SeatOf(device.Id)!.HasOldBoard = false;
        return party.Host.Take(device.Caller.Session, GameSerializer.JsonMessageSerializer(step));
    }

    /// <summary>Whoever has too much waiting for him is signed out.</summary>
    [Fact]
    public void Nobody_drowns_the_others_in_long_steps()
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 7);
        party.PlayTo(round: 1);
        var sender = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!.Caller.Session;
        // 60,000 empty objects with commas between them make 179,999 characters in a single step.
        // Passed on, all of that would wait for each of the others, so the host must refuse it and
        // nobody may be signed out.
        var resources = string.Join(',', Enumerable.Repeat("{}", 60_000));
        Assert.False(party.Host.Take(sender,
            $$"""{"$type":"Velmor.Multiplayer.Messages.GainAnyResourceMessage, VelmorWebRole","x":[],"y":[],"resources":[{{resources}}],"counter":1}"""));
        Assert.All(party.Devices, device => Assert.True(device.Caller.Session.IsSignedIn));
    }

    [Fact]
    public void Nobody_begins_a_match_at_one_sitting_before_the_boards_of_all_others_stand()
    {
        // The party is not stepped at all before the request, so the other device has had no turn
        // to report its board.
        using var party = new MatchParty(people: 2, bots: 1, seed: 7);
        Assert.False(party.Host.Take(party.Devices[0].Caller.Session, GameSerializer.JsonMessageSerializer(new ForceStartMessage())));
        Assert.False(party.Host.IsStarted);
    }

    [Fact]
    public void Everybody_pays_for_his_ability_in_a_battle_himself()
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 8);
        party.Equip();
        var battle = party.Match.combatManager;
        // The actual player is only looked at once the stage is Diversion. The limit makes a seed
        // that never leads there fail instead of running forever.
        for (var steps = 0; battle.stage != CombatStage.Diversion || !battle.actualPlayer!.matFaction.HasUnlocked(AbilityPerk.Artillery); steps++)
        {
            Assert.True(steps < 20_000);
            party.Step();
        }
        var (me, enemy) = (battle.actualPlayer!, battle.GetEnemyOf(battle.actualPlayer!)!);
        // Of three players two are fighting, so this one has no part in the battle. The step below
        // names him as the one who pays.
        var other = party.Match.players.Find(player => player != me && player != enemy)!;
        // A new list of numbers, which keeps the old values for the comparison after the refused
        // step.
        var power = party.Match.players.ConvertAll(player => player.Power);
        var device = party.Devices.Find(device => (int)me.matFaction.faction == device.OwnFaction)!;
        Assert.False(party.Host.Take(device.Caller.Session, GameSerializer.JsonMessageSerializer(
            new RemovePowerMessage(1, (int)other.matFaction.faction, (int)enemy.matFaction.faction))));
        Assert.Equal(power, party.Match.players.ConvertAll(player => player.Power));
        // Now the right player is named as payer, but he has nothing left to pay with.
        me.Power = 0;
        Assert.False(Take(party, me, new RemovePowerMessage(1, device.OwnFaction, (int)enemy.matFaction.faction)));
    }

    [Fact]
    public void Nobody_gets_out_of_a_battle_by_ending_his_turn()
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 8);
        party.Equip();
        for (var steps = 0; party.Match.combatManager.GetBattlefields().Count == 0; steps++)
        {
            Assert.True(steps < 20_000);
            party.Step();
        }
        // The message carries the attacker's own faction and comes from his own device, so the
        // open battle is what speaks against it.
        var attacker = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!;
        Assert.False(party.Host.Take(attacker.Caller.Session, GameSerializer.JsonMessageSerializer(new EndTurnMessage(null!)
        {
            faction = attacker.OwnFaction,
            timeLeft = 100,
        })));
        Assert.Equal(attacker.OwnFaction, (int)party.Match.PlayerCurrent!.matFaction.faction);
        Assert.NotEmpty(party.Match.combatManager.GetBattlefields());
    }

    /// <summary>An ability brings the star before the blows fall.</summary>
    [Fact]
    public void Nobody_gets_out_of_the_last_battle_by_giving_his_move_up_and_leaving()
    {
        using var party = new MatchParty(people: 3, bots: 0, seed: 2);
        party.Equip();
        party.StepUntil(() => party.Match.combatManager.stage == CombatStage.Preparation);
        var attacker = party.Match.PlayerCurrent!;
        // Fills his stars up to one below the end. If six ended the match and he had two, he would
        // get 6 - 1 - 2 = 3 and stand at five. The star for power on the next line is then the
        // last one.
        attacker.stars[StarType.Combat] += GameManager.StarsToEndTheGame - 1 - attacker.GetNumberOfStars();
        attacker.GainStar(StarType.Power);
        Take(party, attacker, new ChooseActionMessage((int)attacker.matFaction.faction, ChooseActionMessage.NoAction, -1));
        // The match counts as finished with the last star, yet the host must stay open while the
        // battle is undecided. The steps below have to bring it to an end without the attacker.
        Assert.Equal((true, false), (party.Match.GameFinished, party.Host.IsOver));
        party.Devices.Find(device => device.OwnFaction == (int)attacker.matFaction.faction)!.Leave();
        for (var steps = 0; !party.Host.IsOver; steps++)
        {
            Assert.True(steps < 20_000);
            party.Step();
        }
        Assert.Empty(party.Match.combatManager.GetBattlefields());
    }

    [Fact]
    public void Damaged_and_foreign_messages_are_refused()
    {
        using var party = new MatchParty(people: 2, bots: 0, seed: 7);
        party.PlayTo(round: 1);
        // The player at turn is the sender, so none of these texts is refused merely for coming
        // out of turn. The last three are well formed and of the game's own types, but not for a
        // device to send.
        var session = party.Devices.Find(device => (int)party.Match.PlayerCurrent!.matFaction.faction == device.OwnFaction)!.Caller.Session;
        Assert.All((string[])
        [
            "", "null", "{}", "[1]", "{\"$type\":\"System.IO.FileInfo, mscorlib\",\"counter\":1}",
            GameSerializer.JsonMessageSerializer(new CombatCardsMessage(["5"], 0, 0, 0)),
            GameSerializer.JsonMessageSerializer(new PlayerLeftMessage(party.Devices[1].Id, party.Devices[1].OwnFaction)),
            GameSerializer.JsonMessageSerializer(new OutOfTimeMessage()),
        ], text => Assert.False(party.Host.Take(session, text)));
    }
}
