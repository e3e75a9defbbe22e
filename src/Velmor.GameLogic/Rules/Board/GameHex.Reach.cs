namespace Velmor.GameLogic;

public partial class GameHex
{
    /// <summary>The hexes the unit reaches from here with one move.</summary>
    public OrderedSet<GameHex> GetFieldsAccessible(Unit unit, bool riverwalkUsed) => throw new NotImplementedException();
}
