namespace Velmor.UI;

/// <summary>
/// Shows the steps of a lesson, in both presentations: the sheet, the light on what matters, arrows on the board. Whatever a
/// step does not ask for is out of the pointer's reach, except the way to the menu.
/// </summary>
public sealed partial class LessonStage : Component
{
    /// <summary>A control that does not come must not leave the player with nothing to press.</summary>
    const float LongestWaitForControl = 4;

    static LessonStage? instance;

    readonly List<TutorialArrowBoard> arrowBoard = [];
    LessonStep? step;
    bool saidNext;
    double controlSeen;

    public LessonSheet Sheet { get; private set; } = null!;
    public LessonSpotlight Spotlight { get; private set; } = null!;

    /// <summary>The step that is shown; none while others play.</summary>
    public LessonStep? Step => step;

    /// <summary>The share of the window that the sheet takes at the upper edge.</summary>
    internal static float CoveredTop => instance.Alive()?.Sheet.CoveredTop ?? 0;

    static GameController Hub => GameController.Instance;

    /// <summary>Shows a step until it is done.</summary>
    public IEnumerator Play(LessonStep step)
    {
        Show(step);
        yield return Wait.Until(() => saidNext || step.Until?.Invoke() == true);
    }

    public void Show(LessonStep step)
    {
        this.step = step;
        (saidNext, controlSeen) = (false, Clock.RealTime);
        Sheet.Show(step.Id, step.OnlyExplains ? () => saidNext = true : null);
        endMission.Object.SetActive(step.EndsLesson);
        if (step.EndsLesson) Spotlight.Show([() => endMission.Object], darkens: false);
        else if (step.Controls.Length > 0) Spotlight.Show(step.Controls, darkens: !step.IsOnBoard, MenuButton);
        else Spotlight.Hide();
        ShowPlaces(step);
        Ui.Filter = Lets;
        (BoardGate.Hexes, BoardGate.Pieces) = (step.Lets, step.Lets);
        StandClear();
    }

    void OnEndMissionClicked()
    {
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
        MapDarkness.Instance?.Release(this);
        (BoardGate.Hexes, BoardGate.Pieces) = (static _ => false, static _ => false);
    }

    /// <summary>The lesson is over, or left: everything can be used again.</summary>
    public void Close()
    {
        Hide();
        BoardGate.Open();
        Ui.Filter = null;
    }

    /// <summary>Where goods are paid, a hex may be empty before the step is done.</summary>
    public static bool IsStillOffered(GameHex hex) => HexChoice.Open is not { } choice || choice.Hexes.Contains(Hub.GetGameHexPresenter(hex));

    void ShowPlaces(LessonStep step)
    {
        HideArrows();
        if (!step.IsOnBoard)
        {
            MapDarkness.Instance.Release(this);
            return;
        }
        UnitPresenter[] pieces = [.. step.Pieces.Select(GameController.GetUnitPresenter).OfType<UnitPresenter>()];
        GameHexPresenter[] lit = [.. step.Places.Concat(step.Pieces.Select(piece => piece.position).OfType<GameHex>()).Distinct().Select(Hub.GetGameHexPresenter)];
        if (lit.Length > 0) MapDarkness.Instance.Hold(this, lit);
        foreach (GameHex place in step.Places) NextArrow().SetPosition(place, step.OnlyExplains ? null : IsStillOffered);
        // Several pieces on one hex need one arrow only.
        foreach (UnitPresenter piece in pieces.DistinctBy(piece => piece.UnitLogic!.position)) NextArrow().SetPosition(piece);
        Vector2[] places = [.. lit.Select(hex => hex.GetWorldPosition())];
        if (places.Length > 0 && !CameraAim.AreInView(places, CameraControler.Instance.Serialize())) ShowEnemyMoves.Instance.LookAt(places, ShowEnemyMoves.Instance.zoomBaseHeight);
    }

    TutorialArrowBoard NextArrow()
    {
        if (arrowBoard.Find(arrow => !arrow.Object.ActiveSelf) is not { } free) arrowBoard.Add(free = TutorialArrow.Make<TutorialArrowBoard>(arrows, "ArrowBoard"));
        free.Show();
        return free;
    }

    void HideArrows()
    {
        foreach (TutorialArrowBoard arrow in arrowBoard) arrow.Hide();
    }

    protected override void OnLateFrame()
    {
        if (step != null) StandClear();
    }

    /// <summary>The sheet must not lie on what it speaks of.</summary>
    void StandClear()
    {
        if (Spotlight.Places.Count > 0) controlSeen = Clock.RealTime;
        bool isInTheWay = false;
        foreach (Area place in Spotlight.Places) isInTheWay |= place.Cut(Sheet.UsualPlace) is { Width: > 0, Height: > 0 };
        Sheet.Stand(atFoot: isInTheWay);
    }

    protected override void OnCreated() => instance = this;
    protected override void OnDestroyed() => Close();
}
