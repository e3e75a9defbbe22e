/*
 * Carries the earlier answers to signing in and linking as plain objects, which compare by
 * reference, unlike an AccountRecord.
 */
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Multiplayer.AuthApi;

/// <summary>The earlier answer to a sign-in.</summary>
public class LoginResultDto : BasicApiResultDto
{
    /// <summary>
    /// A second flag beside the inherited IsSuccesful, spelled differently: setting one leaves the
    /// other unchanged.
    /// </summary>
    public bool IsSuccessful { get; set; }
    public string? AccessToken { get; set; }
    public string? RefreshToken { get; set; }
    public PlatformAccount[]? LinkedAccounts { get; set; }
}

public class LinkAccountApiResultDto
{
    public bool IsSuccessful { get; set; }
    public string? Message { get; set; }
}

public class PlatformAccount
{
    public LoginPlatform Platform { get; set; }
    public string? PlatformUserId { get; set; }
}
