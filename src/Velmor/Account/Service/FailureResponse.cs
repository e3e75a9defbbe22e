using Velmor.Multiplayer.AuthApi.Models;

namespace Multiplayer.AuthApi;

/// <summary>The account service refuses a request.</summary>
public sealed class FailureResponse
{
    public Result Result { get; set; } = Result.Error;
    public Error Error { get; set; }

    /// <summary>The message keys of the rules that are broken.</summary>
    public List<string>? ValidationErrors { get; set; }

    /// <summary>The service is busy or just starting. What the device knows of the player may still open the account.</summary>
    public bool IsPassing => Error is Error.None or Error.UnspecifiedError or Error.TooManyTries && Result != Result.Unauthorized;

    /// <summary>One reason a line. Empty when the code says nothing that a player does not know: the screen then decides what to show.</summary>
    public string GetErrorsString()
    {
        IEnumerable<string> terms = (ValidationErrors ?? []).Select(static key => ErrorHandler.Family + key);
        if (ErrorHandler.ErrorMessage(Error) is { Length: > 0 } term) terms = terms.Prepend(term);
        return string.Concat(terms.Select(static term => Texts.Get(term) + "\n"));
    }
}

public static class FailureProcessor
{
    /// <param name="reply">null when the service gave no reason</param>
    public static FailureResponse GetResponse(AccountReply? reply) => reply switch
    {
        null => new() { Error = Error.UnspecifiedError },
        ErrorResponse refused => new() { Result = refused.Result, Error = refused.Error, ValidationErrors = refused.ValidationErrors },
        UnauthorizedResponse or ServerErrorResponse => new() { Result = reply.Result },
        _ => new(),
    };
}
