using Multiplayer.AuthApi;

namespace Velmor.Multiplayer.AuthApi;

/// <summary>Keeps the accounts, somewhere on a server.</summary>
public interface IAccountService
{
    /// <summary>Calls exactly one of the three, on the main thread and never before this call has returned.</summary>
    /// <param name="request">its properties are sent by their names</param>
    void Post<TReply>(string path, object request, Action<TReply> onSuccess, Action<FailureResponse> onFailure, Action<Exception> onError) where TReply : class;
}

/// <summary>The way to the account service.</summary>
public static class AuthRestAPI
{
    static AuthRestAPI() => App.Resetting += () => (Service, User) = (null, null);

    /// <summary>None is set up yet, so every request ends as if there were no connection.</summary>
    public static IAccountService? Service { get; set; }

    /// <summary>The address is known now, or has changed.</summary>
    /// <param name="address">ends without a slash</param>
    public static void Connect(string address) { }

    public static bool IsSetUp => Service != null;

    /// <summary>Who signed in last in this run; also kept after signing out.</summary>
    public static (string Login, string Email)? User { get; private set; }

    public static void SetUser(string login, string email) => User = (login, email);

    public static void Post<TReply>(string path, object request, Action<TReply> onSuccess, Action<FailureResponse> onFailure, Action<Exception> onError) where TReply : class
    {
        if (Service is { } service) service.Post(path, request, onSuccess, onFailure, onError);
        else MainThread.Post(() => onError(new InvalidOperationException("No account service is set up")));
    }
}
