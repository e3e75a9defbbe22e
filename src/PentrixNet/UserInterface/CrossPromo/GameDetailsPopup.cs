/*
 * Shows one recommended game with its texts, icon, awards, screenshots and links to its shops.
 * InstantiateGameDetails makes the pop-up and hands it the product through _Init, which has to
 * happen before OnFirstRun fills the parts that Make has built. Pictures arrive later through
 * coroutines of CrossPromoCacheManager. Leaving goes through Close, which either hands over to a
 * callback of the caller or dismisses the pop-up itself.
 */
using PentrixNet.Analytics;
using PentrixNet.Network.RestApi;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>All about one of the publisher's games.</summary>
public sealed partial class GameDetailsPopup : CrossPromoBasePopup
{
    public sealed class UI
    {
        public Label Name = null!, Description = null!;
        /// <summary>The part with the screenshots.</summary>
        public SceneObject MainContent = null!;
        public SceneObject BackButton = null!, BuyDigitalButton = null!, BuyPhysicalButton = null!;
        /// <summary>Where screenshots and awards go.</summary>
        public RectTransform Content = null!, DescriptionLeftColumn = null!, ZoomedImageContainer = null!;
        public ScrollView ImagesScrollView = null!;
        public HorizontalLayoutGroup ImagesHorizontalLayoutGroup = null!;
        public CrossPromoContainer DescriptionIcon = null!;
        public Image BackgroundZoomContainer = null!;
    }

    const string ModuleName = "GameDetailsPopup";

    readonly List<SceneObject> _awardContainers = [];
    Action<GameDetailsPopup>? _onClickCloseButton, _onClickPreviousButton;
    ShowcaseProduct? _product;

    // Set where the object is built.
    public UI uiGameDetailsPopup = null!;
    /// <summary>
    /// Makes one cell per screenshot. What it makes needs a Layout and an Image in its uiContainer,
    /// since OnFirstRun and the loading use both.
    /// </summary>
    public Template<CrossPromoContainer> imageTemplate = new(CrossPromoContainer.Make);
    public Template<SceneObject> awardTemplate = new(MakeAward);

    /// <param name="onClickCloseButton">left out: the pop-up closes itself</param>
    /// <param name="onClickPreviousButton">left out: there is no way back</param>
    /// <returns>the one that is shown already, if there is one</returns>
    public static GameDetailsPopup InstantiateGameDetails(ShowcaseProduct product,
        Action<GameDetailsPopup>? onClickCloseButton, Action<GameDetailsPopup>? onClickPreviousButton)
    {
        // _Init runs only for a newly made pop-up. One that is already shown keeps its product and
        // callbacks, and the arguments of this call are dropped.
        if (SingleScreen.TryMake(skin => skin.GameDetails, ModuleName, "Try to InstantiateGameDetails twice", out GameDetailsPopup popup))
            popup._Init(product, onClickCloseButton, onClickPreviousButton);
        return popup;
    }

    public void _Init(ShowcaseProduct product, Action<GameDetailsPopup>? onClickCloseButton, Action<GameDetailsPopup>? onClickPreviousButton) =>
        (_product, _onClickCloseButton, _onClickPreviousButton) = (product, onClickCloseButton, onClickPreviousButton);

    protected override void OnFirstRun()
    {
        // Without a product the pop-up stays unfilled; the error is logged and nothing below runs.
        if (_product == null)
        {
            QuorLogger.Error(ModuleName, "Cannot show a GameDetailsPopup which has not been initialized. Consider calling Init() before");
            return;
        }
        UI ui = uiGameDetailsPopup;
        ui.BackButton.SetActive(_onClickPreviousButton != null);
        // Without a back button the name can begin further left, at 20.
        if (_onClickPreviousButton == null) ui.Name.Across(10, 34, 20, 50);
        (ui.Name.Text, ui.Description.Text) = (_product.Name ?? "", _product.Description ?? "");
        ShowIcon(ui.DescriptionIcon, _product);
        ui.BuyDigitalButton.SetActive(!string.IsNullOrEmpty(_product.ShopDigitalUrl));
        ui.BuyPhysicalButton.SetActive(!string.IsNullOrEmpty(_product.ShopPhysicalUrl));
        ui.MainContent.SetActive(_product.Images.Length > 0);
        for (int i = 0; i < _product.Images.Length; i++)
        {
            CrossPromoContainer cell = imageTemplate.Make(ui.Content.Object);
            // This gives the cell its square size from the start; UpdateScrollView then follows
            // changes in the strip's height.
            cell.uiContainer.Layout.PreferredWidth = cell.uiContainer.Layout.PreferredHeight = ui.Content.Height;
            // Init has to come before LoadThumbnail. Until then the cell's number is IsIcon, and
            // loading would return without doing anything.
            cell.Init(this, i);
            cell.LoadThumbnail(_product);
        }
        foreach (ShowcaseAward award in _product.Awards)
        {
            SceneObject shown = awardTemplate.Make(ui.DescriptionLeftColumn.Object);
            _awardContainers.Add(shown);
            // A template without a Label or an Image is allowed; that part of the award is then
            // left out.
            if (shown.GetInChildren<Label>() is { } name) name.Text = award.Name ?? "";
            if (shown.GetInChildren<Image>() is { } image) StartRoutine(CrossPromoCacheManager.LoadProductAward(_product, award.ImageUrl, image));
        }
    }

    void ShowIcon(CrossPromoContainer icon, ShowcaseProduct product)
    {
        // With IsIcon the cell's own loading does nothing, so the icon is loaded here and the
        // spinner has to be hidden here too.
        icon.Init(this, CrossPromoContainer.IsIcon);
        StartRoutine(CrossPromoCacheManager.LoadProductIcon(product, icon.uiContainer.Image, isLoaded =>
        {
            icon.HideLoading();
            if (isLoaded) return;
            // A failed load shows the default tile. Init has hidden the image, so it is also made
            // visible.
            icon.uiContainer.Image.Sprite = KitLook.Picture("DefaultTile1x1");
            icon.uiContainer.Image.Object.SetActive(true);
        }));
    }

    public void OnBackClicked()
    {
        // ContainerZoomed stays set until the picture is back in the strip. Going back during the
        // animation therefore ends in Zoom, which ignores it, and does not close the pop-up.
        if (ContainerZoomed != null) Zoom(ContainerZoomed);
        else Close(_onClickPreviousButton != null);
    }

    public void Close(bool goBackToPreviousPopup)
    {
        // Once the pop-up is leaving, further presses must not run the callback or report the
        // closing a second time.
        if (IsLeaving) return;
        // A callback takes over completely, including the removal of the pop-up. With no callback
        // for the chosen way, the pop-up reports that it is closed and dismisses itself.
        if ((goBackToPreviousPopup ? _onClickPreviousButton : _onClickCloseButton) is { } step) step(this);
        else
        {
            TellThatItIsClosed();
            Dismiss();
        }
    }

    public void DigitalShop() => Open(_product?.ShopDigitalUrl);
    public void PhysicalShop() => Open(_product?.ShopPhysicalUrl);

    void Open(string? address)
    {
        // The product has to be set here. OnFirstRun shows a shop button only when the product has
        // an address for it.
        AnalyticsEvents.LogCrossPromoRedirectedEvent(_product!);
        WebPage.Open(address);
    }
}
