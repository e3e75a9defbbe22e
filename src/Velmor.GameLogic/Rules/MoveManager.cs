using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>The move action in progress, and the one way to play it: for the screen, the bots and the other devices' messages.</summary>
public partial class MoveManager : IXmlSerializable
{
    public delegate void UnitMoveDelegate(Unit unit);

    /// <summary>Raised after each step that a unit made.</summary>
    public event UnitMoveDelegate? UnitMoved;

    private readonly GameManager gameManager;

    public MoveManager(GameManager gameManager) => this.gameManager = gameManager;

    public void SetMoveAction(GainMove action) => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public bool IsPlayerMoving(Player player) => throw new NotImplementedException();
    public List<Unit> GetUnitsWithMove() => throw new NotImplementedException();
    public OrderedDictionary<GameHex, GameHex?> GetPossibleMovesForSelectedUnit() => throw new NotImplementedException();
    public OrderedDictionary<GameHex, GameHex?> GetPossibleMovesForSelectedUnit(Unit unit) => throw new NotImplementedException();
    public bool CanSelectedUnitMove() => throw new NotImplementedException();
    public bool CanUnitMove(Unit? unit) => throw new NotImplementedException();
    public short GetMovesLeft() => throw new NotImplementedException();
    public Unit? GetSelectedUnit() => throw new NotImplementedException();
    public Unit? GetLastMovedUnit() => throw new NotImplementedException();
    public GameHex? GetLastSelectedGameHex() => throw new NotImplementedException();
    public GainMove? GetActualAction() => throw new NotImplementedException();
    public Unit? GetUnit(UnitType unitType, int x, int y, int id) => throw new NotImplementedException();
    public Unit? GetUnit(UnitType unitType, int x, int y, int id, Player player) => throw new NotImplementedException();

    public OrderedDictionary<GameHex, GameHex?> SelectUnit(Unit? unit) => throw new NotImplementedException();
    public bool MoveSelectedUnit(GameHex? moveToPosition, IReadOnlyDictionary<ResourceType, int>? resources, IReadOnlyList<Unit>? loadedWorkers)
    {
        UnitMoved?.Invoke(null!);
        throw new NotImplementedException();
    }
    public void UnloadEverything(Unit unit) => throw new NotImplementedException();
    public bool UnloadAllResources(Unit unit) => throw new NotImplementedException();
    public void UnloadAllWorkersFromMech(Mech mech) => throw new NotImplementedException();
    public bool UnloadWorkerFromSelectedMech(Unit worker) => throw new NotImplementedException();
    public bool UnloadResources() => throw new NotImplementedException();
    public void LoadResourcesToUnit(IReadOnlyDictionary<ResourceType, int> resources, Unit unit) => throw new NotImplementedException();
    public void LoadWorkersToMech(IReadOnlyList<Unit> workers, Mech mech) => throw new NotImplementedException();
    public void ExchangeResources(Unit unit, int oil, int metal, int food, int wood) => throw new NotImplementedException();
    public void UnitTokenInteraction() => throw new NotImplementedException();
    public void SelectedUnitArmedTrap() => throw new NotImplementedException();
    public bool DoesWorkersNeedToRetreat(GameHex hex) => throw new NotImplementedException();
    public bool CombatOnTheHex(GameHex hex) => throw new NotImplementedException();
    public bool DoesUnitCannotMoveBecauseOfTheLakeCase() => throw new NotImplementedException();
    public bool DoesUnitCannotMoveBecauseOfTheLakeCaseClick() => throw new NotImplementedException();
    public void OnCombatResolved(CombatStage stage) => throw new NotImplementedException();
    public void CheckEndingTurnActivities() => throw new NotImplementedException();

    public XmlSchema? GetSchema() => null;
    public void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public void WriteXml(XmlWriter writer) => throw new NotImplementedException();
}
