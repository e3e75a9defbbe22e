/*
 * Checks how the action log joins reported records into entries, holds payments back for the entry
 * they belong to, limits its history online and announces new entries. The builders all pass
 * through In, which makes Dovida the player and sets placement and type. Tests hand the records to
 * LogInfoReported one after another, where the order decides what is joined, and read the result
 * from Entries. The indices announced by LogInfoCreated are gathered in created.
 */
namespace Velmor.GameLogic.Tests.Log;

public sealed class ActionLogTests : IDisposable
{
    readonly GameManager match = Matches.Local(Faction.Dovida, Faction.Rovuzu);
    /// <summary>
    /// Holds the index given with each announcement, in order, which shows both how many entries
    /// were announced and where they were placed.
    /// </summary>
    readonly List<int> created = [];

    /// <summary>
    /// The event is static and outlives a test. Without the removal in Dispose, the instances of
    /// finished tests would stay subscribed and go on counting.
    /// </summary>
    public ActionLogTests() => ActionLog.LogInfoCreated += Count;
    public void Dispose() => ActionLog.LogInfoCreated -= Count;

    void Count(LogInfo record, int index) => created.Add(index);
    List<LogInfo> Entries => match.actionLog.GetLogHistory();

    /// <summary>
    /// Changes the record in place and returns it under its own type, so builders can stay single
    /// expressions. A test that needs another player overwrites PlayerAssigned afterwards.
    /// </summary>
    static T In<T>(T record, ActionPositionType placement, LogInfoType type) where T : LogInfo
    {
        record.PlayerAssigned = Faction.Dovida;
        record.ActionPlacement = placement;
        record.Type = type;
        return record;
    }

    GainNonboardResourceLogInfo Gain(LogInfoType type, ActionPositionType placement, int amount = 1)
        => In(new GainNonboardResourceLogInfo(match) { Amount = amount }, placement, type);

    PayNonboardResourceLogInfo Payment(ActionPositionType placement)
        => In(new PayNonboardResourceLogInfo(match) { Amount = 1 }, placement, LogInfoType.PayCoin);

    /// <summary>
    /// The hex is the key, so two productions with the same x name the same field and their amounts
    /// can be added up.
    /// </summary>
    ProductionLogInfo Production(int x, int amount)
        => In(new ProductionLogInfo(match) { Hexes = { [match.gameBoard.hexMap[x, 1]] = amount } }, ActionPositionType.Top, LogInfoType.Produce);

    [Fact]
    public void A_payment_waits_for_its_players_entry_in_its_own_half_of_the_section()
    {
        var payment = Payment(ActionPositionType.Down);
        match.actionLog.LogInfoReported(payment);
        Assert.Empty(Entries);

        // Same player but the upper half, so the payment from the lower half must not attach
        // itself here.
        match.actionLog.LogInfoReported(Gain(LogInfoType.BolsterPower, ActionPositionType.Top));
        Assert.Empty(Entries[0].PayLogInfos);
        // The right half this time, but the wrong player: the payment goes on waiting.
        match.actionLog.LogInfoReported(OfRovuzu(Gain(LogInfoType.GainPower, ActionPositionType.Down)));
        Assert.Empty(Entries[1].PayLogInfos);
        match.actionLog.LogInfoReported(Gain(LogInfoType.GainCoin, ActionPositionType.Down));
        // Joins the entry made by the call before it. That is why three announcements are expected
        // for four gains, and the payment appears once.
        match.actionLog.LogInfoReported(Gain(LogInfoType.GainCoin, ActionPositionType.Down));

        Assert.Equal([payment], Entries[2].PayLogInfos);
        Assert.Equal([0, 1, 2], created);

        static LogInfo OfRovuzu(LogInfo record)
        {
            record.PlayerAssigned = Faction.Rovuzu;
            return record;
        }
    }

    [Fact]
    public void Gains_of_one_kind_add_up_and_others_are_folded_in_until_the_turn_changes()
    {
        match.actionLog.LogInfoReported(Gain(LogInfoType.GainCoin, ActionPositionType.Down, 2));
        match.actionLog.LogInfoReported(Gain(LogInfoType.GainCoin, ActionPositionType.Down, 3));
        // A different kind cannot be added to the 2 + 3 = 5 coins, so it becomes an AdditionalGain
        // of the same entry.
        match.actionLog.LogInfoReported(Gain(LogInfoType.GainPower, ActionPositionType.Down));

        var entry = Assert.IsType<GainNonboardResourceLogInfo>(Assert.Single(Entries));
        Assert.Equal((5, LogInfoType.GainPower), (entry.Amount, Assert.Single(entry.AdditionalGain).Type));
        // A new turn closes the entry: the same kind of gain for the same player and half now
        // starts a second one.
        match.TurnCount++;
        match.actionLog.LogInfoReported(Gain(LogInfoType.GainCoin, ActionPositionType.Down));
        Assert.Equal(2, Entries.Count);
    }

    [Fact]
    public void A_gain_that_is_added_to_an_entry_brings_its_payments_along()
    {
        // The second round joins the entry of the first, so there is still one entry while its
        // payments grow from 1 to 2.
        foreach (var payments in new[] { 1, 2 })
        {
            var gain = Gain(LogInfoType.BolsterPower, ActionPositionType.Top);
            gain.PayLogInfos = [Payment(ActionPositionType.Other)];
            match.actionLog.LogInfoReported(gain);
            Assert.Equal(payments, Assert.Single(Entries).PayLogInfos.Count);
        }
    }

    [Fact]
    public void Battles_stars_and_the_bonus_of_a_structure_have_entries_of_their_own()
    {
        // All four records share player, half and turn, so nothing but their kind can keep them
        // apart.
        match.actionLog.LogInfoReported(Gain(LogInfoType.BolsterPower, ActionPositionType.Top));
        match.actionLog.LogInfoReported(Gain(LogInfoType.GainPopularity, ActionPositionType.Top));
        match.actionLog.LogInfoReported(In(new StarLogInfo(match), ActionPositionType.Top, LogInfoType.GainStar));
        match.actionLog.LogInfoReported(In(new PassCoinLogInfo(match), ActionPositionType.Top, LogInfoType.PassCoins));

        Assert.Equal(4, Entries.Count);
    }

    [Theory]
    [InlineData(false, ActionPositionType.Other)]
    [InlineData(true, ActionPositionType.Other)]
    [InlineData(true, ActionPositionType.Top)]
    public void A_gain_behind_a_star_joins_neither_the_star_nor_the_entry_of_another_player(bool online, ActionPositionType placement)
    {
        match.IsMultiplayer = online;
        var production = Production(1, 1);
        production.PlayerAssigned = Faction.Rovuzu;
        // Builds a new record on each call, because the log keeps and changes the objects it is
        // given.
        LogInfo Star() => In(new StarLogInfo(match), ActionPositionType.Other, LogInfoType.GainStar);

        // The last gain finds a star of its own player directly before it and a production of
        // Rovuzu further back. It may join neither, which makes four entries.
        foreach (var record in new[] { Star(), production, Star(), Gain(LogInfoType.GainCoin, placement) })
            match.actionLog.LogInfoReported(record);

        Assert.Equal(4, Entries.Count);
    }

    [Fact]
    public void Productions_of_a_turn_become_one_entry_followed_by_the_star_they_brought()
    {
        match.actionLog.LogInfoReported(Production(1, 1));
        match.actionLog.LogInfoReported(In(new StarLogInfo(match) { GainedStar = StarType.Workers }, ActionPositionType.Top, LogInfoType.GainStar));
        // Reaches back over the star to the first production: 1 + 2 = 3 on the same hex, with the
        // star still second.
        match.actionLog.LogInfoReported(Production(1, 2));

        Assert.Equal([LogInfoType.Produce, LogInfoType.GainStar], Entries.Select(entry => entry.Type));
        Assert.Equal([3], ((ProductionLogInfo)Entries[0]).Hexes.Values);
    }

    [Fact]
    public void A_payment_on_another_players_turn_gets_an_entry_when_nothing_followed_it()
    {
        match.actionLog.LogInfoReported(Payment(ActionPositionType.Down));
        match.actionLog.FlushAwaitingPayActions();
        Assert.Empty(Entries);

        // The payment is still held after the first flush. Now the match is online and this device
        // belongs to player 1 while player 0 has the turn, so flushing turns it into an entry.
        match.IsMultiplayer = true;
        match.playerId = 1;
        // Section 2 has Build as its bottom action, and the entry takes its type from there, since
        // the payment itself only says PayCoin.
        match.PlayerCurrent!.currentMatSection = 2;
        match.actionLog.FlushAwaitingPayActions();

        var entry = Assert.Single(Entries);
        Assert.Equal((LogInfoType.Build, ActionPositionType.Down, 1), (entry.Type, entry.ActionPlacement, entry.PayLogInfos.Count));
    }

    [Fact]
    public void The_server_keeps_the_newest_twenty_entries()
    {
        match.IsMultiplayer = true;
        var stars = Enumerable.Range(1, 22)
            .Select(count => In(new StarLogInfo(match) { starsUnlocked = count }, ActionPositionType.Other, LogInfoType.GainStar));

        foreach (var star in stars)
            match.actionLog.LogInfoReported(star);

        // Of 22 stars the first two are dropped, so the oldest one left carries the number 3.
        Assert.Equal((20, 3), (Entries.Count, ((StarLogInfo)Entries[0]).starsUnlocked));
        // The 20th entry is announced at index 19, and so are the 21st and 22nd, because the
        // oldest entry makes room each time.
        Assert.Equal([19, 19, 19], created.TakeLast(3));
    }
}
