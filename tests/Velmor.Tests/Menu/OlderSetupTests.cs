/*
 * Puts HotseatPanel straight onto the canvas, changes its seats by clicks and reads them back
 * through Describe, which puts the occupied seats on one line. What a panel holds is stored in
 * Prefs, so a second panel opened in the same test starts from what the first one left or from
 * what the test wrote in between. The last test turns to the rules, which decide whether the start
 * button can be used.
 */
using Velmor.Tests.Menu.Account;

namespace Velmor.Tests.Menu;

public sealed class OlderSetupTests : IDisposable
{
    readonly TestApp app = new();

    public void Dispose() => app.Dispose();

    HotseatPanel Open()
    {
        HotseatPanel panel = HotseatPanel.Template.Make(app.Canvas);
        app.Run(0.3f);
        return panel;
    }

    /// <summary>
    /// Gives for instance "Bot1 Medium 2 7 7": name, type, faction, mat. Type 0 is a person, 1 to 3
    /// are easy, medium and hard bots; 7 means that faction or mat is left to chance.
    /// </summary>
    static string Describe(HotseatPanel panel) =>
        string.Join("; ", panel.GetPlayersAndTheirSettings().Select(seat => $"{seat.Name} {seat.Type} {seat.Faction} {seat.PlayerMat}"));

    [Fact]
    public void Seats_are_taken_named_and_given_up_by_clicks()
    {
        Publisher.SignIn(app, "Tom", 7);
        HotseatPanel panel = Open();
        Assert.Equal("Tom 0 7 7; Bot1 Medium 2 7 7", Describe(panel));
        app.Click("Seat4/AddRemove/Add");
        app.Click("Seat4/Type/Hard");
        app.Click("Seat3/Type/Player");
        app.Click("Seat1/Type/Hard");   // the first one stays a person
        Assert.Equal("Tom 0 7 7; Bot1 Medium 2 7 7; Player 3 0 7 7; Bot3 Hard 3 7 7", Describe(panel));

        // The angle brackets and the line break are dropped from the name, letters of other
        // scripts stay. The name is also kept when the seat turns into a bot.
        app.Get<InputField>("Seat3/Name").Text = "<b>Ünal\n王";
        app.Click("Seat3/Type/Easy");
        // Seat 4 moves on from 7 to faction 0 and is then given up, which frees that faction. So
        // seat 2 gets 0 by its next click, and seat 3 has to skip it and gets 1.
        app.Click("Seat4/Faction/Next");
        app.Click("Seat4/AddRemove/Remove");
        Assert.Equal("Tom 0 7 7; Bot1 Medium 2 7 7; bÜnal王 1 7 7", Describe(panel));
        app.Click("Seat2/Faction/Next");
        app.Click("Seat3/Faction/Next");
        Assert.Contains("Bot1 Medium 2 0 7", Describe(panel), StringComparison.Ordinal);
        Assert.Equal(1, panel.GetPlayersAndTheirSettings()[2].Faction);
    }

    [Fact]
    public void It_comes_back_as_it_was_left_but_what_two_seats_claim_becomes_random()
    {
        HotseatPanel panel = Open();
        app.Click("Seat5/AddRemove/Add");
        app.Click("Seat5/PlayerMat/Next");
        panel.Object.Destroy();
        app.Frame();
        Assert.Equal("Player 1 0 7 7; Bot1 Medium 2 7 7; Bot2 Medium 2 7 0", Describe(panel = Open()));
        panel.Object.Destroy();
        // The keys count seats from 0. Seats 0 and 2 both claim faction 3, so both fall back to 7,
        // as does seat 1 with 99, which is no faction. The mat 4 of seat 1 is valid and unclaimed,
        // so it stays.
        Prefs.SetInt("HotseatPlayerFaction0", 3);
        Prefs.SetInt("HotseatPlayerFaction2", 3);
        Prefs.SetInt("HotseatPlayerFaction1", 99);
        Prefs.SetInt("HotseatPlayerMat1", 4);
        Prefs.SetInt("HotseatPlayerType41", 17);
        Assert.Equal("Player 1 0 7 7; Bot1 Medium 2 7 4; Bot2 Medium 2 7 0", Describe(Open()));
    }

    [Fact]
    public void Dealing_leaves_no_unfair_pair_and_pickers_choose_for_their_seat()
    {
        HotseatPanel panel = Open();
        // Dealing is random, so it is repeated; an unfair pair would lock the start button.
        for (int i = 0; i < 20; i++)
        {
            app.Click("Rules/Deal");
            Assert.True(panel.startButton.Interactable);
        }
        app.Click("Rules/Reset");
        app.Click("Seat2/Faction");
        app.Run(0.3f);
        // The entries of the strip are named after the number of the enum value, hence the casts
        // here and below.
        app.Click($"FactionSelection/Sheet/Strip/Value{(int)Faction.Dudaror}");
        app.Click("FactionSelection/Sheet/Main");
        app.Click("Seat2/PlayerMat");
        app.Run(0.3f);
        app.Click($"PlayerMatSelection/Sheet/Strip/Value{(int)PlayerMatType.Industrial}");
        app.Click("PlayerMatSelection/Sheet/Main");
        // Dudaror with the industrial mat is a pair that the rule forbids. The start is locked and
        // says why, until a click on FairPairs lifts the rule.
        Assert.False(panel.startButton.Interactable);
        Assert.NotNull(Scenes.FindObject("StartInfo"));
        app.Click("Rules/FairPairs");
        Assert.True(panel.startButton.Interactable);
    }
}
