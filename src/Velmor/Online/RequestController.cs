using System.Text.Json;

namespace Velmor.Multiplayer;

/// <summary>The one client of the game server. This half sends single calls; it keeps nothing, and repeats only what is done in a room.</summary>
public static partial class RequestController
{
    const string Xml = "application/xml; charset=UTF-8", Json = "application/json; charset=UTF-8";

    /// <summary>In seconds. A server that has vanished refuses nothing, and the player is told only after three silent calls.</summary>
    const float LongestCall = 15;

    static bool appPaused;

    static RequestController() => App.Resetting += () =>
    {
        Reset();
        sendingAction = false;
        getUpdateReady = false;
        beginning = null;
        stream = 0;
        lastReply = 0;
        behindLastSteps.Clear();
    };

    public static HttpCall RequestGetCall(string path, Action<string> onSuccess, Action<GameServerError>? onError) =>
        Send(NewCall("GET", path), onSuccess, onError);

    /// <param name="asJson">otherwise the body is XML</param>
    public static HttpCall RequestPostCall(string path, string body, bool asJson, Action<string> onSuccess, Action<GameServerError>? onError) =>
        Send(NewCall("POST", path).SetText(body, asJson ? Json : Xml), onSuccess, onError);

    public static HttpCall RequestPutCall(string path, string body, bool asJson, Action<string> onSuccess, Action<GameServerError>? onError) =>
        Send(NewCall("PUT", path).SetText(body, asJson ? Json : Xml), onSuccess, onError);

    public static HttpCall RequestDeleteCall(string path, Action<string> onSuccess, Action<GameServerError>? onError) =>
        Send(NewCall("DELETE", path), onSuccess, onError);

    public static HttpCall RequestGetCallForAzureFunction(string path, Action<string> onSuccess, Action<GameServerError>? onError) =>
        Send(new HttpCall("GET", GetApiUriForAzureFunctions(path)) { TimeLimit = LongestCall }, onSuccess, onError);

    /// <summary>Posts a text of XML; what the server answers is read as news.</summary>
    public static void SendMessage(string path, string text)
    {
        if (!appPaused) RequestPostCall(path, text, asJson: false, OfThisStream<string>(ProcessResponse), OfThisStream<GameServerError>(ShowErrorPanel));
    }

    public static void SendMessage<T>(string path, T body) => SendMessage(path, GenerateStringFromMessage(body));

    /// <summary>Also goes out while the program is paused.</summary>
    public static HttpCall SendMessage<T>(string path, T body, Action<string> onSuccess, Action<GameServerError>? onError) =>
        RequestPostCall(path, GenerateStringFromMessage(body), asJson: false, onSuccess, onError);

    /// <summary>Of faults outside online matches the server hears nothing.</summary>
    public static void SaveErronLogOnTheServer(Data.ErrorLogData data)
    {
        if (Online.IsMultiplayer) SendMessage(MultiplayerController.VELMOR_SERVICE + "SendErrorLog", GenerateStringFromMessage(data));
    }

    /// <summary>The record as XML, as it is posted.</summary>
    public static string GenerateStringFromMessage<T>(T body) => GameSerializer.Serialize(body);

    /// <summary>Only phones put a program to sleep, and may end it there. What was done just before still goes out.</summary>
    public static void OnAppPausedStateChanged(bool paused)
    {
        if (paused) SendMessage();
        appPaused = paused && PlatformManager.IsMobile;
    }

    public static string GetApiUri(string path) => ServerEndpoints.ServerEndpoint + path;
    public static string GetApiUriForAzureFunctions(string path) => ServerEndpoints.AzureFunctionsEndpoint + path;

    public static void AddAuthorizationToken(HttpCall request)
    {
        if (!string.IsNullOrEmpty(PlayerInfo.me.Token)) request.Headers["Authorization"] = "Bearer " + PlayerInfo.me.Token;
    }

    /// <summary>Names a call. When it comes again, the server answers the same and changes nothing.</summary>
    const string CallHeader = "Velmor-Call";

    static HttpCall NewCall(string verb, string path)
    {
        var call = new HttpCall(verb, GetApiUri(path)) { TimeLimit = LongestCall };
        AddAuthorizationToken(call);
        if (verb == "POST" && beginnings.Contains(path)) BeginStream(call);
        call.Headers[StreamHeader] = $"{stream}";
        if (path.StartsWith(MultiplayerController.ROOM_SERVICE, StringComparison.Ordinal)) call.Headers[CallHeader] = $"{Guid.NewGuid()}";
        return call;
    }

    /// <summary>
    /// So many seconds a device tries to learn what has become of a call in a room, every so many milliseconds. Whoever is silent for longer loses his seat.
    /// </summary>
    const double LongestAsking = 120;
    const int TimeBetweenTries = 1000;

    /// <param name="timeLeft">for asking again, in seconds</param>
    static HttpCall Send(HttpCall request, Action<string> onSuccess, Action<GameServerError>? onError, double timeLeft = LongestAsking)
    {
        double sent = Clock.RealTime;
        return request.Send(reply =>
        {
            EndBeginning(reply);
            // The server may have done it, and the others know. Here it would look undone for good.
            // A device that took longer than a call may take has slept, and asks when it is awake.
            timeLeft -= Math.Min(Clock.RealTime - sent, LongestCall) + TimeBetweenTries / 1000.0;
            // Some networks answer in every server's place until one has signed in to them.
            bool isUnheard = reply.Outcome is HttpOutcome.Failed or HttpOutcome.NoReply or HttpOutcome.Unproven;
            if (isUnheard && reply.Headers.ContainsKey(CallHeader) && timeLeft > 0)
            {
                new RealTimeTimer(TimeBetweenTries, repeating: false, () =>
                {
                    // Else a match could begin with somebody who said without a connection that he is ready, and went to the menu.
                    if (MultiplayerController.Instance.IsVisiting) Send(reply.Again(), onSuccess, onError, timeLeft);
                }).Start();
                return;
            }
            if (reply is { Outcome: HttpOutcome.Reply, Status: 200 })
            {
                onSuccess(reply.Text);
                return;
            }
            GameServerError error = ErrorIn(reply);
            if (reply.Outcome == HttpOutcome.Reply) Log.Error("Server error: " + error.Message);
            onError?.Invoke(error);
        });
    }

    static GameServerError ErrorIn(HttpCall reply) => reply.Outcome switch
    {
        HttpOutcome.Reply when MessageIn(reply.Text) is { } message => new(KindOf(reply.Status), message),
        HttpOutcome.Reply => new(GameServerErrorKind.Failed, reply.Text),
        HttpOutcome.ConnectTimeout => new(GameServerErrorKind.Timeout, reply.Error),
        HttpOutcome.Failed or HttpOutcome.Unproven => new(GameServerErrorKind.Failed, reply.Error),
        _ => new(GameServerErrorKind.Failed, ""),
    };

    static GameServerErrorKind KindOf(int status) => status switch
    {
        401 => GameServerErrorKind.Unauthorized,
        410 => GameServerErrorKind.Gone,
        _ => GameServerErrorKind.Failed,
    };

    static string? MessageIn(string body)
    {
        try
        {
            using JsonDocument document = JsonDocument.Parse(body);
            if (document.RootElement is not { ValueKind: JsonValueKind.Object } details) return null;
            return details.TryGetProperty("Message", out JsonElement message) ? message.ToString() : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
