namespace Velmor.UI;

/// <summary>A battle that nobody at this device has watched.</summary>
public sealed record BattleResult(
    GameHex battlefield, Player attacker, Player defender, bool attackerIsWinner, IReadOnlyDictionary<Player, PowerSelected> usedPower);
