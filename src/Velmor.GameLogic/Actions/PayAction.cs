using System.Xml;

namespace Velmor.GameLogic.Actions;

/// <summary>A step by which its player pays for a section action.</summary>
public abstract class PayAction : BaseAction
{
    protected PayType payType;

    public bool Payed { get; protected set; }
    public bool IsEncounter { get; protected set; }

    protected PayAction(short amount, short maxUpgradeLevel, bool payed, bool isEncounter)
        : this(null, amount, maxUpgradeLevel, payed, isEncounter) { }

    /// <summary>Every upgrade lowers the cost by one, so it starts no lower than the upgrades it allows.</summary>
    protected PayAction(GameManager? gameManager, short amount, short maxUpgradeLevel, bool payed, bool isEncounter)
        : base(gameManager, Math.Max(amount, maxUpgradeLevel), maxUpgradeLevel)
    {
        ActionType = ActionType.Pay;
        Payed = payed;
        IsEncounter = isEncounter;
    }

    public PayType GetPayType() => payType;

    public short GetAmount() => Amount;

    public void SetPayed(bool payed) => Payed = payed;

    public bool CanPlayerPay() => GetMissingResourceCount() == 0;

    /// <summary>How much the player lacks to pay.</summary>
    public abstract int GetMissingResourceCount();

    public abstract LogInfo GetLogInfo();

    public override void Upgrade()
    {
        if (upgradeLevel >= maxUpgradeLevel)
            return;
        upgradeLevel++;
        Amount--;
    }

    public void Reset() => Payed = false;

    public override void Clear() => Payed = false;

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        Payed |= reader.Has("Paid");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteFlag("Paid", Payed);
    }
}
