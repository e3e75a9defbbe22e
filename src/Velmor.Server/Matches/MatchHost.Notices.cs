using Newtonsoft.Json.Linq;
using Velmor.GameLogic;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// What those are told who sit in this match but are somewhere else just now, and have a device for notifications.
sealed partial class MatchHost
{
    /// <summary>For devices, which know no other word for it.</summary>
    const int LastPlace = 0;

    bool noticedEnd;
    /// <summary>Whom the match asked after the last change, and in which turn.</summary>
    (int Turn, List<int> Factions) asked = (-1, []);

    void NotifyAbsent()
    {
        if (IsOver)
        {
            if (!noticedEnd)
                NotifyOfEnd();
            noticedEnd = true;
        }
        else if (IsStarted && Settings.IsAsynchronous)
        {
            NotifyAsked();
        }
    }

    /// <summary>In the midst of a battle, too: it may wait for somebody again who thinks that he has done his part.</summary>
    void NotifyAsked()
    {
        var before = asked;
        asked = (Match.TurnCount, record.Awaited);
        foreach (var faction in asked.Factions.Where(faction => before.Turn != asked.Turn || !before.Factions.Contains(faction)))
        {
            var battle = Match.combatManager;
            if (battle.stage == CombatStage.CombatResovled)
                Notify(SeatOf(faction), "YourTurnNotification", new JObject { ["Turn"] = asked.Turn, ["Faction"] = faction });
            else
                Notify(SeatOf(faction), "CombatNotification", new JObject
                {
                    ["Faction"] = faction,
                    ["CombatStage"] = (int)battle.stage,
                    ["AttackerFaction"] = (int?)battle.attacker?.matFaction.faction,
                    ["DefenderFaction"] = (int?)battle.defender?.matFaction.faction,
                });
        }
    }

    void NotifyOfEnd()
    {
        foreach (var seat in Seats.Where(seat => seat is { IsBot: false, Gone: not (Departure.GaveUp or Departure.OutOfTime) }))
        {
            if (server.Rooms.Records.Read(seat.Id).GetGamesHistory().LastOrDefault(game => game.GameId == Id) is not { } game)
                continue;
            var result = game.GetEndGameStats().Find(result => result.faction == seat.Faction);
            Notify(seat, "GameOverNotification", new JObject
            {
                // He has lost against all who stayed, whatever place his bot has reached.
                ["PlayerPlace"] = game.Leaver ? LastPlace : game.Place,
                ["EloGained"] = result == null ? 0 : result.rating - result.oldRating,
                ["KarmaGained"] = MatchResults.KarmaFor(game.Leaver),
            });
        }
    }

    void Notify(HostedSeat? seat, string type, JObject notification)
    {
        if (seat is not { IsBot: false } || server.Sessions.Find(seat.Id) is not { } player || !server.Rooms.HasDevice(seat.Id))
            return;
        if (IsHere(player))
            return;
        notification.AddFirst(new JProperty("$type", $"Velmor.Multiplayer.Notifications.{type}, {MessageTypes.Module}"));
        notification["GameId"] = Id;
        notification["GameName"] = Settings.Name;
        TellOnly(player, new PushMessage(notification.ToString(Newtonsoft.Json.Formatting.None)));
    }
}
