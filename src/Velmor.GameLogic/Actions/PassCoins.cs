namespace Velmor.GameLogic.Actions;

public static class PassCoins
{
    public static void PassCoinsBetweenPlayers(GameManager gameManager, Player giver, Player receiver, int amount)
        => throw new NotImplementedException();
}
