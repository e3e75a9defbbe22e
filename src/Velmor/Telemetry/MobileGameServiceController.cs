/// <summary>Talks to the platform's game service. A desktop has none, so nobody is ever signed in.</summary>
public sealed class MobileGameServiceController : IGameService
{
    public void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError) =>
        onLogicFailure(Device.NetworkReachable
            ? "[MobileGameServiceController] Error: Game Services are not available. Player will not be signed in."
            : "[MobileGameServiceController] Error: No internet connection");

    public bool IsPlayerSignedIn() => false;
    public string PlayerId() => "";
    public string DisplayName() => "";
    public bool IsGoogleGamePlayAvailable() => !PlatformManager.IsAndroid;
    public string GetCurrentConnectionError() => "Please login to GameCenter or Google Play.";
}
