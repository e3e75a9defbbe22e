using System.Text;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi;
using Velmor.Tests.Match;
using Velmor.Tests.Play;

namespace Velmor.Online.Tests;

/// <summary>What the test asks of one device. This runs inside its copy of the game.</summary>
public static partial class DeviceSide
{
    public const string Password = "correct horse";
    const float Step = 0.04f;
    const int StepsInTurn = 5;

    static TestApp app = null!;
    static readonly List<string> warnings = [];
    static int differences;
    static InterfacePlayer player = null!;
    static string person = "";
    /// <summary>Who left by himself comes back when the test says so.</summary>
    static bool hasLostMatch;
    static bool leavesWithTurn;
    static int stepsInMenu;
    static string matchOverDays = "";

    static GameManager Match => GameController.GameManager;
    /// <summary>The board stands and takes what arrives.</summary>
    public static bool IsPlaying() =>
        IsInMatch && MultiplayerController.Instance is { IsMultiplayer: true, IsLoading: false } && !ReconnectManager.IsActive;
    static bool IsInMatch => GameController.Instance != null && HumanInputHandler.Instance != null;

    public static void Start(int seed, bool phone, Action<string, string, string[], byte[], float, Action<int, byte[]>> carry)
    {
        app = new(phone);
        warnings.Clear();
        (differences, hasLostMatch, leavesWithTurn, stepsInMenu, matchOverDays) = (0, false, false, 0, "");
        // The menu seeds the chance by the time of day.
        Clock.UtcNow = new DateTime(2026, 5, 4, 12, 0, 0, DateTimeKind.Utc).AddMilliseconds(seed);
        Chance.Seed(seed);
        GameManager.SeedRandom(seed);
        player = new(app, new(seed), new()) { Curiosity = 0 };
        global::Utils.KeyValueStore.Instance = new global::Utils.PlayerPrefsKeyValueStore();
        Prefs.SetInt(PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 1);
        Prefs.SetInt(OptionsManager.PREFS_KEY_ACCEPT_GAINS, 0);   // who plays on a phone is asked about every gain
        Log.Written -= Note;
        Log.Written += Note;
        HttpCall.Carrier = call =>
        {
            string[] headers = [.. call.Headers.Select(header => $"{header.Key}: {header.Value}")];
            carry(call.Verb, call.Address, headers, call.Body ?? [], call.TimeLimit, (status, body) =>
            {
                if (status > 0) call.Answer(status, body);
                else call.Fail(HttpOutcome.NoReply, "");
            });
        };
    }

    static void Note(Severity severity, string text, string stack)
    {
        if (text.StartsWith("The match differs")) differences++;
        if (severity != Severity.Info) warnings.Add(text);
    }

    /// <summary>To an account of that name, which is new the first time; then to the lobby.</summary>
    public static void SignIn(string address, string name)
    {
        person = name;
        ServerEndpoints.Load(address);
        LoginController.Instance.OnAuthenticationSuccess += static _ =>
        {
            if (Scenes.Active.Name is "" or SceneController.SCENE_MENU_NAME) Scenes.Load(SceneController.SCENE_LOBBY_NAME);
        };
        AuthRestAPI.RegisterNewUser(name, Password, $"{name}@example.org", SignIn, SignIn, Refuse);

        void SignIn<T>(T answer) => LoginController.Instance.Login(name, Password);
    }

    /// <summary>With everything dealt at random.</summary>
    public static void OpenRoom(int seats, bool overDays) =>
        LobbyLogic.Instance.CreateAndJoinRoom(new("Table", seats, overDays ? 1440 : 60, false, 0, 0, true, overDays, false, true, true), Ignore, Refuse);

    public static void JoinRoom(string id) => LobbyLogic.Instance.JoinRoom(id, static _ => LobbyRestAPI.UpdateReadyState(Ignore, Refuse), Refuse);
    public static void Watch(string id) => LobbyLogic.Instance.SpectateGame(-1, id, static _ => MultiplayerController.OpenMatch(), Refuse);
    public static void WatchLastSeat() => app.Click($"WatchedFaction/Players/{Match.players[^1].matFaction.faction}");
    public static bool WatchesLastSeat() => Match.PlayerOwner == Match.players[^1];
    public static void AddBot(int slot, int level) => LobbyRestAPI.AddBot(new(slot, level), Ignore, Refuse);
    public static void StartMatch() => LobbyRestAPI.StartGame(Ignore, Refuse);
    /// <summary>The match has the same one.</summary>
    public static string RoomId() => PlayerInfo.me.CurrentLobbyRoom == null ? "" : PlayerInfo.me.RoomId;

    static void Ignore(string reply) { }
    static void Refuse<T>(T error) => Log.Error($"{error}");

    public static bool Play(bool acts)
    {
        // The others would wait for whoever does not begin.
        if (Scenes.FindFirst<MatchLoadingScreen>() is { StartButton.Object.ActiveInHierarchy: true } loading) loading.OnStartButton();
        if (IsPlaying() && MultiplayerController.Instance.Asynchronous) matchOverDays = PlayerInfo.me.RoomId;
        FindTheWayBack();
        bool hadTurn = HasTurn(), acted = acts && IsInMatch && IsConcerned && player.Act();
        if (leavesWithTurn && hadTurn && !HasTurn())
        {
            leavesWithTurn = false;
            Leave();
        }
        for (int i = 0; i < StepsInTurn; i++) app.Frame(Step);
        return acted;
    }

    /// <summary>Who has lost the match reads so, goes out, signs in again if need be, and takes the lobby's offer.</summary>
    static void FindTheWayBack()
    {
        const int StepsBetweenTries = 50;
        SceneObject? wayOut = Scenes.FindFirst<ReconnectPresenter>()?.Object.Find("Content/Answers/Ok")
            ?? Scenes.FindFirst<ConnectionProblemPresenter>()?.Object.Find("Content/Answers/Ok")
            ?? Scenes.FindFirst<ConnectionProblemPanel>()?.Object.Find("Window/Answers/Menu");
        if (wayOut != null && TestApp.CanBeClicked(wayOut))
        {
            hasLostMatch = true;
            app.Click(wayOut);
        }
        else if (!hasLostMatch) return;
        else if (Scenes.Active.Name != SceneController.SCENE_MENU_NAME) hasLostMatch = !ComeBack();
        else if (stepsInMenu++ % StepsBetweenTries == 0) LoginController.Instance.Login(person, Password);
    }

    /// <summary>The last battle is fought to its end, although the match is finished.</summary>
    static bool IsConcerned => Match.GameStarted
        && (Match.IsMyTurn()
            || Match.combatManager.battlefields.Count > 0
            || Match.actionManager.GetLastBonusAction() != null
            || HumanInputHandler.Instance.GetSelectedPresenter() != null);

    /// <summary>To the lobby; the match goes on.</summary>
    public static void Leave()
    {
        hasLostMatch = false;
        GameController.Instance.ExitGame();
    }

    /// <summary>To the menu, as soon as the connection is lost; true when the player is there.</summary>
    public static bool GiveConnectionUp()
    {
        SceneObject? wayOut = Scenes.FindFirst<ConnectionProblemPresenter>()?.Object.Find("Content/Answers/Leave");
        if (wayOut != null && TestApp.CanBeClicked(wayOut)) app.Click(wayOut);
        return Scenes.Active.Name == SceneController.SCENE_MENU_NAME;
    }

    /// <summary>Takes the lobby's offer to go on with the match, or finds it in the list of those over days; true when the player is there.</summary>
    public static bool ComeBack()
    {
        SceneObject? offer = Scenes.FindFirst<ReconnectPanel>()?.Object.Find("Window/Answers/Reconnect")
            ?? Scenes.FindFirst<GameListEntry>()?.Object.Find("Plate/Do");
        if (offer != null && TestApp.CanBeClicked(offer)) app.Click(offer);
        else if (PlatformManager.IsMobile && matchOverDays != "" && !LobbyLogic.Instance.ReconnectingInProgress && Scenes.FindFirst<Lobby>() is { } lobby)
            lobby.Reconnect(matchOverDays, -1, false, Multiplayer.Data.GameType.Asynchronous);   // behind several pages
        return IsPlaying();
    }

    /// <summary>In the very moment in which the player's turn ends.</summary>
    public static void LeaveWithTurn() => leavesWithTurn = true;

    static bool HasTurn() => IsPlaying() && Match.IsMyTurn();

    /// <summary>How often the match here was not the server's at the end of a turn.</summary>
    public static int Differences() => differences;

    /// <summary>In the lobby or the menu.</summary>
    public static bool IsOutside() => Scenes.Active.Name is SceneController.SCENE_LOBBY_NAME or SceneController.SCENE_MENU_NAME;

    public static bool IsChoosing() => IsInMatch && HumanInputHandler.Instance.GetSelectedPresenter() != null;

    public static bool IsQuiet() => IsInMatch
        && RequestController.serverUpdates.Count == 0
        && RequestController.HasSentAll
        && GameController.Instance.HasExecutedAll
        && ShowEnemyMoves.Instance.AllAnimationsFinished();

    public static string BoardFaults() => string.Join("; ", BoardAgreement.Differences());

    public static string WhoseTimeRuns() =>
        string.Join(' ', Online.Awaited.Where(static seat => !seat.IsBot()).Select(static seat => seat.Name).Order());

    public static string Scores() => IsInMatch && GameController.Instance.endGameSequencePresenter is { playedSequence: true } end
        ? string.Join(' ', end.EndGameStats.Select(stats => $"{stats.faction} {stats.totalPoints}")) : "";

    /// <summary>Only who has won an online game gets its award.</summary>
    public static bool HasRightAward()
    {
        int winner = GameController.Instance.endGameSequencePresenter.EndGameStats[0].faction;
        bool hasWon = winner == (int)Match.PlayerOwner!.matFaction.faction;
        return AchievementManager.IsAchievementUnlocked(Achievements.WinOnlineGame, false) == hasWon;
    }

    public static string Stand()
    {
        string said = $"said {string.Join(" | ", warnings.TakeLast(5))}";
        if (!IsInMatch) return $"in {Scenes.Active.Name}, {said}";
        GameManager match = Match;
        CombatManager combat = match.combatManager;
        ActionManager actions = match.actionManager;
        MultiplayerController online = MultiplayerController.Instance;
        string[] facts =
        [
            $"{match.PlayerOwner?.matFaction.faction} started {match.GameStarted} sees round {match.TurnCount + 1}",
            $"turn {match.PlayerCurrent?.matFaction.faction} section {match.PlayerCurrent?.currentMatSection}",
            $"battle {combat.stage} {combat.GetAttacker()?.matFaction.faction} against {combat.GetDefender()?.matFaction.faction}",
            $"fields {combat.battlefields.Count}, encounter {match.LastEncounterCard?.CardId}",
            $"gain {actions.GetLastSelectedGainAction()?.GetType().Name} pay {actions.GetLastPayAction()?.GetType().Name}",
            $"bonus {actions.GetLastBonusAction()?.GetType().Name}",
            $"input {HumanInputHandler.Instance.GetSelectedPresenter()?.GetType().Name}, waiting for cards {online.WaitingForCombatCards}",
            $"loading {online.IsLoading}, problem {ConnectionProblem.ErrorShown}",
            $"reconnecting {ReconnectManager.IsActive}, disconnected {online.Disconnected}",
            $"sent {RequestController.HasSentAll}, updates {RequestController.serverUpdates.Count}",
            $"replay {!ShowEnemyMoves.Instance.AllAnimationsFinished()}, {said}, clicks {player.LastClicks}",
        ];
        return string.Join(", ", facts);
    }

    public static void End(bool mayHaveLostMatch)
    {
        // A server that was started again knows nobody, and late polls have the token of before.
        foreach (string expected in (string[])["Server error: {\"ErrorStatus\":1}", "Server error: {\"ErrorStatus\":2}"]) Forgive(expected);
        string[] refusals =
        [
            "Server error: ",
            "The game server does not let the player in",
            "Reconnect error on trying to login",
            "Error while reconnecting to the game",
            "NoReply",
            "through_",   // when a new account is refused
            "Nobody knows",   // whether the server is being looked after
        ];
        if (mayHaveLostMatch) Array.ForEach(refusals, Forgive);
        app.Dispose();
    }

    static void Forgive(string error)
    {
        try
        {
            while (true) app.TakeError(error);
        }
        catch (TestFailure) { }
    }
}
