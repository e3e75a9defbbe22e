/*
 * Plays the closing turn: count the points, move two workers, and build a monument that ends the
 * game. CountThePoints comes first, so that the player sees the score before the turn; the phone
 * overrides it with pages of the top menu. The two workers are found by where they stand at the
 * start, which ties the lesson to its prepared board.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>The last turn of a game, which turns a defeat into a victory.</summary>
class LastTurnLesson : Lesson
{
    public override IEnumerable<LessonStep> Steps()
    {
        GameHex factory = Match.gameBoard.factory, tunnel = Hex(2, 3), forest = Hex(4, 1);
        List<Worker> workers = Person.matPlayer.workers;
        // First throws if no worker stands on the hex. The units are kept, not their places,
        // because both move later.
        Unit miner = workers.First(worker => worker.position == Hex(4, 4)), builder = workers.First(worker => worker.position == forest);
        foreach (LessonStep step in CountThePoints()) yield return step;
        // The plan names the present places as starting points, so it has to be made before the
        // moves.
        yield return Explain(tut11_06_score_comparition) with { Plan = [(miner.position!, factory), (forest, tunnel)] };
        yield return Choose(tut11_07_move_select, TopActionType.MoveGain);
        yield return TakeUp(tut11_08_move_worker_factory, miner);
        yield return MoveTo(tut11_08_move_worker_factory, miner, factory);
        yield return TakeUp(tut11_09_move_worker_tunnel, builder);
        yield return MoveTo(tut11_09_move_worker_tunnel, builder, tunnel);
        yield return Choose(tut11_10_build_select, DownActionType.Build);
        // Payment comes from the forest the builder has left; the monument goes to the tunnel the
        // builder has reached.
        yield return Click(tut11_11_build_pay, () => Asking is BuildPresenter, forest);
        yield return Press(tut11_12_build_select_structure, StructureOf(BuildingType.Monument), () => Asking?.OfferedHexes != null);
        // The last step of the turn waits for the end of the game, not for the building.
        yield return Click(tut11_13_build_structure, () => Match.GameFinished, tunnel);
        yield return End(tut11_14_ending);
    }

    protected virtual IEnumerable<LessonStep> CountThePoints()
    {
        yield return PointOut(tut11_00_introduction, PlateOf(0), PlateOf(1)) with { Arrow = LessonArrow.None };
        yield return Press(tut11_01_click_structure_toggle, Tab(PlayerTab.StructureBonus), IsOpen(PlayerTab.StructureBonus));
        yield return PointOut(tut11_02_structure_bonus, PageOf(PlayerTab.StructureBonus)) with { Places = [Hex(5, 3), Hex(3, 2)] };
        // Closes the structure page, so the player opens the score from a clear board.
        Hub.SwitchTabsOff();
        yield return Press(tut11_03_click_score_toggle, Tab(PlayerTab.Score), IsOpen(PlayerTab.Score));
        yield return PointOut(tut11_04_dezevez_score, ScoreOf(Faction.Dezevez)) with { Arrow = LessonArrow.None, Sheet = LessonSheetPlace.Left };
        yield return PointOut(tut11_05_rovuzu_score, ScoreOf(Faction.Rovuzu)) with { Arrow = LessonArrow.None, Sheet = LessonSheetPlace.Left };
        Hub.SwitchTabsOff();
    }

    /// <summary>It shows the stars of a player.</summary>
    static Func<SceneObject?> PlateOf(int position) => () => Hub.playersFactions.logos[position].Object.Parent;

    /// <summary>
    /// Serves both versions of the lesson: the page is chosen by platform at each call, and a page
    /// that is missing gives null instead of an error.
    /// </summary>
    protected static Func<SceneObject?> ScoreOf(Faction faction) => () =>
    {
        SceneObject? page = PlatformManager.IsMobile ? TopMenuGuide.PageOf(TopMenuTab.Score) : PageOf(PlayerTab.Score)();
        return page?.Find($"Score/Entries/{faction}");
    };
}
