using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>A faction token placed, armed or triggered.</summary>
public class TokenActionLogInfo : LogInfo
{
    public FactionAbilityToken? token;
    public TokenActionType action;
    public Unit? unit;

    public TokenActionLogInfo(GameManager gameManager) : base(gameManager) { }
}
