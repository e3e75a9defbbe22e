/*
 * Teaches two trades in the phone's order: a hex sign first, then food and wood from the slip.
 */
using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Producing and trading. The hex is chosen first, then what it gets.</summary>
sealed class Tutorial04 : ProduceLesson
{
    protected override IEnumerable<LessonStep> TradeTwice()
    {
        // The hexes are collected once, when the step is made, and decide which clicks on the
        // board count besides the signs.
        GameHex[] offered = [.. Market.ShownPanels.Select(panel => panel.AttachedHex!.GetGameHexLogic())];
        yield return new(tut5_09_trade_action_first)
        {
            Controls = [.. Market.ShownPanels.Select<TradeButtonsPanel, Func<SceneObject?>>(sign => () => sign.FieldSelectButton?.Object)],
            AlsoClickable = offered.Contains,
            Until = () => Good(ResourceType.food)() is { ActiveInHierarchy: true },
        };
        // Progress is read from the goods left: food brings them to 1, wood to 0.
        yield return Press(tut5_10_trade_action_second, Good(ResourceType.food), () => Market.GoodsLeft <= 1);
        yield return Press(tut5_11_trade_summary, Good(ResourceType.wood), () => Market.GoodsLeft == 0);
    }

    static Func<SceneObject?> Good(ResourceType good) => OnSlip($"More/{good}");
}
