namespace Velmor.GameLogic;

/// <summary>
/// The positions from which the tutorial missions start. Their scripts point at the hexes and pieces placed here, by
/// place, count and order.
/// </summary>
public partial class GameManager
{
    public void InitCampaign(int missionId, int campaignId)
    {
        IsMultiplayer = false;
        this.missionId = missionId;
        IsCampaign = true;
        TurnCount = 0;
        Action<GameManager>? setUp = missionId switch
        {
            0 => InitTutorialQuorB01,
            1 => InitTutorial02Quor,
            2 => InitTutorial03Quor,
            3 => InitTutorial04Quor,
            4 => InitTutorial05Quor,
            5 => InitTutorial06Quor,
            6 => InitTutorial07Quor,
            7 => InitTutorial08Quor,
            8 => InitTutorial09Quor,
            9 => InitTutorial10Quor,
            10 => InitTutorial11Quor,
            _ => null,
        };
        setUp?.Invoke(this);
    }

    public void InitTutorialQuorB01(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 1);
        start.OfferFaction(Faction.Dezevez, 14, 3, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Dudaror, 0, 0, AbilityPerk.Coercion, FixedStart.VaruzaMechs);
        start.OfferMats(PlayerMatType.Tutorial01StarsB, PlayerMatType.Tutorial01StarsB);
        var person = start.SeatPerson();
        start.Place(person.character, 1, 3);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 5, 1, 4);
        start.AddMech(person, 2, 3);
        start.AddMech(person, 0, 4);
        start.AddMech(person, 1, 4);
        start.Finish();
        start.AddResources(1, 4, ResourceType.metal, 3);
        start.AddResources(6, 4, ResourceType.metal, 2);
        start.AddResources(5, 4, ResourceType.food, 2);
    }

    public void InitTutorial02Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 1);
        start.OfferFaction(Faction.Dezevez, 4, 3, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferMats(PlayerMatType.Tutorial02Stars);
        var person = start.SeatPerson();
        start.Place(person.character, 2, 5);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 4, 1, 4);
        start.AddMech(person, 1, 4);
        start.RemoveEncounters();
        start.Finish();
        start.AddResources(2, 5, ResourceType.food, 2);
        start.AddResources(2, 3, ResourceType.metal, 2);
    }

    public void InitTutorial03Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        start.KeepObjectives();
        start.OfferFaction(Faction.Dezevez, 1, 3, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Rovuzu, 10, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferMats(PlayerMatType.Tutorial03Player, PlayerMatType.Tutorial03Enemy);
        var person = start.SeatPerson();
        var bot = start.SeatBot();
        start.Place(person.character, 3, 3);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 1, 1, 3);
        start.AddWorkers(person, 1, 0, 4);
        start.AddMech(person, 3, 3);
        person.combatCards = [new CombatCard(2), new CombatCard(2), new CombatCard(2), new CombatCard(3)];
        start.Place(bot.character, 5, 1);
        start.RemoveWorkers(bot);
        start.AddWorkers(bot, 2, 4, 2);
        start.AddMech(bot, 2, 3);
        start.RemoveEncounters();
        start.Finish();
    }

    public void InitTutorial04Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        gameManager.encounterCards.AddCard(new EncounterCard(13, gameManager));
        start.KeepObjectives();
        start.KeepFactoryCards(5, 6);
        start.OfferFaction(Faction.Rovuzu, 1, 1, AbilityPerk.Swim, FixedStart.VuveveMechs);
        start.OfferMats(PlayerMatType.Tutorial04Player);
        var person = start.SeatPerson();
        start.Place(person.character, 4, 4);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 2, 4, 1);
        start.RemoveEncounters();
        start.Hex(2, 6).hasEncounter = true;
        start.Finish();
    }

    public void InitTutorial05Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        start.KeepObjectives();
        start.KeepFactoryCards();
        start.OfferFaction(Faction.Rovuzu, 5, 0, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferMats(PlayerMatType.Tutorial05Player);
        var person = start.SeatPerson();
        start.Place(person.character, 4, 0);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 1, 5, 1);
        start.AddWorkers(person, 2, 4, 2);
        start.AddWorkers(person, 3, 4, 1);
        start.RemoveEncounters();
        start.Hex(2, 6).hasEncounter = true;
        start.Finish();
    }

    public void InitTutorial06Quor(GameManager gameManager)
    {
        var start = new FixedStart(gameManager, 2);
        start.KeepObjectives();
        start.KeepFactoryCards();
        start.OfferFaction(Faction.Vuveve, 1, 4, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferFaction(Faction.Rovuzu, 1, 4, AbilityPerk.Dominate, FixedStart.VuveveMechs);
        start.OfferMats(PlayerMatType.Tutorial06Player, PlayerMatType.Agricultural);
        var person = start.SeatPerson();
        start.Place(person.character, 0, 7);
        start.RemoveWorkers(person);
        start.AddWorkers(person, 1, 1, 7);
        start.AddWorkers(person, 1, 0, 6);
        start.RemoveEncounters();
        start.Finish();
        start.AddResources(1, 7, ResourceType.oil, 3);
        start.AddResources(0, 6, ResourceType.metal, 2);
    }
}
