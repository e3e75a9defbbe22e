/*
 * Shows a page of promoted games that the player can leave only after a set wait.
 * InstantiateInterstitial gives the single instance, whose OnFirstRun starts the clock and asks
 * CrossPromoCacheManager for products. Once they arrive, the grid is filled and a routine counts
 * down on the skip button until it can be pressed. Dismiss is overridden to refuse an early exit,
 * so the code closes an empty or failed page through base.Dismiss instead.
 */
using PentrixNet.Analytics;
using PentrixNet.Network.RestApi;
using Velmor;
using static PentrixNet.UserInterface.KitLook;
using NavAction = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_previous_nav_action;
using ScreenName = PentrixNet.Analytics.CROSSPROMO_SCREEN_DISPLAY.screen_current;

namespace PentrixNet.UserInterface;

/// <summary>A page of games that comes by itself and can only be left after a while.</summary>
public sealed class InterstitialPopup : BaseGroupOfProductPopup
{
    const string ModuleName = "InterstitialPopup";

    /// <summary>
    /// Null until OnFirstRun. Waited is then 0, so a Dismiss that comes before that counts as too
    /// early.
    /// </summary>
    double? _startTime;
    bool isLoaded;

    // Set where the object is built.
    public Button skipButton = null!;
    public Label textSkipButton = null!;
    public SceneObject spinner = null!;
    public int delayBeforeSkip = 20;

    double Waited => _startTime is { } start ? Clock.UnscaledTime - start : 0;

    /// <returns>the one that is shown already, if there is one</returns>
    public static InterstitialPopup InstantiateInterstitial()
    {
        SingleScreen.TryMake(skin => skin.Interstitial, ModuleName, "Try to InstantiateInterstitial twice", out InterstitialPopup popup);
        return popup;
    }

    protected override void OnFirstRun()
    {
        _startTime = Clock.UnscaledTime;
        // The button stays hidden while the products load, then appears disabled, and only
        // _ActivateCloseButton enables it.
        skipButton.Interactable = false;
        skipButton.Object.SetActive(false);
        spinner.SetActive(true);
        CrossPromoCacheManager.CancelLoadInterstitial();
        CrossPromoCacheManager.LoadInterstitial(products =>
        {
            if (IsDestroyed) return;
            if (products.Length == 0)
            {
                base.Dismiss();   // nobody is to wait before an empty page
                return;
            }
            isLoaded = true;
            AnalyticsEvents.LogCrossPromoDisplayedEvent(products, CROSSPROMO_DISPLAYED.crosspromo_type.interstitial);
            AnalyticsEvents.LogCrossPromoScreenDisplayEvent(ScreenName.interstitial, NavAction.automatic);
            skipButton.Object.SetActive(true);
            spinner.SetActive(false);
            ReloadProducts(products);
            StartRoutine(_ActivateCloseButton());
        }, () =>
        {
            // The override would show the page again during the wait, so a failed load goes round
            // it.
            if (!IsDestroyed) base.Dismiss();
        });
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // Hiding the page ends the countdown routine, so it is started anew here. It goes on from
        // _startTime and does not begin again at the full delay.
        if (isLoaded) StartRoutine(_ActivateCloseButton());
    }

    IEnumerator _ActivateCloseButton()
    {
        string close = KitLook.Text("CrossPromo.close");
        while (Waited < delayBeforeSkip)
        {
            // The cast drops the fraction: with a delay of 20 and 3.7 seconds waited it shows 17,
            // and the last number shown is 1.
            textSkipButton.Text = $"{close} ({delayBeforeSkip - (int)Waited})";
            yield return null;
        }
        skipButton.Interactable = true;
        textSkipButton.Text = close;
    }

    /// <summary>Too early it stays, and comes back if it was hidden.</summary>
    public override void Dismiss()
    {
        // The wait runs from OnFirstRun and not from the arrival of the products: a load of 8
        // seconds leaves 12 of 20 to count down.
        if (Waited < delayBeforeSkip) Object.SetActive(true);
        else base.Dismiss();
    }

    internal static InterstitialPopup Make(SceneObject _)
    {
        ResponsivePopUp frame = PopUpFrame.Make("Interstitial", 540, 512, fillsPhones: true);
        SceneObject box = frame.container.Object;
        PopUpFrame.Plate(box);
        PopUpFrame.Heading(box, "CrossPromo.Interstitial.Title", right: 150);
        var popup = frame.Object.Add<InterstitialPopup>();
        popup.skipButton = Push(box, "Skip", "", AlertController.ButtonStyle.Cancel, size: 14).Place(Vector2.One, new(124, 34), new(-72, -26));
        popup.textSkipButton = popup.skipButton.Label;
        popup.skipButton.Click.Bind(popup.Dismiss);
        popup.content = Scrolling(box, "Games").Fill(16, 12, 10, 62).Content.Rect;
        popup.spinner = Spinner(box, 44, Faded).Object;
        frame.Object.Add<FocusableLayer>();
        return popup;
    }
}
