namespace Velmor.Multiplayer;

/// <summary>
/// The choice of factions and player mats, one seat after the other: whose turn it is, what is left, and what the chooser
/// is looking at.
/// </summary>
public sealed class MatAndFactionChoose
{
    const int Random = FactionAndMatPools.Random;

    readonly FactionAndMatPools pools;
    readonly Random random = new();
    /// <summary>Places in the pools, not factions and mats.</summary>
    int currentFaction, currentPlayerMat;

    public int currentSlotChoosing { get; private set; } = -1;

    public MatAndFactionChoose(bool dlc)
    {
        pools = new FactionAndMatPools(dlc);
        ShowRandom();
    }

    public int GetCurrentSlot() => currentSlotChoosing;
    public int GetCurrentFaction() => pools.Factions[currentFaction];
    public int GetCurrentPlayerMat() => pools.Mats[currentPlayerMat];

    public void MoveToNextPlayer()
    {
        currentSlotChoosing++;
        ShowRandom();
    }

    void ShowRandom() => (currentFaction, currentPlayerMat) = (pools.Factions.Count - 1, pools.Mats.Count - 1);

    public void MoveToNextFaction() => Step(ref currentFaction, pools.Factions, 1);
    public void MoveToPreviousFaction() => Step(ref currentFaction, pools.Factions, -1);
    public void MoveToNextMat() => Step(ref currentPlayerMat, pools.Mats, 1);
    public void MoveToPreviousMat() => Step(ref currentPlayerMat, pools.Mats, -1);

    /// <summary>Passes over what may not be taken. After one whole round it is back where it was.</summary>
    void Step(ref int cursor, List<int> pool, int way)
    {
        for (int i = 0; i < pool.Count; i++)
        {
            cursor = Modulo(cursor + way, pool.Count);
            if (CombinationAvailable()) return;
        }
    }

    public void SetRandomFaction() => currentFaction = pools.Factions.IndexOf(pools.DrawFaction(GetCurrentPlayerMat(), PersonFollows, random));
    public void SetRandomMat() => currentPlayerMat = pools.Mats.IndexOf(pools.DrawMat(GetCurrentFaction(), PersonFollows, random));

    /// <summary>Draws what the chooser left open.</summary>
    public void ResolveRandom()
    {
        if (GetCurrentFaction() == Random) SetRandomFaction();
        if (GetCurrentPlayerMat() == Random) SetRandomMat();
    }

    public bool CombinationAvailable() => pools.IsAllowed(GetCurrentFaction(), GetCurrentPlayerMat(), PersonFollows);
    public bool CurrentCombinationBlocked() => FactionAndMatPools.IsBanned(GetCurrentFaction(), GetCurrentPlayerMat());
    public bool RemainingPlayersCanChoose() => People.All(CheckIfCanChoose);

    /// <summary>Somebody who has chosen already always can.</summary>
    public bool CheckIfCanChoose(PlayerInfo player) => MatsChoosen(player) || !pools.StrandsNext(GetCurrentFaction(), GetCurrentPlayerMat());

    public bool MatsChoosen(PlayerInfo player) => currentSlotChoosing >= player.Slot;

    static IEnumerable<PlayerInfo> People => PlayerInfo.me.CurrentLobbyRoom?.PlayersList ?? [];
    bool PersonFollows => People.Any(player => !MatsChoosen(player));

    public void RemoveData(int faction, int mat)
    {
        pools.Take(faction, mat);
        (currentFaction, currentPlayerMat) = (Math.Min(currentFaction, pools.Factions.Count - 1), Math.Min(currentPlayerMat, pools.Mats.Count - 1));
    }

    /// <summary>What a leaver had chosen is free again. Who looks at "random" goes on looking at it.</summary>
    public void AddLeaversMats(int faction, int mat)
    {
        if (GetCurrentFaction() == Random) currentFaction++;
        if (GetCurrentPlayerMat() == Random) currentPlayerMat++;
        pools.GiveBack(faction, mat);
    }

    public static bool DLCFaction(int faction) => MatAndFactionSelection.IsDLCFaction((Faction)faction);
    public static bool DLCPlayerMat(int mat) => MatAndFactionSelection.IsDLCPlayerMatType((PlayerMatType)mat);
    public static int Modulo(int x, int m) => (x % m + m) % m;

    public override string ToString() => $"{GetType()}\nfreeFactions.Count = {Describe(pools.Factions)}\nfreePlayerMats.Count = {Describe(pools.Mats)}"
        + $"\ncurrentSlotChoosing = {currentSlotChoosing}\ncurrentFaction = {currentFaction}\ncurrentPlayerMat = {currentPlayerMat}";

    static string Describe(List<int> pool) => $"{pool.Count} {{{string.Concat(pool.Select(static value => " " + value))} }}";
}
