/*
 * Lays out the starting positions of the seventh to eleventh tutorial missions, one method to a
 * mission, through calls on a FixedStart made for the given match. Each method settles the cards,
 * offers factions and mats, seats the person and any bots, places pieces and goods, and closes
 * with Finish. Seating has to come before placing, because the characters, workers and mats that
 * are placed or changed belong to the Player that SeatPerson or SeatBot returns. Hexes are given
 * as x and y, and AddWorkers takes the count in front of them.
 */
namespace Velmor.GameLogic;

// The missions from the seventh on.
public partial class GameManager
{
    public void InitTutorial07Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        // Called without card numbers, this leaves the objective deck empty; numbers, as in
        // KeepObjectives(4, 11), name the cards it holds, the first to be drawn first.
        start.KeepObjectives();
        start.KeepFactoryCards();
        start.OfferFaction(Faction.Vuveve, 3, 4, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferMats(PlayerMatType.Tutorial07Player);
        var person = start.SeatPerson();
        start.Place(person.character, 1, 6);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 2, 0, 6);
        start.AddMech(person, 0, 6);
        // SkillUnlocked runs parallel to the mech list handed to OfferFaction, so the index must
        // be looked up in that same list.
        person.matFaction.SkillUnlocked[FixedStart.VuveveMechs.IndexOf(AbilityPerk.Disarm)] = true;
        start.RemoveEncounters();
        start.Hex(1, 6).encounterUsed = true;
        start.AddResources(0, 6, ResourceType.oil, 1);
        start.AddResources(0, 6, ResourceType.wood, 2);
        start.AddResources(0, 6, ResourceType.metal, 1);
        start.AddResources(1, 6, ResourceType.metal, 2);
        start.Finish();
    }

    public void InitTutorial08Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        start.KeepObjectives();
        start.KeepFactoryCards();
        start.OfferFaction(Faction.Vuveve, 2, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Varuza, 2, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferMats(PlayerMatType.Tutorial08Player, PlayerMatType.Tutorial08Player);
        var person = start.SeatPerson();
        start.Place(person.character, 1, 7);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 1, 0, 6);
        start.AddWorkers(person, 1, 1, 6);
        start.AddWorkers(person, 1, 1, 7);
        start.RemoveEncounters();
        start.Hex(1, 7).Owner = person;
        start.Hex(0, 6).Owner = person;
        // Both building hexes have their worker at this point, as a structure needs: the third one
        // added stands on (1, 7) and the first on (0, 6).
        start.Build(person, 0, 1, 7);
        start.Build(person, 2, 0, 6);
        // Must stay after the Build on (1, 7), where this worker stands until now. The move leaves
        // two workers on (0, 6), one on (1, 6) and none on (1, 7).
        start.Place(person.matPlayer.workers[2], 0, 6);
        start.AddResources(0, 6, ResourceType.metal, 2);
        start.AddResources(3, 6, ResourceType.wood, 4);
        start.AddResources(3, 7, ResourceType.wood, 2);
        start.AddResources(3, 6, ResourceType.oil, 1);
        start.Finish();
    }

    public void InitTutorial09Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        start.KeepObjectives();
        start.KeepFactoryCards();
        start.OfferFaction(Faction.Dezevez, 2, 3, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Rovuzu, 4, 2, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Vuveve, 1, 6, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        // The mats follow the order of the factions, which is also the order of seating: the
        // person, then Rovuzu, then Vuveve.
        start.OfferMats(PlayerMatType.Tutorial09Player, PlayerMatType.Tutorial09AIRovuzu, PlayerMatType.Tutorial09AIVuveve);
        var person = start.SeatPerson();
        var rovuzu = start.SeatBot();
        var vuveve = start.SeatBot();
        start.Place(person.character, 1, 3);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 2, 0, 4);
        start.RemoveEncounters();
        start.AddResources(0, 4, ResourceType.food, 3);
        start.Enlist(rovuzu, DownActionType.Enlist, GainType.Coin);
        start.Enlist(vuveve, DownActionType.Enlist, GainType.Coin);
        start.Finish();
    }

    public void InitTutorial10Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        start.KeepObjectives(4, 11);
        start.KeepFactoryCards();
        start.OfferFaction(Faction.Rovuzu, 8, 1, AbilityPerk.Swim, FixedStart.RovuzuMechs);
        start.OfferMats(PlayerMatType.Tutorial10Player);
        var person = start.SeatPerson();
        start.Place(person.character, 5, 5);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 1, 5, 1);
        start.AddWorkers(person, 1, 4, 1);
        start.RemoveEncounters();
        // Set after RemoveEncounters, which would otherwise wipe it; (2, 6) is then the one hex
        // with an encounter.
        start.Hex(2, 6).hasEncounter = true;
        start.Finish();
    }

    public void InitTutorial11Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        start.KeepObjectives(9, 18);
        gameManager.SetStructureBonusCard(new OccupationTunnelCard());
        start.KeepFactoryCards();
        // Added without start values of the mission's own, so the game's mat applies; popularity,
        // coins and power are overwritten further down.
        gameManager.availableFactions.Add(new MatFaction(gameManager, Faction.Rovuzu));
        gameManager.availableFactions.Add(new MatFaction(gameManager, Faction.Dezevez));
        start.OfferMats(PlayerMatType.Tutorial11Player, PlayerMatType.Tutorial11Enemy);
        var person = start.SeatPerson();
        var bot = start.SeatBot();
        start.Place(bot.character, 1, 4);
        start.Place(person.character, 4, 0);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 1, 4, 1);
        start.AddWorkers(person, 1, 4, 4);
        start.RemoveEncounters();
        start.Hex(4, 1).Owner = person;
        start.Hex(3, 2).Owner = person;
        start.Hex(5, 3).Owner = person;

        // A structure needs a worker beside it, so one goes round.
        var builder = person.matPlayer.workers[1];
        // The first worker already stands on (4, 1), so the builder is not needed here. It goes to
        // (3, 2) and (5, 3) for the other two structures and then back to (4, 4), where it began.
        start.Build(person, 2, 4, 1);
        start.Place(builder, 3, 2);
        start.Build(person, 3, 3, 2);
        start.Place(builder, 5, 3);
        start.Build(person, 0, 5, 3);
        start.Place(builder, 4, 4);
        start.AddResources(4, 1, ResourceType.wood, 5);

        person.Popularity = 0;
        bot.Popularity = 16;
        person.Coins = 7;
        bot.Coins = 10;
        person.Power = 0;
        bot.Power = 1;
        foreach (var player in new[] { person, bot })
        {
            // Two victories go with the two Combat stars granted below; keep the numbers equal.
            player.BattleVictory();
            player.BattleVictory();
            start.Enlist(player, DownActionType.Enlist, GainType.Coin);
            start.Enlist(player, DownActionType.Deploy, GainType.CombatCard);
            start.Enlist(player, DownActionType.Build, GainType.Power);
            start.Enlist(player, DownActionType.Upgrade, GainType.Popularity);
        }
        person.CompleteObjective(0);
        // Stars are granted outright, not worked out from the position: the person gets the Power
        // star although Power was just set to 0.
        foreach (var star in (StarType[])[StarType.Combat, StarType.Combat, StarType.Objective, StarType.Power])
            person.GainStar(star);
        foreach (var star in (StarType[])[StarType.Combat, StarType.Combat, StarType.Power])
            bot.GainStar(star);
        start.Finish();
    }
}
