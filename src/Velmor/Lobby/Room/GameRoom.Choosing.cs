/*
 * Draws a new order of the seats and then lets them choose a faction and a player mat in turn.
 * StartSelectingMats sends the drawn order to the server, SetSlotsOrder applies it and creates the
 * MatAndFactionChoose, and MoveToNextChooser opens each turn. A choice goes out through
 * SendChoice, but the turn passes on only when FactionAndMatChoosen takes the pick out of the
 * pools. ChoosingMats and matAndFactionChoose are set and cleared together, so code guarded by the
 * first uses the second without asking for null.
 */
using MatAndFactionChoosen = Velmor.Multiplayer.Data.MatAndFactionChoosen;
using StartingOrder = Velmor.Multiplayer.Data.StartingOrder;

namespace Velmor.Multiplayer;

/// <summary>The order of the seats is drawn, and one after the other chooses a faction and a player mat.</summary>
public sealed partial class GameRoom
{
    MatAndFactionChoose? matAndFactionChoose;

    public bool ChoosingMats { get; private set; }
    /// <summary>How many take part; above five, two factions play by another text.</summary>
    public int NumberOfPlayersChoosing { get; private set; }

    bool ManyTakePart => NumberOfPlayersChoosing > MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS;

    /// <summary>Whoever chooses reads what he would get. Meanwhile table and talk wait behind it.</summary>
    public void TellOfFaction(MatAndFactionChoose choice) => guide.ShowFaction(choice.GetCurrentFaction(), ManyTakePart);
    public void TellOfMat(MatAndFactionChoose choice) => guide.ShowMat(choice.GetCurrentPlayerMat());
    public void HideGuide() => guide.Hide();

    /// <summary>
    /// Seats count from 0, so everybody is done once the turn has moved past the last one: with 5
    /// seats, at slot 5. While nobody chooses the left side is null, and the comparison is false.
    /// </summary>
    bool AllHaveChosen => matAndFactionChoose?.GetCurrentSlot() >= slots.Count;

    public void StartSelectingMats()
    {
        PlayClick();
        SetStart("Lobby/StartSelectingMats", StartSelectingMats, usable: false);
        seatsGroup.Interactable = false;
        List<PlayerSlot> taken = slots.FindAll(static seat => !seat.Empty);
        // Only the numbers from 0 to Count - 1 are dealt, so the free seats end up behind the
        // taken ones: people in the seats 0, 2 and 4 get 0, 1 and 2 in some order.
        int[] places = [.. Enumerable.Range(0, taken.Count)];
        new Random().Shuffle(places);
        var order = new StartingOrder(taken.Select(static seat => seat.Slot), places, taken.Select(static seat => seat.GetPlayerId()));
        LobbyRestAPI.StartSelectingMats(order, IfSameRoom(() => SetSlotsOrder(order.OldSlots, order.NewSlots, order.Ids)), error =>
        {
            Log.Warning($"The choice of factions could not begin: {error}");
            // A late failure must unlock nothing when the room is gone or the choice has begun
            // after all.
            if (this.Alive() == null || roomData == null || ChoosingMats) return;
            seatsGroup.Interactable = true;
            AdjustStartButton();
        });
    }

    public void SetSlotsOrder(List<int> oldSlots, List<int> newSlots, List<Guid> ids)
    {
        if (roomData == null) return;
        NumberOfPlayersChoosing = slots.Count(static seat => !seat.Empty);
        // Whoever sat at oldSlots[k] goes to newSlots[k]. Each place fetches its new owner by a
        // swap: with the seats a, b, c, old 0, 2 and new 1, 0, the first round gives c, b, a and
        // the second c, a, b.
        for (int i = 0; i < slots.Count; i++)
        {
            int moved = newSlots.IndexOf(i);
            if (moved < 0 || moved >= oldSlots.Count) continue;
            // Searched by Slot and not by index, because earlier swaps may have moved the seat.
            // Slot still holds the old number here.
            int from = slots.FindIndex(seat => seat.Slot == oldSlots[moved]);
            if (from < 0) continue;
            (slots[i], slots[from]) = (slots[from], slots[i]);
            slots[i].SetReady(false);
        }
        for (int i = 0; i < slots.Count; i++)
        {
            // The new numbers are given only after all swaps, or the search above would find the
            // wrong seats.
            slots[i].SetSlot(i);
            slots[i].SlideTo(i);
            slots[i].SetRemovePlayerButtonState(false);
            slots[i].EnableAddBotButtons(false);
        }
        ShowOwnReady(false);
        // Set before MoveToNextChooser, whose button and hint depend on it.
        ChoosingMats = seatsGroup.Interactable = true;
        // A new choice stands at slot -1, so the first step leads to seat 0.
        matAndFactionChoose = new MatAndFactionChoose(roomData.Drovenfall);
        MoveToNextChooser();
    }

    /// <summary>Free seats are passed over.</summary>
    void MoveToNextChooser()
    {
        MatAndFactionChoose choice = matAndFactionChoose!;
        // Past the last seat SlotAt gives null, which ends the loop too. If the seats 3 and 4 of
        // five are free, the turn goes from 2 to 5, and AllHaveChosen holds.
        do choice.MoveToNextPlayer();
        while (SlotAt(choice.GetCurrentSlot()) is { Empty: true });
        if (SlotAt(choice.GetCurrentSlot()) is { } seat)
        {
            seat.StartClock(seat.IsMine ? seat.EndSetting : CheckForLeavers);
            if (seat.IsMine)
            {
                seat.StartChoosing(choice);
                // Who looks at the lists meanwhile would let the time pass.
                if (!Object.ActiveSelf) lobby.ReturnToGameRoom();
            }
            else if (seat.TakenByBot && Me.IsAdmin) ChooseForBot();
        }
        AdjustStartButton();
        UpdateHint();
    }

    /// <summary>
    /// The faction comes first, because the mat is drawn to go with the faction then set. A failed
    /// send is only logged, and the turn stays with the bot.
    /// </summary>
    void ChooseForBot()
    {
        matAndFactionChoose!.SetRandomFaction();
        matAndFactionChoose.SetRandomMat();
        SendChoice(static () => { });
    }

    void OnChoosingMatsSuccess()
    {
        AdjustStartButton();
        // Seat and time are kept from before the send, for the case that it fails.
        PlayerSlot seat = slots[matAndFactionChoose!.GetCurrentSlot()];
        int timeLeft = seat.Timer.TimeLeft;
        // Somebody whose choice got lost chooses again, as long as there is time. Then the server does it.
        SendChoice(() =>
        {
            // By the time of the failure the turn may have passed on. Then this seat must not open
            // again.
            if (!ChoosingMats || timeLeft <= 0 || SlotAt(matAndFactionChoose.GetCurrentSlot()) != seat) return;
            seat.StartClock(seat.EndSetting);
            // Set after StartClock, so that the second try gets only the time that was left.
            seat.Timer.SetTime(timeLeft);
            seat.Timer.UpdateText();
            seat.StartChoosing(matAndFactionChoose);
            AdjustStartButton();
        });
    }

    void SendChoice(Action failed)
    {
        MatAndFactionChoose choice = matAndFactionChoose!;
        var pick = new MatAndFactionChoosen { Faction = choice.GetCurrentFaction(), PlayerMat = choice.GetCurrentPlayerMat(), Slot = choice.GetCurrentSlot() };
        LobbyRestAPI.MatsSelected(pick, static _ => { }, error =>
        {
            Log.Warning($"The choice could not be sent: {error}");
            // StopChoosing and SetSlotsOrder exchange the object, so a failure that belongs to an
            // earlier choice is passed over.
            if (this.Alive() != null && matAndFactionChoose == choice) failed();
        });
    }

    static void CheckForLeavers() => LobbyRestAPI.CheckForLeavers(
        static _ => Log.Info("CheckForLeavers Success"),
        static error => Log.Warning($"CheckForLeavers exception {error}"));

    public void FactionAndMatChoosen(int faction, int playerMat, int slot)
    {
        // A seat that has chosen already is passed over, so the same news told twice does not move
        // the turn twice.
        if (!ChoosingMats || SlotAt(slot) is not { Empty: false } seat || seat.HasChosen) return;
        seat.SetPick(faction, playerMat);
        // Taken out before the turn moves on, because the next chooser's cursors are set to the
        // end of what is left in the pools.
        matAndFactionChoose!.RemoveData(faction, playerMat);
        MoveToNextChooser();
    }

    /// <summary>Somebody has left it.</summary>
    void FreeSeat(PlayerSlot seat)
    {
        (int faction, int mat, bool hadChosen) = (seat.Faction, seat.PlayerMat, seat.HasChosen);
        seat.SetEmpty();
        if (!ChoosingMats)
        {
            // The host hears of his bot here before he hears who came and went.
            if (roomData!.BotsList.Find(bot => bot.Slot == seat.Slot) is { } bot) AddBot(bot, onInit: true);
            return;
        }
        // Who had chosen gives his pick back, and who was choosing passes the turn on. Who was
        // still to come needs neither, since free seats are passed over. With fewer than two
        // people left the turn stays, because RemovePlayer stops the choice right after this.
        NumberOfPlayersChoosing--;
        if (hadChosen) matAndFactionChoose!.AddLeaversMats(faction, mat);
        else if (seat.Slot == matAndFactionChoose!.GetCurrentSlot() && HumanPlayersCount() >= FewestPeople) MoveToNextChooser();
    }

    /// <summary>Nobody plays alone: the room waits for people again.</summary>
    void StopChoosing()
    {
        if (!ChoosingMats) return;
        (ChoosingMats, matAndFactionChoose, NumberOfPlayersChoosing) = (false, null, 0);
        HideGuide();
        foreach (PlayerSlot seat in slots)
        {
            seat.RevertMatsChoices();
            seat.SetRemovePlayerButtonState(Me.IsAdmin && !seat.IsMine);
        }
        // The host is ready by being the host. Anybody else has to say so again.
        Me.IsReady = Me.IsAdmin;
    }

    public void StartGame()
    {
        PlayClick();
        SetStart("Lobby/Start", StartGame, usable: false);
        LobbyRestAPI.StartGame(static _ => { }, error =>
        {
            Log.Warning($"The game could not start: {error}");
            if (this.Alive() != null) AdjustStartButton();
        });
    }

    /// <summary>Answers can come when the room is long left.</summary>
    Action<string> IfSameRoom(Action answered)
    {
        // The room at the time of sending. If somebody has left it or entered another before the
        // answer comes, roomData differs and the answer is dropped.
        var room = roomData;
        return _ =>
        {
            if (this.Alive() != null && roomData == room && room != null) answered();
        };
    }
}
