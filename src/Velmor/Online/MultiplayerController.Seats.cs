namespace Velmor.Multiplayer;

/// <summary>The seats of the match in turn order, and who acts.</summary>
public sealed partial class MultiplayerController
{
    public readonly List<PlayerData> playersInGame = [];
    /// <summary>Indexes of seats; -1 for none.</summary>
    int activePlayerId = -1, secondActivePlayerId = -1, ownerPlayerId = -1;

    public bool AllPlayersLoaded => playersInGame.TrueForAll(seat => seat.MapLoaded);

    public PlayerData? GetActivePlayer() => SeatAt(activePlayerId);
    /// <summary>In a battle both sides may choose at the same time.</summary>
    public PlayerData? GetSecondActivePlayer() => SeatAt(secondActivePlayerId);
    /// <summary>None for a spectator.</summary>
    public PlayerData? GetOwnerPlayer() => SeatAt(ownerPlayerId);

    PlayerData? SeatAt(int index) => index >= 0 && index < playersInGame.Count ? playersInGame[index] : null;
    int IndexOf(int faction) => playersInGame.FindIndex(seat => seat.Faction == faction);

    /// <summary>The seat so many places after the own one, or after the first one for a spectator.</summary>
    public PlayerData? GetPlayerAtOffsetFromOwner(int offset) =>
        offset < playersInGame.Count ? playersInGame[(Math.Max(0, ownerPlayerId) + offset) % playersInGame.Count] : null;

    public void AddPlayer(PlayerData seat)
    {
        if (seat.Id == PlayerData.BotId) seat.Name = PlayerNames.OfSharedBot(seat.Name);
        playersInGame.Add(seat);
    }

    public PlayerData? GetPlayerData(int faction) => playersInGame.Find(seat => seat.Faction == faction);
    /// <summary>A bot that plays for somebody who has left says so.</summary>
    public string NameInSeat(string name, Faction faction) =>
        GetPlayerData((int)faction)?.Id == PlayerData.LeaverId ? string.Format(Texts.Get("GameScene/BotOf"), name) : name;
    public PlayerData? GetPlayerDataById(Guid id) => playersInGame.Find(seat => seat.Id == id);
    public void AdjustOwnerPlayer() => ownerPlayerId = gameManager?.PlayerOwner is { } owner ? IndexOf((int)owner.matFaction.faction) : -1;

    public int OwnFaction => PlayerInfo.me.Faction;
    /// <summary>Whose side a spectator has chosen to see; -1 for none.</summary>
    public int WatchedFaction => (int?)gameManager?.PlayerOwner?.matFaction.faction ?? -1;
    public int OwnTimeLeft => GetOwnerPlayer()?.PlayerClock ?? 0;

    public void SetCurrentPlayer()
    {
        if (gameManager?.PlayerCurrent is { } player) SetCurrentPlayer((int)player.matFaction.faction);
    }

    public void SetCurrentPlayer(int faction) => activePlayerId = IndexOf(faction);
    public void SetSecondActivePlayer(int faction) => secondActivePlayerId = IndexOf(faction);

    /// <summary>That side has chosen; the other one may still think.</summary>
    public void DisableActivePlayer(int faction)
    {
        if (GetActivePlayer()?.Faction == faction)
        {
            if (secondActivePlayerId >= 0) activePlayerId = secondActivePlayerId;
            else SetCurrentPlayer();
        }
        secondActivePlayerId = -1;
    }

    /// <summary>Those whose time passes. In a battle only the match knows whom it asks: the messages tell of one side or the other.</summary>
    public List<PlayerData> Awaited => playersInGame.FindAll(seat => gameManager is { combatManager.stage: not CombatStage.CombatResovled } match
        ? !seat.HasCommitted && match.GetPlayerByFaction((Faction)seat.Faction) is { } player && match.Awaits(player)
        : seat == GetActivePlayer() || seat == GetSecondActivePlayer());

    public void NextTurn()
    {
        if (playersInGame.Count > 0) activePlayerId = (activePlayerId + 1) % playersInGame.Count;
    }

    public void UpdatePlayerTimeLeft(int faction, int timeLeft)
    {
        if (GetPlayerData(faction) is not { } seat) return;
        // The end of the own turn may still be on its way: until it arrives, the server counts on. It has more if it was away.
        bool isEnded = seat == GetOwnerPlayer() && !Awaited.Contains(seat);
        seat.PlayerClock = isEnded ? Math.Max(seat.PlayerClock, timeLeft) : timeLeft;
    }

    public void StopPlayerClock() => PlayerClock.StopTimer();
    public void StartPlayerClock() => PlayerClock.StartTimer();
    public void ShowOutOfTimePanel() => ConnectionProblem.ShowOutOfTimePanel();

    /// <summary>A clock has run out here, and the server ends that player's time.</summary>
    public void UpdatePlayerClockOnServer(PlayerData late)
    {
        if (!SpectatorMode) AskForTime($"?late={late.Faction}");
    }

    /// <summary>Asks how much time is left, and ends nobody's.</summary>
    public void LookAtClocksOnServer() => AskForTime("");

    static void AskForTime(string query) => RequestController.SendMessage($"{VELMOR_SERVICE}UpdateTime{query}", new Data.Game());

    public void OverridePlayerWithAi(int faction)
    {
        if (GetPlayerData(faction) is not { } seat) return;
        seat.Id = PlayerData.LeaverId;
        seat.PlayerClock = 0;
        MarkAsLoaded(seat);
    }

    public void StayAlone(bool afterOutage)
    {
        if (IsAlone) return;
        (IsAlone, OthersMayReturn) = (true, afterOutage);
        OnAlone?.Invoke();
    }

    public void OverrideAiWithPlayer(string name, Guid id, int faction, int playerClock)
    {
        if (GetPlayerData(faction) is { } seat)
        {
            seat.Name = name;
            seat.Id = id;
            seat.PlayerClock = playerClock;
            seat.IsOnline = true;
            seat.IsSilent = false;
        }
        IsAlone = false;
        OnPlayerReconnected?.Invoke();
    }

    public int NumberOfPlayersOverridedByAi() => playersInGame.Count(seat => seat.Id == PlayerData.LeaverId);
}
