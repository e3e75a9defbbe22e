/*
 * Keeps the state of an online room before its start and brings the seats into line with it. Init
 * takes over a game, resets the seats, fills them from the player and bot lists and names the
 * host. Afterwards AddPlayer, AddBot, RemovePlayer, RemoveBot, SetReadyPlayer and PromoteNewAdmin
 * change the game's data and the seats together. SetGameRoomState switches between filling seats
 * and choosing factions, deriving a seat's panel from its data. Leave drops the game, after which
 * late news finds no game or seat to change; the seat objects are kept for the next room.
 */
using Velmor.Analytics;
using Velmor.Multiplayer.Messages;
using static Velmor.Multiplayer.GameRoomSlotState;
using Bot = Velmor.Multiplayer.Data.Bot;
using LobbyGame = Velmor.Multiplayer.Data.LobbyGame;

namespace Velmor.Multiplayer;

/// <summary>An online game before its start, as phones show it.</summary>
public sealed partial class GameRoomMobile : Component, IPhoneRoom
{
    public enum GameRoomStateType { ADD_PLAYER, SELECT_FACTIONS_AND_MAT }

    /// <summary>
    /// People only; bots do not keep a choice going.
    /// </summary>
    const int FewestPeople = 2;

    Lobby lobby = null!;
    /// <summary>
    /// The index is the slot number. Seats beyond the size of the current room stay in the list,
    /// hidden, for a later and larger one.
    /// </summary>
    readonly List<GameRoomSlot> gameRoomSlots = [];
    /// <summary>
    /// Null outside a room. Methods that take news test it or look for a shown seat, and do not
    /// expect a game to be there.
    /// </summary>
    LobbyGame? lobbyGame;

    public event Action? PlayerKicked;

    public bool IsMinimized { get; private set; }
    public GameRoomStateType CurrentGameRoomStateType { get; private set; }

    static PlayerInfo Me => PlayerInfo.me;
    static bool IsMyId(Guid id) => id == Me.PlayerStats.Id;

    /// <summary>
    /// The order matters. AddPlayer and AddBot do nothing without lobbyGame and shown seats, and
    /// PromoteNewAdmin comes last because it settles Me.IsAdmin and then paints signs, kick buttons
    /// and the invitation on the filled seats.
    /// </summary>
    public void Init(LobbyGame room)
    {
        lobbyGame = room;
        ownReady = new();
        seatsGroup.Interactable = true;
        matChoiceTimer.Deactivate();
        matAndFactionChoose = null;
        guide.Hide();
        inviteBuddiesPanel.Hide();   // a letter may have led here from another room
        SetGameRoomSlots(Math.Min(room.MaxPlayers, Data.GameTotals.MostPlayers));   // the number comes from a server
        SetGameRoomState(GameRoomStateType.ADD_PLAYER);
        if (room.PlayersList.FindIndex(static player => IsMyId(player.PlayerStats.Id)) is >= 0 and var own)
        {
            PlayerInfo seat = room.PlayersList[own];
            (Me.Slot, Me.IsReady, Me.PlayerStats.ELO) = (seat.Slot, seat.IsReady, seat.PlayerStats.ELO);   // a match may have ended without him
            // The entry becomes the Me object itself, so a change to one is a change to the other.
            room.PlayersList[own] = Me;
        }
        // With onInit both leave alone the lists being walked here, the count, and the notes about
        // people who were there already.
        foreach (PlayerInfo player in room.PlayersList) AddPlayer(player, true);
        foreach (Bot bot in room.BotsList) AddBot(bot, true);
        gameRoomMessageLog.ClearAll();
        talk.Begin();
        ShowProperties();
        UnlockButtons();
        PromoteNewAdmin(room.AdminId);
    }

    /// <summary>
    /// Sets up the seats for a room of the given size; 0, as Leave passes, hides them all. After a
    /// room of five, one of three shows seats 0 to 2 and keeps the other two hidden.
    /// </summary>
    void SetGameRoomSlots(int amount)
    {
        foreach (GameRoomSlot seat in gameRoomSlots)
        {
            // Reset also drops the seat's listeners, before Follow is called for it again.
            seat.Reset();
            seat.Object.SetActive(false);
        }
        for (int i = 0; i < Math.Min(amount, Data.GameTotals.MostPlayers); i++)
        {
            if (i == gameRoomSlots.Count) gameRoomSlots.Add(MakeSlot());
            PlaceSlot(gameRoomSlots[i], i);
            gameRoomSlots[i].Object.SetActive(true);
            Follow(gameRoomSlots[i]);
        }
    }

    /// <summary>
    /// Evaluated afresh on each use, so it reflects the seats shown at that moment.
    /// </summary>
    IEnumerable<GameRoomSlot> Seats => gameRoomSlots.Where(static seat => seat.Object.ActiveSelf);
    /// <summary>
    /// Null for a number out of range and for a hidden seat, so callers can pass -1 or a number
    /// from the server and test the result.
    /// </summary>
    GameRoomSlot? SlotAt(int number) => number >= 0 && number < gameRoomSlots.Count && gameRoomSlots[number].Object.ActiveSelf ? gameRoomSlots[number] : null;
    GameRoomSlot? SlotOf(Guid id) => Seats.FirstOrDefault(seat => seat.PlayerData?.PlayerStats.Id == id);

    public void SetGameRoomState(GameRoomStateType state)
    {
        (CurrentGameRoomStateType, factionsAndMatsSelected) = (state, false);
        bool choosing = state == GameRoomStateType.SELECT_FACTIONS_AND_MAT;
        foreach (GameRoomSlot seat in Seats)
        {
            if (!choosing) seat.ChoicePanel.Reset();
            // The holder is read from the data, not from the panel now shown, so the same code
            // leads into the choice and back. A free seat turns EMPTY either way; the invitation
            // returns only when no choice runs.
            GameRoomSlotStateType holder = seat.PlayerData != null ? GameRoomSlotStateType.PLAYER
                : seat.BotData != null ? GameRoomSlotStateType.BOT
                : GameRoomSlotStateType.EMPTY;
            seat.SetCurrentSlotState(choosing && holder != GameRoomSlotStateType.EMPTY ? GameRoomSlotStateType.SELECTING : holder);
        }
        if (!choosing) SetInvitationStateOnFirstEmptySlot();
        propertiesPlate.SetActive(!choosing);
        selectFactionAndMatPanel.Object.SetActive(choosing);
        RefreshButtons();
    }

    public void ShowSelection() => SetGameRoomState(GameRoomStateType.SELECT_FACTIONS_AND_MAT);

    /// <summary>Only the host has one. The last free seat is kept for a second person.</summary>
    void SetInvitationStateOnFirstEmptySlot()
    {
        GameRoomSlot[] free =
            [.. Seats.Where(static seat => seat.CurrentGameRoomSlotStateType is GameRoomSlotStateType.EMPTY or GameRoomSlotStateType.INVITATION)];
        // Emptied first, so the invitation moves when an earlier seat falls free, and vanishes for
        // whoever is no longer the host.
        foreach (GameRoomSlot seat in free) seat.SetCurrentSlotState(GameRoomSlotStateType.EMPTY);
        if (!Me.IsAdmin || free is not [var first, ..]) return;
        first.SetCurrentSlotState(GameRoomSlotStateType.INVITATION);
        // With only the host and bots seated and one seat free, both numbers are 1 and no bot may
        // be added. Once a second person sits there, the last seat may go to a bot.
        first.InvitationPanel.SetInteractableAddBotButton(free.Length > 1 || PeopleSeated != 1);
    }

    /// <summary>
    /// Counts PLAYER panels, so it is 0 while people are choosing; RemovePlayer, which runs then
    /// too, counts PlayerData instead.
    /// </summary>
    int PeopleSeated => Seats.Count(static seat => seat.CurrentGameRoomSlotStateType == GameRoomSlotStateType.PLAYER);
    /// <summary>
    /// Bots and free seats hold nobody up, and with no PLAYER panel shown the answer is true.
    /// </summary>
    bool AllPlayersReady => Seats.All(static seat => seat.CurrentGameRoomSlotStateType != GameRoomSlotStateType.PLAYER || seat.IsReady);

    /// <summary>
    /// For the own id the seat gets the Me object instead of the one passed in, which IsMine
    /// depends on. A slot without a shown seat is ignored.
    /// </summary>
    public void AddPlayer(PlayerInfo player, bool onInit)
    {
        if (lobbyGame == null || SlotAt(player.Slot) is not { } seat) return;
        bool isMine = IsMyId(player.PlayerStats.Id);
        if (isMine) Me.Slot = player.Slot;
        // The setters do not clear each other, and SetGameRoomState would take a seat with both
        // for the player's.
        seat.BotData = null;
        seat.PlayerData = isMine ? Me : player;
        seat.SetCurrentSlotState(GameRoomSlotStateType.PLAYER);
        if (!onInit)
        {
            // News of somebody already listed must not raise the count again.
            if (!lobbyGame.PlayersList.Exists(other => other.PlayerStats.Id == player.PlayerStats.Id))
            {
                lobbyGame.PlayersList.Add(player);
                ChangeCount(1);
            }
            Note("Lobby/SLPlayerJoinedGame", player.PlayerStats.Name);
            SetInvitationStateOnFirstEmptySlot();
        }
        Refresh();
    }

    public void AddBot(Bot bot, bool onInit)
    {
        if (lobbyGame == null || SlotAt(bot.Slot) is not { } seat) return;
        bot.Name = PlayerNames.Bot(bot.Slot, bot.Difficulty);   // whoever added it may speak another language
        if (!onInit)
        {
            // A bot in a seat that has one already is the same with another level.
            bool isNew = lobbyGame.BotsList.RemoveAll(other => other.Slot == bot.Slot) == 0;
            lobbyGame.BotsList.Add(bot);
            if (isNew)
            {
                ChangeCount(1);
                Note("Lobby/SLAdminAddedBot", bot.Name);
            }
        }
        seat.PlayerData = null;
        seat.BotData = bot;
        seat.SetCurrentSlotState(GameRoomSlotStateType.BOT);
        seat.AllowBotChanges(Me.IsAdmin);
    }

    /// <summary>
    /// Does nothing for a seat whose bot has gone already. The pattern keeps hold of the bot before
    /// BotData is cleared, as Forget needs its slot and name.
    /// </summary>
    public void RemoveBot(int slot)
    {
        if (SlotAt(slot) is not { BotData: { } bot } seat) return;
        seat.SetCurrentSlotState(GameRoomSlotStateType.EMPTY);
        seat.BotData = null;
        Forget(bot);
    }

    /// <summary>The answer to the own wish and the news about it count once.</summary>
    void Forget(Bot bot)
    {
        // Without a game the result is null, which is not above 0 either, so this covers that case
        // too.
        if (lobbyGame?.BotsList.RemoveAll(other => other.Slot == bot.Slot) is not > 0) return;
        ChangeCount(-1);
        Note("Lobby/SLAdminRemovedBot", bot.Name);
    }

    /// <summary>
    /// Players counts people and bots together. Call it only after a list has really changed, or
    /// the number drifts away from the lists.
    /// </summary>
    void ChangeCount(int change)
    {
        lobbyGame!.Players += change;
        ShowProperties();
    }

    /// <summary>
    /// News about others is shown at once. For the own id, and only then, ownReady is asked whether
    /// this is the last news; otherwise it is dropped.
    /// </summary>
    public void SetReadyPlayer(Guid id, bool isReady)
    {
        if (!IsMyId(id) || ownReady.IsLastNews()) ShowReady(id, isReady);
    }

    void ShowReady(Guid id, bool isReady)
    {
        if (SlotOf(id) is { PlayerData: { } player } seat)
        {
            // Taken before the value is overwritten, so that repeated news writes no second note.
            bool isNews = player.IsReady != isReady;
            player.IsReady = isReady;
            if (seat.CurrentGameRoomSlotStateType == GameRoomSlotStateType.PLAYER)
            {
                seat.PlayerPanel.ShowSigns(isReady, player.IsAdmin);
                if (isReady && isNews) Note("Lobby/SLPlayerIsReady", player.PlayerStats.Name);
            }
        }
        Refresh();
    }

    /// <summary>
    /// The new host becomes ready, while the |= leaves everybody else's readiness alone, also that
    /// of the former host.
    /// </summary>
    public void PromoteNewAdmin(Guid id)
    {
        if (lobbyGame == null) return;
        lobbyGame.AdminId = id;
        foreach (PlayerInfo player in lobbyGame.PlayersList)
        {
            player.IsAdmin = player.PlayerStats.Id == id;
            player.IsReady |= player.IsAdmin;
        }
        // Set apart from the loop, because the list need not hold the Me object.
        Me.IsAdmin = IsMyId(id);
        // During the choice the seats show other panels; StopChoosing calls this again once it is
        // over.
        if (CurrentGameRoomStateType == GameRoomStateType.ADD_PLAYER)
        {
            foreach (GameRoomSlot seat in Seats)
            {
                if (seat.PlayerData is { } player)
                {
                    seat.PlayerPanel.ShowSigns(player.IsReady, player.IsAdmin);
                    seat.PlayerPanel.SetActiveKickPlayerButton(Me.IsAdmin && !seat.IsMine);
                    seat.PlayerPanel.SetInteractableKickPlayerButton(Me.IsAdmin);
                }
                if (seat.BotData != null) seat.AllowBotChanges(Me.IsAdmin);
            }
            SetInvitationStateOnFirstEmptySlot();
        }
        Refresh();
    }

    public void RemovePlayer(Guid id)
    {
        // An id no longer listed ends it here, so news that comes twice is counted once.
        if (lobbyGame?.PlayersList.Find(player => player.PlayerStats.Id == id) is not { } leaver) return;
        lobbyGame.PlayersList.Remove(leaver);
        ChangeCount(-1);
        // Found before PlayerData is cleared, since SlotOf searches by it.
        GameRoomSlot? seat = SlotOf(id);
        bool wasChoosing = seat != null && matAndFactionChoose != null && gameRoomSlots.IndexOf(seat) == matAndFactionChoose.GetCurrentSlot();
        if (seat != null)
        {
            Note("Lobby/SLPlayerLeftGame", leaver.PlayerStats.Name);
            // What the leaver had chosen goes back to the choice. It has to be read before
            // ChoicePanel.Reset below.
            if (seat.ChoicePanel.IsSelected) matAndFactionChoose?.AddLeaversMats(seat.ChoicePanel.SelectedFactionID, seat.ChoicePanel.SelectedMatID);
            seat.PlayerData = null;
            seat.ChoicePanel.Reset();
            seat.SetCurrentSlotState(GameRoomSlotStateType.EMPTY);
        }
        if (IsMyId(id))
        {
            (Me.CurrentLobbyRoom, Me.RoomId) = (null, "");
            // Clears the room before the event, so listeners find it left already. The rest is
            // skipped, as it needs lobbyGame.
            Leave();
            PlayerKicked?.Invoke();
            return;
        }
        if (CurrentGameRoomStateType == GameRoomStateType.ADD_PLAYER)
        {
            // The host hears of his bot here before he hears who came and went.
            if (lobbyGame.BotsList.Find(bot => bot.Slot == seat?.SlotID) is { } bot) AddBot(bot, onInit: true);
            SetInvitationStateOnFirstEmptySlot();
        }
        else if (Seats.Count(static other => other.PlayerData != null) < FewestPeople) StopChoosing();
        else if (wasChoosing)
        {
            // The leaver's seat is EMPTY now, so MoveToNextPlayer goes past it. If somebody else
            // left, the running turn goes on.
            matChoiceTimer.Deactivate();
            MoveToNextPlayer();
        }
        Refresh();
    }

    // ---- shown and hidden ------------------------------------------------------------------------------------------

    public void Show()
    {
        LobbyClick.Report(Screens.game_room);
        // A minimized room keeps its state, so a running choice survives. IsMinimized has to be
        // read before it is cleared below.
        if (!IsMinimized) SetGameRoomState(GameRoomStateType.ADD_PLAYER);
        IsMinimized = false;
        Object.SetActive(true);
        Refresh();
    }

    /// <summary>
    /// Unlike Show, it leaves the state as it is in any case and refreshes nothing.
    /// </summary>
    public void Restore()
    {
        LobbyClick.Report(Screens.game_room);
        IsMinimized = false;
        Object.SetActive(true);
    }

    public void Hide()
    {
        IsMinimized = false;
        Object.SetActive(false);
    }

    /// <summary>The way back to the lists; the seat stays.</summary>
    public void Minimize()
    {
        if (IsMinimized) return;
        lobby.MinimizeGameRoom();
        // Hide clears this flag, so it is set only after the lobby has done its part.
        IsMinimized = true;
    }

    public void LeaveRoom()
    {
        PlayClick();
        LobbyClick.Note(ScreenPreviousNavActions.click_x_button);
        LobbyClick.Report(Screens.lobby);
        // Only asks the lobby; the room's own data is cleared in Leave.
        lobby.LeaveRoom();
    }

    /// <summary>
    /// Lets go of the game but not of the seat objects. Answers to seat requests still on their way
    /// find the seats unlocked by Reset and are dropped.
    /// </summary>
    public void Leave()
    {
        seatsGroup.Interactable = true;
        Hide();
        lobbyGame = null;
        SetGameRoomSlots(0);
        matChoiceTimer.Deactivate();
        matAndFactionChoose = null;
        UnlockButtons();
    }

    static void PlayClick() => LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
}
