/// <summary>A message with a heading and up to three coloured answers. Who shows it resets it, adds handlers, fills it, and hides it in the handlers.</summary>
public sealed partial class MenuPopupUI : Component
{
    public enum ButtonColor { Green = 0, Red = 1, Brown = 2 }

    Label? textTitle, textContent, textDescription;
    ScrollView? scrollContent;
    Button? button0, button1, button2;
    Button?[]? buttons;

    public event Action? OnClickButton0, OnClickButton1, OnClickButton2;

    /// <summary>
    /// The array is built on the first read and then kept, so the three button fields must be set
    /// before anyone reads it. A popup laid out without some button keeps a null in its place, so
    /// an index still matches the number of the button.
    /// </summary>
    public Button?[] Buttons => buttons ??= [button0, button1, button2];

    protected override void OnCreated()
    {
        // Each button is bound once, and the event is read at the click, so handlers added or
        // cleared later count without binding again.
        button0?.Click.Bind(() => OnClickButton0?.Invoke());
        button1?.Click.Bind(() => OnClickButton1?.Invoke());
        button2?.Click.Bind(() => OnClickButton2?.Invoke());
    }

    public void Reset()
    {
        Write("", "", "");
        foreach (Button? button in Buttons)
        {
            if (button == null) continue;
            button.Label.Text = "";
            button.Object.SetActive(false);
        }
        // Without this, a handler of the last question would also run when the next one is
        // answered.
        OnClickButton0 = OnClickButton1 = OnClickButton2 = null;
    }

    public void Initialize(string title, string content, int numberOfButtons) => Initialize(title, content, "", numberOfButtons);

    public void Initialize(string title, string content, string description, int numberOfButtons)
    {
        Write(title, content, description);
        // With numberOfButtons 2, buttons 0 and 1 are shown and button 2 is hidden. Handlers stay
        // as they are.
        for (int i = 0; i < Buttons.Length; i++) Buttons[i]?.Object.SetActive(i < numberOfButtons);
        if (scrollContent != null) scrollContent.Position = Vector2.One;
    }

    void Write(string title, string content, string description)
    {
        if (textTitle != null) textTitle.Text = title;
        if (textContent != null) textContent.Text = content;
        if (textDescription != null) textDescription.Text = description;
    }

    public void InitializeButton(int buttonIndex, string buttonText, ButtonColor color)
    {
        // A button that this layout lacks is passed over, but an index outside 0 to 2 throws.
        if (Buttons[buttonIndex] is not { } button) return;
        button.Label.Text = buttonText;
        ShowColor(button, color);
    }

    public void Show() => Object.SetActive(true);

    public void Hide()
    {
        Object.SetActive(false);
        // Hiding also drops texts and handlers, so a popup must be filled anew before it is shown
        // again.
        Reset();
    }
}
