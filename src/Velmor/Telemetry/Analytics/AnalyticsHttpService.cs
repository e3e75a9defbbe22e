/*
 * Queues events as JSON and posts them from OnFrame, up to five per request, without waiting for
 * earlier answers. LogEvent fills the queue, CanSendEvents decides whether this frame may send,
 * and SendEventData takes a batch out; a failed batch passes through HandleErrors, which may put
 * it back, sets a pause and counts towards the final stop. Separately, the first event starts a
 * lookup of the device's address, and later gains of focus repeat it. Calls of both kinds stay in
 * flying until they are answered, so that quitting can abort them.
 */
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Velmor.Analytics;

/// <summary>
/// Sends events in small batches to the server. Nothing waits for an answer: what could not be sent comes again later, and after too many errors
/// this run reports nothing more.
/// </summary>
public sealed partial class AnalyticsHttpService : Component, IAnalyticsService
{
    const int MAX_EVENTS_PER_REQUST = 5, MAX_ERROR_COUNT = 5;
    /// <summary>While nobody takes them the oldest are lost.</summary>
    const int MostWaiting = 500;
    /// <summary>In seconds.</summary>
    const float TOO_MANY_REQUEST_PAUSE_PERIOD = 30, MAX_TIME_BEFORE_RESETING_EVENT_SENDING = 15, ERROR_COUNTING_TIME_WINDOW = 120,
        PauseBeforeNextLookup = 10, PauseWithoutNetwork = 15, LongestAnswer = 20;

    /// <summary>
    /// Finds the first four groups of one to three digits anywhere in the answer, so text around
    /// the address does no harm. The size of the numbers is not checked.
    /// </summary>
    [GeneratedRegex(@"\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}")]
    static partial Regex AddressPattern { get; }

    readonly Queue<JObject> eventsQueue = [];
    readonly HashSet<HttpCall> flying = [];
    Dictionary<string, object?> userProperties = [];
    /// <summary>
    /// The first is the time of the latest counted error, not of the first in a row; before
    /// pausedUntil no batch is sent.
    /// </summary>
    double countingErrorsTimestamp, pausedUntil;
    int errorCounter;
    /// <summary>
    /// Once sendData is false nothing here sets it back. lookedUp tells that a first lookup was
    /// started, ipUpdateNeeded that the latest one brought no address.
    /// </summary>
    bool sendData = true, lookedUp, ipUpdateNeeded;
    Routine? pendingIpLookup;

    static IReportedGame Game => AnalyticsEventData.Game;

    public void UpdateUserProperties(Dictionary<string, object?> userProperties) => this.userProperties = userProperties;

    /// <summary>It stands in the header of each event.</summary>
    public void SetUserId(string userId) { }

    public void LogEvent(AnalyticsEventTypes eventType, Dictionary<string, object?> headerProperties, Dictionary<string, object?> eventProperties)
    {
        if (!sendData) return;
        // Everything is turned into JSON now, so an event keeps the user properties of the moment
        // it was logged, even if it is sent much later.
        JObject item = Json(headerProperties);
        item["event_properties"] = Json(eventProperties);
        item["user_properties"] = Json(userProperties);
        eventsQueue.Enqueue(item);
        if (eventsQueue.Count > MostWaiting) eventsQueue.Dequeue();
        if (!lookedUp) UpdateIP();
    }

    static JObject Json(Dictionary<string, object?> properties) =>
        new(properties.Select(static property => new JProperty(property.Key, Value(property.Value))));

    /// <summary>
    /// Numbers of these types, booleans and null keep their JSON type. Everything else becomes
    /// text, so an enum value such as Screens.lobby is sent as "lobby".
    /// </summary>
    static JValue Value(object? given) => new(given is null or int or long or float or bool ? given : given.ToString());

    protected override void OnFrame()
    {
        if (CanSendEvents()) SendEventData();
    }

    bool CanSendEvents()
    {
        if (eventsQueue.Count == 0 || !sendData || Clock.UnscaledTime < pausedUntil) return false;
        // Without a key or network the events stay queued for a later frame. Only missing consent
        // empties the queue.
        if (Game.HasConsent) return Game.ApiKey != "" && Device.NetworkReachable;
        eventsQueue.Clear();   // the player has changed his mind
        return false;
    }

    void SendEventData()
    {
        JObject[] batch = new JObject[Math.Min(eventsQueue.Count, MAX_EVENTS_PER_REQUST)];
        for (int i = 0; i < batch.Length; i++)
        {
            // Events leave the queue before the answer is known, so the next frame cannot send
            // them twice. Twelve waiting events go out as 5, 5 and 2 in three frames. The upload
            // time is written anew on each attempt.
            batch[i] = eventsQueue.Dequeue();
            batch[i]["client_upload_time"] = AnalyticsEventData.Write(Clock.UtcNow);
        }
        // Both values are escaped because JSON may hold characters such as & and +, which would
        // otherwise split or change the form fields.
        string body = $"api_key={Uri.EscapeDataString(Game.ApiKey)}&event={Uri.EscapeDataString(new JArray(batch).ToString(Formatting.None))}";
        var call = new HttpCall("POST", Game.Server + "httpapi") { TimeLimit = LongestAnswer }.SetText(body, "application/x-www-form-urlencoded");
        flying.Add(call);
        call.Send(answer =>
        {
            flying.Remove(answer);
            if (answer is not { Outcome: HttpOutcome.Reply, Status: >= 200 and < 400 }) OnError(answer, batch);
        });
    }

    void OnError(HttpCall call, JObject[] batch)
    {
        Log.Warning("An error occurred while sending event data to the analytics service.");
        Log.Warning($"Response code: {call.Status}");
        Log.Warning($"Error description: {(call.Outcome == HttpOutcome.Reply ? call.Text : call.Error)}");
        HandleErrors(call.Status, batch);
    }

    void HandleErrors(int code, JObject[] batch)
    {
        Log.Warning(code + code switch
        {
            400 => ": Your request is malformed.",
            413 => ": You had too many events in your request.",
            429 => ": Too many requests for a device.",
            500 or 502 or 504 => ": We encountered an error while handling the request.",
            503 => ": Server error.",
            _ => ": undefined case - using default option (puting data back to the events queue)",
        });
        // A batch refused as malformed is dropped, as the same content would be refused again.
        // Others join the end of the queue, behind newer events, so the order of sending is not
        // kept.
        if (code != 400)
            foreach (JObject item in batch) eventsQueue.Enqueue(item);
        double now = Clock.UnscaledTime;
        // An error after a gap of more than 120 s sets the count to 0, not 1. With the timestamp
        // still 0, errors at 200, 220, 240, 260, 280 and 300 s count 0 to 5, and the sixth stops
        // reporting.
        if (now - countingErrorsTimestamp > ERROR_COUNTING_TIME_WINDOW) errorCounter = 0;
        else if (++errorCounter == MAX_ERROR_COUNT)
        {
            Log.Warning("Maximum number of errors recieved in the small time window. Shutting down analytics.");
            sendData = false;
            eventsQueue.Clear();
            return;
        }
        countingErrorsTimestamp = now;
        // The later end wins, as several calls may fail close together: a 429 at 100 s pauses
        // until 130, and a 500 at 101 s, which alone would give 116, does not shorten that.
        pausedUntil = Math.Max(pausedUntil, now + (code == 429 ? TOO_MANY_REQUEST_PAUSE_PERIOD : MAX_TIME_BEFORE_RESETING_EVENT_SENDING));
    }

    /// <summary>The end of the program waits for calls that are out.</summary>
    protected override void OnApplicationQuit()
    {
        // Walks a copy, because the answer callback takes calls out of the set.
        foreach (HttpCall call in flying.ToArray()) call.Abort();
    }

    // ---- this device's address, as the server sees it ------------------------------------------------------------------

    protected override void OnApplicationFocus(bool hasFocus)
    {
        if (hasFocus && lookedUp) UpdateIP();
    }

    void UpdateIP()
    {
        // One lookup at a time. Without consent or server lookedUp stays false, so the next event
        // tries again.
        if (pendingIpLookup != null || !Game.HasConsent || Game.Server == "") return;
        lookedUp = true;
        (bool wait, ipUpdateNeeded) = (ipUpdateNeeded, false);
        pendingIpLookup = StartRoutine(GetIP(wait));
    }

    IEnumerator GetIP(bool wait)
    {
        if (wait) yield return Wait.RealSeconds(PauseBeforeNextLookup);
        while (!Device.NetworkReachable)
        {
            Log.Warning("[Analytics Event Logger] Unable to get IP, trying again.");
            yield return Wait.RealSeconds(PauseWithoutNetwork);
        }
        var call = new HttpCall("GET", Game.Server + "address") { TimeLimit = LongestAnswer };
        flying.Add(call);
        yield return call.Send();
        flying.Remove(call);
        // Cleared before the answer is judged, so that each way out below leaves room for a new
        // lookup.
        pendingIpLookup = null;
        if (call is not { Outcome: HttpOutcome.Reply, Status: 200 })
        {
            Log.Warning($"[Analytics Event Logger] {(call.Outcome == HttpOutcome.Reply ? call.Status : call.Error)}");
            // Makes the next lookup, which a gain of focus starts, wait 10 s before it asks.
            ipUpdateNeeded = true;
            yield break;
        }
        string address = AddressPattern.Match(call.Text).Value;
        // Without a match the address is "", and that is passed on too.
        AnalyticsEventData.UpdateIP(address);
        if (address != "") yield break;
        Log.Warning("[Analytics Event Logger] Unable to get IP, trying again.");
        ipUpdateNeeded = true;
    }
}
