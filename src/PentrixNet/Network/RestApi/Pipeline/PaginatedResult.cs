namespace PentrixNet.Network.RestApi;

/// <summary>Gets another page of a listing.</summary>
public delegate void PageFetcher<T>(Action<PaginatedResult<T>?, WebError?>? onCompletion);

/// <summary>One page of a listing. A way to another page is null when there is none.</summary>
public class PaginatedResult<T>(int totalElement, T[] elements, PageFetcher<T>? next, PageFetcher<T>? prev, PageFetcher<T>? first, PageFetcher<T>? last)
{
    /// <summary>On all pages.</summary>
    public int TotalElement => totalElement;
    public T[] Elements => elements;
    public PageFetcher<T>? Next => next;
    public PageFetcher<T>? Prev => prev;
    public PageFetcher<T>? First => first;
    public PageFetcher<T>? Last => last;
}

/// <summary>The other pages, as whole addresses.</summary>
sealed class Links
{
    public string? next, prev, first, last;
}

public abstract class EndpointWithPaginatedResponse<T>(OAuthGate? oauthGate, bool mustUsePrivateScope)
    : Endpoint<PaginatedResult<T>>(mustUsePrivateScope, oauthGate)
{
    /// <summary>The page comes through this same endpoint.</summary>
    protected PageFetcher<T>? LinkSetter(string? url)
    {
        if (string.IsNullOrEmpty(url)) return null;
        return onCompletion =>
        {
            (_HTTPRequest, _HTTPResponse) = (null, null);
            _Execute(url, onCompletion);
        };
    }

    private protected PaginatedResult<T> Page(int total, T[] elements, Links? links) =>
        new(total, elements, LinkSetter(links?.next), LinkSetter(links?.prev), LinkSetter(links?.first), LinkSetter(links?.last));
}
