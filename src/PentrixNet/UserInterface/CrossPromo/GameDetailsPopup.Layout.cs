/*
 * Builds the object tree of the details pop-up in code and stores the parts that change later in
 * its UI. From top to bottom come name, icon with description, awards, screenshots and shop
 * buttons, with the layers for zooming created after them. No product is known yet: OnFirstRun
 * fills in the texts, awards and screenshots. Handlers are bound to the pop-up's methods and look
 * at its state when they are pressed.
 */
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
        // Descriptions and the number of awards may be of any length.
        ScrollView story = Scrolling(box, "Story").Across(62, 96, Margin + IconSize + 14, Margin);
        var column = story.Content.Add<VerticalLayoutGroup>();
        column.ControlWidth = column.ControlHeight = column.ExpandWidth = true;
        // The content grows with the text while the view keeps its height, and that difference is
        // what can be scrolled.
        story.Content.Add<ContentSizeFitter>().Height = FitMode.Preferred;
        ui.Description = Write(story.Content, "Description", size: 14, align: Alignment.UpperLeft, wrap: true);
        ui.Description.AutoSize = null;
        ScrollView awards = Scrolling(box, "Awards", horizontal: true).Across(166, 30, Margin, Margin);
        var row = awards.Content.Add<HorizontalLayoutGroup>();
        row.Spacing = 22;
        row.ControlWidth = true;
        row.ControlHeight = true;
        row.ExpandHeight = true;
        awards.Content.Add<ContentSizeFitter>().Width = FitMode.Preferred;
        // OnFirstRun puts the awards in here, so they become children of the row that lays them
        // out.
        ui.DescriptionLeftColumn = awards.Content.Rect;

        // The rule and the screenshots share this parent, so both vanish together when a product
        // has no images.
        ui.MainContent = Skin.Group(box, "Main");
        SceneObject rule = Rule(ui.MainContent, 206, Margin).Object;
        // The strip starts 12 below the rule at 206 and ends 16 above the shop buttons, which
        // reach up to 64.
        ui.ImagesScrollView = Scrolling(ui.MainContent, "Screenshots", horizontal: true).Fill(Margin, 80, 1, 218);
        ui.Content = ui.ImagesScrollView.Content.Rect;
        ui.ImagesHorizontalLayoutGroup = ui.Content.Object.Add<HorizontalLayoutGroup>();
        ui.ImagesHorizontalLayoutGroup.Spacing = 8;
        ui.ImagesHorizontalLayoutGroup.ControlWidth = ui.ImagesHorizontalLayoutGroup.ControlHeight = true;
        ui.Content.Object.Add<ContentSizeFitter>().Width = FitMode.Preferred;
        ui.Content.Object.Add<UpdateScrollView>();

        // There the pop-up is wide and low.
        story.Object.OnPhones(() => story.Across(62, 56, Margin + IconSize + 14, Margin));
        // Here the awards move beside the icon. They run from 126 to 156, which is also where the
        // icon ends (64 + 92), and the rule can rise from 206 to 166.
        awards.Object.OnPhones(() => awards.Across(126, 30, Margin + IconSize + 14, Margin));
        rule.OnPhones(() => rule.Across(166, 1, Margin, Margin));
        ui.ImagesScrollView.Object.OnPhones(() => ui.ImagesScrollView.Fill(Margin, 76, 1, 176));

        SceneObject shops = Skin.Group(box, "Shops");
        // Both anchors lie on the lower edge, so the row keeps its height of 64 - 16 = 48 and
        // stretches with the width alone.
        shops.Rect.AnchorMin = default;
        shops.Rect.AnchorMax = new(1, 0);
        shops.Rect.OffsetMin = new(Margin, 16);
        shops.Rect.OffsetMax = new(-Margin, 64);
        var side = shops.Add<HorizontalLayoutGroup>();
        side.Spacing = 10;
        side.ControlWidth = true;
        side.ControlHeight = true;
        side.ExpandWidth = true;
        side.ExpandHeight = true;
        Button digital = Push(shops, "Digital", "CrossPromo.button.playnow", ButtonStyle.Default, size: 16);
        Button physical = Push(shops, "Physical", "CrossPromo.button.buythebox", ButtonStyle.Cancel, "Cart", 16);
        // Equal preferred widths make the two buttons share the row evenly, whatever the length of
        // their translated texts.
        foreach (Button button in (Button[])[digital, physical]) button.Object.Add<LayoutElement>().PreferredWidth = 100;
        digital.Click.Bind(popup.DigitalShop);
        physical.Click.Bind(popup.PhysicalShop);
        (ui.BuyDigitalButton, ui.BuyPhysicalButton) = (digital.Object, physical.Object);

        // The order of creation matters from here on: the dark layer has to cover the content, the
        // zoomed picture has to lie over the dark layer, and the back button over both.
        SceneObject dark = Skin.Group(box, "Dark").Fill(1, 1, 1, 1);
        // It begins clear and lets presses through, or it would catch those meant for the shops
        // and screenshots. Move switches this when a zoom starts.
        ui.BackgroundZoomContainer = dark.Add<Image>();
        (ui.BackgroundZoomContainer.Color, ui.BackgroundZoomContainer.TakesPointerHits) = (Color.Clear, false);
        var away = dark.Add<Button>();
        away.Tints = ControlTints.None;
        away.Click.Bind(() =>
        {
            // Nothing is zoomed when this is null. During the animation it is set, but Zoom
            // ignores the press.
            if (popup.ContainerZoomed is { } zoomed) popup.Zoom(zoomed);
        });
        ui.ZoomedImageContainer = Skin.Group(box, "Zoomed").Fill(1, 1, 1, 1).Rect;
        Button back = PopUpFrame.BackButton(box);
        back.Click.Bind(popup.OnBackClicked);
        ui.BackButton = back.Object;
        var layer = frame.Object.Add<FocusableLayer>();
        layer.OnBackAction = new();
        // The layer's back action takes the same way as the back button: it first ends a zoom and
        // closes the pop-up only when there is none.
        layer.OnBackAction.Bind(popup.OnBackClicked);
        return popup;
    }

    static SceneObject MakeAward(SceneObject parent)
    {
        SceneObject award = Skin.Group(parent, "Award");
        var row = award.Add<HorizontalLayoutGroup>();
        row.Spacing = 8;
        row.ControlWidth = true;
        row.ControlHeight = true;
        row.ChildAlignment = Alignment.MiddleLeft;
        // The sign merely supplies an Image of the right size. Its own sprite is removed and the
        // object hidden, so no check mark shows while the award's picture is loading.
        Image picture = Sign(award, "Check", 24, Color.White);
        picture.Sprite = null;
        picture.Object.SetActive(false);
        var room = picture.Object.Add<LayoutElement>();
        room.PreferredWidth = room.PreferredHeight = 24;
        Write(award, "Name", size: 13, color: Faded).AutoSize = null;
        return award;
    }
}
