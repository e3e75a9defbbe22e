/*
 * Runs the choice of factions and player mats in an online room, one seat after another.
 * SelectMatsButtonClick sends the server a shuffled seating; its answer reorders the seats, and
 * StartChoosing makes matAndFactionChoose, which holds the turn and the cursor. StartTurn gives a
 * seat the clock and the carousel, and a click or the run-out clock leads to Pick, which only
 * sends a request. The turn moves on in FactionAndMatChoosen, or in RemovePlayer when the chooser
 * leaves. When the next slot names no shown seat, EndChoosing closes the choice, while
 * StopChoosing breaks it off.
 */
using static Velmor.Multiplayer.GameRoomSlotState;
using MatAndFactionChoosen = Velmor.Multiplayer.Data.MatAndFactionChoosen;
using StartingOrder = Velmor.Multiplayer.Data.StartingOrder;

namespace Velmor.Multiplayer;

/// <summary>
/// The choice of factions and player mats. Only what the server tells counts, so every device may send a pick for a bot and
/// for somebody who stays silent.
/// </summary>
public sealed partial class GameRoomMobile
{
    /// <summary>
    /// None stands for no slot, faction or mat. The constant Random does not get in the way of new
    /// Random() further down, because a name after new is looked up as a type.
    /// </summary>
    const int Random = FactionAndMatPools.Random, None = -1;

    /// <summary>Else whoever opened the game turns the carousel for bots.</summary>
    public bool autoselectFactionAndMatForBot = true;
    /// <summary>
    /// Null while no choice exists. It stays set after EndChoosing, until Init, Leave or
    /// StopChoosing clears it or StartChoosing replaces it.
    /// </summary>
    MatAndFactionChoose? matAndFactionChoose;
    bool factionsAndMatsSelected;

    /// <summary>
    /// Gives -1 without a choice; SlotAt(-1) is null, so callers need no separate test.
    /// </summary>
    public int SlotChoosing => matAndFactionChoose?.GetCurrentSlot() ?? None;
    public bool IsOwnSlot(int slot) => SlotAt(slot) is { IsMine: true };

    /// <summary>
    /// Null means that no clock is running for a choice. Setting null sets 0.
    /// </summary>
    public int? ChoiceTimeLeft
    {
        get => matChoiceTimer.IsActive && matAndFactionChoose != null ? matChoiceTimer.TimeLeft : null;
        set => matChoiceTimer.SetTime(value ?? 0);
    }

    /// <summary>
    /// A person turns only the own carousel; a bot's is turned by the host, and only with
    /// autoselect off. pickIsSent shuts it between the sending of the own pick and the next turn.
    /// </summary>
    bool MayTurnCarousel => SlotAt(SlotChoosing) is { } seat && !seat.ChoicePanel.IsSelected && !pickIsSent
        && (seat.IsMine || seat.BotData != null && Me.IsAdmin && !autoselectFactionAndMatForBot);

    /// <summary>The own carousel is locked until the server has told everybody.</summary>
    bool pickIsSent;

    public void SelectMatsButtonClick()
    {
        PlayClick();
        // Both are locked before the request leaves, so the seats cannot change while their order
        // is being settled.
        selectMatsButton.Interactable = seatsGroup.Interactable = false;
        GameRoomSlot[] taken = [.. Seats.Where(static seat => seat.CurrentGameRoomSlotStateType is GameRoomSlotStateType.PLAYER or GameRoomSlotStateType.BOT)];
        // Places runs parallel to taken. With three seats taken and places 2, 0, 1, the first seat
        // goes to place 2, the second to 0 and the third to 1.
        int[] places = [.. Enumerable.Range(0, taken.Length)];
        new Random().Shuffle(places);
        IEnumerable<Guid> ids = taken.Select(static seat => seat.PlayerData?.PlayerStats.Id ?? Data.PlayerData.BotId);
        var order = new StartingOrder(taken.Select(seat => gameRoomSlots.IndexOf(seat)), places, ids);
        var room = lobbyGame;
        LobbyRestAPI.StartSelectingMats(order, _ =>
        {
            // The answer may come after the room was destroyed or left for another; the captured
            // game tells the two apart.
            if (this.Alive() == null || lobbyGame != room) return;
            seatsGroup.Interactable = true;
            // The order counts. Turns go by slot number, so the seats are renumbered first, and
            // ShowSelection must put the taken seats into SELECTING before StartChoosing, since
            // MoveToNextPlayer passes over shown seats in any other state.
            SetSlotsOrder(order.OldSlots, order.NewSlots, order.Ids);
            ShowSelection();
            StartChoosing();
        }, error =>
        {
            Log.Warning($"The choice of factions could not begin: {error.Message}");
            if (this.Alive() == null) return;
            seatsGroup.Interactable = true;
            RefreshButtons();
        });
    }

    /// <summary>
    /// Rebuilds gameRoomSlots by new place: the seat oldSlots[i] goes to newSlots[i]. With old 0,
    /// 2, 3 and new 2, 0, 1, place 0 gets seat 2, place 1 seat 3 and place 2 seat 0. Seats not
    /// named, such as free or hidden ones, follow in their former order.
    /// </summary>
    public void SetSlotsOrder(List<int> oldSlots, List<int> newSlots, List<Guid> ids)
    {
        if (lobbyGame == null) return;
        List<GameRoomSlot> ordered = [];
        for (int place = 0; place < newSlots.Count; place++)
        {
            // A place that was given to nobody, or has no old slot beside it, is passed over.
            int moved = newSlots.IndexOf(place);
            if (moved < 0 || moved >= oldSlots.Count) continue;
            if (SlotAt(oldSlots[moved]) is { } seat && !ordered.Contains(seat)) ordered.Add(seat);
        }
        // ToArray finishes reading ordered before AddRange makes it longer.
        ordered.AddRange(gameRoomSlots.Except(ordered).ToArray());
        gameRoomSlots.Clear();
        gameRoomSlots.AddRange(ordered);
        for (int i = 0; i < gameRoomSlots.Count; i++)
        {
            // PlaceSlot changes the seat's SlotID as well, and the data's Slot is brought in line,
            // so list index, SlotID and Slot agree again.
            PlaceSlot(gameRoomSlots[i], i);
            gameRoomSlots[i].PlayerData?.Slot = i;
            gameRoomSlots[i].BotData?.Slot = i;
        }
    }

    /// <summary>
    /// Needs the taken seats in SELECTING already. The first turn comes from the same
    /// MoveToNextPlayer as later ones, so a free seat at the start is passed over too.
    /// </summary>
    public void StartChoosing()
    {
        if (lobbyGame == null) return;
        matAndFactionChoose = new MatAndFactionChoose(lobbyGame.Drovenfall);
        foreach (GameRoomSlot seat in Seats) seat.ChoicePanel.Reset();
        selectFactionAndMatPanel.Reset();
        MoveToNextPlayer();
    }

    /// <summary>Free seats are passed over.</summary>
    void MoveToNextPlayer()
    {
        MatAndFactionChoose choice = matAndFactionChoose!;
        // Cleared before StartTurn, which asks MayTurnCarousel.
        pickIsSent = false;
        guide.Hide();
        // Steps at least once, then on past shown seats that are not SELECTING. A slot without a
        // shown seat ends the loop too, because the pattern does not match null, and that is how
        // the end of the choice is found.
        do choice.MoveToNextPlayer();
        while (SlotAt(choice.GetCurrentSlot()) is { CurrentGameRoomSlotStateType: not GameRoomSlotStateType.SELECTING });
        if (SlotAt(choice.GetCurrentSlot()) is { } seat) StartTurn(seat);
        else EndChoosing();
        Refresh();
    }

    void StartTurn(GameRoomSlot chooser)
    {
        foreach (GameRoomSlot seat in Seats)
        {
            seat.ChoicePanel.SetActiveGoldFrame(seat == chooser);
            seat.ChoicePanel.SetActiveTimer(seat == chooser);
        }
        selectFactionAndMatPanel.SetDrovenMatsUnlocked(lobbyGame!.Drovenfall);
        ShowOnCarousel(chooser, None, None);
        matChoiceTimer.Deactivate();
        matChoiceTimer.OnTimeChanged += MatChoiceTimer_OnTimeChanged;
        matChoiceTimer.OnTimePassed += MatChoiceTimer_OnTimePassed;
        matChoiceTimer.OnAdditionalTimePassed += MatChoiceTimer_OnAdditionalTimePassed;
        matChoiceTimer.Activate();
        // Whoever may not turn the carousel sees the clock on it from the start. Whoever may gets
        // it there only while the guide covers the seats, as Turn decides.
        selectFactionAndMatPanel.SetActiveTimer(!MayTurnCarousel);
        AllowCarousel(MayTurnCarousel);
        // Who looks at the lists meanwhile would let the time pass.
        if (chooser.IsMine && !Object.ActiveSelf) lobby.ReturnToGameRoom();
    }

    /// <summary>
    /// Serves the running turn and the own result at the end. A person has no difficulty and gets
    /// type 0; a bot's difficulty is cast straight to PlayerType, so the two numberings have to
    /// match.
    /// </summary>
    void ShowOnCarousel(GameRoomSlot seat, int faction, int mat)
    {
        selectFactionAndMatPanel.SetPlayerName(seat.PlayerData?.PlayerStats.Name ?? seat.BotData?.Name ?? "");
        selectFactionAndMatPanel.SetPlayerType((GameRoomFactionAndMatSelectionCarousel.PlayerType)(seat.BotData?.Difficulty ?? 0));
        selectFactionAndMatPanel.SetFaction(faction);
        selectFactionAndMatPanel.SetMat(mat);
    }

    void AllowCarousel(bool on)
    {
        selectFactionAndMatPanel.SetFactionInteractable(on);
        selectFactionAndMatPanel.SetMatInteractable(on);
    }

    void SelectFactionAndMatPanel_OnFactionChangeNext() => Turn(static choice => choice.MoveToNextFaction(), TellOfFaction);
    void SelectFactionAndMatPanel_OnFactionChangePrevious() => Turn(static choice => choice.MoveToPreviousFaction(), TellOfFaction);
    void SelectFactionAndMatPanel_OnMatChangeNext() => Turn(static choice => choice.MoveToNextMat(), TellOfMat);
    void SelectFactionAndMatPanel_OnMatChangePrevious() => Turn(static choice => choice.MoveToPreviousMat(), TellOfMat);

    /// <summary>
    /// One path for all four arrows: step moves the cursor, ShowCursor paints it and explain tells
    /// the guide. The clock comes last, because it depends on whether the guide is visible after
    /// that.
    /// </summary>
    void Turn(Action<MatAndFactionChoose> step, Action<MatAndFactionChoose> explain)
    {
        if (matAndFactionChoose == null) return;
        PlayClick();
        step(matAndFactionChoose);
        ShowCursor();
        explain(matAndFactionChoose);
        selectFactionAndMatPanel.SetActiveTimer(guide.Object.ActiveSelf);
    }

    /// <summary>The guide lies over the seats and the clock there. They come back with "random".</summary>
    void TellOfFaction(MatAndFactionChoose choice) =>
        guide.ShowFaction(choice.GetCurrentFaction(), lobbyGame!.Players > MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS);

    void TellOfMat(MatAndFactionChoose choice) => guide.ShowMat(choice.GetCurrentPlayerMat());

    /// <summary>
    /// An undecided Random is shown as None, as at the start of a turn. After ResolveRandom in Pick
    /// the same method shows what was drawn.
    /// </summary>
    void ShowCursor()
    {
        selectFactionAndMatPanel.SetFaction(Shown(matAndFactionChoose!.GetCurrentFaction()));
        selectFactionAndMatPanel.SetMat(Shown(matAndFactionChoose.GetCurrentPlayerMat()));

        static int Shown(int value) => value == Random ? None : value;
    }

    /// <summary>
    /// A tick goes to the clock on the seat and to the one on the carousel. For a bot with
    /// autoselect on, the turn ends at the first tick at or below the bot limit; people, and bots
    /// turned by the host, keep the full time.
    /// </summary>
    void MatChoiceTimer_OnTimeChanged(int timeLeft)
    {
        if (SlotAt(SlotChoosing) is not { } chooser) return;
        chooser.ChoicePanel.SetValueTimer(timeLeft);
        selectFactionAndMatPanel.SetValueTimer(timeLeft);
        if (timeLeft > MatChoiceTimer.DEFAULT_BOT_AUTO_CHOICE_TIME_IN_SECONDS || !autoselectFactionAndMatForBot || chooser.BotData == null) return;
        matChoiceTimer.Deactivate();
        MatChoiceTimer_OnTimePassed();
    }

    /// <summary>Somebody else gets a little more time, because his answer may be on its way.</summary>
    void MatChoiceTimer_OnTimePassed()
    {
        if (SlotAt(SlotChoosing) is not { } chooser) return;
        // The own seat and bots are picked for at once; for another person Pick follows only when
        // the extra time has passed too.
        if (chooser is { PlayerData: not null, IsMine: false }) matChoiceTimer.ActivateAdditionalTimerForEnemy();
        else Pick();
    }

    void MatChoiceTimer_OnAdditionalTimePassed() => Pick();

    /// <summary>
    /// A click counts as time run out, so button and clock share one path to Pick. The clock stops
    /// first, or it could run out later and pick again.
    /// </summary>
    public void PlayerMatSelectionButtonClick()
    {
        PlayClick();
        matChoiceTimer.Deactivate();
        MatChoiceTimer_OnTimePassed();
    }

    /// <summary>
    /// Sends the cursor's choice without marking the seat: IsSelected, the pools and the turn
    /// change only in FactionAndMatChoosen. Only the own pick locks the carousel here.
    /// </summary>
    void Pick()
    {
        if (matAndFactionChoose is not { } choice || SlotAt(choice.GetCurrentSlot()) is not { } chooser) return;
        // Random must become a real faction and mat before the request, and before ShowCursor,
        // which would otherwise show None.
        choice.ResolveRandom();
        if (chooser.IsMine)
        {
            pickIsSent = true;
            guide.Hide();
            AllowCarousel(false);
            ShowCursor();
            RefreshButtons();
        }
        ChoosingFactionAndMatRequest(choice.GetCurrentSlot(), choice.GetCurrentFaction(), choice.GetCurrentPlayerMat());
    }

    void ChoosingFactionAndMatRequest(int slotID, int factionID, int matID)
    {
        var pick = new MatAndFactionChoosen { Slot = slotID, Faction = factionID, PlayerMat = matID };
        LobbyRestAPI.MatsSelected(pick, _ =>
        {
            // The news of this pick may overtake the answer and start the next turn; the tick then
            // stays off.
            if (this.Alive() != null && SlotChoosing == slotID && IsOwnSlot(slotID)) selectModeReadyButtonCheckmarkImage.Object.SetActive(true);
        }, static error => Log.Warning($"The choice could not be sent: {error.Message}"));
    }

    /// <summary>
    /// Takes a pick as settled. Several devices may send one for the same seat, so a seat already
    /// selected ignores later news. The pair is removed from the choice before MoveToNextPlayer, so
    /// that the next chooser does not meet it.
    /// </summary>
    public void FactionAndMatChoosen(int faction, int playerMat, int slot)
    {
        if (matAndFactionChoose == null || SlotAt(slot) is not { } seat || seat.ChoicePanel.IsSelected) return;
        if (seat.IsMine) AllowCarousel(false);
        matChoiceTimer.Deactivate();
        seat.ChoicePanel.SetPlayerFaction(faction);
        seat.ChoicePanel.SetPlayerMat(playerMat);
        seat.ChoicePanel.IsSelected = true;
        matAndFactionChoose.RemoveData(faction, playerMat);
        MoveToNextPlayer();
    }

    /// <summary>What one has oneself stays in view.</summary>
    void EndChoosing()
    {
        factionsAndMatsSelected = true;
        matChoiceTimer.Deactivate();
        selectFactionAndMatPanel.SetActiveTimer(false);
        AllowCarousel(false);
        foreach (GameRoomSlot seat in Seats)
        {
            seat.ChoicePanel.SetActiveGoldFrame(false);
            seat.ChoicePanel.SetActiveTimer(false);
        }
        // The own seat can be missing, and then the carousel keeps what it showed last.
        if (SlotOf(Me.PlayerStats.Id) is { } own) ShowOnCarousel(own, own.ChoicePanel.SelectedFactionID, own.ChoicePanel.SelectedMatID);
    }

    /// <summary>
    /// RemovePlayer comes here when too few people are left. Without matAndFactionChoose late picks
    /// are ignored. PromoteNewAdmin has to follow SetGameRoomState, because it paints signs and
    /// kick buttons only in the ADD_PLAYER state.
    /// </summary>
    void StopChoosing()
    {
        matChoiceTimer.Deactivate();
        matAndFactionChoose = null;
        guide.Hide();
        // The own readiness starts over; only the host is ready without a click.
        Me.IsReady = Me.IsAdmin;
        SetGameRoomState(GameRoomStateType.ADD_PLAYER);
        PromoteNewAdmin(lobbyGame!.AdminId);
    }
}
