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

    public IEnumerable<string> Ids(string kind)
    {
        var changed = unwritten.Where(entry => entry.Key.Kind == kind).ToDictionary(entry => entry.Key.Id, entry => entry.Value);
        return store.Ids(kind).Where(id => !changed.ContainsKey(id)).Concat(changed.Where(entry => entry.Value != null).Select(entry => entry.Key)).ToList();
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
