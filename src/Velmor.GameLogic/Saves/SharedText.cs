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

    /// <summary>An empty one. Who takes another before he gives the first back gets a new one.</summary>
    public static StringBuilder Take()
    {
        var text = idle ?? new StringBuilder();
        idle = null;
        return text;
    }

    public static void GiveBack(StringBuilder text)
    {
        if (text.Length <= LongestKept)
            idle = text.Clear();
    }
}
