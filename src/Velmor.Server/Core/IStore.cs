namespace Velmor.Server;

/// <summary>A document to be kept; without a text it is to be removed.</summary>
public readonly record struct StoredDocument(string Kind, string Id, PackedText? Text);

/// <summary>Where documents survive the end of the server. Every failure is an exception.</summary>
public interface IStore : IDisposable
{
    PackedText? Read(string kind, string id);
    /// <summary>The first ids of a kind that begin so.</summary>
    IReadOnlyList<string> Ids(string kind, string start, int most);
    /// <summary>The kinds that keep something under this id.</summary>
    IReadOnlyList<string> Kinds(string id);
    /// <summary>All of them or none.</summary>
    void Write(IReadOnlyCollection<StoredDocument> changes);
}
