using System.Runtime.CompilerServices;
using Newtonsoft.Json;

namespace Velmor.Multiplayer.AuthApi.Models;

/// <summary>What travels between a device and the account service. Two records with the same members are equal.</summary>
public abstract class AccountRecord
{
    public string ToJson() => AccountJson.Write(this, indented: true);
    public override string ToString() => $"{GetType().Name} {ToJson()}";
    public override bool Equals(object? other) => other?.GetType() == GetType() && AccountJson.Write(other) == AccountJson.Write(this);
    public override int GetHashCode() => AccountJson.Write(this).GetHashCode();
}

/// <summary>A request cannot be made without what it needs. One that was read may lack it: the service answers that itself.</summary>
public abstract class AccountRequest<TSelf> : AccountRecord
{
    protected static TValue Needed<TValue>(TValue value, [CallerArgumentExpression(nameof(value))] string name = "") => value
        ?? throw new InvalidDataException($"{char.ToUpperInvariant(name[0])}{name[1..]} is a required property for {typeof(TSelf).Name} and cannot be null");
}

/// <summary>What the account service answers.</summary>
public abstract class AccountReply(Result result) : AccountRecord
{
    [JsonProperty(Order = -2)]
    public Result Result { get; set; } = result;
}
