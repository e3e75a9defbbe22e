namespace Velmor;

/// <summary>
/// A window in which the player types something: fields under each other, a red line for what is wrong, the way back at
/// the left and what is to be done at the right. Made by <see cref="Skin.Form"/>.
/// </summary>
public sealed partial class Form : Component
{
    static readonly List<Form> shown = [];

    readonly List<InputField> fields = [];
    InputField? typedLast;
    bool isBeingTypedIn, isNotice;
    long shownIn;

    static Form() => App.Resetting += shown.Clear;

    /// <summary>The one that covers all others.</summary>
    public static Form? Front => shown.MaxBy(static form => (form.Object.Parent!.Transform.SiblingIndex, form.Transform.SiblingIndex));

    public SceneObject Window { get; internal set; } = null!;
    public Label Title { get; internal set; } = null!;
    public Label ErrorLine { get; private set; } = null!;
    /// <summary>Escape and the back key press it too.</summary>
    public Button BackButton { get; private set; } = null!;
    public Button MainButton { get; private set; } = null!;

    /// <summary>What is wrong, or nothing. One can correct it at once; on phones the keyboard would cover the reason.</summary>
    public string Error
    {
        get => ErrorLine.Text;
        set
        {
            ErrorLine.Text = value.TrimEnd();
            if (value != "" && PlatformManager.IsStandalone) typedLast?.Activate();
        }
    }

    /// <summary>The first Escape only ends the typing.</summary>
    public void Leave()
    {
        if (!isBeingTypedIn) BackButton.Press();
    }

    /// <summary>Nothing that was typed survives.</summary>
    public void Empty()
    {
        foreach (InputField field in fields) field.Text = "";
    }

    protected override void OnEnabled()
    {
        shown.Add(this);
        (typedLast, shownIn) = (null, Clock.FrameCount);
        if (PlatformManager.IsStandalone && fields is [var first, ..]) first.Activate();
    }

    protected override void OnDisabled() => shown.Remove(this);

    protected override void OnFrame()
    {
        if (Input.KeyDown(Key.Tab) && Front == this) GoToNextField(Input.Key(Key.LeftShift) || Input.Key(Key.RightShift) ? -1 : 1);
        // The key that opened a notice does not close it at once.
        if (isNotice && Input.LineHasEnded && Clock.FrameCount > shownIn && Front == this) MainButton.Press();
    }

    protected override void OnLateFrame()
    {
        InputField? typed = fields.Find(static field => field.IsFocused);
        (isBeingTypedIn, typedLast) = (typed != null, typed ?? typedLast);
    }

    void GoToNextField(int way)
    {
        if (fields.Count == 0) return;
        int at = fields.FindIndex(static field => field.IsFocused);
        InputField next = fields[at < 0 ? 0 : (at + way + fields.Count) % fields.Count];
        next.Activate();
        next.SelectAll();
    }

    /// <summary>Return goes on to what is still missing. When nothing is, it does what the main button does.</summary>
    void OnEndEdit(InputField field)
    {
        if (!Input.LineHasEnded) return;
        InputField? missing = fields.Find(static other => other.Text == "");
        if (missing == null || field == fields[^1]) MainButton.Press();
        else missing.Activate();
    }
}
