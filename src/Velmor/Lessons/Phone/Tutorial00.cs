/*
 * Replaces the parts of the stars lesson that look something up by steps in the top menu. The
 * iterators open and close the menu between their steps, so a page stays open until the step after
 * it is asked for.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>How the game is won. All players' stars stand in the top menu.</summary>
sealed class Tutorial00 : StarsLesson
{
    protected override IEnumerable<LessonStep> StructureBonus()
    {
        TopMenuGuide.Open(TopMenuTab.Structures);
        yield return TopMenuGuide.Read(tut1_02_b_structure_bonus, TopMenuGuide.On(TopMenuTab.Structures, "Card"));
        TopMenuGuide.Close();
    }

    protected override IEnumerable<LessonStep> KindsOfStars()
    {
        // No Open is needed here: the condition of PressBook itself switches to the stars once the
        // player has opened the menu.
        yield return TopMenuGuide.PressBook(tut1_04_star_types, TopMenuTab.Stars);
        yield return TopMenuGuide.Read(tut1_05_star_types_panel, TopMenuGuide.On(TopMenuTab.Stars, "Table/Head"));
        TopMenuGuide.Close();
    }

    protected override LessonStep LookAgain() => PointOut(tut1_11_star_types_popup, OwnPlate);

    protected override LessonStep Ending()
    {
        // This is no iterator, so the menu opens as soon as the method is called.
        TopMenuGuide.Open(TopMenuTab.Stars);
        return End(tut1_14_ending) with
        {
            Controls = [TopMenuGuide.On(TopMenuTab.Stars, $"Table/Rows/{Person.matFaction.faction}/{StarType.Power}")],
            Sheet = LessonSheetPlace.FootLeft,   // above stands the row of stars
        };
    }
}
