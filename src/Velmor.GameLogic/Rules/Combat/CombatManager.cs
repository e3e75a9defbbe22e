using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>
/// Runs the battles of a match, stage by stage. Screens, bots and messages make the choices of a stage and then call
/// <see cref="SwitchToNextStage"/>.
/// </summary>
public partial class CombatManager : IXmlSerializable
{
    public delegate void CombatStageChanged(CombatStage combatStage);

    public delegate void WithdrawUnits(List<Unit> units, GameHex battlefield, GameHex withdrawPosition);

    public delegate void OvertakeTheOwnerPositions();

    /// <summary>Raised after every call of <see cref="SwitchToNextStage"/>, so a stage may be told more than once.</summary>
    public event CombatStageChanged? OnCombatStageChanged;
    /// <summary>The loser, who is played at this device, withdraws units.</summary>
    public event WithdrawUnits? OnWithdrawUnits;
    /// <summary>A winning attacker takes the battlefield.</summary>
    public event OvertakeTheOwnerPositions? TakeOwnersPositions;

    public CombatStage stage { get; private set; } = CombatStage.CombatResovled;
    /// <summary>The player whose units moved onto the battlefield.</summary>
    public Player? attacker { get; private set; }
    /// <summary>The player who controls the battlefield.</summary>
    public Player? defender { get; private set; }
    /// <summary>The side whose step is awaited.</summary>
    public Player? actualPlayer { get; private set; }
    readonly List<Unit> units = [];
    /// <summary>The pending battles, in the order they arose.</summary>
    public List<GameHex> battlefields { get; } = [];
    public GameHex? selectedBattlefield { get; private set; }
    /// <summary>The steps done inside a stage: 2 when both sides are through.</summary>
    int actionCounter;
    /// <summary>What each side has committed, in the order of commitment.</summary>
    public OrderedDictionary<Player, PowerSelected> usedPower { get; } = [];
    public bool attackerIsWinner { get; private set; }
    public bool combatAlreadyStarted { get; private set; }
    bool combatCardChoosingExecuted;
    /// <summary>The defender has nothing but workers on the hex: they are driven off without a fight.</summary>
    public bool workersWithoutCombatSupport { get; private set; }
    bool starChecked;
    int numberOfWorkersOnBattlefield;
    /// <summary>Also holds the attacker's choices about its abilities after the battle.</summary>
    bool attackerAbilityUsed;
    bool defenderAbilityUsed;
    bool tokenRearmChoosingExecuted;
    readonly GainMove retreatMove;
    readonly GameManager gameManager;

    public CombatManager(GameManager gameManager)
    {
        this.gameManager = gameManager;
        retreatMove = new GainMove(gameManager, 1, 0);
    }

    /// <summary>Ends the combat. Battles that wait behind one against workers alone stay pending.</summary>
    public void Clear()
    {
        attacker = defender = actualPlayer = null;
        if (!workersWithoutCombatSupport)
            battlefields.Clear();
        selectedBattlefield = null;
        actionCounter = 0;
        stage = CombatStage.CombatResovled;
        attackerAbilityUsed = false;
        defenderAbilityUsed = false;
        attackerIsWinner = false;
        combatAlreadyStarted = false;
        combatCardChoosingExecuted = false;
        workersWithoutCombatSupport = false;
        starChecked = false;
        usedPower.Clear();
        numberOfWorkersOnBattlefield = 0;
        retreatMove.Clear();
        units.Clear();
    }

    public void ClearDelegates()
    {
        OnCombatStageChanged = null;
        OnWithdrawUnits = null;
        TakeOwnersPositions = null;
    }

    public void AddBattlefield(GameHex battle)
    {
        if (!battlefields.Contains(battle))
            battlefields.Add(battle);
    }

    /// <summary>Opens one of the pending battles; false when the hex is none of them.</summary>
    public bool SelectBattlefield(GameHex selectedField)
    {
        if (!battlefields.Contains(selectedField))
            return false;
        selectedBattlefield = selectedField;
        attacker = selectedField.Enemy;
        defender = selectedField.Owner;
        if (attacker != null)
            attacker.StartedCombatsAsAnAttacker++;
        units.Clear();
        units.AddRange(selectedField.GetOwnerUnits());
        units.AddRange(selectedField.GetEnemyUnits());
        CountWorkersOnBattlefield();
        return true;
    }

    public void SetAttacker(Player attacker)
    {
        this.attacker = actualPlayer = attacker;
        stage = CombatStage.SelectingBattlefield;
    }

    /// <summary>Turns the selected battle into one against workers alone, which the attacker wins without a fight.</summary>
    public void AloneWorkersCase()
    {
        workersWithoutCombatSupport = true;
        attackerIsWinner = true;
        attacker = selectedBattlefield?.Enemy;
        defender = selectedBattlefield?.Owner;
        stage = CombatStage.EndingTheBattle;
    }

    public List<GameHex> GetBattlefields() => battlefields;
    public GameHex? GetSelectedBattlefield() => selectedBattlefield;
    public bool CombatAlreadyStarted() => combatAlreadyStarted;
    public bool WorkersRetreat() => workersWithoutCombatSupport;
    public bool IsPlayerInCombat() => battlefields.Count > 0 && !gameManager.GameFinished;
    public bool IsPlayerInCombat(Player player) => player == attacker || player == defender;

    public CombatStage GetActualStage() => stage;
    public Player? GetActualPlayer() => actualPlayer;
    public Player? GetAttacker() => attacker;
    public Player? GetDefender() => defender;
    public Player? GetWinner() => attackerIsWinner ? attacker : defender;
    public Player? GetDefeated() => attackerIsWinner ? defender : attacker;
    public Player? GetEnemyOf(Player? player) => player == attacker ? defender : attacker;
    public bool AttackerIsWinner() => attackerIsWinner;
    public void SetAttackerIsWinner(bool isWinner) => attackerIsWinner = isWinner;
    public bool AttackerIsBot() => attacker is { IsHuman: false };
    public bool DefenderIsBot() => defender is { IsHuman: false };
    public void ChangeActualPlayer() => actualPlayer = GetEnemyOf(actualPlayer);

    /// <summary>Whether the player has something to decide in the current stage.</summary>
    public bool CanPerformStep(Player player) => IsPlayerInCombat(player) && stage switch
    {
        CombatStage.SelectingBattlefield => player == attacker,
        CombatStage.Diversion or CombatStage.EndingTheBattle => player == actualPlayer,
        CombatStage.Preparation => !IsPowerSet(player),
        CombatStage.DeterminatingTheWinner => true,
        _ => false,
    };

    public Delegate[] GetInvocationListForOnCombatStageChanged() => OnCombatStageChanged?.GetInvocationList() ?? [];
    public bool IsEventHandlerRegistered(Delegate prospectiveHandler) => GetInvocationListForOnCombatStageChanged().Contains(prospectiveHandler);

    void CountWorkersOnBattlefield() => numberOfWorkersOnBattlefield = selectedBattlefield?.GetOwnerWorkers().Count ?? 0;
}
