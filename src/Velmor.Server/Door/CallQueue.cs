using System.Collections.Concurrent;
using System.Diagnostics;

namespace Velmor.Server;

/// <summary>
/// Lets one thread of its own answer all calls in the order in which they came. Those that wait together are stored
/// together, so a slow disk holds them up once and not one after another.
/// </summary>
sealed class CallQueue : IDisposable
{
    /// <summary>Whoever was answered first should not wait long for the others.</summary>
    static readonly TimeSpan longestRound = TimeSpan.FromMilliseconds(4);

    readonly record struct Call(ServerRequest Request, TaskCompletionSource<ServerReply> Answered);

    readonly BlockingCollection<Call> waiting = [];
    readonly List<(Call Call, ServerReply Reply)> answered = [];
    readonly ServerCore core;
    readonly Thread thread;

    public CallQueue(ServerCore core)
    {
        this.core = core;
        thread = new Thread(Work) { IsBackground = true, Name = "Calls" };
        thread.Start();
    }

    public Task<ServerReply> Answer(ServerRequest request)
    {
        var call = new Call(request, new TaskCompletionSource<ServerReply>(TaskCreationOptions.RunContinuationsAsynchronously));
        waiting.Add(call);
        return call.Answered.Task;
    }

    public void Dispose()
    {
        waiting.CompleteAdding();
        thread.Join();
        waiting.Dispose();
    }

    void Work()
    {
        foreach (var first in waiting.GetConsumingEnumerable())
        {
            core.Alone(() =>
            {
                var begun = Stopwatch.GetTimestamp();
                var next = first;
                do
                    answered.Add((next, core.Handle(next.Request)));
                while (Stopwatch.GetElapsedTime(begun) < longestRound && waiting.TryTake(out next));
                return true;
            });
            foreach (var (call, reply) in answered)
                call.Answered.SetResult(reply);
            answered.Clear();
        }
    }
}
