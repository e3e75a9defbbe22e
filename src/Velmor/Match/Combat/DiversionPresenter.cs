/*
 * Puts the question whether to use a faction's battle ability into the combat panel and carries
 * out the answer. ChangeLayoutForPlayer opens it with the preview from Changes; the reply comes
 * back through Answer, which applies the ability to the rules or declines it. Both ways end in
 * DiversionEnd, which closes the question and moves the battle on. A non-null player marks the
 * question as open.
 */
using Velmor.Analytics;
using Velmor.Multiplayer.Messages;

namespace Velmor.UI;

/// <summary>Asks a fighter whether it uses its faction's ability before the battle, and shows what that would change.</summary>
public sealed class DiversionPresenter : Component
{
    const int ArtilleryCost = 1;

    public CombatPanel combatPanel = null!;

    Player? player;
    /// <summary>
    /// Valid only while a question is open; the default value has no owner, so reading its Perk
    /// would throw.
    /// </summary>
    CombatAbility ability;

    static GameManager Match => GameController.GameManager;
    static CombatManager Battle => Match.combatManager;

    public bool Asks(Player asked) => player == asked;
    public bool IsOpen => player != null;

    public void ChangeLayoutForPlayer(Player player, GameHex battlefield)
    {
        this.player = player;
        ability = CombatAbility.Of(player);
        Player opponent = Battle.GetEnemyOf(player)!;
        combatPanel.Open(player, opponent, battlefield);
        combatPanel.Ask(ability.Sign, () => $"{ability.Named(ability.Description)}\n{Texts.Get("GameScene/AbilityQuestion")}", Answer);
        (combatPanel.Left.Change, combatPanel.Right.Change) = Changes(player, opponent);
    }

    /// <summary>What both sides have now, and what the ability would make of it.</summary>
    (string Own, string Other) Changes(Player user, Player opponent)
    {
        // Gains and losses are capped: a user one short of MaxPower sees +1 at most, and an
        // opponent with 0 power gets a change of 0, which Change leaves blank. In the last case
        // only Artillery makes the user pay.
        return ability.Perk switch
        {
            AbilityPerk.Scout => (Change("CombatCard", user.combatCards.Count, 1), Change("CombatCard", opponent.combatCards.Count, -1)),
            AbilityPerk.Shield or AbilityPerk.Ronin => Powers(Math.Min(CombatManager.PowerGainedOrTaken, Player.MaxPower - user.Power), 0),
            _ => Powers(ability.Perk == AbilityPerk.Artillery ? -ArtilleryCost : 0, -Math.Min(CombatManager.PowerGainedOrTaken, opponent.Power)),
        };

        (string, string) Powers(int own, int other) => (Change("Power", user.Power, own), Change("Power", opponent.Power, other));
    }

    /// <summary>
    /// The switch binds tighter than the plus, and the difference follows the present count, not
    /// the sum: 7 with -2 reads 7 –2.
    /// </summary>
    public static string Change(string sign, int now, int change) => $"<sprite name={sign}> {now}" + change switch
    {
        > 0 => $"  <color=#A9DB7E>+{change}</color>",
        < 0 => $"  <color=#F08A72>–{-change}</color>",
        _ => "",
    };

    void Answer(bool yes)
    {
        if (!IsOpen) return;   // a second click, while the frame slides away
        if (yes) UseAbility();
        else OnNoButtonClicked();
    }

    public void UseAbility()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_yes_button;
        switch (ability.Perk)
        {
            case AbilityPerk.Artillery:
                Battle.RemovePowerFromEnemy(ArtilleryCost);
                break;
            case AbilityPerk.Disarm or AbilityPerk.Sword:
                Battle.RemovePowerFromEnemy(0);
                break;
            case AbilityPerk.Shield or AbilityPerk.Ronin:
                Battle.BolsterBeforeCombat();
                break;
            // An empty hand matches no case: nothing is stolen, and the stage still moves on.
            case AbilityPerk.Scout when Battle.GetEnemyOf(player) is { combatCards: { Count: > 0 } cards }:
                Battle.StealCombatCardFromEnemy(cards[Chance.Range(0, cards.Count)]);
                break;
        }
        GameController hub = GameController.Instance;
        hub.UpdateStatsPresenter();
        if (!Match.IsMultiplayer) hub.Combat.SetLastUsedAbility(ability.Perk);
        DiversionEnd(abilityUsed: true);
    }

    public void OnNoButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_no_button;
        DiversionEnd(abilityUsed: false);
    }

    void DiversionEnd(bool abilityUsed)
    {
        // Closed first, because SwitchToNextStage may tell the next stage before it returns; if
        // that opens a question for the other fighter, a later Close would wipe it out.
        Close();
        Battle.SwitchToNextStage();
        if (Match.IsMultiplayer && !abilityUsed) Match.OnActionSent(new AbilityNotUsedMessage());
    }

    /// <summary>The question is over without an answer from here.</summary>
    public void Close() => player = null;
}
