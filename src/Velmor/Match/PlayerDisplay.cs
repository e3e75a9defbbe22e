/*
 * Redraws the mats, the numbers and the info tab from the state of the match, through the
 * presenters that GameController holds. The Update without a player decides how much may be drawn
 * and either hands over to the Update with one or refreshes recruits and numbers alone.
 * ChangePlayer swaps the person on display and goes through ShowEverythingOf, which binds the mat
 * as a preview. No state is kept here: the person on display is read from
 * GameController.PlayerShown and from the mat itself.
 */
namespace Velmor.UI;

/// <summary>Keeps mats and numbers up to date, and hides what belongs to one person from the others.</summary>
public sealed class PlayerDisplay : Component
{
    static GameController Hub => GameController.Instance;
    static GameManager Match => GameController.GameManager;

    /// <summary>While others act, what belongs to nobody's turn is enough.</summary>
    public void Update(bool refreshMatSections, bool updateStaticObjects)
    {
        Player player = GameController.PlayerShown;
        // The && binds before the ||: a multiplayer match takes the full update whoever is shown,
        // a local one only if the player shown is both in turn and human.
        if (Match.IsMultiplayer || player == Match.PlayerCurrent && player.IsHuman) Update(player, refreshMatSections, updateStaticObjects);
        else
        {
            Hub.matPlayer.UpdateRecruits(player);
            UpdateNumbers(player);
        }
    }

    public void Update(Player player, bool refreshMatSections, bool updateStaticObjects)
    {
        GameManager match = Match;
        Hub.gameBoardPresenter.UpdateBoard(true, updateStaticObjects);
        // On somebody else's turn, or in TestingMode, a multiplayer match leaves the mats undrawn;
        // the owner gets recruits and numbers, and without an owner neither branch runs.
        if (!match.IsMultiplayer || (match.IsMyTurn() && !match.TestingMode))
        {
            Hub.matFaction.UpdateMat(player, GameController.factionInfo[player.matFaction.faction], match.actionManager.lastSelectedGainAction == null);
            Hub.matPlayer.UpdateMat(player, refreshMatSections);
            ShowNumbersOf(player);
            match.CheckObjectiveCards();
        }
        else if (match.PlayerOwner is { } owner)
        {
            Hub.matPlayer.UpdateRecruits(owner);
            ShowNumbersOf(owner);
        }
        Hub.playersFactions.UpdateStatus();
        // Spectators of a multiplayer match get the board and the status, but none of the checks
        // below.
        if (match.IsMultiplayer && match.SpectatorMode) return;
        match.CheckStars();
        match.CheckFactory(true);
        match.CheckEncounter(true);
    }

    public void ShowNumbersOf(Player player)
    {
        UpdateNumbers(player);
        ShowInfoOf(player);
    }

    public void UpdateNumbers(Player player) => Hub.playerStats.UpdateAllStats(player, GameController.factionInfo[player.matFaction.faction].logo);

    public void ShowEverythingOf(Player player)
    {
        Hub.matFaction.UpdateMat(player, GameController.factionInfo[player.matFaction.faction], true);
        BindMat(player);
        UpdateNumbers(player);
        Hub.Tabs.UpdateStats(player);
        ShowInfoOf(player);
    }

    /// <summary>In the midst of a turn somebody else is to be shown, or its owner again.</summary>
    public void ChangePlayer()
    {
        Player player = GameController.PlayerShown;
        // The mat remembers whom it holds, so a repeated call for the same player leaves an open
        // hand and a running action alone.
        if (player == Hub.matPlayer.player) return;
        HideSecrets();   // an open hand would show the cards of the other one
        ShowEverythingOf(player);
        if (player != Match.PlayerCurrent) return;
        // Only the player in turn gets this far. The sections were just built as a preview, so
        // they have to be brought back into the running turn.
        Hub.matPlayer.AfterLoadUpdate();
        Hub.ChosenSection?.DisableActionsAndSection(1, setTube: false);   // its action is still running
    }

    /// <summary>Builds the sections anew without making them usable.</summary>
    public void BindMat(Player player)
    {
        // The flag must be up before UpdateMat and down after it, or the next ordinary update
        // would build a preview too.
        Hub.matPlayer.isPreview = true;
        Hub.matPlayer.UpdateMat(player, false);
        Hub.matPlayer.isPreview = false;
    }

    static void ShowInfoOf(Player player)
    {
        Faction faction = player.matFaction.faction;
        Hub.Tabs.UpdatePlayerInfo(GameController.factionInfo[faction], Match.factionBasicInfo[faction], player.objectiveCards, player.combatCards, false);
    }

    /// <summary>
    /// ShowSecrets takes back the first two steps only; the chat button and the end-turn button
    /// stay as they are left here.
    /// </summary>
    public void HideSecrets()
    {
        Hub.HideCombatCards();
        Hub.Tabs.HideObjectiveCardPreviewTitles();
        if (!Match.SpectatorMode) return;
        if (!PlatformManager.IsMobile) Hub.chatButton?.SetActive(false);
        Hub.EndTurnButtonDisable();
    }

    public void ShowSecrets()
    {
        Hub.ShowCombatCards();
        Hub.Tabs.ShowObjectiveCardPreviewTitles();
    }

    public void ResizeMat(bool large)
    {
        // Elsewhere the mat keeps one size, so labels and plates must not change either.
        if (!PlatformManager.IsStandalone) return;
        Hub.matPlayer.Object.Get<NamedAnimations>()?.Play(large ? "PlayerMatExpand" : "PlayerMatShrink");
        Hub.matPlayer.ShowActionLabels(large);
        Hub.playerStats.ShowAs(large ? PlateForm.Full : PlateForm.Low);
    }
}
