using Velmor.GameLogic;

namespace Velmor.Server;

/// <summary>The choice of factions and player mats, one seat after the other.</summary>
sealed class RoomChoice
{
    /// <summary>The devices show 60 seconds, and phones add 10 for others before they pick for them.</summary>
    static readonly TimeSpan timeForOne = TimeSpan.FromSeconds(75), timeUntilOthersMayPick = TimeSpan.FromSeconds(60);

    readonly Room room;
    readonly FactionAndMatPools pools;
    DateTimeOffset since;

    public RoomChoice(Room room, DateTimeOffset now)
    {
        this.room = room;
        pools = new FactionAndMatPools(room.Settings.Drovenfall);
        Advance(0, now);
    }

    /// <summary>The seat that chooses; one beyond the last when all have picked.</summary>
    public int Slot { get; private set; }
    public bool IsOver => Slot >= room.Seats.Length;

    bool PersonFollows => room.Seats.Skip(Slot + 1).Any(seat => seat.Person != null);

    public bool IsTimeUp(DateTimeOffset now) => !IsOver && now - since >= timeForOne;

    /// <summary>The first valid pick counts: devices also send one for a bot and for a silent person. False for a late one.</summary>
    public bool TryPick(Session sender, int slot, int faction, int playerMat, DateTimeOffset now)
    {
        if (IsOver || slot < Slot)
            return false;
        RefusedException.Unless(slot == Slot && MayPickFor(sender, room.Seats[slot], now), "This seat is not yours to choose for now.");
        RefusedException.Unless(pools.MayTake(faction, playerMat, PersonFollows), "This pair cannot be taken.");
        Pick(faction, playerMat, now);
        return true;
    }

    /// <summary>For somebody who does not choose.</summary>
    public void PickAtRandom(Random random, DateTimeOffset now)
    {
        var (faction, playerMat) = pools.Draw(FactionAndMatPools.Random, FactionAndMatPools.Random, PersonFollows, random);
        Pick(faction, playerMat, now);
    }

    /// <summary>Somebody leaves the room; his seat is still his.</summary>
    public void OnLeaving(int slot, DateTimeOffset now)
    {
        var seat = room.Seats[slot];
        if (seat.HasPicked)
            pools.GiveBack(seat.Faction, seat.PlayerMat);
        else if (slot == Slot)
            Advance(slot + 1, now);
    }

    bool MayPickFor(Session sender, RoomSeat seat, DateTimeOffset now) =>
        seat.Person == sender || seat.Bot != null || now - since >= timeUntilOthersMayPick;

    void Pick(int faction, int playerMat, DateTimeOffset now)
    {
        pools.Take(faction, playerMat);
        room.Seats[Slot].Pick(faction, playerMat);
        Advance(Slot + 1, now);
    }

    void Advance(int slot, DateTimeOffset now)
    {
        while (slot < room.Seats.Length && room.Seats[slot].IsFree)
            slot++;
        (Slot, since) = (slot, now);
    }
}
