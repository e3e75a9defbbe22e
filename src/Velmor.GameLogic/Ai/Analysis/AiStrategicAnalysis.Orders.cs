/*
 * Ranks structures, mech skills and recruit bonuses for the bot's faction and player mat, and
 * picks the next structure and the next mech. Each update first writes a fixed ranking for the
 * seat into a priority map; a seat without a case leaves the map untouched, so the numbers already
 * there stay in force. Structures and mechs are then searched for the highest-ranked one still
 * missing. Recruits end at the ranking: no next one is chosen here.
 */
namespace Velmor.GameLogic;

/// <summary>What the bot builds, deploys and enlists next.</summary>
public partial class AiStrategicAnalysis
{
    public void UpdateBuildingOrder(AiPlayer aiPlayer)
    {
        switch (Seat(aiPlayer))
        {
            case (Faction.Varuza, PlayerMatType.Industrial):
            case (Faction.Rovuzu, PlayerMatType.Industrial or PlayerMatType.Engineering or PlayerMatType.Mechanical or PlayerMatType.Agricultural):
            case (Faction.Dezevez, PlayerMatType.Engineering or PlayerMatType.Patriotic):
                // Only the mill changes: 12 lifts it above the mine's default 10, while the other
                // three keep their order behind it.
                buildingPriority[BuildingType.Mill] = 12;
                break;
            case (Faction.Dudaror, PlayerMatType.Industrial):
            case (Faction.Vuveve, PlayerMatType.Patriotic or PlayerMatType.Agricultural):
                RankStructures(mine: 4, monument: 6, mill: 10, armory: 8);
                break;
            case (Faction.Dezevez, PlayerMatType.Industrial):
                RankStructures(mine: 10, monument: 4, mill: 8, armory: 6);
                break;
            case (Faction.Vuveve, PlayerMatType.Industrial):
                RankStructures(mine: 4, monument: 8, mill: 10, armory: 6);
                break;
            case (Faction.Vuveve, PlayerMatType.Engineering):
                RankStructures(mine: 4, monument: 6, mill: 8, armory: 10);
                break;
            case (Faction.Dovida, not (PlayerMatType.Industrial or PlayerMatType.Agricultural)):
                RankStructures(mine: 4, monument: 10, mill: 6, armory: 8);
                break;
        }
        // The mine is both the starting candidate and the result when all four structures stand,
        // so this value alone does not prove that something is left to build.
        buildingNext = BuildingType.Mine;
        foreach (var (type, priority) in buildingPriority)
        {
            // A built candidate gives way to any missing structure, whatever its rank; otherwise
            // only a strictly higher priority wins, so the earlier entry keeps a tie. With the
            // mine built and the defaults 9, 8 and 7 for the rest, the monument replaces the mine
            // and then holds.
            if (!IsBuilt(type) && (IsBuilt(buildingNext) || priority > buildingPriority[buildingNext]))
                buildingNext = type;
        }

        bool IsBuilt(BuildingType type) => aiPlayer.player.matPlayer.GetBuilding(type) != null;
    }

    public virtual void UpdateMechOrder(AiPlayer aiPlayer)
    {
        switch (Seat(aiPlayer))
        {
            case (Faction.Dezevez or Faction.Rovuzu, _):
                RankSkills(6, 8, 4, 10);
                break;
            case (Faction.Dudaror, PlayerMatType.Mechanical):
                RankSkills(10, 8, 6, 4);
                break;
            // The first match wins, so a mat with its own ranking has to stand above the catch-all
            // of its faction.
            case (Faction.Dudaror, _):
                RankSkills(8, 6, 4, 10);
                break;
            // Skill 3 at 11 overtakes skill 0 at 10: this mat unlocks in the order 3, 0, 1, 2, the
            // other Varuza mats in the order 0, 3, 1, 2.
            case (Faction.Varuza, PlayerMatType.Agricultural):
                RankSkills(10, 6, 4, 11);
                break;
            case (Faction.Varuza, _):
                RankSkills(10, 6, 4, 8);
                break;
            case (Faction.Vuveve, PlayerMatType.Industrial):
                RankSkills(9, 8, 4, 10);
                break;
            case (Faction.Vuveve, PlayerMatType.Patriotic):
                RankSkills(6, 11, 4, 10);
                break;
            case (Faction.Vuveve, PlayerMatType.Engineering):
                RankSkills(11, 8, 4, 10);
                break;
            case (Faction.Vuveve, _):
                RankSkills(6, 8, 4, 10);
                break;
        }
        ChooseNextMech(aiPlayer);
    }

    public void UpdateRecruitOrder(AiPlayer aiPlayer)
    {
        switch (Seat(aiPlayer))
        {
            case (Faction.Dezevez, PlayerMatType.Agricultural):
                RankRecruits(enlist: 8, upgrade: 4, build: 10, deploy: 6);
                break;
            case (Faction.Dudaror, PlayerMatType.Patriotic):
            case (Faction.Vuveve, PlayerMatType.Industrial):
                RankRecruits(enlist: 10, upgrade: 8, build: 6, deploy: 4);
                break;
            case (Faction.Dezevez or Faction.Dudaror or Faction.Varuza, _):
                RankRecruits(enlist: 10, upgrade: 4, build: 8, deploy: 6);
                break;
        }
    }

    /// <summary>
    /// The position in the list is the skill number, so 6, 8, 4, 10 puts skill 3 first, then 1, 0
    /// and 2. A shorter list would leave the remaining skills at their old priority.
    /// </summary>
    protected void RankSkills(params ReadOnlySpan<int> priorities)
    {
        for (var skill = 0; skill < priorities.Length; skill++)
            mechPriority[skill] = priorities[skill];
    }

    protected void ChooseNextMech(AiPlayer aiPlayer)
    {
        mechNext = -1;
        foreach (var (skill, priority) in mechPriority)
        {
            // The test for -1 must come before the comparison: it accepts the first locked skill
            // and keeps mechPriority from being asked for the key -1, which would throw.
            if (!aiPlayer.player.matFaction.SkillUnlocked[skill] && (mechNext == -1 || priority > mechPriority[mechNext]))
                mechNext = skill;
        }
    }

    void RankStructures(int mine, int monument, int mill, int armory)
    {
        buildingPriority[BuildingType.Mine] = mine;
        buildingPriority[BuildingType.Monument] = monument;
        buildingPriority[BuildingType.Mill] = mill;
        buildingPriority[BuildingType.Armory] = armory;
    }

    void RankRecruits(int enlist, int upgrade, int build, int deploy)
    {
        recruitPriority[DownActionType.Enlist] = enlist;
        recruitPriority[DownActionType.Upgrade] = upgrade;
        recruitPriority[DownActionType.Build] = build;
        recruitPriority[DownActionType.Deploy] = deploy;
    }
}
