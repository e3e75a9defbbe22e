using System.Text.RegularExpressions;

namespace PentrixNet.Utils;

public static class EmailFormatValidator
{
    const string Local = """(?(")("[^"]+?"@)|(([0-9a-zA-Z]((\.(?!\.))|[-!#\$%&'\*\+/=\?\^`\{\}\|~\w])*)(?<=[0-9a-zA-Z])@))""";
    const string Domain = @"(?(\[)(\[(\d{1,3}\.){3}\d{1,3}\])|(([0-9a-zA-Z][-\w]*[0-9a-zA-Z]\.)+[a-zA-Z]{2,6}))";

    static readonly Regex pattern = new($@"^{Local}{Domain}\z");

    public static bool IsValidEmail(string? text) => text != null && pattern.IsMatch(text);
}
