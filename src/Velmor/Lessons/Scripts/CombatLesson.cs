/*
 * Leads from a comparison of strength through a bolstering turn and a move of two units into a
 * battle, and on to its consequences. Steps holds the fixed order; the virtual methods are the
 * places where the phone differs. The hand is dealt first, because the later card step waits for
 * an exact sum, and the conditions watch the combat panel and the combat stage.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>A battle from its preparation to its consequences.</summary>
class CombatLesson : Lesson
{
    /// <summary>
    /// Four points of cards are two of the twos that DealCards hands out: 2 + 2 = 4.
    /// </summary>
    const int PowerToSet = 3, CardsToAdd = 4;

    protected static CombatPanel Frame => Hub.Combat.combatPanel;

    public override IEnumerable<LessonStep> Steps()
    {
        GameHex mountain = Hex(2, 3);
        Unit mech = Person.matFaction.mechs[0], character = Person.character;
        DealCards();
        yield return Explain(tut3_00_introduction, mountain);
        yield return Explain(tut3_01_combat_win_condition);
        yield return Explain(tut3_02_combat_winer_and_loser);
        foreach (LessonStep step in CompareNumbers()) yield return step;
        yield return Choose(tut3_06_bolster_select, TopActionType.Bolster);
        foreach (LessonStep step in EndTurn(tut3_07_end_first_turn)) yield return step;

        yield return Choose(tut3_08_move_select, TopActionType.MoveGain);
        yield return TakeUp(tut3_09_move_select_mech, mech);
        yield return MoveTo(tut3_10_move_mech, mech, mountain);
        yield return TakeUp(tut3_11_move_select_second_unit, character);
        yield return MoveTo(tut3_12_move_second_unit, character, mountain);
        yield return Click(tut3_13_battlefield_select, () => Hub.Combat.combatPanel.IsOpen, mountain) with
        {
            AlsoUsable = [() => Hub.Combat.battlefieldLayer.Object],
        };
        // The cast cuts off fractions: 2.9 counts as 2, so the slider has to reach 3 itself.
        yield return Press(tut3_14_combat_set_power, PowerControl, () => (int)Frame.Left.powerSlider.Value == PowerToSet);
        Frame.Left.powerSlider.Use(false);   // whoever still holds it does not drag it on
        // The sum must match exactly: with three twos it is 6, and the step waits until one is
        // taken back.
        yield return Press(tut3_15_combat_add_ammo, () => Frame.Left.hand?.Object.Find("Card2"), () => Hub.Combat.preperationPanel.CardsPower == CardsToAdd);
        yield return Press(tut3_16_combat_preparation_summary, () => Frame.doneButton.Object, () => Match.combatManager.stage > CombatStage.Preparation);
        // The same button closes the preparation and the result. Waiting until it is usable again
        // keeps the next step from pointing at it too early.
        yield return new(tut3_17_combat_result) { Until = () => Frame.doneButton.IsUsable };   // nothing is darkened while both sides are revealed
        yield return Press(tut3_17_combat_result, () => Frame.doneButton.Object, () => !Frame.IsOpen);
        yield return Explain(tut3_18_combat_consequences, mountain);
        foreach (LessonStep step in ComfortTheLoser()) yield return step;
        yield return End(tut3_20_ending);
    }

    /// <summary>Only twos, so that any two of them will do.</summary>
    protected virtual void DealCards()
    {
        // Replaces the whole hand; the call after it brings the shown numbers up to date.
        Person.combatCards = [.. Enumerable.Range(0, 4).Select(_ => new CombatCard(2))];
        Hub.UpdateStats(false, false);
    }

    protected virtual IEnumerable<LessonStep> CompareNumbers()
    {
        // The plate has two stages: the lesson opens the first if needed, the player the second.
        if (!Hub.playerStats.expanded) Hub.playerStats.Expand();
        yield return Press(tut3_03_expand_stats, OwnPlate, () => Hub.playerStats.expandedDown);
        yield return PointOut(tut3_04_stats_enemy, NumberInLine(1, "Power"), NumberInLine(1, "CombatCard")) with { Arrow = LessonArrow.None };
        yield return PointOut(tut3_05_stats_player, NumberInLine(0, "Power"), NumberInLine(0, "CombatCard")) with { Arrow = LessonArrow.None };
        ShowPlayers(false);
    }

    protected virtual SceneObject? PowerControl() => Frame.Left.powerSlider.Object;

    protected virtual IEnumerable<LessonStep> ComfortTheLoser() => [Explain(tut3_19_combat_card_draw)];
}
