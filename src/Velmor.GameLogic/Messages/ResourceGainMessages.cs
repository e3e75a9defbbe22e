/*
 * Applies gains of resources to the step that waits for them in the match. Each Execute fetches
 * the pending gain of its own kind, checks the message against the map and the allowed numbers,
 * and returns without a change if something does not fit. A single resource and a mixed gain
 * finish their step with one message. Production can take several, one for each hex, and a last
 * one that moves on to the next action.
 */
using Newtonsoft.Json;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;

namespace Velmor.Multiplayer.Messages;

public class GainResourceMessage(ResourceType resourceType, GameHex hex, short amount, bool encounter) : Message, IExecutableMessage
{
    public int resourceType = (int)resourceType;
    public int x = hex.posX;
    public int y = hex.posY;
    public short amount = amount;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool encounter = encounter;

    public void Execute(GameManager gameManager)
    {
        var step = gameManager.PendingGain<GainResource>();
        // The amount may be anything from 0 to what the step grants: with step.Amount 2, a message
        // with 3 is ignored. SetDestinationAmount has the last word.
        if (step == null || amount < 0 || amount > step.Amount || !step.SetDestinationAmount(gameManager.HexAt(x, y), amount))
            return;
        gameManager.actionManager.PrepareNextAction();
    }
}

/// <summary>Resources of any kind put on one or more hexes.</summary>
public class GainAnyResourceMessage : Message, IExecutableMessage
{
    List<int>? x;
    List<int>? y;
    List<Dictionary<ResourceType, int>>? resources;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    bool encounter;

    public List<int>? getX => x;
    public List<int>? getY => y;
    public List<Dictionary<ResourceType, int>>? getResources => resources;
    public bool getEncounter => encounter;

    public GainAnyResourceMessage(IEnumerable<GameHex> hexes, IEnumerable<IEnumerable<KeyValuePair<ResourceType, int>>> resources, bool encounter)
    {
        x = [.. hexes.Select(hex => hex.posX)];
        y = [.. hexes.Select(hex => hex.posY)];
        // Each hex gets a dictionary of its own, copied from the given pairs. A resource named
        // twice for the same hex throws here.
        this.resources = [.. resources.Select(ofHex => new Dictionary<ResourceType, int>(ofHex))];
        this.encounter = encounter;
    }

    public void Execute(GameManager gameManager)
    {
        var step = gameManager.PendingGain<GainAnyResource>();
        // Zip stops at the shorter list, so three x with two y make two hexes, and the comparison
        // with x.Count below refuses them.
        var hexes = x?.Zip(y ?? [], gameManager.HexAt).ToList();
        // Everything is checked before the first AddResourceToField, so that a bad entry cannot
        // leave the step half filled.
        if (step == null || hexes == null || hexes.Contains(null) || resources == null
            || hexes.Count != x!.Count || hexes.Count != resources.Count || !resources.TrueForAll(AreResources))
            return;
        for (var i = 0; i < hexes.Count; i++)
        {
            foreach (var (resource, count) in resources[i])
                step.AddResourceToField(resource, hexes[i], count);
        }
        gameManager.actionManager.PrepareNextAction();
    }

    /// <summary>
    /// Zero is a valid count and an empty dictionary passes too, so a hex may receive nothing.
    /// </summary>
    static bool AreResources(Dictionary<ResourceType, int>? ofHex)
        => ofHex != null && ofHex.All(resource => resource is { Key: >= ResourceType.oil and <= ResourceType.wood, Value: >= 0 });
}

/// <summary>One hex has produced, or the whole production is over.</summary>
public class GainProduceMessage : Message, IExecutableMessage
{
    public int x;
    public int y;
    public int amount;
    public short hexesLeft;
    [JsonProperty(DefaultValueHandling = DefaultValueHandling.Ignore)]
    public bool actionEnded;

    public GainProduceMessage() => actionEnded = true;

    public GainProduceMessage(GameHex hex, int amount, int hexesLeft)
    {
        x = hex.posX;
        y = hex.posY;
        this.amount = amount;
        this.hexesLeft = (short)hexesLeft;
    }

    public void Execute(GameManager gameManager)
    {
        var step = gameManager.PendingGain<GainProduce>();
        var hex = gameManager.HexAt(x, y);
        if (step == null || amount < 0 || hex == null)
            return;
        step.SelectAction();
        // After a single hex the action manager is not told to move on here, which leaves room for
        // the next hex of the same production.
        if (actionEnded)
            gameManager.actionManager.PrepareNextAction();
        else
            step.ExecuteOnce(hex, amount);
    }
}
