namespace Velmor.Server;

/// <summary>A document to be kept; without a text it is to be removed.</summary>
public readonly record struct StoredDocument(string Kind, string Id, string? Text);

/// <summary>Where documents survive the end of the server. Every failure is an exception.</summary>
public interface IStore : IDisposable
{
    string? Read(string kind, string id);
    IReadOnlyList<string> Ids(string kind);
    /// <summary>All of them or none.</summary>
    void Write(IReadOnlyCollection<StoredDocument> changes);
}
