/*
 * Plays a random online match between a server and several devices in one process, driven by one
 * seed. The constructor equips the players, hooks up the server's events and gives each device a
 * document; PlayTurn is then called until it returns false. What a person does goes as JSON text
 * into one queue, from which Step takes it and Receive carries it out on the server. Tell puts
 * copies into the inboxes of the devices, which work them off on their own. ActionManager's input
 * events are static, so a room has to be disposed before another one plays.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.GameLogic.Tests.Messages;

/// <summary>
/// A whole online match: the server, which deals the cards and plays the bots, and a device for each person. Only the
/// texts of messages join them, and every device began with the document that the server sent it.
/// </summary>
sealed class OnlineRoom : IDisposable
{
    readonly Random chance;
    /// <summary>Messages need their time, so that the devices are not all equally far.</summary>
    readonly bool isSlow;
    readonly Queue<(RandomPerson Sender, string Text)> arriving = [];
    /// <summary>
    /// Raised during the bot's own play and read by Step, so the turn changes after the messages
    /// that are already waiting.
    /// </summary>
    bool botTurnIsOver;
    /// <summary>
    /// The device whose step is running. BreakActionInput names no player, so CloseInput needs this
    /// to find whose input ends.
    /// </summary>
    RandomPerson? atWork;

    public OnlineRoom(int people, int bots, int seed)
    {
        const int Dealt = 7;
        GameManager.SeedRandom(seed);
        chance = new Random(seed);
        isSlow = seed % 2 == 0;
        Server.InitServer([.. Enumerable.Range(0, people + bots).Select(seat => new MatAndFactionSelection.PlayerEntry(
            $"Seat {seat}", seat < people ? 0 : chance.Next(1, 4), true, Dealt, Dealt, Guid.Empty))], true, true, true);
        Server.SortPlayers();
        // Has to come before Connect: the devices learn of this equipment from their documents
        // alone, as no message tells of it.
        Server.players.ForEach(Equip);
        Server.ActionWasSent += message => Tell(message, null);
        Server.SendCombatCards += Deal;
        Server.BotTurnEnded += () => botTurnIsOver = true;
        Server.TurnEnded += NextTurn;
        Server.OnEncounterEnded += (_, _) => Server.ClearLastEncounterCard();
        People = [.. Server.players.Where(player => player.IsHuman).Select(Connect)];
        // Starts from the first person's document. It stands in Devices but not in People, so it
        // receives messages and is not asked to act.
        var watcher = Connect(People[0].Me);
        watcher.Match.StartSpectatorMode();
        Devices.AddRange([.. People, watcher]);
        ActionManager.InputForPayAction += Ask;
        ActionManager.InputForGainAction += Ask;
        ActionManager.BreakActionInput += CloseInput;
    }

    public GameManager Server { get; } = new();
    public List<RandomPerson> People { get; }
    /// <summary>Those of the people and one that only watches.</summary>
    public List<RandomPerson> Devices { get; } = [];

    public void Dispose()
    {
        ActionManager.InputForPayAction -= Ask;
        ActionManager.InputForGainAction -= Ask;
        ActionManager.BreakActionInput -= CloseInput;
    }

    /// <summary>Goes on to the next turn; false when the match is over.</summary>
    public bool PlayTurn()
    {
        var turn = (Server.TurnCount, Server.playerCurrentId);
        for (var still = 0; turn == (Server.TurnCount, Server.playerCurrentId) && !Server.GameFinished; still++)
        {
            Assert.True(still < 100, $"Round {turn.TurnCount} stands still in the turn of {Server.PlayerCurrent!.matFaction.faction}");
            // The single | draws the chance of leaving even after a delivery. People act only when
            // neither did anything, and Any stops at the first who does, so one pass holds one
            // decision at the most.
            if (DeliverSome() | (chance.Next(300) == 0 && Leave()) || People.OrderBy(_ => chance.Next()).Any(person => Work(person, person.Act)))
                still = 0;
        }
        // Brings the server and all devices to the same point. Step also plays bots here, so one
        // call can run through several turns until a person is due.
        while (Step() || Devices.Exists(device => Work(device, device.Receive)))
        {
        }
        return !Server.GameFinished;
    }

    public string Document(int seat)
    {
        Server.SynchronizePlayerId = seat;
        return WriteForPlayer(Server);
    }

    /// <summary>The form of the document that devices can compare.</summary>
    public static string WriteForPlayer(GameManager match)
    {
        match.SendingToPlayer = true;
        var document = GameSerializer.Serialize(match);
        match.SendingToPlayer = false;
        return document;
    }

    void Send(RandomPerson sender, Message message) => arriving.Enqueue((sender, GameSerializer.JsonMessageSerializer(message)));

    /// <summary>Mechs, skills, traps and something to spend, so that all of it matters from the first turn.</summary>
    void Equip(Player player)
    {
        (player.Power, player.Coins) = (9, player.Coins + 10);
        // Goes by worker, not by hex: two workers on one hex bring it 6 of each type.
        foreach (var field in player.matPlayer.workers.Select(worker => worker.position!))
        {
            for (var type = ResourceType.oil; type <= ResourceType.wood; type++)
                field.resources[type] += 3;
        }
        for (var skill = 0; skill < 4; skill++)
        {
            if (chance.Next(4) == 0)
                continue;
            player.matFaction.mechs.Add(new Mech(Server, player, 1) { position = player.matPlayer.workers[skill % 2].position });
            player.matFaction.SkillUnlocked[skill] = true;
            if (player.matFaction.abilities[skill] == AbilityPerk.Speed)
                player.UpgradeMaxMoveCount();
        }
        if (chance.Next(3) == 0)
        {
            var card = new FactoryCard(chance.Next(1, GameManager.NUMBER_OF_PROMO_FACTORY_CARDS + 1), Server);
            card.SetPlayer(player);
            player.matPlayer.AddFactoryCard(card);
        }
        var land = Server.gameBoard.hexMap.Cast<GameHex?>()
            .OfType<GameHex>()
            .Where(hex => hex.Owner == null && hex.hexType is not (HexType.capital or HexType.lake))
            .ToList();
        // Starts at 1, so that token 0 is left to be placed in play. Without faction tokens the
        // comparison with null is false and nothing happens.
        for (var id = 1; id < player.matFaction.FactionTokens?.GetTokensCount(); id++)
        {
            var token = player.matFaction.FactionTokens.GetToken(id);
            token.PlaceToken(land[chance.Next(land.Count)], placedOnSave: true);
            if (token is TrapToken { Position: not null } trap)
                trap.Armed = chance.Next(4) > 0;
        }
    }

    RandomPerson Connect(Player player)
    {
        // Compared by faction, since the watcher's player comes from a device and is not the
        // server's object.
        var number = Server.players.FindIndex(seat => seat.matFaction.faction == player.matFaction.faction);
        var device = GameSerializer.DeserializeObject<GameManager>(Document(number))!;
        device.AfterLoad();
        device.SetAmountOfCombatCardsLeft();
        return new RandomPerson(Send, device, chance.Next());
    }

    /// <summary>Somebody leaves the match, at any time, and a bot plays on.</summary>
    bool Leave()
    {
        // For an open encounter the bot would draw a card of its own, and only the devices record the one left behind.
        if (People.Count == 1 || arriving.Count > 0 || Server.LastEncounterCard != null)
            return false;
        var leaver = People[chance.Next(People.Count)];
        People.Remove(leaver);
        Devices.Remove(leaver);
        // Queued behind what each device has still to read, so that the bot takes over at the same
        // point of the events as on the server.
        Devices.ForEach(device => device.Inbox.Enqueue(match => match.OverridePlayerWithAI(leaver.Faction)));
        Server.OverridePlayerWithAI(leaver.Faction);
        return true;
    }

    void NextTurn()
    {
        Server.TakeEncountersUnderCharacters();
        Server.NextTurn();
    }

    bool DeliverSome()
    {
        var delivered = false;
        // In a slow room each further message comes with a chance of two in three; otherwise the
        // queue is emptied.
        while ((!isSlow || chance.Next(3) > 0) && Step())
            delivered = true;
        foreach (var device in Devices)
        {
            while ((!isSlow || chance.Next(3) > 0) && Work(device, device.Receive))
                delivered = true;
        }
        return delivered;
    }

    /// <summary>One step of the server; false when it has nothing to do.</summary>
    bool Step()
    {
        if (arriving.TryDequeue(out var message))
            Receive(message.Sender, GameSerializer.JsonMessageDeserializer<Message>(message.Text)!);
        else if (botTurnIsOver)
        {
            botTurnIsOver = false;
            NextTurn();
        }
        else if (Server is { GameFinished: false, PlayerCurrent: { IsHuman: false } bot } && !bot.PlayerMatSectionSelected())
        {
            // A bot that has selected its section has begun already and is not started twice.
            bot.aiPlayer!.PlayTurn();
            Server.CheckStars();
        }
        else
            return false;
        return true;
    }

    void Receive(RandomPerson sender, Message message)
    {
        switch (message)
        {
            case GetEncounterCardMessage request:
                Server.PlayerCurrent!.character.position!.encounterUsed = true;
                Tell(new EncounterCardMessage(Server.GetEncounterCard()!.Serialize(), request.faction), null);
                break;
            case GetFactoryCardsMessage:
                Tell(new EmptyCardsMessage(Server.factoryCards.Count), sender);
                sender.Inbox.Enqueue(OnlineServer.Copy(new FactoryCardsMessage(Server.factoryCards.ConvertAll(card => $"{card.CardId}"))).Execute);
                break;
            case GetFactoryMessage choice:
                // The id is read before the card is handed over, while the index still fits the
                // list that the sender chose from. The sender has added the card itself.
                Tell(new FactoryMessage($"{Server.factoryCards[choice.index].CardId}", choice.faction, choice.index), sender);
                Server.AddFactoryCard(choice.index);
                break;
            default:
                // What the server's bots answer to a step has to arrive behind it.
                Tell(message, sender);
                ((IExecutableMessage)message).Execute(Server);
                if (message is GetCombatCardsMessage cards)
                    Deal(cards.amount, cards.faction, (GainCombatCard.CombatCardGainType)cards.type);
                break;
        }
    }

    void Tell(Message message, RandomPerson? except)
    {
        // Each device gets a copy of its own, made now and not when it is read, so no two matches
        // share the message.
        foreach (var device in Devices.Where(device => device != except))
            device.Inbox.Enqueue(OnlineServer.Copy(message).Execute);
    }

    void Deal(int amount, int faction, GainCombatCard.CombatCardGainType type) => Tell(OnlineServer.Deal(Server, amount, faction, type), null);

    bool Work(RandomPerson device, Func<bool> step)
    {
        atWork = device;
        var isDone = step();
        atWork = null;
        return isDone;
    }

    /// <summary>
    /// The event is static and not tied to one match. Comparing the player objects picks out the
    /// person whose own match asks; steps of the server and the watcher find nobody.
    /// </summary>
    void Ask(BaseAction step) => People.Find(person => person.Me == step.GetPlayer())?.Ask(step);

    void CloseInput() => atWork?.CloseInput();
}
