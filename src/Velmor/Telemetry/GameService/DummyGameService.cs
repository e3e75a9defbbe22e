/// <summary>Needs no platform: somebody is always signed in, and everything is achieved.</summary>
public sealed class DummyGameService : IGameService
{
    public void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError) => onLogicSuccess();
    public bool IsPlayerSignedIn() => true;
    public string PlayerId() => "-0";
    public string DisplayName() => "DummyAccountName";
    public bool IsGoogleGamePlayAvailable() => true;
    public bool IsAchievementUnlocked(Achievements achievement) => true;
    public string GetCurrentConnectionError() => "";
}
