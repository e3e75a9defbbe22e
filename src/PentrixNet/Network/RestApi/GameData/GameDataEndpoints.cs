/*
 * Reads, stores and removes a user's key-value texts for one game. Reading and storing share a
 * base that builds the URL and unwraps the reply, which nests the pairs under "data" and then
 * under the game's name. Storing adds length limits and sends the pairs as the body. Removing
 * stands outside that base, since it returns no pairs and sends a list of keys instead.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using PentrixNet.Utils;

namespace PentrixNet.Network.RestApi;

/// <summary>Small texts that a user keeps at the services for a game.</summary>
public abstract class GameDataEndpoint : Endpoint<Dictionary<string, string?>>
{
    /// <summary>
    /// Kept after the URL is built, because the reply files the pairs under this name.
    /// </summary>
    readonly string game;

    private protected GameDataEndpoint(string? game, string who, OAuthGate? oauthGate) : base(true, oauthGate)
    {
        this.game = Checked(game);
        DebugModuleName += ".User.GameData";
        _URL = $"/main/v1/user/{who}/data/{game}";
    }

    /// <summary>
    /// Without this check an empty name would yield a path that ends in "data/" and names no game.
    /// </summary>
    internal static string Checked(string? game) => !string.IsNullOrEmpty(game) ? game : throw new ArgumentException("'game' argument cannot be null or empty");

    /// <summary>
    /// Gives null when "data" or the game's entry is missing or is no JSON object. A stored value
    /// that is not a string becomes null but keeps its key: {"a":"x","b":5} gives a = "x" and b =
    /// null.
    /// </summary>
    protected override void ProcessResponse(Action<Dictionary<string, string?>?, WebError?>? onCompletion) => Complete<JsonObject>(onCompletion, reply =>
        (reply["data"] as JsonObject)?[game] is JsonObject stored
            ? stored.ToDictionary(pair => pair.Key, pair => pair.Value?.GetValueKind() == JsonValueKind.String ? pair.Value.GetValue<string>() : null) : null);
}

public sealed class GetGameDataEndpoint : GameDataEndpoint
{
    public GetGameDataEndpoint(string? game, OAuthGate? oauthGate = null) : base(game, "me", oauthGate) { }
    public GetGameDataEndpoint(string? game, int userId, OAuthGate? oauthGate = null) : base(game, userId.ToString(CultureInfo.InvariantCulture), oauthGate) { }
}

public sealed class SetGameDataEndpoint : GameDataEndpoint
{
    public const int kMaxKeyLength = 32, kMaxValueLength = 2048;

    public SetGameDataEndpoint(string? game, Dictionary<string, string>? keyAndValue, OAuthGate? oauthGate = null) : base(game, "me", oauthGate)
    {
        if (keyAndValue is not { Count: > 0 }) throw new ArgumentException("'keyAndValue' argument cannot be null or empty");
        // Both limits are inclusive: a key of length 32 passes and one of 33 throws. A null value
        // passes, because comparing a null length gives false.
        if (keyAndValue.Any(pair => pair.Key.Length > kMaxKeyLength || pair.Value?.Length > kMaxValueLength))
            throw new ArgumentException($"'keyAndValue' argument cannot contain a key whose length is longer than {kMaxKeyLength} bytes "
                + $"or a value whose length is longer than {kMaxValueLength} bytes");
        _HttpMethod = "POST";
        // Copies the pairs, so later changes to the caller's dictionary do not reach the request.
        _Parameters = keyAndValue.ToDictionary(pair => pair.Key, pair => (object?)pair.Value);
    }
}

public sealed class RemoveGameDataEndpoint : Endpoint
{
    public const int kMaxKeyLength = SetGameDataEndpoint.kMaxKeyLength, kMaxValueLength = SetGameDataEndpoint.kMaxValueLength;

    readonly string[] keys;

    public RemoveGameDataEndpoint(string? game, string[]? keys, OAuthGate? oauthGate = null) : base(true, oauthGate)
    {
        (_HttpMethod, _URL) = ("DELETE", "/main/v1/user/me/data/" + GameDataEndpoint.Checked(game));
        // The caller's array itself is kept and is read when the body is written, so it must not
        // change before the request is sent.
        this.keys = keys is { Length: > 0 } ? keys : throw new ArgumentException("'keys' argument cannot be null or empty");
        DebugModuleName += ".User.GameData";
    }

    /// <summary>
    /// The inherited version writes _Parameters, which is a dictionary. This body has to be a bare
    /// array such as ["a","b"], hence the override.
    /// </summary>
    protected override void _SetRequestParameters(HttpCall request) => request.SetText(Json.Write(keys));
}
