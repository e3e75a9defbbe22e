namespace Velmor.UI;

/// <summary>
/// The mat has three heights on the desktop: with headings while one chooses on it, lower while an action runs, and gone
/// while others act; then a button brings it up for a look. The slips stand on its upper edge.
/// </summary>
public sealed class MatStage : Component
{
    const float MoveTime = 0.25f, StripHeight = 34;

    MatPlayerPresenter mat = null!;
    MatColumns columns = null!;

    /// <summary>Brings the mat up while others act.</summary>
    internal Button Handle = null!;
    /// <summary>Catches the pointer between the sections while one only looks.</summary>
    internal Image Ground = null!;

    /// <summary>From 0, below the window, to 1.</summary>
    public float Presence { get; private set; } = 1;

    /// <summary>Others act, or nobody.</summary>
    public bool IsAway { get; private set; }

    public bool IsLow => columns.Tallness < 0.5f;
    bool IsLookedAt => IsAway && Ground.Enabled;
    static bool IsWatched => GameController.GameManager is { SpectatorMode: true, GameFinished: false };

    protected override void OnCreated()
    {
        (mat, columns) = (Object.Get<MatPlayerPresenter>()!, Object.Get<MatColumns>()!);
        Object.Get<NamedAnimations>()!
            .Add("PlayerMatExpand", () => Tweens.To(() => columns.Tallness, Stretch, 1, MoveTime, this).Ease(EaseKind.CubicInOut))
            .Add("PlayerMatShrink", () => Tweens.To(() => columns.Tallness, Stretch, 0, MoveTime, this).Ease(EaseKind.CubicInOut));
        Leave();
        Show(0);
        GameController.AfterEndTurnAIAndPlayer += Refresh;
        GameController.OnGameLoaded += Refresh;
    }

    protected override void OnDestroyed()
    {
        GameController.AfterEndTurnAIAndPlayer -= Refresh;
        GameController.OnGameLoaded -= Refresh;
    }

    /// <summary>Another player's turn has begun, or another match.</summary>
    void Refresh()
    {
        GameManager match = GameController.GameManager;
        if (match.EndGamePerformed || match.SpectatorMode || match.PlayerCurrent is not { IsHuman: true } player || !match.IsMyTurn())
        {
            if (!IsWatched || !IsLookedAt) Leave();
            return;
        }
        IsAway = Ground.Enabled = false;
        Handle.Object.SetActive(false);
        GameController hub = GameController.Instance;
        hub.endTurnCorner.SetActive(true);
        if (player.ActionInProgress || player.downActionFinished) hub.MinimizePlayerMat();
        else hub.MaximizePlayerMat();
        MoveTo(1);
    }

    void Leave()
    {
        IsAway = true;
        Ground.Enabled = false;
        GameController.Instance.endTurnCorner.SetActive(false);
        Handle.Object.SetActive(GameController.GameManager is { } match && !match.SpectatorMode && match.GetPlayersWithoutAICount() > 0);
        GameController.Instance.playerStats.ShowAs(PlateForm.Strip);
        MoveTo(0);
    }

    internal void Look()
    {
        Ground.Enabled = true;
        Handle.Object.SetActive(false);
        columns.Stretch(1);
        mat.ShowActionLabels(true);
        GameController.Instance.playerStats.ShowAs(PlateForm.Full);
        MoveTo(1);
    }

    internal void OnPointerLeft()
    {
        if (IsLookedAt && !IsWatched) Leave();
    }

    /// <summary>Whoever only watches compares the mats of all players, so theirs stays until he folds it.</summary>
    internal void Watch(bool isShownAlready)
    {
        if (isShownAlready && IsLookedAt) Leave();
        else Look();
    }

    void MoveTo(float presence)
    {
        Tweens.Kill(mat);
        Tweens.To(() => Presence, Show, presence, MoveTime, mat).Ease(EaseKind.CubicInOut).Unscaled();
    }

    void Stretch(float tallness)
    {
        columns.Stretch(tallness);
        CarryOthers();
    }

    void Show(float presence)
    {
        Presence = presence;
        Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = MatMeasures.Edge - (MatMeasures.Now.High + 2 * MatMeasures.Edge) * (1 - presence) };
        CarryOthers();
    }

    /// <summary>A section has come or gone.</summary>
    public void Arrange()
    {
        CarryOthers();
        ActionLogPresenter.Instance?.FitOverMat();
    }

    /// <summary>The slips stand on the mat, and the corner for ending the turn on the factory card.</summary>
    void CarryOthers()
    {
        MatMeasures measures = MatMeasures.Now;
        GameController hub = GameController.Instance;
        float top = MatMeasures.Edge + Math.Max(StripHeight, float.Lerp(measures.Low, measures.High, columns.Tallness) * Presence);
        hub.slips.Rect.OffsetMin = hub.slips.Rect.OffsetMin with { Y = top };
        hub.changeFactionPanel?.StandOn(top);
        RectTransform corner = hub.endTurnCorner.Rect;
        bool isRaised = mat.matSection.Count > MatPlayer.FactorySection;
        // It stays where it is while the mat gets lower: nobody wants to look for that button.
        float highTop = MatMeasures.Edge + Math.Max(StripHeight, measures.High * Presence);
        corner.AnchoredPosition = corner.AnchoredPosition with { Y = isRaised ? highTop + measures.Gap : MatMeasures.Edge };
        hub.endTurnCorner.Get<Canvas>()!.Order = isRaised ? CanvasOrder.Pages - 1 : CanvasOrder.Hud;   // an open page lies over it there
    }
}
