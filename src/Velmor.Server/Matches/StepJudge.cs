using System.Collections.Concurrent;
using System.Reflection;
using Velmor.GameLogic;
using Velmor.Multiplayer.Messages;

namespace Velmor.Server;

/// <summary>
/// Whether a step may come from that player now. A device lets people do only what the rules allow, so whatever fails here
/// comes from a changed one, or from one whose match has drifted away.
/// </summary>
static class StepJudge
{
    /// <summary>What only the player at turn does.</summary>
    static readonly HashSet<Type> turnSteps =
    [
        typeof(GainCoinMessage), typeof(GainPopularityMessage), typeof(GainPowerMessage), typeof(GainPeekCombatCardsMessage), typeof(GainProduceMessage),
        typeof(GainAnyResourceMessage), typeof(GainResourceMessage), typeof(GainUpgradeMessage), typeof(GainMechMessage), typeof(GainWorkerMessage),
        typeof(GainBuildingMessage), typeof(GainRecruitMessage), typeof(GainMoveMessage), typeof(PayCoinMessage), typeof(PayPopularityMessage),
        typeof(PayPowerMessage), typeof(PayCombatCardMessage), typeof(PayResourceMessage), typeof(MoveUnitMessage), typeof(UnloadAllResourcesMessage),
        typeof(UnloadWorkerMessage), typeof(ChooseSectionMessage), typeof(ChooseActionMessage), typeof(SkipActionMessage), typeof(PassCoinsMessage),
        typeof(ObjectiveCompletedMessage), typeof(EncounterOptionMessage), typeof(EncounterEndedMessage), typeof(EndTurnMessage), typeof(FlagTokenPlacedMessage),
        typeof(TrapTokenPlacedMessage), typeof(TrapTokenArmedMessage), typeof(StartCombatMessage), typeof(DezevezAbilityMessage), typeof(CardsRemovedMessage),
        typeof(GetEncounterCardMessage), typeof(GetFactoryCardsMessage), typeof(GetFactoryMessage),
    ];

    /// <summary>What either side of a battle does.</summary>
    static readonly HashSet<Type> battleSteps =
    [
        typeof(AbilityNotUsedMessage), typeof(AddPowerMessage), typeof(RemovePowerMessage), typeof(BolsterBeforeCombatMessage), typeof(StealCardMessage),
        typeof(CardChoosenMessage), typeof(EndRovuzuSkillMessage), typeof(WithdrawUnitsMessage), typeof(GetCombatCardsMessage),
    ];

    static readonly string[] namesOfSender = ["faction", "senderFaction", "playerUsing", "playerFaction"];
    static readonly ConcurrentDictionary<Type, FieldInfo[]> senderFields = [];

    public static bool Allows(GameManager match, Player sender, Message step)
        => (turnSteps.Contains(step.GetType()) ? match.PlayerCurrent == sender
                : battleSteps.Contains(step.GetType()) && (match.PlayerCurrent == sender || match.combatManager.IsPlayerInCombat(sender)))
            && Names(step, sender);

    /// <summary>Nobody acts in another's name.</summary>
    static bool Names(Message step, Player sender)
        // This one names whose cards are looked at.
        => step is GainPeekCombatCardsMessage
            || senderFields.GetOrAdd(step.GetType(), static type => [.. namesOfSender.Select(name => type.GetField(name)).OfType<FieldInfo>()])
                .All(field => (int)field.GetValue(step)! == (int)sender.matFaction.faction);
}
