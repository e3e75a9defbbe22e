/*
 * Turns the ways a player can prove who they are into requests to the account service: login and
 * password, a ticket, or the signed credentials of Game Center. The public methods have a request
 * built and pass it on: sign-ins go through Login, linking and unlinking straight to Post, which
 * writes the JSON and sends it. Nothing here remembers who signed in; that takes a call of
 * SetUser.
 */
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer.AuthApi;

/// <summary>Signing in, and the accounts at stores and game services that lead to this one.</summary>
public static partial class AuthRestAPI
{
    /// <summary>
    /// Sent with the Game Center credentials, beside the signature, salt and timestamp.
    /// </summary>
    const string BundleId = "velmor";

    public static HttpCall LoginUser(string login, string password,
        Action<LoginResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Login(new(AuthGrantType.Password, new(login, password)), onSuccess, onFailure, onError);

    /// <summary>
    /// Credentials of Game Center given here shrink to their signature, because GetLoginRequest
    /// only knows a single ticket text. LoginUserWithVerificationSignature sends them whole.
    /// </summary>
    public static HttpCall LoginUserWithTicket(AuthGrantType grant, object? ticket,
        Action<LoginResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Login(GetLoginRequest(grant, ticket), onSuccess, onFailure, onError);

    /// <param name="ticket">what the platform's game service proves its player with</param>
    public static HttpCall LoginUserWithVerificationSignature(AuthGrantType grant, object? ticket,
        Action<LoginResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Login(grant == AuthGrantType.GameCenter && ticket is IdentityCredentials credentials ? GetLoginRequestIOS(credentials) : GetLoginRequest(grant, ticket),
            onSuccess, onFailure, onError);

    /// <summary>
    /// Game Center needs the player id next to the ticket, so it has a builder of its own; the
    /// other platforms send the ticket alone.
    /// </summary>
    public static void LinkAccount(LoginPlatform platform, object? ticket,
        Action<LinkAccountResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/LinkAccount", platform == LoginPlatform.GameCenter ? GetLinkAccountRequestIOS(ticket) : GetLinkAccountRequest(platform, ticket),
            onSuccess, onFailure, onError);

    public static void UnlinkAccount(LoginPlatform platform,
        Action<UnlinkAccountResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/UnlinkAccount", GetUnlinkAccountRequest(platform), onSuccess, onFailure, onError);

    public static LoginRequest GetLoginRequest(AuthGrantType grant, object? ticket) => new(grant, new(ticket: TicketToString(ticket)));

    /// <summary>
    /// Signature and salt are bytes and travel as Base64 text. The player id is not part of the
    /// credentials: it is read from GameServiceController at this moment, so it must belong to the
    /// player who was signed.
    /// </summary>
    public static LoginRequest GetLoginRequestIOS(IdentityCredentials credentials) => new(AuthGrantType.GameCenter, new(
        publicKeyUrl: credentials.PublicKeyUrl, signature: Convert.ToBase64String(credentials.Signature), salt: Convert.ToBase64String(credentials.Salt),
        playerId: GameServiceController.Instance.PlayerId(), timestamp: credentials.Timestamp, bundleId: BundleId));

    public static LinkAccountRequest GetLinkAccountRequest(LoginPlatform platform, object? ticket) => new(platform, new(TicketToString(ticket)));

    public static LinkAccountRequest GetLinkAccountRequestIOS(object? ticket) =>
        new(LoginPlatform.GameCenter, new(TicketToString(ticket), GameServiceController.Instance.PlayerId()));

    public static UnlinkAccountRequest GetUnlinkAccountRequest(LoginPlatform platform) => new(platform);

    /// <summary>Never null: a service can tell an empty proof from a missing one.</summary>
    public static string TicketToString(object? ticket) => ticket switch
    {
        string text => text,
        IdentityCredentials credentials => Convert.ToBase64String(credentials.Signature),
        _ => "",
    };

    /// <summary>
    /// The sign-ins above all end here, so they share one path and differ only in the grant and the
    /// proof.
    /// </summary>
    static HttpCall Login(LoginRequest request, Action<LoginResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/Login", request, onSuccess, onFailure, onError);
}
