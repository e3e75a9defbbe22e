/*
 * Leads the player from the tabs to a finished objective. Steps is an iterator, so code between
 * two yields runs only when the next step is asked for; that is what times the calls that switch
 * the tabs off. Two workers are sent to two hexes, then the claim button is offered until
 * Person.ObjectivesDone is above 0. A derived lesson can replace the reading of the tabs, the
 * moves and the way to the objectives page.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Secret objectives and the trick of the own faction.</summary>
class ObjectivesLesson : Lesson
{
    public override IEnumerable<LessonStep> Steps()
    {
        GameHex east = Hex(6, 1), west = Hex(3, 1);
        Unit first = Person.matPlayer.workers[0], second = Person.matPlayer.workers[1];
        yield return Explain(tut10_00_introduction);
        foreach (LessonStep step in ReadTheTabs()) yield return step;
        yield return Choose(tut10_05_move_select, TopActionType.MoveGain) with { Plan = [(first.position!, east), (second.position!, west)] };
        foreach (LessonStep step in MoveWorkers(first, east, second, west)) yield return step;
        yield return OpenObjectives(tut10_07_display_objectives);
        yield return Press(tut10_08_finish_objective, ClaimButton, () => Person.ObjectivesDone > 0) with
        {
            Sheet = PlatformManager.IsMobile ? LessonSheetPlace.Middle : LessonSheetPlace.Left,
        };
        Hub.SwitchTabsOff();
        yield return End(tut10_09_ending);
    }

    protected virtual IEnumerable<LessonStep> ReadTheTabs()
    {
        yield return OpenObjectives(tut10_01_click_objectives_toggle);
        yield return PointOut(tut10_02_objectives_description, PageOf(PlayerTab.Objectives));
        // Closes the objectives before the next tab is asked for; left open, they would already
        // meet the condition of the later OpenObjectives step.
        Hub.SwitchTabsOff();
        yield return Press(tut10_03_click_faction_toggle, Tab(PlayerTab.Mechs), IsOpen(PlayerTab.Mechs));
        yield return PointOut(tut10_04_faction_description, PageOf(PlayerTab.Mechs));
        Hub.SwitchTabsOff();
    }

    protected virtual IEnumerable<LessonStep> MoveWorkers(Unit first, GameHex east, Unit second, GameHex west)
    {
        // One step covers both workers, in either order: it ends once east and west both belong to
        // Person.
        yield return new(tut10_06_move_workers)
        {
            Pieces = [first, second],
            Places = [east, west],
            Until = () => east.Owner == Person && west.Owner == Person,
        };
    }

    protected virtual LessonStep OpenObjectives(Velmor.Analytics.StepIDs id) => Press(id, Tab(PlayerTab.Objectives), IsOpen(PlayerTab.Objectives));

    protected virtual SceneObject? ObjectivesPage => Hub.panelInfo?.PageOf(PlayerTab.Objectives);

    /// <summary>
    /// Takes the first sheet whose Claim child has a usable button. Without a page, or with no such
    /// button, the result is null.
    /// </summary>
    SceneObject? ClaimButton() => ObjectivesPage?
        .GetAllInChildren<ObjectiveSheet>().Select(sheet => sheet.Object.Find("Claim")).FirstOrDefault(claim => claim?.Get<Button>() is { IsUsable: true });
}
