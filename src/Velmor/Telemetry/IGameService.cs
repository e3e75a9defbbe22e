/// <summary>The game service of the platform: who plays on this device.</summary>
public interface IGameService
{
    /// <summary>Calls one of the three in any case.</summary>
    void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError);
    void ClearCallbacks() { }
    /// <summary>The answer, a text or <see cref="IdentityCredentials"/>, is an empty text while nobody is signed in.</summary>
    void GetIdentityVerificationSignature(Action<object> callback) => callback("");
    bool IsPlayerSignedIn();
    string PlayerId();
    string DisplayName();
    bool IsGoogleGamePlayAvailable();
    string GetCurrentConnectionError();
    void ShowAchievementsList() { }
    void SetAchievement(Achievements achievement) { }
}

/// <summary>By which the game service of Apple devices proves to a server who its player is.</summary>
public sealed record IdentityCredentials(byte[] Signature, byte[] Salt, string PublicKeyUrl, long Timestamp);
