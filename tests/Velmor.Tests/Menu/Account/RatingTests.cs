/*
 * Checks when the menu asks for a rating and where the stars lead. ComeFromWonMatch prepares a
 * known player, the store, the HTTP carrier and the saved state of a won match, and then loads the
 * menu, which decides whether RateGame appears. The tests read the recorded requests, the calls to
 * the store and the saved settings.
 */
using System.Text;

namespace Velmor.Tests.Menu.Account;

public sealed class RatingTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<string> requests = [];
    string answer = "";
    readonly Store store = new();

    sealed class Store : IStoreRating
    {
        public int Asked;
        public bool IsRequestAllowed => true;
        public void RequestReview(bool skipConfirmation) => Asked++;
    }

    sealed class KnownPlayer : IGameService
    {
        public void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError) => onLogicSuccess();
        public bool IsPlayerSignedIn() => true;
        /// <summary>
        /// The "&amp;" has to be escaped in an address, which the first test checks as "a%26b".
        /// </summary>
        public string PlayerId() => "a&b";
        public string DisplayName() => "Tom";
        public bool IsGoogleGamePlayAvailable() => true;
        public string GetCurrentConnectionError() => "";
    }

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Everything is set before the scene loads, because the question is decided while the menu
    /// starts. The play time is saved in seconds, so 21 minutes become 1260.
    /// </summary>
    void ComeFromWonMatch(int minutesPlayed)
    {
        new SceneObject("Service", ui: false).Add<GameServiceController>();
        GameServiceController.Instance.gameService = new KnownPlayer();
        StoreRating.Store = store;
        HttpCall.Carrier = call =>
        {
            requests.Add(call.Address + Encoding.UTF8.GetString(call.Body ?? []));
            call.Answer(200, Encoding.UTF8.GetBytes(answer));
        };
        Prefs.SetInt(CountTimeInGame.PREFS_PLAYTIME, minutesPlayed * 60);
        Prefs.SetText(SceneController.PREFS_LAST_SCENE_NAME, SceneController.SCENE_MAIN_NAME);
        RateGamePanel.SaveLastGameWon(true);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
    }

    static bool IsAsked => Scenes.FindObject("RateGame") != null;

    /// <summary>
    /// 20 and 21 minutes lie on either side of the limit. In the third case the time is long
    /// enough, so the earlier rating is what keeps the question away. In the last, a review found
    /// on the server does, and it is then saved as rated here too.
    /// </summary>
    [Theory]
    [InlineData(20, 0, "", false)]
    [InlineData(21, 0, "", true)]
    [InlineData(300, 1, "", false)]   // has rated
    [InlineData(21, 0, """{"ReviewerId":"a&b","StarsAmount":3}""", false)]   // on another device
    public void The_question_comes_only_to_those_who_have_played_and_not_rated(int minutes, int hasRated, string review, bool isAsked)
    {
        Prefs.SetInt(RateGamePanel.PREFS_PLAYER_RATED_GAME, hasRated);
        answer = review;
        ComeFromWonMatch(minutes);
        Assert.Equal(isAsked, IsAsked);
        if (minutes == 21) Assert.Equal("Reviews%2FReview?reviewerId=a%26b", requests[0]);
        Assert.Equal(hasRated == 1 || review != "", Prefs.GetInt(RateGamePanel.PREFS_PLAYER_RATED_GAME) == 1);
    }

    [Fact]
    public void Who_closed_the_question_is_left_alone_for_two_hours()
    {
        // 130 minutes are already more than two hours, so the pause has to be counted from the
        // closing and not from the start of play.
        ComeFromWonMatch(130);
        app.KeyPress(Key.Escape);
        // Sets up a won match once more, so that the earlier closing is what keeps the question
        // away.
        RateGamePanel.SaveLastGameWon(true);
        Prefs.SetText(SceneController.PREFS_LAST_SCENE_NAME, SceneController.SCENE_MAIN_NAME);
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
        Assert.False(IsAsked);
    }

    [Fact]
    public void All_stars_lead_to_the_store()
    {
        ComeFromWonMatch(21);
        // The number in the name of the star is the one that is sent, 4 here and 2 in the next
        // test.
        app.Click("RateGame/Window/Stars/Star4");
        app.Click("RateGame/Window/Answers/Main");
        Assert.Equal(1, store.Asked);
        Assert.Contains("\"StarsAmount\":4,\"Feedback\":\"\"", requests[^1], StringComparison.Ordinal);
        Assert.False(app.Get<Button>("RateGame/Window/Answers/Main").Interactable);
        app.KeyPress(Key.Escape);
        Assert.False(IsAsked);
    }

    [Fact]
    public void Fewer_stars_lead_to_a_text_that_is_not_lost_without_a_mailbox()
    {
        ComeFromWonMatch(21);
        app.Click("RateGame/Window/Stars/Star2");
        app.Click("RateGame/Window/Answers/Main");
        // Four characters are too few to send and six are enough.
        app.Get<InputField>("RateGame/Window/Feedback").Text = "Fish";
        Assert.False(app.Get<Button>("RateGame/Window/Answers/Main").Interactable);
        app.Get<InputField>("RateGame/Window/Feedback").Text = "Fishes";
        app.Frame();
        app.Click("RateGame/Window/Answers/Main");
        app.Frames(3);
        Assert.Equal(0, store.Asked);
        Assert.Contains("\"StarsAmount\":2,\"Feedback\":\"Fishes\",\"Version\"", requests[^1], StringComparison.Ordinal);
        Assert.StartsWith("Your text was not sent", app.TextOf("RateGame/Window/Error"));
        Assert.Equal("Fishes", app.Get<InputField>("RateGame/Window/Feedback").Text);
        // The stars were sent even though the text was not, so the rating counts as given.
        Assert.Equal(1, Prefs.GetInt(RateGamePanel.PREFS_PLAYER_RATED_GAME));
        Assert.Equal(0, Prefs.GetInt(RateGamePanel.PREFS_LAST_GAME_WON));
    }
}
