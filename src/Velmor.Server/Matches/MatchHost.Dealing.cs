/*
 * Sets up a match, describes it to the devices and starts it. The static Deal creates the host and
 * its record, and the other one deals, puts the seats in the order of the turns and stores the
 * result. Reported boards, a forced start and a bot that takes over all lead to StartWhenLoaded,
 * which lets the game begin once no seat is missing.
 */
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Data;
using Velmor.Multiplayer.Messages;
using Velmor.Utilities;

namespace Velmor.Server;

// The start of a match, and cards from its decks.
sealed partial class MatchHost
{
    const int SecondsInMinute = 60;
    /// <summary>Who has not reported a board by then has no device that could: the others need not wait any longer.</summary>
    static readonly TimeSpan longestLoading = TimeSpan.FromMinutes(4);

    /// <summary>Seconds.</summary>
    int StartingClock => Settings.PlayerClockTime * SecondsInMinute;

    public static MatchHost Deal(ServerCore server, LobbyRoom settings, IReadOnlyList<MatchSeat> seats)
    {
        // Read once for all four times, so that the match begins with no time counted.
        var now = server.Calendar.GetUtcNow();
        var host = new MatchHost(server, new MatchRecord { Settings = settings.ToLobbyRoom(), Time = now, Counted = now, Dealt = now, Began = now });
        // Stays open while the cards are dealt and is disposed on return.
        using var rules = new RulesOfMatch(host.Chance, host.clocks, server.Clock);
        host.Deal(seats);
        return host;
    }

    void Deal(IReadOnlyList<MatchSeat> seats)
    {
        var dealt = match = new GameManager();
        var entries = seats.Select(seat =>
            new MatAndFactionSelection.PlayerEntry(seat.Name, seat.BotLevel, Settings.Drovenfall, seat.Faction, seat.PlayerMat, seat.Id));
        dealt.InitServer([.. entries], Settings.PromoCardsEnabled, Settings.Drovenfall, Settings.AllRandom);
        dealt.IsRanked = Settings.IsRanked;
        dealt.IsAsynchronous = Settings.IsAsynchronous;
        dealt.IsPrivate = Settings.IsPrivate;
        // Has to come before SortPlayers: it pairs players and seats by position, which holds only
        // while the players stand in the order of the entries.
        var seatOf = dealt.players.Zip(seats).ToDictionary(pair => pair.First, pair => pair.Second);
        dealt.SortPlayers();
        // Bots count as loaded from the beginning, so the start waits for people only. Their clock
        // is 0, while a setting of 15 minutes gives a person 900 seconds.
        record.Seats = dealt.players.ConvertAll(player => new HostedSeat
        {
            Id = player.IsHuman ? seatOf[player].Id : PlayerData.BotId,
            Name = player.Name,
            Faction = (int)player.matFaction.faction,
            Clock = player.IsHuman ? StartingClock : 0,
            MapLoaded = !player.IsHuman,
            LastHere = Now,
        });
        Follow(dealt);
        Store();
    }

    /// <summary>What every device needs to set up the same match.</summary>
    public GameInit Start() => new()
    {
        Players = Match.players.ConvertAll(player => new PlayerInit
        {
            Faction = (int)player.matFaction.faction,
            Mat = (int)player.matPlayer.matType,
            CombatCards = player.combatCards.ConvertAll(card => card.CardId),
            ObjectiveCards = player.objectiveCards.ConvertAll(card => card.CardId),
            Name = player.Name,
            Id = SeatOf((int)player.matFaction.faction)!.Id,
        }),
        NumberOfPlayers = Match.players.Count,
        StructureBonusCard = Match.StructureBonus!.CardId,
        PlayerClockTime = Settings.PlayerClockTime,
        IsRanked = Settings.IsRanked,
        IsAsynchronous = Settings.IsAsynchronous,
    };

    void TakeLoadedMap(HostedSeat seat)
    {
        // Cleared even if the seat counted as loaded before: whoever was sent the whole match
        // again reports his board a second time, and then nothing else may happen.
        seat.HasOldBoard = false;
        if (seat.MapLoaded)
            return;
        seat.MapLoaded = true;
        Tell(new MapLoadedMessage(seat.Faction), except: seat);
        StartWhenLoaded();
    }

    /// <param name="sender">whose device does not wait any longer; none if it is the server</param>
    void ForceStart(HostedSeat? sender)
    {
        // A late call, from a device or the server, does nothing once the match runs.
        if (IsStarted)
            return;
        Seats.ForEach(seat => seat.MapLoaded = true);
        Tell(new ForceStartMessage(), except: sender);
        StartWhenLoaded();
    }

    void StartWhenLoaded()
    {
        // Called after each report, so it has to bear being called too early and too often.
        if (IsStarted || !Seats.TrueForAll(seat => seat.MapLoaded))
            return;
        Match.StartGame();
    }

    void DealCombatCards(int amount, int faction, GainCombatCard.CombatCardGainType type)
    {
        // The cards are drawn before the message is built, so it tells what is left in the deck
        // after the draw.
        var cards = Match.GetCombatCards(amount);
        cards.ForEach(PlayerOf(faction).AddCombatCard);
        Tell(new CombatCardsMessage(cards.ConvertAll(card => card.Serialize()), Match.CombatCardsLeft(), faction, (int)type));
    }

    /// <summary>
    /// The faction has to be one of this match; the result is not checked for null.
    /// </summary>
    Player PlayerOf(int faction) => Match.GetPlayerByFaction((Faction)faction)!;
    Player PlayerOf(HostedSeat seat) => PlayerOf(seat.Faction);

    /// <summary>The whole match, as the device of that seat is to see it.</summary>
    string DocumentFor(int faction)
    {
        // A device without a seat would take itself for the server and play the bots.
        Match.SynchronizePlayerId = Match.players.IndexOf(PlayerOf(faction));
        // Reset in any case, even if writing fails, or the next serialization of the match would
        // still count as one for a player. SynchronizePlayerId may stay, since it is set anew for
        // each document.
        Match.SendingToPlayer = true;
        try
        {
            return GameSerializer.Serialize(Match);
        }
        finally
        {
            Match.SendingToPlayer = false;
        }
    }
}
