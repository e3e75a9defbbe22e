/*
 * Turns the code of a refusal into the term under which its text is found.
 * FailureResponse.GetErrorsString puts this term before those of the broken rules and fetches the
 * texts with Texts.Get. Codes that mean the same to a player share a term, and some give an empty
 * one, which leaves the message to the screen. A code the switch does not name gets the generic
 * term, so one added to Error without a case here still shows something.
 */
using Velmor.Multiplayer.AuthApi.Models;

namespace Multiplayer.AuthApi;

/// <summary>The text for each code of the account service.</summary>
public static class ErrorHandler
{
    /// <summary>
    /// Shared with FailureResponse, which puts it before each validation key: the key X is looked
    /// up as ErrorMessages/X.
    /// </summary>
    internal const string Family = "ErrorMessages/";

    /// <summary>
    /// The fallback of the switch. Error.None and Error.UnspecifiedError have no case, so they end
    /// here too.
    /// </summary>
    public const string GENERIC_ERROR = Family + "GenericError";
    /// <summary>
    /// Also stands for the code that adds that a transfer is needed; when registering, the player
    /// only learns that the login is taken.
    /// </summary>
    public const string REGISTER_ERROR_LOGIN_ALREADY_IN_USE = Family + "RegisterError_LoginAlreadyInUse";
    /// <summary>
    /// Serves registering and changing the email, where the obstacle is the same.
    /// </summary>
    public const string REGISTER_ERROR_EMAIL_ALREADY_IN_USE = Family + "RegisterError_EmailAlreadyInUse";
    public const string REGISTER_LEGACY_ERROR_INVALID_EMAIL = Family + "RegisterLegacyError_InvalidEmail";
    public const string RESEND_ACTIVATION_EMAIL_ERROR_USER_ALREADY_ACTIVATED = Family + "ResendActivationEmailError_UserAlreadyActivated";
    public const string LOGIN_ERROR_AUTHENTICATION_FAILED = Family + "LoginError_AuthenticationFailed";
    public const string LOGIN_ERROR_ACTIVATION_NEEDED = Family + "LoginError_ActivationNeeded";
    /// <summary>
    /// Serves signing in and resetting the password, the two places where an account not yet
    /// transferred is told so.
    /// </summary>
    public const string LOGIN_ERROR_TRANSFER_NEEDED = Family + "LoginError_TransferNeeded";
    public const string RESET_PASSWORD_ERROR_USER_NOT_FOUND = Family + "ResetPasswordError_UserNotFound";
    public const string RESET_PASSWORD_ERROR_SAME_PASSWORD = Family + "ResetPasswordError_SamePassword";
    /// <summary>
    /// Only for changing the password. A wrong password when changing the email or deleting the
    /// account gives PROVIDED_PASSWORD_INVALID.
    /// </summary>
    public const string CHANGE_PASSWORD_ERROR_INVALID_OLD_PASSWORD = Family + "ChangePasswordError_InvalidOldPassword";
    public const string CHANGE_PASSWORD_ERROR_SAME_PASSWORD = Family + "ChangePasswordError_SamePassword";
    public const string CHANGE_EMAIL_ERROR_SAME_EMAIL = Family + "ChangeEmailError_SameEmail";
    public const string PROVIDED_PASSWORD_INVALID = Family + "ProvidedPasswordInvalid";
    /// <summary>
    /// FailureResponse.IsPassing counts this code as temporary, unless the result is Unauthorized.
    /// </summary>
    public const string TOO_MANY_TRIES = Family + "TooManyTries";
    /// <summary>
    /// One term for adding by id and adding by name, which report it with different codes.
    /// </summary>
    public const string BUDDY_ALREADY_ON_LIST = Family + "BuddyAlreadyOnList";

    /// <summary>The term of the text; empty for what the screens say themselves.</summary>
    public static string ErrorMessage(Error error) => error switch
    {
        Error.RegisterErrorLoginAlreadyInUseTransferNeeded or Error.RegisterErrorLoginAlreadyInUse => REGISTER_ERROR_LOGIN_ALREADY_IN_USE,
        Error.RegisterErrorEmailAlreadyInUse or Error.ChangeEmailErrorEmailAlreadyInUse => REGISTER_ERROR_EMAIL_ALREADY_IN_USE,
        Error.RegisterLegacyErrorInvalidEmail => REGISTER_LEGACY_ERROR_INVALID_EMAIL,
        Error.ResendActivationEmailErrorUserAlreadyActivated => RESEND_ACTIVATION_EMAIL_ERROR_USER_ALREADY_ACTIVATED,
        Error.LoginErrorAuthenticationFailed => LOGIN_ERROR_AUTHENTICATION_FAILED,
        Error.LoginErrorActivationNeeded => LOGIN_ERROR_ACTIVATION_NEEDED,
        Error.LoginErrorTransferNeeded or Error.ResetPasswordErrorTransferNeeded => LOGIN_ERROR_TRANSFER_NEEDED,
        Error.ResetPasswordErrorUserNotFound => RESET_PASSWORD_ERROR_USER_NOT_FOUND,
        Error.ResetPasswordErrorSamePassword => RESET_PASSWORD_ERROR_SAME_PASSWORD,
        Error.ChangePasswordErrorInvalidOldPassword => CHANGE_PASSWORD_ERROR_INVALID_OLD_PASSWORD,
        Error.ChangePasswordErrorSamePassword => CHANGE_PASSWORD_ERROR_SAME_PASSWORD,
        Error.ChangeEmailErrorSameEmail => CHANGE_EMAIL_ERROR_SAME_EMAIL,
        Error.ChangeEmailErrorInvalidPassword or Error.DeleteAccountErrorInvalidPassword => PROVIDED_PASSWORD_INVALID,
        Error.TooManyTries => TOO_MANY_TRIES,
        Error.AddBuddyErrorAlreadyOnBuddyList or Error.AddBuddyByNameErrorAlreadyOnBuddyList => BUDDY_ALREADY_ON_LIST,
        Error.LoginErrorValidationFailed or Error.LinkAccountErrorAlreadyLinked or Error.UnlinkAccountErrorNotLinked
            or Error.AddBuddyErrorCantAddYourself or Error.AddBuddyErrorBuddyUserNotFound
            or Error.AddBuddyByNameErrorBuddyUserNotFound or Error.AddBuddyByNameErrorCantAddYourself
            or Error.RemoveBuddyErrorCantRemoveYourself or Error.RemoveBuddyErrorBuddyUserNotFound or Error.RemoveBuddyErrorNotOnBuddyList => "",
        _ => GENERIC_ERROR,
    };
}
