/*
 * Checks the pop-ups and the parts that fit an interface to display mode and window: alerts, a
 * responsive box, places that depend on the aspect, labels of one size and the testers' keys.
 * Components are built in code, some through a Template whose function fills in the fields before
 * Make hands over the result. A test then changes window or mode and runs frames before it
 * measures, since the components follow such changes when the kit is run. Pop-ups come and go over
 * a fraction of a second.
 */
using System.Numerics;
using PentrixNet.UserInterface;
using DisplayMode = PentrixNet.Foundation.Preferences.DisplayMode;
using Specification = PentrixNet.UserInterface.RectTransformModifier.RectTransformSpecification;

namespace PentrixNet.Tests.UserInterface;

public sealed class PopUpTests : IDisposable
{
    readonly TestKit kit = new();

    [Fact]
    public void An_alert_is_answered_once_and_makes_room_for_the_next()
    {
        AlertController alert = AlertController.InstantiateAlertController("", "Leave?");
        int answers = 0;
        alert.AddAction("Yes", AlertController.ButtonStyle.Destructive, () => answers++);
        // While one alert is open a second request gets the same alert back, and an error is
        // logged in place of a new dialog.
        Assert.Same(alert, AlertController.InstantiateAlertController("Other", "Other"));
        kit.TakeError("Try to InstantiateAlertController twice");
        kit.Run(0.4f);
        // The empty title hides the header, and with one action added the second button stays off.
        Assert.Equal((false, true, false), (alert._ui.header.ActiveSelf, alert._ui.content.ActiveSelf, alert._ui.buttons[1].Object.ActiveSelf));
        alert.AddAction("No", AlertController.ButtonStyle.Cancel, null);
        // Two actions fill both buttons, so a third has no place and is refused.
        Assert.Throws<ArgumentOutOfRangeException>(() => alert.AddAction("Maybe", AlertController.ButtonStyle.Default, null));

        kit.App.Click("Answers/First");
        // The second click falls into the fade-out, when the buttons are still there; the answer
        // must not be given twice.
        kit.App.Click("Answers/First");
        // The fade has to run on real time, or an alert in a paused game would never go away.
        Clock.TimeScale = 0;   // a paused game
        kit.Run(0.4f);
        Assert.Equal((1, true), (answers, alert.IsDestroyed));
        Assert.NotSame(alert, AlertController.InstantiateAlertController("Next", ""));
    }

    [Fact]
    public void A_pop_up_that_goes_before_it_has_fully_come_does_not_stay_half_seen()
    {
        AlertController alert = AlertController.InstantiateAlertController("", "Leave?");
        // Stops in the middle of the fade-in, so that dismissing has to take over from an
        // animation still running.
        kit.Run(0.1f);
        alert.Dismiss();
        kit.Run(0.4f);
        Assert.True(alert.IsDestroyed);
    }

    [Fact]
    public void The_box_of_a_pop_up_follows_display_mode_and_window()
    {
        (ResponsivePopUp popUp, Canvas canvas) = new Template<ResponsivePopUp>(_ =>
        {
            var root = new SceneObject("PopUp", ui: true);
            root.Add<Canvas>().ReferenceSize = new(1920, 1080);
            root.Add<UiGroup>();
            var made = root.Add<ResponsivePopUp>();
            (made.container, made._root, made.responsiveScope) = (new SceneObject("Box", root).Rect, root.Rect, ResponsivePopUp.ResponsiveScope.PerDisplayMode);
            made.smallSettings = new(ResponsivePopUp.ResponsiveStrategy.FillSpace, default);
            // Regular and big share one fixed size, while small fills whatever space there is.
            made.regularSettings = made.bigSettings = new(ResponsivePopUp.ResponsiveStrategy.FixedSize, new(800, 600));
            return made;
        }).Make() is var popup ? (popup, popup.Object.Get<Canvas>()!) : default;
        // Counting starts after the pop-up is made, so the first layout is left out and the two
        // updates below are one for the mode and one for the window.
        int updates = 0;
        popUp.OnUpdateFinished += () => updates++;
        Assert.Equal((new Vector2(1920, 1440), new Vector2(800, 600), 0.6f), (canvas.ReferenceSize, popUp.container.Size, popUp.container.LocalScale.X));

        kit.Root.Preferences.InterfaceDisplayMode = DisplayMode.Small;
        kit.Frames(2);
        // The square reference with Shrink gives the longer side of the window 1920 units: the box
        // is 1920 by 1080 first, and 1920 by 1920 once the window is square.
        Assert.Equal((CanvasScaling.Shrink, new Vector2(1920), new Vector2(1920, 1080)), (canvas.Scaling, canvas.ReferenceSize, popUp.container.Size));
        Display.Size = new(1000, 1000);
        kit.Frames(2);
        Assert.Equal((2, new Vector2(1920)), (updates, popUp.container.Size));
        bool hasEnded = false;
        popUp.fadeDisplay = false;
        popUp.FadeOut(() => hasEnded = true);
        // Without a fade the callback runs inside FadeOut itself, as no frame passes before this
        // check.
        Assert.True(hasEnded);
    }

    [Fact]
    public void A_place_lies_between_those_given_for_narrower_and_wider_screens()
    {
        // Just x differs between the specifications, so the position shows directly how they were
        // mixed.
        static Specification At(float x) => new(new(x, 0), new(100, 50), 0, default, default, default, default, Vector3.One);
        var rect = new SceneObject("Part", kit.App.Canvas);
        var modifier = rect.Add<RectTransformModifier>();
        (modifier.parameters, modifier.strategy) = (RectTransformModifier.Parameters.FrameAndAnchors, RectTransformModifier.Strategy.PerAspect);
        // Given with the wider screen first, so the order of the list cannot be what decides.
        // Unknown serves any mode without an entry of its own.
        modifier.aspectSpecifications = [new([new(DisplayMode.Unknown, At(200))], 2),
            new([new(DisplayMode.Unknown, At(0)), new(DisplayMode.Small, At(1000))], 1)];
        // The height is 1000, so a width of 1250 means an aspect of 1.25, a quarter of the way
        // from 1 to 2: 0 + 0.25 * 200 = 50. Widths of 500 and 3000 lie outside and are held at the
        // nearest end, 0 and 200.
        foreach ((float width, float x) in (ReadOnlySpan<(float, float)>)[(500, 0), (1250, 50), (2000, 200), (3000, 200)])
        {
            Display.Size = new(width, 1000);
            kit.Frames(2);
            Assert.Equal(x, rect.Rect.AnchoredPosition.X, 0.01f);
        }
        Display.Size = new(1500, 1000);
        kit.Root.Preferences.InterfaceDisplayMode = DisplayMode.Small;
        kit.Frames(2);
        // At an aspect of 1.5 the small mode has its own 1000 at the narrow end but falls back to
        // 200 at the wide one; halfway between them is 600.
        Assert.Equal(600, rect.Rect.AnchoredPosition.X, 0.01f);
    }

    [Fact]
    public void Labels_that_belong_together_have_letters_of_one_size()
    {
        Label[] labels = [.. new[] { "Yes", "A much longer line than the others", "hidden and by far the longest of all these lines" }.Select(text =>
        {
            var label = new SceneObject("Label", kit.App.Canvas).Add<Label>();
            label.Text = text;
            label.Wrap = false;
            label.AutoSize = (5, 30);
            label.Rect.SizeDelta = new(120, 40);
            return label;
        })];
        // A hidden label must not shrink the others, though its text would need the smallest
        // letters.
        labels[2].Object.SetActive(false);
        new Template<FontSizeHomogenizer>(parent =>
        {
            var made = new SceneObject("Alike", parent).Add<FontSizeHomogenizer>();
            made.labels = labels;
            return made;
        }).Make(kit.App.Canvas);
        kit.Frames(5);
        Assert.Equal(labels[0].Size, labels[1].Size);
        // The longer visible line sets the common size: it nearly fills its box of 120 without
        // running over.
        Assert.InRange(labels[1].PreferredWidth, 90, 120.5f);
        float small = labels[0].Size;
        labels[2].Object.SetActive(true);
        kit.Root.Preferences.InterfaceDisplayMode = DisplayMode.Big;
        kit.Frames(5);
        Assert.True(labels[0].Size < small);
    }

    [Fact]
    public void Keys_for_testers_switch_mode_and_language()
    {
        kit.Root.Object.Add<InterfaceSwitcher>();
        foreach (Key key in (Key[])[Key.LeftControl, Key.RightAlt]) Input.Feed(InputEvent.Key(key, true));
        kit.App.KeyPress(Key.S);
        Assert.Equal(DisplayMode.Small, kit.Root.Preferences.InterfaceDisplayMode);
        // Both modifiers are needed: with the control key up, B must leave the mode as it is.
        Input.Feed(InputEvent.Key(Key.LeftControl, false));
        kit.App.KeyPress(Key.B);
        Assert.Equal(DisplayMode.Small, kit.Root.Preferences.InterfaceDisplayMode);
    }

    public void Dispose() => kit.Dispose();
}
