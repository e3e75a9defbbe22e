using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>The bot of a seat. It acts only while no person plays the seat.</summary>
public partial class AiPlayer
{
    private const int SectionsOfMat = 4;

    public delegate void LogDelegate(string text);

    public delegate void CombatAbilityUsedDelegate(AbilityPerk ability);

    public static event LogDelegate? LogMessage;
    /// <summary>A bot used a combat ability against a person.</summary>
    public static event CombatAbilityUsedDelegate? CombatAbilityUsed;

    public Player player;
    /// <summary>Everything the bot can do with a turn: each top gain of each mat section.</summary>
    public List<AiAction> AiActions = [];
    public Dictionary<GainType, AiAction> AiTopActions = [];
    public AiStrategicAnalysis strategicAnalysis;
    public AiKickStart kickstarter;
    public AiKickStartAdv kickstarterAdv;
    /// <summary>Which of the actions lead to an upgrade, a mech, a structure or a recruit.</summary>
    public List<int> gainUpgradeActionPosition = [];
    public List<int> gainMechActionPosition = [];
    public List<int> gainBuildingActionPosition = [];
    public List<int> gainRecruitActionPosition = [];
    public HashSet<GainType> forbiddenActions = [];
    /// <summary>The bot has asked for an encounter or a factory card that has not come yet.</summary>
    public bool WaitingForCard;
    public bool bottomActionExecuted;
    public GameManager gameManager;

    public AiPlayer(Player player, GameManager gameManager)
    {
        this.player = player;
        this.gameManager = gameManager;
        strategicAnalysis = new AiStrategicAnalysis(gameManager);
        kickstarter = new AiKickStart(gameManager);
        kickstarterAdv = new AiKickStartAdv(gameManager);
        Init();
    }

    /// <summary>Makes the function the only one that hears of the bots' thoughts.</summary>
    public static void AttachLogDelegate(LogDelegate func) => LogMessage = func;

    public void Log(string text) => LogMessage?.Invoke(text);

    public void PlayTurn() => throw new NotImplementedException();
    public void PlayAction(AiRecipe recipe) => throw new NotImplementedException();
    public void PlayTopAction(AiRecipe recipe, AiAction action) => throw new NotImplementedException();
    public void PlayBottomAction(AiAction action) => throw new NotImplementedException();
    public bool CanPlayTopAction(GainType gain) => throw new NotImplementedException();
    public bool CanPlayDownAction(AiAction action) => throw new NotImplementedException();
    public void TryToCompleteObjective() => throw new NotImplementedException();
    public void InformAboutEndedTurn() => throw new NotImplementedException();

    protected static void OnCombatAbilityUsed(AbilityPerk ability) => CombatAbilityUsed?.Invoke(ability);

    private void Init()
    {
        if (player.aiDifficulty == AIDifficulty.Hard)
            strategicAnalysis = new AiStrategicAnalysisAdv(gameManager);
        for (var id = 0; id < SectionsOfMat; id++)
        {
            if (player.matPlayer.GetPlayerMatSection(id) is not { } section)
                continue;
            for (var gain = 0; gain < section.ActionTop.GetNumberOfGainActions(); gain++)
                AddAction(new AiAction(id, section.ActionTop, gain, section.ActionDown, gameManager));
        }
    }

    private void AddAction(AiAction action)
    {
        var gain = action.topAction.GetGainAction(action.gainActionId).GetGainType();
        if (gain is GainType.Coin or GainType.Popularity or GainType.Power or GainType.CombatCard or GainType.Produce or GainType.AnyResource or GainType.Move)
            AiTopActions.TryAdd(gain, action);
        var positions = action.downAction.gainActionsCount == 0 ? null : action.downAction.GetGainAction(0).GetGainType() switch
        {
            GainType.Upgrade => gainUpgradeActionPosition,
            GainType.Mech => gainMechActionPosition,
            GainType.Building => gainBuildingActionPosition,
            GainType.Recruit => gainRecruitActionPosition,
            _ => null,
        };
        positions?.Add(AiActions.Count);
        AiActions.Add(action);
    }
}
