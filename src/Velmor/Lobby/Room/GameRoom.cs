/*
 * Keeps the room's data, its seats and the rights of the host in step with the news from the
 * server. Init has to come first: it builds the seats, fills them and names the host. News of
 * people and bots changes roomData and the seat together, and then the buttons and the hint are
 * worked out again. Without a room roomData is null, and such news is passed over. Leave ends the
 * room, while Hide and Restore only take it out of sight and bring it back.
 */
using Velmor.Multiplayer.Messages;
using Bot = Velmor.Multiplayer.Data.Bot;
using LobbyGame = Velmor.Multiplayer.Data.LobbyGame;

namespace Velmor.Multiplayer;

/// <summary>
/// An online game before its start: who has a seat, what holds for it, and the choice of factions. What people share
/// changes here only when the server tells so.
/// </summary>
public sealed partial class GameRoom : Component, IGameRoom, ILobbyRoom
{
    /// <summary>
    /// People only, the host among them. Bots do not count.
    /// </summary>
    const int FewestPeople = 2;

    Lobby lobby = null!;
    LobbyGame? roomData;
    /// <summary>In the order of the seats.</summary>
    readonly List<PlayerSlot> slots = [];

    /// <summary>The signed-in player was removed.</summary>
    public event Action? PlayerKicked;

    static PlayerInfo Me => PlayerInfo.me;

    public void Init(LobbyGame room)
    {
        roomData = room;
        // What is left of an earlier room is cleared first, because AddBot and PromoteNewAdmin
        // below ask for ChoosingMats.
        ChoosingMats = false;
        ownReady = new();
        seatsGroup.Interactable = true;
        matAndFactionChoose = null;
        NumberOfPlayersChoosing = 0;
        HideGuide();
        MakeSlots(room.MaxPlayers);
        ShowOwnReady(false);
        Object.SetActive(true);
        ShowTable();
        chatLocal.ClearChat();
        gamePropertiesPanel.Init(room);
        // The server's entry for oneself gives its values to Me and is then replaced by it.
        // PromoteNewAdmin sets IsAdmin on the entries of the list only, so without this Me would
        // not learn that he is the host.
        if (room.PlayersList.FindIndex(IsMe) is >= 0 and var own)
        {
            PlayerInfo seat = room.PlayersList[own];
            (Me.Slot, Me.IsReady, Me.PlayerStats.ELO) = (seat.Slot, seat.IsReady, seat.PlayerStats.ELO);   // a match may have ended without him
            room.PlayersList[own] = Me;
        }
        foreach (PlayerInfo player in room.PlayersList) AddPlayer(player, true);
        foreach (Bot bot in room.BotsList) AddBot(bot, true);
        // Comes last, because it marks the host's seat and offers bots, for which everybody has to
        // be seated.
        PromoteNewAdmin(room.AdminId);
    }

    static bool IsMe(PlayerInfo player) => IsMyId(player.PlayerStats.Id);
    static bool IsMyId(Guid id) => id == Me.PlayerStats.Id;

    PlayerSlot? SlotOf(Guid id) => slots.Find(seat => seat.HoldsPerson && seat.GetPlayerId() == id);
    /// <summary>
    /// Numbers come from the server, and the turn runs past the last seat at the end. Both give
    /// null here instead of an exception.
    /// </summary>
    PlayerSlot? SlotAt(int number) => number >= 0 && number < slots.Count ? slots[number] : null;

    public void AddPlayer(PlayerInfo player, bool onInit)
    {
        if (roomData == null || SlotAt(player.Slot) is not { } seat) return;
        seat.SetPlayer(player);
        // During Init the player comes from the list itself, so neither list nor count may change.
        if (onInit) return;
        // Told twice, somebody still has one seat only.
        if (!roomData.PlayersList.Exists(other => other.PlayerStats.Id == player.PlayerStats.Id))
        {
            roomData.PlayersList.Add(player);
            ChangeCount(1);
        }
        if (Me.IsAdmin)
        {
            seat.SetRemovePlayerButtonState(true);
            EnableAddBotPanel();
            AdjustStartButton();
        }
        UpdateHint();
    }

    public void AddBot(Bot bot, bool onInit)
    {
        if (roomData == null || SlotAt(bot.Slot) is not { } seat) return;
        if (!onInit)
        {
            // A bot in a seat that has one already is the same with another level.
            if (roomData.BotsList.RemoveAll(other => other.Slot == bot.Slot) == 0) ChangeCount(1);
            roomData.BotsList.Add(bot);
        }
        // The list above is brought up to date in any case. Only the seat is left alone when it
        // shows this bot already.
        if (seat.BotData == bot) return;
        seat.SetBot(bot);
        seat.SetRemovePlayerButtonState(Me.IsAdmin && !ChoosingMats);
    }

    public void RemoveBot(int slot)
    {
        // If a person has the seat by now he keeps it, and only the bot's entry goes.
        if (SlotAt(slot) is { TakenByBot: true } seat) seat.SetEmpty();
        Forget(slot);
    }

    /// <summary>Who is told twice counts once.</summary>
    void Forget(int slot)
    {
        if (roomData?.BotsList.RemoveAll(bot => bot.Slot == slot) > 0) ChangeCount(-1);
    }

    /// <summary>
    /// The callers have made sure that there is a room. The count moves by steps, so each of them
    /// first checks that its news is not a repetition.
    /// </summary>
    void ChangeCount(int change)
    {
        roomData!.Players += change;
        gamePropertiesPanel.Init(roomData);
    }

    public void RemovePlayer(Guid id)
    {
        if (roomData == null) return;
        if (IsMyId(id))
        {
            (Me.CurrentLobbyRoom, Me.RoomId) = (null, "");
            // Comes before the event, so that its listeners find the room already cleared.
            Leave();
            PlayerKicked?.Invoke();
            return;
        }
        // The list is shortened before FreeSeat, which asks how many people stay. Who is not in it
        // has been dealt with before.
        if (roomData.PlayersList.RemoveAll(player => player.PlayerStats.Id == id) == 0) return;
        ChangeCount(-1);
        if (SlotOf(id) is { } seat) FreeSeat(seat);
        // Comes after FreeSeat, which still needs the running choice to give back what the leaver
        // had. Of three people one may go and the choice goes on; of two, it ends.
        if (HumanPlayersCount() < FewestPeople) StopChoosing();
        else if (!ManyTakePart) slots.ForEach(static other => other.UpdateSpecialAbilityAvailability());
        if (Me.IsAdmin && !ChoosingMats)
        {
            Me.IsReady = true;
            EnableAddBotPanel();
        }
        AdjustStartButton();
        UpdateHint();
    }

    public void PromoteNewAdmin(Guid adminId)
    {
        if (roomData == null) return;
        roomData.AdminId = adminId;
        foreach (PlayerInfo player in roomData.PlayersList)
        {
            player.IsAdmin = player.PlayerStats.Id == adminId;
            // This only adds: the new host becomes ready, and nobody loses it, not even the host
            // before him.
            player.IsReady |= player.IsAdmin;
        }
        if (!ChoosingMats)
        {
            ShowOwnReady(Me is { IsReady: true, IsAdmin: false });
            foreach (PlayerSlot seat in slots)
            {
                if (seat.HoldsPerson) seat.SetAdmin(seat.GetPlayerId() == adminId);
                seat.SetRemovePlayerButtonState(Me.IsAdmin && !seat.IsMine);
            }
            EnableAddBotPanel();
        }
        // The bot whose turn it is waits for whoever looks after the bots.
        else if (Me.IsAdmin && SlotAt(matAndFactionChoose!.GetCurrentSlot()) is { TakenByBot: true }) ChooseForBot();
        AdjustStartButton();
        UpdateHint();
    }

    public void ChangeReadyState(Guid id, bool isReady)
    {
        // Only news about oneself has to pass ownReady as well, since one's own click is shown
        // before the server tells of it. The other two conditions hold for everybody.
        if (IsMyId(id) && !ownReady.IsLastNews() || ChoosingMats || SlotOf(id) is not { } seat) return;
        seat.SetReady(isReady);
        if (seat.IsMine) ShowOwnReady(isReady);
        AdjustStartButton();
        UpdateHint();
    }

    /// <summary>Whether everybody who is no bot is ready.</summary>
    public bool AllPlayersReady() => slots.TrueForAll(static seat => !seat.HoldsPerson || seat.PlayerData!.IsReady);

    public int HumanPlayersCount() => roomData?.PlayersList.Count ?? 0;

    /// <summary>
    /// A lone host, or a room without people, also passes as all ready, so the people have to be
    /// counted too.
    /// </summary>
    bool CanStart => AllPlayersReady() && HumanPlayersCount() >= FewestPeople;

    /// <summary>The last free seat is kept for a second person.</summary>
    public bool OnlyReservedSlotLeft() => HumanPlayersCount() == 1 && slots.Count(static seat => seat is { Empty: true, WaitingForResponse: false }) == 1;

    /// <summary>The first free seat offers bots, the others only show that they are free.</summary>
    void EnableAddBotPanel()
    {
        // With three seats, one person and one bot, the last seat is kept and first is null. No
        // seat equals null, so none offers bots then; the same holds for everybody who is not the
        // host.
        PlayerSlot? first = Me.IsAdmin && !OnlyReservedSlotLeft() ? slots.Find(static seat => seat is { Empty: true, WaitingForResponse: false }) : null;
        foreach (PlayerSlot seat in slots) seat.EnableAddBotButtons(seat == first);
    }

    void OnBotAdded(Bot bot)
    {
        // The answer may come after the room was left.
        if (roomData == null) return;
        AddBot(bot, onInit: false);
        EnableAddBotPanel();
    }

    void OnBotRemoved(Bot bot)
    {
        RemoveBot(bot.Slot);
        EnableAddBotPanel();
    }

    /// <summary>The way back to the lists; the seat stays.</summary>
    void Minimize()
    {
        PlayClick();
        lobby.MinimizeGameRoom();
    }

    public void Hide()
    {
        // The lobby has only this one list of people. If it stayed here, it would vanish together
        // with the room.
        ReturnPeople();
        Object.SetActive(false);
    }

    public void Restore()
    {
        Object.SetActive(true);
        ShowTable();
    }

    public void LeaveRoom()
    {
        PlayClick();
        lobby.LeaveRoom();
    }

    public void Leave()
    {
        // With roomData gone, the answers that would unlock the seats are dropped, so they are
        // unlocked here.
        seatsGroup.Interactable = true;
        (roomData, ChoosingMats, matAndFactionChoose) = (null, false, null);
        MakeSlots(0);
        Hide();
    }

    static void PlayClick() => LobbyClick.Play(SoundEnum.GuiUpperBeltClick);
}
