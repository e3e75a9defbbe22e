/*
 * Tells the action log what happened to a token.
 */
namespace Velmor.GameLogic;

public enum TokenActionType
{
    Placed = 0,
    Armed = 1,
    Triggered = 2,
}
