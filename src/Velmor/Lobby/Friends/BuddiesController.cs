/*
 * Passes friend requests to AuthRestAPI and hands the outcome to one of three events: success, a
 * failure response or an exception. The events' current listeners are given along with the call,
 * so whoever subscribes after it went out does not hear its answer, and whoever unsubscribes
 * meanwhile still does.
 */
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

    public void GetBuddies() => AuthRestAPI.GetBuddies(OnGetBuddiesSuccess, OnGetBuddiesFailure, OnGetBuddiesError);
    /// <summary>
    /// Adding by name reports through the ByName events, adding by Guid through the others; a
    /// listener for both needs both sets.
    /// </summary>
    public void AddBuddy(string buddyName) => AuthRestAPI.AddBuddyByName(buddyName, OnAddBuddyByNameSuccess, OnAddBuddyByNameFailure, OnAddBuddyByNameError);
    public void AddBuddy(Guid guid) => AuthRestAPI.AddBuddy(guid, OnAddBuddySuccess, OnAddBuddyFailure, OnAddBuddyError);
    public void RemoveBuddy(Guid guid) => AuthRestAPI.RemoveBuddy(guid, OnRemoveBuddySuccess, OnRemoveBuddyFailure, OnRemoveBuddyError);
}
