/*
 * Collects a trade piece by piece and pays it out in one go. AddResourceToField tests a choice
 * against the remaining budget and the allowed hexes, then books it in two parallel lists. Execute
 * adds the booked amounts to the hexes, reports the step and hands it to the replay where one is
 * wanted. The log, the saved document and the message are built from the same lists, which Clear
 * empties while it restores the budget.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>The trade: resources of the player's choice, put on hexes where its workers stand.</summary>
public class GainAnyResource : GainAction
{
    /// <summary>
    /// At -1 even an amount of 0 is refused, so a step made without an amount takes no choices
    /// until Clear or ReadXml sets the budget from Amount.
    /// </summary>
    public int ResourcesLeft { get; private set; } = -1;

    /// <summary>What each of the <see cref="SelectedFields"/> receives, entry by entry.</summary>
    public List<OrderedDictionary<ResourceType, int>> Trade { get; } = [];

    /// <summary>
    /// Runs parallel to Trade: entry i of one belongs to entry i of the other, and a hex appears
    /// once. Add to both through AddToTrade only.
    /// </summary>
    public List<GameHex> SelectedFields { get; } = [];

    public GainAnyResource() : this(null) { }

    public GainAnyResource(GameManager? gameManager) : base(gameManager, 0, 0, false, false, false) => gainType = GainType.AnyResource;

    public GainAnyResource(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false)
    {
        gainType = GainType.AnyResource;
        ResourcesLeft = amount;
    }

    /// <summary>
    /// Asks about the current player, not the step's own; without a current player the answer is
    /// no, unless it is an encounter.
    /// </summary>
    public override bool GainAvaliable()
        => IsEncounter || gameManager.PlayerCurrent is { } current && current.matPlayer.workers.Any(worker => worker.position != current.GetCapital());

    public bool CheckLogic(GameHex? hex, int amount, bool isEncounter)
    {
        if (hex == null || ResourcesLeft < amount)
            return false;
        return isEncounter ? hex == player.character.position : player.matPlayer.workers.Any(worker => worker.position == hex);
    }

    /// <summary>
    /// A refused choice changes nothing. With a budget of 2, placing 1 leaves 1, and a further 2 is
    /// turned down.
    /// </summary>
    public bool AddResourceToField(ResourceType resource, GameHex? hex, int amount)
    {
        if (!CheckLogic(hex, amount, IsEncounter))
            return false;
        AddToTrade(resource, hex!, amount);
        ActionSelected = true;
        ResourcesLeft -= amount;
        return true;
    }

    /// <summary>
    /// Adds up the pieces over all hexes, so 1 wood here and 1 food there need an Amount of 2.
    /// Trading less than Amount is allowed.
    /// </summary>
    public override bool CanExecute() => Trade.Sum(resources => resources.Values.Sum()) <= Amount;

    public override void Execute()
    {
        Gained = true;
        foreach (var (hex, resources) in SelectedFields.Zip(Trade))
            foreach (var (resource, amount) in resources)
                hex.resources[resource] += amount;
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new GainAnyResourceMessage(SelectedFields, Trade, IsEncounter));
        // Has to follow the payout, because the snapshots must hold the new amounts.
        if (gameManager.ReplaysSteps())
            RaiseForReplay();
    }

    public override void Clear()
    {
        base.Clear();
        Trade.Clear();
        SelectedFields.Clear();
        ResourcesLeft = Amount;
    }

    /// <summary>
    /// The log gets copies, since Clear empties the lists in place.
    /// </summary>
    public override LogInfo GetLogInfo() => new HexUnitResourceLogInfo(gameManager)
    {
        Type = LogInfoType.TradeResources,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        Hexes = [.. SelectedFields],
        Resources = CopyOfTrade(),
    };

    /// <summary>
    /// Books the pieces directly, without CheckLogic; their total is tested by CanExecute.
    /// </summary>
    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        ResourcesLeft = Amount;
        foreach (var child in reader.ReadChildren().Where(child => child.Name == "Hex"))
        {
            var hex = child.ReadHex(gameManager) ?? throw new XmlException("A traded resource lies on no hex");
            IsEncounter |= child.Has("Enc");
            foreach (var (resource, amount) in child.ReadResources())
                AddToTrade(resource, hex, amount);
        }
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        for (var i = 0; i < SelectedFields.Count; i++)
        {
            writer.WriteStartElement("Hex");
            writer.WriteHex(SelectedFields[i]);
            writer.WriteFlag("Enc", IsEncounter);
            // The name carries the enum's number, so renumbering ResourceType would change what
            // saved trades mean.
            foreach (var (resource, amount) in Trade[i])
                writer.WriteNumber("R" + (int)resource, amount);
            writer.WriteEndElement();
        }
    }

    /// <summary>
    /// Merges repeated choices: 1 wood and then 2 wood on one hex give a single entry of 3.
    /// </summary>
    void AddToTrade(ResourceType resource, GameHex hex, int amount)
    {
        var index = SelectedFields.IndexOf(hex);
        if (index < 0)
        {
            index = SelectedFields.Count;
            SelectedFields.Add(hex);
            Trade.Add([]);
        }
        Trade[index][resource] = Trade[index].GetValueOrDefault(resource) + amount;
    }

    void RaiseForReplay()
    {
        foreach (var hex in SelectedFields)
        {
            hex.snapshotResourcesAfterTopAction = new(hex.resources);
            hex.skipTopActionPresentationUpdate = true;
        }
        gameManager.EnemyTrade(new TradeEnemyActionInfo
        {
            actionOwner = player.matFaction.faction,
            actionType = LogInfoType.TradeResources,
            fromEncounter = IsEncounter,
            hexes = [.. SelectedFields],
            resourcesToTrade = CopyOfTrade(),
        });
    }

    /// <summary>
    /// Copies the inner dictionaries as well, so later bookings on a hex do not reach the copy.
    /// </summary>
    List<OrderedDictionary<ResourceType, int>> CopyOfTrade()
        => [.. Trade.Select(resources => new OrderedDictionary<ResourceType, int>(resources))];
}
