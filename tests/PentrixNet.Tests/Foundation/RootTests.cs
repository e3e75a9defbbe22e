/*
 * Tests the foundation the app stands on: launching and ending it, localized labels, number
 * format, work queued from other threads, screen layout, notifications and stored settings. Tests
 * that need the running app open a TestKit and reach its services through kit.Root or a static
 * instance, while the layout and settings tests use a lighter TestApp and put their own store into
 * KeyValueStore.Instance. That store is static, so a test picks its store before it builds the
 * objects that read from it. Queued work and start-up errors are observed by stepping frames and
 * then taking the expected errors from the kit.
 */
using System.Globalization;
using PentrixNet.Foundation.Localization;

namespace PentrixNet.Tests;

public sealed class RootTests
{
    [Fact]
    public void The_first_root_stays_and_the_kit_ends_with_the_program()
    {
        using var kit = new TestKit();
        // The kit has launched a root already, so this one must be destroyed at once while
        // Instance keeps pointing to the first.
        var second = CoreApplication.Launch(kit.Host, kit.Parameters);
        Assert.True(second.Object.IsDestroyed);
        Assert.Same(kit.Root, CoreApplication.Instance);

        KeyValueStore.SetInt("played", 3);
        App.End();
        Assert.True(CoreApplication.IsQuitting);
        // 3 was stored before the end, yet the default 1 comes back: once the program has ended,
        // the store no longer hands out what was written.
        Assert.Equal(1, KeyValueStore.GetInt("played", 1));
    }

    [Fact]
    public void Without_settings_the_start_ends_with_a_clear_error()
    {
        using var kit = new TestKit(start: false);
        new SceneObject("Root").Add<CoreApplication>();
        // Holds in two cases, with no instance at all or with one whose Preferences were never
        // made, since both mean that the start broke off early.
        Assert.False(CoreApplication.HasInstance && CoreApplication.Instance!.Preferences != null);
        kit.TakeError("ArgumentException: NetworkParameters must be set");
        // The same failure is expected twice, once as the exception and once as the component's
        // own message, followed by one error for each manager the bare object lacks.
        kit.TakeError("][CoreApplication] NetworkParameters must be set");
        foreach (string missing in (string[])["SceneTransitionManager", "EventManager", "AnalyticsManager", "AvatarManager", "CommunityHubLauncher"])
            kit.TakeError($"Missing {missing} component");
    }

    [Fact]
    public void Labels_show_the_kit_s_texts_and_follow_the_language()
    {
        using var kit = new TestKit();
        var label = new Template<Label>(_ =>
        {
            // The label is made without any text, so what it shows after Make can come only from
            // the LocalizedText beside it, which looks up its key.
            var made = new SceneObject("Title", ui: true).Add<Label>();
            made.Object.Add<LocalizedText>().key = "SSO.PasswordReset.Title";
            return made;
        }).Make();
        Assert.Equal("Password reset", label.Text);
        // Emptied first, so that the title can return only if setting the language writes the text
        // again.
        label.Text = "";
        kit.Root.LocalizationManager.CurrentLanguage = LocalizationManager.Language.en_US;
        Assert.Equal("Password reset", label.Text);
        // An inactive label must not be rewritten: it keeps "hidden" through the next setting of
        // the language.
        label.Object.SetActive(false);
        label.Text = "hidden";
        kit.Root.LocalizationManager.CurrentLanguage = LocalizationManager.Language.en_US;
        Assert.Equal("hidden", label.Text);
    }

    [Fact]
    public void Numbers_have_a_point_in_every_language()
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        try
        {
            // German writes 1,5 with a comma, so "1.5" below proves that starting the kit replaced
            // the current culture.
            CultureInfo.CurrentCulture = new CultureInfo("de-DE");
            using var kit = new TestKit();
            Assert.Equal("1.5", 1.5.ToString(CultureInfo.CurrentCulture));
        }
        finally
        {
            // The culture belongs to the thread, which the runner may use for other tests, so it
            // is put back even when the assertion fails.
            CultureInfo.CurrentCulture = before;
        }
    }

    [Fact]
    public void Work_of_other_threads_is_done_in_order_and_after_a_failure_in_the_next_frame()
    {
        using var kit = new TestKit();
        var done = new List<string>();
        IEventManager queue = EventManager.Instance!;
        var thread = new Thread(() =>
        {
            queue.QueueEvent(() => { done.Add("one"); queue.QueueEvent(done.Add, "later"); });
            queue.QueueEvent(() => throw new InvalidOperationException("broken step"));
            queue.QueueEvent((a, b) => done.Add(a + b), "two", 2);
        });
        thread.Start();
        // Waiting for the thread puts all three entries in the queue before the first frame, which
        // makes the order below certain.
        thread.Join();
        kit.Frames();
        kit.TakeError("broken step");
        // The first frame runs "one", which queues "later" behind the others, and then stops at
        // the failing step. The rest is kept, not lost.
        Assert.Equal(["one"], done);
        kit.Frames();
        // "two" and 2 are joined to "two2". It was queued before "later" and so precedes it,
        // although both run in this second frame.
        Assert.Equal(["one", "two2", "later"], done);
    }

    /// <summary>
    /// Side lengths and dpi give diagonals of about 5.5, 10 (2500 / 250) and 13 inches for the
    /// first three rows. The last has a dpi of 0, from which no size in inches can be had, and must
    /// still get a mode.
    /// </summary>
    [Theory]
    [InlineData(DeviceKind.Handheld, 1080, 1920, 400, Preferences.DisplayMode.Small, Preferences.Orientation.Vertical)]
    [InlineData(DeviceKind.Handheld, 2000, 1500, 250, Preferences.DisplayMode.Regular, Preferences.Orientation.Horizontal)]
    [InlineData(DeviceKind.Desktop, 1920, 1080, 170, Preferences.DisplayMode.Regular, Preferences.Orientation.Horizontal)]
    [InlineData(DeviceKind.Desktop, 2560, 1440, 0, Preferences.DisplayMode.Big, Preferences.Orientation.Horizontal)]
    public void Screens_are_laid_out_for_the_device(DeviceKind device, int width, int height,
        float dpi, Preferences.DisplayMode mode, Preferences.Orientation orientation)
    {
        using var app = new TestApp();
        KeyValueStore.Instance = new NonPersistentKeyValueStore();
        (Device.Kind, Display.Size, Display.Dpi) = (device, new(width, height), dpi);
        // A stored word that names no mode must be ignored, so that each row gets the mode of its
        // device.
        KeyValueStore.SetString("DisplayMode", "Enormous");
        var preferences = new Preferences();
        var heard = new List<string>();
        preferences.AspectDidChange += () => heard.Add("aspect");
        preferences.InterfaceOrientationDidChange += () => heard.Add("orientation");
        preferences.Update();
        Assert.Equal((mode, orientation), (preferences.InterfaceDisplayMode, preferences.InterfaceOrientation));
        // Swapping the sides changes both the aspect and the orientation, so each event comes a
        // second time, aspect first. The first Update has already raised both once.
        Display.Size = new(height, width);
        preferences.Update();
        Assert.Equal(["aspect", "orientation", "aspect", "orientation"], heard);

        preferences.InterfaceDisplayMode = Preferences.DisplayMode.Big;
        // A second object sees the chosen mode, so the setter must have written it to the store
        // they share.
        Assert.Equal(Preferences.DisplayMode.Big, new Preferences().InterfaceDisplayMode);
    }

    [Fact]
    public void Notifications_reach_observers_of_their_subject_first()
    {
        var center = new NotificationCenter();
        object subject = new();
        var heard = new List<string>();
        center.AddObserver(this, "turn", _ => heard.Add("all"));
        center.AddObserver(this, "turn", _ =>
        {
            heard.Add("subject");
            // The list of observers is changed while a notification is being delivered: the
            // newcomer still hears this one, and the running observer can remove itself. The list
            // serves as the observer's identity here, apart from "this".
            center.AddObserver(heard, "turn", _ => heard.Add("late"));
            center.RemoveObserver(this, "turn", subject);
        }, subject);
        center.AddObserver(this, "turn", _ => heard.Add("other"), new object());
        center.PostNotification("turn", subject);
        center.PostNotification("unknown");
        // The observer bound to the subject goes first though it was added second. The one bound
        // to a different object stays silent, and "unknown", which nobody observes, does no harm.
        Assert.Equal(["subject", "all", "late"], heard);

        heard.Clear();
        // Without a subject the removal covers the general observer and the one bound to the other
        // object, but not the entry registered under the list.
        center.RemoveObserver(this, "turn");
        Assert.False(center.HasObserver(this, "turn"));
        center.PostNotification("turn", subject);
        Assert.Equal(["late"], heard);
        center.RemoveObserver(heard);
        Assert.False(center.HasObserver(heard, "turn"));
    }

    [Fact]
    public void Settings_keep_their_values_and_tell_only_of_changes()
    {
        using var app = new TestApp();
        KeyValueStore.Instance = new PlayerPrefsKeyValueStore();
        var settings = new ApplicationSettings(animationLevel: new("Core.AnimationLevel", 2));
        var heard = new List<(int, int)>();
        settings.AnimationLevel.OnValueChanged += (old, now) => heard.Add((old, now));
        // 2 is the default already, so nothing is raised and nothing is written.
        settings.AnimationLevel.Value = 2;
        Assert.False(Prefs.Has("Settings.Core.AnimationLevel"));
        settings.AnimationLevel.Value = 5;
        settings.MusicState.Value = true;
        // The new object was given no default of its own for this level, and reads the stored 5.
        Assert.Equal(5, new ApplicationSettings().AnimationLevel.Value);
        Assert.Equal("Core.MusicState=True (default:False)", settings.MusicState.ToString());
        settings.Clear();
        // Clearing counts as a change back to the default, hence (5, 2). Setting 2 at the
        // beginning left no entry.
        Assert.Equal([(2, 5), (5, 2)], heard);
        Assert.False(Prefs.Has("Settings.Core.MusicState"));
        KeyValueStore.SetInt("Settings.Core.FullScreen", -1);
        // An integer of -1 under a yes-or-no setting reads as false and does not throw.
        Assert.False(settings.FullScreen.Value);
    }

    [Fact]
    public void A_key_holds_one_value_whatever_its_type()
    {
        KeyValueStore.Instance = new NonPersistentKeyValueStore();
        KeyValueStore.SetInt("key", 1);
        KeyValueStore.SetString("key", "text");
        // The text replaced the number under the same key, so asking for a number gives the
        // caller's default 7, while HasKey looks at the key whatever the type.
        Assert.Equal((7, "text", true), (KeyValueStore.GetInt("key", 7), KeyValueStore.GetString("key", ""), KeyValueStore.HasKey("key")));
        KeyValueStore.DeleteKey("key");
        Assert.False(KeyValueStore.HasKey("key"));
        KeyValueStore.ResetInstance();
        Assert.Equal("", KeyValueStore.GetString("RefreshToken", ""));
    }
}
