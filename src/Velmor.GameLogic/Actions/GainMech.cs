/*
 * Keeps a choice of mech, hex and skill, and then deploys the mech and unlocks the skill.
 * SetMechAndLocation stores the three together after CheckLogic, CanExecute repeats that check,
 * and Execute relies on it, testing only for a missing mech or hex. The length of the player's
 * mech list decides whether the maximum is reached. Documents hold just the hex and the skill; the
 * mech is made from them on first use.
 */
using System.Xml;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic.Actions;

/// <summary>A new mech on the board, which unlocks one of the faction's four mech skills.</summary>
public class GainMech : GainAction
{
    /// <summary>A choice read from a document gets its mech when it is first needed: only then are the others there that it is counted after.</summary>
    public Mech? MechToDeploy
    {
        // Reading this can create the mech: the first read after a hex is known makes it, and
        // later reads return the same one. While there is no hex, null is returned and the next
        // read tries again.
        get => field ??= DeployField == null ? null : new Mech(gameManager, player, 1);
        private set;
    }

    public GameHex? DeployField { get; private set; }
    /// <summary>
    /// Index into both SkillUnlocked and abilities. Clear leaves it as it is, so it means something
    /// only while DeployField is set.
    /// </summary>
    public int SkillIndex { get; private set; }

    public GainMech() : this(null) { }

    public GainMech(GameManager? gameManager) : this(gameManager, 0, 0, false) { }

    public GainMech(GameManager? gameManager, short amount, short maxLevelUpgrade, bool isEncounter)
        : base(gameManager, amount, maxLevelUpgrade, isEncounter, false, false) => gainType = GainType.Mech;

    /// <summary>
    /// In an encounter no worker is needed.
    /// </summary>
    public override bool GainAvaliable() => !IsMaxReached()
        && (IsEncounter || player.matPlayer.workers.Any(worker => worker.position?.hexType is not (HexType.capital or HexType.lake)));

    public override bool IsMaxReached() => player.matFaction.mechs.Count >= MatFaction.AllMechs;

    public bool CheckLogic(Mech? mech, GameHex? hex, int skillIndex)
    {
        if (!GainAvaliable() || mech == null || hex == null || hex.hexType == HexType.lake || mech.IsOnMap())
            return false;
        // The range is tested before the lookup. With four skills of which the first is unlocked,
        // 0 and 4 are refused while 1 to 3 pass.
        if (skillIndex < 0 || skillIndex >= player.matFaction.SkillUnlocked.Length || player.matFaction.SkillUnlocked[skillIndex])
            return false;
        return IsEncounter ? hex == player.character.position : hex.Owner == player && hex.GetOwnerWorkers().Count > 0;
    }

    public bool SetMechAndLocation(Mech? mech, GameHex? hex, int skillIndex)
    {
        if (!CheckLogic(mech, hex, skillIndex))
            return false;
        MechToDeploy = mech;
        DeployField = hex;
        SkillIndex = skillIndex;
        ActionSelected = true;
        return true;
    }

    /// <summary>
    /// Turns false once Execute has run, because the skill is then unlocked.
    /// </summary>
    public override bool CanExecute() => CheckLogic(MechToDeploy, DeployField, SkillIndex);

    public override void Execute()
    {
        if (MechToDeploy == null || DeployField == null)
            return;
        Gained = true;
        MechToDeploy.spawnAnimation = true;
        MechToDeploy.position = DeployField;
        player.matFaction.mechs.Add(MechToDeploy);
        player.matFaction.SkillUnlocked[SkillIndex] = true;
        // Follows the Add, so the new mech is already in the list.
        player.matFaction.CheckMechStar();
        // Speed raises the move count at once; the other perks get no more here than their
        // unlocked flag.
        if (player.matFaction.abilities[SkillIndex] == AbilityPerk.Speed)
            player.UpgradeMaxMoveCount();
        if (gameManager.ReportsStepsOf(player))
            gameManager.OnActionSent(new GainMechMessage(DeployField, SkillIndex, IsEncounter));
        if (gameManager.ReplaysNewUnits())
            RaiseForReplay(MechToDeploy, DeployField);
    }

    public override void Clear()
    {
        base.Clear();
        // Also makes the getter build a new mech for the next choice that is read.
        MechToDeploy = null;
        DeployField = null;
    }

    public override LogInfo GetLogInfo() => new DeployLogInfo(gameManager)
    {
        Type = LogInfoType.Deploy,
        IsEncounter = IsEncounter,
        PlayerAssigned = player.matFaction.faction,
        DeployedMech = MechToDeploy,
        Position = DeployField,
        MechBonus = SkillIndex,
    };

    /// <summary>
    /// Without a hex the step stays without a choice, and the skill is not read.
    /// </summary>
    public override void ReadXml(XmlReader reader)
    {
        base.ReadXml(reader);
        if (reader.ReadHex(gameManager) is not { } hex)
            return;
        DeployField = hex;
        SkillIndex = reader.GetNumber("Skill");
        IsEncounter |= reader.Has("Enc");
    }

    /// <summary>
    /// The mech itself is not written, as the getter can make it again from the hex.
    /// </summary>
    public override void WriteXml(XmlWriter writer)
    {
        base.WriteXml(writer);
        if (DeployField == null)
            return;
        writer.WriteHex(DeployField);
        writer.WriteNumber("Skill", SkillIndex);
        writer.WriteFlag("Enc", IsEncounter);
    }

    void RaiseForReplay(Mech mech, GameHex hex)
    {
        // There must be a current player here: the fields and the units other than workers are
        // taken from that player, while actionOwner comes from the step's own.
        var current = gameManager.PlayerCurrent!;
        mech.enemySpawnAnimation = true;
        gameManager.EnemyDeploy(new DeployEnemyActionInfo
        {
            actionOwner = player.matFaction.faction,
            actionType = LogInfoType.Deploy,
            fromEncounter = IsEncounter,
            mechHex = hex,
            mechToDeploy = mech,
            skillIndex = SkillIndex,
            allHexes = current.OwnedFields(false),
            allPlayerBattleUnits = [.. current.GetAllUnits().Where(unit => unit.UnitType != UnitType.Worker)],
        });
    }
}
