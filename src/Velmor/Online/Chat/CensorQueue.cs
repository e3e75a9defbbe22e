using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>Masks words beside the game, one line after another.</summary>
/// <param name="done">is told on the main thread</param>
sealed class CensorQueue(Action<ChatMessage> done)
{
    readonly Queue<ChatMessage> waiting = [];
    bool isWorking;

    public void Add(ChatMessage line) => waiting.Enqueue(line);

    /// <summary>Each frame.</summary>
    public void GoOn()
    {
        if (isWorking || !waiting.TryDequeue(out ChatMessage? line)) return;
        isWorking = true;
        string typed = line.GetMessage();
        Task.Run(() =>
        {
            string censored = Censor.Process(typed);
            MainThread.Post(() =>
            {
                isWorking = false;
                line.SetMessage(censored);
                done(line);
            });
        });
    }
}
