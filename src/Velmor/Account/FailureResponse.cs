using Velmor.Multiplayer.AuthApi.Models;

namespace Multiplayer.AuthApi;

/// <summary>The account service refuses a request.</summary>
public sealed class FailureResponse
{
    public Error Error { get; set; }

    /// <summary>The reasons, as the player reads them.</summary>
    public List<string> Errors { get; } = [];

    /// <summary>One reason a line.</summary>
    public string GetErrorsString() => string.Join('\n', Errors);
}
