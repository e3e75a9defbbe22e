using PentrixNet.Network;
using PentrixNet.Network.RestApi;

namespace PentrixNet.Foundation;

/// <summary>The client of the desktop store. Ask <see cref="HasClient"/> first: without a client everything else fails.</summary>
public interface ISteamManager : IDisposable
{
    bool HasClient { get; }
    bool IsLoggedOn { get; }
    PartnerAccount Me { get; }
    ulong PlayerID { get; }
    string PlayerName { get; }
    /// <summary>Proves to a server who the user is.</summary>
    string SessionTicket { get; }
    uint SteamAppID { get; }
    bool GetUserAchievement(string name);
    /// <summary>Calls the completion once, whatever comes of it.</summary>
    void LinkSteamAccount(OAuthGate gate, Action onComplete);
    void ResetAllAchievements();
    bool SetAchievement(string name);
    /// <summary>Once a frame.</summary>
    void Update();
}
