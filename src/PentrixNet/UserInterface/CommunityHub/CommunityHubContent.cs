using PentrixNet.Foundation;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>Something that the hub shows.</summary>
public abstract class CommunityHubContent
{
    public enum Layout { Header, Tab }
    public enum ActivityType { Active, Inactive }

    /// <summary>What is shown of it; null while nothing is.</summary>
    protected SceneObject? _root;

    public RectTransform? DisplayedContent => _root.Alive()?.Rect;
    public CommunityHubSkin.TabIcons? TabIcons { get; protected set; }

    public abstract Layout DisplayedLayout { get; }
    /// <summary>What it needs while another tab is open.</summary>
    public virtual ActivityType BackgroundActivity => ActivityType.Inactive;
    public virtual void Start() { }
    public virtual void Stop() { }
    public virtual void LoadDisplayedContent(Preferences.DisplayMode displayMode) { }
    public virtual void DisposeDisplayedContent() { }
}

/// <summary>A content that is made from a template of the skin and has a controller on it.</summary>
public abstract class TemplateContent<TController> : CommunityHubContent where TController : Component
{
    protected TController? _controller;

    public TController? Controller => _controller.Alive();

    protected abstract CommunityHubSkin.PerDisplayModeTemplate TemplatesIn(CommunityHubSkin skin);
    /// <summary>A new one has been made.</summary>
    protected virtual void Connect(TController controller, CommunityHubSkin skin) { }

    public override void LoadDisplayedContent(Preferences.DisplayMode displayMode)
    {
        if (DisplayedContent != null || Controller != null) return;
        CommunityHubSkin skin = CoreApplication.Instance!.CommunityHubLauncher!.communityHubSkin!;
        _root = TemplatesIn(skin).For(displayMode)?.Make();
        _controller = _root?.GetInChildren<TController>();
        if (_controller != null)
        {
            Connect(_controller, skin);
            return;
        }
        QuorLogger.Debug(GetType().Name, "The template is incomplete");
        DisposeDisplayedContent();
    }

    public override void DisposeDisplayedContent()
    {
        _root.Alive()?.Destroy();
        (_root, _controller) = (null, null);
    }
}
