namespace Velmor.GameLogic;

/// <summary>The bot in a battle.</summary>
public partial class AiPlayer
{
    public void PerformCombatStage(CombatStage stage) => throw new NotImplementedException();
    public void UseAbility() => throw new NotImplementedException();

    /// <summary>Chooses power and cards; whether the bot fights to win.</summary>
    public bool CombatPreparation(bool simulate, GameHex? battlefield, Player? opponent) => throw new NotImplementedException();

    public void WithdrawUnits() => throw new NotImplementedException();
    public void UseDezevezAbility() => throw new NotImplementedException();
    public void UseDovidaAbility() => throw new NotImplementedException();
}
