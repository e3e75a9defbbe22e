/*
 * Checks how one server address, given at the start or kept in online.json, turns into the
 * endpoints the online part uses, and which server a later start goes back to. The constructor
 * puts a carrier into HttpCall that notes the address of a call and answers 200 with the text in
 * settings, so no network is needed. A test sets settings first, then calls Load or Try, then runs
 * a frame, after which the answer has to be in effect.
 */
using System.Text;
using Velmor.Multiplayer;

namespace Velmor.Tests.Online;

public sealed class ServerEndpointsTests : IDisposable
{
    readonly TestApp app = new();
    readonly List<string> asked = [];
    /// <summary>
    /// Read when a call is carried, so a test can change the server's answer between two loads.
    /// </summary>
    string settings = "{}";

    public ServerEndpointsTests() => HttpCall.Carrier = call =>
    {
        asked.Add(call.Address);
        call.Answer(200, Encoding.UTF8.GetBytes(settings));
    };

    public void Dispose() => app.Dispose();

    [Fact]
    public void One_address_leads_to_all_services()
    {
        string key = new('a', 64);
        settings = """{"KitClientId":"velmor","ServerEndpoint":"https://games.example.com/api/"}""";
        ServerEndpoints.Load($"https://192.168.1.20:5443/#{key}");
        // Until a frame has run, the endpoint is derived from the address alone. The settings
        // answer then replaces it, while the account endpoint, which the answer does not name,
        // stays derived.
        Assert.Equal("https://192.168.1.20:5443/game/api/", ServerEndpoints.ServerEndpoint);
        Assert.Contains(key, HttpCall.TrustedKeys);
        app.Frame();
        Assert.Equal(["https://192.168.1.20:5443/settings"], asked);
        Assert.Equal(("https://games.example.com/api/", "https://192.168.1.20:5443/account/api", "velmor"),
            (ServerEndpoints.ServerEndpoint, ServerEndpoints.AuthApiEndpoint, ServerEndpoints.Network.ClientId));
    }

    [Fact]
    public void A_file_of_the_player_names_the_server_too()
    {
        Directory.CreateDirectory(Folders.Persistent);
        string file = Path.Combine(Folders.Persistent, "online.json");
        File.WriteAllText(file, """{"Server":"http://127.0.0.1:5080","AuthApiEndpoint":"https://accounts.example.com/api"}""");
        ServerEndpoints.Load();
        Assert.Equal(("http://127.0.0.1:5080/game/api/", "https://accounts.example.com/api"),
            (ServerEndpoints.ServerEndpoint, ServerEndpoints.AuthApiEndpoint));
        // Broken JSON has to leave an empty endpoint, not the one from the load before.
        File.WriteAllText(file, "{");
        ServerEndpoints.Load();
        Assert.Equal("", ServerEndpoints.ServerEndpoint);
        app.TakeError(file);
    }

    static void WriteFile(string server)
    {
        Directory.CreateDirectory(Folders.Persistent);
        File.WriteAllText(Path.Combine(Folders.Persistent, "online.json"), $$"""{"Server":"{{server}}"}""");
    }

    /// <summary>Which server a start without an address finds.</summary>
    string NextStart()
    {
        ServerEndpoints.Load();
        app.Frame();
        return ServerEndpoints.Server?.Place ?? "";
    }

    [Fact]
    public void The_server_that_worked_last_is_used_again_until_the_file_names_a_new_one()
    {
        // This answer is no JSON, so port 1 does not count as a server that worked and the next
        // start finds none.
        settings = "no server of the game";
        ServerEndpoints.Load("http://127.0.0.1:1");
        app.Frame();
        Assert.Equal("", NextStart());

        settings = """{"KitClientId":"velmor"}""";
        ServerEndpoints.Load("http://127.0.0.1:2");
        app.Frame();
        Assert.Equal("127.0.0.1:2", NextStart());

        WriteFile("http://127.0.0.1:3");
        Assert.Equal("127.0.0.1:3", NextStart());
        ServerEndpoints.Load("http://127.0.0.1:4");   // for this start only
        app.Frame();
        Assert.Equal("127.0.0.1:3", NextStart());

        // Unlike Load with an address, Try outlasts the start: port 5 wins although the file still
        // names port 3, until the file is written anew with port 6.
        ServerEndpoints.Try("http://127.0.0.1:5", static problem => Assert.Equal(ServerProblem.None, problem));
        app.Frame();
        Assert.Equal("127.0.0.1:5", NextStart());
        WriteFile("http://127.0.0.1:6");
        Assert.Equal("127.0.0.1:6", NextStart());
    }

    /// <summary>
    /// The cases are an address without a scheme, a file scheme, plain http to a host other than
    /// this machine, and a fragment of three characters where the key accepted above has 64.
    /// </summary>
    [Theory]
    [InlineData("127.0.0.1:5080")]
    [InlineData("file:///etc/passwd")]
    [InlineData("http://example.com/")]
    [InlineData("https://example.com/#abc")]
    public void A_wrong_address_is_refused_at_the_start(string address)
    {
        Assert.Null(StartOptions.Read(["--server", address], out string error));
        Assert.StartsWith($"--server {address}", error);
    }
}
