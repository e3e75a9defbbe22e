using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Resources paid from the board.</summary>
public class PayResourceLogInfo : LogInfo
{
    public OrderedDictionary<ResourceType, int> Resources = [];

    public PayResourceLogInfo(GameManager gameManager) : base(gameManager) { }
}
