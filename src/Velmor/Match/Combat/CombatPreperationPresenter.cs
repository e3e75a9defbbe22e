/*
 * Runs the step in which one fighter sets power on the slider and puts cards into slots.
 * ChangeLayoutForPreparation opens it for a player; that field marks the step as open until
 * ClosePanel, and the slider and card handlers do nothing without it. Each change of cards goes
 * through ShowSelectedCards, which redraws slots, hand and total from selectedCards. The fight
 * button leads, sometimes by way of a question, to BeginFight and EndPreparation, which give the
 * choice to the battle and switch its stage.
 */
using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Lets a fighter choose power and cards for the battle.</summary>
public sealed class CombatPreperationPresenter : Component
{
    public delegate void PowerChange(float powerValue);
    public delegate void CardAdd(CombatCard selectedCard, List<CombatCard> allSelectedCards);
    public delegate void Fight();

    /// <summary>
    /// The top value among the hand's buttons, which run from 2 to 5. MostPowerOf counts each
    /// usable card at this value, because it knows only how many there are.
    /// </summary>
    const int HighestCard = 5;

    public static event PowerChange? OnPowerChanged;
    public static event CardAdd? OnCardAdded;
    public static event Fight? OnFightClicked;

    public CombatPanel combatPanel = null!;
    /// <summary>A click too early would lose the battle.</summary>
    public YesNoDialog emptyHanded = null!;

    /// <summary>In the order in which they were chosen.</summary>
    List<CombatCard> selectedCards = [];
    Player? player;

    /// <summary>
    /// Static events outlive the presenter and would keep their subscribers across a reset.
    /// </summary>
    static CombatPreperationPresenter() => App.Resetting += () => (OnPowerChanged, OnCardAdded, OnFightClicked) = (null, null, null);

    static GameManager Match => GameController.GameManager;
    static CombatManager Battle => Match.combatManager;
    CombatControls Own => combatPanel.Left;
    public int CardsPower => selectedCards.Sum(card => card.CombatBonus);
    int Slots => Own.Slots.Count();

    public bool IsOpen => player != null;
    /// <summary>Who chooses here right now.</summary>
    public Player? Asked => player;

    protected override void OnCreated()
    {
        combatPanel.Left.powerSlider.Changed.Bind(PowerSliderChanged);
        for (int i = 0; i < CombatControls.MostCards; i++)
        {
            // A copy for each handler: all of them would share the loop variable and see MostCards
            // once the loop is over.
            int id = i;
            combatPanel.Left.bombs[i].SlotClicked += _ => OnCardRemove(id);
        }
    }

    public void ChangeLayoutForPreparation(Player player)
    {
        this.player = player;
        // A new list instead of Clear, because the one before went into a PowerSelected that may
        // still hold it.
        selectedCards = [];
        Player enemy = Battle.GetEnemyOf(player)!;
        combatPanel.Open(player, enemy, Battle.selectedBattlefield!);
        combatPanel.ShowTotals();
        combatPanel.UpdateDoneButton(OnFightButtonClicked, CombatPanelAction.fight);

        Own.ShowPreparation();
        Own.ShowHand(true);
        Own.powerSlider.IsSecret = false;
        Own.powerSlider.Show(0);
        SetUse(true);
        ShowSelectedCards();

        CombatControls other = combatPanel.Right;
        other.ShowPreparation();
        other.ShowHand(true);
        other.powerSlider.IsSecret = true;
        other.SetDoors(shut: true);
        combatPanel.SetPossiblePower(MostPowerOf(enemy));
    }

    /// <summary>
    /// An upper bound, not a forecast: power as far as the dial goes, plus 5 for each usable card.
    /// With 4 power, a longer dial and 2 cards it is 4 + 5 * 2 = 14.
    /// </summary>
    static int MostPowerOf(Player fighter) =>
        Math.Min(fighter.Power, PowerDial.Steps) + HighestCard * Battle.GetPossibleAmountOfCombatCardsToUse(fighter);

    void PowerSliderChanged(float value)
    {
        if (player == null) return;
        WorldSFXManager.PlaySound(SoundEnum.AttacSetPower, AudioSourceType.Buttons);
        OnPowerChanged?.Invoke(value);
        UpdatePowerMeters();
    }

    public void OnCardAdd(CombatCard card)
    {
        // A closed step, a full row and a card that already lies in a slot are ignored.
        if (player == null || selectedCards.Count >= Slots || selectedCards.Contains(card)) return;
        WorldSFXManager.PlaySound(SoundEnum.AttacBolsterAmmoLoad, AudioSourceType.Buttons);
        Vector3 from = Own.hand!.PlaceOf(card);
        selectedCards.Add(card);
        ShowSelectedCards();
        // The new card is the last in the list, so the third one chosen flies to bombs[2].
        Own.bombs[selectedCards.Count - 1].FlyFrom(from);
        OnCardAdded?.Invoke(card, selectedCards);
    }

    /// <summary>Takes the card in this slot back; later ones move up.</summary>
    public void OnCardRemove(int id)
    {
        // Handlers exist for all MostCards slots, so a click on an empty one arrives with an id at
        // or past the count.
        if (player == null || id >= selectedCards.Count) return;
        WorldSFXManager.PlaySound(SoundEnum.AttacBolsterAmmoUnload, AudioSourceType.Buttons);
        selectedCards.RemoveAt(id);
        ShowSelectedCards();
    }

    void ShowSelectedCards()
    {
        Own.SetCards(selectedCards);
        CombatCardsPanelPresenter hand = Own.hand!;
        // Given the chosen cards, SetCards drops mode, focus and old locks and locks just these,
        // unless the match waits for cards. Mode and focus are therefore set again after it, and a
        // card taken back can be played once more.
        hand.SetCards(player!.combatCards, selectedCards);
        hand.BattleMode(OnCardAdd);
        // With the last slot filled the hand stops taking clicks; removing a card wakes it.
        hand.FocusCards(selectedCards.Count < Slots);
        UpdatePowerMeters();
    }

    void UpdatePowerMeters() => combatPanel.SetOverallPower(PanelSide.Left, (int)Own.powerSlider.Value + CardsPower);

    public void OnFightButtonClicked()
    {
        if (OptionsManager.IsWarningsActive && MayLoseForNothing(player!))
            emptyHanded.Ask(Texts.Get("Battle/AskEmptyHanded")).Show(GameController.factionInfo[player!.matFaction.faction].logo, BeginFight, null);
        else BeginFight();
    }

    /// <summary>Brings nothing, could bring something, and does not win the tie for certain.</summary>
    bool MayLoseForNothing(Player fighter)
    {
        bool isEmptyHanded = Own.powerSlider.Value == 0 && selectedCards.Count == 0;
        // At 0 against 0 only the attacker counts as the winner, and that is certain only if the
        // enemy's bound is 0 too. For a defender this is false in any case.
        bool wins = fighter == Battle.attacker && MostPowerOf(Battle.GetEnemyOf(fighter)!) == 0;
        return isEmptyHanded && !wins && MostPowerOf(fighter) > 0;
    }

    void BeginFight()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_accept_button;
        WorldSFXManager.PlaySound(SoundEnum.AttackFightButtonClick, AudioSourceType.Buttons);
        EndPreparation();
        // Listeners hear of it last, when the battle has the choice and has switched its stage.
        OnFightClicked?.Invoke();
    }

    void EndPreparation()
    {
        // ClosePanel clears player, so the fighter is kept here, and power and cards are read
        // before the step closes.
        Player fighter = player!;
        var power = new PowerSelected(selectedCards, (int)Own.powerSlider.Value, CardsPower);
        ClosePanel();
        // Whoever waits for others sees what it has chosen.
        Own.ShowHand(false);
        combatPanel.Right.ShowHand(false);
        combatPanel.HidePossiblePower();
        combatPanel.UpdateDoneButton(null, Match.IsMultiplayer ? CombatPanelAction.wait_for_opponent : CombatPanelAction.wait);
        // The power goes in before the switch, so that the next stage finds it set.
        Battle.AddPlayerPowerInBattle(fighter, power);
        Battle.SwitchToNextStage();
    }

    /// <summary>Nothing can be chosen any more.</summary>
    public void ClosePanel()
    {
        // Stage changes may call this when the step has already ended; then nothing happens.
        if (player == null) return;
        player = null;
        emptyHanded.Hide();
        Own.hand!.StopChoosing();
        SetUse(false);
    }

    void SetUse(bool use)
    {
        Own.powerSlider.Use(use);
        foreach (CombatPanelCardSlot slot in Own.bombs) slot.Use(use);
    }
}
