using Velmor;
using static PentrixNet.UserInterface.KitLook;
using ButtonStyle = PentrixNet.UserInterface.AlertController.ButtonStyle;

namespace PentrixNet.UserInterface;

public sealed partial class GameDetailsPopup
{
    const float Margin = 16, IconSize = 92;

    internal static GameDetailsPopup Make(SceneObject _)
    {
        ResponsivePopUp frame = PopUpFrame.Make("GameDetails", 466, 520, fillsPhones: true);
        SceneObject box = frame.container.Object;
        PopUpFrame.Plate(box);
        var popup = frame.Object.Add<GameDetailsPopup>();
        UI ui = popup.uiGameDetailsPopup = new();
        ui.Name = PopUpFrame.Heading(box, "", left: 50, isName: true);
        PopUpFrame.CloseButton(box).Click.Bind(() => popup.Close(goBackToPreviousPopup: false));

        ui.DescriptionIcon = CrossPromoContainer.MakePicture(box, "Icon").At(Margin, 64, IconSize, IconSize);
        RoundOff(ui.DescriptionIcon.Object, Ground);
        ui.Description = Write(box, "Description", size: 14, align: Alignment.UpperLeft, wrap: true).Across(62, 96, Margin + IconSize + 14, Margin);
        SceneObject awards = Skin.Group(box, "Awards").Across(166, 30, Margin, Margin);
        var row = awards.Add<HorizontalLayoutGroup>();
        row.ControlWidth = row.ControlHeight = row.ExpandWidth = row.ExpandHeight = true;
        ui.DescriptionLeftColumn = awards.Rect;
        SceneObject rule = Rule(box, 206, Margin).Object;

        ui.ImagesScrollView = Scrolling(box, "Screenshots", horizontal: true).Fill(Margin, 80, 1, 218);
        ui.Content = ui.ImagesScrollView.Content.Rect;
        ui.ImagesHorizontalLayoutGroup = ui.Content.Object.Add<HorizontalLayoutGroup>();
        ui.ImagesHorizontalLayoutGroup.Spacing = 8;
        ui.ImagesHorizontalLayoutGroup.ControlWidth = ui.ImagesHorizontalLayoutGroup.ControlHeight = true;
        ui.Content.Object.Add<ContentSizeFitter>().Width = FitMode.Preferred;
        ui.Content.Object.Add<UpdateScrollView>();

        // There the pop-up is wide and low.
        ui.Description.Object.OnPhones(() => ui.Description.Across(62, 56, Margin + IconSize + 14, Margin));
        awards.OnPhones(() => awards.Across(126, 30, Margin + IconSize + 14, Margin));
        rule.OnPhones(() => rule.Across(166, 1, Margin, Margin));
        ui.ImagesScrollView.Object.OnPhones(() => ui.ImagesScrollView.Fill(Margin, 76, 1, 176));

        SceneObject shops = Skin.Group(box, "Shops");
        (shops.Rect.AnchorMin, shops.Rect.AnchorMax, shops.Rect.OffsetMin, shops.Rect.OffsetMax) = (default, new(1, 0), new(Margin, 16), new(-Margin, 64));
        var side = shops.Add<HorizontalLayoutGroup>();
        (side.Spacing, side.ControlWidth, side.ControlHeight, side.ExpandWidth, side.ExpandHeight) = (10, true, true, true, true);
        Button digital = Push(shops, "Digital", "CrossPromo.button.playnow", ButtonStyle.Default, size: 16), physical = Push(shops, "Physical", "CrossPromo.button.buythebox", ButtonStyle.Cancel, "Cart", 16);
        foreach (Button button in (Button[])[digital, physical]) button.Object.Add<LayoutElement>().PreferredWidth = 100;
        digital.Click.Bind(popup.DigitalShop);
        physical.Click.Bind(popup.PhysicalShop);
        (ui.BuyDigitalButton, ui.BuyPhysicalButton) = (digital.Object, physical.Object);

        SceneObject dark = Skin.Group(box, "Dark").Fill(1, 1, 1, 1);
        ui.BackgroundZoomContainer = dark.Add<Image>();
        (ui.BackgroundZoomContainer.Color, ui.BackgroundZoomContainer.TakesPointerHits) = (Color.Clear, false);
        var away = dark.Add<Button>();
        away.Tints = ControlTints.None;
        away.Click.Bind(() =>
        {
            if (popup.ContainerZoomed is { } zoomed) popup.Zoom(zoomed);
        });
        ui.ZoomedImageContainer = Skin.Group(box, "Zoomed").Fill(1, 1, 1, 1).Rect;
        Button back = PopUpFrame.BackButton(box);
        back.Click.Bind(popup.OnBackClicked);
        ui.BackButton = back.Object;
        var layer = frame.Object.Add<FocusableLayer>();
        layer.OnBackAction = new();
        layer.OnBackAction.Bind(popup.OnBackClicked);
        return popup;
    }

    static SceneObject MakeAward(SceneObject parent)
    {
        SceneObject award = Skin.Group(parent, "Award");
        Image picture = Sign(award, "Check", 24, Color.White).Place(new(0, 0.5f), new(24), new(12, 0));
        picture.Sprite = null;
        picture.Object.SetActive(false);
        Write(award, "Name", size: 13, color: Faded).Fill(32, 0, 4);
        return award;
    }
}
