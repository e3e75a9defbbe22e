/*
 * Carries a battle from its start through abilities and committed power to the loser's card and
 * retreat. Apart from LosePopularityMessage, an Execute that passes its checks calls
 * SwitchToNextStage exactly once, so messages have to run in the order of the battle's stages.
 * Abilities used before the fight share FinishAbility for this. Many constructors also set the
 * current player of OnlineSeats, so creating such a message already acts on the device that does
 * it.
 */
using Velmor.GameLogic;

namespace Velmor.Multiplayer.Messages;

/// <summary>
/// Begins the fight on one hex. The attacker is not sent but read from the hex as its Enemy; a hex
/// without one, or one that is not among the battlefields, leaves everything as it is.
/// </summary>
public class StartCombatMessage(int playerFaction, int x, int y) : Message, IExecutableMessage
{
    public int faction = playerFaction;
    public int x = x;
    public int y = y;

    public void Execute(GameManager gameManager)
    {
        var combat = gameManager.combatManager;
        if (gameManager.HexAt(x, y) is not { Enemy: { } attacker } hex || !combat.GetBattlefields().Contains(hex))
            return;
        // A message that arrives twice must not begin the fight anew.
        if (combat.CombatAlreadyStarted() && combat.selectedBattlefield == hex)
            return;
        // Attacker and battlefield are set before the stage changes, so the next stage finds both
        // in place.
        combat.SetAttacker(attacker);
        combat.SelectBattlefield(hex);
        gameManager.SetBattlefieldEffect();
        combat.SwitchToNextStage();
    }
}

/// <summary>A side declined its ability before the fight.</summary>
public class AbilityNotUsedMessage : Message, IExecutableMessage
{
    public int faction;

    public AbilityNotUsedMessage()
    {
        // Taken from this device's own seat, so the message can only be created for the player who
        // sits here.
        faction = OnlineSeats.Current.OwnFaction;
        OnlineSeats.Current.SetCurrentPlayer();
    }

    public void Execute(GameManager gameManager)
    {
        gameManager.combatManager.SwitchToNextStage();
        OnlineSeats.Current.SetCurrentPlayer();
    }
}

/// <summary>
/// A side commits power from its dial together with combat cards. The cards travel as ids and are
/// looked up again in the player's hand on arrival.
/// </summary>
public class AddPowerMessage(int faction, int power, int cardsPower, IEnumerable<CombatCard>? cards) : Message, IExecutableMessage
{
    public int faction = faction;
    public int power = power;
    public int cardsPower = cardsPower;
    public List<int>? combatCards = [.. (cards ?? []).Select(card => card.CardId)];

    public void Execute(GameManager gameManager)
    {
        var player = gameManager.PlayerOf(faction);
        // With two cards whose bonuses are 2 and 3, only a cardsPower of 5 passes. Power may run
        // from 0 to the dial's highest number or the player's own power, whichever is smaller. No
        // cards and no power is a valid commitment.
        var cards = player?.CardsInHand(combatCards);
        // The rules themselves take any commitment, so what a device claims is checked here.
        if (player == null || cards == null || power < 0 || power > Math.Min(CombatManager.HighestPowerOnDial, player.Power)
            || cardsPower != cards.Sum(card => card.CombatBonus))
            return;
        OnlineSeats.Current.DisableActivePlayer(faction);
        gameManager.AddPower(player, power, cardsPower, cards);
        gameManager.combatManager.SwitchToNextStage();
    }
}

/// <summary>A side took 2 power from the other before the fight, at a cost of its own or none.</summary>
public class RemovePowerMessage : Message, IExecutableMessage
{
    /// <summary>
    /// Power that the user pays, 0 if the ability is free. Execute also tells the ability by it.
    /// </summary>
    public int cost;
    public int playerUsing;
    public int playerLosing;

    public RemovePowerMessage(int cost, int playerUsing, int playerLosing)
    {
        this.cost = cost;
        this.playerUsing = playerUsing;
        this.playerLosing = playerLosing;
        OnlineSeats.Current.SetCurrentPlayer();
    }

    public void Execute(GameManager gameManager)
    {
        if (gameManager.PlayerOf(playerUsing) is not { } user || gameManager.PlayerOf(playerLosing) is not { } loser || cost < 0)
            return;
        user.Power -= cost;
        loser.Power -= CombatManager.PowerGainedOrTaken;
        // The message does not name the ability, so it is derived. A cost of 1 takes 1 from the
        // user and 2 from the loser and counts as Artillery; with no cost it is Disarm for Vuveve
        // and Sword for everybody else. A new ability of this kind needs its own case here.
        gameManager.FinishAbility(user, cost != 0 ? AbilityPerk.Artillery
            : playerUsing == (int)Faction.Vuveve ? AbilityPerk.Disarm
            : AbilityPerk.Sword);
    }
}

/// <summary>A side gained 2 power before the fight.</summary>
public class BolsterBeforeCombatMessage : Message, IExecutableMessage
{
    public int playerUsing;

    public BolsterBeforeCombatMessage(int playerUsing)
    {
        this.playerUsing = playerUsing;
        OnlineSeats.Current.SetCurrentPlayer();
    }

    public void Execute(GameManager gameManager)
    {
        if (gameManager.PlayerOf(playerUsing) is not { } user)
            return;
        user.Power += CombatManager.PowerGainedOrTaken;
        // As with lost power, the faction alone decides which ability is reported.
        gameManager.FinishAbility(user, playerUsing == (int)Faction.Raruda ? AbilityPerk.Shield : AbilityPerk.Ronin);
    }
}

/// <summary>
/// Moves one chosen combat card from the loser's hand to the user's.
/// </summary>
public class StealCardMessage : Message, IExecutableMessage
{
    public int cardId;
    public int playerUsing;
    public int playerLosing;

    public StealCardMessage(int cardId, int playerUsing, int playerLosing)
    {
        this.cardId = cardId;
        this.playerUsing = playerUsing;
        this.playerLosing = playerLosing;
        OnlineSeats.Current.SetCurrentPlayer();
    }

    public void Execute(GameManager gameManager)
    {
        var user = gameManager.PlayerOf(playerUsing);
        var loser = gameManager.PlayerOf(playerLosing);
        // Exactly one card must be found. If the loser is unknown or does not hold it, nothing
        // happens, so the user cannot gain a card that nobody gave up.
        if (user == null || loser?.CardsInHand([cardId]) is not [var card])
            return;
        loser.RemoveCombatCard(card);
        user.AddCombatCard(card);
        gameManager.FinishAbility(user, AbilityPerk.Scout);
    }
}

/// <summary>The winning attacker keeps its popularity by its ability, or declines to.</summary>
public class DezevezAbilityMessage : Message, IExecutableMessage
{
    public int faction;
    public bool choice;

    public DezevezAbilityMessage(int faction, bool choice)
    {
        this.faction = faction;
        this.choice = choice;
        OnlineSeats.Current.SetCurrentPlayer();
    }

    public void Execute(GameManager gameManager)
    {
        OnlineSeats.Current.SetCurrentPlayer();
        // Declining moves the battle on too, so the message is needed for either answer.
        gameManager.combatManager.DezevezCamaraderieChoice(choice);
        gameManager.combatManager.SwitchToNextStage();
        gameManager.EnemyUsedCombatAbility(AbilityPerk.Camaraderie);
    }
}

/// <summary>The loser has decided about its consolation card. The card itself, if any, comes from the server.</summary>
public class CardChoosenMessage : Message, IExecutableMessage
{
    public int faction;

    public CardChoosenMessage(int faction)
    {
        this.faction = faction;
        OnlineSeats.Current.SetCurrentPlayer();
    }

    public void Execute(GameManager gameManager)
    {
        OnlineSeats.Current.SetCurrentPlayer();
        // An answer for any side but the defeated one must not advance the stage.
        if (gameManager.combatManager.GetDefeated() != gameManager.PlayerOf(faction))
            return;
        gameManager.combatManager.AddCombatCard(false);
        gameManager.combatManager.SwitchToNextStage();
    }
}

/// <summary>The loser has finished choosing where its units withdraw to.</summary>
public class EndRovuzuSkillMessage : Message, IExecutableMessage
{
    public int faction;

    public EndRovuzuSkillMessage(int faction)
    {
        this.faction = faction;
        OnlineSeats.Current.SetCurrentPlayer();
    }

    public void Execute(GameManager gameManager)
    {
        OnlineSeats.Current.SetCurrentPlayer();
        gameManager.OnActionFinished();
        gameManager.combatManager.SwitchToNextStage();
    }
}

public class LosePopularityMessage(int faction, int amount) : Message, IExecutableMessage
{
    public int faction = faction;
    public int amount = amount;

    public void Execute(GameManager gameManager)
    {
        // The amount is subtracted, so a loss is sent as a positive number. An unknown faction
        // changes nothing.
        if (gameManager.PlayerOf(faction) is { } player)
            player.Popularity -= amount;
    }
}

/// <summary>
/// Gives the abilities used before a fight one common ending, which keeps its steps in the same
/// order for all of them.
/// </summary>
static class CombatAbilities
{
    /// <summary>The ability of a side before the fight has taken effect, and the battle goes on.</summary>
    public static void FinishAbility(this GameManager gameManager, Player user, AbilityPerk ability)
    {
        // Comes before the switch, so the use is already marked when the next stage begins.
        // Callers change power or cards first, for the same reason.
        gameManager.combatManager.MarkAbilityUsed(user);
        gameManager.OnActionFinished();
        gameManager.combatManager.SwitchToNextStage();
        gameManager.EnemyUsedCombatAbility(ability);
        OnlineSeats.Current.SetCurrentPlayer();
    }
}
