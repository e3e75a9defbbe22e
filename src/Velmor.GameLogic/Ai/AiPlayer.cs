namespace Velmor.GameLogic;

/// <summary>The bot of a seat. It acts only while no person plays the seat.</summary>
public partial class AiPlayer
{
    public delegate void LogDelegate(string text);

    public delegate void CombatAbilityUsedDelegate(AbilityPerk ability);

    public static event LogDelegate? LogMessage;
    /// <summary>A bot used a combat ability against a person.</summary>
    public static event CombatAbilityUsedDelegate? CombatAbilityUsed;

    public Player player;
    public GameManager gameManager;

    public AiPlayer(Player player, GameManager gameManager)
    {
        this.player = player;
        this.gameManager = gameManager;
    }

    /// <summary>Makes the function the only one that hears of the bots' thoughts.</summary>
    public static void AttachLogDelegate(LogDelegate func) => LogMessage = func;

    public void Log(string text) => LogMessage?.Invoke(text);

    public virtual AiRecipe Bot() => throw new NotImplementedException();
    public void PlayTurn() => throw new NotImplementedException();
    public void PlayAction(AiRecipe recipe) => throw new NotImplementedException();
    public void PerformCombatStage(CombatStage stage) => throw new NotImplementedException();
    public void HandleEncounterAndFactory() => throw new NotImplementedException();
    public void ContinueLeaverAction() => throw new NotImplementedException();

    protected static void OnCombatAbilityUsed(AbilityPerk ability) => CombatAbilityUsed?.Invoke(ability);
}
