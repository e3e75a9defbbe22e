namespace Velmor.GameLogic;

/// <summary>The hero of a faction, who resolves encounters and visits the factory.</summary>
public class Character : Unit
{
    public Character(GameManager? gameManager, Player? owner, short maxMoveCount) : base(gameManager, owner, maxMoveCount)
        => UnitType = UnitType.Character;
}
