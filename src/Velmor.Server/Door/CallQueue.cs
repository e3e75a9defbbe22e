using System.Collections.Concurrent;
using System.Diagnostics;

namespace Velmor.Server;

/// <summary>
/// Lets one thread of its own answer all calls in the order in which they came, and a second one store what they changed.
/// An answer goes out when everything before it is on disk; meanwhile the first thread is at the next calls. Only who asked
/// for news and got none need not wait: he has been promised nothing.
/// </summary>
sealed class CallQueue : IDisposable
{
    /// <summary>Whoever was answered first should not wait long for the others.</summary>
    static readonly TimeSpan longestRound = TimeSpan.FromMilliseconds(4);

    readonly record struct Call(ServerRequest Request, TaskCompletionSource<ServerReply> Answered);
    readonly record struct Answer(Call Call, ServerReply Reply);

    readonly BlockingCollection<Call> waiting = [];
    readonly BlockingCollection<List<Answer>> unstored = [];
    readonly ServerCore core;
    readonly Thread working, storing;

    public CallQueue(ServerCore core)
    {
        this.core = core;
        working = new Thread(Work) { IsBackground = true, Name = "Calls" };
        storing = new Thread(Store) { IsBackground = true, Name = "Storing" };
        working.Start();
        storing.Start();
    }

    public Task<ServerReply> Take(ServerRequest request)
    {
        var call = new Call(request, new TaskCompletionSource<ServerReply>(TaskCreationOptions.RunContinuationsAsynchronously));
        waiting.Add(call);
        return call.Answered.Task;
    }

    public void Dispose()
    {
        waiting.CompleteAdding();
        working.Join();
        unstored.CompleteAdding();
        storing.Join();
        core.StoreAtEnd();
        waiting.Dispose();
        unstored.Dispose();
    }

    void Work()
    {
        foreach (var first in waiting.GetConsumingEnumerable())
        {
            var answers = core.AloneUnstored(() => AnswerRound(first));
            if (core.Documents.IsAllWritten)
                Send(answers);
            else if (answers.Count > 0)
                unstored.Add(answers);
        }
    }

    List<Answer> AnswerRound(Call next)
    {
        var begun = Stopwatch.GetTimestamp();
        List<Answer> answers = [];
        do
        {
            var reply = core.Handle(next.Request);
            if (next.Request.Verb == "GET" && reply == Session.NothingWaits)
                next.Answered.SetResult(reply);
            else
                answers.Add(new Answer(next, reply));
        }
        while (Stopwatch.GetElapsedTime(begun) < longestRound && waiting.TryTake(out next));
        return answers;
    }

    void Store()
    {
        foreach (var first in unstored.GetConsumingEnumerable())
        {
            var answers = first;
            // Those that wait together are stored together, so a slow disk holds them up once and not one after another.
            while (unstored.TryTake(out var more))
                answers.AddRange(more);
            core.Store();
            Send(answers);
        }
    }

    static void Send(List<Answer> answers)
    {
        foreach (var (call, reply) in answers)
            call.Answered.SetResult(reply);
    }
}
