namespace Velmor.GameLogic;

/// <summary>The first turns of a medium bot.</summary>
public partial class AiKickStart(GameManager gameManager)
{
    protected readonly GameManager gameManager = gameManager;

    public void KickStart(SortedList<int, AiRecipe> actionOptions, AiPlayer aiPlayer) => throw new NotImplementedException();
}
