using Newtonsoft.Json;
using Velmor.Multiplayer.Data;

namespace Velmor.Server;

/// <summary>A seat of a running match, in the order of the turns.</summary>
sealed class HostedSeat
{
    /// <summary>In seconds.</summary>
    const int LongestReplay = 120;

    public Guid Id { get; set; }
    public string Name { get; set; } = "";
    public int Faction { get; set; }

    /// <summary>Seconds left, as last agreed with the player's device.</summary>
    public int Clock { get; set; }
    /// <summary>Seconds that passed in the seat's turns since then, by the server's own count.</summary>
    public double Spent { get; set; }
    public int TimeLeft => Math.Max(0, Clock - (int)Spent);
    /// <summary>The most that his device can rightly have: it begins to count when it has shown what the others did.</summary>
    public int MostTimeLeft => Math.Min(Clock, TimeLeft + LongestReplay);

    /// <summary>The player's board stands.</summary>
    public bool MapLoaded { get; set; }
    /// <summary>
    /// The player's board is another one, and the whole match is on its way to him. What he does until it stands is not
    /// meant for this match.
    /// </summary>
    public bool HasOldBoard { get; set; }
    public bool IsOnline { get; set; }
    /// <summary>Last heard of, in this match.</summary>
    public DateTimeOffset LastHere { get; set; }

    /// <summary>A bot goes on for the player.</summary>
    public bool IsTakenOver { get; set; }
    /// <summary>He gave the seat up, or his time is over.</summary>
    public bool IsGivenUp { get; set; }
    /// <summary>He did not come back in time.</summary>
    public bool HasStayedAway { get; set; }
    /// <summary>It does not wait for him any longer.</summary>
    public bool IsLost => IsGivenUp || HasStayedAway;
    /// <summary>So long the match stood still since he was at the board.</summary>
    public TimeSpan StoodStill { get; set; }
    /// <summary>He need not have waited for it. It costs him nothing if he never comes.</summary>
    public bool IsExcused => StoodStill >= MatchHost.TimeToReturn;
    /// <summary>He was told that the match no longer waits for him.</summary>
    public bool KnowsItIsTooLate { get; set; }

    /// <summary>The others were told that nothing is heard from him.</summary>
    [JsonIgnore] public bool IsSilent { get; set; }
    /// <summary>He was told that all others have left for good.</summary>
    [JsonIgnore] public bool KnowsItIsAlone { get; set; }

    public bool IsBot => Id == PlayerData.BotId;
    public bool IsPerson => !IsBot && !IsTakenOver;
}
