/*
 * Keeps a choice of structure and hex, and then puts that structure on the board.
 * SetStructureAndLocation stores the pair once CheckLogic accepts it, and CanExecute runs the same
 * check again on what is stored. Execute tests only for a missing choice, so CanExecute has to be
 * asked before it. Placing links structure, hex and player, and adds to the list whose length
 * tells whether the maximum is reached. Documents and messages name the structure by its mat
 * section.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>One of the player's four structures goes from the mat to the board.</summary>
public class GainBuilding : GainAction
{
    public Building? Structure { get; private set; }
    public GameHex? DeployField { get; private set; }

    public GainBuilding() : this(null) { }

    public GainBuilding(GameManager? gameManager) : this(gameManager, 0, 0, false) { }

    public GainBuilding(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Building;

    /// <summary>
    /// An encounter needs only a character's hex without a building and asks for no worker.
    /// Otherwise one worker must stand on a free hex that is neither capital nor lake.
    /// </summary>
    public override bool GainAvaliable()
    {
        if (IsMaxReached())
            return false;
        return IsEncounter
            ? player.character.position?.Building == null
            : player.matPlayer.workers.Any(worker => worker.position is { Building: null, hexType: not (HexType.capital or HexType.lake) });
    }

    /// <summary>
    /// The list holds structures already placed; Execute adds to it.
    /// </summary>
    public override bool IsMaxReached() => player.matPlayer.buildings.Count >= MatPlayer.AllBuildings;

    /// <summary>
    /// The hex must be among the player's own even in an encounter, where it must also be the one
    /// the character stands on.
    /// </summary>
    public bool CheckLogic(Building? structure, GameHex? hex)
    {
        if (!GainAvaliable() || structure == null || hex == null || structure.IsOnMap())
            return false;
        if (hex.Building != null || hex.hexType == HexType.lake || !player.OwnedFields(false).Contains(hex))
            return false;
        return IsEncounter ? hex == player.character.position : hex.GetOwnerWorkers().Count > 0;
    }

    public bool SetStructureAndLocation(Building? structure, GameHex? hex)
    {
        if (!CheckLogic(structure, hex))
            return false;
        Structure = structure;
        DeployField = hex;
        ActionSelected = true;
        return true;
    }

    /// <summary>
    /// Turns false once Execute has run, because the hex then holds a building.
    /// </summary>
    public override bool CanExecute() => CheckLogic(Structure, DeployField);

    public override void Execute()
    {
        // Without a full choice nothing is placed and Gained stays false.
        if (Structure == null || DeployField == null)
            return;
        // The Mill joins the production while it is not on the board yet.
        if (Structure.buildingType == BuildingType.Mill)
            Structure.GetBonus(player);
        Structure.position = DeployField;
        Structure.player = player;
        DeployField.Building = Structure;
        player.matPlayer.buildings.Add(Structure);
        Gained = true;
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new GainBuildingMessage(DeployField, FindSection(), IsEncounter));
        if (gameManager.ReplaysSteps())
        {
            // Set before the event, which hands over this same structure.
            Structure.enemySpawnAnimation = true;
            gameManager.EnemyBuild(new BuildEnemyActionInfo
            {
                actionOwner = player.matFaction.faction,
                actionType = LogInfoType.Build,
                fromEncounter = IsEncounter,
                buildingHex = DeployField,
                building = Structure,
            });
        }
        // Comes last, when the list already includes the new structure.
        player.matPlayer.CheckBuildingStar();
    }

    /// <summary>
    /// Forgets the choice only; a structure already placed stays on the board.
    /// </summary>
    public override void Clear()
    {
        base.Clear();
        Structure = null;
        DeployField = null;
    }

    public override LogInfo GetLogInfo() => new BuildLogInfo(gameManager)
    {
        Type = LogInfoType.Build,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        PlacedBuilding = Structure,
        Position = DeployField,
    };

    /// <summary>
    /// Needs the player set beforehand, since the index is looked up on that player's mat. Without
    /// an index the hex is not read either.
    /// </summary>
    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        if (!reader.Has("Index"))
            return;
        Structure = player.matPlayer.GetPlayerMatSection(reader.GetNumber("Index"))?.ActionTop?.Structure;
        if (reader.ReadHex(gameManager) is not { } hex)
            return;
        DeployField = hex;
        IsEncounter |= reader.Has("Enc");
    }

    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        if (Structure == null)
            return;
        var section = FindSection();
        if (section >= 0)
            writer.WriteNumber("Index", section);
        if (DeployField == null)
            return;
        writer.WriteHex(DeployField);
        writer.WriteFlag("Enc", IsEncounter);
    }

    /// <summary>The mat section whose top action holds the structure; -1 for none.</summary>
    int FindSection()
    {
        for (var id = 0; id < MatPlayer.Columns; id++)
        {
            // Compares by type, not by instance, and the first match wins. Both callers make sure
            // that Structure is set.
            if (player.matPlayer.GetPlayerMatSection(id)?.ActionTop?.Structure?.buildingType == Structure?.buildingType)
                return id;
        }
        return -1;
    }
}
