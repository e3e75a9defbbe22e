namespace Velmor.GameLogic;

public partial class GameHex
{
    /// <summary>The hexes the unit reaches from here with one move, in the order in which the rules offer them.</summary>
    /// <param name="unit">The unit that moves.</param>
    /// <param name="riverwalkUsed">The unit came here over a river, which Dovida's units do only once.</param>
    public OrderedSet<GameHex> GetFieldsAccessible(Unit unit, bool riverwalkUsed)
    {
        var offered = new List<GameHex>(32);
        new UnitReach(unit, gameBoard, gameManager).CollectFrom(this, riverwalkUsed, offered);
        var accessible = new OrderedSet<GameHex>(offered);
        accessible.Remove(this);
        return accessible;
    }
}
