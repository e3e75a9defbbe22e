/*
 * Checks how a pasted server address is read, tried and kept. The constructor opens the menu and
 * goes online to the server form, and each test then sets the reply to "/settings" in the server
 * field and pastes an address with Connect. Other requests are refused with status 400, so after a
 * good address the login form stays open to be read.
 */
using System.Text;
using Velmor.Multiplayer;

namespace Velmor.Tests.Menu.Account;

/// <summary>The way online of somebody who has only the game and an address that a friend has sent.</summary>
public sealed class ServerTests : IDisposable
{
    const string Form = "Forms/Server/Window";
    static readonly string key = new('a', 64);

    readonly TestApp app = new();
    /// <summary>
    /// The carrier reads this field at each call, so a test can change the server between two
    /// attempts.
    /// </summary>
    Action<HttpCall> server = Answering("""{"KitClientId":"velmor"}""");

    public ServerTests()
    {
        HttpCall.Carrier = call =>
        {
            if (call.Address.EndsWith("/settings", StringComparison.Ordinal)) server(call);
            else call.Answer(400, "{}"u8.ToArray());
        };
        app.Load(SceneController.SCENE_MENU_NAME);
        app.Run(0.3f);
        app.Click("Entries/Online");
        app.Frames(3);
    }

    public void Dispose() => app.Dispose();

    static Action<HttpCall> Answering(string text) => call => call.Answer(200, Encoding.UTF8.GetBytes(text));

    void Connect(string address)
    {
        Display.Clipboard = address;
        app.Click($"{Form}/More/Paste");
        app.Frame();
        app.Click($"{Form}/Answers/Main");
        app.Frames(3);
    }

    string Typed => app.Get<InputField>($"{Form}/Address").Text;

    [Fact]
    public void A_pasted_address_leads_to_the_sign_in_and_can_be_changed_there()
    {
        // The address is found among other words and a line break. The part after "#" becomes the
        // key that is expected of the server.
        Connect($"on your own network   https://192.168.1.20:5443/#{key}\n");
        Assert.Equal("Server: 192.168.1.20:5443", app.TextOf("Forms/Login/Window/WhichServer/Server"));
        Assert.Equal([key], HttpCall.TrustedKeys);

        app.Click("Forms/Login/Window/WhichServer/Server");
        app.Frames(3);
        Assert.Equal($"https://192.168.1.20:5443/#{key}", Typed);
        // Neither an attempt that fails nor one that is left before its answer may replace the
        // server or its key, even if the answer then comes and is a good one.
        server = static call => call.Fail(HttpOutcome.Failed, "");
        Connect("https://example.com");
        HttpCall? slow = null;
        server = call => slow = call;
        Connect("https://example.com");
        app.Click($"{Form}/Answers/Back");   // does not want to wait
        slow!.Answer(200, """{"KitClientId":"velmor"}"""u8.ToArray());
        app.Frames(3);
        Assert.Equal("192.168.1.20:5443", ServerEndpoints.Server!.Place);
        Assert.Equal([key], HttpCall.TrustedKeys);
        app.Click("Forms/Login/Window/WhichServer/Server");
        app.Frames(3);

        Prefs.SetText("localLoggedUserDataObj", "opens the account on the first server");
        server = Answering("""{"KitClientId":"velmor"}""");
        // The address differs but the key is the same, so it counts as the same server and the
        // saved login stays. For example.com it is put away, and it comes back with the key.
        Connect($"https://192.168.1.21:5443/#{key}");   // the same one
        Assert.True(Prefs.Has("localLoggedUserDataObj"));
        app.Click("Forms/Login/Window/WhichServer/Server");
        app.Frames(3);
        Connect("https://example.com");
        Assert.Equal("Server: example.com", app.TextOf("Forms/Login/Window/WhichServer/Server"));
        Assert.False(Prefs.Has("localLoggedUserDataObj"));
        app.Click("Forms/Login/Window/WhichServer/Server");
        app.Frames(3);
        Connect($"https://192.168.1.21:5443/#{key}");
        Assert.Equal("opens the account on the first server", Prefs.GetText("localLoggedUserDataObj"));
    }

    /// <summary>
    /// With None the mistake lies in the address itself. The two Unproven rows differ in the key:
    /// with one in the address, the reason is that another server answers.
    /// </summary>
    public static TheoryData<string, HttpOutcome, string> Mistakes => new()
    {
        { "127.0.0.1:5080", HttpOutcome.None, "or with http:// if the server runs on this machine" },
        { "http://192.168.1.20:5443/", HttpOutcome.None, "begins with https" },
        { "https://192.168.1.20:5443/#abc", HttpOutcome.None, "A part of the address is missing" },
        { "https://192.168.1.20:5443/", HttpOutcome.Unproven, "The server cannot prove" },
        { $"https://192.168.1.20:5443/#{key}", HttpOutcome.Unproven, "Another server" },
        { $"https://192.168.1.20:5443/#{key}", HttpOutcome.NoReply, "Nobody answers" },
        { "https://example.com/", HttpOutcome.Reply, "no Velmor server" },
    };

    [Theory, MemberData(nameof(Mistakes))]
    public void A_wrong_address_says_why_and_stays_to_be_mended(string address, HttpOutcome outcome, string reason)
    {
        // Reply stands for a server that answers with status 200 but sends a page instead of
        // settings.
        server = outcome == HttpOutcome.Reply ? Answering("<html>") : call => call.Fail(outcome, "");
        Connect(address);
        Assert.Contains(reason, app.TextOf($"{Form}/Error"), StringComparison.Ordinal);
        app.Click($"{Form}/Answers/Back");
        app.Frames(2);
        app.Click("Entries/Online");
        app.Frames(3);
        // The mistaken address is still there after leaving the form, while its error is gone.
        Assert.Equal((address, ""), (Typed, app.TextOf($"{Form}/Error")));
    }
}
