using PentrixNet.Foundation;
using PentrixNet.Utils;
using Velmor;
using DisplayMode = PentrixNet.Foundation.Preferences.DisplayMode;

namespace PentrixNet.UserInterface;

/// <summary>
/// Where the hub's contents stand. On phones the tabs take the whole screen or are drawn in; on larger screens they have a panel at
/// one side, which can be drawn in only when the screen is nearly square.
/// </summary>
public sealed partial class CommunityHubLayout : Component
{
    /// <summary>What one pass has found so far. Anchors are shares of the container.</summary>
    sealed class LayoutContext
    {
        public Vector2 safeAreaAnchorMin, safeAreaAnchorMax = Vector2.One;
        public float headersHeight, expandCollapseButtonWidth;
        public Vector2 tabsAnchorMin, tabsAnchorMax = Vector2.One;
    }

    const float kEpsilon = 0.01f;
    const float regularAspectRatioLimitHorizontal = 16 / 11f, regularAspectRatioLimitVertical = 11 / 16f;
    const float compactAspectRatioLimitHorizontal = 4 / 3f, compactAspectRatioLimitVertical = 3 / 4f;

    readonly Dictionary<SceneObject, CommunityHubContent> _transformToContent = [];
    LayoutContext _layoutContext = new();
    bool _needsUpdate, _collapsed;
    float _aspect;
    DisplayMode _displayMode;
    Vector2 _containerSize;
    CommunityHubContent? _selectedContentInTabs;

    // Set where the object is built.
    internal CommunityHub hub = null!;
    public RectTransform container = null!;
    /// <summary>Lies behind the tabs and what stands above them.</summary>
    public RectTransform? ground;

    public Vector2 SafeAreaAnchorMin => _layoutContext.safeAreaAnchorMin;
    public Vector2 SafeAreaAnchorMax => _layoutContext.safeAreaAnchorMax;

    public bool IsCollapsed
    {
        get => _collapsed;
        set
        {
            (_collapsed, _needsUpdate) = (value, true);
            if (_expandCollapseButton != null) _expandCollapseButton.IsCollapsed = value;
        }
    }

    public TabBar.TabAlignment TabBarAlignment
    {
        get => _tabBarAlignment;
        set
        {
            _tabBarAlignment = value;
            if (_tabBar != null) _tabBar.Alignment = value;
        }
    }

    static Preferences Prefs => CoreApplication.Instance!.Preferences;
    static CommunityHubSkin HubSkin => CoreApplication.Instance!.CommunityHubLauncher!.communityHubSkin!;
    static bool IsHorizontal => Prefs.InterfaceOrientation != Preferences.Orientation.Vertical;
    bool IsSmall => _displayMode == DisplayMode.Small;

    /// <summary>What is left of the container's width, or of its height, beside the tab bar.</summary>
    float ShareBesideBar => 1 - (_tabBar?.Thickness ?? 0) / MathF.Max(IsHorizontal ? container.Width : container.Height, 1);

    bool _IsCollapsible =>
        IsSmall || _aspect > regularAspectRatioLimitVertical + kEpsilon && _aspect < regularAspectRatioLimitHorizontal - kEpsilon;

    /// <summary>Only where the screen stays wide or tall without the bar's strip.</summary>
    bool _DisplayTabBarWhileCollapsed => IsSmall && StaysLong(_aspect);

    bool StaysLong(float aspect) =>
        IsHorizontal ? ShareBesideBar * aspect > compactAspectRatioLimitHorizontal : aspect / ShareBesideBar < compactAspectRatioLimitVertical;

    List<CommunityHubContent> _ContentsWithLayout(CommunityHubContent.Layout layout) =>
        hub.CommunityHubContents.FindAll(content => content.DisplayedLayout == layout);

    protected override void OnEnabled()
    {
        (_displayMode, _aspect) = (Prefs.InterfaceDisplayMode, Prefs.Aspect);
        MakeControls();
        IsCollapsed = _IsCollapsible;
        Prefs.InterfaceOrientationDidChange += SetNeedsUpdateLayout;
        Prefs.InterfaceDisplayModeDidChange += SetNeedsUpdateLayout;
    }

    protected override void OnDisabled()
    {
        if (CoreApplication.IsQuitting) return;
        Prefs.InterfaceOrientationDidChange -= SetNeedsUpdateLayout;
        Prefs.InterfaceDisplayModeDidChange -= SetNeedsUpdateLayout;
        // The game gets the whole screen back.
        _layoutContext = new();
        GiveRoomToGame();
    }

    protected override void OnFrame()
    {
        UpdateLayout(false);
        _tabBar?.UpdateTabs();
    }

    public void SetNeedsUpdateLayout() => _needsUpdate = true;

    public void UpdateLayout(bool force)
    {
        DisplayMode mode = Prefs.InterfaceDisplayMode;
        bool isNewMode = mode != _displayMode;
        if (isNewMode)
        {
            _displayMode = mode;
            _DestroyControls();
            MakeControls();
        }
        TakeAspect(Prefs.Aspect);
        if (!force && !_needsUpdate) return;

        if (!_IsCollapsible) IsCollapsed = false;
        // A pass is repeated until the container has its final size.
        if (MathUtils.Approximately(container.Size, _containerSize, 1)) _needsUpdate = false;
        _containerSize = container.Size;
        _layoutContext = new();
        _UpdateContentParenthood(isNewMode);
        _UpdateContainerLayout();
        if (IsHorizontal) _UpdateHeadersLayout();
        _UpdateTabsLayout();
        _UpdateExpandCollapseButtonLayout();
        if (!IsHorizontal) _UpdateHeadersLayout();
        if (ground != null)
        {
            ground.Object.SetActive(_selectedContentInTabs != null);
            Place(ground, _layoutContext.tabsAnchorMin, _layoutContext.tabsAnchorMax, default, default);
        }
        GiveRoomToGame();
    }

    void GiveRoomToGame()
    {
        foreach (RectTransform element in hub.TransformsToAutoLayout)
            if (!element.IsDestroyed) (element.AnchorMin, element.AnchorMax) = (SafeAreaAnchorMin, SafeAreaAnchorMax);
        hub.CallLayoutDidChangeEvent();
    }

    /// <summary>Small changes of the window's shape matter only when they cross a limit.</summary>
    void TakeAspect(float aspect)
    {
        if (MathUtils.Approximately(aspect, _aspect, kEpsilon)) return;
        bool crosses = IsSmall
            ? StaysLong(aspect) != StaysLong(_aspect)
            : aspect < regularAspectRatioLimitHorizontal - kEpsilon != _aspect < regularAspectRatioLimitHorizontal - kEpsilon
                || aspect > regularAspectRatioLimitVertical + kEpsilon != _aspect > regularAspectRatioLimitVertical + kEpsilon;
        _needsUpdate |= crosses;
        _aspect = aspect;
    }

    void _UpdateContentParenthood(bool forceReload)
    {
        List<CommunityHubContent> contents = hub.CommunityHubContents;
        foreach (Transform child in container.Children.ToArray())
        {
            if (child.Object == _expandCollapseButtonRoot || child.Object == _tabBarRoot) continue;
            if (!forceReload && contents.Exists(content => content.DisplayedContent == child)) continue;
            if (_transformToContent.Remove(child.Object, out CommunityHubContent? content)) content.DisposeDisplayedContent();
            if (!child.IsDestroyed) child.Object.Destroy();
        }
        foreach (CommunityHubContent content in contents)
        {
            content.LoadDisplayedContent(_displayMode);
            if (content.DisplayedContent is not { } shown || shown.Parent == container) continue;
            shown.SetParent(container, keepWorld: false);
            _transformToContent[shown.Object] = content;
        }
    }

    /// <summary>How much of the screen the game keeps.</summary>
    void _UpdateContainerLayout()
    {
        foreach (CommunityHubContent header in _ContentsWithLayout(CommunityHubContent.Layout.Header))
            if (header.DisplayedContent is { } shown) shown.SiblingIndex = 0;
        if (_ContentsWithLayout(CommunityHubContent.Layout.Tab).Count == 0) return;
        float share = IsSmall ? _DisplayTabBarWhileCollapsed ? ShareBesideBar : 1 : _IsCollapsible ? 1 : 0.75f;
        _layoutContext.safeAreaAnchorMax = IsHorizontal ? new(share, 1) : new(1, share);
    }

    void _UpdateHeadersLayout()
    {
        bool hangsBelowTabs = !IsHorizontal && _ContentsWithLayout(CommunityHubContent.Layout.Tab).Count > 0 && (IsSmall || !_IsCollapsible || !_collapsed);
        Vector2 anchor = new(1, hangsBelowTabs ? _layoutContext.tabsAnchorMin.Y : 1);
        float y = 0;
        foreach (CommunityHubContent header in _ContentsWithLayout(CommunityHubContent.Layout.Header))
        {
            if (header.DisplayedContent is not { } shown) continue;
            (shown.AnchorMin, shown.AnchorMax, shown.AnchoredPosition) = (anchor, anchor, new(-_layoutContext.expandCollapseButtonWidth, y));
            y -= shown.Height;
        }
        _layoutContext.headersHeight = -y;
    }

    void _UpdateExpandCollapseButtonLayout()
    {
        if (_expandCollapseButtonRoot is not { } root) return;
        bool isShown = _ContentsWithLayout(CommunityHubContent.Layout.Tab).Count > 0
            && _IsCollapsible && !(IsSmall && (!_collapsed || _DisplayTabBarWhileCollapsed));
        root.SetActive(isShown);
        if (!isShown) return;
        RectTransform rect = root.Rect;
        rect.AnchorMin = rect.AnchorMax = IsHorizontal
            ? new(_layoutContext.tabsAnchorMin.X, _layoutContext.tabsAnchorMax.Y)
            : new(_layoutContext.tabsAnchorMax.X, _layoutContext.tabsAnchorMin.Y);
        (rect.Pivot, rect.AnchoredPosition) = (Vector2.One, new(0, -_layoutContext.headersHeight));
        _layoutContext.expandCollapseButtonWidth = rect.Width;
    }

    internal static CommunityHubLayout Make(SceneObject parent, CommunityHub hub)
    {
        var root = new SceneObject("CommunityHubLayout", parent, ui: true);
        root.Add<Canvas>().Order = CanvasOrder.Popup;
        root.Add<HubScale>();
        root.Add<FocusableLayer>().modal = false;
        var layout = root.Add<CommunityHubLayout>();
        (layout.hub, layout.ground, layout.container) = (hub, KitLook.Flat(root, "Ground", KitLook.Ground).Rect, Skin.Group(root, "Container").Rect);
        return layout;
    }
}

/// <summary>Makes everything larger where it is pressed with fingers.</summary>
sealed class HubScale : Component
{
    static readonly Vector2 sheet = new(960, 540), uprightSheet = new(540, 960), phoneSheet = new(400);

    protected override void OnEnabled() => Fit();
    protected override void OnFrame() => Fit();

    void Fit()
    {
        Preferences prefs = CoreApplication.Instance!.Preferences;
        Vector2 wanted = prefs.InterfaceDisplayMode == DisplayMode.Small ? phoneSheet
            : prefs.InterfaceOrientation == Preferences.Orientation.Vertical ? uprightSheet
            : sheet;
        var canvas = Object.Get<Canvas>()!;
        if (canvas.ReferenceSize != wanted) canvas.ReferenceSize = wanted;
    }
}
