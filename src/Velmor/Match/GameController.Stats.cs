namespace Velmor.UI;

/// <summary>Keeps mats and numbers up to date, and hides what belongs to one person from the others.</summary>
public sealed partial class GameController
{
    public void UpdateStats(bool refreshMatSections, bool updateStaticObjects)
    {
        Player player = PlayerShown;
        if (GameManager.IsMultiplayer || player == GameManager.PlayerCurrent && player.IsHuman) UpdateStats(player, refreshMatSections, updateStaticObjects);
        else
        {
            matPlayer.UpdateRecruits(player);
            UpdateStatsPresenter();
        }
    }

    public void UpdateStats(Player player, bool refreshMatSections, bool updateStaticObjects)
    {
        GameManager match = GameManager;
        gameBoardPresenter.UpdateBoard(true, updateStaticObjects);
        if (!match.IsMultiplayer || (match.IsMyTurn() && !match.TestingMode))
        {
            matFaction.UpdateMat(player, factionInfo[player.matFaction.faction], match.actionManager.lastSelectedGainAction == null);
            matPlayer.UpdateMat(player, refreshMatSections);
            ShowNumbersOf(player);
            match.CheckObjectiveCards();
        }
        else if (match.PlayerOwner is { } owner)
        {
            matPlayer.UpdateRecruits(owner);
            ShowNumbersOf(owner);
        }
        playersFactions.UpdateStatus();
        if (match.IsMultiplayer && match.SpectatorMode) return;
        match.CheckStars();
        match.CheckFactory(true);
        match.CheckEncounter(true);
    }

    void ShowNumbersOf(Player player)
    {
        UpdateStatsPresenter(player);
        ShowPlayerInfo(player);
    }

    public void UpdateStatsPresenter() => UpdateStatsPresenter(PlayerShown);

    void UpdateStatsPresenter(Player player) => playerStats.UpdateAllStats(player, factionInfo[player.matFaction.faction].logo);

    public void HideHumanPlayerInfo()
    {
        HideCombatCards();
        Tabs.HideObjectiveCardPreviewTitles();
        if (GameManager.SpectatorMode) DisableSecretInfoInSpectatorMode();
    }

    void DisableSecretInfoInSpectatorMode()
    {
        Tabs.DisableObjectiveCardsTab();
        if (!PlatformManager.IsMobile) chatButton?.SetActive(false);
        EndTurnButtonDisable();
    }

    public void ShowHumanPlayerInfo()
    {
        ShowCombatCards();
        Tabs.ShowObjectiveCardPreviewTitles();
    }

    public void ShowCombatCards() => matFaction.combatCardsPresenter.ShowCombatCards();
    public void HideCombatCards() => matFaction.combatCardsPresenter.HideCombatCards();
    public bool AmmoCardsInvisible() => matFaction.combatCardsPresenter.AmmoCardsInvisible();
    public bool IsAmmoPoolEmpty() => AmmoPoolEmpty;

    public void MinimizePlayerMat() => ResizePlayerMat(large: false);
    public void MaximizePlayerMat() => ResizePlayerMat(large: true);

    void ResizePlayerMat(bool large)
    {
        if (!PlatformManager.IsStandalone) return;
        matPlayer.Object.Get<NamedAnimations>()?.Play(large ? "PlayerMatExpand" : "PlayerMatShrink");
        matPlayer.ShowActionLabels(large);
        playerStats.ShowAs(large ? PlateForm.Full : PlateForm.Low);
    }

    public void ShowScorePreview()
    {
        endGamePreviewStats.ShowPreviewStats(GameManager.CalculateStats());
    }

    public void ShowRiverwalkPreview() => riverwalkPreview?.SetActive(!riverwalkPreview.ActiveSelf);
}
