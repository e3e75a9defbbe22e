/*
 * Checks how failed account calls become text and callbacks. One test holds FailureResponse
 * against ErrorHandler for the error codes, the other feeds ChangePassword a status and a body
 * through MadeUpAccounts and records which callback runs.
 */
using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;
using Velmor.Tests.Menu.Account;

namespace Velmor.Tests.Account;

/// <summary>How the account service says no.</summary>
public sealed class RefusalTests : IDisposable
{
    readonly TestApp app = new();
    readonly MadeUpAccounts servers = new();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Every_code_has_a_text_or_is_explained_by_its_screen()
    {
        foreach (Error error in Enum.GetValues<Error>().Append((Error)99))
        {
            string text = new FailureResponse { Error = error }.GetErrorsString();
            // Either both texts are empty or neither is; the wording itself is not compared.
            Assert.True(text == "" == (ErrorHandler.ErrorMessage(error) == ""));
        }
        Assert.Equal("Something went wrong. Please try again.\nA name needs at least 4 characters.\nPlease type a password.\n",
            new FailureResponse { Error = Error.ValidationError, ValidationErrors = ["Login_MinLength_4", "Password_Required"] }.GetErrorsString());
    }

    /// <summary>
    /// The status alone does not decide: 200 with an error result still ends in done, 200 with a
    /// body that is no JSON in lost, and 204 with an empty body in refused.
    /// </summary>
    [Theory]
    [InlineData(200, """{"result":"Error"}""", "done Error")]
    [InlineData(200, "<html>", "lost")]
    [InlineData(204, "", "refused Error UnspecifiedError")]
    [InlineData(400, """{"result":"Error","error":"ChangePasswordError_SamePassword","validationErrors":null}""",
        "refused Error ChangePasswordErrorSamePassword")]
    [InlineData(401, """{"result":"Unauthorized"}""", "refused Unauthorized None")]
    [InlineData(429, "Too many calls.", "refused Error TooManyTries")]
    [InlineData(500, "", "refused Error UnspecifiedError")]
    public void Each_answer_has_one_end(int status, string body, string expected)
    {
        servers.Connect();
        (servers.Status["ChangePassword"], servers.Answers["ChangePassword"]) = (status, body);
        // The callbacks append, so a second one for the same answer would lengthen this text and
        // fail the comparison.
        string end = "";
        AuthRestAPI.ChangePassword("old", "new", reply => end += $"done {reply.Result}",
            refused => end += $"refused {refused.Result} {refused.Error}", _ => end += "lost");
        app.Frames(2);
        Assert.Equal(expected, end);
    }
}
