using System.Text.RegularExpressions;

namespace PentrixNet.Utils;

public static class EmailFormatValidator
{
    const string Local = """(?(")("[^"]+?"@)|(([0-9a-zA-Z]((\.(?!\.))|[-!#\$%&'\*\+/=\?\^`\{\}\|~\w])*)(?<=[0-9a-zA-Z])@))""";
    const string Domain = @"(?(\[)(\[(\d{1,3}\.){3}\d{1,3}\])|(([0-9a-zA-Z][-\w]*[0-9a-zA-Z]\.)+[a-zA-Z]{2,6}))";

    // Some texts would keep the pattern busy for minutes.
    static readonly Regex pattern = new($@"^{Local}{Domain}\z", RegexOptions.None, TimeSpan.FromSeconds(0.25));

    public static bool IsValidEmail(string? text)
    {
        try
        {
            return text != null && pattern.IsMatch(text);
        }
        catch (RegexMatchTimeoutException)
        {
            return false;
        }
    }
}
