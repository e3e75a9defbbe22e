namespace Velmor.GameLogic;

/// <summary>Who plays, and who sits next to whom.</summary>
public partial class GameManager
{
    static readonly int numberOfFactions = Enum.GetValues<Faction>().Length;

    public Player? PlayerCurrent => PlayerAt(playerCurrentId);
    public int PlayerCurrentId => playerCurrentId;
    public int PlayerCount => players.Count;
    /// <summary>The player of this device's seat. None in a local game, and while that player is still being read.</summary>
    public Player? PlayerOwner => PlayerAt(playerId);
    /// <summary>Online without a seat of its own: this device plays the bots.</summary>
    public bool IsServer => IsMultiplayer && PlayerOwner == null;
    /// <summary>The player through whose eyes the screens show the match.</summary>
    public Player? PlayerMaster => IsMultiplayer ? PlayerOwner : PlayerCurrent;

    public List<Player> GetPlayers() => [.. players];
    public Player? GetPlayerByFaction(Faction faction)
    {
        foreach (var player in players)
        {
            if (player.matFaction.faction == faction)
                return player;
        }
        return null;
    }

    public int GetPlayerLocalId(Player player) => players.IndexOf(player);
    public List<Faction> GetPlayersFactions() => players.ConvertAll(player => player.matFaction.faction);
    public IEnumerable<Player> GetPlayersWithoutAI() => players.Where(player => player.IsHuman);
    public int GetPlayersWithoutAICount() => players.Count(player => player.IsHuman);
    public IEnumerable<Player> GetAIPlayers() => players.Where(player => !player.IsHuman);
    public int GetAIPlayersCount() => players.Count(player => !player.IsHuman);

    /// <summary>The nearest other person before the current player in turn order; without one, the current player.</summary>
    public Player? GetPreviousHumanPlayer() => FindHumanPlayer(-1);
    public Player? GetNextHumanPlayer() => FindHumanPlayer(1);

    public int NextPlayerId() => (playerCurrentId + 1) % players.Count;
    public bool IsNextPlayerHuman() => players[NextPlayerId()].IsHuman;
    public bool IsMyTurnNext() => !SpectatorMode && NextPlayerId() == playerId;

    public bool IsPlayerOwnerAlreadyLoaded() => playerId < players.Count;
    public bool IsPlayerOwnerBeingLoaded() => GameLoading && players.Count == playerId;

    /// <summary>The players who sit next to the given one around the board, the one after it first.</summary>
    public List<Player> GetPlayerNeighbours(Player player)
    {
        if (players.Count == 2)
            return [players[0] == player ? players[1] : players[0]];
        var neighbours = new List<Player>();
        if (FindNeighbour(player, 1) is { } next)
            neighbours.Add(next);
        if (FindNeighbour(player, -1) is { } previous)
            neighbours.Add(previous);
        return neighbours;
    }

    Player? PlayerAt(int index) => index >= 0 && index < players.Count ? players[index] : null;

    Player? FindHumanPlayer(int step)
    {
        for (var distance = 1; distance < players.Count; distance++)
        {
            var player = players[(playerCurrentId + step * distance + players.Count) % players.Count];
            if (player.IsHuman)
                return player;
        }
        return PlayerCurrent;
    }

    Player? FindNeighbour(Player player, int step)
    {
        for (var distance = 1; distance < numberOfFactions; distance++)
        {
            var faction = ((int)player.matFaction.faction + step * distance + numberOfFactions) % numberOfFactions;
            if (GetPlayerByFaction((Faction)faction) is { } neighbour)
                return neighbour;
        }
        return null;
    }

    static int FactionsBetween(Faction first, Faction other) => ((int)other - (int)first + numberOfFactions) % numberOfFactions;
}
