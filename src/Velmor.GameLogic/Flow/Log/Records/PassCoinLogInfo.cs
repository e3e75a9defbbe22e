/*
 * Keeps who passed how many coins to whom, with both sides stored as faction numbers apart from
 * the PlayerAssigned of every record.
 */
using System.Xml;

namespace Velmor.GameLogic;

/// <summary>Coins passed from one player to another.</summary>
public class PassCoinLogInfo : LogInfo
{
    public Faction from;
    public Faction to;
    public int amount;

    /// <summary>
    /// Type is the same for every such record and is not written, so it is set here for new and
    /// loaded records alike.
    /// </summary>
    public PassCoinLogInfo(GameManager gameManager) : base(gameManager) => Type = LogInfoType.PassCoins;

    public override int? RecordCode => LogInfoCodes.PassCoin;

    protected override void ReadAttributes(XmlReader reader)
    {
        from = (Faction)reader.GetNumber("From");
        to = (Faction)reader.GetNumber("To");
        amount = reader.GetNumber("Amount");
    }

    protected override void WriteAttributes(XmlWriter writer)
    {
        writer.WriteNumber("From", (int)from);
        writer.WriteNumber("To", (int)to);
        writer.WriteNumber("Amount", amount);
    }
}
