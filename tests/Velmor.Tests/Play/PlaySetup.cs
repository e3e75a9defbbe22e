/*
 * Describes one match to be played and builds it. Of derives the settings from a seed, though they
 * can also be given one by one; SetUp then creates the players, lets bots play the first rounds if
 * Round is above 1, and writes the preferences. PlayedMatch calls SetUp before it loads a scene,
 * and acts on Phone, Restless, FromMenu and BeginsAtFactory itself.
 */
namespace Velmor.Tests.Play;

/// <summary>Who plays where and how.</summary>
sealed record PlaySetup
{
    /// <summary>
    /// Values for PlayerEntry. In Of, new Random(seed) still means the system's class, because only
    /// a type can follow new.
    /// </summary>
    const int Random = 7, Person = 0, Hard = 3;

    public required int Seed { get; init; }
    public int People { get; init; } = 1;
    public int Bots { get; init; } = 2;
    public bool Phone { get; init; }
    public bool Restless { get; init; }
    public bool Expansion { get; init; } = true;
    /// <summary>The first person's.</summary>
    public int Faction { get; init; } = Random;
    public int Mat { get; init; } = Random;
    /// <summary>Bots play until then, so that people find mechs, structures and abilities.</summary>
    public int Round { get; init; } = 1;
    public bool BeginsAtFactory { get; init; }
    public bool FromMenu { get; init; }
    public bool Drags { get; init; }
    /// <summary>Everybody is asked how much to take.</summary>
    public bool AsksBeforeGains { get; init; }
    public UndoTypes Undo { get; init; }

    /// <summary>Several people must see only what is theirs, however often the match is left.</summary>
    public bool IsWatched => People > 1;

    /// <summary>Each seed gives another match; together they have everything.</summary>
    /// <param name="leastPeople">above 1 up to four people play at the device</param>
    public static PlaySetup Of(int seed, int leastPeople = 1)
    {
        // The order of the draws is part of what a seed means: a draw added or moved gives known
        // seeds other matches.
        var chance = new Random(seed);
        bool expansion = chance.Next(3) > 0, phone = seed % 2 == 1;
        // With leastPeople 1 the draws 0 to 4 give 1, 1, 1, 2 and 3 people; with 2 they give 2, 3,
        // 4, 2 and 3. It may be 4 at most, since 5 would divide by zero.
        int drawn = chance.Next(5), people = leastPeople > 1 ? leastPeople + drawn % (5 - leastPeople) : 1 + Math.Max(0, drawn - 2);
        // One person gets a bot even when 0 is drawn, as there are at least two seats. The upper
        // limit is applied below, where the bots are counted.
        int seats = Math.Max(2, people + chance.Next(expansion ? 5 : 4));
        List<int> factions = MatAndFactionSelection.SetAvailableFactions(expansion), mats = MatAndFactionSelection.SetAvailablePlayerMats(expansion);
        int round = chance.Next(2) == 0 ? 1 : chance.Next(6, 19);
        return new()
        {
            Seed = seed,
            People = people,
            Bots = Math.Min(seats, BotMatch.MostSeats(expansion)) - people,
            Phone = phone,
            Restless = chance.Next(5) < 2,
            Expansion = expansion,
            Faction = factions[chance.Next(factions.Count)],
            Mat = mats[chance.Next(mats.Count)],
            Round = round,
            BeginsAtFactory = round == 1 && chance.Next(2) == 0,
            FromMenu = chance.Next(4) == 0,
            Drags = !phone && chance.Next(4) == 0,
            AsksBeforeGains = chance.Next(3) == 0,
            Undo = (UndoTypes)chance.Next(3),
        };
    }

    /// <summary>Makes it the current game.</summary>
    public void SetUp()
    {
        Chance.Seed(Seed);
        BotMatch.SetUp(People + Bots, seed: Seed);
        // Seed 6 plays with promo cards and unbalanced, seed 7 without them and balanced.
        GameController.GameManager.Init([.. Enumerable.Range(0, People + Bots).Select(Seat)], promoCardsOn: Seed % 2 == 0, Expansion, balanced: Seed % 3 > 0);
        GameController.GameManager.UndoType = Undo;
        if (Round > 1) LeaveFirstRoundsToBots();
        Prefs.SetInt(OptionsManager.PREFS_KEY_DRAG_AND_DROP, Drags ? 1 : 0);
        Prefs.SetInt(PrivacyPolicyMobile.PREFFS_KEY_PRIVACY_AND_DATA_USAGE_CONSENT, 1);   // phones ask at their first start
        foreach (string gain in (string[])[Player.AUTOGAIN_POWER_KEY, Player.AUTOGAIN_COIN_KEY, Player.AUTOGAIN_POPULARITY_KEY, Player.AUTOGAIN_AMMO_KEY])
            Prefs.SetInt(gain, AsksBeforeGains ? 0 : 1);
    }

    /// <summary>
    /// People take the first seats: with two people and one bot, seats 0 and 1 are people and 2 is
    /// the bot. Only seat 0 gets the chosen faction and mat.
    /// </summary>
    MatAndFactionSelection.PlayerEntry Seat(int seat) =>
        new($"Seat {seat}", seat < People ? Person : Hard, dlc: true, seat == 0 ? Faction : Random, seat == 0 ? Mat : Random, Guid.Empty);

    void LeaveFirstRoundsToBots()
    {
        // The names are kept because every player is a bot for these rounds; Seat gives each a
        // different one, so the people are found again.
        string[] people = [.. GameController.GameManager.players.Where(player => player.IsHuman).Select(player => player.Name)];
        foreach (Player player in GameController.GameManager.players) player.IsHuman = false;
        BotMatch.PlayUntil(Round);
        foreach (Player player in GameController.GameManager.players) player.IsHuman = people.Contains(player.Name);
        // The save is taken only after the people have their seats back, and the match goes on
        // from what is read from it.
        GameController.Game.LoadFromString(GameController.Game.SaveToString());
    }
}
