public enum Result { Success = 0, Error = 1, ServerError = 2, Unauthorized = 3 }

public sealed class LoginResponse
{
    public Result Result { get; set; }
}

/// <summary>The account service refuses a request.</summary>
public sealed class FailureResponse
{
    public List<string> Errors { get; } = [];

    /// <summary>One reason a line.</summary>
    public string GetErrorsString() => string.Join('\n', Errors);
}
