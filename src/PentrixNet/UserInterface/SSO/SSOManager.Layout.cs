/*
 * Builds the sign-on pop-up in code: the box, six panels that lie over one another in it, and the
 * binding of their buttons and fields to the manager. Make is the way in; it adds the manager to
 * the pop-up, runs one builder for each panel and stores the results in ui. Each builder leaves
 * its panel hidden. The order within each list of buttons is fixed, since SSOBasePanel reaches
 * them by index: back, confirm, reset the password.
 */
using Velmor;
using static PentrixNet.UserInterface.KitLook;
using ButtonStyle = PentrixNet.UserInterface.AlertController.ButtonStyle;

namespace PentrixNet.UserInterface.SSO;

/// <summary>All panels have the same box, and the way on is always at the same place in it.</summary>
public sealed partial class SSOManager
{
    /// <summary>
    /// Two margins off the width leave 290, which is the width of the buttons that fill a whole
    /// row.
    /// </summary>
    internal const float Width = 330, Height = 372, Margin = 20;

    internal static SSOManager Make(SceneObject _)
    {
        ResponsivePopUp popUp = PopUpFrame.Make("SignOn", Width, Height);
        SceneObject box = popUp.container.Object;
        PopUpFrame.Plate(box);
        // The manager must exist before the panels, whose builders bind its methods. Its ui is set
        // only when the last builder has returned, so builders may bind these methods but must not
        // call them.
        var manager = popUp.Object.Add<SSOManager>();
        manager.ui = new()
        {
            DoYouHaveAnAccountPanel = FirstPanel(box, manager),
            LoginPanel = LoginLayout(box, manager),
            PasswordPanel = PasswordLayout(box, manager),
            WelcomePanel = WelcomeLayout(box, manager),
            ChooseALoginNamePanel = ChooseLayout(box, manager),
            OkPanel = OkLayout(box),
        };
        PopUpFrame.CloseButton(box).Click.Bind(manager.Abort);
        var layer = popUp.Object.Add<FocusableLayer>();
        layer.OnBackAction = new();
        // Going back ends in the same Abort as the close button.
        layer.OnBackAction.Bind(manager.Abort);
        return manager;
    }

    static T Panel<T>(SceneObject box, string name, string title) where T : Component, new()
    {
        SceneObject panel = Skin.Group(box, name);
        PopUpFrame.Heading(panel, title);
        // Hidden before the component is added, because OnCreated of the panels reads input fields
        // that the builders fill in only after this method has returned.
        panel.SetActive(false);
        return panel.Add<T>();
    }

    /// <summary>Back at the left, on at the right.</summary>
    static List<Button> Answers(SceneObject panel, string back, string main, Action onBack, Action onMain)
    {
        // The row adds up to the width of the box: margin 20, button 104, gap 10, button 176,
        // margin 20 make 330. Change one and the others must follow.
        Button no = Push(panel, "No", back, ButtonStyle.Cancel).At(Margin, 312, 104, 44);
        Button yes = Push(panel, "Yes", main, ButtonStyle.Default).At(134, 312, 176, 44).CanWait();
        no.Click.Bind(onBack);
        yes.Click.Bind(onMain);
        // The order is a rule: index 1 is ConfirmButton, which UpdateConfirmButton switches on and
        // off.
        return [no, yes];
    }

    /// <summary>
    /// Needs no class of its own: without a field to fill in, CanConfirm stays true, and only
    /// waiting disables the buttons.
    /// </summary>
    static SSOBasePanel FirstPanel(SceneObject box, SSOManager manager)
    {
        var panel = Panel<SSOBasePanel>(box, "FirstPanel", "SSO.FirstPanel.Title");
        Medallion(panel.Object, "Person", Brass).Place(new(0.5f, 1), new(76), new(0, -106));
        Write(panel.Object, "Question", "SSO.FirstPanel.Question", 19, align: Alignment.MiddleCenter, font: "BodyBold", wrap: true).Across(154, 50, 24, 24);
        Write(panel.Object, "Explanation", "SSO.FirstPanel.Explanation", 14.5f, Faded, Alignment.MiddleCenter, wrap: true).Across(206, 36, 24, 24);
        Button yes = Push(panel.Object, "Yes", "SSO.FirstPanel.Yes", ButtonStyle.Default).At(Margin, 256, 290, 46);
        Button no = Push(panel.Object, "No", "SSO.FirstPanel.No", ButtonStyle.Cancel).At(Margin, 312, 290, 44);
        yes.Click.Bind(manager.DoYouHaveAnAccountPanel_Yes);
        no.Click.Bind(manager.DoYouHaveAnAccountPanel_No);
        // Yes stands above No on the screen but still comes second here, since index 1 must be the
        // button that confirms. The tab order follows the screen instead.
        panel.buttons = [no, yes];
        TabOrder(yes, no);
        return panel;
    }

    static SSOLoginAndPasswordPanel LoginLayout(SceneObject box, SSOManager manager)
    {
        var panel = Panel<SSOLoginAndPasswordPanel>(box, "LoginPanel", "SSO.LoginPanel.Title");
        Write(panel.Object, "Question", "SSO.LoginPanel.Question", 17, font: "BodyBold").Across(64, 26, Margin, Margin);
        panel.inputField = Field(panel.Object, "Login", "SSO.LoginPanel.NameField", 100);
        // The error starts 64 below the top of the field, here 100 + 64 and in PasswordLayout 114
        // + 64. Move both together.
        AddError(panel, 164);
        panel.buttons = Answers(panel.Object, "Standard.Back", "Standard.Continue", manager.LoginPanel_No, manager.LoginPanel_Yes);
        TabOrder(panel.inputField, panel.buttons[1], panel.buttons[0]);
        // Bound after the buttons are set, because OnValueChanged updates the confirm button by
        // its index.
        panel.inputField.Changed.Bind(panel.OnValueChanged);
        // The return key does the same as the confirm button but does not pass through it, so a
        // disabled button does not stop this call. SendByReturnOnly, called in the panel's
        // OnCreated, keeps the mere leaving of the field from sending.
        panel.inputField.EndEdit.Bind(_ => manager.LoginPanel_Yes());
        return panel;
    }

    static void AddError(SSOLoginAndPasswordPanel panel, float y)
    {
        panel.errorIndicator = Skin.Group(panel.Object, "Error").Across(y, 38, Margin, Margin);
        // Placed from the top of the error group, 43 upwards: with the group at 164 the edge runs
        // from 121 to 161 and so lies at the field above the message. As a child of the group it
        // appears and vanishes with the text.
        Tinted(panel.errorIndicator, "WhiteEdge", Wrong).Across(-43, 40);
        panel.errorMessage = Write(panel.errorIndicator, "Message", size: 13.5f, color: Wrong, align: Alignment.UpperLeft, font: "BodyBold", wrap: true);
        panel.errorIndicator.SetActive(false);
    }

    static SSOLoginAndPasswordPanel PasswordLayout(SceneObject box, SSOManager manager)
    {
        var panel = Panel<SSOLoginAndPasswordPanel>(box, "PasswordPanel", "SSO.LoginPanel.Title");
        // Avatar hands back an inner part, so its parent is what gets placed. It ends at 20 + 38 =
        // 58, and the name beside it starts at 68.
        Avatar(panel.Object, "Avatar", 38, Ground).Object.Parent!.At(Margin, 64, 38, 38);
        panel.userName = Write(panel.Object, "UserName", size: 17, font: "BodyBold").Across(70, 26, 68, Margin);
        // The 42 at the right keeps the text clear of the eye.
        panel.inputField = Field(panel.Object, "Password", "SSO.PasswordPanel.PasswordField", 114, right: 42);
        panel.inputField.Kind = InputKind.Password;
        panel.showPasswordToggle = Eye(panel.inputField);
        panel.showPasswordToggle.Changed.Bind(panel.ToggleInputFieldContentType);
        AddError(panel, 178);
        Button reset = Link(panel.Object, "Forgotten", "SSO.PasswordPanel.Forgotten").Across(222, 34, Margin, Margin).CanWait();
        reset.Click.Bind(manager.PasswordPanel_ResetPassword);
        // The link comes last and so gets index 2, ResetPasswordButton. Being in the list, it is
        // also disabled while a request is under way and can itself show the waiting.
        panel.buttons = [.. Answers(panel.Object, "Standard.Back", "SSO.PasswordPanel.SignIn", manager.PasswordPanel_No, manager.PasswordPanel_Yes), reset];
        TabOrder(panel.inputField, panel.buttons[1], panel.buttons[0], reset);
        panel.inputField.Changed.Bind(panel.OnValueChanged);
        panel.inputField.EndEdit.Bind(_ => manager.PasswordPanel_Yes());
        return panel;
    }

    static SSOWelcomePanel WelcomeLayout(SceneObject box, SSOManager manager)
    {
        var panel = Panel<SSOWelcomePanel>(box, "WelcomePanel", "SSO.WelcomePanel.Title");
        Write(panel.Object, "Question", "SSO.WelcomePanel.Question", 17, font: "BodyBold").Across(64, 26, Margin, Margin);
        panel.emailInputField = Field(panel.Object, "Email", "SSO.WelcomePanel.EmailField", 100);
        panel.emailInputField.Kind = InputKind.Address;
        // The limit is kept with those for name and password, so that all of them are found in one
        // place.
        panel.emailInputField.MaxLength = SSOChooseALoginNamePanel.LongestEmail;
        panel.subscribeToNewsletterButton = Switch(panel.Object, "Newsletter", "SSO.WelcomePanel.Newsletter", 186);
        panel.buttons = Answers(panel.Object, "Standard.Back", "Standard.Continue", manager.WelcomePanel_No, manager.WelcomePanel_Yes);
        // The tab order takes the button that sits on the same object as the switch; without such
        // a button this would fail.
        TabOrder(panel.emailInputField, panel.subscribeToNewsletterButton.Object.Get<Button>()!, panel.buttons[1], panel.buttons[0]);
        panel.emailInputField.Changed.Bind(panel.OnValueChanged);
        panel.emailInputField.EndEdit.Bind(_ => manager.WelcomePanel_Yes());
        return panel;
    }

    static SSOChooseALoginNamePanel ChooseLayout(SceneObject box, SSOManager manager)
    {
        var panel = Panel<SSOChooseALoginNamePanel>(box, "NamePanel", "SSO.WelcomePanel.Title");
        panel.loginNameInputField = Field(panel.Object, "LoginName", "SSO.ChooseALoginPanel.NameField", 62, right: 42);
        // Icon and spinner share this place. No placeholder is set for the name, so
        // ShowLoginNameState shows the spinner while searching, the icon once the name is decided,
        // and neither while the field is empty.
        SceneObject place = Skin.Group(panel.loginNameInputField.Object, "State").Place(new(1, 0.5f), new(24), new(-22, 0));
        panel.loginNameIcon = Sign(place, "Check", 20);
        panel.searchingLoginNameSpinner = Spinner(place, 22, Faded).Object;
        panel.loginNameMessage = Write(panel.Object, "LoginNameMessage", size: 13.5f, font: "BodyBold").Across(126, 20, Margin, Margin);
        (panel.validLoginNameIcon, panel.invalidLoginNameIcon) = (Picture("Check"), Picture("Close"));
        (panel.validLoginNameColor, panel.invalidLoginNameColor) = (Good, Wrong);

        panel.passwordInputField = Field(panel.Object, "Password", "SSO.PasswordPanel.PasswordField", 160, right: 42);
        panel.passwordInputField.Kind = InputKind.Password;
        panel.passwordInputField.MaxLength = SSOChooseALoginNamePanel.LongestPassword;
        panel.loginNameInputField.MaxLength = SSOChooseALoginNamePanel.LongestLogin;
        panel.showPasswordToggle = Eye(panel.passwordInputField);
        panel.showPasswordToggle.Changed.Bind(panel.ToggleInputFieldContentType);
        // Begins as a plain white bar; ShowPasswordStrength gives it a picture and a colour for
        // each score.
        panel.passwordIcon = Flat(panel.Object, "Strength", Color.White).At(Margin, 232, 116, 6);
        panel.passwordMessage = Write(panel.Object, "PasswordMessage", size: 13.5f, align: Alignment.MiddleRight, font: "BodyBold")
            .Across(224, 22, 144, Margin);
        // Four pictures cover all scores: this one stands for no score, Strength1 for 0 and 1,
        // Strength2 for 2, and Strength4 for 3 and 4.
        panel.placeholderPasswordIcon = Picture("Strength0");
        panel.weakPasswordIcon = Picture("Strength1");
        panel.mediumPasswordIcon = Picture("Strength2");
        panel.strongPasswordIcon = Picture("Strength4");
        (panel.weakPasswordColor, panel.mediumPasswordColor, panel.strongPasswordColor) = (Wrong, Brass, Good);

        panel.buttons = Answers(panel.Object, "Standard.Back", "SSO.ChooseALoginPanel.Create",
            manager.ChooseALoginNamePanel_No, manager.ChooseALoginNamePanel_Yes);
        TabOrder(panel.loginNameInputField, panel.passwordInputField, panel.buttons[1], panel.buttons[0]);
        // In the other layouts a change goes to the panel; here it goes to the manager, because
        // this panel cannot judge its texts and learns the outcome only through ShowLoginNameState
        // and ShowPasswordStrength.
        panel.loginNameInputField.Changed.Bind(manager.ChooseALoginNamePanel_OnLoginNameInputChange);
        panel.passwordInputField.Changed.Bind(manager.ChooseALoginNamePanel_OnPasswordInputChange);
        // Return in either field confirms both.
        foreach (InputField field in (InputField[])[panel.loginNameInputField, panel.passwordInputField])
            field.EndEdit.Bind(_ => manager.ChooseALoginNamePanel_Yes());
        return panel;
    }

    /// <summary>
    /// Built without Panel, since that keeps no hold of the heading, while this panel stores its
    /// title and message to be filled in later. It takes no manager either: its one button calls
    /// the panel's own OnOkClicked.
    /// </summary>
    static SSOOKPanel OkLayout(SceneObject box)
    {
        SceneObject panel = Skin.Group(box, "OkPanel");
        var ok = panel.Add<SSOOKPanel>();
        ok.title = PopUpFrame.Heading(panel, "");
        // Both illustrations have the same size and place, so only one of them should be visible
        // at a time.
        ok.standardIllustration = Medallion(panel, "Check", Brass).Place(new(0.5f, 1), new(76), new(0, -106));
        ok.errorIllustration = Medallion(panel, "Exclamation", Wrong).Place(new(0.5f, 1), new(76), new(0, -106));
        ok.message = Write(panel, "Message", align: Alignment.UpperCenter, wrap: true).Across(164, 120, 28, 28);
        Button yes = Push(panel, "Ok", "Standard.Alert.Ok", ButtonStyle.Default).At(Margin, 312, 290, 44);
        yes.Click.Bind(ok.OnOkClicked);
        TabOrder(yes);
        panel.SetActive(false);
        return ok;
    }
}
