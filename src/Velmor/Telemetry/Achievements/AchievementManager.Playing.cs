/// <summary>What can be gained before a match is over. A fault in here must not stop the match.</summary>
public static partial class AchievementManager
{
    /// <summary>
    /// StarsForBattles, EncountersInOneMatch and SectionsWithFactoryCard are compared for equality,
    /// HighRating as a lower limit.
    /// </summary>
    const int StarsForBattles = 2, EncountersInOneMatch = 5, SectionsWithFactoryCard = 5, HighRating = 1250;

    /// <summary>The three hexes at each home base, where a mine of somebody else is a nuisance.</summary>
    static readonly Dictionary<Faction, (int X, int Y)[]> bases = new()
    {
        [Faction.Dezevez] = [(1, 3), (0, 4), (1, 4)],
        [Faction.Raruda] = [(1, 1), (2, 1), (1, 2)],
        [Faction.Rovuzu] = [(4, 1), (5, 1), (4, 2)],
        [Faction.Dudaror] = [(6, 3), (5, 4), (6, 4)],
        [Faction.Dovida] = [(5, 6), (6, 6), (6, 7)],
        [Faction.Varuza] = [(3, 7), (4, 7), (3, 8)],
        [Faction.Vuveve] = [(0, 6), (1, 6), (1, 7)],
    };

    public static void UpdateAchievementStars(StarType starType, Player player) => Guarded(() =>
    {
        // Also turns away every call while no match is running, since CorrectGameMode is false
        // without one.
        if (!CorrectGameMode(player)) return;
        // A combat star counts only when the player holds exactly two of them; with one, the guard
        // fails and the default arm gives null. The other kinds count with their first star.
        Achievements? gained = starType switch
        {
            StarType.Upgrades => Achievements.UpgradeStar,
            StarType.Mechs => Achievements.MechStar,
            StarType.Structures => Achievements.StructureStar,
            StarType.Recruits => Achievements.EnlistStar,
            StarType.Workers => Achievements.WorkersStar,
            StarType.Objective => Achievements.ObjectiveStar,
            StarType.Popularity => Achievements.PopularityStar,
            StarType.Power => Achievements.PowerStar,
            StarType.Combat when player.GetNumberOfStars(StarType.Combat) == StarsForBattles => Achievements.BattleStars,
            _ => null,
        };
        if (gained is { } achievement) UpdateAchievement(achievement);
    });

    /// <summary>Other people's turns bring stars, too, while one's own device is not in the match.</summary>
    public static void UpdateAchievementsOfStars(Player player)
    {
        // Stars that were handled before may come again without harm, because UpdateAchievement
        // skips what this run already counts as gained.
        foreach ((StarType star, int count) in player.stars)
            if (count > 0) UpdateAchievementStars(star, player);
    }

    /// <param name="winnerUsedPower">from the dial and the cards</param>
    public static void UpdateAchievementCombat(GameHex battlefield, Player winner, int winnerUsedPower, int defeatedUsedPower) => Guarded(() =>
    {
        // Passing this test also means that there is a match, which the Match! further down relies
        // on.
        if (!CorrectGameMode(winner)) return;
        if (winnerUsedPower == 0) UpdateAchievement(Achievements.CombatUse0Power);
        if (battlefield.hexType == HexType.lake) UpdateAchievement(Achievements.DefeatEnemyOnLake);
        if (battlefield.hexType == HexType.factory) UpdateAchievement(Achievements.DefeatEnemyOnFactory);
        // The order is winner, then defeated. If no defeated player is known, the second value is
        // null and neither case fits.
        switch (winner.matFaction.faction, Match!.combatManager.GetDefeated()?.matFaction.faction)
        {
            case (Faction.Raruda, Faction.Dovida):
                UpdateAchievement(Achievements.BeatDovidaWithRaruda);
                break;
            case (Faction.Dovida, Faction.Raruda):
                UpdateAchievement(Achievements.BeatRarudaWithDovida);
                break;
        }
        // The hex tells its characters apart by its owner, so the loser's side depends on who owns
        // it now: the enemy's if the winner holds the hex, otherwise the owner's.
        if (battlefield.Owner == winner ? battlefield.HasEnemyCharacter() : battlefield.HasOwnerCharacter()) UpdateAchievement(Achievements.DefeatEnemyHero);
    });

    /// <summary>The factory cards are offered, and none is taken yet.</summary>
    public static void UpdateAchievementFirstInFactory() => Guarded(() =>
    {
        // The test covers all players, the current one included, so it has to run before the card
        // is added to a mat. Afterwards that player's own fifth section would make it fail.
        if (Match is { PlayerCurrent: { } player } match && CorrectGameMode(player) && !match.players.Exists(HasFactoryCard))
            UpdateAchievement(Achievements.FirstInFactory);

        static bool HasFactoryCard(Player player) => player.matPlayer.matPlayerSectionsCount == SectionsWithFactoryCard;
    });

    public static void UpdateAchievementEncounter() => Guarded(() =>
    {
        // Holds at exactly five visits, so it has to be called after each encounter has been
        // counted; at four or six nothing happens.
        if (Match?.PlayerCurrent is { EncountersVisited: EncountersInOneMatch } player && CorrectGameMode(player)) UpdateAchievement(Achievements.Encounters);
    });

    /// <param name="hex">null: where the structure stands</param>
    public static void UpdateAchievementMine(Building building, GameHex? hex) => Guarded(() =>
    {
        // A given hex goes before the position of the building. If both are null, there is no
        // place to check and nothing is gained.
        if (building.buildingType != BuildingType.Mine || (hex ?? building.position) is not { } place) return;
        if (Match is not { PlayerCurrent: { } builder } match || !CorrectGameMode(builder)) return;
        // The builder's own base is left out. A mine on (1, 3) counts if another player has
        // Dezevez, but not if the builder has it or nobody does. A faction missing from bases
        // would throw, and Guarded would log it.
        if (match.players.Exists(other => other != builder && bases[other.matFaction.faction].Contains((place.posX, place.posY))))
            UpdateAchievement(Achievements.MineEnemyBase);
    });

    /// <summary>A lesson is finished.</summary>
    public static void UpdateAchievementTutorial() => UpdateAchievement(Achievements.FirstTutorial);

    /// <summary>The signed-in player's statistics have arrived. Many a match over days has ended while its winner was away.</summary>
    public static void CheckMultiplayerAchievements()
    {
        // A rating of exactly 1250 is enough.
        if (PlayerInfo.me.PlayerStats.ELO >= HighRating) UpdateAchievement(Achievements.ReachElo1250Rating);
        Guarded(static () =>
        {
            // Each game is handled by itself, so that the next one sees what the last one gained.
            // If two wins bring the last two missing factions, the second finds the first in
            // mappedAwards and completes the set. Games read again on a later call gain nothing
            // twice.
            foreach (var game in PlayerInfo.me.PlayerStats.GetGamesHistory())
                if (game is { Place: 1, Leaver: false }) UpdateAchievements([.. ForWinningAway(game)]);
        });
    }

    /// <summary>
    /// The caller does not learn of a failure. What was gained before the exception stays gained,
    /// and the rest of the check is dropped.
    /// </summary>
    static void Guarded(Action check)
    {
        try
        {
            check();
        }
        catch (Exception error)
        {
            Log.Error($"An achievement could not be checked: {error}");
        }
    }
}
