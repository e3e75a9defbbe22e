/*
 * Shows one of four arrows on a button, chosen by the interface orientation and by whether the hub
 * is collapsed. Changes to either only raise a flag, and OnLateFrame turns the flag into a single
 * redraw. A click does not flip the state here: it raises onExpandCollapseButtonClicked, and the
 * listener has to set IsCollapsed for the arrow to change.
 */
using PentrixNet.Foundation;
using Velmor;

namespace PentrixNet.UserInterface;

/// <summary>Draws the hub in and out.</summary>
public sealed class ExpandCollapseButton : Component
{
    const float Size = 44;

    bool _collapsed, _needsUpdate;

    // Set where the object is built.
    public Button button = null!;
    public Image expandHorizontal = null!, collapseHorizontal = null!, expandVertical = null!, collpaseVertical = null!;

    public event Action? onExpandCollapseButtonClicked;

    public bool IsCollapsed
    {
        get => _collapsed;
        set
        {
            // Setting the same value again costs no redraw.
            if (value == _collapsed) return;
            (_collapsed, _needsUpdate) = (value, true);
        }
    }

    /// <summary>
    /// Null while there is no application instance; callers must allow for that.
    /// </summary>
    static Preferences? Prefs => CoreApplication.Instance?.Preferences;

    protected override void OnEnabled()
    {
        // The orientation may have changed while this was disabled and not subscribed, so the
        // arrows are chosen afresh.
        SetNeedsUpdate();
        if (Prefs is { } prefs) prefs.InterfaceOrientationDidChange += SetNeedsUpdate;
    }

    protected override void OnDisabled()
    {
        // During quitting, or once the instance is gone, there are no preferences left to
        // unsubscribe from.
        if (!CoreApplication.IsQuitting && CoreApplication.HasInstance) Prefs!.InterfaceOrientationDidChange -= SetNeedsUpdate;
    }

    void SetNeedsUpdate() => _needsUpdate = true;

    protected override void OnLateFrame()
    {
        if (!_needsUpdate) return;
        _needsUpdate = false;
        // Without preferences the comparison of null with Vertical is true, so horizontal is the
        // fallback.
        bool isHorizontal = Prefs?.InterfaceOrientation != Preferences.Orientation.Vertical;
        // These four conditions exclude one another, so exactly one arrow is on: vertical and
        // collapsed, for example, leaves only expandVertical.
        expandHorizontal.Object.SetActive(isHorizontal && _collapsed);
        collapseHorizontal.Object.SetActive(isHorizontal && !_collapsed);
        expandVertical.Object.SetActive(!isHorizontal && _collapsed);
        collpaseVertical.Object.SetActive(!isHorizontal && !_collapsed);
    }

    public void OnButtonClicked() => onExpandCollapseButtonClicked?.Invoke();

    internal static SceneObject Make(SceneObject parent)
    {
        SceneObject target = new SceneObject("ExpandCollapse", parent, ui: true).Place(new(0.5f), new(Size));
        var made = target.Add<ExpandCollapseButton>();
        made.button = KitLook.Push(target, "Button", "", AlertController.ButtonStyle.Cancel);
        made.button.Click.Bind(made.OnButtonClicked);
        (made.expandHorizontal, made.collapseHorizontal) = (Arrow("ArrowLeft"), Arrow("ArrowRight"));
        (made.expandVertical, made.collpaseVertical) = (Arrow("ArrowDown"), Arrow("ArrowUp"));
        return target;

        Image Arrow(string sign) => KitLook.Sign(target, sign, 24);
    }
}
