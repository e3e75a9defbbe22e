public sealed partial class HotseatPanelController
{
    void OnBalanceCheckboxValueChanged(bool on)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV2);
        // The new state is not passed on, because CheckBalance asks Balanced() itself.
        CheckBalance();
    }

    static void PromoCardsClick() => ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV2);

    /// <summary>Marks the seats whose pair is too strong. With one of them the match cannot start.</summary>
    public void CheckBalance()
    {
        // While seats are being dealt the pairs are unfinished; OnRandomizeMats checks them once
        // at the end.
        if (isFilling) return;
        anyBanned = false;
        foreach (HotseatPlayerSetup row in hotseatPlayerSetups)
        {
            // Empty seats, and all seats when balance is off, get false here, which also clears a
            // mark from before.
            bool isBanned = Balanced() && row.SlotEnabled() && IsBanned(row.GetPlayerFaction(), row.GetPlayerMat());
            row.ShowBalance(isBanned);
            anyBanned |= isBanned;
        }
        ShowWhetherItCanStart();
    }

    /// <summary>What speaks against the start stands in the place of its button.</summary>
    void ShowWhetherItCanStart()
    {
        // Too few players outweighs an unfair pair: with both, the text speaks of the players.
        // With two or more seats and no banned pair the button returns and the info goes.
        bool isAlone = firstAvaliableSlot < 2;
        startButton.Interactable = !isAlone;
        startButton.Object.SetActive(!anyBanned && !isAlone);
        startButtonInfo.SetActive(anyBanned || isAlone);
        startButtonInfo.Find("Text")!.Get<Label>()!.Term = isAlone ? "MainMenu/TooFewPlayers" : "MainMenu/UnfairPair";
        startButtonInfo.Find("Icon")!.Get<Image>()!.Sprite = SkinPictures.Get(isAlone ? "People" : "Scales");
    }

    /// <summary>
    /// Both windows' taken values go along, as the answer depends on them and not on the pair
    /// alone.
    /// </summary>
    bool IsBanned(int faction, int mat) => UnfairPairs.Contain(faction, mat, factionDetailedSelectionWindow.Taken, playerMatDetailedSelectionWindow.Taken);

    void OnResetMats()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
        foreach (HotseatPlayerSetup row in TakenSeats) row.ResetSelection();
    }

    /// <summary>Deals now what would be dealt at the start, so that everybody sees it.</summary>
    void OnRandomizeMats()
    {
        isFilling = true;
        // Each try resets the seats and fetches both lists anew. With balance off the first deal
        // stands; with it on, dealing repeats until AreParted accepts the pairs of all taken
        // seats.
        do
        {
            OnResetMats();
            List<int> factions = MatAndFactionSelection.SetAvailableFactions(ExpansionEnabled());
            List<int> mats = MatAndFactionSelection.SetAvailablePlayerMats(ExpansionEnabled());
            foreach (HotseatPlayerSetup row in TakenSeats)
            {
                row.ChangeFaction(TakenValues.Draw(factions));
                row.ChangePlayerMat(TakenValues.Draw(mats));
            }
        }
        while (Balanced() && !UnfairPairs.AreParted([.. TakenSeats.Select(row => (row.GetPlayerFaction(), row.GetPlayerMat()))]));
        // It must be cleared before the check, or CheckBalance would return at once and leave old
        // marks and an old start button.
        isFilling = false;
        CheckBalance();
    }

    /// <summary>
    /// Evaluated anew at each use, so it follows seats being opened and closed.
    /// </summary>
    IEnumerable<HotseatPlayerSetup> TakenSeats => hotseatPlayerSetups.Where(row => row.SlotEnabled());
}
