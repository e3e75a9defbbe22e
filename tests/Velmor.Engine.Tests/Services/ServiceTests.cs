/*
 * Tests the smaller engine services: texts, bundles, data files, posts to the main thread, timers,
 * opening addresses, the clock and the log. Tests that need their own files call UseOwnData, which
 * points the shared Folders.Data at a folder under Folders.Persistent; Dispose points it back.
 * Note listens to the log all the while and gathers warnings, which tests count to see that a
 * fault is told once, while errors are taken from the TestApp with TakeError.
 */
using System.IO.Compression;
using System.Reflection;

namespace Velmor.Engine.Tests;

public sealed class ServiceTests : IDisposable
{
    readonly TestApp app = new();
    readonly string data = Folders.Data;
    readonly List<string> warnings = [];

    public ServiceTests() => Log.Written += Note;

    public void Dispose()
    {
        // The event outlives this object, so without this a finished test would go on hearing the
        // log.
        Log.Written -= Note;
        Folders.Data = data;
        app.Dispose();
    }

    void Note(Severity severity, string text, string stack)
    {
        if (severity == Severity.Warning) warnings.Add(text);
    }

    void UseOwnData(params (string File, string Content)[] files)
    {
        Folders.Data = Path.Combine(Folders.Persistent, "Data");
        foreach ((string file, string content) in files)
        {
            string path = Path.Combine(Folders.Data, file);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, content);
        }
    }

    [Fact]
    public void Shipped_texts_are_found() => Assert.Equal("Yes", Texts.Get("Common/Yes"));

    [Fact]
    public void A_text_falls_back_to_English_and_then_to_nothing()
    {
        // In the file "\\n" is a backslash and an n, which Texts turns into a line break; the
        // plain \n ends an entry. Menu/Two is missing in German on purpose.
        UseOwnData(("Texts/en/Menu.txt", "Menu/Play\tPlay\nMenu/Two\tone\\ntwo\n"), ("Texts/de/Menu.txt", "Menu/Play\tSpielen\n"));
        int changes = 0;
        Texts.LanguageChanged += () => changes++;
        Texts.Language = "de";
        // Setting the same language again raises no event, so the count stays at 1.
        Texts.Language = "de";
        Assert.Equal(1, changes);
        Assert.Equal("Spielen", Texts.Get("Menu/Play"));
        Assert.Equal("one\ntwo", Texts.Get("Menu/Two"));
        Assert.Equal("Play", Texts.GetIn("en", "Menu/Play"));
        Assert.Equal(["Menu/Play", "Menu/Two"], Texts.Terms("Menu"));
        Assert.Equal("", Texts.Get("Menu/None"));
        // Asked for twice, but only one warning may come of it.
        Assert.Equal("", Texts.Get("Menu/None"));
        Assert.Single(warnings);
        app.TakeError("Menu/None");
    }

    [Fact]
    public void Bundles_are_read_once_and_by_name()
    {
        // Besides being a bad bundle, this file makes the AssetBundles folder exist, which
        // ZipFile.Open would not create.
        UseOwnData(("AssetBundles/broken", "no zip"));
        using (ZipArchive zip = ZipFile.Open(Path.Combine(Folders.Data, "AssetBundles", "cards"), ZipArchiveMode.Create))
        {
            // A zip being created allows one open entry at a time, so each stream is closed before
            // the next entry is made.
            foreach (string name in new[] { "factory_02.png", "factory_01.png" })
                using (Stream stream = zip.CreateEntry(name).Open())
                    stream.Write([137, 80, 78, 71, 13, 10, 26, 10, 0, 0, 0, 13, 73, 72, 68, 82, 0, 0, 0, 8, 0, 0, 0, 4]);
            using var writer = new StreamWriter(zip.CreateEntry("borders.txt").Open());
            writer.Write("factory_01\t2\t4\t6\t8\n");
        }
        Bundle cards = Bundle.Load("cards")!;
        Assert.Same(cards, Bundle.Load("cards"));
        // Sprites keep the order of the zip, not of the alphabet, and lose their extension;
        // borders.txt is not among them.
        Assert.Equal(["factory_02", "factory_01"], cards.Sprites.Select(sprite => sprite.Name));
        Sprite one = cards.Sprite("factory_01")!;
        // The border numbers come back halved, and the middle two change places: 2, 4, 6, 8 gives
        // Margins(1, 3, 2, 4).
        Assert.Equal((new Vector2(4, 2), new Margins(1, 3, 2, 4)), (one.Size, one.Border));
        Assert.Null(cards.Sprite("factory_03"));
        cards.Unload(releaseSprites: true);
        Assert.Empty(Bundle.All);
        // A sprite still held can read its bytes after its bundle is unloaded; 24 is the number of
        // bytes written above.
        Assert.Equal(24, one.ReadBytes().Length);

        BundleLoad load = Bundle.LoadAsync("cards");
        app.WaitFor(() => load.IsDone);
        // Both ways of loading share one store, so the bundle loaded in the background is the one
        // Load returns, and another LoadAsync is done at once.
        Assert.Same(load.Bundle, Bundle.Load("cards"));
        Assert.True(Bundle.LoadAsync("cards").IsDone);
        Assert.Null(Bundle.Load("broken"));
        Assert.Null(Bundle.Load("broken"));   // and says so only once
        app.TakeError("The bundle broken cannot be read");
    }

    [Fact]
    public void Resources_are_read_at_once_or_in_the_background()
    {
        UseOwnData(("Resources/Words.txt", "a\r\nb"));
        Assert.Equal("a\r\nb", DataFiles.ReadText("Words"));
        // The name works with or without its extension, and the line end \r\n is kept as it is.
        TextRead read = DataFiles.ReadTextAsync("Words.txt");
        app.WaitFor(() => read.IsDone);
        Assert.Equal("a\r\nb", read.Text);
        Assert.Null(DataFiles.ReadText("None"));
        app.TakeError("None");
    }

    [Fact]
    public void Posts_run_in_order_and_what_they_post_waits_a_frame()
    {
        var log = new List<int>();
        MainThread.Post(() => { log.Add(1); MainThread.Post(() => log.Add(3)); });
        // Waiting for the task settles the order: 2 is posted after 1, though from another thread.
        // The 3 is posted while the first frame works through the queue, so it waits for the
        // second.
        Task.Run(() => MainThread.Post(() => log.Add(2))).Wait();
        app.Frame();
        Assert.Equal([1, 2], log);
        app.Frame();
        Assert.Equal([1, 2, 3], log);
    }

    [Fact]
    public void A_timers_ticks_do_not_pile_up()
    {
        int ticks = 0;
        using var timer = new RealTimeTimer(1500, repeating: true, () => ticks++);
        timer.Start();
        app.Run(1.4f);
        Assert.Equal(0, ticks);
        // 1.4 and 1.7 make 3.1 seconds, past the ticks due at 1.5 and 3.0.
        app.Run(1.7f);
        Assert.Equal(2, ticks);
        // A frame of 20 seconds spans many periods but gives one tick. The next period counts from
        // that frame, so 1.4 seconds later nothing is due.
        app.Frame(20);
        Assert.Equal(3, ticks);
        app.Run(1.4f);
        Assert.Equal(3, ticks);
        timer.Stop();
        app.Run(2);
        Assert.Equal(3, ticks);
        // Started before the timer, so in the long frame it runs first and stops it. A tick
        // already due must then be dropped, and the count stays at 3.
        using var end = new RealTimeTimer(1500, repeating: false, timer.Stop);
        end.Start();
        timer.Start();
        app.Frame(20);   // both are due
        Assert.Equal(3, ticks);
    }

    [Fact]
    public void Only_harmless_addresses_are_opened()
    {
        Display.OpenAddress("https://example.com/rules");
        Assert.Empty(warnings);
        Display.OpenAddress("file:///bin/sh");
        Display.OpenAddress("calc.exe");
        Assert.Equal(2, warnings.Count);
    }

    [Fact]
    public void The_date_can_be_set_and_goes_on()
    {
        // One second before midnight in a leap year, so two seconds later it is the 29th.
        var date = new DateTime(2024, 2, 28, 23, 59, 59, DateTimeKind.Utc);
        Clock.UtcNow = date;
        app.Run(2);
        Assert.Equal(29, Clock.UtcNow.Day);
    }

    /// <summary>
    /// A back end whose every method does nothing and returns null. DispatchProxy derives a type
    /// from this class at run time, so it must not be sealed.
    /// </summary>
    public class NoWindow : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) => null;
    }

    /// <summary>The host's way of telling it survives a closed terminal and a full disk.</summary>
    [Fact]
    public void A_log_that_cannot_be_written_is_told_of_as_every_other_fault()
    {
        // A directory with the name of the log file makes opening the log fail.
        Directory.CreateDirectory(Path.Combine(Folders.Persistent, "velmor.log"));
        App.Start(DispatchProxy.Create<IBackEnd, NoWindow>());
        app.TakeError("No log can be written");
    }
}
