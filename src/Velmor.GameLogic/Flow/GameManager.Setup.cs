using Velmor.GameLogic.Services;

namespace Velmor.GameLogic;

/// <summary>How a match is set up: at this device, or from what the game server dealt.</summary>
public partial class GameManager
{
    /// <summary>How many combat cards there are of each value, in the order in which they enter the deck.</summary>
    static readonly (int Value, int Amount)[] combatDeck = [(2, 16), (3, 12), (4, 8), (5, 6)];

    /// <summary>Sets up a local game.</summary>
    public void Init(List<MatAndFactionSelection.PlayerEntry> playerList, bool promoCardsOn, bool expansion, bool balanced)
    {
        TurnCount = 0;
        IsCampaign = false;
        missionId = -1;
        playerId = -1;
        IsMultiplayer = false;
        IsHotSeat = true;
        Drovenfall = expansion;
        InitMap();
        this.promoCardsOn = promoCardsOn;
        // New players draw their first cards, so the decks come before them.
        SetCardDecks(playerList.Count);
        players = MatAndFactionSelection.CreatePlayerList(this, playerList, expansion, balanced);
        gameBoard.UpdateHexOwnerships();
        SortPlayers();
        GameStartTime = GameServices.UtcNow;
        if (GetPlayersWithoutAICount() == 1)
            IsAIHotSeat = true;
    }

    /// <summary>Deals an online game at this device.</summary>
    public void InitServer(List<MatAndFactionSelection.PlayerEntry> playerList, bool promoCards, bool expansion, bool allRandom)
    {
        promoCardsOn = promoCards;
        Drovenfall = expansion;
        gameBoard.InitMap();
        SetCardDecks(playerList.Count);
        players = MatAndFactionSelection.CreatePlayerList(this, playerList, expansion, balanced: true);
        gameBoard.UpdateHexOwnerships();
        GameStartTime = GameServices.UtcNow;
        IsMultiplayer = true;
    }

    /// <summary>Begins the start of an online game; the seats and their cards follow from the server.</summary>
    public void InitMultiplayer()
    {
        InitMap();
        GameStarted = false;
        IsCampaign = false;
        IsAIHotSeat = false;
        IsMultiplayer = true;
        IsHotSeat = false;
    }

    public void InitPlayer(int faction, int matPlayerType, List<int> combatCards, List<int> objectiveCards, int type, string playerName)
    {
        var player = new Player(this, new MatFaction(this, (Faction)faction), new MatPlayer(this, (PlayerMatType)matPlayerType), type);
        foreach (var value in combatCards)
            player.AddCombatCard(new CombatCard(value));
        foreach (var id in objectiveCards)
            player.AddObjectiveCard(new ObjectiveCard(this, id));
        player.aiPlayer = new AiPlayer(player, this);
        player.Name = playerName;
        players.Add(player);
    }

    /// <param name="numberOfPlayers">The seats of the room.</param>
    /// <param name="playerIndex">The seat of this device in turn order.</param>
    /// <param name="structureBonus">The number of the structure bonus card.</param>
    /// <param name="isRanked">The result counts for the players' ratings.</param>
    /// <param name="isAsynchronous">The players need not be there at the same time.</param>
    /// <param name="isPrivate">The room was not open to everybody.</param>
    /// <param name="promoCards">The promo cards are in the decks.</param>
    public void StartMultiplayer(int numberOfPlayers, int playerIndex, int structureBonus, bool isRanked, bool isAsynchronous, bool isPrivate, bool promoCards)
    {
        TurnCount = 0;
        GameStarted = false;
        promoCardsOn = promoCards;
        IsRanked = isRanked;
        IsAsynchronous = isAsynchronous;
        IsPrivate = isPrivate;
        missionId = -1;
        // The length of the match is counted from here.
        GameStartTime = GameServices.UtcNow;
        SetAmountOfCombatCardsLeft();
        StructureBonus = CreateStructureBonusCard(structureBonus) ?? StructureBonus;
        gameBoard.UpdateHexOwnerships();
        SetOwnerIdFromFaction(players[playerIndex].matFaction.faction);
    }

    public void DisableTestingMode() => TestingMode = false;

    public void StartSpectatorMode()
    {
        SpectatorMode = true;
        SetAmountOfCombatCardsLeft();
    }

    public void SetOwnerIdFromFaction(Faction faction) => playerId = players.FindIndex(player => player.matFaction.faction == faction);

    public void StartGame()
    {
        GameStarted = true;
        GameLoaded?.Invoke();
    }

    public void SynchronizeGame()
    {
        GameStarted = true;
        if (players.Count >= 2)
            GameSynchronized?.Invoke();
    }

    /// <summary>Settles what a document leaves to be derived.</summary>
    public void AfterLoad()
    {
        if (IsHotSeat && GetPlayersWithoutAICount() == 1)
            IsAIHotSeat = true;
        // Challenges are played without encounters. Nobody could draw a card for one.
        if (!IsMultiplayer && encounterCards.CardsLeft() == 0)
            gameBoard.RemoveEncounters();
        gameBoard.UpdateHexOwnerships();
        combatManager.UpdateBattlefieldsOwners();
    }

    /// <summary>Empties the match for a new set-up.</summary>
    public void InitMap()
    {
        ClearDelegates();
        FactoryCardsShown = false;
        StatsCalculated = false;
        EndGamePerformed = false;
        SpectatorMode = false;
        GameFinished = false;
        LastEncounterCard = null;
        players.Clear();
        playerCurrentId = 0;
        gameBoard.InitMap();
        actionManager.BreakSectionAction(false);
        combatManager.Clear();
        combatManager.ClearDelegates();
        actionLog.Clear();
    }

    /// <summary>
    /// Fixes the turn order: whose mat has the lowest number starts, and the others follow in the order of their
    /// factions around the board.
    /// </summary>
    public void SortPlayers()
    {
        if (players.MinBy(player => player.matPlayer.StartingOrderNumber) is not { } first)
            return;
        players = [.. players.OrderBy(player => FactionsBetween(first.matFaction.faction, player.matFaction.faction))];
    }

    public void SetCardDecks(int numberOfPlayers)
    {
        combatCards.ClearDeck();
        usedCombatCards.ClearDeck();
        foreach (var (value, amount) in combatDeck)
            AddCombatCards(combatCards, amount, value);
        combatCards.ShuffleDeck();

        FillDeck(objectiveCards, Enumerable.Range(1, promoCardsOn ? NUMBER_OF_PROMO_OBJECTIVE_CARDS : NUMBER_OF_OBJECTIVE_CARDS),
            id => new ObjectiveCard(this, id));

        var structureBonusCards = new CardDeck<StructureBonusCard>(this);
        structureBonusCards.AddCards(
        [
            new EncounterNeighbourCard(),
            new InlineStructuresCard(),
            new OccupationResourceCard(),
            new OccupationTunnelCard(),
            new TunnelNeighbourCard(),
            new LakeNeighbourCard(),
        ]);
        structureBonusCards.ShuffleDeck();
        StructureBonus = structureBonusCards.GetCard();

        FillDeck(encounterCards, Enumerable.Range(1, promoCardsOn ? NUMBER_OF_PROMO_ENCOUNTER_CARDS : NUMBER_OF_ENCOUNTER_CARDS),
            id => new EncounterCard(id, this));

        var factoryDeck = new CardDeck<FactoryCard>(this);
        FillDeck(factoryDeck, Enumerable.Range(1, promoCardsOn ? NUMBER_OF_PROMO_FACTORY_CARDS : NUMBER_OF_FACTORY_CARDS),
            id => new FactoryCard(id, this));
        factoryCards.Clear();
        factoryCards.AddRange(factoryDeck.GetCards(numberOfPlayers + 1));
    }

    public void SetAmountOfCombatCardsLeft()
        => amountOfCombatCardsLeft = NUMBER_OF_COMBAT_CARDS - players.Sum(player => player.combatCards.Count);

    public void SetStructureBonusCard(StructureBonusCard card) => StructureBonus = card;

    public bool PromoCardsEnabled() => promoCardsOn;

    public bool EnablePromoCardsEnabled() => promoCardsOn;

    /// <summary>The promo cards in play, by the names that the telemetry uses.</summary>
    public string GetUnlockedPromoCards()
    {
        if (!promoCardsOn)
            return "";
        if (serializedPromoCards.Length == 0)
        {
            serializedPromoCards = string.Join(',',
            [
                .. NamePromoCards("encounter_card_", NUMBER_OF_ENCOUNTER_CARDS, NUMBER_OF_PROMO_ENCOUNTER_CARDS),
                .. NamePromoCards("factory_card_", NUMBER_OF_FACTORY_CARDS, NUMBER_OF_PROMO_FACTORY_CARDS),
                .. NamePromoCards("objective_card_", NUMBER_OF_OBJECTIVE_CARDS, NUMBER_OF_PROMO_OBJECTIVE_CARDS),
            ]);
        }
        return serializedPromoCards;
    }

    static IEnumerable<string> NamePromoCards(string prefix, int standardCards, int allCards)
        => Enumerable.Range(standardCards + 1, allCards - standardCards).Select(id => $"{prefix}{id}");

    static void AddCombatCards(CardDeck<CombatCard> deck, int amount, int value)
    {
        for (var i = 0; i < amount; i++)
            deck.AddCard(new CombatCard(value));
    }

    static void FillDeck<T>(CardDeck<T> deck, IEnumerable<int> ids, Func<int, T> createCard) where T : Card
    {
        deck.ClearDeck();
        deck.AddCards(ids.Select(createCard));
        deck.ShuffleDeck();
    }

    static StructureBonusCard? CreateStructureBonusCard(int id) => id switch
    {
        1 => new TunnelNeighbourCard(),
        2 => new LakeNeighbourCard(),
        3 => new EncounterNeighbourCard(),
        4 => new OccupationTunnelCard(),
        5 => new InlineStructuresCard(),
        6 => new OccupationResourceCard(),
        _ => null,
    };
}
