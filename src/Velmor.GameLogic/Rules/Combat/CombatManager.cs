using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;
using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Runs the battles of a match, stage by stage.</summary>
public partial class CombatManager : IXmlSerializable
{
    public delegate void CombatStageChanged(CombatStage combatStage);

    public delegate void WithdrawUnits(List<Unit> units, GameHex battlefield, GameHex withdrawPosition);

    public delegate void OvertakeTheOwnerPositions();

    public event CombatStageChanged? OnCombatStageChanged;
    public event WithdrawUnits? OnWithdrawUnits;
    public event OvertakeTheOwnerPositions? TakeOwnersPositions;

    public CombatStage stage { get; private set; } = CombatStage.CombatResovled;
    public Player? attacker { get; private set; }
    public Player? defender { get; private set; }
    public Player? actualPlayer { get; private set; }
    public List<GameHex> battlefields { get; } = [];
    public GameHex? selectedBattlefield { get; private set; }
    public OrderedDictionary<Player, PowerSelected> usedPower { get; } = [];
    public bool attackerIsWinner { get; private set; }
    public bool combatAlreadyStarted { get; private set; }
    public bool workersWithoutCombatSupport { get; private set; }

    public CombatManager(GameManager gameManager) => throw new NotImplementedException();

    public void Clear() => throw new NotImplementedException();
    public void ClearDelegates() => throw new NotImplementedException();

    public void AddBattlefield(GameHex battle) => throw new NotImplementedException();
    public bool SelectBattlefield(GameHex selectedField) => throw new NotImplementedException();
    public void SetAttacker(Player attacker) => throw new NotImplementedException();
    public void AloneWorkersCase() => throw new NotImplementedException();
    public List<GameHex> GetBattlefields() => throw new NotImplementedException();
    public GameHex? GetSelectedBattlefield() => throw new NotImplementedException();
    public bool CombatAlreadyStarted() => throw new NotImplementedException();
    public bool WorkersRetreat() => throw new NotImplementedException();
    public bool IsPlayerInCombat() => throw new NotImplementedException();
    public bool IsPlayerInCombat(Player player) => throw new NotImplementedException();

    public void SwitchToNextStage() => throw new NotImplementedException();
    public void PerformAIStep() => throw new NotImplementedException();
    public CombatStage GetActualStage() => throw new NotImplementedException();
    public Player? GetActualPlayer() => throw new NotImplementedException();
    public Player? GetAttacker() => throw new NotImplementedException();
    public Player? GetDefender() => throw new NotImplementedException();
    public Player? GetWinner() => throw new NotImplementedException();
    public Player? GetDefeated() => throw new NotImplementedException();
    public Player? GetEnemyOf(Player player) => throw new NotImplementedException();
    public bool AttackerIsWinner() => throw new NotImplementedException();
    public void SetAttackerIsWinner(bool isWinner) => throw new NotImplementedException();
    public bool AttackerIsBot() => throw new NotImplementedException();
    public bool DefenderIsBot() => throw new NotImplementedException();
    public void ChangeActualPlayer() => throw new NotImplementedException();
    public bool CanPerformStep(Player player) => throw new NotImplementedException();
    public void ReshowDiversionPanelIfAble() => throw new NotImplementedException();
    public void ReshowPreparationPanelIfAble() => throw new NotImplementedException();
    public void ReshowDefenderEndingPanel() => throw new NotImplementedException();

    public bool CanUseAbility(Player player, GameHex battlefield) => throw new NotImplementedException();
    public void StealCombatCardFromEnemy(CombatCard stolenCard) => throw new NotImplementedException();
    public void RemovePowerFromEnemy(int cost) => throw new NotImplementedException();
    public void BolsterBeforeCombat() => throw new NotImplementedException();

    public int GetPlayerCombatUnitsCount(Player actualPlayer) => throw new NotImplementedException();
    public int GetPossibleAmountOfCombatCardsToUse(Player actualPlayer) => throw new NotImplementedException();
    public void AddPlayerPowerInBattle(Player player, PowerSelected power) => throw new NotImplementedException();
    public void SetPower(Player attacker, PowerSelected attackerPS, Player defender, PowerSelected defenderPS) => throw new NotImplementedException();
    public bool IsPowerSet(Player player) => throw new NotImplementedException();
    public bool HasPlayerPassedPower(Player player) => throw new NotImplementedException();
    public OrderedDictionary<Player, PowerSelected> GetUsedPowers() => throw new NotImplementedException();

    public bool CanUseAfterBattleAbility(Player player) => throw new NotImplementedException();
    public bool CanRearmTrap(Player player) => throw new NotImplementedException();
    public void DezevezCamaraderieChoice(bool choice) => throw new NotImplementedException();
    public void DovidaRearmChoice(bool choice) => throw new NotImplementedException();
    public bool CanPlayerGetCombatCard(Player player) => throw new NotImplementedException();
    public bool CanActualPlayerGetCombatCard() => throw new NotImplementedException();
    public bool BonusCombatCardActionExecuted() => throw new NotImplementedException();
    public void AddCombatCard(bool choice) => throw new NotImplementedException();
    public List<Unit> GetUnitsToWithdraw() => throw new NotImplementedException();
    public List<GameHex> GetWithdrawPositions(GameHex battlefield) => throw new NotImplementedException();
    public List<GameHex> GetWithdrawPositions() => throw new NotImplementedException();
    public bool WithdrawToPosition(List<Unit> unitsToWithdraw, GameHex withdrawPosition) => throw new NotImplementedException();
    public void LoadWorkers(List<Worker> workers, Mech mech) => throw new NotImplementedException();
    public bool AreDefeatedMechsOnBattlefield() => throw new NotImplementedException();
    public bool AreDefeatedWorkersOnBattlefield() => throw new NotImplementedException();
    public bool IsDefeatedCharacterOnBattlefield() => throw new NotImplementedException();
    public void CallReportActionLog() => throw new NotImplementedException();
    public void CallOvertakeOwnerPositions() => throw new NotImplementedException();
    public void CleanUpBattle() => throw new NotImplementedException();
    public void EndGameCleaning() => throw new NotImplementedException();
    public bool CanGetStar(Player player) => throw new NotImplementedException();
    public bool CanLosePop(Player player, int amount) => throw new NotImplementedException();

    public Delegate[] GetInvocationListForOnCombatStageChanged() => throw new NotImplementedException();
    public bool IsEventHandlerRegistered(Delegate prospectiveHandler) => throw new NotImplementedException();

    public void UpdateBattlefieldsOwners() => throw new NotImplementedException();
    public XmlSchema? GetSchema() => null;
    public void ReadXml(XmlReader reader) => throw new NotImplementedException();
    public void WriteXml(XmlWriter writer) => throw new NotImplementedException();
}
