/*
 * Handles the choices that follow a result. ChangeLayoutToResolvingCombatStage finds what the
 * acting player has to decide and hands over the device first. The card and popularity questions
 * share one panel, with selection holding the open one, while a defeated player goes on to the
 * retreat. An answer is passed to the battle, which then switches its stage. Apart from that, a
 * used ability is remembered in abilityUsed, combatAbility and abilityVictim until the fighter
 * concerned can be told.
 */
using Velmor.Analytics;

namespace Velmor.UI;

// What is asked after the result: a card for the loser, popularity for the winner, the retreat.
public abstract partial class CombatScreen
{
    enum Question { BonusCard, Camaraderie }

    /// <summary>The question that is open.</summary>
    Question? selection;

    void ChangeLayoutToResolvingCombatStage(Player actor)
    {
        // The same stage can be announced again while a question or a retreat is open, and must
        // not start it twice.
        if (selection != null || retreat.IsOn) return;
        // The bonus card is offered before any ability; an actor entitled to neither is asked
        // nothing.
        if (Battle.CanActualPlayerGetCombatCard()) HandTo(actor, () => EnableAdditionalCombatCard(actor));
        else if (!Battle.CanUseAfterBattleAbility(actor)) return;
        else if (actor == Battle.GetDefeated()) HandTo(actor, () => EnableRovuzuAbility(actor));
        else HandTo(actor, () => EnableDezevezAbility(actor));
    }

    void EnableAdditionalCombatCard(Player actor)
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.combat_card_bonus_panel, Contexts.ingame);
        ShowSelectionPanel(Question.BonusCard, actor, SkinPictures.Get("CombatCard"), () => Texts.Get("GameScene/CombatCardForFight"));
        combatPanel.Left.Change = DiversionPresenter.Change("CombatCard", actor.combatCards.Count, 1);
        combatPanel.Right.Change = "";
    }

    void EnableDezevezAbility(Player actor)
    {
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.combat_ability_panel, Contexts.ingame);
        // The price shown is the number of the owner's workers on the battlefield: 3 workers there
        // give a cost of 3.
        int cost = Battle.selectedBattlefield!.GetOwnerWorkers().Count;
        var ability = CombatAbility.Of(actor);
        string Explain() => $"{ability.Named(Texts.Count("Battle/CamaraderieCost", cost))}\n{Texts.Get("GameScene/CombatDezevezAbility")}";
        ShowSelectionPanel(Question.Camaraderie, actor, ability.Sign, Explain);
        combatPanel.Left.Change = DiversionPresenter.Change("Popularity", actor.Popularity, 0);
        combatPanel.Right.Change = "";
    }

    void ShowSelectionPanel(Question question, Player actor, Sprite? sign, Func<string> text)
    {
        selection = question;
        ClearTable();
        combatPanel.Open(actor, Battle.GetEnemyOf(actor)!, Battle.selectedBattlefield!);
        combatPanel.Ask(sign, text, OnSelectionPanelRespondClicked);
    }

    void OnSelectionPanelRespondClicked(bool choice)
    {
        if (selection is not { } question) return;
        AnalyticsEventData.lastNavigationAction = choice ? ScreenPreviousNavActions.click_accept_button : ScreenPreviousNavActions.click_reject_button;
        WorldSFXManager.PlaySound(SoundEnum.CommonBgGreenButton, AudioSourceType.Buttons);
        // Cleared before the battle moves on: a value left here would make
        // ChangeLayoutToResolvingCombatStage refuse the next question. It also makes a second
        // click do nothing.
        selection = null;
        if (question == Question.BonusCard) Battle.AddCombatCard(choice);
        else
        {
            Battle.DezevezCamaraderieChoice(choice);
            // Remembered before the stage switches, because SetLastUsedAbility finds the opponent
            // from the battle's current player. A refused offer leaves nothing to tell.
            if (choice && !Match.IsMultiplayer) SetLastUsedAbility(AbilityPerk.Camaraderie);
        }
        Hub.UpdateStats(true, true);
        Battle.SwitchToNextStage();
    }

    void EnableRovuzuAbility(Player actor)
    {
        // The frame leaves and the table returns, because the answer is a hex on the map and not a
        // button.
        combatPanel.SlideOut();
        LetChooseHex();
        retreat.Begin(actor);
    }

    public void OnDragAndDropStateChanged(bool enabled) => retreat.OnDragAndDropStateChanged(enabled);

    /// <summary>The opponent is told at its next step. A bot need not be, nor whoever fights the next battle.</summary>
    public void SetLastUsedAbility(AbilityPerk ability)
    {
        Player? opponent = Battle.GetEnemyOf(Battle.actualPlayer);
        (abilityUsed, combatAbility, abilityVictim) = (opponent is { IsHuman: true }, ability, opponent);
    }

    /// <summary>A bot or a player at another device used it.</summary>
    public void OnOpponentUsedAbility(AbilityPerk ability)
    {
        (abilityUsed, combatAbility, abilityVictim) = (true, ability, null);
        // Without a victim the notice is not tied to whoever holds the device. If the frame is
        // closed it stays pending, and the next diversion or preparation layout tries again.
        ShowInfoAboutUsedCombatAbility();
    }

    /// <summary>Tells a fighter what the other side did before it could see it. Before the frame is open that would come too early.</summary>
    public void ShowInfoAboutUsedCombatAbility()
    {
        if (!abilityUsed || !combatPanel.IsOpen || Match.PlayerMaster is not { } player || !Battle.IsPlayerInCombat(player)) return;
        // On a shared device the notice waits until its victim has taken over; abilityUsed stays
        // set until then.
        if (abilityVictim != null && !Hub.device.IsWith(abilityVictim)) return;
        (abilityUsed, abilityVictim) = (false, null);
        // Only the flag and the victim were reset, so combatAbility still names the ability here.
        abilityInformation.ShowInfoAboutUsedCombatAbility(combatAbility, byBot: !Match.IsMultiplayer && Battle.GetEnemyOf(player) is { IsHuman: false });
    }
}
