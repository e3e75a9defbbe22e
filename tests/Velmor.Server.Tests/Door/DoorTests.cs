/*
 * Checks what surrounds the core: the network door, settings and command line, the console, and
 * the clock. Some tests open a ServerDoor on a free port and call it over HTTP, others start the
 * built server as a process of its own and read its output. SlowOutput and Machine stand in for a
 * console that blocks and a machine whose clocks jump. Tests that change the environment, create
 * folders or start processes undo this in a finally block, so that it also happens when an
 * assertion fails.
 */
using System.Diagnostics;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Connections;

namespace Velmor.Server.Tests.Door;

public class DoorTests
{
    [Fact]
    public async Task A_game_on_another_machine_knows_the_server_by_its_key_and_no_call_can_be_huge()
    {
        using var server = new TestServer();
        var ann = server.Player("Ann");
        using var certificate = OwnCertificate.Load(OwnCertificate.Make());
        await using var door = new ServerDoor(server.Core);
        // Port 0 lets the system pick a free one. The returned port is for plain HTTP on this
        // machine, while NetworkPort is the encrypted one for others.
        var port = await door.Open(0, (0, certificate));

        var seen = "";
        using var outside = new HttpClient(new HttpClientHandler
        {
            ServerCertificateCustomValidationCallback = (_, shown, _, _) =>
            {
                // The callback runs during the handshake and accepts any certificate. It notes the
                // SHA-256 of the public key, which must equal what KeyOf gives for the same
                // certificate.
                seen = Convert.ToHexStringLower(SHA256.HashData(shown!.PublicKey.ExportSubjectPublicKeyInfo()));
                return true;
            },
        });
        Assert.Contains("KitClientId", await outside.GetStringAsync($"https://127.0.0.1:{door.NetworkPort}/settings", TestContext.Current.CancellationToken));
        Assert.Equal(OwnCertificate.KeyOf(certificate), seen);

        using var game = new HttpClient { BaseAddress = new Uri($"http://127.0.0.1:{port}/game/api/") };
        game.DefaultRequestHeaders.Authorization = new("Bearer", ann.Token);
        // The limit depends on the path: Room/Message refuses 70,000 characters, while
        // Velmor/Action still takes 100,000 and refuses 300,000.
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, await Post("Room/Message", 70_000));
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, await Post("Velmor/Action", 300_000));
        Assert.Equal(HttpStatusCode.OK, await Post("Velmor/Action", 100_000));
        // From here on every call of this client carries the header, so this comes last. The body
        // is tiny, so the refusal is due to the header alone.
        game.DefaultRequestHeaders.Add("Large", new string('x', 20_000));
        Assert.Equal(HttpStatusCode.RequestHeaderFieldsTooLarge, await Post("Velmor/Action", 10));

        // The padding sits in an XML comment, so the body is an empty but valid action at any
        // length.
        async Task<HttpStatusCode> Post(string path, int length) =>
            (await game.PostAsync(path, new StringContent($"<Action><!--{new string(' ', length)}--></Action>", Encoding.UTF8, "application/xml"))).StatusCode;
    }

    [Fact]
    public void A_service_without_a_home_keeps_its_data_where_it_is_told()
    {
        const string home = "XDG_DATA_HOME";
        var (before, folder) = (Environment.GetEnvironmentVariable(home), Path.GetTempPath());
        // Nothing can be created below /dev/null, so the usual place for data is out of reach. The
        // variable belongs to the whole process and is put back in the end.
        Environment.SetEnvironmentVariable(home, "/dev/null/none");
        try
        {
            Assert.Equal(folder, ServerOptions.Read(["--data", folder], out _)!.Data);
        }
        finally
        {
            Environment.SetEnvironmentVariable(home, before);
        }
    }

    [Fact]
    public void Settings_with_their_secrets_are_read_by_their_owner_only_and_stay()
    {
        var folder = Path.Combine(Path.GetTempPath(), $"velmor-server-{Guid.NewGuid():N}");
        try
        {
            var settings = SettingsFile.Load(folder);
            // The first call creates the settings, secrets included, and the second must read the
            // same ones instead of making new ones.
            Assert.Equivalent(settings, SettingsFile.Load(folder), strict: true);
            Assert.True(settings.KitClientSecret.Length >= 32);
            // While one store has the folder open, a second cannot open it, so two servers cannot
            // share their data. It also leaves a database file behind for the check of the rights
            // below.
            using (SqliteStore.In(folder))
                Assert.Throws<Microsoft.Data.Sqlite.SqliteException>(() => SqliteStore.In(folder));
            // Windows has no such file modes. Elsewhere they must match exactly, so any right for
            // the group or others fails the test.
            if (!OperatingSystem.IsWindows())
                foreach (var file in Directory.GetFiles(folder))
                    Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>
    /// An IPv4 address counts the same when it is wrapped in IPv6. Of an IPv6 address the first
    /// four groups decide, since a device can change the rest by itself. Link-local addresses share
    /// these groups with all their neighbours, so they are compared whole.
    /// </summary>
    [Theory]
    [InlineData("192.168.1.20", "::ffff:192.168.1.20", true)]
    [InlineData("192.168.1.20", "192.168.1.21", false)]
    [InlineData("2001:db8:1:2::1", "2001:db8:1:2:aaaa::9", true)]
    [InlineData("2001:db8:1:2::1", "2001:db8:1:3::1", false)]
    [InlineData("fe80::1", "fe80::2", false)]
    public void A_sender_stays_the_same_whichever_of_his_addresses_he_takes(string one, string other, bool isSame) =>
        Assert.Equal(isSame, ServerDoor.SenderOf(IPAddress.Parse(one)) == ServerDoor.SenderOf(IPAddress.Parse(other)));

    [Fact]
    public async Task Behind_a_web_server_on_this_machine_a_player_has_his_own_address()
    {
        using var server = new TestServer();
        server.Player("Anna");
        await using var door = new ServerDoor(server.Core);
        using var proxy = new HttpClient { BaseAddress = new Uri($"http://127.0.0.1:{await door.Open(0)}/account/api/Account/") };
        // The last entry is the one the nearest web server adds, and it is the one expected on the
        // console. Anything before it may have come from the sender himself.
        proxy.DefaultRequestHeaders.Add("X-Forwarded-For", "10.0.0.1, 203.0.113.7");
        var wish = new StringContent("""{"loginOrEmail":"Anna","newPassword":"bread and salt"}""", Encoding.UTF8, "application/json");
        await proxy.PostAsync("ResetPassword", wish, TestContext.Current.CancellationToken);
        Assert.Contains(" 203.0.113.7 has chosen", Assert.Single(server.Console));
    }

    [Fact]
    public async Task One_sender_holds_only_so_many_connections()
    {
        var held = new TaskCompletionSource();
        var taken = 0;
        // The inner step counts the connections let through and keeps them open until the test
        // releases them.
        var limit = new ConnectionLimit(2).Before(_ =>
        {
            taken++;
            return held.Task;
        });
        static DefaultConnectionContext From(string address) => new() { RemoteEndPoint = new IPEndPoint(IPAddress.Parse(address), 1) };
        Task[] open = [limit(From("10.0.0.1")), limit(From("10.0.0.1")), limit(From("10.0.0.2"))];
        // The third connection from the same address ends at once without reaching the inner step,
        // so the count stays at three, while the other address still got its place.
        Assert.True(limit(From("10.0.0.1")).IsCompleted);
        Assert.Equal(3, taken);
        held.SetResult();
        await Task.WhenAll(open);
        // The earlier connections have ended and given back their places, so the same address is
        // let in again and the count rises to four.
        await limit(From("10.0.0.1"));
        Assert.Equal(4, taken);
    }

    [Fact]
    public async Task A_console_that_stands_still_and_a_full_disk_hold_up_nobody()
    {
        using var output = new SlowOutput();
        using var lines = new LineWriter(output);
        // Both calls must return although the output is still blocked; if they waited for it, the
        // line that opens the gate would not be reached.
        lines.Write("lost");
        lines.Write("written");
        output.GoesOn.Set();
        // The first line fails in the output, and the second arrives all the same, so one failure
        // does not end the writer.
        Assert.Equal("written", await output.Written.Task);
    }

    /// <summary>Takes nothing for a while, and then fails once.</summary>
    sealed class SlowOutput : StringWriter
    {
        public ManualResetEventSlim GoesOn { get; } = new();
        /// <summary>
        /// The waiting test goes on elsewhere and not inside WriteLine, on the thread that writes.
        /// </summary>
        public TaskCompletionSource<string> Written { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);

        public override void WriteLine(string? line)
        {
            GoesOn.Wait();
            if (line == "lost")
                throw new IOException("No space left on device");
            Written.SetResult(line!);
        }
    }

    [Fact]
    public void The_servers_time_goes_on_evenly_whatever_happens_to_the_machines()
    {
        var machine = new Machine();
        var clock = new SteadyClock(machine);
        var begun = clock.GetUtcNow();
        Assert.Equal(machine.Time, begun);
        // The wall clock jumps back 300 days while the counter moves by two seconds. The server's
        // time follows the counter.
        machine.Time += TimeSpan.FromDays(-300);
        machine.Counted += TimeSpan.FromSeconds(2);
        Assert.Equal(begun.AddSeconds(2), clock.GetUtcNow());
        // It slept for a night.
        machine.Counted += TimeSpan.FromHours(8);
        // Of the eight hours on the counter only a few seconds are taken over, so nothing in the
        // server runs out at one stroke.
        Assert.InRange(clock.GetUtcNow() - begun, TimeSpan.FromSeconds(2), TimeSpan.FromSeconds(10));
        // The wall clock is still 300 days behind, and catching up must not turn the time back.
        clock.CatchUp();
        Assert.InRange(clock.GetUtcNow() - begun, TimeSpan.FromSeconds(2), TimeSpan.FromSeconds(10));
        machine.Time = begun.AddHours(8);
        // Now the wall clock is ahead, and the server's time jumps forward to it. The gap is
        // closed only when CatchUp is called.
        clock.CatchUp();
        Assert.Equal(machine.Time, clock.GetUtcNow());
    }

    /// <summary>
    /// A machine whose wall clock and counter are set independently, as when somebody changes the
    /// date or the machine sleeps.
    /// </summary>
    sealed class Machine : TimeProvider
    {
        public DateTimeOffset Time { get; set; } = new(2026, 1, 9, 12, 0, 0, TimeSpan.Zero);
        public TimeSpan Counted { get; set; }
        /// <summary>
        /// With this frequency one unit of the counter is one tick, so the ticks of Counted serve
        /// as the timestamp unchanged.
        /// </summary>
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;
        public override DateTimeOffset GetUtcNow() => Time;
        public override long GetTimestamp() => Counted.Ticks;
    }

    /// <summary>
    /// The cases are a port that is no number, an option without its value, and an option that does
    /// not exist.
    /// </summary>
    [Theory]
    [InlineData("--port 80x")]
    [InlineData("--data")]
    [InlineData("--everything")]
    public void A_command_line_that_makes_no_sense_is_explained(string words)
    {
        Assert.Null(ServerOptions.Read(words.Split(' '), out var problem));
        Assert.NotEqual("", problem);
    }

    [Fact]
    public void Without_a_console_the_server_goes_on()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There is no nohup.");
        // It leaves a program an input that cannot be read.
        var program = Path.Combine(AppContext.BaseDirectory, "Velmor.Server.dll");
        // The input is opened for writing only, so each attempt to read it fails. The program's
        // path arrives as $0, and exec puts the server in the place of the shell, so Kill reaches
        // the server itself.
        var start = new ProcessStartInfo("sh", ["-c", "exec dotnet \"$0\" --memory --port 0 0> /dev/null", program])
        {
            RedirectStandardOutput = true,
        };
        using var server = Process.Start(start)!;
        try
        {
            Assert.StartsWith("Ready", server.StandardOutput.ReadLine());
            // A server that took the failing input for its end would be gone within this second.
            Assert.False(server.WaitForExit(TimeSpan.FromSeconds(1)));
        }
        finally
        {
            server.Kill();
        }
    }

    [Fact]
    public void Other_machines_know_the_server_again_after_a_new_start()
    {
        var folder = Directory.CreateTempSubdirectory("velmor-server").FullName;
        try
        {
            SettingsFile.Save(folder, SettingsFile.New() with { NetworkPort = 0 });   // any that is free
            var first = CertificateAfterStart();
            Assert.NotNull(first);
            // The bytes are compared, so a certificate made anew at the second start would fail
            // here.
            Assert.Equal(first, CertificateAfterStart());
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }

        // Starts the real server once on the shared folder, waits until it is ready, ends it, and
        // returns the certificate then found in its settings.
        byte[]? CertificateAfterStart()
        {
            var program = Path.Combine(AppContext.BaseDirectory, "Velmor.Server.dll");
            var start = new ProcessStartInfo("dotnet", [program, "--network", "--port", "0", "--data", folder])
            {
                RedirectStandardInput = true,
                RedirectStandardOutput = true,
            };
            using var server = Process.Start(start)!;
            try
            {
                Assert.StartsWith("Ready", server.StandardOutput.ReadLine());
            }
            finally
            {
                server.Kill();
                // Kill does not wait. The process must be gone before the next start, because an
                // open store keeps others out of the folder.
                server.WaitForExit();
            }
            return SettingsFile.Load(folder).Certificate;
        }
    }

    [Fact]
    public void In_the_background_the_server_leaves_the_terminal_to_others_until_it_is_brought_back()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux() && File.Exists("/usr/bin/script"), "There is no terminal to try it in.");
        var program = Path.Combine(AppContext.BaseDirectory, "Velmor.Server.dll");
        // The script program supplies a terminal, and -m gives the shell job control. The server
        // starts in the background, read takes one line from the terminal, and fg then brings the
        // server to the front. With -e the exit code of the command is passed on, which the last
        // assertion needs.
        var start = new ProcessStartInfo("script", ["-qec", $"sh -mc 'dotnet \"{program}\" --memory --port 0 & read word; fg'", "/dev/null"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        using var terminal = Process.Start(start)!;
        try
        {
            var seen = "";
            ReadTo("on this machine");
            terminal.WaitForExit(TimeSpan.FromSeconds(1));   // by now it would have taken the terminal
            // This line is meant for the shell's read. If the server took it, the shell would go
            // on waiting and fg would not come.
            terminal.StandardInput.WriteLine("other work");
            // On fg the shell prints the command line of the job, so this text shows that the
            // server is in front again.
            ReadTo("--memory");
            Assert.Contains("other work", seen);
            terminal.StandardInput.WriteLine("players");
            ReadTo("Nobody is signed in");
            // The typed word may appear once, as the terminal's echo; a second one would mean that
            // the server echoes it too.
            Assert.Single(Regex.Matches(seen, "players"));
            terminal.StandardInput.WriteLine("stop");
            terminal.WaitForExit();
            Assert.Equal(0, terminal.ExitCode);

            // Gathers the output in seen, where the assertions look at it too, and returns at once
            // if the text is already there. If the output ends first, the exception carries all
            // that was read.
            void ReadTo(string text)
            {
                while (!seen.Contains(text))
                    seen += terminal.StandardOutput.ReadLine() ?? throw new EndOfStreamException(seen);
            }
        }
        finally
        {
            terminal.Kill(entireProcessTree: true);
        }
    }

    [Fact]
    public void The_console_has_the_switches_for_trials()
    {
        using var server = new TestServer();
        var ann = server.Player("Ann");
        var console = new ServerConsole(server.Core);
        Assert.Contains("Ann", console.Run("players"));
        // The name is typed in small letters on purpose, as case must not matter. The answer
        // afterwards differs from that after a sign-out: status 1 here, 0 for Ben.
        console.Run("forget ann");
        Assert.Contains("ErrorStatus\\\":1", ann.Get("Velmor/Update").Text);
        var ben = server.Player("Ben");
        console.Run("signout BEN");
        Assert.Contains("ErrorStatus\\\":0", ben.Get("Velmor/Update").Text);
        // Ann has been forgotten and must come in again, or her calls below would not get the
        // usual answer.
        ann = server.Player("Ann");
        console.Run("drop 3");
        // The number means one call in so many: of three calls in a row exactly one gets 503.
        Assert.Equal(1, Enumerable.Range(0, 3).Count(_ => ann.Get("Velmor/Update").Status == 503));
        console.Run("planned 11:00 13:30");
        // Only times of day are typed; the date is added by the server.
        Assert.Equal(new DateTime(2026, 1, 10, 13, 30, 0), server.Core.Faults.PlannedMaintenance?.End);
        Assert.Contains("stop", console.Run("what"));
        // Other commands return a text to show, and null is the sign to end.
        Assert.Null(console.Run("stop"));
    }
}
