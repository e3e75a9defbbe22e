namespace Velmor.GameLogic;

/// <summary>
/// Deals factions and player mats to the seats of a game that asked for random ones. The same generator and the same
/// seats give the same deal, so neither the number nor the order of the draws may change.
/// </summary>
public static class MatAndFactionSelection
{
    public const int MAXIMUM_NUMBER_OF_PLAYERS = 5;
    public const int MAXIMUM_NUMBER_OF_PLAYERS_WITH_DLC = 7;
    public const int NUMBER_OF_FACTIONS = 7;
    public const int NUMBER_OF_PLAYER_MATS = 7;
    public const int NUMBER_OF_DLC_MATS = 2;
    public const int NUMBER_OF_STANDARD_MATS = 5;

    /// <summary>Stands for a faction or a mat still to be dealt.</summary>
    public const int RandomMarker = 7;

    /// <summary>One seat of a game to be set up.</summary>
    public struct PlayerEntry(string name, int type, bool dlc, int faction, int playerMat, Guid playerId)
    {
        public string Name = name;
        /// <summary>0 for a person, 1 to 3 for a bot of rising level.</summary>
        public int Type = type;
        /// <summary>The seat may be dealt what belongs to the expansion.</summary>
        public bool HasDLC = dlc;
        /// <summary>A faction and a mat by number, or 7 for random ones.</summary>
        public int Faction = faction;
        public int PlayerMat = playerMat;
        public Guid PlayerId = playerId;
    }

    /// <summary>A player for each seat, in the order of the seats.</summary>
    public static List<Player> CreatePlayerList(GameManager gameManager, List<PlayerEntry> playerList, bool expansion, bool balanced)
    {
        var random = GameManager.random;
        var availableFactions = SetAvailableFactions(expansion);
        var availableMats = SetAvailablePlayerMats(expansion);
        // Slots without a seat are dealt like the others, so that the number of players does not favour any faction.
        var slots = expansion ? MAXIMUM_NUMBER_OF_PLAYERS_WITH_DLC : MAXIMUM_NUMBER_OF_PLAYERS;
        List<int> factions = [.. Enumerable.Repeat(RandomMarker, slots)];
        List<int> mats = [.. factions];
        SetChosenMats(factions, mats, playerList);
        RemoveChosenMatsFromPool(availableFactions, factions);
        RemoveChosenMatsFromPool(availableMats, mats);
        if (expansion)
        {
            SetDLCFactions(playerList, factions, RandomMarker, random);
            SetDLCPlayerMats(playerList, mats, RandomMarker, random);
            RemoveDLCMats(availableFactions, availableMats);
        }
        if (balanced)
        {
            BalancePlayers(factions, mats, random);
            RemoveUnbalancedMats(availableFactions, availableMats);
        }
        SetMatsRandomly(availableFactions, factions, RandomMarker, random);
        SetMatsRandomly(availableMats, mats, RandomMarker, random);
        return CreatePlayers(gameManager, playerList, factions, mats);
    }

    public static List<int> SetAvailableFactions(bool includingDLC)
    {
        List<int> pool = [(int)Faction.Varuza, (int)Faction.Rovuzu, (int)Faction.Dezevez, (int)Faction.Dudaror, (int)Faction.Vuveve];
        if (includingDLC)
            pool.AddRange([(int)Faction.Raruda, (int)Faction.Dovida]);
        return pool;
    }

    public static List<int> SetAvailablePlayerMats(bool includingDLC)
    {
        List<int> pool =
        [
            (int)PlayerMatType.Agricultural, (int)PlayerMatType.Industrial, (int)PlayerMatType.Mechanical,
            (int)PlayerMatType.Engineering, (int)PlayerMatType.Patriotic,
        ];
        if (includingDLC)
            pool.AddRange([(int)PlayerMatType.Militant, (int)PlayerMatType.Innovative]);
        return pool;
    }

    public static void SetChosenMats(List<int> factions, List<int> playerMats, List<PlayerEntry> playerList)
    {
        for (var i = 0; i < playerList.Count; i++)
        {
            factions[i] = playerList[i].Faction;
            playerMats[i] = playerList[i].PlayerMat;
        }
    }

    public static void RemoveChosenMatsFromPool(List<int> pool, List<int> slots)
    {
        foreach (var value in slots)
            pool.Remove(value);
    }

    /// <summary>Both factions of the expansion are always in the deal.</summary>
    public static void SetDLCFactions(List<PlayerEntry> playerList, List<int> factions, int random, Random generator)
        => DealToOwnersOfExpansion(playerList, factions, random, generator, (int)Faction.Raruda, (int)Faction.Dovida);

    public static void SetDLCPlayerMats(List<PlayerEntry> playerList, List<int> playerMats, int random, Random generator)
        => DealToOwnersOfExpansion(playerList, playerMats, random, generator, (int)PlayerMatType.Innovative, (int)PlayerMatType.Militant);

    public static void RemoveDLCMats(List<int> availableFactions, List<int> availablePlayerMats)
    {
        availableFactions.Remove((int)Faction.Raruda);
        availableFactions.Remove((int)Faction.Dovida);
        availablePlayerMats.Remove((int)PlayerMatType.Innovative);
        availablePlayerMats.Remove((int)PlayerMatType.Militant);
    }

    /// <summary>Keeps the two pairs that are too strong together from meeting by chance.</summary>
    public static void BalancePlayers(List<int> factions, List<int> playerMats, Random generator)
    {
        SplitFactionAndPlayerMat(factions, playerMats, (int)Faction.Dudaror, (int)PlayerMatType.Industrial, generator);
        SplitFactionAndPlayerMat(factions, playerMats, (int)Faction.Varuza, (int)PlayerMatType.Patriotic, generator);
    }

    public static void RemoveUnbalancedMats(List<int> availableFactions, List<int> availablePlayerMats)
    {
        availableFactions.Remove((int)Faction.Dudaror);
        availableFactions.Remove((int)Faction.Varuza);
        availablePlayerMats.Remove((int)PlayerMatType.Industrial);
        availablePlayerMats.Remove((int)PlayerMatType.Patriotic);
    }

    /// <summary>Deals a faction and a mat to different slots, as far as the seats' own choices leave any.</summary>
    public static void SplitFactionAndPlayerMat(List<int> factions, List<int> playerMats, int faction, int playerMat, Random generator)
    {
        var factionSlot = factions.IndexOf(faction);
        var matSlot = playerMats.IndexOf(playerMat);
        if (factionSlot >= 0 && matSlot >= 0)
            return;
        var freeFactions = FindSlots(factions, RandomMarker);
        var freeMats = FindSlots(playerMats, RandomMarker);
        if (matSlot >= 0)
        {
            SetInDrawnSlot(factions, freeFactions, matSlot, faction, generator);
        }
        else if (factionSlot >= 0)
        {
            SetInDrawnSlot(playerMats, freeMats, factionSlot, playerMat, generator);
        }
        else if (freeFactions.Count == 1 && freeMats.Count == 1)
        {
            factions[freeFactions[0]] = faction;
            playerMats[freeMats[0]] = playerMat;
        }
        else if (freeFactions.Count > 0 && freeMats.Count > 0)
        {
            factionSlot = Draw(freeFactions, generator);
            // The last free mat belongs to another slot than the faction, as long as there is one.
            if (freeMats is [var onlyMat] && onlyMat == factionSlot && freeFactions.Count > 0)
                factionSlot = Draw(freeFactions, generator);
            SetInDrawnSlot(playerMats, freeMats, factionSlot, playerMat, generator);
            factions[factionSlot] = faction;
        }
    }

    public static void SetMatsRandomly(List<int> pool, List<int> slots, int random, Random generator)
    {
        for (var i = 0; i < slots.Count; i++)
        {
            if (slots[i] != random)
                continue;
            // Seats that repeat each other's choice can leave the pool too small.
            slots[i] = pool.Count > 0 ? Draw(pool, generator) : Enumerable.Range(0, random).First(value => !slots.Contains(value));
        }
    }

    public static List<Player> CreatePlayers(GameManager gameManager, List<PlayerEntry> playerList, List<int> factions, List<int> playerMats)
    {
        var players = new List<Player>();
        for (var i = 0; i < playerList.Count; i++)
        {
            var matFaction = new MatFaction(gameManager, (Faction)factions[i]);
            var matPlayer = new MatPlayer(gameManager, (PlayerMatType)playerMats[i]);
            var player = new Player(gameManager, matFaction, matPlayer, playerList[i].Type) { Name = playerList[i].Name };
            player.aiPlayer = new AiPlayer(player, gameManager);
            players.Add(player);
        }
        return players;
    }

    public static bool IsDLCFaction(Faction faction) => faction is Faction.Raruda or Faction.Dovida;

    public static bool IsDLCPlayerMatType(PlayerMatType playerMatType) => playerMatType is PlayerMatType.Militant or PlayerMatType.Innovative;

    public static bool FactionIsOverpoweredWithPlayerMat(Faction faction, PlayerMatType playerMatType)
        => (faction, playerMatType) is (Faction.Dudaror, PlayerMatType.Industrial) or (Faction.Varuza, PlayerMatType.Patriotic);

    static void DealToOwnersOfExpansion(List<PlayerEntry> playerList, List<int> slots, int random, Random generator, params ReadOnlySpan<int> values)
    {
        var candidates = FindSlots(slots, random);
        candidates.RemoveAll(slot => slot < playerList.Count && !playerList[slot].HasDLC);
        foreach (var value in values)
        {
            if (!slots.Contains(value) && candidates.Count > 0)
                slots[Draw(candidates, generator)] = value;
        }
    }

    /// <summary>The slot of the value's partner is only taken when there is no other.</summary>
    static void SetInDrawnSlot(List<int> slots, List<int> candidates, int slotOfPartner, int value, Random generator)
    {
        var partnerIsFree = candidates.Remove(slotOfPartner);
        if (candidates.Count > 0)
            slots[Draw(candidates, generator)] = value;
        else if (partnerIsFree)
            slots[slotOfPartner] = value;
    }

    static List<int> FindSlots(List<int> slots, int value)
    {
        var found = new List<int>();
        for (var i = 0; i < slots.Count; i++)
        {
            if (slots[i] == value)
                found.Add(i);
        }
        return found;
    }

    static int Draw(List<int> candidates, Random generator)
    {
        var index = generator.Next(0, candidates.Count);
        var value = candidates[index];
        candidates.RemoveAt(index);
        return value;
    }
}
