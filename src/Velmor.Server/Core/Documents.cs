namespace Velmor.Server;

/// <summary>
/// The stored texts, by kind ("account", "match") and id. What a call changed here is written before it is answered, all
/// of it together.
/// </summary>
public sealed class Documents(IStore store)
{
    readonly Dictionary<(string Kind, string Id), string?> unwritten = [];

    public string? Read(string kind, string id) => unwritten.TryGetValue((kind, id), out var text) ? text : store.Read(kind, id);
    public void Write(string kind, string id, string text) => unwritten[(kind, id)] = text;
    public void Delete(string kind, string id) => unwritten[(kind, id)] = null;

    public IReadOnlyList<string> Ids(string kind) => IdsBeginning(kind, "", int.MaxValue);

    /// <summary>The first ids that begin so, in their order.</summary>
    public IReadOnlyList<string> IdsBeginning(string kind, string start, int most)
    {
        var ids = new SortedSet<string>(store.Ids(kind, start, most), StringComparer.Ordinal);
        foreach (var ((changedKind, id), text) in unwritten)
            if (changedKind == kind && id.StartsWith(start, StringComparison.Ordinal))
                _ = text == null ? ids.Remove(id) : ids.Add(id);
        return [.. ids];
    }

    /// <summary>Removes what all kinds keep under this id, such as that of an account.</summary>
    public void DeleteAll(string id)
    {
        foreach (var kind in store.Kinds(id).Concat(unwritten.Keys.Where(key => key.Id == id).Select(key => key.Kind)).ToList())
            Delete(kind, id);
    }

    /// <summary>Nothing is forgotten when the store fails: the next call tries again.</summary>
    internal void Commit()
    {
        if (unwritten.Count == 0)
            return;
        store.Write([.. unwritten.Select(entry => new StoredDocument(entry.Key.Kind, entry.Key.Id, entry.Value))]);
        unwritten.Clear();
    }
}
