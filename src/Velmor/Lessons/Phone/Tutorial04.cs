using static Velmor.Analytics.StepIDs;

namespace Velmor.UI;

/// <summary>Producing and trading. The hex is chosen first, then what it gets.</summary>
sealed class Tutorial04 : ProduceLesson
{
    protected override IEnumerable<LessonStep> TradeTwice()
    {
        GameHex[] offered = [.. Market.ShownPanels.Select(panel => panel.AttachedHex!.GetGameHexLogic())];
        yield return Click(tut5_09_trade_action_first, () => Good(ResourceType.food)() is { ActiveInHierarchy: true }, offered);
        yield return Press(tut5_10_trade_action_second, Good(ResourceType.food), () => Market.GoodsLeft <= 1);
        yield return Press(tut5_11_trade_summary, Good(ResourceType.wood), () => Market.GoodsLeft == 0);
    }

    static Func<SceneObject?> Good(ResourceType good) => OnSlip($"More/{good}");
}
