namespace Velmor.Engine;

/// <summary>A switch, alone or as one of a group.</summary>
public class Toggle : Selectable, IPointerClick
{
    bool isOn;
    ToggleGroup? group;
    SceneObject? mark;

    public UiEvent<bool> Changed { get; } = new();

    public bool IsOn { get => isOn; set => Set(value, notify: true); }

    /// <summary>Shown while the toggle is on.</summary>
    public SceneObject? Mark
    {
        get => mark;
        set
        {
            mark = value;
            mark?.SetActive(isOn);
        }
    }

    public ToggleGroup? Group
    {
        get => group.Alive();
        set
        {
            group?.Leave(this);
            group = value;
            group?.Join(this);
        }
    }

    public void SetWithoutNotify(bool value) => Set(value, notify: false);

    void Set(bool value, bool notify)
    {
        if (value == isOn || !value && MustStayOn) return;
        isOn = value;
        // The old one reports before the new one: listeners that clear a choice must not clear the new one.
        if (value) Group?.TurnOthersOff(this, notify);
        ShowMark();
        if (notify && isOn == value) Changed.Raise(value);
    }

    // Code may prepare a hidden group as it likes.
    bool MustStayOn => IsActive && Group is { AllowAllOff: false, IsActive: true } all && !all.Toggles.Any(other => other != this && other.IsOn);

    protected virtual void ShowMark() => mark?.SetActive(isOn);

    void Flip()
    {
        if (IsUsable) IsOn = !isOn;
    }

    public override void Submit() => Flip();
    public virtual void OnPointerClick(PointerEvent e) => Flip();

    protected internal override void OnDestroyed() => group?.Leave(this);
}

/// <summary>Keeps at most one of its toggles on.</summary>
public sealed class ToggleGroup : Component
{
    readonly List<Toggle> toggles = [];

    public bool AllowAllOff { get; set; }
    public IReadOnlyList<Toggle> Toggles => toggles;
    /// <summary>The toggle that is on.</summary>
    public Toggle? Active => toggles.Find(static toggle => toggle.IsOn);

    internal void Join(Toggle toggle)
    {
        toggles.Add(toggle);
        if (toggle.IsOn) TurnOthersOff(toggle, notify: false);
    }

    internal void Leave(Toggle toggle) => toggles.Remove(toggle);

    internal void TurnOthersOff(Toggle one, bool notify)
    {
        foreach (Toggle other in toggles.ToArray())
        {
            if (other == one || !other.IsOn) continue;
            if (notify) other.IsOn = false;
            else other.SetWithoutNotify(false);
        }
    }
}
