/*
 * Holds the answer to a sign-in, with the accounts linked to it. Each member beyond the result is
 * nullable, so one reply type can serve a success and a refusal: what does not apply stays null
 * and is written as null. Many neighbouring parameters are texts, which the compiler cannot tell
 * apart, so named arguments prevent a mix-up.
 */
namespace Velmor.Multiplayer.AuthApi.Models;

/// <summary>Whoever signs in gets this from the account service, and the same from the game server.</summary>
public sealed class LoginResponse(
    Result result = default, Guid? id = null, string? login = null, string? email = null, bool? transferNeeded = null, bool? activationNeeded = null,
    string? token = null, string? accessToken = null, string? refreshToken = null, string? activationToken = null,
    List<LinkedAccount>? linkedAccounts = null) : AccountReply(result)
{
    public Guid? Id { get; set; } = id;
    public string? Login { get; set; } = login;
    public string? Email { get; set; } = email;
    /// <summary>
    /// Null means that nothing was said, which differs from false.
    /// </summary>
    public bool? TransferNeeded { get; set; } = transferNeeded;
    public bool? ActivationNeeded { get; set; } = activationNeeded;
    public string? Token { get; set; } = token;
    public string? AccessToken { get; set; } = accessToken;
    public string? RefreshToken { get; set; } = refreshToken;
    public string? ActivationToken { get; set; } = activationToken;
    public List<LinkedAccount>? LinkedAccounts { get; set; } = linkedAccounts;
}

/// <summary>An account elsewhere that opens this one too.</summary>
public sealed class LinkedAccount(LoginPlatform platform = default, string? platformUserId = null) : AccountRecord
{
    /// <summary>
    /// Written by name, such as "Steam"; Undefined if missing.
    /// </summary>
    public LoginPlatform Platform { get; set; } = platform;
    public string? PlatformUserId { get; set; } = platformUserId;
}
