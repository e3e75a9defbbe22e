/*
 * Lists the reasons for a refusal, which ErrorResponse carries. They travel as texts: AccountJson
 * puts a line after "Error" where a capital follows, so RemoveBuddyErrorNotOnBuddyList becomes
 * "RemoveBuddyError_NotOnBuddyList". Renaming an entry therefore changes the JSON.
 */
namespace Velmor.Multiplayer.AuthApi.Models;

/// <summary>Why the account service refuses. The numbers are its own.</summary>
public enum Error
{
    /// <summary>
    /// Values count up from 0 in the order written, so an entry inserted before the end shifts
    /// those after it. These three keep their names in JSON, as no capital follows "Error".
    /// </summary>
    None, UnspecifiedError, ValidationError,
    RegisterErrorLoginAlreadyInUseTransferNeeded, RegisterErrorEmailAlreadyInUseTransferNeeded, RegisterErrorLoginAlreadyInUse, RegisterErrorEmailAlreadyInUse,
    RegisterLegacyErrorUserNotFound, RegisterLegacyErrorNotLegacyUser, RegisterLegacyErrorAlreadyTransferred, RegisterLegacyErrorInvalidEmail,
    ResendActivationEmailErrorUserByLoginNotFound, ResendActivationEmailErrorUserAlreadyActivated,
    LoginErrorValidationFailed, LoginErrorTransferNeeded, LoginErrorAuthenticationFailed, LoginErrorActivationNeeded,
    ResetPasswordErrorUserNotFound, ResetPasswordErrorTransferNeeded, ResetPasswordErrorSamePassword, ResendPasswordResetEmailErrorUserNotFound,
    ChangePasswordErrorInvalidOldPassword, ChangePasswordErrorSamePassword,
    ChangeEmailErrorSameEmail, ChangeEmailErrorEmailAlreadyInUse, ChangeEmailErrorInvalidPassword, DeleteAccountErrorInvalidPassword,
    LinkAccountErrorUnsupportedPlatform, LinkAccountErrorInvalidTicket, LinkAccountErrorAlreadyLinked,
    UnlinkAccountErrorUnsupportedPlatform, UnlinkAccountErrorNotLinked,
    AddBuddyErrorCantAddYourself, AddBuddyErrorAlreadyOnBuddyList, AddBuddyErrorBuddyUserNotFound,
    /// <summary>
    /// The order differs from the line above: CantAddYourself is 32 there and 36 here.
    /// </summary>
    AddBuddyByNameErrorBuddyUserNotFound, AddBuddyByNameErrorCantAddYourself, AddBuddyByNameErrorAlreadyOnBuddyList,
    RemoveBuddyErrorCantRemoveYourself, RemoveBuddyErrorBuddyUserNotFound, RemoveBuddyErrorNotOnBuddyList,
    TooManyTries,
}
