using System.Text.RegularExpressions;
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>
/// The numbered messages to the game server and from it. Each is sent until the server acknowledges it, and asked for until
/// it has arrived, so requests may be lost, doubled or late.
/// </summary>
public static partial class RequestController
{
    const string BatchPath = MultiplayerController.VELMOR_SERVICE + "Action";
    /// <summary>So many ticks a post or a poll may take; then it is given up and sent again.</summary>
    const int LongestPost = 8, LongestPoll = 5;
    const int ToleratedErrors = 3;
    /// <summary>In seconds. After them the server, too, takes the player for silent.</summary>
    const double NoticedSilence = 10;
    const int LongestLogged = 1000;

    /// <summary>What has arrived and waits for the lobby or the match.</summary>
    public static readonly Queue<Message> serverUpdates = [];
    static readonly Queue<(string Path, Data.Action Body)> messagesToSend = [];
    /// <summary>Posted again and again until it is empty. None while the path is null.</summary>
    static (string? Path, Data.Action? Body) currentMessage;
    /// <summary>The number of the next message to the server.</summary>
    public static int messageCounter;
    static int sendingCounter, gettingUpdateCounter, updateErrors;
    static bool gettingUpdate, sendingAction;
    static double lastReply;
    /// <summary>A reply has been read to its end.</summary>
    public static bool getUpdateReady;

    /// <summary>Nothing comes from the server. Until the calls have failed and the player reads of it, half a minute passes.</summary>
    public static bool IsLineSilent => Clock.RealTime - lastReply > NoticedSilence;

    /// <summary>The server has acknowledged every message.</summary>
    public static bool HasSentAll => currentMessage.Path == null && messagesToSend.Count == 0;

    /// <summary>Of those that are not acknowledged, some change the match.</summary>
    public static bool HasUnsentSteps => messagesToSend.Select(static waiting => waiting.Body).Append(currentMessage.Body)
        .Any(static batch => batch?.Actions.Exists(IsStep) == true);

    static bool IsStep(string text) => GameSerializer.JsonMessageDeserializer<Message>(text) is not (ChatMessage or MapLoadedMessage or GetGameStateMessage);

    static MultiplayerController Online => MultiplayerController.Instance;

    /// <summary>
    /// Tokens, and what only one player knows: his cards, what he sets in a battle, which trap lies where. Whole matches hold all of that,
    /// and the log can be read while one plays.
    /// </summary>
    [GeneratedRegex("""("\w*(?:token|card|power|penalty|state|data)\w*"\s*:\s*)(?:"(?>[^"\\]+|\\.)*"?|\[[^\]]*|-?\d+)""", RegexOptions.IgnoreCase)]
    static partial Regex Secret { get; }

    /// <summary>The beginning tells what a message is about; a long one would fill the log.</summary>
    public static string ForLog(string text)
    {
        string open = Secret.Replace(text, "$1***");   // before it is cut: half a secret would not be found
        return open.Length > LongestLogged ? open[..LongestLogged] + "…" : open;
    }

    public static void AddAction(Message message)
    {
        if (Online.SpectatorMode) return;
        message.SetCounter(messageCounter++);
        string text = GameSerializer.JsonMessageSerializer(message);
        Log.Info("Added message " + ForLog(text));
        messagesToSend.Enqueue((BatchPath, new Data.Action(text)));
        // Many close the game with their turn.
        if (message is EndTurnMessage) SendMessage();
    }

    /// <summary>Posts what waits, and what is not acknowledged yet.</summary>
    public static void SendMessage()
    {
        if (appPaused || beginning != null) return;
        if (sendingAction && ++sendingCounter < LongestPost) return;
        sendingAction = false;
        if (HasSentAll) return;
        PostWaiting(OfThisStream<string>(ProcessSendActionResponse), OfThisStream<GameServerError>(ShowSendActionError));
    }

    static void PostWaiting(Action<string> onSuccess, Action<GameServerError> onError)
    {
        if (currentMessage.Path == null) currentMessage = messagesToSend.Dequeue();
        while (messagesToSend.TryPeek(out var next) && next.Path == currentMessage.Path)
            currentMessage.Body!.Actions.AddRange(messagesToSend.Dequeue().Body.Actions);
        sendingAction = true;
        sendingCounter = 0;
        SendMessage(currentMessage.Path!, currentMessage.Body!, onSuccess, onError);
    }

    public static void ProcessSendActionResponse(string text)
    {
        ProcessResponse(text);
        sendingAction = false;
    }

    public static void ShowSendActionError(GameServerError error)
    {
        sendingAction = false;
        ShowErrorPanel(error);
    }

    /// <summary>The server has taken or refused the message of that number.</summary>
    public static void RemoveMessageFromQueue(int counter)
    {
        if (currentMessage.Body?.Actions is not { } texts) return;
        int at = texts.FindIndex(text => GameSerializer.JsonMessageDeserializer<Message>(text)!.GetCounter() >= counter);
        if (at < 0 || GameSerializer.JsonMessageDeserializer<Message>(texts[at])!.GetCounter() != counter) return;
        texts.RemoveAt(at);
        if (texts.Count == 0) currentMessage = default;
    }

    /// <summary>Asks for everything behind the last message that was accepted.</summary>
    public static void GetUpdate()
    {
        if (appPaused || beginning != null) return;
        if (gettingUpdate && ++gettingUpdateCounter < LongestPoll) return;
        gettingUpdate = true;
        gettingUpdateCounter = 0;
        getUpdateReady = false;
        RequestGetCall(UpdatePath, OfThisStream<string>(ProcessUpdateResponse), OfThisStream<GameServerError>(ProcessUpdateError));
    }

    static string UpdatePath =>
        $"{MultiplayerController.VELMOR_SERVICE}Update?playerId={PlayerInfo.me.PlayerStats.Id}&lastExecutedMessage={MessageExecutor.LastMessageCounter}";

    /// <summary>For the time outside of lobby and online matches, and says so. All other news are about places that the player has left.</summary>
    public static void GetNotifications(Action onAnswer, Action<GameServerError> onError)
    {
        // The server takes no steps from people who are elsewhere.
        if (appPaused || beginning != null || IsSendingLastSteps) return;
        // Whoever still looks at his match goes to the lobby in this stream, and a late call would lead out of it again.
        RequestGetCall(UpdatePath + (Online.IsMultiplayer ? "" : "&elsewhere=true"), OfThisStream<string>(text =>
        {
            Read(text);
            while (serverUpdates.TryDequeue(out Message? message))
                if (message is PushMessage notification) notification.Execute(null!);
            onAnswer();
        }), OfThisStream(onError));
    }

    public static void ProcessUpdateResponse(string text)
    {
        gettingUpdate = false;
        // It would come again with every poll, so it may not count as a good connection.
        if (Read(text)) updateErrors = 0;
        else ProcessUpdateError(new(GameServerErrorKind.Failed, "The reply cannot be read"));
    }

    public static void ProcessResponse(string text) => Read(text);

    /// <returns>false when it cannot be read to its end; what stands before that counts</returns>
    static bool Read(string text)
    {
        try
        {
            if (!string.IsNullOrEmpty(text))
            {
                foreach (string message in ReplyDocument.Read(text)) Accept(message);
                Online.DispatchAtOnce();
                getUpdateReady = true;
            }
        }
        catch (Exception error) when (error is System.Xml.XmlException or Newtonsoft.Json.JsonException)
        {
            Log.Warning($"A reply of the game server cannot be read: {error.Message}");
            return false;
        }
        lastReply = Clock.RealTime;
        if (ConnectionProblem.ErrorShown) ConnectionProblem.HideErrorPanel();
        return true;
    }

    static void Accept(string text)
    {
        Log.Info("Get response " + ForLog(text));
        Message message = GameSerializer.JsonMessageDeserializer<Message>(text) ?? throw new Newtonsoft.Json.JsonSerializationException("A message is empty");
        if (!MessageExecutor.IsMessageValid(message)) return;
        MessageExecutor.IncreaseCounter();
        if (message is ExecutedMessage or BadMessage) ((IExecutableMessage)message).Execute(null!);
        else serverUpdates.Enqueue(message);
    }

    public static void ProcessUpdateError(GameServerError error)
    {
        gettingUpdate = false;
        if (++updateErrors < ToleratedErrors) return;
        updateErrors = 0;
        if (InLobby())
        {
            // A moment without network must not cost the seat: the server keeps it for a while.
            if (PlayerInfo.me.CurrentLobbyRoom != null && !IsAuthorizationError(error))
            {
                if (!ConnectionProblem.ErrorShown) ConnectionProblem.ShowConnectionProblemPanel();
                return;
            }
            Online.Disconnected = true;
            serverUpdates.Enqueue(new GetUpdateExceptionMessage(error));
        }
        else if (ReconnectManager.IsActive) return;
        else if (IsSignedInElsewhere(error)) ConnectionProblem.ShowDisconnectedPanel();
        else if (IsAuthorizationError(error)) Online.TryToReconnect();
        else ShowErrorPanel(error);
    }

    /// <summary>Tells the player, unless it is known already or only slow.</summary>
    public static void ShowErrorPanel(GameServerError error)
    {
        if (Online.Disconnected || Online.RunOutOfTime || Online.MatchIsOver || ReconnectManager.IsActive) return;
        if (error.Kind == GameServerErrorKind.Timeout) return;
        if (!ConnectionProblem.ErrorShown && PlayerInfo.me.MapLoaded) ConnectionProblem.ShowConnectionProblemPanel();
    }

    public static bool InLobby() => Online.InLobby;
    public static bool IsAuthorizationError(GameServerError error) => error.Kind == GameServerErrorKind.Unauthorized;

    /// <summary>The server has forgotten the player, who only has to sign in again.</summary>
    public static bool IsPlayerTimedOut(GameServerError error) => HasStatus(error, Data.AuthorizationErrorStatus.PlayerNotLoggedIn);

    /// <summary>Another device of the same account has taken the player's place.</summary>
    public static bool IsSignedInElsewhere(GameServerError error) => HasStatus(error, Data.AuthorizationErrorStatus.SomeoneElseLoggedIntoThisAccount);

    static bool HasStatus(GameServerError error, Data.AuthorizationErrorStatus status)
    {
        if (!IsAuthorizationError(error)) return false;
        try
        {
            return GameSerializer.JsonObjectDeserializer<Data.AuthorizationError>(error.Message)?.ErrorStatus == status;
        }
        catch (Newtonsoft.Json.JsonException)
        {
            return false;
        }
    }

    /// <summary>Forgets what was to be sent and what was not yet taken.</summary>
    public static void Reset()
    {
        appPaused = false;
        gettingUpdate = false;
        gettingUpdateCounter = 0;
        updateErrors = 0;
        serverUpdates.Clear();
        ResetOutgoing();
    }

    /// <summary>What has arrived stays: the server does not send it again.</summary>
    /// <param name="nextNumber">that the server expects</param>
    public static void ResetOutgoing(int nextNumber = 0)
    {
        messageCounter = nextNumber;
        sendingCounter = 0;
        currentMessage = default;
        messagesToSend.Clear();
    }
}
