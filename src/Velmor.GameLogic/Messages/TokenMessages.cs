/*
 * Repeats on a match what a player did with flag and trap tokens. Each message names its hex by
 * coordinates, which Execute turns into the hex of its own match before it asks the token manager
 * to act. The action is reported as finished only if the hex exists and the token manager returns
 * a token.
 */
using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

public class FlagTokenPlacedMessage(GameHex hex) : Message, IExecutableMessage
{
    public int x = hex.posX;
    public int y = hex.posY;

    public void Execute(GameManager gameManager)
    {
        if (gameManager.HexAt(x, y) is { } target && gameManager.tokenManager.PlaceToken(target) != null)
            gameManager.OnActionFinished();
    }
}

/// <summary>A trap was placed. It is named by its penalty, whose number is also its place in the supply.</summary>
public class TrapTokenPlacedMessage(GameHex hex, PayType penalty) : Message, IExecutableMessage
{
    public int x = hex.posX;
    public int y = hex.posY;
    public int penalty = (int)penalty;

    public void Execute(GameManager gameManager)
    {
        // The penalty's number goes to PlaceToken as an index, so the order of PayType must match
        // that of the supply.
        if (gameManager.HexAt(x, y) is { } target && gameManager.tokenManager.PlaceToken(target, penalty) != null)
            gameManager.OnActionFinished();
    }
}

public class TrapTokenArmedMessage(GameHex hex) : Message, IExecutableMessage
{
    public int x = hex.posX;
    public int y = hex.posY;

    public void Execute(GameManager gameManager)
    {
        if (gameManager.HexAt(x, y) is { } target && gameManager.tokenManager.ArmTrap(target) != null)
            gameManager.OnActionFinished();
    }
}
