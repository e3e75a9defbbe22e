namespace Velmor.Multiplayer;

/// <summary>The ways out of an online match.</summary>
public sealed partial class MultiplayerController
{
    /// <summary>The program ends, or a match that only tests the server.</summary>
    public void CloseMultiplayer()
    {
        TellServer("ExitGame");
        Clear();
    }

    public void ReturnToLobby()
    {
        TellServer("LeaveGame");
        Clear();
    }

    /// <summary>There is no way to the server now, which may lack the last steps. Whoever comes back is told so.</summary>
    public void GiveConnectionUp()
    {
        if (gameManager is { } match && RequestController.HasUnsentSteps) ReconnectManager.NoteUnsent(match);
        Disconnected = true;
    }

    /// <summary>The player has lost the match, but still looks at it.</summary>
    public void LeaveGame()
    {
        TellServer("LeaveGame");
        Unfollow();
        StopTimers();
    }

    /// <summary>The own board was not built in time.</summary>
    public void LeaveTimeoutedSyncGame()
    {
        RequestController.SendMessage(VELMOR_SERVICE + "LeaveTimeoutedSyncGame", new Data.Game());
        Clear();
    }

    public void Forfeit()
    {
        if (!Disconnected) RequestController.SendMessage(VELMOR_SERVICE + "ForfeitGame", new Data.Game());
        Clear();
    }

    void TellServer(string operation)
    {
        if (SpectatorMode)
        {
            string watched = $"{Uri.EscapeDataString(GAME_SERVICE)}Spectator?gameId={Uri.EscapeDataString(PlayerInfo.me.RoomId)}";
            RequestController.RequestDeleteCall(watched, static _ => { }, static _ => { });
        }
        else if (!Disconnected)
        {
            var left = new Data.Game();
            RequestController.AfterLastSteps(() => RequestController.SendMessage(VELMOR_SERVICE + operation, left));
        }
    }

    /// <summary>Lets go of the match; does nothing without one.</summary>
    public void Clear()
    {
        if (gameManager == null) return;
        Unfollow();
        StopTimers();
        ConnectionProblem.Init();
        ReconnectManager.Init();
        playersInGame.Clear();
        activePlayerId = secondActivePlayerId = ownerPlayerId = -1;
        PlayerInfo.me.MapLoaded = false;
        gameManager = null;
        WaitingForCombatCards = false;
        IsLoading = false;
        MatchIsOver = false;
        IsAlone = false;
    }

    /// <summary>The server has forgotten the player, or a bot plays for him.</summary>
    public void TryToReconnect()
    {
        getUpdateTimer?.Stop();
        PlayerClock.StopTimer();
        GameManager? unsent = RequestController.HasUnsentSteps ? gameManager : null;
        RequestController.Reset();
        ReconnectManager.TryToReconnect(unsent);
        ConnectionProblem.HideErrorPanel();
    }
}
