using AuthApi;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using Velmor.Analytics;

namespace Velmor.Multiplayer;

/// <summary>What the account-services kit learns of the game.</summary>
public sealed class KitHost : IKitHost
{
    readonly AuthApiConnection gameAccount = new();

    public bool IsSteam => PlatformManager.IsSteam;
    public bool IsIOS => PlatformManager.IsIOS;
    public bool IsAndroid => PlatformManager.IsAndroid;
    public bool IsPlayerSignedIn => GameServiceController.Instance is { } service && service.IsPlayerSignedIn();
    public string PlayerId => GameServiceController.Instance is { } service ? service.PlayerId() : "";
    public string SignInClientId => GameServiceController.GOOGLE_PLAY_CLIENT_ID;

    public void GetIdentityVerificationSignature(Action<string> done)
    {
        if (GameServiceController.Instance is { } service) service.GetIdentityVerificationSignature(proof => done(AuthApi.AuthRestAPI.TicketToString(proof)));
        else done("");
    }

    public void SignInToGameAccount(string login, string password)
    {
        gameAccount.SetCredentials(login, password);
        gameAccount.FetchToken();
    }

    public void LinkUnlinkMultipleAccounts(PartnerAccount[]? add, PartnerAccount[]? remove, Action onSuccess, Action<string> onError) =>
        PentrixLogic.Instance.LinkUnlinkMultipleAccounts(add, remove, onSuccess, onError);

    public void LogCrossPromoOpened(string? crossPromoType, Dictionary<string, object?> properties) =>
        AnalyticsEventLogger.Instance.LogCrossPromoOpened(crossPromoType, properties);
    public void LogCrossPromoScreenDisplay(Dictionary<string, object?> properties) => AnalyticsEventLogger.Instance.LogCrossPromoScreenDisplay(properties);
    public void LogCrossPromoRedirected(Dictionary<string, object?> properties) => AnalyticsEventLogger.Instance.LogCrossPromoRedirected(properties);
    public void LogCrossPromoClosed(Dictionary<string, object?> properties) => AnalyticsEventLogger.Instance.LogCrossPromoClosed(properties);

    public void LogCrossPromoEntered() => LogScreen(ScreenPreviousNavActions.click_more_games_button, Screens.cross_promo);
    public void LogBackFromCrossPromo() => LogScreen(ScreenPreviousNavActions.click_x_button, Screens.title);

    static void LogScreen(ScreenPreviousNavActions action, Screens screen)
    {
        AnalyticsEventData.lastNavigationAction = action;
        AnalyticsEventLogger.Instance.LogScreenDisplay(screen, Contexts.outgame);
    }
}
