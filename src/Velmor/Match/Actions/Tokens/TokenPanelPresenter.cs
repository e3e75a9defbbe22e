/*
 * Runs the sign over a piece and the panel that opens from it, as a base for the token panels.
 * Offer attaches hex and piece and lets the sign grow; pointer events or taps then open the panel,
 * and subclasses use the hooks around its animation to switch their buttons. Sign and panel each
 * have their own sequence, whose last step moves things on. Hiding ends in Withdraw, which closes
 * the panel and forgets hex and piece, so the same object can serve the next offer.
 */
namespace Velmor.UI;

/// <summary>
/// The usual round is Hidden, ShowAnimation, Visible, HideAnimation and Hidden again;
/// ExitPanelMobile goes to Hidden from any of them.
/// </summary>
public enum TokenPanelState { Hidden, ShowAnimation, Visible, HideAnimation }

/// <summary>A sign over the piece that has moved. It opens into a panel with what can be done there.</summary>
public abstract partial class TokenPanelPresenter : Component
{
    const float AnimationTime = 0.5f;

    public SceneObject tokenPanelTrigger = null!, tokenPanel = null!;
    public PulseAnimation triggerPulseAnimation = null!;
    public TrapPointerEvents tokenPanelTriggerEvents = null!;
    public TrapPointerEvents? tokenPanelEvents;
    /// <summary>The height of the open panel.</summary>
    public float tokenYFinalPosition = -34;
    public TokensController tokensMenuController = null!;
    public RotateTowardsCamera rotateTowardsCamera = null!;
    /// <summary>Of the panel, not of its sign.</summary>
    public TokenPanelState state;
    /// <summary>Where the offer is good, and for which piece.</summary>
    public GameHexPresenter? attachedGameHex;
    public UnitPresenter? initiator;
    public Vector3 normalScale = new(0.02f);

    /// <summary>Takes the place of the panel over the piece where fingers choose.</summary>
    public TokensPanelMobile? panelOnPhones;

    Sequence? panelTriggerSequence, panelSequence;
    /// <summary>
    /// True from HideTrigger until Withdraw; the sign is still seen then, but no longer counts as
    /// offered.
    /// </summary>
    bool isLeaving;

    protected static MovePresenter? Moves => HumanInputHandler.Instance?.movePresenter as MovePresenter;
    protected static Player? PlayerCurrent => GameController.GameManager.PlayerCurrent;

    protected override void OnFirstRun() => rotateTowardsCamera = Object.Get<RotateTowardsCamera>()!;

    protected override void OnEnabled()
    {
        tokenPanelTriggerEvents.OnClick = TriggerClicked;
        // Only the click works everywhere; opening and closing by hovering is for standalone
        // platforms.
        if (!PlatformManager.IsStandalone) return;
        if (tokenPanelEvents != null) tokenPanelEvents.OnExit = CheckClosing;
        tokenPanelTriggerEvents.OnEnter = TriggerEntered;
        tokenPanelTriggerEvents.OnExit = CheckClosing;
    }

    protected override void OnDisabled()
    {
        tokenPanelTriggerEvents.OnClick = tokenPanelTriggerEvents.OnEnter = tokenPanelTriggerEvents.OnExit = null;
        if (tokenPanelEvents != null) tokenPanelEvents.OnExit = null;
    }

    protected override void OnFrame()
    {
        if (attachedGameHex != null) Follow();
    }

    void Follow()
    {
        // If the piece is gone, the sign stays where it last stood.
        if (initiator.Alive() is { } piece) Transform.Position = piece.Transform.Position;
    }

    /// <summary>Shows the sign over a piece; whatever was going on ends first.</summary>
    protected void Offer(GameHexPresenter hex, UnitPresenter unit)
    {
        // Must come before the new piece is set: completing a sign that is leaving runs Withdraw,
        // which would otherwise clear the new hex and initiator.
        CompleteSequences();
        initiator = unit;
        Attach(hex);
        ShowTrigger();
    }

    protected void Attach(GameHexPresenter hex)
    {
        attachedGameHex = hex;
        Follow();
    }

    public bool IsOffered => attachedGameHex != null && !isLeaving && Object.ActiveSelf;

    /// <summary>The sign stands there and is not about to go.</summary>
    protected bool IsOfferedAt(GameHexPresenter hex) => attachedGameHex == hex && !isLeaving;

    void CompleteSequences()
    {
        panelSequence?.Complete();
        panelTriggerSequence?.Complete();
    }

    void ShowTrigger()
    {
        panelTriggerSequence?.Complete();
        // Starts from zero size, so that the sign is not seen at full size before it grows.
        Transform.LocalScale = default;
        Object.SetActive(true);
        panelTriggerSequence = Tweens.Sequence(this).Append(Transform.TweenScale(normalScale.X, AnimationTime).Ease(EaseKind.BounceOut)).Done(() =>
        {
            panelTriggerSequence = null;
            triggerPulseAnimation.StartPlaying();
        });
    }

    protected void HideTrigger()
    {
        triggerPulseAnimation.StopPlaying();
        // Completing runs the last step of an appearance at once, so it cannot come later and
        // start the pulse on a shrinking sign.
        panelTriggerSequence?.Complete();
        triggerPulseAnimation.StopPlaying();   // the end of the appearance starts it
        isLeaving = true;
        Tween shrinking = Transform.TweenScale(new Vector3(0, 0, normalScale.Z), AnimationTime).Ease(EaseKind.ExpoOut);
        panelTriggerSequence = Tweens.Sequence(this).Append(shrinking).Done(() =>
        {
            panelTriggerSequence = null;
            Withdraw();
        });
    }

    /// <summary>Gone at once, and ready for the next offer.</summary>
    void Withdraw()
    {
        isLeaving = false;
        ExitPanelMobile();
        Object.SetActive(false);
        // The shrinking left the width and height at 0, so the scale is restored for users that
        // activate the object without ShowTrigger.
        Transform.LocalScale = normalScale;
        (attachedGameHex, initiator) = (null, null);
    }

    public virtual void Hide() => HideTrigger();

    /// <summary>Closes the panel without an animation.</summary>
    public void ExitPanelMobile()
    {
        // Killed rather than completed, because completing an opening would run
        // OnShowTokenPanelComplete and turn on the buttons of a panel that is going.
        panelSequence?.Kill();
        panelSequence = null;
        state = TokenPanelState.Hidden;
        tokenPanel.SetActive(false);
        // A preview on the phone slip was not opened to place a token, so it is left alone.
        if (panelOnPhones is { isPreview: false }) panelOnPhones.Close();
    }

    protected void HideAtOnce()
    {
        triggerPulseAnimation.StopPlaying();
        // The kill drops the sequence with its last step, so Withdraw is called here directly.
        panelTriggerSequence?.Kill();
        panelTriggerSequence = null;
        Withdraw();
    }

    protected virtual void PreShowTokenPanel() { }

    protected virtual void OnShowTokenPanelComplete()
    {
        state = TokenPanelState.Visible;
        panelSequence = null;
    }

    protected virtual void PreHideTokenPanel() { }

    /// <summary>At the upper edge of the window the panel opens downwards.</summary>
    bool HasRoomAbove => Camera.Main is not { } camera
        || camera.WorldToScreen(tokenPanelTrigger.Transform.Parent!.Position).Y * SignScale.UnitsPerPixel + tokenYFinalPosition + PanelHeight / 2
            <= SignScale.ReferenceHeight;

    void OpenPanel()
    {
        PreShowTokenPanel();
        // If a closing still runs, this carries it through to ExitPanelMobile, which hides the
        // panel and sets Hidden. State and activity are therefore set afterwards.
        panelSequence?.Complete();
        state = TokenPanelState.ShowAnimation;
        Transform panel = tokenPanel.Transform;
        panel.LocalScale = default;
        tokenPanel.SetActive(true);
        panelSequence = Tweens.Sequence(this).Append(panel.TweenScale(1, AnimationTime).Ease(EaseKind.BounceOut));
        if (PlatformManager.IsStandalone)
        {
            // The panel comes out of the sign: it starts there and moves to its final height while
            // it grows. The room above is judged once, at this moment.
            panel.Position = tokenPanelTrigger.Transform.Position;
            panelSequence.Join(panel.TweenLocalPositionY(HasRoomAbove ? tokenYFinalPosition : BelowTrigger, AnimationTime).Ease(EaseKind.BounceOut));
        }
        else panel.LocalPosition = panel.LocalPosition with { Y = tokenYFinalPosition };
        panelSequence.Done(OnShowTokenPanelComplete);
    }

    void ClosePanel()
    {
        PreHideTokenPanel();
        panelSequence?.Complete();
        // Set after Complete, since the end of an opening would set Visible.
        state = TokenPanelState.HideAnimation;
        Transform panel = tokenPanel.Transform;
        panelSequence = Tweens.Sequence(this)
            .Append(panel.TweenScale(new Vector3(0, 0, 1), AnimationTime).Ease(EaseKind.ExpoOut))
            .Join(panel.TweenLocalPositionY(tokenPanelTrigger.Transform.LocalPosition.Y, AnimationTime).Ease(EaseKind.BounceOut))
            .Done(ExitPanelMobile);
    }

    void TriggerEntered()
    {
        // A panel that is closing opens again when the pointer returns; an open or opening one is
        // left as it is.
        if (state is TokenPanelState.Hidden or TokenPanelState.HideAnimation) OpenPanel();
    }

    void TriggerClicked()
    {
        if (PlatformManager.IsMobile)
        {
            TapTrigger();
            return;
        }
        if (state is TokenPanelState.ShowAnimation or TokenPanelState.Visible) return;
        // With no initiator, any selected unit counts as another one.
        bool anotherMoves = Moves?.GetSelectedUnit() is { } selected && selected != initiator?.UnitLogic;
        // While a move is under way, a click on the sign of another piece does not open its panel.
        // If unit A is selected and the sign belongs to B, nothing happens; the sign of A opens.
        if (Moves?.HaveAction() == true && (initiator == null || anotherMoves)) return;
        OpenPanel();
    }

    /// <summary>A token was chosen on the slip.</summary>
    protected virtual void Choose(int id) { }

    /// <summary>Without a pointer that can leave it, the panel closes with a second tap.</summary>
    void TapTrigger()
    {
        if (panelOnPhones != null)
        {
            // A closed slip panel, or one that is only a preview, is opened for placing, and the
            // chosen id comes back through Choose.
            if (panelOnPhones is { IsOpen: true, isPreview: false }) panelOnPhones.Close();
            else panelOnPhones.OpenToPlace(Choose);
            return;
        }
        if (tokenPanel.ActiveSelf)
        {
            ExitPanelMobile();
            return;
        }
        OpenPanel();
    }

    void CheckClosing() => StartRoutine(CloseUnlessPointed());

    IEnumerator CloseUnlessPointed()
    {
        // Leaving the sign may mean entering the panel in the same frame, so the check waits until
        // the frame's events are through.
        yield return Wait.EndOfFrame;
        // The panel may have been closed while this waited.
        if (state is TokenPanelState.Hidden or TokenPanelState.HideAnimation) yield break;
        // Without panel events it closes at once; with them, both sign and panel must allow it and
        // the panel must be active.
        if (tokenPanelEvents == null || tokenPanelEvents.CanClose && tokenPanelTriggerEvents.CanClose && tokenPanel.ActiveSelf) ClosePanel();
    }
}
