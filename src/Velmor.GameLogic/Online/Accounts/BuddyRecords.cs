/*
 * Holds the requests that list, add and remove buddies, and their replies. Requests refuse a null
 * id or name when constructed; replies accept whatever they are given. Buddies compare by their
 * written JSON, so two lists are equal only in the same order.
 */
namespace Velmor.Multiplayer.AuthApi.Models;

public sealed class GetBuddiesRequest : AccountRequest<GetBuddiesRequest>;

public sealed class AddBuddyRequest(Guid? buddyId) : AccountRequest<AddBuddyRequest>
{
    /// <summary>
    /// Nullable so that a missing id can be refused; Guid.Empty is a value and passes.
    /// </summary>
    public Guid? BuddyId { get; set; } = Needed(buddyId);
}

public sealed class AddBuddyByNameRequest(string? name) : AccountRequest<AddBuddyByNameRequest>
{
    public string? Name { get; set; } = Needed(name);
}

public sealed class RemoveBuddyRequest(Guid? buddyId) : AccountRequest<RemoveBuddyRequest>
{
    public Guid? BuddyId { get; set; } = Needed(buddyId);
}

public sealed class GetBuddiesResponse(Result result = default, List<BuddyDto>? buddies = null) : AccountReply(result)
{
    public List<BuddyDto>? Buddies { get; set; } = buddies;
}

/// <summary>A friend.</summary>
public sealed class BuddyDto(Guid id = default, string? name = null) : AccountRecord
{
    public Guid Id { get; set; } = id;
    public string? Name { get; set; } = name;
}

public sealed class AddBuddyResponse(Result result = default, Guid? buddyId = null) : AccountReply(result)
{
    public Guid? BuddyId { get; set; } = buddyId;
}

public sealed class AddBuddyByNameResponse(Result result = default, Guid? buddyId = null) : AccountReply(result)
{
    public Guid? BuddyId { get; set; } = buddyId;
}

public sealed class RemoveBuddyResponse(Result result = default, Guid buddyId = default) : AccountReply(result)
{
    /// <summary>
    /// Not nullable, unlike the id in the two replies to adding: a missing one reads as Guid.Empty.
    /// </summary>
    public Guid BuddyId { get; set; } = buddyId;
}
