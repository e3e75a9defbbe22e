/*
 * Turns request bodies into typed records, tests the texts in them and builds the JSON answers. A
 * handler reads with Record, hands the results of rules such as Login or Password to Check, and
 * returns the refusal if there is one. Each rule gives messages for what is broken and null for
 * what is not, so Check can join several rules and report all failures in one answer. Nothing here
 * keeps state.
 */
using System.Net.Mail;
using Velmor.Multiplayer;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Constants;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Server;

/// <summary>How calls of the account service are read, checked and answered.</summary>
static class AccountCalls
{
    public const string Base = "/account/api";

    /// <summary>
    /// A null from the reader becomes an exception, so handlers need not test the record itself.
    /// Its texts may still be null.
    /// </summary>
    public static T Record<T>(ServerRequest request) where T : class =>
        AccountJson.Read<T>(request.Text) ?? throw new UnreadableRequestException("The body is no JSON object.");

    public static ServerReply Reply(AccountReply reply, int status = 200) => ServerReply.JsonText(AccountJson.Write(reply), status);

    // Devices read the reason only with a status other than 200, 401 and 500.
    public static ServerReply Refuse(Error error, List<string>? broken = null) => Reply(new ErrorResponse(Result.Error, error, broken), 400);
    public static ServerReply NotSignedIn => Reply(new UnauthorizedResponse(Result.Unauthorized), 401);
    public static ServerReply TooOften => Reply(new ErrorResponse(Result.Error, Error.TooManyTries), 429);

    /// <summary>The refusal of a call whose texts break the rules for them; null when all is well.</summary>
    public static ServerReply? Check(params IEnumerable<string?>[] checks) =>
        checks.SelectMany(keys => keys).OfType<string>().ToList() is { Count: > 0 } broken ? Refuse(Error.ValidationError, broken) : null;

    public static IEnumerable<string?> Login(string? text) =>
        Length(text, Validation.LoginMinLength, Validation.LoginMaxLength, Validation.LoginRequiredMessage,
            Validation.LoginMinLengthMessage, Validation.LoginMaxLengthMessage);

    public static IEnumerable<string?> Password(string? text) =>
        Length(text, Validation.PasswordMinLength, Validation.PasswordMaxLength, Validation.PasswordRequiredMessage,
            Validation.PasswordMinLengthMessage, Validation.PasswordMaxLengthMessage);

    /// <summary>
    /// An empty text breaks only the rule that it is required, because the test of its form is
    /// skipped. Any other text can break the rules for length and form at once.
    /// </summary>
    public static IEnumerable<string?> Email(string? text) =>
        Length(text, Validation.EmailMinLength, Validation.EmailMaxLength, Validation.EmailRequiredMessage,
            Validation.EmailMinLengthMessage, Validation.EmailMaxLengthMessage)
            .Append(string.IsNullOrEmpty(text) || IsAddress(text) ? null : Validation.EmailEmailAddressMessage);

    /// <summary>
    /// The parser also accepts a display name in front of the address. Comparing what it found with
    /// the whole text refuses that.
    /// </summary>
    static bool IsAddress(string text) => MailAddress.TryCreate(text, out var address) && address.Address == text;

    public static IEnumerable<string?> LoginOrEmail(string? text) =>
        Length(text, Validation.LoginOrEmailMinLength, Validation.LoginOrEmailMaxLength, Validation.LoginOrEmailRequiredMessage,
            Validation.LoginOrEmailMinLengthMessage, Validation.LoginOrEmailMaxLengthMessage);

    public static IEnumerable<string?> Name(string? text) =>
        Length(text, Validation.NameMinLength, Validation.NameMaxLength, Validation.NameRequiredMessage,
            Validation.NameMinLengthMessage, Validation.NameMaxLengthMessage);

    /// <summary>What everybody will read, without what cannot be seen. Too long a text stays too long.</summary>
    public static string Clean(string? typed) => CleanText.Line(typed ?? "", 1000);

    /// <summary>
    /// Gives one entry, for the first rule that is broken. Both limits are allowed lengths: if
    /// shortest were 3, a text of 3 would give null and one of 2 tooShort.
    /// </summary>
    static IEnumerable<string?> Length(string? text, int shortest, int longest, string required, string tooShort, string tooLong) =>
        [string.IsNullOrEmpty(text) ? required : text.Length < shortest ? tooShort : text.Length > longest ? tooLong : null];
}
