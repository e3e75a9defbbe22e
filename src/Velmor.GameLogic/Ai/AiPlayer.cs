using Velmor.GameLogic.Actions;

namespace Velmor.GameLogic;

/// <summary>
/// The bot of a seat. It acts only while no person plays the seat, and through the same operations as a person: one call
/// plays a whole turn, unless a battle against a person interrupts it.
/// </summary>
public partial class AiPlayer
{
    const int SectionsOfMat = 4;

    public delegate void LogDelegate(string text);

    public delegate void CombatAbilityUsedDelegate(AbilityPerk ability);

    public static event LogDelegate? LogMessage;
    /// <summary>A bot used a combat ability against a person.</summary>
    public static event CombatAbilityUsedDelegate? CombatAbilityUsed;

    public Player player;
    /// <summary>Everything the bot can do with a turn: each top gain of each mat section. It never plays a factory card.</summary>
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

    bool IsHard => player.aiDifficulty == AIDifficulty.Hard;
    Faction Faction => player.matFaction.faction;
    PlayerMatType MatType => player.matPlayer.matType;

    public void PlayTurn() => PlayAction(Bot());

    public void PlayAction(AiRecipe recipe)
    {
        var action = recipe.action;
        bottomActionExecuted = false;
        gameManager.ChooseSection(action.matSectionId);
        PlayTopAction(recipe, action);
        // Once the battles that the move started are fought, the turn goes on from there.
        if (!gameManager.combatManager.IsPlayerInCombat())
            PlayBottomAction(action);
    }

    public void PlayTopAction(AiRecipe recipe, AiAction action)
    {
        if (forbiddenActions.Contains(action.GetTopGainAction().GetGainType()))
            return;
        gameManager.actionManager.SetSectionAction(action.topAction, null, action.gainActionId);
        action.ActionTopExecute(recipe, this);
    }

    /// <summary>Plays the bottom half, or at least opens it when it cannot be paid, and ends the turn.</summary>
    public void PlayBottomAction(AiAction action)
    {
        if (!player.PlayerMatSectionSelected() || gameManager.actionManager.lastBonusAction != null || WaitingForCard || bottomActionExecuted
            || gameManager.GameFinished || gameManager.combatManager.GetBattlefields().Count > 0 || IsForbidden(action.downAction))
            return;
        bottomActionExecuted = true;
        gameManager.actionManager.SetSectionAction(action.downAction, null, -1);
        action.ActionDownExecute(this);
        TryToCompleteObjective();
        InformAboutEndedTurn();
    }

    public bool CanPlayTopAction(GainType gain)
        => !forbiddenActions.Contains(gain) && AiTopActions.TryGetValue(gain, out var action) && !WasPlayedLastTurn(action);

    public bool CanPlayDownAction(AiAction action) => !IsForbidden(action.downAction) && !WasPlayedLastTurn(action);

    /// <summary>Completes the first objective that can be completed.</summary>
    public void TryToCompleteObjective()
    {
        if (gameManager.PlayerCurrent is not { } current)
            return;
        for (var index = 0; index < Math.Min(2, current.objectiveCards.Count); index++)
        {
            var card = current.objectiveCards[index];
            if (card.status != ObjectiveCard.ObjectiveStatus.Open || !card.CheckCondition())
                continue;
            gameManager.OnObjectiveCompleted(index);
            return;
        }
    }

    public void InformAboutEndedTurn()
    {
        if (gameManager.PlayerCurrent != player || gameManager.actionManager.lastBonusAction != null || gameManager.GameFinished)
            return;
        if (gameManager.IsServer)
            gameManager.actionManager.BreakSectionAction(false);
        gameManager.EndBotTurn();
    }

    void Init()
    {
        if (IsHard)
            strategicAnalysis = new AiStrategicAnalysisAdv(gameManager);
        for (var id = 0; id < SectionsOfMat; id++)
        {
            if (player.matPlayer.GetPlayerMatSection(id) is not { } section)
                continue;
            for (var gain = 0; gain < section.ActionTop.GetNumberOfGainActions(); gain++)
                AddAction(new AiAction(id, section.ActionTop, gain, section.ActionDown, gameManager));
        }
    }

    void AddAction(AiAction action)
    {
        var gain = action.GetTopGainAction().GetGainType();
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

    bool IsForbidden(DownAction action) => action.gainActionsCount > 0 && forbiddenActions.Contains(action.GetGainAction(0).GetGainType());

    bool WasPlayedLastTurn(AiAction action) => player.matFaction.DidPlayerUsedMatLastTurn(action.matSectionId, player.lastMatSection);
}
