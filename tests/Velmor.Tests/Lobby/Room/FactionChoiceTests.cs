/*
 * Checks the rules by which factions and mats are offered, drawn and given back, then the clock
 * for choosing and the possible rating change. A choice needs MoveToNextPlayer before anybody is
 * at turn; after that the arrows change the current faction and mat, which both start at Random.
 * At prepares a choice with little left in it, and Round walks one arrow and collects what it
 * passes. The timer is driven by simulated seconds of the app, so no test waits for a real minute.
 */
using Velmor.Multiplayer;
using LobbyGame = Velmor.Multiplayer.Data.LobbyGame;

namespace Velmor.Tests.Rooms;

public sealed class FactionChoiceTests : IDisposable
{
    const int Random = FactionAndMatPools.Random;

    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    /// <summary>A choice in which this seat is at turn and the rest is taken.</summary>
    static MatAndFactionChoose At(int seat, Faction[] factions, PlayerMatType[] mats, params int[] people)
    {
        // The seats listed here are those of people; the choice looks at them to see whether
        // somebody will choose after the current seat.
        PlayerInfo.me.CurrentLobbyRoom = new LobbyGame { PlayersList = [.. people.Select(slot => new PlayerInfo { Slot = slot })] };
        var choice = new MatAndFactionChoose(dlc: false);
        // The first call brings seat 0 to its turn, so a seat needs one call more than its number.
        for (int i = 0; i <= seat; i++) choice.MoveToNextPlayer();
        // A -1 stands for the half of the pair that is not to be removed, so factions and mats can
        // be taken out separately.
        foreach (Faction faction in Enum.GetValues<Faction>()) if (!factions.Contains(faction)) choice.RemoveData((int)faction, -1);
        foreach (PlayerMatType mat in Enum.GetValues<PlayerMatType>()) if (!mats.Contains(mat)) choice.RemoveData(-1, (int)mat);
        return choice;
    }

    /// <summary>
    /// Steps before it reads, so the starting value is not in the list unless the round comes back
    /// to it. It ends with Random, or after 20 values if Random does not come, so a broken arrow
    /// cannot hang the test.
    /// </summary>
    static List<int> Round(MatAndFactionChoose choice, Action step, Func<int> value)
    {
        List<int> seen = [];
        do
        {
            step();
            seen.Add(value());
        }
        while (seen[^1] != Random && seen.Count < 20);
        return seen;
    }

    [Fact]
    public void Arrows_lead_through_what_is_free_and_fair()
    {
        var choice = new MatAndFactionChoose(dlc: false);
        choice.MoveToNextPlayer();
        Assert.Equal((Random, Random), (choice.GetCurrentFaction(), choice.GetCurrentPlayerMat()));
        choice.MoveToNextFaction();
        Assert.Equal(Faction.Varuza, (Faction)choice.GetCurrentFaction());

        while (choice.GetCurrentFaction() != (int)Faction.Dudaror) choice.MoveToNextFaction();
        List<int> mats = Round(choice, choice.MoveToNextMat, choice.GetCurrentPlayerMat);
        PlayerMatType[] fair = [PlayerMatType.Agricultural, PlayerMatType.Mechanical, PlayerMatType.Engineering, PlayerMatType.Patriotic];
        Assert.Equal([.. fair.Select(static mat => (int)mat), Random], mats);
        // The forward round ended on Random, so going back meets the same four mats from the last
        // to the first.
        Assert.Equal(mats.Take(4).Reverse(), Round(choice, choice.MoveToPreviousMat, choice.GetCurrentPlayerMat).Take(4));
    }

    [Fact]
    public void Nobody_leaves_the_next_person_only_a_pair_that_is_too_strong()
    {
        // Whoever takes Rovuzu with Patriotic leaves Dudaror with Industrial, a pair the arrows do
        // not offer. As seat 1 still has to choose, Rovuzu must not be offered here.
        MatAndFactionChoose choice = At(0, [Faction.Rovuzu, Faction.Dudaror], [PlayerMatType.Industrial, PlayerMatType.Patriotic], 0, 1);
        while (choice.GetCurrentPlayerMat() != (int)PlayerMatType.Patriotic) choice.MoveToNextMat();
        Assert.DoesNotContain((int)Faction.Rovuzu, Round(choice, choice.MoveToNextFaction, choice.GetCurrentFaction));

        // With no person after seat 0 nobody is left with the bad pair, and Rovuzu is free again.
        choice = At(0, [Faction.Rovuzu, Faction.Dudaror], [PlayerMatType.Industrial, PlayerMatType.Patriotic], 0);
        while (choice.GetCurrentPlayerMat() != (int)PlayerMatType.Patriotic) choice.MoveToNextMat();
        Assert.Contains((int)Faction.Rovuzu, Round(choice, choice.MoveToNextFaction, choice.GetCurrentFaction));
    }

    [Fact]
    public void What_was_left_open_is_drawn_and_the_rest_stays()
    {
        // The draw is random, so it is repeated. Even rounds fix Varuza and leave only the mat
        // open, odd rounds leave both open.
        for (int i = 0; i < 200; i++)
        {
            var choice = new MatAndFactionChoose(dlc: true);
            choice.MoveToNextPlayer();
            if (i % 2 == 0) while (choice.GetCurrentFaction() != (int)Faction.Varuza) choice.MoveToNextFaction();
            choice.ResolveRandom();
            Assert.False(choice.CurrentCombinationBlocked());
            Assert.True(choice.GetCurrentFaction() != Random && choice.GetCurrentPlayerMat() != Random);
            if (i % 2 == 0) Assert.Equal(Faction.Varuza, (Faction)choice.GetCurrentFaction());
        }
        // Only one pair is left, and it is one that the arrows withhold. The draw has to yield it
        // all the same, since leaving Random would give the seat nothing.
        MatAndFactionChoose last = At(4, [Faction.Dudaror], [PlayerMatType.Industrial], 0);
        last.ResolveRandom();
        Assert.Equal((Faction.Dudaror, PlayerMatType.Industrial), ((Faction)last.GetCurrentFaction(), (PlayerMatType)last.GetCurrentPlayerMat()));
    }

    [Fact]
    public void What_a_leaver_had_is_offered_again()
    {
        var choice = new MatAndFactionChoose(dlc: false);
        choice.RemoveData((int)Faction.Rovuzu, (int)PlayerMatType.Patriotic);
        choice.MoveToNextPlayer();
        Assert.DoesNotContain((int)Faction.Rovuzu, Round(choice, choice.MoveToNextFaction, choice.GetCurrentFaction));
        choice.AddLeaversMats((int)Faction.Rovuzu, (int)PlayerMatType.Patriotic);
        Assert.Equal((Random, Random), (choice.GetCurrentFaction(), choice.GetCurrentPlayerMat()));
        Assert.Contains((int)Faction.Rovuzu, Round(choice, choice.MoveToNextFaction, choice.GetCurrentFaction));
    }

    [Fact]
    public void The_clock_runs_out_once_also_while_its_room_is_hidden()
    {
        var timer = new Template<MatChoiceTimer>(MatChoiceTimer.Make).Make(app.Canvas);
        List<int> seconds = [];
        int passed = 0, passedAgain = 0;
        timer.OnTimeChanged += seconds.Add;
        timer.OnTimePassed += () => passed++;
        timer.Activate();
        app.Run(5.5f);
        timer.Activate();   // changes nothing
        // The start is announced at once, and later values are rounded up: after 5.5 s there are
        // 54.5 left, told as 55.
        Assert.Equal([60, 59, 58, 57, 56, 55], seconds);
        timer.Object.Parent!.SetActive(false);
        app.Run(60);
        // 65.5 s have passed, the last 60 of them under a hidden parent. The values 60 to 1 make
        // 60 announcements; zero is not announced, and the timer still counts as active after its
        // end.
        Assert.Equal((1, 61 - 1, 1, true), (passed, seconds.Count, seconds[^1], timer.IsActive));
        timer.Object.Parent!.SetActive(true);
        Assert.Equal("1", app.TextOf("Timer/Disc"));

        timer.OnAdditionalTimePassed += () => passedAgain++;
        // The additional time ends somewhere between 9.5 and 14.5 s, raises its own event and
        // hides the timer; the first event is not raised again.
        timer.ActivateAdditionalTimerForEnemy();
        app.Run(9.5f);
        Assert.Equal(0, passedAgain);
        app.Run(5);
        Assert.Equal((1, 1, false), (passed, passedAgain, timer.Object.ActiveSelf));
        // An Activate alone would not restart a running timer, so a fresh minute takes Deactivate
        // first.
        timer.Deactivate();
        timer.Activate();
        Assert.Equal(60, timer.TimeLeft);
    }

    /// <summary>
    /// Others are written as rating/ranked games. Against one equal opponent with nine games each,
    /// 16 points are at stake; five games of one's own raise that to 100, and an opponent with only
    /// two lowers it to 12. Opponents of 1200 and 800 balance out to 16 again.
    /// </summary>
    [Theory]
    [InlineData(9, "1000/9", -16, 16)]
    [InlineData(5, "1000/9", -100, 100)]
    [InlineData(9, "1000/2", -12, 12)]
    [InlineData(9, "", 0, 0)]
    [InlineData(9, "1200/9 800/9", -16, 16)]
    public void The_room_tells_what_a_defeat_costs_and_a_victory_brings(int ownGames, string others, int min, int max)
    {
        PlayerInfo.me.PlayerStats = new() { Id = Guid.NewGuid(), ELO = 1000, RankedGames = ownGames };
        // Dropping empty entries turns "" into a room without opponents, where nothing can be won
        // or lost; otherwise int.Parse would fail on it.
        List<PlayerInfo> people = [PlayerInfo.me, .. others.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(text => text.Split('/')).Select(values =>
            new PlayerInfo { PlayerStats = { Id = Guid.NewGuid(), ELO = int.Parse(values[0]), RankedGames = int.Parse(values[1]) } })];
        Assert.Equal(new EloCalculator.PossibleEloChange(min, max), EloCalculator.CalculatePossibleEloChange(people));
    }
}
