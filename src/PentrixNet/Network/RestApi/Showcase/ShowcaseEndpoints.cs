/*
 * Asks the services for showcase products: one banner, or a list of games or interstitials. Each
 * constructor builds its address from a constant path, the channel and the language, and Execute
 * of the base class sends it later. ProcessResponse then reads the reply through Complete, which
 * turns a null result into a failure. The version is read out of the same constant path that the
 * request uses, so the two change together.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace PentrixNet.Network.RestApi;

static partial class ShowcasePath
{
    /// <summary>
    /// The enum member's own name becomes part of the address, so steam and en give
    /// /main/v3/showcase/games/steam/en; renaming a member changes the request.
    /// </summary>
    internal static string Of(string endpoint, Channel channel, string? lang) =>
        !string.IsNullOrEmpty(lang) ? $"{endpoint}/{channel}/{lang}" : throw new ArgumentException("'lang' argument cannot be null or empty");

    /// <summary>-1 when the path names none.</summary>
    internal static int VersionIn(string endpoint) =>
        Version().Match(endpoint) is { Success: true } found ? int.Parse(found.Value[1..], CultureInfo.InvariantCulture) : -1;

    /// <summary>
    /// Takes the first v that digits follow: /main/v3/showcase/banner gives v3, and VersionIn drops
    /// the v and parses 3.
    /// </summary>
    [GeneratedRegex("v[0-9]+")]
    private static partial Regex Version();
}

public sealed class RequestBannerEndpoint : Endpoint<ShowcaseProduct>
{
    const string _endpoint = "/main/v3/showcase/banner";

    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public ApiShowcaseProduct? product; }
    }

    public RequestBannerEndpoint(Channel channel, string? lang, OAuthGate? oauthGate = null) : base(false, oauthGate)
    {
        DebugModuleName += ".Showcase.Banner";
        _URL = ShowcasePath.Of(_endpoint, channel, lang);
    }

    public static int GetEndpointVersion() => ShowcasePath.VersionIn(_endpoint);

    /// <summary>
    /// A reply without data or without a product gives null here, which Complete reports as an
    /// error.
    /// </summary>
    protected override void ProcessResponse(Action<ShowcaseProduct?, WebError?>? onCompletion) =>
        Complete<Reply>(onCompletion, reply => reply.data?.product is { } product ? new ShowcaseProduct(product) : null);
}

/// <summary>Brings several products.</summary>
public abstract class ShowcaseListEndpoint : Endpoint<ShowcaseProduct[]>
{
    sealed class Reply
    {
        public Data? data;
        public sealed class Data { public ApiShowcaseProduct[]? products; }
    }

    private protected ShowcaseListEndpoint(string module, string path, OAuthGate? oauthGate) : base(false, oauthGate)
    {
        DebugModuleName += module;
        _URL = path;
    }

    /// <summary>
    /// Missing data is a failure, but data without products is a success with an empty array,
    /// because ApiText.List reads null as no entries.
    /// </summary>
    protected override void ProcessResponse(Action<ShowcaseProduct[]?, WebError?>? onCompletion) =>
        Complete<Reply>(onCompletion, reply => reply.data is { } data ? ApiText.List(data.products, product => new ShowcaseProduct(product)) : null);
}

public sealed class RequestGamesEndpoint : ShowcaseListEndpoint
{
    const string _endpoint = "/main/v3/showcase/games";

    public RequestGamesEndpoint(Channel channel, string? lang, OAuthGate? oauthGate = null)
        : base(".Showcase.Games", ShowcasePath.Of(_endpoint, channel, lang), oauthGate) { }

    /// <summary>
    /// The path from Of has no query yet, so the tag can start one, as in
    /// games/steam/en?tag=family.
    /// </summary>
    public RequestGamesEndpoint(Channel channel, string? lang, GameProductTag tag, OAuthGate? oauthGate = null)
        : base(".Showcase.Games", $"{ShowcasePath.Of(_endpoint, channel, lang)}?tag={tag}", oauthGate) { }

    public static int GetEndpointVersion() => ShowcasePath.VersionIn(_endpoint);
}

public sealed class RequestInterstitialEndpoint(Channel channel, string? lang, OAuthGate? oauthGate = null)
    : ShowcaseListEndpoint(".Showcase.Interstitial", ShowcasePath.Of(_endpoint, channel, lang), oauthGate)
{
    const string _endpoint = "/main/v3/showcase/interstitial";

    public static int GetEndpointVersion() => ShowcasePath.VersionIn(_endpoint);
}
