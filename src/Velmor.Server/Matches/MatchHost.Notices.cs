using Newtonsoft.Json.Linq;
using Velmor.GameLogic;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

// What those are told who sit in this match but are somewhere else just now, and have a device for notifications.
sealed partial class MatchHost
{
    bool noticedEnd;
    int noticedTurn = -1, noticedFaction = -1;
    (Player? Attacker, Player? Defender) noticedBattle;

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
            NotifyOfTurn();
            NotifyOfBattle();
        }
    }

    void NotifyOfTurn()
    {
        var (turn, faction) = (Match.TurnCount, clocks.OwnFaction);
        if ((turn, faction) == (noticedTurn, noticedFaction))
            return;
        (noticedTurn, noticedFaction) = (turn, faction);
        Notify(SeatOf(faction), "YourTurnNotification", new JObject { ["Turn"] = turn, ["Faction"] = faction });
    }

    void NotifyOfBattle()
    {
        var battle = Match.combatManager;
        var sides = (Attacker: battle.GetAttacker(), Defender: battle.GetDefender());
        if (sides == noticedBattle)
            return;
        noticedBattle = sides;
        if (sides is not ({ } attacker, { } defender))
            return;
        foreach (var player in (Player[])[attacker, defender])
            Notify(SeatOf((int)player.matFaction.faction), "CombatNotification", new JObject
            {
                ["Faction"] = (int)player.matFaction.faction,
                ["CombatStage"] = (int)battle.stage,
                ["AttackerFaction"] = (int)attacker.matFaction.faction,
                ["DefenderFaction"] = (int)defender.matFaction.faction,
            });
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
                ["PlayerPlace"] = game.Place,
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
