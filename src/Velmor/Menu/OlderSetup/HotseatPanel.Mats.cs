/*
 * Gives seats their faction and player mat, by stepping, through the detail windows or by dealing,
 * and blocks the start while a pair is unfair. A choice lives in two places: the seat holds and
 * shows it, and the TakenValues of the two windows mark it as taken. Give and ResetSelection
 * change both together, while UpdateFaction and UpdatePlayerMat write only the seat. Changes made
 * by the player end in CheckBalance.
 */
using Velmor.Analytics;

/// <summary>Factions and player mats.</summary>
public sealed partial class HotseatPanel
{
    public static readonly Color matTextColor = new(214 / 255f, 207 / 255f, 193 / 255f), unfairColor = new(1, 0, 0);

    FactionSelectionWindow factionDetailedSelectionWindow = null!;
    PlayerMatSelectionWindow playerMatDetailedSelectionWindow = null!;

    TakenValues Factions => factionDetailedSelectionWindow.Taken;
    TakenValues Mats => playerMatDetailedSelectionWindow.Taken;

    public void StepFaction(int id, bool next)
    {
        Play(SoundEnum.MenuHotSeatButton);
        UpdateFaction(id, Factions.Step(seats[id].Faction, next));
    }

    public void StepMat(int id, bool next)
    {
        Play(SoundEnum.MenuHotSeatButton);
        UpdatePlayerMat(id, Mats.Step(seats[id].Mat, next));
    }

    public void OnFactionDetailsClicked(int id)
    {
        Note(ScreenPreviousNavActions.click_faction_details);
        factionDetailedSelectionWindow.Open(id, seats[id].Faction);
    }

    public void OnPlayerMatDetailsClicked(int id)
    {
        Note(ScreenPreviousNavActions.click_player_mat_details);
        playerMatDetailedSelectionWindow.Open(id, seats[id].Mat);
    }

    /// <summary>
    /// The mat window passes no arguments, unlike the faction window, so the seat and its mat are
    /// asked for here.
    /// </summary>
    void UpdatePlayerMatSelections() => UpdatePlayerMat(playerMatDetailedSelectionWindow.GetPlayerId(), playerMatDetailedSelectionWindow.GetCurrentPlayerMat());

    void UpdateFaction(int id, int faction)
    {
        seats[id].ShowFaction(faction);
        CheckBalance();
    }

    void UpdatePlayerMat(int id, int mat)
    {
        seats[id].ShowMat(mat);
        CheckBalance();
    }

    void Give(int id, int faction, int mat)
    {
        // The old values are released first, since the seat still knows them only until the new
        // ones are shown.
        ResetSelection(id);
        Factions.Mark(faction, true);
        Mats.Mark(mat, true);
        seats[id].ShowFaction(faction);
        seats[id].ShowMat(mat);
    }

    void ResetSelection(int id)
    {
        // Unmark before showing Random: afterwards the seat no longer knows its old value, which
        // would stay taken. Mark also gets Random here when nothing was chosen.
        Factions.Mark(seats[id].Faction, false);
        Mats.Mark(seats[id].Mat, false);
        seats[id].ShowFaction(Random);
        seats[id].ShowMat(Random);
    }

    void OnBalanceCheckboxValueChanged(bool state)
    {
        Play(SoundEnum.CommonCheckBoxV2);
        CheckBalance();
    }

    /// <summary>With an unfair pair the match cannot start.</summary>
    void CheckBalance()
    {
        // Whoever sets isFilling has to clear it before asking for the check again.
        if (isFilling) return;
        bool anyUnfair = false;
        foreach (HotseatPanelSeat seat in seats)
        {
            // The loop goes on after the first unfair pair so that each seat's colour is renewed.
            // With the toggle off no pair counts as unfair.
            bool isUnfair = Balanced() && seat.IsTaken && UnfairPairs.Contain(seat.Faction, seat.Mat, Factions, Mats);
            seat.ShowBalance(isUnfair);
            anyUnfair |= isUnfair;
        }
        startButton.Interactable = !anyUnfair;
        startButtonInfo.SetActive(anyUnfair);
    }

    void OnResetMats()
    {
        Play(SoundEnum.GuiChatButton);
        ResetTakenSeats();
        CheckBalance();
    }

    void ResetTakenSeats()
    {
        for (int id = 0; id < seats.Count; id++)
            if (seats[id].IsTaken) ResetSelection(id);
    }

    /// <summary>Deals until the strong pairs are parted.</summary>
    void OnRandomizeMats()
    {
        Play(SoundEnum.GuiChatButton);
        isFilling = true;
        // With the balance toggle off the first deal stands. Otherwise each new round frees the
        // seats and draws from fresh lists.
        do
        {
            ResetTakenSeats();
            List<int> factions = MatAndFactionSelection.SetAvailableFactions(true), mats = MatAndFactionSelection.SetAvailablePlayerMats(true);
            for (int id = 0; id < seats.Count; id++)
                if (seats[id].IsTaken) Give(id, TakenValues.Draw(factions), TakenValues.Draw(mats));
        }
        while (Balanced() && !UnfairPairs.AreParted([.. Taken.Select(static seat => (seat.Faction, seat.Mat))]));
        isFilling = false;
        CheckBalance();
    }
}
