public sealed partial class HotseatPlayerSetup
{
    string playerPreviousName = "";
    bool isNameGenerated, isNameTyped;

    public string GetPlayerName() => playerName.Text;

    public void SetPlayerName(string name)
    {
        playerName.SetWithoutNotify(name);
        playerPreviousName = name;
    }

    /// <summary>An emptied name comes back. Who has no name of their own is called after their seat.</summary>
    public void CheckPlayerName()
    {
        if (!SlotEnabled() || playerType < 0) return;
        string name = playerName.Text.Trim();
        if (name == "") name = playerPreviousName;
        isNameGenerated = PlayerNames.IsGeneric(name, slotId);
        if (isNameGenerated) name = PlayerNames.For(slotId, playerType);
        SetPlayerName(name);
    }

    /// <summary>While somebody types; the rest is checked at the end.</summary>
    void OnNameTyped(string typed)
    {
        string clean = PlayerNames.Clean(typed);
        if (clean != typed) playerName.Text = clean;
    }

    /// <summary>Whoever types replaces a name that nobody has chosen.</summary>
    void OfferNameToReplace()
    {
        if (PlayerNames.IsGeneric(playerName.Text, slotId)) playerName.SelectAll();
    }

    internal bool IsNameWritten => playerName.IsFocused;

    internal void WriteName()
    {
        playerName.Activate();
        playerName.SelectAll();
    }

    /// <summary>On phones, typing starts from nothing. Later taps only move the cursor.</summary>
    void OnPlayerNameInputClicked()
    {
        if (!isNameTyped) playerName.SetWithoutNotify("");
        isNameTyped = true;
    }

    /// <summary>In the language of the player. Names that somebody typed stay.</summary>
    public void UpdateTexts()
    {
        if (SlotEnabled() && isNameGenerated) SetPlayerName(PlayerNames.For(slotId, playerType));
        UpdateFaction(factionMat);
        UpdatePlayerMat(playerMat);
    }
}
