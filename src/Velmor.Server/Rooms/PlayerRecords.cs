using System.Globalization;
using System.Text.Json.Nodes;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>What the lists show of a player's results.</summary>
public readonly record struct Standing(int Rating, int Karma, int RankedGames);

/// <summary>What players have achieved online. Everybody begins with the same record, which is stored with the first game.</summary>
public sealed class PlayerRecords(Documents documents)
{
    const string Kind = "statistics", StandingKind = "standing";
    static readonly Standing beginner = new(1000, 50, 0);

    Dictionary<Guid, Standing>? standings;

    /// <summary>Small enough for all players to be held, unlike their whole records.</summary>
    Dictionary<Guid, Standing> Standings => standings ??=
        documents.Ids(StandingKind).ToDictionary(Guid.Parse, id => ReadStanding(documents.Read(StandingKind, id)!));

    public Standing StandingOf(Guid player) => Standings.GetValueOrDefault(player, beginner);

    public PlayerStats Read(Guid player) => documents.Read(Kind, player.ToString()) is { } text
        ? PlayerStats.FromJson(text)
        : new PlayerStats { Id = player, ELO = beginner.Rating, Karma = beginner.Karma, ELOList = [beginner.Rating], GamesList = [0], GamesHistory = "[]" };

    /// <summary>The record as devices read it, with the place in today's ranking. The totals and the history in it stay as they are stored.</summary>
    public string Tell(Guid player)
    {
        var record = JsonNode.Parse(documents.Read(Kind, player.ToString()) ?? PlayerStats.ToJson(Read(player)))!;
        record[nameof(PlayerStats.RankingPosition)] = PositionOf(StandingOf(player));
        return record.ToJsonString();
    }

    public void Write(PlayerStats stats)
    {
        var standing = new Standing(stats.ELO, stats.Karma, stats.RankedGames);
        Standings[stats.Id] = standing;
        var text = string.Create(CultureInfo.InvariantCulture, $"{standing.Rating} {standing.Karma} {standing.RankedGames}");
        documents.Write(StandingKind, stats.Id.ToString(), text);
        documents.Write(Kind, stats.Id.ToString(), PlayerStats.ToJson(stats));
    }

    /// <summary>The account has gone, and its documents with it.</summary>
    public void Forget(Guid player) => standings?.Remove(player);

    /// <summary>Among those who have played a ranked game; 0 for everybody else.</summary>
    long PositionOf(Standing standing) =>
        standing.RankedGames == 0 ? 0 : 1 + Standings.Values.Count(other => other.RankedGames > 0 && other.Rating > standing.Rating);

    static Standing ReadStanding(string text)
    {
        var numbers = Array.ConvertAll(text.Split(' '), number => int.Parse(number, CultureInfo.InvariantCulture));
        return new Standing(numbers[0], numbers[1], numbers[2]);
    }
}
