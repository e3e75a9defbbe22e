/*
 * Decides which button and which status line the room shows, and handles what follows from ready,
 * start and the actions on seats. Refresh derives both anew from the state of the room, so it is
 * called after that state has changed. Requests that alter seats or start the game lock the whole
 * button group until an answer settles them, while the ready button has its own guard in ownReady.
 * Follow connects a seat's events to these steps.
 */
using Velmor.Analytics;
using static Velmor.Multiplayer.GameRoomSlotState;

namespace Velmor.Multiplayer;

/// <summary>What comes next in the room, and who says what happened.</summary>
public sealed partial class GameRoomMobile
{
    bool IsChoosing => CurrentGameRoomStateType == GameRoomStateType.SELECT_FACTIONS_AND_MAT;

    void Refresh()
    {
        RefreshButtons();
        RefreshStatus();
    }

    void RefreshButtons()
    {
        // Exactly one of four is shown. While choosing, the host gets start once all is selected,
        // and everybody else, or the host before that, gets the ready button of the choice. Before
        // choosing, a guest gets ready, and the host gets start if all is dealt at random, else
        // the way to the mats. Without a lobbyGame the random case counts as no.
        Button shown = IsChoosing
            ? factionsAndMatsSelected && Me.IsAdmin ? startButton : selectModeReadyButton
            : !Me.IsAdmin ? addModeReadyButton : lobbyGame?.AllRandom == true ? startButton : selectMatsButton;
        foreach (Button button in (ReadOnlySpan<Button>)[startButton, selectMatsButton, addModeReadyButton, selectModeReadyButton])
            button.Object.SetActive(button == shown);
        // While choosing, start can always be pressed, the ready button only by one who may turn
        // the carousel. Before that, the host needs enough people and all of them ready, and a
        // guest waits while the last ready state is on its way.
        shown.Interactable = IsChoosing
            ? shown == startButton || !factionsAndMatsSelected && MayTurnCarousel
            : Me.IsAdmin ? PeopleSeated >= FewestPeople && AllPlayersReady : !ownReady.IsOnItsWay;
        // Who is ready has nothing more to do, so the button steps back.
        Skin.Dress(addModeReadyButton, Me.IsReady ? ButtonKind.Plain : ButtonKind.Main);
        addModeReadyButtonCheckmarkImage.Object.SetActive(Me.IsReady);
        selectModeReadyButtonCheckmarkImage.Object.SetActive(factionsAndMatsSelected || SlotOf(Me.PlayerStats.Id)?.ChoicePanel.IsSelected == true);
    }

    void RefreshStatus() => gameRoomMessageLog.LogState(IsChoosing ? StatusOfChoice() : Texts.Get("Lobby/" + StatusTerm()));

    string StatusTerm()
    {
        // Tested first, so that somebody alone is told to wait whatever the ready flags say.
        if (PeopleSeated == 1) return "SLSWaitForAtLeastTwoPlayers";
        bool deals = lobbyGame?.AllRandom == true;
        if (Me.IsAdmin && AllPlayersReady) return deals ? "SLSAllReadySoStartGame" : "SLSAllReadySoSelectMats";
        if (Me.IsAdmin) return deals ? "SLSWaitForReadyThenStartGame" : "SLSWaitForReadyThenSelectMats";
        return !Me.IsReady ? "SLSTapReady" : AllPlayersReady ? "SLSWaitForAdmin" : "SLSWaitForOtherPlayers";
    }

    string StatusOfChoice()
    {
        if (factionsAndMatsSelected) return Texts.Get(Me.IsAdmin ? "Lobby/SLSAllReadySoStartGame" : "Lobby/SLSWaitForAdmin");
        GameRoomSlot? chooser = SlotAt(SlotChoosing);
        // The one choosing may be a person or a bot; with neither known the name stays empty.
        return chooser is { IsMine: true }
            ? Texts.Get("Lobby/SLSYourTurnSelecting")
            : Texts.Get("Lobby/SLSWaitForPlayerSelecting").Replace("{[PLAYER_NAME]}", chooser?.PlayerData?.PlayerStats.Name ?? chooser?.BotData?.Name ?? "");
    }

    /// <summary>A line in the log of the room.</summary>
    void Note(string term, string? name)
    {
        // A missing name becomes empty, and markup is taken out because the log shows rich text.
        string text = Invitations.Named(term, RichText.Plain(name ?? "")).Replace("{[BOT_NAME]}", RichText.Plain(name ?? ""));
        gameRoomMessageLog.LogMessage(Texts.Get("Lobby/SLSystem"), text);
    }

    public void TellOfRefusedGuest(string name, Data.JoinRoomErrorStatus reason) => Note(Invitations.RefusalOf(reason), name);

    public void PlayerReadyButtonClick()
    {
        PlayClick();
        // The new state is shown before the server has answered. If a guest who was not ready
        // taps, true appears at once, and a failure puts false back.
        bool ready = !Me.IsReady;
        ownReady.OnSent();
        ShowReady(Me.PlayerStats.Id, ready);
        // Remembered so that an answer for a room left meanwhile is dropped and does not touch the
        // next one.
        var room = lobbyGame;
        LobbyRestAPI.UpdateReadyState(_ => Answered(isTaken: true), error =>
        {
            Log.Warning($"Nobody could be told who is ready: {error.Message}");
            Answered(isTaken: false);
        });

        void Answered(bool isTaken)
        {
            if (this.Alive() == null || room == null || lobbyGame != room) return;
            ownReady.OnAnswer(isTaken);
            // Who has become the host meanwhile is ready in any case.
            if (isTaken || IsChoosing || Me.IsAdmin) RefreshButtons();
            else ShowReady(Me.PlayerStats.Id, !ready);
        }
    }

    OwnReady ownReady = new();

    public void StartGameButtonClick()
    {
        LobbyClick.Note(ScreenPreviousNavActions.click_start_button);
        LockButtons();
        PlayClick();
        // Success does nothing here and leaves the buttons locked; only a failure unlocks them for
        // another try.
        LobbyRestAPI.StartGame(static _ => { }, error =>
        {
            Log.Warning($"The game could not start: {error.Message}");
            if (this.Alive() != null) UnlockButtons();
        });
    }

    /// <summary>
    /// Acts on the group, apart from the state that RefreshButtons gives to single buttons, so a
    /// refresh does not lift the lock.
    /// </summary>
    void LockButtons() => buttonsGroup.Interactable = false;
    void UnlockButtons() => buttonsGroup.Interactable = true;

    /// <summary>
    /// Call it once for a seat, since a second call would make every handler run twice. Actions
    /// that change a seat lock the buttons, and their outcomes unlock them.
    /// </summary>
    void Follow(GameRoomSlot seat)
    {
        seat.OnInvitePlayerButtonClick += inviteBuddiesPanel.Show;
        seat.OnKickPlayerButtonClick += LockButtons;
        seat.OnAddBotButtonClick += _ => LockButtons();
        seat.OnKickBotButtonClick += _ => LockButtons();
        seat.OnBotLevelButtonClick += _ => LockButtons();
        seat.OnAddBotSuccess += bot =>
        {
            if (lobbyGame == null) return;
            AddBot(bot, onInit: false);
            OnSeatSettled();
        };
        seat.OnKickBotSuccess += bot =>
        {
            Forget(bot);
            OnSeatSettled();
        };
        seat.OnKickPlayerSuccess += player =>
        {
            // Without a player there is no line in the log, but the seat is settled all the same.
            if (player != null) Note("Lobby/SLAdminKickedPlayer", player.PlayerStats.Name);
            OnSeatSettled();
        };
        seat.OnAddBotFailure += OnSeatSettled;
        seat.OnKickBotFailure += _ => OnSeatSettled();
        seat.OnKickPlayerFailure += _ => OnSeatSettled();
        // A new level leaves the seats as they were, so unlocking is enough.
        seat.OnUpdateBotSuccess += _ => UnlockButtons();
        seat.OnUpdateBotFailure += _ => UnlockButtons();
    }

    void OnSeatSettled()
    {
        // The invitation belongs to an empty seat before choosing starts; afterwards the seats are
        // left alone.
        if (!IsChoosing) SetInvitationStateOnFirstEmptySlot();
        UnlockButtons();
        Refresh();
    }
}
