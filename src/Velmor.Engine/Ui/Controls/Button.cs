namespace Velmor.Engine;

public class Button : Selectable, IPointerClick
{
    Label? label;

    public UiEvent Click { get; } = new();

    /// <summary>The text on the button, if it has one.</summary>
    public Label Label
    {
        get => (label.Alive() ?? (label = Object.GetInChildren<Label>()))!;
        set => label = value;
    }

    /// <summary>Does what a click does: nothing unless the button is shown and interactable.</summary>
    public void Press()
    {
        if (IsUsable) Click.Raise();
    }

    public override void Submit() => Press();
    public virtual void OnPointerClick(PointerEvent e) => Press();
}
