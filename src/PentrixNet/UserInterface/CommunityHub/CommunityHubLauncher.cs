using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>Opens and closes the kit's window for the user's account and friends.</summary>
public sealed class CommunityHubLauncher : Component
{
    const string ModuleName = "CommunityHubLauncher";

    CommunityHub? _communityHub;

    // Set where the object is built.
    public CommunityHubSkin? communityHubSkin { get; set; }
    public bool autoLaunch { get; set; }

    public event Action? communityHubDidStart, communityHubDidStop;

    public CommunityHub? CommunityHub => _communityHub.Alive();
    public bool IsCommunityHubLaunched => CommunityHub != null;

    protected override void OnFirstRun()
    {
        if (autoLaunch) LaunchCommunityHub();
    }

    public void LaunchCommunityHub()
    {
        if (IsCommunityHubLaunched) return;
        QuorLogger.Debug(ModuleName, "Launch Community Hub");
        if (communityHubSkin == null)
        {
            QuorLogger.Warning(ModuleName, "Skin not provided -> Fall back to default");
            communityHubSkin = new();
        }
        _communityHub = Object.Add<CommunityHub>();
        communityHubDidStart?.Invoke();
    }

    public void StopCommunityHub()
    {
        if (CommunityHub is not { } hub) return;
        QuorLogger.Debug(ModuleName, "Stop Community Hub");
        hub.Destroy();
        _communityHub = null;
        communityHubDidStop?.Invoke();
    }
}
