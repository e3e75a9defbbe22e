/*
 * Keeps who holds a seat and what was picked for it; RoomChoice skips free seats and stores picks
 * here, and ForMatch turns the result into a MatchSeat.
 */
using Velmor.GameLogic;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>One seat of a room: free, a person's or a bot's.</summary>
sealed class RoomSeat
{
    const int None = -1;

    public Session? Person { get; set; }
    public Bot? Bot { get; set; }
    public bool IsReady { get; set; }
    /// <summary>The others have been told that he is not ready after all.</summary>
    public bool IsSilent { get; set; }
    public int Faction { get; private set; } = None;
    public int PlayerMat { get; private set; } = None;

    public bool IsFree => Person == null && Bot == null;
    /// <summary>
    /// Faction alone is enough, since Pick sets both values together.
    /// </summary>
    public bool HasPicked => Faction != None;

    public Guid Id => Person?.Id ?? (Bot != null ? PlayerData.BotId : Guid.Empty);

    public void Pick(int faction, int playerMat) => (Faction, PlayerMat) = (faction, playerMat);

    public void DropPick() => Pick(None, None);

    /// <summary>
    /// RoomChoice.OnLeaving reads the pair to return it to the pools, so it has to run before this
    /// wipes it.
    /// </summary>
    public void Clear()
    {
        Person = null;
        Bot = null;
        IsReady = IsSilent = false;
        DropPick();
    }

    /// <summary>
    /// Call it only for a taken seat: with neither person nor bot, reading the name throws.
    /// </summary>
    public MatchSeat ForMatch()
    {
        var (faction, playerMat) = HasPicked ? (Faction, PlayerMat) : (FactionAndMatPools.Random, FactionAndMatPools.Random);
        return new MatchSeat(Id, Person?.Name ?? Bot!.Name, Bot?.Difficulty ?? 0, faction, playerMat);
    }
}
