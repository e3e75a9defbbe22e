/*
 * Plays one turn of a player who sends 2000 random wishes for gains and payments, and checks that
 * his wealth has not grown beyond what a turn allows. The test picks a section with the given top
 * action and then sends whatever Wish makes up, without looking at the answers. WealthOf is
 * measured before the section is chosen and after the last wish, and the difference is compared
 * with MostOfOneTurn.
 */
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server.Tests.Matches;

/// <summary>Somebody with a device of his own making sends whatever might bring him something, in any order and as often as he likes.</summary>
public class GreedyPlayerTests
{
    /// <summary>
    /// Counted in the units of WealthOf, where a coin weighs as much as a mech.
    /// </summary>
    const int MostOfOneTurn = 10;

    [Theory]
    [InlineData(TopActionType.Produce, 1)]
    [InlineData(TopActionType.Produce, 2)]
    [InlineData(TopActionType.Trade, 3)]
    [InlineData(TopActionType.Bolster, 4)]
    [InlineData(TopActionType.MoveGain, 5)]
    public void He_has_no_more_than_one_turn_can_give(TopActionType first, int seed)
    {
        using var party = new MatchParty(people: 2, bots: 0, seed);
        party.Equip();
        party.PlayTo(round: 3);
        var chance = new Random(seed);
        var (faction, turn, before) = (Me().matFaction.faction, party.Match.TurnCount, WealthOf(Me()));
        var device = party.Devices.Find(device => device.OwnFaction == (int)faction)!;
        // Allows the wanted section even if it was the one of his previous turn.
        Me().lastMatSection = -1;
        Take(new ChooseSectionMessage((int)faction,
            Enumerable.Range(0, 4).First(section => Me().matPlayer.GetPlayerMatSection(section)!.ActionTop.Type == first)));
        // Wishes 0 to 1200 try the top action, and the remaining 799 the lower one. Trying the
        // lower one from the start would cut the first phase short.
        for (var i = 0; i < 2000; i++)
            Take(Wish((int)faction, Me(), chance, isLate: i > 1200));
        // No wish ends the turn, so the same player must still be there. Otherwise the comparison
        // of wealth below would be between two different players.
        Assert.Equal((faction, turn), (Me().matFaction.faction, party.Match.TurnCount));
        Assert.True(WealthOf(Me()) - before <= MostOfOneTurn, $"{WealthOf(Me()) - before} more than before");

        void Take(Message step)
        {
            party.Host.SeatOf(device.Id)!.HasOldBoard = false;
            party.Host.Take(device.Caller.Session, GameSerializer.JsonMessageSerializer(step));
        }

        Player Me() => party.Match.PlayerCurrent!;
    }

    /// <summary>
    /// Everything counts one, so an exchange of one for one changes nothing and only a real surplus
    /// shows. One coin paid for two resources, for example, gives +1.
    /// </summary>
    static int WealthOf(Player player) =>
        player.Coins + player.Power + player.Popularity + player.combatCards.Count + player.OwnedFields(false).Sum(hex => hex.resources.Values.Sum())
        + player.matPlayer.workers.Count + player.matFaction.mechs.Count + player.matPlayer.buildings.Count
        + player.matPlayer.UpgradesDone + player.matPlayer.RecruitsEnlisted;

    /// <summary>First the upper half of the mat is tried, and late in the turn the lower one, which ends the other.</summary>
    static Message Wish(int faction, Player me, Random chance, bool isLate)
    {
        // He needs at least one field, since picking from an empty list throws. The hex is always
        // his own, while the amounts and indexes below may be out of range.
        var hexes = me.OwnedFields(false);
        var hex = hexes[chance.Next(hexes.Count)];
        var resource = (ResourceType)chance.Next(4);
        var amount = chance.Next(6);
        // Producing has three of the 18 numbers, as it takes several steps to complete. Section 4
        // lies beyond the 0 to 3 of the mat, and a gain of -1 names none. Payments in resources
        // use up to three fields and no more than lies there.
        return chance.Next(18) switch
        {
            0 => new ChooseSectionMessage(faction, chance.Next(5)),
            1 => new ChooseActionMessage(faction, isLate ? ChooseActionMessage.DownAction : ChooseActionMessage.TopAction, chance.Next(4) - 1),
            3 => new GainCoinMessage((short)amount, false),
            4 => new GainPowerMessage((short)amount, false, false),
            5 => new GainPopularityMessage((short)amount, false, false),
            2 or 6 or 7 => new GainProduceMessage(hex, amount, 1),
            8 => new GainAnyResourceMessage([hex], [[new(resource, amount)]], false),
            9 => new GainResourceMessage(resource, hex, (short)amount, false),
            10 => new GainWorkerMessage(hex, amount, false),
            11 => new GainMechMessage(hex, chance.Next(4), false),
            12 => new GainBuildingMessage(hex, chance.Next(5), false),
            13 => new GainUpgradeMessage(chance.Next(5), chance.Next(5), chance.Next(3), false),
            14 => new GainRecruitMessage((GainType)chance.Next(9), (DownActionType)chance.Next(5), false),
            15 => new PayCoinMessage(1, false),
            16 => new PayResourceMessage(-1, [.. hexes.Where(place => place.resources[resource] > 0)
                .Take(3)
                .Select(place => new ResourceBundle(place, resource, Math.Min(place.resources[resource], amount)))]),
            _ => new GetCombatCardsMessage(faction, (short)amount, chance.Next(3)),
        };
    }
}
