/*
 * Gives attacker and defender one ability each before the fight. AdvanceDiversion stops at a side
 * for which CanUseAbility holds and waits; the choice then arrives through the public methods that
 * steal a card, take power or bolster, and these end in ReportAbility, which marks the ability
 * used and tells an online game. The shared actionCounter counts the sides already asked, so it
 * has to be 0 when the stage begins.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

// Abilities played before the fight.
public partial class CombatManager
{
    public const int PowerGainedOrTaken = 2;

    /// <summary>Asks the attacker, then the defender; a side without a usable ability is passed over. True when both are through.</summary>
    bool AdvanceDiversion()
    {
        // A counter of 1 on entry means that the first side was asked and the call returned, so
        // the turn still has to move on. A side passed over inside the loop has already handed it
        // over.
        if (actionCounter == 1)
            ChangeActualPlayer();
        while (actionCounter < 2)
        {
            actionCounter++;
            if (actualPlayer != null && CanUseAbility(actualPlayer, selectedBattlefield!))
            {
                HandActivityTo(actualPlayer, GetEnemyOf(actualPlayer));
                return false;
            }
            ChangeActualPlayer();
        }
        return true;
    }

    public bool CanUseAbility(Player player, GameHex battlefield)
    {
        var mat = player.matFaction;
        if (!IsPlayerInCombat(player) || !mat.DiversionAbilityUnlocked() || (player == attacker ? attackerAbilityUsed : defenderAbilityUsed))
            return false;
        if (mat.HasUnlocked(AbilityPerk.Sword) && player == attacker)
            return true;
        // Unlike the attacker's Sword above, these need the third skill unlocked and a present
        // use: Scout, for example, an enemy who holds combat cards.
        return mat.SkillUnlocked[MatFaction.ThirdSkill] && mat.abilities[MatFaction.ThirdSkill] switch
        {
            AbilityPerk.Artillery => player.Power > 0,
            AbilityPerk.Scout => GetEnemyOf(player)?.HasCombatCards == true,
            AbilityPerk.Disarm => battlefield.hasTunnel || battlefield.HasMineOf(player),
            AbilityPerk.Shield => player == defender,
            AbilityPerk.Ronin => battlefield.GetPlayerUnitCount(player) == 1,
            _ => false,
        };
    }

    public void StealCombatCardFromEnemy(CombatCard stolenCard)
    {
        if (actualPlayer is not { } thief || GetEnemyOf(thief) is not { } victim)
            return;
        victim.RemoveCombatCard(stolenCard);
        thief.AddCombatCard(stolenCard);
        ReportAbility(thief, () => new StealCardMessage(stolenCard.CardId, FactionOf(thief), FactionOf(victim)));
    }

    public void RemovePowerFromEnemy(int cost)
    {
        if (actualPlayer is not { } user || GetEnemyOf(user) is not { } victim)
            return;
        // The enemy loses the fixed 2, the user the given cost: with a cost of 1, a user at 5 and
        // an enemy at 6 both end at 4.
        victim.Power -= PowerGainedOrTaken;
        user.Power -= cost;
        ReportAbility(user, () => new RemovePowerMessage(cost, FactionOf(user), FactionOf(victim)));
    }

    public void BolsterBeforeCombat()
    {
        if (actualPlayer is not { } user)
            return;
        user.Power += PowerGainedOrTaken;
        ReportAbility(user, () => new BolsterBeforeCombatMessage(FactionOf(user)));
    }

    /// <summary>Each side has one ability before the fight, and the battle's record tells who used it.</summary>
    internal void MarkAbilityUsed(Player user)
    {
        if (user == attacker)
            attackerAbilityUsed = true;
        else if (user == defender)
            defenderAbilityUsed = true;
    }

    void ReportAbility(Player user, Func<Message> createMessage)
    {
        MarkAbilityUsed(user);
        if (!gameManager.IsMultiplayer)
            return;
        // Where no local owner exists, only a bot's ability is sent.
        if (gameManager.PlayerOwner != null || !user.IsHuman)
            gameManager.OnActionSent(createMessage());
        if (user != gameManager.PlayerCurrent)
            HandActivityTo(gameManager.PlayerCurrent, user);
    }
}
