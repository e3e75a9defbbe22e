using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>Coins passed from one player to another.</summary>
public class PassCoinLogInfo : LogInfo
{
    public Faction from;
    public Faction to;
    public int amount;

    public PassCoinLogInfo(GameManager gameManager) : base(gameManager) => Type = LogInfoType.PassCoins;
}
