namespace Velmor.Server;

/// <summary>What a room hands over when it starts. The match keeps the room's id.</summary>
public sealed record NewMatch(string Id, string Name, int ClockMinutes, bool IsRanked, bool IsAsynchronous, bool PromoCards, bool Drovenfall, bool AllRandom, IReadOnlyList<NewSeat> Seats);

/// <summary>A seat in its order. A bot has no player; with all random there is no faction and mat yet (-1).</summary>
public sealed record NewSeat(Session? Player, string Name, int Faction, int Mat, int BotLevel);
