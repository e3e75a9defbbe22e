namespace Velmor.GameLogic;

public partial class GameBoard
{
    /// <summary>Every hex the unit reaches, with the hex it is entered from (none for the start) and, apart, its distance.</summary>
    public OrderedDictionary<GameHex, GameHex?> MoveRange(Unit unit, GameHex startPosition, int moveCounter, out OrderedDictionary<GameHex, int> distance)
        => throw new NotImplementedException();

    public OrderedDictionary<GameHex, GameHex?> MoveRange(Unit unit, int moveCounter, out OrderedDictionary<GameHex, int> distance)
        => throw new NotImplementedException();

    public OrderedDictionary<GameHex, GameHex?> MoveRange(Unit unit, int moveCounter) => throw new NotImplementedException();
}
