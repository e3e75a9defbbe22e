using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using PentrixNet.Foundation;

namespace Velmor.Multiplayer.Notifications;

/// <summary>Something has happened in a match that the player is not looking at.</summary>
public abstract class MatchNotification(string name) : Notification(name)
{
    public string GameId { get; set; } = "";
    public string GameName { get; set; } = "";
}

/// <summary>A battle waits for the player.</summary>
public sealed class CombatNotification() : MatchNotification(Identifier)
{
    public const string Identifier = "COMBAT";

    public Faction Faction { get; set; }
    public CombatStage CombatStage { get; set; }
    public Faction? AttackerFaction { get; set; }
    public Faction? DefenderFaction { get; set; }
}

public sealed class GameOverNotification() : MatchNotification(Identifier)
{
    public const string Identifier = "GAME_OVER";

    /// <summary>From 1; 0 stands for the last one.</summary>
    public int PlayerPlace { get; set; }
    public int EloGained { get; set; }
    public int KarmaGained { get; set; }

    public override string ToString() => $"Game {GameName} has ended.";
}

public sealed class YourTurnNotification() : MatchNotification(Identifier)
{
    public const string Identifier = "YOUR_TURN";

    public int Turn { get; set; }
    public Faction Faction { get; set; }

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"It is your turn ({Turn}) in game {GameName}. Game Id {GameId}. Faction {Faction}");
}

static class Payload
{
    /// <summary>Nothing else is ever made of a text that comes from outside.</summary>
    static readonly Dictionary<string, Type> types = new Type[] { typeof(CombatNotification), typeof(GameOverNotification), typeof(YourTurnNotification) }
        .ToDictionary(static type => type.FullName!);

    /// <returns>null when it is none of the known ones or damaged</returns>
    public static Notification? Read(string text)
    {
        try
        {
            JObject json = Parse(text);
            string name = ((string?)json["$type"] ?? "").Split(',')[0];
            if (types.TryGetValue(name, out Type? type)) return (Notification?)json.ToObject(type);
            Log.Warning("A notification of an unknown kind was left out");
        }
        catch (Exception error) when (error is JsonException or ArgumentException or FormatException or OverflowException)
        {
            Log.Warning($"A notification cannot be read: {error.Message}");
        }
        return null;
    }

    /// <summary>Some services deliver each quotation mark with a backslash before it.</summary>
    static JObject Parse(string text)
    {
        try
        {
            return JObject.Parse(text);
        }
        catch (JsonException)
        {
            return JObject.Parse(text.Replace("\\\"", "\""));
        }
    }
}
