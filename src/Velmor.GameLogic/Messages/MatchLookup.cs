using System.Globalization;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

/// <summary>
/// Finds what a message names in the receiving match. Whatever is not there gives none, and the message is then
/// dropped as a whole.
/// </summary>
static class MatchLookup
{
    /// <summary>The gain step that waits for input, when it is of the message's kind.</summary>
    public static T? PendingGain<T>(this GameManager gameManager) where T : GainAction
        => gameManager.actionManager.GetLastSelectedGainAction() as T;

    public static T? PendingPayment<T>(this GameManager gameManager) where T : PayAction
        => gameManager.actionManager.GetLastPayAction() as T;

    public static GameHex? HexAt(this GameManager gameManager, int x, int y)
        => x is >= 0 and < GameBoard.BOARD_SIZE_X && y is >= 0 and < GameBoard.BOARD_SIZE_Y
            ? gameManager.gameBoard.hexMap[x, y]
            : null;

    public static Player? PlayerOf(this GameManager gameManager, int faction) => gameManager.GetPlayerByFaction((Faction)faction);

    public static MatPlayerSection? SectionOfCurrentPlayer(this GameManager gameManager, int section)
        => section is >= 0 and <= 4 ? gameManager.PlayerCurrent?.matPlayer.GetPlayerMatSection(section) : null;

    /// <summary>A different card of the hand for each id, in order; none when the hand lacks one of them.</summary>
    public static List<CombatCard>? CardsInHand(this Player player, List<int>? ids)
    {
        ids ??= [];
        var cards = player.FindCombatCards(ids);
        return cards.Count == ids.Count ? cards : null;
    }

    /// <summary>The server names cards by decimal text.</summary>
    public static int? CardId(string? text)
        => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id) ? id : null;
}
