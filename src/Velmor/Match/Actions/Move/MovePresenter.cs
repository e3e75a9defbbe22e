namespace Velmor.UI;

/// <summary>
/// Lets a person move units, by clicks or by dragging. The rules say where each unit may go and carry out every step at once;
/// the piece follows. The input ends by itself when all moves are used.
/// </summary>
public sealed partial class MovePresenter : ActionPresenter
{
    public delegate void MoveEnd();
    public static event MoveEnd? MoveEnded;

    public ExchangePanelPresenter exchangePanel = null!;

    /// <summary>Stays after a load until the step is asked for again.</summary>
    GainMove? action;
    /// <summary>From the request for moves to their end; never while another state is loaded.</summary>
    bool isOpen;

    static MovePresenter() => App.Resetting += () => MoveEnded = null;

    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;
    static MoveManager Rules => Match.moveManager;
    static HookController Hooks => Hub.hookController;

    public override string? QuestionBeforeEnd => Match.IsCampaign || action is not { MovesLeft: > 0 } ? null : "PlayerMat/EndMoveText";

    public bool HaveAction() => action != null;
    public void SetActionOnLoad(GainMove action) => this.action = action;

    public override void ChangeLayoutForAction(BaseAction action)
    {
        // What a load has left here was never asked for, and the rules have begun with the new moves already.
        if (!isOpen) this.action = null;
        Clear();
        if (action is not GainMove move) return;
        (this.action, isOpen) = (move, true);
        GameController.ClearFocus();
        Hub.dragAndDropPanel.AttachExchangePanel(exchangePanel);
        GameController.factionUnits[move.GetPlayer().matFaction.faction].SetColliders(true);
        GameController.HexSelectionMode = GameController.SelectionMode.MoveAction;
        HighlightMovableUnits();
        Listen();
        if (Hub.DragAndDrop) StartDragging();
        SayWhatToDo();
        Slip.Show();
        MakeRoom();
    }

    /// <summary>The button on the slip, or the end of the turn.</summary>
    public override void OnEndActionConfirmClicked()
    {
        FinishWalk();
        if (PlatformManager.IsMobile) Hub.tokensController.HidePanels();
        if (isOpen) OnActionEnded();
    }

    public override void OnActionEnded()
    {
        MoveEnded?.Invoke();
        Hooks.FinishWork();
        Clear();
        HumanInputHandler.Instance.OnInputEnded();
        if (Match.combatManager.GetBattlefields().Count > 0) WorldSFXManager.PlaySound(SoundEnum.MoveForAttackPosition, AudioSourceType.WorldSfx);
        Hub.undoController.TriggerUndoInteractivityChange(Match.LastEncounterCard == null);   // nobody looks at the card and goes back
    }

    public override void Clear()
    {
        bool wasOpen = isOpen;
        isOpen = false;
        FinishWalk();
        StopListening();
        rings.Hide(forced: false);
        path.Hide();
        if (!wasOpen && action == null) return;
        action = null;
        lastClickedUnit = null;
        StopAsking();
        exchangePanel.Clear();
        exchangePanel.SetActive(false);
        if (Hub.DragAndDrop) StopDragging();
        Hub.gameBoardPresenter.UpdateStaticObjects();   // nothing rides on a unit any more
        Unhighlight(unitsHighlight);
        CameraControler.Instance.HooverReset();
        GameController.HexSelectionMode = GameController.SelectionMode.Normal;
        GameController.ClearFocus();
        Slip.Hide();
        Rules?.Clear();
    }

    /// <summary>Marks one move of the action as used on the mat.</summary>
    public void UpdateMoveTile(int moveId)
    {
        if (action == null) Log.Error("[Move presenter] Action is null!!");
        else if (action.GetPlayer() is { } player && player == Match.PlayerCurrent)
        {
            if (player.topActionInProgress) Hub.ChosenSection?.topActionPresenter.AcquireGain(moveId);
            else Hub.ChosenSection?.downActionPresenter.AcquireGain(moveId);
        }
    }

    protected override void OnCreated() => exchangePanel = ExchangePanelPresenter.Template.Make(Slip.More, active: false);

    protected override void OnFrame()
    {
        if (walker != null && Input.AnyDown && !YesNoDialog.IsAnyShown) FinishWalk();
        if (isOpen && !battleGoesOn && Hub.tokensController.WhatIsOffered != toldOffer) SayWhatToDo();
        bool isWaiting = battleGoesOn || Match.combatManager.workersWithoutCombatSupport;
        if (isOpen && action is { MovesLeft: 0 } && walker == null && !isWaiting && !Hooks.IsSomethingDragged()) OnActionEnded();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopListening();
    }

    void Listen()
    {
        OptionsManager.OnLanguageChanged += SayWhatToDo;
        GameController.UnitGetFocused += OnUnitClicked;
        GameController.HexGetFocused += OnGameHexSelected;
        UnitPresenter.UnitStatusChanged += ChangePresenterInputState;
        ExchangePanelPresenter.OnWorkerButtonClicked += UnloadWorker;
        FollowBattles();
    }

    void StopListening()
    {
        OptionsManager.OnLanguageChanged -= SayWhatToDo;
        GameController.UnitGetFocused -= OnUnitClicked;
        GameController.HexGetFocused -= OnGameHexSelected;
        UnitPresenter.UnitStatusChanged -= ChangePresenterInputState;
        ExchangePanelPresenter.OnWorkerButtonClicked -= UnloadWorker;
        if (battles != null) battles.OnCombatStageChanged -= OnCombatStageChanged;
        (battles, battleGoesOn) = (null, false);
    }
}
