/*
 * Keeps the rows in step with the number of taken seats and carries choices between the rows and
 * the two pickers. Adding or removing a player changes firstAvaliableSlot first, because the rows
 * and the ability texts are judged by it. Taken rows must stay in front without gaps, so a removal
 * reorders the list and renumbers the rows. Which factions and mats are in use is held by the
 * Taken values of the picker windows, and the rows reach them through the short methods here.
 * Switching the expansion off also empties the seats that belong to it.
 */
using Velmor.Analytics;

public sealed partial class HotseatPanelController
{
    /// <summary>
    /// Ids count from zero, so the number of seats without the expansion is also the id of the
    /// first seat that needs it.
    /// </summary>
    const int FirstExpansionSeat = MatAndFactionSelection.MAXIMUM_NUMBER_OF_PLAYERS;

    public int GetNumberOfAvaliablePlayerSlots() => ExpansionEnabled() ? MAXIMUM_NUMBER_OF_PLAYERS : FirstExpansionSeat;
    public bool IsFirstAvaliableSlot(int slotId) => slotId == firstAvaliableSlot;
    /// <summary>Two factions play by another text then.</summary>
    public bool NewAbilitiesEnabled() => firstAvaliableSlot > 5;

    /// <summary>The next row offers to add a player now.</summary>
    public void PlayerAdded(int slotId)
    {
        // With two seats taken, ids 0 and 1, the count becomes 3 and row 3 is set up as the next
        // free one. At a full table there is no such row, hence the check below.
        firstAvaliableSlot++;
        if (firstAvaliableSlot < GetNumberOfAvaliablePlayerSlots()) hotseatPlayerSetups[firstAvaliableSlot].OnSlotDisable();
        CheckAbilityChange();
        ShowWhetherItCanStart();
    }

    /// <summary>Called before the row empties itself. The seats behind it move up.</summary>
    public void PlayerRemoved(int slotId)
    {
        // After this the count is also the index of the last seat that was taken. With four taken
        // and id 1 leaving, it is 3: rows 2 and 3 move to 1 and 2, and the emptied row goes in at
        // 3. If the last taken seat leaves, nothing has to move.
        firstAvaliableSlot--;
        HotseatPlayerSetup removed = hotseatPlayerSetups[slotId];
        if (slotId < firstAvaliableSlot)
        {
            hotseatPlayerSetups.RemoveAt(slotId);
            hotseatPlayerSetups.Insert(firstAvaliableSlot, removed);
            // Rows name themselves by id when they call the panel, so ids must match list
            // positions again before anything else uses them.
            for (int id = 0; id < hotseatPlayerSetups.Count; id++) hotseatPlayerSetups[id].SetSlotId(id);
        }
        // This row was the next free one until now and has become the second, so its state must be
        // set again.
        if (firstAvaliableSlot + 1 < hotseatPlayerSetups.Count) hotseatPlayerSetups[firstAvaliableSlot + 1].OnSlotDisable();
        ShowWhetherItCanStart();
        CheckAbilityChange();
    }

    public void CheckAbilityChange()
    {
        factionDetailedSelectionWindow.MoreThat5Players(NewAbilitiesEnabled());
        foreach (HotseatPlayerSetup row in hotseatPlayerSetups) row.UpdateAbilitiesChange(NewAbilitiesEnabled());
    }

    void UpdateDVFSlot(int id)
    {
        // Ids of the basic seats are ignored, so callers can pass any row.
        if (id >= FirstExpansionSeat) hotseatPlayerSetups[id].EnableDVFSlot(ExpansionEnabled());
    }

    void OnDVFChanged(bool on)
    {
        UnlockExpansion(on);
        foreach (HotseatPlayerSetup row in hotseatPlayerSetups) row.UpdateDVFData(on);
        // Runs from the back because a removal moves later seats up. Going forwards, a taken seat
        // could slide into an id that was already visited and be left at the table.
        for (int id = MAXIMUM_NUMBER_OF_PLAYERS - 1; id >= FirstExpansionSeat; id--)
        {
            if (!on && hotseatPlayerSetups[id].SlotEnabled()) hotseatPlayerSetups[id].RemovePlayer();
            UpdateDVFSlot(id);
        }
        CheckBalance();
    }

    void UnlockExpansion(bool on) =>
        factionDetailedSelectionWindow.Taken.ExpansionUnlocked = playerMatDetailedSelectionWindow.Taken.ExpansionUnlocked = on;

    public void UpdateFactionMatSelection(int faction, bool selected) => factionDetailedSelectionWindow.Taken.Mark(faction, selected);
    public void UpdatePlayerMatSelection(int playerMat, bool selected) => playerMatDetailedSelectionWindow.Taken.Mark(playerMat, selected);
    /// <summary>
    /// The id plays no part: the step depends on the present value and on what is taken.
    /// </summary>
    public int ChangeFactionSelection(int id, int faction, bool next) => factionDetailedSelectionWindow.Taken.Step(faction, next);
    public int ChangePlayerMat(int id, int playerMat, bool next) => playerMatDetailedSelectionWindow.Taken.Step(playerMat, next);

    public void EnableDetailedFactionSelection(int id) => factionDetailedSelectionWindow.Open(id, hotseatPlayerSetups[id].GetPlayerFaction());
    public void EnableDetailedPlayerMatSelection(int id) => playerMatDetailedSelectionWindow.Open(id, hotseatPlayerSetups[id].GetPlayerMat());

    /// <summary>A picker is open in front of the seats.</summary>
    public bool IsChoosing => factionDetailedSelectionWindow.Object.ActiveSelf || playerMatDetailedSelectionWindow.Object.ActiveSelf;

    /// <summary>Who is choosing, and who holds a value that is taken.</summary>
    public string NameOf(int id) => hotseatPlayerSetups[id].GetPlayerName();
    /// <summary>
    /// Gives the first match in the order of the seats, or an empty text if no row has the faction.
    /// </summary>
    public string HolderOfFaction(int faction) => hotseatPlayerSetups.Find(row => row.GetPlayerFaction() == faction)?.GetPlayerName() ?? "";
    public string HolderOfMat(int mat) => hotseatPlayerSetups.Find(row => row.GetPlayerMat() == mat)?.GetPlayerName() ?? "";

    void FactionDetailedSelectionWindow_OnFactionSelection(int playerId, int faction)
    {
        // The row takes the value first, because the ability texts checked next depend on its
        // faction.
        hotseatPlayerSetups[playerId].UpdateFaction(faction);
        CheckAbilityChange();
        if (PlatformManager.IsStandalone) Report(Screens.pass_and_play_setup);
    }

    void UpdatePlayerMatSelections()
    {
        // The callback carries no values, so the seat and the mat are read from the window, which
        // must still hold them at this moment.
        hotseatPlayerSetups[playerMatDetailedSelectionWindow.GetPlayerId()].UpdatePlayerMat(playerMatDetailedSelectionWindow.GetCurrentPlayerMat());
        if (PlatformManager.IsStandalone) Report(Screens.pass_and_play_setup);
    }

    /// <summary>
    /// The picture's name is the name of the enum value followed by "Logo". Renaming a Faction
    /// member therefore changes which picture is looked up.
    /// </summary>
    public static Sprite? GetFactionSprite(int faction) => SkinPictures.Get(faction == TakenValues.Random ? "RandomLogo" : $"{(Faction)faction}Logo");
}
