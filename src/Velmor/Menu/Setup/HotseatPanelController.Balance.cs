public sealed partial class HotseatPanelController
{
    /// <summary>The pairs that are too strong together.</summary>
    static readonly (int Faction, int Mat)[] bannedPairs =
        [((int)Faction.Dudaror, (int)PlayerMatType.Industrial), ((int)Faction.Varuza, (int)PlayerMatType.Patriotic)];

    void OnBalanceCheckboxValueChanged(bool on)
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV2);
        CheckBalance();
    }

    static void PromoCardsClick() => ButtonsSFXManager.Instance.PlaySound(SoundEnum.CommonCheckBoxV2);

    /// <summary>Marks the seats whose pair is too strong. With one of them the match cannot start.</summary>
    public void CheckBalance()
    {
        if (isFilling) return;
        bool anyBanned = false;
        foreach (HotseatPlayerSetup row in hotseatPlayerSetups)
        {
            bool isBanned = Balanced() && row.SlotEnabled() && IsBanned(row.GetPlayerFaction(), row.GetPlayerMat());
            row.ShowBalance(isBanned);
            anyBanned |= isBanned;
        }
        startButton.Object.SetActive(!anyBanned);
        startButtonInfo.SetActive(anyBanned);
    }

    /// <summary>Also when what is random can only become such a pair, because all else is taken.</summary>
    bool IsBanned(int faction, int mat) => bannedPairs.Any(pair => CanOnlyBe(faction, pair.Faction, factionDetailedSelectionWindow.Taken) && CanOnlyBe(mat, pair.Mat, playerMatDetailedSelectionWindow.Taken));

    static bool CanOnlyBe(int chosen, int value, TakenValues taken) => chosen == value || chosen == TakenValues.Random && taken.IsLastFree(value);

    void OnResetMats()
    {
        ButtonsSFXManager.Instance.PlaySound(SoundEnum.GuiChatButton);
        foreach (HotseatPlayerSetup row in TakenSeats) row.ResetSelection();
    }

    /// <summary>Deals now what would be dealt at the start, so that everybody sees it.</summary>
    void OnRandomizeMats()
    {
        isFilling = true;
        do
        {
            OnResetMats();
            List<int> factions = MatAndFactionSelection.SetAvailableFactions(ExpansionEnabled()), mats = MatAndFactionSelection.SetAvailablePlayerMats(ExpansionEnabled());
            foreach (HotseatPlayerSetup row in TakenSeats)
            {
                row.ChangeFaction(Draw(factions));
                row.ChangePlayerMat(Draw(mats));
            }
        }
        while (Balanced() && TakenSeats.Any(row => IsBanned(row.GetPlayerFaction(), row.GetPlayerMat())));
        isFilling = false;
        CheckBalance();
    }

    static int Draw(List<int> pool)
    {
        int at = Chance.Range(0, pool.Count), value = pool[at];
        pool.RemoveAt(at);
        return value;
    }

    IEnumerable<HotseatPlayerSetup> TakenSeats => hotseatPlayerSetups.Where(row => row.SlotEnabled());
}
