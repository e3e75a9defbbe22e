namespace Velmor.UI;

/// <summary>What an account accepts. Lengths are in characters as the program counts them.</summary>
static class AccountRules
{
    public const int LongestLogin = 50, LongestPassword = 50, LongestEmail = 100;
    const int ShortestPassword = 5;

    public static bool IsPassword(string text) => text.Length >= ShortestPassword;

    /// <summary>Only the mail itself can prove an address, so little is asked of it.</summary>
    public static bool IsEmail(string text) => text.IndexOf('@') >= 1;
}
