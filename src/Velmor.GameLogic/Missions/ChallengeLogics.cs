/*
 * Builds the fixed positions of the challenges with FixedStart, each with one person and two bots.
 * Factions and mats are offered first, because every seat takes the next of both in the order of
 * the offers. Units, resources and cards follow where a challenge needs them, and Finish comes
 * last to settle ownership and the order of players. All challenges but the second share
 * LateGame.SetUp and differ in the mats and stars they pass to it.
 */
namespace Velmor.GameLogic;

/// <summary>A late game: the person is one star away from its end.</summary>
public class ChallengeLogic1
{
    public void InitChallenge1(GameManager gameManager)
        => LateGame.SetUp(gameManager, PlayerMatType.Industrial, PlayerMatType.Engineering, LateGame.MixedStars, LateGame.CombatStars);
}

/// <summary>A game with battles at hand.</summary>
public class ChallengeLogic2
{
    public void InitChallenge2(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 3);
        // Three players put four factory cards on offer.
        start.KeepObjectives();
        // Seats follow this order: the person gets Dezevez with the Industrial mat, AIVaruza gets
        // Varuza with Engineering, and AIVuveve gets Vuveve with Mechanical. Moving a line would
        // change who plays what.
        start.OfferFaction(Faction.Dezevez, 6, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Varuza, 5, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Vuveve, 3, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferMats(PlayerMatType.Industrial, PlayerMatType.Engineering, PlayerMatType.Mechanical);
        var person = start.SeatPerson("Player");
        var varuza = start.SeatBot("AIVaruza");
        var vuveve = start.SeatBot("AIVuveve");
        start.Place(person.character, 3, 3);
        // Just the first two workers are moved; others stay where the faction's start put them.
        foreach (var worker in person.matPlayer.workers.Take(2))
            start.Place(worker, 0, 4);
        start.AddResources(3, 3, ResourceType.food, 2);
        foreach (var worker in vuveve.matPlayer.workers.Take(2))
            start.Place(worker, 1, 7);
        start.AddMech(person, 0, 4);
        start.AddMech(vuveve, 1, 4);
        start.AddMech(varuza, 3, 6);
        start.AddMech(person, 2, 6);
        start.Place(varuza.character, 3, 6);
        person.combatCards.Add(new CombatCard(2));
        varuza.combatCards.AddRange([new CombatCard(2), new CombatCard(2)]);
        gameManager.gameBoard.RemoveEncounters();
        // Ownership of the hexes is worked out from the units, so this must come after the last of
        // them is placed.
        start.Finish();
    }
}

/// <summary>The late game again, but a bot begins.</summary>
public class ChallengeLogic3
{
    public void InitChallenge3(GameManager gameManager)
        => LateGame.SetUp(gameManager, PlayerMatType.Engineering, PlayerMatType.Industrial, LateGame.CombatStars, LateGame.MixedStars);
}

public class ChallengeLogic4
{
    public void InitChallenge4(GameManager gameManager) => new ChallengeLogic3().InitChallenge3(gameManager);
}

static class LateGame
{
    public static readonly StarType[] MixedStars = [StarType.Combat, StarType.Objective, StarType.Workers, StarType.Structures];
    /// <summary>
    /// GainStar is called once for each entry, so a repeated type is gained again.
    /// </summary>
    public static readonly StarType[] CombatStars = [StarType.Combat, StarType.Combat, StarType.Combat, StarType.Combat];

    public static void SetUp(GameManager gameManager, PlayerMatType matOfPerson, PlayerMatType matOfDudaror,
        StarType[] starsOfDudaror, StarType[] starsOfVuveve)
    {
        var start = new FixedStart(gameManager, 3);
        // Without ids this empties the deck of objectives.
        start.KeepObjectives();
        start.OfferFaction(Faction.Dezevez, 15, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Dudaror, 0, 0, AbilityPerk.Coercion, FixedStart.VaruzaMechs);
        start.OfferFaction(Faction.Vuveve, 0, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferMats(matOfPerson, matOfDudaror, PlayerMatType.Mechanical);
        // Five stars in all: the four mixed ones and Upgrades.
        start.SeatPerson("Player", [.. MixedStars, StarType.Upgrades]);
        start.SeatBot("AIDudaror", starsOfDudaror);
        start.SeatBot("AIVuveve", starsOfVuveve);
        gameManager.gameBoard.RemoveEncounters();
        start.Finish();
    }
}
