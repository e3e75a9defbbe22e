namespace Velmor.Engine;

public enum InputKind { Text, Password, WholeNumber }

/// <summary>A text that people type.</summary>
public partial class InputField : Selectable
{
    string text = "";

    public UiEvent<string> Changed { get; } = new();
    public UiEvent<string> EndEdit { get; } = new();

    public string Text { get => text; set => Set(value, notify: true); }

    /// <summary>Shows the text; its object is the part that moves when the text is longer than the field.</summary>
    public Label Shown { get; set; } = null!;
    /// <summary>Seen while there is no text.</summary>
    public Label Placeholder { get; set; } = null!;

    public InputKind Kind { get; set; }
    /// <summary>0 for no limit.</summary>
    public int MaxLength { get; set; }
    public bool MultiLine { get; set; }
    public bool ReadOnly { get; set; }
    /// <summary>Return changes nothing: for lines that are sent and written on.</summary>
    public bool KeepFocusOnReturn { get; set; }

    public bool IsFocused { get; private set; }

    public void SetWithoutNotify(string value) => Set(value, notify: false);

    public void Activate() => Ui.Selected = this;

    public void Deactivate()
    {
        if (Ui.Selected == this) Ui.Selected = null;
    }

    void Set(string? wanted, bool notify)
    {
        wanted ??= "";
        if (wanted == text) return;
        text = wanted;
        if (notify) Changed.Raise(text);
    }

    internal void TakeKeys() { }

    protected internal override void OnSelected() => IsFocused = true;

    protected internal override void OnDeselected()
    {
        IsFocused = false;
        EndEdit.Raise(text);
    }
}
