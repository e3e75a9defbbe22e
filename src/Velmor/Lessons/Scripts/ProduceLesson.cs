/*
 * Teaches production on three hexes and, after the end of the turn, a trade for two goods. Each
 * step names the controls that may be used and a condition read from the live presenters, so
 * progress follows the state of the game and not the number of clicks. Steps are built one by one
 * as the iterator advances, which matters for trading, where the signs on show are collected while
 * the step is built.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Goods from the own land, then goods for a coin.</summary>
class ProduceLesson : Lesson
{
    static ProducePresenter Production => (ProducePresenter)HumanInputHandler.Instance.producePresenter;
    protected static TradePresenter Market => (TradePresenter)HumanInputHandler.Instance.tradePresenter;

    public override IEnumerable<LessonStep> Steps()
    {
        GameHex mountain = Hex(4, 2), forest = Hex(4, 1), tundra = Hex(5, 1);
        yield return Explain(tut5_00_introduction, mountain, forest, tundra);
        yield return Explain(tut5_01_production_info, mountain, forest, tundra);
        yield return PointOut(tut5_02_actual_production, () => SectionWith(TopActionType.Produce).topActionPresenter.Object);
        yield return Choose(tut5_03_production_select, TopActionType.Produce);
        // The mountain counts as done when its button is gone. AlsoClickable lets the hex itself
        // be clicked as well as the button.
        yield return Press(tut5_04_production_first_hex, ProduceOn(mountain), () => Production.ButtonOn(mountain) == null) with
        {
            AlsoClickable = hex => hex == mountain,
        };
        yield return Explain(tut5_05_produced_resources_info, mountain);
        // Forest and tundra may be taken in either order; the step ends when nothing is asking any
        // more.
        yield return new(tut5_06_production_second_hex)
        {
            Controls = [ProduceOn(forest), ProduceOn(tundra)],
            AlsoClickable = hex => hex == forest || hex == tundra,
            Until = () => Asking == null,
        };
        foreach (LessonStep step in EndTurn(tut5_07_end_turn)) yield return step;

        yield return Choose(tut5_08_trade_select, TopActionType.Trade);
        foreach (LessonStep step in TradeTwice()) yield return step;
        yield return End(tut5_12_ending);
    }

    /// <summary>
    /// The goods left count down: the first step ends at 1 or fewer, the second at 0. Both must be
    /// built after trade was chosen, because Trade lists the shown signs at that moment.
    /// </summary>
    protected virtual IEnumerable<LessonStep> TradeTwice()
    {
        // The child is found by the enum member's name, so only food can be picked here; the
        // second trade opens the whole row of buttons.
        yield return Trade(tut5_09_trade_action_first, left: 1, static sign => sign.ResourceButtons.Find($"{ResourceType.food}"));
        yield return Trade(tut5_10_trade_action_second, left: 0, static sign => sign.ResourceButtons);
        yield return PointOut(tut5_11_trade_summary, OwnPlate);
    }

    /// <summary>
    /// Looks the button up at each call, since it disappears once the hex has produced.
    /// </summary>
    static Func<SceneObject?> ProduceOn(GameHex hex) => () => Production.ButtonOn(hex);

    /// <param name="asked">what may be clicked on each sign</param>
    static LessonStep Trade(Velmor.Analytics.StepIDs id, int left, Func<TradeButtonsPanel, SceneObject?> asked) => new(id)
    {
        Controls = [.. Market.ShownPanels.Select<TradeButtonsPanel, Func<SceneObject?>>(sign => () => asked(sign))],
        Until = () => Market.GoodsLeft <= left,
    };
}
