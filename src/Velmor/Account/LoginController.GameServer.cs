using Assets.Scripts.Utilities;
using Newtonsoft.Json;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>The game server lets in whoever has signed in to the account service.</summary>
public sealed partial class LoginController
{
    /// <summary>The answer to an earlier one comes too late: since then news have arrived by the numbers of this one, which tells its own outcome.</summary>
    HttpCall? latestSignIn;

    /// <summary>The account that was opened, until the latest one is answered.</summary>
    LoginResponse? justOpened;

    /// <summary>Somebody waits at a form for the outcome of the latest one, or of an earlier one that it has overtaken.</summary>
    bool isAwaited;

    Notifications.RegisterClient? registration;

    /// <summary>The server may not know where this player's messages have to go.</summary>
    public bool IsRegistrationUndecided => registration is { IsUndecided: true };

    /// <summary>The answer to the latest one got lost: nobody knows by which numbers news come now.</summary>
    public bool IsInDoubt => latestSignIn is { IsDone: true, Outcome: not HttpOutcome.Reply };

    /// <summary>The player was neither accepted nor refused: the line broke, or the server is being looked after.</summary>
    public bool IsUndecided => (IsPlayerLoggedIn ? latestSignIn : latestLogin) is { IsDone: true, Status: 0 or >= 500 };

    /// <summary>With a new token, or because the game server has forgotten the player.</summary>
    /// <param name="onResponse">called as soon as the server has answered, whatever it said</param>
    /// <param name="isAsked">somebody waits for the outcome at a form</param>
    public void PerformLogin(string thirdPartyPlayerId, LoginPlatform platform, Action? onResponse = null, bool isAsked = true)
    {
        // The server numbers its news anew. When its answer gets lost, the player comes in all the same, and would take them for old ones.
        GameServerAccess.Current.BeginNumbering();
        SignInToGameServer(thirdPartyPlayerId, platform, onResponse, isAsked: isAsked);
    }

    /// <summary>The game server has forgotten the player. Whoever has signed in to the account since then is left alone: that has ended the token.</summary>
    /// <param name="onResponse">called as soon as the server has answered, whatever it said</param>
    public void SignInWithSameToken(Action onResponse) =>
        PerformLogin(PlatformPlayerId, LoginPlatformManager.GetLoginPlatform(), onResponse, isAsked: false);

    /// <param name="onUnknown">the token has ended; without it that is a failure like any other</param>
    void SignInToGameServer(string thirdPartyPlayerId, LoginPlatform platform, Action? onResponse, Action? onUnknown = null, bool isAsked = true)
    {
        string token = PlayerInfo.me.Token, language = PlayerLanguage.EnglishNameOf(Texts.Language);
        string body = JsonConvert.SerializeObject(new Data.LoginNew(token, Data.LoginNew.Version, (int)platform, thirdPartyPlayerId, language));
        isAwaited |= isAsked;
        if (isAsked) OnConnecting?.Invoke();
        HttpCall? call = null;
        latestSignIn = call = GameServerAccess.Current.Post("Login/SimpleLogin", body, asJson: true, text =>
        {
            if (IsOutcome(out bool wasAwaited)) OnLetIn(AccountJson.Read<LoginResponse>(text) ?? new(), wasAwaited);
        }, error =>
        {
            if (!IsOutcome(out bool wasAwaited)) return;
            if (error.Kind == GameServerErrorKind.Unauthorized && onUnknown != null) onUnknown();
            else if (wasAwaited) OnNotLetIn(error, isAnswer: call!.Outcome == HttpOutcome.Reply);
        });

        // Nobody waits any more then.
        bool IsOutcome(out bool wasAwaited)
        {
            wasAwaited = false;
            onResponse?.Invoke();
            if (call != latestSignIn) return false;
            (wasAwaited, isAwaited) = (isAwaited, false);
            (LoginResponse? opened, justOpened) = (justOpened, null);
            if (opened != null) onLoginSuccess?.Invoke(opened);
            return true;
        }
    }

    void OnLetIn(LoginResponse reply, bool wasAwaited)
    {
        RegisterClientForNotifications();
        GameServerAccess.Current.BeginNumbering();
        if (wasAwaited) OnAuthenticationSuccess?.Invoke(reply);
        OnPlayerIdChangeSuccess?.Invoke(reply);
    }

    /// <param name="isAnswer">the server itself refuses; otherwise somebody else knows whether it is being looked after</param>
    void OnNotLetIn(GameServerError error, bool isAnswer)
    {
        Log.Error($"The game server does not let the player in: {error.Kind} {error.Message}");
        if (isAnswer && !error.Message.StartsWith("<?", StringComparison.Ordinal)) OnLoginError?.Invoke(error.Message);
        else GameServerAccess.Current.GetFunction("Maintenance?", TellMaintenance, problem =>
        {
            Log.Error($"Nobody knows whether the server is being looked after: {problem.Message}");
            OnLoginError?.Invoke(ConnectionError);   // somebody waits for an end
        });
    }

    void TellMaintenance(string text) => OnLoginError?.Invoke(IsInMaintenance(text) ? Texts.Get("MainMenu/ServerMaintenance") : "");

    static bool IsInMaintenance(string text)
    {
        try
        {
            return GameSerializer.JsonMessageDeserializerWithStringDeserialization<Data.ServerMaintenance>(text)?.InMaintenance == true;
        }
        catch (JsonException error)
        {
            Log.Error($"The answer about maintenance cannot be read: {error.Message}");
            return false;
        }
    }

    public void UpdatePushToken(string token) => pushToken = token;

    /// <summary>Without a token no message could find the way to this device.</summary>
    public void RegisterClientForNotifications()
    {
        if (pushToken == "") return;
        registration = new();
        registration.Register(pushToken);
    }
}
