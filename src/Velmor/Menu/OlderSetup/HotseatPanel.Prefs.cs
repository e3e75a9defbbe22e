/*
 * Keeps the set-up in the preferences between visits. Loading restores the toggles, then the type
 * and name of each seat, and last the factions and mats, because these count only for seats that
 * the types show as taken. Saving writes the entries by their place in the list and not by the
 * seat they came from.
 */
using Velmor.Multiplayer;
using Entry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

/// <summary>The set-up comes back as it was left. Damaged values become random or are left out.</summary>
public sealed partial class HotseatPanel
{
    const string HOTSEAT_PLAYERS_AMOUNT = "HotseatPlayersAmount4", HOTSEAT_PLAYER_NAME = "HotseatPlayerName4", HOTSEAT_PLAYER_TYPE = "HotseatPlayerType4";

    void LoadHotseatPrefs()
    {
        // An amount of 0 counts as nothing stored: the toggles and types stay as the layout set
        // them, and only the first seat gets the player's name.
        if (Prefs.GetInt(HOTSEAT_PLAYERS_AMOUNT) == 0)
        {
            for (int id = 0; id < seats.Count; id++)
            {
                ResetSelection(id);
                UpdateEntryState(id);
            }
            seats[0].Name.Text = PentrixLogic.Instance.GetPlayerName() ?? "";
            return;
        }
        promoCardsToggle.SetWithoutNotify(Prefs.GetInt(HotseatPrefs.PromoCards, 1) == 1);
        matBalanceToggle.SetWithoutNotify(Prefs.GetInt(HotseatPrefs.Balance, 1) == 1);
        for (int id = 0; id < seats.Count; id++)
        {
            string name = PlayerNames.Clean(Prefs.GetText(HOTSEAT_PLAYER_NAME + id));
            int type = Prefs.GetInt(HOTSEAT_PLAYER_TYPE + id, 2);
            // A seat without a name counts as empty whatever its type says; with a name, a type
            // such as 7 becomes 2.
            if (name == "") type = -1;
            else if (type is < 0 or > 3) type = 2;
            // The first two seats always take part, and a person sits in the first.
            seats[id].SetType(id == 0 ? 0 : id == 1 && type < 0 ? 2 : type);
            UpdateEntryState(id);
            // Only a person's name comes from the store. A bot's is built anew, in the current
            // language.
            if (seats[id].IsTaken) seats[id].Name.Text = seats[id].Type == 0 ? name : seats[id].GeneratedName;
        }
        LoadSelections();
    }

    /// <summary>What two seats claim becomes random for both.</summary>
    void LoadSelections()
    {
        int[] factions = Stored(HotseatPrefs.Faction, NUMBER_OF_FACTIONS), mats = Stored(HotseatPrefs.PlayerMat, NUMBER_OF_PLAYER_MATS);
        for (int id = 0; id < seats.Count; id++) Give(id, Unique(factions, id), Unique(mats, id));
    }

    /// <summary>
    /// With 7 factions only 0 to 6 are accepted; empty seats and other values give Random.
    /// </summary>
    int[] Stored(string key, int count) =>
        [.. seats.Select((seat, id) => seat.IsTaken && Prefs.GetInt(key + id, Random) is var value && value >= 0 && value < count ? value : Random)];

    /// <summary>
    /// For the values 3, 3 and 5 the first two seats get Random and the third keeps 5.
    /// </summary>
    static int Unique(int[] values, int id) => values.Count(value => value == values[id]) == 1 ? values[id] : Random;

    public void SaveHotseatPrefs() => SaveHotseatPrefs(GetPlayersAndTheirSettings());

    /// <summary>The seats are stored without gaps.</summary>
    public void SaveHotseatPrefs(List<Entry> entries)
    {
        HotseatPrefs.SaveTaken(Factions.Mask, Mats.Mask);
        Prefs.SetInt(HOTSEAT_PLAYERS_AMOUNT, entries.Count);
        Prefs.SetInt(HotseatPrefs.PromoCards, PromoCardsUnlocked() ? 1 : 0);
        Prefs.SetInt(HotseatPrefs.Balance, Balanced() ? 1 : 0);
        // All five places are visited so that old entries vanish. If seats 0, 1 and 3 are taken,
        // places 0 to 2 are written and 3 and 4 deleted, and the player of seat 3 comes back in
        // seat 2.
        for (int i = 0; i < MAXIMUM_NUMBER_OF_PLAYERS; i++)
        {
            if (i < entries.Count)
            {
                Prefs.SetText(HOTSEAT_PLAYER_NAME + i, entries[i].Name);
                Prefs.SetInt(HOTSEAT_PLAYER_TYPE + i, entries[i].Type);
                Prefs.SetInt(HotseatPrefs.Faction + i, entries[i].Faction);
                Prefs.SetInt(HotseatPrefs.PlayerMat + i, entries[i].PlayerMat);
            }
            else
            {
                string[] ofSeat = [HOTSEAT_PLAYER_NAME, HOTSEAT_PLAYER_TYPE, HotseatPrefs.Faction, HotseatPrefs.PlayerMat];
                foreach (string key in ofSeat) Prefs.Delete(key + i);
            }
        }
        Prefs.Save();
    }
}
