using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// Who falls silent, leaves, or is gone for good. What happens to somebody whose line breaks:
//
//   10 seconds   the others see that nothing is heard from him (ListenFor), and his clock stops
//   1 minute     a bot plays for him (Part); in a match over days he is offline, and that is all
//   5 minutes    his seat is lost, and with it the match (Lose); whoever keeps the last one has won
//   an outage    if nobody could play for 5 minutes, none of this costs him anything until he is back (MatchHost.Outage)
//
// Who says goodbye gets his bot at once; the rest is the same. All this is counted from the moment when he was last at the board, by
// the match's own time (MatchClocks), which stands still while nobody could play.
sealed partial class MatchHost
{
    static readonly TimeSpan noticedSilence = TimeSpan.FromSeconds(10);
    static readonly TimeSpan longestSilence = TimeSpan.FromMinutes(1);
    public static readonly TimeSpan TimeToReturn = TimeSpan.FromMinutes(5);
    /// <summary>A line that breaks lets some calls through for a while, or comes back for a moment.</summary>
    static readonly TimeSpan atOnce = TimeSpan.FromSeconds(15);

    /// <summary>Once a second.</summary>
    public void Tick()
    {
        if (IsOver)
            return;
        foreach (var seat in Seats.Where(seat => seat.IsPerson))
            ListenFor(seat);
        CountAgainWhenTwoAreBack();
        clocks.Count(standsStill: IsCutOff);
        // Somebody may think for hours, and the time must not come back with a new server.
        if (ServerNow - storedAt > (Settings.IsAsynchronous ? longestUnstoredOverDays : longestUnstored))
            StoreRecord();
        // By number, because a change that fails puts other seats in their place.
        for (var number = 0; number < Seats.Count; number++)
            if (Seats[number].IsPerson)
                CheckPresence(Seats[number]);
        // Nobody's time runs before the start, so it would wait for ever for people who have lost interest.
        if (!IsStarted && Settings.IsAsynchronous && Now - record.Dealt > longestLoading)
            Change(() => ForceStart(null));
        EndOverdueTimes();
        if (Seats.Exists(static seat => seat.IsTakenOver))
        {
            while (Seats.Where(HasStayedAway).MinBy(seat => seat.LastHere) is { } lost)
                Lose(lost, Departure.StayedAway);
            TellWhoHasLost();
            TellWhoIsAlone();
        }
        OfferAgain();
        if (watchers.Count > 0)
            ForgetWatchersWhoWent();
    }

    /// <summary>None while his device shows something else.</summary>
    Session? AtBoard(HostedSeat seat) => server.Sessions.Find(seat.Id) is { } player && IsHere(player) ? player : null;

    bool IsAtBoard(HostedSeat seat) => seat.IsPerson && AtBoard(seat) is { } player && SilenceOf(player) <= noticedSilence;

    TimeSpan SilenceOf(Session player) => ServerNow - player.LastHeard;

    /// <summary>His time passes only then. Days pass for everybody.</summary>
    public bool IsHeard(HostedSeat seat) => Settings.IsAsynchronous || Now - seat.LastHere <= noticedSilence;

    void ListenFor(HostedSeat seat)
    {
        var player = AtBoard(seat);
        if (player != null && Now - SilenceOf(player) is var heard && heard > seat.LastHere)
            SeeAtBoard(seat, heard);
        if (seat is { Gone: null, MapLoaded: true } && Now - seat.LastHere > noticedSilence != seat.IsSilent)
        {
            seat.IsSilent = !seat.IsSilent;
            Announce(new PlayerSilentMessage(seat.Faction, seat.IsSilent), except: seat);
            // His device has counted on alone, perhaps while the clocks stood still here.
            if (player != null && !seat.IsSilent)
                TellClocks(player);
        }
    }

    /// <summary>
    /// Nobody is at the board, and those who were there last fell silent at once: the server was off, or its connection is
    /// broken. Nobody has left, and nobody waits.
    /// </summary>
    bool IsCutOff => !Settings.IsAsynchronous && !Seats.Exists(IsAtBoard) && (IsInterrupted || HaveFallenSilentAtOnce);

    bool HaveFallenSilentAtOnce =>
        Seats.Where(seat => seat.IsPerson).Select(seat => seat.LastHere).OrderDescending().Take(2).ToList() is [var last, var other] && last - other <= atOnce;

    void CheckPresence(HostedSeat seat)
    {
        var isSilent = Now - seat.LastHere > longestSilence;
        var isLate = !seat.MapLoaded && !Settings.IsAsynchronous && Now - record.Dealt > longestLoading;
        if (seat.Gone == null && (isSilent || isLate))
            GoOnWithout(seat);
        else if (seat.Gone != null && !isSilent && AtBoard(seat) is { } player)
            GoOnWith(seat, player);
    }

    void GoOnWithout(HostedSeat seat) => Change(() => Part(seat, Departure.Silent));

    void GoOnWith(HostedSeat seat, Session player)
    {
        if (Change(() => WakeUp(seat)))
            TellClocks(player);
    }

    /// <summary>In an asynchronous match: the device was only asleep, and fetches what it missed.</summary>
    void WakeUp(HostedSeat seat)
    {
        seat.Gone = null;
        seat.IsSilent = false;
        Tell(new PlayerReconnectedAsyncMessage(seat.Id), except: seat);
    }

    /// <summary>The player goes by himself.</summary>
    /// <param name="forGood">He will not be asked to come back.</param>
    public void Leave(Guid player, bool forGood)
    {
        watchers.Remove(player);
        if (IsOver || SeatOf(player) is not { } seat)
            return;
        clocks.Count();
        if (seat.IsPerson && AtBoard(seat) != null)
            SeeAtBoard(seat, Now);
        var departure = DepartureOf(seat, forGood);
        seat.KnowsItIsTooLate |= departure != Departure.Left;
        if (seat.IsPerson)
            Change(() => Part(SeatOf(player)!, departure));
        else if (departure != Departure.Left)
            Lose(seat, departure);
    }

    /// <summary>Only who has merely left may come back.</summary>
    Departure DepartureOf(HostedSeat seat, bool forGood)
    {
        // Who has won by staying need not wait for the end. In a match over days he may want to play on tomorrow.
        if (forGood || (IsAlone(seat) && !Settings.IsAsynchronous))
            return Departure.GaveUp;
        // He would be sent away again as soon as he came back. His device may have reported the end, and the call got lost.
        return seat.TimeLeft <= SecondsOfGrace ? Departure.OutOfTime : Departure.Left;
    }

    /// <summary>In an asynchronous match a player who goes keeps his seat.</summary>
    void Part(HostedSeat seat, Departure departure)
    {
        if (Settings.IsAsynchronous && departure is Departure.Left or Departure.Silent)
        {
            if (seat.Gone != null)
                return;
            seat.Gone = Departure.ForNow;
            Tell(new PlayerLeftAsyncMessage(seat.Id), except: seat);
            return;
        }
        HandOver(seat, departure);
    }

    /// <summary>A bot goes on. What is half done is settled first, so that all devices see the same.</summary>
    void HandOver(HostedSeat seat, Departure departure)
    {
        var leaver = PlayerOf(seat);
        CarryOutHeld();
        // After the sixth star the match may wait only for a step of his: whoever leaves then has played it to the end.
        var isLastStep = departure is Departure.Left or Departure.Silent && IsStarted && Match.GameFinished
            && Match.combatManager.GetBattlefields().Count == 0;
        if (isLastStep)
            Match.OverridePlayerWithAI(leaver.matFaction.faction, alsoAlone: true);
        if (isLastStep && Match.EndGamePerformed)
        {
            leaver.IsHuman = true;
            return;
        }
        // If his device wakes up again, it learns that it is out.
        if (departure == Departure.Silent)
            TellOnly(seat, new PlayerLeftMessage(seat.Id, seat.Faction, departure));
        Close(seat, departure);
        seat.MapLoaded = true;
        Tell(new PlayerLeftMessage(seat.Id, seat.Faction, seat.Gone!.Value));
        if (IsStarted)
        {
            if (!isLastStep)
                Match.OverridePlayerWithAI(leaver.matFaction.faction);
            return;
        }
        leaver.IsHuman = false;
        StartWhenLoaded();
    }

    /// <summary>Whoever goes for good when all others have has won, in whatever way he goes.</summary>
    void Close(HostedSeat seat, Departure departure) =>
        seat.Gone = departure is not (Departure.Left or Departure.Silent) && IsAlone(seat) ? Departure.Won : departure;

    /// <summary>A bot plays for him already, and from now on the match does not wait for him.</summary>
    void Lose(HostedSeat seat, Departure departure)
    {
        if (!seat.IsLost)
        {
            Close(seat, departure);
            Announce(new SeatLostMessage(seat.Name, seat.Faction, seat.Gone!.Value));
        }
        StoreRecord();
    }

    bool HasStayedAway(HostedSeat seat) => seat is { IsTakenOver: true, IsLost: false, IsExcused: false } && TimeFor(seat) <= TimeSpan.Zero;

    /// <summary>How long his seat still waits for him.</summary>
    public TimeSpan TimeFor(HostedSeat seat) => seat.IsExcused ? TimeToReturn : TimeToReturn - (Now - seat.LastHere);

    /// <summary>To play, or to see the scores.</summary>
    public bool MayReturn(HostedSeat seat) => !seat.IsBot && !seat.IsLost && !(seat.IsTakenOver && IsOver);

    bool MayWinOrLose(HostedSeat seat) => MayReturn(seat) && !seat.IsExcused;

    /// <summary>All other people have left for good, or not come back after an outage. Whoever goes last has won against those who left.</summary>
    public bool IsAlone(HostedSeat seat) =>
        !IsOver && MayWinOrLose(seat) && Seats.Count(other => !other.IsBot) > 1
        && !Seats.Exists(other => other != seat && (MayWinOrLose(other) || HasOutstayed(other, seat)));

    /// <summary>
    /// He was at the board until his time ran out, after the leaver, who has not won by a seat that merely waited: he has to come back for that.
    /// </summary>
    static bool HasOutstayed(HostedSeat seat, HostedSeat leaver) =>
        leaver.IsTakenOver && seat.LastHere > leaver.LastHere && seat.Gone == Departure.OutOfTime;

    /// <summary>Somebody may still play on, or see the scores.</summary>
    public bool IsNeeded => IsOver
        ? ServerNow - ended <= timeForScores || SessionsHere.Any(player => SilenceOf(player) <= longestSilence)
        : IsInterrupted ? IsWorthWaiting : Seats.Exists(MayWinOrLose);

    /// <summary>Who is only silent may come back, and sees then what he missed.</summary>
    void ForgetWatchersWhoWent()
    {
        foreach (var id in watchers.Keys)
            if (server.Sessions.Find(id) is not { } watcher || !IsHere(watcher))
                watchers.Remove(id);
    }
}
