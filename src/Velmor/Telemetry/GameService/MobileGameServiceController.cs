/// <summary>Signs the player in to the platform and keeps his achievements there.</summary>
public sealed class MobileGameServiceController : IGameService
{
    /// <summary>
    /// ThisDevice records an achievement only from this value upwards.
    /// </summary>
    const double Completed = 100;

    readonly IGamePlatform platform;
    /// <summary>
    /// The callbacks are replaced together by each connect call and stay after an answer, so a
    /// later change of status calls them again until ClearCallbacks empties them.
    /// </summary>
    Action? OnAuthenticationSuccess;
    Action<string>? OnAuthenticationFail, OnAuthenticationError;
    /// <summary>Null before the first answer.</summary>
    IReadOnlyList<AchievementState>? achievementsState;

    /// <summary>
    /// Listening starts here and not with the first connect call. A sign-in that the platform
    /// reports earlier finds no callbacks, but still loads the achievements.
    /// </summary>
    public MobileGameServiceController(IGamePlatform platform)
    {
        this.platform = platform;
        platform.StatusChanged += OnStatusChanged;
    }

    public event Action? AchievementsStateRetrieved;

    /// <summary>
    /// Replaces the interface's default, which asks for a signed-in player: a platform may keep
    /// achievements without one.
    /// </summary>
    public bool HasAchievementsList => platform.KeepsAchievements;

    /// <summary>
    /// The callbacks are stored first, since the platform may answer while Authenticate is still
    /// running. Achievements are loaded whether or not the sign-in can succeed. On ThisDevice with
    /// a network, the states are loaded and then the failure callback hears that game services are
    /// not available; without a network it hears of the missing connection, which is checked first.
    /// </summary>
    public void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError)
    {
        (OnAuthenticationSuccess, OnAuthenticationFail, OnAuthenticationError) = (onLogicSuccess, onLogicFailure, onLogicError);
        if (platform.KeepsAchievements) FetchAchievements();
        if (!Device.NetworkReachable) OnAuthenticationFail("[MobileGameServiceController] Error: No internet connection");
        else if (!platform.IsAvailable)
            OnAuthenticationFail("[MobileGameServiceController] Error: Game Services are not available. Player will not be signed in.");
        else platform.Authenticate();
    }

    void OnStatusChanged(AuthenticationStatus status, string? error)
    {
        Log.Info($"Received auth status change event\nAuth status: {status}");
        if (status == AuthenticationStatus.Authenticated)
        {
            Log.Info(platform.Player is { } player
                ? $"player.State: \n{player.Id}\n{player.Alias}\n{player.DisplayName}\n{player.Description}"
                : "LocalPlayer is null");
            // Success is told before the states are asked for, so the callback may still see old
            // achievements. AchievementsStateRetrieved tells when the new ones are in.
            OnAuthenticationSuccess?.Invoke();
            FetchAchievements();
            return;
        }
        // The platform's own text goes first. Without one, log and callback get a substitute that
        // names the status, so the callback never receives null.
        Log.Error(error ?? $"Authentication error is null with authentication status: {status}");
        OnAuthenticationFail?.Invoke(error ?? $"Something went really wrong, Authentication error is null. Authentication status: {status}");
    }

    public void ClearCallbacks()
    {
        Log.Info("ClearCallbacks");
        (OnAuthenticationSuccess, OnAuthenticationFail, OnAuthenticationError) = (null, null, null);
    }

    public void GetIdentityVerificationSignature(Action<object> callback)
    {
        if (IsPlayerSignedIn()) platform.FetchIdentitySignature(callback);
        else callback("");
    }

    /// <summary>
    /// Whether there is a player decides, not the last status received.
    /// </summary>
    public bool IsPlayerSignedIn() => platform.Player != null;
    public string PlayerId() => platform.Player?.Id ?? "";
    public string DisplayName() => platform.Player?.DisplayName ?? "";
    public bool IsGoogleGamePlayAvailable() => !PlatformManager.IsAndroid;
    public string GetCurrentConnectionError() => IsPlayerSignedIn() ? "" : "Please login to GameCenter or Google Play.";

    public void SetAchievement(Achievements achievement)
    {
        if (!platform.KeepsAchievements) return;
        // The name of the enum member is the platform's id, and IsAchievementUnlocked compares
        // with it too. Renaming a member cuts it off from what is already stored under the old
        // name.
        platform.ReportAchievement(achievement.ToString(), Completed, error =>
        {
            if (error != null)
            {
                Log.Error($"Failed to unlock {error}");
                return;
            }
            // The local list is not changed by hand; only this new load lets IsAchievementUnlocked
            // see the achievement. After an error the list stays as it was.
            FetchAchievements();
            Log.Info($"Achievement unlocked {achievement}");
        });
    }

    /// <summary>
    /// A failed load keeps the states of the last good one. A good load replaces the whole list
    /// before the event is raised, so listeners already read the new states.
    /// </summary>
    void FetchAchievements() => platform.LoadAchievements((states, error) =>
    {
        if (states == null)
        {
            Log.Error($"Request to load achievements failed with error. Error: {error}");
            return;
        }
        achievementsState = states;
        Log.Info($"Request to load achievements finished successfully. Total achievements fetched: {states.Count}");
        AchievementsStateRetrieved?.Invoke();
    });

    public bool IsAchievementUnlocked(Achievements achievement)
    {
        if (achievementsState == null) Log.Error("Achievements list is null!!");
        // False before the first load, for an id that is not in the list and for one not
        // completed, because null compared with true gives false.
        return achievementsState?.FirstOrDefault(state => state.Id == achievement.ToString())?.IsCompleted == true;
    }

    public void ShowAchievementsList() => platform.ShowAchievements(static () => Log.Info("View is closed"));
}
