using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Coins, popularity, power or combat cards gained.</summary>
public class GainNonboardResourceLogInfo : LogInfo
{
    public GainType Gained;
    public int Amount;

    public GainNonboardResourceLogInfo(GameManager gameManager) : base(gameManager) { }
}
