namespace Velmor.Multiplayer.AuthApi.Models;

public enum Result { Success = 0, Error = 1, ServerError = 2, Unauthorized = 3 }

public sealed class LoginResponse
{
    public Result Result { get; set; }
}
