/*
 * Ranks the gains an upgrade can touch by the bot's faction and player mat and, for some seats, by
 * difficulty, mechs, buildings or objective. Of picks one table for the bot, and Get reads a
 * single number from it. The tables are variations of a few shared ones, made with the with
 * expression, so a changed number in common reaches those that don't override it.
 */
namespace Velmor.GameLogic;

/// <summary>
/// How much a bot wants to improve each gain of the upper row, and to cheapen the bottom action with each gain of the lower
/// row. Only the order within a row counts.
/// </summary>
readonly record struct AiUpgradePriorities(
    int Coin = 140, int Popularity = 150, int Power = 180, int CombatCard = 160, int Produce = 170, int Move = 190,
    int Upgrade = 90, int Mech = 80, int Building = 70, int Recruit = 60)
{
    const int Unwanted = 1;

    /// <summary>What most bots want.</summary>
    static readonly AiUpgradePriorities common = new(Coin: 140);
    /// <summary>
    /// Static fields are initialised from top to bottom, so common has to stand above this line;
    /// copied earlier, it would hold zeros. Power 190 now beats Move 180, where common has 180
    /// against 190.
    /// </summary>
    static readonly AiUpgradePriorities powerFirst = common with { Power = 190, Move = 180 };
    /// <summary>
    /// The lower row becomes Upgrade 90, Recruit 80, Mech 70, Building 60.
    /// </summary>
    static readonly AiUpgradePriorities recruitsBeforeMechs = common with { Mech = 70, Building = 60, Recruit = 80 };

    /// <summary>
    /// The first matching arm wins, and an arm whose isHard guard fails drops through to common. A
    /// hard Dezevez bot on the Agricultural mat has Building 80 between Upgrade 90 and Mech 70
    /// until it owns a building, then 50, behind Recruit 60.
    /// </summary>
    public static AiUpgradePriorities Of(AiPlayer bot)
    {
        var player = bot.player;
        var isHard = player.aiDifficulty == AIDifficulty.Hard;
        // Counted anew on each call, so the order can change during a game: for Rovuzu on the
        // Agricultural mat Mech falls from 80 to 64, between Building 70 and Recruit 60, after the
        // first mech.
        var mechs = player.matFaction.mechs.Count;
        return (player.matFaction.faction, player.matPlayer.matType) switch
        {
            (Faction.Dezevez, PlayerMatType.Industrial) => powerFirst with { Upgrade = 70, Mech = 60, Building = 80, Recruit = 90 },
            (Faction.Dezevez, PlayerMatType.Patriotic or PlayerMatType.Mechanical) => recruitsBeforeMechs,
            (Faction.Dezevez, PlayerMatType.Agricultural) => isHard
                ? common with { Mech = 70, Building = player.matPlayer.buildings.Count == 0 ? 80 : 50 }
                : common with { Building = 60, Recruit = 70 },

            (Faction.Raruda, PlayerMatType.Patriotic or PlayerMatType.Innovative) when isHard => recruitsBeforeMechs,
            (Faction.Raruda, PlayerMatType.Militant) when isHard => common with { Popularity = 160, CombatCard = 150 },

            (Faction.Rovuzu, PlayerMatType.Industrial) => powerFirst with { Mech = mechs == 0 ? 80 : 50 },
            (Faction.Rovuzu, PlayerMatType.Engineering) => powerFirst,
            (Faction.Rovuzu, PlayerMatType.Agricultural) => common with { Mech = mechs == 0 ? 80 : 64 },

            (Faction.Dudaror, PlayerMatType.Patriotic or PlayerMatType.Mechanical) => recruitsBeforeMechs,

            (Faction.Dovida, PlayerMatType.Engineering or PlayerMatType.Agricultural) when isHard => common with { Recruit = 100 },
            (Faction.Dovida, PlayerMatType.Militant) when isHard => common with { Upgrade = 80, Mech = 90 },
            (Faction.Dovida, PlayerMatType.Innovative) when isHard => recruitsBeforeMechs with { Popularity = 160, CombatCard = 150 },

            (Faction.Varuza, PlayerMatType.Industrial) => common with { CombatCard = 200 },

            (Faction.Vuveve, PlayerMatType.Industrial)
                => powerFirst with { Popularity = 160, CombatCard = 170, Produce = 150, Mech = 60, Building = 80, Recruit = 70 },
            (Faction.Vuveve, PlayerMatType.Engineering) => recruitsBeforeMechs,
            (Faction.Vuveve, PlayerMatType.Patriotic) => common with { Coin = 200, Building = 60, Recruit = mechs < 2 ? 70 : 85 },
            (Faction.Vuveve, PlayerMatType.Mechanical) when isHard && bot.strategicAnalysis.objectiveBalancedWorkforce => common with { Recruit = 85 },
            (Faction.Vuveve, PlayerMatType.Agricultural) => common with { Mech = mechs < 2 ? 80 : 50, Building = 60, Recruit = 70 },
            _ => common,
        };
    }

    /// <summary>
    /// Any other gain gets 1, below 50, the lowest number in the tables, so it loses to the named
    /// ones.
    /// </summary>
    public int Get(GainType gain) => gain switch
    {
        GainType.Coin => Coin,
        GainType.Popularity => Popularity,
        GainType.Power => Power,
        GainType.CombatCard => CombatCard,
        GainType.Produce => Produce,
        GainType.Move => Move,
        GainType.Upgrade => Upgrade,
        GainType.Mech => Mech,
        GainType.Building => Building,
        GainType.Recruit => Recruit,
        _ => Unwanted,
    };
}
