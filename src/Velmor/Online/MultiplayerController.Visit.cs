using Reworked.Options;
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>The timers of an online visit, which begins with the lobby, and the start of a match on all devices.</summary>
public sealed partial class MultiplayerController
{
    // In milliseconds. RequestController counts in exchanges how long a call may take.
    const int DispatchTime = 100, ExchangeTime = 1500, LeaverTime = 30_000, ForceStartTime = 15_000;

    RealTimeTimer? updateTimer, getUpdateTimer, sendMessageTimer, checkForLeaversTimer, forceStartTimer;

    /// <summary>Asks the server who has left the lobby. The lobby, which stands above this, sets it.</summary>
    public Action? CheckForLeaversInLobby { get; set; }

    /// <summary>The lobby or an online match asks for news.</summary>
    public bool IsVisiting => getUpdateTimer != null;

    /// <summary>The lobby opens: from now on this device talks to the server.</summary>
    public void InitMultiplayer()
    {
        Clear();
        ReconnectManager.Init();   // a return that failed may have left no match to clear
        ClearInLobby();
        OnlineSeats.Current = this;
        Disconnected = false;
        RunOutOfTime = false;
        ReturningToStartedGame = false;
        playersInGame.Clear();
        checkForLeaversTimer = new(LeaverTime, repeating: true, CheckForLeavers);
        sendMessageTimer = new(ExchangeTime, repeating: false, SendMessages);
        getUpdateTimer = new(ExchangeTime, repeating: true, RequestController.GetUpdate);
        checkForLeaversTimer.Start();
        sendMessageTimer.Start();
        getUpdateTimer.Start();
        KeepAwake(true);
    }

    /// <summary>The lobby is left without a match, or nobody answers it.</summary>
    /// <param name="comesBack">the device goes on trying, and a seat may wait for it</param>
    public void ClearInLobby(bool comesBack = false)
    {
        getUpdateTimer?.Dispose();
        sendMessageTimer?.Dispose();
        checkForLeaversTimer?.Dispose();
        getUpdateTimer = sendMessageTimer = checkForLeaversTimer = null;
        KeepAwake(comesBack);
    }

    /// <summary>
    /// Whoever waits for others touches nothing for minutes. If his computer fell asleep meanwhile, he would lose his seat.
    /// Matches over days wait for him. Phones have an option for it.
    /// </summary>
    static void KeepAwake(bool on)
    {
        if (PlatformManager.IsStandalone) SettingsLoader.AllowSleepMode(!on);
    }

    void StopTimers()
    {
        ClearInLobby();
        updateTimer?.Dispose();
        forceStartTimer?.Dispose();
        updateTimer = forceStartTimer = null;
        PlayerClock.RemoveTimer();
    }

    void SendMessages()
    {
        try
        {
            RequestController.SendMessage();
        }
        finally
        {
            sendMessageTimer?.Start();
        }
    }

    void CheckForLeavers()
    {
        if (InLobby) CheckForLeaversInLobby?.Invoke();
        else if (!SpectatorMode) RequestController.SendMessage(VELMOR_SERVICE + "CheckForLeavers", new Data.Game());
    }

    /// <summary>Something has arrived: a running match need not wait for the next tick.</summary>
    internal void DispatchAtOnce()
    {
        if (updateTimer != null && !Disconnected) Dispatch();
    }

    void Dispatch()
    {
        try
        {
            PassOnMessages();
        }
        finally
        {
            if (!Disconnected) updateTimer?.Start();
        }
    }

    /// <summary>The match scene runs them one after another, as its replay allows.</summary>
    void PassOnMessages()
    {
        while (!IsLoading && !IsFactionPresentationInProgress && RequestController.serverUpdates.TryDequeue(out Message? message))
        {
            if (Disconnected)
            {
                RequestController.serverUpdates.Clear();
                return;
            }
            // A bot plays on for this player, who was not heard. Nothing that comes before it matters any more.
            if (message is PlayerLeftMessage left && !SpectatorMode && left.faction == OwnFaction)
            {
                TryToReconnect();
                return;
            }
            // What comes behind it belongs to the new scene.
            if (message is GameStateMessage) IsLoading = true;
            if (message is IExecutableMessage step) MessageExecutor.ExecuteMessage(step, gameManager);
            if (message is not ChatMessage) checkForLeaversTimer?.Start();
        }
    }

    /// <summary>The own board stands, and the player has seen it.</summary>
    public void MyMapLoaded()
    {
        IsLoading = false;
        // Also whoever returns says so: until then the server takes no steps from the new board.
        RequestController.AddAction(new MapLoadedMessage(OwnFaction));
        if (ReturningToStartedGame)
        {
            StartGame();
            ReturningToStartedGame = false;
        }
        else if (AllPlayersLoaded) StartGame();
        PlayerMapLoaded(PlayerInfo.me.PlayerStats.Id);
        PlayerInfo.me.MapLoaded = true;
        if (!Asynchronous || AllPlayersLoaded) return;
        forceStartTimer?.Dispose();
        forceStartTimer = new(ForceStartTime, repeating: false, SendForceStart);
        forceStartTimer.Start();
    }

    public void PlayerMapLoaded(Guid id) => MarkAsLoaded(GetPlayerDataById(id));
    public void PlayerMapLoadedByFaction(int faction) => MarkAsLoaded(GetPlayerData(faction));

    void MarkAsLoaded(PlayerData? seat)
    {
        if (seat is not { MapLoaded: false }) return;
        seat.MapLoaded = true;
        if (!AllPlayersLoaded || gameManager is not { GameStarted: false }) return;
        forceStartTimer?.Stop();
        StartGame();
    }

    /// <summary>An asynchronous match does not wait for everybody. This device, too, begins by the message.</summary>
    void SendForceStart()
    {
        if (SpectatorMode) return;
        var message = new ForceStartMessage();
        RequestController.AddAction(message);
        AddServerUpdate(message);
    }

    public void ForceStart()
    {
        foreach (PlayerData seat in playersInGame.ToArray()) MarkAsLoaded(seat);
        StartGame();
    }

    public void StartGame()
    {
        if (gameManager is not { } match || match.GameStarted && !ReturningToStartedGame) return;
        PlayerClock.StartTimer();
        SetCurrentPlayer();
        match.StartGame();
        if (match.IsMyTurn()) WorldSFXManager.PlaySound(SoundEnum.RoundStart1, AudioSourceType.StartTurnTheme);
    }
}
