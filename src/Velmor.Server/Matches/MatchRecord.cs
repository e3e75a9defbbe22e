using System.Runtime.Serialization;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>Everything about a match that has to survive the end of the server.</summary>
sealed class MatchRecord
{
    /// <summary>Of the room that it began in; its id is the match's.</summary>
    public LobbyRoom Settings { get; set; } = new();
    public List<HostedSeat> Seats { get; set; } = [];
    /// <summary>The match's own time, as last counted.</summary>
    public DateTimeOffset Time { get; set; }
    /// <summary>The same moment by the calendar, which alone knows how long the machine slept.</summary>
    public DateTimeOffset Counted { get; set; }
    /// <summary>For so long nobody could play since somebody was last at the board.</summary>
    public TimeSpan StoodStill { get; set; }
    /// <summary>Since when, if that was too long for anybody to wait, and no two have been at the board together since.</summary>
    public DateTimeOffset? Interrupted { get; set; }
    /// <summary>By the match's own time.</summary>
    public DateTimeOffset Dealt { get; set; }
    /// <summary>The same moment by the calendar; none in records of earlier versions.</summary>
    public DateTimeOffset? Began { get; set; }
    /// <summary>The lines of the chat, for those who come back.</summary>
    public List<string> Chat { get; set; } = [];
    public HeldCommitment? Held { get; set; }
    /// <summary>
    /// The kind of combat cards that came ahead of the step that earns them. Whoever asks for them again before it, for
    /// instance because he came back in between, has them already.
    /// </summary>
    public int? DealtAhead { get; set; }
    /// <summary>The factions whose answer the match needs next. In a battle that may be the side that is not at turn, or both.</summary>
    public List<int> Awaited { get; set; } = [];

    // What lists and clocks need to know of the match without setting it up.
    public bool IsStarted { get; set; }
    public int TurnCount { get; set; }
    /// <summary>The board, in records of earlier versions. Since then it is a document of its own.</summary>
    public string? Match { get; set; }
    /// <summary>The lines of the final scores; none before the end.</summary>
    public List<string>? Scores { get; set; }

    /// <summary>In earlier versions a match had no time of its own.</summary>
    [OnDeserialized]
    void BeginTime(StreamingContext context)
    {
        if (Counted == default)
            Time = Counted = Seats.Max(seat => seat.LastHere);
    }
}

/// <summary>
/// The first commitment in a battle of two people. It waits for the second one, outside the match: whoever comes back
/// gets the match's document, and must not find it there.
/// </summary>
sealed record HeldCommitment(int Faction, string Text);
