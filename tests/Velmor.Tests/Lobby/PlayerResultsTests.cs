/*
 * Checks what the results screen tells of finished games: their order, outcome, used time, rating
 * change and score table. xUnit builds a new instance for each test, so each starts with its own
 * app and screen. Show fills the statistics and history, activates the screen and lets three
 * frames pass; the tests then read labels by path or click. The histories come from Game, whose
 * score lines are plain text that the screen has to take apart.
 */
using Velmor.Multiplayer;
using GameHistoryEntry = Velmor.Multiplayer.Data.GameHistoryEntry;
using PlayerStats = Velmor.Multiplayer.Data.PlayerStats;

namespace Velmor.Tests.Lobby;

public sealed class PlayerResultsTests : IDisposable
{
    readonly TestApp app = new();
    readonly PlayerStatsScreen screen;

    /// <summary>
    /// The field initializer of app runs before this body, so the app is up when canvas and screen
    /// are made.
    /// </summary>
    public PlayerResultsTests() => screen = new Template<PlayerStatsScreen>(PlayerStatsScreen.Make).Make(Skin.Canvas("Canvas", 0));

    public void Dispose() => app.Dispose();

    /// <summary>
    /// In a score line the seventh number is the total, the eighth and ninth are the rating before
    /// and after, and the name follows, blanks included, up to the last number. Faction 3 matches
    /// the second line, so the game is told from Ann's side.
    /// </summary>
    static GameHistoryEntry Game(int id, int place = 1) => new()
    {
        GameId = $"{id}", Faction = 3, PlayerMat = 4, Place = place, Points = 70, UsedTime = 5400, PlayerClock = 86_400, Asynchronous = true,
        PlayersStats = ["2 10 20 20 16 5 71 1000 1016 Bartłomiej von Wiśniewski 13", "3 10 20 20 15 5 70 1000 984 <b>Ann</b> 6"],
    };

    void Show(params GameHistoryEntry[] games)
    {
        PlayerStats stats = new() { Name = "Ann", ELO = 1016, Karma = 45 };
        stats.FactionStats[0][0].Normal.PlacesSevenPlayersGames[0] = stats.FactionStats[0][0].Normal.GamesAmount = 2;
        stats.SetGamesHistory([.. games]);
        screen.Activate(stats, null!);
        app.Frames(3);
    }

    [Fact]
    public void Games_are_told_newest_first_and_open_on_all_scores()
    {
        Show(Game(4));   // of somebody else
        Show(Game(1), new GameHistoryEntry { GameId = "2", Leaver = true, DVF = true, PlayersStats = Game(2).PlayersStats }, Game(3, place: 2));
        Assert.Equal(["Game3", "Game2", "Game1"], app.Find("RecentGames/Viewport/Content").Transform.Children.Select(row => row.Object.Name));
        Assert.Equal("Place <color=#FFFFFFFF>2/2</color> (Points: 70)", app.TextOf("Game3/Plate/Content/Result"));
        // 5400 s are 1.5 hours, cut to whole hours, and 86,400 s are 24, hence 1/24.
        Assert.Equal("1/24 h", app.TextOf("Game3/Plate/Content/Time"));
        Assert.Equal(("Left the game", "DF"), (app.TextOf("Game2/Plate/Content/Result"), app.TextOf("Game2/Plate/Content/Expansion/Text")));
        Assert.Equal("2<size=22>/2</size>", app.TextOf("NormalWon/Value"));

        app.Click("Game3/Plate/Content/Open");
        app.Frame();
        Assert.Equal("Bartłomiej von Wiśniewski", app.TextOf("Scores/Line0/Name"));
        Assert.Equal(("Tier 3", "71"), (app.TextOf("Scores/Line0/Tier"), app.TextOf("Scores/Line0/Total")));
        // Ann's name holds markup, which a label without rich text shows as typed.
        Assert.False(app.Get<Label>("Scores/Line1/Name").Rich);
        app.Click("Game3/Plate/Content/Open");
        Assert.False(screen.Object.Find("Sheet/RecentGames/Viewport/Content/Game3/Plate/Content/Scores")!.ActiveSelf);
    }

    [Theory]
    [InlineData(86_399, "Left the game")]
    [InlineData(86_400, "Out of time")]
    public void A_game_that_was_lost_says_why(int usedTime, string reason)
    {
        // He is a leaver in both cases, and the clock of 86,400 s decides: one second less used
        // means that he left, the full amount that his time ran out.
        GameHistoryEntry lost = Game(1);
        (lost.Leaver, lost.UsedTime) = (true, usedTime);
        Show(lost);
        Assert.Equal(reason, app.TextOf("Game1/Plate/Content/Result"));
    }

    [Fact]
    public void Ranked_games_say_what_they_did_to_the_rating()
    {
        PlayerStats stats = new() { Name = "Ann" };
        (GameHistoryEntry left, GameHistoryEntry lost) = (Game(1), Game(2));
        left.Ranked = true;
        left.Leaver = true;
        lost.Ranked = true;
        // The player's own line is found by faction: 2 picks the first line, 1000 to 900, hence
        // –100. Faction 3 would pick 1000 to 984.
        lost.Faction = 2;
        left.PlayersStats[1] = left.PlayersStats[1].Replace("1000 984", "900 1000");
        lost.PlayersStats[0] = lost.PlayersStats[0].Replace("1000 1016", "1000 900");
        stats.SetGamesHistory([left, lost]);
        screen.Activate(stats, null!);
        app.Frames(3);
        Assert.Equal(("Rating +100", "Rating –100"), (app.TextOf("Game1/Plate/Content/Rating"), app.TextOf("Game2/Plate/Content/Rating")));
        Assert.Equal("–", app.TextOf("RankingPlaceValue"));
    }

    [Fact]
    public void A_notice_leads_to_its_game_among_hundreds()
    {
        Show([.. Enumerable.Range(0, 200).Select(id => Game(id))]);
        Assert.True(app.Find("RecentGames/Viewport/Content").GetAllInChildren<Label>().Count < 200, "Rows out of sight are not to be filled");
        // Scrolling goes by game id and also opens the scores, which are read below without a
        // click on Open.
        screen.ScrollToRecentGameEntry("77");
        app.Frames(3);
        Assert.Equal("70", app.TextOf("Game77/Plate/Content/Scores/Line1/Total"));
    }

    [Fact]
    public void Whoever_has_not_played_yet_is_told_so()
    {
        Show();
        Assert.Equal("No online game is finished yet.", app.TextOf("RecentGames/Nothing"));
        Show(Game(1));
        Assert.False(screen.Object.Find("Sheet/RecentGames/Nothing")!.ActiveSelf);
    }
}
