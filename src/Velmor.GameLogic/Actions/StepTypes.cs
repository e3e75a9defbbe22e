/*
 * Numbers the kinds of gain and cost; the two enums agree from 0 to 3 and part at 4.
 */
namespace Velmor.GameLogic;

public enum GainType
{
    Coin = 0,
    Popularity = 1,
    Power = 2,
    CombatCard = 3,
    Produce = 4,
    AnyResource = 5,
    Resource = 6,
    Move = 7,
    Upgrade = 8,
    Mech = 9,
    Worker = 10,
    Building = 11,
    Recruit = 12,
    PeekCombatCards = 13,
}

public enum PayType
{
    Coin = 0,
    Popularity = 1,
    Power = 2,
    CombatCard = 3,
    Resource = 4,
}
