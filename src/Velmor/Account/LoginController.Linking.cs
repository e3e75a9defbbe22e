using Assets.Scripts.Utilities;
using Velmor.Multiplayer.AuthApi;

namespace Velmor.Multiplayer;

/// <summary>The account that the player has at the store or game service of this device is tied to this one while he is signed in.</summary>
public sealed partial class LoginController
{
    /// <summary>Empty while nobody is signed in there.</summary>
    static string PlatformPlayerId => GameServiceController.Instance is { } service ? service.PlayerId() : "";

    /// <summary>A scene can also be opened without the program's start, which makes the service.</summary>
    static void GetIdentityVerificationSignature(Action<object> done)
    {
        if (GameServiceController.Instance is { } service) service.GetIdentityVerificationSignature(done);
        else done("");
    }

    /// <summary>Nobody is signed in there on a device without a store: then there is nothing to link.</summary>
    public void LinkAccount() => GetIdentityVerificationSignature(proof =>
    {
        if (proof is not "") AuthRestAPI.LinkAccount(LoginPlatformManager.GetLoginPlatform(), proof,
            static _ => Log.Info("Account Linked!"), static refused => Log.Error($"Account Link failure : {refused.Error}"), DebugLogAuthApiError);
    });

    /// <summary>What a store or game service hands out to prove its player, as the text that is sent.</summary>
    public string GetServerAuthCode(object? ticket) => AuthRestAPI.TicketToString(ticket);

    public void UnlinkAccount()
    {
        if (IsAccountLinked || PlatformPlayerId != "") AuthRestAPI.UnlinkAccount(LoginPlatformManager.GetLoginPlatform(),
            static _ => Log.Info("Account unlinked!"), static refused => Log.Error($"Account Unlink failure : {refused.Error}"), DebugLogAuthApiError);
    }
}
