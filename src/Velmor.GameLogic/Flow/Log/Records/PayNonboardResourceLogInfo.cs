/*
 * Keeps a payment of something that does not lie on the board; ActionLog attaches it to the action
 * it paid for.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>Coins, popularity, power or combat cards paid.</summary>
public class PayNonboardResourceLogInfo(GameManager gameManager) : LogInfo(gameManager)
{
    public PayType Resource;
    public short Amount;

    public override int? RecordCode => LogInfoCodes.PayNonboardResource;

    protected override void ReadAttributes(XmlReader reader)
    {
        Type = (LogInfoType)reader.GetNumber("Type", (int)LogInfoType.PayCoin);
        Amount = reader.GetShort("Amount");
        // Resource is not stored but counted from PayCoin: PayCoin gives value 0, the next type 1.
        // PayType must therefore keep the order of these log types.
        if (Type is >= LogInfoType.PayCoin and <= LogInfoType.PayCombatCard)
            Resource = (PayType)(Type - LogInfoType.PayCoin);
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        if (Type != LogInfoType.PayCoin)
            writer.WriteNumber("Type", (int)Type);
        writer.WriteNumber("Amount", Amount);
    }
}
