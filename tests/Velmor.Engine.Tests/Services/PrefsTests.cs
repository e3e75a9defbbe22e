/*
 * Checks that Prefs keeps its values on disk, in preferences.txt under Folders.Persistent. A test
 * sets values, lets a frame end or calls Save, then calls Reopen, which makes Prefs start again
 * from the file as a new run of the program would. What is read after Reopen therefore proves what
 * was written, not what was in memory.
 */
using System.Globalization;

namespace Velmor.Engine.Tests;

public sealed class PrefsTests : IDisposable
{
    readonly TestApp app = new();
    public PrefsTests() => Prefs.UseFile();
    public void Dispose() => app.Dispose();

    /// <summary>
    /// This name hides System.IO.File within the class, so the tests must write that type out in
    /// full.
    /// </summary>
    static string File => Path.Combine(Folders.Persistent, "preferences.txt");
    static void Reopen() => Prefs.UseFile();

    [Fact]
    public void Changes_are_on_the_disk_at_the_end_of_the_frame()
    {
        CultureInfo before = CultureInfo.CurrentCulture;
        // German writes 0.1 as "0,1", so the float comes back right only if writing and reading
        // agree whatever the culture.
        CultureInfo.CurrentCulture = new CultureInfo("de-DE");
        // Holds what a file of lines and tabs could trip over: a tab, a line end, a backslash
        // followed by n, a whole surrogate pair, half of one, which UTF-8 cannot encode, and a
        // zero character.
        string odd = "tab\t line\n \\n \ud83d\ude00 half \ud83d end \0";
        Prefs.SetInt("OfflineGameId", -7);
        Prefs.SetFloat("Volume", 0.1f);
        Prefs.SetText("Odd key\t", odd);
        Prefs.SetText("Empty", "");
        app.Frame();
        Reopen();
        Assert.Equal((-7, 0.1f, odd), (Prefs.GetInt("OfflineGameId"), Prefs.GetFloat("Volume"), Prefs.GetText("Odd key\t")));
        Assert.True(Prefs.Has("Empty"));
        // Volume was stored as a float, so asking for an int gives the default.
        Assert.Equal(3, Prefs.GetInt("Volume", 3));
        Prefs.DeleteAll();
        Prefs.Save();
        Reopen();
        Assert.False(Prefs.Has("Volume"));
        CultureInfo.CurrentCulture = before;
    }

    [Fact]
    public void Only_their_owner_can_read_them()
    {
        if (OperatingSystem.IsWindows()) return;
        const UnixFileMode others = UnixFileMode.GroupRead | UnixFileMode.OtherRead | UnixFileMode.GroupExecute | UnixFileMode.OtherExecute;
        Directory.CreateDirectory(Folders.Persistent);
        // File and folder are made here with the usual rights of the process, so Save has to
        // narrow rights that already exist.
        System.IO.File.WriteAllText(File, "preferences 1\nend\n");   // of an earlier version
        Prefs.SetInt("A", 1);
        Prefs.Save();
        // The two modes are joined before the mask, so a forbidden bit on either the file or the
        // folder fails the test.
        Assert.Equal(default, others & (System.IO.File.GetUnixFileMode(File) | System.IO.File.GetUnixFileMode(Folders.Persistent)));
    }

    [Fact]
    public void Counters_reach_the_disk_with_the_next_other_change()
    {
        Prefs.SetInPassing("Events", 7);
        app.Frame();
        // A value set in passing does not cause a write by itself; it goes along with the next
        // SetInt, or with an explicit Save as below.
        Assert.False(System.IO.File.Exists(File));
        Prefs.SetInt("Volume", 3);
        app.Frame();
        Reopen();
        Assert.Equal(7, Prefs.GetInt("Events"));
        Prefs.SetInPassing("Seconds", "12");
        Prefs.Save();
        Reopen();
        Assert.Equal("12", Prefs.GetText("Seconds"));
        Prefs.Delete("Seconds");
        Prefs.Save();
        Reopen();
        Assert.False(Prefs.Has("Seconds"));
    }

    /// <summary>
    /// B is never readable in these cases and must give its default of 1. A is kept wherever its
    /// own line is whole, even after a broken first line.
    /// </summary>
    [Theory]
    [InlineData("preferences 1\nint\tA\t5\nint\tB\t7", 5)]   // cut off: it may have been 70
    [InlineData("preferences 1\nint\tA\t5\nint\tB\tseven\nend\n", 5)]
    [InlineData("\0\0\0\0\nint\tA\t5\nend\n", 5)]
    [InlineData("\0\0\0\0", 1)]
    [InlineData("", 1)]
    public void What_can_be_read_of_a_damaged_file_is_kept_and_the_file_lies_aside(string content, int a)
    {
        Directory.CreateDirectory(Folders.Persistent);
        System.IO.File.WriteAllText(File, content);
        // The constructor called UseFile before this content existed, so the file is read here, on
        // the first Get.
        Assert.Equal((a, 1), (Prefs.GetInt("A", 1), Prefs.GetInt("B", 1)));
        app.TakeError("The preferences are damaged");
        Assert.Equal(content, System.IO.File.ReadAllText(Assert.Single(Directory.GetFiles(Folders.Persistent, "*damaged*"))));
        // The rescued values must survive a reopening even though nothing was set since.
        app.Frame();   // without any change
        Reopen();
        Assert.Equal(a, Prefs.GetInt("A", 1));
        Prefs.SetInt("A", 2);
        app.Frame();
        Reopen();
        Assert.Equal(2, Prefs.GetInt("A"));
    }

    [Fact]
    public void What_a_full_disk_refused_is_written_as_soon_as_there_is_room()
    {
        Prefs.SetInt("A", 1);
        app.Frame();
        // Prefs writes by way of this name, so a directory there makes the write fail as a full
        // disk would.
        string inTheWay = File + ".new";
        // Two occasions must catch up on the refused write: another change, and the end of the
        // program. A goes from 1 to 2 in the first round and to 3 in the second.
        foreach (Action later in (Action[])[() => Prefs.SetInt("B", 2), App.End])
        {
            Directory.CreateDirectory(inTheWay);
            Prefs.SetInt("A", Prefs.GetInt("A") + 1);
            app.Frames(2);
            app.TakeError("The preferences cannot be written");
            Directory.Delete(inTheWay);
            later();
            app.Frame();
            int known = Prefs.GetInt("A");
            Reopen();
            Assert.Equal(known, Prefs.GetInt("A"));
        }
    }

    [Fact]
    public void Profiles_do_not_meet()
    {
        string home = Folders.Persistent;
        Prefs.SetInt("A", 1);
        Prefs.Save();
        // The file follows Folders.Persistent only together with Reopen, so both are changed as a
        // pair.
        Folders.Persistent = Path.Combine(home, "other");
        Reopen();
        Assert.False(Prefs.Has("A"));
        Folders.Persistent = home;
        Reopen();
        Assert.Equal(1, Prefs.GetInt("A"));
        Assert.Throws<ArgumentException>(() => Folders.UseProfile("../x"));
    }

    [Fact]
    public void Two_programs_never_share_a_profile()
    {
        // The claim lasts as long as its stream is open. A second claim gets null even within the
        // same process, and disposing the first frees the profile.
        using (Stream? first = Folders.Claim(default))
        {
            Assert.NotNull(first);
            Assert.Null(Folders.Claim(default));
        }
        using Stream? next = Folders.Claim(default);
        Assert.IsType<FileStream>(next);
    }
}
