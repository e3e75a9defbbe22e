/*
 * Builds the account panel in code and hands its parts to the fields of the controller, whose
 * other half fills and switches them. Make sets up the title, the close button, the content with
 * its two halves and three notices that lie beside the content, so that one can show while the
 * content is hidden. AddDetails and AddActions fill the halves. Most lengths are multiplied by
 * size, which makes the same plan serve larger controls.
 */
using Velmor;
using static PentrixNet.UserInterface.KitLook;
using ButtonStyle = PentrixNet.UserInterface.AlertController.ButtonStyle;

namespace PentrixNet.UserInterface;

public sealed partial class UserAccountContentController
{
    const float HalvesApart = 16, Margin = 16, Line = 33, ButtonStep = 46;

    /// <param name="size">larger for fingers</param>
    internal static SceneObject Make(SceneObject parent, float size)
    {
        SceneObject root = new SceneObject("UserAccount", parent, ui: true).Fill();
        root.Add<Image>().Color = Ground;
        var panel = root.Add<UserAccountContentController>();

        panel.title = Write(root, "Title", size: 18 * size, color: Brass, font: "Headline").Across(8, 28 * size, Margin, 50);
        // The title doubles as a hidden button that switches between heading and SDK version. It
        // needs pointer hits for that, and has no tints, so a press does not recolour it.
        panel.title.TakesPointerHits = true;
        var version = panel.title.Object.Add<Button>();
        version.Tints = ControlTints.None;
        version.Click.Bind(panel.OnToggleSDKVersion);
        panel.closeButton = RoundButton(root, "Close", 28 * size).Place(Vector2.One, new(28 * size), new(-28 * size, -8 - 14 * size));
        panel.closeButton.Click.Bind(panel.OnCloseButtonClicked);

        // The upper inset clears the title: at size 1 the title ends at 8 + 28 = 36 and the
        // content begins at 44.
        panel.content = Skin.Group(root, "Content").Fill(Margin, 8, Margin, 8 + 36 * size);
        SceneObject halves = Skin.Group(panel.content, "Halves");
        // Gets no layout group here, because _UpdateLayout adds a horizontal or vertical one to
        // suit the room.
        panel.container = halves.Rect;
        // Heights follow from the rows: 62 + 3 * 33 = 161 for the details, 3 * 46 + 40 = 178 for
        // the buttons. The width of 100 in Half gives way to the layout group, which controls
        // widths but is not told to control heights.
        AddDetails(Half("Who", 62 + 3 * Line), panel, size);
        AddActions(Half("Actions", 3 * ButtonStep + 40), panel, size);

        panel.activityIndicator = State("Loading", "Spinner", Brass, "Hub.Account.Loading");
        panel.errorIndicator = State("Error", "Exclamation", Wrong, "Hub.Account.Error");
        panel.notAuthenticatedIndicator = State("NobodySignedIn", "Person", Faded, "Hub.Account.NobodySignedIn");
        return root;

        SceneObject Half(string name, float height) => Skin.Group(halves, name).Place(new(0.5f), new(100, height * size));
        SceneObject State(string name, string sign, Color color, string key) => Notice(root, name, sign, color, key);
    }

    /// <summary>A sign in a ring with a sentence below, in the middle.</summary>
    internal static SceneObject Notice(SceneObject root, string name, string sign, Color color, string key)
    {
        SceneObject state = Skin.Group(root, name);
        // The ring is 76 high with its centre 30 above the middle, so it ends 8 below the middle;
        // the text begins at 20 below, which leaves a gap of 12.
        Medallion(state, sign, color).Place(new(0.5f), new(76), new(0, 30));
        Label text = Write(state, "Text", key, 15, align: Alignment.UpperCenter, wrap: true);
        text.Rect.AnchorMin = new(0, 0.5f);
        text.Rect.AnchorMax = new(1, 0.5f);
        text.Rect.OffsetMin = new(Margin, -80);
        text.Rect.OffsetMax = new(-Margin, -20);
        // Handed over hidden; whoever asked for the notice has to switch it on.
        state.SetActive(false);
        return state;
    }

    static void AddDetails(SceneObject half, UserAccountContentController panel, float size)
    {
        panel.avatarImage = Avatar(half, "Avatar", 54 * size, Ground);
        // The picture sits inside a holder, and it is the holder that has to be put in the corner.
        panel.avatarImage.Object.Parent!.At(0, 0, 54 * size, 54 * size);
        panel.nameLabel = Write(half, "Name", size: 15.5f * size, font: "BodyBold").Across(0, 21 * size, 64 * size, 24 * size);
        panel.loginNameLabel = Write(half, "LoginName", size: 14 * size, color: Faded).Across(20 * size, 18 * size, 64 * size);
        panel.userIdentifierLabel = Write(half, "Number", size: 13 * size, color: Faded).Across(37 * size, 17 * size, 64 * size);
        panel.coppaIndicator = Sign(half, "Shield", 18 * size, Brass).Place(Vector2.One, new(18 * size), new(-9 * size, -10 * size)).Object;

        panel.emailLabel = Detail(0, "Mail");
        panel.registeredLabel = Detail(1, "Calendar");
        // This row holds a caption as well, so the value is aligned right and its left edge moved
        // from 28 to 120 times size.
        panel.registeredLabel.Align = Alignment.MiddleRight;
        Write(panel.registeredLabel.Object.Parent!, "Caption", "Hub.Account.Registered", 13.5f * size, Faded).Fill(28 * size, 0, 90 * size);
        panel.registeredLabel.Fill(120 * size, 0, 4);
        panel.steamIdentifierLabel = Detail(2, "Link");
        // The whole row, so that hiding it takes the sign, the rule and the warning along with the
        // text.
        panel.steamContainer = panel.steamIdentifierLabel.Object.Parent!;
        panel.steamWarningStatus = Sign(panel.steamContainer, "Warning", 18 * size, Brass).Place(new(1, 0.5f), new(18 * size), new(-10 * size, 0)).Object;
        // FillIn asks for a new font size once the three texts have changed, as their lengths
        // differ from user to user.
        var alike = half.Add<FontSizeHomogenizer>();
        alike.labels = [panel.emailLabel, panel.registeredLabel, panel.steamIdentifierLabel];
        panel.fontSizeHomogenizers = [alike];

        Label Detail(int row, string sign)
        {
            // At size 1 the rows begin at 62, 95 and 128, and the last ends at 161, the height
            // given to this half in Make.
            SceneObject line = Skin.Group(half, sign).Across((62 + row * Line) * size, Line * size);
            Rule(line, 0, 0);
            Sign(line, sign, 18 * size, Faded).Place(new(0, 0.5f), new(18 * size), new(10 * size, 0));
            return Write(line, "Text", size: 13.5f * size).Fill(28 * size, 0, 4);
        }
    }

    static void AddActions(SceneObject half, UserAccountContentController panel, float size)
    {
        panel.editMyProfileButton = Action(0, "EditProfile", "Pencil", panel.OnEditMyAccountButtonClicked);
        // Password and email share row 1, since FillIn shows one or the other by EmailValid. The
        // result label below takes the same place once the password button is hidden.
        panel.getMyPasswordButton = Action(1, "NewPassword", "Key", panel.OnGetMyPasswordButtonClicked);
        panel.updateMyEmailButton = Action(1, "NewEmail", "Mail", panel.OnUpdateMyEmailButtonClicked);
        panel.logoutButton = Action(2, "SignOut", "Exit", panel.OnLogoutButtonClicked);
        panel.getMyPasswordResultLabel = KitLook.Write(half, "PasswordResult", size: 13 * size, align: Alignment.MiddleCenter, wrap: true)
            .Across(ButtonStep * size, 40 * size);

        Button Action(int row, string name, string sign, Action onClick)
        {
            // The name also ends the key of the text: "SignOut" is looked up as
            // "Hub.Account.SignOut".
            Button button = Push(half, name, "Hub.Account." + name, ButtonStyle.Cancel, sign, 15 * size).Across(row * ButtonStep * size, 40 * size);
            button.Click.Bind(onClick);
            return button;
        }
    }
}
