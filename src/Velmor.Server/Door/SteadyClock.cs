namespace Velmor.Server;

/// <summary>
/// The time of the machine when the server began, and from then on how long the server has been at work. Nobody falls silent
/// and no player's time runs out because the machine's clock was set or the machine slept.
/// </summary>
sealed class SteadyClock : TimeProvider
{
    /// <summary>The server looks at the clock every second, so a longer pause is none of its players'.</summary>
    static readonly TimeSpan longestPause = TimeSpan.FromSeconds(5);

    readonly Lock gate = new();
    readonly TimeProvider machine;
    DateTimeOffset now;
    long counted;

    public SteadyClock(TimeProvider machine) => (this.machine, now, counted) = (machine, machine.GetUtcNow(), machine.GetTimestamp());

    public override DateTimeOffset GetUtcNow()
    {
        lock (gate)
        {
            var current = machine.GetTimestamp();
            var passed = machine.GetElapsedTime(counted, current);
            counted = current;
            return now += passed < longestPause ? passed : longestPause;
        }
    }

    /// <summary>Makes up for a pause, so that dates are right again. To be called while nobody plays; time never goes back.</summary>
    public void CatchUp()
    {
        lock (gate)
        {
            var time = machine.GetUtcNow();
            if (time > now)
                now = time;
        }
    }
}
