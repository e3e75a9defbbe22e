using System.Collections;

namespace Velmor.GameLogic;

/// <summary>A set that is walked in the order in which its members were first added, so that every device walks it alike.</summary>
public sealed class OrderedSet<T> : ICollection<T>, IReadOnlyCollection<T> where T : notnull
{
    readonly OrderedDictionary<T, bool> members;

    public OrderedSet() => members = [];

    public OrderedSet(int capacity) => members = new OrderedDictionary<T, bool>(capacity);

    public OrderedSet(IEnumerable<T> items) : this() => UnionWith(items);

    public int Count => members.Count;

    public T this[int index] => members.GetAt(index).Key;

    bool ICollection<T>.IsReadOnly => false;

    /// <summary>True when the item was not yet a member.</summary>
    public bool Add(T item) => members.TryAdd(item, true);

    void ICollection<T>.Add(T item) => Add(item);

    public void UnionWith(IEnumerable<T> items)
    {
        foreach (var item in items)
            Add(item);
    }

    public bool Contains(T item) => members.ContainsKey(item);

    public bool Remove(T item) => members.Remove(item);

    public void Clear() => members.Clear();

    public void CopyTo(T[] array, int arrayIndex) => members.Keys.CopyTo(array, arrayIndex);

    public OrderedDictionary<T, bool>.KeyCollection.Enumerator GetEnumerator() => members.Keys.GetEnumerator();

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
