/// <summary>The game service of the platform: who plays on this device.</summary>
public interface IGameService
{
    /// <summary>Calls one of the three in any case.</summary>
    void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError);
    void ClearCallbacks() { }
    bool IsPlayerSignedIn();
    string PlayerId();
    string DisplayName();
    bool IsGoogleGamePlayAvailable();
    string GetCurrentConnectionError();
    void ShowAchievementsList() { }
    void SetAchievement(Achievements achievement) { }
}
