using Velmor.Analytics;
using Velmor.Multiplayer;

namespace Velmor.UI;

/// <summary>What the match reports, brought to the screen.</summary>
public sealed partial class GameController
{
    /// <summary>The notice that no combat cards are left was shown.</summary>
    public bool AmmoPoolEmpty;

    void OnObjectiveCardHighlight(int index, bool highlight) => Tabs.FocusObjectiveCard(index, highlight);
    void FocusAllObjectiveCards(bool focus) => Tabs.FocusAllObjectiveCards(focus);
    void DisableEndTurnObjectives() => Tabs.DisableEndTurnObjectives();

    public void OnUpdatePlayerStats()
    {
        if (GameManager.PlayerCurrent is not { IsHuman: true } player) return;
        display.UpdateNumbers(player);
        playersFactions.UpdateStatus();
    }

    void OnNoMoreCombatCards(int cards)
    {
        const float NoticeTime = 5;
        if (cards == 0 && !AmmoPoolEmpty)
        {
            NoMoreBattleAmmoInfo.SetActive(true);
            Tweens.After(NoticeTime, () => NoMoreBattleAmmoInfo.SetActive(false), realTime: true, owner: NoMoreBattleAmmoInfo);
        }
        AmmoPoolEmpty = cards == 0;
    }

    void OnEnemyUnitMove(Unit unit, OrderedDictionary<GameHex, GameHex?> path)
    {
        if (GetUnitPresenter(unit) is { hex: { } hex } piece) piece.RunTheMoveAnimation(path, false, false, false, hex.GetGameHexLogic(), unit.position!);
        gameBoardPresenter.UpdateStaticObjects();
    }

    /// <summary>The current character may take the encounter of its hex.</summary>
    void OnEncounterEnabled()
    {
        GameManager match = GameManager;
        ChosenSection?.DisableActionsAndSection(0, true);
        endTurnButton.Interactable = false;
        if (!match.IsMultiplayer)
        {
            if (match.GetEncounterCard() is { } card) encounterCardPresenter.SetOptions(card);
        }
        else if (match.IsMyTurn())
        {
            waitInfoEncounter.SetActive(true);
            match.OnEncounter();
            if (PlatformManager.IsMobile) DisableEndTurnObjectives();
        }
    }

    /// <summary>The current character reached the factory and has no card of it.</summary>
    void OnFactoryEnabled()
    {
        endTurnButton.Interactable = false;
        endTurnHintButton.SetActive(true);
        endTurnHintType = EndTurnHintType.ChoseFactoryCard;
        AchievementManager.UpdateAchievementFirstInFactory();
        WorldSFXManager.PlaySound(SoundEnum.FactoryCardsAppear, AudioSourceType.WorldSfx);
        ChosenSection?.DisableActionsAndSection(0, true);
        GameManager match = GameManager;
        if (!match.IsMultiplayer)
        {
            OpenFactoryCards();
            if (PlatformManager.IsMobile) undoController.PopFromStack();
        }
        else if (match.IsMyTurn())
        {
            waitInfoFactory.SetActive(true);
            match.OnGainFactoryCards();
        }
    }

    /// <summary>The person at this device would lose it by going on without an answer.</summary>
    public bool CardIsBeingChosen => encounterCardPresenter.IsBeingChosen || factoryCardPresenter.IsBeingChosen;
    /// <summary>Or it is still on its way from the server.</summary>
    public bool CardIsDue => CardIsBeingChosen || waitInfoEncounter.ActiveSelf || waitInfoFactory.ActiveSelf;

    void OpenFactoryCards()
    {
        factoryCardPresenter.Object.SetActive(true);
        factoryCardPresenter.SetCards();
    }

    /// <summary>A factory card became the fifth section of the current player's mat.</summary>
    public void AddFactoryCard()
    {
        Player player = GameManager.PlayerCurrent!;
        if (player.matPlayer.GetPlayerMatSection(MatPlayer.FactorySection) is not FactoryCard card) return;
        if (factoryCardPresenter.GenerateSectionPresenter(matPlayer.factoryCardSlot, card) is { } section)
        {
            matPlayer.matSection.Add(section);
            section.Init(card.ActionTop, card.ActionDown, player, false);
            section.SetSectionCooldown(true, false);
            section.DisableActionsAndSection(0, false);
        }
        matPlayer.factoryCardSlot.SetActive(true);
        matPlayer.ArrangeSections();
        if (!player.ActionInProgress) ChosenSection?.CheckDownAction();   // a move goes on, and may have led to a battle
    }

    /// <summary>The Escape key.</summary>
    public void MenuOpening()
    {
        // While others act it stays closed; but where only bots play, others always act.
        // Once open it can always be closed: the opening flight stands still behind it and would never end.
        bool isOpen = menu.Object.ActiveSelf;
        if (!isOpen && MultiplayerController.Instance.IsFactionPresentationInProgress) return;
        if (!isOpen && !cameraMovementEffects.presenationFinished && GameManager.GetPlayersWithoutAICount() > 0) return;
        if (menu.exitGameDialog is { Object.ActiveInHierarchy: true })
        {
            AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.esc;
            menu.CloseExitGameDialog();
        }
        else if (menu.LoadSaveWindow is not { Object.ActiveInHierarchy: true })
        {
            AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.esc;
            menu.ShowMenu(!menu.Object.ActiveInHierarchy);
        }
    }

    public void AttachTopLeftTogglesHoover()
    {
        foreach (Toggle tab in tabToggles)
        {
            PointerTrigger pointer = tab.Object.GetOrAdd<PointerTrigger>();
            pointer.Enter.Remove(TopLeftToggleSFX);
            pointer.Enter.Add(TopLeftToggleSFX);
        }
    }

    static void TopLeftToggleSFX(PointerEvent _) => WorldSFXManager.PlaySound(SoundEnum.PlayersBoardShowEnemysboardRelease, AudioSourceType.Buttons);

    public void OnLeftTabToggleClicked(int id)
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiUpperBeltClick, AudioSourceType.Buttons);
        OnTopTabClicked?.Invoke(id);
        Screens tab = Screens.tab_enlist + id;
        bool on = tabToggles[id].IsOn;
        if (!on && tabToggles.Any(toggle => toggle.IsOn)) return;
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.tab_enlist_toggle + id;
        AnalyticsEventLogger.Instance.LogScreenDisplay(on ? tab : Screens.in_game, on ? Screens.in_game : tab, Contexts.ingame);
    }

    public void OnLeftTabClosed(int id)
    {
        WorldSFXManager.PlaySound(SoundEnum.GuiUpperBeltClick, AudioSourceType.Buttons);
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Screens.tab_enlist + id, Contexts.ingame);
    }
}
