/*
 * Adds pieces of one resource to a hex that the player holds. SetDestinationAmount checks the hex
 * and stores it with the amount, and Execute adds the amount to the hex and reports the step where
 * needed. The kind of resource comes from the constructor or from XML and is no part of the
 * player's choice.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>Pieces of one given resource, put on a hex the player controls.</summary>
public class GainResource : GainAction
{
    public ResourceType ResourceToGain { get; private set; }
    public GameHex? Position { get; private set; }

    public GainResource() : this(null) { }

    public GainResource(GameManager? gameManager) : this(gameManager, default, 0, 0, false) { }

    public GainResource(GameManager? gameManager, ResourceType resourceToGain, short amount, short maxLevelUpgrade, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false)
    {
        gainType = GainType.Resource;
        ResourceToGain = resourceToGain;
    }

    /// <summary>
    /// The owned fields are asked for anew at each call, so CanExecute turns false if the stored
    /// hex has been lost since it was chosen.
    /// </summary>
    public bool CheckLogic(GameHex? hex) => hex != null && player.OwnedFields(false).Contains(hex);

    public bool SetDestinationAmount(GameHex? hex, short amount)
    {
        if (!CheckLogic(hex))
            return false;
        Position = hex;
        Amount = amount;
        ActionSelected = true;
        return true;
    }

    public override bool CanExecute() => CheckLogic(Position);

    public override void Execute()
    {
        if (Position == null)
            return;
        Gained = true;
        // Adds to what already lies there: a hex with 1 piece and an Amount of 2 ends with 3.
        Position.resources[ResourceToGain] += Amount;
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new GainResourceMessage(ResourceToGain, Position, Amount, IsEncounter));
    }

    public override void Clear()
    {
        base.Clear();
        // Only the place is forgotten; ResourceToGain belongs to the offer and stays for the next
        // choice.
        Position = null;
    }

    public override LogInfo GetLogInfo()
    {
        var record = new HexUnitResourceLogInfo(gameManager)
        {
            Type = LogInfoType.TradeResources,
            IsEncounter = IsEncounter,
            PlayerAssigned = player.matFaction.faction,
        };
        if (Position != null)
        {
            record.Hexes.Add(Position);
            record.Resources.Add(new() { [ResourceToGain] = Amount });
        }
        return record;
    }

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        Position = reader.ReadHex(gameManager);
        // The kind is saved as the number of its enum member, so renumbering ResourceType would
        // change what existing saves mean.
        ResourceToGain = (ResourceType)reader.GetNumber("ResType");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteHex(Position);
        writer.WriteNumber("ResType", (int)ResourceToGain);
    }
}
