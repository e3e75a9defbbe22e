namespace Velmor.GameLogic;

public class FlagToken : FactionAbilityToken
{
    public FlagToken(GameManager? gameManager) : base(gameManager) { }
}
