using System.Globalization;

namespace Velmor.GameLogic;

/// <summary>One player's final result, counted here or told by the game server in one line of text.</summary>
public class PlayerEndGameStats
{
    const int PiecesOfUnrankedLine = 7;

    public Player? player;
    public int resourcePoints;
    public int starPoints;
    public int territoryPoints;
    public int coinPoints;
    public int structurePoints;
    public int totalPoints;
    /// <summary>The player's rating before and after the match; only the server knows them.</summary>
    public int oldRating;
    public int rating;
    /// <summary>Units and built structures.</summary>
    public int units;
    public int resources;
    public int territories;
    public int faction;
    public string name = "";
    public int popularity;
    /// <summary>1 for the winner.</summary>
    public int place;
    public bool ranked;

    public PlayerEndGameStats(bool ranked) => this.ranked = ranked;

    public string Serialize() => string.Create(CultureInfo.InvariantCulture,
        $"{(int)player!.matFaction.faction} {resourcePoints} {starPoints} {territoryPoints} {coinPoints} {structurePoints} {totalPoints}"
        + $" {oldRating} {rating} {player.Name} {player.Popularity}");

    /// <summary>A result of the match being played.</summary>
    public static PlayerEndGameStats Deserialize(string data, GameManager gameManager)
    {
        var pieces = data.Split(' ');
        var faction = Number(pieces[0]);
        var stats = new PlayerEndGameStats(gameManager.IsRanked) { faction = faction, player = gameManager.GetPlayerByFaction((Faction)faction) };
        stats.ReadPoints(pieces);
        return stats;
    }

    /// <summary>A result of an earlier match.</summary>
    public static PlayerEndGameStats Deserialize(string data)
    {
        var pieces = data.Split(' ');
        var stats = new PlayerEndGameStats(pieces.Length > PiecesOfUnrankedLine) { faction = Number(pieces[0]) };
        stats.ReadPoints(pieces);
        stats.name = string.Join(' ', pieces[9..^1]);
        stats.popularity = Number(pieces[^1]);
        return stats;
    }

    void ReadPoints(string[] pieces)
    {
        resourcePoints = Number(pieces[1]);
        starPoints = Number(pieces[2]);
        territoryPoints = Number(pieces[3]);
        coinPoints = Number(pieces[4]);
        structurePoints = Number(pieces[5]);
        totalPoints = Number(pieces[6]);
        oldRating = Number(pieces[7]);
        rating = Number(pieces[8]);
    }

    static int Number(string piece) => int.Parse(piece, CultureInfo.InvariantCulture);
}
