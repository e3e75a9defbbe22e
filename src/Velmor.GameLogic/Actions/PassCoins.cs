namespace Velmor.GameLogic.Actions;

/// <summary>Coins that one player hands to another.</summary>
public static class PassCoins
{
    /// <summary>Does nothing for an amount that the giver does not have: it may come from another device.</summary>
    public static void PassCoinsBetweenPlayers(GameManager gameManager, Player giver, Player receiver, int amount)
    {
        if (amount < 1 || amount > giver.Coins)
            return;
        receiver.Coins += amount;
        giver.Coins -= amount;
        gameManager.actionLog.LogInfoReported(new PassCoinLogInfo(gameManager)
        {
            PlayerAssigned = giver.matFaction.faction,
            ActionPlacement = ActionPositionType.Other,
            from = giver.matFaction.faction,
            to = receiver.matFaction.faction,
            amount = amount,
        });
    }
}
