/*
 * Changes and shows the type, faction and mat of one seat. The Update methods store a value, show
 * it and have the panel check the balance or the name, but don't mark anything as taken. The
 * Change methods do that as well, by freeing the old value and marking the new one in the panel's
 * shared selection. Arrow clicks ask the panel for the neighbouring value and pass it to an Update
 * method, and clicks for details open the panel's pickers for this seat.
 */
using Velmor.Analytics;

public sealed partial class HotseatPlayerSetup
{
    /// <summary>
    /// The person and three bot levels. It sets the number of offer buttons and where stepping
    /// wraps round.
    /// </summary>
    const int Types = 4;

    /// <summary>0 for a person, 1 to 3 for a bot of rising level.</summary>
    public void UpdatePlayerType(int type)
    {
        // Stored before the name is checked, because a generated name depends on the type. A name
        // of the player's own stays.
        playerType = type;
        typeCell.Show(type);
        CheckPlayerName();
    }

    public void UpdateFaction(int faction)
    {
        factionMat = faction;
        factionCell.Show(faction);
        hotseatPanel.CheckBalance();
        // The note belongs to the faction, so a new faction needs it set again even if the number
        // of players is the same.
        UpdateAbilitiesChange(hotseatPanel.NewAbilitiesEnabled());
    }

    public void UpdatePlayerMat(int mat)
    {
        playerMat = mat;
        matCell.Show(mat);
        hotseatPanel.CheckBalance();
    }

    /// <summary>Gives the old one back to the other seats and takes the new one.</summary>
    public void ChangeFaction(int faction)
    {
        // Freeing comes first. If the new faction equals the old one, the other order would mark
        // it and then free it, though this seat still holds it.
        hotseatPanel.UpdateFactionMatSelection(factionMat, false);
        hotseatPanel.UpdateFactionMatSelection(faction, true);
        UpdateFaction(faction);
    }

    public void ChangePlayerMat(int mat)
    {
        hotseatPanel.UpdatePlayerMatSelection(playerMat, false);
        hotseatPanel.UpdatePlayerMatSelection(mat, true);
        UpdatePlayerMat(mat);
    }

    public void ResetSelection()
    {
        ChangePlayerMat(Random);
        ChangeFaction(Random);
    }

    /// <summary>Two factions play by another text when more than five take part.</summary>
    public void UpdateAbilitiesChange(bool moreThan5Players)
    {
        // A random seat has no faction yet whose text could differ, so its note stays off.
        if (moreThan5Players && factionMat != Random) factionCell.AbilityChange.Activate((Faction)factionMat);
        else factionCell.AbilityChange.Deactivate();
    }

    public void ShowBalance(bool isBanned)
    {
        factionCell.Name.Color = matCell.Name.Color = isBanned ? HotseatPanelController.bannedMatColor : HotseatPanelController.matTextColor;
        foreach (Image rim in bannedRims) rim.Object.SetActive(isBanned);
    }

    void OnNextPlayerTypeClicked() => StepType(1);
    /// <summary>
    /// Three steps forward in a ring of four are one step back: 0 gives 3, and 2 gives 5 % 4 = 1. A
    /// step of -1 would give a negative remainder at 0.
    /// </summary>
    void OnPreviousPlayerTypeClicked() => StepType(Types - 1);

    void StepType(int way)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
        UpdatePlayerType((playerType + way) % Types);
    }

    void OnNextFactionButtonClicked() => StepFaction(next: true);
    void OnPreviousFactionButtonClicked() => StepFaction(next: false);

    void StepFaction(bool next)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
        // The panel picks the value because the choice depends on what the other seats hold.
        UpdateFaction(hotseatPanel.ChangeFactionSelection(slotId, factionMat, next));
    }

    void OnNextPlayerMatButtonClicked() => StepMat(next: true);
    void OnPreviousPlayerMatButtonClicked() => StepMat(next: false);

    void StepMat(bool next)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.MenuHotSeatButton);
        UpdatePlayerMat(hotseatPanel.ChangePlayerMat(slotId, playerMat, next));
    }

    void OnFactionDetailsClicked()
    {
        Note(ScreenPreviousNavActions.click_faction_details);
        hotseatPanel.EnableDetailedFactionSelection(slotId);
    }

    void OnPlayerMatDetailsClicked()
    {
        Note(ScreenPreviousNavActions.click_player_mat_details);
        hotseatPanel.EnableDetailedPlayerMatSelection(slotId);
    }
}
