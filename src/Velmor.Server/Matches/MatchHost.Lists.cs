/*
 * Builds the lobby's entries for a match from its settings, record and clocks: one the same for
 * everybody who might watch, the other as seen from a single seat.
 */
using System.Globalization;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

// What the lists of the lobby say about a match.
sealed partial class MatchHost
{
    /// <summary>
    /// Numbers go out as culture-independent text. StartTime is a UTC day count with a fraction, so
    /// 1.5 is noon on 31 December 1899; until Began is set, the time of dealing stands in.
    /// </summary>
    public GameToSpectate Describe() => new()
    {
        Id = Id,
        Name = Settings.Name,
        PlayersAmount = Seats.Count.ToString(CultureInfo.InvariantCulture),
        Turn = record.TurnCount.ToString(CultureInfo.InvariantCulture),
        StartTime = (record.Began ?? record.Dealt).UtcDateTime.ToOADate().ToString(CultureInfo.InvariantCulture),
        Type = $"{(Settings.IsAsynchronous ? GameType.Asynchronous : GameType.Synchronous)}",
        Ranked = Settings.IsRanked,
        Drovenfall = Settings.Drovenfall,
    };

    public AsynchronousGame DescribeFor(HostedSeat seat)
    {
        // With no clock running, the owner of the turn counts, and he must have a seat.
        var waitedFor = clocks.Running.FirstOrDefault() ?? SeatOf(clocks.OwnFaction)!;
        return new AsynchronousGame
        {
            GameId = Id,
            Name = Settings.Name,
            IsRanked = Settings.IsRanked,
            IsPlayerTurn = IsTurnOf(seat),
            PlayerClock = seat.TimeLeft,
            Players = Seats.Count,
            PlayerFaction = seat.Faction,
            CurrentFaction = waitedFor.Faction,
            Drovenfall = Settings.Drovenfall,
            PlayerMatType = (int)PlayerOf(seat).matPlayer.matType,
            IsLastPlayer = IsAlone(seat),
        };
    }
}
