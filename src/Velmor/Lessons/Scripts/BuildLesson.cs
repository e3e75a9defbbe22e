/*
 * Guides the player through three turns: move the character, trade and build a mill, then produce
 * with it. Steps is an iterator, so what stands between two steps runs only when the next one is
 * asked for. The conditions read the live state of the game, mostly which presenter is asking, and
 * the hexes fixed at the start tie the turns together.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Three turns with structures: a way through the mine, a new mill, and its first work.</summary>
class BuildLesson : Lesson
{
    public override IEnumerable<LessonStep> Steps()
    {
        // The hexes must fit the prepared board: the character goes to wood, payment is clicked
        // there, and the mill is put on village, where the last turn produces.
        GameHex mine = Hex(1, 7), armory = Hex(0, 6), wood = Hex(3, 6), village = Hex(1, 6);
        Unit character = Person.character;
        yield return Explain(tut8_00_introduction);
        yield return PointOut(tut8_00_b_build_info, () => SectionWith(DownActionType.Build).downActionPresenter.Object);
        yield return Explain(tut8_01_already_placed_buildings, mine, armory);
        yield return Choose(tut8_02_move_select, TopActionType.MoveGain);
        yield return TakeUp(tut8_03_move_select_character, character);
        yield return MoveTo(tut8_04_move_character, character, wood);
        yield return Press(tut8_05_move_end, OnSlip("Button"), () => Asking == null);
        foreach (LessonStep step in EndTurn(tut8_06_end_first_turn)) yield return step;

        yield return Choose(tut8_07_trade_popularity_select, TopActionType.Trade, option: 1);
        yield return PointOut(tut8_08_armory_bonus, OwnPlate);
        yield return Choose(tut8_09_build_select, DownActionType.Build);
        yield return Click(tut8_10_build_pay, () => Asking is BuildPresenter, wood);
        // Choosing the mill is done once hexes are offered for it. If nobody is asking, the
        // comparison is false and the step goes on waiting.
        yield return Press(tut8_11_build_select_mill, StructureOf(BuildingType.Mill), () => Asking?.OfferedHexes != null);
        yield return Click(tut8_12_build_mill, () => village.Building != null, village);
        yield return LookAtIt();
        foreach (LessonStep step in EndTurn(tut8_13_end_second_turn)) yield return step;

        yield return Choose(tut8_14_produce_select, TopActionType.Produce);
        yield return PointOut(tut8_15_mill_bonus_info, () => Production.ButtonOn(village));
        // Both hexes can be chosen by their button or on the board, in either order; the step ends
        // when the production has stopped asking.
        yield return new(tut8_16_produce)
        {
            Controls = [.. ((GameHex[])[village, armory]).Select<GameHex, Func<SceneObject?>>(hex => () => Production.ButtonOn(hex))],
            AlsoClickable = hex => hex == village || hex == armory,
            Until = () => Asking == null,
        };
        yield return End(tut8_17_ending);
    }

    static ProducePresenter Production => (ProducePresenter)HumanInputHandler.Instance.producePresenter;
}
