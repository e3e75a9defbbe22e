/*
 * Clicks and types through the hotseat panel and compares the list of seats it returns with what
 * should have come of it. Open stores seats, if it is given some, and then makes the panel, so the
 * order matters: the panel has to find the set-up when it appears. Describe writes the seats as
 * name, type, faction and mat, in which 7 is a random pick. The last test damages stored values
 * between saving and opening.
 */
using Entry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

namespace Velmor.Tests.Menu;

/// <summary>Setting a match up as people do it.</summary>
public sealed class SetupTests : IDisposable
{
    const int Random = TakenValues.Random;
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    HotseatPanelController Open(params ReadOnlySpan<Entry> seats)
    {
        // Without seats nothing is stored, and the panel opens with what it offers by itself.
        if (seats.Length > 0) HotseatPrefs.Save([.. seats], new(true, true, false), 0, 0);
        HotseatPanelController panel = HotseatPanelController.Template.Make(app.Canvas);
        app.Run(0.3f);
        return panel;
    }

    /// <summary>
    /// Bots may share the default name whatever their type: a second bot of type 3 saved as "Bot 1
    /// Easy" is listed as "Bot 2 Hard".
    /// </summary>
    static Entry Seat(int type, int faction = Random, int mat = Random, string name = "") =>
        new(name != "" ? name : type == 0 ? "Somebody" : "Bot 1 Easy", type, true, faction, mat, Guid.Empty);

    /// <summary>Who sits where, with what.</summary>
    static string Describe(HotseatPanelController panel) =>
        string.Join("; ", panel.GetPlayersAndTheirSettings().Select(seat => $"{seat.Name} {seat.Type} {seat.Faction} {seat.PlayerMat}"));

    void Write(string seat, string name)
    {
        app.Click(seat + "/Details/Name");
        app.KeyPress(Key.End);
        // The length is read once, before the first key press, so the shrinking text does not
        // shorten the loop. The caret has to stand at the end, or Backspace would leave the
        // letters behind it.
        for (int i = app.Get<InputField>(seat + "/Details/Name").Text.Length; i > 0; i--) app.KeyPress(Key.Backspace);
        app.Type(name);
        app.KeyPress(Key.Return);
    }

    [Fact]
    public void All_that_was_chosen_is_there_the_next_time_and_the_expansion_is_on_again()
    {
        HotseatPanelController panel = Open();
        Write("Seat1", "Anna");
        app.Click("Seat2/Details/Type/Next");
        app.Click("Seat3/Add/Player");
        Write("Seat3", "Jürgen");
        // From random, Next wraps round to faction 0 and Previous goes to the last mat. This has
        // to happen before the expansion is switched off, so that the seat has something to lose.
        app.Click("Seat3/Details/Faction/Next");
        app.Click("Seat3/Details/PlayerMat/Previous");
        app.Click("Rules/Expansion");
        app.Click("Rules/FairPairs");
        app.Click("Rules/Undo/UndoEverything");
        string chosen = Describe(panel);
        Assert.Equal("Anna 0 7 7; Bot 1 Hard 3 7 7; Jürgen 0 0 7", chosen);   // the mat belonged to the expansion

        panel.Object.SetActive(false);
        panel.Object.SetActive(true);
        Assert.Equal(chosen, Describe(panel));
        // Undo and fair pairs come back as chosen, but the expansion is on although it had been
        // switched off. The mat it took away stays random.
        Assert.Equal((UndoTypes.Unlimited, true, false, true), (panel.GetUndoType(), panel.ExpansionEnabled(), panel.Balanced(), panel.PromoCardsUnlocked()));
    }

    [Fact]
    public void Names_that_the_game_gave_follow_the_language()
    {
        Texts.Language = "de";
        HotseatPanelController panel = Open(Seat(0, name: "Otto"), Seat(0, name: "Spieler 2"), Seat(3, name: "Bot 2 (Schwer)"));
        // The language changes while the panel is off, and the names are read after it is back on.
        // "Spieler 2" and "Bot 2 (Schwer)" have the form of given names and are translated; "Otto"
        // was somebody's own choice and stays.
        panel.Object.SetActive(false);
        Texts.Language = "nl";
        panel.Object.SetActive(true);
        Assert.Equal(["Otto", "Speler 2", "Bot 2 (Moeilijk)"], panel.GetPlayersAndTheirSettings().Select(entry => entry.Name));
    }

    /// <summary>
    /// Brackets and control characters drop out, while letters of other scripts stay. Digits alone,
    /// or the given name of another seat such as "Player 5", end as the given name of this seat.
    /// </summary>
    [Theory]
    [InlineData("", "Player 1")]
    [InlineData("   ", "Player 1")]
    [InlineData("1234", "Player 1")]
    [InlineData("Player 5", "Player 1")]
    [InlineData("<size=900><b>Big", "size=900bBig")]
    [InlineData("A name that never ends at all", "A name that never e")]
    [InlineData("Łucja Ñandú 漢字", "Łucja Ñandú 漢字")]
    [InlineData("a\u202Eb\u0007c", "abc")]
    [InlineData("Third", "Third")]   // as somebody else is called, too
    public void Every_seat_has_a_name_that_can_be_shown(string written, string expected)
    {
        HotseatPanelController panel = Open(Seat(0, name: "Otto"), Seat(0, name: "Third"));
        Write("Seat1", written);
        // An empty or blank entry leaves the earlier name, so for these two rows "Otto" replaces
        // the expected column. Longer names are cut at MaxLength, and a blank at the cut goes too:
        // eighteen letters of "A name that never ends" would end in one.
        expected = written.Trim() == "" ? "Otto" : expected[..Math.Min(expected.Length, PlayerNames.MaxLength)].TrimEnd();
        Assert.Equal([expected, "Third"], panel.GetPlayersAndTheirSettings().Select(entry => entry.Name));
    }

    [Fact]
    public void Tab_leads_from_name_to_name()
    {
        HotseatPanelController panel = Open(Seat(0), Seat(0), Seat(0));
        app.Click("Seat1/Details/Name");
        // The third Tab wraps from the last seat to the first, hence "Anna" at the end. No letters
        // are deleted here, so typing has to replace the whole "Somebody". "Anna" has to count
        // without Return.
        foreach (string name in (string[])["Ben", "Clara", "Anna"])
        {
            app.KeyPress(Key.Tab);
            app.Type(name);
        }
        Assert.Equal(["Anna", "Ben", "Clara"], panel.GetPlayersAndTheirSettings().Select(static seat => seat.Name));
    }

    [Fact]
    public void Whoever_clicks_on_the_next_name_and_types_within_one_slow_frame_writes_there()
    {
        HotseatPanelController panel = Open(Seat(0, name: "Player 1"), Seat(0, name: "Player 2"));
        app.Click("Seat1/Details/Name");
        app.Type("Anna");
        // No frame runs between these four events, so the click and the text arrive together. The
        // focus must have moved before the text is handled, or "Ben" would end up in the first
        // name; and "Anna", never confirmed with Return, must not be lost.
        Input.Feed(InputEvent.Move(TestApp.CentreOf(app.Find("Seat2/Details/Name"))));
        Input.Feed(InputEvent.Button(0, true));
        Input.Feed(InputEvent.Button(0, false));
        Input.Feed(InputEvent.Text("Ben"));
        app.Frames(3);
        Assert.Equal(["Anna", "Ben"], panel.GetPlayersAndTheirSettings().Select(static seat => seat.Name));
    }

    [Fact]
    public void Seats_stay_together_when_people_come_and_go()
    {
        HotseatPanelController panel = Open(Seat(0, name: "Anna"), Seat(1, 3, 3), Seat(0, 5, 4, "Tom"), Seat(3));
        // Tom and the last bot move up one place with all they hold. The bot stays "Bot 2"
        // although it is now the only one, and the next to come is "Bot 3".
        app.Click("Seat2/Details/Remove");
        Assert.Equal("Anna 0 7 7; Tom 0 5 4; Bot 2 Hard 3 7 7", Describe(panel));
        app.Frame();
        app.Click(app.Find("Add/BotEasy"));
        Assert.Equal("Anna 0 7 7; Tom 0 5 4; Bot 2 Hard 3 7 7; Bot 3 Easy 1 7 7", Describe(panel));
        Assert.True(panel.ChangeFactionSelection(3, 2, next: true) == 3);   // what the one who left had held is free
        // A path without a seat number finds a remaining button wherever it is. With one seat left
        // the match cannot start; a second makes it possible again.
        while (panel.GetPlayersAndTheirSettings().Count > 1)
        {
            app.Frame();
            app.Click(app.Find("Details/Remove"));
        }
        Assert.False(app.Get<Button>("HotseatMenu/Sheet/Main").Interactable);
        app.Click(app.Find("Add/Player"));
        Assert.True(app.Get<Button>("HotseatMenu/Sheet/Main").Interactable);
    }

    [Fact]
    public void Without_the_expansion_nobody_keeps_what_belongs_to_it()
    {
        // Factions 4 and 1 and mat 6 belong to the expansion and turn random, while mat 0 stays.
        // Five seats are left of seven.
        HotseatPanelController panel = Open(Seat(0, 4, 6), Seat(1, 1, 0), Seat(1), Seat(1), Seat(1), Seat(2), Seat(3, 2, 5));
        Assert.True(app.Find("Seat1/Details").ActiveInHierarchy);
        app.Click("Rules/Expansion");
        Assert.Equal("Somebody 0 7 7; Bot 1 Easy 1 7 0; Bot 2 Easy 1 7 7; Bot 3 Easy 1 7 7; Bot 4 Easy 1 7 7", Describe(panel));
        Assert.True(app.Find("Seat6/ExpansionInfo").ActiveInHierarchy && app.Find("Seat7/ExpansionInfo").ActiveInHierarchy);
        app.Click("Rules/Expansion");
        Assert.True(app.Find("Seat6/Add").ActiveInHierarchy);
        // The seats that were removed do not return with the expansion. Faction 1, which the
        // second seat had to give up, is free for the third: a step from 0 stops there.
        Assert.True(panel.ChangeFactionSelection(2, 0, next: true) == 1);
    }

    [Fact]
    public void A_pair_that_is_too_strong_must_be_changed_or_allowed()
    {
        HotseatPanelController panel = Open(Seat(0, (int)Faction.Varuza, (int)PlayerMatType.Patriotic), Seat(1));
        SceneObject start = app.Find("HotseatMenu/Sheet").Find("Main")!;
        Assert.False(start.ActiveSelf);
        Assert.StartsWith("One pair is too strong", app.TextOf("StartInfo/Text"));
        // Switching the rule off allows the pair without changing it, so switching it on again
        // hides the start button once more. Reset removes the pair itself.
        app.Click("Rules/FairPairs");
        Assert.True(start.ActiveSelf);
        app.Click("Rules/FairPairs");
        Assert.False(start.ActiveSelf);
        app.Click("Rules/Reset");
        Assert.True(start.ActiveSelf);
        // Dealing is random, hence the many rounds. Two seats can satisfy both demands below, for
        // example with Varuza in one and the Industrial mat in the other.
        for (int i = 0; i < 30; i++)
        {
            app.Click("Rules/Deal");
            List<Entry> seats = panel.GetPlayersAndTheirSettings();
            Assert.DoesNotContain(seats, seat => seat.Faction == Random || seat.PlayerMat == Random
                || MatAndFactionSelection.FactionIsOverpoweredWithPlayerMat((Faction)seat.Faction, (PlayerMatType)seat.PlayerMat));
            // Half of each strong pair is always in the game.
            Assert.Contains(seats, seat => seat.Faction == (int)Faction.Varuza || seat.PlayerMat == (int)PlayerMatType.Patriotic);
            Assert.Contains(seats, seat => seat.Faction == (int)Faction.Dudaror || seat.PlayerMat == (int)PlayerMatType.Industrial);
        }
    }

    [Fact]
    public void A_random_pick_that_can_only_become_too_strong_is_marked_too()
    {
        // Six seats hold 0, 1, 2, 4, 6 and 5, so the random pick of the seventh can only become 3.
        // That faction is too strong with the Industrial mat, and the warning has to come before
        // anything is dealt.
        Open(Seat(0, 0), Seat(1, 1), Seat(1, 2), Seat(1, 4), Seat(1, 6), Seat(1, 5), Seat(1, Random, (int)PlayerMatType.Industrial));
        Assert.True(app.Find("StartInfo").ActiveInHierarchy);
        Assert.True(app.Find("Seat7/Details/Faction/Rim").ActiveInHierarchy);
    }

    [Theory]
    [InlineData("amount", 9)]
    [InlineData("amount", -4)]
    [InlineData("type", 12)]
    [InlineData("faction", 55)]
    [InlineData("twice", 3)]
    [InlineData("name", 0)]
    public void A_damaged_set_up_opens_as_far_as_it_fits(string what, int value)
    {
        // The stored keys count seats from 0, so those ending in 1 belong to "Two". In the case
        // "twice" it gets faction 3, which the first seat already holds.
        HotseatPrefs.Save([Seat(3, 3, 1), Seat(2, 4, 2, "Two"), Seat(1, 5, 3, "Three")], new(true, true, false), 0, 0);
        if (what == "amount") Prefs.SetInt("HotseatPlayersAmount", value);
        if (what == "type") Prefs.SetInt("HotseatPlayerType1", value);
        if (what is "faction" or "twice") Prefs.SetInt("HotseatPlayerFaction1", value);
        if (what == "name") Prefs.SetText("HotseatPlayerName1", "");
        List<Entry> seats = Open().GetPlayersAndTheirSettings();
        // The first seat was saved as a bot of type 3 and still opens as a person.
        Assert.Equal(0, seats[0].Type);
        // An amount of 9 yields the three seats that were stored, and a negative one the smallest
        // match of two. A seat without a name falls away; a wrong type or faction costs no seat.
        Assert.Equal(what switch { "name" => 2, "amount" when value < 0 => 2, _ => 3 }, seats.Count);
        Assert.All(seats, seat => Assert.True(seat.Type is >= 0 and <= 3 && seat.Faction is >= 0 and <= 7 && seat.Name != ""));
        // Random may occur more than once, so it is left out before the factions are compared.
        Assert.Distinct(seats.Select(seat => seat.Faction).Where(faction => faction != Random));
        Assert.True(app.Get<Button>("HotseatMenu/Sheet/Main").Interactable);
    }
}
