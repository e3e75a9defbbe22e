using System.Collections.Concurrent;
using System.Reflection;
using Velmor.GameLogic;
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>
/// Whether a step may come from that player now. A device lets people do only what the rules allow, and the rules check
/// most of what a step claims. Here stands the rest: whose step it is, and what the server would give away for it.
/// </summary>
static class StepJudge
{
    const int CardsOfRecruit = 2;

    static readonly string[] namesOfSender = ["faction", "senderFaction", "playerUsing", "playerFaction"];
    static readonly ConcurrentDictionary<Type, FieldInfo[]> senderFields = [];

    /// <summary>Steps that people take in their own turn, beside those that <see cref="IsPossible"/> looks at.</summary>
    static readonly HashSet<Type> otherTurnSteps =
    [
        typeof(GainCoinMessage), typeof(GainPopularityMessage), typeof(GainPowerMessage), typeof(GainPeekCombatCardsMessage),
        typeof(GainAnyResourceMessage), typeof(GainResourceMessage), typeof(GainUpgradeMessage), typeof(GainMechMessage),
        typeof(GainBuildingMessage), typeof(GainRecruitMessage), typeof(GainMoveMessage), typeof(PayCoinMessage), typeof(PayPopularityMessage),
        typeof(PayPowerMessage), typeof(PayCombatCardMessage), typeof(PayResourceMessage), typeof(MoveUnitMessage), typeof(UnloadAllResourcesMessage),
        typeof(UnloadWorkerMessage), typeof(SkipActionMessage), typeof(PassCoinsMessage), typeof(StartCombatMessage), typeof(CardsRemovedMessage),
    ];

    /// <param name="seesFactoryCards">the sender was shown them in this turn</param>
    public static bool Allows(GameManager match, Player sender, Message step, bool seesFactoryCards) =>
        IsInOwnName(step, sender)
        && (IsPossibleInBattle(match.combatManager, sender, step) ?? (match.PlayerCurrent == sender && IsPossible(match, sender, step, seesFactoryCards)));

    static bool IsInOwnName(Message step, Player sender) =>
        // This one names whose cards are looked at.
        step is GainPeekCombatCardsMessage
            || senderFields.GetOrAdd(step.GetType(), static type => [.. namesOfSender.Select(name => type.GetField(name)).OfType<FieldInfo>()])
                .All(field => (int)field.GetValue(step)! == (int)sender.matFaction.faction);

    /// <summary>Either side of a battle acts, whoever has the turn; null for steps that belong to no battle.</summary>
    static bool? IsPossibleInBattle(CombatManager battle, Player sender, Message step)
    {
        var isAsked = battle.CanPerformStep(sender);
        var isAfterwards = isAsked && battle.stage == CombatStage.EndingTheBattle;
        var isLoser = isAfterwards && battle.GetDefeated() == sender;
        return step switch
        {
            AbilityNotUsedMessage => isAsked && battle.stage == CombatStage.Diversion,
            BolsterBeforeCombatMessage => MayUse(AbilityPerk.Shield, AbilityPerk.Ronin),
            StealCardMessage theft => MayUse(AbilityPerk.Scout) && IsEnemy(theft.playerLosing),
            RemovePowerMessage { cost: 0 } attack => MayUse(AbilityPerk.Sword, AbilityPerk.Disarm) && IsEnemy(attack.playerLosing),
            RemovePowerMessage { cost: 1 } attack => MayUse(AbilityPerk.Artillery) && IsEnemy(attack.playerLosing),
            RemovePowerMessage => false,
            AddPowerMessage commitment => isAsked && battle.stage == CombatStage.Preparation && CanCommit(battle, sender, commitment),
            GetCombatCardsMessage { type: (int)GainCombatCard.CombatCardGainType.Combat } consolation =>
                isLoser && consolation.amount == 1 && battle.CanPlayerGetCombatCard(sender),
            WithdrawUnitsMessage retreat =>
                isLoser && battle.GetWithdrawPositions().Exists(hex => (hex.posX, hex.posY) == (retreat.withdrawPositionX, retreat.withdrawPositionY)),
            CardChoosenMessage or EndRovuzuSkillMessage => isLoser,
            DezevezAbilityMessage => isAfterwards && battle.GetWinner() == sender,
            _ => null,
        };

        bool MayUse(params ReadOnlySpan<AbilityPerk> abilities)
        {
            if (!isAsked || battle.stage != CombatStage.Diversion || !battle.CanUseAbility(sender, battle.GetSelectedBattlefield()!))
                return false;
            foreach (var ability in abilities)
                if (sender.matFaction.HasUnlocked(ability))
                    return true;
            return false;
        }

        bool IsEnemy(int faction) => (int?)battle.GetEnemyOf(sender)?.matFaction.faction == faction;
    }

    static bool CanCommit(CombatManager battle, Player sender, AddPowerMessage commitment)
    {
        var ids = commitment.combatCards ?? [];
        var cards = sender.FindCombatCards(ids);
        return commitment.power >= 0 && commitment.power <= Math.Min(CombatManager.HighestPowerOnDial, sender.Power)
            && cards.Count == ids.Count && cards.Count <= battle.GetPossibleAmountOfCombatCardsToUse(sender)
            && commitment.cardsPower == cards.Sum(card => card.CombatBonus);
    }

    static bool IsPossible(GameManager match, Player sender, Message step, bool seesFactoryCards) => step switch
    {
        ChooseSectionMessage choice => !sender.matFaction.DidPlayerUsedMatLastTurn(choice.section, sender.lastMatSection),
        // Whoever gave up the move that led to a battle would leave nobody behind to fight it.
        ChooseActionMessage when match.combatManager.GetBattlefields().Count > 0 => false,
        // Chosen again in its midst, an action would begin anew.
        ChooseActionMessage { actionType: ChooseActionMessage.TopAction } choice => sender is { topActionFinished: false, topActionInProgress: false }
            && (choice.actionIndex >= 0 || !HasToChooseGain(sender)),
        ChooseActionMessage { actionType: ChooseActionMessage.DownAction } => sender is { downActionFinished: false, bottomActionInProgress: false },
        ChooseActionMessage => true,
        GetCombatCardsMessage cards => cards.amount >= 0 && cards.amount <= CardsDue(match, sender, cards.type),
        GetEncounterCardMessage => match.LastEncounterCard == null && sender.character.position is { hasEncounter: true, encounterUsed: false },
        GainProduceMessage { actionEnded: false } work =>
            match.actionManager.GetLastSelectedGainAction() is GainProduce production && CanProduce(sender, production, work),
        GainProduceMessage => true,
        GainWorkerMessage arrival =>
            match.actionManager.GetLastSelectedGainAction() is GainWorker offer && arrival.workersAmount >= 0 && arrival.workersAmount <= offer.Amount,
        FlagTokenPlacedMessage flag => CanPlaceToken(match.tokenManager, sender, flag.x, flag.y),
        TrapTokenPlacedMessage trap => CanPlaceToken(match.tokenManager, sender, trap.x, trap.y),
        TrapTokenArmedMessage trap =>
            sender.GetAllUnits().Find(unit => unit.StandsOn(trap.x, trap.y))?.position is { } hex
            && match.tokenManager.CanRearmTrap(hex, sender.matFaction.faction),
        EncounterOptionMessage choice => choice.option is >= 0 and <= 2 && match.CanPlayerDoEncounter(choice.option),
        EncounterEndedMessage end => sender.character.StandsOn(end.x, end.y),
        GetFactoryCardsMessage => IsAtFactory(sender) && !sender.matPlayer.HasFactoryCard,
        // The cards may open in the midst of a move, which can go on before one is chosen.
        GetFactoryMessage choice => (seesFactoryCards || IsAtFactory(sender)) && !sender.matPlayer.HasFactoryCard
            && choice.index >= 0 && choice.index < match.factoryCards.Count,
        ObjectiveCompletedMessage { index: >= 0 } done => done.index < sender.objectiveCards.Count
            && sender.objectiveCards[done.index] is { status: ObjectiveCard.ObjectiveStatus.Open } card && card.CheckCondition(),
        EndTurnMessage => match.combatManager.GetBattlefields().Count == 0,
        _ => otherTurnSteps.Contains(step.GetType()),
    };

    /// <summary>Without the number of one gain the action would offer all of them, one after the other.</summary>
    static bool HasToChooseGain(Player sender) => sender.matPlayer.GetPlayerMatSection(sender.currentMatSection)?.ActionTop.DifferentGain == true;

    /// <summary>Tokens are laid down at the end of a move.</summary>
    static bool CanPlaceToken(TokenManager tokens, Player sender, int x, int y) =>
        sender.character.StandsOn(x, y) && tokens.lastMovedUnit != null && tokens.HexCondition(sender.character);

    /// <summary>Each hex produces once, with those who work there. The mill works beside the hexes that the action offers.</summary>
    static bool CanProduce(Player sender, GainProduce step, GainProduceMessage work)
    {
        if (work.amount < 0 || step.ResourceFields.Keys.Any(IsMeant))
            return false;
        var mill = step.MillProduce && sender.matPlayer.GetBuilding(BuildingType.Mill)?.position is { } hex && IsMeant(hex) ? 1 : 0;
        return work.amount <= sender.matPlayer.workers.Count(worker => worker.StandsOn(work.x, work.y)) + mill && step.FieldsLeftToProduce + mill > 0;

        bool IsMeant(GameHex hex) => (hex.posX, hex.posY) == (work.x, work.y);
    }

    static int CardsDue(GameManager match, Player sender, int type) => match.actionManager.GetLastSelectedGainAction() switch
    {
        GainCombatCard step when type == (int)GainCombatCard.CombatCardGainType.Bolster => step.Amount,
        GainRecruit when type == (int)GainCombatCard.CombatCardGainType.Recruit && !sender.matFaction.OneTimeBonusUsed(GainType.CombatCard) => CardsOfRecruit,
        _ => -1,
    };

    static bool IsAtFactory(Player sender) => sender.character.position is { hexType: HexType.factory };
}
