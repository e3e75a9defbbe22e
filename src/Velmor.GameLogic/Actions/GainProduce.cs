/*
 * Produces on one hex after another, with the effect on the board at once. ExecuteOnce checks a
 * hex, makes its workers or resources, records it in ResourceFields and normally takes one from
 * FieldsLeftToProduce. Execute comes after these calls and only marks and reports the end. Clear
 * then has to run before the next production, since it empties the record and restores the count.
 * In an online game the last request is also kept, so that it can be saved and carried out later.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>Production, hex by hex: every worker there makes a piece of what the land gives, or another worker in a village.</summary>
public class GainProduce : GainAction
{
    /// <summary>The last production asked for in an online game, kept until the action ends.</summary>
    GameHex? fieldToProduce;
    /// <summary>
    /// Belongs to fieldToProduce and has no meaning while that is null.
    /// </summary>
    int amount;

    /// <summary>The hexes produced in this action, and how much on each.</summary>
    public OrderedDictionary<GameHex, int> ResourceFields { get; } = [];

    internal bool HasProducedWorkers => ResourceFields.Keys.Any(hex => hex.hexType == HexType.village);

    /// <summary>The player's Mill works along; stays on once it is built.</summary>
    public bool MillProduce { get; set; }

    /// <summary>
    /// Hexes that may still be produced on. One where the player's Mill works is free, except in
    /// the factory section.
    /// </summary>
    public int FieldsLeftToProduce { get; private set; }

    public GainProduce() : this(null) { }

    public GainProduce(GameManager? gameManager) : this(gameManager, 0, 0, false, false) { }

    public GainProduce(GameManager? gameManager, short amount, short maxLevelUpgrade, bool millProduce, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false)
    {
        gainType = GainType.Produce;
        MillProduce = millProduce;
        FieldsLeftToProduce = amount;
    }

    public GameHex? GetCurrentField() => fieldToProduce;

    public int GetCurrentAmount() => amount;

    public bool ContainsFieldToProduce() => fieldToProduce != null;

    /// <summary>
    /// Looks at the current player's workers, not those of the step's own player; without a current
    /// player the answer is no.
    /// </summary>
    public override bool GainAvaliable() => gameManager.PlayerCurrent is { } current
        && current.matPlayer.workers.Any(worker => worker.position != current.GetCapital() && worker.position?.hexType != HexType.lake);

    public bool CheckLogic(GameHex? hex, int amount)
    {
        if (hex == null || hex.hexType is HexType.capital or HexType.lake or HexType.factory || !player.OwnedFields(false).Contains(hex))
            return false;
        // In a village the idle workers set the limit. Elsewhere it is the workers on the hex plus
        // one for a working Mill: 2 workers on a farm allow 2, or 3 with the Mill.
        var limit = hex.hexType == HexType.village
            ? player.matPlayer.IdleWorkersCount()
            : player.matPlayer.workers.Count(worker => worker.position == hex) + (MillWorksOn(hex) ? 1 : 0);
        return amount <= limit && (FieldsLeftToProduce > 0 || MillProduce);
    }

    /// <summary>
    /// An empty set passes, so CanExecute also allows closing a production in which nothing was
    /// made.
    /// </summary>
    public bool CheckLogic(IReadOnlyDictionary<GameHex, int> fields) => fields.All(field => CheckLogic(field.Key, field.Value));

    public override bool CanExecute() => CheckLogic(ResourceFields);

    /// <summary>
    /// Carries out the stored request, for instance one read from a document; returns false if
    /// there is none.
    /// </summary>
    public bool ExecuteOnce() => ExecuteOnce(fieldToProduce, amount);

    public bool ExecuteOnce(GameHex? hex, int amount)
    {
        // A refusal leaves the board, the record and the count untouched.
        if (hex == null || !CheckLogic(hex, amount))
            return false;
        if (gameManager.IsMultiplayer)
        {
            fieldToProduce = hex;
            this.amount = amount;
            // Sent before the count drops: with 2 fields left the message says 2, and afterwards 1
            // remain.
            if (gameManager.ReportsStepsOf(player))
                gameManager.OnActionSent(new GainProduceMessage(hex, amount, (short)FieldsLeftToProduce));
        }
        if (hex.hexType == HexType.village)
            ProduceWorkers(hex, amount);
        else if (ResourceOf(hex.hexType) is { } resource)
            ProduceResource(hex, resource, amount);
        AddResourceField(hex, amount);
        // With 2 fields left, a hex where the Mill works leaves 2, but in the factory section it
        // leaves 1 like any other.
        if (!MillWorksOn(hex) || player.currentMatSection == MatPlayer.FactorySection)
            FieldsLeftToProduce--;
        return true;
    }

    /// <summary>
    /// Records without producing, which lets ReadXml restore hexes whose yield is already on the
    /// board. A hex recorded again keeps the last amount.
    /// </summary>
    public bool AddResourceField(GameHex hex, int amount)
    {
        ResourceFields[hex] = amount;
        return true;
    }

    public void SelectAction() => ActionSelected = true;

    /// <summary>Everything has been produced hex by hex; this only closes the production.</summary>
    public override void Execute()
    {
        Gained = true;
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new GainProduceMessage());
    }

    public override void Upgrade()
    {
        base.Upgrade();
        // Starts over from the new Amount, whatever had been used up.
        FieldsLeftToProduce = Amount;
    }

    public override void Clear()
    {
        base.Clear();
        ResourceFields.Clear();
        fieldToProduce = null;
        FieldsLeftToProduce = Amount;
    }

    public override LogInfo GetLogInfo() => new ProductionLogInfo(gameManager)
    {
        Type = LogInfoType.Produce,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        Hexes = new(ResourceFields),
        MillUsed = MillProduce,
    };

    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        // A document can switch the Mill on but not off.
        MillProduce |= reader.Has("Mill");
        FieldsLeftToProduce = reader.GetNumber("Fields");
        foreach (var child in reader.ReadChildren())
        {
            // A Hex directly below the step is the stored request; those inside the Fields element
            // have been produced already. The number read above shares the name Fields but is the
            // count left.
            if (child.Name == "Hex")
                (fieldToProduce, amount) = ReadField(child);
            else if (child.Name == "Fields")
                foreach (var field in child.ReadChildren().Select(ReadField))
                    AddResourceField(field.Hex, field.Amount);
        }
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        writer.WriteFlag("Mill", MillProduce);
        writer.WriteNumber("Fields", FieldsLeftToProduce);
        // Execute keeps the stored request, so Gained has to tell that it is over and need not be
        // written.
        if (fieldToProduce != null && !Gained)
            WriteField(writer, fieldToProduce, amount);
        if (ResourceFields.Count == 0)
            return;
        writer.WriteStartElement("Fields");
        foreach (var (hex, produced) in ResourceFields)
            WriteField(writer, hex, produced);
        writer.WriteEndElement();
    }

    (GameHex Hex, int Amount) ReadField(XmlReader reader)
        => (reader.ReadHex(gameManager) ?? throw new XmlException("A production has no hex"), reader.GetNumber("Amount"));

    static void WriteField(XmlWriter writer, GameHex hex, int amount)
    {
        writer.WriteStartElement("Hex");
        writer.WriteHex(hex);
        writer.WriteNumber("Amount", amount);
        writer.WriteEndElement();
    }

    /// <summary>
    /// Null means that the land gives no resource; a village is one such case, handled apart by
    /// ExecuteOnce.
    /// </summary>
    internal static ResourceType? ResourceOf(HexType land) => land switch
    {
        HexType.mountain => ResourceType.metal,
        HexType.forest => ResourceType.wood,
        HexType.farm => ResourceType.food,
        HexType.tundra => ResourceType.oil,
        _ => null,
    };

    /// <summary>
    /// Needs both the flag and the player's own Mill on this very hex.
    /// </summary>
    bool MillWorksOn(GameHex hex) => MillProduce && hex.HasMillOf(player);

    /// <summary>
    /// Runs a separate worker step from start to end. It is new and knows no player, so the player
    /// is set before the hex and amount.
    /// </summary>
    void ProduceWorkers(GameHex hex, int amount)
    {
        var workers = new GainWorker(gameManager) { LogInfoType = LogInfoType.Produce };
        workers.SetPlayer(player);
        workers.SetLocationAndWorkersAmount(hex, amount);
        workers.Execute();
    }

    void ProduceResource(GameHex hex, ResourceType resource, int amount)
    {
        hex.resources[resource] += amount;
        // Where nothing is made there is nothing to show, and the hex would wait for it for ever.
        if (amount == 0 || !gameManager.ReplaysStepsUnwatched())
            return;
        hex.skipTopActionPresentationUpdate = true;
        // Taken after the yield was added: 1 oil and 2 produced give a snapshot of 3.
        hex.snapshotResourcesAfterTopAction = new(hex.resources);
        gameManager.EnemyProduceResources(new ProduceEnemyActionInfo
        {
            actionOwner = player.matFaction.faction,
            actionType = LogInfoType.Produce,
            fromEncounter = IsEncounter,
            hex = hex,
            resourceType = resource,
            amount = amount,
        });
    }
}
