/*
 * Lets the player browse the publisher's games through four filter tabs above a scrolling grid. A
 * tab's change goes through Show to the CurrentFilter setter, which marks the tab, cancels the
 * request under way, and either shows products kept from before or calls Load. Load fills
 * _groupOfProducts for its tag, so a kind that brought games is fetched once per pop-up. Make
 * builds the tabs in an order that must agree with the numeric values of GameProductTag.
 * TabToggleRichText, the tab itself, only adds the lighting up of its words.
 */
using PentrixNet.Analytics;
using PentrixNet.Foundation;
using PentrixNet.Network.RestApi;
using Velmor;
using static PentrixNet.UserInterface.KitLook;
using NavAction = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_previous_nav_action;
using ScreenName = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_current;

namespace PentrixNet.UserInterface;

/// <summary>The publisher's other games by kinds.</summary>
public sealed class MoreGamesPopup : BaseGroupOfProductPopup
{
    const string ModuleName = "MoreGamesPopup";

    /// <summary>
    /// Null means not fetched yet. The setter accepts only a list with at least one product, so a
    /// kind that came back empty is asked for again on the next visit.
    /// </summary>
    readonly Dictionary<GameProductTag, ShowcaseProduct[]?> _groupOfProducts =
        Enum.GetValues<GameProductTag>().ToDictionary(tag => tag, _ => (ShowcaseProduct[]?)null);
    GameProductTag _currentFilter = GameProductTag.featured;

    // Set where the object is built.
    public SceneObject spinner = null!;
    /// <summary>One for each kind of games, in their order.</summary>
    public TabToggleRichText[] filterTabs = [];

    /// <returns>the one that is shown already, if there is one</returns>
    public static MoreGamesPopup InstantiateMoreGames()
    {
        SingleScreen.TryMake(skin => skin.MoreGames, ModuleName, "Try to InstantiateMoreGames twice", out MoreGamesPopup popup);
        return popup;
    }

    protected override void OnFirstRun()
    {
        // Host may be null, and then this call is left out.
        CoreApplication.Host?.LogCrossPromoEntered();
        AnalyticsEvents.LogCrossPromoOpenedEvent(CROSSPROMO_OPENED.crosspromo_type.more_games);
        CurrentFilter = GameProductTag.featured;
    }

    public GameProductTag CurrentFilter
    {
        get => _currentFilter;
        set
        {
            // Set before the tab is switched on: should that raise Changed, Show finds the tag
            // already current and does not enter this setter a second time.
            _currentFilter = value;
            if ((int)value < filterTabs.Length) filterTabs[(int)value].IsOn = true;
            // The success handler in Load refills the grid without checking which tab is chosen by
            // then, so the request of the tab left behind has to end before another begins.
            CrossPromoCacheManager.CancelLoadMoreGame();
            // A cancelled load may leave the spinner on, and the branch for known products does
            // not touch it.
            spinner.SetActive(false);
            if (_groupOfProducts[value] is { Length: > 0 } known) ReloadProducts(known);
            else Load(value);
            // The tag's number is added to the first filter action, so the actions must follow
            // click_filter_featured in the order of the tags: a tag of value 2 gives the second
            // action after it.
            AnalyticsEvents.LogCrossPromoScreenDisplayEvent(ScreenName.more_games, NavAction.click_filter_featured + (int)value);
        }
    }

    void Load(GameProductTag tag)
    {
        spinner.SetActive(true);
        CrossPromoCacheManager.LoadMoreGame(tag, products =>
        {
            if (IsDestroyed) return;
            spinner.SetActive(false);
            // Stored under the captured tag and not under _currentFilter, so the list lands with
            // the kind it was asked for.
            _groupOfProducts[tag] = products;
            ReloadProducts(products);
        }, () =>
        {
            if (IsDestroyed) return;
            spinner.SetActive(false);
            if (Scenes.FindFirst<AlertController>() != null)
            {
                Dismiss();   // another message is in the way of this one
                return;
            }
            // The page stays behind the message and closes when the player presses its button.
            AlertController.InstantiateAlertController(KitLook.Text("Standard.Error.Title"), KitLook.Text("SSO.Error.UnableToConnect"))
                .AddAction(KitLook.Text("Standard.Alert.Ok"), AlertController.ButtonStyle.Default, Dismiss);
        });
    }

    /// <summary>
    /// Ends a request that would outlive the page. The IsDestroyed checks in Load cover an answer
    /// that still gets through.
    /// </summary>
    protected override void OnDestroyed() => CrossPromoCacheManager.CancelLoadMoreGame();

    public void ShowFeatured(bool isOn) => Show(isOn, GameProductTag.featured);
    public void ShowGamer(bool isOn) => Show(isOn, GameProductTag.gamer);
    public void ShowFamily(bool isOn) => Show(isOn, GameProductTag.family);
    public void ShowBoard(bool isOn) => Show(isOn, GameProductTag.board);

    void Show(bool isOn, GameProductTag tag)
    {
        // A change of tabs also reports the one that goes off, with isOn false, and that is
        // ignored. The current tag is ignored too, which spares a second load.
        if (isOn && tag != _currentFilter) CurrentFilter = tag;
    }

    internal static MoreGamesPopup Make(SceneObject _)
    {
        ResponsivePopUp frame = PopUpFrame.Make("MoreGames", 466, 520, fillsPhones: true);
        SceneObject box = frame.container.Object;
        PopUpFrame.Plate(box);
        PopUpFrame.Heading(box, "CrossPromo.MoreGames.Title");
        var popup = frame.Object.Add<MoreGamesPopup>();
        PopUpFrame.CloseButton(box).Click.Bind(popup.Dismiss);

        SceneObject filters = Skin.Group(box, "Filters").Across(52, 38, 10, 10);
        var group = filters.Add<ToggleGroup>();
        (string Name, Action<bool> Show)[] tabs =
            [("Featured", popup.ShowFeatured), ("Gamer", popup.ShowGamer), ("Family", popup.ShowFamily), ("Board", popup.ShowBoard)];
        // CurrentFilter uses the tag's number as an index into this array, so a change to the
        // order of the tabs must match the enum.
        popup.filterTabs = new TabToggleRichText[tabs.Length];
        for (int i = 0; i < tabs.Length; i++)
        {
            TabToggleRichText tab = TabToggleRichText.Make(filters, tabs[i].Name, "CrossPromo.MoreGames." + tabs[i].Name);
            // Each tab takes a quarter of the width: tab 1 reaches from 0.25 to 0.5. The 4 has to
            // follow the number of tabs.
            tab.Rect.AnchorMin = new(i / 4f, 0);
            tab.Rect.AnchorMax = new((i + 1) / 4f, 1);
            tab.Rect.OffsetMin = default;
            tab.Rect.OffsetMax = default;
            popup.filterTabs[i] = tab;
            tab.Group = group;
            // Marks the first tab silently and before Changed is bound, so nothing loads while the
            // page is being built. The first load comes from OnFirstRun.
            tab.SetWithoutNotify(i == 0);
            tab.Changed.Bind(tabs[i].Show);
        }
        // Comes after the loop because it needs the labels of all the tabs.
        filters.Add<FontSizeHomogenizer>().labels = [.. popup.filterTabs.Select(tab => tab.Text!)];
        Rule(box, 89);
        popup.content = Scrolling(box, "Games").Fill(14, 12, 8, 100).Content.Rect;
        popup.emptyNotice = Write(box, "Empty", "CrossPromo.MoreGames.Empty", color: Faded, align: Alignment.MiddleCenter, wrap: true)
            .Fill(40, 40, 40, 100).Object;
        popup.emptyNotice.SetActive(false);
        popup.spinner = Spinner(box, 44, Faded).Object;
        var layer = frame.Object.Add<FocusableLayer>();
        layer.OnBackAction = new();
        layer.OnBackAction.Bind(popup.Dismiss);
        return popup;
    }
}

/// <summary>A tab whose words light up while it is on, under the pointer or has the focus.</summary>
public sealed class TabToggleRichText : Toggle
{
    bool _isHighlighted;

    // Set where the object is built.
    public Color ColorOn = Brass, ColorOff = Faded;
    public Label? Text;

    protected override void OnFirstRun()
    {
        // Make marks the first tab without a notification, so the handler alone would leave its
        // words unlit. The call below sets the colour that fits the present state.
        Changed.Add(Highlight);
        Highlight(IsOn);
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        base.OnPointerEnter(e);
        Highlight(true);
    }

    public override void OnPointerExit(PointerEvent e)
    {
        base.OnPointerExit(e);
        // While the tab still counts as hovered the light stays on; otherwise it falls back to
        // whether the tab is chosen.
        if (!IsHovered) Highlight(IsOn);
    }

    protected override void OnSelected() => Highlight(true);
    protected override void OnDeselected() => Highlight(IsOn);

    void Highlight(bool isHighlighted)
    {
        _isHighlighted = isHighlighted;
        RefreshShadowLine();
    }

    void RefreshShadowLine()
    {
        if (Text != null) Text.Color = _isHighlighted ? ColorOn : ColorOff;
    }

    internal static TabToggleRichText Make(SceneObject parent, string name, string key)
    {
        SceneObject root = Skin.Group(parent, name);
        // Invisible, but gives the pointer the whole surface of the tab and not just its words.
        root.Add<Image>().Color = Color.Clear;
        var tab = root.Add<TabToggleRichText>();
        tab.Text = Write(root, "Label", key, 15, align: Alignment.MiddleCenter, font: "BodyBold").Fill(6, 2, 6, 4);
        // The line lies on the lower edge, 3 high and 10 in from either side: under a tab 110 wide
        // it is 90 long.
        Image line = Flat(root, "Line", Brass);
        line.Rect.AnchorMin = default;
        line.Rect.AnchorMax = new(1, 0);
        line.Rect.OffsetMin = new(10, 0);
        line.Rect.OffsetMax = new(-10, 3);
        tab.Mark = line.Object;
        return tab.Reachable();
    }
}
