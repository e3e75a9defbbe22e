using Velmor.Analytics;
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Objectives have a button of their own beside the board.</summary>
sealed class Tutorial09 : ObjectivesLesson
{
    protected override IEnumerable<LessonStep> ReadTheTabs()
    {
        yield return OpenObjectives(tut10_01_click_objectives_toggle);
        yield return PointOut(tut10_02_objectives_description, () => ObjectivesPage) with { Arrow = LessonArrow.None };   // the page fills the screen
        yield return TopMenuGuide.PressTab(tut10_03_click_faction_toggle, TopMenuTab.Faction);
        yield return TopMenuGuide.Read(tut10_04_faction_description, TopMenuGuide.On(TopMenuTab.Faction, "Description"));
        TopMenuGuide.Close();
    }

    /// <summary>One after the other.</summary>
    protected override IEnumerable<LessonStep> MoveWorkers(Unit first, GameHex east, Unit second, GameHex west)
    {
        foreach ((Unit worker, GameHex village) in ((Unit, GameHex)[])[(first, east), (second, west)])
        {
            yield return TakeUp(tut10_06_move_workers, worker);
            yield return MoveTo(tut10_06_move_workers, worker, village);
        }
    }

    protected override LessonStep OpenObjectives(StepIDs id) => new(id)
    {
        // Beside the button stands the name of the objective that is reached, and opens it, too.
        Controls = [() => Objectives.Find("OpenObjectives"), () => Objectives.Find("Title")],
        Until = () => TopMenuGuide.IsShown(TopMenuTab.Objectives),
    };

    protected override SceneObject? ObjectivesPage => TopMenuGuide.PageOf(TopMenuTab.Objectives);

    static SceneObject Objectives => TopMenuPanelsManager.Instance.topMenuObjectivesPresenter.objectivesPreview.Object;
}
