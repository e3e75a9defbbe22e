using Newtonsoft.Json;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>A seat of a running match, in the order of the turns.</summary>
sealed class HostedSeat
{
    /// <summary>In seconds.</summary>
    const int LongestReplay = 120;
    public const int LongestUnheard = 60;

    public Guid Id { get; set; }
    public string Name { get; set; } = "";
    public int Faction { get; set; }

    /// <summary>Seconds left, as last agreed with the player's device.</summary>
    public int Clock { get; set; }
    /// <summary>Seconds that passed in the seat's turns since then, by the server's own count.</summary>
    public double Spent { get; set; }
    /// <summary>Seconds for which the others have waited for him because his line was dead. Then his time passes all the same.</summary>
    public double Unheard { get; set; }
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

    /// <summary>When he was last at the board, by the match's own time.</summary>
    public DateTimeOffset LastHere { get; set; }
    /// <summary>He could not know when the match goes on after an outage, and cannot lose it.</summary>
    public bool IsExcused { get; set; }

    /// <summary>Why he does not play; none while he does.</summary>
    public Departure? Gone { get; set; }
    /// <summary>A bot goes on for him.</summary>
    [JsonIgnore] public bool IsTakenOver => Gone is not (null or Departure.ForNow);
    /// <summary>He has left the others alone.</summary>
    [JsonIgnore] public bool HasLeft => IsTakenOver && Gone != Departure.Won;
    /// <summary>It does not wait for him any longer.</summary>
    [JsonIgnore] public bool IsLost => IsTakenOver && Gone is not (Departure.Left or Departure.Silent);
    [JsonIgnore] public bool IsBot => Id == PlayerData.BotId;
    [JsonIgnore] public bool IsPerson => !IsBot && !IsTakenOver;

    /// <summary>He was told that the match no longer waits for him.</summary>
    public bool KnowsItIsTooLate { get; set; }
    [JsonIgnore] public bool HasToLearnIt => HasLeft && !KnowsItIsTooLate;
    /// <summary>He was told that all others have left for good.</summary>
    [JsonIgnore] public bool KnowsItIsAlone { get; set; }
    /// <summary>The others were told that nothing is heard from him.</summary>
    [JsonIgnore] public bool IsSilent { get; set; }

    // Instead of the reason, earlier versions stored these marks, in this order.
    [JsonProperty] bool IsOnline { set => Gone = value || IsBot ? null : Departure.ForNow; }
    [JsonProperty("IsTakenOver")] bool WasTakenOver { set => Gone = value ? Departure.Left : Gone; }
    [JsonProperty] bool IsGivenUp { set => Gone = value ? Departure.GaveUp : Gone; }
    [JsonProperty] bool HasStayedAway { set => Gone = value ? Departure.StayedAway : Gone; }
}
