namespace Velmor.GameLogic;

/// <summary>The first turns of a hard bot.</summary>
public partial class AiKickStartAdv(GameManager gameManager)
{
    protected readonly GameManager gameManager = gameManager;

    /// <summary>Adds this round's scripted action, above everything else, when there is one.</summary>
    public void KickStart(SortedList<int, AiRecipe> actionOptions, AiPlayer aiPlayer) => throw new NotImplementedException();

    /// <summary>What a unit that leaves the hex can carry along; null when nothing lies there.</summary>
    public OrderedDictionary<ResourceType, int>? HexResources(GameHex hex) => throw new NotImplementedException();
}
