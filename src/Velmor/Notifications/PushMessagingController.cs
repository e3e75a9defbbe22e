using PentrixNet.Foundation;
using Velmor.Analytics;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer.Notifications;

/// <summary>
/// Receives what the game server tells about matches that are not on the screen. It comes with the answers to this device's calls; where no lobby and no
/// online match asks for them, this does.
/// </summary>
public sealed class PushMessagingController : Component
{
    const float SecondsBetweenCalls = 10;
    /// <summary>In seconds. Later the player may sit in the lobby on another device, which signing in here would throw out.</summary>
    const float LongestStart = 60;

    public NotificationsDisplayManager? notificationsDisplayManager;

    /// <summary>The game server has let the player in.</summary>
    bool isKnown;
    double nextCall;
    WaitingTurns turns = null!;

    /// <summary>The game server answers this device.</summary>
    public bool IsKnown => isKnown && LoginController.Instance.IsPlayerLoggedIn;

    protected override void OnCreated()
    {
        turns = WaitingTurns.Make(this);
        PushMessage.Receiver = text => OnMessageReceived(text, openedByUser: false);
        LoginController.Instance.UpdatePushToken(AnalyticsEventData.DeviceID());
        LoginController.Instance.OnPlayerIdChangeSuccess += OnPlayerIdChanged;
        AnalyticsEventData.NotificationSystemReady();
        SetCrashReportData();
    }

    protected override void OnDestroyed()
    {
        PushMessage.Receiver = static _ => { };
        LoginController.Instance.OnPlayerIdChangeSuccess -= OnPlayerIdChanged;
    }

    static void SetCrashReportData()
    {
        CrashReporter.SetUserMetadata("Device Memory", $"{Device.Memory}MB");
        CrashReporter.SetUserMetadata("Operating System", Device.OperatingSystem);
        CrashReporter.SetUserMetadata("Device Model", Device.Model);
    }

    void OnPlayerIdChanged(LoginResponse reply)
    {
        CrashReporter.SetUserMetadata("User", $"{reply.Id}");
        (isKnown, nextCall) = (true, Clock.RealTime + SecondsBetweenCalls);
        turns.LookAgain();
    }

    protected override void OnFrame()
    {
        LoginController login = LoginController.Instance;
        if (!isKnown && !login.IsUndecided || Clock.RealTime < nextCall) return;
        nextCall = Clock.RealTime + SecondsBetweenCalls;
        if (!login.IsPlayerLoggedIn)
        {
            isKnown = false;
            // Whoever has a form before him may be signing in there.
            if (Clock.RealTime < LongestStart && Form.Front == null) login.TryAgainUnasked();
        }
        // On the way to the lobby a late call would lead out of it again.
        else if (!MultiplayerController.Instance.IsVisiting && SceneController.Instance.GetSceneToLoad() == "")
        {
            if (!isKnown || login.IsInDoubt) SignIn();
            else RequestController.GetNotifications(OnAnswer, OnNoNotifications);
        }
    }

    void SignIn()
    {
        // The lobby does so by itself, and its own calls would come too late behind this one. And the server takes no last steps behind it.
        if (Scenes.FindFirst<Lobby>() != null || RequestController.IsSendingLastSteps || !LoginController.Instance.IsPlayerLoggedIn) return;
        nextCall = double.MaxValue;
        LoginController.Instance.SignInWithSameToken(() => nextCall = Clock.RealTime + SecondsBetweenCalls);
    }

    void OnAnswer()
    {
        turns.AskForMissing();
        if (!LoginController.Instance.IsRegistrationUndecided) return;
        LoginController.Instance.RegisterClientForNotifications();
        turns.LookAgain();   // of those that have begun meanwhile nobody was told
    }

    void OnNoNotifications(GameServerError error)
    {
        // After a new start, or when this machine has slept, the server has only forgotten the player. He would not hear of his turns any more.
        if (RequestController.IsPlayerTimedOut(error)) SignIn();
        else isKnown &= !RequestController.IsAuthorizationError(error);
    }

    /// <param name="openedByUser">the player chose it outside of the game</param>
    public void OnMessageReceived(string text, bool openedByUser)
    {
        Log.Info($"Key: notification Value: {text}");
        if (Payload.Read(text) is not { } notification || !NotificationText.Exists(notification)) return;
        if (openedByUser) NotificationLogic.Instance.NotificationClicked(notification);
        else if (NotificationLogic.Instance.IsDisplayable(notification)) notificationsDisplayManager?.EnqueueNotificationForDisplay(notification);
        Scenes.FindFirst<Lobby>()?.OwnGamesHaveChanged();
        turns.LookAgain();
        SendNotificationToAnalytics(notification, openedByUser);
    }

    /// <summary>In English, whatever the player reads.</summary>
    static void SendNotificationToAnalytics(Notification notification, bool opened)
    {
        NotificationText text = NotificationText.Of(notification, static term => Texts.GetIn("en", term));
        AnalyticsEventLogger.Instance.LogPushNotification(PushTypes.server_side, opened, notification.GetType().Name, text.FollowLine, text.Body);
    }
}
