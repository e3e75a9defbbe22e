/*
 * Plays whole matches between a host and simulated devices and checks that all of them end up with
 * the same board. Each test lets a MatchParty play to some round while something disturbs it: a
 * bad network, a changed board, people leaving and returning, or a restart of the server. PlayTo
 * can take a callback that causes such disturbances along the way. AssertAgreement or a comparison
 * of MatchDigest texts then decides.
 */
using Newtonsoft.Json.Linq;
using Velmor.Multiplayer;

namespace Velmor.Server.Tests.Matches;

public class HostedMatchTests
{
    [Theory]
    [InlineData(2, 1, 1)]
    [InlineData(3, 0, 2)]
    [InlineData(1, 3, 3)]
    public void Everybody_sees_the_same_match_from_its_start(int people, int bots, int seed)
    {
        using var party = new MatchParty(people, bots, seed);
        party.PlayTo(round: 15);
        party.AssertAgreement();
        // On a network without losses the steps alone must keep the boards equal. A whole match
        // sent by the host would hide a device that had gone astray.
        Assert.All(party.Devices, device => Assert.Equal(0, device.MatchesSent));
    }

    [Theory]
    [InlineData(2, 1, 11)]
    [InlineData(4, 0, 12)]
    [InlineData(3, 2, 13)]
    [InlineData(5, 2, 14)]
    public void It_survives_a_network_that_loses_doubles_and_delays(int people, int bots, int seed)
    {
        using var party = new MatchParty(people, bots, seed, lost: 10, doubled: 10, longestDelay: 200);
        party.Equip();
        party.PlayTo(round: 2);
        // Joins while the match is running, so the watcher has to get the state reached so far and
        // not only the steps that follow.
        party.AddWatcher();
        party.PlayTo(round: 15);
        party.AssertAgreement();
    }

    [Fact]
    public void A_device_that_sees_another_match_gets_the_servers()
    {
        using var party = new MatchParty(people: 3, bots: 1, seed: 61);
        party.Equip();
        for (var round = 1; round < 9; round += 2)
        {
            party.PlayTo(round);
            // Changes only the device's own copy. This happens in rounds 1, 3, 5 and 7, which is
            // why at least four differences are expected below.
            party.Pick(party.Devices).Match.players[0].Coins += 5;
        }
        // Leaves time after the last change for the difference to be noticed and the board
        // replaced.
        party.PlayTo(round: 11);
        Assert.True(party.Devices.Sum(device => device.Differences.Count) >= 4);
        Assert.Empty(party.Problems);
        Assert.All(party.Devices, device => Assert.Equal(MatchDigest.Describe(party.Match), MatchDigest.Describe(device.Match)));
    }

    [Theory]
    [InlineData(2, 1, 21)]
    [InlineData(4, 0, 22)]
    [InlineData(3, 2, 23)]
    [InlineData(5, 2, 24)]
    public void People_may_lose_the_match_and_take_it_up_again_at_any_time(int people, int bots, int seed)
    {
        using var party = new MatchParty(people, bots, seed, lost: 10, doubled: 10, longestDelay: 200);
        party.Equip();
        // Returning may hit any moment, even one with steps still under way, as the network here
        // also loses, doubles and delays.
        party.PlayTo(round: 12, () =>
        {
            if (party.Maybe(40))
                party.Pick(party.Devices).Return();
        });
        party.AssertAgreement();
    }

    [Theory]
    [InlineData(1, 2, 40)]
    [InlineData(2, 1, 41)]
    [InlineData(4, 0, 42)]
    [InlineData(3, 2, 43)]
    public void Bots_go_on_for_those_who_leave_until_they_come_back(int people, int bots, int seed)
    {
        using var party = new MatchParty(people, bots, seed);
        party.Equip();
        party.PlayTo(round: 12, () =>
        {
            if (!party.Maybe(60))
                return;
            var device = party.Pick(party.Devices);
            // One who is out but may not return yet is left alone. Without the second check for
            // IsOut he would be told to leave again.
            if (device.IsOut && party.MayReturn(device))
                device.Return();
            else if (!device.IsOut)
                device.Leave();
        });
        party.AssertAgreement();
    }

    [Theory]
    [InlineData(29), InlineData(38)]
    public void What_somebody_gives_up_is_over_everywhere(int cardWithGainOrPaymentToChoose)
    {
        using var party = new MatchParty(people: 2, bots: 1, seed: 5);
        party.PlayTo(round: 2);
        party.Equip();
        var device = party.BeginEncounter(cardWithGainOrPaymentToChoose, option: 1);
        GiveUp();
        // The second round gives up the lower action of a section instead of an encounter, with no
        // gain chosen yet.
        device.Do(match => match.actionManager.SetSectionAction(match.PlayerCurrent!.matPlayer.GetPlayerMatSection(0)!.ActionDown, null, -1));
        GiveUp();

        // The first rest brings all devices to the same point, and the second spreads the giving
        // up. The length of the log is compared on its own, so that an entry missing on one device
        // is noticed too.
        void GiveUp()
        {
            party.Rest();
            device.Do(match => match.actionManager.BreakSectionAction(false));
            party.Rest();
            party.AssertAgreement();
            Assert.All(party.Devices, other => Assert.Equal(device.Match.actionLog.GetLogAmount(), other.Match.actionLog.GetLogAmount()));
        }
    }

    [Fact]
    public void What_a_leaver_has_paid_for_at_an_encounter_is_his_everywhere()
    {
        const int LookAndThreeCards = 31;
        using var party = new MatchParty(people: 3, bots: 1, seed: 5);
        party.PlayTo(round: 2);
        var leaver = party.Match.PlayerCurrent!;
        // Counted before the encounter begins. The player leaves without taking the three cards
        // himself, so they must reach him through what the host does after he is gone.
        var cards = leaver.combatCards.Count;
        var device = party.BeginEncounter(LookAndThreeCards, option: 2);
        party.Rest();
        device.Leave();
        party.Rest();
        Assert.Equal(cards + 3, leaver.combatCards.Count);
        party.AssertAgreement();
    }

    /// <summary>The rules keep some things for the whole process: each match has to bring its own.</summary>
    [Fact]
    public void Matches_on_one_server_go_as_each_would_alone()
    {
        // Seed and id depend only on the number, so a match played alone and its twin on the
        // shared server start alike.
        static MatchParty Begin(TestServer server, int number) => new(people: 2, bots: 2, seed: 50 + number, server: server, id: $"Match{number}");
        string[] alone = [.. Enumerable.Range(0, 3).Select(number =>
        {
            using var party = Begin(new TestServer(), number);
            for (var i = 0; i < 1500; i++)
                party.Step();
            return MatchDigest.Describe(party.Match);
        })];

        using var server = new TestServer();
        List<MatchParty> together = [.. Enumerable.Range(0, 3).Select(number => Begin(server, number))];
        // One step of each match in turn. Anything kept for the whole process would thus pass from
        // one match to the next at nearly every step.
        for (var i = 0; i < 1500; i++)
            together.ForEach(party => party.Step());
        Assert.Equal(alone, together.Select(party => MatchDigest.Describe(party.Match)));
        // Equal digests would prove little if the matches had hardly begun.
        Assert.All(together, party => Assert.True(party.Match.TurnCount > 2));
        together.ForEach(party => party.Dispose());
    }

    [Theory]
    [InlineData(2, 1, 31)]
    [InlineData(3, 2, 32)]
    public void It_goes_on_after_the_server_was_started_anew(int people, int bots, int seed)
    {
        using var party = new MatchParty(people, bots, seed);
        party.Equip();
        party.PlayTo(round: 10, () =>
        {
            // The restart comes between two steps at random moments, so the match must be stored
            // well enough at each of them to go on.
            if (party.Maybe(60))
                party.RestartServer();
        });
        party.AssertAgreement();
    }

    [Fact]
    public void One_that_an_earlier_version_has_stored_goes_on()
    {
        using var party = new MatchParty(people: 2, bots: 1, seed: 33);
        party.PlayTo(round: 3);
        var board = MatchDigest.Describe(party.Match);
        party.Server.Core.Alone(() =>
        {
            // The record had the board in itself.
            var documents = party.Server.Core.Documents;
            // Moves the board from its own document into the record and deletes that document, so
            // the restarted server can find it only in the record.
            var record = JObject.Parse(documents.Read(MatchHost.StoredAs, party.Host.Id)!);
            record["Match"] = documents.Read(MatchHost.BoardStoredAs, party.Host.Id);
            documents.Write(MatchHost.StoredAs, party.Host.Id, record.ToString());
            documents.Delete(MatchHost.BoardStoredAs, party.Host.Id);
            return true;
        });
        party.RestartServer();
        // Compared before anybody plays on, so a board that was read wrongly is not mistaken for
        // one that changed in play.
        Assert.Equal(board, MatchDigest.Describe(party.Match));
        party.PlayTo(round: 5);
        party.AssertAgreement();
    }
}
