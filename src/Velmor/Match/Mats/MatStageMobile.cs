namespace Velmor.UI;

/// <summary>
/// Phones: the mat leaves while an action runs and while others act, so that the board gets the room. A button at the left
/// brings it back for a look, until the next touch. The bar moves the holder; the mat in it makes up for the window's width.
/// </summary>
public sealed class MatStageMobile : Component
{
    const float CornerLeast = 112, CornerMost = 153, SectionLeast = 139, SectionMost = 164;
    /// <summary>Where the bar puts the holder while something is chosen on the enlarged mat, and while one only looks.</summary>
    const float ExpandedAt = -400, PeekedAt = -285.24f, Enlarged = 1.25f, BesideHandle = 59, OrderHeight = 38;
    const float Below = -200, MoveTime = 0.25f, Tucked = 7;

    Button handle = null!;
    bool isAway = true, endedLook;

    /// <summary>It was brought back by its button.</summary>
    internal bool IsLooking { get; private set; }

    static GameController Hub => GameController.Instance;
    static BottomBar.BottomBarState Bar => BottomBar.Instance.State;

    /// <returns>where the mat belongs</returns>
    internal static SceneObject MakeHolder(SceneObject parent)
    {
        var stage = Skin.Group(parent, "MatStage").Add<MatStageMobile>();
        SceneObject bar = Skin.Group(stage.Object, "Bar");
        parent.Scene.First<BottomBar>()!.playerMat = bar;
        (bar.Rect.AnchorMin, bar.Rect.AnchorMax, bar.Rect.Pivot) = (default, default, default);
        (bar.Rect.SizeDelta, bar.Rect.AnchoredPosition) = (new(0, MatMeasures.Now.High), new(MatMeasures.Edge, MatMeasures.Edge));
        stage.handle = Skin.IconButton(stage.Object, "YourMat", "Mat").Place(default, new(46), new(MatMeasures.Edge + 23, MatMeasures.Edge + 23));
        stage.handle.Click.Bind(stage.OnHandleClicked);
        return bar;
    }

    RectTransform Mat => Hub.matPlayer.Rect;

    protected override void OnCreated()
    {
        BottomBar.Instance.StateChanged += Move;
        GameController.AfterEndTurnAIAndPlayer += Refresh;
        GameController.OnGameLoaded += Refresh;
        (Mat.AnchorMin, Mat.AnchorMax, Mat.Pivot) = (default, default, default);
    }

    protected override void OnDestroyed()
    {
        GameController.AfterEndTurnAIAndPlayer -= Refresh;
        GameController.OnGameLoaded -= Refresh;
    }

    protected override void OnRectChanged() => Move(0);

    /// <summary>Another player's turn has begun, or another match.</summary>
    void Refresh()
    {
        GameManager match = GameController.GameManager;
        isAway = match.GameFinished || match.SpectatorMode || match.PlayerCurrent is not { IsHuman: true } || !match.IsMyTurn();
        IsLooking = false;
        bool isAsked = HumanInputHandler.Instance.GetSelectedPresenter() != null || Hub.encounterCardPresenter.IsBeingChosen;
        if (Bar != BottomBar.BottomBarState.Visible && !isAsked) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Visible, MoveTime);
        else Move(MoveTime);
    }

    /// <summary>A section has come or gone.</summary>
    public void Arrange() => Move(0);

    void Move(float duration)
    {
        bool isLarge = Bar is BottomBar.BottomBarState.Expanded or BottomBar.BottomBarState.Peeked, isShown = isLarge || !isAway || IsLooking;
        float window = Rect.Width, edge = MatMeasures.Edge, gap = MatMeasures.Now.Gap;
        int sections = Hub.matPlayer.matSection.Count;
        float corner = Math.Clamp(window - 2 * edge - sections * (gap + SectionLeast), CornerLeast, CornerMost);
        float left = Bar == BottomBar.BottomBarState.Peeked || IsLooking ? BesideHandle : edge;
        float roomBesideCorner = window - left - edge - corner - gap;
        float width = isLarge ? (window - left - edge) / Enlarged : Math.Min(roomBesideCorner, sections * SectionMost + (sections - 1) * gap);
        Mat.SizeDelta = new(width, MatMeasures.Now.High);
        Mat.Object.Get<MatColumns>()!.Arrange();
        float x = Bar switch
        {
            BottomBar.BottomBarState.Expanded => (left - ExpandedAt) / Enlarged,
            BottomBar.BottomBarState.Peeked => (left - PeekedAt) / Enlarged,
            _ => left - edge,
        };
        Tweens.Kill(Mat);
        Mat.TweenAnchoredPosition(new(x, isShown ? 0 : Below), duration).Ease(EaseKind.CubicInOut);
        bool isOnScreen = isShown && Bar != BottomBar.BottomBarState.Hidden;
        bool canBeLookedAt = !isOnScreen || IsLooking || Bar == BottomBar.BottomBarState.Peeked;
        handle.Object.SetActive(canBeLookedAt && GameController.GameManager.GetPlayersWithoutAICount() > 0);
        PlaceCorner(corner, duration);
        LiftButtons(Bar == BottomBar.BottomBarState.Expanded ? MatMeasures.Now.High * (Enlarged - 1) : 0);
        float high = MatMeasures.Now.High * (isLarge ? Enlarged : 1);
        CarrySlips(isOnScreen ? high : Tucked);
        Hub.changeFactionPanel?.StandOn(isOnScreen ? MatMeasures.Edge + high : ChangeFactionPanel.Foot);
    }

    /// <summary>The buttons at the left keep off the enlarged mat.</summary>
    static void LiftButtons(float by)
    {
        ObjectivesPreview? objectives = TopMenuPanelsManager.Instance.topMenuObjectivesPresenter.objectivesPreview;
        foreach (Component? buttons in (Component?[])[ActionLogVisibilityMobile.Instance, objectives, Scenes.FindFirst<TokensPreview>()])
            if (buttons != null) buttons.Rect.OffsetMin = new(0, by);
    }

    /// <summary>The button that ends the turn, and above it the players. Both make room for the slip of a running action.</summary>
    void PlaceCorner(float width, float duration)
    {
        RectTransform corner = Hub.endTurnCorner.Rect, order = Hub.playersFactions.Rect;
        bool isShown = Bar == BottomBar.BottomBarState.Visible;
        corner.SizeDelta = corner.SizeDelta with { X = width };
        order.SizeDelta = new(width, OrderHeight);
        order.AnchoredPosition = order.AnchoredPosition with { X = -MatMeasures.Edge - width / 2 };
        float foot = MatMeasures.Edge + OrderHeight / 2 + (isAway ? 0 : corner.SizeDelta.Y + MatMeasures.Now.Gap);
        Tweens.Kill(corner);
        Tweens.Kill(order);
        corner.TweenAnchoredY(isShown && !isAway ? MatMeasures.Edge : Below, duration).Ease(EaseKind.CubicInOut);
        order.TweenAnchoredY(isShown ? foot : Below, duration).Ease(EaseKind.CubicInOut);
    }

    /// <summary>For another mat that is shown in the place of this one.</summary>
    internal void PlaceLikeOwn(RectTransform other)
    {
        const int MostSections = MatPlayer.FactorySection + 1;
        (other.AnchorMin, other.AnchorMax, other.Pivot) = (default, default, default);
        other.SizeDelta = new(Math.Min(Rect.Width - CornerMost, MostSections * SectionMost) - 3 * MatMeasures.Edge, MatMeasures.Now.High);
        other.AnchoredPosition = new(MatMeasures.Edge);
    }

    static void CarrySlips(float high) => Hub.slips.Rect.OffsetMin = Hub.slips.Rect.OffsetMin with { Y = MatMeasures.Edge + high };

    void OnHandleClicked()
    {
        if (endedLook) return;   // with the press of this very touch
        IsLooking = true;
        Hub.encounterCardPresenter.Minimize();   // the mat would come up behind it
        if (Bar == BottomBar.BottomBarState.Hidden) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Peeked, MoveTime);
        else Move(MoveTime);
    }

    /// <summary>A spectator goes from mat to mat while he looks.</summary>
    static bool IsOtherChosen => Hub.changeFactionPanel?.IsAt(Input.Pointer) == true;

    protected override void OnLateFrame()
    {
        if (!Input.ButtonDown(0)) return;
        endedLook = IsLooking && !IsOtherChosen;
        if (!endedLook) return;
        IsLooking = false;
        if (Bar == BottomBar.BottomBarState.Peeked) BottomBar.Instance.RestorePreviousState();
        else Move(MoveTime);
    }
}
