using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A card from the factory, which its player uses like a fifth section of the player mat.</summary>
public class FactoryCard : MatPlayerSection
{
    public FactoryCard(int id, GameManager? gameManager)
    {
        cardId = id;
        SetActions(gameManager);
    }

    void SetActions(GameManager? gameManager)
    {
        ActionDown = new DownAction(gameManager, DownActionType.Factory);
        ActionTop = new FactoryCardTable(gameManager).GetTopAction(cardId)!;
    }
}
