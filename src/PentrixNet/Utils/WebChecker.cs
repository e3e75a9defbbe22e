/*
 * Sends one GET request from a coroutine and branches on the result: Ask starts the call, the
 * routine yields until it is done, and Answers judges it.
 */
namespace PentrixNet.Utils;

/// <summary>Whether there is a network, and whether an address answers.</summary>
public static class WebChecker
{
    public static bool IsNetworkReachable => Device.NetworkReachable;

    public static IEnumerator WebRequest(Action? connectionSuccess, Action? connectionError, string targetURL)
    {
        HttpCall? call = Ask(targetURL);
        if (call != null) yield return call;
        (Answers(call) ? connectionSuccess : connectionError)?.Invoke();
    }

    /// <summary>Goes on with one of the two routines.</summary>
    public static IEnumerator WebRequest(IEnumerator? connectionSuccess, IEnumerator? connectionError, string targetURL)
    {
        HttpCall? call = Ask(targetURL);
        if (call != null) yield return call;
        if ((Answers(call) ? connectionSuccess : connectionError) is { } next) yield return next;
    }

    /// <summary>
    /// Without a network no call is made; the null skips the wait, and Answers counts it as a
    /// failure.
    /// </summary>
    static HttpCall? Ask(string address) => IsNetworkReachable ? new HttpCall("GET", address).Send() : null;
    static bool Answers(HttpCall? call) => call is { Outcome: HttpOutcome.Reply, Status: < 400 };
}
