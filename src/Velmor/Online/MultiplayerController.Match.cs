using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Messages;

namespace Velmor.Multiplayer;

/// <summary>The match that this device takes part in: what its rules report goes to the server as messages.</summary>
public sealed partial class MultiplayerController
{
    /// <summary>The whole match has been asked for.</summary>
    bool waitsForState;

    public void StartMultiplayer(GameManager match)
    {
        OnlineSeats.Current = this;
        Unfollow();
        gameManager = match;
        match.IsMultiplayer = true;
        foreach (Player bot in match.players.Where(static player => !player.IsHuman)) bot.Name = PlayerNames.OfSharedBot(bot.Name);
        ConnectionProblem.Init();
        Follow(match);
        secondActivePlayerId = -1;
        waitsForState = false;
        WaitingForCombatCards = false;
        IsLoading = true;
        MatchIsOver = false;
        KeepAwake(!match.IsAsynchronous);
        PlayerClock.InitTimer();
        updateTimer?.Dispose();
        updateTimer = new(DispatchTime, repeating: false, Dispatch);
        updateTimer.Start();
    }

    /// <summary>The player takes his seat in a match that runs. Its seats stand.</summary>
    /// <param name="playerClock">minutes with which every clock began</param>
    /// <param name="messageCounter">the number that the server expects next</param>
    public void InitAfterReturnToGame(GameManager match, int playerClock, int messageCounter)
    {
        JoinRunningMatch(match, messageCounter);
        AdjustOwnerPlayer();
        StartingPlayerClock = playerClock;
        ReturningToStartedGame = AllPlayersLoaded || match.GameStarted;
    }

    /// <summary>The player only watches a match that runs.</summary>
    public void InitObserverGame(GameManager match, int messageCounter)
    {
        JoinRunningMatch(match, messageCounter);
        ownerPlayerId = -1;
        ReturningToStartedGame = true;
    }

    void JoinRunningMatch(GameManager match, int messageCounter)
    {
        StartMultiplayer(match);
        activePlayerId = playersInGame.FindIndex(seat => seat.HasTurn);
        RequestController.ResetOutgoing(messageCounter);
    }

    /// <summary>The match has no listeners of an earlier scene; whoever sets it up anew drops these, too, so they come last.</summary>
    void Follow(GameManager match)
    {
        match.GainedCombatCards += GetCombatCardsFromServer;
        match.GainedFactoryCards += GainFactoryCards;
        match.CardChoosen += ChoosenFactoryCard;
        match.EncounterButtonClicked += GetEncounterCard;
        match.ActionWasSent += SendActionToOtherPlayers;
        match.ChangeTurn += NextTurn;
        match.ActivePlayerChanged += SetCurrentPlayer;
        match.SecondActivePlayerChanged += SetSecondActivePlayer;
        match.ActivePlayerDisabled += DisableActivePlayer;
        match.OnShowStats += NoteEnd;
    }

    void Unfollow()
    {
        if (gameManager is not { } match) return;
        match.GainedCombatCards -= GetCombatCardsFromServer;
        match.GainedFactoryCards -= GainFactoryCards;
        match.CardChoosen -= ChoosenFactoryCard;
        match.EncounterButtonClicked -= GetEncounterCard;
        match.ActionWasSent -= SendActionToOtherPlayers;
        match.ChangeTurn -= NextTurn;
        match.ActivePlayerChanged -= SetCurrentPlayer;
        match.SecondActivePlayerChanged -= SetSecondActivePlayer;
        match.ActivePlayerDisabled -= DisableActivePlayer;
        match.OnShowStats -= NoteEnd;
    }

    void NoteEnd(List<PlayerEndGameStats> scores) => MatchIsOver = true;

    public void GetCombatCardsFromServer(short amount, GainCombatCard.CombatCardGainType type)
    {
        if (SpectatorMode) return;
        RequestController.AddAction(new GetCombatCardsMessage(OwnFaction, amount, (int)type));
        WaitingForCombatCards = true;
    }

    public void CombatCardsReceived() => WaitingForCombatCards = false;
    public void GainFactoryCards() => RequestController.AddAction(new GetFactoryCardsMessage(OwnFaction));
    public void ChoosenFactoryCard(int index) => RequestController.AddAction(new GetFactoryMessage(OwnFaction, index));
    public void GetEncounterCard() => RequestController.AddAction(new GetEncounterCardMessage(OwnFaction));
    public void SendActionToOtherPlayers(Message message) => RequestController.AddAction(message);

    public void RemoveMessageFromQueue(int messageCounter) => RequestController.RemoveMessageFromQueue(messageCounter);
    public void AddServerUpdate(Message message) => RequestController.serverUpdates.Enqueue(message);
    public void ResetOutgoingMessages() => RequestController.ResetOutgoing();

    /// <summary>This device's match differs. What it looked like is kept for the developers.</summary>
    public void GetServerGameState()
    {
        if (waitsForState) return;
        waitsForState = true;
        RequestController.AddAction(new GetGameStateMessage());
        const string Kept = "different-match.xml";
        Log.Warning($"The match differs from the server's. It was written to {Kept}");
        try
        {
            File.WriteAllText(Path.Combine(Folders.Persistent, Kept), GameSerializer.Serialize(gameManager));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"It could not be written: {error.Message}");
        }
    }

    /// <summary>The server's match takes the place of this one, in a new scene: whoever returns comes the same way.</summary>
    public void ReplaceMatch(string document)
    {
        Game game = GameServices.CurrentGame!;
        bool watches = SpectatorMode;
        try
        {
            game.LoadFromString(document);
        }
        catch (Exception error) when (error is InvalidOperationException or System.Xml.XmlException)
        {
            Log.Error($"The server's match cannot be read: {error.Message}");
            TryToReconnect();   // this one is no good any more either
            return;
        }
        GameManager match = game.GameManager!;
        match.SetAmountOfCombatCardsLeft();
        if (watches) match.StartSpectatorMode();
        StartMultiplayer(match);
        SetCurrentPlayer();
        ReturningToStartedGame = true;
        RestoredChatMessages(ChatHistory.Said);
        OpenMatch();
    }
}
