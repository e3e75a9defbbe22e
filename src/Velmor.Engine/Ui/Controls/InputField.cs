namespace Velmor.Engine;

/// <summary>An address, of mail or of a server, has no wide letters, which Japanese input methods write.</summary>
public enum InputKind { Text, Password, WholeNumber, Address }

/// <summary>A text that people type. Return, Escape or a press elsewhere end the editing.</summary>
public partial class InputField : Selectable, IDrag
{
    const char Bullet = '•';

    string text = "";

    public UiEvent<string> Changed { get; } = new();
    /// <summary>Raised while the key that ended the editing still counts as going down.</summary>
    public UiEvent<string> EndEdit { get; } = new();

    public string Text { get => text; set => Set(value, notify: true); }

    /// <summary>Shows the text; it moves when the text is longer than the field.</summary>
    public Label Shown
    {
        get;
        set
        {
            field = value;
            ShowText();
        }
    } = null!;

    /// <summary>Seen while there is no text.</summary>
    public Label Placeholder
    {
        get;
        set
        {
            field = value;
            ShowText();
        }
    } = null!;

    public InputKind Kind
    {
        get;
        set
        {
            field = value;
            ShowText();
        }
    }

    /// <summary>The player wants to read his password. It stays one.</summary>
    public bool ShowsPassword
    {
        get;
        set
        {
            field = value;
            ShowText();
        }
    }

    bool IsHidden => Kind == InputKind.Password && !ShowsPassword;

    /// <summary>0 for no limit.</summary>
    public int MaxLength { get; set; }
    public bool MultiLine { get; set; }
    /// <summary>The text can be selected and copied, but not changed.</summary>
    public bool ReadOnly { get; set; }
    /// <summary>Return changes nothing: for lines that are sent and written on.</summary>
    public bool KeepFocusOnReturn { get; set; }

    public bool IsFocused { get; private set; }
    private protected override bool ShowsFocusFirst => true;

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
        (cursor, anchor) = (Math.Min(cursor, text.Length), Math.Min(anchor, text.Length));
        ShowText();
        if (notify) Changed.Raise(text);
    }

    void ShowText()
    {
        string seen = text.Insert(cursor, composing);
        if (Shown.Alive() is { } shown) shown.Text = IsHidden ? new string(Bullet, seen.Length) : seen;
        if (Placeholder.Alive() is { } placeholder) placeholder.Enabled = seen == "";
    }

    protected internal override void OnSelected()
    {
        IsFocused = true;
        cursor = anchor = text.Length;
        ShowCursor();
        if (!Input.ButtonDown(0)) FollowCursor();   // a press puts the cursor into what is seen
    }

    protected internal override void OnDeselected()
    {
        if (!IsFocused) return;
        Compose("");
        Insert(Input.TakeUnfinished());
        IsFocused = false;
        anchor = cursor;
        ShowBeginning();
        EndEdit.Raise(text);
    }

    public override void Submit() => Activate();
}
