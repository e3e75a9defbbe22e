/*
 * Picks a text key for a failed call by trying patterns on the error from top to bottom, and
 * KitLook.Text turns the key into what the player reads.
 */
using PentrixNet.Network;
using PentrixNet.Network.RestApi;

namespace PentrixNet.UserInterface;

/// <summary>What a failed call means to the player. The connection is to blame only when nobody has answered.</summary>
static class Refusal
{
    public const string ActivationNeeded = "activation_needed";
    const string EmailConflict = "API011", LoginConflict = "API013";

    /// <summary>
    /// The first match wins, so the named errors must stay above the status test: an invalid_grant
    /// with status 400 would otherwise read as a plain refusal. An unnamed error with a status
    /// below 400 falls through to the connection text.
    /// </summary>
    public static string TextOf(WebError error) => KitLook.Text(error switch
    {
        ApiResponseError { error_code: EmailConflict } => "SSO.Error.EmailTaken",
        ApiResponseError { error_code: LoginConflict } => "SSO.ChooseALoginPanel.LoginNameUnAvailable",
        { error: "invalid_password" } => "SSO.ChooseALoginPanel.PasswordTooShort",
        { error: "invalid_email" } => "SSO.Error.InvalidEmail",
        { error: "invalid_grant" } => "SSO.Error.BadLoginPasswordCombination",
        { error: ActivationNeeded } => "SSO.Error.ActivationNeeded",
        { IsForTooManyTries: true } => "Standard.Error.TooManyTries",
        { status: >= 400 } => "Standard.Error.Refused",
        _ => "SSO.Error.UnableToConnect",
    });
}
