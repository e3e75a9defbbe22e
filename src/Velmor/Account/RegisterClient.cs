/*
 * Registers this device in two steps: Register posts the handle, and the id that comes back is
 * used to put handle and language under it. A flag is set from the start until the second step
 * succeeds or either one fails.
 */
using Newtonsoft.Json;

namespace Velmor.Multiplayer.Notifications;

/// <summary>Tells the game server where messages for this device have to go.</summary>
public sealed class RegisterClient
{
    const string SERVICE_ENDPOINT = "Notifications/", METHOD_ENDPOINT = "Register/Device";

    string handle = "";
    bool registrationInProcess;
    HttpCall? call;

    /// <summary>The server has neither taken nor refused it, and may not know this device.</summary>
    public bool IsUndecided => call is { IsDone: true, Status: 0 or >= 500 };

    public static string GetUrl() => SERVICE_ENDPOINT + METHOD_ENDPOINT;

    public void Register(string handle)
    {
        // A call during a running registration is dropped together with its handle.
        // LoginController makes a new object each time, so its calls don't meet here.
        if (registrationInProcess)
        {
            Log.Info("[RegisterClient] RegistrationInProcess");
            return;
        }
        (this.handle, registrationInProcess) = (handle, true);
        call = GameServerAccess.Current.Post(GetUrl(), JsonConvert.SerializeObject(new { handle }), asJson: true,
            OnRegistrationIdRetrieved, error => End("OnRegistrationIdRetrieveError", error));
    }

    void OnRegistrationIdRetrieved(string registrationId)
    {
        Log.Info("[RegisterClient] OnRegistrationIdRetrieved");
        // The id becomes part of a query, so signs with a meaning there are escaped: "a+b" is sent
        // as "a%2Bb".
        string address = $"{GetUrl()}?registrationId={Uri.EscapeDataString(registrationId)}";
        GameServerAccess.Current.Put(address, JsonConvert.SerializeObject(new { Handle = handle, Language = Texts.Language }), asJson: true, _ =>
        {
            registrationInProcess = false;
            Log.Info("[RegisterClient] OnRegistrationUpdated");
        }, error => End("OnRegistartionUpdateError", error));
    }

    void End(string what, GameServerError error)
    {
        // Without this a failed step would block every later Register on this object.
        registrationInProcess = false;
        Log.Warning($"[RegisterClient] {what} {error.Message}");
    }
}
