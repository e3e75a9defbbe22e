using Velmor.Analytics;

namespace Velmor.UI;

/// <summary>Taking an option, and the ways to the end of the encounter.</summary>
public sealed partial class EncounterCardPresenter
{
    public void ChooseOption(int number)
    {
        if (encounterCard is not { } card) return;
        if (!Match.CanPlayerDoEncounter(number))
        {
            options[number].ShowNotEnough(true);
            return;
        }
        if (OptionsManager.IsWarningsActive && BringsNothing(card.GetOption(number)))
            endEncounterDialog.Ask(Texts.Get("MatHelp/AskNothingGained")).Show(factionLogo.Sprite, () => TakeOption(card, number), null);
        else TakeOption(card, number);
    }

    /// <summary>Where a structure stands already, for instance, no other can be built, but the price is due all the same.</summary>
    static bool BringsNothing(SectionAction option) =>
        Enumerable.Range(0, option.GetNumberOfGainActions()).All(id => !option.GetGainAction(id).GainAvaliable());

    void TakeOption(EncounterCard card, int number)
    {
        if (Match.IsMultiplayer) Match.ChooseEncounterOption(number);
        WorldSFXManager.PlaySound(SoundEnum.EncounterChoose, AudioSourceType.Buttons);
        GrayOutOption(number);
        DisableAllOptions();
        SectionActionSelected(card.GetAction(number), number);
    }

    public void SectionActionSelected(SectionAction action, int gainActionId)
    {
        Minimize();
        Match.actionManager.SetSectionAction(action, this, gainActionId);
    }

    /// <summary>The option has been played, or what was left of it is given up.</summary>
    public void SectionActionFinished()
    {
        if (encounterCard == null || Hub.GameIsLoaded) return;
        Hub.gameBoardPresenter.UpdateBoard(true, true);
        Hub.UpdateStats(true, true);
        if (Match.PlayerCurrent!.matFaction.factionPerk != AbilityPerk.Meander || encounterCard.AmountChoosen > 1 || Match.GameFinished)
        {
            AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.ingame_event;
            Close();
            return;
        }
        Maximize();
        UpdateTextAndColors();
    }

    public void OnXButtonClicked()
    {
        AnalyticsEventData.lastNavigationAction = ScreenPreviousNavActions.click_x_button;
        if (Match.actionManager.SectionActionSelected()) DismissEncounter();
        else
        {
            Close();
            Hub.undoController.PushToStack();   // or taking it back would take back the way here, too
        }
    }

    public void OnCloseEncounterClicked()
    {
        if (!OptionsManager.IsWarningsActive)
        {
            OnXButtonClicked();
            return;
        }
        string question = Texts.Get("GameScene/DismissQuestion"), heading = Texts.Get("GameScene/Dismiss");
        if (Match.actionManager.IsPaid) endEncounterDialog.Ask(EndActionController.Unfinished, question, heading);
        else endEncounterDialog.Ask(question, heading: heading);
        endEncounterDialog.Show(factionLogo.Sprite, OnXButtonClicked, null);
    }

    /// <summary>Ends the encounter in the middle of an option.</summary>
    public void DismissEncounter()
    {
        Match.actionManager.BreakSectionAction(false);
        Close();
        Hub.undoController.PushToStack();
    }

    /// <summary>Ends the encounter; what was not taken is lost.</summary>
    public void Close()
    {
        if (encounterCard == null) return;
        encounterCard = null;
        Player player = Match.PlayerCurrent!;
        if (player.IsHuman) BlockUndo(false);
        if (IsActing)
        {
            if (!player.downActionFinished) Hub.ChosenSection?.CheckDownAction();
            Hub.EndTurnButtonEnable();
        }
        encounterEnd?.Invoke();
        Match.ClearLastEncounterCard();
        Match.CheckObjectiveCards();   // one that ends the turn had to wait
        if (!Hub.GameIsLoaded) hexWithToken?.ActivateEncounterEndAnimation();
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Contexts.ingame);
        Leave();
        LookBack();
    }

    /// <summary>Another state of the match is on the board: the card goes, and nothing else changes.</summary>
    public void CloseAfterLoadingTheGame()
    {
        (encounterCard, standBefore) = (null, null);
        AnalyticsEventLogger.Instance.LogScreenDisplay(Screens.in_game, Contexts.ingame);
        Leave();
    }

    void Leave()
    {
        if (PlatformManager.IsMobile) BottomBar.Instance.AnimateToState(BottomBar.BottomBarState.Visible, 0.25f);
        Object.SetActive(false);
        art.Sprite = null;
        AssetBundleManager.UnloadAssetBundle(AssetBundleManager.BUNDLE_GRAPHIC_ENCOUNTERS_MOBILE, true);
    }
}
