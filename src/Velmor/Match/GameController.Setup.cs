namespace Velmor.UI;

/// <summary>Ties a match to the scene: when the scene opens, and again whenever the match was replaced.</summary>
public sealed partial class GameController
{
    /// <summary>Fills the tables of how factions look and where their cameras stand.</summary>
    public void InitializeFactionProperties()
    {
        factionInfo.Clear();
        factionCamera.Clear();
        foreach (FactionInfo info in factionLogos)
        {
            factionInfo.Add(info.faction, info);
            factionCamera[info.faction] = new(0, 0.5f, 0);
        }
        foreach (Player player in GameManager.players) factionInfo[player.matFaction.faction].mechAbilityIcons = FactionLooks.MechSigns(player.matFaction);
        if (GameManager.PlayerCount > 5) factionInfo[Faction.Varuza].mechAbilityIcons[1] = FactionLooks.Wayfare(isForMany: true);
    }

    public void Init(bool undoLoad)
    {
        isUndoLoad = undoLoad;
        HexSelectionMode = SelectionMode.Normal;
        ShowEnemyMoves.Instance.Init();
        StatsSaved = false;
        InitializeFactionProperties();

        factionUnits.Clear();
        FocusUnit.Clear();
        DragAndDrop = OptionsManager.IsDragAndDropActive;
        waitForGameEnd = false;
        foreach (PlayerUnits? units in playerUnits)
        {
            if (units == null) continue;
            factionUnits[units.faction] = units;
            units.Init();
        }
        playersFactions.UpdateStatus();
        playersFactions.KnowAllStars();
        if (GameManager.StructureBonus is { } bonus) Tabs.Init(bonus);

        FollowMatch(GameManager);
        if (GameManager.IsMultiplayer)
        {
            FollowOnlineMatch(GameManager);
            returnToLobby = false;
        }
        EndTurnButtonReset();
        if (showAILogs) AiPlayer.AttachLogDelegate(Log.Info);
        autoGainPanel.LoadPreferences();
        ShowFirstPlayer();
        AttachTopLeftTogglesHoover();
        UpdateTurnCounterText();
        gameBoardPresenter.UpdateBoard(true, true);
        gameBoardPresenter.UpdateTokens();
    }

    /// <summary>Lets go of the match that is about to be replaced or left.</summary>
    public void ClearDelegates()
    {
        OptionsManager.OnLanguageChanged -= UpdateFactionInfo;
        OptionsManager.OnLanguageChanged -= UpdateTurnCounterText;
        UnfollowMatch();
        AiPlayer.CombatAbilityUsed -= CombatAbilityUsed;
    }

    void ShowFirstPlayer()
    {
        GameManager match = GameManager;
        if (match.IsMultiplayer)
        {
            // Who only watches has no seat: the player whose turn it is comes first.
            display.ShowEverythingOf((match.PlayerOwner ?? match.PlayerCurrent)!);
            PrepareChat();
            return;
        }
        if (match.IsHotSeat)
        {
            AiPlayer.CombatAbilityUsed -= CombatAbilityUsed;   // the match may have been loaded or taken back
            AiPlayer.CombatAbilityUsed += CombatAbilityUsed;
            PrepareChat();
            if (match.PlayerCurrent is { IsHuman: false })
            {
                display.ShowEverythingOf(match.GetNextHumanPlayer()!);
                DisableSections();
            }
        }
        chatButton?.SetActive(false);
    }

    void PrepareChat() => ShowChat(messages: false);

    /// <summary>On phones it would cover too much.</summary>
    internal void ShowChat(bool messages)
    {
        if (!PlatformManager.IsMobile) chat?.ShowWindow(messages);
    }

    public void DisableSections()
    {
        foreach (MatPlayerSectionPresenter section in matPlayer.matSection) section.DisableActionsAndSection(0, true);
    }

    /// <summary>None while no section is chosen, and for a factory card that has not been laid out yet.</summary>
    public MatPlayerSectionPresenter? ChosenSection =>
        GameManager.PlayerCurrent is { currentMatSection: >= 0 and var chosen } && chosen < matPlayer.matSection.Count ? matPlayer.matSection[chosen] : null;
}
