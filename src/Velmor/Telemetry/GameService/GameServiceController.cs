/// <summary>The one way to the platform's game service, for the life of the program.</summary>
public sealed class GameServiceController : Component
{
    /// <summary>How the game service of Android devices knows the game; empty in a build without one.</summary>
    public const string GOOGLE_PLAY_CLIENT_ID = "";

    static GameServiceController? instance;

    /// <summary>
    /// The exclamation mark only quiets the compiler: OnCreated compares the result with null to
    /// tell the first controller from a later one.
    /// </summary>
    public static GameServiceController Instance => instance.Alive()!;

    /// <summary>
    /// Filled without the setter, so no handler is attached yet; OnCreated does that.
    /// </summary>
    IGameService service = GameServiceFactory.GetGameServiceForCurrentPlatform();

    /// <summary>Chosen when the controller is created; tests put in their own.</summary>
    public IGameService gameService
    {
        get => service;
        set
        {
            // The handler moves along with the service, so a replaced one no longer feeds the
            // AchievementManager. Assigning the same service again still leaves one subscription,
            // as it is removed before it is added.
            service.AchievementsStateRetrieved -= AchievementManager.GenerateGainedAwardsList;
            service = value;
            service.AchievementsStateRetrieved += AchievementManager.GenerateGainedAwardsList;
        }
    }

    protected override void OnCreated()
    {
        // A later controller destroys its object and returns before it subscribes. Otherwise its
        // own service would feed the AchievementManager beside the first one's.
        if (Instance != null)
        {
            Object.Destroy();
            return;
        }
        instance = this;
        Object.SurviveSceneChanges();
        service.AchievementsStateRetrieved += AchievementManager.GenerateGainedAwardsList;
    }

    public void ConnectWithGameServiceAccount(Action onLoginSuccess, Action<string> onLoginFailure, Action<string> onLoginError) =>
        gameService.ConnectWithGameServiceAccount(onLoginSuccess, onLoginFailure, onLoginError);

    /// <summary>Proves to a server who the platform's player is.</summary>
    public void GetIdentityVerificationSignature(Action<object> callback) => gameService.GetIdentityVerificationSignature(callback);

    public void ShowAchievementsList() => gameService.ShowAchievementsList();
    /// <summary>
    /// MobileGameServiceController answers from the platform and not from the sign-in, so on
    /// ThisDevice this is true although nobody is signed in.
    /// </summary>
    public bool HasAchievementsList() => gameService.HasAchievementsList;
    public void SetAchievement(Achievements achievement) => gameService.SetAchievement(achievement);
    /// <summary>
    /// The interface's default reports them one by one. Through MobileGameServiceController three
    /// achievements mean three reports, and each successful one loads all states again.
    /// </summary>
    public void SetAchievements(IEnumerable<Achievements> achievements) => gameService.SetAchievements(achievements);
    public bool IsAchievementUnlocked(Achievements achievement) => gameService.IsAchievementUnlocked(achievement);
    public void ResetAllAchievements() => gameService.ResetAllAchievements();
    public void ClearCallbacks() => gameService.ClearCallbacks();
    public bool IsPlayerSignedIn() => gameService.IsPlayerSignedIn();
    public string PlayerId() => gameService.PlayerId();
    public string DisplayName() => gameService.DisplayName();
    public bool IsAndroidGoogleGamesAvailable() => gameService.IsGoogleGamePlayAvailable();
    public string GetCurrentConnectionError() => gameService.GetCurrentConnectionError();
    /// <summary>
    /// Goes by the type, so it is true only after a DummyGameService was set through gameService;
    /// the factory creates a MobileGameServiceController.
    /// </summary>
    public bool IsDummyGameService() => gameService is DummyGameService;
}

public static class GameServiceFactory
{
    /// <summary>
    /// ThisDevice says it is not available, so signing in ends in the failure callback, while
    /// achievements still work because it keeps them in a file.
    /// </summary>
    public static IGameService GetGameServiceForCurrentPlatform() => new MobileGameServiceController(new ThisDevice());
}
