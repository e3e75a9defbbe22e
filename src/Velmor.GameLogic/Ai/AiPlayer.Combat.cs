/*
 * Plays the bot's side of a battle and then resumes the turn that the battle interrupted.
 * PerformCombatStage is the entry: DecideStage makes the decision for the stage and reports
 * whether the bot may move the machine on. Battlefield, attacker, defender and committed power
 * live in the combat manager, so most methods here rely on the stage having set them.
 * CombatPreparation can also be run as a trial on a given hex and opponent, without committing
 * anything. Once no battlefield is left, FinishTurnAfterBattle repeats the analysis, handles
 * encounter and factory, and plays the bottom half.
 */
using Velmor.Multiplayer.Messages;

namespace Velmor.GameLogic;

/// <summary>
/// The bot in a battle. The stage machine asks it at every stage, and the bot moves the machine on itself, so that a battle
/// between bots is over within the call that began it.
/// </summary>
public partial class AiPlayer
{
    /// <summary>What a card of the opponent may be worth.</summary>
    const int ValueOfHiddenCard = 5;
    /// <summary>
    /// The only card bonus that GiveUp throws into a lost battle; a better card stays in hand.
    /// </summary>
    const int LowestCard = 2;

    CombatManager Combat => gameManager.combatManager;

    public void PerformCombatStage(CombatStage stage)
    {
        if (stage == CombatStage.CombatResovled)
        {
            // Each bot may be asked at this stage, but only the one whose turn it is goes on to
            // the next battle or finishes its turn.
            if (gameManager.PlayerCurrent != player)
                return;
            if (Combat.GetBattlefields().Count > 0)
                Combat.SwitchToNextStage();
            else
                FinishTurnAfterBattle();
        }
        else if (DecideStage(stage))
        {
            Combat.SwitchToNextStage();
        }
    }

    /// <summary>The ability played before the fight.</summary>
    public void UseAbility()
    {
        var mat = player.matFaction;
        if (mat.HasUnlocked(AbilityPerk.Sword) && player == Combat.attacker)
        {
            Combat.BolsterBeforeCombat();
            ReportAbility(AbilityPerk.Sword);
        }
        // Independent of the ability above, so an attacker can play both in one stage. It is
        // reported only if it was really used.
        if (TryThirdAbility(mat.abilities[MatFaction.ThirdSkill]))
            ReportAbility(mat.abilities[MatFaction.ThirdSkill]);
    }

    /// <summary>Chooses power and cards, and commits them unless it only tries out; whether the bot fights to win.</summary>
    public bool CombatPreparation(bool simulate, GameHex? battlefield, Player? opponent)
    {
        // This faction does not weigh the opponent: it commits all the power the dial allows and
        // the first card in hand, and counts as fighting to win.
        if (Faction == Faction.Varuza)
        {
            Commit(simulate, Math.Min(player.Power, CombatManager.HighestPowerOnDial), player.combatCards.Take(1));
            return true;
        }
        // Null stands for the battle under way; a trial run passes its own hex and opponent.
        battlefield ??= Combat.selectedBattlefield!;
        opponent ??= Combat.GetEnemyOf(player)!;

        // Reverses the natural order of the cards, in the player's own list and even in a trial.
        // GiveUp relies on this when it takes the last card.
        player.combatCards.Sort((card, other) => other.CompareTo(card));
        var usable = player.combatCards.Take(CountFighters(player, battlefield)).ToList();
        var opponentCards = opponent.combatCards.Count;
        // Hidden cards count at their highest value, but only as many as the opponent has
        // fighters: power 7, three cards and two fighters make 7 + 5 * 2 = 17.
        var opponentTotal = opponent.Power + ValueOfHiddenCard * Math.Min(opponentCards, CountFighters(opponent, battlefield));
        var isStronger = Math.Min(player.Power, CombatManager.HighestPowerOnDial) >= Math.Min(opponent.Power, CombatManager.HighestPowerOnDial)
            && (opponentCards == 0 || player.combatCards.Count > 0);
        // The bot gives up only if it is neither stronger by dial and cards nor able to reach the
        // estimate. Against 17, power 6 with cards of 5 and 4 makes 15, which is too little.
        if (!isStronger && player.Power + usable.Sum(card => card.CombatBonus) < opponentTotal)
        {
            GiveUp(simulate);
            return false;
        }

        var cards = new List<CombatCard>();
        var cardsPower = 0;
        foreach (var card in usable)
        {
            // Cards are spent before power, and no more of them than the estimate requires.
            if (cardsPower >= opponentTotal)
                break;
            cards.Add(card);
            cardsPower += card.CombatBonus;
        }
        // Power covers what the cards leave open: 17 less cards worth 9 asks for 8, or less if the
        // bot's power or the dial ends sooner.
        Commit(simulate, Math.Min(Math.Max(opponentTotal - cardsPower, 0), Math.Min(player.Power, CombatManager.HighestPowerOnDial)), cards);
        return true;
    }

    public void WithdrawUnits()
    {
        var positions = Combat.GetWithdrawPositions();
        // A hard bot takes the last position outside a capital; the others, or a hard bot without
        // such a position, take the first. The list must not be empty.
        var refuge = (IsHard ? positions.FindLast(hex => hex.hexType != HexType.capital) : null) ?? positions[0];
        var units = Combat.GetUnitsToWithdraw();
        if (refuge.hexType == HexType.lake && !units.Exists(unit => unit.UnitType == UnitType.Mech))
        {
            // Without a mech workers cannot cross the water.
            Withdraw(units.FindAll(unit => unit.UnitType != UnitType.Worker), refuge);
            Withdraw(units.FindAll(unit => unit.UnitType == UnitType.Worker), player.GetCapital()!);
        }
        else
        {
            Combat.WithdrawToPosition(units, refuge);
        }
        if (gameManager.IsMultiplayer && Combat.CanUseAfterBattleAbility(player))
            gameManager.OnActionSent(new EndRovuzuSkillMessage((int)Faction));
    }

    /// <summary>Keeps the popularity that driving off workers would cost.</summary>
    public void UseDezevezAbility()
    {
        if (player.matFaction.HasUnlocked(AbilityPerk.Camaraderie))
            Combat.DezevezCamaraderieChoice(true);
    }

    public void UseDovidaAbility()
    {
        // Needs the battlefield still selected, so it has to run before the machine moves on to
        // another one.
        if (player.matFaction.HasUnlocked(AbilityPerk.Shinobi)
            && Combat.selectedBattlefield is { } battlefield && gameManager.tokenManager.CanRearmTrap(battlefield, Faction))
            gameManager.tokenManager.ArmTrap(battlefield);
    }

    /// <summary>Takes the bot's decision; false when the stage is not the bot's to end.</summary>
    bool DecideStage(CombatStage stage)
    {
        // Each case either acts and lets the machine go on, or returns false because someone else
        // has to act or nothing is left to do.
        switch (stage)
        {
            case CombatStage.SelectingBattlefield:
                if (Combat.GetBattlefields() is not [var next, ..])
                    return false;
                Combat.SelectBattlefield(next);
                return true;
            case CombatStage.Diversion:
                // The two sides take turns at this stage. The bot ends its own turn even if it has
                // no ability to use.
                if (Combat.actualPlayer != player)
                    return false;
                if (Combat.CanUseAbility(player, Combat.selectedBattlefield!))
                    UseAbility();
                return true;
            case CombatStage.Preparation:
                // Power that is already set must not be committed a second time.
                if (Combat.IsPowerSet(player))
                    return false;
                CombatPreparation(false, null, null);
                return true;
            case CombatStage.DeterminatingTheWinner:
                // Outside multiplayer the machine waits here if a person fights on either side; a
                // missing attacker or defender does not count as a person.
                return gameManager.IsMultiplayer || (Combat.attacker is not { IsHuman: true } && Combat.defender is not { IsHuman: true });
            default:
                EndBattle();
                return true;
        }
    }

    void EndBattle()
    {
        if (Combat.CanPlayerGetCombatCard(player))
            Combat.AddCombatCard(true);
        // A beaten bot moves its units away before the abilities that follow a battle are
        // considered.
        if (Combat.GetDefeated() == player)
            WithdrawUnits();
        if (!Combat.CanUseAfterBattleAbility(player))
            return;
        // Both are tried without asking for the faction, since each checks its own perk first.
        UseDezevezAbility();
        UseDovidaAbility();
    }

    /// <summary>The battles that interrupted the turn are fought.</summary>
    void FinishTurnAfterBattle()
    {
        // Only people move by a factory card, but one of them may have left the game since.
        var movedByCard = player.bottomActionInProgress && player.currentMatSection == MatPlayer.FactorySection;
        // Goes on only if a section is selected, no bonus action is open, and the bottom half has
        // not begun, except for a move by factory card.
        if (!player.PlayerMatSectionSelected() || gameManager.actionManager.lastBonusAction != null || (player.bottomActionInProgress && !movedByCard))
            return;
        gameManager.actionManager.PrepareNextAction();
        gameManager.moveManager.Clear();
        // The battle has changed the board, and the choices at an encounter depend on fresh
        // demands.
        StrategicAnalysisRun();
        HandleEncounterAndFactory();
        if (WaitingForCard || player.matPlayer.GetPlayerMatSection(player.currentMatSection) is not { } section)
            return;
        // Gain 0 is enough here, because only the bottom half of this action is still to be
        // played.
        var action = new AiAction(player.currentMatSection, section.ActionTop, 0, section.ActionDown, gameManager);
        if (movedByCard)
            ContinueBottomHalf(action);
        else
            PlayBottomAction(action);
    }

    /// <summary>
    /// Tells whether the ability was used, so that UseAbility reports nothing when a condition
    /// fails.
    /// </summary>
    bool TryThirdAbility(AbilityPerk ability)
    {
        switch (ability)
        {
            case AbilityPerk.Artillery when player.Power >= 1:
                Combat.RemovePowerFromEnemy(1);
                return true;
            case AbilityPerk.Scout when Combat.GetEnemyOf(player) is { combatCards: { Count: > 0 } cards }:
                Combat.StealCombatCardFromEnemy(cards[GameManager.random.Next(cards.Count)]);
                return true;
            case AbilityPerk.Disarm:
            // The condition belongs to Shield alone; Disarm is played by attacker and defender
            // alike.
            case AbilityPerk.Shield when player == Combat.defender:
                Combat.RemovePowerFromEnemy(0);
                return true;
            case AbilityPerk.Ronin when Combat.selectedBattlefield!.GetPlayerUnitCount(player) == 1:
                Combat.BolsterBeforeCombat();
                return true;
            default:
                return false;
        }
    }

    void ReportAbility(AbilityPerk ability)
    {
        if (Combat.GetEnemyOf(player) is { IsHuman: true })
            OnCombatAbilityUsed(ability);
    }

    /// <summary>Each of them allows one combat card.</summary>
    static int CountFighters(Player player, GameHex battlefield)
    {
        var mat = player.matFaction;
        var fighters = mat.mechs.Count(mech => mech.position == battlefield) + (player.character.position == battlefield ? 1 : 0);
        // Workers add one fighter together, however many they are: two mechs, the character and
        // three workers make four with this perk, and three without it.
        if (mat.HasUnlocked(AbilityPerk.PeoplesArmy) && player.matPlayer.workers.Exists(worker => worker.position == battlefield))
            fighters++;
        return fighters;
    }

    /// <summary>Whoever commits anything gets a card for the defeat.</summary>
    void GiveUp(bool simulate)
    {
        // With power left, one point and no cards are committed. Without power, the last card of
        // the sorted hand goes in, but only if its bonus is exactly the lowest; otherwise nothing
        // is committed.
        if (player.Power > 0)
            Commit(simulate, 1, []);
        else
            Commit(simulate, 0, player.combatCards.TakeLast(1).Where(card => card.CombatBonus == LowestCard));
    }

    void Commit(bool simulate, int power, IEnumerable<CombatCard> chosen)
    {
        if (simulate)
            return;
        // The sequence may be a lazy query over the player's own hand, so it is fixed in a list
        // before the sum is taken and the manager receives it.
        List<CombatCard> cards = [.. chosen];
        Combat.AddPlayerPowerInBattle(player, new PowerSelected(cards, power, cards.Sum(card => card.CombatBonus)));
    }

    void Withdraw(List<Unit> units, GameHex refuge)
    {
        // Splitting the units at a lake can leave one group empty, and then there is nothing to
        // move.
        if (units.Count > 0)
            Combat.WithdrawToPosition(units, refuge);
    }
}
