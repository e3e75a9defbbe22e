/*
 * Receives reported events and stores each as a document of its own in a ring of 10,000 numbered
 * places. Take checks the key and the whole batch, then Keep writes the events one by one and
 * moves the counter on.
 */
using System.Globalization;
using System.Text.Json;
using System.Web;

namespace Velmor.Server;

/// <summary>Takes the events that games report and keeps the latest of them for whoever develops the game.</summary>
sealed class TelemetrySink(ServerCore server)
{
    const string Kind = "telemetry";
    const int MostKept = 10_000;
    const int MostAtOnce = 5;

    /// <summary>
    /// Null until the first event after a start; then Keep reads the stored counter once and goes
    /// on from memory.
    /// </summary>
    int? next;

    public void Register(Routes routes)
    {
        routes.Open("POST", "/telemetry/httpapi", Take);
        routes.Open("GET", "/telemetry/address", request => ServerReply.Plain(request.Sender));
    }

    ServerReply Take(ServerRequest request)
    {
        var form = HttpUtility.ParseQueryString(request.Text);
        if (server.Settings.TelemetryKey == "" || form["api_key"] != server.Settings.TelemetryKey)
            return ServerReply.Plain("invalid api_key", 400);
        try
        {
            // A missing event becomes an empty text, which is no JSON; a single object instead of
            // an array throws too. Both are answered as invalid below.
            using var events = JsonDocument.Parse(form["event"] ?? "");
            if (events.RootElement.GetArrayLength() > MostAtOnce)
                return ServerReply.Plain("too many events", 413);
            // The whole batch is checked before its first event is written.
            if (events.RootElement.EnumerateArray().Any(item => item.ValueKind != JsonValueKind.Object))
                return ServerReply.Plain("invalid event", 400);
            foreach (var item in events.RootElement.EnumerateArray())
                Keep(item.GetRawText());
            return ServerReply.Plain("success");
        }
        catch (Exception e) when (e is JsonException or InvalidOperationException)
        {
            return ServerReply.Plain("invalid event", 400);
        }
    }

    /// <summary>Each takes the place of the oldest.</summary>
    void Keep(string text)
    {
        // The two names are swapped for the counter, which keeps it apart from the numbered
        // events.
        var place = next ?? int.Parse(server.Documents.Read("count", Kind) ?? "0", CultureInfo.InvariantCulture);
        server.Documents.Write(Kind, place.ToString("0000", CultureInfo.InvariantCulture), text);
        // After place 9999 comes 0 again.
        next = (place + 1) % MostKept;
        server.Documents.Write("count", Kind, next.Value.ToString(CultureInfo.InvariantCulture));
    }
}
