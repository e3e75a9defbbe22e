/*
 * Drives the community hub and its contents through a simulated app, with an account server behind
 * it that knows Annette. The constructor signs her up and registers a handler that can sign her
 * in; nobody is signed in until something asks for a token. Launch then sets window and display
 * mode, opens the hub and adds the contents under test. From there a test clicks, types and lets
 * frames or seconds pass, because layout, calls and delays move on when the kit is run. Errors
 * that a step is expected to log are collected with TakeError.
 */
using System.Numerics;
using PentrixNet.UserInterface;
using DisplayMode = PentrixNet.Foundation.Preferences.DisplayMode;

namespace PentrixNet.Tests.UserInterface;

/// <summary>
/// xUnit makes a new instance for every test and every InlineData row, so server, kit and log start
/// fresh and no test depends on another.
/// </summary>
public sealed class HubTests : IDisposable
{
    readonly ServedKit served = new();
    readonly TestKit kit;
    /// <summary>
    /// Callbacks write here in the order in which they come, so that one comparison checks order,
    /// number and content.
    /// </summary>
    readonly List<string> heard = [];

    public HubTests()
    {
        kit = served.Kit;
        served.SignUp("Annette");
        // Registers the handler and signs nobody in yet; several tests rely on seeing the
        // signed-out state first.
        SignInAs("Annette");
        Device.NetworkReachable = true;
    }

    /// <summary>
    /// Stands in for the sign-on dialog: it tries the shared password at once and reports exactly
    /// one outcome, success when the error is null and abort otherwise. A later call makes another
    /// person the next to sign in.
    /// </summary>
    void SignInAs(string name) => kit.Gate.SetSSOHandler((authenticate, succeeded, abort) =>
        authenticate(name, ServedKit.Password, error => { if (error == null) succeeded(); else abort(); }));

    /// <summary>
    /// Window and mode are set, and a frame is run, before the launch, so that the hub opens with
    /// them in force. The four frames after the contents are added let tabs and layout settle;
    /// contents may be left out altogether.
    /// </summary>
    CommunityHub Launch(DisplayMode mode, int width, int height, params CommunityHubContent[] contents)
    {
        Display.Size = new(width, height);
        kit.Root.Preferences.InterfaceDisplayMode = mode;
        kit.Frames();
        kit.Root.CommunityHubLauncher!.LaunchCommunityHub();
        CommunityHub hub = kit.Root.CommunityHubLauncher.CommunityHub!;
        foreach (CommunityHubContent content in contents) hub.AddContent(content);
        kit.Frames(4);
        return hub;
    }

    /// <summary>The tabs' area and what is left to the game, as shares of the screen.</summary>
    [Theory]
    [InlineData(DisplayMode.Regular, 1920, 1080, false, "0.75,0 1,1", "0.75,1")]
    [InlineData(DisplayMode.Regular, 1024, 768, true, "1,0 1.25,1", "1,1")]
    [InlineData(DisplayMode.Regular, 1600, 1100, false, "0.75,0 1,1", "0.75,1")]   // exactly at the limit
    [InlineData(DisplayMode.Big, 1080, 1920, false, "0,0.75 1,1", "1,0.75")]
    [InlineData(DisplayMode.Small, 1280, 960, true, "1,0 2,1", "1,1")]
    public void The_hub_leaves_the_rest_of_the_screen_to_the_game(DisplayMode mode, int width, int height, bool isCollapsed, string tabs, string safe)
    {
        var account = new UserAccountContent();
        // Plays the part of the game's own interface: a full-screen rectangle whose anchors follow
        // the area that the hub leaves free.
        RectTransform game = new SceneObject("Game", kit.App.Canvas).Rect;
        game.Object.Add<AutoLayoutRectTransform>();
        CommunityHub hub = Launch(mode, width, height, account, new PlayersListsContent());
        RectTransform shown = account.DisplayedContent!;
        // A collapsed hub is parked beyond the right edge: x from 1 to 1.25 is a quarter of the
        // width and from 1 to 2 a whole one, and the game keeps everything up to "1,1". On the
        // upright big screen the split runs across the height instead, with the tabs above 0.75.
        Assert.Equal((isCollapsed, tabs, safe),
            (hub.CommunityHubLayout!.IsCollapsed, $"{Text(shown.AnchorMin)} {Text(shown.AnchorMax)}", Text(game.AnchorMax)));
        kit.Root.CommunityHubLauncher!.StopCommunityHub();
        // No frame runs in between, so stopping the hub has to give the screen back immediately.
        Assert.Equal("1,1", Text(game.AnchorMax));

        static string Text(Vector2 point) => FormattableString.Invariant($"{point.X:0.###},{point.Y:0.###}");
    }

    [Fact]
    public void On_a_phone_the_strip_of_tabs_opens_the_hub_and_its_first_tab_closes_it()
    {
        var account = new UserAccountContent();
        var friends = new PlayersListsContent();
        CommunityHub hub = Launch(DisplayMode.Small, 1920, 900, account, friends);
        Assert.True(hub.CommunityHubLayout!.IsCollapsed);
        // Even collapsed, the hub keeps a strip of 2 to 10 percent of the width for its tabs.
        Assert.InRange(hub.LayoutSafeAreaAnchorMax.X, 0.9f, 0.98f);
        Tab[] tabs = [.. Scenes.FindAll<Tab>()];
        Assert.Equal(2, tabs.Length);
        kit.App.Click(tabs[0].Object);   // it is on already, and opens all the same
        kit.Frames(3);
        Assert.False(hub.CommunityHubLayout.IsCollapsed);
        // The tabs must be looked up again, since opening puts a closing tab in front: index 0 now
        // closes the hub and index 2 is the friends' tab, which was index 1 before.
        tabs = [.. Scenes.FindAll<Tab>()];
        kit.App.Click(tabs[2].Object);
        kit.Frames(2);
        Assert.Equal((false, true), (account.DisplayedContent!.Object.ActiveSelf, friends.DisplayedContent!.Object.ActiveSelf));
        kit.App.Click(Scenes.FindAll<Tab>()[0].Object);
        kit.Frames(3);
        Assert.True(hub.CommunityHubLayout.IsCollapsed);

        // Leaving the small mode opens the hub without a click, and the closing tab goes, which
        // leaves one tab for each of the two contents.
        kit.Root.Preferences.InterfaceDisplayMode = DisplayMode.Regular;
        kit.Frames(3);
        Assert.Equal((false, 2), (hub.CommunityHubLayout.IsCollapsed, Scenes.FindAll<Tab>().Count));
        // With a single content left there is nothing to choose between, so the whole tab bar
        // disappears, and the removed content lets go of what it displayed.
        hub.RemoveContent(account);
        kit.Frames(3);
        Assert.Equal((null, 0), (account.DisplayedContent, Scenes.FindAll<TabBar>().Count));
    }

    [Fact]
    public void The_banner_signs_in_shows_who_it_is_and_draws_itself_in()
    {
        var banner = new LoginBannerContent();
        banner.LoginBannerDidSelectAccount += () => heard.Add("account");
        Launch(DisplayMode.Regular, 1920, 1080, banner);
        LoginBannerContentController controller = banner.Controller!;
        kit.Run(1);
        Assert.Equal((LoginBannerContentController.State.NotAuthenticated, LoginBannerContentController.DisplayState.Full),
            (controller._State, controller._DisplayState));
        // The click reaches the handler from the constructor through the gate, and the name
        // appears once the account has arrived.
        kit.App.Click("LoginBanner/Content/SignIn");
        kit.Run(0.5f);
        Assert.Equal("Annette", controller.accountButtonText.Text);
        kit.App.Click("LoginBanner/Content/Account");
        // Five seconds without a touch are enough for the full banner to draw itself in.
        kit.Run(5);
        Assert.Equal(LoginBannerContentController.DisplayState.Partial, controller._DisplayState);
        // A click on the drawn-in banner brings it back for a while, which is a state of its own
        // and not the same as Full.
        controller.OnBannerClicked();
        Assert.Equal(LoginBannerContentController.DisplayState.TemporaryFull, controller._DisplayState);
        // Losing the network outranks being signed in: the state turns to Error although nobody
        // has logged out.
        Device.NetworkReachable = false;
        kit.Frames(2);
        Assert.Equal((LoginBannerContentController.State.Error, true, "account"),
            (controller._State, controller.networkErrorIndicator.ActiveSelf, string.Join(' ', heard)));
    }

    [Fact]
    public void The_account_is_filled_in_when_it_arrives_and_its_password_can_be_replaced()
    {
        var account = new UserAccountContent();
        account.UserDidLogOut += () => heard.Add("out");
        Launch(DisplayMode.Regular, 1920, 1080, account);
        UserAccountContentController panel = account.Controller!;
        Assert.True(panel.notAuthenticatedIndicator!.ActiveSelf);
        // Asks for a token without going through the panel, which has to notice the sign-in by
        // itself and swap its indicator for the content.
        kit.Gate.GetPrivateAccessToken(false, null);
        kit.Run(0.2f);
        Assert.Equal(("Annette", "annette@example.org", true), (panel.loginNameLabel!.Text, panel.emailLabel!.Text, panel.content!.ActiveSelf));
        // From here calls are sent but get no answer, so the request for a password stays open.
        served.IsOffline = true;
        panel.getMyPasswordButton.Press();
        panel.Object.SetActive(false);   // whoever does not wait for the answer can ask again
        kit.Frames();
        kit.TakeError("Aborting");
        served.IsOffline = false;
        panel.Object.SetActive(true);
        kit.Frames();
        panel.getMyPasswordButton.Press();
        // The second press comes while the first request is under way and must not send another;
        // the single mail below proves it.
        panel.getMyPasswordButton.Press();
        kit.Run(0.2f);
        Assert.Equal("Whoever runs the server has a link for you. It leads to a new password.", panel.getMyPasswordResultLabel!.Text);
        Assert.Single(served.Mails, mail => mail.Contains("/account/confirm"));
        kit.App.Click(panel.logoutButton.Object);
        kit.Frames(2);
        Assert.Equal(("out", true), (string.Join(" ", heard), panel.notAuthenticatedIndicator.ActiveSelf));
    }

    [Fact]
    public void An_account_that_does_not_arrive_is_not_waited_for_for_ever()
    {
        // The kit's own answer is kept in a local first, because the replacement passes on to it
        // whatever it does not handle itself.
        Func<HttpCall, (int, string)?> server = kit.Answer!;
        // Signing in still works; just the request for the account's details fails, so a token is
        // there without a user to show.
        kit.Answer = call => call.Verb == "GET" && call.Address.Contains("/user/me?") ? (500, "{}") : server(call);
        var account = new UserAccountContent();
        Launch(DisplayMode.Regular, 1920, 1080, account);
        kit.Gate.GetPrivateAccessToken(false, null);
        kit.Run(0.2f);
        kit.TakeError("Request Failure");
        kit.TakeError("Unable to retreive");
        // The failure has to end the waiting: the activity indicator goes off and the error
        // indicator takes its place.
        Assert.Equal((false, true), (account.Controller!.activityIndicator!.ActiveSelf, account.Controller.errorIndicator!.ActiveSelf));
    }

    [Fact]
    public void Who_cannot_be_reached_gives_a_new_address()
    {
        Func<HttpCall, (int, string)?> server = kit.Answer!;
        string address = "lost@example.org", valid = "false";
        // Address and validity are captured variables: the details say "lost" and false until a
        // PUT goes by, and "found" and true from then on. The PUT itself still goes on to the
        // server.
        kit.Answer = call =>
        {
            if (call.Verb == "PUT") (address, valid) = ("found@example.org", "true");
            // The flag is inserted without quotes to become a JSON boolean. The spaces between the
            // last braces are needed, as two in a row would end an insertion in this kind of
            // string.
            return call.Verb == "GET" && call.Address.Contains("/user/me?")
                ? (200, $$"""{"data":{"user":{"user_id":7,"login_name":"Annette","email_valid":{{valid}},"email":"{{address}}"} } }""")
                : server(call);
        };
        kit.Gate.GetPrivateAccessToken(false, null);
        kit.Run(0.2f);
        var account = new UserAccountContent();
        Launch(DisplayMode.Regular, 1920, 1080, account);
        kit.App.Click("Actions/NewEmail");
        kit.Run(0.4f);
        kit.App.Click("UpdateEmail/Box/Email/Field");
        kit.App.Type("found@example.org");
        kit.App.KeyPress(Key.Return);
        kit.Run(0.6f);
        // With a valid address the panel offers the password button again, besides showing the new
        // address.
        Assert.Equal(("found@example.org", true), (account.Controller!.emailLabel!.Text, account.Controller.getMyPasswordButton.Object.ActiveSelf));
    }

    [Fact]
    public void Friends_are_listed_and_can_be_chosen()
    {
        int ben = served.SignUp("Benedict");
        // Nothing here asks for a token beforehand, so the call itself has to bring Annette's
        // sign-in about.
        new PentrixNet.Network.RestApi.AddBuddyEndpoint(ben).Execute();
        kit.Run(0.2f);
        Launch(DisplayMode.Regular, 1920, 1080, new PlayersListsContent());
        kit.Run(0.3f);
        Assert.Equal("Benedict", kit.App.TextOf("Friend/Name"));
        kit.App.Click("Friend");
        Assert.NotNull(kit.App.Find("Friend/Raised"));
        // Logging out while the list is open must empty it without a new launch.
        kit.Gate.LogOut();
        kit.Frames(3);
        Assert.Equal("Nobody is signed in.", kit.App.TextOf("PlayersLists/NobodySignedIn"));
    }

    [Fact]
    public void Whoever_signs_in_next_finds_nothing_of_the_one_before()
    {
        new PentrixNet.Network.RestApi.AddBuddyEndpoint(served.SignUp("Benedict")).Execute();
        var account = new UserAccountContent();
        Launch(DisplayMode.Regular, 1920, 1080, account, new PlayersListsContent());
        kit.Run(0.3f);
        Assert.Equal("Annette", account.Controller!.loginNameLabel!.Text);
        kit.App.Click(Scenes.FindAll<Tab>()[1].Object);
        kit.Run(0.3f);
        Assert.Equal("Benedict", kit.App.TextOf("Friend/Name"));

        kit.Gate.LogOut();
        // The handler has to be exchanged before the next request for a token, or Annette would
        // simply be signed in again.
        SignInAs("Benedict");
        kit.Gate.GetPrivateAccessToken(false, null);
        kit.Run(0.3f);
        // The friends' tab is still the one shown. Annette added Benedict but he added nobody, so
        // a cell left here would be hers.
        Assert.Empty(Scenes.FindAll<TableViewCell>());
        // The account tab was hidden during the change of user, and must not come back with the
        // details it had before.
        kit.App.Click(Scenes.FindAll<Tab>()[0].Object);
        kit.Run(0.3f);
        Assert.Equal(("Benedict", "benedict@example.org"), (account.Controller.loginNameLabel.Text, account.Controller.emailLabel!.Text));
    }

    [Fact]
    public void A_step_gets_the_connection_that_it_needs()
    {
        CommunityHub hub = Launch(DisplayMode.Regular, 1920, 1080);
        hub.privateScopeTokenDidChange += has => heard.Add("private " + has);
        hub.UserDetailsDidChange += user => heard.Add("user " + user?.LoginName);
        Require(typeof(NoOnlineConnectionStatus));
        Require(typeof(InternetConnectionWithPrivateScopeTokenOptionalStatus));
        Require(typeof(InternetConnectionWithPrivateScopeTokenRequiredStatus));
        kit.Gate.LogOut();
        Device.NetworkReachable = false;
        kit.Frames(2);
        int calls = kit.Calls.Count;
        Require(typeof(InternetConnectionWithPrivateScopeTokenRequiredStatus));
        // Read in order: no connection needed gives "yes"; an optional token gives "no", as nobody
        // is signed in; a required one signs Annette in, so the token is reported before "yes" and
        // her details follow. Logging out reports False and a null user, which adds nothing after
        // "user ". The last "no" is the required token without a network.
        Assert.Equal(["yes", "no", "private True", "yes", "user Annette", "private False", "user ", "no"], heard);
        // Without a network the refusal is decided locally and no call goes out.
        Assert.Equal(calls, kit.Calls.Count);
        // A type that is no connection status is refused on registration, and asking for one that
        // was never registered fails on the lookup.
        Assert.Throws<ArgumentException>(() => hub._RegisterRequiredOnlineStatus(typeof(string)));
        Assert.Throws<KeyNotFoundException>(() => hub.RequireOnlineStatus(typeof(string), null, null));

        void Require(Type kind)
        {
            hub.RequireOnlineStatus(kind, () => heard.Add("yes"), () => heard.Add("no"));
            kit.Run(0.2f);
        }
    }

    [Fact]
    public void Everybody_who_waits_for_a_connection_gets_his_own_answer()
    {
        CommunityHub hub = Launch(DisplayMode.Regular, 1920, 1080);
        kit.Gate.LogOut();
        // Aborts a tenth of a second late, so that the second request arrives while the first is
        // still waiting.
        kit.Gate.SetSSOHandler((_, _, abort) => Tweens.After(0.1f, () => abort()));
        foreach (string who in (string[])["first", "second"])
            hub.RequireOnlineStatus(typeof(InternetConnectionWithPrivateScopeTokenRequiredStatus), null, () => heard.Add(who));
        // 0.3 seconds would cover even two such aborts one after the other.
        kit.Run(0.3f);
        Assert.Equal(["first", "second"], heard);
    }

    /// <summary>
    /// The kit comes from the served kit, so disposing of that one object is enough here.
    /// </summary>
    public void Dispose() => served.Dispose();
}
