/*
 * Builds the banner's scene objects and hands them to the controller's public fields. The root is
 * a fixed, clipped window; within it a content group holds the avatar, the sign-in button and the
 * account area. Three empty marks beside the content give the positions between which the
 * controller slides it. Make must fill every one of those fields, since the controller uses them
 * without null checks.
 */
using Velmor;
using static PentrixNet.UserInterface.KitLook;

namespace PentrixNet.UserInterface;

public sealed partial class LoginBannerContentController
{
    /// <summary>
    /// Height is also the width that stays visible when collapsed: the 42 wide picture with a
    /// margin of 10 on both sides makes 62.
    /// </summary>
    const float Width = 240, Height = 62, Picture = 42;

    internal static SceneObject Make(SceneObject parent)
    {
        SceneObject root = new SceneObject("LoginBanner", parent, ui: true).Place(Vector2.One, new(Width, Height));
        root.Rect.Pivot = Vector2.One;
        // Cuts off whatever part of the content has slid out of the root.
        root.Add<ClipRect>();
        var banner = root.Add<LoginBannerContentController>();
        // Offsets to the right: 0 shows everything, 240 - 62 = 178 leaves the avatar square, and
        // 240 leaves nothing.
        banner.expandedTransformRef = Mark("Expanded", 0);
        banner.collapsedTransformRef = Mark("Collapsed", Width - Height);
        banner.hiddenTransformRef = Mark("Hidden", Width);

        SceneObject content = Skin.Group(root, "Content");
        banner.contentTransform = content.Rect;
        content.Add<Image>().Color = Raised;
        var whole = content.Add<Button>();
        whole.Tints = ControlTints.None;
        whole.Click.Bind(banner.OnBannerClicked);

        SceneObject place = Skin.Group(content, "Avatar").At(10, 10, Picture, Picture);
        banner.networkErrorIndicator = Blank("Offline", Wrong);
        banner.notAuthenticatedAvatarGroup = Blank("Person", Faded);
        banner.authenticatingAvatarGroup = Blank("Spinner", Light);
        banner.avatarImage = Avatar(place, "User", Picture, Raised);
        // The avatar's parent serves as the group, so switching it takes the picture along with
        // what surrounds it.
        banner.authenticatedAvatarGroup = banner.avatarImage.Object.Parent!;

        banner.loginButton = Push(content, "SignIn", "Hub.Banner.SignIn", AlertController.ButtonStyle.Default).At(66, 11, 160, 40);
        banner.loginButton.Click.Bind(banner.OnLoginButtonClicked);
        SceneObject account = Skin.Group(content, "Account").Fill(60);
        account.Add<Image>().Color = Color.Clear;
        banner.accountButton = account.Add<Button>().Reachable();
        banner.accountButton.Click.Bind(banner.OnAccountButtonClicked);
        Write(account, "Caption", "Hub.Banner.SignedInAs", 12.5f, Faded).Across(10, 18, 4, 36);
        banner.accountButtonText = Write(account, "LoginName", size: 15.5f, font: "BodyBold").Across(28, 22, 4, 36);
        Sign(account, "ArrowRight", 18, Faded).Place(new(1, 0.5f), new(18), new(-20, 0));
        return root;

        RectTransform Mark(string name, float x)
        {
            // Marks and content come from the same Skin.Group call under the same root, so the
            // controller can copy anchored positions from one to the other.
            SceneObject mark = Skin.Group(root, name);
            mark.Rect.AnchoredPosition = new(x, 0);
            return mark.Rect;
        }

        SceneObject Blank(string sign, Color color)
        {
            SceneObject group = Skin.Group(place, sign);
            Flat(group, "Disc", Ground).Sprite = KitLook.Picture("WhiteDisc");
            // The sign's name picks the branch: only "Spinner" gets a turning indicator, the
            // others a still picture.
            if (sign == "Spinner") Spinner(group, 32, color);
            else Sign(group, sign, 24, color);
            return group;
        }
    }
}
