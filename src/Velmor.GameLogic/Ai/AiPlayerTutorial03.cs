namespace Velmor.GameLogic;

/// <summary>The simple opponent of missions and challenges, which only trades and takes coins.</summary>
public partial class AiPlayerTutorial03(Player player, GameManager gameManager) : AiPlayer(player, gameManager)
{
    public override AiRecipe Bot() => throw new NotImplementedException();
}
