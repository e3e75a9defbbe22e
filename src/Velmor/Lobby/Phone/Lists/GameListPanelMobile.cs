/*
 * Shows the games that a GameListLogic holds as cards, one dictionary of cards for each of the
 * three tabs. Choosing a tab or refreshing redraws the open tab from the logic's lists; afterwards
 * its events add or update single cards. The toggles, not the visible areas, decide which tab
 * counts as open. Events for a closed tab draw no cards, since opening it builds them anew.
 */
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>The games on phones: a tab for those to join, one for own ones and one for those to watch.</summary>
public sealed partial class GameListPanelMobile : GameListPanel
{
    /// <summary>
    /// Cards by room or game id. Clear and Remove drop an entry together with its scene object, so
    /// the two stay in step.
    /// </summary>
    readonly Dictionary<string, GameListEntry> joinGameEntries = [], resumeGameEntries = [], spectateGameEntries = [];
    GameListLogic? gameListLogicMobile;

    protected override void OnCreated()
    {
        gameListLogicMobile = new();
        gameListLogicMobile.RoomFound += OnRoomFound;
        // Found and refreshed rooms share a handler, because ShowRoom updates the card of a known
        // id and makes one for a new id.
        gameListLogicMobile.RoomRefreshed += OnRoomFound;
        gameListLogicMobile.GameToSpectateFound += OnGameToSpectateFound;
        gameListLogicMobile.RoomListLoaded += OnRoomListLoaded;
        gameListLogicMobile.GamesToSpectateLoaded += OnGamesToSpectateLoaded;
        gameListLogicMobile.GamesToSpectateRenewed += OnGamesToSpectateRenewed;
        gameListLogicMobile.GamesInProgressLoaded += OnGamesInProgressLoaded;
    }

    /// <summary>An answer may still be on its way.</summary>
    protected override void OnDestroyed()
    {
        if (gameListLogicMobile is not { } logic) return;
        logic.RoomFound -= OnRoomFound;
        logic.RoomRefreshed -= OnRoomFound;
        logic.GameToSpectateFound -= OnGameToSpectateFound;
        logic.RoomListLoaded -= OnRoomListLoaded;
        logic.GamesToSpectateLoaded -= OnGamesToSpectateLoaded;
        logic.GamesToSpectateRenewed -= OnGamesToSpectateRenewed;
        logic.GamesInProgressLoaded -= OnGamesInProgressLoaded;
    }

    public void SwitchToJoinTab() => SwitchTo(joinTab);
    public void SwitchToResumeTab() => SwitchTo(resumeTab);
    public void SwitchToSpectateTab() => SwitchTo(spectateTab);
    /// <summary>
    /// The base class knows two modes, the phone three tabs: joining stands for the first, and own
    /// games are reached only through SwitchToResumeTab.
    /// </summary>
    public override void SwitchToResumeJoinRooms() => SwitchToJoinTab();
    public override void SwitchToSpectateRooms() => SwitchToSpectateTab();

    /// <summary>Opening a game covers the lobby, and who comes back looks at games again.</summary>
    public void SwitchToCreateTab()
    {
        joinTabToggle.IsOn = true;
        lobby.mainLobby.CreateGame_OnClick();
    }

    /// <summary>
    /// The toggle of the tab must be on before this runs, as RefreshRoomsLists picks what to draw
    /// by the toggles.
    /// </summary>
    void SwitchTo(SceneObject tab)
    {
        HideTabs();
        tab.SetActive(true);
        RefreshRoomsLists();
    }

    void HideTabs()
    {
        foreach (SceneObject tab in (ReadOnlySpan<SceneObject>)[joinTab, resumeTab, spectateTab]) tab.SetActive(false);
    }

    public override void RefreshRoomsLists()
    {
        if (gameListLogicMobile == null) return;
        // Called before drawing, so the tab shows what the logic holds after this call; later
        // answers come in through the events.
        gameListLogicMobile.RefreshRoomList();
        if (joinTabToggle.IsOn) ShowJoinTab();
        else if (resumeTabToggle.IsOn) ShowResumeTab();
        else if (spectateTabToggle.IsOn) ShowSpectateTab();
    }

    /// <summary>
    /// Draws nothing itself: the cards and the badge follow in OnGamesInProgressLoaded.
    /// </summary>
    public override void RefreshOwnGames() => gameListLogicMobile?.GetGamesInProgress(PlayerInfo.me.PlayerStats.Id);

    public void RefreshButton_OnClick()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        RefreshRoomsLists();
    }

    public void RefreshAllJoinEntriesVisibility_OnValueChanged() => ShowJoinTab();

    static void Clear(Dictionary<string, GameListEntry> entries)
    {
        foreach (GameListEntry entry in entries.Values) entry.Object.Destroy();
        entries.Clear();
    }

    /// <summary>
    /// Returns the card already kept for the id, or makes one and stores it, so an id has no second
    /// card in a tab.
    /// </summary>
    static GameListEntry EntryOf(Dictionary<string, GameListEntry> entries, string id, SceneObject container) =>
        entries.TryGetValue(id, out GameListEntry? known) ? known : entries[id] = GameListEntry.MakeCard(container, id);

    void ShowJoinTab()
    {
        Clear(joinGameEntries);
        foreach (Data.LobbyRoom room in gameListLogicMobile!.RoomsToJoin) ShowRoom(room);
        UpdateJoinText();
    }

    void ShowRoom(Data.LobbyRoom room)
    {
        // Has to be asked before EntryOf, which adds the id. Only new cards are sorted; an update
        // leaves a card in its place.
        bool isNew = !joinGameEntries.ContainsKey(room.RoomId);
        GameListEntry entry = EntryOf(joinGameEntries, room.RoomId, joinContainer);
        entry.Init(room, lobby);
        if (isNew) SortNewlyAddedGameEntry(entry, joinGameEntries.Values);
        // A room the player cannot enter keeps its hidden card, so CheckRatings can bring it back
        // later.
        entry.Object.SetActive(entry.IsButtonInteractable());
    }

    /// <summary>Games with the expansion stand behind all others.</summary>
    public static void SortNewlyAddedGameEntry(GameListEntry entry, IEnumerable<GameListEntry> allEntries)
    {
        // The entry must already be in allEntries, hence the - 1. With two ordinary games and one
        // with the expansion present, a new ordinary one makes the count 3 and gets index 2, just
        // before the expansion.
        if (entry.IsDVF) entry.Transform.SetAsLastSibling();
        else entry.Transform.SiblingIndex = allEntries.Count(static other => !other.IsDVF) - 1;
    }

    /// <summary>
    /// Looks for visible cards instead of counting entries, since cards of rooms closed to the
    /// player stay in the dictionary.
    /// </summary>
    void UpdateJoinText() => noGameToJoinObject.SetActive(!joinGameEntries.Values.Any(static entry => entry.Object.ActiveSelf));

    void ShowResumeTab()
    {
        Clear(resumeGameEntries);
        foreach (Data.AsynchronousGame game in gameListLogicMobile!.AsynchronousGamesInProgress)
            EntryOf(resumeGameEntries, game.GameId, resumeContainer).Init(game, lobby);
        noGameToResumeObject.SetActive(resumeGameEntries.Count == 0);
    }

    void ShowSpectateTab()
    {
        Clear(spectateGameEntries);
        foreach (Data.GameToSpectate game in gameListLogicMobile!.GamesToSpectate.Values)
            EntryOf(spectateGameEntries, game.Id, spectateContainer).Init(game, lobby);
        noGameToSpectateObject.SetActive(spectateGameEntries.Count == 0);
    }

    void OnRoomFound(Data.LobbyRoom room)
    {
        if (!joinTabToggle.IsOn) return;
        ShowRoom(room);
        UpdateJoinText();
    }

    public override void CheckRatings()
    {
        if (!joinTabToggle.IsOn || gameListLogicMobile == null) return;
        // Runs over the rooms without clearing, so cards keep their places and only their content
        // and visibility are renewed.
        foreach (Data.LobbyRoom room in gameListLogicMobile.RoomsToJoin) ShowRoom(room);
        UpdateJoinText();
    }

    void OnGameToSpectateFound(Data.GameToSpectate game)
    {
        if (!spectateTabToggle.IsOn) return;
        EntryOf(spectateGameEntries, game.Id, spectateContainer).Init(game, lobby);
        noGameToSpectateObject.SetActive(false);
    }

    void OnRoomListLoaded(bool loadMore)
    {
        // While more is to come the next part is requested; the action for a loaded list is raised
        // only after the last one.
        if (loadMore) gameListLogicMobile!.GetRoomList();
        else TryRaiseRoomListLoadedAction();
    }

    void OnGamesToSpectateLoaded(bool loadMore)
    {
        if (loadMore) gameListLogicMobile!.GetGamesToSpectate();
    }

    /// <summary>
    /// Usable only after OnCreated has made the logic.
    /// </summary>
    protected override GameListLogic Games => gameListLogicMobile!;

    protected override void LookForGamesToWatch()
    {
        if (spectateTabToggle.IsOn) gameListLogicMobile?.RenewGamesToSpectate();
    }

    void OnGamesToSpectateRenewed()
    {
        if (spectateTabToggle.IsOn) ShowSpectateTab();
    }

    void OnGamesInProgressLoaded()
    {
        if (resumeTabToggle.IsOn) ShowResumeTab();
        // The badge is renewed whichever tab is open, because it tells of waiting turns to someone
        // looking at another tab.
        int turns = gameListLogicMobile!.WaitingTurns;
        yourTurnIndicatorObject.SetActive(turns > 0);
        numberOfYourTurnsLabel.Text = $"{turns}";
    }

    public override void AddNewRoom(Data.LobbyRoom room) => gameListLogicMobile?.AddRoom(room);

    public override void RemoveRoom(string id)
    {
        // The logic forgets the room first, so a later redraw does not bring the card back.
        gameListLogicMobile?.RemoveRoom(id);
        // Only the open tab's cards are touched, and its notice is renewed only if a card really
        // went. An unknown id changes nothing on screen.
        if (joinTabToggle.IsOn && Remove(joinGameEntries, id)) UpdateJoinText();
        else if (resumeTabToggle.IsOn && Remove(resumeGameEntries, id)) noGameToResumeObject.SetActive(resumeGameEntries.Count == 0);
        else if (spectateTabToggle.IsOn && Remove(spectateGameEntries, id)) noGameToSpectateObject.SetActive(spectateGameEntries.Count == 0);
    }

    static bool Remove(Dictionary<string, GameListEntry> entries, string id)
    {
        if (!entries.Remove(id, out GameListEntry? entry)) return false;
        entry.Object.Destroy();
        return true;
    }
}
