using Velmor;

namespace PentrixNet.UserInterface;

/// <summary>What all pop-ups stand in: a canvas of their own, the dark in front of the game, a box in the middle.</summary>
static class PopUpFrame
{
    /// <summary>Measures are taken on a sheet of this height; phones show a lower one, so that everything is larger.</summary>
    const float SheetHeight = 540, PhoneSheetHeight = 400, PhoneSheetWidth = 711;
    const float OnLargeScreens = 0.85f, OnFullPhone = 0.975f;

    /// <param name="fillsPhones">there the box is as large as the screen, whatever its size here</param>
    public static ResponsivePopUp Make(string name, float width, float height, bool fillsPhones = false, int order = CanvasOrder.Dialog)
    {
        var root = new SceneObject(name, ui: true);
        var canvas = root.Add<Canvas>();
        float longest = fillsPhones ? PhoneSheetWidth : SheetHeight;
        (canvas.Order, canvas.ReferenceSize) = (order, new(longest, longest));
        root.Add<UiGroup>();
        root.Add<InvokeButtonOnAndroidBack>();   // without a button: the navigation leads back, and the game behind it does nothing
        SceneObject background = Skin.Group(root, "Background");
        background.Add<Image>().Color = KitLook.Backdrop;
        SceneObject box = Skin.Group(root, "Box");

        var popUp = root.Add<ResponsivePopUp>();
        (popUp.container, popUp._root, popUp.background) = (box.Rect, root.Rect, background);
        // The box is fitted with its longer side; these make it as large as on the sheet.
        float ratio = (width >= height ? longest * height / width : longest) / SheetHeight;
        popUp.smallRatio = fillsPhones ? OnFullPhone : ratio * SheetHeight / PhoneSheetHeight;
        popUp.regularRatio = ratio;
        popUp.bigRatio = ratio * OnLargeScreens;
        var designed = new ResponsivePopUp.ResponsiveSettings(ResponsivePopUp.ResponsiveStrategy.FixedSize, new(width, height));
        popUp.globalSettings = popUp.regularSettings = popUp.bigSettings = designed;
        popUp.smallSettings = fillsPhones ? designed with { strategy = ResponsivePopUp.ResponsiveStrategy.FillSpace } : designed;
        popUp.responsiveScope = fillsPhones ? ResponsivePopUp.ResponsiveScope.PerDisplayMode : ResponsivePopUp.ResponsiveScope.Global;
        return popUp;
    }

    /// <summary>The plate of a pop-up with its soft shadow.</summary>
    public static SceneObject Plate(SceneObject box)
    {
        SceneObject plate = Skin.Group(box, "Plate");
        KitLook.Tinted(plate, "SoftShadow", Color.White).Fill(-14, -18, -14, -10);
        KitLook.Tinted(plate, "WhitePlate", KitLook.Ground).TakesPointerHits = true;
        KitLook.Tinted(plate, "WhiteEdge", KitLook.Edge);
        return plate;
    }

    /// <summary>A heading on a line, 51 high.</summary>
    /// <param name="isName">of a person or a game: in a font that has the letters of all languages</param>
    public static Label Heading(SceneObject box, string key, float left = 20, float right = 50, bool isName = false)
    {
        KitLook.Rule(box, 50);
        return KitLook.Write(box, "Heading", key, isName ? 19 : 21, KitLook.Brass, font: isName ? "BodyBold" : "Headline").Across(10, 34, left, right);
    }

    public static Button CloseButton(SceneObject box) => KitLook.RoundButton(box, "Close").Place(Vector2.One, new(32, 32), new(-26, -26));
    public static Button BackButton(SceneObject box) => KitLook.RoundButton(box, "Back").Place(new(0, 1), new(32, 32), new(25, -26));
}
