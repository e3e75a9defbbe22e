/*
 * Offers one method for each operation of the account service, such as registering, changing a
 * password or keeping the buddy list. A method wraps its arguments in a request record and hands
 * it to Post, which writes it as JSON and passes it with the three actions to
 * AuthRequestController. GetProfile is the exception: it has no body and goes out as a GET. Apart
 * from this traffic the class keeps one piece of state, the user last given to SetUser, which the
 * calls themselves neither read nor change.
 */
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer.AuthApi;

/// <summary>
/// The operations of the account service. Each ends in one of the three actions given to it: done, refused, or not
/// answered. One that is null is left out.
/// </summary>
public static partial class AuthRestAPI
{
    /// <summary>
    /// Null until SetUser is called and again after a reset. Signing in does not fill it by itself.
    /// </summary>
    static RegisterRequest? user;

    /// <summary>
    /// Runs once, before the class is first used, so the handler is added a single time and a reset
    /// does not carry the user into the next run.
    /// </summary>
    static AuthRestAPI() => App.Resetting += () => user = null;

    /// <summary>The game knows where the service is.</summary>
    public static bool IsSetUp => AuthRequestController.Address != "";

    /// <summary>Who signed in last in this run, without the password; also kept after signing out.</summary>
    public static RegisterRequest? GetUser() => user;

    /// <summary>
    /// Replaces the whole record. The password slot gets an empty text, so this record cannot be
    /// used to sign in again.
    /// </summary>
    public static void SetUser(string login, string email) => user = new(login, "", email);

    /// <summary>
    /// The one way out for requests with a body. TReply is inferred from the onSuccess action of
    /// the caller, so the type of that parameter decides what the reply is read as; the constraint
    /// limits it to replies of the account service.
    /// </summary>
    static HttpCall Post<TReply>(string path, AccountRecord request,
        Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : AccountReply =>
        AuthRequestController.RequestPostCall(path, AccountJson.Write(request), onSuccess, onFailure, onError);

    /// <summary>Whose account it is, as the service knows it now.</summary>
    public static void GetProfile(Action<LoginResponse> onSuccess) => AuthRequestController.RequestGetCall("/Account/Profile", onSuccess, null, null);

    /// <summary>
    /// Does not call SetUser: whoever wants the new user remembered does so in onSuccess.
    /// </summary>
    public static void RegisterNewUser(string login, string password, string email,
        Action<RegisterResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/Register", new RegisterRequest(login, password, email), onSuccess, onFailure, onError);

    /// <summary>
    /// Sends the same record as a new registration, but to a path of its own. It joins the new
    /// password with the old email, so the player keeps the address and not the former password.
    /// </summary>
    public static void RegisterLegacyUser(MigrationSendedPlayer player,
        Action<RegisterResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/RegisterLegacyPlayer", new RegisterRequest(player.login, player.newPassword, player.oldEmail), onSuccess, onFailure, onError);

    /// <summary>
    /// The text is passed on without saying whether it is a login or an email; telling them apart
    /// is left to the service.
    /// </summary>
    public static void ResetPassword(string loginOrEmail, string password,
        Action<ResetPasswordResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/ResetPassword", new ResetPasswordRequest(loginOrEmail, password), onSuccess, onFailure, onError);

    /// <summary>
    /// The body holds two passwords and no login, so the service has to know the player by
    /// something other than this record.
    /// </summary>
    public static void ChangePassword(string oldPassword, string newPassword,
        Action<ChangePasswordResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/ChangePassword", new ChangePasswordRequest(oldPassword, newPassword), onSuccess, onFailure, onError);

    /// <summary>
    /// A wrong password is refused with a code of its own, which ErrorHandler gives the same text
    /// as a wrong password in DeleteAccount.
    /// </summary>
    public static void ChangeEmail(string newEmail, string password,
        Action<ChangeEmailResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/ChangeEmail", new ChangeEmailRequest(newEmail, password), onSuccess, onFailure, onError);

    /// <summary>
    /// The user kept in this class stays as it is after a deletion; only SetUser or a reset changes
    /// it.
    /// </summary>
    public static void DeleteAccount(string password,
        Action<DeleteAccountResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/DeleteAccount", new DeleteAccountRequest(password), onSuccess, onFailure, onError);

    public static void SendSupportTicket(string authorEmail, string messageBody,
        Action<SendSupportTicketResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/SendSupportTicket", new SendSupportTicketRequest(authorEmail, messageBody), onSuccess, onFailure, onError);

    /// <summary>
    /// Asks by login, whereas the login reminder below asks by email, since there the login is what
    /// the player lacks.
    /// </summary>
    public static void ResendEmailRegisterAccountEndpoint(string login,
        Action<ResendActivationEmailResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/ResendActivationEmail", new ResendActivationEmailRequest(login), onSuccess, onFailure, onError);

    public static void ResendEmailLoginReminderEndpoint(string email,
        Action<ResendLoginReminderEmailResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/ResendLoginReminderEmail", new ResendLoginReminderEmailRequest(email), onSuccess, onFailure, onError);

    public static void ResendEmailResetPasswordEndpoint(string loginOrEmail,
        Action<ResendPasswordResetEmailResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/ResendPasswordResetEmail", new ResendPasswordResetEmailRequest(loginOrEmail), onSuccess, onFailure, onError);

    /// <summary>
    /// The request is empty: the new address is not repeated here, so the service must still have
    /// it from ChangeEmail.
    /// </summary>
    public static void ResendEmailChangeEmailEndpoint(Action<ResendEmailChangeEmailResponse>? onSuccess,
        Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Account/ResendEmailChangeEmail", new ResendEmailChangeEmailRequest(), onSuccess, onFailure, onError);

    /// <summary>
    /// Reads only, yet goes out as a POST with an empty record, like the other buddy calls.
    /// </summary>
    public static void GetBuddies(Action<GetBuddiesResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Buddy/GetBuddies", new GetBuddiesRequest(), onSuccess, onFailure, onError);

    public static void AddBuddy(Guid buddyId, Action<AddBuddyResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Buddy/AddBuddy", new AddBuddyRequest(buddyId), onSuccess, onFailure, onError);

    /// <summary>
    /// For a name typed by a player; AddBuddy needs the id. The two have separate reply types and
    /// error codes, but a buddy already on the list gives the same text in both.
    /// </summary>
    public static void AddBuddyByName(string name, Action<AddBuddyByNameResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Buddy/AddBuddyByName", new AddBuddyByNameRequest(name), onSuccess, onFailure, onError);

    public static void RemoveBuddy(Guid buddyId, Action<RemoveBuddyResponse>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) =>
        Post("/Buddy/RemoveBuddy", new RemoveBuddyRequest(buddyId), onSuccess, onFailure, onError);
}
