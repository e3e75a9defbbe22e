using PentrixNet.Network;
using PentrixNet.Network.RestApi;

namespace Velmor.Multiplayer;

/// <summary>What can be done with the account at the publisher, with its friends and its awards.</summary>
public sealed partial class PentrixLogic
{
    public event Action? AccountCreatedEvent, UpdateEmailSuccessEvent, LostPasswordEmailSentEvent;
    public event Action<string>? AccountCreationErrorEvent, UpdateEmailErrorEvent, LostPasswordErrorEvent, AddFriendErrorEvent;
    public event Action<int>? AddFriendSuccessEvent;
    public event Action<BuddyOrIgnored[]>? GetBuddyEvent;

    /// <param name="onSuccess">takes the place of <see cref="AccountCreatedEvent"/></param>
    public void SignUp(string login, string password, string email, bool subscribeNewsletter, Action? onSuccess = null) =>
        new UserSignUpEndpoint(login, password, email, subscribeNewsletter, OAuthGate)
            .Execute((_, error) => End(error, onSuccess ?? AccountCreatedEvent, AccountCreationErrorEvent));

    public void UpdateEmailAndNewsletter(string email, bool subscribe) =>
        new UpdateEmailAndNewsletterEndpoint(email, subscribe, OAuthGate).Execute(error => End(error, UpdateEmailSuccessEvent, UpdateEmailErrorEvent));

    public void LinkUnlinkMultipleAccounts(PartnerAccount[]? add, PartnerAccount[]? remove, Action? onSuccess, Action<string>? onError) =>
        new LinkUnlinkMultipleEndpoint(add, remove, OAuthGate).Execute(error => End(error, onSuccess, onError));

    /// <summary>Of the signed-in user.</summary>
    public void ResetPassword()
    {
        if (GetUser() is { } user) ResetPassword(user.UserId);
    }

    /// <exception cref="ArgumentException">No user can have this name.</exception>
    public void ResetPassword(string name) => Find(name, LostPasswordErrorEvent, ResetPassword);

    void ResetPassword(int userId) =>
        new ResetPasswordEndpoint(userId, OAuthGate).Execute(error => End(error, LostPasswordEmailSentEvent, LostPasswordErrorEvent));

    public void AddBuddy(string name)
    {
        try
        {
            Find(name, AddFriendErrorEvent, userId => new AddBuddyEndpoint(userId, OAuthGate)
                .Execute(error => End(error, () => AddFriendSuccessEvent?.Invoke(userId), AddFriendErrorEvent)));
        }
        catch (ArgumentException error)
        {
            AddFriendErrorEvent?.Invoke(error.Message);
        }
    }

    void Find(string name, Action<string>? onError, Action<int> onFound) =>
        new SearchByLoginEndpoint(name, Extras.None, -1, 1, OAuthGate).Execute((page, error) =>
        {
            if (error != null) onError?.Invoke(TextOf(error));
            else if (page?.Elements is [var first, ..]) onFound(first.UserId);
            else onError?.Invoke(Texts.Get("Lobby/AddFriendError"));
        });

    /// <summary>Each friend once.</summary>
    public void GetBuddies() => new GetBuddyEndpoint(oauthGate: OAuthGate).Execute((page, error) =>
    {
        if (error == null && page != null) GetBuddyEvent?.Invoke([.. page.Elements.DistinctBy(buddy => buddy.Id)]);
    });

    /// <summary>Nobody is asked to sign in for an award.</summary>
    public void AddAward(Award[] awards)
    {
        if (OAuthGate is { } gate) new AddAwardsEndpoint(awards, gate) { SilentFailure = true }.Execute();
    }

    public void RemoveAwards(Award[] awards)
    {
        if (OAuthGate is { } gate) new RemoveAwardsEndpoint(awards, gate) { SilentFailure = true }.Execute(static error =>
        {
            if (error != null) Log.Error("[PentrixLogic] Unable to remove awards");
        });
    }

    static void End(WebError? error, Action? onSuccess, Action<string>? onError)
    {
        if (error == null) onSuccess?.Invoke();
        else onError?.Invoke(TextOf(error));
    }
}
