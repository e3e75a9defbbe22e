using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>The game account of the player. There is no account service yet, so every login is refused.</summary>
public class LoginController : Singleton<LoginController>
{
    public event Action<LoginResponse>? OnLoginSuccess;
    public event Action<FailureResponse>? OnLoginFailure;
    /// <summary>Tells the message to show.</summary>
    public event Action<string>? OnLoginError;

    /// <summary>The player has logged out in this run, so nothing logs in by itself.</summary>
    public bool IsPlayerLoggedOut { get; set; }

    /// <summary>The answer comes through one of the three events.</summary>
    public virtual void TryToAutoLogin(bool force)
    {
        if (IsPlayerLoggedOut) return;
        var refused = new FailureResponse();
        refused.Errors.Add("There is no account service");
        EndWithFailure(refused);
    }

    protected void EndWithSuccess(LoginResponse response) => OnLoginSuccess?.Invoke(response);
    protected void EndWithFailure(FailureResponse response) => OnLoginFailure?.Invoke(response);
    protected void EndWithError(string message) => OnLoginError?.Invoke(message);
}
