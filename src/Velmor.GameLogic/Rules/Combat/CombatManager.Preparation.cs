/*
 * Collects each side's power and cards in usedPower and derives the result from them.
 * AdvancePreparation waits once for each side while AddPlayerPowerInBattle stores what they
 * commit; when it returns true, the stage machine calls CalculateWinner, which compares the totals
 * and makes both sides pay. CalculateWinner may run only once in a battle, because every run takes
 * the power again.
 */
using Velmor.GameLogic.Actions;
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

// The secret commitment of power and cards, and its result.
public partial class CombatManager
{
    public const int HighestPowerOnDial = 7;

    /// <summary>Lets one side commit, then the other. True when both are through.</summary>
    bool AdvancePreparation()
    {
        if (gameManager.IsMultiplayer && actionCounter == 0)
        {
            // Online a participant starts with its own commitment, whichever side it is on, and
            // the defender is made active beside the other player. Other devices begin with the
            // attacker.
            actualPlayer = gameManager.PlayerOwner is { } owner && IsPlayerInCombat(owner) ? owner : attacker;
            if (defender != null)
                gameManager.ChangeSecondActivePlayer(FactionOf(defender));
        }
        // Three calls make up the stage: the first waits for one side, the second switches and
        // waits for the other, and the third finds the counter at 2 and is through.
        if (actionCounter >= 2)
            return true;
        if (actionCounter == 1)
            ChangeActualPlayer();
        actionCounter++;
        return false;
    }

    /// <summary>The player's character, mechs and abilities on the battlefield: each allows one combat card.</summary>
    public int GetPlayerCombatUnitsCount(Player actualPlayer)
    {
        if (selectedBattlefield is not { } battlefield)
            return 0;
        var mat = actualPlayer.matFaction;
        var count = mat.mechs.Count(mech => mech.StandsOn(battlefield));
        if (actualPlayer.character.StandsOn(battlefield))
            count++;
        // The workers count as one together: a character, two mechs and three workers with
        // PeoplesArmy make 4, not 6.
        if (mat.HasUnlocked(AbilityPerk.PeoplesArmy))
        {
            if (actualPlayer.matPlayer.workers.Exists(worker => worker.StandsOn(battlefield)))
                count++;
        }
        else if (mat.HasUnlocked(AbilityPerk.Suiton) && battlefield.hexType == HexType.lake)
        {
            count++;
        }
        return count;
    }

    /// <summary>
    /// Three units but only two cards in hand allow 2 cards.
    /// </summary>
    public int GetPossibleAmountOfCombatCardsToUse(Player actualPlayer)
        => Math.Min(GetPlayerCombatUnitsCount(actualPlayer), actualPlayer.combatCards.Count);

    /// <summary>Commits a side's power and cards. A side commits once; what it says later does not count.</summary>
    public void AddPlayerPowerInBattle(Player player, PowerSelected power)
    {
        if (usedPower.ContainsKey(player))
            return;
        power.selectedCards ??= [];
        if (gameManager.IsMultiplayer && gameManager.IsPlayedHere(player))
        {
            gameManager.OnActionSent(new AddPowerMessage(FactionOf(player), power.selectedPower, power.cardsPower, power.selectedCards));
            gameManager.DisableActivePlayer(FactionOf(player));
        }
        // Online only the server keeps these statistics.
        if (!gameManager.IsMultiplayer || gameManager.IsServer)
        {
            player.CombatPowerSpent += power.Total;
            player.CombatMaxPowerUsed = Math.Max(player.CombatMaxPowerUsed, power.Total);
        }
        usedPower.Add(player, power);
    }

    /// <summary>
    /// Stores both commitments without messages or statistics. A side that has already committed
    /// makes Add throw, whereas AddPlayerPowerInBattle ignores the repetition.
    /// </summary>
    public void SetPower(Player attacker, PowerSelected attackerPS, Player defender, PowerSelected defenderPS)
    {
        attackerPS.selectedCards ??= [];
        defenderPS.selectedCards ??= [];
        usedPower.Add(attacker, attackerPS);
        usedPower.Add(defender, defenderPS);
        CountWorkersOnBattlefield();
    }

    public bool IsPowerSet(Player player) => usedPower.ContainsKey(player);
    public bool HasPlayerPassedPower(Player player) => IsPowerSet(player);
    public OrderedDictionary<Player, PowerSelected> GetUsedPowers() => usedPower;

    PowerSelected CommitmentOf(Player? player) => player == null ? default : usedPower.GetValueOrDefault(player);

    void CalculateWinner()
    {
        // A tie goes to the attacker: 5 against 5 is a win for it.
        attackerIsWinner = CommitmentOf(attacker).Total >= CommitmentOf(defender).Total;
        Pay(attacker);
        Pay(defender);
    }

    void Pay(Player? player)
    {
        if (player == null)
            return;
        var commitment = CommitmentOf(player);
        // Winner and loser both pay. Only selectedPower is deducted, so a power of 7 with 4
        // selected leaves 3; the cards are paid by leaving the hand for the used ones.
        player.Power -= commitment.selectedPower;
        foreach (var card in commitment.selectedCards ?? [])
        {
            player.RemoveCombatCard(card);
            gameManager.AddUsedCombatCard(card);
        }
    }
}
