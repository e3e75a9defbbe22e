using System.Text;

namespace Velmor.Utilities;

/// <summary>
/// Each thread's own paper for long documents. With a new one for each, a server with thousands of matches would leave twice
/// as much garbage and stand still twice as often.
/// </summary>
static class SharedText
{
    /// <summary>In letters. The longest matches stay below; something longer is not kept.</summary>
    const int LongestKept = 200_000;

    [ThreadStatic] static StringBuilder? idle;

    /// <param name="use">The text is his only until he returns.</param>
    public static T For<T>(Func<StringBuilder, T> use, Action<StringBuilder> write)
    {
        // Whoever writes one while he writes another gets a new one.
        var text = idle ?? new StringBuilder();
        idle = null;
        write(text);
        var result = use(text);
        if (text.Length <= LongestKept)
            idle = text.Clear();
        return result;
    }
}
