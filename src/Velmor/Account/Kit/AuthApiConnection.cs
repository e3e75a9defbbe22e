using System.Security.Cryptography;
using Assets.Scripts.LocalStore;
using Assets.Scripts.LocalStore.Model;
using Newtonsoft.Json;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace AuthApi;

/// <summary>Whether a token still counts, as both servers answer.</summary>
public sealed record IsTokenValidResultDto(bool IsSuccesful, string? Message);

/// <summary>Signs whoever signs in to the publisher's account in to the game's account too, and checks a stored sign-in.</summary>
public sealed class AuthApiConnection
{
    const string TokenValidate = "TokenValidate?token=";

    readonly IKeyValueStorage _prefsStorage = new PlayerPrefsStorage();
    string login = "", password = "";
    bool isFetching;

    /// <summary>Of the game's account; empty before it has been fetched. Once there it stays for the rest of the run.</summary>
    public string Token { get; private set; } = "";

    public void SetCredentials(string login, string password) => (this.login, this.password) = (login, password);

    /// <summary>Nobody waits for it.</summary>
    public void FetchToken()
    {
        if (Token != "" || isFetching) return;
        isFetching = true;
        string proof = JsonConvert.SerializeObject(new { login, password });
        AuthRequestController.RequestPostCall<LoginResponse>("/Account/Login", proof, reply => End(reply.Token ?? ""), refused =>
        {
            Log.Warning($"The game account of this user cannot be opened: {refused.Error}");
            End("");
        }, error =>
        {
            Log.Warning($"The game account of this user cannot be reached: {error.Message}");
            End("");
        });

        void End(string found) => (Token, isFetching) = (found, false);
    }

    /// <summary>Does the stored sign-in still count?</summary>
    public void TryToLogin(Action onSuccess, Action onFailure, Action? onError = null)
    {
        bool isEmpty = false;
        SetLocalUserCredentials(() => isEmpty = true, onError);
        if (isEmpty) onFailure();
        else TokenFullValidation(onSuccess, onFailure);
    }

    /// <summary>The platforms' accounts are linked by <see cref="LoginController.LinkAccount"/>; from here that always fails.</summary>
    public void TryToLinkPlatformAccount(Action? onSuccess, Action? onFailure)
    {
        Log.Error("[AuthApiConnection] I'm not implemented. Implement me!");
        onFailure?.Invoke();
    }

    /// <param name="onEmpty">nobody is stored</param>
    /// <param name="onError">somebody is, but cannot be read; <paramref name="onEmpty"/> follows</param>
    public void SetLocalUserCredentials(Action? onEmpty, Action? onError = null)
    {
        if (_prefsStorage.GetValue<LocalLoggedUserData>(PlayerPrefsStorageKeys.Auth_LocalLoggedUserDataObj, onError ?? (static () => { })) is not { } stored)
        {
            (Token, login, password) = ("", "", "");
            onEmpty?.Invoke();
            return;
        }
        (PlayerInfo.me.PlayerStats.Name, PlayerInfo.me.PlayerStats.Id) = (stored.Login, stored.Id);
        PlayerInfo.me.Token = Token = Decipher(stored.Token);
        login = stored.Login ?? "";
    }

    static string Decipher(string? token)
    {
        try
        {
            return LoginController.Instance.DecryptToken(token ?? "");
        }
        catch (CryptographicException)
        {
            return "";
        }
    }

    /// <summary>The token counts when the account service and then the game server accept it.</summary>
    public void TokenFullValidation(Action onValid, Action onInvalid)
    {
        if (string.IsNullOrWhiteSpace(Token)) onInvalid();
        else ValidateToken(answer =>
        {
            if (answer.IsSuccesful) ValidateForServerApiToken(last => (last.IsSuccesful ? onValid : onInvalid)(), _ => onInvalid());
            else onInvalid();
        }, _ => onInvalid());
    }

    public void ValidateToken(Action<IsTokenValidResultDto> onSuccess, Action<IsTokenValidResultDto> onError) =>
        AuthRequestController.RequestGetCall("/Account/" + TokenValidate + Uri.EscapeDataString(Token), onSuccess,
            refused => onError(new(false, refused.Error.ToString())), error => onError(new(false, error.Message)));

    public void ValidateForServerApiToken(Action<IsTokenValidResultDto> onSuccess, Action<IsTokenValidResultDto> onError) =>
        GameServerAccess.Current.Get("Login/" + TokenValidate + Uri.EscapeDataString(Token),
            text => onSuccess(AccountJson.Read<IsTokenValidResultDto>(text) ?? new(false, "")), error => onError(new(false, error.Message)));
}
