/// <summary>Return presses a button, and the field beside it stays ready for the next line.</summary>
public sealed class InputEnterKeyHandler : Component
{
    public Button button = null!;
    public InputField input = null!;

    protected override void OnFrame()
    {
        if (!Input.KeyUp(Key.Return) && !Input.KeyUp(Key.KeypadEnter) || !input.IsActive) return;
        input.Activate();
        button.Click.Raise();
    }
}

/// <summary>Keeps a text on one line.</summary>
public sealed class InputFieldFilter : Component
{
    public InputField? IF;

    public void UpdateField()
    {
        if (IF.Alive() is { } field) field.Text = field.Text.Replace("\r", "").Replace("\n", "");
    }
}
