/*
 * Moves one simulated player out of matches and back, through the buttons that he could click
 * himself. StartInMenu comes first: it loads the menu, signs him in and sets the time goal that
 * Live and WakeUp then push forward. Live acts for him and runs frames until that goal is reached.
 * Sees sums up scene, windows and connection in a word or two, by which a test can choose between
 * GoOut, GoBack and GiveUp; each of these clicks the first usable button of its group.
 */
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi;

namespace Velmor.Online.Tests;

/// <summary>For people who come and go: each step that leads out of a match and back is one of its own here.</summary>
public static partial class DeviceSide
{
    const float LongFrame = 1, ShortFrame = 0.05f;

    /// <summary>
    /// Set by GoOnline and cleared by the next successful sign-in, so the one at the start of the
    /// program leaves him in the menu.
    /// </summary>
    static bool wantsLobby;
    /// <summary>Clicks take time, too.</summary>
    static double until;

    static MultiplayerController Online => MultiplayerController.Instance;

    /// <summary>The program starts and signs in by itself.</summary>
    public static void StartInMenu(string address, string name)
    {
        person = name;
        ServerEndpoints.Load(address);
        app.Load(SceneController.SCENE_MENU_NAME);
        (until, wantsLobby) = (Clock.RealTime, false);
        LoginController.Instance.OnAuthenticationSuccess += static _ =>
        {
            if (wantsLobby && Scenes.Active.Name == SceneController.SCENE_MENU_NAME) Scenes.Load(SceneController.SCENE_LOBBY_NAME);
            wantsLobby = false;
        };
        // SignIn is generic so that it fits whatever either of the two callbacks hands over.
        AuthRestAPI.RegisterNewUser(name, Password, $"{name}@example.org", SignIn, SignIn, Refuse);

        void SignIn<T>(T answer) => LoginController.Instance.Login(name, Password);
    }

    /// <summary>"Play online" in the menu.</summary>
    public static void GoOnline()
    {
        wantsLobby = true;
        if (LoginController.Instance.IsPlayerLoggedIn) LoginController.Instance.TryToAutoLogin(false);
        else LoginController.Instance.Login(person, Password);
    }

    public static void OpenRankedRoom(int seats, bool overDays) =>
        LobbyLogic.Instance.CreateAndJoinRoom(new("Table", seats, 60, true, 0, 5000, true, overDays, false, true, true), Ignore, Refuse);

    public static void Live(float seconds, bool acts)
    {
        // Counts on from the last goal and not from now: if clicks have used 0.1 s already, a step
        // of 0.2 s runs frames for only the other 0.1 s. The last frame is cut to fit, so 0.12 s
        // become 0.05, 0.05 and 0.02, and a rest below 0.01 s is left to the next step.
        until += seconds;
        if (Scenes.FindFirst<MatchLoadingScreen>() is { StartButton.Object.ActiveInHierarchy: true } loading) loading.OnStartButton();
        if (acts && HasToAct()) player.Act();
        while (Clock.RealTime < until - 0.01) app.Frame((float)Math.Min(HasNothingToShow ? LongFrame : ShortFrame, until - Clock.RealTime));
    }

    /// <summary>
    /// Long frames save time where nothing moves. Between scenes, neither in a match nor outside,
    /// this is false and the frames stay short.
    /// </summary>
    static bool HasNothingToShow => IsInMatch ? IsQuiet() : IsOutside() && RequestController.serverUpdates.Count == 0;

    public static bool HasToAct() => IsPlaying() && IsConcerned;

    /// <summary>What its player has before him: a place, or a question that covers it.</summary>
    public static string Sees()
    {
        if (Scenes.Active.Name == SceneController.SCENE_MENU_NAME) return "menu";
        // The order decides when several windows are open: a way out goes before an offer to
        // return, and that before the notice of an interrupted match, whose text tells "no result"
        // from "too late".
        if (Scenes.Active.Name == SceneController.SCENE_LOBBY_NAME)
            return Button(WaysOut) != null ? "no lobby" : Button(WaysBack) != null ? "offer" : Button(Regrets) == null ? "lobby"
                : app.TextOf("GameInterrupted/Window/Text") == Texts.Get("Lobby/InterruptedGameDoesNotCount") ? "no result" : "too late";
        if (!IsInMatch) return "nothing";
        // Asked before the connection, so a match whose scores are shown counts as ended even if
        // the connection is lost.
        if (Scores() != "") return "scores";
        if (Online.RunOutOfTime) return "out of time";
        if (Online.Disconnected || ReconnectManager.Failure != "") return "no match";
        return ReconnectManager.IsActive || ConnectionProblem.ErrorShown ? "no connection" : IsPlaying() && Match.GameStarted ? "board" : "nothing";
    }

    static IEnumerable<SceneObject?> WaysOut =>
    [
        Scenes.FindFirst<ReconnectPresenter>()?.Object.Find("Content/Answers/Ok"),
        Scenes.FindFirst<ReconnectPresenter>()?.Object.Find("Content/Answers/Leave"),
        Scenes.FindFirst<ConnectionProblemPresenter>()?.Object.Find("Content/Answers/Ok"),
        Scenes.FindFirst<ConnectionProblemPresenter>()?.Object.Find("Content/Answers/Leave"),
        Scenes.FindFirst<ConnectionProblemPanel>()?.Object.Find("Window/Answers/Menu"),
        Scenes.FindFirst<JoinRoomErrorPanel>()?.Object.Find("Window/Answers/Ok"),
    ];

    /// <summary>Matches over days stand in a list, too.</summary>
    static IEnumerable<SceneObject?> WaysBack => Scenes.FindAll<ReconnectPanel>().Select(static panel => panel.Object.Find("Window/Answers/Reconnect"))
        .Append(Scenes.FindFirst<GameListEntry>()?.Object.Find("Plate/Do"));

    static IEnumerable<SceneObject?> Refusals => Scenes.FindAll<ReconnectPanel>().Select(static panel => panel.Object.Find("Window/Answers/Quit"));
    static IEnumerable<SceneObject?> Regrets => [Scenes.FindFirst<GameInterruptedPopup>()?.Object.Find("Window/Answers/Ok")];

    /// <summary>
    /// Entries are null where a window is absent. The first that can be clicked wins, so the order
    /// in the groups is a ranking.
    /// </summary>
    static SceneObject? Button(IEnumerable<SceneObject?> buttons) => buttons.FirstOrDefault(static button => button != null && TestApp.CanBeClicked(button));

    static void Click(IEnumerable<SceneObject?> buttons)
    {
        // Does nothing when no button of the group can be clicked.
        if (Button(buttons) is { } button) app.Click(button);
    }

    public static void GoOut() => Click(WaysOut.Concat(Regrets));
    public static void GoBack() => Click(WaysBack);
    public static void GiveUp() => Click(Refusals);

    public static void FallAsleep() => App.SetPaused(true);

    /// <param name="seconds">how long it slept, by its own clock: some stand still meanwhile</param>
    public static void WakeUp(float seconds)
    {
        App.SetPaused(false);
        // The goal moves by as much as the frame takes, so Live does not play the time asleep once
        // more.
        until += seconds;
        if (seconds > 0) app.Frame(seconds);
        Forgive("The replay stood still");   // a window gives no single frame so much time
    }

    public static void CloseWindow() => App.End();

    /// <summary>Seconds.</summary>
    public static int TimeLeft() => Online.OwnTimeLeft;
}
