/*
 * Checks the tools around the game: the version label, the data added to crash reports, the window
 * for granting achievements, the answers of the test server and the sending of mail. The first
 * ones run inside TestApp, where an error that is meant to be logged is collected with TakeError.
 * The last two talk to a real socket on the loopback address. There Serve takes a single client
 * and runs the server's side of the talk, and the test awaits that task at the end so that a
 * failure in it is not lost.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Velmor.CloudDiagnostics;
using Velmor.Multiplayer.Admin;

namespace Velmor.Tests.App.Diagnostics;

public sealed class DiagnosticsTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    [Fact]
    public void The_version_stands_with_its_servers()
    {
        Assert.Equal("1.65a (Production)", BuildVersionUtility.GetBuildVersionWithEndpoint());
        Device.ProgramVersion = "1.0";
        Label text = new SceneObject("Version", app.Canvas).Add<Label>();
        // The component fills the label by itself; the frame gives it the time to do so.
        text.Object.Add<BuildVersion>();
        app.Frame();
        Assert.Equal("1.0 (Production)", text.Text);
    }

    [Fact]
    public void Crash_reports_name_the_build_while_its_provider_is_shown()
    {
        var manager = new SceneObject("Diagnostics", ui: false).Add<CloudDiagnosticsManager>();
        // Adding the provider after the manager is enough to register it, which is why registering
        // it by hand is an error.
        var provider = new SceneObject("Provider", ui: false).Add<CloudDiagnosticsDefaultDataProvider>();
        Assert.Equal("Default", CrashReporter.GetUserMetadata("buildTag"));
        manager.RegisterDataProvider(provider);
        app.TakeError("CloudDiagnosticsDefaultDataProvider is already registered!");
        // Disabling the provider empties the tag and also signs it off, so taking it out by hand
        // finds nothing to remove.
        provider.Enabled = false;
        Assert.Equal("", CrashReporter.GetUserMetadata("buildTag"));
        manager.UnregisterDataProvider(provider);
        app.TakeError("Failed to remove data provider: CloudDiagnosticsDefaultDataProvider. Was it added?");
        provider.Enabled = true;
        Assert.Equal("Default", CrashReporter.GetUserMetadata("buildTag"));
    }

    [Fact]
    public void A_test_report_leaves_two_errors_and_a_running_game()
    {
        var manager = new SceneObject("Diagnostics", ui: false).Add<CloudDiagnosticsManager>();
        var button = new SceneObject("Button", app.Canvas).Add<Button>();
        button.Click.Add(manager.DebugTestCloudDiagnostics);
        button.Press();
        // Both errors have to be collected in the order in which they were logged; the frame
        // afterwards shows that the game goes on.
        app.TakeError("Cloud Diagnostics exception 3 test!");
        app.TakeError("This error is a test.");
        app.Frame();
    }

    /// <summary>
    /// A platform on which signing in succeeds at once and which notes the achievements it is told
    /// to grant.
    /// </summary>
    sealed class Platform : IGameService
    {
        public readonly List<Achievements> Granted = [];
        public void ConnectWithGameServiceAccount(Action onLogicSuccess, Action<string> onLogicFailure, Action<string> onLogicError) => onLogicSuccess();
        public bool IsPlayerSignedIn() => true;
        public string PlayerId() => "";
        public string DisplayName() => "";
        public bool IsGoogleGamePlayAvailable() => true;
        public string GetCurrentConnectionError() => "";
        public void SetAchievement(Achievements achievement) => Granted.Add(achievement);
    }

    [Fact]
    public void Granting_an_achievement_by_hand_takes_it_off_the_list()
    {
        var platform = new Platform();
        new SceneObject("GameService", ui: false).Add<GameServiceController>().gameService = platform;
        // WinGame counts as gained already, so it is missing from the window and MechStar heads
        // the list.
        AchievementManager.mappedAwards = new() { [Achievements.WinGame] = new("WinGame") };
        AchievementsDebugWindow window = AchievementsDebugWindow.Template.Make(app.Canvas);
        app.Frame();
        // Reads the window anew at each call, so the same function serves before and after the
        // grant.
        string[] Listed() => [.. window.Object.GetAllInChildren<AchievementButton>().Select(entry => entry.buttonName.Text)];
        Assert.Equal(55, Listed().Length);
        window.Object.GetInChildren<AchievementButton>()!.achivementButton.Press();
        Assert.Equal([Achievements.MechStar], platform.Granted);
        Assert.DoesNotContain("MechStar", Listed());
        window.exitButton.Press();
        Assert.False(window.Object.ActiveSelf);
    }

    /// <summary>
    /// The status picks the kind of exception, with 408 standing apart from 500. The message is the
    /// text inside an XML body, or the body as it is when it is not XML.
    /// </summary>
    [Theory]
    [InlineData(200, "cleared", "cleared")]
    [InlineData(408, "<e>busy</e>", "TimeoutException busy")]
    [InlineData(500, "<?xml version=\"1.0\"?><e>broken</e>", "HttpRequestException broken")]
    [InlineData(500, "out of order", "HttpRequestException out of order")]
    public async Task The_test_servers_answers_reach_their_handlers(int status, string body, string told)
    {
        // Port 0 lets the system choose a free port, which can be read from LocalEndpoint once the
        // listener has started.
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        Task server = Serve(listener, async stream =>
        {
            // Waits for the beginning of the request, so that the answer does not come before the
            // question.
            await stream.ReadAtLeastAsync(new byte[4096], 10);
            // Content-Length counts bytes while Length counts characters; the two agree as long as
            // the test bodies are plain ASCII.
            await stream.WriteAsync(Encoding.UTF8.GetBytes($"HTTP/1.1 {status} x\r\nContent-Length: {body.Length}\r\nConnection: close\r\n\r\n{body}"));
        });
        string got = "";
        HttpCall call = new HttpCall("DELETE", $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/").SendAndWait();
        AdminTools.Finish(call, text => got = text, error => got = $"{error.GetType().Name} {error.Message}");
        Assert.Equal(told, got);
        await server;
    }

    [Fact]
    public async Task A_mail_goes_out_and_a_failure_is_told()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var received = new StringBuilder();
        Task server = Serve(listener, stream => TakeMail(stream, received));
        int port = ((IPEndPoint)listener.LocalEndpoint).Port;
        using var sender = new MailSender("", "", "127.0.0.1", port, enableSSL: false, useDefaultCredentials: false);
        var results = new List<Exception?>();
        // The last argument is a further recipient, who must appear in the talk with the server as
        // a RCPT TO of his own.
        sender.SendMail("player@velmor.example", "Tarnwick", "support@velmor.example", "A question",
            "Why is the lake wet?", (_, result) => results.Add(result.Error), "copy@velmor.example");
        app.WaitFor(() => results.Count == 1);
        // "nobody" is not a mail address. The failure arrives through the callback as a
        // FormatException instead of being thrown here, and the server, which takes only one
        // client, is not needed for it.
        sender.SendMail("nobody", "", "support@velmor.example", "", "", (_, result) => results.Add(result.Error));
        app.WaitFor(() => results.Count == 2);
        Assert.Null(results[0]);
        Assert.IsType<FormatException>(results[1]);
        Assert.Contains("RCPT TO:<copy@velmor.example>", received.ToString());
        Assert.Contains("Why is the lake wet?", received.ToString());
        listener.Stop();
        await server;
    }

    static async Task Serve(TcpListener listener, Func<NetworkStream, Task> answer)
    {
        using TcpClient client = await listener.AcceptTcpClientAsync();
        await answer(client.GetStream());
    }

    /// <summary>
    /// Speaks just enough SMTP to take one mail, and keeps each line it receives for the test to
    /// look at.
    /// </summary>
    static async Task TakeMail(NetworkStream stream, StringBuilder received)
    {
        using var reader = new StreamReader(stream, Encoding.ASCII);
        await using var writer = new StreamWriter(stream, Encoding.ASCII) { AutoFlush = true, NewLine = "\r\n" };
        // In SMTP the server speaks first; without this greeting the client would wait.
        await writer.WriteLineAsync("220 ready");
        bool inText = false;
        while (await reader.ReadLineAsync() is { } line)
        {
            received.AppendLine(line);
            // Lines of the mail itself get no answer. The single dot ends the text, falls through
            // to the next line, which clears inText, and is answered with 250.
            if (inText && line != ".") continue;
            inText = line == "DATA";
            await writer.WriteLineAsync(inText ? "354 go on" : line == "QUIT" ? "221 bye" : "250 ok");
            if (line is "." or "QUIT") return;
        }
    }
}
