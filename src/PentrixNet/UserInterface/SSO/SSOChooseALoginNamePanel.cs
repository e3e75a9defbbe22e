/*
 * Holds the fields for a new name and password and shows what is known of each: whether the name
 * is free and how strong the password is. It judges neither itself; callers report through
 * ShowLoginNameState and ShowPasswordStrength, which paint the icon and message and work out the
 * confirm button anew. The name must have been reported as Available before one can confirm, while
 * the strength is only shown and holds nobody back.
 */
namespace PentrixNet.UserInterface.SSO;

/// <summary>Asks whoever is new for a name and a password.</summary>
public sealed class SSOChooseALoginNamePanel : SSOBasePanel
{
    public enum LoginState { Empty, Searching, Available, Unavailable }

    /// <summary>What the services accept. They refuse short passwords by themselves.</summary>
    public const int ShortestLogin = 4, LongestLogin = 50, LongestPassword = 50, LongestEmail = 100;
    /// <summary>
    /// Lies outside 0 to 4, so ShowPasswordStrength takes its placeholder branch and hides the
    /// message.
    /// </summary>
    public const int NoStrength = -1;

    // Set where the object is built.
    public InputField loginNameInputField = null!, passwordInputField = null!;
    public Image loginNameIcon = null!, passwordIcon = null!;
    public Sprite? placeholderLoginNameIcon, validLoginNameIcon, invalidLoginNameIcon, placeholderPasswordIcon;
    public Sprite? strongPasswordIcon, mediumPasswordIcon, weakPasswordIcon;
    public Color validLoginNameColor, invalidLoginNameColor, strongPasswordColor, mediumPasswordColor, weakPasswordColor;
    public SceneObject searchingLoginNameSpinner = null!;
    public Label loginNameMessage = null!, passwordMessage = null!;
    public Toggle? showPasswordToggle;

    LoginState currentState;

    public string LoginName => loginNameInputField.Text;
    public string Password => passwordInputField.Text;
    protected override bool CanConfirm => LoginName.Length >= ShortestLogin && Password != "" && currentState == LoginState.Available;
    protected override InputField? FirstField => loginNameInputField;
    /// <summary>
    /// The same condition by which UpdateConfirmButton enables the button, readable from outside.
    /// </summary>
    public bool MayGoOn => CanConfirm && !IsWaiting;

    protected override void OnCreated() => SendByReturnOnly(loginNameInputField, passwordInputField);

    public override void Show()
    {
        // Emptied without raising Changed, so the handlers bound to it do not run; the two states
        // are therefore reset by hand below.
        loginNameInputField.SetWithoutNotify("");
        passwordInputField.SetWithoutNotify("");
        // This already updates the confirm button, so the list of buttons must be filled before
        // the panel is shown.
        ShowLoginNameState(LoginState.Empty);
        ShowPasswordStrength(NoStrength);
        // The toggle is on while the text is masked, hence the negation.
        if (showPasswordToggle != null) showPasswordToggle.IsOn = !passwordInputField.ShowsPassword;
        base.Show();
    }

    public void ToggleInputFieldContentType(bool isMasked) => ToggleInputFieldContentType(passwordInputField, isMasked);

    public void ShowLoginNameState(LoginState state)
    {
        currentState = state;
        bool isDecided = state is LoginState.Available or LoginState.Unavailable, isFree = state == LoginState.Available;
        searchingLoginNameSpinner.SetActive(state == LoginState.Searching);
        loginNameMessage.Object.SetActive(isDecided);
        // While nothing is decided the placeholder is used. If none was set, Paint switches the
        // icon off, which leaves the place to the spinner.
        Paint(loginNameIcon, isDecided ? isFree ? validLoginNameIcon : invalidLoginNameIcon : placeholderLoginNameIcon,
            isFree ? validLoginNameColor : invalidLoginNameColor);
        // The message takes the colour that Paint has just given the icon, so it must come after
        // it.
        if (isDecided)
            Write(loginNameMessage, isFree ? "SSO.ChooseALoginPanel.LoginNameAvailable" : "SSO.ChooseALoginPanel.LoginNameUnAvailable", loginNameIcon.Color);
        UpdateConfirmButton();
    }

    /// <param name="score">from 0, the weakest, to 4; others show none</param>
    public void ShowPasswordStrength(int score)
    {
        bool isKnown = score is >= 0 and <= 4;
        (Sprite? icon, Color color) = score switch
        {
            0 or 1 => (weakPasswordIcon, weakPasswordColor),
            2 => (mediumPasswordIcon, mediumPasswordColor),
            3 or 4 => (strongPasswordIcon, strongPasswordColor),
            _ => (placeholderPasswordIcon, Color.White),
        };
        Paint(passwordIcon, icon, color);
        passwordMessage.Object.SetActive(isKnown);
        // Scores 3 and 4 share picture and colour, but each has its own text: 3 asks for the key
        // ending in PasswordLevel3.
        if (isKnown) Write(passwordMessage, $"SSO.ChooseALoginPanel.PasswordLevel{score}", color);
        UpdateConfirmButton();
    }

    /// <summary>
    /// An image without a sprite is switched off instead of being drawn as a plain area.
    /// </summary>
    static void Paint(Image icon, Sprite? sprite, Color color) => (icon.Sprite, icon.Color, icon.Enabled) = (sprite, color, sprite != null);
    static void Write(Label label, string key, Color color) => (label.Text, label.Color) = (KitLook.Text(key), color);
}
