/*
 * Checks the word filter Censor and the AntiSpamTimer. LoadWords points Folders.Data to the
 * persistent folder, writes a list there and runs Censor.Init to its end, after which
 * Censor.Process masks with it. Folders.Data is static, so Dispose puts the old value back for the
 * tests that follow.
 */
namespace Velmor.Tests.App.Chat;

public sealed class ChatTests : IDisposable
{
    readonly TestApp app = new();
    readonly string data = Folders.Data;

    public void Dispose()
    {
        Folders.Data = data;
        app.Dispose();
    }

    sealed class Waiter : Component;

    void LoadWords(string words)
    {
        Folders.Data = Folders.Persistent;
        Directory.CreateDirectory(Path.Combine(Folders.Data, "Resources"));
        File.WriteAllText(Path.Combine(Folders.Data, "Resources", "CensorBlacklist.txt"), words);
        Load();
    }

    void Load()
    {
        // Init is a routine: it needs a component to run on and frames to get ahead, which Waiter
        // and WaitFor provide.
        Routine load = new SceneObject("Waiter").Add<Waiter>().StartRoutine(Censor.Init());
        app.WaitFor(() => load.IsDone);
    }

    /// <summary>
    /// Case and extra spaces do not matter, and a hit becomes three asterisks whatever its length.
    /// A space behind it is swallowed, as in "***def". The plus is taken literally, so "ccx" stays.
    /// Signs become a single asterisk.
    /// </summary>
    [Theory]
    [InlineData("ABC", "***")]
    [InlineData("a  b c!", "***!")]
    [InlineData("xabc abcx", "xabc abcx")]
    [InlineData("abc def", "***def")]
    [InlineData("say abc d now", "say ***now")]   // the longer entry comes first
    [InlineData("c+x", "***")]
    [InlineData("ccx", "ccx")]
    [InlineData("", "")]
    [InlineData("卐 hello ☭", "* hello *")]
    public void Listed_words_are_masked_as_whole_words(string written, string shown)
    {
        LoadWords("abc\r\n\r\nabc d\r\nc+x\r\n**\r\n(\r\n");   // two entries are no valid patterns
        Assert.Equal(shown, Censor.Process(written));
    }

    [Fact]
    public void The_menu_reads_the_shipped_list()
    {
        app.Load(SceneController.SCENE_MENU_NAME);
        app.WaitFor(() => Censor.Process("bonehead") == "***");
    }

    [Fact]
    public void Without_a_list_the_old_one_goes_on()
    {
        Assert.Equal("abc *", Censor.Process("abc 卍"));
        LoadWords("abc");
        // The second Init finds no file and logs an error, but the words loaded before stay in
        // force.
        File.Delete(Path.Combine(Folders.Data, "Resources", "CensorBlacklist.txt"));
        Load();
        app.TakeError("CensorBlacklist");
        Assert.Equal("***", Censor.Process("abc"));
    }

    [Fact]
    public void A_long_line_made_to_keep_the_filter_busy_comes_through_in_time()
    {
        LoadWords("a b c d e f");
        // The line begins like the listed phrase and fails only behind 200,000 spaces, which is
        // costly for a pattern that tries many ways to divide them.
        string line = "a" + new string(' ', 200_000) + "x";
        // Processor time is measured, so that waiting for a busy machine does not count.
        TimeSpan before = Environment.CpuUsage.TotalTime;
        Assert.Equal(line, Censor.Process(line));
        Assert.InRange((Environment.CpuUsage.TotalTime - before).TotalSeconds, 0, 2);
    }

    [Fact]
    public void The_sixth_line_in_two_seconds_locks_the_chat_for_five()
    {
        var limit = new AntiSpamTimer(5, 2, 5);
        // Five calls are admitted; the sixth at 1 s is refused and locks until 6 s. The refused
        // call at 5.9 s does not prolong that, so 6.001 s is admitted.
        double start = Clock.UnscaledTime;
        (double Time, bool Admitted)[] calls = [(0, true), (0.1, true), (0.2, true), (0.3, true), (0.4, true), (1, false), (5.9, false), (6.001, true)];
        foreach ((double time, bool admitted) in calls)
        {
            // Large steps are cut in the window, not here.
            app.Frame((float)(start + time - Clock.UnscaledTime));
            Assert.Equal(admitted, limit.MakeACall());
        }
    }
}
