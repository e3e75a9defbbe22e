/*
 * Shows what counts at the end of the game, then has the player take a coin, end the turn and
 * bolster power. Most targets are passed as functions, so they are looked up when needed and not
 * when the step is made. Between the yields the lesson itself opens and closes tabs and the
 * player's plate, and later conditions rely on that state. The virtual methods are the places
 * where a derived lesson can show things differently.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>How the game is won: coins, popularity and stars; then a first look at the mat.</summary>
class StarsLesson : Lesson
{
    public override IEnumerable<LessonStep> Steps()
    {
        yield return Explain(tut1_00_introduction);
        yield return PointOut(tut1_01_end_game_coins, NumberOf("Coin"));
        yield return PointOut(tut1_02_popularity, NumberOf("Popularity"));
        foreach (LessonStep step in StructureBonus()) yield return step;
        yield return PointOut(tut1_03_stars, OwnPlate);
        foreach (LessonStep step in KindsOfStars()) yield return step;
        // Sections 0 to 3, each wrapped in its own function.
        yield return PointOut(tut1_06_player_mat, [.. Enumerable.Range(0, 4).Select<int, Func<SceneObject?>>(i => () => Hub.matPlayer.matSection[i].Object)]);
        MatPlayerSectionPresenter move = SectionWith(TopActionType.MoveGain);
        yield return PointOut(tut1_07_mat_section_actions, () => move.topActionPresenter.Object, () => move.downActionPresenter.Object);
        yield return Choose(tut1_08_gain_coin_action, TopActionType.MoveGain, option: 1);
        foreach (LessonStep step in EndTurn(tut1_09_end_turn)) yield return step;
        yield return PointOut(tut1_10_disabled_mat_section, () => SectionWith(TopActionType.MoveGain).Object);
        yield return LookAgain();
        yield return PointOut(tut1_12_power_star, NumberOf("Power"));
        yield return Choose(tut1_13_bolster_power_action, TopActionType.Bolster);
        yield return Ending();
    }

    /// <summary>
    /// The lesson opens the tab itself, before the step that points at its page, and closes the
    /// tabs when the next step is asked for.
    /// </summary>
    protected virtual IEnumerable<LessonStep> StructureBonus()
    {
        Hub.tabToggles[(int)PlayerTab.StructureBonus].IsOn = true;
        yield return PointOut(tut1_02_b_structure_bonus, PageOf(PlayerTab.StructureBonus));
        Hub.SwitchTabsOff();
    }

    protected virtual IEnumerable<LessonStep> KindsOfStars()
    {
        yield return Press(tut1_04_star_types, OwnPlate, () => Hub.playerStats.expanded);
        yield return PointOut(tut1_05_star_types_panel, () => Hub.playerStats.header.extension);
        // The step before ended with the plate expanded, and this call folds it. Otherwise
        // LookAgain, which waits for the same flag, would be met from the start.
        Hub.playerStats.Expand();
    }

    protected virtual LessonStep LookAgain() => Press(tut1_11_star_types_popup, OwnPlate, () => Hub.playerStats.expanded);

    /// <summary>
    /// Not an iterator: the plate is folded as soon as this is called, before the last step is
    /// handed out. The check is needed because the player may have folded the plate since
    /// LookAgain, and Expand is meant here only for an expanded one.
    /// </summary>
    protected virtual LessonStep Ending()
    {
        if (Hub.playerStats.expanded) Hub.playerStats.Expand();
        return End(tut1_14_ending);
    }

    /// <summary>
    /// Finds the number by its sign at each call. First throws if no number carries that sign.
    /// </summary>
    protected static Func<SceneObject?> NumberOf(string sign) => () => Hub.playerStats.header.numbers.First(number => number.Number.Sign == sign).Object;
}
