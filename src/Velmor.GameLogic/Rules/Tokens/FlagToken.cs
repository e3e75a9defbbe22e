/*
 * A token without rules of its own: placing it during this device's turn, outside loading, sends a
 * message with its hex.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

public class FlagToken(GameManager? gameManager) : FactionAbilityToken(gameManager)
{
    public override string ToString() => "[FlagToken] " + base.ToString();

    public override void OnTokenPlaced()
    {
        if (ReportsPlacement)
            gameManager!.OnActionSent(new FlagTokenPlacedMessage(Position!));
    }
}
