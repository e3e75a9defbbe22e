namespace PentrixNet.Utils;

/// <summary>What was asked for, or why there is none.</summary>
public sealed class Either<T, E>(T? value, E? error)
{
    public static Either<T, E> newWithValue(T value) => new(value, default);
    public static Either<T, E> newWithError(E error) => new(default, error);

    public T? Value => value;
    public E? Error => error;
    public bool HasError => error != null;
}

public sealed class Tuple<T1, T2>(T1 item1, T2 item2)
{
    public T1 Item1 = item1;
    public T2 Item2 = item2;
}
