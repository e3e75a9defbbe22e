namespace Velmor.Online.Tests;

/// <summary>Carries calls and replies on a clock of its own, and loses, doubles, delays and reorders them by its seed.</summary>
sealed class TestNet(int seed)
{
    const float UsualDelay = 0.1f;

    readonly Random chance = new(seed);
    readonly PriorityQueue<Action, (double At, int Order)> flying = new();
    int lost, doubled, order;
    float longestDelay;
    double now;

    public int Calls { get; private set; }
    public int LostOnes { get; private set; }

    /// <summary>So many calls of a hundred, and as many replies. Only what devices repeat by themselves gets lost or comes twice.</summary>
    public TestNet Lose(int percent)
    {
        lost = percent;
        return this;
    }

    public TestNet Double(int percent)
    {
        doubled = percent;
        return this;
    }

    /// <summary>Every fourth of them takes so many seconds at most.</summary>
    public TestNet Delay(float longest)
    {
        longestDelay = longest;
        return this;
    }

    public void Advance(float seconds)
    {
        now += seconds;
        while (flying.TryPeek(out _, out (double At, int) due) && due.At <= now) flying.Dequeue()();
    }

    /// <param name="isRepeated">the device sends it again until it has an answer</param>
    /// <param name="server">gives status and body</param>
    /// <param name="answer">status 0 when the time is over; only the first one counts</param>
    public void Carry(bool isRepeated, float timeLimit, Func<(int, byte[])> server, Action<int, byte[]> answer)
    {
        Calls++;
        flying.Enqueue(() => answer(0, []), (now + timeLimit, order++));
        for (int copies = isRepeated && Happens(doubled) ? 2 : 1; copies > 0; copies--)
            Fly(isRepeated, () =>
            {
                (int status, byte[] body) = server();
                Fly(isRepeated, () => answer(status, body));
            });
    }

    void Fly(bool isRepeated, Action arrive)
    {
        if (isRepeated && Happens(lost)) LostOnes++;
        else flying.Enqueue(arrive, (now + chance.NextSingle() * (isRepeated && Happens(25) ? Math.Max(UsualDelay, longestDelay) : UsualDelay), order++));
    }

    bool Happens(int percent) => chance.Next(100) < percent;
}
