using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>What can be done with an account. Each request ends in one event: done, refused, or not answered, with a text to show.</summary>
public sealed partial class LoginController
{
    /// <summary>The last ones that were sent: a mail can be asked for again without typing them again.</summary>
    string loginSended = "", registerEmailSended = "", resetPasswordLoginOrMailSended = "";

    /// <summary>An account that was asked for, and may be there although no answer came.</summary>
    (string Login, string Password, string Email) registeredUnheard;

    /// <summary>A request begins, and its answer is there.</summary>
    public event Action? OnServerCallWaitPanel, OnServerCallWaitPanelHide;

    public event Action<RegisterResponse>? OnRegisterSuccess;
    public event Action<FailureResponse>? OnRegisterFailure;
    public event Action<string>? OnRegisterError;
    /// <summary>An account of the older system has this address. <see cref="OnRegisterFailure"/> follows.</summary>
    public event Action? OnRegisterEmailAlreadyInUse;

    public event Action<RegisterResponse>? OnAccountMigrationSuccess;
    public event Action<FailureResponse>? OnAccountMigrationFailure;
    public event Action<string>? OnAccountMigrationError;

    public event Action? PasswordChangedEvent;
    public event Action<FailureResponse>? OnPasswordChangeFailure;
    public event Action<string>? OnPasswordChangeErrorEvent;

    public event Action<ChangeEmailResponse>? OnEmailChangeSuccess;
    public event Action<FailureResponse>? OnEmailChangeFailure;
    public event Action<string>? OnEmailChangeError;

    public event Action? OnDeleteAccountSuccess;
    public event Action<FailureResponse>? OnDeleteAccountFailure;
    public event Action<string>? OnDeleteAccountError;

    public event Action? OnPasswordResetEvent;
    public event Action<FailureResponse>? OnPasswordResetFailure;
    public event Action<string>? OnPasswordResetErrorEvent;

    public void Register(string login, string password, string email)
    {
        (loginSended, registerEmailSended) = (login, email);
        Send<RegisterResponse>(
            (done, refused, lost) => AuthRestAPI.RegisterNewUser(login, password, email, done, refused, lost),
            reply => OnRegisterSuccess?.Invoke(reply),
            OnRegisterRefused,
            text =>
            {
                registeredUnheard = (login, password, email);
                OnRegisterError?.Invoke(text);
            });

        void OnRegisterRefused(FailureResponse refused)
        {
            if (refused.Error == Error.RegisterErrorLoginAlreadyInUse && registeredUnheard == (login, password, email)) LookWhoseItIs(refused);
            else TellRegisterRefusal(refused);
        }

        // The name may have been taken by the try whose answer got lost: then its password opens it.
        void LookWhoseItIs(FailureResponse refused) => Send<LoginResponse>(
            (done, shut, lost) => AuthRestAPI.LoginUser(login, password, done, shut, lost),
            _ => OnRegisterSuccess?.Invoke(new()),
            answer =>
            {
                if (answer.Error == Error.LoginErrorActivationNeeded) OnRegisterSuccess?.Invoke(new(activationToken: ""));
                else TellRegisterRefusal(refused);
            },
            _ => TellRegisterRefusal(refused));
    }

    void TellRegisterRefusal(FailureResponse refused)
    {
        if (refused.Error == Error.RegisterErrorEmailAlreadyInUseTransferNeeded) OnRegisterEmailAlreadyInUse?.Invoke();
        OnRegisterFailure?.Invoke(refused);
    }

    public void RegisterLegacyUser(MigrationSendedPlayer player)
    {
        loginSended = player.login;
        Send<RegisterResponse>(
            (done, refused, lost) => AuthRestAPI.RegisterLegacyUser(player, done, refused, lost),
            reply => OnAccountMigrationSuccess?.Invoke(reply),
            refused => OnAccountMigrationFailure?.Invoke(refused),
            text => OnAccountMigrationError?.Invoke(text));
    }

    public void ChangePassword(string oldPassword, string newPassword) => Send<ChangePasswordResponse>(
        (done, refused, lost) => AuthRestAPI.ChangePassword(oldPassword, newPassword, done, refused, lost),
        _ => PasswordChangedEvent?.Invoke(),
        refused => OnPasswordChangeFailure?.Invoke(refused),
        text => OnPasswordChangeErrorEvent?.Invoke(text));

    public void EmailChange(string newEmail, string password) => Send<ChangeEmailResponse>(
        (done, refused, lost) => AuthRestAPI.ChangeEmail(newEmail, password, done, refused, lost),
        reply => OnEmailChangeSuccess?.Invoke(reply),
        refused => OnEmailChangeFailure?.Invoke(refused),
        text => OnEmailChangeError?.Invoke(text));

    public void DeleteAccount(string password) => Send<DeleteAccountResponse>(
        (done, refused, lost) => AuthRestAPI.DeleteAccount(password, done, refused, lost),
        _ => OnDeleteAccountSuccess?.Invoke(),
        refused => OnDeleteAccountFailure?.Invoke(refused),
        text => OnDeleteAccountError?.Invoke(text));

    public void ResetPassword(string loginOrEmail, string newPassword)
    {
        resetPasswordLoginOrMailSended = loginOrEmail;
        Send<ResetPasswordResponse>(
            (done, refused, lost) => AuthRestAPI.ResetPassword(loginOrEmail, newPassword, done, refused, lost),
            _ => OnPasswordResetEvent?.Invoke(),
            refused => OnPasswordResetFailure?.Invoke(refused),
            text => OnPasswordResetErrorEvent?.Invoke(text));
    }

    /// <param name="call">an operation of the account service, given what is to follow each of its ends</param>
    void Send<TReply>(Action<Action<TReply>, Action<FailureResponse>, Action<Exception>> call,
        Action<TReply> done, Action<FailureResponse> refused, Action<string> failed)
    {
        OnServerCallWaitPanel?.Invoke();
        call(reply =>
        {
            OnServerCallWaitPanelHide?.Invoke();
            done(reply);
        }, answer =>
        {
            OnServerCallWaitPanelHide?.Invoke();
            refused(answer);
        }, error =>
        {
            OnServerCallWaitPanelHide?.Invoke();
            DebugLogAuthApiError(error);
            failed(ConnectionError);
        });
    }
}
