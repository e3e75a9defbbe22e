namespace Velmor.UI;

/// <summary>Offers to place a flag or a trap, or to arm a trap again, over the piece that moved.</summary>
public class TokensController : Component
{
    public delegate void PlaceToken();
    /// <summary>A token was placed here, or an undo may have taken one back.</summary>
    public static event PlaceToken? OnTokenPlaced;

    static TokensController() => App.Resetting += () => OnTokenPlaced = null;

    public SceneObject placeTrapGroup = null!, placeFlagGroup = null!;
    public PlaceFlagPanel flagsPanel = null!;
    public PlaceTrapPanel trapsPanel = null!;
    public ArmTrapPanel armTrapPanel = null!;
    public TrapTriggered trapAnimation = null!;
    /// <summary>Who had moved last when a piece was picked up.</summary>
    public Unit? unitBeforeMove;
    public MatFaction? matFaction;
    TokenManager? listenedTo;

    static TokenManager? tokenManager => GameController.GameManager?.tokenManager;

    /// <summary>What may be done only until another unit moves, as a text; none while nothing is offered.</summary>
    public string? WhatIsOffered =>
        flagsPanel.IsOffered ? "Inputs/FlagFirst" : trapsPanel.IsOffered ? "Inputs/TrapFirst" : armTrapPanel.IsOffered ? "Inputs/ArmTrapFirst" : null;

    protected override void OnEnabled()
    {
        flagsPanel.tokensMenuController = trapsPanel.tokensMenuController = armTrapPanel.tokensMenuController = this;
        AttachListeners();
    }

    protected override void OnDisabled() => DetachListeners();

    void AttachListeners()
    {
        DetachListeners();
        listenedTo = tokenManager;
        if (listenedTo != null)
        {
            listenedTo.TokenWasPlaced += ShowPlacedToken;
            listenedTo.TrapWasArmed += ShowArmedTrap;
            listenedTo.CanPlaceTokenInfo += ShowTokensPresenter;
        }
        TokenPresenter.UnitTokenInteraction += ShowTrapPenalty;
        UnitPresenter.MoveStart += UnitStarted;
        UnitPresenter.MoveStop += UnitStopped;
        UnitPresenter.UnitDragged += UnitPickedUp;
        UnitPresenter.UnitDroped += UnitPutDown;
    }

    void DetachListeners()
    {
        if (listenedTo != null)
        {
            listenedTo.TokenWasPlaced -= ShowPlacedToken;
            listenedTo.TrapWasArmed -= ShowArmedTrap;
            listenedTo.CanPlaceTokenInfo -= ShowTokensPresenter;
        }
        TokenPresenter.UnitTokenInteraction -= ShowTrapPenalty;
        UnitPresenter.MoveStart -= UnitStarted;
        UnitPresenter.MoveStop -= UnitStopped;
        UnitPresenter.UnitDragged -= UnitPickedUp;
        UnitPresenter.UnitDroped -= UnitPutDown;
    }

    /// <summary>Nobody is asked about the units of bots and of others.</summary>
    static bool IsOfPersonHere(Unit? unit)
    {
        GameManager match = GameController.GameManager;
        return unit is { Owner.IsHuman: true } && GameController.Instance.device.IsWith(unit.Owner)
            && (!match.IsMultiplayer || unit.Owner == match.PlayerOwner);
    }

    /// <summary>Tokens lie only on land that the unit's owner holds.</summary>
    static bool DoNotShowPanels(Unit? unit) => !IsOfPersonHere(unit) || unit!.position?.Owner != unit.Owner;

    /// <summary>Shows what the unit may do where it stands, or withdraws every offer.</summary>
    public void ShowTokensPresenter(Unit? unit, bool show)
    {
        if (!show)
        {
            HidePanels();
            Clear();
            return;
        }
        if (DoNotShowPanels(unit)) return;
        matFaction = unit!.Owner.matFaction;
        GameHexPresenter place = GameController.Instance.GetGameHexPresenter(unit.position!);
        if (GameController.GetUnitPresenter(unit) is not { } piece) return;
        if (matFaction.faction != Faction.Dovida)
        {
            if (tokenManager!.CanPlaceFlag(unit.position!, unit)) flagsPanel.ShowPanel(place, piece);
        }
        else if (tokenManager!.CanPlaceTrap(unit.position!, unit)) trapsPanel.ShowTrapPanelIcon(place, piece);
        else if (tokenManager.CanRearmTrap(unit.position!, Faction.Dovida)) armTrapPanel.ShowPanel(place, piece);
        if (WhatIsOffered != null) ShowBesideLog(place);
    }

    /// <summary>An offer that lies under the latest actions would never be found.</summary>
    static void ShowBesideLog(GameHexPresenter place)
    {
        Vector3 now = CameraControler.Instance.Serialize(), beside = CameraAim.BesideLog(now, [place.GetWorldPosition()]);
        if (beside != now && OptionsManager.IsCameraAnimationsActive) ShowEnemyMoves.Instance.Fly(beside);
    }

    public void HidePanels()
    {
        if (placeTrapGroup.ActiveSelf) placeTrapGroup.SetActive(false);
        if (placeFlagGroup.ActiveSelf) placeFlagGroup.SetActive(false);
        foreach (TokenPanelPresenter panel in (TokenPanelPresenter[])[trapsPanel, flagsPanel, armTrapPanel])
            if (panel.Object.ActiveSelf) panel.Hide();
    }

    void UnitStarted(UnitPresenter piece, UnitState state)
    {
        // Workers that the offering piece has driven away leave the offer alone.
        bool isOwnWalk = IsOfPersonHere(piece.UnitLogic) && piece.UnitLogic!.Owner == GameController.GameManager.PlayerCurrent;
        if (isOwnWalk && state is not (UnitState.MovingToMech or UnitState.MovingFromMech)) HidePanels();
    }

    void UnitStopped(UnitPresenter piece, bool toOwnerPosition)
    {
        if (!DoNotShowPanels(piece.UnitLogic) && MoveCondition(piece.UnitLogic)) ShowTokensPresenter(piece.UnitLogic, true);
    }

    static bool MoveCondition(Unit? unit) => unit != null && unit.UnitType != UnitType.Worker && tokenManager!.HexCondition(unit);

    void UnitPickedUp(UnitPresenter piece)
    {
        if (DoNotShowPanels(piece.UnitLogic)) return;
        unitBeforeMove = tokenManager!.lastMovedUnit;
        if (unitBeforeMove == piece.UnitLogic) HidePanels();
    }

    void UnitPutDown(UnitPresenter piece)
    {
        Unit? unit = piece.UnitLogic;
        bool movedLast = unit != null && unit == tokenManager!.lastMovedUnit;
        if (movedLast) HidePanels();
        if (DoNotShowPanels(unit) || !MoveCondition(unit)) return;
        // A piece put back where it was returns the offer to the one that really moved.
        bool returnsOffer = unitBeforeMove != null && unitBeforeMove != unit && !movedLast;
        ShowTokensPresenter(returnsOffer ? unitBeforeMove : unit, true);
    }

    static void ShowPlacedToken(FactionAbilityToken token)
    {
        if (PieceOf(token) is not { } piece || GameController.GetUnitPresenter(token.Owner!.character) is not { } character) return;
        piece.ShowAndPlaceToken(token, character.Transform.Position);
    }

    /// <summary>Whoever looked at his traps, or was placing something, has nothing more to do with the device.</summary>
    public void PutAway()
    {
        HidePanels();
        trapsPanel.panelOnPhones?.Close();
        foreach (Player player in GameController.GameManager.players)
            foreach (FactionAbilityToken token in player.matFaction.FactionTokens?.GetPlacedTokens() ?? [])
                if (token is TrapToken { Armed: true }) PieceOf(token)?.ForceFinishAnimation();
    }

    /// <summary>A battle has won the place for a token before its owner had the device back, or the match was resumed there.</summary>
    public void OfferAgain()
    {
        Unit? unit = tokenManager!.lastMovedUnit;
        if (!GameController.GameManager.combatManager.IsPlayerInCombat() && MoveCondition(unit)) ShowTokensPresenter(unit, true);
    }

    static void ShowArmedTrap(FactionAbilityToken token) => PieceOf(token)?.UpdatePresenter(null);

    static TokenPresenter? PieceOf(FactionAbilityToken token) => GameController.Instance.GetGameHexPresenter(token.Position!).token?.Get<TokenPresenter>();

    void ShowTrapPenalty(TrapToken trap)
    {
        if (trap.Victim is not { } victim) return;
        if (GameController.GetUnitPresenter(victim) is { } piece) trapAnimation.ShowTrapPenalty(trap.Penalty, trap.Taken, piece.Transform);
        LossNotice.Show(trap.Penalty, trap.Taken, victim.Owner);
    }

    /// <summary>Called only for tokens that the rules have accepted.</summary>
    public void TokenPlaced()
    {
        if (HumanInputHandler.Instance?.movePresenter is MovePresenter moves && moves.HaveAction()) moves.OnTokenPlaced(tokenManager!.lastMovedUnit);
        OnTokenPlaced?.Invoke();
        GameController.Instance.undoController.AfterSideStep();
    }

    public void ArmTrap(Unit unit)
    {
        if (unit.position is not { } place) return;
        tokenManager!.ArmTrap(place);
        GameController.Instance.undoController.AfterSideStep();
    }

    public void OnUndo()
    {
        tokenManager!.OnUndo();
        AttachListeners();
        OnTokenPlaced?.Invoke();
        HidePanels();
    }

    public void AfterGameLoad()
    {
        if (listenedTo != tokenManager) AttachListeners();   // another match took the place of the last one
        ShowTokensPresenter(tokenManager!.lastMovedUnit, true);
    }

    public void SetActive(bool active) => Object.SetActive(active);
    public void Clear() => (unitBeforeMove, matFaction) = (null, null);
}
