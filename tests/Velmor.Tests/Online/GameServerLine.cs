using System.Text;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;

namespace Velmor.Tests.Online;

/// <summary>The game server as the device's calls see it; each is answered as the test wants.</summary>
sealed class GameServerLine
{
    public const string Silence = "silence";

    public List<HttpCall> Calls { get; } = [];
    /// <summary>By the path behind the server's address, without its query. The status first, then the body; null leaves the call open.</summary>
    public Func<string, (int, string)?> Answer { get; set; } = static _ => (200, "<Messages></Messages>");

    public GameServerLine(string address = "http://127.0.0.1:5080/")
    {
        HttpCall.Carrier = static call => call.Answer(404, []);
        ServerEndpoints.Load(address);
        HttpCall.Carrier = call =>
        {
            Calls.Add(call);
            switch (Answer(PathOf(call)))
            {
                case (200, Silence):
                    call.Fail(HttpOutcome.NoReply, "");
                    break;
                case (var status, var body):
                    call.Answer(status, Encoding.UTF8.GetBytes(body));
                    break;
            }
        };
    }

    public static string PathOf(HttpCall call) => call.Address.Split("/game/api/")[^1].Split('?')[0];
    public static string BodyOf(HttpCall call) => Encoding.UTF8.GetString(call.Body ?? []);

    public List<HttpCall> To(string path) => Calls.FindAll(call => PathOf(call) == path);

    /// <summary>A reply document with these messages, numbered as the server does.</summary>
    public static string Document(params (int Number, Message Message)[] messages) => ReplyDocument.Write(messages.Select(entry =>
    {
        entry.Message.SetCounter(entry.Number);
        return GameSerializer.JsonMessageSerializer(entry.Message);
    }));
}
