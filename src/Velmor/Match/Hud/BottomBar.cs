namespace Velmor.UI;

/// <summary>The bar with the player mat at the bottom of the screen. Each state places its parts anew.</summary>
public sealed class BottomBar : SingletonMono<BottomBar>
{
    public enum BottomBarState { Hidden, HiddenForHelp, Visible, Expanded, Peeked }

    const float Below = -200, StepTime = 0.25f;

    /// <summary>The parts that exist in this presentation.</summary>
    public SceneObject? playerMat, rightPanel, bigButtons, background, objectivesPreview, matPreviewButton;
    /// <summary>Desktop: an animation for each state.</summary>
    public NamedAnimations? animations;

    readonly Dictionary<SceneObject, Vector2> starts = [];
    BottomBarState currentState, previousState;
    public BottomBarState State => currentState;
    /// <summary>The parts begin to move. Tells how long it takes.</summary>
    public event Action<float>? StateChanged;

    bool restore;

    protected override void OnCreated()
    {
        if (PlatformManager.IsStandalone) return;
        foreach (SceneObject? part in (SceneObject?[])[playerMat, rightPanel, bigButtons, background, objectivesPreview, matPreviewButton])
            if (part != null) starts[part] = part.Rect.AnchoredPosition;
        AnimateToState(BottomBarState.Hidden, 0);
    }

    protected override void OnEnabled() => ActionManager.DisableActionInput += OnActionFinished;
    protected override void OnDisabled() => ActionManager.DisableActionInput -= OnActionFinished;

    /// <summary>While help is shown, only <see cref="RestorePreviousState"/> moves the bar.</summary>
    public void AnimateToState(BottomBarState newState, float duration)
    {
        if (currentState == BottomBarState.HiddenForHelp && !restore) return;
        restore = false;
        if (PlatformManager.IsStandalone)
        {
            animations?.Trigger(newState.ToString());
            return;
        }
        (previousState, currentState) = (currentState, newState);
        bool away = newState is BottomBarState.Hidden or BottomBarState.Expanded or BottomBarState.Peeked;
        Move(playerMat, duration, newState switch
        {
            BottomBarState.Expanded => (-400, null),
            BottomBarState.Peeked => (-285.24f, null),
            BottomBarState.Visible => (null, null),
            _ => (null, Below),
        });
        playerMat?.Transform.TweenScale(newState is BottomBarState.Expanded or BottomBarState.Peeked ? 1.25f : 1, duration).Ease(EaseKind.CubicInOut);
        foreach (SceneObject? part in (SceneObject?[])[rightPanel, bigButtons, objectivesPreview]) Move(part, duration, (null, away ? Below : null));
        Move(background, duration, newState switch
        {
            BottomBarState.Visible => (null, null),
            BottomBarState.Expanded => (-1000, null),
            _ => (null, Below),
        });
        Move(matPreviewButton, duration, (null, newState is BottomBarState.Visible or BottomBarState.Expanded ? Below : null));
        StateChanged?.Invoke(duration);
    }

    /// <summary>A coordinate that is left out is the one from the start.</summary>
    void Move(SceneObject? part, float duration, (float? X, float? Y) to)
    {
        if (part == null) return;
        Vector2 start = starts[part];
        part.Rect.TweenAnchoredPosition(new(to.X ?? start.X, to.Y ?? start.Y), duration).Ease(EaseKind.CubicInOut);
    }

    public void RestorePreviousState()
    {
        restore = true;
        AnimateToState(previousState, StepTime);
    }

    /// <summary>A card that came in the midst of the action still needs the room.</summary>
    public void OnActionFinished()
    {
        if (!GameController.Instance.CardIsBeingChosen) AnimateToState(BottomBarState.Visible, StepTime);
    }
}
