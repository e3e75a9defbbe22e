using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>Times in which touches and clicks go nowhere, as while a scene changes.</summary>
public sealed partial class UINavigationManager
{
    int _ignoringInteractionEventsRequestCount;

    /// <summary>Switches the whole interface off until as many requests have ended as begun.</summary>
    public void BeginIgnoringInteractionEvents(string requester)
    {
        _ignoringInteractionEventsRequestCount++;
        LogRequest("Request to IGNORE interaction events", requester);
        _AllowOrIgnoreInteractionEvents();
    }

    public void EndIgnoringInteractionEvents(string requester)
    {
        _ignoringInteractionEventsRequestCount--;
        LogRequest("Request to ALLOW interaction events", requester);
        _AllowOrIgnoreInteractionEvents();
    }

    void LogRequest(string request, string requester) => QuorLogger.Trace(ModuleName, request, new()
    {
        ["requester"] = requester,
        ["request count"] = _ignoringInteractionEventsRequestCount,
    });

    void _AllowOrIgnoreInteractionEvents()
    {
        bool allow = _ignoringInteractionEventsRequestCount == 0;
        if (Ui.Enabled == allow) return;
        QuorLogger.Debug(ModuleName, allow ? "Allow Interaction Events [1/1]" : "Ignore Interaction Events [1/1]");
        Ui.Enabled = allow;
    }
}
