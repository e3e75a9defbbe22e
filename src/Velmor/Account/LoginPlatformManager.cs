/*
 * Finds the platform of this build and converts between the two enums that name it, one for
 * accounts and one for the way of signing in.
 */
using Velmor.Multiplayer.AuthApi.Models;

namespace Assets.Scripts.Utilities;

/// <summary>The store or game service that this build was made for.</summary>
public static class LoginPlatformManager
{
    public static LoginPlatform GetLoginPlatform()
    {
        // The first match wins.
        if (PlatformManager.IsSteam) return LoginPlatform.Steam;
        if (PlatformManager.IsGOG) return LoginPlatform.Gog;
        if (PlatformManager.IsAndroid) return LoginPlatform.GooglePlay;
        if (PlatformManager.IsIOS) return LoginPlatform.GameCenter;
        Log.Info("Unknown platform, returning Undefined");
        return LoginPlatform.Undefined;
    }

    /// <summary>
    /// The cast keeps the number, so both enums must number Steam to Gog alike. Anything outside
    /// that range becomes Undefined.
    /// </summary>
    public static AuthGrantType ToAuthGrantType(this LoginPlatform platform) =>
        platform is >= LoginPlatform.Steam and <= LoginPlatform.Gog ? (AuthGrantType)platform : AuthGrantType.Undefined;
    public static LoginPlatform ToLoginPlatform(this AuthGrantType grant) =>
        grant is >= AuthGrantType.Steam and <= AuthGrantType.Gog ? (LoginPlatform)grant : LoginPlatform.Undefined;
}
