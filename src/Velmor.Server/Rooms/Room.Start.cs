using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>The way from a full room to its match.</summary>
sealed partial class Room
{
    const int FewestPeople = 2;
    static readonly TimeSpan noticedSilence = TimeSpan.FromSeconds(10), longestWaitForAdmin = TimeSpan.FromSeconds(20);

    DateTimeOffset adminMissedSince;

    /// <summary>None before the seating order is set, and in rooms that deal at random.</summary>
    public RoomChoice? Choice { get; private set; }

    /// <summary>The seats are matched by their numbers, because all bots share one id.</summary>
    public void SetOrder(StartingOrder order, DateTimeOffset now)
    {
        RefusedException.Unless(!Settings.AllRandom && Choice == null, "Nothing is to be chosen in this room.");
        CheckEverybodyIsReady(now);
        int[] taken = [.. Enumerable.Range(0, Seats.Length).Where(slot => !Seats[slot].IsFree)];
        RefusedException.Unless(order.OldSlots.Order().SequenceEqual(taken) && order.NewSlots.Order().SequenceEqual(Enumerable.Range(0, taken.Length)),
            "The order does not fit the seats.");

        List<Guid> ids = order.OldSlots.ConvertAll(slot => Seats[slot].Id);
        RoomSeat[] ordered = [.. Enumerable.Range(0, Seats.Length).Select(_ => new RoomSeat())];
        foreach (var (before, after) in order.OldSlots.Zip(order.NewSlots))
        {
            ordered[after] = Seats[before];
            ordered[after].IsReady = false;
            if (ordered[after].Bot is { } bot)
                bot.Slot = after;
        }
        Seats = ordered;
        Choice = new RoomChoice(this, now);
        Tell(new StartingOrderMessage(order.OldSlots, order.NewSlots, ids), Admin);
    }

    /// <summary>One that comes too late has no effect and is no mistake: several devices pick for a bot.</summary>
    public void Pick(Session sender, MatAndFactionChoosen pick, DateTimeOffset now)
    {
        RefusedException.Unless(Choice != null, "Nothing is chosen now.");
        if (Choice!.TryPick(sender, pick.Slot, pick.Faction, pick.PlayerMat, now))
            TellPick(pick.Slot);
    }

    /// <summary>For somebody who lets his time pass.</summary>
    public void PickForSilent(Random random, DateTimeOffset now)
    {
        if (Choice?.IsTimeUp(now) != true)
            return;
        var slot = Choice.Slot;
        Choice.PickAtRandom(random, now);
        TellPick(slot);
    }

    /// <summary>Only the admin can start, so the others would wait for one who is gone. When nobody was heard, nobody has waited.</summary>
    public void ReplaceSilentAdmin(DateTimeOffset now)
    {
        var next = People.FirstOrDefault(other => !IsSilent(other, now));
        if (next == null || !IsMissed(Admin, now))
            adminMissedSince = now;
        else if (now - adminMissedSince >= longestWaitForAdmin)
            MakeAdmin(next);
    }

    /// <summary>Whoever is not heard is not ready, whatever he said: in the match all others would wait for him.</summary>
    public void MarkSilent(DateTimeOffset now)
    {
        if (Choice != null)
            return;
        foreach (var seat in Seats)
        {
            if (seat.Person is not { } person || person == Admin || IsMissed(person, now) == seat.IsSilent)
                continue;
            seat.IsSilent = !seat.IsSilent;
            if (seat.IsReady)
                Tell(new ReadyMessage(person.Id, !seat.IsSilent), person);
        }
    }

    static bool IsSilent(Session person, DateTimeOffset now) => now - person.LastHeard >= noticedSilence;

    /// <summary>Over days nobody waits for a phone that has been put away, unless its owner has something to choose.</summary>
    bool IsMissed(Session person, DateTimeOffset now) => IsSilent(person, now) && Settings is not { IsAsynchronous: true, AllRandom: true };

    public void CheckCanStart(DateTimeOffset now)
    {
        if (Settings.AllRandom)
            CheckEverybodyIsReady(now);
        else
            RefusedException.Unless(Choice is { IsOver: true }, "Not everybody has chosen.");
    }

    void CheckEverybodyIsReady(DateTimeOffset now) => RefusedException.Unless(
        People.Count() >= FewestPeople && Array.TrueForAll(Seats, seat => seat.Person == null || seat.IsReady && !IsMissed(seat.Person, now)),
        "Not everybody is ready.");

    /// <summary>With this message everybody passes the turn, so each seat has exactly one.</summary>
    void TellPick(int slot) => Tell(new MatAndFactionChoosenMessage(Seats[slot].Faction, Seats[slot].PlayerMat, slot));

    void CancelChoice()
    {
        Choice = null;
        foreach (var seat in Seats)
            seat.DropPick();
        Seats[SlotOf(Admin.Id)].IsReady = true;
    }
}
