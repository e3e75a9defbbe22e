using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>The tabs, their bar, and the button that draws them in and out.</summary>
public sealed partial class CommunityHubLayout
{
    SceneObject? _expandCollapseButtonRoot, _tabBarRoot;
    ExpandCollapseButton? _expandCollapseButton;
    TabBar? _tabBar;
    TabBar.TabAlignment _tabBarAlignment;

    void MakeControls()
    {
        _CreateExpandCollapseButton();
        _CreateTabBar();
    }

    void _CreateExpandCollapseButton()
    {
        if (_expandCollapseButton != null) return;
        (_expandCollapseButtonRoot, _expandCollapseButton) = MakeControl<ExpandCollapseButton>(HubSkin.expandCollapseButton, "expand/collapse button");
        if (_expandCollapseButton == null) return;
        _expandCollapseButton.IsCollapsed = _collapsed;
        _expandCollapseButton.onExpandCollapseButtonClicked += _OnExpandCollapseButtonClicked;
    }

    void _CreateTabBar()
    {
        if (_tabBar != null) return;
        (_tabBarRoot, _tabBar) = MakeControl<TabBar>(HubSkin.tabBar, "tab bar");
        if (_tabBar == null) return;
        if (_tabBarAlignment == TabBar.TabAlignment.Unknown) _tabBarAlignment = _tabBar.Alignment;
        else _tabBar.Alignment = _tabBarAlignment;
        _tabBar.OnTabBarDidSelectItem += _OnTabBarDidSelectItem;
    }

    (SceneObject?, T?) MakeControl<T>(CommunityHubSkin.PerDisplayModeTemplate templates, string name) where T : Component
    {
        SceneObject? root = templates.For(_displayMode)?.Make(container.Object);
        if (root?.Get<T>() is { } control) return (root, control);
        QuorLogger.Debug("CommunityHubLayout", $"Incomplete {name} template");
        root?.Destroy();
        return default;
    }

    void _DestroyControls()
    {
        _expandCollapseButtonRoot?.Destroy();
        _tabBarRoot?.Destroy();
        _expandCollapseButtonRoot = null;
        _expandCollapseButton = null;
        _tabBarRoot = null;
        _tabBar = null;
    }

    void _OnExpandCollapseButtonClicked() => IsCollapsed = !_collapsed;

    void _OnTabBarDidSelectItem(int tag)
    {
        List<CommunityHubContent> contents = _ContentsWithLayout(CommunityHubContent.Layout.Tab);
        if (tag >= contents.Count)
        {
            IsCollapsed = !_collapsed;
            return;
        }
        Select(contents[tag], contents);
        if (_collapsed) IsCollapsed = false;
    }

    void _UpdateTabsLayout()
    {
        List<CommunityHubContent> contents = _ContentsWithLayout(CommunityHubContent.Layout.Tab);
        if (_tabBar == null || _tabBarRoot == null) return;
        if (contents.Count == 0)
        {
            _selectedContentInTabs = null;
            _tabBar.TabBarItems = [];
            _tabBarRoot.SetActive(false);
            return;
        }
        bool hasBar = contents.Count >= (IsSmall ? 1 : 2) && (!_collapsed || _DisplayTabBarWhileCollapsed);
        _tabBarRoot.SetActive(hasBar);
        if (hasBar) _tabBar.Anchor = (IsSmall, IsHorizontal, _collapsed) switch
        {
            (true, true, false) => TabBar.TabBarAnchor.Right,
            (true, true, true) => TabBar.TabBarAnchor.Left,
            (true, false, false) => TabBar.TabBarAnchor.Top,
            (true, false, true) => TabBar.TabBarAnchor.Bottom,
            (false, true, _) => TabBar.TabBarAnchor.Top,
            _ => TabBar.TabBarAnchor.Right,
        };
        _tabBar.TabBarItems = MakeItems(_tabBar, contents);
        CommunityHubContent chosen = _selectedContentInTabs != null && contents.Contains(_selectedContentInTabs) ? _selectedContentInTabs : contents[0];
        Select(chosen, contents);
        _tabBar.SelectedItemTag = contents.IndexOf(chosen);

        (_layoutContext.tabsAnchorMin, _layoutContext.tabsAnchorMax) = TabArea();
        PlaceTabs(contents, hasBar ? _tabBar : null);
    }

    List<TabBarItem> MakeItems(TabBar bar, List<CommunityHubContent> contents)
    {
        var items = new List<TabBarItem>();
        if (IsSmall && !_collapsed)
            AddItem(contents.Count + 1, new(IsHorizontal ? HubSkin.collapseButtonInVerticalTabBarIcon : HubSkin.collapseButtonInHorizontalTabBarIcon, null));
        for (int i = 0; i < contents.Count; i++) AddItem(i, contents[i].TabIcons);
        return items;

        void AddItem(int tag, CommunityHubSkin.TabIcons? icons)
        {
            SceneObject? root = HubSkin.tab.For(_displayMode)?.Make(bar.TabContainer.Object);
            if (root?.Get<Tab>() is not { } tab)
            {
                root?.Destroy();
                return;
            }
            tab.Setup(icons, bar.toggleGroup, bar.IsHorizontal);
            tab.OnTabSelected += bar.OnTabSelected;
            items.Add(new(tag, tab, root.Rect));
        }
    }

    /// <summary>Drawn in, it lies beyond the edge of the screen, but for the strip of its bar.</summary>
    (Vector2 Min, Vector2 Max) TabArea()
    {
        float start = (IsSmall, _collapsed) switch
        {
            (true, false) => 0,
            (true, true) => _DisplayTabBarWhileCollapsed ? ShareBesideBar : 1,
            (false, true) when _IsCollapsible => 1,
            _ => 0.75f,
        };
        float end = start + (IsSmall ? 1 : 0.25f);
        return IsHorizontal ? (new(start, 0), new(end, 1)) : (new(0, start), new(1, end));
    }

    void PlaceTabs(List<CommunityHubContent> contents, TabBar? bar)
    {
        (Vector2 min, Vector2 max) = (_layoutContext.tabsAnchorMin, _layoutContext.tabsAnchorMax);
        float left = 0, bottom = 0, right = 0, top = IsSmall && !_collapsed ? 0 : -_layoutContext.headersHeight;
        if (bar != null)
        {
            float thickness = bar.Thickness;
            switch (bar.Anchor)
            {
                case TabBar.TabBarAnchor.Top:
                    PlaceBar(new(min.X, max.Y), max, new(0, top - thickness), new(0, top));
                    top -= thickness;
                    break;
                case TabBar.TabBarAnchor.Bottom:
                    PlaceBar(min, new(max.X, min.Y), default, new(0, thickness));
                    bottom = thickness;
                    break;
                case TabBar.TabBarAnchor.Left:
                    PlaceBar(min, new(min.X, max.Y), default, new(thickness, top));
                    left = thickness;
                    break;
                default:
                    PlaceBar(new(max.X, min.Y), max, new(-thickness, 0), new(0, top));
                    right = -thickness;
                    break;
            }
        }
        foreach (CommunityHubContent content in contents)
            if (content.DisplayedContent is { } shown) Place(shown, min, max, new(left, bottom), new(right, top));

        void PlaceBar(Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax) =>
            Place(_tabBarRoot!.Rect, anchorMin, anchorMax, offsetMin, offsetMax);
    }

    static void Place(RectTransform rect, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax) =>
        (rect.AnchorMin, rect.AnchorMax, rect.OffsetMin, rect.OffsetMax) = (anchorMin, anchorMax, offsetMin, offsetMax);

    /// <summary>It comes to the front, only the bar stands before it.</summary>
    void Select(CommunityHubContent chosen, List<CommunityHubContent> contents)
    {
        _selectedContentInTabs = chosen;
        chosen.DisplayedContent?.SetAsLastSibling();
        _tabBarRoot?.Transform.SetAsLastSibling();
        foreach (CommunityHubContent content in contents)
        {
            if (content.DisplayedContent is not { } shown) continue;
            if (content == chosen) shown.Object.SetActive(true);
            else if (content.BackgroundActivity == CommunityHubContent.ActivityType.Inactive) shown.Object.SetActive(false);
        }
    }
}
