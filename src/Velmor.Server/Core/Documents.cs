namespace Velmor.Server;

/// <summary>
/// The stored texts, by kind ("account", "match") and id. What a piece of work changed here is written as a whole, often
/// together with what others changed, while the next one is already under way.
/// </summary>
public sealed class Documents(IStore store)
{
    /// <summary>Of the work that goes on now. Nobody else looks at it.</summary>
    readonly Dictionary<(string Kind, string Id), PackedText?> changing = [];
    /// <summary>Of finished work. They stay here until they are on disk.</summary>
    readonly Dictionary<(string Kind, string Id), PackedText?> unwritten = [];

    public string? Read(string kind, string id)
    {
        if (changing.TryGetValue((kind, id), out var text))
            return text?.ToString();
        lock (unwritten)
            if (unwritten.TryGetValue((kind, id), out text))
                return text?.ToString();
        return store.Read(kind, id)?.ToString();
    }

    public void Write(string kind, string id, string text) => Write(kind, id, PackedText.Of(text));
    public void Write(string kind, string id, PackedText text) => changing[(kind, id)] = text;
    public void Delete(string kind, string id) => changing[(kind, id)] = null;

    public IReadOnlyList<string> Ids(string kind) => IdsBeginning(kind, "", int.MaxValue);

    /// <summary>The first ids that begin so, in their order.</summary>
    public IReadOnlyList<string> IdsBeginning(string kind, string start, int most)
    {
        // First these: what is written in between is found in the store.
        var changes = Changes(key => key.Kind == kind && key.Id.StartsWith(start, StringComparison.Ordinal));
        var ids = new SortedSet<string>(store.Ids(kind, start, most), StringComparer.Ordinal);
        foreach (var ((_, id), text) in changes)
            _ = text == null ? ids.Remove(id) : ids.Add(id);
        return [.. ids];
    }

    /// <summary>Removes what all kinds keep under this id, such as that of an account.</summary>
    public void DeleteAll(string id)
    {
        var changes = Changes(key => key.Id == id);
        foreach (var kind in store.Kinds(id).Concat(changes.Select(change => change.Key.Kind)).ToList())
            Delete(kind, id);
    }

    /// <summary>The work is done: what it changed may be written.</summary>
    internal void Finish()
    {
        if (changing.Count == 0)
            return;
        lock (unwritten)
            foreach (var (key, text) in changing)
                unwritten[key] = text;
        changing.Clear();
    }

    /// <summary>Nothing of any finished work is missing on disk.</summary>
    internal bool IsAllWritten
    {
        get
        {
            lock (unwritten)
                return unwritten.Count == 0;
        }
    }

    /// <summary>Writes all that is finished. Nothing is forgotten when the store fails: the next time it is tried again.</summary>
    internal void Commit()
    {
        KeyValuePair<(string Kind, string Id), PackedText?>[] written;
        lock (unwritten)
            written = [.. unwritten];
        if (written.Length == 0)
            return;
        store.Write([.. written.Select(change => new StoredDocument(change.Key.Kind, change.Key.Id, change.Value))]);
        lock (unwritten)
            foreach (var (key, text) in written)
                if (ReferenceEquals(unwritten[key], text))
                    unwritten.Remove(key);
    }

    /// <summary>The later ones come last.</summary>
    List<KeyValuePair<(string Kind, string Id), PackedText?>> Changes(Func<(string Kind, string Id), bool> isMeant)
    {
        lock (unwritten)
            return [.. unwritten.Concat(changing).Where(change => isMeant(change.Key))];
    }
}
