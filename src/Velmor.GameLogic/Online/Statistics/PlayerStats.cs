using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Xml.Serialization;

namespace Velmor.Multiplayer.Data;

/// <summary>The record of one player, as the server and this device keep it.</summary>
public sealed class PlayerStats
{
    /// <summary>Factions, and mats.</summary>
    public const int Kinds = 7;
    /// <summary>The last two mats came later: in the stored list they stand behind all others.</summary>
    const int FirstMats = 5;

    static readonly JsonSerializerOptions json = new() { IncludeFields = true };

    public Guid Id;
    public string? Name;
    public int ELO, Karma, RankedGames, RankedTopScore, RankedFirstPlaceStreak;
    public long RankingPosition;
    public string ELOListString = "[]", GamesListString = "[]";
    public List<string> PlayerFactionStatsString = [];
    public string? GamesHistory { get; set; }

    // The texts above carry these. As elements they would make a list of players a hundred times as long.
    [JsonIgnore, XmlIgnore]
    public List<int> ELOList = [], GamesList = [];
    /// <summary>By faction and mat. Made when they are first asked for: lists of players have hundreds of these records.</summary>
    [JsonIgnore, XmlIgnore]
    public PlayerFactionStats[][] FactionStats => field ??= [.. Enumerable.Range(0, Kinds).Select(static _ => StatsOfMats())];

    static PlayerFactionStats[] StatsOfMats() => [.. Enumerable.Range(0, Kinds).Select(static _ => new PlayerFactionStats())];

    /// <summary>In the order of the stored list.</summary>
    static IEnumerable<(int Faction, int Mat)> Places
    {
        get
        {
            for (int faction = 0; faction < Kinds; faction++)
                for (int mat = 0; mat < FirstMats; mat++)
                    yield return (faction, mat);
            for (int faction = 0; faction < Kinds; faction++)
                for (int mat = FirstMats; mat < Kinds; mat++)
                    yield return (faction, mat);
        }
    }

    /// <summary>The oldest game first.</summary>
    public List<GameHistoryEntry> GetGamesHistory() =>
        string.IsNullOrEmpty(GamesHistory) ? [] : JsonSerializer.Deserialize<List<GameHistoryEntry>>(GamesHistory) ?? [];

    public void SetGamesHistory(List<GameHistoryEntry> games) => GamesHistory = JsonSerializer.Serialize(games);

    public static string ToJson(PlayerStats stats)
    {
        stats.PlayerFactionStatsString = [.. Places.Select(place => stats.FactionStats[place.Faction][place.Mat].ToJson())];
        stats.ELOListString = JsonSerializer.Serialize(stats.ELOList);
        stats.GamesListString = JsonSerializer.Serialize(stats.GamesList);
        return JsonSerializer.Serialize(stats, json);
    }

    /// <summary>Also reads older records, whose players had numbers and fewer mats.</summary>
    public static PlayerStats FromJson(string text)
    {
        JsonObject record = JsonNode.Parse(text)!.AsObject();
        if (record["Id"]?.GetValueKind() == JsonValueKind.Number)
            record.Remove("Id");
        PlayerStats stats = record.Deserialize<PlayerStats>(json)!;
        if (stats.PlayerFactionStatsString.Count < Kinds * FirstMats)
            throw new JsonException("Games of some factions are missing.");
        stats.ELOList = JsonSerializer.Deserialize<List<int>>(stats.ELOListString)!;
        stats.GamesList = JsonSerializer.Deserialize<List<int>>(stats.GamesListString)!;
        foreach (((int faction, int mat), string part) in Places.Zip(stats.PlayerFactionStatsString))
            stats.FactionStats[faction][mat] = PlayerFactionStats.FromJson(part);
        return stats;
    }
}
