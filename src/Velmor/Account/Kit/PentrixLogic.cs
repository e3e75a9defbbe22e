using PentrixNet.Foundation;
using PentrixNet.Network;
using PentrixNet.Network.RestApi;

namespace Velmor.Multiplayer;

/// <summary>The game's way to the player's account at the publisher.</summary>
public sealed partial class PentrixLogic : Singleton<PentrixLogic>, IAwardService
{
    /// <summary>Whoever connects takes the place of all listeners of these two.</summary>
    public event Action? ConnectedEvent;
    public event Action<string>? AuthenticationErrorEvent;

    /// <summary>Null before the kit has started.</summary>
    public static OAuthGate? OAuthGate => CoreApplication.HasInstance ? CoreApplication.Instance!.OAuthGate : null;
    public static NetworkParameters? NetworkParameters => CoreApplication.HasInstance ? CoreApplication.Instance!.NetworkParameters : null;
    public static bool UserAlreadyLogged => OAuthGate is { } gate && (gate.UserDetails != null || !string.IsNullOrEmpty(gate.RefreshToken));

    /// <summary>Null while nobody is signed in.</summary>
    public User? GetUser() => OAuthGate?.UserDetails;
    public string? GetPlayerName() => GetUser()?.Name;

    /// <summary>Gets ready for what needs nobody to be signed in.</summary>
    public void Connect()
    {
        if (OAuthGate is { IsRetrievingPublicToken: false } gate) gate.GetPublicAccessToken(static _ => { });
    }

    /// <param name="onPrivateToken">called twice: when the password is accepted, and when the user's details are there</param>
    public void Connect(string login, string password, Action onPrivateToken, Action<string> onFailure) =>
        Connect(onPrivateToken, onFailure, (authenticate, onSucceeded, abort) => authenticate(login, password, error =>
        {
            if (error == null)
            {
                onSucceeded();
                onPrivateToken();
            }
            else
            {
                abort();
                onFailure(TextOf(error));
            }
        }));

    public void ConnectWithRefreshToken(Action onPrivateToken, Action<string> onFailure) => Connect(onPrivateToken, onFailure, (_, _, abort) =>
    {
        abort();
        onFailure("");
    });

    /// <summary>By the account of the platform that is linked to the one at the publisher.</summary>
    public void ConnectWithGameServiceAccount(Action onPrivateToken, Action<string> onFailure) => Connect(onPrivateToken, onFailure, (_, onSucceeded, abort) =>
    {
        if (OAuthGate!.HasPrivateToken)
        {
            onSucceeded();
            onPrivateToken();
            return;
        }
        abort();
        onFailure(OAuthGate.HasPublicToken ? "" : "Couldn't find linked Steam account. Please log in with your Pentrix account.");
    });

    void Connect(Action onPrivateToken, Action<string> onFailure, SSOHandler signOn)
    {
        (ConnectedEvent, AuthenticationErrorEvent) = (onPrivateToken, onFailure);
        if (OAuthGate is not { } gate) return;
        gate.SetSSOHandler(signOn);
        gate.GetPrivateAccessToken(silentFailure: false, RestAPI_AuthenticationEvent);
    }

    public void RestAPI_AuthenticationEvent(OAuthError? error)
    {
        if (error == null) ConnectedEvent?.Invoke();
        else AuthenticationErrorEvent?.Invoke(TextOf(error));
    }

    /// <summary>The user's page at the services, in the browser.</summary>
    public void EditProfile()
    {
        if (NetworkParameters is { RestAPIHostName.Length: > 0 } network) Display.OpenAddress(network.GetApiBaseUrl() + "/profile");
    }

    public void Disconnect() => OAuthGate?.LogOut();

    static string TextOf(OAuthError error) => error.status == -1 ? "" : error.error_description ?? "";

    static string TextOf(WebError error) => (error is ApiResponseError refused ? refused.error_description : error.error) ?? "";
}
