namespace Velmor.UI;

/// <summary>
/// Shows the steps of a lesson, in both presentations: the sheet, the light on what matters, arrows on the board. Whatever a
/// step does not ask for is out of the pointer's reach, except the way to the menu.
/// </summary>
public sealed partial class LessonStage : Component
{
    /// <summary>A control that does not come must not leave the player with nothing to press.</summary>
    const float LongestWaitForControl = 4;

    readonly List<TutorialArrowBoard> arrowBoard = [];
    LessonStep? step;
    Vector2[] toBeSeen = [];
    bool saidNext;
    double controlSeen, shownSince;

    public LessonSheet Sheet { get; private set; } = null!;
    public LessonSpotlight Spotlight { get; private set; } = null!;

    /// <summary>The step that is shown; none while others play.</summary>
    public LessonStep? Step => step;

    static GameController Hub => GameController.Instance;

    /// <summary>Shows a step until it is done.</summary>
    public IEnumerator Play(LessonStep step)
    {
        if (step.Id != Analytics.StepIDs.none) AddCard(step);
        Show(step);
        yield return Wait.Until(() => !IsLookingBack && (saidNext || step.Until?.Invoke() == true));
    }

    void Show(LessonStep step)
    {
        if (step.Id == Analytics.StepIDs.none)
        {
            Hide();
            return;
        }
        this.step = step;
        (saidNext, controlSeen, shownSince) = (false, Clock.RealTime, Clock.RealTime);
        Sheet.Show($"Lessons/{step.Id}", step.OffersNext ? OnNext : null);
        ShowCardNumber();
        endMission.Object.SetActive(step.EndsLesson);
        if (step.EndsLesson) Spotlight.Show([() => endMission.Object, .. step.Controls], darkens: false);
        else if (step.Controls.Length > 0) Spotlight.Show(step.Controls, darkens: !step.IsOnBoard && !step.LetsMove, step.Arrow);
        else Spotlight.Hide();
        ShowPlaces(step);
        Ui.Filter = Lets;
        BoardGate.Set(step.Lets, step.Lets);
        StandClear();
    }

    void OnEndMissionClicked()
    {
        if (Sheet.IsNew) return;
        WorldSFXManager.PlaySound(SoundEnum.EndOfTurnButtonClick, AudioSourceType.Buttons);
        saidNext = true;
    }

    /// <summary>Nothing is said; only the menu can be opened.</summary>
    public void Hide()
    {
        step = null;
        Sheet.Hide();
        Spotlight.Hide();
        endMission.Object.SetActive(false);
        HideArrows();
        plan.Show();
        MapDarkness.Instance?.Release(this);
        BoardGate.Set(static _ => false, static _ => false);
    }

    /// <summary>The lesson is over, or left: everything can be used again.</summary>
    public void Close()
    {
        Hide();
        BoardGate.Open();
        Ui.Filter = null;
        ShowWhatIsInReach();
    }

    /// <summary>Where goods are paid, a hex may be empty before the step is done.</summary>
    public static bool IsStillOffered(GameHex hex) => HexChoice.Open is not { } choice || choice.Hexes.Contains(Hub.GetGameHexPresenter(hex));

    void ShowPlaces(LessonStep step)
    {
        HideArrows();
        plan.Show(step.Plan);
        toBeSeen = [];
        if (!step.IsOnBoard)
        {
            MapDarkness.Instance.Release(this);
            return;
        }
        UnitPresenter[] pieces = [.. step.Pieces.Select(GameController.GetUnitPresenter).OfType<UnitPresenter>()];
        GameHexPresenter[] lit = [.. HexesOf(step)];
        if (lit.Length > 0) MapDarkness.Instance.Hold(this, lit);
        foreach (GameHex place in step.Places) NextArrow().SetPosition(place, step.OnlyExplains ? null : IsStillOffered);
        // Several pieces on one hex need one arrow only, and none where it is shown to what places they go.
        if (step.Places.Length == 0)
            foreach (UnitPresenter piece in pieces.DistinctBy(piece => piece.UnitLogic!.position)) NextArrow().SetPosition(piece);
        toBeSeen = PlacesOf(step);
    }

    static Vector2[] PlacesOf(LessonStep step) => [.. HexesOf(step).Select(hex => hex.GetWorldPosition())];

    static IEnumerable<GameHexPresenter> HexesOf(LessonStep step) =>
        step.Places.Concat(step.Pieces.Select(piece => piece.position).OfType<GameHex>())
            .Concat(step.Plan.SelectMany(way => (GameHex[])[way.From, way.To]))
            .Distinct().Select(Hub.GetGameHexPresenter);

    /// <summary>It moves up when a factory card takes its place.</summary>
    void CoverEndTurnButton()
    {
        if (Spotlight.PlaceOf(Hub.endTurnButton.Object) is { Width: > 0 } place) endMission.Place(default, place.Size, place.Center);
    }

    /// <summary>
    /// Once for each step, after other flights: where the player looks then is no business of ours. Whoever was led far away to
    /// see much at once is led back.
    /// </summary>
    void BringIntoView()
    {
        const float FartherIsFine = 0.15f;
        if (toBeSeen.Length == 0 || AnimateCamera.Instance is not { camAnim: false } || !ShowEnemyMoves.Instance.AllAnimationsFinished()) return;
        Vector3 now = CameraControler.Instance.Serialize(), best = CameraAim.At(toBeSeen, ShowEnemyMoves.Instance.zoomBaseHeight);
        bool wasLedFarAway = now.Y > best.Y + FartherIsFine && AnimateCamera.Instance.IsWhereItFlew;
        if (wasLedFarAway || !CameraAim.AreInView(toBeSeen, now)) ShowEnemyMoves.Instance.Fly(best);
        toBeSeen = [];
    }

    TutorialArrowBoard NextArrow()
    {
        if (arrowBoard.Find(arrow => !arrow.Object.ActiveSelf) is not { } free)
        {
            arrowBoard.Add(free = TutorialArrow.Make<TutorialArrowBoard>(arrows, "ArrowBoard"));
            free.Sheet = Sheet;
        }
        free.Show();
        return free;
    }

    void HideArrows()
    {
        foreach (TutorialArrowBoard arrow in arrowBoard) arrow.Hide();
    }

    protected override void OnLateFrame()
    {
        ShowWhatIsInReach();
        if (step == null) return;
        AnswerClickOnNothing();
        EndByKey();
        StandClear();
        BringIntoView();
        if (step.EndsLesson) CoverEndTurnButton();
    }

    /// <summary>The sheet must not lie on what it speaks of.</summary>
    void StandClear()
    {
        if (Spotlight.Places.Count > 0) controlSeen = Clock.RealTime;
        LessonSheetPlace best = step!.Sheet;
        for (LessonSheetPlace place = 0; place <= LessonSheetPlace.Foot; place++)
            if (CoveredAt(place) < CoveredAt(best)) best = place;
        Sheet.Stand(best);
    }

    /// <summary>How much of what is pointed at would lie under the sheet.</summary>
    float CoveredAt(LessonSheetPlace place)
    {
        float covered = 0;
        foreach (Area pointedAt in Spotlight.Places)
            if (pointedAt.Cut(Sheet.AreaAt(place)) is { Width: > 0, Height: > 0 } both) covered += both.Width * both.Height;
        return covered;
    }

    protected override void OnCreated()
    {
        Hub.covered = () => Sheet.Covered;
        (onSlips, endOfTurn) = (Hub.slips.Add<UiGroup>(), Hub.endTurnCorner.Add<UiGroup>());
        if (PlatformManager.IsStandalone) CanvasHider.Instance.RegisterCanvas(Object.Get<Canvas>()!);
    }

    protected override void OnDestroyed() => Close();
}
