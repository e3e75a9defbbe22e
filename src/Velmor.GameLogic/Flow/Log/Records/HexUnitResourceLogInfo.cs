using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A trade, a resource gain or a move: hexes, the units on them and resources.</summary>
public class HexUnitResourceLogInfo : LogInfo
{
    public List<GameHex> Hexes = [];
    public List<Unit> Units = [];
    public List<OrderedDictionary<ResourceType, int>> Resources = [];

    public HexUnitResourceLogInfo(GameManager gameManager) : base(gameManager) { }
}
