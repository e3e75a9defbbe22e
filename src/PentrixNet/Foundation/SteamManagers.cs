using PentrixNet.Network;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.Foundation;

/// <summary>For builds that no desktop store has a client for.</summary>
public sealed class SteamManagerBase : ISteamManager
{
    const string _kSteamNotAvailable = "Steam is not available or active on this platform !";

    /// <param name="applicationId">for a client; without one nobody needs it</param>
    public SteamManagerBase(uint applicationId) { }

    static NotSupportedException NotAvailable => new(_kSteamNotAvailable);

    public bool HasClient => false;
    public bool IsLoggedOn => throw NotAvailable;
    public PartnerAccount Me => throw NotAvailable;
    public ulong PlayerID => throw NotAvailable;
    public string PlayerName => throw NotAvailable;
    public string SessionTicket => throw NotAvailable;
    public uint SteamAppID => throw NotAvailable;
    public uint SteamAppId => throw NotAvailable;
    public bool GetUserAchievement(string name) => throw NotAvailable;
    public bool SetAchievement(string name) => throw NotAvailable;
    public void LinkSteamAccount(OAuthGate gate, Action onComplete) => throw NotAvailable;
    public void ResetAllAchievements() => throw new NotImplementedException();
    public void ResetAllStats() => throw NotAvailable;
    public void Update() { }
    public void Dispose() { }
}

/// <summary>What both stores' managers share: everything but the link is the client's.</summary>
public abstract class SteamManagerWrapper(uint applicationId) : ISteamManager
{
    readonly SteamManagerBase baseImplementation = new(applicationId);

    public bool HasClient => baseImplementation.HasClient;
    public bool IsLoggedOn => baseImplementation.IsLoggedOn;
    public PartnerAccount Me => baseImplementation.Me;
    public ulong PlayerID => baseImplementation.PlayerID;
    public string PlayerName => baseImplementation.PlayerName;
    public string SessionTicket => baseImplementation.SessionTicket;
    public uint SteamAppID => baseImplementation.SteamAppID;
    public bool GetUserAchievement(string name) => baseImplementation.GetUserAchievement(name);
    public bool SetAchievement(string name) => baseImplementation.SetAchievement(name);
    public void ResetAllAchievements() => baseImplementation.ResetAllAchievements();
    public void Update() => baseImplementation.Update();
    public void Dispose() => baseImplementation.Dispose();

    public void LinkSteamAccount(OAuthGate gate, Action onComplete)
    {
        LogInfo("Trying to link a steam account...");
        if (onComplete == null) throw new ArgumentException("onComplete must not be null", nameof(onComplete));
        LogError("Steam Client not instantiated");
        onComplete();
    }

    protected abstract void LogInfo(string text);
    protected abstract void LogError(string text);
}

public sealed class SteamManagerPentrix(uint applicationId) : SteamManagerWrapper(applicationId)
{
    const string _kConsoleModuleName = "SteamManagerPentrix";

    protected override void LogInfo(string text) => QuorLogger.Debug(_kConsoleModuleName + ".sender", text);
    protected override void LogError(string text) => QuorLogger.Error(_kConsoleModuleName, text);
}

public sealed class SteamManagerZELQ(uint applicationId) : SteamManagerWrapper(applicationId)
{
    protected override void LogInfo(string text) => Log.Info(text);
    protected override void LogError(string text) => Log.Error(text);
}
