namespace Velmor.Server.Tests.Matches;

/// <summary>Carries calls and their replies, and loses, doubles, delays and reorders them by its seed.</summary>
/// <param name="lost">calls of a hundred, and the same of their replies</param>
/// <param name="longestDelay">in steps of 0.1 s</param>
sealed class LossyNet(Random chance, int lost, int doubled, int longestDelay)
{
    readonly PriorityQueue<Action, (int At, int Order)> flying = new();
    int now, order;

    public void Advance()
    {
        now++;
        while (flying.TryPeek(out _, out var due) && due.At <= now)
            flying.Dequeue()();
    }

    public void Call(Func<string?> server, Action<string?> device)
    {
        for (var copies = Happens(doubled) ? 2 : 1; copies > 0; copies--)
        {
            if (Happens(lost))
                continue;
            Fly(() =>
            {
                var reply = server();
                if (!Happens(lost))
                    Fly(() => device(reply));
            });
        }
    }

    bool Happens(int percent) => chance.Next(100) < percent;

    void Fly(Action arrive) => flying.Enqueue(arrive, (now + 1 + chance.Next(Happens(25) ? longestDelay : Math.Min(3, longestDelay)), order++));
}
