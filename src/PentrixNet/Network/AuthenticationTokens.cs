namespace PentrixNet.Network;

/// <summary>What a token request is answered with. The members have the names of the protocol.</summary>
public sealed class AuthenticationTokens
{
    public string access_token = "";
    public string? refresh_token;
    /// <summary>In seconds.</summary>
    public int expires_in;
    public string? scope = "";

    DateTime expirationDate;

    public AuthenticationTokens() => InitExpiration();

    public AuthenticationTokens(string accessToken, string? refreshToken, int expiresIn = 0, string scope = "")
    {
        access_token = accessToken;
        refresh_token = refreshToken;
        expires_in = expiresIn;
        this.scope = scope;
        InitExpiration();
    }

    /// <summary>The lifetime counts from the moment in which the answer is read.</summary>
    public void InitExpiration() => expirationDate = Clock.UtcNow.AddSeconds(expires_in);

    public bool HasExpired => Clock.UtcNow > expirationDate;
    public bool HasPublicToken => Allows("public");
    public bool HasPrivateToken => Allows("private");

    bool Allows(string word) => !HasExpired && scope?.Contains(word, StringComparison.Ordinal) == true;
}
