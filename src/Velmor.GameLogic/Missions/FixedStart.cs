using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Services;

namespace Velmor.GameLogic;

/// <summary>Sets a match up from a fixed position in place of a deal, for missions and challenges.</summary>
sealed class FixedStart
{
    const int Person = 0;
    const int MediumBot = 2;

    // What the mechs of the standard mats can do; a mission may give a faction the mechs of another.
    public static readonly AbilityPerk[] VuveveMechs =
        [AbilityPerk.RiverwalkToMountain | AbilityPerk.RiverwalkToForest, AbilityPerk.Underpass, AbilityPerk.Disarm, AbilityPerk.Speed];
    public static readonly AbilityPerk[] VaruzaMechs =
        [AbilityPerk.RiverwalkToFarm | AbilityPerk.RiverwalkToTundra, AbilityPerk.Wayfare, AbilityPerk.Scout, AbilityPerk.Speed];
    public static readonly AbilityPerk[] RovuzuMechs =
        [AbilityPerk.RiverwalkToMountain | AbilityPerk.RiverwalkToForest, AbilityPerk.Seaworthy, AbilityPerk.Artillery, AbilityPerk.Speed];

    readonly GameManager match;

    /// <param name="match">Whatever it held before is gone.</param>
    /// <param name="numberOfPlayers">One more factory card than this is on offer.</param>
    public FixedStart(GameManager match, int numberOfPlayers)
    {
        this.match = match;
        match.InitMap();
        match.promoCardsOn = true;
        match.SetCardDecks(numberOfPlayers);
        match.encounterCards.ClearDeck();
        match.availableFactions.Clear();
        match.availableActionMats.Clear();
        match.GameStartTime = GameServices.UtcNow;
    }

    public GameHex Hex(int x, int y) => match.gameBoard.hexMap[x, y];

    public void OfferFaction(Faction faction, int power, int combatCards, AbilityPerk ability, AbilityPerk[] mechs)
        => match.availableFactions.Add(new MatFaction(match, faction, power, combatCards, ability, mechs));

    public void OfferMats(params ReadOnlySpan<PlayerMatType> types)
    {
        foreach (var type in types)
            match.availableActionMats.Add(new MatPlayer(match, type));
    }

    /// <summary>Leaves just these objectives, the first to be drawn first.</summary>
    public void KeepObjectives(params ReadOnlySpan<int> ids)
    {
        match.objectiveCards.ClearDeck();
        foreach (var id in ids)
            match.objectiveCards.AddCard(new ObjectiveCard(match, id));
    }

    public void KeepFactoryCards(params ReadOnlySpan<int> ids)
    {
        match.factoryCards.Clear();
        foreach (var id in ids)
            match.factoryCards.Add(new FactoryCard(id, match));
    }

    /// <summary>Seats a person with the next mats on offer.</summary>
    public Player SeatPerson() => SeatPerson(GameServices.Texts.Get("Common/Player"));

    public Player SeatPerson(string name, params ReadOnlySpan<StarType> stars) => Seat(name, Person, stars);

    public Player SeatBot() => SeatBot(GameServices.Texts.Get("Common/Bot"));

    public Player SeatBot(string name, params ReadOnlySpan<StarType> stars) => Seat(name, MediumBot, stars);

    public void Place(Unit unit, int x, int y) => unit.position = Hex(x, y);

    /// <summary>Takes away the workers with which every faction starts.</summary>
    public void RemoveWorkers(Player player) => player.matPlayer.workers.Clear();

    public void AddWorkers(Player player, int count, int x, int y)
    {
        for (var i = 0; i < count; i++)
            player.matPlayer.workers.Add(new Worker(match, player, 1, -1) { position = Hex(x, y) });
    }

    public void AddMech(Player player, int x, int y) => player.matFaction.mechs.Add(new Mech(match, player, 1) { position = Hex(x, y) });

    public void AddResources(int x, int y, ResourceType resource, int count) => Hex(x, y).resources[resource] += count;

    /// <summary>Builds the structure that belongs to a section of the player's mat, where one of the player's workers stands.</summary>
    public void Build(Player player, int section, int x, int y)
    {
        var gain = new GainBuilding(match);
        gain.SetPlayer(player);
        if (gain.SetStructureAndLocation(player.matPlayer.GetPlayerMatSection(section)?.ActionTop.Structure, Hex(x, y)))
            gain.Execute();
    }

    public void Enlist(Player player, DownActionType recruit, GainType bonus)
    {
        var gain = new GainRecruit(match);
        gain.SetPlayer(player);
        if (gain.SetSectionAndBonus(recruit, player.matFaction.GetOneTimeBonus(bonus)))
            gain.Execute();
    }

    /// <summary>Settles who controls what and who begins. How the position came about is no news for the players.</summary>
    public void Finish()
    {
        match.gameBoard.UpdateHexOwnerships();
        match.SortPlayers();
        match.actionLog.Clear();
    }

    /// <summary>Who decides for a player in missions and challenges, also after loading.</summary>
    public static AiPlayer BotOf(Player player, GameManager match)
        => player.IsHuman ? new AiPlayer(player, match) : new AiPlayerTutorial03(player, match);

    Player Seat(string name, int type, ReadOnlySpan<StarType> stars)
    {
        var seat = match.players.Count;
        var player = new Player(match, match.availableFactions[seat], match.availableActionMats[seat], type) { Name = name };
        player.aiPlayer = BotOf(player, match);
        foreach (var star in stars)
            player.GainStar(star);
        match.players.Add(player);
        return player;
    }
}
