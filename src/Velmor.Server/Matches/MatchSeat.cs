namespace Velmor.Server;

/// <summary>A seat of a room that starts.</summary>
/// <param name="Id">The player; for bots <see cref="Multiplayer.Data.PlayerData.BotId"/>.</param>
/// <param name="BotLevel">0 for a person, 1 to 3 for a bot.</param>
/// <param name="Faction">7 if it is to be dealt at random; the same for the mat.</param>
public sealed record MatchSeat(Guid Id, string Name, int BotLevel, int Faction, int PlayerMat);
