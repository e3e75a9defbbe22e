/// <summary>The game service of the platform: who plays on this device, and what he has achieved.</summary>
public interface IGameService
{
    /// <summary>The player's achievements are known, or known anew.</summary>
    event Action AchievementsStateRetrieved { add { } remove { } }

    /// <summary>Calls one of the three in any case.</summary>
    void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError);
    /// <summary>The answer, a text or <see cref="IdentityCredentials"/>, is an empty text while nobody is signed in.</summary>
    void GetIdentityVerificationSignature(Action<object> callback) => callback("");
    void ClearCallbacks() { }
    bool IsPlayerSignedIn();
    string PlayerId();
    string DisplayName();
    bool IsGoogleGamePlayAvailable();
    void SetAchievement(Achievements achievement) { }
    void SetAchievements(IEnumerable<Achievements> achievements)
    {
        foreach (Achievements achievement in achievements) SetAchievement(achievement);
    }
    bool IsAchievementUnlocked(Achievements achievement) => false;
    void ResetAllAchievements() { }
    void ShowAchievementsList() { }
    /// <summary>Whether there is a list to show now.</summary>
    bool HasAchievementsList => IsPlayerSignedIn();
    string GetCurrentConnectionError();
}

/// <summary>By which the game service of Apple devices proves to a server who its player is.</summary>
public sealed record IdentityCredentials(byte[] Signature, byte[] Salt, string PublicKeyUrl, long Timestamp);
