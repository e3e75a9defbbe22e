namespace Velmor.Engine;

/// <summary>Colours by which a control's picture is multiplied.</summary>
public sealed record ControlTints(Color Normal, Color Hovered, Color Pressed, Color Selected, Color Disabled)
{
    /// <summary>Opacity of texts and pictures on a control that cannot be used.</summary>
    public float DisabledContent { get; init; } = 1;

    public static readonly ControlTints None = new(Color.White, Color.White, Color.White, Color.White, Color.White);
    public static readonly ControlTints Default = new(
        Color.White, Color.Hex("#F5F5F5"), Color.Hex("#C8C8C8"), Color.White, Color.Hex("#C8C8C880"));
}

/// <summary>Pictures that replace the normal one; where one is missing the normal one stays.</summary>
public sealed record ControlSprites(Sprite? Hovered = null, Sprite? Pressed = null, Sprite? Selected = null, Sprite? Disabled = null);

/// <summary>Base of all controls: knows whether it may be used and shows its state.</summary>
public class Selectable : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp
{
    Graphic? target;
    bool pressed;

    public bool Interactable { get; set; } = true;
    public ControlTints Tints { get; set; } = ControlTints.Default;
    public ControlSprites? Sprites { get; set; }

    /// <summary>The graphic that shows the state; by default the one on the same object.</summary>
    public Graphic? Target
    {
        get => (target ??= Object.Get<Graphic>()).Alive();
        set
        {
            if (target is { } old) Show(old, Color.White, null);
            target = value;
        }
    }

    public bool IsHovered { get; private set; }
    public bool IsPressed => pressed && IsHovered;
    public bool IsSelected => Ui.Selected == this;
    /// <summary>Being selected matters more than the pointer: typed letters go there.</summary>
    private protected virtual bool ShowsFocusFirst => false;

    /// <summary>Shown, interactable, and in no group that forbids it.</summary>
    public bool IsUsable => Interactable && IsActive && UiGroup.AllowsUse(Object);

    /// <summary>What the key for "do it" means for this control while it is selected.</summary>
    public virtual void Submit() { }

    protected internal virtual void OnSelected() { }
    protected internal virtual void OnDeselected() { }

    public virtual void OnPointerEnter(PointerEvent e) => IsHovered = true;
    public virtual void OnPointerExit(PointerEvent e) => IsHovered &= !e.FullyLeft;
    public virtual void OnPointerDown(PointerEvent e) => pressed |= e.Button == 0;
    public virtual void OnPointerUp(PointerEvent e) => pressed &= e.Button != 0;

    protected internal override void OnDisabled()
    {
        IsHovered = pressed = false;
        if (Ui.Selected == this) Ui.Selected = null;
    }

    /// <summary>Called before the control is drawn. Returns the opacity of what lies on it.</summary>
    /// <param name="allowed">what the groups around it say</param>
    internal float ShowState(bool allowed)
    {
        bool usable = Interactable && allowed;
        if (Target is { } graphic) ShowState(graphic, usable);
        return usable ? 1 : Tints.DisabledContent;
    }

    void ShowState(Graphic graphic, bool usable)
    {
        if (!usable) Show(graphic, Tints.Disabled, Sprites?.Disabled);
        else if (IsSelected && ShowsFocusFirst) Show(graphic, Tints.Selected, Sprites?.Selected);
        else if (IsPressed) Show(graphic, Tints.Pressed, Sprites?.Pressed);
        else if (IsHovered) Show(graphic, Tints.Hovered, Sprites?.Hovered);
        else if (IsSelected) Show(graphic, Tints.Selected, Sprites?.Selected);
        else Show(graphic, Tints.Normal, null);
    }

    static void Show(Graphic graphic, Color tint, Sprite? sprite)
    {
        graphic.StateTint = tint;
        if (graphic is Image image) image.StateSprite = sprite;
    }
}
