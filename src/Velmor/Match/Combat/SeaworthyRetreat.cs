/*
 * Leads the loser through the retreat after a battle. Begin reads positions and units from the
 * combat manager, listens for focused pieces and opens the hex choice; clicks then run through
 * Select or OnWithdrawPositionSelected to Withdraw, which reads the remaining units again after
 * each departure. When none remain, DisableRovuzuAbility calls Stop and moves the battle to its
 * next stage. A non-null choice marks a running retreat, so Stop does nothing without one. Begin
 * needs a Stop before it runs again, or the handler on the static event would be added twice.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>
/// Lets a loser who may sail choose where its units go: home, or to a lake beside the battlefield. They go together, or one after the other;
/// workers cross the water only with a mech.
/// </summary>
public sealed partial class SeaworthyRetreat : Component
{
    const float Darkness = 0.55f;
    /// <summary>From here the pieces do not hide the water behind them.</summary>
    const float FromAbove = 0.4f;
    const int ToWithdraw = 0, Picked = 1;

    public Slip slip = null!;

    Player loser = null!;
    /// <summary>
    /// Null means that no piece is picked, and a click on a hex then sends all remaining units
    /// together.
    /// </summary>
    Unit? selectedUnit;
    /// <summary>The capital first, then the lakes.</summary>
    List<GameHex> withdrawPositions = [];
    List<Unit> unitsToWithdraw = [];
    HexChoice? choice;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static CombatManager Battle => Match.combatManager;

    public bool IsOn => choice != null;
    public Player? Loser => IsOn ? loser : null;

    public void Begin(Player loser)
    {
        this.loser = loser;
        // Stop leaves the selection as it was, so one from an interrupted retreat is cleared here.
        Forget();
        withdrawPositions = Battle.GetWithdrawPositions();
        unitsToWithdraw = Battle.GetUnitsToWithdraw();
        // Starts without hexes; ShowWithdrawPositions offers them. A hex refused by CanGoTo is
        // offered too, under the other marker, and a click on it is turned down.
        choice = new(GameController.SelectionMode.Combat, HexMarkers.MarkerType.Move, [], OnWithdrawPositionSelected)
        {
            MarkerOf = hex => CanGoTo(hex.GetGameHexLogic()) ? HexMarkers.MarkerType.Move : HexMarkers.MarkerType.RetreatWithoutWorkers,
        };
        if (!Match.IsMultiplayer) Hub.display.ChangePlayer();
        GameController.UnitGetFocused += OnUnitSelected;
        foreach (Unit unit in unitsToWithdraw) GameController.GetUnitPresenter(unit)?.SetColliderEnabled(true);
        OnDragAndDropStateChanged(Hub.DragAndDrop);
        GameHex battlefield = Battle.selectedBattlefield!;
        MapDarkness.Instance.Hold(this, [Presenter(battlefield), .. withdrawPositions.Select(Presenter)], Darkness);
        // The capital may be far away.
        slip.Offer("Battle/GoHome", OnEndSeaworthyClicked, isRed: false);
        slip.Show();
        // Skip(1) leaves out the capital: with a capital and two lakes, the view is fitted to the
        // two lakes and the battlefield.
        ShowEnemyMoves.Instance.LookAt([.. withdrawPositions.Skip(1).Append(battlefield).Select(hex => Presenter(hex).GetWorldPosition())], FromAbove);
        ShowWithdrawPositions();
    }

    static GameHexPresenter Presenter(GameHex hex) => Hub.GetGameHexPresenter(hex);

    void ShowWithdrawPositions()
    {
        foreach (Unit unit in unitsToWithdraw) GameController.GetUnitPresenter(unit)?.SetFocus(true, unit == selectedUnit ? Picked : ToWithdraw);
        choice!.Offer([.. withdrawPositions.Select(Presenter)]);
        bool workersStay = withdrawPositions.Exists(hex => !CanGoTo(hex));
        slip.Say(() => (Texts.Get("FactionMat/RovuzuMechAbilityTitle2"), Texts.Get(workersStay ? "GameScene/SeaworthyWorkerInfo" : "GameScene/SeaworthyInfo")));
        ShowLoad();
    }

    /// <summary>
    /// The first position is open to all units. For a lake with nothing picked, a mech must be
    /// present or no worker: two workers alone are refused, a mech with two workers or a hero alone
    /// may go.
    /// </summary>
    bool CanGoTo(GameHex hex) => hex == withdrawPositions[0] || selectedUnit switch
    {
        null => Battle.AreDefeatedMechsOnBattlefield() || !Battle.AreDefeatedWorkersOnBattlefield(),
        Worker => false,
        _ => true,
    };

    void OnUnitSelected(UnitPresenter piece)
    {
        if (piece.UnitLogic is not { } unit || !unitsToWithdraw.Contains(unit)) return;
        Select(unit);
        if (Hub.DragAndDrop) Hub.hookController.Attach(piece.Object, piece);
    }

    void Select(Unit unit)
    {
        selectedUnit = unit;
        // Another mech starts with an empty load; picking the same one again keeps its count.
        if (unit is Mech && unit != container) (container, aboard) = (unit, 0);
        ShowWithdrawPositions();
    }

    void OnWithdrawPositionSelected(GameHexPresenter presenter)
    {
        GameHex hex = presenter.GetGameHexLogic();
        if (!CanGoTo(hex)) Hub.hookController.Break();
        else if (selectedUnit == null) Withdraw(unitsToWithdraw, hex);
        else if (WorkersLeftBehind(hex) is > 0 and var left)
        {
            Hub.hookController.Break();
            Ask(Texts.Count("GameScene/SeaworthyWorkersLeftMessage", left), () => WithdrawSelected(hex));
        }
        else WithdrawSelected(hex);
    }

    void WithdrawSelected(GameHex hex)
    {
        Unit unit = selectedUnit!;
        if (Hub.hookController.IsUnitDragged())
        {
            dropped = unit;
            Hub.hookController.Detach(Presenter(hex).GetUnitPosition(unit), false);
        }
        List<Unit> group = [unit, .. Aboard];
        if (unit is Mech mech) Battle.LoadWorkers(Aboard.Cast<Worker>(), mech);
        Withdraw(group, hex);
    }

    void Withdraw(List<Unit> group, GameHex hex)
    {
        Battle.WithdrawToPosition([.. group], hex);
        Forget();
        unitsToWithdraw = Battle.GetUnitsToWithdraw();
        // This test must come first: TrueForAll is true for an empty list, and the next branch
        // would call Withdraw without end. If a mech leaves two workers behind, that branch sends
        // them home, and the call inside it finds the list empty and finishes.
        if (unitsToWithdraw.Count == 0) DisableRovuzuAbility();
        // Alone they can only go home, so nobody has to say so.
        else if (unitsToWithdraw.TrueForAll(unit => unit is Worker)) Withdraw(unitsToWithdraw, withdrawPositions[0]);
        else ShowWithdrawPositions();
    }

    void OnEndSeaworthyClicked() =>
        Ask(Texts.Get("GameScene/SeaworthyEndConfirmMessage"), () => Withdraw(unitsToWithdraw, withdrawPositions[0]));

    /// <summary>
    /// The retreat may be stopped while the question is open; IsOn then makes a late yes do
    /// nothing.
    /// </summary>
    void Ask(string question, Action yes) =>
        Hub.endTurnWarning.Ask(question, heading: Texts.Get("FactionMat/RovuzuMechAbilityTitle2"))
            .Show(GameController.factionInfo[loser.matFaction.faction].logo, () => { if (IsOn) yes(); }, null);

    /// <summary>
    /// The count aboard is not reset here. With container null, the next mech picked counts as
    /// another one, and Select sets the count to 0.
    /// </summary>
    void Forget() => (selectedUnit, container, dropped) = (null, null, null);

    void DisableRovuzuAbility()
    {
        Stop();
        // Loser is already null after Stop, so the field is read.
        if (Match.IsMultiplayer) Match.OnActionSent(new EndRovuzuSkillMessage((int)loser.matFaction.faction));
        else Hub.display.ChangePlayer();
        Battle.SwitchToNextStage();
    }

    /// <summary>Leaves nothing behind. The rules are not touched.</summary>
    public void Stop()
    {
        if (choice == null) return;
        // After a full retreat the list is empty; after an early stop it still holds units whose
        // outline must go.
        foreach (Unit unit in unitsToWithdraw) GameController.GetUnitPresenter(unit)?.OutlineActivation(false, 0, force: true);
        GameController.UnitGetFocused -= OnUnitSelected;
        Hub.hookController.FinishWork();
        choice.Dispose();
        choice = null;
        slip.Hide();
        MapDarkness.Instance?.Release(this);
    }
}
