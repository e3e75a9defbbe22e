namespace PentrixNet.Utils.Extensions;

/// <summary>Ends of lists that may be empty or missing.</summary>
public static class ListExtension
{
    public static T? First<T>(this List<T>? list) => list is { Count: > 0 } ? list[0] : default;
    public static T? Last<T>(this List<T>? list) => list is { Count: > 0 } ? list[^1] : default;
    public static T? RemoveFirst<T>(this List<T>? list) => Remove(list, 0);
    public static T? RemoveLast<T>(this List<T>? list) => Remove(list, (list?.Count ?? 0) - 1);

    static T? Remove<T>(List<T>? list, int index)
    {
        if (list is not { Count: > 0 }) return default;
        T removed = list[index];
        list.RemoveAt(index);
        return removed;
    }

    /// <summary>The largest of the values that are there.</summary>
    public static int? Max(this List<int?>? list) => list is { Count: > 0 } ? Enumerable.Max(list) : null;

    /// <summary>Never below -1, which also stands for an empty list.</summary>
    public static int Max(this List<int>? list) => list is { Count: > 0 } ? Math.Max(-1, Enumerable.Max(list)) : -1;

    public static int Sum(this List<int>? list)
    {
        int sum = 0;
        foreach (int value in list ?? []) sum = unchecked(sum + value);
        return sum;
    }
}

public static class IEnumerableExtension
{
    public static T? First<T>(IEnumerable<T> items) => items.FirstOrDefault();
}

public static class LinqExtensions
{
    /// <summary>What only one of the two has.</summary>
    public static IEnumerable<T> Diff<T>(this IEnumerable<T> first, IEnumerable<T> second, IEqualityComparer<T>? comparer = null) =>
        first.Except(second, comparer).Union(second.Except(first, comparer));
}

/// <summary>Pairs are the same when their keys are.</summary>
public sealed class CustomDictionnaryComparer : IEqualityComparer<KeyValuePair<string, string?>>
{
    public bool Equals(KeyValuePair<string, string?> a, KeyValuePair<string, string?> b) => a.Key == b.Key;
    public int GetHashCode(KeyValuePair<string, string?> pair) => pair.Key.GetHashCode();
}
