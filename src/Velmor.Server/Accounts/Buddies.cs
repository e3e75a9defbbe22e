/*
 * Answers the calls with which a signed-in player reads and changes his list of friends. Register
 * finds the caller's account before a handler runs, and both ways of adding look up the friend and
 * then meet in Add. Refusals are chosen here, while Friendships changes the lists and has them
 * stored.
 */
using Velmor.Multiplayer.AuthApi.Models;
using static Velmor.Server.AccountCalls;

namespace Velmor.Server;

/// <summary>The list of friends, as devices ask for it and change it.</summary>
sealed class Buddies(AccountBook accounts, Friendships friendships, AccountForms forms)
{
    public void Register(Routes routes)
    {
        void Open(string name, Func<Account, ServerRequest, ServerReply> answer) =>
            routes.Open("POST", $"{Base}/Buddy/{name}", request => forms.Caller(request) is { } account ? answer(account, request) : NotSignedIn);

        // Friends whose account is no longer found are left out of the reply, but their ids stay
        // on the list.
        Open("GetBuddies", (account, _) => Reply(new GetBuddiesResponse(Result.Success,
            [.. account.Friends.Select(accounts.Find).OfType<Account>().Select(friend => new BuddyDto(friend.Id, friend.Login))])));

        // A missing id is answered like one that nobody has.
        Open("AddBuddy", (account, request) => Add(account, Record<AddBuddyRequest>(request).BuddyId is { } id ? accounts.Find(id) : null,
            Error.AddBuddyErrorBuddyUserNotFound, Error.AddBuddyErrorCantAddYourself, Error.AddBuddyErrorAlreadyOnBuddyList,
            id => new AddBuddyResponse(Result.Success, id)));

        Open("AddBuddyByName", (account, request) =>
        {
            var name = Clean(Record<AddBuddyByNameRequest>(request).Name);
            return Check(Name(name)) ?? Add(account, accounts.ByLogin(name),
                Error.AddBuddyByNameErrorBuddyUserNotFound, Error.AddBuddyByNameErrorCantAddYourself, Error.AddBuddyByNameErrorAlreadyOnBuddyList,
                id => new AddBuddyByNameResponse(Result.Success, id));
        });

        Open("RemoveBuddy", (account, request) =>
        {
            var id = Record<RemoveBuddyRequest>(request).BuddyId ?? Guid.Empty;
            if (id == account.Id)
                return Refuse(Error.RemoveBuddyErrorCantRemoveYourself);
            // The list decides, not the lookup, so a friend whose account is gone can still be
            // removed.
            if (!account.Friends.Contains(id))
                return Refuse(accounts.Find(id) == null ? Error.RemoveBuddyErrorBuddyUserNotFound : Error.RemoveBuddyErrorNotOnBuddyList);
            friendships.Remove(account, id);
            return Reply(new RemoveBuddyResponse(Result.Success, id));
        });
    }

    ServerReply Add(Account account, Account? friend, Error unknown, Error oneself, Error already, Func<Guid, AccountReply> added)
    {
        if (friend == null)
            return Refuse(unknown);
        if (friend == account)
            return Refuse(oneself);
        // Friendships.Add doesn't test for this itself, so it has to be ruled out before.
        if (account.Friends.Contains(friend.Id))
            return Refuse(already);
        // With 499 friends one more fits; at 500 Add returns false and nothing changes.
        return friendships.Add(account, friend) ? Reply(added(friend.Id)) : Refuse(Error.UnspecifiedError);
    }
}
