using System.Globalization;
using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>The final scores, which also hold the ratings that only the server knows.</summary>
public class PointsMessage(List<string> playerStats) : Message, IExecutableMessage
{
    const int NumbersInLine = 9;

    /// <summary>
    /// For each player, the winner first: faction, points for resources, stars, territories, coins and structures, their total, the
    /// rating before and after.
    /// </summary>
    public List<string>? playerStats = playerStats;

    /// <summary>The numbers of one player as a line.</summary>
    public static string LineOf(PlayerEndGameStats stats) => string.Join(' ', stats.Serialize().Split(' ').Take(NumbersInLine));

    public void Execute(GameManager gameManager)
    {
        gameManager.CheckStars();
        if (playerStats?.TrueForAll(IsComplete) == true)
            gameManager.OnShowPoints(playerStats.ConvertAll(line => PlayerEndGameStats.Deserialize(line, gameManager)));
    }

    static bool IsComplete(string line)
        => line.Split(' ') is { Length: NumbersInLine } numbers
            && Array.TrueForAll(numbers, number => int.TryParse(number, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out _));
}
