/*
 * Plays whole seeded matches and checks after each turn that the log accounts for the resources on
 * the board and the coins of the players. WithParts flattens the history, and Coins and Resources
 * turn each record into a signed amount. Coins start from the values noted before the first turn;
 * resources start from an empty board.
 */
using Velmor.Bench;

namespace Velmor.GameLogic.Tests.Log;

/// <summary>Whoever reads the log from the beginning knows what everybody has.</summary>
public class LogBalanceTests
{
    [Theory]
    [InlineData(2)]
    [InlineData(10)]
    [InlineData(23)]
    public void Whole_matches_add_up(int seed)
    {
        var played = new SeededMatch(seed, 4, null, expansion: false);
        var match = played.Match;
        var coins = match.players.ToDictionary(player => player, player => player.Coins);
        Assert.Equal(0, OnBoard(match));

        while (!match.GameFinished && match.TurnCount < SeededMatch.MostRounds)
        {
            played.PlayTurn();
            var log = match.actionLog.GetLogHistory().SelectMany(WithParts).ToList();
            Assert.Equal(log.Sum(Resources), OnBoard(match));
            Assert.All(match.players, player => Assert.Equal(
                coins[player] + log.Where(record => record.PlayerAssigned == player.matFaction.faction).Sum(Coins), player.Coins));
        }
    }

    static int OnBoard(GameManager match) => match.gameBoard.hexMap.Cast<GameHex>().Sum(hex => hex.resources.Values.Sum());

    /// <summary>
    /// Payments and further gains hang inside entries, at any depth, so the record itself comes
    /// first and its parts follow recursively.
    /// </summary>
    static IEnumerable<LogInfo> WithParts(LogInfo record)
        => record.PayLogInfos.Concat(record.AdditionalGain).SelectMany(WithParts).Prepend(record);

    static int Coins(LogInfo record) => record switch
    {
        GainNonboardResourceLogInfo { Gained: GainType.Coin } gain => gain.Amount,
        EnlistLogInfo { OneTimeBonus: GainType.Coin, TypeOfDownAction: not DownActionType.Factory } => 2,
        PayNonboardResourceLogInfo { Resource: PayType.Coin } payment => -payment.Amount,
        _ => 0,
    };

    /// <summary>
    /// Counts what comes onto or leaves hexes. Production in villages and payments in combat cards
    /// are left out, as neither changes hex.resources.
    /// </summary>
    static int Resources(LogInfo record) => record switch
    {
        HexUnitResourceLogInfo { Type: LogInfoType.TradeResources } trade => trade.Resources.Sum(ofHex => ofHex.Values.Sum()),
        ProductionLogInfo production => production.Hexes.Where(field => field.Key.hexType != HexType.village).Sum(field => field.Value),
        PayResourceLogInfo payment => -payment.Resources.Where(paid => paid.Key != ResourceType.combatCard).Sum(paid => paid.Value),
        _ => 0,
    };
}
