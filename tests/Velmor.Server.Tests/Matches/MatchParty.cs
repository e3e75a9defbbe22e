using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.Server.Tests.Matches;

/// <summary>A whole match: the server, and a device for each person who does whatever the rules allow.</summary>
sealed class MatchParty : IDisposable
{
    const string Id = "match";
    const int StepsInSecond = 10, StepsBetweenCalls = 15;

    readonly Random chance;
    readonly LossyNet net;
    int step;

    public MatchParty(int people, int bots, int seed, int lost = 0, int doubled = 0, int longestDelay = 1, Action<Data.LobbyRoom>? change = null)
    {
        chance = new Random(seed);
        net = new LossyNet(new Random(seed), lost, doubled, longestDelay);
        var settings = new Data.LobbyRoom("Table", people + bots, 30, false, 0, 0, true, false, false, true, true) { RoomId = Id };
        change?.Invoke(settings);
        var callers = Enumerable.Range(0, people).Select(seat => Server.Player($"Seat {seat}")).ToList();
        Devices = callers.ConvertAll(caller => new MatchDevice(caller, net, settings, chance));
        Devices.ForEach(device => device.Streams.Begin());
        Server.Core.Log = Problems.Add;
        Server.Core.Alone(() =>
        {
            GameManager.SeedRandom(seed);
            Server.Core.Matches.Start(settings, [.. callers.Select(caller => new MatchSeat(caller.Session.Id, caller.Session.Name, 0, 7, 7)),
                .. Enumerable.Range(1, bots).Select(bot => new MatchSeat(Data.PlayerData.BotId, $"Bot {bot}", chance.Next(1, 4), 7, 7))]);
            Host.Chance = new Random(seed);
            return true;
        });
        ActionManager.InputForPayAction += Ask;
        ActionManager.InputForGainAction += Ask;
        ActionManager.BreakActionInput += CloseInput;
    }

    public TestServer Server { get; } = new();
    public List<MatchDevice> Devices { get; }
    public MatchHost Host => Server.Core.Matches.Find(Id)!;
    public GameManager Match => Host.Match;
    /// <summary>What the server had to say; nothing, when all goes well.</summary>
    public List<string> Problems { get; } = [];
    MatchDevice? atWork;

    /// <summary>0.1 s for everybody.</summary>
    public bool Step()
    {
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
            isDone |= device.Act();
            atWork = null;
        }
        return isDone;
    }

    public void PlayTo(int round)
    {
        const int LongestPause = 3000;
        for (var still = 0; !Host.IsOver && Match.TurnCount < round; still++)
        {
            if (Step())
                still = 0;
            Assert.True(still < LongestPause, $"Round {Match.TurnCount} stands still in the turn of {Match.PlayerCurrent!.matFaction.faction}: {string.Join('\n', Problems)} {string.Join(" ", Devices.Select(device => $"{device.IsQuiet} {device.Person != null} {device.Streams.HasSentAll}"))} {string.Join(" ", Host.Seats.Select(seat => $"{seat.Name} {seat.MapLoaded} {seat.IsOnline}"))}");
        }
        for (var i = 0; i < LongestPause && (i < StepsBetweenCalls * 8 || Devices.Exists(device => !device.IsQuiet)); i++)
            Step();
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
