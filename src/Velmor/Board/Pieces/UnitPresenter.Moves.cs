/*
 * Keeps the state of a piece's movement: UpdateUnitState stores it in actualState without raising
 * UnitStatusChanged, and a landing sets it to Standing.
 */
namespace Velmor.UI;

/// <summary>How a piece walks.</summary>
public partial class UnitPresenter
{
    public void RunTheMoveAnimation(IReadOnlyDictionary<GameHex, GameHex?> rawPathData, bool isEnemyAction, bool isRetreat, bool isBotBattlefieldMove, GameHex start, GameHex end) { }
    public void RunMoveToOwnerPosition(GameHex position, bool isEnemyRunToOwner) { }
    public void ForceFinishMoveAnimation() { }
    public void UpdateUnitState(UnitState state) => actualState = state;
}
