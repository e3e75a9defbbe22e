/*
 * Holds the starting positions of the eleven tutorial missions as data, one MissionStart for each,
 * found by mission id as the index. MissionStart.SetUp applies an entry: it settles the cards,
 * offers the factions and mats, seats the players, then places pieces, encounters and resources.
 * What the data cannot express stands in a Further step, which runs after all that and just before
 * Finish. Those steps count on the seating order, with the person as players[0] and bots after,
 * and on workers keeping the order in which the entry lists them. The entries keep no match of
 * their own; it is passed in on each set-up.
 */
using static Velmor.GameLogic.PlayerMatType;

namespace Velmor.GameLogic;

/// <summary>
/// The positions of the eleven tutorial missions. Their scripts point at the hexes and pieces placed here, by place, count and
/// order.
/// </summary>
static class MissionStarts
{
    /// <summary>
    /// A property left out and one set to null differ: without Objectives, FactoryCards or
    /// Encounters the decks or the board are emptied, while null keeps what is there. Mats has one
    /// entry for each faction, in the same order. The worker triples start with the count, so (5,
    /// 1, 4) means five workers on (1, 4), whereas characters and mechs have only x and y. In a
    /// faction, 14, 3 means power 14 and three combat cards; with no power given, the game's own
    /// mat is used.
    /// </summary>
    public static readonly MissionStart[] All =
    [
        // 0: How the game is won
        new(new(Faction.Dezevez, 14, 3), new(Faction.Dudaror, 0, 0, AbilityPerk.Coercion, FixedStart.VaruzaMechs))
        {
            // Replaces the default of two. Bots is left out, so only the person is seated,
            // although two factions and two mats are on offer.
            DealtFor = 1,
            Mats = [Tutorial01StarsB, Tutorial01StarsB],
            Person = new((1, 3), (5, 1, 4)) { Mechs = [(2, 3), (0, 4), (1, 4)] },
            Objectives = null,
            FactoryCards = null,
            Encounters = null,
            Resources = [(1, 4, ResourceType.metal, 3), (6, 4, ResourceType.metal, 2), (5, 4, ResourceType.food, 2)],
        },
        // 1: Movement
        new(new FactionOnOffer(Faction.Dezevez, 4, 3))
        {
            DealtFor = 1,
            Mats = [Tutorial02Stars],
            Person = new((2, 5), (4, 1, 4)) { Mechs = [(1, 4)] },
            Objectives = null,
            FactoryCards = null,
            Resources = [(2, 5, ResourceType.food, 2), (2, 3, ResourceType.metal, 2)],
        },
        // 2: Battles
        new(new(Faction.Dezevez, 1, 3), new(Faction.Rovuzu, 10))
        {
            Mats = [Tutorial03Player, Tutorial03Enemy],
            Person = new((3, 3), (1, 1, 3), (1, 0, 4)) { Mechs = [(3, 3)] },
            Bots = [new((5, 1), (2, 4, 2)) { Mechs = [(2, 3)] }],
            FactoryCards = null,
            Further = (match, _) => match.players[0].combatCards = [new CombatCard(2), new CombatCard(2), new CombatCard(2), new CombatCard(3)],
        },
        // 3: Factory and encounters
        new(new FactionOnOffer(Faction.Rovuzu, 1, 1, AbilityPerk.Swim))
        {
            Mats = [Tutorial04Player],
            Person = new((4, 4), (2, 4, 1)),
            FactoryCards = [5, 6],
            EncounterCards = [13],
            Encounters = [(2, 6)],
        },
        // 4: Produce and trade
        new(new FactionOnOffer(Faction.Rovuzu, 5))
        {
            Mats = [Tutorial05Player],
            Person = new((4, 0), (1, 5, 1), (2, 4, 2), (3, 4, 1)),
            Encounters = [(2, 6)],
        },
        // 5: Upgrade
        new(new(Faction.Vuveve, 1, 4), new(Faction.Rovuzu, 1, 4))
        {
            Mats = [Tutorial06Player, Agricultural],
            Person = new((0, 7), (1, 1, 7), (1, 0, 6)),
            Resources = [(1, 7, ResourceType.oil, 3), (0, 6, ResourceType.metal, 2)],
        },
        // 6: Deploy
        new(new FactionOnOffer(Faction.Vuveve, 3, 4))
        {
            Mats = [Tutorial07Player],
            Person = new((1, 6), (2, 0, 6)) { Mechs = [(0, 6)] },
            Resources = [(0, 6, ResourceType.oil, 1), (0, 6, ResourceType.wood, 2), (0, 6, ResourceType.metal, 1), (1, 6, ResourceType.metal, 2)],
            Further = (match, start) =>
            {
                // The offer above names no mechs and so falls back to VuveveMechs; the perk's
                // index must come from that same list. If the offer gets its own mechs, this
                // lookup has to change with it.
                match.players[0].matFaction.SkillUnlocked[FixedStart.VuveveMechs.IndexOf(AbilityPerk.Disarm)] = true;
                // SetUp has cleared the encounters by now; this marks the hex under the person's
                // character as both used and taken.
                start.Hex(1, 6).encounterUsed = start.Hex(1, 6).encounterTaken = true;
            },
        },
        // 7: Build
        new(new(Faction.Vuveve, 2), new(Faction.Varuza, 2))
        {
            Mats = [Tutorial08Player, Tutorial08Player],
            Person = new((1, 7), (1, 0, 6), (1, 1, 6), (1, 1, 7)),
            Resources = [(0, 6, ResourceType.metal, 2), (3, 6, ResourceType.wood, 4), (3, 7, ResourceType.wood, 2), (3, 6, ResourceType.oil, 1)],
            Further = BuildMineAndArmory,
        },
        // 8: Enlist
        new(new(Faction.Dezevez, 2, 3), new(Faction.Rovuzu, 4, 2), new(Faction.Vuveve, 1, 6))
        {
            Mats = [Tutorial09Player, Tutorial09AIRovuzu, Tutorial09AIVuveve],
            Person = new((1, 3), (2, 0, 4)),
            Bots = [new(), new()],
            Resources = [(0, 4, ResourceType.food, 3)],
            Further = (match, start) =>
            {
                // Skipping the first player leaves out the person. The two bots have empty Pieces,
                // so their pieces stand as in every game.
                foreach (var bot in match.players.Skip(1))
                    start.Enlist(bot, DownActionType.Enlist, GainType.Coin);
            },
        },
        // 9: Objectives and factions
        new(new FactionOnOffer(Faction.Rovuzu, 8, 1, AbilityPerk.Swim, FixedStart.RovuzuMechs))
        {
            Mats = [Tutorial10Player],
            Person = new((5, 5), (1, 5, 1), (1, 4, 1)),
            Objectives = [4, 11],
            Encounters = [(2, 6)],
        },
        // 10: End of the game
        new(new(Faction.Rovuzu), new(Faction.Dezevez))
        {
            Mats = [Tutorial11Player, Tutorial11Enemy],
            Person = new((4, 0), (1, 4, 1), (1, 4, 4)),
            Bots = [new((1, 4))],
            Objectives = [9, 18],
            Further = PlayUpToTheLastStar,
        },
    ];

    static void BuildMineAndArmory(GameManager match, FixedStart start)
    {
        var person = match.players[0];
        start.Hex(1, 7).Owner = person;
        start.Hex(0, 6).Owner = person;
        // Runs while the third worker is still on (1, 7) and the first on (0, 6), so each
        // structure has its worker.
        start.Build(person, 0, 1, 7);
        start.Build(person, 2, 0, 6);
        // Only now may the third worker leave (1, 7); moved earlier, it would be missing for the
        // first Build.
        start.Place(person.matPlayer.workers[2], 0, 6);
    }

    /// <summary>Both players have five stars.</summary>
    static void PlayUpToTheLastStar(GameManager match, FixedStart start)
    {
        // Needs the entry's one bot: without it there is no players[1] and this line throws.
        var (person, bot) = (match.players[0], match.players[1]);
        match.SetStructureBonusCard(new OccupationTunnelCard());
        start.Hex(4, 1).Owner = person;
        start.Hex(3, 2).Owner = person;
        start.Hex(5, 3).Owner = person;

        // A structure needs a worker beside it, so one goes round.
        var builder = person.matPlayer.workers[1];
        // The builder stays on (4, 4) for this one, because the first worker is on (4, 1). Its
        // last move below takes it back to (4, 4), so the workers end where the entry put them.
        start.Build(person, 2, 4, 1);
        start.Place(builder, 3, 2);
        start.Build(person, 3, 3, 2);
        start.Place(builder, 5, 3);
        start.Build(person, 0, 5, 3);
        start.Place(builder, 4, 4);
        start.AddResources(4, 1, ResourceType.wood, 5);

        (person.Popularity, person.Coins, person.Power) = (0, 7, 0);
        (bot.Popularity, bot.Coins, bot.Power) = (16, 10, 1);
        foreach (var player in match.players)
        {
            player.BattleVictory();
            player.BattleVictory();
            // Each of the four down actions gets one recruit, and each recruit a different bonus.
            start.Enlist(player, DownActionType.Enlist, GainType.Coin);
            start.Enlist(player, DownActionType.Deploy, GainType.CombatCard);
            start.Enlist(player, DownActionType.Build, GainType.Power);
            start.Enlist(player, DownActionType.Upgrade, GainType.Popularity);
        }
        // Belongs with the Objective star below, which the bot does not get.
        person.CompleteObjective(0);
        // Granted directly, whatever the values above say: the person has Power 0 and the bot 1,
        // yet both receive the Power star.
        foreach (var star in (StarType[])[StarType.Combat, StarType.Combat, StarType.Objective, StarType.Power])
            person.GainStar(star);
        foreach (var star in (StarType[])[StarType.Combat, StarType.Combat, StarType.Power])
            bot.GainStar(star);
    }
}
