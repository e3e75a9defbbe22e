namespace Velmor.Multiplayer;

/// <summary>
/// Whoever leaves a match may have steps that the server has not yet taken, and it takes none from people who are elsewhere.
/// So what leads out of the match waits for them.
/// </summary>
public static partial class RequestController
{
    const int Tries = 2;

    static readonly Queue<Action> behindLastSteps = [];
    static int triesLeft;

    public static bool IsSendingLastSteps => behindLastSteps.Count > 0;

    /// <param name="goOn">called at once when the server has all steps, otherwise when it has answered or stays silent</param>
    public static void AfterLastSteps(Action goOn)
    {
        behindLastSteps.Enqueue(goOn);
        if (behindLastSteps.Count > 1) return;
        triesLeft = Tries;
        SendLastSteps();
    }

    static void SendLastSteps()
    {
        if (triesLeft-- > 0 && HasUnsentSteps)
        {
            Action<string> take = OfThisStream<string>(ProcessSendActionResponse);
            PostWaiting(reply =>
            {
                take(reply);
                SendLastSteps();
            }, _ => SendLastSteps());
            return;
        }
        while (behindLastSteps.TryDequeue(out Action? goOn)) goOn();
    }
}
