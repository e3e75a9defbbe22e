/// <summary>Limits how often something may be done: so many times in an interval; who tries more is locked out for a while.</summary>
public sealed class AntiSpamTimer
{
    /// <summary>The times of the last admitted calls, as a ring.</summary>
    readonly double[] callsTimes;
    int currentIndex;
    double spamProtectedTime;

    /// <param name="requiredInterval">in seconds</param>
    /// <param name="spamPenaltyDuration">in seconds</param>
    public AntiSpamTimer(int allowedCallsNumber, float requiredInterval, float spamPenaltyDuration)
    {
        AllowedCallsNumber = allowedCallsNumber;
        RequiredInterval = requiredInterval;
        SpamPenaltyDuration = spamPenaltyDuration;
        callsTimes = new double[allowedCallsNumber];
        Array.Fill(callsTimes, -requiredInterval);
    }

    /// <summary>Changed later, it does not change how many calls are remembered.</summary>
    public int AllowedCallsNumber { get; set; }
    public float RequiredInterval { get; set; }
    public float SpamPenaltyDuration { get; set; }

    /// <summary>Whether the call is admitted; then it counts.</summary>
    public bool MakeACall()
    {
        double now = Clock.UnscaledTime;
        if (now < spamProtectedTime) return false;
        if (now - callsTimes[currentIndex] < RequiredInterval)
        {
            spamProtectedTime = now + SpamPenaltyDuration;
            return false;
        }
        callsTimes[currentIndex] = now;
        currentIndex = (currentIndex + 1) % callsTimes.Length;
        return true;
    }
}
