namespace Velmor.UI;

/// <summary>What only an online match reports.</summary>
public sealed partial class GameController
{
    public ActionReopener reopener = null!;
    /// <summary>Screens are opened again as they were: nothing new happens.</summary>
    public bool AdjustingPresenters => reopener.IsAdjusting;

    /// <summary>In a test of the server the own seat's bot answers instead of a screen.</summary>
    static bool BotAnswers()
    {
        if (!GameManager.TestingMode || !GameManager.IsMyTurn()) return false;
        AiPlayer? bot = GameManager.PlayerCurrent?.aiPlayer;
        bot?.HandleEncounterAndFactory();
        bot?.ContinueLeaverAction();
        return true;
    }

    /// <summary>Another player's step, or a bonus, is done.</summary>
    void OnActionFinished()
    {
        GameManager match = GameManager;
        gameBoardPresenter.UpdateBoard(false, false);
        Player owner = match.PlayerOwner!;
        bool betweenOwnActions = match.IsMyTurn() && owner is { topActionFinished: true, downActionFinished: false };
        if (betweenOwnActions && owner.matPlayer.GetPlayerMatSection(owner.currentMatSection)?.ActionTop is { } top
            && top.GetNumberOfGainActions() > 1 && top.GetGainAction(1).GetGainType() == GainType.CombatCard)
        {
            ChosenSection?.UpdateDownActionColors();
            display.ShowNumbersOf(owner);
            return;
        }
        UpdateStats(true, betweenOwnActions);
    }

    /// <summary>No replay shows what encounters give to others, nor what they pay. In the own turn the piles are ahead of the rules.</summary>
    internal void ShowWhatOthersHave()
    {
        if (GameManager.IsMyTurn() || ShowEnemyMoves.Instance is not { } replay || !replay.AllAnimationsFinished()) return;
        gameBoardPresenter.UpdatePiles();
        bool tellsWhoWins = GameManager.combatManager.GetBattlefields().Count > 0 || StarEarned.IsResultOpen;
        if (!tellsWhoWins) playersFactions.UpdateStatus();
    }

    internal void OnShowFactoryCards()
    {
        if (!BotAnswers()) OpenFactoryCards();
    }

    void AfterCardAdded()
    {
        if (!GameManager.IsMyTurn()) return;
        AddFactoryCard();
        factoryCardPresenter.Clear();
    }

    void ShowEncounter()
    {
        if (!BotAnswers()) encounterCardPresenter.SetOptions(GameManager.LastEncounterCard!);
    }

    void ChooseOption(int index) => encounterCardPresenter.GrayOutOption(index);
    void OnShowChoosenFactory(int cardIndex, int positionIndex) => factoryCardPresenter.ShowCard(cardIndex, positionIndex);

    void OnShowEmptyCards(int amount)
    {
        if (BotAnswers()) return;
        factoryCardPresenter.Object.SetActive(true);
        factoryCardPresenter.ShowEmptyCards(amount);
    }

    void ShowObjectiveCard(ObjectiveCard card, Player player)
    {
        if (GameManager.TestingMode) return;
        UpdateStats(false, true);
        objectiveCardPresenter.SetCard(card, factionInfo[player.matFaction.faction].logo);
    }

    /// <summary>Also raised by the bots of a local game.</summary>
    void CombatAbilityUsed(AbilityPerk ability) => Combat.OnOpponentUsedAbility(ability);

    void ChooseFirstBattlefield()
    {
        if (GameManager.combatManager.selectedBattlefield is not { } battlefield) return;
        Combat.battlefieldLayer.Clear();   // the sign of the fight before
        Combat.PlaceSelectedBattlefieldEffect(battlefield);
    }

    void EndEncounter(int x, int y)
    {
        GetGameHexPresenter(x, y).ActivateEncounterEndAnimation();
        encounterCardPresenter.Close();
        ReportReturnToGame();
    }

    void GameLoaded()
    {
        UpdateTurnInfo(GameManager.PlayerCurrent!);
        reopener.ReopenAll();
    }

    /// <summary>The server's state took the place of the match.</summary>
    void AfterGameSynchronize()
    {
        GameManager match = GameManager;
        CloseFactoryCards();
        objectiveCardPresenter.Close();
        HideEncounterCard();
        match.PlayerCurrent!.wonBattle = false;
        playersFactions.UpdateStatus();
        UpdateStatsPresenter();
        EndTurnButtonReset();
        UpdateTurnInfo(match.PlayerCurrent);
        UpdateTurnCounterText();
        autoGainPanel.LoadPreferences();
    }
}
