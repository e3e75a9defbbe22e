using PentrixNet.Foundation;

namespace PentrixNet.UserInterface;

/// <summary>Controls that are reached together without a pointer. It stands on the root of a screen or dialog.</summary>
public sealed class FocusableLayer : Component
{
    readonly List<Focusable> _focusables = [];

    // Set where the object is built.
    /// <summary>Nothing below this layer can be reached while it is shown.</summary>
    public bool modal = true;
    /// <summary>What the key for "back" does while nothing has the focus.</summary>
    public UiEvent? OnBackAction;

    public IReadOnlyList<Focusable> Focusables => _focusables;

    static UINavigationManager? Manager => CoreApplication.HasInstance ? CoreApplication.Instance!.UINavigationManager : null;

    public void RegisterFocusable(Focusable focusable) => _focusables.Add(focusable);
    public void UnRegisterFocusable(Focusable focusable) => _focusables.Remove(focusable);

    protected override void OnEnabled() => Manager?.RegisterFocusableLayer(this);

    protected override void OnDisabled()
    {
        if (!CoreApplication.IsQuitting) Manager?.UnRegisterFocusableLayer(this);
    }
}
