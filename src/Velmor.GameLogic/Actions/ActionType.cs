/*
 * Tells whether a step of a section action costs or gives.
 */
namespace Velmor.GameLogic.Actions;

public enum ActionType
{
    Pay = 0,
    Gain = 1,
}
