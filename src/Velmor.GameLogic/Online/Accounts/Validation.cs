/*
 * Defines limits and message keys as constants and checks nothing itself.
 * ErrorResponse.ValidationErrors carries such keys, so their texts have to match those of the
 * service exactly. Constants are compiled into the assemblies that use them, which must be rebuilt
 * after a change.
 */
namespace Velmor.Multiplayer.AuthApi.Constants;

/// <summary>The lengths that the account service accepts, and the keys by which it names a broken rule.</summary>
public static class Validation
{
    public const int LoginMinLength = 4;
    public const int LoginMaxLength = 50;
    public const string LoginRequiredMessage = "Login_Required";
    /// <summary>
    /// The limit is repeated in the key as plain text: a change of LoginMinLength does not reach
    /// it, and both have to be changed together. The other length keys work the same way.
    /// </summary>
    public const string LoginMinLengthMessage = "Login_MinLength_4";
    public const string LoginMaxLengthMessage = "Login_MaxLength_50";

    public const int PasswordMinLength = 5;
    public const int PasswordMaxLength = 50;
    public const string PasswordRequiredMessage = "Password_Required";
    public const string PasswordMinLengthMessage = "Password_MinLength_5";
    public const string PasswordMaxLengthMessage = "Password_MaxLength_50";

    public const int EmailMinLength = 6;
    public const int EmailMaxLength = 100;
    public const string EmailRequiredMessage = "Email_Required";
    public const string EmailMinLengthMessage = "Email_MinLength_6";
    public const string EmailMaxLengthMessage = "Email_MaxLength_100";
    /// <summary>
    /// A broken format has a key of its own, apart from the lengths.
    /// </summary>
    public const string EmailEmailAddressMessage = "Email_EmailAddress";

    /// <summary>
    /// Spans both kinds of input: the shorter minimum, 4 of the login against 6, and the longer
    /// maximum, 100 of the email against 50.
    /// </summary>
    public const int LoginOrEmailMinLength = 4;
    public const int LoginOrEmailMaxLength = 100;
    public const string LoginOrEmailRequiredMessage = "LoginOrEmail_Required";
    public const string LoginOrEmailMinLengthMessage = "LoginOrEmail_MinLength_4";
    public const string LoginOrEmailMaxLengthMessage = "LoginOrEmail_MaxLength_100";

    /// <summary>
    /// These values have no length, so being required is the only rule with a key.
    /// </summary>
    public const string AuthGrantTypeRequiredMessage = "AuthGrantType_Required";
    public const string LoginParamsRequiredMessage = "LoginParams_Required";
    public const string PlatformRequiredMessage = "Platform_Required";
    public const string LinkAccountParamsRequiredMessage = "LinkAccountParams_Required";
    public const string BuddyIdRequiredMessage = "BuddyId_Required";

    public const int NameMinLength = 4;
    public const int NameMaxLength = 50;
    public const string NameRequiredMessage = "Name_Required";
    public const string NameMinLengthMessage = "Name_MinLength_4";
    public const string NameMaxLengthMessage = "Name_MaxLength_50";
}
