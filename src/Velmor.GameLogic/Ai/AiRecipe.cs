namespace Velmor.GameLogic;

/// <summary>What a bot decided to do with its turn, and how.</summary>
public class AiRecipe
{
    public AiAction action;
    public string description;
    /// <summary>Plays the move in place of the bot's own.</summary>
    public AiAction.ActionExecute? moveAction;
    /// <summary>The two resources to trade for.</summary>
    public ResourceType[]? tradeResource;

    public AiRecipe(AiAction action, string description)
    {
        this.action = action;
        this.description = description;
    }
}
