namespace Velmor.GameLogic;

/// <summary>
/// The position from which a tutorial mission starts: a person and perhaps bots, with their mats, pieces and cards. All eleven
/// stand in <see cref="MissionStarts"/>.
/// </summary>
sealed record MissionStart(params FactionOnOffer[] Factions)
{
    /// <summary>The cards are dealt as for this many players.</summary>
    public int DealtFor { get; init; } = 2;
    public required PlayerMatType[] Mats { get; init; }
    public required Pieces Person { get; init; }
    /// <summary>One for each bot.</summary>
    public Pieces[] Bots { get; init; } = [];

    /// <summary>What the decks hold, the first to be drawn first; none leaves what was dealt.</summary>
    public int[]? Objectives { get; init; } = [];
    public int[]? FactoryCards { get; init; } = [];
    public int[] EncounterCards { get; init; } = [];

    /// <summary>Where somebody can be met; none leaves the board as it is.</summary>
    public (int X, int Y)[]? Encounters { get; init; } = [];
    public (int X, int Y, ResourceType Resource, int Count)[] Resources { get; init; } = [];

    /// <summary>What else the mission needs; last of all.</summary>
    public Action<GameManager, FixedStart>? Further { get; init; }

    public void SetUp(GameManager match)
    {
        var start = new FixedStart(match, DealtFor);
        foreach (var card in EncounterCards)
            match.encounterCards.AddCard(new EncounterCard(card, match));
        if (Objectives != null)
            start.KeepObjectives(Objectives);
        if (FactoryCards != null)
            start.KeepFactoryCards(FactoryCards);
        foreach (var faction in Factions)
            faction.Offer(match, start);
        start.OfferMats(Mats);

        var person = start.SeatPerson();
        var bots = Bots.Select(_ => start.SeatBot()).ToArray();
        Person.Place(start, person);
        foreach (var (pieces, bot) in Bots.Zip(bots))
            pieces.Place(start, bot);

        if (Encounters != null)
            match.gameBoard.RemoveEncounters();
        foreach (var (x, y) in Encounters ?? [])
            start.Hex(x, y).hasEncounter = true;
        foreach (var (x, y, resource, count) in Resources)
            start.AddResources(x, y, resource, count);
        Further?.Invoke(match, start);
        start.Finish();
    }
}

/// <summary>A faction's mat.</summary>
/// <param name="Power">the start values of a mat of the mission's own; without them it is the mat of the game</param>
/// <param name="Mechs">those of Vuveve, if none are named</param>
sealed record FactionOnOffer(Faction Faction, int? Power = null, int CombatCards = 0, AbilityPerk Ability = AbilityPerk.Dominate, AbilityPerk[]? Mechs = null)
{
    public void Offer(GameManager match, FixedStart start)
    {
        if (Power is { } power)
            start.OfferFaction(Faction, power, CombatCards, Ability, Mechs ?? FixedStart.VuveveMechs);
        else
            match.availableFactions.Add(new MatFaction(match, Faction));
    }
}

/// <summary>Where a player's pieces stand; what is left out stands as in every game.</summary>
sealed record Pieces((int X, int Y)? Character = null, params (int Count, int X, int Y)[] Workers)
{
    public (int X, int Y)[] Mechs { get; init; } = [];

    public void Place(FixedStart start, Player player)
    {
        if (Character is { } place)
            start.Place(player.character, place.X, place.Y);
        if (Workers.Length > 0)
            start.RemoveWorkers(player);
        foreach (var (count, x, y) in Workers)
            start.AddWorkers(player, count, x, y);
        foreach (var (x, y) in Mechs)
            start.AddMech(player, x, y);
    }
}
