using System.Diagnostics;
using Velmor.GameLogic;

namespace Velmor.Bench;

/// <summary>A match that bots play among themselves. The same seed gives the same match, turn by turn.</summary>
public sealed class SeededMatch
{
    /// <summary>Bots that block each other would play for ever.</summary>
    public const int MostRounds = 100;

    const int Levels = 3;

    readonly List<double> turnMilliseconds = [];

    /// <param name="seed">Decides who plays what, and all cards and draws.</param>
    /// <param name="seats">2 to 7, without the expansion up to 5.</param>
    /// <param name="level">None for all levels at one table.</param>
    /// <param name="expansion">The two factions and mats of the expansion take part, and the promo cards.</param>
    public SeededMatch(int seed, int seats, AIDifficulty? level, bool expansion)
    {
        GameManager.SeedRandom(seed);
        var factions = Deal(MatAndFactionSelection.SetAvailableFactions(expansion));
        var mats = Deal(MatAndFactionSelection.SetAvailablePlayerMats(expansion));
        var firstLevel = GameManager.random.Next(Levels);
        Match = Start([.. Enumerable.Range(0, seats).Select(seat => (
            (Faction)factions[seat], (PlayerMatType)mats[seat], level ?? (AIDifficulty)((firstLevel + seat) % Levels)))], expansion);
    }

    public SeededMatch(int seed, bool expansion, params (Faction Faction, PlayerMatType Mat, AIDifficulty Level)[] seats)
    {
        GameManager.SeedRandom(seed);
        Match = Start(seats, expansion);
    }

    public GameManager Match { get; }
    public IReadOnlyList<double> TurnMilliseconds => turnMilliseconds;

    /// <summary>Plays to the end; false when the match has not ended after so many rounds.</summary>
    public bool Play(int mostRounds = MostRounds)
    {
        while (!Match.GameFinished && Match.TurnCount < mostRounds)
            PlayTurn();
        return Match.GameFinished;
    }

    public void PlayTurn()
    {
        var start = Stopwatch.GetTimestamp();
        Match.PlayerCurrent!.aiPlayer!.PlayTurn();
        Match.CheckStars();
        turnMilliseconds.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        if (Match.combatManager.IsPlayerInCombat())
            throw new InvalidOperationException($"A battle in stage {Match.combatManager.stage} waits for somebody");
        Match.NextTurn();
    }

    static GameManager Start((Faction Faction, PlayerMatType Mat, AIDifficulty Level)[] seats, bool expansion)
    {
        var match = new GameManager();
        var entries = seats.Select(seat => new MatAndFactionSelection.PlayerEntry(
            seat.Faction.ToString(), (int)seat.Level + 1, expansion, (int)seat.Faction, (int)seat.Mat, Guid.Empty));
        match.Init([.. entries], promoCardsOn: expansion, expansion, balanced: false);
        return match;
    }

    static List<int> Deal(List<int> pool)
    {
        var dealt = pool.ToArray();
        GameManager.random.Shuffle(dealt);
        return [.. dealt];
    }
}
