/*
 * Holds the requests that sign in and out and that link or unlink a platform account. The outer
 * request says which grant or platform is meant, and a nested record carries the proof. The
 * constructors check only that this record is there, not that its members fit the grant or
 * platform.
 */
namespace Velmor.Multiplayer.AuthApi.Models;

public sealed class LoginRequest(AuthGrantType authGrantType, LoginParams? loginParams) : AccountRequest<LoginRequest>
{
    /// <summary>
    /// An enumeration cannot be null, so it skips Needed: Undefined, its zero value, is accepted.
    /// </summary>
    public AuthGrantType AuthGrantType { get; set; } = authGrantType;
    public LoginParams? LoginParams { get; set; } = Needed(loginParams);
}

/// <summary>The proof of a sign-in. Which members are filled depends on the grant; a refresh token is a ticket too.</summary>
public sealed class LoginParams(string? login = null, string? password = null, string? ticket = null, string? publicKeyUrl = null, string? signature = null,
    string? salt = null, string? playerId = null, long? timestamp = null, string? bundleId = null) : AccountRecord
{
    /// <summary>
    /// What a grant leaves unused is still written, as null. With only a ticket given, the JSON has
    /// nine members, eight of them null.
    /// </summary>
    public string? Login { get; set; } = login;
    public string? Password { get; set; } = password;
    public string? Ticket { get; set; } = ticket;
    public string? PublicKeyUrl { get; set; } = publicKeyUrl;
    public string? Signature { get; set; } = signature;
    public string? Salt { get; set; } = salt;
    public string? PlayerId { get; set; } = playerId;
    public long? Timestamp { get; set; } = timestamp;
    public string? BundleId { get; set; } = bundleId;
}

public sealed class LogoutRequest : AccountRequest<LogoutRequest>;

public sealed class LinkAccountRequest(LoginPlatform platform, LinkAccountParams? linkAccountParams) : AccountRequest<LinkAccountRequest>
{
    public LoginPlatform Platform { get; set; } = platform;
    public LinkAccountParams? LinkAccountParams { get; set; } = Needed(linkAccountParams);
}

public sealed class LinkAccountParams(string? ticket = null, string? platformUserId = null) : AccountRecord
{
    public string? Ticket { get; set; } = ticket;
    public string? PlatformUserId { get; set; } = platformUserId;
}

/// <summary>
/// Nothing here goes through Needed, so the constructor accepts each platform, Undefined too.
/// </summary>
public sealed class UnlinkAccountRequest(LoginPlatform platform) : AccountRequest<UnlinkAccountRequest>
{
    public LoginPlatform Platform { get; set; } = platform;
}
