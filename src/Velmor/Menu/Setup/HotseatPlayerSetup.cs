/*
 * Drives one row of the hotseat set-up through its states: Initialize gives it a number and
 * default choices, adding or loading a player switches the detailed group on, and removing one
 * resets the choices and switches it off. Whether the row is occupied is read back from the
 * visibility of that group, and whether it is shut from the visibility of the expansion notice, so
 * these objects are state and not just display. The panel is told of added and removed players and
 * decides which row counts as the first free one.
 */
using Velmor.Analytics;

/// <summary>One seat of the set-up: taken, free with buttons that take it, empty, or shut without the expansion.</summary>
public sealed partial class HotseatPlayerSetup : Component
{
    const int Random = TakenValues.Random, Human = 0, MediumBot = 2;

    HotseatPanelController hotseatPanel = null!;
    int slotId = -1, playerType = -1, factionMat = -1, playerMat = -1;

    public int GetPlayerType() => playerType;
    public int GetPlayerFaction() => factionMat;
    public int GetPlayerMat() => playerMat;
    /// <summary>Somebody sits here.</summary>
    public bool SlotEnabled() => playerDetailedGroup.ActiveSelf;

    /// <summary>Makes it the seat of this number, with everything random.</summary>
    public void Initialize(int id, HotseatPanelController panel)
    {
        slotId = id;
        hotseatPanel = panel;
        factionMat = Random;
        playerMat = Random;
        PlaceAt(id);
        UpdateFaction(Random);
        UpdatePlayerMat(Random);
        UpdatePlayerType(id == 0 ? Human : MediumBot);
    }

    public void SetSlotId(int id)
    {
        slotId = id;
        PlaceAt(id);
        CheckPlayerName();
    }

    void OnPlayerAdded(int type)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
        (factionMat, playerMat) = (Random, Random);
        UpdatePlayerType(type);
        OnSlotEnable();
        hotseatPanel.PlayerAdded(slotId);
    }

    public void OnSlotEnable()
    {
        EnablePlayerDetails(true);
        UpdateFaction(factionMat);
        UpdatePlayerMat(playerMat);
        CheckPlayerName();
    }

    public void OnSlotDisable()
    {
        ResetSelection();
        playerType = 1;
        SetPlayerName("");
        EnablePlayerDetails(false);
    }

    void OnPlayerRemoved()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
        RemovePlayer();
    }

    public void RemovePlayer()
    {
        hotseatPanel.PlayerRemoved(slotId);   // may move this row to the end
        // Uses the slotId that PlayerRemoved may just have changed, so the row is cleared at its
        // new place and the free-slot test runs with the new number.
        OnSlotDisable();
        hotseatPanel.CheckBalance();
    }

    /// <summary>The first free row offers to add a player.</summary>
    void EnablePlayerDetails(bool active)
    {
        bool offers = !active && hotseatPanel.IsFirstAvaliableSlot(slotId) && !IsShut;
        playerDetailedGroup.SetActive(active);
        addPlayerGroup.SetActive(offers);
        background.Color = Color.White with { A = active || offers ? 1 : 0.6f };
    }

    bool IsShut => DVFExpansionInfo.ActiveSelf;

    /// <summary>The last two seats belong to the expansion.</summary>
    public void EnableDVFSlot(bool enabled)
    {
        // The notice must be switched before EnablePlayerDetails runs, because IsShut reads it to
        // decide whether the add buttons appear.
        DVFExpansionInfo.SetActive(!enabled);
        if (!SlotEnabled()) EnablePlayerDetails(false);
    }

    /// <summary>Without the expansion nobody can have what belongs to it.</summary>
    public void UpdateDVFData(bool on)
    {
        if (!SlotEnabled()) return;
        // Random is excluded before the cast, as it stands for no faction. Faction and mat are
        // judged separately, so a seat can lose one and keep the other.
        if (!on && factionMat != Random && MatAndFactionSelection.IsDLCFaction((Faction)factionMat)) ChangeFaction(Random);
        if (!on && playerMat != Random && MatAndFactionSelection.IsDLCPlayerMatType((PlayerMatType)playerMat)) ChangePlayerMat(Random);
    }

    public void LoadHotseatPlayerPrefs(MatAndFactionSelection.PlayerEntry seat)
    {
        // Seat 0 is a person whatever type was stored, the same rule that Initialize applies.
        UpdatePlayerType(slotId == 0 ? Human : seat.Type);
        OnSlotEnable();
        SetPlayerName(seat.Name);
        CheckPlayerName();
        ChangeFaction(seat.Faction);
        ChangePlayerMat(seat.PlayerMat);
    }

    static void Note(ScreenPreviousNavActions action) => AnalyticsEventData.lastNavigationAction = action;
}
