using System.Text;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Tests.Menu.Account;

/// <summary>Servers that accept everything, unless they are told otherwise.</summary>
sealed class MadeUpAccounts
{
    /// <summary>Each request with its body.</summary>
    public List<string> Requests { get; } = [];

    /// <summary>Answers by the last part of the path: a record, a text, or an exception for a broken connection.</summary>
    public Dictionary<string, object> Answers { get; } = [];

    /// <summary>For texts that come with another status than 200.</summary>
    public Dictionary<string, int> Status { get; } = [];

    /// <summary>They do not answer for now.</summary>
    public bool IsSilent { get; set; }
    readonly List<HttpCall> waiting = [];

    /// <summary>Their answers come after all.</summary>
    public void AnswerLate()
    {
        IsSilent = false;
        foreach (HttpCall call in waiting) Carry(call);
    }

    public void Refuse(string operation, Error error, params string[] broken) => Answers[operation] = new ErrorResponse(Result.Error, error, [.. broken]);

    /// <summary>Takes the place of the network.</summary>
    public void Connect()
    {
        AuthRequestController.Address = "http://accounts";
        HttpCall.Carrier = Carry;
    }

    void Carry(HttpCall call)
    {
        string path = call.Address.Split('?')[0], operation = path[(path.LastIndexOf('/') + 1)..];
        Requests.Add(operation + Encoding.UTF8.GetString(call.Body ?? []));
        if (IsSilent)
        {
            waiting.Add(call);
            return;
        }
        switch (Answers.GetValueOrDefault(operation, "{}"))
        {
            case Exception error: call.Fail(HttpOutcome.Failed, error.Message); break;
            case ErrorResponse refusal: call.Answer(400, Encoding.UTF8.GetBytes(refusal.ToJson())); break;
            case AccountRecord reply: call.Answer(200, Encoding.UTF8.GetBytes(reply.ToJson())); break;
            case var text: call.Answer(Status.GetValueOrDefault(operation, 200), Encoding.UTF8.GetBytes((string)text)); break;
        }
    }
}
