/// <summary>What a store or an operating system offers to its games. <see cref="ThisDevice"/> is the one for machines without any.</summary>
public interface IGamePlatform
{
    /// <summary>Whether somebody can sign in here at all.</summary>
    bool IsAvailable { get; }
    /// <summary>Null while nobody is signed in.</summary>
    PlatformPlayer? Player { get; }
    /// <summary>Told how a sign-in stands, and what went wrong.</summary>
    event Action<AuthenticationStatus, string?>? StatusChanged;
    void Authenticate();
    /// <summary>Of the signed-in player.</summary>
    void FetchIdentitySignature(Action<object> done);

    /// <summary>Achievements can be reported and looked at; most platforms want somebody to be signed in for that.</summary>
    bool KeepsAchievements { get; }
    /// <param name="progress">in percent</param>
    /// <param name="done">gets an error or null</param>
    void ReportAchievement(string id, double progress, Action<string?> done);
    /// <param name="done">gets the states, or null and an error</param>
    void LoadAchievements(Action<IReadOnlyList<AchievementState>?, string?> done);
    void ShowAchievements(Action closed);
}

public enum AuthenticationStatus { NotAuthenticated, Authenticating, Authenticated }

public sealed record PlatformPlayer(string Id, string Alias, string DisplayName, string Description);

public sealed record AchievementState(string Id, bool IsCompleted);
