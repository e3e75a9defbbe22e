using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.GameLogic.Services;
using Velmor.GameLogic.Tests.Messages;
using Velmor.Multiplayer;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;
using Data = Velmor.Multiplayer.Data;

namespace Velmor.Server.Tests.Matches;

/// <summary>The device of one person in an online match, without screens.</summary>
sealed class MatchDevice : NoSeats
{
    readonly Random chance;
    readonly Data.PlayerInfo me;
    readonly Game game = new();
    readonly Queue<IExecutableMessage> arrived = [];
    readonly HashSet<int> loaded = [];

    public MatchDevice(TestDevice caller, LossyNet net, Data.LobbyRoom room, Random chance)
    {
        (this.chance, Caller) = (chance, caller);
        me = new Data.PlayerInfo
        {
            PlayerStats = { Id = caller.Session.Id, Name = caller.Session.Name },
            RoomId = room.RoomId,
            CurrentLobbyRoom = new() { IsPrivate = room.IsPrivate, PromoCardsEnabled = room.PromoCardsEnabled },
        };
        Streams = new DeviceStreams(caller, net, room.RoomId, Take);
    }

    public TestDevice Caller { get; }
    public Guid Id => me.PlayerStats.Id;
    public string Name => me.PlayerStats.Name!;
    public DeviceStreams Streams { get; }
    public RandomPerson? Person { get; private set; }
    public GameManager Match => game.GameManager!;
    public override int OwnFaction => me.Faction;
    public override int OwnTimeLeft => 600;

    /// <summary>What the match looked like here whenever it was not the server's.</summary>
    public List<string> Differences { get; } = [];
    public List<PlayerEndGameStats> Scores { get; private set; } = [];
    public int MatchesSent { get; private set; }
    public List<string> Heard { get; } = [];
    /// <summary>What called him while he was elsewhere.</summary>
    public List<string> Notices { get; } = [];
    public bool IsOut { get; private set; }

    public bool IsQuiet => arrived.Count == 0 && Streams.HasSentAll;

    /// <summary>Does something as this device: the rules keep once for the process whose device it is.</summary>
    public T Work<T>(Func<T> work)
    {
        var (outside, here) = (GameManager.random, chance);
        GameManager.random = here;
        Data.PlayerInfo.me = me;
        OnlineSeats.Current = this;
        GameServices.CurrentGame = game;
        try
        {
            return work();
        }
        finally
        {
            GameManager.random = outside;
            Data.PlayerInfo.me = Data.PlayerInfo.Nobody();
            OnlineSeats.Current = new NoSeats();
            GameServices.CurrentGame = null;
        }
    }

    public void Do(Action<GameManager> step) => Work(() =>
    {
        step(Match);
        return true;
    });

    public bool Receive() => arrived.TryDequeue(out var message) && Work(() =>
    {
        message.Execute(Match);
        return true;
    });

    public bool Act() => Person != null && !IsOut && Match is { GameStarted: true, SpectatorMode: false } && Work(Person.Act);

    /// <summary>The player goes back to the lobby.</summary>
    public void Leave()
    {
        IsOut = true;
        Streams.Forget();
        Streams.Post("Velmor/LeaveGame");
        arrived.Clear();
    }

    /// <summary>The game has ended without a word and was started anew, here or elsewhere. The player is in the lobby again.</summary>
    public void StartAnew()
    {
        IsOut = true;
        arrived.Clear();
        Caller.Server.Core.Alone(() => Caller.Server.Core.Sessions.Open(Id, Name));
        Streams.Begin();
        Assert.Equal(200, Caller.PostXml("Lobby/JoinLobby", new Data.Data("00")).Status);
    }

    /// <summary>The connection was lost; the device takes the match up again as the server has it.</summary>
    public void Return()
    {
        arrived.Clear();
        var data = Streams.Reconnect();
        IsOut = false;
        loaded.UnionWith(data.Players.Where(seat => seat.MapLoaded).Select(seat => seat.Faction));
        Work(() =>
        {
            ReplaceMatch(data.GameState);
            return true;
        });
    }

    /// <summary>Sees everything and does nothing.</summary>
    public void Watch()
    {
        var data = Streams.Watch();
        Work(() =>
        {
            ReplaceMatch(data.GameState);
            Match.StartSpectatorMode();
            Streams.Forget();
            return true;
        });
    }

    public override void ReplaceMatch(string document)
    {
        MatchesSent++;
        game.LoadFromString(document);
        Match.SetAmountOfCombatCardsLeft();
        loaded.UnionWith(Match.players.Where(player => !player.IsHuman).Select(player => (int)player.matFaction.faction));
        me.Faction = (int)Match.PlayerOwner!.matFaction.faction;
        Begin();
        if (!Match.GameStarted || !Match.IsMyTurn())
            return;
        Match.actionManager.PreparePreviousAction();
        // As on the screen: a gain that now comes by itself asks for nothing, and the action goes on.
        if (Match.actionManager.lastSelectedGainAction is GainStat { ActionSelected: true, Gained: false })
            Match.actionManager.PrepareNextAction();
    }

    public override void GetServerGameState()
    {
        Differences.Add(MatchDigest.Describe(Match));
        Streams.Add(new GetGameStateMessage());
    }

    public override void PlayerMapLoadedByFaction(int faction)
    {
        loaded.Add(faction);
        if (!Match.GameStarted && Match.players.TrueForAll(player => !player.IsHuman || loaded.Contains((int)player.matFaction.faction)))
            Match.StartGame();
    }

    public override void OverridePlayerWithAi(int faction)
    {
        IsOut |= faction == OwnFaction;
        PlayerMapLoadedByFaction(faction);
    }

    public override void ReceivedChatMessage(ChatMessage message) => Heard.Add($"{message.GetPlayerName()}: {message.GetMessage()}");
    public override void ShowOutOfTimePanel() => IsOut = true;

    void Take(Message message)
    {
        if (message is StartMessage start)
        {
            Work(() =>
            {
                StartMessage.InitGame(GameSerializer.DeserializeObject<Data.GameInit>(start.data!)!);
                Begin();
                return true;
            });
        }
        else if (message is PushMessage notice)
        {
            Notices.Add(notice.notification!);
        }
        // On a slow network somebody falls silent again and again, and a match that waits would never look quiet.
        else if (message is IExecutableMessage step and not (PlayerSilentMessage or TimeLeftMessage) && game.GameManager != null)
        {
            arrived.Enqueue(step);
        }
    }

    /// <summary>The board stands.</summary>
    void Begin()
    {
        Person = new RandomPerson((_, message) => Streams.Add(message), Match, chance.Next());
        Match.OnShowStats += scores => Scores = scores;
        Streams.Add(new MapLoadedMessage(OwnFaction));
        PlayerMapLoadedByFaction(OwnFaction);
    }
}
