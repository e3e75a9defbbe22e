using Velmor.Multiplayer;
using Velmor.Server.Tests;

namespace Velmor.Online.Tests.Rooms;

/// <summary>One person at the real screens of the lobby, with the real server behind them; the others only call it.</summary>
sealed class LobbyVisit : IDisposable
{
    const float Step = 0.5f;

    public LobbyVisit(string name, bool phone = false)
    {
        App = new(phone);
        Prefs.SetInt(PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 1);
        HttpCall.Carrier = Carry;
        ServerEndpoints.Load("http://127.0.0.1:5080");
        TestDevice me = Server.Player(name);
        (PlayerInfo.me.Token, PlayerInfo.me.PlayerStats.Id, PlayerInfo.me.PlayerStats.Name) = (me.Token, me.Session.Id, name);
    }

    public TestServer Server { get; } = new();
    public TestApp App { get; }
    /// <summary>What the server did not answer with success.</summary>
    public List<string> Refusals { get; } = [];
    /// <summary>The answer to the next call with this in its address gets lost; the server has done what it asks.</summary>
    public string? LosesAnswerTo { get; set; }
    /// <summary>While there is one, answers with people or rooms wait in it.</summary>
    public List<Action>? LateLists { get; set; }
    /// <summary>Nothing reaches the server.</summary>
    public bool IsCutOff { get; set; }
    /// <summary>What the device notices of that.</summary>
    public HttpOutcome CutOff { get; set; } = HttpOutcome.Failed;
    public Multiplayer.Lobby Lobby => Scenes.FindFirst<Multiplayer.Lobby>()!;

    public void Open()
    {
        App.Load(SceneController.SCENE_LOBBY_NAME);
        Run(3);
    }

    public void Run(float seconds)
    {
        for (; seconds > 0; seconds -= Step)
        {
            App.Run(Step);
            Server.Pass(Step);
        }
    }

    public void Click(string path)
    {
        App.Click(path);
        Run(2);
    }

    public void Dispose()
    {
        App.Dispose();
        Server.Dispose();
    }

    void Carry(HttpCall call)
    {
        if (IsCutOff)
        {
            call.Fail(CutOff, "no network");
            return;
        }
        var address = new Uri(call.Address);
        var reply = Server.Send(call.Verb, address.PathAndQuery, call.Body ?? [], [.. call.Headers.Select(header => (header.Key, header.Value))]);
        if (reply.Status != 200) Refusals.Add($"{call.Verb} {address.AbsolutePath}: {reply.Status} {reply.Text}");
        if (LateLists != null && address.AbsolutePath.EndsWith("List", StringComparison.Ordinal)) LateLists.Add(() => call.Answer(reply.Status, reply.Body));
        else if (LosesAnswerTo is not { } lost || !address.AbsolutePath.EndsWith(lost, StringComparison.Ordinal)) call.Answer(reply.Status, reply.Body);
        else
        {
            LosesAnswerTo = null;
            call.Fail(HttpOutcome.NoReply, "");
        }
    }
}
