/*
 * Names the stages CombatManager moves through, with CombatResovled as its resting state.
 */
namespace Velmor.GameLogic;

public enum CombatStage
{
    SelectingBattlefield = 0,
    Diversion = 1,
    Preparation = 2,
    DeterminatingTheWinner = 3,
    EndingTheBattle = 4,
    CombatResovled = 5,
}
