using System.Xml;

namespace Velmor.GameLogic.Actions;

/// <summary>A step by which its player receives something.</summary>
public abstract class GainAction : BaseAction
{
    /// <summary>The choice has been made, so the step will be carried out.</summary>
    public bool ActionSelected { get; protected set; }
    public bool IsEncounter { get; protected set; }
    public bool Gained { get; protected set; }

    /// <summary>The one-time bonus of a recruit who was just enlisted.</summary>
    public bool IsRecruit { get; protected set; }

    /// <summary>The bonus of a structure or of an enlisted recruit.</summary>
    public bool IsBonusAction { get; protected set; }

    protected GainType gainType;

    protected GainAction(short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction)
        : this(null, amount, maxLevelUpgrade, isEncounter, isRecruit, isBonusAction) { }

    protected GainAction(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter, bool isRecruit, bool isBonusAction)
        : base(gameManager, amount, maxLevelUpgrade)
    {
        ActionType = ActionType.Gain;
        IsEncounter = isEncounter;
        IsRecruit = isRecruit;
        IsBonusAction = isBonusAction;
    }

    public GainType GetGainType() => gainType;

    /// <summary>Whether the player can receive anything at all by this step now.</summary>
    public virtual bool GainAvaliable() => true;

    public virtual bool IsMaxReached() => false;

    public abstract LogInfo GetLogInfo();

    public override void Upgrade()
    {
        if (upgradeLevel >= maxUpgradeLevel)
            return;
        upgradeLevel++;
        Amount++;
    }

    public override void Clear()
    {
        Gained = false;
        ActionSelected = false;
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        ActionSelected = reader.Has("ActionSelected");
        if (reader.GetAttribute("IsEncounter") is { Length: > 0 } isEncounter)
            IsEncounter = bool.Parse(isEncounter);
        IsBonusAction = reader.Has("BonusAction");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteFlag("ActionSelected", ActionSelected);
        if (IsEncounter)
            writer.WriteAttributeString("IsEncounter", "True");
        writer.WriteFlag("BonusAction", IsBonusAction);
    }

    /// <summary>A document does not tell which gains were carried out, but those chosen were when their phase is over.</summary>
    internal void ResumeAfterGains() => Gained = ActionSelected;

    public override string ToString() => GetType().Name;
}
