using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>
/// One lesson, written as its steps from the first to the last. A step is made when the one before is done, so it sees the
/// match as it stands then.
/// </summary>
public abstract class Lesson
{
    public abstract IEnumerable<LessonStep> Steps();

    protected static GameController Hub => GameController.Instance;
    protected static GameManager Match => GameController.GameManager;
    protected static Player Person => Match.players.First(player => player.IsHuman);
    protected static GameHex Hex(int x, int y) => Match.gameBoard.hexMap[x, y];

    /// <summary>Explains, and offers to go on.</summary>
    /// <param name="places">what it speaks of stays bright</param>
    protected static LessonStep Explain(StepIDs id, params GameHex[] places) => new(id) { Places = places };

    /// <summary>Explains something on the screen.</summary>
    protected static LessonStep PointOut(StepIDs id, params Func<SceneObject?>[] shown) => new(id) { Controls = shown };

    protected static LessonStep Press(StepIDs id, Func<SceneObject?> control, Func<bool> until) => new(id) { Controls = [control], Until = until };

    protected static LessonStep Click(StepIDs id, Unit piece, Func<bool> until) => new(id) { Pieces = [piece], Until = until };

    /// <param name="places">hexes that can be clicked</param>
    protected static LessonStep Click(StepIDs id, Func<bool> until, params GameHex[] places) => new(id) { Places = places, Until = until };

    /// <summary>Chooses the upper action of a section.</summary>
    protected static LessonStep Choose(StepIDs id, TopActionType action, int option = 0) =>
        Press(id, () => OptionOf(SectionWith(action).topActionPresenter, option), () => Person.topActionInProgress || Person.topActionFinished);

    protected static LessonStep Choose(StepIDs id, DownActionType action) =>
        Press(id, () => OptionOf(SectionWith(action).downActionPresenter, 0), () => Person.bottomActionInProgress || Person.downActionFinished);

    protected static MatPlayerSectionPresenter SectionWith(TopActionType action) =>
        Hub.matPlayer.matSection.Find(section => section.topActionPresenter.actionType == action)!;

    protected static MatPlayerSectionPresenter SectionWith(DownActionType action) =>
        Hub.matPlayer.matSection.Find(section => section.downActionPresenter.actionType == action)!;

    protected static SceneObject? OptionOf(PlayerActionPresenter action, int option) => action.gainActionButton.ElementAtOrDefault(option)?.Object;

    protected static SceneObject? EndTurnButton() => Hub.endTurnButton.Object;

    /// <summary>Takes a piece for a move.</summary>
    protected static LessonStep TakeUp(StepIDs id, Unit piece) => Click(id, piece, () => Match.moveManager.selectedUnit == piece);

    protected static LessonStep MoveTo(StepIDs id, Unit piece, GameHex target) => Click(id, () => piece.position == target, target);

    /// <summary>A control on the slip of the running step.</summary>
    protected static Func<SceneObject?> OnSlip(string path) => () => Asking?.Slip.Object.Find(path);

    /// <summary>What is built, to be chosen on the mat, on phones on the slip.</summary>
    protected static Func<SceneObject?> StructureOf(BuildingType type) => () =>
    {
        int section = Hub.matPlayer.matSection.FindIndex(section => section.topActionPresenter.GetAction()?.Structure?.buildingType == type);
        return PlatformManager.IsMobile ? ChoiceOnSlip(section)() : Hub.matPlayer.matSection[section].topActionPresenter.buildingButton.Object;
    };

    /// <summary>Phones: one of the four plates on the slip.</summary>
    protected static Func<SceneObject?> ChoiceOnSlip(int index) => OnSlip($"More/Choice{index}");

    protected static MovePresenter Moves => (MovePresenter)HumanInputHandler.Instance.movePresenter;
    protected static UnitPresenter PieceOf(Unit unit) => GameController.GetUnitPresenter(unit)!;

    /// <summary>Who asks the player for something at the moment.</summary>
    protected static ActionPresenter? Asking => HumanInputHandler.Instance.GetSelectedPresenter();

    protected static Func<SceneObject?> Tab(PlayerTab tab) => () => Hub.tabToggles[(int)tab].Object;
    protected static Func<SceneObject?> PageOf(PlayerTab tab) => () => Hub.panelInfo?.PageOf(tab);
    protected static Func<bool> IsOpen(PlayerTab tab) => () => Hub.tabToggles[(int)tab].IsOn;

    protected static SceneObject? OwnPlate() => Hub.playerStats.header.Object;

    /// <summary>The table with everything that the players have, and what opens on the way to it.</summary>
    protected static void ShowPlayers(bool show)
    {
        PlayerStatsPresenter stats = Hub.playerStats;
        if (stats.expandedDown != show) stats.ExpandDown();
        if (stats.expanded != show) stats.Expand();
    }

    /// <summary>One number in that table.</summary>
    /// <param name="line">the own one first</param>
    protected static Func<SceneObject?> NumberInLine(int line, string sign) =>
        () => Hub.playerStats.lines[line].numbers.First(number => number.Number.Sign == sign).Object;

    /// <summary>Nothing is said for a moment, so that what has just arrived on the board can be seen.</summary>
    protected static LessonStep LookAtIt()
    {
        const double Seconds = 1.8;
        double from = Clock.RealTime;
        return new(StepIDs.none) { Until = () => Clock.RealTime - from > Seconds };
    }

    /// <summary>The last step: the button that ends turns ends the lesson.</summary>
    protected static LessonStep End(StepIDs id) => new(id) { EndsLesson = true };

    /// <summary>The player ends the turn; then the sheet is away until the next one begins.</summary>
    protected static IEnumerable<LessonStep> EndTurn(StepIDs id)
    {
        int turn = Match.TurnCount;
        yield return Press(id, EndTurnButton, () => Match.TurnCount > turn || Match.PlayerCurrent != Person);
        yield return new(StepIDs.none)
        {
            Until = () => Match.PlayerCurrent == Person && Match.TurnCount > turn && ShowEnemyMoves.Instance.AllAnimationsFinished(),
        };
    }
}
