/*
 * Sends one of four account mails again and tells the outcome by the three events that belong to
 * that mail: done, refused, or no usable answer. Each method hands Send a request and three
 * handlers. Three of the requests repeat what the player typed earlier, from fields that this
 * class keeps, so the first request must have been made before its mail can be asked for again.
 */
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>Mails that did not arrive are sent once more.</summary>
public sealed partial class LoginController
{
    public event Action<ResendActivationEmailResponse>? OnResendEmailRegisterAccountSuccess;
    public event Action<FailureResponse>? OnResendEmailRegisterAccountFailure;
    public event Action<string>? OnResendEmailRegisterAccountError;

    public event Action<ResendLoginReminderEmailResponse>? OnResendEmailLoginReminderSuccess;
    public event Action<FailureResponse>? OnResendEmailLoginReminderFailure;
    public event Action<string>? OnResendEmailLoginReminderError;

    public event Action<ResendPasswordResetEmailResponse>? OnResendEmailResetPasswordSuccess;
    public event Action<FailureResponse>? OnResendEmailResetPasswordFailure;
    public event Action<string>? OnResendEmailResetPasswordError;

    public event Action<ResendEmailChangeEmailResponse>? OnResendEmailChangeSuccess;
    public event Action<FailureResponse>? OnResendEmailChangeFailure;
    public event Action<string>? OnResendEmailChangeError;

    /// <summary>
    /// Login stores the name in loginSended before it asks the service, so it is there when
    /// OnActivationNeeded is told. A try with an empty name or password returns earlier and leaves
    /// the former name in place.
    /// </summary>
    public void ResendActivationEmail() => Send<ResendActivationEmailResponse>(
        (done, refused, lost) => AuthRestAPI.ResendEmailRegisterAccountEndpoint(loginSended, done, refused, lost),
        reply => OnResendEmailRegisterAccountSuccess?.Invoke(reply),
        refused => OnResendEmailRegisterAccountFailure?.Invoke(refused),
        text => OnResendEmailRegisterAccountError?.Invoke(text));

    /// <summary>
    /// The handlers look up the event only when the answer comes: a form that has unsubscribed by
    /// then is not told, and without subscribers the outcome is dropped.
    /// </summary>
    public void ResendEmailLoginReminder() => Send<ResendLoginReminderEmailResponse>(
        (done, refused, lost) => AuthRestAPI.ResendEmailLoginReminderEndpoint(registerEmailSended, done, refused, lost),
        reply => OnResendEmailLoginReminderSuccess?.Invoke(reply),
        refused => OnResendEmailLoginReminderFailure?.Invoke(refused),
        text => OnResendEmailLoginReminderError?.Invoke(text));

    public void ResendEmailResetPassword() => Send<ResendPasswordResetEmailResponse>(
        (done, refused, lost) => AuthRestAPI.ResendEmailResetPasswordEndpoint(resetPasswordLoginOrMailSended, done, refused, lost),
        reply => OnResendEmailResetPasswordSuccess?.Invoke(reply),
        refused => OnResendEmailResetPasswordFailure?.Invoke(refused),
        text => OnResendEmailResetPasswordError?.Invoke(text));

    /// <summary>
    /// No remembered input is needed here, so the service method is passed as it is.
    /// </summary>
    public void ResendEmailChangeEmail() => Send<ResendEmailChangeEmailResponse>(
        AuthRestAPI.ResendEmailChangeEmailEndpoint,
        reply => OnResendEmailChangeSuccess?.Invoke(reply),
        refused => OnResendEmailChangeFailure?.Invoke(refused),
        text => OnResendEmailChangeError?.Invoke(text));
}
