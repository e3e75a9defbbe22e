using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>
/// Lets the player move as many units as its amount says. Every step is carried out when it is asked for and recorded here;
/// executing the gain only closes the action.
/// </summary>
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

    /// <summary>The unit takes the counts from its hex; negative ones it puts down.</summary>
    public bool ExchangeResources(Unit? unit, int oil, int metal, int food, int wood)
    {
        var step = new LoadResources(gameManager, player);
        return step.Execute(unit, oil, metal, food, wood) && Record(step, unit!);
    }

    public bool UnloadAllResources(Unit unit) => ExchangeResources(unit,
        -unit.resources[ResourceType.oil], -unit.resources[ResourceType.metal],
        -unit.resources[ResourceType.food], -unit.resources[ResourceType.wood]);

    public bool LoadWorkerToMech(Unit? worker, Unit? mech)
    {
        var step = new LoadWorker(gameManager, player);
        return step.Execute(worker, mech) && Record(step, worker!, mech!);
    }

    public bool UnloadWorkerFromMech(Unit? worker, Unit? mech)
    {
        var step = new UnloadWorker(gameManager, player);
        return step.Execute(worker, mech) && Record(step, worker!, mech!);
    }

    public bool MoveUnitToPosition(Unit? unit, GameHex? hex, int distance)
    {
        var step = new MoveUnit(gameManager, player);
        if (!step.Execute(unit, hex, distance))
            return false;
        if (unit!.MovesLeft == 0)
            MovesLeft--;
        return Record(step, unit);
    }

    /// <summary>The loser of a battle leaves the battlefield.</summary>
    public bool WithdrawDefeatedPlayer(Player player, List<Unit> unitsToWithdraw, GameHex withdrawPosition)
    {
        var step = new WithdrawUnits(gameManager, player);
        if (!step.Execute(unitsToWithdraw, withdrawPosition))
            return false;
        PlayerActionSteps.Add(step);
        return true;
    }

    public void SaveUnitAndStep(Unit unit, MoveActionStep step)
    {
        UsedUnits.Add(unit);
        PlayerActionSteps.Add(step);
    }

    /// <summary>The unit puts down all it carries.</summary>
    public void UnloadUnit(Unit unit)
    {
        UnloadAllResources(unit);
        if (unit is not Mech mech)
            return;
        while (mech.LoadedWorkers.Count > 0)
            UnloadWorkerFromMech(mech.LoadedWorkers[0], mech);
    }

    public void AddResourcesToField(Unit? unit, GameHex? hex)
    {
        if (unit == null || hex == null)
            return;
        foreach (var type in GameBoard.Goods)
        {
            hex.resources[type] += unit.resources[type];
            unit.resources[type] = 0;
        }
    }

    /// <summary>The hex is held with units, not only with a structure.</summary>
    public static bool EnemyUnitsOnField(GameHex hex) => hex.HasUnitOf(hex.Owner);

    public override bool CanExecute() => true;

    public override void Execute()
    {
        // The battles that the action led to are recorded after its moves.
        if (gameManager.moveManager.action == this)
            gameManager.moveManager.LogMoveInProgress();
        foreach (var unit in UsedUnits.ToArray())
            UnloadUnit(unit);
        foreach (var unit in player.GetAllUnits())
            unit.MovesLeft = unit.MaxMoveCount;
        if (gameManager.ReportsStepsOf(player) && !PlayerActionSteps.Exists(step => step is WithdrawUnits))
            gameManager.OnActionSent(new GainMoveMessage());
    }

    public override void Upgrade()
    {
        base.Upgrade();
        MovesLeft = Amount;
    }

    public override void Clear()
    {
        PlayerActionSteps.Clear();
        foreach (var unit in UsedUnits)
        {
            unit.lastX = -1;
            unit.lastY = -1;
        }
        UsedUnits.Clear();
        player?.matFaction.SetRiverwalkUsed(false);
        ActionSelected = false;
        MovesLeft = Amount;
    }

    public override LogInfo GetLogInfo() => new HexUnitResourceLogInfo(gameManager);

    /// <summary>The whole move of one unit: from where to where, with whom and with what.</summary>
    public HexUnitResourceLogInfo GetLogInfoForUnitMove(Unit unit)
    {
        var log = new HexUnitResourceLogInfo(gameManager)
        {
            Type = LogInfoType.Move,
            PlayerAssigned = player.matFaction.faction,
            ActionPlacement = unit.Owner.currentMatSection == MatPlayer.FactorySection ? ActionPositionType.Down : ActionPositionType.Top,
        };
        log.Units.Add(unit);
        for (var i = PlayerActionSteps.Count - 1; i >= 0; i--)
        {
            if (PlayerActionSteps[i].containerUnit == unit)
                PlayerActionSteps[i].AddTo(log);
        }
        return log;
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        MovesLeft = reader.GetShort("MovesLeft");
        foreach (var element in reader.ReadChildren())
        {
            if (element.Name == "Unit" && element.ReadUnit(gameManager, player) is { } unit)
                UsedUnits.Add(unit);
        }
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteNumber("MovesLeft", MovesLeft);
        foreach (var unit in UsedUnits)
            writer.WriteUnit("Unit", unit);
    }

    bool Record(MoveActionStep step, params ReadOnlySpan<Unit> units)
    {
        foreach (var unit in units)
            UsedUnits.Add(unit);
        PlayerActionSteps.Add(step);
        ActionSelected = true;
        return true;
    }
}
