using System.Globalization;
using PentrixNet.Foundation;

namespace Velmor.Multiplayer.Notifications;

/// <summary>What a notification says, and what can be done about it.</summary>
sealed record NotificationText(string Sign, string Body, string FollowLine)
{
    /// <param name="textOf">finds a term in one language</param>
    public static NotificationText Of(Notification notification, Func<string, string> textOf)
    {
        return notification switch
        {
            CombatNotification battle => new("CombatVictory", Fill("CombatInfo", battle.GameName), textOf("Notifications/CombatClick")),
            GameOverNotification end =>
                new("Trophy", Fill("EndOfGameInfo", end.GameName, PlaceLocalizedString(end.PlayerPlace, textOf)), textOf("Notifications/EndOfGameClick")),
            YourTurnNotification turn => new("Clock", Fill("YourTurnInfo", turn.GameName), textOf("Notifications/YourTurnClick")),
            _ => new("Info", $"{notification.Name}\n{notification.Subject}", ""),
        };

        // The name last: it may hold anything.
        string Fill(string term, string game, string place = "") =>
            textOf("Notifications/" + term).Replace("{[PLAYER_PLACE]}", place).Replace("{[GAME_NAME]}", game);
    }

    /// <summary>An end whose place nobody knows a word for says nothing.</summary>
    public static bool Exists(Notification notification) => notification is not GameOverNotification { PlayerPlace: < 0 or > 7 };

    static string PlaceLocalizedString(int place, Func<string, string> textOf) => place switch
    {
        0 => textOf("Notifications/LastPlace"),
        >= 1 and <= 7 => textOf(string.Create(CultureInfo.InvariantCulture, $"Statistics/{place}Place")),
        _ => throw new ArgumentOutOfRangeException(nameof(place), $"Not a valid place number. {place}"),
    };
}
