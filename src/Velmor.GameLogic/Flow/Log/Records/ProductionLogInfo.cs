using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>What was produced on which hex.</summary>
public class ProductionLogInfo : LogInfo
{
    public OrderedDictionary<GameHex, int> Hexes = [];
    public bool MillUsed;

    public ProductionLogInfo(GameManager gameManager) : base(gameManager) { }
}
