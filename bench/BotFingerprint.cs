using System.Security.Cryptography;
using System.Text.Json;
using Velmor.GameLogic;

namespace Velmor.Bench;

/// <summary>How a match of bots went.</summary>
public sealed record BotOutcome(int Seed, int Rounds, BotSeat[] Seats)
{
    public BotOutcome(int seed, GameManager match) : this(seed, match.TurnCount, SeatsOf(match)) { }

    public static BotSeat[] SeatsOf(GameManager match) => [.. match.CalculateStats().Select((stats, place) => new BotSeat(
        stats.player!.matFaction.faction, stats.player.matPlayer.matType, stats.player.aiDifficulty, place + 1, stats.totalPoints))];
}

public sealed record BotSeat(Faction Faction, PlayerMatType Mat, AIDifficulty Level, int Place, int Points);

/// <summary>A few letters that change as soon as any bot decides anything otherwise.</summary>
public static class BotFingerprint
{
    public static string Of(IEnumerable<BotOutcome> outcomes)
        => Convert.ToHexString(SHA256.HashData(JsonSerializer.SerializeToUtf8Bytes(outcomes.ToList())))[..12];
}
