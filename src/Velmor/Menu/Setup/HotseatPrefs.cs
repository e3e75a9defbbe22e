/*
 * Stores the last hotseat set-up as flat key and value pairs and rebuilds a usable list of seats
 * from them. Each seat has its own keys, a prefix followed by its index, such as
 * HotseatPlayerName0, and a stored count tells how many to read. LoadSeats checks the values on
 * the way in, so callers get cleaned names, types from 0 to 3 and no faction or mat held twice.
 * Save writes masks, rules and seats, deletes the keys of unused seats and calls Prefs.Save last.
 */
using Entry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

/// <summary>The last set-up, as it is kept on the device. What is damaged or no longer fits is left out or becomes random.</summary>
static class HotseatPrefs
{
    const string HOTSEAT_PLAYERS_AMOUNT = "HotseatPlayersAmount", HOTSEAT_PLAYER_NAME = "HotseatPlayerName", HOTSEAT_PLAYER_TYPE = "HotseatPlayerType";
    internal const string Faction = "HotseatPlayerFaction", PlayerMat = "HotseatPlayerMat";
    const string Factions = "HotseatSelectedFactions", PlayerMats = "HotseatSelectedPlayerMats";
    internal const string PromoCards = "HotseatPromoCards", Balance = "HotseatBalance";
    const string UnlimitedUndo = "HotseatUnlimitedUndo";

    /// <summary>The rules of the table. The expansion is offered anew each time.</summary>
    public record struct Rules(bool PromoCards, bool Balance, bool UnlimitedUndo);

    /// <summary>
    /// With nothing stored, promo cards and balance are on and unlimited undo is off; a stored
    /// number other than 1 counts as off.
    /// </summary>
    public static Rules LoadRules() => new(IsOn(PromoCards, 1), IsOn(Balance, 1), IsOn(UnlimitedUndo, 0));

    static bool IsOn(string key, int whenMissing) => Prefs.GetInt(key, whenMissing) == 1;

    /// <summary>The seats without gaps; none when nothing is stored.</summary>
    public static List<Entry> LoadSeats()
    {
        // The cap keeps a damaged count from reading beyond the possible seats; a zero or negative
        // one gives an empty list.
        int amount = Math.Min(Prefs.GetInt(HOTSEAT_PLAYERS_AMOUNT), HotseatPanelController.MAXIMUM_NUMBER_OF_PLAYERS);
        var seats = new List<Entry>();
        for (int i = 0; i < amount; i++)
        {
            string name = PlayerNames.Clean(Prefs.GetText(HOTSEAT_PLAYER_NAME + i));
            if (name == "") continue;
            int type = Prefs.GetInt(HOTSEAT_PLAYER_TYPE + i, 2);
            // Compared only with seats already accepted, so the earlier one wins: stored factions
            // 2 and 2 become 2 and Random.
            int faction = Free(Prefs.GetInt(Faction + i, TakenValues.Random), seats.Select(seat => seat.Faction));
            int mat = Free(Prefs.GetInt(PlayerMat + i, TakenValues.Random), seats.Select(seat => seat.PlayerMat));
            seats.Add(new(name, type is >= 0 and <= 3 ? type : 2, dlc: true, faction, mat, Guid.Empty));
        }
        return seats;
    }

    /// <summary>The one that the first person at this device chose.</summary>
    public static Faction LastFaction() =>
        LoadSeats().Find(seat => seat.Type == 0 && seat.Faction != TakenValues.Random) is { } seat ? (Faction)seat.Faction : default;

    static int Free(int value, IEnumerable<int> taken) => value is >= 0 and < TakenValues.Random && !taken.Contains(value) ? value : TakenValues.Random;

    /// <param name="factions">one bit for each that somebody holds, and so for the mats</param>
    public static void SaveTaken(int factions, int mats)
    {
        Prefs.SetInt(Factions, factions);
        Prefs.SetInt(PlayerMats, mats);
    }

    /// <summary>
    /// The masks are written as given and not worked out from the seats, so the caller must pass
    /// ones that match.
    /// </summary>
    public static void Save(List<Entry> seats, Rules rules, int takenFactions, int takenMats)
    {
        SaveTaken(takenFactions, takenMats);
        Prefs.SetInt(HOTSEAT_PLAYERS_AMOUNT, seats.Count);
        ReadOnlySpan<(string Key, bool On)> switches = [(PromoCards, rules.PromoCards), (Balance, rules.Balance), (UnlimitedUndo, rules.UnlimitedUndo)];
        foreach ((string key, bool on) in switches)
            Prefs.SetInt(key, on ? 1 : 0);
        // Runs over all possible seats, not just the used ones: after a save of five, a save of
        // three deletes the keys of seats 3 and 4.
        for (int i = 0; i < HotseatPanelController.MAXIMUM_NUMBER_OF_PLAYERS; i++)
        {
            if (i < seats.Count)
            {
                Prefs.SetText(HOTSEAT_PLAYER_NAME + i, PlayerNames.ToKeep(seats[i].Name, i, seats[i].Type));
                Prefs.SetInt(HOTSEAT_PLAYER_TYPE + i, seats[i].Type);
                Prefs.SetInt(Faction + i, seats[i].Faction);
                Prefs.SetInt(PlayerMat + i, seats[i].PlayerMat);
            }
            else foreach (string key in (string[])[HOTSEAT_PLAYER_NAME, HOTSEAT_PLAYER_TYPE, Faction, PlayerMat]) Prefs.Delete(key + i);
        }
        Prefs.Save();
    }
}
