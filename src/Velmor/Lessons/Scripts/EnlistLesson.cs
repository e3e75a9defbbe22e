/*
 * Takes the player through enlisting: choose the action, look at the others' cards, pay, pick an
 * ongoing and a one-time bonus, and look at the cards again. Steps keeps this order, while the
 * three virtual parts can be shown elsewhere, as the phone does. Controls are handed over as
 * functions, so they are looked up when needed and may be missing until then.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>A recruit with a present at once, and more whenever the neighbours are busy.</summary>
class EnlistLesson : Lesson
{
    const int Plates = 4;

    public override IEnumerable<LessonStep> Steps()
    {
        GameHex farm = Hex(0, 4);
        yield return Explain(tut9_00_introduction);
        yield return PointOut(tut9_00_b_enlist_info, () => SectionWith(DownActionType.Enlist).downActionPresenter.Object);
        yield return Choose(tut9_01_enlist_select, DownActionType.Enlist);
        foreach (LessonStep step in LookAtCards()) yield return step;
        yield return Click(tut9_03_pay_resources, () => Asking is EnlistPresenter, farm);
        // Concat is lazy: the stats open again only after the recruit has been chosen.
        foreach (LessonStep step in ChooseRecruit().Concat(LookAtNeighbours())) yield return step;
        yield return End(tut9_08_ending);
    }

    protected virtual IEnumerable<LessonStep> LookAtCards()
    {
        ShowPlayers(true);
        yield return PointOut(tut9_02_stats_panel, CardsOfNeighbours) with { Arrow = LessonArrow.None };
        ShowPlayers(false);
    }

    protected virtual IEnumerable<LessonStep> ChooseRecruit()
    {
        yield return new(tut9_04_enlist_ongoing_bonus)
        {
            Controls = [.. Each(i => Hub.matPlayer.matSection[i].downActionPresenter.recruitButton.Object)],
            Until = IsBonusAsked,
        };
        Func<SceneObject?>[] presents = [.. Each(i => Hub.matFaction.recruitButton[i].Object)];
        // Done when the accept button is usable, when there is no such button, or when nobody is
        // asking any more. Without the last case a bonus that was taken already would leave the
        // step waiting.
        yield return new(tut9_05_enlist_one_time_bonus)
        {
            Controls = presents,
            Until = () => Hub.matFaction.oneTimeBonusAccept is not { Interactable: false } || Asking == null,
            Sheet = LessonSheetPlace.Left,
        };
        // Uses the same presents as the step before, so the choice can be changed until it is
        // accepted.
        yield return Press(tut9_05_b_enlist_accept, () => Hub.matFaction.oneTimeBonusAccept?.Object, IsEnlisted) with
        {
            AlsoUsable = presents,
            Sheet = LessonSheetPlace.Left,
        };
    }

    protected virtual IEnumerable<LessonStep> LookAtNeighbours()
    {
        ShowPlayers(true);
        yield return PointOut(tut9_06_enemy_bonus, CardsOfNeighbours) with { Arrow = LessonArrow.None };
        yield return PointOut(tut9_07_two_players_case, CardsOfNeighbours) with { Arrow = LessonArrow.None };
        ShowPlayers(false);
    }

    static Func<SceneObject?>[] CardsOfNeighbours => [NumberInLine(1, "CombatCard"), NumberInLine(2, "CombatCard")];

    protected static bool IsBonusAsked() => Asking is EnlistPresenter { ChoosesBonus: true };
    /// <summary>
    /// Any recruit counts, so the lesson has to start without one.
    /// </summary>
    protected static bool IsEnlisted() => Person.matPlayer.RecruitsEnlisted > 0;

    /// <summary>
    /// Gives one function per index from 0 to 3. The third calls plateAt(2), and not before its
    /// control is asked for.
    /// </summary>
    protected static IEnumerable<Func<SceneObject?>> Each(Func<int, SceneObject?> plateAt) =>
        Enumerable.Range(0, Plates).Select<int, Func<SceneObject?>>(i => () => plateAt(i));
}
