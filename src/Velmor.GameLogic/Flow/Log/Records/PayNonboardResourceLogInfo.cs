using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Coins, popularity, power or combat cards paid.</summary>
public class PayNonboardResourceLogInfo : LogInfo
{
    public PayType Resource;
    public short Amount;

    public PayNonboardResourceLogInfo(GameManager gameManager) : base(gameManager) { }
}
