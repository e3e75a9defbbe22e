using PentrixNet.Foundation;

namespace PentrixNet.UserInterface;

/// <summary>Keeps an element of the game in the room that the hub leaves free.</summary>
public sealed class AutoLayoutRectTransform : Component
{
    static CommunityHubLauncher? Launcher => CoreApplication.HasInstance ? CoreApplication.Instance!.CommunityHubLauncher : null;

    protected override void OnEnabled()
    {
        if (Launcher is not { } launcher) return;
        launcher.communityHubDidStart += _LinkCommunityHub;
        _LinkCommunityHub();
    }

    protected override void OnDisabled()
    {
        if (CoreApplication.IsQuitting || Launcher is not { } launcher) return;
        launcher.communityHubDidStart -= _LinkCommunityHub;
        launcher.CommunityHub?.RemoveTransformToAutoLayout(Rect);
    }

    void _LinkCommunityHub() => Launcher?.CommunityHub?.AddTransformToAutoLayout(Rect);
}
