using System.Xml;
using System.Xml.Schema;
using System.Xml.Serialization;

namespace Velmor.GameLogic.Actions;

/// <summary>
/// One step of a section action: a cost or a gain. Somebody writes the choice into it, its section action carries it out once,
/// and <see cref="Clear"/> makes it ready for the next turn. Upgrades stay.
/// </summary>
public abstract class BaseAction : IXmlSerializable
{
    public short Amount { get; protected set; }
    public ActionType ActionType { get; protected set; }

    /// <summary>What the step is part of, in the terms of the action log.</summary>
    public LogInfoType LogInfoType;

    /// <summary>None until the step gets its player together with its section action.</summary>
    protected Player player = null!;

    /// <summary>None for a step that is only shown.</summary>
    protected readonly GameManager gameManager;

    protected short upgradeLevel { get; set; }
    protected short maxUpgradeLevel;

    protected BaseAction(short amount, short maxUpgradeLevel) : this(null, amount, maxUpgradeLevel) { }

    protected BaseAction(GameManager? gameManager, short amount, short maxUpgradeLevel)
    {
        this.gameManager = gameManager!;
        Amount = amount;
        this.maxUpgradeLevel = maxUpgradeLevel;
    }

    public virtual void SetPlayer(Player player) => this.player = player;

    public virtual Player GetPlayer() => player;

    /// <summary>The choice is complete and allowed.</summary>
    public abstract bool CanExecute();

    /// <summary>An encounter carries out the gains that were left out, too: without its choice a step does nothing.</summary>
    public abstract void Execute();

    public abstract void Upgrade();

    public abstract void Clear();

    public short GetUpgradeLevel() => upgradeLevel;

    public short GetMaxUpgradeLevel() => maxUpgradeLevel;

    public bool CanUpgrade() => upgradeLevel != maxUpgradeLevel;

    public XmlSchema? GetSchema() => null;

    public virtual void ReadXml(XmlReader reader)
    {
        reader.MoveToContent();
        Amount = reader.GetShort("Amount");
        LogInfoType = (LogInfoType)reader.GetNumber("LogInfoType");
        upgradeLevel = (short)reader.GetNumber("Upgrade", upgradeLevel);
        maxUpgradeLevel = (short)reader.GetNumber("MaxUpgrade", maxUpgradeLevel);
        player = gameManager.GetPlayerByFaction((Faction)reader.GetNumber("Faction")) ?? player;
    }

    public virtual void WriteXml(XmlWriter writer)
    {
        writer.WriteNumber("Amount", Amount);
        writer.WriteNumber("LogInfoType", (int)LogInfoType);
        if (upgradeLevel != 0)
            writer.WriteNumber("Upgrade", upgradeLevel);
        if (maxUpgradeLevel != 0)
            writer.WriteNumber("MaxUpgrade", maxUpgradeLevel);
        if (player != null)
            writer.WriteNumber("Faction", (int)player.matFaction.faction);
    }
}
