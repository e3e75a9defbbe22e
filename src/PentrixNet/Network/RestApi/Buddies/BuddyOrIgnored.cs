namespace PentrixNet.Network.RestApi;

/// <summary>Another user on one of the signed-in user's two lists.</summary>
public sealed class BuddyOrIgnored(int id, string? name)
{
    public BuddyOrIgnored() : this(-1, null) { }

    public int Id => id;
    public string? Name => name;

    public override bool Equals(object? other) => other is BuddyOrIgnored entry && entry.Id == id && entry.Name == name;
    public override int GetHashCode() => id;
    public override string ToString() => $"this : Id : \"{id}\",  Name : \"{name}\"";
}
