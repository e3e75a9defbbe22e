using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.WebUtilities;
using Newtonsoft.Json;
using Velmor.Utilities;

namespace Velmor.Server;

/// <summary>One call of a device, as it came in. Nothing in it is to be believed before it was checked.</summary>
public sealed record ServerRequest(string Verb, string Path, string Query, IHeaderDictionary Headers, byte[] Body, string Sender)
{
    static readonly UTF8Encoding utf8 = new(false, throwOnInvalidBytes: true);

    /// <summary>"http" or "https"; empty when nobody knows it.</summary>
    public string Scheme { get; init; } = "";

    public string Text
    {
        get
        {
            try
            {
                return utf8.GetString(Body);
            }
            catch (DecoderFallbackException e)
            {
                throw new UnreadableRequestException("The body is no text.", e);
            }
        }
    }

    /// <summary>A record sent as XML. A body that is none is the sender's mistake and answered so.</summary>
    public T Xml<T>() where T : class => Read(GameSerializer.DeserializeObject<T>);

    /// <summary>A record or a single value sent as JSON.</summary>
    public T Json<T>() => Read(text => JsonConvert.DeserializeObject<T>(text, jsonLimits));

    /// <summary>A value of the address, unescaped; empty when absent.</summary>
    public string Value(string name)
    {
        foreach (var pair in new QueryStringEnumerable(Query))
            if (pair.DecodeName().Span.Equals(name, StringComparison.OrdinalIgnoreCase))
                return pair.DecodeValue().ToString();
        return "";
    }

    public string Header(string name) => Headers[name].ToString();

    static readonly JsonSerializerSettings jsonLimits = new() { MaxDepth = 64, DateParseHandling = DateParseHandling.None };

    T Read<T>(Func<string, T?> read)
    {
        try
        {
            return read(Text) ?? throw new UnreadableRequestException("The body is empty.");
        }
        catch (Exception e) when (e is not UnreadableRequestException)
        {
            throw new UnreadableRequestException("The body cannot be read.", e);
        }
    }
}

/// <summary>What a device sent cannot be understood; it gets status 400, and nothing has changed.</summary>
public sealed class UnreadableRequestException(string message, Exception? cause = null) : Exception(message, cause);
