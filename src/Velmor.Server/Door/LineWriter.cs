using System.Collections.Concurrent;

namespace Velmor.Server;

/// <summary>
/// Writes the server's lines beside its work. A console stands still while somebody marks text in it, and a file may lie on a
/// full disk: neither may hold up those who play.
/// </summary>
sealed class LineWriter : IDisposable
{
    const int MostWaiting = 10_000;
    static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(2);

    readonly BlockingCollection<string> waiting = new(MostWaiting);
    readonly TextWriter output;
    readonly Thread thread;

    public LineWriter(TextWriter output)
    {
        this.output = output;
        thread = new Thread(Work) { IsBackground = true, Name = "Lines" };
        thread.Start();
    }

    /// <summary>Never waits. A line is lost when very many are waiting already.</summary>
    public void Write(string line)
    {
        try
        {
            waiting.TryAdd(line);
        }
        catch (InvalidOperationException)
        {
            // The server has ended.
        }
    }

    /// <summary>The last lines are written, unless nobody takes them.</summary>
    public void Dispose()
    {
        waiting.CompleteAdding();
        thread.Join(longestEnd);
    }

    void Work()
    {
        foreach (var line in waiting.GetConsumingEnumerable())
            try
            {
                output.WriteLine(line);
            }
            catch (IOException)
            {
                // There is nobody left to tell.
            }
    }
}
