/*
 * Holds a list of tabs, lays them along a lying or standing strip and reports which one the user
 * picks. The setters for items, anchor and alignment just raise _needsUpdate; UpdateTabs then
 * drops old tabs, moves the listed ones into the container in use and has Place scale and line
 * them up. Selection runs two ways: SelectedItemTag pushes a choice into the tabs silently, and a
 * press comes back through OnTabSelected and leaves as OnTabBarDidSelectItem.
 */
using Velmor;

namespace PentrixNet.UserInterface;

/// <summary>What the bar knows of one of its tabs.</summary>
public readonly record struct TabBarItem(int tag, Tab tab, RectTransform transform);

/// <summary>A strip of tabs at one side of the hub.</summary>
public sealed class TabBar : Component
{
    public enum TabBarAnchor { Unknown, Top, Bottom, Left, Right }

    /// <summary>
    /// Distributed has the four side bits set (1 + 2 + 4 + 8 = 15), so Place finds both the start
    /// and the end flag in it, whichever way the bar runs.
    /// </summary>
    [Flags]
    public enum TabAlignment { Unknown = 0, Left = 1, Right = 2, Top = 4, Bottom = 8, Distributed = 15 }

    internal const float Thin = 42, ForFingers = 48;

    List<TabBarItem> _tabBarItems = [];
    int _selectedItemTag = -1;
    TabBarAnchor _anchor;
    TabAlignment _alignment = TabAlignment.Distributed;
    bool _needsUpdate;

    // Set where the object is built.
    public ToggleGroup toggleGroup = null!;
    public RectTransform _horizontalBackground = null!, _verticalBackground = null!, _horizontalTabContainer = null!, _verticalTabContainer = null!;

    /// <summary>The user chose the tab with this tag.</summary>
    public event Action<int>? OnTabBarDidSelectItem;

    /// <summary>
    /// Unknown counts as vertical, so a bar whose anchor was not set yet uses the standing strip.
    /// </summary>
    public bool IsHorizontal => _anchor is TabBarAnchor.Top or TabBarAnchor.Bottom;
    public RectTransform Background => IsHorizontal ? _horizontalBackground : _verticalBackground;
    public RectTransform TabContainer => IsHorizontal ? _horizontalTabContainer : _verticalTabContainer;
    public float Thickness => IsHorizontal ? _horizontalBackground.Height : _verticalBackground.Width;

    public List<TabBarItem> TabBarItems
    {
        get => _tabBarItems;
        set
        {
            // Compares the reference, not the contents: adding to the list that is already held
            // lays nothing out. A new list also forgets the selection, so the tag has to be set
            // after the items.
            if (ReferenceEquals(value, _tabBarItems)) return;
            (_tabBarItems, _selectedItemTag, _needsUpdate) = (value, -1, true);
        }
    }

    public int SelectedItemTag
    {
        get => _selectedItemTag;
        set
        {
            // Raises no event. A tag that no item carries, such as -1, switches the tabs off.
            _selectedItemTag = value;
            foreach (TabBarItem item in _tabBarItems) item.tab.IsOn = item.tag == value;
        }
    }

    public TabBarAnchor Anchor { get => _anchor; set => Set(ref _anchor, value); }
    public TabAlignment Alignment { get => _alignment; set => Set(ref _alignment, value); }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        (field, _needsUpdate) = (value, true);
    }

    public void OnTabSelected(Tab tab)
    {
        // Writes the field and not the property, because the pressed tab has already switched
        // itself on.
        _selectedItemTag = _tabBarItems.Find(item => item.tab == tab).tag;
        OnTabBarDidSelectItem?.Invoke(_selectedItemTag);
    }

    /// <summary>Once a frame.</summary>
    public void UpdateTabs()
    {
        if (!_needsUpdate) return;
        // Looks through both containers, as a change of anchor leaves tabs in the one no longer
        // used. The children are copied first, so that destroying them cannot disturb the loop.
        foreach (RectTransform container in (RectTransform[])[_horizontalTabContainer, _verticalTabContainer])
            foreach (Transform child in container.Children.ToArray())
                if (!_tabBarItems.Exists(item => item.transform == child)) child.Object.Destroy();
        foreach (TabBarItem item in _tabBarItems)
        {
            if (item.transform.Parent == TabContainer) continue;
            // A tab that moves from one container to the other is subscribed already; taking the
            // handler off first keeps it from being called twice for a press.
            item.tab.OnTabSelected -= OnTabSelected;
            item.tab.OnTabSelected += OnTabSelected;
            item.transform.SetParent(TabContainer, keepWorld: false);
        }
        // Leaves _needsUpdate set while the bar is inactive, so the placing is made up for once it
        // is active.
        if (!IsActive) return;
        _needsUpdate = false;
        _horizontalBackground.Object.SetActive(IsHorizontal);
        _verticalBackground.Object.SetActive(!IsHorizontal);
        Place();
    }

    void Place()
    {
        float offset = 0;
        for (int i = 0; i < _tabBarItems.Count; i++)
        {
            RectTransform rect = _tabBarItems[i].transform;
            // Scales the tab until it is as thick as the bar; the floor of 1 avoids dividing by
            // zero. A lying tab of 56 x 40 in a bar of 48 gets 1.2 and a length of 67.2.
            float scale = Thickness / MathF.Max(IsHorizontal ? rect.Height : rect.Width, 1);
            rect.LocalScale = new Vector3(scale);
            float length = scale * (IsHorizontal ? rect.Width : rect.Height), share = (i + 1f) / (_tabBarItems.Count + 1);
            // Both ends at once mean that the tabs are spread.
            (TabAlignment start, TabAlignment end) = IsHorizontal ? (TabAlignment.Left, TabAlignment.Right) : (TabAlignment.Top, TabAlignment.Bottom);
            bool fromStart = _alignment.HasFlag(start), fromEnd = _alignment.HasFlag(end);
            // With both flags or neither, tabs sit at even shares of the bar: three lying ones at
            // 0.25, 0.5 and 0.75. Otherwise they share one corner, which is also their pivot, and
            // offset moves them apart.
            Vector2 corner = fromStart == fromEnd ? IsHorizontal ? new(share, 0.5f) : new(0.5f, share)
                : IsHorizontal ? new(fromStart ? 0 : 1, 0) : new(1, fromStart ? 1 : 0);
            rect.AnchorMin = rect.AnchorMax = corner;
            rect.Pivot = fromStart == fromEnd ? new(0.5f) : corner;
            rect.AnchoredPosition = fromStart == fromEnd ? Vector2.Zero : IsHorizontal ? new(offset, 0) : new(0, offset);
            // Y grows upwards, so tabs run in the positive direction from Left and Bottom and in
            // the negative one from Right and Top. Lengths of 67.2 from Right give 0, -67.2 and
            // -134.4.
            offset += fromStart == IsHorizontal ? length : -length;
        }
    }

    internal static SceneObject Make(SceneObject parent, float thickness)
    {
        SceneObject root = new SceneObject("TabBar", parent, ui: true).Fill();
        var bar = root.Add<TabBar>();
        bar.toggleGroup = root.Add<ToggleGroup>();
        // The lying strip spans the upper edge and hangs down by the thickness; the standing one
        // spans the left edge and reaches right by it. Thickness later reads these sizes back.
        SceneObject horizontal = Strip("Horizontal", new(0, 1), Vector2.One, new(0, -thickness), default);
        SceneObject vertical = Strip("Vertical", default, new(0, 1), default, new(thickness, 0));
        Image foot = KitLook.Flat(horizontal, "Foot", KitLook.Edge), side = KitLook.Flat(vertical, "Side", KitLook.Edge);
        foot.Rect.AnchorMin = default;
        foot.Rect.AnchorMax = new(1, 0);
        foot.Rect.OffsetMin = default;
        foot.Rect.OffsetMax = new(0, 1);
        side.Rect.AnchorMin = default;
        side.Rect.AnchorMax = new(0, 1);
        side.Rect.OffsetMin = default;
        side.Rect.OffsetMax = new(1, 0);
        (bar._horizontalBackground, bar._verticalBackground) = (horizontal.Rect, vertical.Rect);
        (bar._horizontalTabContainer, bar._verticalTabContainer) = (Skin.Group(horizontal, "Tabs").Rect, Skin.Group(vertical, "Tabs").Rect);
        return root;

        SceneObject Strip(string name, Vector2 anchorMin, Vector2 anchorMax, Vector2 offsetMin, Vector2 offsetMax)
        {
            SceneObject strip = Skin.Group(root, name);
            strip.Add<Image>().Color = KitLook.Ground;
            strip.Rect.AnchorMin = anchorMin;
            strip.Rect.AnchorMax = anchorMax;
            strip.Rect.OffsetMin = offsetMin;
            strip.Rect.OffsetMax = offsetMax;
            return strip;
        }
    }
}
