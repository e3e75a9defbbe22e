using System.Globalization;
using Assets.Scripts.LocalStore;
using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor;

sealed class ReportedGame : IReportedGame
{
    /// <summary>Phones ask everybody. On desktops only those have agreed who have an account: its form asks for it.</summary>
    public bool HasConsent =>
        PlatformManager.IsMobile ? PrivacyPolicyMobile.IsPrivacyPolicyAccepted() : Prefs.Has(PlayerPrefsStorageKeys.Auth_LocalLoggedUserDataObj);

    public bool IsInMatchScene => Scenes.Active.Name == SceneController.SCENE_MAIN_NAME;
    public string UserID => PentrixLogic.Instance.GetUser()?.UserId.ToString(CultureInfo.InvariantCulture) ?? "";
    public string Server => ServerEndpoints.TelemetryEndpoint;
    public string ApiKey => ServerEndpoints.TelemetryKey;
}
