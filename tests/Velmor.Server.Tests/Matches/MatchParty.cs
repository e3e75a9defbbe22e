using System.Runtime.CompilerServices;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.Server.Tests.Matches;

/// <summary>A whole match: the server, and a device for each person who does whatever the rules allow.</summary>
sealed class MatchParty : IDisposable
{
    const int StepsInSecond = 10, StepsBetweenCalls = 15;
    /// <summary>In steps. Whole ones take a fifth of it.</summary>
    const int LongestMatch = 100_000;

    readonly string id;
    readonly Random chance;
    readonly LossyNet net;
    MatchHost? host;
    int step;

    public MatchParty(int people, int bots, int seed, int lost = 0, int doubled = 0, int longestDelay = 1,
        Action<Data.LobbyRoom>? change = null, TestServer? server = null, string id = "Match")
    {
        (Server, this.id) = (server ?? new TestServer(), id);
        chance = new Random(seed);
        net = new LossyNet(new Random(seed), lost, doubled, longestDelay);
        var settings = new Data.LobbyRoom("Table", people + bots, 30, false, 0, 0, true, false, false, true, true) { RoomId = id };
        change?.Invoke(settings);
        var callers = Enumerable.Range(0, people).Select(seat => Server.Player($"{id} {seat}")).ToList();
        Devices = callers.ConvertAll(caller => new MatchDevice(caller, net, settings, chance));
        Devices.ForEach(device => device.Streams.Begin());
        Prepare();
        Server.Core.Alone(() =>
        {
            Server.Core.Matches.Start(settings, [.. callers.Select(caller => new MatchSeat(caller.Session.Id, caller.Session.Name, 0, 7, 7)),
                .. Enumerable.Range(1, bots).Select(bot => new MatchSeat(Data.PlayerData.BotId, $"Bot {bot}", chance.Next(1, 4), 7, 7))]);
            return true;
        });
        ActionManager.InputForPayAction += Ask;
        ActionManager.InputForGainAction += Ask;
        ActionManager.BreakActionInput += CloseInput;
    }

    public bool MayReturn(MatchDevice device) => Host.SeatOf(device.Id) is { } seat && Host.MayReturn(seat);

    /// <summary>Happens once in so many times.</summary>
    public bool Maybe(int outOf) => chance.Next(outOf) == 0;
    public T Pick<T>(IReadOnlyList<T> choices) => choices[chance.Next(choices.Count)];

    public void AssertAgreement()
    {
        Assert.Empty(Problems);
        Assert.All(Devices, device => Assert.Empty(device.Differences));
        Assert.All(Devices, device => Assert.Empty(device.Streams.Refused));
        if (Host.IsOver)
        {
            var places = Match.CalculateStats().ConvertAll(result => (result.player!.matFaction.faction, result.totalPoints));
            Assert.All(Devices.Where(device => !device.IsOut),
                device => Assert.Equal(places, device.Scores.ConvertAll(result => (result.player!.matFaction.faction, result.totalPoints))));
            return;
        }
        var board = MatchDigest.Describe(Match);
        Assert.All(Devices.Where(device => !device.IsOut), device => Assert.Equal(board, MatchDigest.Describe(device.Match)));
    }

    public TestServer Server { get; }
    public List<MatchDevice> Devices { get; }
    /// <summary>The last one that was seen: once it is over and nobody is there, the server forgets it.</summary>
    public MatchHost Host => (host = Server.Core.Matches.Find(id) ?? host)!;
    public GameManager Match => Host.Match;
    /// <summary>What the server had to say; nothing, when all goes well.</summary>
    public List<string> Problems { get; } = [];
    MatchDevice? atWork;

    /// <summary>0.1 s for everybody.</summary>
    public bool Step(bool peopleAct = true)
    {
        if (step > LongestMatch)
            Assert.Fail($"The match does not get on: {Stand}");
        net.Advance();
        if (++step % StepsBetweenCalls == 0)
            Devices.ForEach(device => device.Streams.Tick());
        if (step % StepsInSecond == 0)
            Server.Pass(1);
        var isDone = false;
        foreach (var device in Devices.OrderBy(_ => chance.Next()).ToList())
        {
            atWork = device;
            while (chance.Next(4) > 0 && device.Receive())
                isDone = true;
            atWork = null;
            isDone |= peopleAct && Act(device);
        }
        return isDone;
    }

    /// <summary>The match waits for whoever can do something: his time runs, and his list of matches says so.</summary>
    bool Act(MatchDevice device)
    {
        atWork = device;
        var acts = device.Act();
        atWork = null;
        if (acts && Host.IsStarted && !IsAsked(device))
            Assert.Fail($"{device.Name} acts, but the match does not wait for him in the turn of {Match.PlayerCurrent!.Name}");
        return acts;
    }

    bool IsAsked(MatchDevice device) => Host.SeatOf(device.Id) is { } seat && (Host.IsTurnOf(seat) || seat.HasOldBoard);

    /// <summary>When everything has arrived, all those can do something whom the match asks.</summary>
    public void AssertEverybodyAskedActs()
    {
        Rest();
        if (!Host.IsOver)
            Assert.All(Devices.FindAll(device => !device.IsOut && IsAsked(device)), device => Assert.True(Act(device), $"{device.Name} has nothing to do"));
    }

    /// <summary>Where encounters, the factory and objectives are near. The devices take the match up as it is then.</summary>
    public void GoFar()
    {
        Match.GoFar(chance);
        Devices.ForEach(device => device.Return());
    }

    /// <summary>Mechs, skills and something to spend, so that all of it matters from the first turn. The devices take the match up as it is then.</summary>
    public void Equip()
    {
        foreach (var player in Match.players)
        {
            (player.Power, player.Coins) = (9, player.Coins + 10);
            foreach (var field in player.matPlayer.workers.Select(worker => worker.position!))
                for (var type = ResourceType.oil; type <= ResourceType.wood; type++)
                    field.resources[type] += 3;
            for (var skill = 0; skill < 4; skill++)
            {
                if (chance.Next(4) == 0)
                    continue;
                player.matFaction.mechs.Add(new Mech(Match, player, 1) { position = player.matPlayer.workers[skill % 2].position });
                player.matFaction.SkillUnlocked[skill] = true;
                if (player.matFaction.abilities[skill] == AbilityPerk.Speed)
                    player.UpgradeMaxMoveCount();
            }
            if (chance.Next(3) > 0)
                continue;
            var card = new FactoryCard(chance.Next(1, GameManager.NUMBER_OF_PROMO_FACTORY_CARDS + 1), Match);
            card.SetPlayer(player);
            player.matPlayer.AddFactoryCard(card);
        }
        Devices.ForEach(device => device.Return());
    }

    /// <summary>Whoever is at turn has come to an encounter between his two actions, and begins an option of its card.</summary>
    /// <returns>his device</returns>
    public MatchDevice BeginEncounter(int card, int option)
    {
        var player = Match.PlayerCurrent!;
        (player.currentMatSection, player.topActionFinished, player.Coins) = (0, true, 10);
        player.character.position = Match.gameBoard.hexMap.Cast<GameHex>().First(hex => hex is { hasEncounter: true, encounterUsed: false, Owner: null });
        player.character.position.encounterUsed = true;
        Match.LastEncounterCard = new EncounterCard(card, Match);
        Match.LastEncounterCard.SetPlayer(player);
        Devices.ForEach(device => device.Return());
        Rest();
        var device = Devices.Find(device => device.Match.IsMyTurn())!;
        device.Do(match =>
        {
            match.ChooseEncounterOption(option);
            match.actionManager.SetSectionAction(match.LastEncounterCard!.GetAction(option), null, option);
        });
        return device;
    }

    /// <summary>It ends at this moment; the devices sign in at the new one and take the match up.</summary>
    public void RestartServer()
    {
        Server.Restart();
        Prepare();
        foreach (var device in Devices.Where(device => !device.IsOut))
        {
            SignIn(device);
            device.Return();
        }
    }

    public void AddWatcher()
    {
        var watcher = new MatchDevice(Server.Player($"{id} watcher"), net, Host.Settings, chance);
        watcher.Streams.Begin();
        watcher.Watch();
        Devices.Add(watcher);
    }

    public void SignIn(MatchDevice device) => Server.Core.Alone(() => Server.Core.Sessions.Open(device.Id, device.Name));

    void Prepare()
    {
        Server.Core.Log = Problems.Add;
        var seed = chance.Next();
        Server.Core.Matches.NewChance = () => new Random(seed);
    }

    string Stand => string.Join('\n', [
        .. Problems,
        .. Devices.Select(device => $"{device.IsQuiet} {device.Person != null} {device.Streams.HasSentAll}"),
        .. Host.Seats.Select(seat => $"{seat.Name} {seat.MapLoaded} {seat.Gone}"),
    ]);

    public void PlayTo(int round, Action? meanwhile = null)
    {
        const int LongestPause = 3000;
        // In the midst of a bot's battle only the devices remember which unit it moved last, also when its person has come back.
        for (var still = 0; !Host.IsOver && (Match.TurnCount < round || !Match.PlayerCurrent!.IsHuman || Match.combatManager.IsPlayerInCombat()); still++)
        {
            if (Step())
                still = 0;
            meanwhile?.Invoke();
            Assert.True(still < LongestPause, $"Round {Match.TurnCount} stands still in the turn of {Match.PlayerCurrent!.matFaction.faction}: {Stand}");
        }
        Rest();
    }

    public void StepUntil(Func<bool> isReached, [CallerArgumentExpression(nameof(isReached))] string aim = "")
    {
        const int MostSteps = 20_000;
        for (var steps = 0; !isReached(); steps++)
        {
            if (steps == MostSteps || Host.IsOver)
                Assert.Fail($"Round {Match.TurnCount} does not come to {aim}: {Stand}");
            Step();
        }
    }

    /// <summary>Whatever is still on its way arrives within this time.</summary>
    public void Rest()
    {
        for (var still = 0; still < 1000; still++)
            if (Step(peopleAct: false))
                still = 0;
    }

    public void Dispose()
    {
        ActionManager.InputForPayAction -= Ask;
        ActionManager.InputForGainAction -= Ask;
        ActionManager.BreakActionInput -= CloseInput;
        Server.Dispose();
    }

    void Ask(BaseAction step) => Devices.Find(device => device.Person?.Me == step.GetPlayer())?.Person!.Ask(step);

    void CloseInput() => atWork?.Person?.CloseInput();
}
