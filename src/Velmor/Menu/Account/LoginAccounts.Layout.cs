/*
 * Builds the account settings: a plate with portrait, name and address, then lines with a sign, a
 * text and mostly a button. It fills the fields that UpdateControls later writes to, so what is
 * created here must match what is used there. The line for the store exists only where a login
 * platform is defined.
 */
using Assets.Scripts.Utilities;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.UI;

public sealed partial class LoginAccounts
{
    const float PlateHeight = 58, PlateHeightForTwoLines = 74, LineHeight = 27, LineHeightForFingers = 36;

    public static readonly Template<LoginAccounts> Template = new(parent =>
    {
        var panel = Make<LoginAccounts>(parent, "AccountSettings", "MainMenu/Account", leadsToSupport: false);
        Form form = panel.Form;
        panel.AddPerson(form.Window);
        panel.editMyProfileButton = AddLine(form.Window, "EditProfile", "Mail", "Account/Email", "Account/Change", panel.EditMyProfile);
        panel.resetPasswordButton = AddLine(form.Window, "ChangePassword", "Lock", "Account/Password", "Account/Change", panel.ChangePassword);
        // Without this line isLinked stays null, which is how UpdateControls knows to leave the
        // link state alone.
        if (LoginPlatformManager.GetLoginPlatform() != LoginPlatform.Undefined) panel.AddStoreLine(form.Window);
        panel.supportButton = AddLine(form.Window, "Support", "Help", "Account/SomethingWrong", "Account/Support", panel.Support);
        form.AddFoot("Account/SignOut", panel.Logout, "Common/Ok", panel.Close, mainLeadsBack: true);
        // Signing out takes the place of the back button, found by its name beside the main one.
        // This has to follow AddFoot, and another name there would make the lookup fail while the
        // panel is built.
        panel.logoutButton = form.MainButton.Object.Parent!.Find("Back")!.Get<Button>()!;
        // The only answer this panel follows is the logout, so the line for errors would just take
        // up room.
        form.ErrorLine.Object.SetActive(false);
        return panel;
    });

    void AddPerson(SceneObject window)
    {
        // The layout element is kept because UpdateControls raises the height from 58 to 74 when
        // the address takes two lines.
        plate = Skin.DarkPlate(window, "Person").Sized(-1, PlateHeight).Get<LayoutElement>()!;
        leader = Skin.Picture(plate.Object, "Leader").Place(new(0, 0.5f), new(44, 55), new(32, 0));
        playerName = Skin.Text(plate.Object, "Name", size: 17).Fill(66, 24, 8, 8);
        playerName.Font = "BodyBold";
        // Names and addresses are shown as they are, without reading tags in them.
        playerName.Rich = false;
        playerName.Wrap = false;
        playerName.AutoSize = (11, 17);
        playerName.Align = Alignment.UpperLeft;
        userMail = Skin.Text(plate.Object, "Email", size: 12).Fill(66, 6, 8, 33);
        userMail.Color = Palette.Faded;
        userMail.Rich = false;
        userMail.Wrap = false;
        userMail.AutoSize = (8, 12);
        userMail.Align = Alignment.UpperLeft;
    }

    static Button AddLine(SceneObject window, string name, string sign, string term, string buttonTerm, Action clicked)
    {
        SceneObject line = AddLine(window, name, sign, term);
        // Two less than the line, so that buttons of neighbouring lines do not touch: 34 for
        // fingers, 25 otherwise.
        float height = (PlatformManager.IsMobile ? LineHeightForFingers : LineHeight) - 2;
        // Placed by its middle: 46 is half of 92, which sets its right edge on that of the line.
        // The text ends 100 before that edge and so keeps 8 clear.
        Button button = Skin.Button(line, "Change", buttonTerm, ButtonKind.Small).Place(new(1, 0.5f), new(92, height), new(-46, 0));
        button.Click.Bind(clicked);
        return button;
    }

    static SceneObject AddLine(SceneObject window, string name, string sign, string term)
    {
        SceneObject line = Skin.Group(window, name);
        float height = PlatformManager.IsMobile ? LineHeightForFingers : LineHeight;
        line.Sized(-1, height).Get<LayoutElement>()!.MinHeight = height;
        Skin.Picture(line, "Sign", sign).Place(new(0, 0.5f), new(18), new(14, 0));
        Label text = Skin.Text(line, "Text", term, 13).Fill(34, 0, 100, 0);
        (text.Wrap, text.AutoSize) = (false, (9, 13));
        return line;
    }

    /// <summary>Only to read: linking comes with signing in, unlinking with signing out.</summary>
    void AddStoreLine(SceneObject window)
    {
        SceneObject line = AddLine(window, "Store", "Link", "Account/StorePlayer");
        // The margin of 24 leaves room for the tick, which reaches 18.5 in from the right edge (11
        // plus half of 15).
        isLinked = Skin.Text(line, "IsLinked", size: 12.5f).Fill(200, 0, 24, 0);
        (isLinked.Font, isLinked.Align) = ("BodyBold", Alignment.MiddleRight);
        linkedTick = Skin.Picture(line, "Tick", "Check").Place(new(1, 0.5f), new(15), new(-11, 0));
        linkedTick.Color = Palette.Green;
    }
}
