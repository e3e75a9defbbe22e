/*
 * Describes how a request ended and what a successful sign-in brings back.
 */
namespace Velmor.Multiplayer.AuthApi.Models;

public enum Result { Success = 0, Error = 1, ServerError = 2, Unauthorized = 3 }

public sealed class LoginResponse : AccountReply
{
    public string Login { get; set; } = "";
    public string Email { get; set; } = "";
}
