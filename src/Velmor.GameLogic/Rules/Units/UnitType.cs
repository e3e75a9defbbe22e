/*
 * Tells characters, mechs and workers apart; their constructors set it.
 */
namespace Velmor.GameLogic;

public enum UnitType
{
    Character = 0,
    Mech = 1,
    Worker = 2,
}
