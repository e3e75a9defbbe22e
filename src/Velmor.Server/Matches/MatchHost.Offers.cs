using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// What those are asked and told in the lobby whose seats wait for them, or no longer do.
sealed partial class MatchHost
{
    static readonly TimeSpan longestOffer = TimeSpan.FromMinutes(1);

    DateTimeOffset offeredAt;

    /// <summary>Whether he returns; none if nobody need ask him now.</summary>
    public GameInProgressMessage? OfferFor(HostedSeat seat)
    {
        if (!Settings.IsAsynchronous)
            return new GameInProgressMessage(Id, (int)TimeFor(seat).TotalSeconds, GameType.Synchronous, Settings.IsRanked)
            {
                isLastPlayer = IsAlone(seat),
                isExcused = seat.IsExcused,
            };
        // Whoever has just put it aside for later does not want to be asked at once.
        return IsTurnOf(seat) && Now - seat.LastHere > noticedSilence
            ? new GameInProgressMessage(Id, seat.TimeLeft, GameType.Asynchronous, Settings.IsRanked)
            : null;
    }

    /// <summary>The question in the lobby counts down on the device and then closes, also while nobody's time runs.</summary>
    void OfferAgain()
    {
        if (ServerNow - offeredAt <= longestOffer)
            return;
        offeredAt = ServerNow;
        foreach (var seat in Seats.Where(seat => MayReturn(seat) && (seat.IsExcused || IsCutOff)))
            if (server.Sessions.Find(seat.Id) is { Place: Place.Lobby } player)
                player.Send(OfferFor(seat)!);
    }

    /// <summary>Bots play for all others, and whoever goes now loses nothing.</summary>
    void TellWhoIsAlone()
    {
        if (Seats.Find(seat => (seat.IsExcused ? seat.IsPerson : IsAlone(seat)) && !Seats.Exists(other => other != seat && other.IsPerson)) is not { } last
            || last.KnowsItIsAlone || server.Sessions.Find(last.Id) is not { } player)
            return;
        if (last.IsPerson && IsHere(player))
            player.Send(new LastPlayerMessage(Seats.Exists(seat => seat.IsExcused)), Id);
        // He still looks at the question that speaks of the others, and of a defeat.
        else if (last.IsTakenOver && player.Place == Place.Lobby)
            player.Send(OfferFor(last)!);
        else
            return;
        last.KnowsItIsAlone = true;
    }

    /// <summary>Whoever is not in the lobby, or has put his phone away there, learns it when he comes there next.</summary>
    void TellWhoHasLost()
    {
        foreach (var seat in Seats.Where(static seat => seat is { IsLost: true, HasToLearnIt: true }))
        {
            if (server.Sessions.Find(seat.Id) is not { Place: Place.Lobby or Place.Room } player || SilenceOf(player) > noticedSilence)
                continue;
            player.Send(TellTooLate(seat));
        }
    }

    TimeToReconnectPassedMessage DoesNotCount => new(TimeToReconnectPassedMessage.DoesNotCount, Settings.IsRanked, GameType.Synchronous);

    /// <summary>Tells somebody who is elsewhere that the match has not waited for him. Once is enough, also for the next server.</summary>
    public TimeToReconnectPassedMessage TellTooLate(HostedSeat seat)
    {
        var news = TooLate(seat);
        StoreRecord();
        return news;
    }

    TimeToReconnectPassedMessage TooLate(HostedSeat seat)
    {
        seat.KnowsItIsTooLate = true;
        if (seat.IsExcused)
            return DoesNotCount;
        // The others may have ended it sooner.
        var minutes = Math.Clamp((Now - seat.LastHere).TotalMinutes, 1, TimeToReturn.TotalMinutes);
        return Settings.IsAsynchronous
            ? new TimeToReconnectPassedMessage(Settings.PlayerClockTime, Settings.IsRanked, GameType.Asynchronous)
            : new TimeToReconnectPassedMessage((int)minutes, Settings.IsRanked, GameType.Synchronous);
    }
}
