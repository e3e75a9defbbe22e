namespace Velmor.GameLogic;

/// <summary>The first turns of a hard bot.</summary>
public partial class AiKickStartAdv(GameManager gameManager)
{
    protected readonly GameManager gameManager = gameManager;

    public void KickStart(SortedList<int, AiRecipe> actionOptions, AiPlayer aiPlayer) => throw new NotImplementedException();
}
