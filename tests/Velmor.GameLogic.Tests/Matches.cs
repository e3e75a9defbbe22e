namespace Velmor.GameLogic.Tests;

/// <summary>Matches to test with, set up as the game sets them up. The first faction named begins.</summary>
static class Matches
{
    /// <summary>In the order in which their players would start.</summary>
    static readonly PlayerMatType[] mats =
    [
        PlayerMatType.Industrial, PlayerMatType.Engineering, PlayerMatType.Militant, PlayerMatType.Patriotic,
        PlayerMatType.Innovative, PlayerMatType.Mechanical, PlayerMatType.Agricultural,
    ];

    /// <summary>A local game of people who share the device.</summary>
    public static GameManager Local(params Faction[] people) => Local(people, []);

    /// <summary>A local game of people and bots; without people, a bot begins.</summary>
    public static GameManager Local(Faction[] people, Faction[] bots)
    {
        var match = new GameManager();
        match.Init([.. Seats(people, bots).Select(seat => new MatAndFactionSelection.PlayerEntry(
            seat.Faction.ToString(), seat.Type, true, (int)seat.Faction, (int)seat.Mat, Guid.Empty))], false, true, false);
        return match;
    }

    /// <summary>An online game as the device of one of its players has it, or the server (no owner).</summary>
    public static GameManager Online(Faction? owner, Faction[] people, params Faction[] bots) => new GameManager().StartOnline(owner, people, bots);

    public static GameManager StartOnline(this GameManager match, Faction? owner, Faction[] people, params Faction[] bots)
    {
        match.InitMultiplayer();
        foreach (var seat in Seats(people, bots))
            match.InitPlayer((int)seat.Faction, (int)seat.Mat, [2, 3], [1, 2], seat.Type, seat.Faction.ToString());
        match.SortPlayers();
        match.StartMultiplayer(people.Length + bots.Length, 0, 1, false, false, false, false);
        match.playerId = owner == null ? -1 : match.players.FindIndex(player => player.matFaction.faction == owner);
        return match;
    }

    /// <summary>Makes it the turn of that faction.</summary>
    public static Player Turn(this GameManager match, Faction faction)
    {
        match.playerCurrentId = match.players.FindIndex(player => player.matFaction.faction == faction);
        return match.PlayerCurrent!;
    }

    static IEnumerable<(Faction Faction, int Type, PlayerMatType Mat)> Seats(Faction[] people, Faction[] bots)
        => people.Select(faction => (faction, 0)).Concat(bots.Select(faction => (faction, 1))).Select((seat, index) => (seat.Item1, seat.Item2, mats[index]));
}
