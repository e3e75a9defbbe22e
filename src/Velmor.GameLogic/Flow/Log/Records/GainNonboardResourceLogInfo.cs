/*
 * Keeps an amount gained of something that does not lie on the board. Only Type and Amount are
 * stored.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>Coins, popularity, power or combat cards gained.</summary>
public class GainNonboardResourceLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public GainType Gained;
    public int Amount;

    public override int? RecordCode => LogInfoCodes.GainNonboardResource;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = (LogInfoType)reader.GetNumber("Type", (int)LogInfoType.GainCoin);
        Amount = reader.GetNumber("Amount");
        // Gained is derived from Type, so whoever fills a record must keep the two in agreement:
        // BolsterPower comes back as Power, and a type not listed here comes back as Coin.
        Gained = Type switch
        {
            LogInfoType.GainPopularity or LogInfoType.TradePopularity => GainType.Popularity,
            LogInfoType.GainPower or LogInfoType.BolsterPower => GainType.Power,
            LogInfoType.GainCombatCard or LogInfoType.BolsterCombatCard => GainType.CombatCard,
            _ => GainType.Coin,
        };
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        if (Type != LogInfoType.GainCoin)
            writer.WriteNumber("Type", (int)Type);
        writer.WriteNumber("Amount", Amount);
    }
}
