using System.Xml;

namespace Velmor.GameLogic.Actions;

/// <summary>Lets the player move units. Every step is carried out when it is asked for; executing the gain only closes the action.</summary>
public partial class GainMove : GainAction
{
    /// <summary>What was done in this action, oldest first.</summary>
    public List<MoveActionStep> PlayerActionSteps { get; set; } = [];
    /// <summary>Every unit that a step touched.</summary>
    public OrderedSet<Unit> UsedUnits { get; set; } = [];
    /// <summary>How many units may still move.</summary>
    public short MovesLeft { get; set; }

    public GainMove() : this(null) { }

    public GainMove(GameManager? gameManager) : this(gameManager, 0, 0) { }

    public GainMove(GameManager? gameManager, short amount, short maxLevelUpgrade)
        : base(gameManager, amount, maxLevelUpgrade, false, false, false)
    {
        gainType = GainType.Move;
        MovesLeft = amount;
    }

    public void SelectAction() => ActionSelected = true;

    public bool ExchangeResources(Unit unit, int oil, int metal, int food, int wood) => throw new NotImplementedException();
    public bool UnloadAllResources(Unit unit) => throw new NotImplementedException();
    public bool LoadWorkerToMech(Unit? worker, Unit? mech) => throw new NotImplementedException();
    public bool UnloadWorkerFromMech(Unit? worker, Unit? mech) => throw new NotImplementedException();
    public bool MoveUnitToPosition(Unit? unit, GameHex? hex, int distance) => throw new NotImplementedException();
    public bool WithdrawDefeatedPlayer(Player player, List<Unit> unitsToWithdraw, GameHex withdrawPosition) => throw new NotImplementedException();
    public void SaveUnitAndStep(Unit unit, MoveActionStep step) => throw new NotImplementedException();
    public void UnloadUnit(Unit unit) => throw new NotImplementedException();
    public void AddResourcesToField(Unit? unit, GameHex? hex) => throw new NotImplementedException();
    public static bool EnemyUnitsOnField(GameHex hex) => throw new NotImplementedException();
    public HexUnitResourceLogInfo GetLogInfoForUnitMove(Unit unit) => throw new NotImplementedException();

    public override bool CanExecute() => true;
    public override void Execute() => throw new NotImplementedException();
    public override void Upgrade() => throw new NotImplementedException();
    public override void Clear() => throw new NotImplementedException();
    public override LogInfo GetLogInfo() => new HexUnitResourceLogInfo(gameManager);
    public override void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public override void WriteXml(XmlWriter writer) => throw new NotImplementedException();
}
