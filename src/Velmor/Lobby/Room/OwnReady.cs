namespace Velmor.Multiplayer;

/// <summary>
/// One's own "Ready". The call names no value: the server turns the mark over, and tells the whole room what holds then.
/// On a slow line that news comes when one has pressed again, and only the last one is true.
/// </summary>
sealed class OwnReady
{
    int expectedNews;

    /// <summary>One call has to be answered before the next.</summary>
    public bool IsOnItsWay { get; private set; }

    public void OnSent()
    {
        IsOnItsWay = true;
        expectedNews++;
    }

    public void OnAnswer(bool isTaken)
    {
        IsOnItsWay = false;
        if (!isTaken) ExpectLess();
    }

    /// <summary>The server tells what holds. False when that is outdated.</summary>
    public bool IsLastNews()
    {
        ExpectLess();
        return expectedNews == 0;
    }

    /// <summary>After a long silence a call counts as refused, and its news may still come.</summary>
    void ExpectLess() => expectedNews = Math.Max(0, expectedNews - 1);
}
