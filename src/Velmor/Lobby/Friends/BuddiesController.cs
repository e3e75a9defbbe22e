using Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi;
using Velmor.Multiplayer.AuthApi.Models;

namespace Velmor.Multiplayer;

/// <summary>The list of friends that the account service keeps. Who listens when a call goes out hears how it ends.</summary>
public sealed class BuddiesController : Singleton<BuddiesController>
{
    public event Action<GetBuddiesResponse>? OnGetBuddiesSuccess;
    public event Action<AddBuddyResponse>? OnAddBuddySuccess;
    public event Action<AddBuddyByNameResponse>? OnAddBuddyByNameSuccess;
    public event Action<RemoveBuddyResponse>? OnRemoveBuddySuccess;
    public event Action<FailureResponse>? OnGetBuddiesFailure, OnAddBuddyFailure, OnAddBuddyByNameFailure, OnRemoveBuddyFailure;
    public event Action<Exception>? OnGetBuddiesError, OnAddBuddyError, OnAddBuddyByNameError, OnRemoveBuddyError;

    public void GetBuddies() => Ask("GetBuddies", new GetBuddiesRequest(), OnGetBuddiesSuccess, OnGetBuddiesFailure, OnGetBuddiesError);
    public void AddBuddy(string buddyName) => Ask("AddBuddyByName", new AddBuddyByNameRequest(buddyName), OnAddBuddyByNameSuccess, OnAddBuddyByNameFailure, OnAddBuddyByNameError);
    public void AddBuddy(Guid guid) => Ask("AddBuddy", new AddBuddyRequest(guid), OnAddBuddySuccess, OnAddBuddyFailure, OnAddBuddyError);
    public void RemoveBuddy(Guid guid) => Ask("RemoveBuddy", new RemoveBuddyRequest(guid), OnRemoveBuddySuccess, OnRemoveBuddyFailure, OnRemoveBuddyError);

    static void Ask<TReply>(string call, object request, Action<TReply>? onSuccess, Action<FailureResponse>? onFailure, Action<Exception>? onError) where TReply : class =>
        AuthRestAPI.Post("/Buddy/" + call, request, onSuccess ?? (static _ => { }), onFailure ?? (static _ => { }), onError ?? (static _ => { }));
}
