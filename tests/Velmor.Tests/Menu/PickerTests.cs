/*
 * Drives the two large selection views by clicks and hovers, and reads the outcome from the labels
 * and from the panel's own list of seats. The constructor stores a set-up of two people before it
 * makes the panel, so each test starts with Anna on faction 6 and mat 4 and Tom on 2 and 1. The
 * last test needs no view: it steps through a TakenValues directly.
 */
using Entry = Velmor.GameLogic.MatAndFactionSelection.PlayerEntry;

namespace Velmor.Tests.Menu;

/// <summary>The two large views in which a seat chooses its faction and its player mat.</summary>
public sealed class PickerTests : IDisposable
{
    readonly TestApp app = new();
    readonly HotseatPanelController panel;

    public PickerTests()
    {
        HotseatPrefs.Save([new("Anna", 0, true, 6, 4, Guid.Empty), new("Tom", 0, true, 2, 1, Guid.Empty)], new(true, true, false), 0, 0);
        panel = HotseatPanelController.Template.Make(app.Canvas);
        app.Run(0.3f);
    }

    public void Dispose() => app.Dispose();

    Entry Anna => panel.GetPlayersAndTheirSettings()[0];

    [Fact]
    public void A_faction_is_looked_at_and_taken_only_when_it_is_chosen()
    {
        app.Click("Seat1/Details/Faction");
        app.Run(0.3f);
        Assert.Equal("Faction of <b>Anna</b>", app.TextOf("FactionSelection/Sheet/Title"));
        // Looking at faction 0 changes the details but not the seat: after Back, Anna still has 6,
        // and Tom's step from 7 (random) reaches 0, so it was not held.
        app.Click("FactionSelection/Sheet/Strip/Value0");
        Assert.Equal("The Clock Towns of Dezevez", app.TextOf("FactionSelection/Sheet/Details/Name"));
        app.Click("FactionSelection/Sheet/Back");
        Assert.Equal(6, Anna.Faction);
        Assert.Equal(0, panel.ChangeFactionSelection(1, 7, next: true));   // free again
        panel.UpdateFactionMatSelection(0, false);

        app.Click("Seat1/Details/Faction");
        app.Run(0.3f);
        app.Hover("FactionSelection/Sheet/Strip/Value2");
        Assert.Equal("Taken by Tom", app.TextOf("FactionSelection/Sheet/Strip/Hint"));
        // Faction 2 is Tom's, so this click must not move the view. It stays at Anna's 6, and
        // Previous leads to 5; had the click counted, it would have led to 1.
        app.Click("FactionSelection/Sheet/Strip/Value2");
        app.Click("FactionSelection/Sheet/Strip/Previous");
        app.Click("FactionSelection/Sheet/Main");
        Assert.Equal(5, Anna.Faction);

        app.Click("Seat1/Details/Faction");
        app.Run(0.3f);
        app.Click("FactionSelection/Sheet/Strip/Value0");
        app.Click("FactionSelection/Sheet/Back");
        Assert.Equal(6, panel.ChangeFactionSelection(1, 4, next: true));   // 5 is still hers, and 6 no longer
    }

    [Fact]
    public void A_mat_shows_when_it_begins_and_with_what()
    {
        app.Click("Seat1/Details/PlayerMat");
        app.Run(0.3f);
        // From mat 4 two steps lead to 6, the last one, and a third to the random choice.
        app.Click("PlayerMatSelection/Sheet/Strip/Next");
        app.Click("PlayerMatSelection/Sheet/Strip/Next");
        Assert.Equal("Innovative", app.TextOf("PlayerMatSelection/Sheet/Name"));
        app.Click("PlayerMatSelection/Sheet/Strip/Next");
        Assert.True(app.Find("PlayerMatSelection/Sheet/Random").ActiveInHierarchy);
        app.Click("PlayerMatSelection/Sheet/Strip/Value0");
        var start = new MatPlayer(null, PlayerMatType.Industrial);
        Assert.Equal($"{start.StartingPopularity}", app.TextOf("PlayerMatSelection/Sheet/StartsWith/PopularityValue"));
        Assert.Equal($"{start.StartingCoins}", app.TextOf("PlayerMatSelection/Sheet/StartsWith/CoinValue"));
        PlayerTopActionPresenter bolster = Scenes.FindAll<PlayerTopActionPresenter>().First(action => action.actionType == TopActionType.Bolster);
        foreach (Image field in (Image[])[bolster.buildingBackground!, bolster.Section!.downActionPresenter.recruitBackground!])
        {
            app.MoveTo(TestApp.CentreOf(field.Object));
            app.Run(0.1f);
            Assert.NotEqual("", app.TextOf("MatHint/Text"));
        }
        app.Click("PlayerMatSelection/Sheet/Main");
        Assert.Equal(0, Anna.PlayerMat);
        Assert.Equal("1", app.TextOf("Seat1/Details/PlayerMat/Order"));
    }

    [Theory]
    [InlineData(true, 7, true, 0)]
    [InlineData(true, 6, true, 7)]
    [InlineData(false, 0, true, 2)]
    [InlineData(false, 2, false, 0)]
    [InlineData(false, 7, false, 6)]
    public void Steps_pass_over_what_cannot_be_had(bool expansion, int from, bool next, int expected)
    {
        // Without the expansion 1 is passed over both ways: 0 leads on to 2, and 2 back to 0. The
        // random value 7 closes the circle, between 6 and 0.
        TakenValues factions = new(TakenValues.Random, faction => MatAndFactionSelection.IsDLCFaction((Faction)faction)) { ExpansionUnlocked = expansion };
        Assert.Equal(expected, factions.Step(from, next));
        // Of the factions 0 to 6 this leaves 1 and 4, which belong to the expansion. Without it
        // nothing is free, and a step from random has to end at random rather than search for
        // ever.
        foreach (int faction in (int[])[0, 2, 3, 5, 6]) factions.Mark(faction, true);
        if (!expansion) Assert.Equal(TakenValues.Random, factions.Step(TakenValues.Random, next));
    }
}
