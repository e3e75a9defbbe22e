namespace Velmor.Server;

/// <summary>Everybody keeps a list of friends of his own. Whoever is put on one is asked to do the same.</summary>
public sealed class Friendships(AccountBook accounts, TimeProvider clock)
{
    const int MostFriends = 500, MostRequests = 100;

    /// <returns>False when the list is full.</returns>
    public bool Add(Account account, Account friend)
    {
        if (account.Friends.Count >= MostFriends)
            return false;
        account.Friends.Add(friend.Id);
        Forget(account, friend.Id);
        accounts.Keep(account);
        if (!friend.Friends.Contains(account.Id) && !Asks(account, friend))
        {
            if (friend.Requests.Count >= MostRequests)
                friend.Requests.RemoveAt(0);
            friend.Requests.Add(new FriendRequest(account.Id, clock.GetUtcNow(), IsSeen: false));
            accounts.Keep(friend);
        }
        return true;
    }

    /// <summary>Takes somebody off the list, or refuses what he asks.</summary>
    /// <returns>False when there was nothing between the two.</returns>
    public bool Remove(Account account, Guid other)
    {
        if (!(account.Friends.Remove(other) | Forget(account, other)))
            return false;
        accounts.Keep(account);
        if (accounts.Find(other) is { } former && Forget(former, account.Id))
            accounts.Keep(former);
        return true;
    }

    public void MarkSeen(Account account, Guid asker)
    {
        var place = account.Requests.FindIndex(request => request.From == asker);
        if (place < 0)
            return;
        account.Requests[place] = account.Requests[place] with { IsSeen = true };
        accounts.Keep(account);
    }

    public static bool Asks(Account asker, Account asked) => asked.Requests.Exists(request => request.From == asker.Id);

    static bool Forget(Account account, Guid asker) => account.Requests.RemoveAll(request => request.From == asker) > 0;
}
