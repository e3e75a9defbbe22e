using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>
/// Leads people through their battles. The rules tell each stage; the screen then asks whoever has to act at this device and puts away what
/// is over. It only ever goes on through <see cref="CombatManager.SwitchToNextStage"/>, which may tell the next stage before it returns.
/// </summary>
public abstract partial class CombatScreen : Component
{
    public delegate void BattleEnd(bool attackerIsWinner, Player attacker, Player defender);
    public delegate void BattlefieldSelect();

    /// <summary>A battle of a mission has ended that is not shown.</summary>
    public static event BattleEnd? OnBattleEnd;
    /// <summary>The attacker has chosen where to fight.</summary>
    public static event BattlefieldSelect? OnBattleFieldSelected;
    /// <summary>Battles that were not shown, since the match was put on the board.</summary>
    public static readonly Queue<BattleResult> battleResultQueue = [];

    public CombatPanel combatPanel = null!;
    public DiversionPresenter diversionPanel = null!;
    public CombatPreperationPresenter preperationPanel = null!;
    public BattleResultPanel resultPanel = null!;
    public CombatAbilityInfo abilityInformation = null!;
    public CombatEnemyActionInfo combatEnemyActionInfo = null!;
    public SeaworthyRetreat retreat = null!;
    public BattlefieldsLayer battlefieldLayer = null!;
    public Slip slip = null!;
    public TurnInfoPanel turnInfoPanelCombat = null!;

    /// <summary>An ability changed this battle, and the opponent has not been told yet.</summary>
    public bool abilityUsed;
    public AbilityPerk combatAbility;
    /// <summary>The person at this device against whom it was used.</summary>
    Player? abilityVictim;

    CombatStage previousCombatStage = CombatStage.CombatResovled;
    CombatManager? followed;

    static CombatScreen() => App.Resetting += () =>
    {
        (OnBattleEnd, OnBattleFieldSelected) = (null, null);
        battleResultQueue.Clear();
    };

    protected static GameController Hub => GameController.Instance;
    protected static GameManager Match => GameController.GameManager;
    protected static CombatManager Battle => Match.combatManager;

    protected override void OnEnabled()
    {
        AddDelegate();
        GameController.OnGameLoaded += Resume;
        resultPanel.OnPanelClose += GoOnAfterResult;
        combatPanel.MapClicked += OnMapClicked;
        turnInfoPanelCombat.OnEndTurnClick += OnDeviceTaken;
    }

    protected override void OnDisabled()
    {
        RemoveDelegater();
        GameController.OnGameLoaded -= Resume;
        resultPanel.OnPanelClose -= GoOnAfterResult;
        combatPanel.MapClicked -= OnMapClicked;
        turnInfoPanelCombat.OnEndTurnClick -= OnDeviceTaken;
        PutAway();
    }

    /// <summary>Follows the battles of the match, which may have been replaced.</summary>
    public void AddDelegate()
    {
        RemoveDelegater();
        if (!IsActive || Match == null) return;
        followed = Battle;
        followed.OnCombatStageChanged += ChangeLayout;
        followed.OnWithdrawUnits += OnUnitsWithdraw;
        followed.TakeOwnersPositions += MoveAttackerUnitsToOwnerPositions;
    }

    public void RemoveDelegater()
    {
        if (followed == null) return;
        followed.OnCombatStageChanged -= ChangeLayout;
        followed.OnWithdrawUnits -= OnUnitsWithdraw;
        followed.TakeOwnersPositions -= MoveAttackerUnitsToOwnerPositions;
        followed = null;
    }

    /// <summary>An earlier state of the match is on the board.</summary>
    public void OnUndo()
    {
        PutAway();
        viewBefore = null;
    }

    /// <summary>Another match takes the place of this one.</summary>
    public void Clear()
    {
        PutAway();
        viewBefore = null;
        Object.SetActive(true);   // a match that ended has put it to sleep
    }

    /// <summary>The state that was put on the board may have been saved in a battle.</summary>
    void Resume()
    {
        AddDelegate();
        if (Match.IsMultiplayer || !Battle.IsPlayerInCombat()) return;
        Hub.AIActionInterrupt = Match.PlayerCurrent is { IsHuman: false };
        ChangeLayout(Battle.stage);
    }

    /// <summary>Shows this stage of the running battle.</summary>
    public void ChangeLayout(CombatStage stage)
    {
        if (stage == CombatStage.SelectingBattlefield) Hub.undoController.TriggerUndoInteractivityChange(false);
        // A listener may have gone on already, before this one was told.
        if (stage != Battle.stage || stage != CombatStage.CombatResovled && Battle.actualPlayer == null) return;
        PutAwayWhatIsOver(stage);
        combatEnemyActionInfo.Hide();
        if (!CanShowPresenterInMulti(Battle.actualPlayer))
        {
            ShowWaiting(stage);
            return;
        }
        if (previousCombatStage == CombatStage.CombatResovled) AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        (CombatStage before, previousCombatStage) = (previousCombatStage, stage);
        if (Match.TestingMode) return;
        if (stage != CombatStage.CombatResovled)
        {
            RememberView();
            ChangeLayoutNextStage(stage);
        }
        else if (before != stage) EndBattles();
        else battlefieldLayer.Clear();   // only workers were there, and nobody has fought
    }

    /// <summary>Whether this device has something to show. Offline it always has.</summary>
    bool CanShowPresenterInMulti(Player? actualPlayer)
    {
        CombatStage stage = Battle.stage;
        if (!Match.IsMultiplayer || stage is CombatStage.DeterminatingTheWinner or CombatStage.CombatResovled) return true;
        if (Match.SpectatorMode || Match.PlayerOwner is not { } owner) return false;
        if (stage == CombatStage.SelectingBattlefield) return Match.IsMyTurn();
        if (!Battle.IsPlayerInCombat(owner)) return false;
        return actualPlayer == owner || stage == CombatStage.Preparation && !Battle.IsPowerSet(owner);
    }

    /// <summary>Who comes back after both have committed may not know yet who has won. What is asked then comes after OK.</summary>
    public void ShowMissedResult()
    {
        if (Battle.stage != CombatStage.EndingTheBattle || Match.PlayerOwner is not { } owner || !Battle.IsPlayerInCombat(owner)) return;
        previousCombatStage = Battle.stage;
        RememberView();
        OpenBattleResult();
    }

    /// <summary>For who has just come back into a battle.</summary>
    public void TellWhoDecides()
    {
        if (Battle.actualPlayer is { } decides && !CanShowPresenterInMulti(decides)) ShowWaiting(Battle.stage);
    }

    /// <summary>Online, whoever fights is told when the other one decides something.</summary>
    void ShowWaiting(CombatStage stage)
    {
        if (stage == CombatStage.SelectingBattlefield)
        {
            if (!resultPanel.IsOldBattleResultVisible) PutAway();   // the attacker looks for the next battle, and this one is over
            return;
        }
        bool fights = !Match.SpectatorMode && Match.PlayerOwner is { } owner && Battle.IsPlayerInCombat(owner);
        if (!fights || resultPanel.IsOldBattleResultVisible || stage is not (CombatStage.Diversion or CombatStage.EndingTheBattle)) return;
        combatPanel.SlideOut();   // the own question is answered, and a second answer would be the other one's
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Hidden, TableSeconds);   // the slip stands there
        combatEnemyActionInfo.Show(Battle.actualPlayer!);
    }

    /// <summary>The battles are over: everything is as it was before them.</summary>
    void EndBattles()
    {
        if (Match.IsMultiplayer && resultPanel.IsOldBattleResultVisible) return;   // it is accepted first
        PutAway();
        GameManager match = Match;
        // The battle may have won an encounter or a factory card, and that is open already.
        bool isCardOpen = match.LastEncounterCard != null || match.FactoryCardsShown;
        bool nothingIsAsked = !isCardOpen && HumanInputHandler.Instance.GetSelectedPresenter() == null;
        if (PlatformManager.IsMobile && nothingIsAsked) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Visible, TableSeconds);
        bool personGoesOn = !isCardOpen && match is { GameFinished: false, PlayerCurrent.IsHuman: true };
        if (Hub.endTurnHintType == GameController.EndTurnHintType.Combat && personGoesOn) Hub.EndTurnButtonEnable();
        Hub.gameBoardPresenter.UpdateBoard(false, true);
        Hub.playersFactions.UpdateStatus();
        if (!match.SpectatorMode) Hub.UpdateStatsPresenter();
        if (!Hub.GameIsLoaded) AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Contexts.ingame);
        Hub.undoController.AfterBattles();
        if (Hub.device.IsAwaited) turnInfoPanelCombat.ActivateTurnInfoPanelCombat(match.PlayerCurrent!);   // the turn goes on
    }

    /// <summary>Leaves no window, marker or handler of a battle behind. The rules are not touched.</summary>
    void PutAway()
    {
        CloseBattlefieldChoice();
        CloseQuestions();
        resultPanel.ClosePanel();
        retreat.Stop();
        combatPanel.Close();
        abilityInformation.Hide();
        combatEnemyActionInfo.Hide();
        battlefieldLayer.Clear();
        afterHandOver = null;
        turnInfoPanelCombat.DisableEnemyActionInfo();
        MapDarkness.Instance?.Release(this);
        previousCombatStage = CombatStage.CombatResovled;
        (abilityUsed, abilityVictim) = (false, null);
        ShowTable(true);
    }

    void CloseQuestions()
    {
        diversionPanel.Close();
        preperationPanel.ClosePanel();
        selection = null;
    }
}
