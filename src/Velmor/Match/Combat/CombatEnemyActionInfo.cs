/*
 * Tells a waiting player through a slip which decision the opponent is making. Show stores the
 * awaited player, fills sign, presence dot and texts, and reveals the slip; Hide forgets the
 * player again. A language change runs the same text update, which does nothing while nobody is
 * awaited.
 */
namespace Velmor.UI;

/// <summary>Online: tells a fighter what the opponent decides while the battle stands still.</summary>
public sealed class CombatEnemyActionInfo : Component
{
    public Slip slip = null!;
    public PresenceDot presence = null!;

    Player? awaited;

    protected override void OnCreated() => OptionsManager.OnLanguageChanged += UpdateTexts;
    protected override void OnDestroyed() => OptionsManager.OnLanguageChanged -= UpdateTexts;

    public void Show(Player actualPlayer)
    {
        awaited = actualPlayer;
        slip.Sign.Sprite = GameController.factionInfo[actualPlayer.matFaction.faction].logo;
        presence.Watch(actualPlayer.matFaction.faction);
        UpdateTexts();
        slip.Show();
    }

    void UpdateTexts()
    {
        if (awaited != null) slip.Say(Texts.Get("GameScene/WaitForOpponent"), WhatIsDecidedBy(awaited));
    }

    /// <summary>
    /// The order of the tests matters: a pending bonus card comes first, then every stage but
    /// EndingTheBattle counts as a combat ability. In that last stage the defeated player retreats,
    /// and the other one is named by its own ability.
    /// </summary>
    static string WhatIsDecidedBy(Player player)
    {
        CombatManager battle = GameController.GameManager.combatManager;
        if (battle.CanActualPlayerGetCombatCard()) return Texts.Get("GameScene/DefenderDefeatBonus");
        if (battle.stage != CombatStage.EndingTheBattle) return Texts.Get("GameScene/CombatAbility");
        return player == battle.GetDefeated() ? Texts.Get("PlayerMat/Retreat") : CombatAbility.Of(player).Title;
    }

    public void Hide()
    {
        awaited = null;
        slip.Hide();
    }
}
