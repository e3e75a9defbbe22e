/*
 * Checks how the requests and replies of the account service become JSON and come back. Writing is
 * strict: a constructor refuses a required member that is null, and the text is compared character
 * by character. Reading is lenient: unknown members, odd casing and unfit values are tolerated,
 * and text that holds no record gives null instead of an exception.
 */
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.GameLogic.Tests.Messages;

public class AccountJsonTests
{
    /// <summary>
    /// Whole texts are compared, so the order of members and the null ones count too. Enum values
    /// go out under their wire names, as in LoginError_TransferNeeded, and a Guid goes out in lower
    /// case.
    /// </summary>
    public static TheoryData<AccountRecord, string> Written => new()
    {
        { new LoginRequest(AuthGrantType.Password, new(login: "Anna", password: "x")),
            """{"authGrantType":"Password","loginParams":{"login":"Anna","password":"x","ticket":null,"publicKeyUrl":null"""
            + ""","signature":null,"salt":null,"playerId":null,"timestamp":null,"bundleId":null}}""" },
        { new ResendEmailChangeEmailRequest(), "{}" },
        { new SendSupportTicketRequest("a@b.org", "Help"), """{"authoremail":"a@b.org","messagebody":"Help"}""" },
        { new RemoveBuddyRequest(new Guid("AAAAAAAA-0000-0000-0000-00000000000B")), """{"buddyId":"aaaaaaaa-0000-0000-0000-00000000000b"}""" },
        { new ErrorResponse(Result.Error, Error.LoginErrorTransferNeeded,
            ["Login_Required"]), """{"result":"Error","error":"LoginError_TransferNeeded","validationErrors":["Login_Required"]}""" },
    };

    [Theory]
    [MemberData(nameof(Written))]
    public void Records_are_written_with_all_their_members(AccountRecord record, string json) => Assert.Equal(json, AccountJson.Write(record));

    /// <summary>
    /// Member names match in any casing, and an enum may come as number or name: 16 and
    /// LoginError_ActivationNeeded give the same error. An unknown name becomes UnspecifiedError,
    /// null becomes None, and a 7 in place of a list leaves ValidationErrors null.
    /// </summary>
    [Theory]
    [InlineData("""{"RESULT":1,"error":16,"more":{}}""", Result.Error, Error.LoginErrorActivationNeeded)]
    [InlineData("""{"result":"ServerError","error":"LoginError_ActivationNeeded"}""", Result.ServerError, Error.LoginErrorActivationNeeded)]
    [InlineData("""{"result":"Error","error":"LoginError_OfTomorrow"}""", Result.Error, Error.UnspecifiedError)]
    [InlineData("""{"result":"Error","error":null,"validationErrors":7}""", Result.Error, Error.None)]
    public void Replies_are_read_whatever_they_hold(string json, Result result, Error error)
    {
        ErrorResponse reply = AccountJson.Read<ErrorResponse>(json)!;

        Assert.Equal((result, error, null), (reply.Result, reply.Error, reply.ValidationErrors));
    }

    [Theory]
    [InlineData("")]
    [InlineData("<html>")]
    [InlineData("[]")]
    [InlineData("{\"result\":")]
    public void What_is_no_record_gives_none(string text) => Assert.Null(AccountJson.Read<LoginResponse>(text));

    [Fact]
    public void A_request_needs_its_members_but_can_be_read_without_them()
    {
        // The constructor makes the check, so a reply without a password can still be read, with
        // Password left null.
        Assert.Equal("Password is a required property for RegisterRequest and cannot be null",
            Assert.Throws<InvalidDataException>(() => new RegisterRequest("Anna", null, "a@b.org")).Message);
        Assert.Equal("BuddyId is a required property for AddBuddyRequest and cannot be null",
            Assert.Throws<InvalidDataException>(() => new AddBuddyRequest(null)).Message);
        Assert.Null(AccountJson.Read<RegisterRequest>("""{"login":"Anna"}""")!.Password);
    }

    /// <summary>
    /// A code whose written name the reader did not know would come back as UnspecifiedError and
    /// fail here.
    /// </summary>
    [Fact]
    public void Every_error_code_comes_back() =>
        Assert.All(Enum.GetValues<Error>(), code => Assert.Equal(code, AccountJson.Read<ErrorResponse>(new ErrorResponse(error: code).ToJson())!.Error));
}
