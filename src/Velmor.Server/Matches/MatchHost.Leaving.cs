using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// Who leaves, falls silent, or runs out of time.
sealed partial class MatchHost
{
    static readonly TimeSpan longestSilence = TimeSpan.FromSeconds(60);
    /// <summary>After it the others see that somebody may be gone.</summary>
    static readonly TimeSpan noticedSilence = TimeSpan.FromSeconds(10);
    /// <summary>A line that breaks lets some calls through for a while, or comes back for a moment.</summary>
    static readonly TimeSpan atOnce = TimeSpan.FromSeconds(15);
    static readonly TimeSpan longestUnstored = TimeSpan.FromMinutes(1);
    static readonly TimeSpan longestOffer = TimeSpan.FromMinutes(1);
    /// <summary>How long a synchronous match waits for somebody whose bot plays on.</summary>
    public static readonly TimeSpan TimeToReturn = TimeSpan.FromMinutes(5);
    /// <summary>How long the scores wait for those whose connection broke as the match ended.</summary>
    static readonly TimeSpan timeForScores = TimeSpan.FromSeconds(60);
    /// <summary>The devices begin to count later than the server, and their report needs its time.</summary>
    const int SecondsOfGrace = 10;
    /// <summary>So long after the end of his time somebody's device should have reported it.</summary>
    const int SecondsWithoutReport = 60;
    /// <summary>Its people may meet again on the next evening.</summary>
    static readonly TimeSpan longestStandstill = TimeSpan.FromDays(1);

    DateTimeOffset offeredAt;

    /// <summary>Somebody may still play on, or see the scores.</summary>
    public bool IsNeeded => IsOver
        ? Now - ended <= timeForScores || SessionsHere.Any(player => !IsSilent(player.LastHeard))
        : Seats.Exists(seat => seat.StoodStill <= longestStandstill && (seat.IsPerson || MayReturn(seat)));

    /// <summary>To play, or to see the scores.</summary>
    public bool MayReturn(HostedSeat seat) =>
        !seat.IsBot && !seat.IsLost && (!seat.IsTakenOver || (!IsOver && TimeFor(seat) > TimeSpan.Zero));

    /// <summary>How long his seat still waits for him. Who could not know when the match goes on may return as long as somebody plays.</summary>
    public TimeSpan TimeFor(HostedSeat seat) =>
        seat.IsExcused && Seats.Exists(other => other.IsPerson) ? TimeToReturn : TimeToReturn - (Now - seat.LastHere);

    /// <summary>All other people have left for good. Whoever goes last has won against them.</summary>
    public bool IsAlone(HostedSeat seat) =>
        !IsOver && MayReturn(seat) && Seats.Count(other => !other.IsBot) > 1 && !Seats.Exists(other => other != seat && MayReturn(other));

    /// <summary>The player goes by himself.</summary>
    /// <param name="forGood">He will not be asked to come back.</param>
    public void Leave(Session player, bool forGood)
    {
        watchers.Remove(player.Id);
        if (SeatOf(player.Id) is not { } seat)
            return;
        clocks.Count();
        var departure = DepartureOf(seat, forGood);
        var hadSeat = !seat.IsLost;
        if (departure != Departure.Left)
        {
            seat.IsGivenUp = true;
            seat.KnowsItIsTooLate = true;
        }
        // Giving up is a defeat, also for whoever does it after the others have fallen silent. Afterwards he can only look on.
        if (hadSeat)
            seat.LastHere = departure == Departure.GaveUp ? DateTimeOffset.MinValue : Now;
        if (IsOver)
            return;
        if (seat.IsPerson)
        {
            Change(() => Part(SeatOf(player.Id)!, departure));
            return;
        }
        StoreRecord();
        if (hadSeat && departure != Departure.Left)
            Announce(new SeatLostMessage(seat.Name, seat.Faction, departure));
    }

    /// <summary>Only who has merely left may come back.</summary>
    Departure DepartureOf(HostedSeat seat, bool forGood)
    {
        var hasWon = IsAlone(seat);
        // Who has won by staying need not wait for the end. In a match over days he may want to play on tomorrow.
        if (forGood || (hasWon && !Settings.IsAsynchronous))
            return hasWon ? Departure.Won : Departure.GaveUp;
        // Without any time he would be sent away again as soon as he came back.
        return seat.TimeLeft == 0 ? Departure.OutOfTime : Departure.Left;
    }

    bool IsSilent(DateTimeOffset lastHeard) => Now - lastHeard > longestSilence;

    /// <summary>
    /// Nobody is at the board, and those who were there last fell silent at once: the server was off, or its connection is
    /// broken. Nobody has left, and nobody waits.
    /// </summary>
    bool IsCutOff => !Settings.IsAsynchronous
        && !Seats.Exists(seat => seat.IsPerson && Now - seat.LastHere <= noticedSilence)
        && Seats.Where(seat => seat.IsPerson).Select(seat => seat.LastHere).OrderDescending().Take(2).ToList() is [var last, var other]
        && last - other <= atOnce;

    /// <summary>No time passes, neither for thinking nor for coming back.</summary>
    void StandStill()
    {
        var pause = clocks.Skip();
        foreach (var seat in Seats.Where(seat => !seat.IsLost))
            (seat.LastHere, seat.StoodStill) = (seat.LastHere + pause, seat.StoodStill + pause);
        if (!IsStarted)
            record.Dealt += pause;
    }

    /// <summary>Once a second.</summary>
    public void Tick()
    {
        if (IsOver)
            return;
        foreach (var seat in Seats.Where(seat => seat.IsPerson))
            ListenFor(seat);
        // Somebody may think for hours, and the time must not come back with a new server.
        if (Now - storedAt > longestUnstored)
            StoreRecord();
        if (Now - offeredAt > longestOffer)
            OfferAgain();
        if (IsCutOff)
        {
            StandStill();
            return;
        }
        // By number, because a change that fails puts other seats in their place.
        for (var number = 0; number < Seats.Count; number++)
            if (Seats[number].IsPerson)
                CheckPresence(Seats[number]);
        if (Seats.Exists(static seat => seat.IsTakenOver))
            TellWhoIsLost();
        if (watchers.Count > 0)
            ForgetWatchersWhoWent();
        // Nobody's time runs before the start, so it would wait for ever for people who have lost interest.
        if (!IsStarted && Settings.IsAsynchronous && Now - record.Dealt > longestLoading)
            Change(() => ForceStart(null));
        clocks.Count();
        foreach (var seat in clocks.Running.Where(seat => seat.Clock - seat.Spent < -SecondsWithoutReport).ToList())
            EndTimeOf(seat);
    }

    /// <summary>The question in the lobby counts down on the device and then gives the match up, also while nobody's time runs.</summary>
    void OfferAgain()
    {
        offeredAt = Now;
        foreach (var seat in Seats.Where(seat => MayReturn(seat) && (seat.IsExcused || IsCutOff)))
            if (server.Sessions.Find(seat.Id) is { Place: Place.Lobby } player)
                player.Send(MatchService.OfferFor(this, seat)!);
    }

    /// <summary>Nobody need wait any longer for those who did not come back in time.</summary>
    void TellWhoIsLost()
    {
        foreach (var seat in Seats.Where(seat => seat is { IsTakenOver: true, IsLost: false } && !MayReturn(seat)))
        {
            seat.HasStayedAway = true;
            seat.KnowsItIsTooLate |= seat.IsExcused;
            Announce(new SeatLostMessage(seat.Name, seat.Faction, Departure.StayedAway));
        }
        if (Seats.Find(IsAlone) is not { KnowsItIsAlone: false } last || server.Sessions.Find(last.Id) is not { } player)
            return;
        if (last.IsPerson && IsHere(player))
            player.Send(new LastPlayerMessage(), Id);
        // He still looks at the question that speaks of the others, and of a defeat.
        else if (last.IsTakenOver && player.Place == Place.Lobby)
            player.Send(MatchService.OfferFor(this, last)!);
        else
            return;
        last.KnowsItIsAlone = true;
    }

    /// <summary>None while his device shows something else.</summary>
    Session? AtBoard(HostedSeat seat) => server.Sessions.Find(seat.Id) is { } player && IsHere(player) ? player : null;

    void ListenFor(HostedSeat seat)
    {
        var player = AtBoard(seat);
        if (player?.LastHeard > seat.LastHere)
            (seat.LastHere, seat.StoodStill) = (player.LastHeard, default);
        if (seat is { IsOnline: true, MapLoaded: true } && Now - seat.LastHere > noticedSilence != seat.IsSilent)
        {
            seat.IsSilent = !seat.IsSilent;
            Announce(new PlayerSilentMessage(seat.Faction, seat.IsSilent), except: seat);
            // His device has counted on alone, perhaps while the clocks stood still here.
            if (player != null && !seat.IsSilent)
                TellClocks(player);
        }
    }

    void CheckPresence(HostedSeat seat)
    {
        var isLate = !seat.MapLoaded && !Settings.IsAsynchronous && Now - record.Dealt > longestLoading;
        if (isLate || (seat.IsOnline && IsSilent(seat.LastHere)))
            GoOnWithout(seat);
        else if (!seat.IsOnline && !IsSilent(seat.LastHere) && AtBoard(seat) != null)
            GoOnWith(seat);
    }

    void GoOnWithout(HostedSeat seat) => Change(() => Part(seat, Departure.Silent));
    void GoOnWith(HostedSeat seat) => Change(() => WakeUp(seat));

    void ForgetWatchersWhoWent()
    {
        foreach (var id in watchers.Keys)
            if (server.Sessions.Find(id) is not { } watcher || !IsHere(watcher) || IsSilent(watcher.LastHeard))
                watchers.Remove(id);
    }

    /// <summary>In an asynchronous match: the device was only asleep, and fetches what it missed.</summary>
    void WakeUp(HostedSeat seat)
    {
        seat.IsOnline = true;
        seat.IsSilent = false;
        Tell(new PlayerReconnectedAsyncMessage(seat.Id), except: seat);
    }

    /// <summary>A device saw a clock run out. Its own count may be wrong.</summary>
    public void CheckClocks(Session asker)
    {
        if (IsOver || !IsHere(asker) || SeatOf(asker.Id) == null)
            return;
        clocks.Count();
        if (clocks.Running.Where(seat => seat.TimeLeft <= SecondsOfGrace).ToList() is { Count: > 0 } over)
            over.ForEach(EndTimeOf);
        else
            TellClocks(asker);
    }

    void TellClocks(Session player)
    {
        foreach (var seat in clocks.Running)
            player.Send(new TimeLeftMessage(seat.TimeLeft, seat.Faction), Id);
    }

    void EndTimeOf(HostedSeat seat) => Change(() =>
    {
        var late = SeatOf(seat.Id)!;
        var hasWon = IsAlone(late);
        late.IsGivenUp = true;
        // Over days he stays until then, wherever he is: whoever has time left when all others have gone has won.
        if (Settings.IsAsynchronous)
            late.LastHere = Now;
        var player = server.Sessions.Find(late.Id);
        if (player != null && IsHere(player))
        {
            // A device that is off will hardly read it.
            late.KnowsItIsTooLate = !IsSilent(player.LastHeard);
            TellOnly(player, new OutOfTimeMessage());
        }
        else if (player is { Place: Place.Lobby or Place.Room } && !hasWon)
            TellOnly(player, TooLate(late));
        HandOver(late, Departure.OutOfTime);
    });

    /// <summary>Tells somebody who is elsewhere that the match has not waited for him. Once is enough.</summary>
    public TimeToReconnectPassedMessage TooLate(HostedSeat seat)
    {
        seat.KnowsItIsTooLate = true;
        // The others may have ended it sooner.
        var minutes = Math.Clamp((Now - seat.LastHere).TotalMinutes, 1, TimeToReturn.TotalMinutes);
        return Settings.IsAsynchronous
            ? new TimeToReconnectPassedMessage(Settings.PlayerClockTime, Settings.IsRanked, GameType.Asynchronous)
            : new TimeToReconnectPassedMessage((int)minutes, Settings.IsRanked, GameType.Synchronous);
    }

    /// <summary>In an asynchronous match a player who goes keeps his seat.</summary>
    void Part(HostedSeat seat, Departure departure)
    {
        if (Settings.IsAsynchronous && departure is Departure.Left or Departure.Silent)
        {
            if (!seat.IsOnline)
                return;
            seat.IsOnline = false;
            Tell(new PlayerLeftAsyncMessage(seat.Id), except: seat);
            return;
        }
        // If his device wakes up again, it learns that it is out.
        if (departure == Departure.Silent)
            TellOnly(seat, new PlayerLeftMessage(seat.Id, seat.Faction, departure));
        HandOver(seat, departure);
    }

    /// <summary>A bot goes on. What is half done is settled first, so that all devices see the same.</summary>
    void HandOver(HostedSeat seat, Departure departure)
    {
        var leaver = PlayerOf(seat);
        CarryOutHeld();
        if (leaver == Match.PlayerCurrent && Match.LastEncounterCard != null)
        {
            Match.actionManager.BreakSectionAction(false);
            Match.ClearLastEncounterCard();
            Tell(new EncounterEndedMessage(leaver.character.position!.posX, leaver.character.position.posY), except: seat);
        }
        seat.IsTakenOver = true;
        seat.IsOnline = false;
        seat.MapLoaded = true;
        Tell(new PlayerLeftMessage(seat.Id, seat.Faction, departure));
        if (IsStarted)
        {
            Match.OverridePlayerWithAI(leaver.matFaction.faction);
            return;
        }
        leaver.IsHuman = false;
        StartWhenLoaded();
    }
}
