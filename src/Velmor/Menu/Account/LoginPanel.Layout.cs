/*
 * Builds the sign-in form and hands its buttons' clicks to the menu that owns the forms. Outside
 * mobile, AddReasons widens the window and puts a painting with three reasons for an account at
 * its left. The fields set here are used by the other half of the class, which fills them whenever
 * the panel is shown.
 */
namespace Velmor.UI;

public sealed partial class LoginPanel
{
    const float PaintingWidth = 270;

    public static readonly Template<LoginPanel> Template = new(parent =>
    {
        var panel = Make<LoginPanel>(parent, "Login", "Account/SignIn");
        (Form form, AccountForms forms) = (panel.Form, panel.Forms);
        if (!PlatformManager.IsMobile) AddReasons(form);
        panel.playerName = form.AddField("Name", "Account/Name", AccountRules.LongestLogin);
        panel.password = form.AddField("Password", "Account/Password", AccountRules.LongestPassword, InputKind.Password);
        Button newAccount = form.AddMore("NewAccount", "Account/NewAccount", () => forms.OnRegisterMenuStateButtonClicked(true));
        Button reset = form.AddMore("ResetPassword", "Account/ForgotPassword", () => forms.ResetPasswordMenu(true));
        // Created without a text because Prepare writes the server's place into its label.
        Button server = Form.AddSmallButton(Skin.Row(form.Window, "WhichServer", 8, Alignment.MiddleCenter), "Server", "");
        server.Click.Bind(forms.ChangeServer);
        panel.server = server.Label;
        form.AddFoot("Common/Back", forms.OnLoginPanelBackClicked, "Account/SignIn", forms.OnPlayOnlineClick);
        // SetButtonsUsable goes through this array, so a button missing from it would stay
        // clickable during an attempt to sign in.
        panel.buttons = [newAccount, reset, server, form.BackButton, form.MainButton];
        return panel;
    });

    /// <summary>Whoever has no account yet sees at the left what it is good for.</summary>
    static void AddReasons(Form form)
    {
        const float gap = 8, line = 23, lowest = 24;
        // The painting reaches from 12 to 282 and the left padding is 308, which leaves 26 between
        // it and the fields.
        var column = form.Window.Get<VerticalLayoutGroup>()!;
        (column.Padding, column.Spacing) = (new(PaintingWidth + 38, 30, 26, 26), 11);
        form.Window.Rect.SizeDelta += new Vector2(PaintingWidth + gap, 0);

        // A bundle that is not found gives no sprite instead of an exception here.
        Painting painting = Skin.Painting(form.Window, "Reasons", Bundle.Load("graphic_encounters")?.Sprite("encounter_05"), shade: PaintingShade.Foot);
        painting.Show(new(0.52f, 0.5f), 1);
        // Takes the painting out of the column; otherwise the layout group would place it as one
        // more row and override the anchors set below.
        painting.Object.Add<LayoutElement>().Ignore = true;
        RectTransform place = painting.Rect;
        (place.AnchorMin, place.AnchorMax) = (default, new(0, 1));
        (place.OffsetMin, place.OffsetMax) = (new(12, 13), new(PaintingWidth + 12, -11));

        (string Sign, string Term)[] reasons = [("Trophy", "Account/ReasonResults"), ("Clock", "Account/ReasonPace"), ("Globe", "Account/ReasonPeople")];
        // Counts upwards from the lower left corner, at heights 24, 47 and 70, so the first reason
        // stands lowest.
        for (int i = 0; i < reasons.Length; i++)
        {
            Skin.Picture(painting.Object, "Sign", reasons[i].Sign).Place(default, new(17), new(24, lowest + i * line));
            Label text = Skin.Text(painting.Object, "Reason", reasons[i].Term, 12.5f).Place(default, new(222, 20), new(151, lowest + i * line));
            (text.Wrap, text.AutoSize) = (false, (8, 12.5f));
        }
    }
}
