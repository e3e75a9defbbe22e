using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>What the match has to look like here. A device that sees another one asks for the whole.</summary>
public class GameStateHashMessage(string hash) : Message, IExecutableMessage
{
    public string? hash = hash;

    public void Execute(GameManager gameManager)
    {
        if (MatchDigest.Of(gameManager) != hash)
            OnlineSeats.Current.GetServerGameState();
    }
}

/// <summary>Asks the server for the whole match.</summary>
public class GetGameStateMessage : Message;

public class GameStateMessage(string state) : Message, IExecutableMessage
{
    /// <summary>The document of the match.</summary>
    public string? state = state;

    public void Execute(GameManager gameManager)
    {
        if (!string.IsNullOrEmpty(state))
            OnlineSeats.Current.ReplaceMatch(state);
    }
}
