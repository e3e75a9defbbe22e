namespace Velmor.GameLogic;

/// <summary>The simple opponent of missions and challenges, which only trades and takes coins.</summary>
public class AiPlayerTutorial03(Player player, GameManager gameManager) : AiPlayer(player, gameManager)
{
    public override AiRecipe Bot()
    {
        var actionOptions = new SortedList<int, AiRecipe>(new InvertedComparer());
        StrategicAnalysisRun();
        TradeForResource(actionOptions, 120);
        ActionCoin(actionOptions, 110);
        if (actionOptions.Count == 0)
            RandomAllowed(actionOptions, 100);
        return actionOptions.GetValueAtIndex(0);
    }

    /// <summary>Unlike other bots it also trades while all its workers are at home.</summary>
    public new void TradeForResource(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (CanPlayTopAction(GainType.AnyResource) && strategicAnalysis.resourceHighestPriority != ResourceType.combatCard)
            Add(actionOptions, priority, GainType.AnyResource, "Trade for resource");
    }

    public void ActionCoin(SortedList<int, AiRecipe> actionOptions, int priority)
    {
        if (CanPlayTopAction(GainType.Coin))
            Add(actionOptions, priority, GainType.Coin, "Get Coin");
    }
}
