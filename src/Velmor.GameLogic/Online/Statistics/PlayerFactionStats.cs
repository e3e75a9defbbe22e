/*
 * Stores normal and ranked totals in one flat JSON object and splits them again by the prefix of
 * the names. A name in GameTotals must therefore not begin with that prefix itself.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Velmor.Multiplayer.Data;

/// <summary>All games with one faction and one mat. In the stored text the ranked ones bear a word before each name.</summary>
public sealed class PlayerFactionStats
{
    const string RankedMark = "Ranked";

    /// <summary>
    /// The totals are fields, which the serializer skips unless told otherwise; the computed
    /// properties stay out, as do numbers that are 0.
    /// </summary>
    static readonly JsonSerializerOptions json = new()
    {
        IncludeFields = true, IgnoreReadOnlyProperties = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingDefault,
    };

    public GameTotals Normal = new(), Ranked = new();

    public string ToJson()
    {
        JsonObject text = Write(Normal);
        // A JSON node can have only one parent, hence the clone.
        foreach ((string name, JsonNode? value) in Write(Ranked))
            text[RankedMark + name] = value?.DeepClone();
        return text.ToJsonString();
    }

    static JsonObject Write(GameTotals totals) => JsonSerializer.SerializeToNode(totals, json)!.AsObject();

    /// <summary>What the text leaves out is 0.</summary>
    public static PlayerFactionStats FromJson(string text)
    {
        if (text == "")
            return new();
        JsonObject normal = JsonNode.Parse(text)!.AsObject(), ranked = [];
        // The array is a copy, since the loop removes entries from the object it came from.
        // RankedTopScore, for example, moves to ranked as TopScore.
        foreach ((string name, JsonNode? value) in normal.Where(static part => part.Key.StartsWith(RankedMark, StringComparison.Ordinal)).ToArray())
        {
            normal.Remove(name);
            ranked[name[RankedMark.Length..]] = value;
        }
        return new() { Normal = normal.Deserialize<GameTotals>(json)!, Ranked = ranked.Deserialize<GameTotals>(json)! };
    }
}
