/*
 * Builds the properties of the two analytics events that frame a match. MatchStart and MatchStop
 * share the helpers for player counts, kind of match and seats, and MatchStop adds scores, rank
 * and stars. The facts come from the running match, from OnlineSeats for online seats and from
 * AnalyticsEventData, which holds the session, the clock and the final statistics. MatchStop has
 * to run while the match is still there, and it closes the match in AnalyticsEventData once
 * everything has been read. Without a match most values fall back to -1, 0, an empty text or
 * "Unknown".
 */
using Velmor.GameLogic.Services;
using Velmor.Multiplayer.Messages;

namespace Velmor.Analytics;

// How a match begins and how it ends.
public static partial class AnalyticsEvent
{
    static GameManager? Match => GameServices.CurrentGame?.GameManager;
    static bool IsOnline => Match is { IsMultiplayer: true };
    static bool Watches => Match is { IsMultiplayer: true, SpectatorMode: true };

    /// <summary>Who plays at this device, if it is one alone.</summary>
    static Player? OwnPlayer =>
        IsOnline ? Match!.PlayerOwner : Match?.players.Count(player => player.IsHuman) == 1 ? Match.players.Find(player => player.IsHuman) : null;

    public static Dictionary<string, object?> MatchStart()
    {
        AnalyticsEventData.SessionGamePlayTimeStart();
        Dictionary<string, object?> properties = Event([("match_session_id", AnalyticsEventData.MatchSessionID())]);
        AddCounts(properties);
        properties["launch_method"] = $"{AnalyticsEventData.matchLaunchMethod}";
        // Match! and Access are evaluated only in the online branch, where IsOnline has already
        // shown that there is a match.
        AddKind(properties, IsOnline
            ? [("is_ranked", Match!.IsRanked), ("is_observable", true), Access, ("obs_show_hidden_info", false), ("is_observer", Watches)]
            : []);
        AddSeats(properties, static (_, _) => { });
        properties["promo_cards_enabled"] = PromoCards;
        // Offline the key is left out here, whereas MatchStop sends -1 for it.
        if (IsOnline) properties["player_clock_duration"] = OnlineSeats.Current.StartingPlayerClock;
        return properties;
    }

    public static Dictionary<string, object?> MatchStop(EndReasons reason)
    {
        // Comes before the ranks and scores below are read from AnalyticsEventData.
        AnalyticsEventData.UpdateEndgameStats();
        Dictionary<string, object?> properties =
            Event([("match_session_id", AnalyticsEventData.MatchSessionID()), ("time_active_sec", AnalyticsEventData.TimeActiveSec())]);
        AddCounts(properties);
        properties["end_reason"] = $"{reason}";
        // A match that ended for another reason gets no player_result at all. A spectator gets an
        // empty one, and for a player any rank but 1 is a defeat.
        if (reason == EndReasons.game_completed)
            properties["player_result"] = Watches ? "" : $"{(AnalyticsEventData.PlayerRank() == 1 ? PlayerResults.victory : PlayerResults.defeat)}";
        AddKind(properties, IsOnline
            ? [("is_ranked", Match!.IsRanked), ("is_observable", true), ("is_observer", Watches), Access, ("obs_show_hidden_info", false)]
            : []);
        properties["turn_count"] = Match?.TurnCount ?? 0;
        // The callback runs once for each seat, after AddSeats has written its kind and mat. A
        // player without statistics gets the score -1.
        AddSeats(properties, (player, name) => properties[$"player_faction_{name}_score"] = AnalyticsEventData.GetStats(player)?.totalPoints ?? -1);
        // Counts the seats whose id is now LeaverId, so it depends on the seat data at the moment
        // of the call.
        properties["bot_swap_count"] = IsOnline ? Match!.players.Count(player => SeatOf(player)?.Id == PlayerData.LeaverId) : 0;
        if (!Watches) AddResult(properties);
        properties["promo_cards_enabled"] = PromoCards;
        if (!Watches)
        {
            properties["player_clock_duration"] = IsOnline ? OnlineSeats.Current.StartingPlayerClock : -1;
            properties["undo_count"] = AnalyticsEventData.undoCounter;
        }
        // Has to stay behind the last use of AnalyticsEventData, such as undoCounter and the
        // session id.
        AnalyticsEventData.CloseMatch();
        return properties;
    }

    static void AddCounts(Dictionary<string, object?> properties)
    {
        List<Player> players = Match?.players ?? [];
        properties["player_count_human"] = players.Count(player => player.IsHuman);
        properties["player_count_ai"] = players.Count(player => !player.IsHuman);
        // Counts from 1, so the first in the list gets 1. With two people at one device OwnPlayer
        // is null and the value is -1.
        properties["player_playorder"] = OwnPlayer is { } own ? players.IndexOf(own) + 1 : -1;
    }

    static void AddKind(Dictionary<string, object?> properties, ReadOnlySpan<(string Key, object? Value)> online)
    {
        properties["is_online"] = IsOnline;
        properties["mode"] = Mode();
        foreach ((string key, object? value) in online) properties[key] = value;
    }

    static (string, object?) Access => ("obs_access", $"{(Match!.IsPrivate ? ObserverAccess.friends_only : ObserverAccess.everyone)}");
    static string PromoCards => Match is { promoCardsOn: true } match ? match.GetUnlockedPromoCards() : "";

    /// <summary>
    /// The first fitting arm wins. The asynchronous arm must stand before the general multiplayer
    /// one, which would otherwise take its matches as well. Hot seat with one person is solo, with
    /// several pass_and_play.
    /// </summary>
    public static string Mode() => Match switch
    {
        { IsHotSeat: true } match => $"{(match.players.Count(player => player.IsHuman) == 1 ? Modes.solo : Modes.pass_and_play)}",
        { IsCampaign: true } => $"{Modes.tutorial}",
        { IsMultiplayer: true, IsAsynchronous: true } match => $"{(match.IsRanked ? Modes.play_and_go_ranked : Modes.play_and_go_unranked)}",
        { IsMultiplayer: true } match => $"{(match.IsRanked ? Modes.play_and_stay_ranked : Modes.play_and_stay_unranked)}",
        _ => "",
    };

    static void AddSeats(Dictionary<string, object?> properties, Action<Player, string> addMore)
    {
        // Stays "Unknown" when several people share the device, since none of them alone is the
        // own player.
        properties["player_faction"] = OwnPlayer is { } own ? $"{own.matFaction.faction}" : "Unknown";
        properties["player_mat"] = OwnPlayer is { } owner ? $"{owner.matPlayer.matType}" : "Unknown";
        foreach (Player player in Match?.players ?? [])
        {
            string name = FactionName(player.matFaction.faction);
            properties[$"player_faction_{name}"] = KindOf(player);
            properties[$"player_faction_{name}_mat"] = $"{player.matPlayer.matType}";
            addMore(player, name);
        }
    }

    /// <summary>
    /// The result becomes part of property keys, so it is lowered without regard to the language of
    /// the machine: Dezevez gives player_faction_dezevez.
    /// </summary>
    public static string FactionName(Faction faction) => faction.ToString().ToLowerInvariant();

    static PlayerData? SeatOf(Player player) => OnlineSeats.Current.GetPlayerData((int)player.matFaction.faction);

    /// <summary>
    /// The online arm must come first, or people in online matches would be reported as
    /// human_local. Online a person is given by the id of the seat, empty if no seat is found; a
    /// bot that is neither easy nor hard counts as medium.
    /// </summary>
    static string KindOf(Player player) => player switch
    {
        { IsHuman: true } when IsOnline => SeatOf(player)?.Id.ToString() ?? "",
        { IsHuman: true } => $"{PlayerTypes.human_local}",
        { aiDifficulty: AIDifficulty.Easy } => $"{PlayerTypes.ai_easy}",
        { aiDifficulty: AIDifficulty.Hard } => $"{PlayerTypes.ai_hard}",
        _ => $"{PlayerTypes.ai_medium}",
    };

    static void AddResult(Dictionary<string, object?> properties)
    {
        // May be null; each number below then turns into -1 and the stars into empty fields.
        PlayerEndGameStats? stats = AnalyticsEventData.GetStats();
        ReadOnlySpan<(string, int?)> numbers =
        [
            ("score_coins", stats?.coinPoints), ("score_structures", stats?.structurePoints), ("score_stars", stats?.starPoints),
            ("score_hex", stats?.territoryPoints), ("score_resource_points", stats?.resourcePoints), ("score_global", stats?.totalPoints),
            ("stat_popularity", stats?.player?.Popularity), ("stat_objective_count", stats?.player?.GetNumberOfStars()),
            ("stat_hex_count", stats?.territories), ("stat_resource_count", stats?.resources),
            ("stat_battle_won_count", stats?.player?.CombatWon), ("stat_battle_lost_count", stats?.player?.CombatLost),
        ];
        foreach ((string name, int? number) in numbers) properties["player_" + name] = number ?? -1;
        properties["player_stars_detail"] = StarsOf(stats?.player);
        properties["player_rank"] = AnalyticsEventData.PlayerRank();
    }

    /// <summary>
    /// The order fixes the place of each field in the text of StarsOf. The count is a lower limit,
    /// so two combat stars fill both 1wincomb and 2wincomb. There are 15 entries, so a player
    /// without stars, or null, gives 14 commas and nothing else.
    /// </summary>
    static readonly (string Token, StarType Star, int Count)[] stars =
    [
        ("6upg", StarType.Upgrades, 1), ("4mech", StarType.Mechs, 1), ("4struct", StarType.Structures, 1),
        ("4recr", StarType.Recruits, 1), ("8work", StarType.Workers, 1),
        ("1obj", StarType.Objective, 1), ("2obj", StarType.Objective, 2),
        ("1wincomb", StarType.Combat, 1), ("2wincomb", StarType.Combat, 2), ("3wincomb", StarType.Combat, 3),
        ("4wincomb", StarType.Combat, 4), ("5wincomb", StarType.Combat, 5), ("6wincomb", StarType.Combat, 6),
        ("18pop", StarType.Popularity, 1), ("16pow", StarType.Power, 1),
    ];

    /// <summary>One field for each star, empty where the player has none.</summary>
    public static string StarsOf(Player? player) => string.Join(',', stars.Select(star => player?.GetNumberOfStars(star.Star) >= star.Count ? star.Token : ""));
}
