/*
 * Shows the game lists that GameListLogic keeps and asks it for news. Requests go to the logic,
 * its events come back to the handlers here, and these make, update or remove rows in dictionaries
 * keyed by game or room id. Handlers touch the rows and texts of a tab only while that tab is on;
 * the logic keeps the data anyway, and switching tabs rebuilds the rows from it. A routine asks
 * every ten seconds for answers that are missing and, on the watching tab, for the running games.
 */
using Velmor.Multiplayer.Messages;
using static Velmor.Multiplayer.LobbyClick;

namespace Velmor.Multiplayer;

/// <summary>The lists of games: own ones over those to join, or those to watch alone.</summary>
public partial class GameListPanel : Component, IGameList
{
    const float SecondsBetweenLooks = 10;

    readonly GameListLogic gameListLogic = new();
    /// <summary>
    /// An id here must have a living row, since the show methods reuse what they find; that is why
    /// a row is destroyed and forgotten together.
    /// </summary>
    readonly Dictionary<string, GameListEntry> resumeGames = [], joinRooms = [], spectateGames = [];

    /// <summary>All open rooms are known.</summary>
    public event Action? RoomListLoaded;

    protected override void OnCreated()
    {
        gameListLogic.GameToSpectateFound += OnGameToSpectateFound;
        gameListLogic.GamesToSpectateLoaded += OnGamesToSpectateLoaded;
        gameListLogic.GamesToSpectateRenewed += OnGamesToSpectateRenewed;
        gameListLogic.GamesInProgressLoaded += OnGamesInProgressLoaded;
        gameListLogic.RoomFound += OnRoomFound;
        // New and known rooms share a handler, because ShowRoom makes a row or updates the one it
        // finds.
        gameListLogic.RoomRefreshed += OnRoomFound;
        gameListLogic.RoomListLoaded += OnRoomListLoaded;
    }

    /// <summary>
    /// Answers may still arrive after the panel is gone; without this they would reach its
    /// destroyed widgets.
    /// </summary>
    protected override void OnDestroyed()
    {
        gameListLogic.GameToSpectateFound -= OnGameToSpectateFound;
        gameListLogic.GamesToSpectateLoaded -= OnGamesToSpectateLoaded;
        gameListLogic.GamesToSpectateRenewed -= OnGamesToSpectateRenewed;
        gameListLogic.GamesInProgressLoaded -= OnGamesInProgressLoaded;
        gameListLogic.RoomFound -= OnRoomFound;
        gameListLogic.RoomRefreshed -= OnRoomFound;
        gameListLogic.RoomListLoaded -= OnRoomListLoaded;
    }

    protected override void OnEnabled() => StartRoutine(LookAgain());
    protected override void OnDisabled() => StopRoutines();

    /// <summary>The server tells of rooms, but not of games that begin or end.</summary>
    IEnumerator LookAgain()
    {
        while (true)
        {
            // The wait comes first, so enabling the panel sends no request at once and Make has
            // time to set the fields.
            yield return Wait.RealSeconds(SecondsBetweenLooks);
            // Goes back to the wait while the lobby is not loaded or a game has started; the
            // routine itself ends in OnDisabled.
            if (!LobbyLogic.Instance.LobbyLoaded() || LobbyLogic.Instance.GameStarted) continue;
            AskForMissing();
            LookForGamesToWatch();
        }
    }

    public void AskForMissing() => Games.AskForMissing();

    /// <summary>
    /// AskForMissing goes through this, so a derived panel can have another logic asked; the other
    /// methods here use gameListLogic directly.
    /// </summary>
    protected virtual GameListLogic Games => gameListLogic;

    protected virtual void LookForGamesToWatch()
    {
        // Spares the request while nobody looks at the games to watch.
        if (spectateToggle.IsOn) gameListLogic.RenewGamesToSpectate();
    }

    public virtual void Activate()
    {
        Object.SetActive(true);
        refreshListButton.Interactable = true;
    }

    public virtual void Deactivate() => Object.SetActive(false);

    public void RefreshButtonClicked()
    {
        Play(SoundEnum.GuiUpperBeltClick);
        RefreshRoomsLists();
        // Stays off until EnableRefreshing finds the rooms and own games loaded, or Activate
        // switches it on.
        refreshListButton.Interactable = false;
    }

    public virtual void RefreshRoomsLists()
    {
        // Must come before RefreshRoomList, which adds the player's own room at once: that event
        // already makes a row and stops the loading text of the open games, and a later clearing
        // would undo it.
        ClearEntries();
        yourTurnIndicator.SetActive(false);
        HideNothingThere();
        if (resumeJoinToggle.IsOn)
        {
            resumeTextAnimation.StartAnimating();
            joinTextAnimation.StartAnimating();
        }
        else spectateTextAnimation.StartAnimating();
        gameListLogic.RefreshRoomList();
    }

    /// <summary>The others stay as they are.</summary>
    public virtual void RefreshOwnGames() => gameListLogic.GetGamesInProgress(PlayerInfo.me.PlayerStats.Id);

    void ClearEntries()
    {
        Clear(resumeGames);
        Clear(joinRooms);
        Clear(spectateGames);
    }

    static void Clear(Dictionary<string, GameListEntry> entries)
    {
        foreach (GameListEntry entry in entries.Values) entry.Object.Destroy();
        entries.Clear();
    }

    void HideNothingThere()
    {
        foreach (Label text in (ReadOnlySpan<Label>)[noGamesToResumeText, noGamesToJoinText, noGamesToSpectate]) text.Object.SetActive(false);
    }

    /// <summary>
    /// Stops the texts of both tabs, since the one being left may still be waiting for its answer.
    /// </summary>
    void StopAnimating()
    {
        resumeTextAnimation.StopAnimating();
        joinTextAnimation.StopAnimating();
        spectateTextAnimation.StopAnimating();
    }

    /// <summary>Shows the rows, or that there are none.</summary>
    static void ShowList(SceneObject content, Label nothingThere, bool hasRows)
    {
        content.SetActive(hasRows);
        nothingThere.Object.SetActive(!hasRows);
    }

    public virtual void SwitchToResumeJoinRooms()
    {
        Open(resumeAndJoin: true);
        // This and the following lines draw from what the logic already holds; no request is sent.
        ShowGamesInProgress();
        foreach (Data.LobbyRoom room in gameListLogic.RoomsToJoin) ShowRoom(room);
        ShowList(joinGamesContent, noGamesToJoinText, AnyRoomToJoin);
    }

    public virtual void SwitchToSpectateRooms()
    {
        Open(resumeAndJoin: false);
        foreach (Data.GameToSpectate game in gameListLogic.GamesToSpectate.Values) ShowGameToSpectate(game);
        ShowList(spectateGamesContent, noGamesToSpectate, spectateGames.Count > 0);
        // Shows the known games first and then asks for the current ones, which
        // OnGamesToSpectateRenewed merges into the rows.
        LookForGamesToWatch();
    }

    void Open(bool resumeAndJoin)
    {
        ClearEntries();
        StopAnimating();
        HideNothingThere();
        foreach (SceneObject part in (ReadOnlySpan<SceneObject>)[resumeText, joinText, resumeGamesContent, joinGamesContent]) part.SetActive(resumeAndJoin);
        spectateGamesContent.SetActive(!resumeAndJoin);
    }

    /// <summary>
    /// Counts rows that are switched on, as rooms one cannot join keep a hidden row: three full
    /// rooms give false. It asks for the row's own state, which holds even while ShowList has the
    /// whole column switched off; otherwise the column could not come back.
    /// </summary>
    bool AnyRoomToJoin => joinRooms.Values.Any(static entry => entry.Object.ActiveSelf);

    void ShowGamesInProgress()
    {
        // Rebuilt as a whole, so the rows follow the order of the logic, with games waiting for
        // the player first.
        Clear(resumeGames);
        foreach (Data.AsynchronousGame game in gameListLogic.AsynchronousGamesInProgress)
            (resumeGames[game.GameId] = GameListEntry.Make(resumeGamesContent, game.GameId)).Init(game, lobby);
        ShowList(resumeGamesContent, noGamesToResumeText, resumeGames.Count > 0);
    }

    void ShowRoom(Data.LobbyRoom room)
    {
        // A room that is already listed keeps its row and is filled again. Hidden rows stay too,
        // so a room that goes from 5/5 to 4/5 players can reappear.
        if (!joinRooms.TryGetValue(room.RoomId, out GameListEntry? entry)) joinRooms[room.RoomId] = entry = GameListEntry.Make(joinGamesContent, room.RoomId);
        entry.Init(room, lobby);
        // Rooms that one cannot join would only be in the way.
        entry.Object.SetActive(entry.IsButtonInteractable());
    }

    void ShowGameToSpectate(Data.GameToSpectate game)
    {
        if (!spectateGames.TryGetValue(game.Id, out GameListEntry? entry)) spectateGames[game.Id] = entry = GameListEntry.Make(spectateGamesContent, game.Id);
        entry.Init(game, lobby);
    }

    void OnRoomFound(Data.LobbyRoom room)
    {
        // Nothing is lost by leaving here: the logic has stored the room, and
        // SwitchToResumeJoinRooms shows it later.
        if (!resumeJoinToggle.IsOn) return;
        joinTextAnimation.StopAnimating();
        ShowRoom(room);
        ShowList(joinGamesContent, noGamesToJoinText, AnyRoomToJoin);
    }

    /// <summary>The own rating has arrived, maybe behind the rooms: it says which of them one can join.</summary>
    public virtual void CheckRatings()
    {
        if (!resumeJoinToggle.IsOn) return;
        // A new Init weighs the rating again: a room for 1000 to 1200 hidden at 900 appears once
        // the rating is 1100.
        foreach (Data.LobbyRoom room in gameListLogic.RoomsToJoin) ShowRoom(room);
        // While pages are still coming, an empty list does not yet mean that there are no rooms.
        if (gameListLogic.roomListLoaded) ShowList(joinGamesContent, noGamesToJoinText, AnyRoomToJoin);
    }

    void OnRoomListLoaded(bool loadMore)
    {
        // The logic reports more as long as a page brought at least three new rooms. Pages with 5,
        // 3 and 1 new ones lead to two further requests, and the steps below run once, after the
        // last.
        if (loadMore)
        {
            gameListLogic.GetRoomList();
            return;
        }
        if (resumeJoinToggle.IsOn)
        {
            joinTextAnimation.StopAnimating();
            ShowList(joinGamesContent, noGamesToJoinText, AnyRoomToJoin);
        }
        // Outside the tab check, because listeners and the refresh button need to know on either
        // tab.
        TryRaiseRoomListLoadedAction();
        EnableRefreshing();
    }

    public void TryRaiseRoomListLoadedAction() => RoomListLoaded?.Invoke();

    void EnableRefreshing()
    {
        // The rooms and the own games must both have arrived, in whichever order; the games to
        // watch are not waited for.
        if (gameListLogic.RoomsListsRefreshed()) refreshListButton.Interactable = true;
    }

    void OnGameToSpectateFound(Data.GameToSpectate game)
    {
        if (!spectateToggle.IsOn) return;
        ShowGameToSpectate(game);
        // A row has just been made, so the list cannot be empty; the loading text goes on until
        // the last page.
        ShowList(spectateGamesContent, noGamesToSpectate, true);
    }

    void OnGamesToSpectateLoaded(bool loadMore)
    {
        if (loadMore)
        {
            gameListLogic.GetGamesToSpectate();
            return;
        }
        if (spectateToggle.IsOn)
        {
            spectateTextAnimation.StopAnimating();
            // Reached after the last page, so a count of zero now really means that there is
            // nothing to watch.
            ShowList(spectateGamesContent, noGamesToSpectate, gameListLogic.GamesToSpectate.Count > 0);
        }
        EnableRefreshing();
    }

    void OnGamesToSpectateRenewed()
    {
        if (!spectateToggle.IsOn) return;
        spectateTextAnimation.StopAnimating();   // the answer that it waits for may have got lost
        // The ids are copied first, because Remove changes the dictionary being walked. With rows
        // A, B, C and running games B, C, D, A goes here, and the next line updates B and C and
        // makes D.
        foreach (string ended in spectateGames.Keys.Except(gameListLogic.GamesToSpectate.Keys).ToArray()) Remove(spectateGames, ended);
        foreach (Data.GameToSpectate game in gameListLogic.GamesToSpectate.Values) ShowGameToSpectate(game);
        ShowList(spectateGamesContent, noGamesToSpectate, spectateGames.Count > 0);
    }

    void OnGamesInProgressLoaded()
    {
        if (resumeJoinToggle.IsOn)
        {
            resumeTextAnimation.StopAnimating();
            ShowGamesInProgress();
        }
        // The badge sits on the tab itself, so it is kept up to date even while the other tab is
        // open.
        int turns = gameListLogic.WaitingTurns;
        yourTurnIndicator.SetActive(turns > 0);
        numberOfYourTurns.Text = $"{turns}";
        EnableRefreshing();
    }

    /// <summary>
    /// The row comes through the logic's event; a private room, or one choosing mats, is dropped
    /// there unless it is the player's own.
    /// </summary>
    public virtual void AddNewRoom(Data.LobbyRoom room) => gameListLogic.AddRoom(room);

    public virtual void RemoveRoom(string id)
    {
        gameListLogic.RemoveRoom(id);
        // Stops at the first dictionary that has the id. If none has it, for instance because the
        // other tab is open, only the logic forgets the game.
        if (Remove(joinRooms, id)) ShowIfNothingLeft(resumeJoinToggle, joinGamesContent, noGamesToJoinText, AnyRoomToJoin);
        else if (Remove(resumeGames, id)) ShowIfNothingLeft(resumeJoinToggle, resumeGamesContent, noGamesToResumeText, resumeGames.Count > 0);
        else if (Remove(spectateGames, id)) ShowIfNothingLeft(spectateToggle, spectateGamesContent, noGamesToSpectate, spectateGames.Count > 0);
    }

    /// <summary>
    /// Tells whether there was a row, which lets RemoveRoom try one dictionary after the other.
    /// </summary>
    static bool Remove(Dictionary<string, GameListEntry> entries, string id)
    {
        if (!entries.Remove(id, out GameListEntry? entry)) return false;
        entry.Object.Destroy();
        return true;
    }

    static void ShowIfNothingLeft(Toggle tab, SceneObject content, Label nothingThere, bool hasRows)
    {
        // Remaining rows need no change, and the text of a closed tab must stay hidden.
        if (tab.IsOn && !hasRows) ShowList(content, nothingThere, false);
    }
}
