/*
 * Builds and runs a tab that carries a lying and a standing look, of which Setup leaves one
 * active. A press on the active toggle goes through OnToggleValueChanged into IsOn and from there
 * out as OnTabSelected, while code that sets IsOn changes the look and raises nothing. Setup has
 * to follow Make, since it picks the look, joins the toggle group and brings the icons that
 * _Update draws.
 */
using Velmor;

namespace PentrixNet.UserInterface;

/// <summary>One of the hub's tabs, with a look for bars that lie and one for bars that stand.</summary>
public sealed class Tab : Component
{
    public sealed record TabOutlet(SceneObject root, Image icon, Toggle toggle);

    /// <summary>Pressed again while it is on, it tells so once more: the hub may have been drawn in meanwhile.</summary>
    sealed class TabToggle : Toggle
    {
        public override void Submit() => Press();
        public override void OnPointerClick(PointerEvent e) => Press();

        /// <summary>
        /// Raises Changed by hand while the toggle is on and usable, so that such a press reports
        /// the tab again instead of switching it off.
        /// </summary>
        void Press()
        {
            if (IsOn && IsUsable) Changed.Raise(true);
            else base.Submit();
        }
    }

    // Set where the object is built.
    public TabOutlet _vertical = null!, _horizontal = null!;

    CommunityHubSkin.TabIcons? _icons;
    bool _isOn;

    public event Action<Tab>? OnTabSelected;

    public bool IsOn
    {
        get => _isOn;
        set
        {
            _isOn = value;
            _Update();
        }
    }

    TabOutlet InUse => _horizontal.root.ActiveSelf ? _horizontal : _vertical;

    public void Setup(CommunityHubSkin.TabIcons? icons, ToggleGroup toggleGroup, bool isHorizontal)
    {
        _icons = icons;
        _horizontal.root.SetActive(isHorizontal);
        _vertical.root.SetActive(!isHorizontal);
        // InUse already follows the SetActive calls above. Adding the difference gives the tab the
        // size of its look: made with size 40 and lying, it grows from 40 x 40 to 56 x 40.
        Rect.SizeDelta += InUse.root.Rect.Size - Rect.Size;
        InUse.toggle.Group = toggleGroup;
        _Update();
    }

    public void _Update()
    {
        TabOutlet outlet = InUse;
        outlet.icon.Sprite = _isOn && _icons?.spriteOn != null ? _icons.spriteOn : _icons?.spriteOff;
        // Without notice, or the toggle would call OnToggleValueChanged, which sets IsOn and lands
        // here again.
        outlet.toggle.SetWithoutNotify(_isOn);
    }

    public void OnToggleValueChanged(bool value)
    {
        IsOn = value;
        if (value) OnTabSelected?.Invoke(this);
    }

    internal static SceneObject Make(SceneObject parent, float size)
    {
        SceneObject root = new SceneObject("Tab", parent, ui: true).Place(new(0.5f), new(size));
        var tab = root.Add<Tab>();
        tab._horizontal = Outlet("Horizontal", new(size * 1.4f, size), new(0.5f, 0), new(size * 1.2f, 3), new(0, 1.5f));
        tab._vertical = Outlet("Vertical", new(size), new(0, 0.5f), new(3, size - 4), new(1.5f, 0));
        return root;

        TabOutlet Outlet(string name, Vector2 area, Vector2 side, Vector2 line, Vector2 at)
        {
            SceneObject outlet = Skin.Group(root, name).Place(new(0.5f), area);
            outlet.Add<Image>().Color = Color.Clear;
            var toggle = outlet.Add<TabToggle>();
            toggle.Mark = KitLook.Flat(outlet, "Line", KitLook.Brass).Place(side, line, at).Object;
            toggle.Changed.Bind(tab.OnToggleValueChanged);
            return new(outlet, KitLook.Sign(outlet, "Icon", size * 0.57f), toggle.Reachable());
        }
    }
}
