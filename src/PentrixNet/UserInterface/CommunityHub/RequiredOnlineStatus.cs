/*
 * Checks whether the network and the needed token are there before a step of the hub, and answers
 * through one of two callbacks. MeetRequirements stores the callbacks, then answers at once
 * through Call if it can. Otherwise it takes a delegate from CallLater and starts a web check or a
 * token request that ends in it. The subclasses differ in what they check and which token they
 * fetch.
 */
using PentrixNet.Foundation;
using PentrixNet.Network;
using PentrixNet.Utils;

namespace PentrixNet.UserInterface;

/// <summary>What a step of the hub needs of the network and of the user's sign-in.</summary>
public abstract class RequiredOnlineStatus
{
    /// <summary>
    /// One pair only, overwritten by each new MeetRequirements call; answers that come later must
    /// therefore go through CallLater.
    /// </summary>
    protected Action? _onSuccess, _onFailure;

    protected static OAuthGate Gate => CoreApplication.Instance!.OAuthGate;
    /// <summary>
    /// A missing hub counts as unreachable.
    /// </summary>
    protected static bool IsReachable => CoreApplication.Instance!.CommunityHub is { IsNetworkReachable: true };

    /// <summary>Calls one of the two, at once or later.</summary>
    public abstract void MeetRequirements(Action? onSuccess, Action? onFailure);
    public virtual void SetCallbacks(Action? onSuccess, Action? onFailure) => (_onSuccess, _onFailure) = (onSuccess, onFailure);

    protected void CallOnSuccess()
    {
        QuorLogger.Debug(GetType().Name, "Success");
        _onSuccess?.Invoke();
    }

    protected void CallOnFailure()
    {
        QuorLogger.Warning(GetType().Name, "Failure");
        _onFailure?.Invoke();
    }

    protected void Call(bool isMet)
    {
        if (isMet) CallOnSuccess();
        else CallOnFailure();
    }

    /// <summary>For an answer that takes a while: others may ask meanwhile, and everybody gets his own.</summary>
    protected Action<bool> CallLater()
    {
        (Action? onSuccess, Action? onFailure) = (_onSuccess, _onFailure);
        // Holds the pair as it was when CallLater ran, so SetCallbacks must come first. If A asks
        // and then B, A's answer puts A's pair back and calls that, not B's.
        return isMet =>
        {
            SetCallbacks(onSuccess, onFailure);
            Call(isMet);
        };
    }
}

/// <summary>
/// Asks for nothing and succeeds at once, even offline.
/// </summary>
public sealed class NoOnlineConnectionStatus : RequiredOnlineStatus
{
    public override void MeetRequirements(Action? onSuccess, Action? onFailure)
    {
        SetCallbacks(onSuccess, onFailure);
        CallOnSuccess();
    }
}

public sealed class InternetConnectionStatus : RequiredOnlineStatus
{
    public enum Method { ApplicationInternetReachability, HttpRequestToURL }

    public Method method { get; set; }
    public string? targetURL { get; set; }

    public override void MeetRequirements(Action? onSuccess, Action? onFailure)
    {
        SetCallbacks(onSuccess, onFailure);
        if (method == Method.ApplicationInternetReachability)
        {
            // Answers from the hub's known reachability without sending anything.
            Call(IsReachable);
            return;
        }
        Action<bool> call = CallLater();
        // Runs as a routine of the application, so the answer may come after this method has
        // returned.
        CoreApplication.Instance!.StartRoutine(WebChecker.WebRequest(() => call(true), () => call(false), targetURL ?? ""));
    }
}

/// <summary>Gets the token if it is not there yet.</summary>
public abstract class InternetConnectionWithTokenStatus : RequiredOnlineStatus
{
    private protected abstract bool HasToken { get; }
    private protected abstract void Get(OAuthCallback onComplete);

    public override void MeetRequirements(Action? onSuccess, Action? onFailure)
    {
        SetCallbacks(onSuccess, onFailure);
        // Covers two cases with one answer: unreachable fails without asking for a token, and
        // reachable with a token succeeds. Only a reachable network without a token goes on to
        // Get.
        if (!IsReachable || HasToken)
        {
            Call(IsReachable);
            return;
        }
        Action<bool> call = CallLater();
        // No error means that the token was obtained.
        Get(error => call(error == null));
    }
}

public sealed class InternetConnectionWithPublicScopeTokenStatus : InternetConnectionWithTokenStatus
{
    private protected override bool HasToken => Gate.HasPublicToken;
    private protected override void Get(OAuthCallback onComplete) => Gate.GetPublicAccessToken(onComplete);
}

/// <summary>Nobody is asked to sign in for it.</summary>
public sealed class InternetConnectionWithPrivateScopeTokenOptionalStatus : InternetConnectionWithTokenStatus
{
    private protected override bool HasToken => Gate.HasPrivateToken;
    /// <summary>
    /// Optional refers to the silent request only: without a token the failure callback is still
    /// called, and the caller decides whether to go on.
    /// </summary>
    private protected override void Get(OAuthCallback onComplete) => Gate.GetPrivateAccessToken(silentFailure: true, onComplete);
}

/// <summary>
/// Differs from the optional one only in silentFailure, which is false here as it is for the
/// banner's sign-in button.
/// </summary>
public sealed class InternetConnectionWithPrivateScopeTokenRequiredStatus : InternetConnectionWithTokenStatus
{
    private protected override bool HasToken => Gate.HasPrivateToken;
    private protected override void Get(OAuthCallback onComplete) => Gate.GetPrivateAccessToken(silentFailure: false, onComplete);
}
