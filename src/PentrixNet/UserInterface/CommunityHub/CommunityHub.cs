using System.Globalization;
using PentrixNet.Foundation;
using PentrixNet.Network;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>An area over the game's screens for the user's account. It watches what its contents depend on and tells them of changes.</summary>
public sealed class CommunityHub : Component
{
    const string ModuleName = "CommunityHub";

    readonly List<RectTransform> _transformsToAutoLayout = [];
    readonly Dictionary<Type, RequiredOnlineStatus> _requiredOnlineStatuses = [];
    List<CommunityHubContent> _communityHubContents = [];
    User? _userDetails;

    public CommunityHubLayout? CommunityHubLayout { get; private set; }
    public IReadOnlyList<RectTransform> TransformsToAutoLayout => _transformsToAutoLayout;

    /// <summary>The corners of what is left to the game, in shares of the screen.</summary>
    public event Action<Vector2, Vector2>? layoutDidChange;
    public event Action<bool>? networkReachabilityDidChange, publicScopeTokenDidChange, privateScopeTokenDidChange;
    public event Action<User?>? UserDetailsDidChange;

    public bool IsNetworkReachable { get; private set; }
    public bool HasPublicScopeToken { get; private set; }
    public bool HasPrivateScopeToken { get; private set; }
    public Vector2 LayoutSafeAreaAnchorMin => CommunityHubLayout?.SafeAreaAnchorMin ?? Vector2.Zero;
    public Vector2 LayoutSafeAreaAnchorMax => CommunityHubLayout?.SafeAreaAnchorMax ?? Vector2.One;

    protected override void OnCreated()
    {
        foreach (Type kind in (Type[])
        [
            typeof(NoOnlineConnectionStatus), typeof(InternetConnectionStatus), typeof(InternetConnectionWithPublicScopeTokenStatus),
            typeof(InternetConnectionWithPrivateScopeTokenOptionalStatus), typeof(InternetConnectionWithPrivateScopeTokenRequiredStatus),
        ]) _RegisterRequiredOnlineStatus(kind);
    }

    protected override void OnEnabled()
    {
        CommunityHubLayout = new Template<CommunityHubLayout>(parent => UserInterface.CommunityHubLayout.Make(parent, this)).Make(Object);
        _UpdateCommunityHubContent();
        Refresh();
    }

    protected override void OnDisabled()
    {
        CommunityHubLayout.Alive()?.Object.Destroy();
        CommunityHubLayout = null;
    }

    protected override void OnFrame() => Refresh();

    void Refresh()
    {
        OAuthGate gate = CoreApplication.Instance!.OAuthGate;
        (bool hadNetwork, bool hadPublic, bool hadPrivate) = (IsNetworkReachable, HasPublicScopeToken, HasPrivateScopeToken);
        IsNetworkReachable = WebChecker.IsNetworkReachable;
        if (IsNetworkReachable != hadNetwork) networkReachabilityDidChange?.Invoke(IsNetworkReachable);
        HasPublicScopeToken = gate.HasPublicToken;
        if (HasPublicScopeToken != hadPublic) publicScopeTokenDidChange?.Invoke(HasPublicScopeToken);
        HasPrivateScopeToken = gate.HasPrivateToken;
        if (HasPrivateScopeToken != hadPrivate) privateScopeTokenDidChange?.Invoke(HasPrivateScopeToken);
        User? user = gate.UserDetails;
        if (ReferenceEquals(user, _userDetails)) return;
        _userDetails = user;
        UserDetailsDidChange?.Invoke(user);
        CoreApplication.Instance.AnalyticsManager!.UserId = user?.UserId.ToString(CultureInfo.InvariantCulture) ?? "";
    }

    public void CallLayoutDidChangeEvent() => layoutDidChange?.Invoke(LayoutSafeAreaAnchorMin, LayoutSafeAreaAnchorMax);

    /// <summary>From now on the element fills what is left to the game.</summary>
    public void AddTransformToAutoLayout(RectTransform element)
    {
        if (!_transformsToAutoLayout.Contains(element)) _transformsToAutoLayout.Add(element);
        _UpdateCommunityHubContent();
    }

    public void RemoveTransformToAutoLayout(RectTransform element)
    {
        _transformsToAutoLayout.Remove(element);
        _UpdateCommunityHubContent();
    }

    public List<Type> RequiredOnlineStatuses => [.. _requiredOnlineStatuses.Keys];
    public int RequiredOnlineStatusesCount => _requiredOnlineStatuses.Count;
    public RequiredOnlineStatus RequiredOnlineStatusForType(Type type) => _requiredOnlineStatuses[type];

    public void _RegisterRequiredOnlineStatus(Type type)
    {
        if (!type.IsSubclassOf(typeof(RequiredOnlineStatus))) throw new ArgumentException("Must be a subclass of RequiredOnlineStatus");
        QuorLogger.Debug(ModuleName, "Register Online Status: " + type.Name);
        _requiredOnlineStatuses.Add(type, (RequiredOnlineStatus)Activator.CreateInstance(type)!);
    }

    /// <summary>Brings about what a step needs, and tells whether it is there.</summary>
    public void RequireOnlineStatus(Type type, Action? onSuccess, Action? onFailure)
    {
        QuorLogger.Debug(ModuleName, "Require Online Status: " + type.Name);
        _requiredOnlineStatuses[type].MeetRequirements(onSuccess, onFailure);
    }

    /// <summary>Setting it starts and stops nothing.</summary>
    public List<CommunityHubContent> CommunityHubContents
    {
        get => [.. _communityHubContents];
        set
        {
            _communityHubContents = [.. value];
            _UpdateCommunityHubContent();
        }
    }

    public void AddContent(CommunityHubContent content)
    {
        if (_communityHubContents.Contains(content))
        {
            QuorLogger.Warning(ModuleName, () => "Content already displayed: " + content);
            return;
        }
        _communityHubContents.Add(content);
        content.Start();
        _UpdateCommunityHubContent();
    }

    public void RemoveContent(CommunityHubContent content)
    {
        if (!_communityHubContents.Contains(content))
        {
            QuorLogger.Warning(ModuleName, () => "Can't remove displayed content: " + content);
            return;
        }
        content.Stop();
        _communityHubContents.Remove(content);
        _UpdateCommunityHubContent();
    }

    public void RemoveAllContent()
    {
        foreach (CommunityHubContent content in _communityHubContents) content.Stop();
        _communityHubContents.Clear();
        _UpdateCommunityHubContent();
    }

    public void _UpdateCommunityHubContent() => CommunityHubLayout?.SetNeedsUpdateLayout();
}
