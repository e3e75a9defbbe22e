namespace PentrixNet.Utils;

public static class Builder
{
    public sealed record BuilderErrors(string badField, string reason)
    {
        public override string ToString() => $"'{badField}' field is badly formatted. The reason is '{reason}'";
    }
}

/// <summary>Collects the values of a record that never changes afterwards.</summary>
public abstract class Builder<T>
{
    /// <summary>Null when nothing is wrong.</summary>
    public abstract List<Builder.BuilderErrors>? Validate();
    protected abstract T Make();

    public Either<T, List<Builder.BuilderErrors>> Build(bool mustValidate) =>
        mustValidate && Validate() is { } errors
            ? Either<T, List<Builder.BuilderErrors>>.newWithError(errors)
            : Either<T, List<Builder.BuilderErrors>>.newWithValue(Make());
}
