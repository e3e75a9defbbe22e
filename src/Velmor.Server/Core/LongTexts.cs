using System.Buffers;
using System.Text;

namespace Velmor.Server;

static class LongTexts
{
    /// <summary>For whoever needs the letters in a row, and no string, which would have to be collected again.</summary>
    /// <param name="use">gets an array, the place of the first letter in it, and their number</param>
    public static T WithLetters<T>(this StringBuilder text, Func<char[], int, int, T> use)
    {
        var letters = ArrayPool<char>.Shared.Rent(text.Length);
        try
        {
            text.CopyTo(0, letters, text.Length);
            return use(letters, 0, text.Length);
        }
        finally
        {
            ArrayPool<char>.Shared.Return(letters);
        }
    }
}
